/*
 * Plays the game's step-by-step guides on the real screens, tapping wherever they point, and
 * checks where they lead. A guide comes either from the tables or from a short script that a test
 * writes itself; both run through the same manager. The tests then follow it until a condition
 * holds or nothing of it is left on the guide layer. Around that they check the mark that a
 * finished guide leaves in the local data, what a logout clears away, and that the player can
 * neither tap through a talk nor get stuck in one.
 */
#include "game/features/activities/ActivityDlg.h"
#include "game/features/blacksmith/BlacksmithDlg.h"
#include "game/features/guide/ViewGuideManager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/GameMessage.h"
#include "game/protocol/Role.h"
#include "tests/tours/GoodsSteps.h"

namespace {

class ViewGuideTour : public GoodsSteps {
protected:
    static constexpr int inlay = 17, giftCodes = 6;  // the stages that open them

    static void begin(int id) { ViewGuideManager::start(ViewGuideData::list_guide(id)); }
    // A guide counts as running while the global guide layer has children, so a guide that waits
    // unseen must keep something there.
    static bool runs() { return session().layerGuideGlobal->count() > 0; }
    // The mark is kept per guide, under "viewGuide17" for guide 17, and belongs to the account
    // that is signed in.
    static bool isPassed(int id) { return localData().has(fmt::format("viewGuide{}", id)); }

    // Does what he is shown.
    bool follow(const std::function<bool()>& until) {
        constexpr int enoughTaps = 40;
        constexpr double betweenTaps = 0.6;
        // The condition is awaited before each tap, so a guide that is already there gets no tap
        // too many. Forty rounds of 0.6 seconds bound a stuck guide to about 24 seconds.
        for (int taps = 0; taps < enoughTaps && !waitFor(until, betweenTaps); ++taps)
            tapAsGuided();
        // Asked once more, because the loop can also end right after its last tap, whose effect
        // nobody has looked at yet.
        return until();
    }
    bool followToItsEnd() {
        return follow([] { return !runs(); });
    }
    bool followToPicture(std::string_view name, const std::function<bool()>& until) {
        // The result is kept before the pause, so the picture is taken after a failure too, and
        // what changes meanwhile does not alter the answer.
        bool arrived = follow(until);
        wait(2);  // all is typed
        picture(name);
        return arrived;
    }

    // A script that the tables do not have. The one step of each row talks, acts if it begins with "!", or points with ">".
    struct Row {
        std::string_view scene, view;
        std::string step;
    };
    static void beginScript(int id, const std::vector<Row>& script) {
        // Each row becomes a table row plus one step, tied together by the tag: it is the row's
        // parameter and the step's key. Rows that repeat a tag, such as "51", make equal steps, so
        // it does not matter which of them the key finds.
        std::vector<Ref<ViewGuideData>> rows;
        for (auto& [scene, view, tag] : script) {
            auto row = rows.emplace_back(create<ViewGuideData>());
            row->tollgateId = id;
            row->scene = scene;
            row->view = view;
            row->viewParam = {tag};
            auto step = create<ViewGuideDataStep>();
            // The sign is cut from what the step does but stays in the key: "!加载关卡" is stored
            // under its full text and carries out "加载关卡".
            if (tag.starts_with('!'))
                step->excute = tag.substr(1);
            else if (tag.starts_with('>'))
                step->guide = tag.substr(1);
            else
                step->dialog = tag;
            ViewGuideDataStep::list_excute().put(tag, step);
        }
        ViewGuideManager::start(rows);
    }
};

TEST_F(ViewGuideTour, leadsThroughTheScreensOfAStage) {
    enterAdvanced();
    // The guide begins on the world map on purpose: its first talk must already find the city.
    scenes().changeScene(Screen::worldMap);
    begin(inlay);
    ASSERT_TRUE(followToPicture("talk", [this] { return shownByGuide("story"); }));
    EXPECT_TRUE(scenes().isScene(Screen::city));
    ASSERT_TRUE(followToPicture("house", [this] { return shownByGuide("finger"); }));
    ASSERT_TRUE(followToPicture("message", [this] { return dialogs().isShow(Screen::message) && shownByGuide("finger"); }));
    EXPECT_EQ(text("contentTxt"), "镶嵌宝珠可以提升装备的属性");
    // The mark is written at the end, not at the start, so a guide that is broken off can be shown
    // again.
    EXPECT_FALSE(isPassed(inlay));
    ASSERT_TRUE(followToItsEnd());
    EXPECT_TRUE(isPassed(inlay));
    EXPECT_FALSE(isPassed(giftCodes));
    // The portrait is loaded for the talk alone and has to be released with it.
    EXPECT_FALSE(assetMgr().getTexture("portrait_30031"));
    ASSERT_TRUE(dialogs().isShow(Screen::blacksmith));
    EXPECT_EQ(dialogs().getDlg<BlacksmithDlg>()->tabMenu_hero->selectedIndex(), BlacksmithTab::inlay);

    // The smithy is still open here, and this guide has to close it before it can show the
    // activities.
    begin(giftCodes);
    ASSERT_TRUE(followToPicture("gifts", [this] { return shownByGuide("girl"); }));
    EXPECT_FALSE(dialogs().isShow(Screen::blacksmith));
    ASSERT_TRUE(dialogs().isShow(Screen::activities));
    EXPECT_EQ(dialogs().getDlg<ActivityDlg>()->list_butt->selectedIndex(), 2);

    // A logout in the middle leaves nothing behind, and what one account has seen another has not.
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    EXPECT_FALSE(runs());
    EXPECT_FALSE(assetMgr().getTexture("portrait_30031"));
    // This is the account from before the logout. The plain sign-in further down is another one,
    // which has no marks yet.
    signIn(true);
    EXPECT_TRUE(isPassed(inlay));
    EXPECT_FALSE(isPassed(giftCodes));
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    signIn();
    EXPECT_FALSE(isPassed(inlay));
}

TEST_F(ViewGuideTour, leadsThroughTheLadderThatThePlayerHasOpened) {
    enterAdvanced();
    visitHouse("effcet_pvp_house", Screen::ladder);
    EXPECT_FALSE(runs()) << "no screen starts a guide";
    // The ladder is open before the guide begins, so the guide has to take up the screen as it
    // finds it.
    begin(ViewGuideManager::ladderId);
    ASSERT_TRUE(followToPicture("rules", [this] { return shownByGuide("finger"); }));
    ASSERT_TRUE(followToItsEnd());
    EXPECT_TRUE(dialogs().isShow("QorPvpRegulationComponent"));
    EXPECT_TRUE(isPassed(ViewGuideManager::ladderId));
}

TEST_F(ViewGuideTour, findsItsWayThroughTheTown) {
    enterAdvanced();
    int id = 0;
    for (auto& [target, screen] : {std::pair{">宝珠商店", Screen::orbs},
                                   {">英雄酒馆", Screen::tavern},
                                   {">铁匠铺", Screen::blacksmith},
                                   {">竞技场", Screen::ladder},
                                   {">活动按钮", Screen::welfare}}) {
        SCOPED_TRACE(target);
        // Every script gets its own number, from 1 to 5, and so its own mark. No round closes what
        // it has opened: from the second on, the guide starts with the previous screen still in
        // front of the town.
        beginScript(++id, {{Screen::city, "", target}});
        EXPECT_TRUE(followToItsEnd());
        EXPECT_TRUE(dialogs().isShow(screen));
    }
}

TEST_F(ViewGuideTour, doesNotLetTheTapsOfAFastReaderThrough) {
    constexpr double pause = 0.1;
    enterAdvanced();
    beginScript(1, {{Screen::city, "", "51"}});
    ASSERT_TRUE(waitFor([this] { return shownByGuide("girl"); }));
    // The house lies beneath the talk and would open a screen if a single tap got through.
    auto& house = control("town,effcet_hero_house");
    constexpr int enough = 20;
    for (int taps = 0; taps < enough && runs(); ++taps) {
        application().stage()->tap(house);
        wait(pause);
    }
    ASSERT_FALSE(runs());
    // The guide has just gone, yet a reader who taps every tenth of a second has one more tap on
    // its way. That one must be swallowed too; the second of waiting gives a screen the time to
    // appear if it was not.
    application().stage()->tap(house);
    wait(1);
    EXPECT_TRUE(dialogs().isEmpty());
}

TEST_F(ViewGuideTour, neverHoldsThePlayerUp) {
    constexpr int missingScreens = 1, battle = 2;
    enterAdvanced();
    // What is not there is left out, a message is read before the guide goes on, and a talk without an end ends by itself.
    beginScript(missingScreens, {{Screen::battle, "", "51"},
                                 {"", Screen::ladder, "51"},
                                 {"NoSuchScene", "", "51"},
                                 {"", Screen::message, "!跳出提示,你好"},
                                 {Screen::city, "", "51"}});
    ASSERT_TRUE(waitForDialog(Screen::message));
    // The last row could talk by now. That it does not shows that the guide waits for the message
    // to be closed.
    wait(1);
    EXPECT_FALSE(shownByGuide("girl"));
    tap("okButton");
    ASSERT_TRUE(waitFor([this] { return shownByGuide("girl"); }));
    EXPECT_TRUE(followToItsEnd());
    EXPECT_TRUE(isPassed(missingScreens));

    // It waits for a battle without being in the way, goes on there, and ends with it.
    beginScript(battle, {{"", "", "!加载关卡"}, {Screen::battle, "", "51"}, {Screen::battle, "", "!加载关卡"}});
    wait(0.5);
    EXPECT_TRUE(runs());
    tap("town,effcet_mainline_house");
    EXPECT_TRUE(scenes().isScene(Screen::worldMap));
    // The client may ask the server for the stamina. The answer has to agree with the zero set
    // below, or the stage would not be refused.
    server->answerWith(CGet_tired::CMD, [](sandbox::Exchange& now) { now.reply({{"tired", 0}}); });
    player().tired = 0;
    GameMessage::loaderGame(1);
    ASSERT_TRUE(waitForDialog(Screen::confirm));
    wait(0.5);
    EXPECT_TRUE(runs()) << "a stage that is refused does not count";
    tap("btn_close");
    player().tired = 100;
    GameMessage::gotoTollgateData(1);
    ASSERT_TRUE(waitFor([this] { return scenes().isScene(Screen::battle) && shownByGuide("girl"); }));
    // The second row's talk is over, and the third waits for another battle to be loaded, which
    // never happens here. So the guide still runs until the fight ends.
    ASSERT_TRUE(follow([this] { return !shownByGuide("girl"); }));
    EXPECT_TRUE(runs());
    EXPECT_TRUE(fight());
    EXPECT_FALSE(runs());
    // The last step was not reached, so the guide is gone without its mark.
    EXPECT_FALSE(isPassed(battle));
}

}  // namespace
