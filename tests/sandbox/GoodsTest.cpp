/*
 * Sends requests that forge, compose, collect, sell and buy cells, and compares the answers with
 * what the player then owns. The fixture signs in an account that exists without being registered
 * and keeps a reference to its Player, so tests can arrange the bag by hand before a request and
 * look into it afterwards.
 */
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>
#include <algorithm>
#include <set>
#include "game/player/Bags.h"

using namespace sandbox;

class SandboxGoods : public testing::Test {
protected:
    SandboxGoods() { peer.login("advanced"); }
    int forge(int type) { return peer.ask("CForge", {{"ids", {{{"id", type}}}}}).back()[1]["code"]; }
    // The bag must hold at least one item of this type. The reference points into the bag, so it
    // should not be kept across a request that changes it.
    Json& first(int type) {
        return *std::ranges::find_if(player.props, [type](const Json& item) { return item["type"] == type; });
    }

    // The order matters: the peer connects to the server while it is built and is closed before
    // the server goes.
    Server server{{.port = 0}};
    Peer peer{server};
    Player& player = *server.player("advanced");
};

TEST_F(SandboxGoods, anAdvancedPlayerHasTheMaterialsOfEveryPiece) {
    // Put back after each recipe, so that no piece lacks materials because an earlier one used
    // them up.
    const Json bag = player.props;
    for (const Row& recipe : allRows("forge")) {
        const int type = recipe.number("id");
        if (!isEquipment(type)) continue;
        player.give(coins, recipe.number("price"));
        EXPECT_EQ(forge(type), 0) << type;
        // The new piece is expected at the end; removing it keeps the equipment bag from filling
        // up.
        Player::remove(player.equip, player.equip.back()["id"]);
        player.props = bag;
    }
}

TEST_F(SandboxGoods, composingUsesUpThePlainestOrbs) {
    constexpr int plainOrb = 521, needed = 4;
    // Makes it five orbs: with four in the bag, 4 + 1 - 4 = 1 is given. Composing eats four, and
    // the one raised to level 9 must be left although it comes first.
    player.give(plainOrb, needed + 1 - player.have(plainOrb));
    const int grown = first(plainOrb)["id"];
    first(plainOrb)["level"] = 9;
    ASSERT_EQ(forge(plainOrb + 1), 0);
    EXPECT_EQ(player.have(plainOrb), 1);
    EXPECT_EQ(first(plainOrb)["id"], grown);
}

// What lay beyond the open cells would be seen by nobody.
TEST_F(SandboxGoods, giftsThatComeTogetherFindRoomTogether) {
    constexpr int all = 3, noRoomForSouls = 6, noRoomForLetter = 3;
    peer.ask("CHerosoul", {{"type", 0}});
    player.give(diamonds, 10000);
    player.props = Json::array();
    std::set<int> kinds;
    Json items = Json::array();
    for (const Json& soul : player.souls) {
        // One item of each kind, so that a kind needs one cell.
        if (kinds.insert(soul["id"].get<int>()).second) items.push_back({{"type", soul["id"]}, {"num", 1}});
    }
    player.mail = {{{"id", 1}, {"items", items}}};
    const struct {
        const char* request;
        Json fields;
        int noRoom;
    } requests[] = {{"CGetherosoul", {{"type", all}}, noRoomForSouls}, {"CGetMailItems", {{"id", 1}}, noRoomForLetter}};
    const int places = static_cast<int>(kinds.size());
    for (auto& [request, fields, noRoom] : requests) {
        // With five kinds, four cells must refuse the whole gift and five must take it. The
        // refusal has to leave the gift untouched, or the second request would fail.
        player.open(materials, places - 1);
        EXPECT_EQ(peer.ask(request, fields).back()[1]["code"], noRoom) << request;
        player.open(materials, places);
        EXPECT_EQ(peer.ask(request, fields).back()[1]["code"], okCode) << request;
        player.props = Json::array();
    }
}

TEST_F(SandboxGoods, soulStonesCanBeSold) {
    constexpr int soulStone = 30005;
    const int before = player.have(coins);
    const Json sold = peer.ask("COversellItem", {{"tab", materials}, {"ids", {first(soulStone)["id"]}}}).back();
    EXPECT_EQ(sold[1]["code"], 0);
    EXPECT_EQ(player.have(soulStone), 0);
    EXPECT_GT(player.have(coins), before);
}

TEST_F(SandboxGoods, everyRowOfCellsOnSaleHasAPlaceInTheBag) {
    player.give(diamonds, 100000);
    // A row has eight cells, so 40 open cells make row 6 the next on sale. The loop ends at the
    // first refusal, and the diamonds are plenty so that it is not for want of money.
    for (int line = player.slots(equipment) / 8 + 1;; ++line) {
        if (peer.ask("CBags", {{"tab", equipment}, {"line", line}}).back()[1]["code"] != 0) break;
    }
    EXPECT_EQ(player.slots(equipment), Bags::mostPages * Bags::cellsAPage);
}
