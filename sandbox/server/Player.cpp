#include "sandbox/server/Player.h"

#include <algorithm>

namespace sandbox {

void Player::beNew() {
    base = {{"diamond", 1000}, {"coin", 10000}, {"tollgateid", 1}, {"tired", 100}, {"bagequ", 16}, {"bagprop", 16},
            {"bagmat", 16}, {"arenaname", ""}, {"picture", 1}, {"lucknum", 0}, {"horn", 0}, {"chattime", 10},
            {"tollgateprize", 1}, {"verify", id}, {"level", 6}, {"herotab", 5}, {"viplev", 0}, {"firstpay", 0}};
    // A feature without a state announces itself in the city; these are all told already.
    for (int feature = 1; feature <= 21; ++feature)
        features[feature] = 2;
}

void Player::beAdvanced() {
    beNew();
    base.update({{"diamond", 50000}, {"coin", 2000000}, {"tollgateid", 60}, {"bagequ", 48}, {"bagprop", 48},
                 {"bagmat", 48}, {"arenaname", "Admiral"}, {"lucknum", 20}, {"horn", 5}, {"tollgateprize", 2},
                 {"level", 3}, {"herotab", 12}, {"viplev", 3}, {"firstpay", 1}});
    progress = 50;
    honor = 3000;
    const int seats[] = {11, 12, 14, 15, 18};
    for (int i = 0; i < 5; ++i)
        addHero(30005 + i, seats[i], 4, 25);
}

int Player::newId(bool equipment) {
    return (equipment ? 100000 : 0) + ++lastId;
}

Json& Player::addHero(int type, int seat, int quality, int level) {
    heroes.push_back({{"id", newId(false)}, {"type", type}, {"seat", seat}, {"quality", quality}, {"level", level},
                      {"exp", 0}, {"foster", 0}, {"hp", 200}, {"attack", 40}});
    return heroes.back();
}

int Player::count(int type) const {
    int total = 0;
    for (const Json& item : props)
        total += item["type"] == type ? item["pile"].get<int>() : 0;
    return total;
}

int Player::signInWaits() const {
    return std::ranges::count(signedDays, 1) > 0;
}

Json* Player::find(Json& list, int id, const char* key) {
    for (Json& entry : list)
        if (entry[key] == id)
            return &entry;
    return nullptr;
}

} // namespace sandbox
