/*
 * Drives the whole client in small steps of a simulated clock, with a sandbox server and a web
 * server in the same process. A test starts the client, signs in, and then touches, waits and
 * reads through paths of controls. Whatever lets time pass frame by frame goes through one method,
 * which steps the servers before the client. The client can be ended and started again within a
 * test, while server and storage live from set-up to tear-down. Unknown names, misfits on the
 * screen and complaints of the server become test failures.
 */
#include "tests/tours/Tour.h"
#include <SDL_events.h>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include "engine/assets/AssetManager.h"
#include "engine/assets/Files.h"
#include "engine/controls/TextInput.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Rows.h"
#include "tests/engine/EmptyEvent.h"
#include "tests/tours/Misfits.h"

namespace {

constexpr double frameSeconds = 1 / 30.0;

// The sandbox has no such fonts; the default one serves.
constexpr std::string_view fontsOfFullPackages[] = {"font myFont", "font 方正综艺简体"};

const char* content() {
    auto* folder = std::getenv("CLIENT_CONTENT");
    return folder ? folder : CONTENT_FOLDER;
}

// With the first hero, as the client asks for him, and with the guide's last report. Its battles and gifts are still to be had.
void passGuide(sandbox::Player& account) {
    constexpr int firstHero = 30005, middleSeat = 15;
    // An account that already has heroes keeps them. The progress becomes one more than the last
    // step in the table: after a last step 20 it would be 21.
    if (account.heroes.empty()) account.addHero(firstHero, middleSeat);
    account.progress = sandbox::allRows("newGuide").back().number("server_step") + 1;
}

}  // namespace

void Tour::SetUp() {
    // The clock comes first, because the server tells its time by it.
    setClock(std::make_unique<SteppedClock>());
    auto folder = std::filesystem::temp_directory_path() / "tour-XXXXXX";
    storage = folder.string();
    // mkdtemp writes the final name over the X's in place, so the string holds the real folder
    // afterwards.
    ASSERT_TRUE(mkdtemp(storage.data()));
    // Port 0 lets the system choose a free one, so tours can run side by side; the web server and
    // the client's settings get the chosen number. The clock's 1500 milliseconds are 1.5 seconds
    // here.
    server = std::make_unique<sandbox::Server>(
        sandbox::ServerOptions{.port = 0, .seconds = [] { return double(systemClock().milliseconds()) / 1000; }});
    web = std::make_unique<sandbox::Web>(0, server->port());
}
void Tour::TearDown() {
    // The client goes first, so that complaints about its last requests are still collected. The
    // server goes before the clock that it reads.
    stop();
    for (auto& complaint : server->complaints)
        ADD_FAILURE() << "The server complains: " << complaint;
    web = nullptr;
    server = nullptr;
    setClock(nullptr);
    std::filesystem::remove_all(storage);
}

void Tour::start(int width, int height) {
    // Expects a form like 1280x720. A text that does not begin with a number leaves the given size
    // as it is.
    if (auto* size = std::getenv("TOUR_SIZE"); size && !keepsItsSize) std::sscanf(size, "%dx%d", &width, &height);
    setFolders(content(), storage);
    // The client is pointed at the ports of this test before it is created.
    settings().read(sandbox::settings::clientSettings(server->port(), web->port()));
    client = create<Main>();
    client->start({.width = width, .height = height, .window = false});
    frame();
}
void Tour::toLogin() {
    ASSERT_TRUE(waitForDialog(Screen::selectServer));
    ASSERT_TRUE(waitFor([&] { return !text("txt_servername").empty(); }));
    wait(2.1);  // the server's note fades, and hides nothing in what follows
}
void Tour::signIn(bool advanced) {
    reachCity(advanced);
    auto* account = server->player(advanced ? "advanced" : "dev1");
    // A failed ASSERT leaves only the method it stands in, so a failure on the way to the city has
    // to be asked for here. Without a waiting calendar there is nothing to close.
    if (HasFatalFailure() || !account || !account->signInWaits()) return;
    ASSERT_TRUE(waitForDialog(Screen::signIn));
    tap("closes");
}
void Tour::reachCity(bool advanced) {
    // A beginner who is already enrolled is used again, so a second sign-in keeps what he has.
    if (!advanced) passGuide(server->player("dev1") ? *server->player("dev1") : server->enroll("dev1"));
    enterAs(advanced ? "advanced" : "dev1");
}
void Tour::enterAs(const std::string& account) {
    settings().set("account", account);
    toLogin();
    tap("btn_registered");
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
    ASSERT_TRUE(waitForScene(Screen::city));
    ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
}
sandbox::Player& Tour::enterAdvanced(int width, int height) {
    start(width, height);
    signIn(true);
    wait(2.5);  // the greeting is gone
    return account();
}
void Tour::stop() {
    // Makes a second call harmless, such as the one in the tear-down after a test has ended the
    // client itself.
    if (!client) return;
    application().exit();
    kill();
}
void Tour::kill() {
    // Names that the client asked for in vain are reported each time it ends, except the fonts
    // listed above.
    for (auto& name : unknownNames().all)
        if (!std::ranges::count(fontsOfFullPackages, name)) ADD_FAILURE() << "There is no " << name;
    client->dispose();
    client = nullptr;
    // Drops the shared instances, so that the next start in this process does not find the old
    // ones.
    Instances::clear();
}

void Tour::frame() {
    // What the client sends in its step is handled by the server in the next frame, and the reply
    // is there before the client's step in that frame.
    web->reportPayments(*server);
    server->step();
    application().step(frameSeconds);
}
void Tour::wait(double seconds) {
    // A part of a frame counts as a whole one: 0.05 seconds are two frames. Zero runs none.
    for (double left = seconds; left > 0; left -= frameSeconds)
        frame();
}
void Tour::nextDay() {
    server->skip(sandbox::Server::secondsADay);
    wait(0.2);
}
bool Tour::waitFor(const std::function<bool()>& what, double seconds) {
    // Asks before each frame and once more after the last, so a condition that already holds costs
    // no time.
    for (double left = seconds; left > 0; left -= frameSeconds) {
        if (what()) return true;
        frame();
    }
    return what();
}

DisplayObject* Tour::find(std::string_view path) const {
    // Only the top dialog is searched, not those below it. A path that it lacks may still be met
    // in the chat or the scene.
    if (auto* dialog = dialogs().getTopDialog())
        if (auto* found = dialog->find(path)) return found;
    if (auto* chat = QorChatControllerComponent::current())
        if (auto* found = chat->find(path)) return found;
    auto scene = scenes().getCurScene();
    return scene ? scene->find(path) : nullptr;
}
void Tour::tap(std::string_view path) {
    auto* control = find(path);
    // This fails the test but returns only from here; the caller goes on with its next step.
    ASSERT_TRUE(control) << "There is no " << path;
    tap(*control);
}
void Tour::tap(const DisplayObject& control) {
    const Box place = control.bounds();
    tap(Point{place.x + place.w / 2, place.y + place.h / 2});
}
void Tour::tap(Point at) {
    // A tap that would count as the second half of a double tap is held back, frame by frame,
    // until it stands alone.
    while (doubleTaps().isSecondHalf(at))
        frame();
    application().stage()->tap(at);
    frame();
}
void Tour::doubleTap(std::string_view path) {
    auto* control = find(path);
    ASSERT_TRUE(control) << "There is no " << path;
    const Box place = control->bounds();
    const Point at{place.x + place.w / 2, place.y + place.h / 2};
    tap(at);
    wait(0.1);
    // Goes to the stage directly, since the tour's own tap would wait until the two no longer
    // belong together.
    application().stage()->tap(at);
    frame();
}
void Tour::drag(std::string_view path, double dx, double dy) {
    auto* control = find(path);
    ASSERT_TRUE(control) << "There is no " << path;
    // The place is copied before the first frame, as the control may move or vanish during the
    // drag.
    auto box = control->bounds();
    double scale = constants().scale;
    Point from{box.x + box.w / 2, box.y + box.h / 2};
    auto stage = application().stage();
    stage->touch(Touch::began, from);
    for (int i = 1; i <= 10; ++i) {
        // Each point is reckoned from the start: -400 units at scale 2 are ten moves of 80 pixels
        // to the left. The tenth is already where the finger lifts.
        stage->touch(Touch::moved, {from.x + dx * scale * i / 10, from.y + dy * scale * i / 10});
        frame();
    }
    stage->touch(Touch::ended, {from.x + dx * scale, from.y + dy * scale});
    frame();
}
void Tour::type(std::string_view path, std::string_view text) {
    tap(path);
    auto* input = TextInput::withFocus();
    ASSERT_TRUE(input) << path << " takes no text";
    // With the old text selected, the typed one replaces it instead of being added.
    input->selectAll();
    input->typed(text);
    frame();
}
void Tour::press(SDL_Keycode key, int modifiers) {
    application().painter();  // keys come through the window, which a tour opens only when it is needed
    SDL_Event event = emptyEvent(SDL_KEYDOWN);
    event.key.keysym.sym = key;
    event.key.keysym.mod = Uint16(modifiers);
    SDL_PushEvent(&event);
    frame();
}
std::string Tour::text(std::string_view path) const {
    auto* control = find(path);
    // A missing control is null, which each cast passes on, so it ends in the same failure as one
    // without text.
    if (auto* field = dynamic_cast<TextField*>(control)) return field->text();
    if (auto* button = dynamic_cast<Button*>(control)) return button->text();
    if (auto* input = dynamic_cast<TextInput*>(control)) return input->text();
    ADD_FAILURE() << path << " shows no text";
    return "";
}
std::string Tour::where() const {
    auto* scene = scenes().getCurScene().get();
    std::string names = scene ? className(typeid(*scene)) : "no scene";
    for (auto& [type, parameter] : dialogs().currDialogs())
        names += fmt::format(", {}", type->name);
    return names;
}
std::string Tour::shownTip() {
    auto& tips = instance<RollTips>();
    // The tip has a parent only while it is displayed. Its text is the second child; one of
    // another class would throw.
    return tips.parent() ? dynamic_cast<TextField&>(tips.at(1)).text() : "";
}

// Gives copies, which stay valid while the server goes on receiving.
std::vector<sandbox::Json> Tour::sent(std::string_view request) const {
    std::vector<sandbox::Json> all;
    for (auto& received : server->received) {
        if (received.name == request) all.push_back(received.fields);
    }
    return all;
}
int Tour::requests(int command) const {
    return int(std::ranges::count(server->received, command, &sandbox::Server::Request::command));
}

void Tour::expectUnknown(std::string_view kindAndName) {
    // Erasing both proves that the name was asked for and keeps it from failing the test when the
    // client ends.
    EXPECT_EQ(unknownNames().all.erase(std::string(kindAndName)), 1u) << "Nobody asked for the " << kindAndName;
}
void Tour::picture(std::string_view name, std::initializer_list<std::string_view> meant) {
    application().paint();
    for (auto& misfit : misfitsOn(*application().stage())) {
        auto isAbout = [&](std::string_view words) { return misfit.find(words) != misfit.npos; };
        // Without any meant words, each misfit is a failure.
        if (std::none_of(meant.begin(), meant.end(), isAbout)) ADD_FAILURE() << "In the picture \"" << name << "\": " << misfit;
    }

    auto* folder = std::getenv("TOUR_PICTURES");
    // The check above runs even when no pictures are saved.
    if (!folder) return;
    auto* test = testing::UnitTest::GetInstance()->current_test_info();
    // The running number keeps the pictures of a test in order and apart, even if two have the
    // same name.
    std::ofstream(fmt::format("{}/{}-{}-{:02}-{}.png", folder, test->test_suite_name(), test->name(), ++pictures, name),
                  std::ios::binary)
        << application().picture();
}
