#pragma once
#include <functional>
#include <optional>
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

// What every screen asks of parts that are themselves screens or stand above them: set once at start, harmless before.
class Services : public Object {
public:
    std::function<void(std::string_view)> showTip;  // a text id, or the text itself
    std::function<void(Ref<Record>)> sendData;
    std::function<void(int key)> readRoleInfo = [](int) {};  // texts that the server keeps for the client
    std::function<void(int key, std::string value)> saveRoleInfo = [](int, std::string) {};
    std::function<void()> removeLoader;  // the waiting overlay goes
    std::function<void()> leaveAccount;  // the long way back to the login scene; ends with `loggedOut`, however it went
    std::function<void()> exitApp;

    Signal<> activated, deactivated, exiting;  // the application came back, rests, ends
    Signal<> accountLeft;                      // logout: what lies above the screens closes, marks of the account are forgotten
    Signal<char, bool> shortcut;               // Ctrl with a letter, and whether Shift was held

    void tip(std::string_view id) const {
        if (showTip) showTip(id);
    }
    void hideLoader() const {
        if (removeLoader) removeLoader();
    }
    void send(Ref<Record> request) const {
        if (sendData) sendData(std::move(request));
    }

    // One at a time: a second reset would close what the first one opened.
    void logout() {
        if (leaveAccount && !std::exchange(loggingOut, true)) leaveAccount();
    }
    void loggedOut() { loggingOut = false; }

private:
    bool loggingOut = false;
};
inline Services& services() { return instance<Services>(); }
