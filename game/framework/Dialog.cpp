/*
 * Opens, fades and ends a window inside a layer. Closing just raises an event, which DialogMgr
 * answers by taking the dialog out and disposing of it. The buttons call back with the stored
 * parameter before they close. The rest keeps the dialog within reach on the stage and lets a
 * guide go on after an event.
 */
#include "game/framework/Dialog.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/Services.h"

void Dialog::addListenerHandler() {
    addViewListener(_closeButton, Event::triggered, &Dialog::oncancelBtn);
    addViewListener(_okButton, Event::triggered, &Dialog::onOkBtn);
}
void Dialog::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    _layer = container;
    // `isPop` compares the parent with `_layer`, which is therefore set first. A dialog that is
    // already there closes if it is on top, so opening it twice works as a switch.
    if (isPop()) {
        if (isTop(*this)) close();
    } else {
        _parameter = std::move(parameter);
        if (okFun) _okFunction = std::move(okFun);
        if (cancelFun) _cancelFunction = std::move(cancelFun);
        popUp(this);
    }
    playSound(playId());
}
void Dialog::close() { raise(Event::close); }
void Dialog::onOkBtn() {
    // Closing leads to `dispose`, which empties the callback, so it has to run before.
    _okFunction(_parameter);
    close();
}
void Dialog::oncancelBtn() {
    _cancelFunction(_parameter);
    dismiss();
}
void Dialog::dismiss() {
    if (enableTween)
        easingOut();
    else
        close();
}
void Dialog::clickBackroundClose(double alpha) {
    // DialogMgr puts the background in place before it calls `open`, so a veil made later than
    // that is missed by this opening.
    auto veil = create<CloseDlgBackground>(alpha);
    veil->addClickFun(this, &Dialog::dismiss);
    background = veil;
}
void Dialog::easingOut() {
    if (isViewTweening) return;
    doubleTaps().screenChanged();
    fullWidth = width();
    fullHeight = height();
    // The alpha is taken before the tween and put back after it. `hasFaded` has to be set before
    // `close`, as DialogMgr reads it while it ends the dialog.
    auto faded = [this, shown = alpha()] {
        endSizeTween();
        closeTweenComplete();
        setAlpha(shown);
        hasFaded = true;
        close();
    };
    sizeTween(0.2, 1.2 * fullWidth, 1.2 * fullHeight).to(property::alpha, 0).ease(ease::out).then({this, faded});
}

void Dialog::renew() { dialogs().openAgain(*this); }

bool Dialog::isPop() const { return _layer && parent() == _layer.get(); }
void Dialog::swapTop() {
    if (isPop()) _layer->add(this);
}
void Dialog::popUp(Ref<Dialog> popCon) {
    _layer->add(popCon);
    easingIn();
}
void Dialog::popBack(Dialog& popCon) {
    if (popCon.parent() == _layer.get()) popCon.removeFromParent();
}
bool Dialog::isTop(const Dialog& popCon) const {
    if (!_layer || popCon.parent() != _layer.get()) return true;
    return _layer->indexOf(popCon) == _layer->count() - 1;
}

static constexpr double leastOnScreen = 20;  // pixels of a dialog; a place that would leave less is ignored

void Dialog::setX(double v) {
    v = std::trunc(v);
    // With a width of 300, -280 is taken and -281 leaves the dialog where it was. On a stage 960
    // wide, 940 is the last place to the right.
    if (v + width() < leastOnScreen) return;
    if (!stage() || v <= stage()->stageWidth() - leastOnScreen) View::setX(v);
}
void Dialog::setY(double v) {
    v = std::trunc(v);
    if (v + height() < leastOnScreen) return;
    if (!stage() || v <= stage()->stageHeight() - leastOnScreen) View::setY(v);
}

void Dialog::addGuideEvent(Ref<Dispatcher> target, std::string_view type, std::function<void()> then) {
    if (!target) return;
    auto done = [this, then = std::move(then)] {
        if (then) then();
        gotoNext();
    };
    target->listen(type, {this, done}, true);
}
void Dialog::addGuideContextEvent(std::string_view type, std::function<void()> then) {
    addGuideEvent(&instance<ViewDispatcher>(), type, std::move(then));
}
void Dialog::gotoNext(double delay, bool isSendNext) {
    services().onWaitingOver.raise();
    if (isSendNext) guide().sendNextSeverStep();
    guide().gotoNext(delay);
}

void Dialog::dispose() {
    if (disposed()) return;
    _okFunction = {};
    _cancelFunction = {};
    View::dispose();
}

CloseDlgBackground::CloseDlgBackground(double alpha) {
    // The alpha goes to the quad and not to the veil itself: DialogMgr sets that of the veil to 0
    // or 1, and the dimming is kept.
    const Box screen = constants().wholeScreen();
    add(quad(screen.w, screen.h).alpha(alpha).it);
}
