#pragma once
#include "game/features/activities/ActivityPage.h"
#include "game/player/Message.h"
#include "game/protocol/Activities.h"
#include "game/tables/Activities.h"

// The eight prizes of the first purchase. Its one button leads to the diamonds, and claims the prizes once some were bought.
class ActivityFirstPay : public ActivityPage {
public:
    CONTROL(banner, image("ui_activities_banner_first").at(12, 12).untouchable());
    CONTROL(txt_title, headline(getLangue("activity_firstTitle")));
    CONTROL(txt_promise, promise(getLangue("activity_firstPromise")));
    CONTROL(Recharge, Kit::mainButton(getLangue("Recharge"), Kit::wide).at(252, 406).hidden());

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { Message::sendMessage(create<CFirstPayStart>()); }

private:
    void addPrize(const FirstPay& row);
    void onRecharge();
    void vipChanged();
    void showState(Ref<SFirstPayStart> reply);
    void claimed(Ref<SFirstPayPrize> reply);

    bool isReceive = false;  // the button claims
};
