/*
 * Fills the experience bar and the properties of the chosen hero, and below them his equipment
 * slots or the potions. updata stores the hero and redraws both lists, whichever is visible, while
 * selectEquimp only switches between them and needs no hero. Taps on the last slot and on the
 * dismissal button are handled here and act on the stored hero.
 */
#include "game/features/heroes/EquimentView.h"
#include "game/features/heroes/Dismissal.h"
#include "game/features/heroes/ExpGridRender.h"
#include "game/framework/DialogMgr.h"
#include "game/player/DisparkControl.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Growth.h"
#include "game/tables/Val.h"

void EquimentView::init() {
    list_equip->setRows({.w = 90, .h = 90, .gapX = 12, .left = 12, .top = 9, .across = 4, .all = true},
                        [this] { return create<HeroBodyEquipRender>(slotGlow); });
    list_equip->setPolicy(Scroller::off, Scroller::off);

    auto potions = Goods::getExpList();
    // Smallest gift first, since magicIndex is the amount that each potion's row shows as "+ n".
    std::ranges::sort(potions, {}, [](auto& potion) { return potion->magicIndex; });
    list_exp->setRows<ExpGridRender>({.w = 116, .h = 108, .gapX = 24, .across = 4, .all = true});
    list_exp->setPolicy(Scroller::off, Scroller::off);
    list_exp->setData({potions.begin(), potions.end()});

    disparkControl().addDisplay("hero_fenjie", upgradeBtn);
    disparkControl().addDisplay("hero_blacksmith", btn_blacksmith);
}

void EquimentView::addListenerHandler() {
    addViewListener(seat5->tag_bg, Event::triggered, &EquimentView::chooseTreasure);
    addViewListener(upgradeBtn, Event::triggered, &EquimentView::dismiss);
}

void EquimentView::dispose() {
    View::dispose();
    // One glow serves all the slots of the list, so the view disposes of it rather than any single
    // slot.
    slotGlow->dispose();
}

void EquimentView::updata(const Ref<HeroData>& hero) {
    currheroData = hero;
    fieldView->setValues(*hero);
    showExperience();
    showEquipment();
    // The kinds of potion were set once in init. Only the counts owned change, so the rows are
    // redrawn without new data.
    list_exp->refreshAll();
}

void EquimentView::selectEquimp(bool equipment) {
    list_equip->visible = equipment;
    rule->visible = equipment;
    seat5->visible = equipment;
    list_exp->visible = !equipment;
}

void EquimentView::showExperience() {
    auto level = ExpData::hash().getValue(currheroData->level);
    // With 150 of 400 points the share is 0.375 and the text "37 %", as the cast cuts off the
    // fraction. Negative experience counts as 0. A level without a row or with no requirement
    // gives a full bar and "N/A".
    double share = level && level->exp > 0 ? std::max(currheroData->exp, 0) / double(level->exp) : 1;
    expBar->show(share, share < 1 ? fmt::format("{} %", int(share * 100)) : "N/A");
}

void EquimentView::showEquipment() {
    auto slots = currheroData->getHeroCurrEquipList();
    // The last slot is drawn apart from the list, so the slots must never come back empty: end() -
    // 1 and back() both need one.
    list_equip->setData({slots.begin(), slots.end() - 1});
    seat5->setData(slots.back());
    seat5->tag_bg->filter = greyedIf(!currheroData->seat5);
}

void EquimentView::chooseTreasure() { dialogs().open(Screen::equipOrForge, currheroData); }

void EquimentView::dismiss() {
    if (!disparkControl().isOpenHandler(Feature::heroDismissal)) return;
    disparkControl().removeDisparkHandler(Feature::heroDismissal);
    // With a single hero left, the tap asks nothing.
    if (instance<HeroDataMgr>().hash.size() > 1) Dismissal::ask(currheroData);
}
