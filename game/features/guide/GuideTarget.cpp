/*
 * Holds a display object weakly, with a box in its space, and works out anew at each call where
 * that box lies on the screen and whether a tap can get through to it.
 */
#include "game/features/guide/GuideTarget.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"

GuideTarget::GuideTarget(DisplayObject& object) : anchor(&object), box(object.content()) {
    if (typeid(object) != typeid(Quad) || !object.parent()) return;
    anchor = object.parent();
    // Measured before the quad is disposed; from then on the box moves with the parent.
    box = object.bounds(object.parent());
    object.dispose();
}

Box GuideTarget::wholeArea() const {
    double toDesign = 1 / constants().scale;
    return Matrix{.a = toDesign, .d = toDesign} * anchor->toStage() * box;
}
Box GuideTarget::area() const { return wholeArea().cut(constants().wholeScreen()); }

bool GuideTarget::isGone() const { return !anchor || anchor->disposed(); }

bool GuideTarget::canBeTapped() const {
    if (isGone() || !anchor->onStage()) return false;
    for (const DisplayObject* object = anchor.get(); object; object = object->parent()) {
        if (!object->visible || !object->touchable) return false;
    }
    // The uncut box counts: one 100 wide at x = -60 has its middle at -10 and is refused, though
    // 40 units still show.
    Box whole = wholeArea();
    return constants().wholeScreen().holds({whole.x + whole.w / 2, whole.y + whole.h / 2});
}

bool GuideTarget::isCovered() const {
    auto* top = dialogs().getTopDialog();
    return top && !isGone() && !anchor->inside(*top);
}

bool GuideTarget::takesTouchAt(Point p) const {
    if (!canBeTapped() || !area().holds(p)) return false;
    Point pixel{p.x * constants().scale, p.y * constants().scale};
    // The first layer that is hit decides, so a control lying over the target takes the touch away
    // from it.
    for (auto& layer : {session().layerChat, session().layerPanel, session().layerSence}) {
        if (auto* found = layer->hit(pixel)) return found->inside(*anchor);
    }
    return false;
}
