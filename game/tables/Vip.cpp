/*
 * Keeps the tables of VIP levels, their prizes, the month card and the diamond products in one
 * shared `VipTables`, and answers questions from them. The `init` methods fill it, and the prizes
 * are turned into copies of heroes and goods at that moment, so the tables of heroes and goods
 * must be filled first. The lists are handed out by reference, so a later `init` changes or ends
 * what a caller still holds.
 */
#include "game/tables/Vip.h"
#include <cmath>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/framework/Langue.h"
#include "game/tables/HeroData.h"
#include "game/tables/WidgetData.h"

namespace {
using Rewards = std::map<int, VipData::Reward>;
struct VipTables : Object {
    std::vector<Ref<VipData>> levels;
    Rewards daily, rewards;
    VipData::MonthCard month;
    std::vector<Ref<DiamondShopData>> products;
};
VipTables& tables() { return instance<VipTables>(); }

// "5,3001|4&2001,10": a hero with his quality, ten goods. What no table knows is left out.
VipData::Reward rewardOf(const std::string& prize) {
    VipData::Reward reward;
    if (prize.empty()) return reward;
    for (auto& entry : split(prize, '&')) {
        auto numbers = numbersOf(entry);
        // Checked before the first two numbers are read below. The third, a hero's quality, may be
        // absent and then counts as 0.
        if (numbers.size() < 2) missing("a kind and a number in a prize");
        if (numbers[0] == RewardKind::hero) {
            auto row = HeroData::hero().getValue(numbers[1]);
            if (!row) continue;
            // A copy, because the quality set next belongs to this prize alone and must not reach
            // the row that others look up.
            auto hero = clone(row);
            hero->quality = numbers.size() > 2 ? numbers[2] : 0;
            reward.push_back(hero);
        } else {
            auto row = Goods::goods().getValue(numbers[0]);
            if (!row) continue;
            auto goods = clone(row);
            goods->pile = numbers[1];
            reward.push_back(goods);
        }
    }
    return reward;
}
void fill(Rewards& rewards, const Rows& rows) {
    rewards.clear();
    // Of two rows with the same number the later one wins.
    for (auto& row : rows)
        rewards[toWhole(row->get("id"))] = rewardOf(toText(row->get("prize")));
}
const VipData::Reward& find(const Rewards& rewards, int id) {
    // Lives as long as the program, so that a reference to it can be returned for a number without
    // prizes.
    static const VipData::Reward none;
    auto at = rewards.find(id);
    return at == rewards.end() ? none : at->second;
}
// One loop serves the three kinds of purchases, as `allowed` tells which field to compare. If
// levels 0, 1 and 2 allow 1, 3 and 5, a count of 2 gives level 1. The first match is the lowest
// level only while the list is in ascending order.
int levelFor(int VipData::*allowed, int count) {
    for (auto& level : VipData::list())
        if ((*level).*allowed >= count) return level->id;
    return 0;
}
}  // namespace

std::string VipData::getRewardName(const Reward& list) {
    if (list.empty()) return Langue::getLangue("NOTENCHANTING");
    std::string text;
    for (auto& entry : list) {
        // Heroes share the list with goods but have no count here, so they are written with 1.
        auto* goods = dynamic_cast<Goods*>(entry.get());
        text += (text.empty() ? "" : "、") + entry->name + "x" + std::to_string(goods ? goods->pile : 1);
    }
    return text;
}

// The table counts the levels from 1, the game from 0.
void VipData::init(const Rows& rows) {
    tables().levels = readRows<VipData>(rows);
    // This must happen once for each load, as a second pass would lower the numbers again.
    // `levelFor` and `totaleFree` work with the lowered ones.
    for (auto& level : list())
        --level->id;
}
void VipData::initDayReward(const Rows& rows) { fill(tables().daily, rows); }
void VipData::initReward(const Rows& rows) { fill(tables().rewards, rows); }
void VipData::initMonthCard(const Rows& rows) {
    // Only the first row is used, and without rows both texts are empty.
    tables().month = rows.empty() ? MonthCard() : MonthCard{toText(rows[0]->get("first")), toText(rows[0]->get("today"))};
}
const std::vector<Ref<VipData>>& VipData::list() { return tables().levels; }
const VipData::Reward& VipData::list_dayReward(int tier) { return find(tables().daily, tier); }
const VipData::Reward& VipData::list_reward(int id) { return find(tables().rewards, id); }
const VipData::MonthCard& VipData::month_card() { return tables().month; }

int VipData::getVipByTiredCount(int count) { return levelFor(&VipData::tired_buy, count); }
int VipData::getVipByFbCount(int count) { return levelFor(&VipData::fb_buy, count); }
int VipData::getVipByJingjiCount(int count) { return levelFor(&VipData::jingji_buy, count); }
Ref<VipData> VipData::getNextVipBySpeed() const {
    for (auto& level : list())
        if (level->fast > fast) return level;
    return nullptr;
}
int VipData::totaleFree() const {
    int sum = 0;
    // The level itself is left out: if levels 0, 1 and 2 give 10, 20 and 30, level 2 gets 30.
    for (auto& level : list())
        if (level->id < id) sum += level->free;
    return sum;
}

void DiamondShopData::init(const Rows& rows) {
    tables().products = readRows<DiamondShopData>(rows);
    // `updataShopData` looks for the exact name, so quotation marks around it would keep a product
    // from being found.
    for (auto& product : list())
        product->idNume = unquoted(product->idNume);
}
const std::vector<Ref<DiamondShopData>>& DiamondShopData::list() { return tables().products; }
void DiamondShopData::updataShopData(const std::string& _idNume, double price, const std::string& priceLocale) {
    auto pieces = split(priceLocale, '=');
    // The loop goes on after a match, so several products with the same name are all updated. An
    // unknown name changes nothing.
    for (auto& product : list()) {
        if (product->idNume != _idNume) continue;
        // Rounds to hundredths: 4.994 becomes 499.4, then 499, then 4.99.
        product->price = std::round(price * 100) / 100;
        // Keeps what follows the first "=", up to a second one if there is any: "x=USD" gives
        // "USD". Without the sign the field is emptied.
        product->priceLocale = pieces.size() > 1 ? pieces[1] : "";
    }
}
