#include "tests/tours/Tour.h"

class StartTour : public Tour {};

TEST_F(StartTour, leadsFromTheLogoToTheGame) {
    start();
    picture("logo");
    wait(0.1);
    picture("loading");
    ASSERT_TRUE(waitForScene("LoginScene"));
    ASSERT_TRUE(waitForDialog("SelectServerDlg"));
    wait(0.5);
    picture("login");
    tap("btn_change");
    wait(0.5);
    picture("servers");
    application().stage()->tap({5, 5});
    wait(0.5);
    tap("btn_registered");
    ASSERT_TRUE(waitForScene("GameLoadingScene"));
    wait(0.3);
    picture("game");
    wait(10);
    picture("city");
}
