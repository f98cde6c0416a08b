/*
 * Checks which goals a deed moves, what the server pushes when a goal is reached or a new day
 * begins, and what nights away and battles bring. The first test works on the player object alone
 * and compares his goals before and after one deed. The others connect a Peer and look at the
 * records that arrive or at the player afterwards. Server and player live in the test's own
 * process, so a test can add deeds, skip days or fix the dice directly. Port 0 lets the system
 * choose a free port.
 */
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

namespace {

using sandbox::Deed;
using sandbox::Json;

// Goals are matched by id, so their order does not matter. A goal that is missing from either list
// is passed over; a change in any field of a goal counts as a move.
std::set<int> movedGoals(const Json& before, const Json& after) {
    std::set<int> moved;
    for (const Json& goal : after) {
        const Json* old = sandbox::Player::find(before, goal["id"]);
        if (old && *old != goal) moved.insert(goal["id"].get<int>());
    }
    return moved;
}

// Exactly one record must equal the name and the whole set of fields: a push that comes twice
// fails like one that never came.
bool wasPushed(const Json& records, const char* name, const Json& fields) {
    return std::ranges::count(records, Json::array({name, fields})) == 1;
}

}  // namespace

TEST(SandboxGoals, advanceByTheDeedThatTheyNameAndByNoOther) {
    const struct {
        Deed deed;
        int subject;
        // Rows that leave out the last set expect that no attain moves.
        std::set<int> tasks, attains = {};
    } cases[] = {
        {Deed::battleWon, 0, {}, {701}},
        {Deed::stageWon, 1, {314}, {1001}},
        {Deed::dungeonWon, 1001, {207}, {201}},
        {Deed::dungeonWon, 1002, {}, {201}},
        {Deed::nightmareWon, 20003, {}, {301}},
        {Deed::kill, 40201, {201}},
        {Deed::kill, 40207, {201}},
        {Deed::kill, 40101, {}},
        {Deed::arenaFight, 0, {}, {1002}},
        {Deed::arenaWon, 0, {}, {801}},
        {Deed::ladderFight, 0, {301}, {1002}},
        {Deed::ladderWon, 0, {}, {801}},
        {Deed::recruit, 0, {204}},
        {Deed::drinkPotion, 0, {203}},
        {Deed::advanceHero, 0, {210}},
        {Deed::strengthen, 0, {202}, {901, 1003}},
        {Deed::drawOrb, 0, {205}, {601}},
        {Deed::buy, 1, {206}},
        {Deed::buy, 21, {305}},
        {Deed::buy, 31, {}},
        {Deed::sell, 0, {209}},
        {Deed::buyStamina, 0, {306}},
        {Deed::charge, 0, {403}},
        {Deed::takeFirstCharge, 0, {402}},
        {Deed::takeVipPrize, 0, {304, 404}},
        {Deed::signIn, 0, {313}},
        {Deed::spin, 0, {312}},
        {Deed::takeAttain, 0, {310, 311}},
        {Deed::takeMail, 0, {307}},
        {Deed::chat, 0, {308}},
        {Deed::share, 0, {401}},
        {Deed::viewGallery, 0, {208}},
        {Deed::viewRanks, 0, {302}},
        {Deed::viewNotices, 0, {309}},
    };
    sandbox::Server server({.port = 0});
    auto& player = *server.player("advanced");
    for (auto& [deed, subject, tasks, attains] : cases) {
        SCOPED_TRACE(fmt::format("deed {} of {}", int(deed), subject));
        // The deeds of the row before are wiped and the goals brought up to date first, so the
        // snapshot below differs from the later state by this row's single deed.
        player.deeds = {};
        updateTasks(player);
        updateAttains(player);
        const Json tasksBefore = player.tasks, attainsBefore = player.attains;
        player.deeds.add(deed, subject);
        updateTasks(player);
        updateAttains(player);
        EXPECT_EQ(movedGoals(tasksBefore, player.tasks), tasks);
        EXPECT_EQ(movedGoals(attainsBefore, player.attains), attains);
    }
}

TEST(SandboxGoals, ofTheDayEndAndComeBack) {
    sandbox::Server server({.port = 0});
    auto& player = *server.player("advanced");
    Peer peer(server);
    peer.login("advanced");
    peer.ask("CInitTask");
    peer.ask("CAttain_init");
    // Counted after the login and both lists, so that the comparison below sees just the letter
    // that the new deeds bring.
    size_t letters = player.mail.size();

    player.deeds.add(Deed::strengthen);
    player.deeds.add(Deed::chat);
    // The deeds were added straight to the player and not by a request, so the goals are followed
    // by hand here.
    followGoals(server, player);
    Json records = peer.hear("SMailNotice");
    EXPECT_TRUE(wasPushed(records, "SAttaintoday_send", {{"id", 901}, {"num", 1}}));
    EXPECT_TRUE(wasPushed(records, "SAttain_send", {{"id", 901}}));
    // The strengthening moves 1003 as well as 901. It stands at 2 now, and at 1 after the next day
    // has begun.
    EXPECT_TRUE(wasPushed(records, "SAttaintoday", {{"id", 1003}, {"num", 2}}));
    EXPECT_EQ(player.mail.size(), letters + 1);
    EXPECT_EQ(peer.ask("CGetTask", {{"id", 308}}).back()[1]["code"], 0);
    EXPECT_EQ(peer.ask("CGetTask", {{"id", 308}}).back()[1]["code"], 1);

    // CSign is the first request of the new day, and ask also returns what is pushed before the
    // answer. Task 308, whose prize was taken, opens again without progress; 202 was moved but its
    // prize never taken, so it is not opened anew.
    server.skip(sandbox::Server::secondsADay);
    records = peer.ask("CSign");
    EXPECT_TRUE(wasPushed(records, "SAttaintoday", {{"id", 1003}, {"num", 1}}));
    EXPECT_TRUE(wasPushed(records, "SOpenTask", {{"id", 308}}));
    EXPECT_FALSE(wasPushed(records, "SSendTask", {{"id", 308}}));
    EXPECT_FALSE(wasPushed(records, "SOpenTask", {{"id", 202}}));
}

TEST(SandboxGoals, everyNightAwayCounts) {
    // The clock stands still at 0, so time moves by skip alone. One night away at the start and
    // three skipped days make the four nights whose honor is expected below, and the first letter
    // bears the time of exactly three days.
    sandbox::Server server({.port = 0, .nightsAway = 1, .seconds = [] { return 0; }});
    auto& player = *server.player("advanced");
    const int honor = player.honor, nightly = sandbox::findRow("coliseum", {{"id", player.base["level"]}}).number("exp");
    server.skip(3 * sandbox::Server::secondsADay);
    Peer(server).login("advanced");

    EXPECT_TRUE(player.signInWaits());
    EXPECT_EQ(player.honor, honor + 4 * nightly);
    ASSERT_EQ(player.mail.size(), 2u) << "the letter that had a week, and the ladder's";
    EXPECT_EQ(player.mail[0]["time"], 3 * sandbox::Server::secondsADay);
}

TEST(SandboxGoals, spoilsJoinTheirStacksInAFullBagAndTheRestIsToldOf) {
    constexpr int boss = 36, plainStone = 101;
    sandbox::Server server({.port = 0});
    server.random = [](int) { return 0; };  // all that may drop, drops
    auto& player = *server.player("advanced");
    player.props = Json::array();
    player.give(plainStone, 1);
    // One stone lies in the single open cell. More stones can join that stack, while spoils of
    // another kind find no cell, which is what message 1008 reports.
    player.open(sandbox::materials, 1);
    Peer peer(server);
    peer.login("advanced");

    Json records = peer.ask("CBattle", {{"type", 1}, {"currentCheckPoint", boss}});
    EXPECT_GT(player.have(plainStone), 1);
    EXPECT_TRUE(wasPushed(records, "SMsgCode", {{"type", 2}, {"code", 1008}}));
}

// The guide shows it to him there.
TEST(SandboxGoals, theFirstVictoryPutsEquipmentIntoTheBagOfTheUnluckiest) {
    constexpr int knight = 30005, middleSeat = 15, percents = 100;
    sandbox::Server server({.port = 0});
    // A roll below 100 gives 99, the highest it can; other rolls give 0.
    server.random = [](int below) { return below == percents ? below - 1 : 0; };  // nothing drops that may stay away
    auto& player = server.enroll("newcomer");
    player.addHero(knight, middleSeat);
    // Taken after the hero has joined, so that nothing he may bring along is mistaken for spoils.
    const size_t before = player.equip.size();
    Peer peer(server);
    peer.login("newcomer");
    peer.ask("CBattle", {{"type", 1}, {"currentCheckPoint", 1}});
    EXPECT_EQ(player.nextStage(), 2) << "it is won";
    EXPECT_EQ(player.equip.size(), before + 1);
}
