#include "game/features/goods/GoodsDialog.h"
#include "game/framework/DialogMgr.h"
#include "game/player/GameMessage.h"

GoodsDialog::GoodsDialog(double width) : FramedDialog(width, GoodsPanel::panelHeight) {}

void GoodsDialog::init() {
    enableTween = true;
    _closeButton = btn_close;
    clickBackroundClose();
}
void GoodsDialog::addListenerHandler() {
    FramedDialog::addListenerHandler();
    addContextListener(EventType::CHANGE_BATTLE, &GoodsDialog::enterStage);
}
void GoodsDialog::enterStage(Event& event) {
    // One that lies beneath hears the rows of the dialog above it too.
    if (dialogs().getTopDialog() == this) GameMessage::gotoTollgateData(event.data.whole(), WayBack::here());
}
