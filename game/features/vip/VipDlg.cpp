/*
 * Shows the player's VIP progress above one of two pages, the charge list or the levels. `show`
 * picks the page and fills in the figures; later the money and VIP events refresh them through the
 * same two update methods, while `btn_look` flips the page.
 */
#include "game/features/vip/VipDlg.h"
#include <algorithm>
#include "engine/display/DoubleTaps.h"
#include "game/framework/Screen.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"

CLASS(VipDlg)

void VipDlg::init() {
    changeFontJ2f(*this);
    clickBackroundClose();
}

void VipDlg::addListenerHandler() {
    VipDlgBase::addListenerHandler();
    addViewListener(btn_look, Event::triggered, [this] { showPage(!chargeView->visible); });
    addContextListener(EventType::UPDATE_MONEY, &VipDlg::updateMoney);
    addContextListener(EventType::UPDATE_VIP, &VipDlg::updateVip);
}

void VipDlg::show() {
    // No parameter means the levels; a value other than `VipPage::levels` opens the charge list.
    showPage(!_parameter.none() && _parameter != Value(VipPage::levels));
    updateMoney();
    updateVip();
}

// The button names the page that its next tap shows.
void VipDlg::showPage(bool charge) {
    chargeView->visible = charge;
    vipInfoView->visible = !charge;
    doubleTaps().screenChanged();
    btn_look->setText(FontJFData::changeJtFont(getLangue(charge ? "look_vip" : "look_charge")));
}

void VipDlg::updateMoney() { txt_money->setText(amountText(player().diamond)); }

void VipDlg::updateVip() {
    constexpr double barWidth = 550;
    auto& own = *player().vipData;
    auto& levels = VipData::list();
    size_t nextLevel = size_t(own.id) + 1;
    // Level ids serve as indexes into the table. At the last level there is no next one: the word
    // and number for it vanish, the need reads "N/A" and both bars get width 0.
    Ref<VipData> next = nextLevel < levels.size() ? levels[nextLevel] : nullptr;
    int free = own.baseVip ? std::min(own.free, own.baseVip->free) : 0;
    // The share of the next level's diamonds, in bar widths: 300 of 1000 gives 300 * 550 / 1000 =
    // 165. Negative amounts count as 0.
    auto widthOf = [&](int diamonds) { return next && next->diamond > 0 ? std::max(0, diamonds) * barWidth / next->diamond : 0; };

    txt_vip->setText(std::to_string(own.id));
    txt_currlv->setText(std::to_string(own.id));
    nextWord->visible = bool(next);
    txt_nextlv->setText(next ? std::to_string(next->id) : "");
    txt_currMoney->setText(amountText(own.diamond));
    // Free diamonds count towards the next level too: 1000 - 300 - 50 leaves 650. The cast makes
    // the subtraction run in 64 bits.
    txt_needMoney->setText(next ? amountText(std::int64_t(next->diamond) - own.diamond - free) : "N/A");
    exp_curr->setWidth(std::min(widthOf(own.diamond), barWidth));
    exp_send->setWidth(widthOf(free));
    // Reads the first bar's width, so that must be set before. With the bar at 256 and 165 wide,
    // the free part begins at 421.
    exp_send->setX(exp_curr->x() + exp_curr->width());
}
