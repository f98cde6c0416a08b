/*
 * Lists the recipes that suit the picked slot, shows what the tapped one takes and costs, and
 * sends the request to forge it. The display is redrawn by showRecipe from the current recipe, or
 * emptied when there is none, and the same call reports the price for the action row. Sending
 * changes nothing on the screen; the outcome comes back through onReturnForgeEquip.
 */
#include "game/features/blacksmith/FusionView.h"
#include "game/framework/DialogMgr.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/Prices.h"
#include "game/widgets/ScreenEffects.h"

static constexpr int materialPlaces = 4;

void FusionView::init() {
    list_equip->setRows<NewEquipRender>({.w = 104, .h = 120, .left = 7, .top = 6, .across = materialPlaces});
    list_equip->setPolicy(Scroller::off, Scroller::off);
}

void FusionView::resetView() {
    recipe = nullptr;
    showRecipe();
}

Value::List FusionView::getEquipList(const WidgetData& slotItem) {
    // Recipes of weapons go by the weapon's sort; the others are counted from 1, which is the necklace's sort 13.
    constexpr int weaponGroup = 1, jewelleryGroup = 2, lastWeaponSort = 7, sortsBeforeJewellery = 12;
    // Sort 5 looks for group 1 and kind 5, while sort 15 looks for group 2 and kind 15 - 12 = 3.
    bool isWeapon = slotItem.sort <= lastWeaponSort;
    int group = isWeapon ? weaponGroup : jewelleryGroup;
    int kind = isWeapon ? slotItem.sort : slotItem.sort - sortsBeforeJewellery;

    std::vector<Ref<ForgeData>> recipes;
    for (auto& row : ForgeData::foreVect()) {
        if (row->maxSort != group || row->miniSort != kind) continue;
        if (row->materials.empty()) {
            logWarning("合成表没有填写合成物品:{}", row->id);
            continue;
        }
        row->getForgeList();  // a recipe knows whether it can be forged once it has read its materials
        recipes.push_back(row);
    }
    // Phase decides first and quality second, both rising, so phase 1 of quality 4 stands before
    // phase 2 of quality 1.
    std::ranges::stable_sort(recipes, {}, [](auto& row) { return std::pair(row->phase, row->quality); });
    return {recipes.begin(), recipes.end()};
}

void FusionView::setData(const Ref<Goods>& picked) {
    recipe = ForgeData::hash().getValue(picked->type);
    if (recipe) {
        // The row belongs to the shared table, so the flag is set on a copy. An unknown type
        // leaves no recipe, and the view is emptied.
        recipe = clone(recipe);
        recipe->isLookInfo = true;
    }
    showRecipe();
}

void FusionView::showRecipe() {
    Value::List materials;
    if (recipe) materials.assign(recipe->getForgeList().begin(), recipe->getForgeList().end());
    // Missing materials become empty values, so four places are filled whatever the recipe takes.
    materials.resize(materialPlaces);
    fusion_equipGrid->setData(recipe);  // also counts the materials in the bag
    list_equip->setData(std::move(materials));

    int price = recipe ? recipe->price : 0;
    bool costsDiamonds = recipe && recipe->moneyTyep == RewardKind::diamonds;
    // At most one of the two costs is set: a price of 500 goes out as (500, 0) in coins or (0,
    // 500) in diamonds.
    updateCostMoney(costsDiamonds ? 0 : price, costsDiamonds ? price : 0);
}

void FusionView::sendForgeGoods() {
    if (!recipe) return addTips("SELECTED_FORAGE_PROP");
    if (!checkPrice(recipe->moneyTyep, recipe->price)) return;
    if (!recipe->isCanForge()) return addTips("NOT_ENOUGH");
    EquipMessage::sendForgeGoods(recipe->id);
}

void FusionView::onReturnForgeEquip(bool isSuccess) {
    // Runs after a failure too, and before the effect, so that the counts of materials are fresh.
    showRecipe();
    // What is forged in an item's information has its own effect there.
    bool isOwnWork = recipe && !dialogs().isShow(Screen::itemInfo);
    if (isSuccess && isOwnWork) playEffectOver(*fusion_equipGrid->ground, *this, "effect_020");
}
