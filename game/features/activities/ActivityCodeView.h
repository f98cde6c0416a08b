/*
 * Lays out the page on which a gift code is typed and redeemed: a banner with two lines, a voucher
 * picture, the input in its frame, a rule and one button. The tap guard stands before every
 * request, whether it came from the button or from the enter key.
 */
#pragma once
#include "game/features/activities/ActivityPage.h"
#include "game/protocol/Activities.h"
#include "game/widgets/InputField.h"
#include "game/widgets/TapGuard.h"

// Redeems a gift code.
class ActivityCodeView : public ActivityPage {
public:
    CONTROL(banner, image("ui_activities_banner_code").at(12, 12).untouchable());
    CONTROL(txt_title, headline(getLangue("activity_codeTitle")));
    CONTROL(txt_promise, promise(getLangue("activity_codePromise")));
    CONTROL(voucher, image("ui_activities_voucher").at(30, 158).untouchable());
    CONTROL(txt_ask, label(24, Ink::title).at(214, 192).size(400, 36).bold().text(getLangue("activity_codeAsk")));
    CONTROL(inputFrame, Kit::field(380).at(224, 240));
    // Set 12 to the right of the frame and 1 below its top; move both together.
    CONTROL(txt_input, Kit::fieldInput(380).at(236, 241));
    CONTROL(txt_rule, label(18, Ink::title).at(214, 308).size(400, 30).text(getLangue("activity_codeRule")));
    CONTROL(btn_ok, Kit::mainButton(getLangue("signRewardReceiveButton"), Kit::wide).at(252, 406));

protected:
    void addListenerHandler() override;

private:
    void redeem();
    void redeemed(Ref<SActivateKey> reply);
    TapGuard redeemTaps;  // the first tap empties the input, of which a second would complain
};
