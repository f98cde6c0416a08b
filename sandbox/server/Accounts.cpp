#include "sandbox/server/Player.h"

namespace sandbox {

void Player::beNew() {
    base = {{"diamond", 1000},    {"coin", 10000},   {"tollgateid", 1}, {"tired", 100}, {"bagequ", 16}, {"bagprop", 16},
            {"bagmat", 16},       {"arenaname", ""}, {"picture", 1},    {"lucknum", 0}, {"horn", 0},    {"chattime", 10},
            {"tollgateprize", 1}, {"verify", id},    {"level", 6},      {"herotab", 5}, {"viplev", 0},  {"firstpay", 0}};
    signedDays[0] = 1;  // the guide claims it
    for (auto [type, count] : {std::pair{101001, 1}, {201, 5}, {101, 5}})
        give(type, count);
    mail.push_back({{"id", 1},
                    {"from", "@"},
                    {"content", "欢迎来到银帆港！这点盘缠请收下。"},
                    {"time", 7 * 86400},
                    {"items", {{{"type", coins}, {"num", 100}}}}});
    settled();
}

void Player::beAdvanced() {
    beNew();
    base.update({{"diamond", 50000},
                 {"coin", 2000000},
                 {"tollgateid", 60},
                 {"bagequ", 48},
                 {"bagprop", 48},
                 {"bagmat", 48},
                 {"arenaname", "银帆船长"},
                 {"lucknum", 20},
                 {"horn", 5},
                 {"tollgateprize", 2},
                 {"level", 3},
                 {"herotab", 12},
                 {"viplev", 3},
                 {"firstpay", 1}});
    progress = 50;
    // A feature without a state announces itself in the city; these are all known already.
    for (int feature = 1; feature <= 21; ++feature)
        features[feature] = 2;
    honor = 3000;
    signedDays = {2, 2, 2, 0, 0, 0, 0};  // a day to claim would open its dialog in the city
    cards[2].state = cards[3].state = 1;

    // A guard, a mage, a healer, a swordsman and an archer, each with all five pieces of equipment.
    const std::pair<int, int> team[] = {{30005, 11}, {30007, 14}, {30012, 15}, {30018, 12}, {30006, 18}};
    const int kinds[] = {0, 13, 14, 15, 21};
    for (auto [type, seat] : team) {
        int hero = addHero(type, seat, 3, 25)["id"];
        for (int slot = 1; slot <= 5; ++slot) {
            int weapon = findRow("hero", {{"type", type}}).number("weapon", 1);
            int item = addEquip(100015 + 1000 * (slot == 1 ? weapon : kinds[slot - 1]))["id"];
            wear(*this->hero(hero), slot, item);
        }
    }
    const int goods[][3] = {{101, 105, 30}, {111, 115, 20}, {121, 130, 30}, {201, 204, 10},
                            {501, 505, 2},  {511, 515, 1},  {561, 565, 1}};
    for (auto [first, last, count] : goods)
        for (int type = first; type <= last; ++type)
            give(type, count);
    for (int spare : {101030, 104030, 113030, 114015})
        give(spare, 1);
    mail.push_back({{"id", 2},
                    {"from", "@"},
                    {"content", "一位英雄正在寻找伙伴。"},
                    {"time", 3 * 86400},
                    {"items", {{{"type", aHero}, {"num", 30011}, {"custom", 2}}, {{"type", diamonds}, {"num", 50}}}}});
    mail.push_back({{"id", 3}, {"from", "艾薇"}, {"content", "今晚一起去迷雾林地吗？"}, {"time", 5 * 3600}});
    settled();
}

}  // namespace sandbox
