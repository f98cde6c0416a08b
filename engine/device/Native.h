#pragma once
#include "engine/core/Signal.h"
#include "engine/core/Value.h"
#include "engine/display/Geometry.h"

// What the system below offers, one small interface each. On a desktop they have working stand-ins.

// A dialog of the system's own: works before any texture is loaded. An empty second label gives one button.
struct NativeAlert { std::string title, message, first, second; Callback<> onFirst, onSecond; };
void showAlert(NativeAlert what);

struct NetworkState { bool connected = true, wifi = true; };
NetworkState networkState();
bool openInBrowser(const std::string& url);             // http and https only

// A page inside the app, above everything, in device pixels.
class WebView : public Object {
public:
    static Ref<WebView> open(Box where, const std::string& url);
    Signal<const std::string&> onLocation;
};

class PushNotifications : public Object {
public:
    void subscribe();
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
    static void provide(std::string id, Factory factory);
};
