#pragma once
#include "engine/controls/Layout.h"
#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/display/Juggler.h"
#include "game/framework/Constants.h"
#include "game/framework/EventMap.h"
#include "game/framework/EventType.h"
#include "game/framework/Facade.h"
#include "game/framework/Langue.h"
#include "game/framework/ReplyTips.h"

// A sprite with the life of a screen: its controls exist, then `init`; at each stage entry `addListenerHandler` and `show`;
// at each exit all that was mapped leaves, then `hide`, which also runs at disposal and so may run twice.
class Clickable : public Sprite {
public:
    static void setTouchState(DisplayObject& object, bool enable = false);  // with all descendants

    template <class F>
    void addClickFun(Object* owner, F callback, bool isOne = false) {
        _clickHandler.add({owner, callback}, isOne);
    }
    Weak<DisplayObject> click_target;  // set: only touches that hit exactly this object count as clicks
    bool isShow = false;               // for a subclass's own use

    virtual void openView() {}  // for a view that knows where to show itself
    void closeView(bool dispose = false);
    bool isWhole() const { return whole; }  // its last stage entry ran to the end, without an error
    void dispose() override;

    static std::string getLangue(std::string_view id) { return Langue::getLangue(id); }
    static void addTips(std::string_view id);                                        // a text id, or the text itself
    static void addTips(int code, ReplyTips tips, std::string_view otherwise = {});  // what a reply's code says, see `replyTip`
    static void playSound(std::string_view id, bool stopSame = false, double volume = 1, int repetitions = 1, double panning = 0);
    static void sendMessage(Ref<Record> request);  // without the waiting overlay, which `Message::sendMessage` shows
    static void dispatch(std::string_view event, Value data = {}) { ViewDispatcher::dispatch(event, std::move(data)); }

protected:
    void construct() override;
    virtual void init() {}
    virtual void addListenerHandler() {}  // what is mapped here leaves at the exit and comes back at the next entry
    virtual void show() {}
    virtual void hide() {}
    virtual void addToStageHandler();
    virtual void removeToStageHandler();

    template <class F>
    void addViewListener(Ref<Dispatcher> from, std::string_view event, F listener) {
        if (from) eventMap.mapListener(from, event, {this, listener});
    }
    template <class F>
    void removeViewListener(Ref<Dispatcher> from, std::string_view event, F listener) {
        if (from) eventMap.unmapListener(from, event, {this, listener});
    }
    template <class F>
    void addContextListener(std::string_view event, F listener) {
        addViewListener(bus(), event, listener);
    }
    template <class F>
    void removeContextListener(std::string_view event, F listener) {
        removeViewListener(bus(), event, listener);
    }
    // Hears the server record that is the method's parameter, after the handlers in `player/` have taken it in.
    template <class C, class R>
    void addServerListener(void (C::*listener)(Ref<R>)) {
        addContextListener(std::to_string(R::CMD), listener);
    }
    template <class F>
    void addServerListener(int command, F listener) {
        addContextListener(std::to_string(command), listener);
    }
    template <class F>
    int delayCall(F what, double seconds) {
        return juggler().call({this, what}, seconds);
    }

    EventMap eventMap;

private:
    static Ref<Dispatcher> bus() { return &instance<ViewDispatcher>(); }
    void enter();
    void touched(Event& event);
    Signal<Clickable&> _clickHandler;
    bool _isDown = false, whole = false;
};

// Observes server records while it is on the stage, places itself on the screen, opens and closes with tweens.
class View : public Clickable, public Animatable {
public:
    bool enableTween = false;
    bool isViewTweening = false;
    double (*transition)(double) = ease::outBack;  // of the opening

    void advanceTime(double) override {}
    void getTop();        // above all siblings
    void setToXCenter();  // in the screen's pixels, from the present x in design units
    void setToYCenter();
    void setToBottomCenter();
    virtual void setToCenter(int x = 0, int y = 0);
    static double changePosition(int value, bool toPixels = false);

    void easingIn();
    void endEasingIn();  // at once; nothing if it does not run
    virtual void easingOut();
    void dispose() override;

protected:
    void addToStageHandler() override;
    void removeToStageHandler() override;
    virtual void initObserver() {}  // the place for `observe`, after `show`

    // Hears the server record that is the method's parameter before the handlers in `player/`, which still know what was asked.
    template <class C, class R>
    void observe(void (C::*observer)(Ref<R>)) {
        observe(R::CMD, observer);
    }
    template <class F>
    void observe(int command, F observer) {
        instance<Facade>().addObserver(command, {this, observer});
        observed.emplace_back(command, RecordListener{this, observer});
    }
    virtual void openTweenComplete() {}
    virtual void closeTweenComplete() {}

    Tween& sizeTween(double seconds, double width, double height);  // centred at each step, untouchable until it ends
    void endSizeTween();
    double fullWidth = 0, fullHeight = 0;  // the size that a running tween began with or leads to

private:
    void opened();
    void closed();
    void removeObserver();
    std::vector<std::pair<int, RecordListener>> observed;
};
