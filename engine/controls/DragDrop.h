#pragma once
#include <map>
#include "engine/display/Stage.h"

// What a drag carries, by format name. The target may write into it, and the source reads it afterwards.
class DragData : public Object {
public:
    std::map<std::string, Value, std::less<>> formats;
    bool has(std::string_view format) const { return formats.contains(format); }
    Value get(std::string_view format) const;  // none when it is not there
    void set(std::string_view format, Value v) { formats.insert_or_assign(std::string(format), std::move(v)); }
};

// One drag at a time, from a running touch. Objects that want drops listen for "dragEnter", "dragMove", "dragExit" and
// "dragDrop" (data: the Drag) and accept in "dragEnter". The source hears "dragStart" and "dragComplete".
class Drag : public Object {
public:
    Weak<DisplayObject> source, target;  // the target: who accepted, while the finger is on it
    Ref<DragData> data;
    Ref<DisplayObject> avatar;
    Point at, offset;  // the finger on the stage; the avatar's place from it
    bool dropped = false;
};

class DragDrop : public Object {
public:
    // The avatar may be a shared or a living object: it hangs on the stage until the drag ends, and is never disposed.
    void start(DisplayObject& source, Ref<Touch> touch, Ref<DragData> data, Ref<DisplayObject> avatar = nullptr,
               Point offset = {});
    void accept(DisplayObject& target);  // from inside "dragEnter"
    void cancel();
    bool isDragging() const { return bool(running); }
    void dispose() override;

private:
    void touched(Ref<Touch> touch);
    void follow(Point at);
    void finish(bool dropped);
    Ref<Drag> running;
    Ref<Touch> finger;
    Weak<Stage> stage;
    Weak<DisplayObject> under;  // what the finger was on last
    bool touchable = true;      // the avatar, before and after
};
inline DragDrop& dragDrop() { return instance<DragDrop>(); }
