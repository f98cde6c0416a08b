#include "sandbox/server/Player.h"

#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <sstream>

namespace sandbox {
namespace {

constexpr int pileMax = 99;
// Whatever the bag has open, an account holds no more than one record can carry.
constexpr size_t mostEquipment = 400, mostPiles = 600, mostHeroes = 200;
constexpr int mostAtOnce = 9999;
constexpr long long mostMoney = 2'000'000'000;
constexpr double restSeconds = 120;  // for the stamina of one plain stage
const std::map<int, const char*> purse{
    {coins, "coin"}, {diamonds, "diamond"}, {luckyStars, "lucknum"}, {stamina, "tired"}, {horns, "horn"}};
const std::map<int, const char*> bags{{equipment, "bagequ"}, {Tab::props, "bagprop"}, {materials, "bagmat"}};
// The fields of the base data that have a record of their own.
const std::map<std::string, std::string> scalars{
    {"coin", "SGet_game_coin"}, {"diamond", "SGet_game_diamond"}, {"lucknum", "SGet_game_luck"}, {"horn", "SGet_game_horn"}};

// Equipment and orbs grow one by one, so they never lie in a stack.
int mostOnAStack(int type) {
    constexpr int orbSort = 4;
    Row row = goodsRow(type);
    bool isOrb = row.number("tab") == Tab::props && row.number("sort") == orbSort;
    return isOrb || row.number("tab") == equipment ? 1 : pileMax;
}

// The entries of a list that are new or different, and the ids of those that are gone.
void compare(Json before, const Json& now, Json& changed, Json& gone) {
    for (const Json& entry : now) {
        Json* old = Player::find(before, entry["id"]);
        if (!old || *old != entry) changed.push_back(entry);
        if (old) Player::remove(before, entry["id"]);
    }
    for (const Json& entry : before)
        gone.push_back(entry["id"]);
}

}  // namespace

void Player::checkShape() const {
    auto check = [](const char* record, const Json& fields) {
        Wire::table().encode(record, fields);
        require(fields.size() == Wire::table().record(record).fields.size(), "a field is missing");
    };
    check("SGet_game_data", base);
    for (auto [record, list] : {std::pair{"HeroVO", &heroes}, {"EquipVO", &equip}, {"GoodsVO", &props}}) {
        for (const Json& entry : list->get_ref<const Json::array_t&>())
            check(record, entry);
    }
}

void Player::rest(double now) {
    static const int most = static_cast<int>(config("tired_max", 100));
    static const int portion = static_cast<int>(config("tired_power", 5));
    rested = std::min(rested, now);  // the clock may have been set back
    for (; have(stamina) < most && rested + restSeconds <= now; rested += restSeconds)
        give(stamina, std::min(portion, most - have(stamina)));
    bool fresh = have(stamina) >= most;
    if (fresh) rested = now;
    _secondsToRest = fresh ? 0 : static_cast<int>(std::ceil(rested + restSeconds - now));
}

Json Player::staminaRecord() const {
    return {{"tired", have(stamina)}, {"num", deeds.today(Deed::buyStamina)}, {"time", _secondsToRest}};
}

int Player::have(int kind) const {
    if (auto money = purse.find(kind); money != purse.end()) return base[money->second];
    int total = 0;
    for (const Json& item : props)
        total += item["type"] == kind ? item["pile"].get<int>() : 0;
    return total;
}

bool Player::take(int kind, int count) {
    require(count >= 0, "less than nothing cannot be taken");
    if (have(kind) < count) return false;
    if (auto money = purse.find(kind); money != purse.end()) base[money->second] = have(kind) - count;
    for (Json& item : props) {
        if (item["type"] != kind) continue;
        int part = std::min(count, item["pile"].get<int>());
        item["pile"] = item["pile"].get<int>() - part;
        count -= part;
    }
    std::erase_if(props.get_ref<Json::array_t&>(), [](const Json& item) { return item["pile"] == 0; });
    return true;
}

void Player::give(int kind, int count, int quality) {
    if (auto money = purse.find(kind); money != purse.end()) {
        base[money->second] = std::clamp(0LL + have(kind) + count, 0LL, mostMoney);
    } else if (kind == aHero) {
        addHero(count, 0, quality);
    } else {
        require(count <= mostAtOnce, "too many at once");
        for (; count > 0; --count)
            kind >= 100000 ? (void)addEquip(kind) : addGoods(kind);
    }
}

void Player::addGoods(int type) {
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
    Json item{{"id", 100000 + ++lastId},
              {"type", type},
              {"equip", 0},
              {"level", 0},
              {"sockets", Json::array()},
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
    if (!row) hero.update({{"hp", 200}, {"attack", 40}});
    for (int slot = 1; slot <= 5; ++slot)
        hero["seat" + std::to_string(slot)] = 0;
    heroes.push_back(hero);
    raise(heroes.back(), quality);
    seen.insert(type);
    return heroes.back();
}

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
    size_t owned = hero["foster"];
    int percentage = !percentages.empty() && owned < percentages[0].size() ? percentages[0][owned] : 100;
    for (const char* property : values)
        hero[property] = static_cast<int>(std::ceil(hero[property].get<double>() * percentage / 100));
    hero["foster"] = owned + 1;
}

void Player::learn(Json& hero, int exp) {
    exp = static_cast<int>(std::clamp(0LL + exp + hero["exp"].get<int>(), 0LL, mostMoney));
    for (int need; hero["level"] < highestLevel; exp -= need) {
        need = findRow("exp", {{"id", hero["level"]}}).number("exp", 100 * hero["level"].get<int>());
        if (exp < need || need <= 0) break;
        hero["level"] = hero["level"].get<int>() + 1;
    }
    hero["exp"] = exp;
}

void Player::wear(Json& hero, int slot, int item) {
    require(slot >= 1 && slot <= 5, "a hero has no such place");
    Json& worn = hero["seat" + std::to_string(slot)];
    if (Json* old = find(equip, worn)) (*old)["equip"] = 0;
    worn = item;
    if (Json* now = find(equip, item)) (*now)["equip"] = hero["id"];
}

int Player::slots(int tab) const { return base[bags.at(tab)]; }

void Player::open(int tab, int slots) { base[bags.at(tab)] = slots; }

bool Player::noPlace() const { return static_cast<int>(heroes.size()) >= base["herotab"].get<int>(); }

// What the client works out too: the base value grown with the level, and what the worn pieces add.
int Player::value(const Json& hero, const std::string& property) const {
    int growing = hero[property], level = hero["level"];
    int total = static_cast<int>(std::ceil(growing + growing * level / 25.0));
    for (int slot = 1; slot <= 5; ++slot)
        if (const Json* piece = find(equip, hero["seat" + std::to_string(slot)])) {
            int added = (*piece)[property];
            for (const Json& socket : (*piece)["sockets"])
                if (property == values.at(static_cast<size_t>(goodsRow(socket["id"]).number("magicIndex", 1) - 1)))
                    added += socket["value"].get<int>();
            total += std::max(0, added);
        }
    return total;
}

int Player::power(const Json& hero) const {
    double rest = 10000 + value(hero, "toughness");
    for (const char* property : std::span(values).subspan(2))
        rest += value(hero, property);
    return static_cast<int>(std::ceil(rest / 10000 * (value(hero, "hp") / 7.0 + value(hero, "attack"))));
}

int Player::power() const {
    int total = 0;
    for (const Json& hero : heroes)
        total += hero["seat"] != 0 ? power(hero) : 0;
    return total;
}

std::string Player::name() const {
    std::string chosen = base["arenaname"];
    return chosen.empty() ? std::to_string(id) : chosen;
}

// As other players see them: with the types of the worn pieces instead of their ids.
Json Player::heroesOnShow() const {
    Json shown = heroes;
    for (Json& hero : shown)
        for (int slot = 1; slot <= 5; ++slot) {
            Json& worn = hero["seat" + std::to_string(slot)];
            const Json* piece = find(equip, worn);
            worn = piece ? (*piece)["type"] : Json(0);
        }
    return shown;
}

int Player::usedSlots(int tab) const {
    auto liesThere = [tab](const Json& item) {
        return tab == equipment ? item["equip"] == 0 : goodsRow(item["type"]).number("tab") == tab;
    };
    return static_cast<int>(std::ranges::count_if(tab == equipment ? equip : props, liesThere));
}

bool Player::full(int type) const {
    int tab = goodsRow(type).number("tab");
    return bags.contains(tab) && usedSlots(tab) >= slots(tab);
}

bool Player::fits(int kind, int count) const {
    if (kind == aHero) return !noPlace();
    int tab = goodsRow(kind).number("tab");
    if (purse.contains(kind) || !bags.contains(tab)) return true;
    const int most = mostOnAStack(kind);
    int room = std::max(0, slots(tab) - usedSlots(tab)) * most;
    for (const Json& item : props)
        room += item["type"] == kind ? most - item["pile"].get<int>() : 0;
    return room >= count;
}

// "101,5&5,30011|2": goods and how many, and for a hero its type and quality.
void Player::givePrize(const std::string& text) {
    std::istringstream entries(text);
    for (std::string entry; std::getline(entries, entry, '&');) {
        int kind = 0, count = 0, quality = 1;
        if (sscanf(entry.c_str(), "%d,%d|%d", &kind, &count, &quality) >= 2) give(kind, count, quality);
    }
}

void Player::scoreInArena(int points) {
    arenaPoints += points;
    int needed = findRow("arenaLvel", {{"id", arenaLevel}}).number("integral", 100);
    if (arenaPoints >= needed && findRow("arenaLvel", {{"id", arenaLevel + 1}})) {
        arenaPoints -= needed;
        ++arenaLevel;
    }
}

int Player::signInWaits() const { return std::ranges::count(signedDays, 1) > 0; }

std::vector<std::pair<std::string, Json>> Player::news() {
    std::vector<std::pair<std::string, Json>> out;
    for (const auto& [field, record] : scalars)
        if (_told["base"][field] != base[field]) out.push_back({record, {{field == "lucknum" ? "luck" : field, base[field]}}});
    if (_told["honor"] != honor) out.push_back({"SGet_game_honor", {{"honor", honor}}});

    if (_told["base"]["tired"] != base["tired"]) out.push_back({"SGet_tired", staminaRecord()});
    if (out.empty() && _told["heroes"] == heroes && _told["equip"] == equip && _told["props"] == props) return out;

    const Json none = Json::array();
    Json heroesNow = none, heroesGone = none, items = none, goods = none, gone = none;
    compare(_told["heroes"], heroes, heroesNow, heroesGone);
    compare(_told["equip"], equip, items, gone);
    compare(_told["props"], props, goods, gone);
    for (const Json& hero : heroesNow)
        out.push_back({"SNewhero", hero});
    if (!heroesGone.empty()) out.push_back({"SDeletehero", {{"heroes", heroesGone}}});
    for (const Json& item : gone)
        goods.push_back({{"id", item}, {"pile", 0}});
    if (!items.empty() || !goods.empty()) out.push_back({"SAllgoods", {{"type", 3}, {"equip", items}, {"props", goods}}});
    settled();
    return out;
}

void Player::settled() { _told = {{"base", base}, {"honor", honor}, {"heroes", heroes}, {"equip", equip}, {"props", props}}; }

void Player::settledStamina() { _told["base"]["tired"] = base["tired"]; }

const Json* Player::find(const Json& list, int id) {
    auto found = std::ranges::find_if(list, [id](const Json& entry) { return entry["id"] == id; });
    return found == list.end() ? nullptr : &*found;
}

Json* Player::find(Json& list, int id) { return const_cast<Json*>(find(std::as_const(list), id)); }

void Player::remove(Json& list, int id) {
    std::erase_if(list.get_ref<Json::array_t&>(), [id](const Json& entry) { return entry["id"] == id; });
}

}  // namespace sandbox
