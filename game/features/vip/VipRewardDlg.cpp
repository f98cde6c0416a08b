/*
 * Shows the daily gifts by tier and lets the player claim the one of their own tier. `show` sends
 * for fresh VIP data, draws what is known already and selects a tab; `onTabMenuSelected` lists
 * that tier's gift, and `updateVip` sets the button and the stamp, also when new data arrive. Tabs
 * count from 0 and tiers from 1, so each crossing between them adds or takes 1.
 */
#include "game/features/vip/VipRewardDlg.h"
#include <algorithm>
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/Res.h"

CLASS(VipRewardDlg)

namespace {

// The tier is the `dayPrize` of `baseVip`. The field of the same name in the player's own
// `vipData` means something else here: `updateVip` reads it as the mark of a claimed gift.
int ownGiftTier() { return player().vipData->baseVip->dayPrize; }

// Which VIP levels get the gift of a tier: "VIP 4 - 6".
std::string levelsOfTier(int tier) {
    // A copy on purpose: the next line erases from it, and the table itself must stay whole.
    auto levels = VipData::list();
    std::erase_if(levels, [tier](auto& level) { return level->dayPrize != tier; });
    if (levels.empty()) return "";
    // Only the first and last ids are named, which relies on the table's order and on a tier's
    // levels being neighbours: 4, 5 and 6 give "4 - 6", and 4 alone gives "4".
    auto range = std::to_string(levels.front()->id);
    if (levels.size() > 1) range += fmt::format(" - {}", levels.back()->id);
    return Langue::filled("vip_giftLevels", range);
}

}  // namespace

void VipRewardRender::construct() {
    Row::construct();
    prize->addClickFun(this, [this](Clickable&) { showInfo(); });
}

void VipRewardRender::setData(const Value& v) {
    Row::setData(v);
    // A row holds either goods or a hero, told apart by the casts. Goods show the size of their
    // pile, a hero always "x 1".
    if (auto* goods = dynamic_cast<Goods*>(v.object())) prize->setPrize(goodsIcon(*goods, "x " + amountText(goods->pile)));
    if (auto* hero = dynamic_cast<HeroData*>(v.object())) {
        auto portrait = heroIcon(*hero, "x 1");
        portrait->QualityTrue = Res::getQualityToolTextures(hero->quality);
        prize->setPrize(portrait);
    }
}

void VipRewardRender::showInfo() {
    auto* goods = dynamic_cast<Goods*>(data().object());
    // Heroes end here: only goods have sources to show.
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
    // Only sends the request. The button and the stamp change when `UPDATE_VIP` comes in.
    addViewListener(btn_get, Event::triggered, [] { RoleInfomationMessage::sendGetVipReward(); });
    addContextListener(EventType::UPDATE_VIP, &VipRewardDlg::updateVip);
}

void VipRewardDlg::show() {
    RoleInfomationMessage::sendGetVipInfo();  // the day may have turned
    updateVip();
    // The player's own tier is the default: tier 3 opens tab 2, and tier 0 would give -1, which is
    // raised to the first tab.
    tabMenu_hero->setSelectedIndex(_parameter.whole(std::max(ownGiftTier() - 1, 0)));
}

void VipRewardDlg::onTabMenuSelected() {
    auto& gift = VipData::list_dayReward(shownTier());
    list_reward->setData(Value::List(gift.begin(), gift.end()));
    txt_levels->setText(levelsOfTier(shownTier()));
    // The button and the stamp depend on the shown tab as well as on the VIP data.
    updateVip();
}

void VipRewardDlg::updateVip() {
    bool claimed = player().vipData->dayPrize > 0;
    bool own = shownTier() == ownGiftTier();
    btn_get->setEnabled(own && !claimed);
    claimedStamp->visible = own && claimed;
}
