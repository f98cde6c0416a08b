/*
 * Fills a row of the mail list and keeps its read stamp up to date. setData draws the mail, and
 * setSelected marks it as read on the shared MailData, so the state outlasts the row that shows
 * it.
 */
#include "game/features/mail/EmailRenderItem.h"
#include <fmt/format.h>
#include <cmath>

std::string EmailRenderItem::senderOf(const MailData& mail) {
    return mail.isSystem() ? Langue::getLangue("systemMrg") : mail.from;
}

// Days and hours are rounded down, minutes up: 90000 seconds are told as 1 day, 7000 as 1 hour,
// and a single second as 1 minute, so a mail with time left never shows 0.
std::string EmailRenderItem::timeLeft(int seconds) {
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    auto told = [](int count, const char* unit) {
        return fmt::format("{}{}{}", Langue::getLangue("lave"), count, Langue::getLangue(unit));
    };
    if (seconds >= day) return told(seconds / day, "laveDay");
    if (seconds >= hour) return told(seconds / hour, "laveHours");
    return told(int(std::ceil(double(seconds) / minute)), "laveMinutes");
}

void EmailRenderItem::setData(const Value& item) {
    Row::setData(item);
    auto* mail = item.object<MailData>();
    if (!mail) return;
    txt_name->setText(senderOf(*mail));
    txt_name->setColour(mail->isSystem() ? Ink::highlight : Ink::value);
    txt_opening->setText(mail->content);
    txt_time->setText(timeLeft(mail->lastTime()));
    if (mail->items.empty())
        box->showLetter();
    else
        box->showItem(*mail->items.front());
    showStamp(*mail);
}

void EmailRenderItem::setSelected(bool selected) {
    tag_selected->visible = selected;
    tag_normal->visible = !selected;
    auto* mail = data().object<MailData>();
    // Only the first selection of an unread mail reports it; selecting it again changes just the
    // look.
    if (selected && mail && !mail->isRead) {
        mail->isRead = true;
        instance<MailMessage>().updateNotice(mail->id);
        showStamp(*mail);
    }
    Row::setSelected(selected);
}

void EmailRenderItem::showStamp(const MailData& mail) {
    read->visible = mail.isRead;
    newMail->visible = !mail.isRead;
}
