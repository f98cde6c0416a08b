#pragma once
#include <functional>
#include "engine/core/Animatable.h"
#include "engine/display/Sprite.h"

// Objects above the screens, each with a veil beneath it when it is modal. One that is disposed or taken away by others
// counts as closed at once, and its veil goes before the next drawing.
class PopUps : public Object, public Animatable {
public:
    void setRoot(Ref<Sprite> layer) { root = layer; }
    void add(Ref<DisplayObject> object, bool modal = true, bool centred = true, std::function<Ref<DisplayObject>()> veil = {});
    void remove(DisplayObject& object, bool dispose = true);
    void removeAll();  // each through its own disposal, once
    bool any() const;
    bool isTop(const DisplayObject& object) const;
    void centre(DisplayObject& object) const;  // on the stage, by its size at this moment
    void advanceTime(double) override { forgetClosed(); }
    void dispose() override;

private:
    struct Shown {
        Ref<DisplayObject> object, veil;
        bool open() const { return !object->disposed() && object->parent(); }
    };
    void forgetClosed();
    Ref<Sprite> root;
    std::vector<Shown> shown;
};
inline PopUps& popUps() { return instance<PopUps>(); }
