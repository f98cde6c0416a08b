/*
 * Clears the player's notice flag when the board is set up, requests the notices on showing and
 * puts the answer into one text.
 */
#include "game/features/mail/NoticeDlg.h"
#include "game/player/GameMgr.h"

CLASS(NoticeDlg)

void NoticeDlg::init() {
    clickBackroundClose();
    player().hasNotice = false;
    dispatch(EventType::UPDATE_NOTICE);
}
void NoticeDlg::addListenerHandler() {
    NoticeDlgBase::addListenerHandler();
    addViewListener(btn_close, Event::triggered, &NoticeDlg::oncancelBtn);
    addServerListener(&NoticeDlg::listed);
}
void NoticeDlg::show() { Message::sendMessage(create<CNotice>()); }

void NoticeDlg::listed(Ref<SNotice> reply) {
    // Messages are joined with nothing between them; no notices give an empty text.
    std::string all;
    for (auto& notice : reply->notice)
        all += notice->msg;
    info->setText(all);
}
