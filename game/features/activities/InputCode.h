#pragma once
#include "game/protocol/Activities.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/InputField.h"

// Takes the invitation code of the friend who brought the player here. It stays open until one is accepted.
class InputCode : public WindowDialog {
public:
    InputCode() : WindowDialog(520, 290, getLangue("activity_inviteCode")) {}

    CONTROL(txt_ask, label(22, Ink::value).at(24, 62).size(472, 36).bold().text(getLangue("activity_bindAsk")));
    CONTROL(bgSkinImage, Kit::field(360).at(80, 116));
    CONTROL(inputCodeTxt, Kit::fieldInput(360).at(92, 117).set(&TextInput::keyboard, "number"));
    CONTROL(noButton, Kit::slateButton(getLangue("signRewardResignMsgCloseText")).at(80, 214));
    CONTROL(yesButton, Kit::mainButton(getLangue("noticeDlgClose")).at(290, 214));

    void renew() override {}  // keeps what was typed

protected:
    void init() override { enableTween = false; }
    void addListenerHandler() override;

private:
    void submit();
    void verified(Ref<SInviteVerify> reply);
};
