/*
 * Turns the movement of one finger into drag events. `start` listens to the stage, `touched`
 * passes each movement to `follow`, which finds the target, and `finish` ends the drag by drop or
 * cancel. Listeners may cancel or start another drag while they are called, so the code keeps its
 * own `Ref` to the drag and compares it with `running` afterwards.
 */
#include "engine/controls/DragDrop.h"

Value DragData::get(std::string_view format) const {
    auto at = formats.find(format);
    return at == formats.end() ? Value() : at->second;
}

void DragDrop::start(DisplayObject& source, Ref<Touch> touch, Ref<DragData> data, Ref<DisplayObject> avatar, Point offset) {
    // A drag still under way ends first, as cancelled, so its source hears "dragComplete" before
    // the new one begins.
    cancel();
    if (touch->phase == Touch::ended || !source.stage()) return;
    running = create<Drag>();
    running->source = &source;
    running->data = data;
    running->avatar = avatar;
    running->offset = offset;
    finger = touch;
    touch->taken = this;       // a list around the source scrolls no more
    touch->cancelled = false;  // a drop counts, even where a tap would not have
    stage = source.stage();
    stage->listen(Event::touch, {this, &DragDrop::touched});
    if (avatar) {
        touchable = std::exchange(avatar->touchable, false);  // the finger sees what lies below
        stage->add(avatar);
    }
    Ref<Drag> drag = running;
    source.raise("dragStart", drag);
    if (running == drag) follow(touch->at);
}
void DragDrop::accept(DisplayObject& target) {
    if (running) running->target = &target;
}
void DragDrop::cancel() {
    if (running) finish(false);
}

void DragDrop::touched(Ref<Touch> touch) {
    if (touch != finger) return;
    Ref<Drag> drag = running;
    // Comes before the end is looked at, so that the target is the one under the finger where it
    // was lifted.
    follow(touch->at);
    if (touch->phase != Touch::ended || running != drag) return;  // a target may have cancelled it
    bool dropped = drag->target && !drag->target->disposed() && !touch->cancelled;
    if (dropped) {
        drag->dropped = true;
        drag->target->raise("dragDrop", drag);
    }
    if (running == drag) finish(dropped);
}
void DragDrop::follow(Point at) {
    Ref<Drag> drag = running;
    drag->at = at;
    if (drag->avatar && drag->avatar->parent() == stage.get())
        drag->avatar->setPlace(at.x + drag->offset.x, at.y + drag->offset.y);
    auto* now = stage->hit(stage->stageToLocal(at));
    // Inside the accepted target, its children included, only "dragMove" is sent. Elsewhere
    // nothing happens until the object under the finger changes, so "dragEnter" is not repeated
    // with each movement.
    if (drag->target && now && now->inside(*drag->target)) return drag->target->raise("dragMove", drag);
    if (now == under.get()) return;
    under = now;
    if (drag->target) {
        Ref<DisplayObject> left = drag->target.get();
        // Cleared before the event, so that its listener already sees a drag without a target.
        drag->target = nullptr;
        left->raise("dragExit", drag);
    }
    // The chain of parents is held in advance, since a listener may take objects off the stage.
    // `accept` sets the target during "dragEnter", which ends the walk outwards.
    std::vector<Ref<DisplayObject>> way;
    for (auto* o = now; o; o = o->parent())
        way.emplace_back(o);
    for (auto& o : way) {  // the innermost that wants it
        o->raise("dragEnter", drag);
        if (drag->target || running != drag) return;
    }
}
void DragDrop::finish(bool dropped) {
    Turn turn;
    // `running` is emptied before any event goes out, so a listener of "dragComplete" can start
    // the next drag at once.
    Ref<Drag> drag = std::exchange(running, nullptr);
    finger = nullptr;
    under = nullptr;
    if (stage) stage->unlisten(Event::touch, {this, &DragDrop::touched});
    if (drag->avatar) {
        drag->avatar->touchable = touchable;
        if (stage && drag->avatar->parent() == stage.get()) stage->remove(*drag->avatar);  // else somebody took it in already
    }
    // After a drop the target has heard "dragDrop" instead.
    if (!dropped && drag->target) drag->target->raise("dragExit", drag);
    drag->dropped = dropped;
    if (drag->source) drag->source->raise("dragComplete", drag);
}
void DragDrop::dispose() {
    running = nullptr;
    finger = nullptr;
    Object::dispose();
}
