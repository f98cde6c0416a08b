#pragma once
#include "game/features/mail/EmailReward.h"
#include "game/player/MailMessage.h"
#include "game/widgets/FramedDialog.h"

// The controls of the mailbox: the list on the left, the letter with its attachments on the right.
class EmailDlgBase : public WindowDialog {
public:
    EmailDlgBase() : WindowDialog(780, 500, getLangue("Game_Mail")) {}
    CONTROL(well, Kit::well(332, 428).at(24, 48));
    CONTROL(list_mail, list(332, 420).at(24, 52));
    CONTROL(txt_noMail, Kit::emptyNote(getLangue("noMail"), 332, 420).at(24, 52));

    CONTROL(sheet, Kit::parchment(384, 364).at(372, 48));
    CONTROL(seal, image("ui_button_mail").at(386, 56).size(52, 52));
    CONTROL(txt_des2, label(20, Ink::paperText).at(444, 66).size(84, 32).left().text(getLangue("Mail_Sender")));
    CONTROL(txt_sender, label(22, Ink::paperValue).at(526, 66).size(212, 32).left().bold().shortened());
    CONTROL(rule, quad(348, 1.5, Ink::paperRule).at(390, 112));
    CONTROL(txt_des, make<ScrollText>(350, 161, TextFormat{.size = 20, .colour = Ink::paperText}).at(390, 126));
    CONTROL(watermark, image("ui_mail_watermark").at(484, 120).alpha(0.45));
    CONTROL(txt_choose, label(20, Ink::paperText).at(390, 276).size(348, 32).alpha(0.6).text(getLangue("Please_Select_Mail")));
    CONTROL(grid, image("ui_mail_grid").at(390, 300));
    CONTROL(goods1, make<EmailReward>().at(0, 305));
    CONTROL(goods2, make<EmailReward>().at(0, 305));
    CONTROL(goods3, make<EmailReward>().at(0, 305));
    CONTROL(btn_get, Kit::mainButton(getLangue("getGoods")).at(489, 424));
};

// The mailbox: the list of mails, and the selected one to read, to claim what it brings or to delete it.
class EmailDlg : public EmailDlgBase {
public:
    void close() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void openTweenComplete() override { MailMessage::sendMailList(); }

private:
    MailData* selectedMail() const { return list_mail->selectedItem().object<MailData>(); }
    void showSelected();
    void showAttachments(const MailData* mail);
    void listed(Event& event);
    void selectNext();
    void act();
    int openAt = 0;  // the row of the mail that is shown, or was shown last
};
