#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/guide/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"
#include "game/world/CityFace.h"
#include "tests/tours/Tour.h"

namespace {

// Whatever a building opens, while the real one is not what is looked at.
class Inside : public Dialog {
    void init() override { add(quad(960, 640, 0x335577).it); }
};

}

class CityTour : public Tour {
protected:
    void enter(int width = 960, int height = 640) {
        start(width, height);
        signIn(true);
        wait(2.5);                                      // the greeting is gone
    }
    static CityFace& city() { return dynamic_cast<CityFace&>(*scenes().getCurScene()); }
    static double townX() { return city().town->x(); }
    static int clips() { return juggler().size(); }
    static std::string tip() { return instance<RollTips>().parent() ? dynamic_cast<TextField&>(instance<RollTips>().at(1)).text() : ""; }
};

TEST_F(CityTour, isATownToTapOn) {
    enter();
    picture("right");
    EXPECT_EQ(text("icon,txt_name"), "银帆船长");
    EXPECT_EQ(text("icon,txt_vip"), "3");
    EXPECT_EQ(text("icon,view_title,txt_money"), "2000000");
    EXPECT_EQ(text("icon,view_title,txt_tired"), "100 / 100");

    EXPECT_EQ(townX(), -860);
    drag("town", 1000, 0);
    EXPECT_EQ(townX(), 0);
    wait(0.5);
    picture("left");
    drag("town", -300, 0);
    wait(0.1);
    picture("gliding");
    EXPECT_LT(townX(), -300);
}

TEST_F(CityTour, restsWhileAHouseIsOpen) {
    enter();
    StandIn inside = StandIn::of<Inside>("TavernDialog");
    int lively = clips();
    auto house = city().getHouseByName("effcet_tavern_house");
    application().stage()->touch(Touch::began, {704, 500});
    wait(0.1);
    picture("pressed");
    EXPECT_EQ(house->scaleX(), 0.95);
    application().stage()->touch(Touch::ended, {704, 500});
    ASSERT_TRUE(dialogs().isShow("TavernDialog"));
    wait(0.6);
    EXPECT_FALSE(city().visible);
    EXPECT_LT(clips(), 10);
    dialogs().closeDialog("TavernDialog");
    wait(0.1);
    EXPECT_TRUE(city().visible);
    EXPECT_GE(clips(), lively - 4);                     // a cloud may wait beyond the edge
    picture("closed");
}
