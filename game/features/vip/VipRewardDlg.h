#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/PrizeIcon.h"

// One thing of a daily gift. A tap on goods tells more about them.
class VipRewardRender : public Row {
public:
    CONTROL(prize, make<PrizeIcon>().at(22, 8));
    void setData(const Value& v) override;

protected:
    void construct() override;

private:
    void showInfo();
};

class VipRewardDlgBase : public WindowDialog {
    static std::vector<std::string> tierNames();

public:
    static constexpr int tiers = 5;
    VipRewardDlgBase() : WindowDialog(804, 400, getLangue("Vip_Daily_Spree")) {}

    CONTROL(tabMenu_hero, Kit::tabs(tierNames()).at(24, 52));
    CONTROL(giftWell, Kit::well(756, 184).at(24, 124));
    CONTROL(levelsRule, image("ui_vip_fengexian").at(82, 139).untouchable());
    CONTROL(txt_levels, label(22, Ink::highlight).at(302, 129).size(200, 32).bold().fit());
    CONTROL(list_reward, list(720, 140).at(42, 164));
    CONTROL(txt_des, label(22, Ink::highlight).at(32, 332).size(490, 41).bold().left().text(getLangue("Vip_higher_Can")));
    CONTROL(btn_get, Kit::mainButton(getLangue("signRewardReceiveButton")).at(630, 324));
    CONTROL(claimedStamp, image("ui_reward_yilingqu").at(534, 334).untouchable());
};

// The daily gifts of all tiers. That of the player's own tier can be claimed once a day. Its parameter may be the tab to open on.
class VipRewardDlg : public VipRewardDlgBase {
public:
    Value backParam() const override { return tabMenu_hero->selectedIndex(); }

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void onTabMenuSelected();
    void updateVip();
    int shownTier() const { return tabMenu_hero->selectedIndex() + 1; }
};
