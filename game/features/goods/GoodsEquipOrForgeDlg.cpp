/*
 * Lists the recipes of one sort for a hero and lets a single button act on the selected one. A
 * selection fills the info panel, whose action() then decides at the moment of the tap whether to
 * open the recipe or send an equipment change. News of changed goods or equipment refreshes the
 * button and the rows.
 */
#include "game/features/goods/GoodsEquipOrForgeDlg.h"
#include "game/player/EquipMessage.h"

CLASS(GoodsEquipOrForgeDlg)

void GoodsEquipOrForgeDlg::init() {
    GoodsListDialog::init();
    list_goods->txt_title->setText(getLangue("goods_FifthSeat"));
    view_goodsInfo = addSidePanel<GoodsGuideInfoView>("view_goodsInfo");
    view_forge = addSidePanel<GoodsGuideForgeView>("view_forge");
}

void GoodsEquipOrForgeDlg::addListenerHandler() {
    GoodsListDialog::addListenerHandler();
    addViewListener(view_goodsInfo->btn_ok, Event::triggered, &GoodsEquipOrForgeDlg::act);
    addContextListener(EventType::NOTIFY_HERO_EQUIP, &GoodsEquipOrForgeDlg::possessionsChanged);
    addContextListener(EventType::UPDATE_GOODS, &GoodsEquipOrForgeDlg::possessionsChanged);
}

void GoodsEquipOrForgeDlg::show() {
    constexpr int fifthSeatRecipes = 4;
    curr_hero = _parameter.object<HeroData>();
    // Has to precede filling the list, since a selection there hands the recipe to this panel,
    // which works for this hero.
    view_goodsInfo->curr_data = curr_hero;

    auto recipes = ForgeData::getGoodsListBySort(fifthSeatRecipes);
    // Owned recipes give false and come first, then the id decides: an owned recipe 7 precedes a
    // lacking recipe 3.
    auto ownedFirst = [this](const Ref<ForgeData>& recipe) {
        bool lacking = !WidgetData::getWidgetNoEquipByType(recipe->type, curr_hero->id);
        return std::pair(lacking, recipe->id);
    };
    std::ranges::sort(recipes, {}, ownedFirst);
    list_goods->setData({recipes.begin(), recipes.end()}, curr_hero);
}

void GoodsEquipOrForgeDlg::itemSelected(const Ref<Goods>& recipe) {
    view_goodsInfo->setData(recipe);
    showSidePanel(view_goodsInfo.get());
}

void GoodsEquipOrForgeDlg::act() {
    using Action = GoodsGuideInfoView::Action;
    constexpr int seat = 5;
    auto& recipe = view_goodsInfo->data();
    auto action = view_goodsInfo->action();
    if (action == Action::forge) {
        view_forge->setData(recipe);
        showSidePanel(view_forge.get());
    } else if (action == Action::takeOff) {
        // Item id 0 empties the seat.
        EquipMessage::sendReplaceEquip(seat, curr_hero, 0);
    } else {
        EquipMessage::sendReplaceEquip(seat, curr_hero, WidgetData::getCanEquipWidgetByType(recipe->type)->id);
    }
}

// The rows are redrawn but not sorted again, so a recipe that has just become owned keeps its
// place until the dialog is shown anew.
void GoodsEquipOrForgeDlg::possessionsChanged() {
    view_goodsInfo->updateBtnStatus();
    list_goods->list_equip->refreshAll();
}
