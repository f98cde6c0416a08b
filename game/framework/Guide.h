#pragma once
#include <functional>
#include "engine/core/Object.h"

// What screens ask of the new-player guide. Without one everything is allowed and nothing waits.
class Guide : public Object {
public:
    bool isGuide = false;                           // it runs
    bool isLoading = false;                         // it holds still while a battle is prepared
    int start_index = 0;                            // the step that the account has reached, as the login tells it
    std::function<void()> next, sendNextSeverStep;  // set by the guide
    std::function<void()> start = [] {};            // begins or goes on, at the first city after a login
    std::function<void()> checkViewGuide = [] {}, nextViewGuide = [] {};  // of a single stage: ends it; its next step
    void gotoNext(double delay, bool isSendNext);  // at a later frame, never within the call; also after the screen is gone
};
inline Guide& guide() { return instance<Guide>(); }
