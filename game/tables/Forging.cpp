/*
 * Builds recipes and shop offers out of the goods table, and answers what the blacksmith and the
 * orb pages ask. Both `init` methods merge a row with the goods it refers to, so the goods must be
 * loaded first. For a recipe, `getForgeList` has to run before `isCanForge`, which works on the
 * list made there.
 */
#include "game/tables/Forging.h"
#include <algorithm>
#include <cmath>
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/framework/Langue.h"
#include "game/framework/StringUtil.h"
#include "game/tables/WidgetData.h"

std::vector<Ref<StrenthenRateData>> StrenthenRateData::stoneList() {
    return hash().where([](auto& row) { return row.level == 1; });
}

void ForgeData::init(const Rows& rows) {
    hash().clear();
    for (auto& row : rows) {
        auto recipe = readRow<ForgeData>(*row);
        int id = recipe->id;
        // The goods are copied over the row, so in fields that both fill the goods win, while the
        // recipe's own fields stay. The id is put back afterwards, so the recipe keeps the one it
        // is stored under.
        if (auto goods = Goods::goods().getValue(id)) recipe->copy(*goods);
        recipe->id = id;
        hash().put(id, recipe);
    }
}
std::vector<Ref<ForgeData>> ForgeData::foreVect() {
    auto all = hash().values();
    // Stable, so recipes of one type stay in the order in which the table gave them.
    std::ranges::stable_sort(all, {}, [](auto& recipe) { return recipe->type; });
    return all;
}
std::vector<Ref<ForgeData>> ForgeData::getGoodsListBySort(int sort) {
    return hash().where([&](auto& recipe) { return recipe.maxSort == sort; });
}
static Ref<Goods> materialOf(int type, int count) {
    auto goods = Goods::goods().getValue(type);
    if (!goods) {
        logDebug("找不到合成物品{}", type);
        return nullptr;
    }
    // A clone, because the count, the flag and later the pile are written to it, and the goods
    // themselves are shared by everyone.
    auto material = clone(goods);
    material->need_FusionCount = count;
    material->isLookInfo = true;
    return material;
}
const std::vector<Ref<Goods>>& ForgeData::getForgeList() {
    constexpr size_t mostMaterials = 4;
    // Marks the list as made and returns it at once on later calls. Even an empty result is not
    // built again.
    if (std::exchange(listed, true)) return list;
    // Only the first four pairs count. Unknown goods take up a place too, as a null entry, so the
    // others keep their positions.
    for (auto& [type, count] : pairsOf(materials))
        if (list.size() < mostMaterials) list.push_back(materialOf(type, count));
    return list;
}
bool ForgeData::isCanForge() const {
    // False until `getForgeList` has run, since an empty list would otherwise look like a recipe
    // that needs nothing.
    bool enough = listed;
    for (auto& material : list) {
        // Empty places are passed over and do not prevent forging.
        if (!material || !material->type) continue;
        material->pile = WidgetData::pileByType(material->type);
        // Holding 3 where 5 are needed gives false. The loop still goes on, so that every material
        // gets its current pile.
        if (material->pile < material->need_FusionCount) enough = false;
    }
    return enough;
}
int ForgeData::isGet() const { return WidgetData::countByType(id) > 0; }

std::map<int, std::vector<int>> EmbedData::secondHash() {
    std::map<int, std::vector<int>> types;
    // A type goes into the list of its sort only once; the map keeps the sorts in ascending order.
    for (auto& row : hash().values())
        if (auto& list = types[row->sort]; !std::ranges::count(list, row->type)) list.push_back(row->type);
    return types;
}

namespace {
struct OrbPrices : Object {
    std::map<int, std::string> texts;
};
}  // namespace
void MagicorbsData::parseCost(const Rows& rows) {
    auto& texts = instance<OrbPrices>().texts;
    texts.clear();
    for (auto& row : rows) {
        // Any type other than coins is labelled as diamonds.
        auto unit = Langue::getLangue(toWhole(row->get("type")) == RewardKind::coins ? "buyMoney" : "buyDiamond");
        texts[toWhole(row->get("id"))] = StringUtil::replaceNumber(toText(row->get("num"))) + unit;
    }
}
std::string MagicorbsData::dic_cost(int quality) {
    auto& texts = instance<OrbPrices>().texts;
    auto at = texts.find(quality);
    // Looked up without inserting, so an unknown quality gives an empty text and leaves the map as
    // it was.
    return at == texts.end() ? "" : at->second;
}

void ShopData::init(const Rows& rows) {
    hash().clear();
    for (auto& row : rows) {
        auto offer = create<ShopData>();
        // The other way round from `ForgeData::init`: goods first, then the row's columns, so the
        // offer wins, its id included. An offer of unknown goods has only its own columns.
        if (auto goods = Goods::goods().getValue(toWhole(row->get("type")))) offer->copy(*goods);
        for (auto& [column, cell] : row->members)
            offer->setCell(column, cell);
        hash().put(offer->id, offer);
    }
}
// The total is rounded up, not the price apiece: 3 at 0.5 make 1.5 and cost 2.
int ShopData::price() const { return toWhole(std::ceil(count * cost)); }
