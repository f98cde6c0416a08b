#pragma once
#include "engine/controls/DragDrop.h"
#include "game/framework/View.h"

// A picture that a finger drags away from its first movement on; what it carries lies in `data`, by format.
class DragSource : public Clickable {
public:
    explicit DragSource(Ref<Texture> texture = nullptr, bool dragable = true) {
        if (texture) inits(texture, dragable);
    }
    void inits(Ref<Texture> texture, bool dragable = true);
    Ref<DragData> data() const { return carried; }
    Signal<DragSource&, DragData&> onDragStart;
    Signal<DragSource&, DragData&, bool> onDragComplete;  // whether it was dropped on a target that took it
    Signal<DragSource&> onChange;
    void remove();  // nothing hears it any more, and it leaves the display
    void dispose() override;

protected:
    Ref<Texture> texture;
    Ref<Image> picture;

private:
    void touched(Ref<Touch> touch);
    void started(Ref<Drag> drag) { onDragStart.raise(*this, *drag->data); }
    void completed(Ref<Drag> drag) { onDragComplete.raise(*this, *drag->data, drag->dropped); }
    void silence();
    Ref<DragData> carried = create<DragData>();
    bool draggedAlready = false;  // by this touch
};
