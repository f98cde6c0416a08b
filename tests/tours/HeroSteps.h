#pragma once
#include "game/widgets/RollTips.h"
#include "tests/tours/Tour.h"

// What the walks through the hero hall and the tavern share.
class HeroSteps : public Tour {
protected:
    void enter(bool advanced, int width = 960, int height = 640) {
        start(width, height);
        signIn(advanced);
        account = server->player(advanced ? "advanced" : "dev1");
        wait(2.2);  // the greeting fades
    }
    // Taps, and waits until the server has answered.
    void answer(std::string_view button) {
        tap(button);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    static std::string tip() {
        auto& tips = instance<RollTips>();
        for (int i = 0; i < tips.count(); ++i) {
            if (auto* line = dynamic_cast<TextField*>(&tips.at(i))) return line->text();
        }
        return "";
    }

    sandbox::Player* account = nullptr;
};
