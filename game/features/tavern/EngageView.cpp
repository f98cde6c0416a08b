/*
 * Lists the mercenaries for hire and carries out a hire. initData asks the server for the offers,
 * offersCame stores them in the shared tavernData and fills the strip, and a new selection travels
 * through offerChosen, a NOTIFY_MERCENARY_SELECT event and showOffer to the details and the price
 * button. hire sends the request and keeps the offer in `hiring` until hired gets the reply. The
 * details read an offer's table rows without null checks, which works because offersCame drops the
 * offers that the tables don't know.
 */
#include "game/features/tavern/EngageView.h"
#include "game/features/tavern/MercenaryIconRender.h"
#include "game/framework/CodeError.h"
#include "game/player/Message.h"
#include "game/player/Prices.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"

namespace {

Ref<MercenaryData> termsOf(const GateHero& offer) { return MercenaryData::hash().getValue(offer.id); }

Ref<HeroData> mercenaryOf(const GateHero& offer) {
    auto terms = termsOf(offer);
    // Null when either lookup fails: the offer's id in MercenaryData or, inside heroOnOffer, the
    // heroID that this row names.
    return terms ? heroOnOffer(terms->heroID, terms->quality, terms->star, terms->level) : nullptr;
}

// Nothing for a state that only a newer server knows.
std::string whyNotForHire(int state) {
    if (state == MercenaryState::hired) return Langue::getLangue("Already_Buy");
    return state == MercenaryState::locked ? Langue::getLangue("Not_Unlock") : "";
}

}  // namespace

void EngageView::init() {
    list_mercenary->setRows<MercenaryIconRender>(
        {.order = Tiles::columns, .w = 100, .h = 100, .gapX = 3, .left = 4, .top = 10, .across = 1, .pages = true, .all = true});
    list_mercenary->setPolicy(Scroller::on, Scroller::off);
    // The middle of a 100 by 100 tile, since offerChosen hangs the glow on the chosen row itself.
    glow->setPlace(50, 50);
}

void EngageView::addListenerHandler() {
    addViewListener(list_mercenary, Event::change, &EngageView::offerChosen);
    addViewListener(list_mercenary, Event::scroll,
                    [this] { tavernData().mercenaryScroll = list_mercenary->horizontalPosition(); });
    addContextListener(EventType::NOTIFY_MERCENARY_BUY,
                       [this] { list_mercenary->setHorizontalPosition(tavernData().mercenaryScroll); });
    addViewListener(btn_diamond, Event::triggered, &EngageView::hire);
    addContextListener(EventType::NOTIFY_MERCENARY_SELECT, &EngageView::showOffer);
    addServerListener(&EngageView::offersCame);
    addServerListener(&EngageView::hired);
}

void EngageView::dispose() {
    View::dispose();
    glow->dispose();
}

void EngageView::initData() {
    // `fetched` is set by the reply, not by the request, so a tab shown again before the reply
    // asks once more.
    if (!fetched) Message::sendMessage(create<CIsHeroBuy>());
}

void EngageView::offersCame(Ref<SIsHeroBuy> reply) {
    fetched = true;
    auto& offers = tavernData().MercenaryList;
    offers = reply->heroes;
    std::erase_if(offers, [](auto& offer) { return !mercenaryOf(*offer); });  // the server's tables may be newer

    int selected = std::max(list_mercenary->selectedIndex(), 0);
    // Read before setData, because a scroll event during the refill would overwrite the stored
    // position.
    double scrolled = tavernData().mercenaryScroll;
    list_mercenary->setData({offers.begin(), offers.end()});
    list_mercenary->setHorizontalPosition(scrolled);
    // Keeps the selection where it was if the list is long enough: index 5 with three offers
    // becomes 2, and an empty list gives -1.
    list_mercenary->setSelectedIndex(std::min(selected, int(offers.size()) - 1));
}

void EngageView::offerChosen() {
    auto offer = list_mercenary->selectedItem().as<Ref<GateHero>>();
    if (!offer) return;
    // Brings the strip up to date before row() is asked for the selected tile.
    list_mercenary->validate();
    list_mercenary->row(list_mercenary->selectedIndex())->add(glow);
    dispatch(EventType::NOTIFY_MERCENARY_SELECT, offer);
}

void EngageView::showOffer(Ref<GateHero> offer) {
    if (!offer) return;
    chosen = offer;
    showHero(mercenaryOf(*offer));
    showTerms();
}

void EngageView::showHero(const Ref<HeroData>& hero) {
    voice.play(*hero);
    heroPanel->setHero(hero);
    heroIcon->setTexture(Res::getHeroIcoPhoto(hero->show));
    heroFrame->setTexture(HeroLook::frame(hero->quality));
    text_heroName->setText(hero->name);
    text_heroName->setColour(HeroLook::colour(hero->quality));
    text_expertValue->setText(HeroLook::jobName(hero->job));
    text_HabitWeaponValue->setText(HeroLook::weaponName(hero->weapon));
    text_heroInfo->setText(hero->des);
    skills->setHero(*hero);
}

void EngageView::showTerms() {
    auto terms = termsOf(*chosen);
    bool isHired = chosen->state == MercenaryState::hired;
    // The button starts hidden and first appears here, when `chosen` is set; hire, which reads
    // `chosen` unchecked, relies on that.
    btn_diamond->visible = true;
    if (chosen->state == MercenaryState::forHire)
        btn_diamond->showPrice(terms->payType, terms->sellPrice);
    else
        btn_diamond->showState(whyNotForHire(chosen->state));
    text_Competence->setText(isHired ? mercenaryWord(MercenaryWord::joined) : Langue::filled("Hero_IN_Unlock", terms->pointID));
}

void EngageView::hire() {
    auto terms = termsOf(*chosen);
    if (!checkPrice(terms->payType, terms->sellPrice)) return;
    auto request = create<CHeroBuy>();
    request->id = chosen->id;
    if (Message::sendMessage(request)) hiring = chosen;
}

void EngageView::hired(Ref<SHeroBuy> reply) {
    addTips(reply->state,
            {{ReplyCode::ok, "buySuccess"},
             {1, "notEnoughCoin"},
             {2, "Not_Reached_Points"},
             {3, "Already_Buy"},
             {4, "Configuration_ERR"},
             {5, "MaxHero"},
             {6, "diamendNotEnough"}},
            codeError(reply->state));
    // Cleared before the result is looked at, so a refused purchase leaves nothing behind for a
    // later reply to pick up.
    auto offer = std::exchange(hiring, nullptr);
    if (reply->state != ReplyCode::ok || !offer) return;
    // Changes the object that tavernData's list also holds, so the new state lasts without another
    // fetch.
    offer->state = MercenaryState::hired;
    list_mercenary->refresh(offer);
    // Another mercenary may have been selected during the wait: this redraws the terms of
    // `chosen`, while the award shows `offer`.
    showTerms();
    GetGoodsAwardEffectDia::showRecruit(mercenaryOf(*offer));
}
