#include "sandbox/server/Fight.h"
#include "sandbox/tables/Parts.h"
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

#include <random>

using namespace sandbox;

namespace {

Fight::Random evenLuck() {
    return [engine = std::mt19937(1)](int limit) mutable { return static_cast<int>(engine() % static_cast<unsigned>(limit)); };
}

Fighter duellist(Side side) {
    Fighter fighter;
    fighter.seat = side + 2;
    fighter.values = {100, 100000, 50, 50, 50, 50, 50, 50, 50, 50};
    return fighter;
}

// The health that he has left after long duels against the plain one, less that of the other; both as shares.
double leadOf(const Fighter& enemy) {
    const Fighter plain = duellist(ownSide);
    auto luck = evenLuck();
    double lead = 0;
    for (int duel = 0; duel < 8; ++duel) {
        Fight fight(std::ref(luck), {{plain}, {enemy}});
        std::map<int, double> hp;
        for (const Json& action : fight.actions())
            hp[action["targets"][0]["id"]] = action["targets"][0]["hp"];
        lead += hp[enemy.seat] / enemy.values.hp - hp[plain.seat] / plain.values.hp;
    }
    return lead;
}

}  // namespace

TEST(SandboxFight, everyPropertyHelps) {
    using Values = Fighter::Values;
    const double plain = leadOf(duellist(enemySide));
    int index = 0;
    for (auto property : {&Values::attack, &Values::hp, &Values::defend, &Values::puncture, &Values::hit, &Values::dodge,
                          &Values::crit, &Values::critPercentage, &Values::anitCrit, &Values::toughness}) {
        Fighter better = duellist(enemySide);
        better.values.*property *= 20;
        EXPECT_GT(leadOf(better), plain) << values.at(static_cast<size_t>(index));
        ++index;
    }
}

TEST(SandboxFight, videosAreWinsThatShowAllThatAFightCanBring) {
    Server server({.port = 0});
    Peer peer(server);
    peer.login("advanced");
    std::set<std::string> seen;
    for (int stage : {1, 9, 18, 45, 66, 87, 108, 153, 210, lastStage}) {
        for (int place = 1; place <= 3; ++place) {
            SCOPED_TRACE(stage);
            Json video = peer.ask("CVideoInfo", {{"tollgateid", stage}, {"id", place}}).back()[1];
            const Json record = video.at("videoData").at(0);
            Row row = findRow("tollgate", {{"id", stage}});
            std::map<int, int> hp;
            for (const Json& start : record["videoHeroes"])
                hp[start["pos"]] = start["hp"];
            EXPECT_EQ(hp.size(), video["heroes"].size() + row.groups("help_hero").size() + row.groups("monsters").size());
            for (const Json& action : record["videoCommands"]) {
                if (action["skill"] == 0 && action["targets"].size() > 1) seen.insert("sweep");
                for (const Json& target : action["targets"]) {
                    if (target["state"] == 4 && hp.at(target["id"]) > 0) seen.insert("revival");
                    for (const Json& buff : action["buffid"])
                        seen.insert(buff.dump());
                    for (const Json& buff : target["buffid"])
                        seen.insert(buff.dump());
                    hp.at(target["id"]) = target["hp"];
                }
            }
            EXPECT_EQ(record["iswin"], 1);
            EXPECT_TRUE(std::ranges::all_of(hp, [](auto& seat) { return seat.first < enemySide || seat.second == 0; }));
        }
    }
    EXPECT_EQ(seen, (std::set<std::string>{"7", "8", "9", "10", "11", "revival", "sweep"}));
}
