/*
 * Moves a sprite towards a target and keeps its layer sorted by y. `moveto` merely stores the
 * goal; the steps are made in `advanceTime`, which is called once the sprite has been added to a
 * parent and so has joined the juggler.
 */
#include "game/features/battle/MoveableEntity.h"
#include "game/framework/Constants.h"
#include "game/framework/ObjectUtil.h"
#include "game/framework/Vector2D.h"

void MoveableEntity::construct() {
    Sprite::construct();
    touchable = false;
    listen(Event::added, {this, &MoveableEntity::entered});
}
void MoveableEntity::entered() {
    juggler().add(this);
    sortSiblings();
}
void MoveableEntity::dispose() {
    _target = nullptr;
    juggler().remove(this);
    Sprite::dispose();
}

void MoveableEntity::moveto(Ref<DisplayObject> target, int gapx, int gapy) {
    _target = std::move(target);
    gap = {double(gapx), double(gapy)};
}
// Valid only while there is a target.
Point MoveableEntity::way() const { return {_target->x() + gap.x - x(), _target->y() + gap.y - y()}; }

// Steps are not rounded: however short they are, they add up.
void MoveableEntity::advanceTime(double seconds) {
    if (!isMove()) return;
    Vector2D left{way()};
    // A speed of 0.8 over 0.016 seconds gives 12.8 units at normal pace; at least 1 keeps slow
    // ones arriving.
    double step = std::max(1.0, speed * seconds * 1000 * constants().speed);
    if (left.length() <= step) return arrive();
    left.truncate(step);
    setPlace(x() + left.x, y() + left.y);
    passNeighbour();
}
void MoveableEntity::arrive() {
    setPlace(_target->x() + gap.x, _target->y() + gap.y);
    // Cleared before the signal, so that a listener can set the next target.
    _target = nullptr;
    sortSiblings();
    moveComplete.raise();
}

void MoveableEntity::sortSiblings() {
    if (parent()) ObjectUtil::sortY(*parent());
}
// One swap a step; the full sort is left to the arrival.
void MoveableEntity::passNeighbour() {
    auto* layer = parent();
    if (!layer) return;
    int place = layer->indexOf(*this);
    if (place > 0 && layer->at(place - 1).y() > y()) {
        layer->swap(place, place - 1);
    } else if (place + 1 < layer->count() && layer->at(place + 1).y() < y()) {
        layer->swap(place, place + 1);
    }
}
