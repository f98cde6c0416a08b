/*
 * Shows what the next quality brings to a hero and what it costs, then sends the request once the
 * player has agreed. The hero stored by updata is the one that later taps act on, so updata has to
 * run before any of them. A null cost switches the whole tab to its view for a hero at top quality
 * and hides the button and the step, which is why the tap handlers use the cost without testing
 * it.
 */
#include "game/features/heroes/AdvanceView.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Prices.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/ResignDlg.h"

static Ref<Goods> materialOf(const PurgeData& cost) { return Goods::goods().getValue(cost.materials.at(0).first); }
static int neededOf(const PurgeData& cost) { return cost.materials.at(0).second; }

void AdvanceView::init() {
    propertyTitle->setText(hallWord(HallWord::gains));
    step->caption->setText(hallWord(HallWord::advance));
    step->materialTitle->setText(hallWord(HallWord::material));
}

void AdvanceView::addListenerHandler() {
    GrowthView::addListenerHandler();
    addViewListener(advanceBtn, Event::triggered, &AdvanceView::askToAdvance);
}

Ref<PurgeData> AdvanceView::cost() const { return hero->isUpQuality() ? PurgeData::hash().getValue(hero->quality) : nullptr; }

void AdvanceView::updata(const Ref<HeroData>& shown) {
    hero = shown;
    auto next = cost();
    setVisible({well, step, advanceBtn, propertyTitle}, bool(next));
    setVisible({topWell, topLight, topHead, maxTis}, !next);
    step->showHeroes(*hero, hero->getUpQuality(), hero->foster);
    properties->setValues(*hero);
    if (!next) {
        // The card is borrowed from the step, so showHeroes must have run first, even though the
        // step itself is hidden here.
        topHead->setData(step->nowHead->data());
        return properties->setNoGains("");
    }
    properties->setGains(instance<HeroDataMgr>().getNextPurgePropertys(*hero, hero->getUpQuality()));
    step->showMaterial(*materialOf(*next), neededOf(*next));
    step->showPrice(next->type, next->num);
}

void AdvanceView::showMaterialSources() { ItemInfo::showSources(*materialOf(*cost())); }

void AdvanceView::askToAdvance() {
    auto next = cost();
    // A shortage of material ends here, before any question is asked. The money is checked only
    // after OK.
    if (WidgetData::pileByType(materialOf(*next)->type) < neededOf(*next)) return showMaterialSources();

    enum { inCoins, inDiamonds };  // the entries of the language list
    auto question = Langue::getLans("herojinjie").at(next->type == RewardKind::coins ? inCoins : inDiamonds);
    // The hero and the cost are held as they were when the question was put, so choosing another
    // hero meanwhile does not change what OK pays for.
    auto advance = [next, hero = hero] {
        if (checkPrice(next->type, next->num)) EquipMessage::sendJinjieMessage(hero);
    };
    ResignDlg::ask(replaceFirst(question, "*", amountText(next->num)), {this, advance});
}
