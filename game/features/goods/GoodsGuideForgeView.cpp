/*
 * Shows a product's recipe and forges it, and switches to the drop places of a material when that
 * is tapped. Both modes share the one row of materials, which slides up to make room for the
 * places; setData always returns to recipe mode. The current recipe is the shared state: price,
 * materials and the forge request all come from it, and it is null for a product without one. The
 * server's reply starts the effect, and the effect's end presents the product.
 */
#include "game/features/goods/GoodsGuideForgeView.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/goods/GoodsDropList.h"
#include "game/features/goods/ObtainHeroAnimation.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/Prices.h"
#include "game/tables/OrbRecipe.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

namespace {
constexpr double materialScale = 0.7;
constexpr double materialsUnderProduct = 218, materialsOverDrops = 50;
}  // namespace

void GoodsGuideForgeView::init() {
    dropWindow->add(view_drop);
    GoodsDropGuideRender::setUp(*view_drop->list_drop);
    Tiles materials{.order = Tiles::columns,
                    .w = GoodsGuideGrid::cellWidth * materialScale,
                    .h = GoodsGuideGrid::cellHeight * materialScale,
                    .centred = true};
    list_equip->setRows(materials, [] { return Ref<Row>(make<GoodsGuideGrid>().set(&Row::setScale, materialScale)); });

    // The product's line holds a name, which is wider than a count.
    constexpr double nameWidth = 290, nameHeight = 32, nameFontSize = 22;
    auto& productName = *view_recipe->grid->txt_name;
    // Centres the wider line over the cell, so x turns negative: a cell 120 wide would give -85.
    productName.setX((GoodsGuideGrid::cellWidth - nameWidth) / 2);
    productName.setSize(nameWidth, nameHeight);
    productName.setFontSize(nameFontSize);
    // Money may change before a product is set, which is why showPrice returns early without a
    // recipe.
    player().onUpateMoney.add({this, &GoodsGuideForgeView::showPrice});
}

void GoodsGuideForgeView::addListenerHandler() {
    addViewListener(btn_ok, Event::triggered, &GoodsGuideForgeView::forge);
    addContextListener(EventType::UPDATE_GOODS, [this] { list_equip->refreshAll(); });
    addContextListener(EventType::SELECTED_GOODS_GUIDE, &GoodsGuideForgeView::materialTapped);
    addServerListener(&GoodsGuideForgeView::forged);
}

void GoodsGuideForgeView::setData(const Ref<Goods>& product) {
    curr_forgeData = ForgeData::hash().getValue(product->type);
    Value::List materials;
    if (curr_forgeData) {
        // Empty slots of the recipe are skipped, so the remaining materials close up and are
        // centred.
        for (auto& material : curr_forgeData->getForgeList())
            if (material) materials.emplace_back(material);
    }
    showProduct(product);
    showPrice();
    list_equip->setData(std::move(materials));

    doubleTaps().screenChanged();  // the button to forge comes under the finger
    // A slide still under way would otherwise go on moving the list towards its place above the
    // drops after setY.
    juggler().removeTweens(list_equip.get());
    list_equip->setY(materialsUnderProduct);
    txt_title->setText(getLangue("goods_Recipe"));
    view_recipe->visible = true;
    btn_ok->visible = true;
    dropWindow->visible = false;
}

void GoodsGuideForgeView::showProduct(const Ref<Goods>& product) {
    auto& grid = *view_recipe->grid;
    grid.setData(product);
    grid.txt_name->setText(product->name);
    grid.txt_name->setColour(Ink::highlight);
    grid.txt_level->visible = product->isOrb();
    grid.txt_level->setText(std::to_string(product->level) + getLangue("level"));

    view_recipe->price->visible = !product->isOrb();
    view_recipe->orbPrice->visible = product->isOrb();
    if (product->isOrb()) view_recipe->orbPrice->txt_SuccessRate->setText(OrbRecipe(*product).successRateText());
}

void GoodsGuideForgeView::showPrice() {
    if (!curr_forgeData) return;
    // Fills both price lines whichever is visible; showProduct chooses between them by whether the
    // product is an orb.
    auto showIn = [&recipe = *curr_forgeData](auto& line) {
        line.ico_money->setTexture(Res::getGoldPhoto(recipe.moneyTyep));
        line.txt_price->setText(amountText(recipe.price));
        line.txt_price->setColour(canAfford(recipe.moneyTyep, recipe.price) ? Ink::value : Ink::lacking);
    };
    showIn(*view_recipe->price);
    showIn(*view_recipe->orbPrice);
}

// Nothing is sent until the recipe, the price and the materials have passed in that order, so a
// player short of both money and materials is stopped at the price.
void GoodsGuideForgeView::forge() {
    if (!curr_forgeData) return addTips("SELECTED_FORAGE_PROP");
    if (!checkPrice(curr_forgeData->moneyTyep, curr_forgeData->price)) return;
    if (!curr_forgeData->isCanForge()) return addTips("NOT_ENOUGH");
    EquipMessage::sendForgeGoods(curr_forgeData->id);
}

void GoodsGuideForgeView::forged(Ref<SForge> reply) {
    for (auto& product : reply->ids) {
        if (product->type != forgeDoneIds::made) continue;
        // The id is copied because the effect ends after this loop has moved on.
        Callback<> presentHero{this, [id = product->id] { ObtainHeroAnimation::add(id); }};
        playEffectOver(*view_recipe->grid->ground, *this, "effect_020", presentHero);
    }
}

void GoodsGuideForgeView::materialTapped(Event& event) {
    auto* cell = event.data.object<GoodsGuideGrid>();
    // The event reaches this panel from cells elsewhere too, and only those in its own row of
    // materials count.
    if (!cell->inside(*list_equip)) return;
    auto& material = *cell->data().object<Goods>();
    auto places = GoodsDropGuideRender::rowsOf(material);
    view_drop->txt_empty->visible = places.empty();
    view_drop->list_drop->setData(std::move(places));
    txt_title->setText(material.name);

    // Measured in the coordinates of view_drop, where the tag lives: a cell at 100 that is 70 wide
    // puts a tag 20 wide at 125. Only x is used, so the vertical slide that may follow does not
    // disturb it.
    auto box = cell->bounds(view_drop.get());
    view_drop->tag->setX(box.x + (box.w - view_drop->tag->width()) / 2);
    // With the places already open, another material just replaces the rows, the title and the
    // tag's position.
    if (!dropWindow->visible) slideToDropMode();
}

void GoodsGuideForgeView::slideToDropMode() {
    constexpr double seconds = 0.2, belowWindow = 325;
    view_recipe->visible = false;
    btn_ok->visible = false;
    dropWindow->visible = true;
    doubleTaps().screenChanged();
    // Starts 325 down and rises to 0 while the materials move from 218 to 50 in the same 0.2
    // seconds.
    view_drop->setY(belowWindow);
    juggler().tween(view_drop.get(), seconds).to(property::y, 0);
    juggler().tween(list_equip.get(), seconds).to(property::y, materialsOverDrops);
}

void GoodsGuideForgeView::dispose() {
    // remove() names no owner, so a repeated dispose must not reach it: it could take away an
    // animation added since.
    if (disposed()) return;
    ObtainHeroAnimation::remove();
    GoodsGuideForgeViewBase::dispose();
}
