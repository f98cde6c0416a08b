#pragma once
#include "game/framework/Dialog.h"

class SpriterClip;

// The base of the one full screen under the dialogs. `init` runs before its data is set, `show` after.
class BaseScene : public View, public GuideView {
public:
    virtual Value data() const { return {}; }
    virtual void setData(const Value&) {}
    virtual void renew() {}  // after a lost connection, when all has come anew: shows what it would show if it were entered now
    void showSwap();         // plays the clip of a change of scenes once; whoever wants it seen adds `swapAnimation` to a layer
    Ref<SpriterClip> swapAnimation;
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void dispose() override;  // leaves the layer first, as a normal exit

protected:
    virtual void guideBtnClick(Button&) {}  // the button that the guide pointed at was pressed
};

// Keeps the current scene. Changing is safe from inside the scene's own handlers and from inside another change.
class SceneMgr : public Object {
public:
    void init(Ref<Sprite> layer) { container = layer; }
    Ref<BaseScene> getCurScene() const { return current; }
    const Class* sceneClass = nullptr;          // last changed to
    bool isScene(std::string_view name) const;  // a subclass counts

    // Asking for the class last changed to changes nothing, its data included.
    Ref<BaseScene> changeScene(const Class& type, Value data = {});
    Ref<BaseScene> changeScene(std::string_view name, Value data = {});
    template <class T>
    Ref<T> changeScene(Value data = {}) {
        return static_cast<T*>(changeScene(Class::of<T>(), std::move(data)).get());
    }

    // A scene could not be built or shown. Who listens must offer the player a way on.
    Signal<const Class&, const Value&> onFailed;

private:
    Ref<BaseScene> failed(const Class& type, const Value& data);
    Ref<Sprite> container;
    Ref<BaseScene> current;
};
inline SceneMgr& scenes() { return instance<SceneMgr>(); }
