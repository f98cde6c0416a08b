#pragma once
#include "tests/tours/GoodsSteps.h"

// What the walks through the hero hall and the tavern share.
class HeroSteps : public GoodsSteps {
protected:
    // Taps, and waits until the server has answered.
    void answer(std::string_view button) {
        tap(button);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
};
