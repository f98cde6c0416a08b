#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

// What a lower folder tells those above it, whom it cannot include. Each line names who listens.
class Services : public Object {
public:
    // GlobalMessage, for every screen.
    Signal<Ref<Record>> onRequest;   // for the game server
    Signal<std::string_view> onTip;  // a text id, or the text itself
    Signal<> onWaitingOver;          // the waiting overlay goes

    // The root view.
    Signal<> onLogout;  // the long way back to the login scene; it ends with `loggedOut`, however it went
    Signal<> onExit;

    // Whoever it concerns.
    Signal<> activated;           // the application came back from the background
    Signal<> accountLeft;         // logout, when its screens have closed: whoever keeps something of the account forgets it
    Signal<char, bool> shortcut;  // Ctrl with a letter, and whether Shift was held

    // One at a time: a second reset would close what the first one opened.
    void logout() {
        if (!onLogout.empty() && !std::exchange(loggingOut, true)) onLogout.raise();
    }
    void loggedOut() { loggingOut = false; }

private:
    bool loggingOut = false;
};
inline Services& services() { return instance<Services>(); }
