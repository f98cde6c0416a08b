/*
 * Runs the mailbox. Opening asks for the mails, the MAIL_LIST event brings them to listed, and a
 * selection makes showSelected draw the letter with its attachments. The one button claims or
 * deletes, depending on whether the mail has items, and MAIL_DELETED moves the selection on.
 * Between these steps openAt remembers the row that was shown last.
 */
#include "game/features/mail/EmailDlg.h"
#include <algorithm>
#include <array>
#include "engine/display/DoubleTaps.h"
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

// The letter that is being read stays open, as far as it was read.
void EmailDlg::listed(Event& event) {
    // Selection and reading position are noted before renewData replaces the rows they belong to.
    const Value letter = list_mail->selectedItem();
    const double readTo = txt_des->verticalPosition();
    list_mail->renewData(event.data.list());
    txt_noMail->visible = list_mail->length() == 0;
    const auto& mails = list_mail->data();
    const auto place = std::ranges::find(mails, letter);
    // Also the way out when no mail was selected; the sheet is then drawn afresh.
    if (place == mails.end()) return showSelected();
    list_mail->setSelectedIndex(int(place - mails.begin()));
    // Restored last, so that setting the letter's text again on selection cannot undo it.
    txt_des->setVerticalPosition(readTo);
}
void EmailDlg::selectNext() {
    // The row number stays, so the mail that moved up is opened next. With openAt 4 and four mails
    // left it becomes 3, the last one; an empty list gives -1, no selection.
    const int next = std::min(openAt, list_mail->length() - 1);
    list_mail->setSelectedIndex(next);
    list_mail->scrollToItem(next);
    doubleTaps().buttonChanged();
}

void EmailDlg::showSelected() {
    constexpr double aboveAttachments = 161, wholeSheet = 260;
    const auto* mail = selectedMail();
    const bool hasAttachments = mail && !mail->items.empty();
    // Left unchanged when nothing is selected, as selectNext needs the old row after a deletion.
    if (mail) openAt = list_mail->selectedIndex();
    txt_sender->setText(mail ? EmailRenderItem::senderOf(*mail) : "");
    setVisible({seal, txt_des2, rule}, mail != nullptr);
    watermark->visible = !mail;
    txt_choose->visible = !mail && list_mail->length() > 0;
    // The text begins at 126, so a height of 161 ends it at 287, just above the attachments at
    // 300.
    txt_des->setHeight(hasAttachments ? aboveAttachments : wholeSheet);
    txt_des->setText(mail ? mail->content : "");
    btn_get->setText(getLangue(hasAttachments ? "getGoods" : "delete"));
    // Also enabled when mails are listed but none is selected; act then asks the player to select
    // one.
    btn_get->setEnabled(list_mail->length() > 0);
    showAttachments(mail);
}

// The first three, side by side in the middle of their patch.
void EmailDlg::showAttachments(const MailData* mail) {
    constexpr double step = 110, gap = 20;
    const std::array boxes{goods1, goods2, goods3};
    const size_t shown = mail ? std::min(mail->items.size(), boxes.size()) : 0;
    // A step contains the gap, and the last box needs none: two boxes take 2 * 110 - 20 = 200, and
    // half of the remaining width goes to the left.
    const double left = grid->x() + (grid->width() - step * double(shown) + gap) / 2;
    grid->visible = shown > 0;
    for (size_t i = 0; i < boxes.size(); ++i) {
        boxes[i]->visible = i < shown;
        boxes[i]->setX(left + step * double(i));
        if (i < shown) boxes[i]->showItem(*mail->items[i]);
    }
}

// Makes the same distinction as the button's text in showSelected; the two must change together.
void EmailDlg::act() {
    const auto* mail = selectedMail();
    if (!mail) return addTips("Please_Select_Mail");
    if (mail->items.empty())
        MailMessage::sendDeleteMail(mail->id);
    else
        MailMessage::sendGetMailItmes(mail->id);
}
