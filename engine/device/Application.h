#pragma once
#include "engine/device/Timer.h"
#include "engine/display/Stage.h"
#include <functional>
#include <vector>

struct Key {
    int code = 0;
    bool ctrl = false, shift = false;
    bool handled = false;                               // keeps the system from acting on it; later listeners still hear it
    enum { back = 16777238, exit = 16777237, menu = 16777234, search = 16777247, tab = 9, enter = 13 };
};

struct DeviceInfo {
    std::string system, manufacturer;                   // "Linux", "Windows", …
    int width = 960, height = 640;                      // of the full screen, in pixels
    double density = 96;
    bool debug = true;
};

// The window, the frame loop and what the system tells the app. Headless it steps frames as fast as asked.
class Application : public Object {
public:
    struct Options { int width = 960, height = 640; bool window = true; std::string title; };
    void open(const Options& options);                  // window, GPU, sound; sets the stage
    Ref<Stage> stage() const { return screen; }
    const DeviceInfo& device() const { return info; }

    void setFrameRate(double perSecond) { rate = perSecond; }
    double frameRate() const { return rate; }
    void start();                                       // frames, juggler, tweens; "stopped" is true at once after stop
    void stop();
    bool stopped() const { return resting; }
    void run();                                         // until exit
    void exit();
    bool exiting() const { return leaving; }
    void step(double seconds);                          // one frame by hand: input, sockets, timers, juggler, layout, drawing
    std::vector<std::uint8_t> picture();                // the last frame as a PNG
    void keepAwake(bool v);
    void setCursor(bool hand);

    Signal<> onActivate, onDeactivate, onExiting;
    Signal<Key&> onKeyDown;
    Signal<int, int> onResize;

private:
    void serve();
    void handleEvents();
    void frame(double seconds);
    Ref<Stage> screen;
    DeviceInfo info;
    double rate = 30;
    bool resting = true, leaving = false;
};
inline Application& application() { return instance<Application>(); }
