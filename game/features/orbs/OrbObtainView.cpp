/*
 * Draws orbs on a ladder of five levels and sells ticked orbs from the shared bag. The server
 * tells which levels are open, and each rung keeps that state in the visibility of its mask. A
 * draw remembers its level until the reply, which closes that level, opens the one it names and
 * shows the new orb in the bag. A sale takes two presses of one button, and the pictures of the
 * sold orbs wait for the reply before they fly.
 */
#include "game/features/orbs/OrbObtainView.h"
#include "game/framework/CodeError.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/player/Prices.h"
#include "game/tables/Forging.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

OrbRung::OrbRung(int level) : level(level) {
    btn_draw->setUpState(getTexture(fmt::format("ui_button_baozhuhuoquanniu{}", level)));
    up->visible = level > 1;
    setOpen(false);
    if (auto price = MagicorbsData::hash().getValue(level)) {
        currency->setTexture(Res::getGoldPhoto(price->coinType));
        txt_price->setText(amountText(price->coinCount));
    }
}

void OrbRung::setOpen(bool open) {
    // The mask is what isOpen reads. It never shows on level 1, so that level stays open even
    // after setOpen(false).
    mask->visible = !open && level > 1;
    up->setTexture(getTexture(open ? "ui_zhuangshi_baozhuhuoqu_jiantou1" : "ui_zhuangshi_baozhuhuoqu_jiantou2"));
}

void OrbObtainView::init() {
    openAction = loopingEffect("effect_030");
    openAction->visible = false;
    add(openAction);
    sale->onPress.add({this, &OrbObtainView::sellPressed});
    sale->onCancel.add({this, &OrbObtainView::endSale});
    bag->onTick.add({this, &OrbObtainView::tickChanged});
}

void OrbObtainView::addListenerHandler() {
    // The handlers hold plain pointers to the rungs, which the ladder keeps alive as long as the
    // view.
    for (auto& rung : ladder)
        addViewListener(rung->btn_draw, Event::triggered, [this, pressed = rung.get()] { drawAt(*pressed); });
    addViewListener(btn_automatic, Event::triggered, [this] { drawAt(highestOpen()); });
    addServerListener(&OrbObtainView::statesTold);
    addServerListener(&OrbObtainView::drawn);
    addServerListener(&OrbObtainView::sold);
}

void OrbObtainView::enterTab() {
    // Asked again at each entry until the server has answered once. After that, the replies to
    // draws keep the ladder up to date.
    if (!knowsStates) Message::sendMessage(create<CMagicOrbsState>());
    bag->rebuild();
}

// The ladder.
void OrbObtainView::statesTold(Ref<SMagicOrbsState> reply) {
    knowsStates = true;
    for (auto& entry : reply->magicOrbs)
        setOpen(entry->level, entry->state != 0);
}

void OrbObtainView::setOpen(int level, bool open) {
    // Level 0 comes here when a draw reply arrives that this view was not waiting for, and it must
    // not reach the array.
    if (level < 1 || level > int(ladder.size())) return;
    ladder[size_t(level - 1)]->setOpen(open);
    auto& highest = highestOpen();
    openAction->visible = highest.level > 1;
    openAction->setPlace(highest.x() + highest.mask->width() / 2, highest.y() + highest.mask->height() / 2);
}

OrbRung& OrbObtainView::highestOpen() const {
    // Searches from the top down. The result needs no check for the end because level 1 is always
    // open.
    return **std::find_if(ladder.rbegin(), ladder.rend(), [](auto& rung) { return rung->isOpen(); });
}

// Whether a level is open, and whether the coins suffice, is for the server to say.
void OrbObtainView::drawAt(const OrbRung& rung) {
    auto price = MagicorbsData::hash().getValue(rung.level);
    if (!price) return;
    if (price->coinType == RewardKind::diamonds && !checkPrice(RewardKind::diamonds, price->coinCount)) return;
    // Orbs count against the open cells: with 24 of them, the 24th orb still fits and the next
    // draw is refused here without a request.
    if (int(WidgetData::getMagicBalls().size()) >= player().bagprop) return addTips("orbCaps");

    auto request = create<CGetMagicOrbs>();
    request->level = rung.level;
    if (Message::sendMessage(request)) drawnLevel = rung.level;
}

void OrbObtainView::drawn(Ref<SGetMagicOrbs> reply) {
    enum { noCoins = 1, noDiamonds, bagFull };
    constexpr int celebratedQuality = 4;
    // Cleared before the code is looked at, so a refused draw does not leave its level behind for
    // a later reply.
    int level = std::exchange(drawnLevel, 0);
    if (reply->code != ReplyCode::ok) {
        bool wasClosed = level > 0 && !ladder[size_t(level - 1)]->isOpen();
        return addTips(reply->code, {{noCoins, "notEnoughCoin"}, {noDiamonds, "diamendNotEnough"}, {bagFull, "ToolPackFull"}},
                       wasClosed ? "orbLevelClosed" : codeError(reply->code));
    }
    setOpen(level, false);  // only a draw that took place uses its level up
    // Opening comes second because the reply may name the level just used. In the other order that
    // level would end up closed.
    setOpen(reply->level, true);

    auto kind = Goods::goods().getValue(reply->type);
    if (!kind) return;
    bag->welcome(reply->id);
    if (kind->quality >= celebratedQuality) GetGoodsAwardEffectDia::showAward({goodsIcon(*kind, "Lv 1")});
}

// The sale.
void OrbObtainView::sellPressed() {
    if (bag->marking() != OrbBag::forSale) {
        if (bag->isEmpty()) return addTips("currentPageNogoods");
        bag->setMarking(OrbBag::forSale);
        sale->setMarking(true);
        return;
    }
    // Ending the sale clears the ticks, so the ids are read first.
    auto ids = bag->tickedIds();
    endSale();
    if (ids.empty()) return addTips("noSelectSellGoods");
    if (!EquipMessage::sendSellItems(BagTab::props, ids)) return;
    // The pictures are taken while the cells still hold these orbs, and only once the request is
    // sent, so a sale that was not sent leaves none behind.
    for (int id : ids)
        picturesOnSale.push_back(bag->pictureOf(id));
}

void OrbObtainView::endSale() {
    bag->setMarking(OrbBag::off);
    sale->setMarking(false);
}

// The tip and the sound of any sale come from the equipment handler.
void OrbObtainView::sold(Ref<SOversellItem> reply) {
    // Emptied for a refusal too, or these pictures would fly with the next successful sale.
    auto pictures = std::exchange(picturesOnSale, {});
    if (reply->code != ReplyCode::ok) return;
    for (auto& picture : pictures)
        flyToPurse(picture);
}

void OrbObtainView::flyToPurse(Ref<ViewWidget> picture) {
    constexpr double landingScale = 0.4;
    // The picture's place is measured in the bag's parent, so it is right only where this view has
    // the same origin.
    add(picture);
    sale->collect(*picture, OrbFrame::side, landingScale);
}
