#include "engine/device/Native.h"
#include <ifaddrs.h>
#include <net/if.h>
#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>
#include <map>
#include "engine/assets/LocalStore.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/device/Timer.h"
#include "engine/network/Http.h"

bool System::hasScreen() {
    auto* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}
// A cable costs no more than a wireless network; only a phone's modem does.
NetworkState networkState() {
    if (auto& set = instance<System>().network) return *set;
    ifaddrs* all = nullptr;
    if (getifaddrs(&all) != 0) return {};
    NetworkState state{false, false};
    for (auto* one = all; one; one = one->ifa_next) {
        if (!one->ifa_addr || !(one->ifa_flags & IFF_RUNNING)) continue;
        std::string_view name = one->ifa_name;
        state.connected = true;  // the loopback too: the server may be on this machine
        state.wifi |= !name.starts_with("ww") && !name.starts_with("ppp");
    }
    freeifaddrs(all);
    return state;
}

// Hands an address or file to the system, which knows what opens it. No shell: the word goes as it is.
bool System::open(const std::string& what) {
    opened.push_back(what);
    if (!hasScreen()) return true;
    std::erase_if(helpers, [](int one) { return waitpid(one, nullptr, WNOHANG) != 0; });
    const char* words[] = {"xdg-open", what.c_str(), nullptr};
    pid_t child = 0;
    if (posix_spawnp(&child, words[0], nullptr, nullptr, const_cast<char**>(words), environ) != 0) return false;
    helpers.push_back(child);
    return true;
}
bool openInBrowser(const std::string& url) {
    if (isWebAddress(url)) return instance<System>().open(url);
    logWarning("Not opened: it is no web address");
    return false;
}

Ref<WebView> WebView::open(Box, const std::string& url) {
    auto view = create<WebView>();
    if (!openInBrowser(url)) return view;
    later({view.get(), [view = view.get(), url] { view->onLocation.raise(url); }});
    return view;
}

void PushNotifications::subscribe() {
    auto token = LocalStore::getItem("push_token");
    if (!token) {
        token = fmt::format("desktop{:016x}", std::uint64_t(randomReal() * 0x1p64));
        LocalStore::setItem("push_token", *token);
    }
    later({this, [this, token = *token] { onToken.raise(token); }});
}

static std::map<std::string, Extension::Factory, std::less<>>& extensions() {
    static std::map<std::string, Extension::Factory, std::less<>> all;
    return all;
}
void Extension::provide(std::string id, Factory factory) { extensions()[std::move(id)] = factory; }
Ref<Extension> Extension::create(std::string_view id, std::string_view context) {
    auto at = extensions().find(id);
    return at == extensions().end() ? nullptr : at->second(context);
}
void Extension::answer(std::string code, std::string level) {
    later({this, [this, code = std::move(code), level = std::move(level)] { onStatus.raise(code, level); }});
}
