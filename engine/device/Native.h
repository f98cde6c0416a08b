#pragma once
#include <deque>
#include <optional>
#include "engine/core/Signal.h"
#include "engine/core/Timer.h"
#include "engine/core/Value.h"
#include "engine/display/Geometry.h"

// What the system below offers, one small interface each. On a desktop they have working stand-ins.

// A dialog above everything, which works before any texture is loaded. An empty second label gives one button. Several wait
// for each other.
struct NativeAlert {
    std::string title, message, first, second;
    Callback<> onFirst, onSecond;
};
void showAlert(NativeAlert what);

// `wifi` stands for any line that costs nothing by the megabyte.
struct NetworkState {
    bool connected = true, wifi = true;
};
struct NetworkLine {
    std::string name;  // as the system calls it
    bool loopback = false;
};
// For one who wants to reach `peer`, a web address or HOST:PORT. One on this machine needs no line.
NetworkState networkState(std::string_view peer);
NetworkState networkState(std::string_view peer, const std::vector<NetworkLine>& running);

// Starts another program, which gets none of this one's connections, files or settings. Its process id; 0 when it failed.
int startProgram(const std::string& program, const std::string& argument);
// http and https only. `then` hears once, between frames, whether a browser took it.
void openInBrowser(const std::string& url, Callback<bool> then);
void copyToClipboard(const std::string& text);

// A page inside the app, above everything, in device pixels. A desktop shows it in the system's browser.
class WebView : public Object {
public:
    static Ref<WebView> open(Box where, const std::string& url);
    Signal<bool> onOpened;  // once: false when nothing can show the page
    Signal<const std::string&> onLocation;
};

// A token by which a server reaches this device.
class PushNotifications : public Object {
public:
    // The token follows, and again whenever it changes. The styles say how the player hears of a message: "alert" and such.
    void subscribe(std::vector<std::string> styles);
    Signal<const std::string&> onToken;
};

// A native extension: named calls, answered between frames by a status with a code and a text.
class Extension : public Object {
public:
    virtual Value call(std::string_view function, const Value::List& arguments = {}) = 0;
    Signal<const std::string&, const std::string&> onStatus;
    // None when this system has no such extension. Stand-ins register themselves: the store's only in development builds.
    static Ref<Extension> create(std::string_view id, std::string_view context = "");
    using Factory = Ref<Extension> (*)(std::string_view context);
    static Factory provide(std::string id, Factory factory);  // the one that it takes the place of, or none

protected:
    void answer(std::string code, std::string level);  // in the next turn
};

// The system as a tour or test sees and sets it. Without a screen nothing leaves the program: what it would have shown stands
// here.
class System : public Object {
public:
    std::deque<NativeAlert> alerts;       // the one that shows first, then those that wait
    void answerAlert(bool first = true);  // as its button does
    void dismissAlert();                  // as its second button does, or its only one
    // An address or a file, by whatever program the player has for it. `then` hears once, between frames, whether there is one.
    void open(const std::string& what, Callback<bool> then);
    std::vector<std::string> opened;
    std::string opener;  // a test's program in place of the system's, which is not asked without a screen
    std::vector<std::string> notificationStyles;  // a desktop only notes them
    std::optional<NetworkState> network;          // in place of the real one
    static bool hasScreen();

private:
    friend void showAlert(NativeAlert what);
    void showNextAlert();
    Ref<Object> alertView;

    // A program that was started to open something. Most end at once; one that is the browser itself goes on.
    struct Helper {
        int process;
        std::int64_t countsAsOpenedAt;  // when it still runs by then
        Callback<bool> then;            // empty once it was called
    };
    void lookAfterHelpers();
    std::vector<Helper> helpers;
    Ref<Timer> look;
};
