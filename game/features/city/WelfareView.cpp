/*
 * Builds the cards of the welfare dialog, opens another dialog for the card that is tapped, and
 * keeps alert marks on four of them. The static questions read the player's state, and mark passes
 * each answer on to the card's mark. show asks the server for the VIP data, openTweenComplete sets
 * all four marks, and later events refresh one mark each. dispose clears the marks before the base
 * class is disposed.
 */
#include "game/features/city/WelfareView.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/player/AchievementData.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Vip.h"
#include "game/tables/ConfigData.h"

CLASS(WelfareView)

Made<Button> WelfareViewBase::smallCard(int column, std::string_view picture, std::string_view noteId) {
    // Columns lie 118 apart, so column 4 starts at 20 + 4 * 118 = 492. The picture is untouchable
    // so that it does not take the tap meant for the card.
    auto card = button("ui_welfare_card").at(20 + 118 * column, 52);
    card.it->add(image(picture).at(27, 16).untouchable());
    card.it->add(label(17, Ink::paperText).at(12, 102).size(96, 28).bold().fit().text(getLangue(noteId)));
    return card;
}
Made<Button> WelfareViewBase::wideCard(int column, std::string_view picture, std::string_view noteId) {
    auto card = button("ui_welfare_card_wide").at(20 + 295 * column, 204);
    card.it->add(image(picture).at(27, 22).untouchable());
    card.it->add(label(18, Ink::paperText).at(112, 20).size(172, 84).bold().left().text(getLangue(noteId)));
    return card;
}

// Both must hold: stars alone bring no mark before the stage in luckyGuide is reached.
bool WelfareView::luckyWaits() { return player().star > 0 && player().tollgateID >= configData().luckyGuide; }
bool WelfareView::signWaits() { return player().sign_reward == RewardState::claimable; }
// With id 1 there is no mark; with id 2 there is one as long as dayPrize is 0.
bool WelfareView::vipGiftWaits() { return player().vipData->id > 1 && player().vipData->dayPrize == 0; }

void WelfareView::init() {
    enableTween = !guide().isGuide;  // the guide measures its buttons at once
    clickBackroundClose();
}
void WelfareView::show() {
    sendMessage(create<CVipInfo>());  // whether today's gift waits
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
    // A card without a gate opens its dialog at once. The lambda holds its own copy of the entry,
    // because the array ends with this method.
    for (auto& entry : entries)
        addViewListener(entry.control, Event::triggered, [entry] {
            if (!entry.gate || disparkControl().isOpenHandler(*entry.gate)) dialogs().open(entry.dialog, entry.parameter);
        });
    // This event brings its answer along as the argument; the other three handlers read the
    // player's state again.
    addContextListener(EventType::NOTIFY_ACHIEVEMENT, &WelfareView::achievement);
    addContextListener(EventType::UPDATE_MONEY, &WelfareView::lucky);
    addContextListener(EventType::UPDATE_SIGN, &WelfareView::sign);
    addContextListener(EventType::UPDATE_VIP, &WelfareView::vip);
}

void WelfareView::mark(Button& card, bool waits) {
    constexpr Point onThePicture{90, 26};
    tag_dic.set(card, waits, onThePicture.x, onThePicture.y);
}
void WelfareView::openTweenComplete() {
    achievement(achievements().isReceive);
    lucky();
    sign();
    vip();
}
