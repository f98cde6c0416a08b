/*
 * Fights battles to their end and checks what the result screens show and where their buttons
 * lead. A win has to raise the hero's level on the client exactly once, even if the screen is
 * closed early, and messages of the server have to wait for the result. A defeat gives advice, and
 * each piece must open the screen where it can be followed. The tests change the server's account
 * before signing in, but later also the client's own tables and player, to bring about one cause
 * at a time.
 */
#include "game/features/formation/EmBattleDlg.h"
#include "game/features/outcome/LostView.h"
#include "game/features/outcome/WinView.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MsgDialog.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Rows.h"
#include "tests/tours/Tour.h"

namespace {

// The boss stage can be fought again after a win and has a nightmare stage belonging to it. The
// plain stage serves for the defeats.
constexpr int bossStage = 3, plainStage = 40;
constexpr int bagIsFull = 1008;  // a message code

class OutcomeTour : public Tour {
protected:
    void fightUntilTheResult() {
        startBattle();
        watchBattle();
    }
    void enter(int stage) { GameMessage::gotoTollgateData(stage, scenes().sceneClass); }
    // The result has to be open, since the loop ends only when it is on top.
    void closeWhatLiesAbove(const Dialog& result) {
        while (dialogs().getTopDialog() != &result)
            dialogs().deleteDlg(*dialogs().getTopDialog());
    }
};

TEST_F(OutcomeTour, aWinShowsStarsExperienceAndGoodsAndWritesALevelOnce) {
    auto& onServer = account().heroes[0];
    // One point short of the next level, so the coming win must raise it. It reads the server's
    // level at each call, because the second fight starts one level higher.
    auto almostThere = [&] { return sandbox::findRow("exp", {{"id", onServer["level"]}}).number("exp") - 1; };
    onServer["exp"] = almostThere();
    start();
    signIn(true);
    auto hero = instance<HeroDataMgr>().hash.getValue(onServer["id"].get<int>());
    const int level = hero->level, hp = hero->hp;
    // The message is marked for after a battle. In the town it is shown at once, as the first use
    // checks; with a battle ahead it waits for the result.
    auto tellThatTheBagIsFull = [this] {
        server->push("SMsgCode", {{"type", int(SMsgCode::afterBattle)}, {"code", bagIsFull}});
        wait(0.2);
    };

    // What is told in the town is not told again after the victory.
    tellThatTheBagIsFull();
    EXPECT_TRUE(dialogs().isShow(Screen::message));
    dialogs().closeAllDialog();
    enter(bossStage);
    fightUntilTheResult();
    auto won = dialogs().getDlg<WinView>();
    ASSERT_TRUE(won);
    EXPECT_FALSE(dialogs().isShow(Screen::message));
    // The card counts up while one watches: after 1.5 seconds it still has the old level, 1.2
    // seconds later the new one.
    wait(1.5);
    picture("stars");
    EXPECT_EQ(text("list_hero,0,card,textLv"), std::to_string(level));
    wait(1.2);
    picture("level-up");
    EXPECT_EQ(text("list_hero,0,card,textLv"), std::to_string(level + 1));
    ASSERT_TRUE(waitFor([&] { return won->btn_replay->visible; }));
    closeWhatLiesAbove(*won);
    picture("won");
    // Counted from 0, so this is the seventh tile. It must exist although it is only partly in
    // view.
    constexpr int firstBeyondTheRow = 6;
    ASSERT_GT(won->list_goods->length(), firstBeyondTheRow);
    EXPECT_TRUE(won->list_goods->row(firstBeyondTheRow)) << "a cut tile tells that there is more";
    EXPECT_EQ(hero->level, level + 1);
    EXPECT_GT(hero->hp, hp);

    // Once more, with a message of the server waiting, and closed before any hero is shown.
    onServer["exp"] = almostThere();
    account().settled();
    tellThatTheBagIsFull();
    tap("btn_replay");
    fightUntilTheResult();
    wait(0.1);
    EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg<MsgDialog>().get());
    dialogs().closeAllDialog();
    // Enough time for the closed screen to have written its level, had it still been counting. The
    // level must be up by two over both fights: by one if the early closing had lost it, by three
    // if it had been written twice.
    wait(4);
    EXPECT_EQ(hero->level, level + 2);
    EXPECT_EQ(hero->hp, account().value(onServer, "hp"));
}

TEST_F(OutcomeTour, aPlainStageIsNotOfferedAgain) {
    start(1024, 768);
    signIn();
    enter(1);
    fightUntilTheResult();
    auto won = dialogs().getDlg<WinView>();
    ASSERT_TRUE(waitFor([&] { return won->btn_return->visible; }));
    closeWhatLiesAbove(*won);
    picture("first-win");
    EXPECT_FALSE(won->btn_replay->visible);
    tap("btn_return");
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

TEST_F(OutcomeTour, theAdviceAfterADefeatLeadsToWhereItCanBeFollowed) {
    start(2340, 1080);
    signIn(true);
    loseEveryBattle();
    enter(plainStage);
    fightUntilTheResult();
    wait(0.6);
    picture("lost");
    for (size_t advice = 0; advice < Langue::getLans("GUIDE_TYPE").size(); ++advice) {
        auto row = create<NewLostRender>();
        row->setData(int(advice));
        // The letter size times three stands for the height of three lines, so the texts have to
        // fit on two.
        const double threeLines = 3 * row->txt_des->format().size;
        EXPECT_LT(row->txt_des->textBounds().h, threeLines) << "The third would hold only the end of " << row->txt_des->text();
    }

    // The same defeat at a stage that asks for exactly what the team has, but for one thing.
    auto& roster = instance<HeroDataMgr>();
    // This is the row of the table itself, so what is changed here also holds for the defeat
    // screens opened below.
    auto& point = *MainLineData::getPoint(plainStage);
    // Each demand is set to just what the team reaches. Equal counts as met, so only the advice to
    // watch others remains.
    point.guide_equip = roster.getAllHeroEquipFieldByType("limitLevel");
    point.guide_quality = roster.getAllHeroFieldByType("quality");
    point.guide_strengthen = roster.getAllHeroEquipFieldByType("level");
    point.guide_gem = point.guide_gem_level = 0;
    EXPECT_EQ(adviceFor(point), std::vector{Advice::watchOthers});
    const std::pair<int*, std::string_view> remedies[] = {{&point.guide_equip, Screen::heroHall},
                                                          {&point.guide_strengthen, Screen::blacksmith},
                                                          {&point.guide_quality, Screen::heroHall},
                                                          {&point.guide_gem, Screen::orbs},
                                                          {&point.guide_gem_level, Screen::orbs}};
    for (auto [wanted, screen] : remedies) {
        SCOPED_TRACE(screen);
        // Raised by one, a single demand is out of reach: guide_gem goes from 0 to 1 and the first
        // advice leads to the orbs. The view takes its advice while it opens, so the demand can go
        // back right after and the next round again has one cause.
        ++*wanted;
        dialogs().closeAllDialog();
        dialogs().open<LostView>(plainStage);
        --*wanted;
        wait(0.1);
        tap("list_item,0,btn_ok");
        ASSERT_TRUE(dialogs().isShow(screen));
        EXPECT_FALSE(scenes().getCurScene()->visible);
        dialogs().closeDialog(screen);
        EXPECT_TRUE(scenes().getCurScene()->visible);
    }
    wait(0.6);
    picture("one-weakness");

    // The first row was the remedy. The second leads to the formation, with its ranking already
    // unfolded.
    tap("list_item,1,btn_ok");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(0.5);
    EXPECT_TRUE(dialogs().getDlg<EmBattleDlg>()->view_rank->isOpen);

    // With a hero short, the first advice leads back to the formation.
    tap("view_rank,btn_menu");
    wait(0.5);
    // Pulls the hero off his place, so the team is one short although the demands of the stage are
    // met again.
    drag("field,pos1,empty_ico", 200, 0);
    fightUntilTheResult();
    wait(0.6);
    ASSERT_EQ(adviceFor(point).front(), Advice::moreHeroes);
    picture("a-hero-short");
    tap("list_item,0,btn_ok");
    fightUntilTheResult();
    wait(0.6);

    // Too tired for another try, he is offered stamina on the map.
    player().tired = 0;
    // The replay does not start a battle: the player lands on the world map with a question to
    // confirm.
    tap("btn_replay");
    EXPECT_TRUE(scenes().isScene(Screen::worldMap));
    EXPECT_TRUE(dialogs().isShow(Screen::confirm));
}

TEST_F(OutcomeTour, aRefusedSecondTryLeavesTheWayBack) {
    start();
    signIn(true);
    loseEveryBattle();
    auto nightmare = TollgateData::hash().getValue(bossStage)->nightmareData();
    nightmare->consume.clear();  // so the server is asked before each try
    int tries = 0;
    // The first request is answered with code 0 and lets him in, the second with code 1 and
    // refuses the replay. The defeat must then still be open, or there would be no button to
    // return with.
    server->answerWith(CFbNightmare::CMD, [&](sandbox::Exchange& now) { now.reply({{"code", tries++}}); });
    enter(nightmare->id);
    fightUntilTheResult();
    wait(0.6);
    tap("btn_replay");
    wait(0.5);
    EXPECT_EQ(tries, 2);
    ASSERT_TRUE(dialogs().isShow(Screen::battleLost));
    tap("btn_return");
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

}  // namespace
