/*
 * Drives scenes and dialogs through their managers and checks the order of their life, what they
 * leave in the layers and how they take failures. The test screens append each step to one shared
 * string, which the tests compare and empty as they go. The fixture opens a windowless application
 * and attaches the session's layers before the managers get theirs. Frames pass only through wait,
 * and touches come from the stage.
 */
#include <gtest/gtest.h>
#include "engine/assets/Files.h"
#include "engine/device/Application.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/SpriterClip.h"
#include "game/framework/TouchProxy.h"
#include "game/widgets/RollTips.h"

namespace {

std::string told;  // what screens did, in order

// Wraps a scene or a dialog so that each hook leaves a word. The name comes from the object's own
// class at run time, which is why one template serves all of them.
template <class Base>
class Telling : public Base {
protected:
    void init() override { tell("init"); }
    void addListenerHandler() override {
        Base::addListenerHandler();
        tell("listen");
        this->addContextListener("news", &Telling::news);
    }
    void show() override { tell("show"); }
    void initObserver() override { tell("observe"); }
    void hide() override { tell("hide"); }
    void news() { tell("news"); }
    void tell(const char* what) { told += fmt::format(" {}.{}", Class::of(*this).name + 4, what); }  // without "Test"
};

class TestTown : public Telling<BaseScene> {
    // Ends up between init and listen, so a scene has its data before it is shown.
    void setData(const Value& v) override { told += " data" + std::to_string(v.whole()); }
};
class TestBattle : public Telling<BaseScene> {
public:
    CONTROL(fight, ::button("", "战斗").size(100, 40).at(100, 150));

protected:
    void guideBtnClick(Button& button) override { told += " " + button.text(); }
};
class TestGate : public Telling<BaseScene> {  // leads on from inside its own entry
    void show() override { scenes().changeScene<TestBattle>(); }
};
class TestA : public Telling<Dialog> {};
class TestB : public Telling<Dialog> {
public:
    CONTROL(body, quad(300, 200, 0x335577));
    CONTROL(ok, ::button("", "确定").size(100, 40).at(100, 150));

protected:
    void init() override {
        // Set before the common init runs; tapping this button is what closes the dialog in the
        // tests.
        _okButton = ok;
        Telling::init();
    }
};
class TestShort : public Telling<Dialog> {  // closes itself while it opens
    void show() override { dialogs().deleteDlg(*this); }
};
class TestBroken : public Telling<Dialog> {
    // Fails when the dialog is already made and announced, unlike TestUnmade, which fails in its
    // first step.
    void show() override { missing("a hero"); }
};
class TestUnmade : public Telling<Dialog> {
    void init() override { missing("a table"); }
};
class TestClinging : public Dialog {
    void hide() override { missing("a way out"); }
};
CLASS(TestClinging)
CLASS(TestUnmade)
CLASS(TestTown)
CLASS(TestBattle)
CLASS(TestGate)
CLASS(TestA)
CLASS(TestB)
CLASS(TestShort)
CLASS(TestBroken)

struct Screens : testing::Test {
    void SetUp() override { begin(960, 640); }
    void begin(int width, int height) {
        setFolders(CONTENT_FOLDER, "/nonexistent");
        application().open({.width = width, .height = height, .window = false});
        constants().setScreen(width, height);
        for (auto& layer : session().layers())
            application().stage()->add(layer);
        scenes().init(session().layerSence);
        dialogs().init(session().layerPanel);
        application().start();
        // Emptied last, since the string is global and may still hold words from an earlier test.
        told = "";
    }
    void wait(double seconds) {
        // Steps of a thirtieth of a second, as frames would come, so that tweens and delays pass
        // through their middle too.
        for (; seconds > 0; seconds -= 1 / 30.0)
            juggler().advanceTime(1 / 30.0);
    }
    std::string takeTold() { return std::exchange(told, ""); }
};

}  // namespace

TEST_F(Screens, liveInTheirOrder) {
    scenes().changeScene<TestTown>(7);
    EXPECT_EQ(takeTold(), " Town.init data7 Town.listen Town.show Town.observe");
    dialogs().open<TestA>();
    EXPECT_EQ(takeTold(), " A.init A.listen A.show A.observe");
    auto a = dialogs().getDlg<TestA>();
    dialogs().open<TestB>();
    EXPECT_FALSE(a->visible);
    takeTold();

    // Listeners are called in the order in which they signed up, whether visible or not.
    ViewDispatcher::dispatch("news");
    EXPECT_EQ(takeTold(), " Town.news A.news B.news") << "hidden ones listen on";
    application().stage()->tap(*dialogs().getDlg<TestB>()->ok);
    // One closing calls hide twice, here as for scenes below, so a hide has to bear being
    // repeated.
    EXPECT_EQ(takeTold(), " B.hide B.hide");
    EXPECT_TRUE(a->visible);

    scenes().changeScene<TestBattle>();
    EXPECT_EQ(takeTold(), " Town.hide Town.hide Battle.init Battle.listen Battle.show Battle.observe");
    // Dialogs outlive a change of scene, and A signed up before Battle did, so it is told first.
    ViewDispatcher::dispatch("news");
    EXPECT_EQ(takeTold(), " A.news Battle.news") << "nobody who left hears it";
    dialogs().closeAllDialog();
    EXPECT_EQ(session().layerPanel->count(), 0) << "no mask stays";
    // Gives closing tweens time to finish; one left in the juggler would go on touching a screen
    // that is gone.
    wait(1);
    EXPECT_EQ(juggler().size(), 0);
}

// Asking twice for the guided button must not listen twice, and after the first press the guide is
// done: two taps leave one word.
TEST_F(Screens, hearOnceOfThePressThatTheGuideWaitsFor) {
    auto battle = scenes().changeScene<TestBattle>();
    takeTold();
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(battle->getGuideDisplay("fight"), battle->fight.get());  // it looks again and again
    for (int i = 0; i < 2; ++i)
        application().stage()->tap(*battle->fight);
    EXPECT_EQ(takeTold(), " 战斗");
}

// The outer change or opening is still running when the inner one happens. It must not put its own
// screen back afterwards, so Gate leaves one child in the layer, and the dialog that closes itself
// leaves neither an entry nor a mask.
TEST_F(Screens, mayChangeThemselvesWhileTheyEnter) {
    scenes().changeScene<TestGate>();
    EXPECT_TRUE(scenes().isScene("TestBattle"));
    EXPECT_EQ(session().layerSence->count(), 1);
    dialogs().open<TestShort>();
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_EQ(session().layerPanel->count(), 0);
}

TEST_F(Screens, thatCannotOpenLeaveNothing) {
    auto below = dialogs().open<TestA>();
    // Run inside a turn, which counts the failure instead of letting it end the test. Opening
    // hides the dialog below, so a failed opening has to show it again.
    Turn::run("opening", [] { dialogs().open<TestBroken>(); });
    EXPECT_EQ(std::exchange(Turn::errors, 0), 2) << "what failed, and that the dialog did not open";
    EXPECT_TRUE(below->visible);
    Turn::run("opening", [] { dialogs().open<TestUnmade>(); });
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
    EXPECT_TRUE(below->visible);
    dialogs().closeAllDialog();
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_EQ(session().layerPanel->count(), 0);
    // An unknown name gives an empty result, not an exception.
    EXPECT_FALSE(dialogs().open("TestNobody"));
    application().stop();
    EXPECT_FALSE(dialogs().open<TestA>()) << "nothing opens in the background";
}

TEST_F(Screens, thatFailWhileLeavingTakeTheirMaskAlong) {
    dialogs().open<TestClinging>()->close();
    EXPECT_EQ(session().layerPanel->count(), 0);
    // The number of errors is left open; what matters is that the failure is reported and the mask
    // gone.
    EXPECT_GT(std::exchange(Turn::errors, 0), 0);
}

TEST_F(Screens, mayBeClosedByTheirOwnOkFunction) {
    // Closing destroys the dialog that holds this function, and words is read only afterwards, so
    // the caller must keep the function alive through the call. A hundred characters do not fit
    // inside the string object itself, so a copy freed too early would be likely to show.
    auto closeAll = [words = std::string(100, 'x')] {
        dialogs().closeAllDialog();
        told = words;
    };
    auto dialog = dialogs().open<TestB>({}, {.okFun = {&dialogs(), closeAll}});
    application().stage()->tap(*dialog->ok);
    EXPECT_EQ(told, std::string(100, 'x'));
}

// Follows one dialog through being covered, uncovered and closed. Popping back only detaches the
// other one, which stays usable, while opening the dialog again has an effect only when it lies on
// top.
TEST_F(Screens, popOthersUpInTheirLayer) {
    auto dialog = dialogs().open<TestB>();
    auto other = create<TestA>();
    dialog->popUp(other);
    EXPECT_TRUE(dialog->isTop(*other));
    EXPECT_FALSE(dialog->isTop(*dialog));
    dialog->open(session().layerPanel);
    EXPECT_TRUE(dialog->isPop()) << "opening a covered one again changes nothing";

    dialog->popBack(*other);
    EXPECT_FALSE(other->parent() || other->disposed());
    EXPECT_TRUE(dialog->isTop(*other)) << "nothing covers what is not there";
    dialog->open(session().layerPanel);
    EXPECT_TRUE(dialog->disposed()) << "opening the top one again closes it";
}

TEST_F(Screens, playTheirSwapClipOnce) {
    auto clip = create<Xml>();
    // A file without any animation is enough: the clip still counts as playing, then ends and is
    // disposed.
    clip->document.load_string("<spriter_data/>");
    assetMgr().addXml("loadingzhouyou", clip);
    auto scene = scenes().changeScene<TestBattle>();
    scene->showSwap();
    EXPECT_TRUE(scene->swapAnimation->isPlaying());
    wait(1);
    EXPECT_TRUE(scene->swapAnimation->disposed());
}

TEST_F(Screens, takeNoCancelledTouchForAClick) {
    auto view = create<View>();
    view->add(quad(100, 100));
    view->addClickFun(view.get(), [] { told += " view"; });
    create<TouchProxy>(*view)->onClick.add({view.get(), [] { told += " proxy"; }});  // nobody keeps it but its target
    auto stage = application().stage();
    stage->add(view);
    // Inside the quad, which gives the view an area to be touched.
    stage->touch(Touch::began, {50, 50});
    stage->cancelTouch();
    EXPECT_EQ(told, "");
    stage->tap(*view);
    EXPECT_EQ(told, " view proxy");
}

TEST_F(Screens, fitEveryScreen) {
    for (auto [w, h] : {std::pair{960, 640}, {1280, 720}, {1024, 768}}) {
        // Drops the managers and the session of the previous size, so begin starts anew.
        Instances::clear();
        begin(w, h);
        auto dialog = dialogs().open<TestB>();
        dialog->setToCenter();
        // The mask is the layer's first child, beneath the dialog, and is not scaled with it.
        auto box = dialog->bounds(), mask = session().layerPanel->at(0).bounds();
        EXPECT_NEAR(box.x, w - box.right(), 1) << w;
        EXPECT_NEAR(box.y, h - box.bottom(), 1) << w;
        // The smaller of the two ratios counts, so that everything fits: 1280 by 720 gives 1.125
        // and a width of 337.5, 1024 by 768 gives 320.
        EXPECT_NEAR(box.w, 300 * std::min(w / 960.0, h / 640.0), 1) << w;
        EXPECT_EQ(mask, (Box{0, 0, double(w), double(h)}));
    }
}

TEST_F(Screens, showOnlyTheNewestTip) {
    // Joins the texts of all tips on the stage, so an older one left over would show in the
    // result. The first five children are skipped, as begin puts the layers there.
    auto shown = [] {
        std::string all;
        auto stage = application().stage();
        for (int i = 5; i < stage->count(); ++i)
            all += dynamic_cast<TextField&>(dynamic_cast<Sprite&>(stage->at(i)).at(1)).text();
        return all;
    };
    RollTips::add("金币不足");
    wait(1.2);
    RollTips::add("强化成功");
    // The second tip is still there after 1.9 seconds and gone after 2.2.
    wait(1.9);
    EXPECT_EQ(shown(), "强化成功");
    wait(0.3);
    EXPECT_EQ(shown(), "");
}
