/*
 * Lays out the VIP window and declares the class that drives it. The base puts every control at a
 * fixed place: money and badge on the left, the progress bar and its figures on the right, and
 * below them a well where two pages share the same space. `VipDlg` shows one page at a time and
 * refreshes the texts. Which page is open is recorded only in the visibility of `chargeView`, and
 * `backParam` reads it from there.
 */
#pragma once
#include "game/features/vip/ChargeList.h"
#include "game/features/vip/VipInfoView.h"
#include "game/framework/FontJFData.h"
#include "game/widgets/FramedDialog.h"

class VipDlgBase : public WindowDialog {
public:
    VipDlgBase() : WindowDialog(864, 557, FontJFData::changeJtFont(getLangue("Vip_Recharge"))) {}

    CONTROL(moneyPlate, Kit::plate(181, 36).at(36, 48));
    CONTROL(moneyIcon, image("ui_gongyong_zuanshi").at(37, 49).size(34, 34).untouchable());
    CONTROL(txt_money, label(22, Ink::value).at(74, 48).size(128, 36).bold().fit());
    CONTROL(badge, image("ui_vip_badge").at(46, 84).untouchable());
    CONTROL(txt_vip, label(32, Ink::title).at(96, 168).size(60, 44).bold().outline(Ink::outline));
    CONTROL(badgeCaption, label(18, Ink::label).at(36, 220).size(181, 28).bold().text(getLangue("vip_yourLevel")));

    CONTROL(barWell, Kit::well(595, 124).at(233, 48));
    CONTROL(currWord, image("ui_wenzi_vip_ziti").at(251, 68).untouchable());
    CONTROL(txt_currlv, label(32, Ink::highlight).at(318, 62).size(56, 46).bold().left());
    CONTROL(nextWord, image("ui_wenzi_vip_ziti").at(706, 68).untouchable());
    CONTROL(txt_nextlv, label(32, Ink::highlight).at(773, 62).size(50, 46).bold().left());
    // The trough is the full length of the bar. `updateVip` has the same 550 as its `barWidth`, so
    // the two have to change together.
    CONTROL(trough, quad(550, 24, 0x051025).at(256, 121));
    // Both fills start with no width. `updateVip` sizes them, and moves the second to where the
    // first ends.
    CONTROL(exp_curr, nineSlice("ui_gongyong_9gongge_vip_tiao1", {11, 6, 22, 12}).at(256, 121).size(0, 24));
    CONTROL(exp_send, nineSlice("ui_gongyong_9gongge_vip_tiao2", {11, 6, 22, 12}).at(256, 121).size(0, 24));
    // Reaches past the trough by 5 on the left and 4 on the right: 251 + 559 = 810 against 256 +
    // 550 = 806.
    CONTROL(barFrame, nineSlice("ui_gongyong_9gongge_vip_tiao", {21, 9, 41, 17}).at(251, 116).size(559, 34));

    CONTROL(txt_des1, label(20, Ink::label).at(237, 198).size(84, 34).bold().left().text(getLangue("Vip_Current_top")));
    CONTROL(currIcon, image("ui_gongyong_zuanshi").at(304, 200).size(30, 30).untouchable());
    CONTROL(txt_currMoney, label(24, Ink::value).at(338, 196).size(92, 36).bold().left().fit());
    CONTROL(txt_des2, label(20, Ink::label).at(426, 198).size(112, 34).bold().right().text(getLangue("Vip_Upgrade_recharge")));
    CONTROL(needIcon, image("ui_gongyong_zuanshi").at(544, 200).size(30, 30).untouchable());
    CONTROL(txt_needMoney, label(24, Ink::highlight).at(578, 196).size(92, 36).bold().left().fit());
    // Has no text of its own yet: `showPage` writes it whenever it picks a page, for the first
    // time from `show`.
    CONTROL(btn_look, Kit::mainButton("").at(678, 186));

    CONTROL(pagesWell, Kit::well(792, 272).at(36, 262));
    // The edition decides which concrete list this is, so the member has the abstract type. The
    // dialog itself only switches its visibility; the list handles its own taps.
    CONTROL(chargeView, Made<ChargeList>(ChargeList::ofEdition()).at(52, 263));
    CONTROL(vipInfoView, make<VipInfoView>().at(29, 272));
};

// How far the player is from the next VIP level, above either the levels' privileges or the diamonds on sale. Its parameter is a
// `VipPage`.
class VipDlg : public VipDlgBase {
public:
    Value backParam() const override { return chargeView->visible ? VipPage::charge : VipPage::levels; }

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void showPage(bool charge);
    void updateMoney();
    void updateVip();
};
