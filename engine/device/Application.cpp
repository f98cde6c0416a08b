#include "engine/device/Application.h"
#include "engine/display/Juggler.h"

void Application::start() { resting = false; }
void Application::stop() { resting = true; }
void Application::exit() { leaving = true; }
void Application::open(const Options& options) { screen = create<Stage>(options.width, options.height); }
void Application::step(double seconds) { if (!resting) juggler().advanceTime(seconds); }
