/*
 * Feeds SDL events to the application and checks what reaches the stage, the keys and the window's
 * listeners. Some tests let run() turn until something ends it, others take single turns with
 * step(), where the time passed is given by hand. They share one application, which each test
 * opens anew with the size it needs. The windows use SDL's offscreen driver, so no screen is
 * required.
 */
#include <gtest/gtest.h>
#include <SDL2/SDL.h>
#include "engine/controls/Scroller.h"
#include "engine/controls/TextInput.h"
#include "engine/core/Timer.h"
#include "engine/device/Application.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "tests/engine/EmptyEvent.h"

namespace {
void press(SDL_Keycode key, int modifiers = 0) {
    SDL_Event e = emptyEvent(SDL_KEYDOWN);
    e.key.keysym.sym = key;
    e.key.keysym.mod = Uint16(modifiers);
    SDL_PushEvent(&e);
}
// SDL keeps motion and button events in different members of one union, so the place has to be
// written to the member that fits the type.
void mouse(Uint32 type, int x, int y) {
    SDL_Event e = emptyEvent(type);
    if (type == SDL_MOUSEMOTION) {
        e.motion.state = SDL_BUTTON_LMASK;
        e.motion.x = x;
        e.motion.y = y;
    } else {
        e.button.button = SDL_BUTTON_LEFT;
        e.button.x = x;
        e.button.y = y;
    }
    SDL_PushEvent(&e);
}

// Where SDL 2 runs on SDL 3, no program can send itself a text or a turn of the wheel: there they are passed on by hand.
bool onSdl3() {
    // This asks the library that is running, which may differ from the headers the test was built
    // with.
    SDL_version running;
    SDL_GetVersion(&running);
    constexpr int firstPatchOnSdl3 = 50;
    return running.patch >= firstPatchOnSdl3;
}
void type(const char* text) {
    if (onSdl3()) return TextInput::withFocus()->typed(text);
    SDL_Event e = emptyEvent(SDL_TEXTINPUT);
    // The event holds the text in a fixed array of 32 bytes, so the text and its closing null must
    // fit into it.
    std::strcpy(e.text.text, text);
    SDL_PushEvent(&e);
}
void turnWheel(Point at, int notches) {
    if (onSdl3()) return application().stage()->turnWheel(at, notches);
    // The wheel event itself is given no place here, so the pointer is moved there first.
    mouse(SDL_MOUSEMOTION, int(at.x), int(at.y));
    SDL_Event e = emptyEvent(SDL_MOUSEWHEEL);
    // SDL counts a turn away from the user as positive, while notches here count downwards: 2
    // notches become -2.
    e.wheel.y = -notches;
    SDL_PushEvent(&e);
}
}  // namespace

// The loop of a real window, with what the system would send.
TEST(Application, runsFromTheFirstTouchToTheEnd) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    auto& app = application();
    app.open({.width = 200, .height = 100});
    app.setFrameRate(1000);
    std::string log;
    auto me = create<Sprite>();
    auto button = create<Quad>(50, 50);
    auto input = create<TextInput>(100, 30);
    app.stage()->add(me);
    me->add(button);
    me->add(input);
    input->setY(60);
    button->listen(Event::touch, {me.get(), [&](Event& e) {
                                      auto& touch = *e.data.object<Touch>();
                                      // The phase serves as an index into "bme", which relies on
                                      // began, moved and ended being 0, 1 and 2.
                                      log += "bme"[touch.phase] + std::to_string(int(touch.at.x)) + " ";
                                  }});
    app.onKeyDown.add({me.get(), [&](Key& k) { log += std::to_string(k.code) + (k.ctrl ? "^ " : " "); }});
    app.onDeactivate.add({me.get(), [&] { log += "rest "; }});
    app.onActivate.add({me.get(), [&] { log += "wake "; }});
    app.onExiting.add({me.get(), [&] { log += "bye"; }});

    // The button is 50 wide, yet the move to 90 and the release at 95 are still told to it: a
    // touch stays with the object on which it began.
    mouse(SDL_MOUSEBUTTONDOWN, 10, 10);
    mouse(SDL_MOUSEMOTION, 90, 10);
    mouse(SDL_MOUSEBUTTONUP, 95, 10);
    press(SDLK_o, KMOD_LCTRL);
    press(SDLK_AC_BACK);
    // Minimized and hidden both put the game to rest, but the log has "rest" once, since the
    // second finds it resting already.
    for (auto what : {SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_HIDDEN, SDL_WINDOWEVENT_RESTORED}) {
        SDL_Event e = emptyEvent(SDL_WINDOWEVENT);
        e.window.event = Uint8(what);
        SDL_PushEvent(&e);
    }
    app.start();
    // Runs inside the loop, after start(). The focus has to be set before type(), which on SDL 3
    // hands the text straight to the input with the focus.
    juggler().call({me.get(),
                    [&] {
                        input->setFocus(true);
                        type("中a");
                        press(SDLK_BACKSPACE);
                        press(SDLK_ESCAPE);
                        SDL_Event quit = emptyEvent(SDL_QUIT);
                        SDL_PushEvent(&quit);
                    }},
                   0);
    app.run();
    // The o arrives as 79, the code of the capital letter, with ^ for the control key. Backspace
    // is logged as 8 and also takes the "a" from the input. Escape leaves nothing in the log.
    EXPECT_EQ(log, "b10 m90 e95 79^ 16777238 rest wake 8 bye");
    EXPECT_EQ(input->text(), "中");
    EXPECT_FALSE(input->focused());
}

// The game goes on while its window is hidden, but in few turns, unless something is being loaded.
TEST(Application, hardlyWorksWhileItIsHidden) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    auto& app = application();
    app.open({.width = 200, .height = 100});
    auto me = create<Sprite>();
    auto everyTurn = create<Timer>(1);
    int partsLoaded = 0;
    // Each part asks for the next through later() until 20 are in, so something stays in loading
    // for that long. The function refers to itself and to the counter, and both must outlive the
    // loop.
    std::function<void()> loadNextPart = [&] {
        if (++partsLoaded < 20) later({me.get(), loadNextPart});
    };
    SDL_Event hidden = emptyEvent(SDL_WINDOWEVENT);
    hidden.window.event = SDL_WINDOWEVENT_HIDDEN;
    SDL_PushEvent(&hidden);
    app.onDeactivate.add({me.get(), [&] {
                              everyTurn->start();
                              later({me.get(), loadNextPart});
                          }});
    juggler().call({me.get(), [&] { app.exit(); }}, 0.5);
    app.start();
    app.run();
    EXPECT_EQ(partsLoaded, 20);
    // The bound leaves a turn for each of the 20 parts and at most 14 more for the rest of the
    // half second, in which a game at full pace would take many more.
    EXPECT_LT(everyTurn->count(), 20 + 15);
}

TEST(Application, passesShortcutsAndTheWheelOn) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    auto& app = application();
    app.open({.width = 200, .height = 100});
    app.start();
    auto input = create<TextInput>(100, 30);
    auto scroller = create<Scroller>(100, 100);
    scroller->setX(100);
    scroller->viewPort()->add(create<Quad>(100, 1000));
    app.stage()->add(input);
    app.stage()->add(scroller);
    input->setText("英雄");
    input->setFocus(true);

    // Select all, cut and paste twice: the word ends up in the input two times.
    for (auto key : {SDLK_a, SDLK_x, SDLK_v, SDLK_v})
        press(key, KMOD_LCTRL);
    // The scroller begins at x 100, so 150 lies over it. Two notches take it to 160, 80 pixels
    // each.
    turnWheel({150, 50}, 2);
    app.step(0.5);
    app.step(0.5);
    EXPECT_EQ(input->text(), "英雄英雄");
    EXPECT_EQ(scroller->verticalPosition(), 160);
}

TEST(Application, givesANarrowWindowBars) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    application().open({.width = 200, .height = 400});
    // A stage 200 wide gets a height of 150, which is 4 to 3, and the rest of the 400 goes to the
    // bars.
    EXPECT_EQ(application().stage()->content(), (Box{0, 0, 200, 150}));
}

// The stage keeps its size, and a finger its place on it.
TEST(Application, fillsAResizedWindow) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    auto& app = application();
    app.open({.width = 200, .height = 100});
    SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 400, 400);
    Point at;
    app.stage()->listen(Event::touch, {app.stage().get(), [&](Event& e) { at = e.data.object<Touch>()->at; }});
    // The stage of 200 by 100 is shown at twice its size, 400 by 200, with a bar of 100 above it.
    // So 300, 120 becomes 300 / 2 = 150 and (120 - 100) / 2 = 10.
    mouse(SDL_MOUSEBUTTONDOWN, 300, 120);
    app.step(0.03);
    EXPECT_EQ(at, (Point{150, 10}));
    EXPECT_EQ(app.stage()->stageWidth(), 200);
}

TEST(Application, restsBetweenStopAndStart) {
    auto& app = application();
    app.open({.window = false});
    auto o = create<Quad>();
    juggler().tween(o.get(), 1).to(property::x, 10);
    app.step(0.5);
    EXPECT_EQ(o->x(), 0) << "not started yet";
    app.start();
    app.step(0.5);
    app.stop();
    EXPECT_TRUE(app.stopped());
    // One more half second would bring the tween to 10; it stays at 5, because a stopped
    // application lets no time pass for it.
    app.step(0.5);
    EXPECT_EQ(o->x(), 5);
}
