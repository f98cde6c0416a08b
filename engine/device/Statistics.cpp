/*
 * Shows a small panel of speed and load on the stage. The juggler drives advanceTime, which
 * gathers frames for at least half a second and then writes their average.
 */
#include "engine/device/Statistics.h"
#include <fmt/format.h>
#include "engine/device/Application.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "engine/display/Painter.h"

void Statistics::show(double scale) {
    if (!application().showsFrames()) return;
    auto shown = create<Statistics>(scale);
    application().stage()->add(shown);
    juggler().add(shown.get());
}
Statistics::Statistics(double scale) : lines(create<TextField>(46, 30, "", TextFormat{.size = 8})) {
    touchable = false;
    auto ground = create<Quad>(50, 30, 0);
    ground->setAlpha(0.5);
    lines->setX(4);
    lines->setAlign(Align::left);
    add(ground);
    add(lines);
    setScale(scale);
}
void Statistics::advanceTime(double seconds) {
    auto* stage = this->stage();
    if (!stage) return;
    // Adding it again brings it back above whatever was added since.
    if (stage->indexOf(*this) != stage->count() - 1) stage->add(this);
    setX(stage->stageWidth() - width());
    passed += seconds;
    ++frames;
    if (passed < 0.5) return;
    // 30 frames in 0.5 seconds give 60.0; the check above also keeps the divisor from being zero.
    lines->setText(
        fmt::format("FPS {:.1f}\nOBJ {}\nDRW {}", frames / passed, Object::living(), application().painter().work().batches));
    passed = frames = 0;
}
