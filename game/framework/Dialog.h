#pragma once
#include "engine/core/Class.h"
#include "game/framework/Screen.h"
#include "game/framework/View.h"

using ParameterCallback = Callback<const Value&>;  // a method that takes the dialog's parameter, or nothing

// Finds a control of a screen by its path for the guides: "icon,btn_main".
struct GuideView {
    virtual ~GuideView() = default;
    virtual DisplayObject* getGuideDisplay(std::string_view name) = 0;  // null when there is none
    virtual void executeGuideFun(std::string_view) {}                   // a named step of the new-player guide
    virtual DisplayObject* getViewGuideDisplay(std::string_view) { return nullptr; }
    virtual void executeViewGuideFun(std::string_view) {}  // a named step of a stage's guide
};

// A window in the panel layer, opened and closed through DialogMgr.
class Dialog : public View, public GuideView {
public:
    bool isVisible = false;         // stays on the screen when another dialog opens above
    bool hasFaded = false;          // its closing tween is over: the player saw it leave when that began
    Ref<DisplayObject> background;  // lies under the dialog, over the whole stage, in place of the dark mask

    virtual void open(Ref<Sprite> container, Value parameter = {}, ParameterCallback okFun = {},
                      ParameterCallback cancelFun = {});
    virtual void close();  // asks DialogMgr to end it
    void easingOut() override;
    bool isPop() const;  // in its layer
    void swapTop();

    // A dialog in the layer of this one.
    void popUp(Ref<Dialog> popCon);          // puts it on top; the opening tween is this dialog's
    void popBack(Dialog& popCon);            // takes it out without ending it
    bool isTop(const Dialog& popCon) const;  // nothing of the layer covers it; also true for one that is elsewhere

    virtual bool isUrgent() const { return false; }  // stays above what opens later, as that may open by itself

    virtual Value backParam() const { return _parameter; }  // opens the same dialog in the same state again

    // After a lost connection, when all that the server tells has come anew: opens the same dialog in the same state again. One
    // that shows nothing of the server's, or what it has told once and for all, stays; a question is taken back.
    virtual void renew();

    void setX(double v) override;  // whole numbers; 20 pixels always stay on the screen
    void setY(double v) override;

    DisplayObject* getGuideDisplay(std::string_view name) override { return find(name); }
    void dispose() override;

protected:
    void addListenerHandler() override;  // subclasses call it first
    virtual void onOkBtn();
    virtual void oncancelBtn();
    void clickBackroundClose(double alpha = 0.5);  // dims what lies below, and a tap there closes the dialog
    virtual const char* playId() const { return "openFace"; }

    // Ends for the tweens of a subclass that opens and closes in a way of its own.
    virtual void showTweenComplete() {}
    virtual void hideTweenComplete() { raise(Event::close); }

    // Let a guide's step wait for a control or for the bus, and go on after a moment.
    void addGuideEvent(Ref<Dispatcher> target, std::string_view type, std::function<void()> then = {});
    void addGuideContextEvent(std::string_view type, std::function<void()> then = {});
    void gotoNext(double delay = 0, bool isSendNext = false);

    Ref<Button> _okButton, _closeButton;
    ParameterCallback _okFunction, _cancelFunction;
    Value _parameter;
    Weak<Sprite> _layer;

private:
    void dismiss();  // closes it, with the closing tween if it has one
};

// Lies under a dialog and closes it when it is tapped.
class CloseDlgBackground : public Clickable {
public:
    explicit CloseDlgBackground(double alpha);
};
