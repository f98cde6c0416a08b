/*
 * Plays the newcomer's guide to its end against the sandbox server, and then again with cut lines,
 * slow frames, wild taps, refused requests and altered scripts. The fixture logs in, taps where
 * the guide points and reads the current step as text such as "4 fight1". A set of the steps met
 * so far lets the loops tell progress from repetition, and its size is compared with the length of
 * the script. Tests that alter the script do so before the guide gets to the rows concerned.
 */
#include <set>
#include "game/features/formation/EmBattleDlg.h"
#include "game/features/guide/NewGuide2Manager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Rewards.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

namespace {

class GuideTour : public Tour {
protected:
    void begin(int width = 960, int height = 640) {
        start(width, height);
        enterAs("newcomer");
    }
    sandbox::Player& newcomer() { return *server->player("newcomer"); }

    bool guideShows() const { return shownByGuide("finger") || shownByGuide("story") || shownByGuide("girl"); }
    // The step that the player sees, as "4 fight1"; empty between two.
    std::string step() const { return guideShows() ? NewGuide2Manager::running()->position() : ""; }
    // The space before the tag makes it match as a whole: "fight1" is found in "4 fight1", but not
    // in a longer tag that merely ends in the same letters.
    bool followTo(std::string_view tag) {
        bool arrived = followGuide([&] { return step().ends_with(fmt::format(" {}", tag)); });
        wait(0.5);
        return arrived;
    }
    // A step enters the set just when followGuide has reached it. The result turns false when the
    // guide ends or a battle is lost without a new step, and this is what ends the callers' loops.
    bool followToANewStep() {
        return followGuide([this] { return !step().empty() && !seen.contains(step()); }) && seen.insert(step()).second;
    }

    void walkThrough(size_t stepsAPicture) {
        while (followToANewStep()) {
            auto here = step();
            wait(2);
            // One is subtracted so that the first step gets a picture: with 6, the 1st, 7th and
            // 13th are taken. The picture's name is what follows the space, so "4 fight1" gives
            // "fight1".
            if ((seen.size() - 1) % stepsAPicture == 0) picture(here.substr(here.find(' ') + 1));
            expectNoOtherTouch();
            EXPECT_EQ(step(), here) << "it waits for the player";
        }
        size_t steps = 0;
        for (auto& row : NewGuideData::list_guide())
            steps += row->viewParam.size();
        EXPECT_EQ(seen.size(), steps) << "none is passed over";
        expectAllDone();
    }
    // All that can be touched lies round the finger.
    void expectNoOtherTouch() {
        auto stage = application().stage();
        auto& overlay = dynamic_cast<GuideOverlay&>(*session().layerGuideGlobal->child("guide"));
        Box hole = overlay.target() ? overlay.matrix() * overlay.target()->area() : Box{};
        if (auto* finger = shownByGuide("finger")) {
            EXPECT_NE(stage->hit(finger->localToStage({})), &overlay) << step();
        }
        // On 960 by 640 this tries 24 columns from 1 to 921 and 16 rows from 1 to 601, which makes
        // 384 points. ASSERT leaves the method at the first bad point instead of reporting
        // hundreds.
        for (double x = 1; x < stage->stageWidth(); x += 40) {
            for (double y = 1; y < stage->stageHeight(); y += 40)
                ASSERT_TRUE(hole.holds({x, y}) || stage->hit({x, y}) == &overlay) << step() << " at " << x << ", " << y;
        }
    }
    void expectAllDone() {
        wait(0.5);
        EXPECT_FALSE(guide().isGuide) << "stuck at " << NewGuide2Manager::running()->position();
        EXPECT_TRUE(scenes().isScene(Screen::city) && dialogs().isEmpty());
        EXPECT_EQ(newcomer().base["tollgateid"], 4);
        EXPECT_EQ(newcomer().base["bagequ"], 24);
        EXPECT_FALSE(newcomer().signInWaits());
        EXPECT_EQ(requests("CAttain_get"), 1);
        EXPECT_EQ(requests("CStrengthen"), 1);
        EXPECT_FALSE(assetMgr().getTexture("portrait_30031"));
    }
    // The caller has to look at HasFatalFailure afterwards: the ASSERT returns from this method
    // alone, and the test would go on without having logged in.
    void cutTheLineAndComeBack() {
        server->cut();
        ASSERT_TRUE(waitForScene(Screen::login));
        EXPECT_EQ(session().layerGuideGlobal->count(), 0);
        enterAs("newcomer");
    }

    // Casts const away to hand out the live table, so that rows added or cleared here are the ones
    // the guide reads. Change it before the guide gets there.
    static auto& script() { return const_cast<std::vector<Ref<NewGuideData>>&>(NewGuideData::list_guide()); }
    // Adds a row to the script. Each of its steps is a target, or an action if it begins with "!".
    static void addRow(std::string_view scene, std::string_view view, const std::vector<std::string>& steps) {
        auto row = create<NewGuideData>();
        row->client_step = int(script().size()) + 1;
        row->server_step = 1;
        row->scene = scene;
        row->view = view;
        row->viewParam = steps;
        script().push_back(row);
        for (auto& tag : steps) {
            auto step = create<NewGuideExcuteData>();
            if (tag.starts_with('!'))
                step->excute = tag.substr(1);
            else
                step->guide = tag;
            NewGuideExcuteData::list_excute().put(tag, step);
        }
    }

    std::set<std::string> seen;
};

TEST_F(GuideTour, leadsANewcomerToItsEndAndOnlyOnce) {
    begin();
    walkThrough(1);
    picture("free");
    tap("icon,btn_welfare");
    EXPECT_TRUE(dialogs().isShow(Screen::welfare));

    stop();
    begin();
    wait(1);
    EXPECT_FALSE(guide().isGuide);
}

TEST_F(GuideTour, leadsOnAWideScreen) {
    begin(2340, 1080);
    walkThrough(6);
}

TEST_F(GuideTour, goesOnFromTheLastReportWhereverTheLineIsCut) {
    begin(1024, 768);
    while (followToANewStep()) {
        auto here = step();
        wait(0.2);  // the report is on its way
        if (seen.size() % 12 == 0) picture("narrow");
        // Read before the cut, since the new login may move progress on. Progress is one ahead of
        // the row: 5 stands for row 4, and stoi reads 4 from "4 fight1" because it stops at the
        // space.
        int reported = newcomer().progress - 1;
        cutTheLineAndComeBack();
        ASSERT_FALSE(HasFatalFailure()) << here;
        if (!guide().isGuide) break;
        ASSERT_TRUE(waitFor([this] { return guideShows(); })) << here;
        EXPECT_EQ(std::stoi(step()), reported) << here;
    }
    EXPECT_TRUE(seen.contains("23 farewell"));
    expectAllDone();
}

// The second half of a double tap does no step that no frame has shown.
TEST_F(GuideTour, showsEachStepBeforeItCanBeDoneOnASlowMachine) {
    constexpr double slowFrame = 0.9;
    constexpr size_t enough = 8;
    constexpr int mostFrames = 300;
    begin();
    // Server and application are stepped by hand, so that the state can be looked at after each
    // single frame. 300 frames of 0.9 seconds give the eight steps 270 seconds at the most.
    for (int frame = 0; frame < mostFrames && seen.size() < enough; ++frame) {
        server->step();
        application().step(slowFrame);
        const bool isNew = !step().empty() && seen.insert(step()).second;
        auto* finger = shownByGuide("finger");
        if (isNew && finger) {
            // In the frame that first shows a step the overlay still catches the tap, even at the
            // finger's spot; expectNoOtherTouch asks for the opposite once the step has stood for
            // a while.
            EXPECT_EQ(application().stage()->hit(finger->localToStage({})), session().layerGuideGlobal->child("guide")) << step();
        }
        if (!isNew) tapAsGuided();
    }
    EXPECT_EQ(seen.size(), enough);
}

TEST_F(GuideTour, bearsWithAPlayerWhoTapsWildly) {
    begin(1024, 768);
    ASSERT_TRUE(waitFor([this] { return guideShows(); }));
    for (int frame = 0; frame < 20000 && guide().isGuide; ++frame) {
        tapAsGuided();
        // No frame passes between the two taps, so the second hits whatever the first has left
        // behind. The guide is asked again because the first tap may have ended it.
        if (guide().isGuide) tapAsGuided();
        wait(0.03);
    }
    EXPECT_EQ(requests("CBattle"), 3);
    expectAllDone();
}

TEST_F(GuideTour, recoversFromWhatGoesWrong) {
    begin();
    // A message comes between: the guide steps back until it is read.
    ASSERT_TRUE(followTo("stage1"));
    MsgTipsDlg::tips(1003);
    wait(0.5);
    EXPECT_FALSE(guideShows());
    tap("okButton");
    wait(0.5);
    EXPECT_EQ(step(), "3 stage1");

    // The server did not answer when the app came back from the background. The guide goes on where it was.
    ASSERT_TRUE(followTo("fight1"));
    server->silent = true;
    services().activated.raise();
    ASSERT_TRUE(waitForDialog(Screen::message));
    server->silent = false;
    wait(0.5);
    tap("okButton");
    ASSERT_TRUE(waitFor([this] { return guideShows(); }));
    EXPECT_TRUE(step().ends_with(" fight1")) << step();

    // The formation is refused.
    server->answerWith(CEmbattle::CMD, [](sandbox::Exchange& now) { now.reply({{"status", 1}}); });
    tapAsGuided();
    wait(1);
    EXPECT_EQ(step(), "4 fight1");
    server->answerWith(CEmbattle::CMD, {});

    // The battle is lost: the player is on his own until he tries again.
    server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.reply({{"tried", 50}, {"success", 0}}); });
    // False, because the lost battle stops followGuide while isGuide is still set.
    EXPECT_FALSE(followGuide());
    wait(1);
    EXPECT_FALSE(guideShows());
    server->answerWith(CBattle::CMD, {});
    tap("btn_replay");
    ASSERT_TRUE(waitFor([this] { return step() == "4 fight1"; }));

    // A gift is refused; a control is missing, one is out of reach, one does not answer.
    server->answerWith(CGet_sign::CMD, [](sandbox::Exchange& now) { now.code(2); });
    auto& steps = NewGuideExcuteData::list_excute();
    // The table is altered before the guide gets to these rows, so the next followTo runs into
    // them.
    steps.getValue("toHall")->guide = "nothing";
    steps.getValue("hall")->guide = "下拉列表";
    steps.getValue("hall")->dialog = "";
    ASSERT_TRUE(followTo("pickSword"));
    find("btn_click")->visible = false;
    EXPECT_TRUE(followTo("pursuit"));
}

TEST_F(GuideTour, letsNobodyDownWhoLooksAwayFromASlowServer) {
    begin();
    for (auto* lesson : {"stage1", "fight1", "pickSword"}) {
        ASSERT_TRUE(followTo(lesson));
        // The answer to this tap is held back for eight seconds while the app is woken. After the
        // release there may be a message, a login screen or neither, so both are asked for and
        // dealt with.
        server->held = true;
        tapAsGuided();
        services().activated.raise();
        wait(8);
        server->held = false;
        wait(1);
        if (dialogs().isShow(Screen::message)) tap("okButton");
        if (scenes().isScene(Screen::login)) enterAs("newcomer");
        ASSERT_TRUE(waitFor([this] { return guideShows(); })) << lesson;
    }
    EXPECT_TRUE(followGuide());
    expectAllDone();
}

TEST_F(GuideTour, leadsOnWhateverTheServerSaysAboutABattle) {
    sandbox::Json slowRecord;
    // The code is captured by value, since the handler runs after says has returned. The handler
    // pushes just the message and does not call usual, so the request gets no ordinary answer.
    auto says = [](int code) { return [code](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", code}}); }; };
    auto readTheMessage = [this] {
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(1);
        EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg<MsgDialog>().get());
        EXPECT_FALSE(guideShows());
        tap("okButton");
    };
    begin();

    // It is about something else, and comes while the stage loads.
    constexpr int bagIsFull = 1008;
    ASSERT_TRUE(followGuide([] { return scenes().isScene(Screen::battleLoading); }));
    server->push("SMsgCode", {{"type", 1}, {"code", bagIsFull}});
    ASSERT_TRUE(waitForDialog(Screen::formation));
    readTheMessage();
    ASSERT_TRUE(waitFor([this] { return guideShows(); }));
    picture("led-on");

    // The formation is not accepted, and then the battle is refused. Each time the guide leads the player there once more.
    ASSERT_TRUE(followTo("fight1"));
    for (int refused : {CEmbattle::CMD, CBattle::CMD}) {
        for (int reason : {1003, 1004, 1009}) {
            SCOPED_TRACE(fmt::format("{} refused by {}", refused, reason));
            server->answerWith(refused, says(reason));
            wait(0.5);
            tapAsGuided();
            readTheMessage();
            ASSERT_TRUE(waitFor([this] { return step() == "4 fight1"; }));
        }
        server->answerWith(refused, {});
    }

    // It has been fought all the same, and the record was only slow.
    server->received.clear();
    // Sends the refusal and then lets the server fight the battle as usual, with a send that keeps
    // SBattle back in slowRecord and passes on the rest. The former send is copied first, as
    // calling now.send inside its own replacement would recurse without end.
    server->answerWith(CBattle::CMD, [&](sandbox::Exchange& now) {
        now.push("SMsgCode", {{"type", 1}, {"code", 1004}});
        auto send = now.send;
        now.send = [&, send](const std::string& record, const sandbox::Json& fields) {
            if (record != "SBattle") return send(record, fields);
            slowRecord = fields;
        };
        now.usual();
    });
    wait(0.5);
    tapAsGuided();
    readTheMessage();
    ASSERT_TRUE(waitFor([this] { return step() == "4 fight1"; }));
    server->answerWith(CBattle::CMD, {});
    server->push("SBattle", slowRecord);
    wait(1);
    EXPECT_EQ(where(), "BattleScene");

    // The next formation seems to be refused, and is accepted after all.
    ASSERT_TRUE(followTo("fight"));
    server->answerWith(CEmbattle::CMD, says(1004));
    tapAsGuided();
    readTheMessage();
    ASSERT_TRUE(waitFor([this] { return step() == "12 auto"; }));
    server->answerWith(CEmbattle::CMD, {});
    server->push("SEmbattle", {{"status", 0}});
    // Ten bytes a step stretch the record over many steps; SIZE_MAX lifts the limit again.
    server->bytesAStep = 10;  // the battle's record is slow, too
    wait(1);
    server->bytesAStep = SIZE_MAX;
    wait(1);
    EXPECT_EQ(where(), "BattleScene");
    EXPECT_TRUE(followGuide());
    // Counts from received.clear() on, so the refused tries before it are left out.
    EXPECT_EQ(requests("CBattle"), 3);
    expectAllDone();
}

TEST_F(GuideTour, typesActsAndAnimatesAsTheScriptSays) {
    start();
    toLogin();
    auto& steps = NewGuideExcuteData::list_excute();
    NewGuideData::list_guide().at(0)->viewParam = {"welcome", "gifts", "unknown", "hero"};
    steps.getValue("welcome")->dialog = "1*jump";
    steps.getValue("gifts")->dialog = "";
    steps.getValue("gifts")->animation = "effect_bigfinger,zhiyin1,true|300,200";
    steps.getValue("hero")->dialog = "";
    steps.getValue("hero")->excute = "加载关卡,1";
    // Rows 2 and 3 are tied to a scene that does not exist, so the guide is expected to go from
    // row 1 straight to "4 fight1".
    NewGuideData::list_guide().at(1)->scene = "NoSuchScene";
    NewGuideData::list_guide().at(2)->scene = "NoSuchScene";
    enterAs("newcomer");

    ASSERT_TRUE(waitFor([this] { return guideShows(); }));
    tapAsGuided();
    wait(0.1);
    EXPECT_EQ(step(), "1 welcome") << "the first tap only completes the line";
    tapAsGuided();
    wait(0.6);
    // Read from the manager, as step() is empty while nothing of the guide shows.
    EXPECT_EQ(NewGuide2Manager::running()->position(), "1 gifts") << "for one pass";
    ASSERT_TRUE(waitFor([this] { return step() == "4 fight1"; }));

    // The developers' key ends it, and leaves the screen usable.
    press(SDLK_o, KMOD_LCTRL);
    wait(0.5);
    EXPECT_FALSE(guide().isGuide);
    EXPECT_EQ(newcomer().progress, 3);
    EXPECT_TRUE(fight());
}

TEST_F(GuideTour, teachesWhatAnotherScriptMayAskFor) {
    constexpr int knight = 30005, archer = 30006, middleSeat = 15, pastTheFirstGift = 11;
    constexpr size_t rowsBeforeThePause = 26;
    auto& pupil = server->enroll("newcomer");
    pupil.addHero(knight, middleSeat);
    pupil.addHero(archer, 0);
    pupil.progress = 2;
    start();
    toLogin();
    script().clear();
    // Fills rows 1 to 26 with no steps, so that the first row with a lesson is number 27.
    while (script().size() < rowsBeforeThePause)
        addRow("", "", {});
    addRow(Screen::city, "", {"福利"});
    addRow(Screen::city, Screen::signIn, {"!领取", "!退出"});
    addRow(Screen::worldMap, "", {"关卡礼包", "领取按钮", "!主城界面"});
    addRow(Screen::city, "", {"!加载关卡,1"});
    addRow(Screen::battle, Screen::formation, {"布阵,3-4", "布阵,7-0", "英雄,1-7", "自动布阵按钮", "!跳转主城"});
    enterAs("newcomer");

    ASSERT_TRUE(followTo("福利"));
    // Server and client hold the stage number apart, so both are set, here while the guide waits
    // at the step.
    pupil.base["tollgateid"] = player().tollgateID = pastTheFirstGift;
    tapAsGuided();
    wait(0.1);
    EXPECT_TRUE(dialogs().isShow(Screen::welfare) && !dialogs().isShow(Screen::signIn)) << "this row ends with a pause";

    ASSERT_TRUE(followTo("领取按钮"));
    EXPECT_FALSE(pupil.signInWaits());
    picture("gift");
    ASSERT_TRUE(followTo("布阵,3-4"));
    EXPECT_EQ(requests("CGet_tollgatePrize"), 1);

    picture("drag");
    drag("field,pos5,empty_ico", 0, -80);
    ASSERT_TRUE(followTo("自动布阵按钮"));
    auto& cells = dialogs().getDlg<EmBattleDlg>()->field->list_grid;
    // Cells count from zero: the drag has emptied 4 and filled 3, and 7 was taken in the steps
    // after it.
    EXPECT_TRUE(cells[3]->data() && !cells[4]->data() && cells[7]->data());
    EXPECT_TRUE(followGuide());
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

// Although progress stands at 2, the guide stays off for this account and 3 is reported, the same
// value that the developers' key leaves.
TEST_F(GuideTour, leavesAloneWhoIsBeyondItsStages) {
    auto& veteran = server->enroll("newcomer", true);
    veteran.progress = 2;
    begin();
    wait(0.5);
    EXPECT_FALSE(guide().isGuide);
    EXPECT_EQ(veteran.progress, 3);
}

}  // namespace
