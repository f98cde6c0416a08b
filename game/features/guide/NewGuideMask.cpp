/*
 * Lays four dimming strips above, left, right and below the hole, and a rim that reaches 14 units
 * beyond it.
 */
#include "game/features/guide/NewGuideMask.h"

void NewGuideMask::setMaskRect(Box hole) {
    constexpr double rimReach = 14;
    auto lay = [](DisplayObject& part, Box box) {
        part.visible = !box.empty();
        if (!part.visible) return;
        part.setPlace(box.x, box.y);
        part.setSize(box.w, box.h);
    };
    const double width = std::ceil(constants().wholeScreen().w);
    const double height = std::ceil(constants().wholeScreen().h);
    // Whole units let neighbouring strips meet at exact edges.
    hole = {std::trunc(hole.x), std::trunc(hole.y), std::trunc(hole.w), std::trunc(hole.h)};

    // An empty hole at 0, 0 leaves the first three strips empty and hidden, and the fourth covers
    // the screen.
    lay(*mask1, {0, 0, width, hole.y});
    lay(*mask2, {0, hole.y, hole.x, hole.h});
    lay(*mask3, {hole.right(), hole.y, width - hole.right(), hole.h});
    lay(*mask4, {0, hole.bottom(), width, height - hole.bottom()});
    lay(*rim, hole.empty() ? Box{} : Box{hole.x - rimReach, hole.y - rimReach, hole.w + 2 * rimReach, hole.h + 2 * rimReach});
}
