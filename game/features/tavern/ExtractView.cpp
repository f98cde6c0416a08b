/*
 * Sells the heroes of the current offer, one to a card, and fetches another offer on request. The
 * offer and its countdown live in the shared tavernData, from which updata fills the cards.
 * `offerInDoubt` guards the exchange with the server: askForOffer and buy set it once a request is
 * sent, and offerCame and bought settle it. While it is set, a press on a card's button or on
 * refresh asks for the present offer instead of buying or refreshing.
 */
#include "game/features/tavern/ExtractView.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/DataEyeManger.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Message.h"
#include "game/player/Prices.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Growth.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/ResignDlg.h"

namespace {

Ref<HeroData> heroOfCard(const TavernHeroVo& offer) {
    constexpr int noStars = 0, firstLevel = 1;
    return heroOnOffer(offer.type, offer.quality, noStars, firstLevel);
}

// A countdown that has run past its end counts as zero seconds, so no negative time reaches the
// price calculation.
int priceOfRefresh() { return configData().coolDownPrice(std::max(tavernData().fushData1->time(), 0)); }

}  // namespace

void ExtractCard::setOffer(const Ref<TavernHeroVo>& v) {
    constexpr Point entrance{145, 236};
    // The hero is built again only when the offer is a different object; showing the same offer
    // twice keeps him.
    if (std::exchange(offer, v) != v) hero = v ? heroOfCard(*v) : nullptr;
    // A hero exists only if there is an offer, so testing `hero` also guards the reads of `offer`.
    auto priceRow = hero ? HeroPriceData::hash().getValue(joined(offer->ravity, offer->quality)) : nullptr;
    buyHero->visible = true;
    if (!priceRow) {
        const bool wasRecruited = !offer;  // or else only a newer server knows him, or his price
        booth->setNobody(wasRecruited);
        return buyHero->showState(Langue::getLangue(wasRecruited ? "alreadyBuy" : "functionWait"));
    }
    // Whatever the row's type, if it is not diamonds the price is taken in coins.
    currency = priceRow->type == RewardKind::diamonds ? RewardKind::diamonds : RewardKind::coins;
    price = priceRow->price;
    booth->setHero(hero);
    buyHero->showPrice(currency, price);
    animations().createSecneEffect("effect_017", entrance.x, entrance.y, *booth);
}

void ExtractView::addListenerHandler() {
    for (auto& card : cards())
        addViewListener(card->buyHero, Event::triggered, [this, card] { buy(*card); });
    addViewListener(btn_Refresh, Event::triggered, &ExtractView::askToRefresh);
    addServerListener(&ExtractView::offerCame);
    addServerListener(&ExtractView::bought);
}

void ExtractView::hide() {
    if (loaded) tavernData().fushData1->dispose();
}

void ExtractView::initData() {
    // The countdown's listeners are added once; on later calls the cards simply stay as they are.
    if (std::exchange(loaded, true)) return;
    tavernData().fushData1->onTick.add({this, &ExtractView::showPrice});
    tavernData().fushData1->onTimeEnd.add({this, &ExtractView::showFreeRefresh});
    if (tavernData().offerInDoubt) return askForOffer(Offer::present);
    updata();
    showCountdown();
}

// The heroes come in one after the other, so that no frame has to load three figures.
void ExtractView::updata() {
    constexpr double secondsApart = 0.12;
    int id = 0;
    for (auto& card : cards()) {
        ++id;
        card->touchable = false;  // it may still show the offer before
        // Cards are numbered from 1, like the ids that offerOnCard looks for, and fill after 0.12,
        // 0.24 and 0.36 seconds. The offer is looked up when the delay ends, so a list replaced in
        // the meantime is shown in its newer form.
        auto comeIn = [card, id] {
            card->setOffer(tavernData().offerOnCard(id));
            card->touchable = true;
        };
        delayCall(comeIn, id * secondsApart);
    }
}

void ExtractView::showCountdown() { tavernData().fushData1->cdTime(text_time); }
void ExtractView::showPrice() { text_diamond->setText(std::to_string(priceOfRefresh())); }

void ExtractView::showFreeRefresh() {
    text_time->setText(getLangue("REFRESH_ONE"));
    text_diamond->setText("0");
}

// Another offer.
void ExtractView::askForOffer(Offer which) {
    auto request = create<CSearchhero>();
    request->type = int(which);
    // Remembers whether the offer was already in doubt before this request, which offerCame needs
    // to judge a refusal.
    if (Message::sendMessage(request)) wasInDoubt = std::exchange(tavernData().offerInDoubt, true);
}

void ExtractView::askToRefresh() {
    if (tavernData().offerInDoubt) return askForOffer(Offer::present);
    if (tavernData().fushData1->time() <= 0) return refresh();
    ResignDlg::ask(Langue::filled("tavernBuy", priceOfRefresh()), {this, &ExtractView::refresh});
}

void ExtractView::refresh() {
    // Worked out again here, because the countdown ran on while the player was being asked to
    // confirm.
    refreshPrice = priceOfRefresh();
    if (checkPrice(RewardKind::diamonds, refreshPrice)) askForOffer(Offer::fresh);
}

void ExtractView::offerCame(Ref<SSearchhero> reply) {
    enum { done, noCoins, noDiamonds, doneToo };
    addTips(reply->code, {{noCoins, "notEnoughCoin"}, {noDiamonds, "diamendNotEnough"}});
    auto& tavern = tavernData();
    const bool isRefused = reply->code != done && reply->code != doneToo;
    // If the shown offer was certain before the request, a refusal makes it certain again; if it
    // was already in doubt, say after a new connection, the refusal proves nothing and the doubt
    // stays.
    if (!isRefused || !wasInDoubt) tavern.offerInDoubt = false;  // a refusal leaves the offer as it was
    if (isRefused) return;

    dataEye().buyItem(DataEyeManger::FLUSH_HERO, refreshPrice, 1, DataEyeManger::FLUSH_HERO);
    tavern.heroList = reply->heroes;
    tavern.fushData1->setTime(reply->cd);
    updata();
    showCountdown();
}

// Buying.
void ExtractView::buy(const ExtractCard& card) {
    if (tavernData().offerInDoubt) return askForOffer(Offer::present);
    if (int(instance<HeroDataMgr>().hash.size()) >= player().hero_gridCount) return addTips("MaxHero");
    if (!checkPrice(card.currency, card.price)) return;
    auto request = create<CBuyhero>();
    // `offer` is set here: setOffer enables the button only together with a price, and a price
    // needs an offer.
    request->id = card.offer->id;
    if (!Message::sendMessage(request)) return;
    buying = card.offer;
    tavernData().offerInDoubt = true;
}

void ExtractView::bought(Ref<SBuyhero> reply) {
    addTips(reply->code, {{1, "notEnoughCoin"}, {2, "diamendNotEnough"}, {3, "MaxHero"}, {ReplyCode::error, "alreadyBuy"}});
    auto offer = std::exchange(buying, nullptr);
    if (!offer) return;
    // Even a refusal is an answer, so the doubt ends before the code is checked; without a
    // purchase of this view's own, the flag is left alone.
    tavernData().offerInDoubt = false;
    if (reply->code != ReplyCode::ok) return;
    GetGoodsAwardEffectDia::showRecruit(heroOfCard(*offer));
    // With the offer gone from the list, updata finds none for that card, and setOffer then stamps
    // the booth as recruited.
    std::erase(tavernData().heroList, offer);
    updata();
}
