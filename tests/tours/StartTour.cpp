#include "tests/tours/Tour.h"

class StartTour : public Tour {};

TEST_F(StartTour, showsTheLogoAndItsProgress) {
    start();
    picture("logo");
    EXPECT_TRUE(scenes().getCurScene());
    wait(0.1);
    picture("loading");
    wait(1);
    picture("loaded");
}
