#include "game/features/vip/VipRewardDlg.h"
#include <algorithm>
#include "game/framework/DialogMgr.h"
#include "game/player/GameMgr.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/Res.h"

CLASS(VipRewardDlg)

namespace {

int ownGiftTier() { return player().vipData->baseVip->dayPrize; }

}  // namespace

void VipRewardRender::construct() {
    Row::construct();
    prize->addClickFun(this, [this](Clickable&) { showInfo(); });
}

void VipRewardRender::setData(const Value& v) {
    Row::setData(v);
    if (auto* goods = dynamic_cast<Goods*>(v.object())) prize->setPrize(goodsIcon(*goods, fmt::format("x {}", goods->pile)));
    if (auto* hero = dynamic_cast<HeroData*>(v.object())) {
        auto portrait = heroIcon(*hero, "x 1");
        portrait->QualityTrue = Res::getQualityToolTextures(hero->quality);
        prize->setPrize(portrait);
    }
}

void VipRewardRender::showInfo() {
    auto* goods = dynamic_cast<Goods*>(data().object());
    if (!goods) return;
    dialogs().isVisibleDialogs(true);
    ItemInfo::showSources(*goods);
}

std::vector<std::string> VipRewardDlgBase::tierNames() {
    std::vector<std::string> names;
    for (int tier = 1; tier <= tiers; ++tier)
        names.push_back(getLangue("vip_reward") + std::to_string(tier));
    return names;
}

void VipRewardDlg::init() {
    clickBackroundClose();
    list_reward->setRows<VipRewardRender>({.order = Tiles::columns, .w = 134, .h = 134, .centred = true});
}

void VipRewardDlg::addListenerHandler() {
    VipRewardDlgBase::addListenerHandler();
    addViewListener(tabMenu_hero, Event::change, &VipRewardDlg::onTabMenuSelected);
    addViewListener(btn_get, Event::triggered, [] { RoleInfomationMessage::sendGetVipReward(); });
    addContextListener(EventType::UPDATE_VIP, &VipRewardDlg::updateVip);
}

void VipRewardDlg::show() {
    updateVip();
    tabMenu_hero->setSelectedIndex(std::max(ownGiftTier() - 1, 0));
}

void VipRewardDlg::onTabMenuSelected() {
    auto& gift = VipData::list_dayReward(shownTier());
    list_reward->setData(Value::List(gift.begin(), gift.end()));
    updateVip();
}

void VipRewardDlg::updateVip() {
    bool claimed = player().vipData->dayPrize > 0;
    btn_get->setEnabled(!claimed && shownTier() == ownGiftTier());
}
