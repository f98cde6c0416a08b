#pragma once
#include "engine/core/Signal.h"

// What the rest of the game knows of the new-player guide, and what it tells it. While no guide runs nobody listens.
class Guide : public Object {
public:
    bool isGuide = false;    // it runs
    bool isLoading = false;  // it holds still while a battle is prepared and fought
    int start_index = 0;     // the step that the account has reached, as the login tells it

    Signal<double> onNext;  // the player has done what was asked: go on after so many seconds, never within the call
    Signal<> onReport;      // what he has done counts: the server is to keep it
    Signal<> onSetback;     // a battle was lost or did not come about: its lesson begins anew

    void gotoNext(double delay = 0) { onNext.raise(delay); }
    void sendNextSeverStep() { onReport.raise(); }
    void battleFellThrough() {  // or it would wait for the battle's end
        isLoading = false;
        onSetback.raise();
        gotoNext();
    }
};
inline Guide& guide() { return instance<Guide>(); }
