#pragma once
#include <functional>
#include <vector>
#include "engine/controls/Key.h"
#include "engine/core/Timer.h"
#include "engine/display/Stage.h"

class Painter;

struct DeviceInfo {
    std::string system;             // "Linux", "Windows", "Android", …
    std::string manufacturer;       // tells of the kind: "Android", "iOS", every desktop "Windows"
    int width = 960, height = 640;  // of the full screen, in pixels
    double density = 96;
    bool debug = true;
};

// The window, the frame loop and what the system tells the app. Headless it steps frames as fast as asked, on a clock of its
// own, and draws only those of which somebody wants a picture.
class Application : public Object {
public:
    Application();
    ~Application() override;
    struct Options {
        int width = 960, height = 640;
        bool window = true;
        std::string title;
        bool preparesTextures = false;  // also without a window, where most are never drawn
    };
    void open(const Options& options);  // window, GPU, sound; sets the stage
    Ref<Stage> stage() const { return screen; }
    bool showsFrames() const { return window && options.window; }  // else only pictures are drawn
    const DeviceInfo& device() const { return info; }

    void setFrameRate(double perSecond) { rate = perSecond; }
    double frameRate() const { return rate; }
    void start();  // frames, juggler, tweens; "stopped" is true at once after stop
    void stop();
    bool stopped() const { return resting; }
    void run();  // until exit
    void exit();
    bool exiting() const { return leaving; }
    void step(double seconds);  // one frame by hand: sockets, timers, input, juggler, layout, drawing
    void paint();               // draws the stage as it is now, also without a window
    std::string picture();      // the stage as it is now, as a PNG
    Painter& painter();
    void keepAwake(bool v);
    void setCursor(bool hand);

    Signal<> onActivate, onDeactivate, onExiting;
    Signal<Key&> onKeyDown;

    void dispose() override;

private:
    struct Window;
    Window& shown();
    void serve();
    void handleEvents(int waitMilliseconds);
    void keyPressed(int systemKey, int modifiers);
    void frame(double seconds);
    Matrix view();  // from the stage to the window: all of it, as large as it can be
    void draw(bool inMotion);
    void activate(bool v);
    Options options;
    std::unique_ptr<Window> window;  // headless only from the first picture on
    Ref<Stage> screen;
    DeviceInfo info;
    double rate = 30;
    static constexpr int idleWait = 200;  // milliseconds from frame to frame of a window that nobody sees
    bool isIdle() const;
    bool resting = true, leaving = false, active = true;
};
inline Application& application() { return instance<Application>(); }
