/*
 * Feeds ticked orbs to the one that has the bag's focus and previews the result. The bag owns both
 * the focus and the ticks, and its signals lead back to showState, which redraws the tab from
 * them. Choosing starts by putting the bag into the food mode, and each tick updates the preview
 * through OrbGrowth. Feeding reads the ticks, sends them and leaves the mode, and the reply
 * rebuilds the bag and shows the grown orb.
 */
#include "game/features/orbs/OrbSwallowView.h"
#include <cmath>
#include "game/features/orbs/OrbGrowth.h"
#include "game/framework/CodeError.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/Prices.h"
#include "game/tables/Formulas.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"

void OrbTargetPanel::showOrb(const WidgetData& orb, int food) {
    auto levelText = [](int level) { return Langue::getLangue("magicLevel") + std::to_string(level); };
    // magicIndex counts from 1 and the list of names from 0. An orb that adds nothing gets no
    // name, and its index is not used.
    auto property = orb.adds() ? Langue::getLans("MAGICBALL").at(size_t(orb.magicIndex - 1)) : "";
    int value = orb.propertyValue();
    frame->showOrb(orb.type, levelText(orb.level));
    txt_name->setText(orb.name);
    text_attack1->setText(property);
    text_attack2->setText(property);
    text_currentProperty->setText(std::to_string(value));

    // An orb at the top has no next step, and OrbGrowth::of may not be asked about it. It shows a
    // full bar and the same value twice.
    if (!OrbGrowth::canGrow(orb.level, orb.quality)) {
        text_Lv2->setText(levelText(orb.level));
        text_Lv3->setText(Langue::getLangue("magicLevel") + Langue::getLangue("Orb_Top_Level"));
        text_nextProperty->setText(std::to_string(value));
        text_currentExp->setText("");
        return showBars(1, 0);
    }
    auto growth = OrbGrowth::of(orb.level, orb.quality, orb.exp, food);
    // The gain is counted from the present value, not from the level the bar has reached. If food
    // takes an orb from level 3 to 5, this is the difference between levels 6 and 3.
    int gain = FunManager::jewelry_upgrade(orb.control2, growth.level + 1) - value;
    text_Lv2->setText(levelText(growth.level));
    text_Lv3->setText(levelText(growth.level + 1));
    text_nextProperty->setText(fmt::format("{} + {}", value, gain));
    text_currentExp->setText(
        fmt::format("{} ( + {} )  / {}", amountText(growth.own), amountText(growth.added), amountText(growth.needed)));
    // The division is sound because each level that the bar can show has passed canGrow, which
    // demands more than 0 experience.
    showBars(double(growth.own) / growth.needed, double(growth.added) / growth.needed);
}

void OrbTargetPanel::showBars(double own, double added) {
    constexpr double rims = 15;
    double full = bg->width() - rims;
    // The bar is 420 wide, which leaves 405 to fill. Parts of 0.5 and 0.8 give 202 for the orb's
    // own share and 203 for the food, cut from 324 so that it ends at the rim.
    double ownWidth = std::min(full, std::trunc(full * own));
    bgCurrentExp->setWidth(ownWidth);
    bgNextExp->setX(bgCurrentExp->x() + ownWidth);
    bgNextExp->setWidth(std::min(full - ownWidth, std::trunc(full * added)));
}

void OrbSwallowView::init() {
    bag->onFocus.add({this, &OrbSwallowView::showState});
    bag->onTick.add({this, &OrbSwallowView::tickChanged});
}

void OrbSwallowView::addListenerHandler() {
    addViewListener(btn_Select, Event::triggered, &OrbSwallowView::startChoosing);
    addViewListener(btn_Fix, Event::triggered, &OrbSwallowView::feed);
    addViewListener(cancel, Event::triggered, &OrbSwallowView::endChoosing);
    addContextListener(EventType::UPDATE_MONEY, &OrbSwallowView::showState);
    addServerListener(&OrbSwallowView::fed);
}

OrbSwallowView::Food OrbSwallowView::tickedFood() const {
    Food food;
    for (auto& cell : bag->ticked()) {
        auto row = OrbGrowth::row(cell->level, cell->quality);
        if (!row) {
            // The sums go on without this orb, so they are too low from here on, and feed refuses
            // them by this flag.
            food.isKnown = false;
            continue;
        }
        food.exp += row->provide;
        food.coins += row->coin;
    }
    return food;
}

void OrbSwallowView::showState() {
    // The bag raises onFocus while other tabs are open as well. Entering this tab rebuilds the
    // bag, which brings the state up to date.
    if (!visible) return;
    auto orb = targetOrb();
    auto food = tickedFood();
    target->visible = bool(orb);
    if (orb) target->showOrb(*orb, food.exp);

    btn_addOrb->visible = bag->isEmpty();
    text_addOrb->visible = bag->isEmpty();
    text_Prompt->visible = !orb;
    text_Prompt->setText(getLangue(bag->isEmpty() ? "add_orb_Prompt" : "Orb_please_select"));

    btn_Select->visible = !isChoosing() && !bag->isEmpty();
    txt_howTo->visible = orb && !isChoosing();
    setVisible({btn_Fix, cancel, text_useup, moneyIco, text_money}, isChoosing());
    text_money->setText(amountText(food.coins));
    text_money->setColour(food.coins < player().coin ? Ink::button : Ink::lacking);
}

// Choosing the food.
void OrbSwallowView::startChoosing() {
    if (!buttonTaps.accepts()) return;
    auto orb = targetOrb();
    if (!orb) return addTips("Orb_please_select");
    // tickChanged relies on the same condition, since OrbGrowth::of reads the row of the orb's
    // level without a check.
    if (!OrbGrowth::canGrow(orb->level, orb->quality)) return addTips("Orb_Level_top");
    wasBeyondTop = false;
    bag->setMarking(OrbBag::asFood);
    showState();
}

// The orb that passes the top is still needed; each one after it is wasted.
void OrbSwallowView::tickChanged(const GetMagicOrbs& cell) {
    auto orb = targetOrb();
    // The bag also raises onTick for ticks made during a sale, which are no food.
    if (!isChoosing() || !orb || !OrbGrowth::canGrow(orb->level, orb->quality)) return;
    // The cell already has its new state, while wasBeyondTop still has the one before the tick, so
    // this must precede the update below. The tip only warns and the tick stays. Taking a tick
    // away gives no tip.
    if (wasBeyondTop && cell.selected) addTips("Orb_Exp_top");
    wasBeyondTop = OrbGrowth::of(orb->level, orb->quality, orb->exp, tickedFood().exp).isBeyond;
    showState();
}

void OrbSwallowView::endChoosing() {
    // Clearing the ticks raises no signal, so the preview and the cost are redrawn by hand.
    bag->setMarking(OrbBag::off);
    showState();
}

// Feeding.
void OrbSwallowView::feed() {
    if (!buttonTaps.accepts()) return;
    const int orb = bag->focusId();
    // The ids and the sums are taken before endChoosing, which clears the ticks. Apart from a lack
    // of coins, each outcome ends there, even a request that was not sent.
    const auto ids = bag->tickedIds();
    const auto food = tickedFood();
    if (ids.empty()) {
        addTips("noSelectfixEngulfMagic");
    } else if (!food.isKnown) {
        addTips("update_data");
    } else if (!checkPrice(RewardKind::coins, food.coins)) {
        return;  // the ticks stay while he gets more coins
    } else if (GoodsMessage::onSendFeedOrb(orb, ids)) {
        fedOrb = orb;
    }
    endChoosing();
}

void OrbSwallowView::fed(Ref<SJewelry> reply) {
    // Looked up by the id that was sent, because the focus may have moved to another orb before
    // the reply.
    auto orb = WidgetData::hash().getValue(std::exchange(fedOrb, 0));
    bag->rebuild();
    if (orb && reply->code == SJewelry::grown)
        GetGoodsAwardEffectDia::showAward({goodsIcon(*orb, fmt::format("Lv {}", orb->level))});
    addTips(reply->code,
            {{SJewelry::notGrown, "noGoEngulf"},
             {SJewelry::noFood, "NOT_ENOUGH_MAG"},
             {SJewelry::noCoins, "notEnoughCoin"},
             {SJewelry::noDiamonds, "diamendNotEnough"}},
            codeError(reply->code));
}
