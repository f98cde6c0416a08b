/*
 * Rocks the target with a chain of short tweens: a phase places it, tilts it and names the
 * following phase as what comes next. The four phases repeat until stop() is called or the target
 * is gone.
 */
#include "game/widgets/RockTween.h"
#include "engine/display/Juggler.h"

RockTween::RockTween(DisplayObject& target, bool start) : target(&target), home{target.x(), target.y()}, startsAtOnce(start) {}

void RockTween::construct() {
    if (startsAtOnce) rightRotation();
}
void RockTween::rock(int phase) {
    constexpr double tilts[] = {-0.03, 0, 0.03, 0};
    constexpr double phaseSeconds = 0.08;
    if (!target) return;
    // A tilted phase sits one pixel up and left of home, a level one at home. The place is counted
    // from home, so the shifts cannot add up.
    double lift = tilts[phase] == 0 ? 0 : 1;
    target->setPlace(home.x - lift, home.y - lift);
    int next = (phase + 1) % int(std::size(tilts));
    Callback<> goOn{this, [this, next] { rock(next); }};
    juggler().tween(target.get(), phaseSeconds).to(property::rotation, tilts[phase]).then(goOn);
}
void RockTween::stop() {
    if (!target) return;
    juggler().removeTweens(target.get());
    target->setRotation(0);
    target->setPlace(home.x, home.y);
}
