/*
 * Turns client messages into changes of one player's record. A handler reads the request through
 * the Exchange, looks up costs in the game tables and tests its conditions before it changes
 * anything. Where something is paid for, Player::take is the last test that can refuse, so
 * materials merely counted beforehand are taken after it and a refusal costs nothing. The enums
 * inside the handlers are the codes sent back to the client, so their order and values matter. The
 * table at the end binds message names to handlers.
 */
#include "sandbox/server/Exchange.h"

// The hero hall: growing, dismissing, places, the gallery and the avatar.
namespace sandbox {
namespace {

constexpr int highestQuality = 7, mostStars = 5;
constexpr int dismissalDiamonds = 50;

void advance(Exchange& now) {
    enum { done, noCoin, noDiamond, noMaterial, highest };
    Player& player = now.player();
    Json* hero = player.hero(now.number("heroid"));
    if (!hero) return now.code(errorCode);
    int quality = (*hero)["quality"];
    // The row of the present quality prices the step to the next: a hero of quality 3 pays by row
    // 3 and becomes 4.
    Row row = findRow("purge", {{"level", quality}});
    auto needs = row.groups("materials");
    int kind = row.number("type", coins);
    if (quality >= highestQuality) return now.code(highest);
    // Merely counted here, because the payment below may still be refused. Just the first material
    // group is looked at, and a row without groups needs none.
    if (!needs.empty() && player.have(needs[0][0]) < needs[0][1]) return now.code(noMaterial);
    if (!player.take(kind, row.number("num"))) return now.code(kind == coins ? noCoin : noDiamond);
    if (!needs.empty()) player.take(needs[0][0], needs[0][1]);
    player.raise(*hero, quality + 1);
    now.code(done);
}

void addStar(Exchange& now) {
    enum { done, failed, highest, noCoin, noDiamond, noMaterial };
    Player& player = now.player();
    Json* hero = player.hero(now.number("heroid"));
    if (!hero) return now.code(failed);
    int stars = (*hero)["foster"], type = (*hero)["type"];
    // Unlike in advance, the row is that of the star to be reached: a hero with 2 stars pays by
    // row 3.
    Row row = findRow("hero_starc", {{"star", stars + 1}});
    int kind = row.number("payType", coins), souls = row.number("materialNum");
    if (stars >= mostStars) return now.code(highest);
    // Souls are kept under the hero's own type number, so that number serves as the goods to count
    // and take.
    if (player.have(type) < souls) return now.code(noMaterial);
    if (!player.take(kind, row.number("money"))) return now.code(kind == coins ? noCoin : noDiamond);
    player.take(type, souls);
    player.addStar(*hero);
    now.code(done);
}

void drink(Exchange& now) {
    enum { done, noPotion, topLevel };
    Player& player = now.player();
    Json* hero = player.hero(now.number("id"));
    const Json* inBag = Player::find(player.props, now.number("mats"));
    if (!hero || !inBag) return now.code(noPotion);
    // Copied out now, since taking the potion may remove the record that inBag points to.
    int potion = (*inBag)["type"];
    Row row = goodsRow(potion);
    if (!isProp(row, potionSort)) return now.code(noPotion);
    // A hero at the top level keeps the potion from being spent; the answer repeats his unchanged
    // level and experience.
    if ((*hero)["level"] >= Player::highestLevel)
        return now.reply({{"code", topLevel}, {"level", (*hero)["level"]}, {"exp", (*hero)["exp"]}});
    player.take(potion, 1);
    player.learn(*hero, row.number("magicIndex"));  // of a potion, that column holds the experience
    now.reply({{"code", done}, {"level", (*hero)["level"]}, {"exp", (*hero)["exp"]}});
}

// The client takes the hero and its equipment from the list itself; the goods given back are news.
void dismiss(Exchange& now) {
    Player& player = now.player();
    Json* hero = player.hero(now.number("id"));
    if (!hero || player.heroes.size() == 1) return now.code(errorCode);
    // Read before the removal below, after which the hero pointer must not be used; the level
    // picks the row of goods given back.
    int level = (*hero)["level"];
    // Taking off each slot comes first, since a worn piece names its hero in "equip" and would
    // otherwise stay bound to one who is gone.
    for (int slot = 1; slot <= Player::wearSlots; ++slot)
        player.wear(*hero, slot, 0);
    Player::remove(player.heroes, now.number("id"));
    now.settled();
    player.give(diamonds, dismissalDiamonds);
    player.giveAll(findRow("exp", {{"id", level}}), "item");
    now.code(okCode);
}

void buyPlace(Exchange& now) {
    enum { done, noDiamond, noMorePlaces = 3 };
    Player& player = now.player();
    int places = player.base["herotab"];
    // The row after the last place is missing, which is how the limit shows itself; the answer
    // then carries the unchanged number.
    Row next = findRow("hero_tab", {{"id", places + 1}});
    if (!next) return now.reply({{"code", noMorePlaces}, {"num", places}});
    if (!player.take(diamonds, next.number("money"))) return now.reply({{"code", noDiamond}, {"num", places}});
    player.base["herotab"] = places + 1;
    now.reply({{"code", done}, {"num", places + 1}});
}

void showGallery(Exchange& now) {
    Json heroes = Json::array();
    for (int type : now.player().seen)
        heroes.push_back({{"id", type}});
    now.reply({{"herose", heroes}});
}

void choosePicture(Exchange& now) {
    now.player().base["picture"] = now.in["id"];
    now.code(okCode);
}

void equip(Exchange& now) {
    enum { done, bagFull, tooLow, noHero = errorCode, wornByOther = 128, noItem = 130 };
    Player& player = now.player();
    const Json& changes = now.in.at("aotoEquipVO");
    // First pass: tests the whole list without touching anything, so that one bad entry refuses it
    // entirely.
    for (const Json& change : changes) {
        Json* hero = player.hero(change["heroID"]);
        Json* item = Player::find(player.equip, change["equipID"]);
        if (!hero) return now.code(noHero);
        if (change["equipID"] == 0) {
            // An equipID of 0 empties a seat. The seat number forms the key, 2 giving "seat2", and
            // the piece found there needs room in the bag.
            Json* worn = Player::find(player.equip, hero->at("seat" + change["seat"].dump()));
            if (worn && player.full((*worn)["type"])) return now.code(bagFull);
            continue;
        }
        if (!item) return now.code(noItem);
        if ((*item)["equip"] != 0 && (*item)["equip"] != change["heroID"]) return now.code(wornByOther);
        if (goodsRow((*item)["type"]).real("limitLevel") > (*hero)["level"]) return now.code(tooLow);
    }
    // Second pass: the heroes were found above, so the pointers can be followed without another
    // test.
    for (const Json& change : changes)
        player.wear(*player.hero(change["heroID"]), change["seat"], change["equipID"]);
    now.settled();
    now.code(okCode);
}

}  // namespace

// clang-format off
const Answers hallAnswers{
    {"CSetEquip", equip},
    {"CPictorialial", showGallery},
    {"CRolePictrue", choosePicture},
    {"CPurge", advance},
    {"CHeroTab", buyPlace},
    {"CHeroDismissal", dismiss},
    {"CHeroPotion", drink},
    {"CHeroStar", addStar},
};
// clang-format on

}  // namespace sandbox
