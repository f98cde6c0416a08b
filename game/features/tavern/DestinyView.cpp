/*
 * Runs the soul wheel: asking for a wheel, buying a new one, drawing souls and playing the
 * animation for each. Requests go out through Message, and the replies come back to wheelCame and
 * drawn, which update tavernData before the wheel moves. wheelInDoubt marks that the server may
 * hold another wheel than the one stored here. While it is set, a draw or a refresh first asks for
 * the present wheel. `running` locks the buttons during an animation and holds back the request
 * that the end of the countdown would send.
 */
#include "game/features/tavern/DestinyView.h"
#include <fmt/format.h>
#include "game/features/tavern/TavernData.h"
#include "game/player/GameSocket.h"
#include "game/player/Message.h"
#include "game/player/Prices.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Goods.h"

// The single diamond price times what hasSoul() gives: at 10 each with 4 left, 40.
static int priceOfAllSouls() { return configData().herosoul_cq * tavernData().hasSoul(); }

void DestinyView::addListenerHandler() {
    addViewListener(buyBtn_2, Event::triggered, [this] { askToDraw(Draw::gold); });
    addViewListener(buyBtn_1, Event::triggered, [this] { askToDraw(Draw::diamond); });
    addViewListener(buyBtn_0, Event::triggered, [this] { askToDraw(Draw::all); });
    addViewListener(fushBtn, Event::triggered, &DestinyView::refreshTapped);
    addServerListener(&DestinyView::wheelCame);
    addServerListener(&DestinyView::drawn);
}

void DestinyView::hide() {
    if (!isInitData) return;
    tavernData().fushData2->dispose();
    tavernData().fushData3->dispose();
}

void DestinyView::initData() {
    // Only the first call goes on, so the timer's listener is added once.
    if (std::exchange(isInitData, true)) return;
    auto& config = configData();
    buyBtn_2->showPrice(RewardKind::coins, config.herosoul_coin_count);
    buyBtn_1->showPrice(RewardKind::diamonds, config.herosoul_cq);
    fushBtn->showPrice(RewardKind::diamonds, config.herosoul_refresh);
    updata();

    auto& expiry = *tavernData().fushData2;
    // Hooked up before the early return, so that the end of a wheel that comes only with the reply
    // is noticed too.
    expiry.onTimeEnd.add({this, &DestinyView::wheelRanOut});
    if (expiry.time() <= 0 || tavernData().wheelInDoubt) return askForWheel(Wheel::present);
    showCountdowns();
    askForDraws();
}

void DestinyView::updata() {
    wheel->setSouls(tavernData().heroSoulVector);
    buyBtn_0->showPrice(RewardKind::diamonds, priceOfAllSouls());
    showDrawsLeft();
}

void DestinyView::showDrawsLeft() {
    leftTmies->setText(fmt::format("{}/{}", tavernData().leftTimes, configData().herosoul_cq_times));
}

void DestinyView::showCountdowns() {
    constexpr int zerosAtEnd = 1;
    auto& tavern = tavernData();
    // Noted only for a countdown with time left. wheelRanOut needs this note before it asks for a
    // new wheel.
    if (tavern.fushData2->time() > 0) expiryWatched = true;
    tavern.fushData2->cdTime(fushTime, nullptr, zerosAtEnd);
    tavern.fushData3->cdTime(buyTimeNum, nullptr, zerosAtEnd);
}

// Nothing is locked before the reply: the waiting overlay does that, and it goes by itself when the line is cut.
void DestinyView::setRunning(Motion v) {
    running = v;
    for (auto& button : {buyBtn_0, buyBtn_1, buyBtn_2, fushBtn})
        button->touchable = v == Motion::none;
    onRunning.raise(v == Motion::byPlayer);
    // A countdown that ended during the animation was passed over by wheelRanOut, so it is caught
    // up on here.
    if (v == Motion::none && tavernData().fushData2->time() <= 0) wheelRanOut();
}

// A reply does not say whether it tells of the present wheel or of the one that was bought, so one request follows the other.
static bool isWheelAwaited() { return gameSocket().awaits(CHerosoul::CMD); }

// Another wheel.
void DestinyView::askForWheel(Wheel which, Motion cause) {
    refresh = cause;
    wantsAnother = false;
    // The reply already on its way will do. It is then handled with the cause just stored.
    if (isWheelAwaited()) return Message::showLoader(CHerosoul::CMD);
    auto request = create<CHerosoul>();
    request->type = int(which);
    // The earlier doubt is kept for a refusal: wheelCame then clears a doubt that this request
    // alone raised, but not one left by an unanswered draw.
    if (Message::sendMessage(request)) wasInDoubt = std::exchange(tavernData().wheelInDoubt, true);
}

// A new day may have brought new draws for coins. The player goes on meanwhile with the wheel that he sees.
void DestinyView::askForDraws() {
    wantsAnother = false;
    if (!isWheelAwaited()) sendMessage(create<CHerosoul>());
}

void DestinyView::refreshTapped() {
    if (!isWheelAwaited() && !tavernData().wheelInDoubt) return buyRefresh();
    askForWheel(Wheel::present);
    // Set after the call, because askForWheel clears it. wheelCame then buys the new wheel once
    // the present one is confirmed.
    wantsAnother = true;
}

void DestinyView::buyRefresh() {
    if (checkPrice(RewardKind::diamonds, configData().herosoul_refresh)) askForWheel(Wheel::fresh, Motion::byPlayer);
}

void DestinyView::wheelRanOut() {
    // The order matters: while the wheel runs, the note is not used up, so the call from
    // setRunning still finds it.
    if (running != Motion::none || !std::exchange(expiryWatched, false)) return;
    askForWheel(Wheel::present, Motion::byItself);
}

// Whether they are those that the player sees.
static bool areShown(const std::vector<Ref<heroSoulList>>& souls) {
    auto same = [](auto& a, auto& b) { return std::tie(a->pos, a->id, a->type) == std::tie(b->pos, b->id, b->type); };
    return std::ranges::equal(souls, tavernData().heroSoulVector, same);
}

void DestinyView::wheelCame(Ref<SHerosoul> reply) {
    if (reply->code == ReplyCode::ok || !wasInDoubt) tavernData().wheelInDoubt = false;  // a refusal leaves the wheel as it was
    addTips(reply->code, {{1, "diamendNotEnough"}, {2, "Configuration_ERR"}});
    const Motion refreshedBy = std::exchange(refresh, Motion::none);
    const bool isAnotherWanted = std::exchange(wantsAnother, false);
    if (reply->code != ReplyCode::ok) return;

    auto souls = reply->herosoul;
    // Positions count from 1. Souls outside the wheel's cells are dropped, since no cell could
    // show them.
    std::erase_if(souls, [](auto& soul) { return soul->pos < 1 || soul->pos > SoulWheel::cellCount; });
    std::ranges::sort(souls, {}, [](auto& soul) { return soul->pos; });
    // Compared before the new souls replace the stored ones, and after sorting, as the comparison
    // goes pair by pair.
    const bool wasShown = areShown(souls);
    auto& tavern = tavernData();
    tavern.heroSoulVector = std::move(souls);
    tavern.leftTimes = reply->lefttimes;
    tavern.fushData2->setTime(reply->time);
    tavern.fushData3->setTime(reply->coin_time);
    // Forgets the old wheel's countdown. If the reply brings no time either, its end does not set
    // off another request.
    expiryWatched = false;
    showCountdowns();
    // Without a refresh to show, or with the wheel already moving, the souls are shown at once.
    // Otherwise the old ones stay in view until wheelSpun calls updata.
    if (refreshedBy == Motion::none || running != Motion::none) {
        updata();
        if (isAnotherWanted && wasShown) buyRefresh();  // who has not seen a wheel does not pay for its end
        return;
    }

    setRunning(refreshedBy);
    wheel->spin({this, &DestinyView::wheelSpun});
}

void DestinyView::wheelSpun() {
    updata();
    setRunning(Motion::none);
}

// Drawing.
static bool refuseDraw(std::string_view tip) {
    Clickable::addTips(tip);
    return false;
}

// Whether its cell is empty though it can be won: only a newer server knows what it is.
static bool isUnseen(const Ref<heroSoulList>& soul) {
    return soul->type == TavernData::onWheel && !Goods::goods().containsKey(soul->id);
}

bool DestinyView::mayDraw(Draw kind) {
    auto& tavern = tavernData();
    if (tavern.hasSoul() == 0) return refuseDraw("NO_HAS_HERO");
    if (std::ranges::any_of(tavern.heroSoulVector, isUnseen)) return refuseDraw("update_data");
    // Diamond draws need only the price. The tests below, for the waiting time and the draws left,
    // hold for coins alone.
    if (kind == Draw::all) return checkPrice(RewardKind::diamonds, priceOfAllSouls());
    if (kind == Draw::diamond) return checkPrice(RewardKind::diamonds, configData().herosoul_cq);
    if (tavern.fushData3->time() > 0) return refuseDraw("HAS_GOLD_CD");
    if (tavern.leftTimes <= 0) {
        // The count may be out of date, so it is asked for again while this tap is still refused.
        askForDraws();
        return refuseDraw("NOt_HAS_TIMES");
    }
    return checkPrice(RewardKind::coins, configData().herosoul_coin_count);
}

void DestinyView::askToDraw(Draw kind) {
    // This tap draws nothing. It only fetches the present wheel, and the player has to tap again.
    if (tavernData().wheelInDoubt) return askForWheel(Wheel::present);
    if (!mayDraw(kind)) return;
    _type = kind;
    auto request = create<CGetherosoul>();
    request->type = int(kind);
    // Until the reply comes, it is unknown whether the draw took place. If none comes, the mark
    // stays and the next tap asks for the wheel first.
    if (Message::sendMessage(request)) tavernData().wheelInDoubt = true;
}

void DestinyView::drawn(Ref<SGetherosoul> reply) {
    // Any reply settles the doubt, a refusal too.
    tavernData().wheelInDoubt = false;
    addTips(reply->code, {{1, "notEnoughCoin"},
                          {2, "diamendNotEnough"},
                          {3, "HAS_GOLD_CD"},
                          {4, "Configuration_ERR"},
                          {5, "diamendNotEnough"},
                          {6, "clearPack"},
                          {7, "NOt_HAS_TIMES"},
                          {8, "NO_HAS_HERO"}});
    if (reply->code != ReplyCode::ok) return;
    if (_type == Draw::all) return showAllDrawn();
    if (_type == Draw::gold) {
        // Only a draw for coins uses up a free turn and starts the waiting time, so only then are
        // these two read from the reply.
        tavernData().leftTimes = reply->num;
        tavernData().fushData3->setTime(reply->time);
        showDrawsLeft();
        showCountdowns();
    }
    showOneDrawn(reply->pos);
}

// Takes those souls off the wheel for which `hit` holds, and returns them.
template <class Test>
static SoulWheel::Souls takeSouls(Test hit) {
    // The souls are shared with heroSoulVector, so marking them here changes the stored wheel at
    // once. The cells follow only when updata runs.
    SoulWheel::Souls won;
    for (auto& soul : tavernData().heroSoulVector) {
        if (soul->type != TavernData::onWheel || !hit(*soul)) continue;
        soul->type = TavernData::drawn;
        won.push_back(soul);
    }
    return won;
}

void DestinyView::showAllDrawn() {
    flyList = takeSouls([](auto&) { return true; });
    wheel->rockAll({this, &DestinyView::showWinnings});
}

void DestinyView::showOneDrawn(int pos) {
    // Checked before the light starts, as it needs a real cell: position 1 becomes index 0 below.
    if (pos < 1 || pos > SoulWheel::cellCount) return addTips("NOt_Get_SOUL");
    flyList = takeSouls([pos](auto& soul) { return soul.pos == pos; });
    setRunning(Motion::byPlayer);
    wheel->runLightTo(pos - 1, {this, &DestinyView::lightStopped});
}

void DestinyView::lightStopped() {
    // The server named a cell from which no soul could be taken. The light has run all the same,
    // and the player gets a tip.
    if (flyList.empty()) addTips("NOt_Get_SOUL");
    showWinnings();
    setRunning(Motion::none);
}

void DestinyView::showWinnings() {
    updata();
    // Empties flyList as it is passed on, so the next draw starts with nothing left over.
    wheel->flyAway(std::exchange(flyList, {}));
}
