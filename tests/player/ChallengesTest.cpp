#include "game/player/DungeonChallenges.h"
#include "tests/player/Online.h"
#include "tests/tables/Pack.h"

namespace {

// The dungeons that the player has challenged, some here and some on another device. The test answers in the server's place.
class Challenges : public Online {
protected:
    Challenges() {
        loadTables({R"(fbCD [{"id":3,"openLevel":10,"openlevel2":20,"openlevel3":30}])"});
        server.silent = true;
    }
    // What the server was asked to tell or to keep since the last call.
    std::string asked() {
        step();
        step();
        std::string all;
        for (auto& request : std::exchange(server.received, {})) {
            enum { save = 1, read = 2 };
            EXPECT_EQ(request.fields["key"], DungeonChallenges::serverKey);
            EXPECT_EQ(request.fields["type"], request.fields["value"] == "" ? read : save);
            all += fmt::format("[{}]", request.fields["value"].get<std::string>());
        }
        return all;
    }
};

}  // namespace

TEST_F(Challenges, areJoinedWithTheServersBeforeTheyAreSaved) {
    connect();
    dungeonChallenges().saveFbAttack(3, 0);
    EXPECT_EQ(asked(), "[]");
    dungeonChallenges().updatePassFbList({"5|1"});
    dungeonChallenges().saveFbAttack(3, 0);
    dungeonChallenges().saveFbAttack(3, 1);
    EXPECT_EQ(asked(), "[5|1,3|0][5|1,3|0,3|1]");
    auto dungeon = FBCDData::hash().getValue(3);
    EXPECT_FALSE(dungeonChallenges().checkPass(*dungeon, 29));
    EXPECT_TRUE(dungeonChallenges().checkPass(*dungeon, 30));
    Instances::forget<DungeonChallenges>();
    EXPECT_EQ(dungeonChallenges().getPassFbList(), (std::vector<std::string>{"5|1", "3|0"}));  // as the server last told it

    Instances::forget<DungeonChallenges>();
    constants().userPwdMd5 = "new";
    dungeonChallenges().saveFbAttack(3, 2);
    EXPECT_EQ(asked(), "[]");
    for (int i = 0; i < 2; ++i)
        dungeonChallenges().updatePassFbList({});  // the server has none yet, and then confirms these
    EXPECT_EQ(asked(), "[3|2]");
}
