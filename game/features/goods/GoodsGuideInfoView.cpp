/*
 * Fills the item view and decides what its main button offers. setData keeps the item first,
 * because the steps for description, price and button all read it from there, and it hands the
 * hero on to the card. So curr_data has to be set before setData. showHonorPrice and hideButtons
 * change what setData has laid out and belong after it.
 */
#include "game/features/goods/GoodsGuideInfoView.h"
#include <fmt/format.h>
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/tables/WidgetData.h"

EquipPropertySheet::EquipPropertySheet() {
    constexpr double secondColumn = 148, mainLine = 23, firstFurtherLine = 70, lineStep = 22.5;
    constexpr unsigned rule = 0xB56418;
    touchable = false;
    for (double y : {12, 59}) {
        add(quad(88, 1, rule).at(0, y).alpha(0.6));
        add(quad(88, 1, rule).at(182, y).alpha(0.6));
    }
    add(quad(270, 1, rule).at(0, 163).alpha(0.6));

    // Cut or filled up to the length of PROPERTY_LIST, so that there is one value field for each
    // property and setData can use the same index for both.
    auto titles = Langue::getLans("MAGICBALL");
    titles.resize(std::size(PROPERTY_LIST));
    for (size_t i = 0; i < titles.size(); ++i) {
        int line = int(i) / 2;
        double x = i % 2 ? secondColumn : 0;
        double y = line == 0 ? mainLine : firstFurtherLine + (line - 1) * lineStep;
        add(label(18, Ink::paperText).at(x, y).size(52, 24).left().text(titles[i]));
        values.push_back(label(18, Ink::paperValue).at(x + 52, y).size(70, 24).bold().right().fit());
        add(values.back());
    }
}

void EquipPropertySheet::setData(const Goods& goods) {
    for (size_t i = 0; i < values.size(); ++i)
        values[i]->setText(amountText(goods.*PROPERTY_LIST[i].value));
    txt_solt->setText(std::to_string(goods.maxSocket));
    txt_power->setText(amountText(goods.combatPower()));
}

void GoodsGuideInfoView::addListenerHandler() { addViewListener(btn_Swallow, Event::triggered, &GoodsGuideInfoView::swallow); }

// The card reads its hero and isDrak while it is being filled, so both are set before its setData.
// With isDrak off the card is not greyed here, even if the hero has no such piece.
void GoodsGuideInfoView::setData(const Ref<Goods>& goods) {
    shown = goods;
    grid->isDrak = false;
    grid->hero = curr_data;
    grid->setData(goods);
    view_equip->setData(*goods);
    view_equip->visible = goods->tab == BagTab::equipment;
    view_des->visible = !view_equip->visible;
    showDescription();
    showPrice();
    updateBtnStatus();
}

void GoodsGuideInfoView::showDescription() {
    bool liesInABag = shown->tab == BagTab::materials || shown->tab == BagTab::props;
    view_des->txt_des->setText(shown->desc);
    view_des->watermark->setTexture(getTexture(shown->picture));
    view_des->txt_owned->setText(getLangue("goods_Owned") + amountText(WidgetData::pileByType(shown->type)));
    view_des->txt_owned->visible = liesInABag;
}

void GoodsGuideInfoView::showPrice() {
    bool isMoney = !shown->isPack && (shown->type == RewardKind::coins || shown->type == RewardKind::diamonds);
    // A pack is priced as a whole: 5 pieces at 20 make 100. Coins and diamonds outside a pack have
    // neither price nor source, and a price of 0 hides the line.
    int price = shown->isPack ? shown->Price * shown->pile : shown->Price;
    view_price->txt_price->setText(isMoney ? "" : amountText(price));
    view_price->visible = !isMoney && price > 0;
    grid->showSource(!isMoney);
}

void GoodsGuideInfoView::showHonorPrice(int honor) {
    view_price->currency->setTexture(getTexture("ui_pvp_rongyuzhibiaozhi"));
    view_price->txt_price->setText(amountText(honor));
    view_price->visible = true;
}

// The order of the checks matters. A piece of the same type in the seat is taken off, whatever
// else the player owns; only then does it count whether one can be put on, and forging is offered
// if not. An empty seat gives 0, which turns replace into equip.
GoodsGuideInfoView::Action GoodsGuideInfoView::action() const {
    if (!curr_data) return Action::sell;
    int worn = typeInFifthSeat(*curr_data);
    if (worn == shown->type) return Action::takeOff;
    if (!WidgetData::getCanEquipWidgetByType(shown->type)) return Action::forge;
    return worn ? Action::replace : Action::equip;
}

void GoodsGuideInfoView::updateBtnStatus() {
    // Indexed by the value of Action, so the order here has to follow the enum.
    constexpr const char* captions[] = {"SELL", "forge", "EQUIP", "replace", "noreplceNull"};  // by action
    constexpr double besideSwallow = 21, alone = 100;
    if (!shown) return;
    btn_ok->setText(getLangue(captions[int(action())]));
    if (!shown->isOrb()) btn_Swallow->visible = false;
    btn_ok->setX(btn_Swallow->visible ? besideSwallow : alone);
}

// Gives the sheet the room of the buttons, and that of the price line too if it is hidden.
// Properties and watermark move by half of the gain to stay centred, the owned count by all of it
// to stay at the foot. The shifts start from the present places, so the price must be settled
// before and the call made once.
void GoodsGuideInfoView::hideButtons() {
    constexpr double buttonRoom = 60;
    btn_ok->visible = false;
    btn_Swallow->visible = false;
    double gained = buttonRoom + (view_price->visible ? 0 : view_price->height());
    sheet->setHeight(sheet->height() + gained);
    view_equip->setY(view_equip->y() + gained / 2);
    view_des->txt_owned->setY(view_des->txt_owned->y() + gained);
    view_des->watermark->setY(view_des->watermark->y() + gained / 2);
    view_price->setY(view_price->y() + buttonRoom + 2);
}

void GoodsGuideInfoView::swallow() {
    if (!shown->isOrb()) return;

    // An orb that is only looked at cannot be fed.
    if (!dynamic_cast<WidgetData*>(shown.get())) return addTips("notGet_goods");
    dialogs().open(Screen::orbs, Value::List{OrbsTab::swallow, shown});
}
