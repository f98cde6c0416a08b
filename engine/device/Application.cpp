/*
 * Runs the window, its GPU context and the frame loop, and turns SDL events into touches, keys and
 * changes of activity. open has to come first, as it makes the stage; the window is made by shown
 * when something first needs it. run and step share one order: serve what has arrived, handle
 * input, then make a frame. run keeps pace by SDL's ticks, while step is told how much time passes
 * and moves a stepped clock along.
 */
#include "engine/device/Application.h"
#include <png.h>
#include <SDL2/SDL.h>
#include "engine/controls/Scroller.h"
#include "engine/controls/TextInput.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/core/Timer.h"
#include "engine/device/Native.h"
#include "engine/device/Sound.h"
#include "engine/display/Button.h"
#include "engine/display/DoubleTaps.h"
#include "engine/display/Juggler.h"
#include "engine/display/Painter.h"
#include "engine/network/Http.h"
#include "engine/network/Socket.h"

namespace {
[[noreturn]] void failed(const char* what) { throw std::runtime_error(std::string(what) + ": " + SDL_GetError()); }

int codeOf(SDL_Keycode key) {
    switch (key) {
        case SDLK_AC_BACK:
        case SDLK_ESCAPE:
            return Key::back;
        case SDLK_MENU:
        case SDLK_APPLICATION:
            return Key::menu;
        case SDLK_AC_SEARCH:
            return Key::search;
        case SDLK_KP_ENTER:
            return Key::enter;
    }
    // SDL names letter keys by their small letters, so 'a' (97) becomes 'A' (65). Other keys pass
    // unchanged.
    return key >= 'a' && key <= 'z' ? key - 'a' + 'A' : key;
}

std::string png(int width, int height, const std::vector<std::uint8_t>& rgba) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    // Room for the largest file these measures can give; the call below sets size to what it
    // really wrote, and the rest is cut off.
    std::string file(PNG_IMAGE_PNG_SIZE_MAX(image), '\0');
    png_alloc_size_t size = file.size();
    // A row stride of 0 means that the rows lie close together, so rgba must hold width * height *
    // 4 bytes.
    if (!png_image_write_to_memory(&image, file.data(), &size, 0, rgba.data(), 0, nullptr))
        throw std::runtime_error(image.message);
    file.resize(size);
    return file;
}
}  // namespace

// Where no display answers, SDL 2 takes a driver that shows nothing, which is good only for one who has named it. SDL 3 fails.
static bool openScreen() {
    const bool isOpen = SDL_Init(SDL_INIT_VIDEO) == 0;
    const char* driver = SDL_GetHint(SDL_HINT_VIDEODRIVER);
    const bool isNamed = driver && *driver;
    if (isNamed && !isOpen) failed("no screen");
    if (isNamed || System::hasScreen()) return true;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    const char* display = SDL_getenv("DISPLAY");
    throw std::runtime_error(fmt::format("no display answers (DISPLAY is \"{}\")", display ? display : ""));
}

// The system's window with its GPU context. SDL and its GPU library stay open to the end of the program: opening them
// takes much longer than a window, and tests open many.
struct Application::Window {
    explicit Window(const Options& options) {
        SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "1");
        if (!options.window) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        // SDL reads the driver hint when video starts, so the hint has to be set before this. Once
        // openScreen has succeeded it does not run again, and later windows keep the driver of the
        // first.
        [[maybe_unused]] static const bool hasScreen = openScreen();
        // SDL takes these attributes when it makes the window and the context, so they have to
        // stand before both.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
        // The call returns 0 on success. A failure is remembered as well: each later window then
        // fails in the same way.
        static const bool hasLibrary = !SDL_GL_LoadLibrary(nullptr);
        if (!hasLibrary) failed("no OpenGL");
        frame = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width,
                                 options.height, SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (!frame) failed("no window");
        openContext();
        // True becomes 1, so swapping waits for the screen's refresh; headless it is 0 and nothing
        // waits.
        SDL_GL_SetSwapInterval(options.window);
        painter = std::make_unique<Painter>(options.window || options.preparesTextures);
    }
    ~Window() {
        // The painter ends while its context is still there, and the context before the window it
        // belongs to.
        painter = nullptr;
        SDL_GL_DeleteContext(context);
        SDL_DestroyWindow(frame);
        SDL_FlushEvents(SDL_FIRSTEVENT, SDL_LASTEVENT);  // the next window must not take this one's going for its own
        if (hand) SDL_FreeCursor(hand);
    }
    void openContext() {
        if (!(context = SDL_GL_CreateContext(frame))) failed("no OpenGL ES 2");
    }
    Point size() const {  // in pixels of the device
        int w, h;
        SDL_GL_GetDrawableSize(frame, &w, &h);
        return {double(w), double(h)};
    }
    // Events count in window units, which on a dense screen are larger than pixels: with a window
    // 960 wide and a drawing area of 1920, x = 100 becomes 200.
    Point inPixels(int x, int y) const {
        int w, h;
        SDL_GetWindowSize(frame, &w, &h);
        return {x * size().x / w, y * size().y / h};
    }
    SDL_Window* frame = nullptr;
    SDL_GLContext context = nullptr;
    SDL_Cursor* hand = nullptr;
    bool showsHand = false;
    Point mouse;  // where it was last seen, on the stage
    std::unique_ptr<Painter> painter;
};

Application::Application() = default;
Application::~Application() {
    // Only a headless open puts in a stepped clock, so only then is the clock let go here.
    if (!options.window) setClock(nullptr);
}

void Application::open(const Options& wanted) {
    options = wanted;
    window = nullptr;  // one GPU context at a time
    info.system = SDL_GetPlatform();
    bool phone = info.system == "Android" || info.system == "iOS";
    info.manufacturer = phone ? info.system : "Windows";  // as every desktop: the game goes on while it is hidden
    info.debug = settings().flag("debug");
    info.width = options.width;
    info.height = options.height;
    // The real drawing area replaces the wished size, as the system may give another. Headless the
    // wished size stands, and a stepped clock that is already there is kept with its time.
    if (options.window) {
        auto size = shown().size();
        info.width = int(size.x);
        info.height = int(size.y);
        float dpi = 0;
        // The call returns 0 on success; otherwise the density stays as it was.
        if (!SDL_GetDisplayDPI(0, nullptr, &dpi, nullptr) && dpi > 0) info.density = dpi;
    } else if (!dynamic_cast<SteppedClock*>(&systemClock()))
        setClock(std::make_unique<SteppedClock>());
    if (options.preparesTextures) shown();  // its painter takes them

    // No screen is laid out for less than 4 : 3. A narrower window gets bars above and below.
    if (options.window) info.height = std::min(info.height, info.width * 3 / 4);
    // A window of 600 by 1000 thus gets a stage of 600 by 450.
    screen = create<Stage>(info.width, info.height);
}
// Ends the stage but leaves the window, which goes with the next open or with the application
// itself.
void Application::dispose() {
    if (screen) {
        screen->dispose();
        screen = nullptr;
    }
    Object::dispose();
}
Application::Window& Application::shown() {
    if (!window) window = std::make_unique<Window>(options);
    return *window;
}
Painter& Application::painter() { return *shown().painter; }

void Application::start() { resting = false; }
void Application::stop() { resting = true; }
void Application::exit() {
    // The flag is set before the signal, so a listener that calls exit again does not raise it
    // twice. run leaves its loop at the next check.
    if (!std::exchange(leaving, true)) onExiting.raise();
}

void Application::run() {
    constexpr int shortWait = 4;  // milliseconds: sockets are looked after in between
    double last = SDL_GetTicks64(), due = last;
    // Asked anew each time, because an event or a finished request can change whether the window
    // is idle.
    auto nextFrame = [&] { return isIdle() ? last + idleWait : due; };
    while (!leaving) {
        serve();
        double now = SDL_GetTicks64();
        // Waits for input until the next frame, but at most 4 ms, or 200 ms when idle. A frame
        // that is overdue gives 0, which only polls.
        handleEvents(std::clamp(int(nextFrame() - now), 0, isIdle() ? idleWait : shortWait));
        doubleTaps().inputRead();
        now = SDL_GetTicks64();
        // Woken early by an event or by the short wait: go round again, so that sockets and timers
        // are served between frames.
        if (now < nextFrame()) continue;
        // After a long halt the animations move on by one second at most.
        if (!resting) frame(std::min((now - last) / 1000, 1.0));
        last = now;
        // At 30 frames a second and due at 1000, a frame at 1010 sets 1033.3 and keeps the beat.
        // One at 1200 sets 1200, so lost frames are not made up for.
        due = std::max(due + 1000 / rate, now);
    }
}
// A window that nobody sees goes on playing in few frames, unless something loads.
bool Application::isIdle() const { return !active && !isLaterAwaited() && openRequests() == 0; }

void Application::step(double seconds) {
    if (auto* clock = dynamic_cast<SteppedClock*>(&systemClock())) {
        // The clock moves before serve, so timers that fall due within this step tick in it.
        clock->advance(seconds);
        // Replies take real time, which the stepped clock does not follow. The step therefore
        // waits for open requests, for five real seconds at most, and then goes on without them.
        for (auto end = SDL_GetTicks64() + 5000; openRequests() && SDL_GetTicks64() < end; SDL_Delay(1))
            serveRequests();
    }
    serve();
    handleEvents(0);
    doubleTaps().inputRead();
    if (!resting) frame(seconds);
}

// What has arrived comes before the timers, so that a reply that is there already never counts as late.
void Application::serve() {
    serveSockets();
    serveRequests();
    serveSounds();
    serveTimers();
}

void Application::frame(double seconds) {
    juggler().advanceTime(seconds);
    layOut();
    if (options.window) {
        // An inactive window has its animations moved on but draws nothing, and doubleTaps hears
        // of no frame.
        if (!active) return;
        draw(true);
        SDL_GL_SwapWindow(shown().frame);
    }
    doubleTaps().frameShown();
}
// For a window of 1920 by 1080 and a stage of 960 by 640 the scale is 1.6875; the stage is then
// 1620 pixels wide and starts at 150. The offsets are rounded to whole pixels.
Matrix Application::view() {
    auto all = shown().size();
    double w = screen->stageWidth(), h = screen->stageHeight(), scale = std::min(all.x / w, all.y / h);
    return {scale, 0, 0, scale, std::round((all.x - w * scale) / 2), std::round((all.y - h * scale) / 2)};
}
void Application::draw(bool inMotion) {
    painter().inMotion = inMotion;
    auto all = shown().size();
    Turn::run("drawing", [&] { painter().paint(*screen, int(all.x), int(all.y), screen->colour, view()); });
}
void Application::paint() {
    layOut();
    draw(false);
}
// Headless, painting opens the window if there is none yet. The size is asked for after that and
// has to match the pixels read back from the painter.
std::string Application::picture() {
    paint();
    auto all = shown().size();
    return png(int(all.x), int(all.y), painter().pixels());
}

void Application::activate(bool v) {
    // Being minimized and being hidden may both be told for one change; listeners hear only of a
    // real one.
    if (std::exchange(active, v) == v) return;
    // The release may never reach a window that has gone away, so a touch under way is cancelled.
    if (!v && screen) screen->cancelTouch();
    (v ? onActivate : onDeactivate).raise();
}

void Application::handleEvents(int wait) {
    if (!window) return;
    SDL_Event e;
    // Runs view backwards: with the measures given there, pixel (960, 540) is (480, 320) on the
    // stage.
    auto onStage = [this](int x, int y) { return view().inverted() * window->inPixels(x, y); };
    // Only the first event is waited for; the rest are taken as long as there are some. The window
    // is checked each time because a handler may have closed it.
    for (bool any = wait ? SDL_WaitEventTimeout(&e, wait) : SDL_PollEvent(&e); any && window; any = SDL_PollEvent(&e))
        Turn::run("input", [&] {
            switch (e.type) {
                case SDL_QUIT:
                    exit();
                    break;
                case SDL_APP_WILLENTERBACKGROUND:
                    activate(false);
                    break;
                case SDL_APP_DIDENTERFOREGROUND:
                    activate(true);
                    break;
                case SDL_RENDER_DEVICE_RESET:
                    window->painter->contextLost();
                    break;
                case SDL_WINDOWEVENT:
                    // An event without a window number is let through.
                    if (e.window.windowID && e.window.windowID != SDL_GetWindowID(window->frame))
                        break;  // the last word of an earlier one
                    if (e.window.event == SDL_WINDOWEVENT_MINIMIZED || e.window.event == SDL_WINDOWEVENT_HIDDEN) activate(false);
                    if (e.window.event == SDL_WINDOWEVENT_RESTORED || e.window.event == SDL_WINDOWEVENT_SHOWN) activate(true);
                    break;
                case SDL_MOUSEBUTTONDOWN:
                case SDL_MOUSEBUTTONUP:
                    // The left button plays the part of a finger; other buttons do nothing.
                    if (e.button.button == SDL_BUTTON_LEFT)
                        screen->touch(e.type == SDL_MOUSEBUTTONDOWN ? Touch::began : Touch::ended,
                                      onStage(e.button.x, e.button.y));
                    break;
                case SDL_MOUSEMOTION: {
                    // The place is kept for the wheel, which is turned where the mouse was last
                    // seen.
                    auto at = window->mouse = onStage(e.motion.x, e.motion.y);
                    // With the button held this is a drag, and the cursor stays as it is.
                    if (e.motion.state & SDL_BUTTON_LMASK) {
                        screen->touch(Touch::moved, at);
                        break;
                    }
                    bool hand = false;
                    // What is hit may be just a part, such as the label of a button, so its
                    // parents are asked too.
                    for (auto* o = screen->hit(at); o; o = o->parent())
                        hand |= o->pressable;
                    setCursor(hand);
                    break;
                }
                case SDL_MOUSEWHEEL:
                    // SDL counts turns away from the user as positive, so the sign is turned
                    // round. Sideways turns count only when there is no upward or downward one.
                    if (int notches = e.wheel.y ? -e.wheel.y : e.wheel.x) screen->turnWheel(window->mouse, notches);
                    break;
                case SDL_KEYDOWN:
                    keyPressed(e.key.keysym.sym, e.key.keysym.mod);
                    break;
                case SDL_TEXTINPUT:
                    if (auto* input = TextInput::withFocus()) input->typed(e.text.text);
                    break;
                case SDL_TEXTEDITING:
                    if (auto* input = TextInput::withFocus()) input->composing(e.edit.text);
                    break;
            }
        });
}

// A key goes to an open alert first, if it means back, then to the input with focus if it is
// Escape, then to the listeners, and last to the input. Each of the first two keeps the key from
// those after it.
void Application::keyPressed(int systemKey, int modifiers) {
    Key key{codeOf(systemKey), (modifiers & KMOD_CTRL) != 0, (modifiers & KMOD_SHIFT) != 0};
    auto& system = instance<System>();
    if (key.code == Key::back && !system.alerts.empty()) return system.dismissAlert();

    // Escape leaves the input, not the screen.
    auto* input = TextInput::withFocus();
    // Compares the system's key, since codeOf gives Escape and the phone's back key the same code.
    if (input && systemKey == SDLK_ESCAPE) return input->setFocus(false);
    // The key is passed by reference: a listener that sets handled keeps it from the input.
    onKeyDown.raise(key);
    if (input && !key.handled) input->key(key.code, key.ctrl, key.shift);
}

void Application::keepAwake(bool v) { v ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); }
void Application::setCursor(bool hand) {
    // The mouse calls this with almost every move, so an unchanged cursor is left alone.
    if (!window || std::exchange(window->showsHand, hand) == hand) return;
    // Made on first use and then kept until the window ends, which frees it.
    if (!window->hand) window->hand = SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND);
    SDL_SetCursor(hand ? window->hand : SDL_GetDefaultCursor());
}
