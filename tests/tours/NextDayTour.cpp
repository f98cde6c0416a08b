#include "game/framework/Screen.h"
#include "game/player/GameMgr.h"
#include "sandbox/server/Server.h"
#include "tests/tours/GoodsSteps.h"

namespace {

// The player plays on while the server's day turns. What he has used up by then is there again at the next look, whatever the
// day on his own device.
class NextDayTour : public GoodsSteps {
protected:
    void look(std::string_view screen, const Value& parameter, std::string_view path, std::string_view expected) {
        dialogs().closeAllDialog();
        dialogs().open(screen, parameter);
        wait(1);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        EXPECT_EQ(text(path), expected) << screen;
    }
};

TEST_F(NextDayTour, bringsAllThatIsGivenByTheDay) {
    constexpr int wheelOfSouls = 2, ranksOfTheArena = 3;
    account().today = {{"vipPrize", 1}, {"coinDraw", 5}, {"arenaFights", 10}, {"pvpFights", 10}};
    enterAdvanced();
    auto lookAtAll = [this](const char* draws, const char* challenges, const char* ladderFights) {
        look(Screen::tavern, wheelOfSouls, "destinyView,leftTmies", draws);
        look(Screen::arena, {}, "face,dareTxt", challenges);
        look(Screen::ladder, {}, "standing,txt_count", ladderFights);
    };
    auto claimAt = [this](std::string_view screen, const Value& parameter, std::string_view button) {
        dialogs().closeAllDialog();
        dialogs().open(screen, parameter);
        wait(1);
        tapAndWait(button);
        auto told = shownTip();
        wait(2.5);  // the tip has gone
        return told;
    };
    lookAtAll("0/5", "0", "0");
    EXPECT_EQ(claimAt(Screen::vipGift, {}, "btn_get"), "");
    EXPECT_TRUE(claimAt(Screen::arena, ranksOfTheArena, "face,boxButton").starts_with(said("obtain")));
    EXPECT_EQ(claimAt(Screen::arena, ranksOfTheArena, "face,boxButton"), said("todayYouUse"));

    nextDay();
    wait(0.5);
    lookAtAll("5/5", "10", "10");
    EXPECT_EQ(claimAt(Screen::vipGift, {}, "btn_get"), said("signRewardSucceed"));
    EXPECT_TRUE(claimAt(Screen::arena, ranksOfTheArena, "face,boxButton").starts_with(said("obtain")));

    // The town shows what waits when the player comes home.
    dialogs().closeAllDialog();
    nextDay();
    wait(0.5);
    dialogs().closeAllDialog();
    EXPECT_FALSE(isSeen("icon,btn_vipReward"));
    scenes().changeScene(Screen::worldMap);
    scenes().changeScene(Screen::city);
    wait(0.5);
    EXPECT_TRUE(isSeen("icon,btn_vipReward"));
}

}  // namespace
