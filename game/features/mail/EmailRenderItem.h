#pragma once
#include "game/features/mail/EmailReward.h"
#include "game/framework/Langue.h"
#include "game/player/MailMessage.h"

class EmailRenderItemBase : public Row {
public:
    CONTROL(tag_normal, image("ui_mail_envelope_1").at(4, 0));
    CONTROL(tag_selected, image("ui_mail_envelope_2").at(4, 0).hidden());
    CONTROL(box, make<EmailReward>().at(18, 11));
    CONTROL(txt_name, label(22, Ink::value).at(118, 13).size(138, 32).left().bold().shortened());
    CONTROL(txt_des1, label(17, Ink::label).at(118, 48).size(70, 24).left().text(Langue::getLangue("Mail_Sender")));
    CONTROL(txt_sender, label(17, Ink::value).at(186, 48).size(116, 24).left().shortened());
    CONTROL(txt_des2, label(17, Ink::label).at(118, 73).size(70, 24).left().text(Langue::getLangue("Time_left")));
    CONTROL(txt_time, label(17, Ink::value).at(186, 73).size(116, 24).left().fit());
    CONTROL(read, image("ui_button_mail_ read").at(250, 12));
    CONTROL(newMail, image("ui_button_mail_new").at(264, 6));
};

// A mail in the list. Selecting it counts as reading it.
class EmailRenderItem : public EmailRenderItemBase {
public:
    static std::string senderOf(const MailData& mail);
    static std::string timeLeft(int seconds);  // in its largest unit
    void setData(const Value& v) override;
    void setSelected(bool v) override;

private:
    void showStamp(const MailData& mail);
};
