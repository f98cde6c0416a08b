/*
 * Fills one row of a rank list from a RankInfo: place, portrait, name, amount and an icon. The
 * entry does not say which kind of list it belongs to; the icon follows the rankType of the shared
 * QorRankListInfoManager, which must therefore be set before the rows get their data.
 */
#include "game/features/ranks/QorRankItemRender.h"
#include "game/framework/Langue.h"
#include "game/framework/StringUtil.h"
#include "game/player/QorRankListInfoManager.h"
#include "game/tables/Arena.h"
#include "game/widgets/Res.h"

void QorRankItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto entry = v.as<Ref<RankInfo>>();
    // Places outside this range, such as 0 or the unranked mark itself, show the text for no rank
    // instead of a number.
    const bool ranked = entry->index >= 1 && entry->index < QorRankListInfoManager::unranked;
    auto medal = Res::getMedal(entry->index);
    rankNoImage->setTexture(medal);
    // The medal and the text share one spot, so the text shows only for places without a medal.
    txt_rank->visible = !medal;
    txt_rank->setText(ranked ? fmt::format("NO. {}", entry->index) : Langue::getLangue("NO_List_RANK"));
    picture_icon->setTexture(Res::getRolePhoto(entry->picture));
    txt_item_name->setText(Robot::nameOf(entry->name));
    txt_rank_info->setText(amountText(entry->attr));
    showKindIcon(entry->custom);
}

void QorRankItemRender::showKindIcon(int tier) {
    constexpr Point middle{482, 51};
    auto put = [&](Ref<Texture> icon, double w, double h) {
        goods_Icon->setTexture(icon);
        goods_Icon->setSize(w, h);
        // Icons differ in size but share a centre. One of 70 by 55 goes to 482 - 35 = 447 and 51 -
        // 27.5 = 23.5.
        goods_Icon->setPlace(middle.x - w / 2, middle.y - h / 2);
    };
    switch (instance<QorRankListInfoManager>().rankType) {
        case QorRankListInfoManager::RANK_STAR:
            return put(getTexture("ui_wudixingyunxing_xingxing"), 54, 54);
        case QorRankListInfoManager::RANK_MONEY:
            return put(getTexture("ui_tubiao_zuanshi_da"), 58, 58);
        case QorRankListInfoManager::RANK_FIGHT:
            // Tiers below 1 use the picture of tier 1.
            return put(Res::getRankPhoto(std::max(1, tier)), 70, 55);
        case QorRankListInfoManager::RANK_PVP:
            return put(getTexture("ui_pvp_rongyuzhibiaozhi"), 56, 56);
    }
}
