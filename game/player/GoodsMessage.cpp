/*
 * Sends the requests to buy, exchange and use goods and to feed orbs, and applies the replies to
 * the player, his bags and his heroes. What a request was about stays in a field such as `buy_id`,
 * `growing`, `fed_orb` or `drinker`, where the handler of the reply finds it. Ctrl+E starts a run
 * of feeding in `autoTest`: each reply to a feeding or a draw calls it again, until the goal is
 * reached or something clears `isOpen`.
 */
#include "game/player/GoodsMessage.h"
#include "game/framework/CodeError.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Langue.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Forging.h"
#include "game/tables/Formulas.h"
#include "game/widgets/ResignDlg.h"

void GoodsMessage::init() {
    auto pressed = [this](char letter, bool) {
        if (letter != 'E') return;
        // A second press ends the run: a request already sent still gets its reply handled, but
        // `autoTest` then returns at once.
        isOpen = !isOpen;
        autoTest();
    };
    services().shortcut.add({this, pressed});
}
void GoodsMessage::addListenerHandler() {
    addHandler(&GoodsMessage::bought);
    addHandler(&GoodsMessage::rowBought);
    addHandler(&GoodsMessage::tiredBought);
    addHandler(&GoodsMessage::potionUsed);
    addHandler(&GoodsMessage::converted);
    addHandler(&GoodsMessage::orbFed);
    addHandler(&GoodsMessage::orbDrawn);
    addHandler(EventType::NO_REPLY, [this] { isOpen = false; });  // a refusal ends the feeding by Ctrl+E
}
void GoodsMessage::clear() { stopWaiting(); }
void GoodsMessage::stopWaiting() {
    // An id of 0 stands for nothing waiting. Dropping `curr_Goods` makes the next run choose its
    // orb anew.
    buy_id = 0;
    growing = 0;
    fed_orb = 0;
    isOpen = false;
    curr_Goods = nullptr;
}

void GoodsMessage::onSendBuyItem(int id) {
    // `buy_id` has room for one purchase, so a second is dropped until the first is answered.
    if (awaits(CShop::CMD)) return;
    auto request = create<CShop>();
    request->id = id;
    if (sendMessage(request)) instance<GoodsMessage>().buy_id = id;
}
void GoodsMessage::bought(Ref<SShop> reply) {
    // Taken and cleared before the code is looked at, so a refused purchase leaves nothing behind.
    auto offer = ShopData::hash().getValue(std::exchange(buy_id, 0));
    addTips(reply->code, {{0, "buySuccess"}, {1, "notEnoughCoin"}, {2, "diamendNotEnough"}, {3, "packFulls"}},
            codeError(reply->code));
    if (reply->code) return;
    // The report needs the offer's name and price and is skipped when the offer is not found; the
    // sound plays either way.
    if (offer) dataEye().buyItem(offer->name, offer->price(), offer->count);
    instance<SoundManager>().playSound("deal");
}

void GoodsMessage::onSendBuyRow(int tab, int row) {
    constexpr int forDiamonds = 1;
    if (awaits(CBags::CMD)) return;
    auto request = create<CBags>();
    request->type = forDiamonds;
    request->line = row;
    request->tab = tab;
    if (sendMessage(request)) instance<GoodsMessage>().growing = tab;
}
void GoodsMessage::rowBought(Ref<SBags> reply) {
    enum { opened, noDiamonds };
    int tab = std::exchange(growing, 0);
    addTips(reply->code, {{opened, "openGrid"}, {noDiamonds, "diamendNotEnough"}});
    // `reply->bags` is passed on as it comes, not added to the old number of places.
    if (reply->code == opened) Bags::setOpenCells(tab, reply->bags);
}

void GoodsMessage::onBuyTiredClick() {
    // `power_buy` takes the purchases already made: after 2 today, `power_buy(2)` is the price of
    // the third.
    auto price = std::to_string(FunManager::power_buy(player().buy_tired_count));
    ResignDlg::ask(Langue::filled("buyTired", price), {&instance<GoodsMessage>(), &GoodsMessage::buyTired});
}
// Runs once the player has agreed. The first check that fails gives its message and ends the
// attempt, in the order diamonds, stamina, VIP level. After 2 purchases `next` is 3, and `next -
// 1` gives the same price as the question did.
void GoodsMessage::buyTired() {
    const int next = player().buy_tired_count + 1;
    const int level = VipData::getVipByTiredCount(next);
    auto& vip = *player().vipData->baseVip;
    if (FunManager::power_buy(next - 1) > player().diamond) {
        addTips("diamendNotEnough");
    } else if (player().tired >= configData().tired_max) {
        addTips("TiredFull");
    } else if (next >= vip.tired_buy && vip.id < level) {
        addTips(Langue::filled("vip_tried_buy", level, next));
        sendMessage(create<CGet_tired>(), false);  // the server may count a new day by now
    } else {
        onSendBuyTired();
    }
}
void GoodsMessage::onSendBuyTired() { sendMessage(create<CBuy_tired>()); }
void GoodsMessage::tiredBought(Ref<SBuy_tired> reply) {
    if (reply->code == ReplyCode::ok) {
        constexpr int portion = 100;
        // Must be worked out before `buy_tired_count` is overwritten below, or the report would
        // name the price of the next purchase. `portion` goes into the report alone; the stamina
        // itself is the total from the reply.
        const int price = FunManager::power_buy(player().buy_tired_count);
        dataEye().buyItem(DataEyeManger::BUY_TIRED, price, portion, DataEyeManger::BUY_TIRED);
        player().tired = reply->tired;
        player().buy_tired_count = reply->num;
        dispatch(EventType::UPDATE_TIRED);
    }
    addTips(reply->code, {{0, "buySuccess"}, {1, "diamendNotEnough"}, {2, "TiredFull"}, {4, "vip_max"}});
}

void GoodsMessage::onSendBuyPvpEquip(int type) {
    auto request = create<CColiseumBuy>();
    request->id = type;
    sendMessage(request);
}
void GoodsMessage::converted(Ref<SColiseumBuy> reply) {
    addTips(reply->code, {{0, "convertSuccess"}, {1, "honorError"}, {3, "packFulls"}});
    // A refusal leaves the exchange dialog open.
    if (reply->code) return;
    instance<SoundManager>().playSound("deal");
    dialogs().deleteDlgByClass(Screen::honorExchange);
}

void GoodsMessage::onSendUseExp(int heroId, int goodsid) {
    auto& self = instance<GoodsMessage>();
    self.drinker = heroId;
    // Remembered so that `potionUsed` can tell whether he has risen. The hero must be in the
    // roster, as his level is read at once.
    self.hero_level = instance<HeroDataMgr>().hash.getValue(heroId)->level;
    auto request = create<CHeroPotion>();
    request->id = heroId;
    request->mats = goodsid;
    sendMessage(request);
}
void GoodsMessage::potionUsed(Ref<SHeroPotion> reply) {
    addTips(reply->code, {{0, "USE_SUCCESS"}, {1, "materialNotEnough"}, {2, "maxLevel"}}, codeError(reply->code));
    if (reply->code) return;
    // From level 10, a reply of 12 sets the new level and plays the animation; a reply of 10 just
    // refreshes the hero's display.
    if (reply->level > hero_level) {
        if (auto hero = instance<HeroDataMgr>().hash.getValue(drinker)) hero->level = reply->level;
        dispatch(EventType::PLAY_HERO_ANIMATION, reply->level);
    }
    dispatch(EventType::UPDATE_HERO_INFO);
}

// The food leaves the bag with the server's changes, but the growth is told only by the reply.
bool GoodsMessage::onSendFeedOrb(int orbId, const std::vector<int>& foodIds) {
    auto request = create<CJewelry>();
    request->id = orbId;
    request->ids = foodIds;
    if (!sendMessage(request)) return false;
    instance<GoodsMessage>().fed_orb = orbId;
    return true;
}
void GoodsMessage::orbFed(Ref<SJewelry> reply) {
    auto orb = WidgetData::hash().getValue(std::exchange(fed_orb, 0));
    // Codes up to `notGrown` bring the orb's level and experience, so these are written even when
    // the code is not ok. Without a waiting orb nothing is written.
    if (orb && reply->code <= SJewelry::notGrown) {
        orb->level = reply->level;
        orb->exp = reply->exp;
    }
    if (reply->code != ReplyCode::ok) isOpen = false;
    // Called after feeding by hand too, where `isOpen` is false and it returns at once.
    autoTest();
}

void GoodsMessage::autoTest() {
    static constexpr int goal = 5, leastQualityToGrow = 4, bestQualityOfFood = 4;
    if (!isOpen) return;
    auto orbs = WidgetData::getMagicBalls();
    Ref<WidgetData> food;
    // The orb is kept until it reaches level 5. Neither search stops at its first match, so the
    // last one wins: with A of quality 5 and level 3, B of quality 4 and level 1, and C of quality
    // 2 and level 1, B is chosen to grow and C becomes its food.
    if (!curr_Goods || curr_Goods->level >= goal)
        for (auto& orb : orbs)
            if (orb->quality >= leastQualityToGrow && orb->level < goal) curr_Goods = orb;
    // If no orb qualifies, `curr_Goods` is still null or already at the goal, and the run ends
    // here.
    isOpen = curr_Goods && curr_Goods->level < goal;
    if (!isOpen) return;
    for (auto& orb : orbs)
        if (orb != curr_Goods && orb->quality <= bestQualityOfFood && orb->level == 1) food = orb;
    // Each pass sends at most one request, and its reply starts the next pass. Without food it
    // asks for new orbs instead.
    if (food) {
        auto request = create<CJewelry>();
        request->id = curr_Goods->id;
        request->ids = {food->id};
        if (gameSocket().sendData(request)) fed_orb = curr_Goods->id;
    } else {
        auto request = create<CGetMagicOrbs>();
        request->level = 1;
        gameSocket().sendData(request);
    }
}
void GoodsMessage::orbDrawn(Ref<SGetMagicOrbs> reply) {
    // A draw that is not ok ends the run, which would otherwise keep asking for orbs that do not
    // come.
    if (reply->code != ReplyCode::ok) isOpen = false;
    autoTest();
}
