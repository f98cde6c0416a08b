/*
 * Measures fights by their logs instead of looking into the formulas. The first two tests set up
 * duels with a fixed seed, change one thing and compare health, damage or turns. The last asks the
 * server for its videos and replays their health from action to action, collecting what was seen
 * on the way. In all of them a seat below enemySide belongs to the own side.
 */
#include "sandbox/server/Fight.h"
#include "sandbox/tables/Parts.h"
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

using namespace sandbox;

namespace {

Fighter duellist(Side side) {
    Fighter fighter;
    fighter.seat = side + 2;
    fighter.values = {100, 100000, 50, 50, 50, 50, 50, 50, 50, 50};
    return fighter;
}

// The health that he has left after long duels against the plain one, less that of the other; both as shares.
double leadOf(const Fighter& enemy) {
    const Fighter plain = duellist(ownSide);
    // One generator serves the eight duels, so they differ from each other, yet each call of
    // leadOf starts from the same seed and the results can be compared. The std::ref keeps a fight
    // from drawing from a copy.
    auto luck = seededLuck(1);
    double lead = 0;
    for (int duel = 0; duel < 8; ++duel) {
        Fight fight(std::ref(luck), {{plain}, {enemy}});
        std::map<int, double> hp;
        for (const Json& action : fight.actions())
            hp[action["targets"][0]["id"]] = action["targets"][0]["hp"];
        // As shares of the full health, so that twenty times the health does not count as a lead
        // by its mere size.
        lead += hp[enemy.seat] / enemy.values.hp - hp[plain.seat] / plain.values.hp;
    }
    return lead;
}

// The actions of a duel that nobody wins, in which nothing but luck and the one skill of the own fighter changes a blow.
Json sparring(Luck& luck, int skill) {
    Fighter own = duellist(ownSide), enemy = duellist(enemySide);
    // Both get the same values, and eight of the ten are zero, so that they cannot blur the effect
    // of a buff.
    own.values = enemy.values = {1000, 1000000, 0, 0, 0, 0, 0, 0, 0, 0};
    own.skills = {skill};
    return Fight(std::ref(luck), {{own}, {enemy}}).actions();
}

// The mean damage of the plain blows that the buff had a part in, as a share of that of the others. A miss does none.
double effectOf(int skill, int buff, bool isOnTarget) {
    auto luck = seededLuck(1);
    std::map<bool, double> damage, blows;
    for (int duel = 0; duel < 40; ++duel) {
        std::map<int, int> hp;
        for (const Json& action : sparring(luck, skill)) {
            const Json& target = action["targets"][0];
            // Stores the new health and returns the old one. This has to come before the continue,
            // or the damage of a skill would be added to the next plain blow. The first blow
            // against a seat finds 0 and is left out, because the health before it is unknown.
            const int before = std::exchange(hp[target["id"]], target["hp"]);
            if (action["skill"] != 0 || before == 0) continue;
            // A buff is listed with the one who carries it: the target, or the fighter who
            // strikes.
            const bool buffed = std::ranges::count((isOnTarget ? target : action)["buffid"].get<std::vector<int>>(), buff) > 0;
            damage[buffed] += before - target["hp"].get<int>();
            ++blows[buffed];
        }
    }
    // A mean of 1200 with the buff against 1000 without gives 1.2. If no blow was buffed, this is
    // 0 / 0, and the NaN fails the EXPECT_NEAR of the caller.
    return damage[true] / blows[true] / (damage[false] / blows[false]);
}

}  // namespace

TEST(SandboxFight, everyPropertyHelps) {
    using Values = Fighter::Values;
    const double plain = leadOf(duellist(enemySide));
    int index = 0;
    for (auto property : {&Values::attack, &Values::hp, &Values::defend, &Values::puncture, &Values::hit, &Values::dodge,
                          &Values::crit, &Values::critPercentage, &Values::anitCrit, &Values::toughness}) {
        Fighter better = duellist(enemySide);
        // Changes one property of the enemy alone, so a greater lead than that of the plain one is
        // due to it.
        better.values.*property *= 20;
        EXPECT_GT(leadOf(better), plain) << values.at(static_cast<size_t>(index));
        // The index follows the list of members above, which must keep the order of the names in
        // values for the message to name the right one.
        ++index;
    }
}

TEST(SandboxFight, everyBuffDoesAsMuchAsItsRowSays) {
    struct Case {
        int skill, buff;
        bool isOnTarget, raisesDamage;
    };
    // Buff 10 sits on the target and still raises the damage, so the carrier does not tell the
    // direction.
    const Case cases[] = {{928, 7, false, true}, {909, 8, true, false}, {912, 9, true, false}, {916, 10, true, true}};
    for (auto [skill, buff, isOnTarget, raisesDamage] : cases) {
        const double size = findRow("buffs", {{"id", buff}}).real("percent") / 100;
        // A smaller effect could hardly be told from none within the tolerance of 0.04.
        EXPECT_GT(size, 0.1) << buff;
        // A percent of 25 would have to give 1.25 for a raising buff and 0.75 for a lowering one.
        EXPECT_NEAR(effectOf(skill, buff, isOnTarget), raisesDamage ? 1 + size : 1 - size, 0.04) << buff;
    }

    // The last one has no size: each stunning blow costs the enemy one turn.
    constexpr int stunningBlow = 904;
    auto luck = seededLuck(1);
    int stuns = 0, lead = 0;
    for (const Json& action : sparring(luck, stunningBlow)) {
        stuns += action["skill"] == stunningBlow;
        lead += action["sponsor"] < enemySide ? 1 : -1;
    }
    EXPECT_GT(stuns, 0);
    // Without stuns both sides act equally often and the lead is 0. Three stunning blows must
    // leave the own side three actions ahead.
    EXPECT_EQ(lead, stuns);
    EXPECT_EQ(allRows("buffs").size(), std::size(cases) + 1) << "a new buff needs a case";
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
            // The map is keyed by seat, so two fighters on the same seat would make it too small.
            EXPECT_EQ(hp.size(), video["heroes"].size() + row.groups("help_hero").size() + row.groups("monsters").size());
            for (const Json& action : record["videoCommands"]) {
                if (action["skill"] == 0 && action["targets"].size() > 1) seen.insert("sweep");
                for (const Json& target : action["targets"]) {
                    // Looks at the health before this action, so it has to stay above the line
                    // that stores the new one. The at() throws for a target that was not in the
                    // line-up.
                    if (target["state"] == 4 && hp.at(target["id"]) > 0) seen.insert("revival");
                    for (const Json& buff : action["buffid"])
                        seen.insert(buff.dump());
                    for (const Json& buff : target["buffid"])
                        seen.insert(buff.dump());
                    hp.at(target["id"]) = target["hp"];
                }
            }
            EXPECT_EQ(record["iswin"], 1);
            // A recorded win must leave each enemy seat at 0; the own seats may hold anything.
            EXPECT_TRUE(std::ranges::all_of(hp, [](auto& seat) { return seat.first < enemySide || seat.second == 0; }));
        }
    }
    EXPECT_EQ(seen, (std::set<std::string>{"7", "8", "9", "10", "11", "revival", "sweep"}));
}
