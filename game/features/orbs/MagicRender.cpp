/*
 * Shows a bag cell and turns taps into select events. The tween is made once in construct; setData
 * stops it before each new state.
 */
#include "game/features/orbs/MagicRender.h"
#include <fmt/format.h>
#include "game/widgets/ScreenEffects.h"

void MagicRender::construct() {
    Row::construct();
    // Pivot and place move by the same amount, so the frame rocks about its centre.
    constexpr double middle = OrbFrame::side / 2;
    frame->setPivotX(middle);
    frame->setPivotY(middle);
    frame->setPlace(middle, middle);
    rocking = create<RockTween>(*frame, false);
}

void MagicRender::setData(const Value& item) {
    constexpr double tickedAlpha = 0.4;  // so that the tick stands out
    Row::setData(item);
    rocking->stop();
    auto* cell = item.object<GetMagicOrbs>();
    if (!cell) return;

    lock->visible = cell->gridLock && !cell->hasOrb();
    frame->visible = !lock->visible;
    frame->showOrb(cell->type, cell->level > 0 ? fmt::format("Lv {}", cell->level) : "");
    frame->setGlowing(cell->focus);
    tick->visible = cell->selected;
    frame->picture->setAlpha(cell->selected ? tickedAlpha : 1);
    if (cell->rock) rocking->rightRotation();
    // The exchange clears the flag in the cell itself, so drawing it again does not repeat the
    // effect.
    if (std::exchange(cell->animation, false)) playEffectOver(*frame->ground, *this, "effect_025");
}

// The list's selection is never taken, so that this runs for taps alone.
void MagicRender::setSelected(bool selected) {
    auto* cell = data().object<GetMagicOrbs>();
    if (selected && cell && (cell->hasOrb() || cell->gridLock)) owner->raise(select, data());
}
