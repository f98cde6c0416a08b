/*
 * Shows a hero's next star with its gains and price, and sends the request for it without a
 * question in between. updata stores the hero and sorts him into one of three states: not in the
 * tables, with a further star, or without one. The button is enabled only when a cost row exists,
 * and addStar relies on that when it reads the row untested.
 */
#include "game/features/heroes/AultivateView.h"
#include "game/player/EquipMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Prices.h"
#include "game/widgets/ItemInfo.h"

void AultivateView::init() {
    propertyTitle->setText(getLangue("proxylTitle"));
    step->caption->setText(hallWord(HallWord::cultivate));
    step->materialTitle->setText(getLangue("starMaterial"));
}

void AultivateView::addListenerHandler() {
    GrowthView::addListenerHandler();
    addViewListener(upStarBtn, Event::triggered, &AultivateView::addStar);
}

// The row is keyed by the star to be reached: a hero with 2 stars looks up row 3, and a missing
// row means that there is no further star.
Ref<StarData> AultivateView::cost() const { return StarData::hash().getValue(hero->foster + 1); }
Ref<Goods> AultivateView::soulStone() const { return Goods::goods().getValue(hero->type); }
bool AultivateView::isInTables() const {
    return Goods::goods().containsKey(hero->type) && HeroStarData::hash().containsKey(hero->type);
}

void AultivateView::updata(const Ref<HeroData>& shown) {
    hero = shown;
    properties->setValues(*hero);
    step->visible = isInTables();
    txt_unknown->visible = !step->visible;
    // The lock and its shade lie over the card of the next star.
    setVisible({lock, lockShade}, step->visible && !hero->isUpStar());
    // This must return before showCost, which dereferences the goods row that such a hero may
    // lack.
    if (!step->visible) {
        upStarBtn->setEnabled(false);  // nothing is sold at a price that cannot be shown
        return properties->setNoGains("");
    }
    step->showHeroes(*hero, hero->quality, hero->getUpStar());
    showCost();
    if (hero->isUpStar())
        properties->setGains(instance<HeroDataMgr>().getNextStarPropertys(*hero, hero->getUpStar()));
    else
        properties->setNoGains("  Max");
}

void AultivateView::showCost() {
    auto next = cost();
    // Without a further star the need is 0, which the step shows as "? / 0".
    step->showMaterial(*soulStone(), next ? next->materialNum : 0);
    upStarBtn->setEnabled(bool(next));
    upStarBtn->setText(next ? hallWord(HallWord::cultivate) : getLangue("tipsfunNoOpen"));
    if (next)
        step->showPrice(next->payType, next->money);
    else
        step->hidePrice();
}

void AultivateView::showMaterialSources() { ItemInfo::showDropPlaces(*soulStone()); }

void AultivateView::addStar() {
    if (!starTaps.accepts()) return;
    auto next = cost();
    // The soul stones share the hero's own type number, so his type also counts the pile.
    if (WidgetData::pileByType(hero->type) < next->materialNum) {
        showMaterialSources();
        return addTips("materialNotEnough");
    }
    if (!checkPrice(next->payType, next->money)) return;
    EquipMessage::sendStarMessage(hero);
    doubleTaps().screenRestored();  // the next star need not wait as long as other requests
}
