/*
 * Draws where the player stands: his figures in LadderStanding and his tier on the TierBar.
 * update() reads everything afresh from the shared managers and can be repeated whenever they
 * change. The bar builds its badges once in construct(), after which setStanding() only clips the
 * fill and moves the glow and the arrow.
 */
#include "game/features/ladder/LadderStanding.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/tables/Arena.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Formulas.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

namespace {

constexpr Point tierBarSize{572, 25}, tierBadgeSize{70, 55};
constexpr int bestTier = 1, worstTier = QorGlobalDef::PVP_MAX_LV;

// The middle of the tier's equal share of the bar, the worst tier at the left. With six tiers,
// tier 6 stands at 572 * 0.5 / 6, about 48, and tier 1 at 572 * 5.5 / 6, about 524.
Point tierStation(int tier) { return {tierBarSize.x * (worstTier - tier + 0.5) / worstTier, 28}; }

std::string tierTitle(int tier) {
    auto band = QorPvpNewRuleData::getPvpTemplate(tier);
    return band ? band->title1 : "";
}

// He has left the last place of his tier behind, and is not the champion yet.
bool isOnHisWayUp(const QorPvpNewRuleData& band, int place) {
    // Only a band written as a range, with a dash, and not open at its end has a last place to
    // leave. If that is 100, place 100 gives no arrow and 99 does.
    const bool hasLastPlace = band.total_num.find('-') != std::string::npos && band.rank != QorPvpNewRuleData::openEnd;
    return hasLastPlace && place < band.rank && place != 1;
}

}  // namespace

void LadderStanding::update() {
    auto& ladder = instance<QorPvpInfoManager>();
    picture_icon->setTexture(Res::getRolePhoto(player().picture));
    txt_name->setText(player().arenaname);
    vip_num->setText(std::to_string(player().vip));
    txt_fight->setText(amountText(instance<HeroDataMgr>().getPower()));
    txt_pvp_count->setText(fmt::format(" / {}", configData().arenaBattleMax));
    // What is set above comes from the player's own data and the configuration and holds without
    // the ladder. The fields below would show zeros.
    if (ladder.rank == 0) return;  // the server has not told yet

    txt_lvl_title->setText(tierTitle(ladder.pvpLv));
    img_img_lvl->setTexture(Res::getRankPhoto(ladder.pvpLv));
    txt_rank->setText(std::to_string(ladder.rank));
    txt_horn->setText(amountText(QorFormulaUtil::getRankHonor(ladder.rank)));
    txt_count->setText(std::to_string(ladder.pvpCount));
    // The manager's timer is given this panel's text field, which ties the two together until
    // dispose().
    ladder.timer->cdTime(txt_time);
}

void LadderStanding::dispose() {
    // The timer belongs to the shared manager, so a repeated call must not reach it again: by then
    // it may serve another panel.
    if (disposed()) return;
    instance<QorPvpInfoManager>().timer->dispose();
    Sprite::dispose();
}

void TierBar::construct() {
    Sprite::construct();
    touchable = false;
    view_bar->add(image("ui_ladder_bar_fill"));
    glow = control("glow", loopingEffect("effect_jingjichangtishi"));
    glow->setScale(0.72);
    for (int tier = worstTier; tier >= bestTier; --tier) {
        auto badge = fmt::format("ui_iocn_qualifying{}", tier);
        auto [x, y] = tierStation(tier);
        // Stations are centres, so half the badge is taken off in both directions.
        add(image(badge)
                .at(x - tierBadgeSize.x / 2, y - tierBadgeSize.y / 2)
                .size(tierBadgeSize.x, tierBadgeSize.y)
                .named(badge));
        add(label(16, Ink::value).at(x - 44, 53).size(88, 24).bold().fit().outline(Ink::outline).text(tierTitle(tier)));
    }
    arrow = control("arrow", loopingEffect("effect_050"));
    arrow->setScale(0.5);
    // Starts without a standing: as long as tier 0 has no band, the fill has no width and glow and
    // arrow are hidden.
    setStanding(0, 0);
}

void TierBar::setStanding(int tier, int place) {
    auto band = QorPvpNewRuleData::getPvpTemplate(tier);
    auto [x, y] = tierStation(tier);
    // The champion's tier fills the bar to its end, 572, instead of stopping at its badge. Tier 2
    // of six stops at 429.
    const double reached = tier == bestTier ? tierBarSize.x : x;
    view_bar->setClipRect(Box{0, 0, band ? reached : 0, tierBarSize.y});

    glow->visible = bool(band);
    glow->setPlace(x, y);
    arrow->visible = band && isOnHisWayUp(*band, place);
    arrow->setPlace(x + tierBadgeSize.x / 2 + 8, y);
}
