/*
 * Fills the page of each VIP level and turns the pages. `init` hands the whole level table to the
 * list and scrolls to the player's level, and `VipRender::setData` turns one level into texts. The
 * arrows go through `turnPage`; `updatePageStatus` runs after `init`, after each turn and on
 * scroll events, to decide which arrows can be pressed.
 */
#include "game/features/vip/VipInfoView.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "game/player/GameMgr.h"

void VipRender::setData(const Value& v) {
    Row::setData(v);
    auto* level = v.object<VipData>();
    // A value without a level leaves the texts as they were.
    if (!level) return;
    auto words = Langue::getLangue;
    // The result is markup, so it belongs in `setHtml` and not in `setText`.
    auto stressed = [](double number) { return fmt::format("<b><font color='#B5350F'> {} </font></b>", toText(number)); };

    txt_vip->setText(fmt::format("VIP {} {}", level->id, words("vip_privileges")));
    txt_vipLevel1->setText(fmt::format("VIP {} {}{}", level->id, words("vip_Luxury"), words("Spree")));
    txt_best->setText(VipData::getRewardName(VipData::list_reward(level->reward)));
    txt_vipLevel2->setText(fmt::format("{} {}", words("vipday"), level->dayPrize));
    txt_day->setText(VipData::getRewardName(VipData::list_dayReward(std::max(level->dayPrize, 0))));
    // The table keeps speed in tenths: 15 becomes 1.5.
    txt_speed->setHtml(words("Accelerate_speed_fight") + stressed(level->speed_values / 10.0) + words("vip_Speeds"));
    txt_chat->setHtml(words("Chat_show_reduced") + stressed(level->chat) + words("vip_Second"));
    auto stamina = words("Fatigue_value") + stressed(level->tired_buy) + words("vip_Secondary");
    auto challenges = words("vip_Arena_Challenge") + stressed(level->jingji_buy) + words("vip_Secondary");
    txt_purchases->setHtml(words("vip_Daily") + words("You_can_buy") + stamina + "，" + challenges);
}

void VipInfoView::init() {
    auto& levels = VipData::list();
    list_vip->setRows<VipRender>({.order = Tiles::columns, .w = 658, .h = 246});
    list_vip->setPolicy(Scroller::on, Scroller::off);
    list_vip->setPaging(true);
    list_vip->setData(Value::List(levels.begin(), levels.end()));
    // The player's level is used as a page number, so the table has to run in level order from 0:
    // level 3 opens the fourth page.
    list_vip->scrollToPage(player().vip);
    // Comes before `updatePageStatus`, which reads the page index and count from the list.
    list_vip->validate();
    updatePageStatus();
}

void VipInfoView::addListenerHandler() {
    addViewListener(btn_left, Event::triggered, [this] { turnPage(-1); });
    addViewListener(btn_right, Event::triggered, [this] { turnPage(1); });
    addViewListener(list_vip, Event::scroll, &VipInfoView::updatePageStatus);
}

void VipInfoView::turnPage(int by) {
    constexpr double seconds = 0.3;
    // A tap while the list still moves is dropped, so turns do not pile up.
    if (list_vip->isScrolling()) return;
    list_vip->scrollToPage(list_vip->pageIndex() + by, seconds);
    updatePageStatus();
}

void VipInfoView::updatePageStatus() {
    btn_left->setEnabled(list_vip->pageIndex() > 0);
    // The index counts from 0. With 3 pages, index 2 gives 3 < 3, and the right arrow is off on
    // the last page.
    btn_right->setEnabled(list_vip->pageIndex() + 1 < list_vip->pageCount());
}
