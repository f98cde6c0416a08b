#include "game/features/city/WelfareView.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/player/AchievementData.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/tables/ConfigData.h"

CLASS(WelfareView)

bool WelfareView::luckyWaits() { return player().star > 0 && player().tollgateID >= configData().luckyGuide; }
bool WelfareView::signWaits() { return player().sign_reward == RewardState::claimable; }
bool WelfareView::vipGiftWaits() { return player().vipData->id > 1 && player().vipData->dayPrize == 0; }

void WelfareView::init() {
    enableTween = !guide().isGuide;  // the guide measures its buttons at once
    txt_title->setText(getLangue("Game_Welfare"));
    _closeButton = btn_close;
    clickBackroundClose();
}
void WelfareView::show() {
    setToCenter();
    disparkControl().addDisplay("welfare_lucky", btn_lucky);
    disparkControl().addDisparkHandler(Feature::luckyStar);
}
void WelfareView::dispose() {
    if (disposed()) return;
    tag_dic.clear();
    WelfareViewBase::dispose();
}

void WelfareView::addListenerHandler() {
    WelfareViewBase::addListenerHandler();
    struct Entry {
        Ref<Button> control;
        std::string_view dialog;
        Value parameter = {};
        std::optional<Feature> gate = {};
    };
    const Entry entries[] = {{btn_first, Screen::activities, Value::List{0}},
                             {btn_lucky, Screen::luckyStar, {}, Feature::luckyStar},
                             {btn_rank, Screen::ranks},
                             {btn_vip, Screen::vipGift},
                             {btn_month, Screen::vip, VipPage::charge},
                             {btn_sign, Screen::signIn},
                             {btn_reward, Screen::achievements}};
    for (auto& entry : entries)
        addViewListener(entry.control, Event::triggered, [entry] {
            if (!entry.gate || disparkControl().isOpenHandler(*entry.gate)) dialogs().open(entry.dialog, entry.parameter);
        });
    addContextListener(EventType::NOTIFY_ACHIEVEMENT, &WelfareView::achievement);
    addContextListener(EventType::UPDATE_MONEY, &WelfareView::lucky);
    addContextListener(EventType::UPDATE_SIGN, &WelfareView::sign);
    addContextListener(EventType::UPDATE_VIP, &WelfareView::vip);
}

void WelfareView::openTweenComplete() {
    achievement(achievements().isReceive);
    lucky();
    sign();
    vip();
}
