#pragma once
#include "game/features/mail/EmailReward.h"
#include "game/framework/Langue.h"
#include "game/player/MailMessage.h"

// The controls of a mail's row: its first attachment, the sender, the opening words and the time that is left.
class EmailRenderItemBase : public Row {
public:
    CONTROL(tag_normal, image("ui_mail_envelope_1").at(4, 0));
    CONTROL(tag_selected, image("ui_mail_envelope_2").at(4, 0).hidden());
    CONTROL(box, make<EmailReward>().at(18, 11));
    CONTROL(txt_name, label(22, Ink::value).at(118, 13).size(130, 32).left().bold().shortened());
    CONTROL(txt_opening, label(16, Ink::value).at(118, 47).size(186, 24).left().shortened());
    CONTROL(txt_des2, label(16, Ink::label).at(118, 74).size(66, 24).left().text(Langue::getLangue("Time_left")));
    CONTROL(txt_time, label(16, Ink::label).at(182, 74).size(116, 24).left().fit());
    CONTROL(read, image("ui_button_mail_ read").at(250, 12));
    CONTROL(newMail, image("ui_button_mail_new").at(264, 6));
};

// A mail in the list. Selecting it counts as reading it.
class EmailRenderItem : public EmailRenderItemBase {
public:
    static std::string senderOf(const MailData& mail);
    static std::string timeLeft(int seconds);  // in its largest unit
    void setData(const Value& item) override;
    void setSelected(bool selected) override;

private:
    void showStamp(const MailData& mail);
};
