#pragma once
#include "engine/core/Event.h"
#include "engine/device/Native.h"

// Shares a message through the player's messaging app. Raises "onRespResult" when he has come back from there.
class WebChat : public Dispatcher {
public:
    static WebChat& manager() { return instance<WebChat>(); }  // throws where nothing can be shared
    WebChat();
    void registerApp(const std::string& id) { extension->call("registerApp", {id}); }
    void shareQuillet(const std::string& content, const std::string& title, const std::string& url, const std::string& path,
                      int type) {
        extension->call("shareQuillet", {content, title, url, path, type});
    }

private:
    void status(const std::string& code, const std::string&) {
        if (code == "onRespResult") raise(code);
    }
    Ref<Extension> extension;
};
