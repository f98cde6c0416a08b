/*
 * Gives display objects their life on the stage: entering, clicks, leaving, and the tweens that
 * open and close them. `Clickable` listens for being added and removed; on entering it calls
 * `addListenerHandler` and then `show`, on leaving it unmaps the listeners and then calls `hide`.
 * `View` adds its observers after the first and takes them away after the second. The size tweens
 * share `isViewTweening` and the stored full size, and end in `opened` or in `closed`, which
 * disposes of the view.
 */
#include "game/framework/View.h"
#include "game/framework/CodeError.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/framework/TouchProxy.h"

void Clickable::construct() {
    Sprite::construct();
    listen(Event::added, {this, &Clickable::enter});
    listen(Event::removed, {this, &Clickable::removeToStageHandler});
    listen(Event::touch, {this, &Clickable::touched});
    init();
}
void Clickable::enter() {
    // Stays false when an exception leaves `addToStageHandler`, which marks an object that has
    // entered only in part.
    whole = false;
    addToStageHandler();
    whole = true;
}
void Clickable::addToStageHandler() {
    addListenerHandler();
    show();
}
void Clickable::removeToStageHandler() {
    eventMap.unmapListeners();
    // Whatever goes wrong in here, the screen must still leave, and its mask with it.
    Turn::run("its exit", this, [this] { hide(); });
}
void Clickable::dispose() {
    if (disposed()) return;
    Turn turn;
    Sprite::dispose();
    _clickHandler.removeAll();
    removeToStageHandler();
}
void Clickable::closeView(bool dispose) {
    if (dispose)
        this->dispose();
    else
        removeFromParent();
}

void Clickable::setTouchState(DisplayObject& object, bool enable) {
    // The same value goes to the whole tree below, so a child that had been disabled by itself
    // becomes touchable again with the rest.
    object.touchable = enable;
    if (auto* sprite = dynamic_cast<Sprite*>(&object))
        for (int i = sprite->count(); i-- > 0;)
            setTouchState(sprite->at(i), enable);
}
void Clickable::touched(Event& event) {
    auto touch = event.data.as<Ref<Touch>>();
    if (_clickHandler.empty() || (click_target && touch->target.get() != click_target.get())) return;
    if (!touch->canTap()) {
        _isDown = false;
    } else if (touch->phase == Touch::began) {
        _isDown = true;
    } else if (touch->phase == Touch::moved) {
        // Once the finger has strayed, the press stays void even if it comes back, until another
        // touch begins.
        _isDown = _isDown && !strayed(touch->at, *this);
    } else if (std::exchange(_isDown, false)) {
        _clickHandler.raise(*this);
    }
}

void Clickable::addTips(std::string_view id) { services().onTip.raise(id); }
void Clickable::addTips(int code, ReplyTips tips) { addTips(code, tips, codeErrorTip(code)); }
void Clickable::addTips(int code, ReplyTips tips, std::string_view otherwise) {
    auto tip = replyTip(code, tips, otherwise);
    if (!tip.empty()) addTips(tip);
}
void Clickable::sendMessage(Ref<Record> request) { services().onRequest.raise(std::move(request)); }
void Clickable::playSound(std::string_view id, bool stopSame, double volume, int repetitions, double panning) {
    Turn::run("sound", [&] { instance<SoundManager>().playSound(id, stopSame, volume, repetitions, panning); });
}

void View::addToStageHandler() {
    Clickable::addToStageHandler();
    initObserver();
}
void View::removeToStageHandler() {
    Clickable::removeToStageHandler();
    removeObserver();
}
void View::removeObserver() {
    // The list is emptied before the loop, so a second call, as on leaving and then disposing,
    // finds nothing left to remove.
    for (auto& [command, observer] : std::exchange(observed, {}))
        instance<Facade>().removeObserver(command, observer);
}
void View::dispose() {
    if (disposed()) return;
    juggler().remove(this);
    Clickable::dispose();
}
void View::getTop() {
    if (parent()) parent()->add(this);
}

// Reads the present x as an offset: a width of 200 on a screen of 1000, with x at 10 and a scale
// of 1, gives 405. A second call would take that 405 for the offset, so x has to be set anew
// before it.
void View::setToXCenter() { setX((constants().FullScreenWidth - width() + x() * constants().scale) * 0.5); }
void View::setToYCenter() { setY((constants().FullScreenHeight - height() + y() * constants().scale) * 0.5); }
void View::setToBottomCenter() {
    setX((constants().FullScreenWidth - width()) * 0.5);
    setY(constants().FullScreenHeight - height() - changePosition(30));
}
void View::setToCenter(int x, int y) {
    setX((constants().FullScreenWidth - width() + x * constants().scale) * 0.5);
    setY((constants().FullScreenHeight - height() + y * constants().scale) * 0.5);
}
double View::changePosition(int value, bool toPixels) { return toPixels ? value * constants().scale : value / constants().scale; }

Tween& View::sizeTween(double seconds, double width, double height) {
    touchable = false;
    isViewTweening = true;
    auto keepCentred = [this] { setToCenter(); };
    return juggler().tween(this, seconds).to(property::width, width).to(property::height, height).each({this, keepCentred});
}
void View::endSizeTween() {
    isViewTweening = false;
    touchable = true;
    setSize(fullWidth, fullHeight);
}
void View::easingIn() {
    // A tween under way rules out another start, since its momentary size would be stored as the
    // full one. The same holds for `easingOut`.
    if (!enableTween || isViewTweening || width() == 0 || height() == 0) return;
    fullWidth = width();
    fullHeight = height();
    setSize(0.8 * fullHeight, 0.8 * fullHeight);  // a square that unfolds
    sizeTween(0.3, fullWidth, fullHeight).ease(transition).then({this, &View::opened});
}
void View::endEasingIn() {
    if (!isViewTweening) return;
    // Removed first, or the tween would go on and call `opened` a second time.
    juggler().removeTweens(this);
    opened();
    // Centred again because `opened` has just put back the full size.
    setToCenter();
}
void View::opened() {
    endSizeTween();
    openTweenComplete();
}
void View::easingOut() {
    if (isViewTweening) return;
    fullWidth = width();
    fullHeight = height();
    sizeTween(0.2, 0.2 * fullWidth, 0.2 * fullHeight).then({this, &View::closed});
}
void View::closed() {
    endSizeTween();
    closeTweenComplete();
    // Comes last, so that `closeTweenComplete` still meets a view that this method has not yet
    // disposed of.
    dispose();
}
