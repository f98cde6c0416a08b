/*
 * Keeps one chat host in the chat layer and swaps its content between the mini box and the full
 * panel. The views ask for the swap by executing the two switch functions that construct()
 * registers. The host goes away when a dialog opens or the account is left; open() then builds a
 * new one, or shows the one that is still there. The panel consults the host's timer before it
 * sends a line to the world.
 */
#include "game/features/chat/QorChatControllerComponent.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/chat/QorChatMaxComponent.h"
#include "game/features/chat/QorChatMiniComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"

QorChatControllerComponent* QorChatControllerComponent::current() {
    return dynamic_cast<QorChatControllerComponent*>(session().layerChat->child("chat"));
}
void QorChatControllerComponent::open() {
    if (auto* host = current()) {
        host->visible = true;
        return;
    }
    session().layerChat->add(create<QorChatControllerComponent>());
    disparkControl().addDisparkHandler(Feature::chat);
}
void QorChatControllerComponent::close() {
    if (auto* host = current()) host->dispose();
}

void QorChatControllerComponent::construct() {
    constexpr int second = 1000;
    // current() finds the host by this name.
    name = "chat";
    pause = player().chatTime;
    // Ticks once a second, `pause` times. With a pause of 30 and 12 ticks counted, getInterval()
    // gives 18.
    timer = create<Timer>(second, pause);
    showMiniBox();
    QorFunctionManager::registerFunction(QorGlobalDef::MIN_SWITCHOVER_MAX, {this, &QorChatControllerComponent::showPanel});
    QorFunctionManager::registerFunction(QorGlobalDef::MAX_SWITCHOVER_MIN, {this, &QorChatControllerComponent::showMiniBox});
    dialogs().onOpening.add({this, &QorChatControllerComponent::dispose});
    services().accountLeft.add({this, &QorChatControllerComponent::dispose});
}
void QorChatControllerComponent::dispose() {
    // close(), an opening dialog and the logout can all lead here, so a repeated call must do
    // nothing.
    if (disposed()) return;
    timer->dispose();
    Sprite::dispose();
}
DisplayObject* QorChatControllerComponent::part(std::string_view viewName) { return child(viewName); }

void QorChatControllerComponent::showMiniBox() {
    replaceView(create<QorChatMiniComponent>(), "mini");
    visible = dialogs().isEmpty();  // else the city shows it when the last dialog has closed
}
void QorChatControllerComponent::showPanel() {
    if (child("panel")) return;
    replaceView(create<QorChatMaxComponent>(), "panel");
    visible = true;
}
void QorChatControllerComponent::replaceView(Ref<Sprite> by, const char* viewName) {
    if (view) {
        view->dispose();
        doubleTaps().screenChanged();
    }
    view = by;
    view->name = viewName;
    add(view);
}

void QorChatControllerComponent::resetTimer() {
    timer->reset();
    if (pause > 0) timer->start();  // a timer without repeats would never end
}
