/*
 * Puts two dialogs together from the parts of the Kit, one for the full screen and one as a
 * window, and opens them one above the other on a wide screen. Pictures record their looks, while
 * the checks cover the place of both frames, the text of the money plate, the rest position of a
 * button that has rocked, and the closing of both.
 */
#include "game/player/GameMgr.h"
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/RockTween.h"
#include "tests/tours/Tour.h"

namespace {

class SampleScreen : public FullScreenDialog {
public:
    CONTROL(tabs, Kit::tabs({"装备", "升星", "进阶", "经验"}));
    CONTROL(money, moneyPlates());
    CONTROL(well, Kit::well(296, 420).at(40, 118));
    CONTROL(note, Kit::emptyNote("这里还是空的", 296, 420).at(40, 118).set(&TextField::visible, true));
    CONTROL(sheet, Kit::parchment(566, 150).at(352, 118));
    CONTROL(btn_ok, Kit::mainButton("一键装备", Kit::wide).at(548, 554));
};

class SampleWindow : public WindowDialog {
public:
    SampleWindow() : WindowDialog(620, 450, "邮件") {}
    CONTROL(chosen, Kit::row(250, 64, true).at(24, 48));
    CONTROL(other, Kit::row(250, 64).at(24, 122));
    CONTROL(sheet, Kit::parchment(306, 288).at(290, 48));
    CONTROL(btn_all, Kit::slateButton("全部领取").at(24, 374));
    CONTROL(btn_ok, Kit::mainButton("领取").at(235, 374));
};

using KitTour = Tour;

}  // namespace

CLASS(SampleScreen)
CLASS(SampleWindow)

TEST_F(KitTour, framedDialogsStandInTheMiddleOfAWideScreenAndClose) {
    start(1560, 720);
    toLogin();
    signIn(true);
    auto screen = dialogs().open<SampleScreen>();
    screen->isVisible = true;
    screen->tabs->setSelectedIndex(0);
    player().coin = 1234567;
    player().updateMoney();
    EXPECT_EQ(text("money,coin"), "1,234,567");
    picture("kit-screen");

    auto window = dialogs().open<SampleWindow>();
    wait(1);
    picture("kit-window");
    // Both frames have to share the middle of the screen, to within one unit, whatever their own
    // size.
    for (auto box : {screen->bounds(), window->bounds()}) {
        EXPECT_NEAR(box.x + box.w / 2, constants().FullScreenWidth / 2, 1);
        EXPECT_NEAR(box.y + box.h / 2, constants().FullScreenHeight / 2, 1);
    }

    auto rocking = create<RockTween>(*window->btn_ok);
    wait(1);
    rocking->stop();
    wait(1);
    // Stopping in the middle of a swing must not leave the button askew: 235 is the x it was given
    // in SampleWindow.
    EXPECT_EQ(window->btn_ok->x(), 235);
    EXPECT_EQ(window->btn_ok->rotation(), 0);

    tap("btn_close");
    wait(1);
    // The same name now means the screen's button, as the window above it has had a second to go.
    tap("btn_close");
    EXPECT_TRUE(dialogs().isEmpty());
}
