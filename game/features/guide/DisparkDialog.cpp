#include "game/features/guide/DisparkDialog.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/DisparkControl.h"
#include "game/widgets/RollTips.h"

CLASS(DisparkDialog)

void DisparkDialog::addListenerHandler() {
    Dialog::addListenerHandler();
    dialogs().onOpening.add({this, &DisparkDialog::covered});
}
void DisparkDialog::show() {
    if (disparkControl().disparkList.empty()) {
        delayCall(&DisparkDialog::close, 0);  // not while it is being opened
        return;
    }
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    instance<RollTips>().removeFromParent();  // it stands at the same place
    starTween();
    setToCenter();
}
void DisparkDialog::close() {
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    Dialog::close();
}

void DisparkDialog::starTween() {
    constexpr double aMoment = 0.2;
    if (!visible) {
        delayCall(&DisparkDialog::starTween, aMoment);
        return;
    }
    auto& waiting = disparkControl().disparkList;  // another check may have filled it anew meanwhile
    if (waiting.empty()) return close();
    auto row = waiting.front();
    waiting.pop_front();
    constexpr double rise = 30, seconds = 1.5;
    shown = create<DisparkRender>(row);
    shown->setAlpha(0);
    shown->setY(rise);
    add(shown);
    juggler().tween(shown.get(), seconds).to(property::y, 0).to(property::alpha, 1).then({this, &DisparkDialog::onTweenComplete});
    disparkControl().announced(*row);  // last: without a connection a message opens at once, and covers the banner
}
// The way back from a battle opens its dialogs right after the town has opened this one, and the server the calendar. The
// banner that they hide comes again when they are closed.
void DisparkDialog::covered() {
    if (!shown) return;
    disparkControl().unseen(shown->disparkData);
    std::exchange(shown, nullptr)->dispose();
    delayCall(&DisparkDialog::starTween, 0);
}
void DisparkDialog::onTweenComplete() {
    auto ended = std::exchange(shown, nullptr);
    disparkControl().addDisparkHandler(Feature(ended->disparkData->id));
    ended->dispose();
    starTween();
}
