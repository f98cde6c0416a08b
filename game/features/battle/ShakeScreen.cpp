/*
 * Moves the target through the offsets, one at most every 50 milliseconds and over again from the
 * first when they run out, until totalTime reaches delay; then y returns to 0 and the juggler lets
 * go.
 */
#include "game/features/battle/ShakeScreen.h"

void ShakeScreen::advanceTime(double seconds) {
    static constexpr int offsets[] = {-16, 16, -12, 12, -8, 8, -4, 4};
    constexpr int stepMilliseconds = 50;
    totalTime += seconds;
    if (totalTime * 1000 <= lastStep + stepMilliseconds) return;
    lastStep = int(totalTime * 1000);
    if (totalTime < delay) return target->setY(offsets[size_t(count++) % std::size(offsets)]);
    target->setY(0);
    juggler().remove(this);
}
