/*
 * Turns touches on a picture into a drag and passes the drag's start and end on as signals. The
 * data in carried goes along with each drag.
 */
#include "game/widgets/DragSource.h"

void DragSource::inits(Ref<Texture> v, bool dragable) {
    texture = v;
    if (picture) picture->removeFromParent();
    picture = create<Image>(texture);
    add(picture);
    if (!dragable) return;
    listen(Event::touch, {this, &DragSource::touched});
    listen("dragStart", {this, &DragSource::started});
    listen("dragComplete", {this, &DragSource::completed});
}
void DragSource::touched(Ref<Touch> touch) {
    if (touch->phase == Touch::ended) draggedAlready = false;
    // Only the first movement of a touch starts a drag; the flag is cleared when the touch ends.
    if (touch->phase != Touch::moved || std::exchange(draggedAlready, true)) return;
    auto avatar = create<Image>(texture);
    // The offset centres the copy on the finger: one 80 wide is shifted by -40.
    dragDrop().start(*this, touch, carried, avatar, {-avatar->width() / 2, -avatar->height() / 2});
}
void DragSource::silence() {
    onDragStart.removeAll();
    onDragComplete.removeAll();
    onChange.removeAll();
    unlistenAll();
}
void DragSource::remove() {
    silence();
    // A fresh object leaves the old data intact for a drag that still holds it, whereas dispose
    // empties it in place.
    carried = create<DragData>();
    removeFromParent();
}
void DragSource::dispose() {
    silence();
    carried->formats.clear();
    Clickable::dispose();
}
