#pragma once
#include <gtest/gtest.h>
#include <SDL_keycode.h>
#include "engine/core/UnknownNames.h"
#include "engine/device/Application.h"
#include "game/features/startup/Main.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "sandbox/server/Server.h"
#include "sandbox/server/Web.h"

// Whether it closes a screen or leads back from it, as its look tells: a red cross, an arrow, the ground beside a window.
bool isWayOut(const DisplayObject& control);
bool isInReach(const DisplayObject& control);  // a finger on its middle touches it

// A walk through the running client: headless with its real renderer, against the sandbox server, on the stepped
// clock, which waits for web replies. A step does what a player does, with real touches, and looks at what he would see.
// TOUR_PICTURES names a folder to save the pictures in.
class Tour : public testing::Test {
protected:
    void SetUp() override;
    void TearDown() override;

    void start(int width = 960, int height = 640);  // from the program's start to its first frame
    void toLogin();                                 // from there to the login screen, with a server chosen
    void signIn(bool advanced = false);             // from there into the game, as a beginner past the guide or far on
    void enterAs(const std::string& account);       // as the server knows him; a new name meets the guide
    void reachCity(bool advanced = false);          // the same, but a calendar that opens by itself stays open
    sandbox::Player& enterAdvanced(int width = 960, int height = 640);  // from the start to the quiet city
    void signInAtThePublisher();                                        // the same in the publisher's edition, through its forms
    void stop();  // ends the client; what it stored stays, the sandbox runs on
    void kill();  // the same, as a phone does that needs the memory: the client hears nothing of it
    void wait(double seconds);
    void nextDay();                                                        // the server's clock moves on by a day
    bool waitFor(const std::function<bool()>& what, double seconds = 20);  // false: it did not come
    bool waitForScene(std::string_view name) {
        return waitFor([&] { return scenes().isScene(name); });
    }
    bool waitForDialog(std::string_view name) {
        return waitFor([&] { return dialogs().isShow(name); });
    }

    // A battle, from the moment that it is being loaded or its formation is open.
    bool fight();        // all three steps below; whether it was won
    void startBattle();  // confirms the formation, an automatic one if nobody is placed
    void watchBattle();  // taps through stories and the chest, until the result screen is open
    void leaveResult();  // by its return button
    void loseEveryBattle();

    std::string where() const;  // the scene and the open dialogs, oldest first: "CityFace, TaskDialog"

    // Home by the close and return buttons alone, as one who is lost goes. False: they do not lead to the quiet town.
    bool walkHome();

    // The new-player guide, without the name of any control.
    bool followGuide(const std::function<bool()>& until = {});  // to its end, or until then; false: it did not get there
    void tapAsGuided();                                         // where the finger points, or else on the dialogue
    DisplayObject* shownByGuide(std::string_view part) const;   // "finger", "story" or "girl"; null while it is not seen

    // By the path of a control from the open dialog, the chat or the scene: "heroListPanle,list_hero,2".
    DisplayObject* find(std::string_view path) const;  // null when there is none
    // The same, for a step that needs it: without it, or if it is of another class, the tour ends and names the path.
    template <class T = DisplayObject>
    T& control(std::string_view path) const {
        auto* found = find(path);
        if (!found) throw Missing(fmt::format("There is no {}", path));
        auto* wanted = dynamic_cast<T*>(found);
        if (!wanted) throw Missing(fmt::format("{} is no {}", path, className(typeid(T))));
        return *wanted;
    }
    void tap(std::string_view path);
    void tap(const DisplayObject& control);
    void tap(Point at);  // in stage pixels; not before a player would have seen what his last tap has changed there
    void doubleTap(std::string_view path);                   // its second half comes before he could have seen that
    void drag(std::string_view path, double dx, double dy);  // in design units, in ten steps
    void type(std::string_view path, std::string_view text);
    void press(SDL_Keycode key, int modifiers = 0);  // as the system tells of it
    std::string text(std::string_view path) const;
    static std::string shownTip();  // empty while none floats

    // What the server knows.
    sandbox::Player& account() { return *server->player("advanced"); }
    std::vector<sandbox::Json> sent(std::string_view request) const;  // the fields of each, in their order
    int requests(std::string_view name) const { return int(sent(name).size()); }
    int requests(int command) const;

    // Paints the screen and fails for whatever does not fit on it (Misfits.h), but for complaints that hold one of the `meant`
    // words.
    void picture(std::string_view name, std::initializer_list<std::string_view> meant = {});
    // Any name that nobody knows fails a tour, unless it was asked for on purpose: "clip nobody_drew".
    void expectUnknown(std::string_view kindAndName);

    bool keepsItsSize = false;  // a tour that is about the size it starts with: TOUR_SIZE leaves it alone
    std::unique_ptr<sandbox::Server> server;
    std::unique_ptr<sandbox::Web> web;
    std::string storage;  // the client's folder on this device, empty at first

private:
    void frame();
    Ref<Main> client;
    int pictures = 0;
};
