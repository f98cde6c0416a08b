#pragma once
#include "game/features/activities/ActivityPage.h"
#include "game/protocol/Activities.h"
#include "game/widgets/InputField.h"

// Redeems a gift code.
class ActivityCodeView : public ActivityPage {
public:
    CONTROL(banner, image("ui_activities_banner_code").at(12, 12).untouchable());
    CONTROL(txt_title, headline(getLangue("activity_codeTitle")));
    CONTROL(txt_promise, promise(getLangue("activity_codePromise")));
    CONTROL(txt_ask, label(22, Ink::value).at(40, 186).size(599, 36).bold().text(getLangue("activity_codeAsk")));
    CONTROL(inputFrame, Kit::field(420).at(130, 236));
    CONTROL(txt_input, Kit::fieldInput(420).at(142, 237));
    CONTROL(txt_rule, label(18, Ink::label).at(40, 304).size(599, 30).text(getLangue("activity_codeRule")));
    CONTROL(btn_ok, Kit::mainButton(getLangue("signRewardReceiveButton"), Kit::wide).at(252, 406));

protected:
    void addListenerHandler() override;

private:
    void redeem();
    void redeemed(Ref<SActivateKey> reply);
};
