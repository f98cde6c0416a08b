/*
 * Checks that the accounts file alone carries everything from one server to another: progress,
 * passwords, receipts and coins earned on two servers at once. Tests start further servers on the
 * same file, often while the first still runs, so what a later one knows it has read from there.
 * They also damage the file, block its saving or delete its folder in between. Time comes from the
 * fixture's own clock, which a test sets as it likes.
 */
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

#include <fstream>

using namespace sandbox;

class SandboxFile : public testing::Test {
protected:
    // Runs after the test body, when its servers are gone. The folder has the same name for every
    // test of this process, so accounts left behind would turn up in the next one.
    ~SandboxFile() override { std::filesystem::remove_all(folder); }

    ServerOptions options() {
        // The clock is read through the fixture, so a change of now also moves servers that are
        // already running.
        return {.port = 0, .seconds = [this] { return now; }, .file = file};
    }
    static std::string textOf(const std::filesystem::path& path) {
        std::ifstream in(path);
        // A file that cannot be opened gives an empty string.
        return {std::istreambuf_iterator<char>(in), {}};
    }
    static void earn(Peer& peer, int gold) { peer.ask("CChatSend", {{"type", 1}, {"content", fmt::format("#gold {}", gold)}}); }

    double now = 0;
    // Must stand before file, which is built from it. The process id keeps test runs side by side
    // apart.
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / fmt::format("sandbox-test-{}", getpid());
    const std::filesystem::path file = folder / "accounts.json";
};

// The first server never ends: all must be in the file as soon as a request is answered.
TEST_F(SandboxFile, keepsProgressWhileTimePasses) {
    Server first(options());
    Peer peer(first);
    peer.login("anna", 1, "open sesame");
    peer.ask("CGivehero", {{"id", 30005}});
    peer.ask("CGet_sign", {{"day", 1}});
    peer.ask("CBattle", {{"type", 1}, {"currentCheckPoint", 1}});
    // The battle must have cost stamina, or the full 100 a day later would prove nothing.
    EXPECT_LT(first.player("anna")->have(stamina), 100);
    const Json played = first.player("anna")->toJson();
    EXPECT_EQ(textOf(file).find("open sesame"), std::string::npos);

    now += Server::secondsADay;
    Server second(options());
    // Compared before anyone signs in to the second server, as a login and the new day would
    // change the player.
    EXPECT_EQ(second.player("anna")->toJson(), played);
    Peer again(second);
    EXPECT_EQ(again.login("anna", 2, "guess")[0][1]["status"], 22);
    EXPECT_EQ(again.login("anna", 2, "open sesame")[0][1]["status"], 20);
    EXPECT_EQ(again.ask("CGet_tired").back()[1]["tired"], 100);
    EXPECT_EQ(again.ask("CGet_sign", {{"day", 2}}).back()[1]["code"], 0);
}

// Accounts were once kept without the name that their players sign in with.
TEST_F(SandboxFile, findsTheOwnerOfAnOlderAccountWhoForgotHisPassword) {
    Server first(options());
    Peer(first).login("anna", 1, "open sesame");
    Json accounts = Json::parse(textOf(file));
    accounts["anna"].erase("signsInAs");
    // The stream is a temporary and closes with this statement, so the edited text is in the file
    // before the second server reads it.
    std::ofstream(file) << accounts;

    Server second(options());
    EXPECT_EQ(Peer(second).ask("CGetVerifyCode", {{"account", "anna"}}).back()[1]["code"], 0);
}

// What was played while the clock was ahead must not wait until that date comes.
TEST_F(SandboxFile, comesBackFromAClockThatWasAhead) {
    now = 400 * Server::secondsADay;
    Server ahead(options());
    Peer early(ahead);
    early.login("advanced");
    const Json sword = ahead.player("advanced")->heroes[0]["seat1"];
    EXPECT_EQ(early.ask("CSearchhero").back()[1]["cd"], 600);
    early.ask("CStrengthen", {{"equid", sword}, {"enId1", 101}});

    // The clock falls back by 399 days. An end of waiting kept as a date would now be that far
    // away, so both waits below must be no longer than when they began: 600 and 60 seconds.
    now = Server::secondsADay;
    Server server(options());
    Peer peer(server);
    peer.login("advanced");
    EXPECT_LE(peer.ask("CSearchhero").back()[1]["cd"], 600);
    EXPECT_LE(peer.ask("CStrengthenCD", {{"equid", sword}}).back()[1]["time"], 60);
    // The last day on record lies in the future. The next real day must still count as one more.
    const int daysPlayed = server.player("advanced")->deeds.ever(Deed::loginDay);
    now += Server::secondsADay;
    peer.ask("CPingSocket");
    EXPECT_EQ(server.player("advanced")->deeds.ever(Deed::loginDay), daysPlayed + 1);
}

// As on a full disk. One can look around, but nothing counts as done, and the player is told why.
TEST_F(SandboxFile, refusesWhatItCannotSave) {
    Server server(options());
    Peer peer(server);
    peer.login("anna", 1);
    peer.ask("CGivehero", {{"id", 30005}});
    const Json before = server.player("anna")->toJson();
    // A directory in the place of the .part file makes saving fail while the accounts file itself
    // stays readable.
    const std::filesystem::path inTheWay = file.string() + ".part";
    std::filesystem::create_directory(inTheWay);

    auto buy = [&] { return peer.ask("CShop", {{"id", 1}}); };
    EXPECT_EQ(buy(), Json::parse(R"([["SShop", {"code": 127}], ["SMsgCode", {"type": 1, "code": 1003}]])"));
    EXPECT_EQ(peer.ask("CBattle", {{"type", 1}, {"currentCheckPoint", 1}})[0][0], "SMsgCode");
    // The purchase and the battle must both be undone in memory too, or the server would go on
    // with a state that the file does not have.
    EXPECT_EQ(server.player("anna")->toJson(), before);
    now += 60;
    for (const char* look : {"CRetrieveAllData", "CMailList", "CVipInfo", "CSign", "CDiamondFest", "CNotice"})
        for (const Json& record : peer.ask(look))
            EXPECT_NE(record[0], "SMsgCode") << look;
    // A new account cannot be saved, so it is refused and no player is left behind, while an
    // account that exists can still sign in.
    EXPECT_EQ(Peer(server).login("ben", 1)[0][1]["status"], 127);
    EXPECT_FALSE(server.player("ben"));
    EXPECT_EQ(peer.login("anna")[0][1]["status"], 20);

    // The same server must recover without a restart, and the fresh one below proves that the
    // purchase reached the file.
    std::filesystem::remove(inTheWay);
    EXPECT_EQ(buy().back()[1]["code"], 0);
    EXPECT_EQ(Server(options()).player("anna")->have(diamonds), server.player("anna")->have(diamonds));
}

TEST_F(SandboxFile, losesNothingOfTwoServersSideBySide) {
    Server left(options()), right(options());
    Peer anna(left), annaToo(right), ben(right);
    anna.login("anna", 1);
    ben.login("ben", 1);
    // The right server started before anna registered on the left one, so it has to learn of her
    // from the file.
    annaToo.login("anna");
    int before = left.player("anna")->have(coins);
    earn(anna, 1);
    earn(annaToo, 20);
    // By now the file held 21 coins more for anna. With ben's 300 and her 4000 written after the
    // loss, the sum must still be 1 + 20 + 4000 = 4021.
    std::filesystem::remove_all(folder);  // by a player who wants to begin anew and forgot that he still plays
    earn(ben, 300);
    earn(anna, 4000);

    Server later(options());
    EXPECT_EQ(later.player("anna")->have(coins), before + 4021);
    EXPECT_EQ(later.player("ben")->have(coins), before + 300);
    EXPECT_NE(later.player("anna")->id, later.player("ben")->id);
}

TEST_F(SandboxFile, creditsAReceiptToOneAccountOnly) {
    Server left(options()), right(options());
    // Registering is refused for an account that exists and the login then succeeds, so the helper
    // serves both new and known accounts. The 5 at the end of the signed text is the one sent as
    // rand; they must change together.
    auto credit = [](Server& server, const std::string& account) {
        Peer peer(server);
        peer.login(account, 1);
        peer.login(account);
        Json request = {
            {"receipt", "3-paid"}, {"rand", 5}, {"signature", md5("1" + std::string(settings::signingKey) + account + "5")}};
        return peer.ask("CDiamondshop", request).back()[1]["code"].get<int>();
    };
    EXPECT_EQ(credit(left, "anna"), 0);
    EXPECT_EQ(credit(right, "ben"), 1);
    EXPECT_EQ(credit(left, "anna"), 1);

    // A server started afterwards must know the receipt as well, and anna must have been credited
    // once, not twice.
    Server later(options());
    EXPECT_EQ(credit(later, "carl"), 1);
    EXPECT_EQ(later.player("anna")->charged, 680);
}

TEST_F(SandboxFile, setsAsideWhatItCannotRead) {
    // No server has saved yet, so the folder has to be made here.
    std::filesystem::create_directories(folder);
    int number = 0;
    for (const char* text :
         {"", R"({"anna": {"id": 10)", "[1]", R"({"anna": {"id": "x"}})", R"({"anna": {"base": {"coin": 1}}})"}) {
        std::ofstream(file) << text;
        Server server(options());
        EXPECT_EQ(Peer(server).login("anna", 1)[0][1]["status"], 10) << text;
        // Files set aside earlier stay, so the numbers run from 1 to 5. The text must be kept
        // unchanged, while anna can register as if there had been no file.
        std::string aside = fmt::format("{}.unreadable{}", file.string(), ++number);
        ASSERT_TRUE(std::filesystem::exists(aside)) << text;
        EXPECT_EQ(textOf(aside), text);
    }
}
