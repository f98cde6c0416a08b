#pragma once
#include "engine/display/Sprite.h"
#include <functional>

// Objects above the screens, each with a veil beneath it when it is modal.
class PopUps : public Object {
public:
    void setRoot(Ref<Sprite> layer) { root = layer; }
    void add(Ref<DisplayObject> object, bool modal = true, bool centred = true, std::function<Ref<DisplayObject>()> veil = {});
    void remove(DisplayObject& object, bool dispose = true);
    void removeAll();                                   // each through its own disposal, once
    bool any() const;
    bool isTop(const DisplayObject& object) const;
    void centre(DisplayObject& object) const;           // on the stage, by its size at this moment
private:
    struct Shown { Ref<DisplayObject> object, veil; };
    Ref<Sprite> root;
    std::vector<Shown> shown;
};
inline PopUps& popUps() { return instance<PopUps>(); }
