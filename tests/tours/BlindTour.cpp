// A player who cannot see: he taps, drags and types at random, while the line is cut now and then.
// BLIND_SEED and BLIND_MOVES send him another way, or further; BLIND_TRACE tells each move.
#include <SDL_events.h>
#include <cstdlib>
#include <random>
#include "engine/controls/TextInput.h"
#include "engine/device/Native.h"
#include "game/framework/Guide.h"
#include "game/framework/SpriterClip.h"
#include "game/player/GameMgr.h"
#include "tests/engine/EmptyEvent.h"
#include "tests/tours/Tour.h"

namespace {

int fromEnvironment(const char* name, int otherwise) {
    auto* value = std::getenv(name);
    return value ? std::atoi(value) : otherwise;
}

// Something that answers a touch, and where a finger reaches it.
struct Target {
    std::string path;
    Point at;
    bool isButton, leadsOut;
};

// The classes above an object and its own place: the same for a control whenever its screen is opened.
std::string pathOf(const DisplayObject& object) {
    std::string path;
    for (auto* step = &object; step->parent(); step = step->parent()) {
        if (typeid(*step) != typeid(Sprite)) path += className(typeid(*step)) + " ";
    }
    return path + fmt::format("{:.0f},{:.0f}", object.x(), object.y());
}

// A button counts as one thing, and so does a figure, whose pieces are somewhere else each time.
DisplayObject& controlOf(DisplayObject& touched) {
    for (auto* step = &touched; step; step = step->parent()) {
        if (step->pressable || dynamic_cast<SpriterClip*>(step)) return *step;
    }
    return touched;
}

class BlindTour : public Tour {
protected:
    void play(int moves) {
        constexpr int movesBetweenPaintings = 40;
        for (int i = 0; i < moves && !HasFailure() && !Turn::errors; ++i) {
            if (habit && isInTheQuietCity()) habit();
            move();
            if (i % movesBetweenPaintings == 0) application().paint();
        }
    }

    // Wherever he is, taps alone must lead him back into the city, and from there out of the game.
    void leave() {
        constexpr int patience = 1500;
        comeHome();
        curiosity = 0;
        taps.clear();  // else he would shun the way out that he has taken most often
        for (int i = 0; i < patience && !reachesSettings(); ++i) {
            tapWhatWasTappedLeast();
            wait(0.3);
        }
        if (!dialogs().isShow(Screen::settings)) {
            picture("no-way-on");
            FAIL() << "There is no way on from " << where();
        }
        tap("btn_out");
        wait(0.5);
        tap("btn_ok");
        ASSERT_TRUE(waitForDialog(Screen::selectServer));
        wait(5);
        EXPECT_EQ(dialogs().currDialogs().size(), 1u) << where();
        picture("logged-out");
    }

    void enterTheArena() {
        press(SDLK_g, KMOD_CTRL | KMOD_SHIFT);
        wait(0.5);
        if (find("btn_arena")) tap("btn_arena");
    }

    static constexpr int stageFarTooHard = 240;
    bool isCurious = false;       // goes wherever the game sends him
    std::function<void()> habit;  // where he goes whenever he is back in the city
    const int seed = fromEnvironment("BLIND_SEED", 1);
    const int moves = fromEnvironment("BLIND_MOVES", 1000);

    std::mt19937 luck{unsigned(seed)};
    int below(size_t limit) { return int(luck() % limit); }

private:
    void move() {
        struct Kind {
            int weight;
            void (BlindTour::*make)();
        };
        static constexpr Kind restless[] = {{560, &BlindTour::tapWhatWasTappedLeast},
                                            {60, &BlindTour::followALead},
                                            {70, &BlindTour::tapTheTopRightButton},
                                            {10, &BlindTour::comeHome},
                                            {60, &BlindTour::tapTwice},
                                            {80, &BlindTour::tapAnywhere},
                                            {110, &BlindTour::dragAnywhere},
                                            {35, &BlindTour::useKeys},
                                            {7, &BlindTour::cutTheLine},
                                            {6, &BlindTour::holdTheReplies},
                                            {2, &BlindTour::sleepOverNight}};
        static constexpr Kind curious[] = {{600, &BlindTour::followALead},
                                           {330, &BlindTour::tapWhatWasTappedLeast},
                                           {20, &BlindTour::tapAnywhere},
                                           {20, &BlindTour::tapTheTopRightButton},
                                           {30, &BlindTour::comeHome}};
        int lot = below(1000);
        auto* kind = isCurious ? curious : restless;
        while (lot >= kind->weight) {
            lot -= kind->weight;
            ++kind;
        }
        const size_t open = dialogs().currDialogs().size();
        const bool inBattle = scenes().isScene(Screen::battle);
        (this->*kind->make)();
        constexpr int firstLook = 15;  // moves
        if (dialogs().currDialogs().size() > open) curiosity = firstLook;
        if (inBattle && !scenes().isScene(Screen::battle) && below(3) == 0) comeHome();  // he has had enough

        constexpr double pauses[] = {0.03, 0.1, 0.3, 0.3, 0.6, 1};
        wait(pauses[below(std::size(pauses))]);
        if (server->held && below(5) == 0) server->held = false;
    }

    void tapWhatWasTappedLeast() {
        // One button of an alert may end the program.
        auto& system = instance<System>();
        if (!system.alerts.empty()) return system.dismissAlert();

        auto targets = reachable();
        // He does not close what has just opened, and so follows a task, an advice or a drop place further and further.
        if (--curiosity > 0 && !std::ranges::all_of(targets, &Target::leadsOut))
            std::erase_if(targets, [](const Target& one) { return one.leadsOut; });
        std::ranges::shuffle(targets, luck);
        auto& tapsHere = taps[where()];
        auto& target = *std::ranges::min_element(targets, {}, [&](const Target& one) { return tapsHere[one.path]; });
        ++tapsHere[target.path];
        trace(target.path);
        stage().tap(lastTap = target.at);
    }
    // Where the game itself says that there is more: a task, advice, a place where goods drop, and the battles behind them.
    void followALead() {
        constexpr double longestBattle = 600;
        waitFor([] { return player().isGameover; }, longestBattle);
        const int row = below(4), next = player().tollgateID;
        const std::string leads[] = {"icon,btn_strategy",
                                     "taskButton",
                                     fmt::format("list_btn,{},btn_go", row),
                                     fmt::format("list_item,{},btn_ok", row),
                                     fmt::format("list_bag,{}", row),
                                     fmt::format("view_forge,list_equip,{}", row),
                                     fmt::format("view_forge,view_drop,list_drop,{}", row),
                                     fmt::format("view_drop,list_equip,{}", row),
                                     fmt::format("txt_drop{}", row),
                                     fmt::format("list_map,{},tag_{}", MainLineData::getPageById(next) - 1, next),
                                     "view_reward,btn_battle",
                                     "view_Fighting,btn_battle",
                                     "uiLayer,story",
                                     "ending,story",
                                     "ending,chest"};
        std::vector<DisplayObject*> inReach;
        for (auto& lead : leads) {
            auto* control = find(lead);
            if (control && isInReach(*control)) inReach.push_back(control);
        }
        if (inReach.empty() || !instance<System>().alerts.empty()) return tapWhatWasTappedLeast();
        auto& chosen = *inReach[size_t(below(inReach.size()))];
        trace("follows " + pathOf(chosen));
        stage().tap(chosen);
    }
    // That is where screens are closed. Else he would spend all his time on those with the most to tap.
    void tapTheTopRightButton() {
        if (!instance<System>().alerts.empty()) return;
        auto targets = reachable();
        auto& target = *std::ranges::max_element(targets, {},
                                                 [](const Target& one) { return std::pair(one.isButton, one.at.x - one.at.y); });
        trace(target.path);
        stage().tap(target.at);
    }
    // Whatever he has followed, and however that ended.
    void comeHome() {
        if (guide().isGuide) return;  // its finger leads elsewhere
        trace("home");
        server->held = false;
        while (!instance<System>().alerts.empty())
            instance<System>().dismissAlert();
        if (walkHome() || scenes().isScene(Screen::login)) return;
        picture("caught");
        ADD_FAILURE() << "The close and return buttons do not lead home from " << where();
    }
    void tapTwice() {
        tapWhatWasTappedLeast();
        wait(0.05 * below(3));
        if (instance<System>().alerts.empty()) stage().tap(lastTap);
    }
    void tapAnywhere() {
        trace("a tap");
        if (instance<System>().alerts.empty()) stage().tap(anywhere());
    }
    void dragAnywhere() {
        if (!instance<System>().alerts.empty()) return;
        trace("a drag");
        const Point from = anywhere(), to = anywhere();
        const int steps = 2 + below(8);
        stage().touch(Touch::began, from);
        for (int i = 1; i <= steps; ++i) {
            stage().touch(Touch::moved, {from.x + (to.x - from.x) * i / steps, from.y + (to.y - from.y) * i / steps});
            wait(0.03);
        }
        if (below(10) == 0)
            stage().cancelTouch();
        else
            stage().touch(Touch::ended, to);
    }
    void useKeys() {
        constexpr SDL_Keycode keys[] = {SDLK_ESCAPE, SDLK_RETURN, SDLK_BACKSPACE, SDLK_TAB, SDLK_LEFT};
        constexpr const char* words[] = {"blind123", "你好", "<font color='#ff0000'>", " ", "😀😀😀😀😀😀😀😀😀😀😀😀", "0"};
        trace("keys");
        if (auto* input = TextInput::withFocus()) input->typed(words[below(std::size(words))]);
        press(keys[below(std::size(keys))]);
    }
    void cutTheLine() {
        trace("the line is cut");
        server->cut();
    }
    void holdTheReplies() {
        trace("the replies are late");
        server->held = true;
    }
    void sleepOverNight() {
        trace("a night in the background");
        application().painter();  // the window, through which the system tells of it
        SDL_Event leaving = emptyEvent(SDL_APP_WILLENTERBACKGROUND);
        SDL_Event returning = emptyEvent(SDL_APP_DIDENTERFOREGROUND);
        SDL_PushEvent(&leaving);
        nextDay();
        SDL_PushEvent(&returning);
    }

    std::vector<Target> reachable() {
        constexpr int columns = 30, rows = 20;
        std::vector<Target> targets;
        std::set<DisplayObject*> seen;
        const Point shift{below(100) / 100.0, below(100) / 100.0};
        for (int cell = 0; cell < columns * rows; ++cell) {
            const Point at{(cell % columns + shift.x) * stage().stageWidth() / columns,
                           (cell / columns + shift.y) * stage().stageHeight() / rows};
            auto& control = controlOf(*stage().hit(at));
            if (seen.insert(&control).second) targets.push_back({pathOf(control), at, control.pressable, isWayOut(control)});
        }
        return targets;
    }

    static bool isInTheQuietCity() { return scenes().isScene(Screen::city) && dialogs().isEmpty(); }
    bool reachesSettings() {
        server->held = false;
        if (!isInTheQuietCity()) return false;
        tap("icon,ico_hero");
        wait(1);
        return dialogs().getTopDialog() && dialogs().getTopDialog() == dialogs().getDlg(Screen::settings).get();
    }

    void trace(std::string_view what) const {
        if (std::getenv("BLIND_TRACE")) logInfo("[{}] {}", where(), what);
    }

    Point anywhere() { return {double(below(size_t(stage().stageWidth()))), double(below(size_t(stage().stageHeight())))}; }
    static Stage& stage() { return *application().stage(); }

    int curiosity = 0;                                       // moves that he stays in what has opened
    std::map<std::string, std::map<std::string, int>> taps;  // by the open screens and the control
    Point lastTap;
};

}  // namespace

// The seed also chooses who plays.
TEST_F(BlindTour, alwaysFindsAWayOn) {
    enum { newcomer, advanced, beginner, arenaFighter, weakling, publishersCustomer, players };
    switch (seed % players) {
        case newcomer:
            start();
            enterAs("newcomer");
            break;
        case advanced:
            enterAdvanced();
            break;
        case beginner:
            start();
            signIn();
            break;
        case arenaFighter:
            enterAdvanced();
            habit = [this] { enterTheArena(); };
            break;
        case weakling:
            account().base["tollgateid"] = stageFarTooHard;
            enterAdvanced();
            habit = [] { scenes().changeScene(Screen::worldMap); };
            break;
        case publishersCustomer:
            signInAtThePublisher();
            break;
    }
    play(moves);
    if (!HasFailure() && !Turn::errors) leave();
}

// He owns nothing that his tasks ask for, and goes wherever the game sends him for it.
TEST_F(BlindTour, comesHomeFromWhateverHeFollows) {
    // With this luck he once met a result screen that came back for ever.
    constexpr int luckOfTheTrap = 20, movesToTheTrap = 400;
    luck.seed(unsigned(fromEnvironment("BLIND_SEED", luckOfTheTrap)));
    account().props = sandbox::Json::array();
    enterAdvanced();
    isCurious = true;
    habit = [this] {
        if (below(2)) scenes().changeScene(Screen::worldMap);
    };
    play(fromEnvironment("BLIND_MOVES", movesToTheTrap));
    if (!HasFailure() && !Turn::errors) leave();
}
