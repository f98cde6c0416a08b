/*
 * Plays by a fixed routine: win() fights a stage and, after a defeat, trains on an earlier one and
 * calls prepare(). That hires and arranges a team and, for the sensible style, spends what the
 * account holds on quality, stars, equipment and strengthening before it sells the leftovers.
 * Decisions are read straight from the server's account, and changes go through ask(), which
 * throws on a refusal. As the account changes with each request, its values are looked up again
 * after one.
 */
#include "tests/sandbox/Gamer.h"

#include "sandbox/tables/Parts.h"

using namespace sandbox;

namespace {

constexpr int mostDefeats = 8;  // at one stage
// Goods are numbered by kind and then by grade: the stones run from 101 to 105, the best last, and
// the materials start at 121 with five grades to a kind.
constexpr int firstStone = 101, stoneGrades = 5, firstMaterial = 121, materialGrades = 5;

bool isBoss(int stage) { return findRow("mainline", {{"id", stage}}).number("boss_seat") != 0; }

Row rowOf(const Json& hero) { return findRow("hero", {{"type", hero["type"]}}); }

// Each entry of the goods is a pair of kind and amount, so {{121, 3}} asks for three pieces of 121
// on top of the price.
bool canPay(const Player& player, const std::vector<std::vector<int>>& goods, int kind, int price) {
    return player.have(kind) >= price && std::ranges::all_of(goods, [&](auto& one) { return player.have(one[0]) >= one[1]; });
}

}  // namespace

// The header declares the server before the peer, so it exists when the peer is connected. The
// login has to come before the account is fetched, and the gift before its first hero becomes the
// team.
Gamer::Gamer(Style style) : _style(style) {
    _peer.login("gamer", 1);
    ask("CGivehero", {{"id", 30005}});
    _account = server.player("gamer");
    _team = {_account->heroes[0]["id"].get<int>()};
}

// Ends because a won stage moves nextStage() on; win() gives up after a limited number of defeats.
bool Gamer::playMainLine(int last) {
    while (_account->nextStage() <= last) {
        if (!win(_account->nextStage())) return false;
    }
    return true;
}

bool Gamer::win(int stage) {
    // The comparison comes first, so that isBoss() looks up just the next stage of the main line
    // and not those of other modes.
    bool newBoss = stage == _account->nextStage() && isBoss(stage);
    if (newBoss || std::ssize(_team) < parAt(gameTables(), _account->nextStage()).heroes) prepare();
    for (int defeats = 0; defeats < mostDefeats; ++defeats) {
        if (fight(stage)) return true;
        // The training stage lies just before the next one of the main line, whichever stage was
        // lost. At the very start there is none before, so it is stage 1 itself.
        fight(std::max(1, _account->nextStage() - 1));
        prepare();
    }
    return false;
}

bool Gamer::winWithAllStars(int stage) {
    constexpr int mostAttempts = 60;
    for (int attempt = 0; attempt < mostAttempts; ++attempt) {
        // Asked before the fight, so a stage that already has its three stars costs nothing.
        if (_account->stars.contains(stage) && _account->stars.at(stage) == 3) return true;
        if (attempt > 0) prepare();
        fight(stage);
    }
    return false;
}

// A request and its answer share a command, which gives the name of the reply to look for. Other
// records that arrive along with it are passed over; if the reply is not among them, the request
// counts as refused.
Json Gamer::ask(const std::string& request, const Json& fields) {
    const std::string& reply = Wire::table().answer(Wire::table().record(request).command)->name;
    for (const Json& record : _peer.ask(request, fields)) {
        if (record[0] == reply) return record[1];
    }
    throw std::runtime_error(request + " is refused: " + server.complaints.back());
}

bool Gamer::fight(int stage) {
    constexpr double rest = 240;  // for the stamina of a big boss
    server.skip(rest);
    int mode = stage > nightmares ? 5 : stage > dungeons ? 2 : 1;
    Json record = ask("CBattle", {{"type", mode}, {"currentCheckPoint", stage}});
    bool won = record["success"] == 1;
    // Fights of the other modes leave the chapter counts alone.
    if (mode != 1) return won;
    Chapter& chapter = chapters[findRow("mainline", {{"id", stage}}).number("chapterID")];
    ++chapter.fights;
    // The bool adds 1 for a defeat and 0 for a win.
    chapter.defeats += !won;
    chapter.bossDefeats += !won && isBoss(stage);
    for (const Json& action : record["battleCommands"])
        chapter.greatSkills += findRow("skill", {{"id", action["skill"]}}).number("type") > 1;
    return won;
}

void Gamer::prepare() {
    // Hiring goes first, so that the newcomers can be chosen for the team.
    hire();
    arrange();
    if (_style == Style::careless) return;
    Row gift = findRow("tollgate_prize", {{"id1", _account->base["tollgateprize"]}});
    // The prize is due once stage id2 is won, that is when the next stage lies beyond it. One
    // prize is fetched for each preparation.
    if (gift && gift.number("id2") < _account->nextStage()) ask("CGet_tollgatePrize");
    for (int hero : _team) {
        raise(hero);
        int slot = 0;
        // The first slot takes the kind of weapon that fits the hero; the other four are the same
        // for everybody. The order gives the slot numbers, and strengthen() relies on weapon and
        // necklace being 1 and 2.
        for (int sort : std::array<int, 5>{rowOf(heroOf(hero)).number("weapon"), necklace, ring, bracelet, relic})
            equip(hero, ++slot, sort);
    }
    // Works on worn pieces, hence after equip(). The bag is tidied last, when the spare pieces
    // have had their chance to be put on.
    strengthen();
    tidyBag();
}

// For a free place anybody will do; else only one of a better quality than the last of the team.
void Gamer::hire() {
    for (const Row& offer : allRows("mercenary")) {
        if (offer.number("pointID") >= _account->nextStage() || _account->hired.contains(offer.number("id"))) continue;
        // Counted anew for each offer, so hiring for free places stops as soon as there are enough
        // heroes.
        bool needed = std::ssize(_account->heroes) < parAt(gameTables(), _account->nextStage()).heroes;
        bool better = _style == Style::sensible && offer.number("quality") > heroOf(_team.back())["quality"];
        if (!(needed || better) || !canPay(*_account, {}, offer.number("payType"), offer.number("sellPrice"))) continue;
        // Room has to be bought before the hero.
        if (_account->noPlace()) ask("CHeroTab");
        ask("CHeroBuy", {{"id", offer.number("id")}});
    }
}

// The strongest fight, the toughest of them in front.
void Gamer::arrange() {
    constexpr std::array seats{12, 11, 13, 18, 17};
    std::vector<int> team;
    for (const Json& hero : _account->heroes)
        team.push_back(hero["id"]);
    std::ranges::stable_sort(team, std::greater(), [this](int id) {
        const Json& hero = heroOf(id);
        // With attack 100, health 1000 and level 25 this is 100 * 1000 * 50 * 50, or 250 million.
        // The product serves for comparison alone.
        return hero["attack"].get<double>() * hero["hp"].get<double>() * std::pow(25 + hero["level"].get<int>(), 2);
    });
    team.resize(std::min(team.size(), static_cast<size_t>(parAt(gameTables(), _account->nextStage()).heroes)));
    bool same = std::ranges::is_permutation(team, _team);
    // Kept in order of strength before the copy is sorted by toughness, because hire() and
    // tidyBag() take the last of _team for the weakest.
    _team = team;
    // The same heroes in another order need no new formation.
    if (same) return;
    std::ranges::stable_sort(team, std::greater(), [this](int id) { return rowOf(heroOf(id)).number("hp"); });
    Json places = Json::array();
    for (int hero : team)
        places.push_back({{"id", hero}, {"position", seats.at(places.size())}});
    ask("CEmbattle", {{"heroes", places}});

    Json takenOff = Json::array();
    for (const Json& hero : _account->heroes) {
        // Runs after CEmbattle, so seat 0 already marks those who were left out. Their pieces
        // return to the bag, where equip() can find them for the team.
        for (int slot = 1; slot <= 5 && hero["seat"] == 0; ++slot)
            takenOff.push_back({{"heroID", hero["id"]}, {"seat", slot}, {"equipID", 0}});
    }
    if (!takenOff.empty()) ask("CSetEquip", {{"aotoEquipVO", takenOff}});
}

void Gamer::raise(int hero) {
    // The row is found by the present quality and holds the price of the next step. Where there is
    // no row, the hero stays as he is.
    Row quality = findRow("purge", {{"level", heroOf(hero)["quality"]}});
    if (quality && canPay(*_account, quality.groups("materials"), quality.number("type"), quality.number("num")))
        ask("CPurge", {{"heroid", hero}});
    Row star = findRow("hero_starc", {{"star", heroOf(hero)["foster"].get<int>() + 1}});
    // A star is paid for with goods that carry the number of the hero's own type, besides the
    // money.
    std::vector<int> souls{heroOf(hero)["type"].get<int>(), star.number("materialNum")};
    if (star && canPay(*_account, {souls}, star.number("payType"), star.number("money"))) ask("CHeroStar", {{"heroid", hero}});
}

const Json* Gamer::worn(int hero, int slot) const {
    // The numbered fields seat1 to seat5 hold the ids of the pieces, unlike the plain seat, which
    // is the place in the formation. The result is null for an empty slot.
    return Player::find(_account->equip, heroOf(hero)["seat" + std::to_string(slot)]);
}

// The best piece that the hero may wear, out of the bag or out of the forge.
void Gamer::equip(int hero, int slot, int sort) {
    // Takes the highest wearing level that the hero has reached: with steps of 1, 10 and 20, level
    // 15 gives 10. The levels must be ascending and the first no higher than the hero's, or the
    // step back would leave the array.
    int type = equipmentType(sort, *(std::ranges::upper_bound(wearLevels, heroOf(hero)["level"].get<int>()) - 1));
    if (const Json* piece = worn(hero, slot); piece && (*piece)["type"] == type) return;
    // Returns 0 if the bag has no free piece of this type. It is asked again after the forge, to
    // find the new piece.
    auto spare = [&] {
        auto found = std::ranges::find_if(_account->equip,
                                          [type](const Json& piece) { return piece["type"] == type && piece["equip"] == 0; });
        return found == _account->equip.end() ? 0 : (*found)["id"].get<int>();
    };
    Row recipe = findRow("forge", {{"id", type}});
    if (!spare() && recipe && canPay(*_account, recipe.groups("materials"), coins, recipe.number("price")))
        ask("CForge", {{"ids", {{{"id", type}}}}});
    if (int piece = spare()) ask("CSetEquip", {{"aotoEquipVO", {{{"heroID", hero}, {"seat", slot}, {"equipID", piece}}}}});
}

// Weapons and necklaces bring the most. Half of the coins are kept for the rest.
void Gamer::strengthen() {
    constexpr int stonesAnAttempt = 3;
    int stone = firstStone + stoneGrades - 1;
    // Fixed at the start: with 1000 coins he goes on until fewer than 500 are left. The check
    // comes before each attempt, so the last one may go below.
    const int kept = _account->have(coins) / 2, wanted = parAt(gameTables(), _account->nextStage()).strengthened;
    // The slots are the outer loop, so the weapons of the whole team come before the first
    // necklace.
    for (int slot : {1, 2}) {
        for (int hero : _team) {
            // Starts with the best grade and moves down when fewer than three are left. With four
            // of 105 and seven of 104, one attempt uses the former and two the latter. Below 101
            // there is nothing left to use.
            while (stone >= firstStone && _account->have(stone) < stonesAnAttempt)
                --stone;
            if (stone < firstStone || _account->have(coins) < kept) return;
            const Json* piece = worn(hero, slot);
            if (!piece || (*piece)["level"] >= wanted) continue;
            ask("CStrengthen", {{"equid", (*piece)["id"]}, {"enId1", stone}, {"enId2", stone}, {"enId3", stone}});
        }
    }
}

// Sells the equipment and the materials that he has outgrown, and buys room for the rest.
void Gamer::tidyBag() {
    int level = heroOf(_team.back())["level"];
    // The position of his level among the wearing levels, counted from 0.
    int step = static_cast<int>(std::ranges::upper_bound(wearLevels, level) - wearLevels.begin()) - 1;
    Json pieces = Json::array(), goods = Json::array();
    for (const Json& piece : _account->equip) {
        if (piece["equip"] == 0 && goodsRow(piece["type"]).number("limitLevel") <= level) pieces.push_back(piece["id"]);
    }
    for (const Json& item : _account->props) {
        int material = item["type"].get<int>() - firstMaterial;
        // The remainder is the grade within a kind: 133 is 12 after the first, so grade 2. At step
        // 3 grades 0 and 1 are sold, while grade 2 and better stay for the forge.
        if (material >= 0 && material < 5 * materialGrades && material % materialGrades < step - 1) goods.push_back(item["id"]);
    }
    // A few spare pieces may stay; the sixth makes him sell the lot.
    if (pieces.size() > 5) ask("COversellItem", {{"tab", equipment}, {"ids", pieces}});
    if (!goods.empty()) ask("COversellItem", {{"tab", materials}, {"ids", goods}});
    if (_account->full(firstMaterial)) ask("CBags", {{"tab", materials}, {"line", _account->slots(materials) / 8 + 1}});
}
