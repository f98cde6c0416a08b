#pragma once
#include "engine/display/Stage.h"
#include <map>

// What a drag carries, by format name. The target may write into it, and the source reads it afterwards.
class DragData : public Object {
public:
    std::map<std::string, Value, std::less<>> formats;
    bool has(std::string_view format) const { return formats.contains(format); }
    Value get(std::string_view format) const;
};

// One drag at a time, from a running touch. Objects that want drops listen for "dragEnter", "dragMove", "dragExit" and
// "dragDrop" (data: the Drag) and accept in "dragEnter". The source hears "dragStart" and "dragComplete".
class Drag : public Object {
public:
    Weak<DisplayObject> source, target;
    Ref<DragData> data;
    Ref<DisplayObject> avatar;
    Point at, offset;                                   // the finger on the stage; the avatar's place from it
    bool dropped = false;
};

class DragDrop : public Object {
public:
    void start(DisplayObject& source, Ref<Touch> touch, Ref<DragData> data, Ref<DisplayObject> avatar = nullptr, Point offset = {});
    void accept(DisplayObject& target);                 // from inside "dragEnter"
    void cancel();
    bool isDragging() const { return bool(running); }
private:
    void touched(Event& event);
    void finish(bool dropped);
    Ref<Drag> running;
    Weak<DisplayObject> over;
    bool accepted = false;
};
inline DragDrop& dragDrop() { return instance<DragDrop>(); }
