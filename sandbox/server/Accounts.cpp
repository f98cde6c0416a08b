#include "sandbox/server/Player.h"
#include "sandbox/server/Population.h"
#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <array>

// What accounts begin with.
namespace sandbox {
namespace {

constexpr int anHour = 60 * 60, aDay = 24 * anHour;
constexpr int plainSword = 101001, smallPotion = 201, plainStone = 101;

// All five pieces, of the best kind that asks for no more than the level.
void outfit(Player& player, Json& hero, int level, int strengthened) {
    int wearLevel = *(std::ranges::upper_bound(wearLevels, level) - 1);
    int weapon = findRow("hero", {{"type", hero["type"]}}).number("weapon");
    int slot = 0;
    for (int sort : std::array<int, Player::wearSlots>{weapon, necklace, ring, bracelet, relic}) {
        Json& piece = player.addEquip(equipmentType(sort, wearLevel));
        piece["level"] = strengthened;
        for (const char* property : {"attack", "hp"})
            piece[property] = static_cast<int>(std::ceil(piece[property].get<int>() * std::pow(strengthenRise, strengthened)));
        player.wear(hero, ++slot, piece["id"]);
    }
}

// The last twelve stages have one to three stars by turns, all before them three.
void passStagesBefore(Player& player, int next) {
    player.base["tollgateid"] = next;
    for (int stage = 1; stage < next; ++stage) {
        bool recent = stage >= next - 12;
        player.stars[stage] = recent ? 1 + stage / 3 % 3 : 3;
        player.deeds.add(Deed::stageWon, stage);
    }
}

// A guard, a mage, a healer, a swordsman and an archer, and three who wait on the bench.
void addAdvancedHeroes(Player& player) {
    constexpr int quality = 3, level = 25, bench = 0;
    const std::pair<int, int> team[] = {{30005, 11}, {30007, 14}, {30012, 15}, {30018, 12}, {30006, 18}};
    for (auto [type, seat] : team)
        outfit(player, player.addHero(type, seat, quality, level), level, 0);
    player.addStar(player.addHero(30014, bench, 2, 18));
    player.addHero(30033, bench, 1, 10);
    player.addHero(30028, bench, 1, 1);
}

void fillAdvancedBag(Player& player) {
    struct Goods {
        int first, last, count;
    };
    // clang-format off
    constexpr Goods all[]{
        {101, 105, 30},                               // strengthening stones
        {111, 115, 20},                               // badges
        {121, 145, 30},                               // materials
        {201, 204, 10},                               // potions
        {nightmareKey, nightmareKey, 5},
        {501, 505, 2}, {511, 515, 1}, {561, 565, 1},  // orbs
        {521, 521, 4},                                // enough to compose a better one
        {30005, 30007, 25}, {30012, 30012, 3},        // soul stones
        {101030, 101030, 1}, {104030, 104030, 1}, {113030, 113030, 1}, {114015, 114015, 1},
    };
    // clang-format on
    for (auto [first, last, count] : all) {
        for (int type = first; type <= last; ++type)
            player.give(type, count);
    }
}

}  // namespace

void Player::beNew() {
    base = {{"diamond", 1000},    {"coin", 10000},   {"tollgateid", 1}, {"tired", 100}, {"bagequ", 16}, {"bagprop", 16},
            {"bagmat", 16},       {"arenaname", ""}, {"picture", 1},    {"lucknum", 0}, {"horn", 0},    {"chattime", 10},
            {"tollgateprize", 1}, {"verify", id},    {"level", 6},      {"herotab", 5}, {"viplev", 0},  {"firstpay", 0}};
    signedDays[0] = prizeWaits;  // the guide claims it
    give(plainSword, 1);
    give(smallPotion, 5);
    give(plainStone, 5);
    mail.push_back({{"id", 1},
                    {"from", systemSender},
                    {"content", "欢迎来到银帆港！这点盘缠请收下。"},
                    {"time", 7 * aDay},
                    {"items", Json::array({mailItem(coins, 100)})}});
    settled();
}

void Player::beVeteran(int stage, int variety) {
    // Who may take each place of the formation, in the order in which the places open.
    struct Place {
        int seat;
        std::array<int, 4> types;
    };
    // clang-format off
    constexpr std::array<Place, 5> places{{
        {12, {30005, 30004, 30021, 30032}},  // guards
        {18, {30006, 30001, 30024, 30017}},  // archers
        {11, {30011, 30002, 30018, 30009}},  // fighters
        {19, {30019, 30003, 30022, 30012}},  // priests
        {17, {30007, 30026, 30039, 30010}},  // mages and an assassin
    }};
    // clang-format on
    beNew();
    base["tollgateid"] = stage;
    const Par par = parAt(gameTables(), stage);
    for (int index = 0; index < par.heroes; ++index) {
        const Place& place = places.at(static_cast<size_t>(index));
        int type = place.types[static_cast<size_t>(variety + index * (variety / 4)) % place.types.size()];
        Json& hero = addHero(type, place.seat, par.quality, par.level);
        for (int star = 0; star < par.stars; ++star)
            addStar(hero);
        outfit(*this, hero, par.level, par.strengthened);
    }
    settled();
}

void Player::beAdvanced() {
    constexpr int stage = 60, vipLevel = 3, guideDone = 50, featureKnown = 2;
    beNew();
    base.update({{"diamond", 50000},
                 {"coin", 2000000},
                 {"bagequ", 48},
                 {"bagprop", 48},
                 {"bagmat", 48},
                 {"arenaname", "银帆船长"},
                 {"lucknum", 20},
                 {"horn", 5},
                 {"tollgateprize", 2},
                 {"level", 3},
                 {"herotab", 12},
                 {"viplev", vipLevel},
                 {"firstpay", 1}});
    progress = guideDone;
    // A feature without a state announces itself in the city; these are all known already.
    for (const Row& feature : allRows("dispark"))
        features[feature.number("id")] = featureKnown;
    honor = 3000;
    arenaLevel = 6;
    arenaPoints = 140;
    ladderRank = 80;
    beatenBy = {rivalId(78), rivalId(79)};
    charged = findRow("vip", {{"id", vipLevel + 1}}).number("diamond");
    std::fill_n(signedDays.begin(), 3, prizeTaken);  // the fourth comes with his next day
    ever["invited"] = 3;

    passStagesBefore(*this, stage);
    stars[dungeons + 1] = stars[dungeons + 2] = 3;
    // Other deeds are not counted, so that there are tasks to do beside those to claim.
    deeds.add(Deed::loginDay, 0, 2);
    deeds.beginDay();  // all that was before today

    addAdvancedHeroes(*this);
    fillAdvancedBag(*this);

    mail.push_back({{"id", 2},
                    {"from", systemSender},
                    {"content", "一位英雄正在寻找伙伴。"},
                    {"time", 3 * aDay},
                    {"items", {mailItem(aHero, 30011, 2), mailItem(diamonds, 50)}}});
    mail.push_back({{"id", 3}, {"from", "艾薇"}, {"content", "今晚一起去迷雾林地吗？"}, {"time", aDay + 5 * anHour}});
    settled();
}

}  // namespace sandbox
