/*
 * Keeps one looping warning clip on a button while its mark is on, and disposes of it when the
 * mark is switched off or the whole set is cleared.
 */
#include "game/features/city/AlertMarks.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"

void AlertMarks::set(Sprite& button, bool on, double x, double y) {
    auto& mark = marks[&button];
    if (on == bool(mark)) return;
    if (!on) return std::exchange(mark, nullptr)->dispose();
    mark = animations().create("effect_warning", assetMgr());
    mark->name = "tag";
    mark->touchable = false;
    mark->playLooping("NewAnimation");
    mark->setPlace(x > 0 ? x : button.width() * 0.92, y > 0 ? y : button.height() * 0.2);
    button.add(mark);
}
void AlertMarks::clear() {
    // The map is emptied first, so a second call, as from the destructor, finds nothing left to
    // dispose of.
    for (auto& [button, mark] : std::exchange(marks, {}))
        if (mark) mark->dispose();
}
