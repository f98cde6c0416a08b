/*
 * Reaches the desktop's own services: network lines, other programs, the clipboard, and the pages,
 * push tokens and extensions that build on them. What is to be opened ends in System::open, which
 * starts a helper process and notes it in `helpers`; a timer then polls that list until each
 * helper's outcome is told. Answers that are known at once go through `later` all the same, so
 * that a caller does not hear them inside its own call.
 */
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
#include "engine/network/Http.h"

bool System::hasScreen() {
    auto* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

// A cable costs no more than a wireless network; only a phone's modem does.
NetworkState networkState(std::string_view peer, const std::vector<NetworkLine>& running) {
    if (isThisMachine(peer)) return {};
    NetworkState state{false, false};
    // One free line is enough: "eth0" beside "wwan0" gives wifi, "wwan0" alone gives connected
    // without wifi, and loopback alone leaves both false.
    for (auto& line : running) {
        if (line.loopback) continue;
        state.connected = true;
        state.wifi |= !line.name.starts_with("ww") && !line.name.starts_with("ppp");
    }
    return state;
}
NetworkState networkState(std::string_view peer) {
    if (auto& set = instance<System>().network) return *set;
    ifaddrs* all = nullptr;
    // A failed query yields the defaults, connected and free, not an offline state.
    if (getifaddrs(&all) != 0) return {};
    std::vector<NetworkLine> running;
    for (auto* one = all; one; one = one->ifa_next)
        if (one->ifa_addr && (one->ifa_flags & IFF_RUNNING))
            running.push_back({one->ifa_name, (one->ifa_flags & IFF_LOOPBACK) != 0});
    freeifaddrs(all);
    return networkState(peer, running);
}

// No shell: the argument goes as it is.
int startProgram(const std::string& program, const std::string& argument) {
    // The entries point into `environ` and are not copied; the list ends with a null as the spawn
    // call demands.
    std::vector<char*> environment;
    for (auto** variable = environ; *variable; ++variable)
        if (!std::string_view(*variable).starts_with("CLIENT_")) environment.push_back(*variable);
    environment.push_back(nullptr);

    posix_spawn_file_actions_t actions;
    if (posix_spawn_file_actions_init(&actions) != 0) return 0;
    const char* words[] = {program.c_str(), argument.c_str(), nullptr};
    pid_t child = 0;
    // The child keeps only descriptors 0 to 2. It has to be waited for once it ends, which
    // lookAfterHelpers does for those of System::open.
    bool started = posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1) == 0 &&
                   posix_spawnp(&child, words[0], &actions, nullptr, const_cast<char**>(words), environment.data()) == 0;
    posix_spawn_file_actions_destroy(&actions);
    return started ? child : 0;
}

// Hands an address or file to the system, which knows what opens it.
void System::open(const std::string& what, Callback<bool> then) {
    constexpr int pause = 50, patience = 4000;  // milliseconds
    opened.push_back(what);
    if (!hasScreen() && opener.empty()) return later({this, [then] { then(true); }});
    const int child = startProgram(opener.empty() ? "xdg-open" : opener, what);
    if (!child) return later({this, [then] { then(false); }});

    helpers.push_back({child, systemClock().milliseconds() + patience, std::move(then)});
    if (!look) {
        look = create<Timer>(pause);
        look->onTick.add({this, &System::lookAfterHelpers});
    }
    look->start();
}
void System::lookAfterHelpers() {
    // The list is emptied first, so a callback that opens something else can append to `helpers`
    // without disturbing this loop.
    for (auto& helper : std::exchange(helpers, {})) {
        int result = 0;
        // Zero means that it still runs; otherwise this call has also collected the ended process.
        const bool runs = waitpid(helper.process, &result, WNOHANG) == 0;
        const bool isKnown = !runs || systemClock().milliseconds() >= helper.countsAsOpenedAt;
        // Taking the callback out lets it be told once. A helper that runs on stays listed even
        // after that, so that its end is still collected.
        const auto then = isKnown ? std::exchange(helper.then, {}) : Callback<bool>();
        if (runs) helpers.push_back(helper);
        // An exit with 3 after 100 milliseconds tells false; a browser that still runs after 4000
        // tells true.
        then(runs || (WIFEXITED(result) && WEXITSTATUS(result) == 0));
    }
    // Looked at after the callbacks, as one of them may have started a new helper.
    if (helpers.empty()) look->stop();
}
void openInBrowser(const std::string& url, Callback<bool> then) {
    if (isWebAddress(url)) return instance<System>().open(url, std::move(then));
    logWarning("Not opened: it is no web address");
    later({&instance<System>(), [then = std::move(then)] { then(false); }});
}
void copyToClipboard(const std::string& text) {
    // SDL's clipboard belongs to its video part, so without that the text is dropped.
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

// The outcome comes after the return, which leaves the caller time to listen to the view's
// signals.
Ref<WebView> WebView::open(Box, const std::string& url) {
    auto view = create<WebView>();
    auto told = [view = view.get(), url](bool opened) {
        view->onOpened.raise(opened);
        if (opened) view->onLocation.raise(url);
    };
    openInBrowser(url, {view.get(), told});
    return view;
}

void PushNotifications::subscribe(std::vector<std::string> styles) {
    instance<System>().notificationStyles = std::move(styles);
    auto token = LocalStore::getItem("push_token");
    if (!token) {
        // Sixteen hex digits, padded with zeros: 0.5 gives "desktop8000000000000000". It is
        // stored, so later calls tell the same token.
        token = fmt::format("desktop{:016x}", std::uint64_t(randomReal() * 0x1p64));
        LocalStore::setItem("push_token", *token);
    }
    later({this, [this, token = *token] { onToken.raise(token); }});
}

static std::map<std::string, Extension::Factory, std::less<>>& extensions() {
    // Made at first use, so that static objects in other files can register before main, in
    // whatever order they are constructed.
    static std::map<std::string, Extension::Factory, std::less<>> all;
    return all;
}
Extension::Factory Extension::provide(std::string id, Factory factory) {
    // For a new id the lookup first makes a null entry, and that null is what is returned.
    return std::exchange(extensions()[std::move(id)], factory);
}
Ref<Extension> Extension::create(std::string_view id, std::string_view context) {
    auto at = extensions().find(id);
    return at == extensions().end() ? nullptr : at->second(context);
}
void Extension::answer(std::string code, std::string level) {
    later({this, [this, code = std::move(code), level = std::move(level)] { onStatus.raise(code, level); }});
}
