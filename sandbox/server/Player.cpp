/*
 * Holds an account's state and the rules for changing it. Money lies in fields of base, while
 * goods, equipment and heroes are JSON lists whose entries have the shape of the client's records.
 * The give, take and add methods change this state; news() compares it with _told, the copy that
 * settled() made, and turns the differences into records. Entries refer to each other by ids drawn
 * from lastId, and pointers from find hold only until their list grows or shrinks.
 */
#include "sandbox/server/Player.h"

#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <cmath>
#include <sstream>

namespace sandbox {
namespace {

constexpr int pileMax = 99;
// Whatever the bag has open, an account holds no more than one record can carry.
constexpr size_t mostEquipment = 400, mostPiles = 600, mostHeroes = 200;
// Bounds the loop in give, which adds goods one at a time.
constexpr int mostAtOnce = 9999;
// Below the largest int, because have returns money as an int.
constexpr long long mostMoney = 2'000'000'000;
constexpr int equipmentIds = 100000;  // added to the running number of a piece
constexpr double restSeconds = 120;   // for the stamina of one plain stage
// Kinds that are a number in base rather than piles in the bag; have, take, give and fits look
// here first.
const std::map<int, const char*> purse{
    {coins, "coin"}, {diamonds, "diamond"}, {luckyStars, "lucknum"}, {stamina, "tired"}, {horns, "horn"}};
// The base field that holds how many slots each tab has open. A tab that is not listed has no
// limit in full and fits.
const std::map<int, const char*> bags{{equipment, "bagequ"}, {Tab::props, "bagprop"}, {materials, "bagmat"}};
// The fields of the base data that have a record of their own, and what that record calls them.
struct PushedField {
    const char *inBase, *record, *inRecord;
};
// Stamina is not among them, as its record carries more than one field; news() adds it by itself.
constexpr PushedField pushedFields[]{{"coin", "SGet_game_coin", "coin"},
                                     {"diamond", "SGet_game_diamond", "diamond"},
                                     {"horn", "SGet_game_horn", "horn"},
                                     {"lucknum", "SGet_game_luck", "luck"}};

// The field of a hero that names what he wears in a slot.
std::string slotField(int slot) { return "seat" + std::to_string(slot); }

// Equipment and orbs grow one by one, so they never lie in a stack.
int mostOnAStack(int type) { return isEquipment(type) || isProp(goodsRow(type), orbSort) ? 1 : pileMax; }

// What a piece adds to one property of its wearer, its orbs included. Orbs number the properties from 1.
int addedBy(const Json& piece, const std::string& property) {
    int added = piece[property];
    for (const Json& socket : piece["sockets"]) {
        // An index of 1 means the first entry of values, and an orb without an index counts as 1.
        const int magicIndex = goodsRow(socket["id"]).number("magicIndex", 1);
        if (property == values.at(static_cast<size_t>(magicIndex - 1))) added += socket["value"].get<int>();
    }
    // A negative sum counts as nothing, so a piece never weakens its wearer.
    return std::max(0, added);
}

// What began while the clock was ahead would wait until that date comes.
void endWaitsThatAreTooLong(auto& moments, double now) {
    for (auto& [what, moment] : moments)
        if (moment > now + Player::longestWait) moment = now;
}

// The entries of a list that are new or different, and the ids of those that are gone.
void compare(Json before, const Json& now, Json& changed, Json& gone) {
    // Works on a copy of the old list and strikes out each entry it meets again; what remains is
    // gone. From ids 1 and 2 to ids 2 and 3, entry 3 is changed, 1 is gone, and 2 is told only if
    // its content differs.
    for (const Json& entry : now) {
        Json* old = Player::find(before, entry["id"]);
        if (!old || *old != entry) changed.push_back(entry);
        if (old) Player::remove(before, entry["id"]);
    }
    for (const Json& entry : before)
        gone.push_back(entry["id"]);
}

}  // namespace

// For a hero the count is its type, as in give.
Json mailItem(int kind, int count, int quality) { return {{"type", kind}, {"num", count}, {"custom", quality}}; }

void Player::checkShape() const {
    auto check = [](const char* record, const Json& fields) {
        Wire::table().encode(record, fields);
        // The encoded bytes are not used; comparing the sizes catches an entry with fewer fields
        // than its record has.
        require(fields.size() == Wire::table().record(record).fields.size(), "a field is missing");
    };
    check("SGet_game_data", base);
    for (auto [record, list] : {std::pair{"HeroVO", &heroes}, {"EquipVO", &equip}, {"GoodsVO", &props}}) {
        for (const Json& entry : list->get_ref<const Json::array_t&>())
            check(record, entry);
    }
}

// Looking up a count or a timer leaves a first value behind where there was none.
static Json withoutFirstValues(Player player) {
    // An entry with a first value, such as a count of 0, means the same as no entry. The player is
    // passed by value, so the original keeps its entries.
    auto forget = [](auto& values) {
        using Value = typename std::decay_t<decltype(values)>::mapped_type;
        std::erase_if(values, [](const auto& entry) { return entry.second == Value(); });
    };
    forget(player.store);
    forget(player.timers);
    forget(player.today);
    forget(player.ever);
    forget(player.cooling);
    return player.toJson();
}

bool Player::hasSame(const Player& other) const { return withoutFirstValues(*this) == withoutFirstValues(other); }

// Brings stamina and timers up to the given moment. The two settings are read once, at the first
// call.
void Player::rest(double now) {
    static const int most = static_cast<int>(config("tired_max", 100));
    static const int portion = static_cast<int>(config("tired_power", 5));
    rested = std::min(rested, now);  // the clock may have been set back
    endWaitsThatAreTooLong(timers, now);
    endWaitsThatAreTooLong(cooling, now);
    // Steps through whole rests and keeps the remainder. With a limit of 100 and portions of 5,
    // stamina 80 rested at 0 is 90 at 300 seconds: rested stands at 240, and 60 seconds remain to
    // the next portion.
    for (; have(stamina) < most && rested + restSeconds <= now; rested += restSeconds)
        give(stamina, std::min(portion, most - have(stamina)));
    bool fresh = have(stamina) >= most;
    // While stamina is full the start moves along, so that the wait begins when some is spent, not
    // earlier.
    if (fresh) rested = now;
    _secondsToRest = fresh ? 0 : static_cast<int>(std::ceil(rested + restSeconds - now));
}

Json Player::staminaRecord() const {
    return {{"tired", have(stamina)}, {"num", deeds.today(Deed::buyStamina)}, {"time", _secondsToRest}};
}

// Goods are summed over all their piles. Equipment is not searched, so it counts as 0 here.
int Player::have(int kind) const {
    if (auto money = purse.find(kind); money != purse.end()) return base[money->second];
    int total = 0;
    for (const Json& item : props)
        total += item["type"] == kind ? item["pile"].get<int>() : 0;
    return total;
}

// Takes the whole count or nothing; false leaves everything as it was.
bool Player::take(int kind, int count) {
    require(count >= 0, "less than nothing cannot be taken");
    if (have(kind) < count) return false;
    // give never puts these kinds into props, so the steps below find no pile of them.
    if (auto money = purse.find(kind); money != purse.end()) base[money->second] = have(kind) - count;

    std::vector<Json*> piles;
    for (Json& item : props) {
        if (item["type"] == kind) piles.push_back(&item);
    }
    // Of orbs, those that were fed least go first.
    std::ranges::stable_sort(piles, {}, [](const Json* pile) { return std::pair((*pile)["level"], (*pile)["exp"]); });
    // Taking 120 from piles of 99 and 40 empties the first and leaves 19 in the second. Once count
    // is 0, later piles lose nothing.
    for (Json* pile : piles) {
        int part = std::min(count, (*pile)["pile"].get<int>());
        (*pile)["pile"] = (*pile)["pile"].get<int>() - part;
        count -= part;
    }
    // Empty piles go only now, since erasing earlier would invalidate the pointers in piles.
    std::erase_if(props.get_ref<Json::array_t&>(), [](const Json& item) { return item["pile"] == 0; });
    return true;
}

// Does not look at the open slots; a caller that must respect them asks full or fits first. The
// quality matters for heroes alone.
void Player::give(int kind, int count, int quality) {
    if (auto money = purse.find(kind); money != purse.end()) {
        // 0LL makes the sum a long long, so it cannot overflow before it is clamped. A negative
        // count stops at 0.
        base[money->second] = std::clamp(0LL + have(kind) + count, 0LL, mostMoney);
    } else if (kind == aHero) {
        // For a hero the count is the type. Seat 0 leaves it out of power().
        addHero(count, 0, quality);
    } else {
        require(count <= mostAtOnce, "too many at once");
        for (; count > 0; --count) {
            if (isEquipment(kind))
                addEquip(kind);
            else
                addGoods(kind);
        }
    }
}

void Player::giveAll(const Row& row, const char* column) {
    for (const auto& kindAndCount : row.groups(column))
        give(kindAndCount.at(0), kindAndCount.at(1));
}

void Player::addGoods(int type) {
    // With a limit of 1, as for orbs, no pile has room and each one starts its own entry.
    const int most = mostOnAStack(type);
    for (Json& item : props)
        if (item["type"] == type && item["pile"] < most) {
            item["pile"] = item["pile"].get<int>() + 1;
            return;
        }
    require(props.size() < mostPiles, "too many goods");
    props.push_back({{"id", ++lastId}, {"type", type}, {"pile", 1}, {"level", 1}, {"exp", 0}});
}

Json& Player::addEquip(int type) {
    require(equip.size() < mostEquipment, "too much equipment");
    Row row = goodsRow(type);
    // The offset comes on top of the running number: a lastId of 41 gives id 100042. An "equip" of
    // 0 means that nobody wears it.
    Json item{{"id", equipmentIds + ++lastId},        {"type", type}, {"equip", 0}, {"level", 0}, {"sockets", Json::array()},
              {"socketsNum", row.number("maxSocket")}};
    for (const char* property : values)
        item[property] = row.number(property);
    equip.push_back(item);
    return equip.back();
}

// A hero's base values are those of its type, risen with the quality; the client adds level and equipment itself.
Json& Player::addHero(int type, int seat, int quality, int level) {
    require(heroes.size() < mostHeroes, "too many heroes");
    Row row = findRow("hero", {{"type", type}});
    Json hero{{"id", ++lastId}, {"type", type}, {"seat", seat}, {"quality", 1}, {"level", level}, {"exp", 0}, {"foster", 0}};
    for (const char* property : values)
        hero[property] = row.number(property);
    if (!row) hero.update({{"hp", 200}, {"attack", 40}});  // tests give heroes that no table knows
    for (int slot = 1; slot <= wearSlots; ++slot)
        hero[slotField(slot)] = 0;
    heroes.push_back(hero);
    // The hero starts with quality 1 and unscaled values, which raise needs in place before it can
    // scale them.
    raise(heroes.back(), quality);
    seen.insert(type);
    return heroes.back();
}

// Divides the old quality's factor out before applying the new one, so that factors do not pile
// up: 150 at factor 1.5 becomes 200 at factor 2. A quality without a row has factor 1.
void Player::raise(Json& hero, int quality) {
    double before = findRow("heroquality", {{"quality", hero["quality"]}}).real("arg", 1);
    double after = findRow("heroquality", {{"quality", quality}}).real("arg", 1);
    for (const char* property : values)
        hero[property] = static_cast<int>(std::ceil(hero[property].get<int>() / before * after));
    hero["quality"] = quality;
}

// A star raises the values that the one before it has reached, by its own percentage.
void Player::addStar(Json& hero) {
    auto percentages = findRow("hero_star", {{"id", hero["type"]}}).groups("star");
    // The number of stars owned is also the index of the next one's percentage. With 110 and 120
    // listed, 200 becomes 220 and then 264; past the end of the list 100 leaves the values as they
    // are.
    size_t owned = hero["foster"];
    int percentage = !percentages.empty() && owned < percentages[0].size() ? percentages[0][owned] : 100;
    for (const char* property : values)
        hero[property] = static_cast<int>(std::ceil(hero[property].get<double>() * percentage / 100));
    hero["foster"] = owned + 1;
}

// One gain may bring several levels. With 30 gathered and 200 gained, a need of 100 leads to the
// next level with 130 left, which stays there if that level needs 150.
void Player::learn(Json& hero, int exp) {
    int level = hero["level"];
    int gathered = static_cast<int>(std::clamp(0LL + exp + hero["exp"].get<int>(), 0LL, mostMoney));
    while (level < highestLevel) {
        const int needed = findRow("exp", {{"id", level}}).number("exp");
        // A need of 0 ends the climb; otherwise such a level would be passed for nothing.
        if (needed <= 0 || gathered < needed) break;
        gathered -= needed;
        ++level;
    }
    hero["level"] = level;
    hero["exp"] = gathered;
}

// Keeps both ends of the link: the hero's slot names the piece, and the piece's "equip" names the
// hero. An item of 0 empties the slot.
void Player::wear(Json& hero, int slot, int item) {
    require(slot >= 1 && slot <= wearSlots, "a hero has no such place");
    Json& worn = hero[slotField(slot)];
    // The old piece is released before the new one is marked, so putting on the same piece again
    // leaves it marked.
    if (Json* old = find(equip, worn)) (*old)["equip"] = 0;
    worn = item;
    if (Json* now = find(equip, item)) (*now)["equip"] = hero["id"];
}

// Throws for a tab that has no entry in bags.
int Player::slots(int tab) const { return base[bags.at(tab)]; }

void Player::open(int tab, int slots) { base[bags.at(tab)] = slots; }

bool Player::noPlace() const { return static_cast<int>(heroes.size()) >= base["herotab"].get<int>(); }

// What the client works out too: the base value grown with the level, and what the worn pieces add.
int Player::value(const Json& hero, const std::string& property) const {
    constexpr double levelsToDouble = 25;
    const int growing = hero[property];
    const int level = hero["level"];
    // The level adds a twenty-fifth of the base value each: 40 at level 10 becomes 56. Worn pieces
    // are added afterwards and do not grow with the hero.
    int total = static_cast<int>(std::ceil(growing + growing * level / levelsToDouble));
    for (int slot = 1; slot <= wearSlots; ++slot) {
        if (const Json* piece = find(equip, hero[slotField(slot)])) total += addedBy(*piece, property);
    }
    return total;
}

std::vector<int> Player::valuesOf(const Json& hero) const {
    std::vector<int> all;
    for (const char* property : values)
        all.push_back(value(hero, property));
    return all;
}

int Player::power(const Json& hero) const { return static_cast<int>(std::ceil(powerOf(valuesOf(hero)))); }

int Player::power() const {
    int total = 0;
    // Heroes on seat 0 do not count.
    for (const Json& hero : heroes)
        total += hero["seat"] != 0 ? power(hero) : 0;
    return total;
}

std::string Player::name() const {
    // Until a name is chosen, the id stands in for it.
    std::string chosen = base["arenaname"];
    return chosen.empty() ? std::to_string(id) : chosen;
}

// As other players see them: with the types of the worn pieces instead of their ids.
Json Player::heroesOnShow() const {
    Json shown = heroes;
    for (Json& hero : shown)
        for (int slot = 1; slot <= wearSlots; ++slot) {
            Json& worn = hero[slotField(slot)];
            const Json* piece = find(equip, worn);
            // The list is a copy, so the player's own slots keep their ids. An empty slot shows 0.
            worn = piece ? (*piece)["type"] : Json(0);
        }
    return shown;
}

int Player::usedSlots(int tab) const {
    auto liesThere = [tab](const Json& item) {
        // Worn pieces take no place in the bag.
        return tab == equipment ? item["equip"] == 0 : goodsRow(item["type"]).number("tab") == tab;
    };
    return static_cast<int>(std::ranges::count_if(tab == equipment ? equip : props, liesThere));
}

// Looks at slots alone: a pile with room left does not count, unlike in fits.
bool Player::full(int type) const {
    int tab = goodsRow(type).number("tab");
    return bags.contains(tab) && usedSlots(tab) >= slots(tab);
}

bool Player::fits(const Gifts& gifts) const {
    std::map<int, int> counts;  // by kind: equal ones share their stacks
    // The count of a hero is its type, so each entry is one hero.
    int newHeroes = 0;
    for (auto [kind, count] : gifts) {
        if (kind == aHero)
            ++newHeroes;
        else if (!purse.contains(kind))
            counts[kind] += count;
    }
    std::map<int, int> newPlaces;  // by tab
    for (auto [kind, count] : counts) {
        const int most = mostOnAStack(kind);
        // Open piles are filled first, and the rest is rounded up to whole stacks. For 120 more
        // beside a pile of 90, 9 go onto that pile and the other 111 need 2 places.
        for (const Json& item : props)
            count -= item["type"] == kind ? most - item["pile"].get<int>() : 0;
        if (count > 0) newPlaces[goodsRow(kind).number("tab")] += (count + most - 1) / most;
    }
    return (!newHeroes || static_cast<int>(heroes.size()) + newHeroes <= base["herotab"].get<int>()) &&
           std::ranges::all_of(newPlaces, [this](auto& needed) {
               auto [tab, places] = needed;
               return !bags.contains(tab) || usedSlots(tab) + places <= slots(tab);
           });
}

// "101,5&5,30011|2": goods and how many, and for a hero its type and quality.
void Player::givePrize(const std::string& text) {
    std::istringstream entries(text);
    for (std::string entry; std::getline(entries, entry, '&');) {
        int kind = 0, count = 0, quality = 1;
        // sscanf tells how many numbers it read. Two are enough and leave the quality at 1; an
        // entry with fewer is skipped.
        if (sscanf(entry.c_str(), "%d,%d|%d", &kind, &count, &quality) >= 2) give(kind, count, quality);
    }
}

void Player::scoreInArena(int points) {
    arenaPoints += points;
    int needed = findRow("arenaLvel", {{"id", arenaLevel}}).number("integral", 100);
    // Rises by one level a call at most, and the surplus is kept: 110 points with 100 needed leave
    // 10. Without a row for a next level, points just gather.
    if (arenaPoints >= needed && findRow("arenaLvel", {{"id", arenaLevel + 1}})) {
        arenaPoints -= needed;
        ++arenaLevel;
    }
}

int Player::signInWaits() const { return std::ranges::count(signedDays, prizeWaits) > 0; }

// Returns the changes since the last settled() and then settles, so a second call returns nothing
// new. Base fields outside pushedFields, other than stamina, produce no record when they change.
Player::News Player::news() {
    News news;
    for (const auto& [inBase, record, inRecord] : pushedFields) {
        if (_told["base"][inBase] != base[inBase]) news.push_back({record, {{inRecord, base[inBase]}}});
    }
    if (_told["honor"] != honor) news.push_back({"SGet_game_honor", {{"honor", honor}}});
    if (_told["base"]["tired"] != base["tired"]) news.push_back({"SGet_tired", staminaRecord()});
    if (_told["heroes"] != heroes) addNewsOfHeroes(news);
    if (_told["equip"] != equip || _told["props"] != props) addNewsOfGoods(news);
    if (!news.empty()) settled();
    return news;
}

void Player::addNewsOfHeroes(News& news) const {
    Json changed = Json::array(), gone = Json::array();
    // Without an earlier list, every hero counts as changed.
    compare(_told.value("heroes", Json()), heroes, changed, gone);
    for (const Json& hero : changed)
        news.push_back({"SNewhero", hero});
    if (!gone.empty()) news.push_back({"SDeletehero", {{"heroes", gone}}});
}

// What is gone, equipment too, is told as an empty pile.
void Player::addNewsOfGoods(News& news) const {
    // Both comparisons add to the same list of gone ids, as pieces and piles leave the client by
    // the same record.
    Json pieces = Json::array(), piles = Json::array(), gone = Json::array();
    compare(_told.value("equip", Json()), equip, pieces, gone);
    compare(_told.value("props", Json()), props, piles, gone);
    for (const Json& item : gone)
        piles.push_back({{"id", item}, {"pile", 0}});
    if (!pieces.empty() || !piles.empty())
        news.push_back({"SAllgoods", {{"type", bagChanges}, {"equip", pieces}, {"props", piles}}});
}

void Player::settled() { _told = {{"base", base}, {"honor", honor}, {"heroes", heroes}, {"equip", equip}, {"props", props}}; }

// Marks stamina alone as told, so that other changes still come out of news().
void Player::settledStamina() { _told["base"]["tired"] = base["tired"]; }

// Gives null when no entry has the id, so an id of 0 in an empty slot finds nothing.
const Json* Player::find(const Json& list, int id) {
    auto found = std::ranges::find_if(list, [id](const Json& entry) { return entry["id"] == id; });
    return found == list.end() ? nullptr : &*found;
}

// The cast is allowed because the caller's list is not const.
Json* Player::find(Json& list, int id) { return const_cast<Json*>(find(std::as_const(list), id)); }

// An id that is not in the list changes nothing.
void Player::remove(Json& list, int id) {
    std::erase_if(list.get_ref<Json::array_t&>(), [id](const Json& entry) { return entry["id"] == id; });
}

}  // namespace sandbox
