#include "game/framework/Screen.h"
#include "game/player/GameMgr.h"
#include "sandbox/server/Server.h"
#include "tests/tours/GoodsSteps.h"

namespace {

// The player plays on while the server's day turns. What he has used up by then is there again at the next look, whatever the
// day on his own device.
class NextDayTour : public GoodsSteps {
protected:
    static constexpr int wheelOfSouls = 2;  // the tavern's tab
    void look(std::string_view screen, const Value& parameter, std::string_view path, std::string_view expected) {
        dialogs().closeAllDialog();
        dialogs().open(screen, parameter);
        wait(1);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        EXPECT_EQ(text(path), expected) << screen;
    }
};

TEST_F(NextDayTour, bringsAllThatIsGivenByTheDay) {
    constexpr int ranksOfTheArena = 3;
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

// A screen that stays open over midnight hears nothing of the new day until the player wants something.
TEST_F(NextDayTour, sellsNothingThatItHasGiven) {
    account().today = {{"coinDraw", 5}, {"arenaFights", 10}};
    enterAdvanced();
    look(Screen::arena, {}, "face,dareTxt", "0");
    nextDay();
    tap("face,row1,rival1");
    ASSERT_TRUE(waitForDialog(Screen::formation)) << "He is challenged, and no more challenges are offered";
    wait(1);
    tap("btn_close");
    ASSERT_TRUE(waitForDialog(Screen::arena));
    wait(0.5);
    EXPECT_EQ(text("face,dareTxt"), "10");
    EXPECT_EQ(requests("CArena_RivalFightInfo"), 1);

    account().today["coinDraw"] = 5;
    look(Screen::tavern, wheelOfSouls, "destinyView,leftTmies", "0/5");
    nextDay();
    tapAndWait("destinyView,buyBtn_2");
    EXPECT_EQ(shownTip(), said("NOt_HAS_TIMES"));
    EXPECT_EQ(text("destinyView,leftTmies"), "5/5");
}

// What is tapped before the screen knows what the day has brought happens when it does, and once.
TEST_F(NextDayTour, doesWhatWasTappedTooEarly) {
    account().today = {{"arenaFights", 10}};
    enterAdvanced();
    auto openAndTap = [this](std::string_view screen, const Value& parameter, std::string_view button) {
        dialogs().closeAllDialog();
        server->held = true;
        dialogs().open(screen, parameter);
        wait(1);
        tapAndWait(button);
        EXPECT_TRUE(ShowLoader::shown());
        server->held = false;
    };
    look(Screen::arena, {}, "face,dareTxt", "0");
    account().today["arenaFights"] = 0;
    openAndTap(Screen::arena, {}, "face,row1,rival1");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    EXPECT_EQ(requests("CArena_RivalFightInfo"), 1);
    wait(1);
    tap("btn_close");
    ASSERT_TRUE(waitForDialog(Screen::arena));

    look(Screen::tavern, wheelOfSouls, "destinyView,leftTmies", "5/5");
    const int diamonds = player().diamond, price = number("destinyView,fushBtn,price");
    openAndTap(Screen::tavern, wheelOfSouls, "destinyView,fushBtn");
    wait(4);
    EXPECT_EQ(player().diamond, diamonds - price);

    // A wheel that he has not seen yet is not replaced.
    account().timers["souls"] = 0;
    openAndTap(Screen::tavern, wheelOfSouls, "destinyView,fushBtn");
    wait(3);
    EXPECT_EQ(player().diamond, diamonds - price);

    // Nor is another one sold while that which he has paid for is on its way, however often he has looked in meanwhile.
    server->held = true;
    dialogs().closeAllDialog();
    dialogs().open(Screen::tavern, wheelOfSouls);
    wait(1);
    openAndTap(Screen::tavern, wheelOfSouls, "destinyView,fushBtn");
    server->silent = true;
    wait(3);
    tapAndWait("destinyView,fushBtn");
    EXPECT_EQ(std::ranges::count(sent("CHerosoul"), sandbox::Json({{"type", 1}})), 2);
}

// Each of these asks anew at every opening. On a slow line the player goes on with what is known.
TEST_F(NextDayTour, keepsNobodyWaitingForWhatIsKnown) {
    enterAdvanced();
    const struct {
        std::string_view screen;
        Value parameter;
        std::vector<std::string_view> texts;
    } pages[] = {{Screen::arena, {}, {"face,dareTxt", "RankTxt"}},
                 {Screen::tavern, wheelOfSouls, {"destinyView,leftTmies", "destinyView,fushTime"}},
                 {Screen::ladder, {}, {"standing,txt_count"}}};
    for (auto& page : pages) {
        SCOPED_TRACE(page.screen);
        look(page.screen, page.parameter, page.texts[0], page.texts[0] == "destinyView,leftTmies" ? "5/5" : "10");
        dialogs().closeAllDialog();
        server->held = true;
        dialogs().open(page.screen, page.parameter);
        wait(1);
        EXPECT_FALSE(ShowLoader::shown());
        for (auto path : page.texts)
            EXPECT_NE(text(path), "") << path;
        server->held = false;
        wait(0.2);
    }
}

}  // namespace
