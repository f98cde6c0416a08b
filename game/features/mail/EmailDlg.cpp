#include "game/features/mail/EmailDlg.h"
#include "game/features/mail/EmailRenderItem.h"
#include "game/player/DisparkControl.h"

CLASS(EmailDlg)

void EmailDlg::init() {
    clickBackroundClose();
    list_mail->setRows<EmailRenderItem>({.w = 322, .h = 115, .gapY = 8, .left = 5});
    list_mail->setPolicy(Scroller::off, Scroller::on);
    showSelected();
}
void EmailDlg::addListenerHandler() {
    EmailDlgBase::addListenerHandler();
    addViewListener(btn_get, Event::triggered, &EmailDlg::act);
    addViewListener(list_mail, Event::change, &EmailDlg::showSelected);
    addContextListener(EventType::MAIL_LIST, &EmailDlg::listed);
    addContextListener(EventType::MAIL_DELETED, &EmailDlg::selectNext);
}
void EmailDlg::close() {
    disparkControl().removeDisparkHandler(Feature::mail);
    EmailDlgBase::close();
}

void EmailDlg::listed(Event& event) {
    const double scrolled = list_mail->verticalPosition();
    list_mail->setData(event.data.list());
    list_mail->setVerticalPosition(scrolled);
    txt_noMail->visible = list_mail->length() == 0;
    showSelected();
}
void EmailDlg::selectNext() {
    const int next = std::min(actedOn, list_mail->length() - 1);
    list_mail->setSelectedIndex(next);
    list_mail->scrollToItem(next);
}

void EmailDlg::showSelected() {
    constexpr double aboveAttachments = 161, wholeSheet = 260;
    const auto* mail = selectedMail();
    const size_t attached = mail ? mail->items.size() : 0;
    const auto sender = mail ? EmailRenderItem::senderOf(*mail) : "";
    txt_name->setText(sender);
    txt_sender->setText(sender);
    setVisible({txt_des1, txt_des2, rule}, mail != nullptr);
    watermark->visible = !mail;
    txt_choose->visible = !mail && list_mail->length() > 0;
    txt_des->setHeight(attached ? aboveAttachments : wholeSheet);
    txt_des->setText(mail ? mail->content : "");

    grid->visible = attached > 0;
    for (size_t i = 0; auto& box : {goods1, goods2, goods3}) {
        box->visible = i < attached;
        if (box->visible) box->showItem(*mail->items[i]);
        ++i;
    }
    btn_get->setText(getLangue(attached ? "getGoods" : "delete"));
}

void EmailDlg::act() {
    const auto* mail = selectedMail();
    if (!mail) return addTips("Please_Select_Mail");
    actedOn = list_mail->selectedIndex();
    if (mail->items.empty())
        MailMessage::sendDeleteMail(mail->id);
    else
        MailMessage::sendGetMailItmes(mail->id);
}
