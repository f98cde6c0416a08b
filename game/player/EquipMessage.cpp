/*
 * Sends the player's requests about equipment, forging, gems, hero growth and sales, and turns the
 * server's replies into changed data, tips, sounds and events. What a reply does not carry is
 * remembered when the request goes out, such as the hero by command number, the changes of
 * equipment or the item on sale. The handler takes it out again, so it serves one reply only. For
 * this reason the senders that remember something check awaits() first: a second request must not
 * overwrite what the first one still needs. Cooling times are matched by order instead, through a
 * queue of item ids.
 */
#include "game/player/EquipMessage.h"
#include "engine/core/Clock.h"
#include "game/framework/CodeError.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Forging.h"

void EquipMessage::addListenerHandler() {
    addHandler(&EquipMessage::equipped);
    addHandler(&EquipMessage::forged);
    addHandler(&EquipMessage::coolsDown);
    addHandler(&EquipMessage::strengthened);
    addHandler(&EquipMessage::qualityRaised);
    addHandler(&EquipMessage::starWon);
    addHandler(&EquipMessage::gemSet);
    addHandler(&EquipMessage::gemTaken);
    addHandler(&EquipMessage::gridBought);
    addHandler(&EquipMessage::dismissed);
    addHandler(&EquipMessage::sold);
    addHandler(EventType::NO_REPLY, [this] { list_strengthenCD.clear(); });  // or a later reply would be taken for an earlier one
}
// Forgets what pending replies were about. The known cooling times stay, as they depend on no
// reply; clear() drops them as well.
void EquipMessage::stopWaiting() {
    curr_hero.clear();
    autoEquipList.clear();
    curr_forgeId = 0;
    sell_widget = nullptr;
    list_strengthenCD.clear();
}
void EquipMessage::clear() {
    stopWaiting();
    dic_strengthen.clear();
}
void EquipMessage::sendFor(const Ref<HeroData>& hero, const Ref<DataBase>& request) {
    const int command = request->getCmd();
    // The hero is kept only if the request really went out. While one with the same command is
    // pending nothing is sent, and its hero stays in place.
    if (!awaits(command) && sendMessage(request)) instance<EquipMessage>().curr_hero[command] = hero;
}
// Taking the hero out leaves null behind, so a reply that no request here has asked for yields
// null, and the handlers return on it.
Ref<HeroData> EquipMessage::answered(int command) { return std::exchange(curr_hero[command], nullptr); }

// What heroes wear.
static Ref<AotoEquipVO> change(const HeroData& hero, int seat, int item) {
    auto entry = create<AotoEquipVO>();
    entry->heroID = hero.id;
    entry->seat = seat;
    entry->equipID = item;
    return entry;
}
// Callers must have checked awaits() already: the list and the flag below are overwritten before
// sendFor() makes its own check.
void EquipMessage::sendChanges(const Ref<HeroData>& hero, const std::vector<Ref<AotoEquipVO>>& changes) {
    auto& self = instance<EquipMessage>();
    auto request = create<CSetEquip>();
    request->aotoEquipVO = changes;
    self.autoEquipList = changes;
    // Seats count from 1 and worn() from 0, so seat 3 is looked up at place 2. The flag picks the
    // tip for a single change on a seat that was taken.
    self.replacesOne = changes.size() == 1 && hero->worn().at(size_t(changes.front()->seat - 1)) > 0;
    sendFor(hero, request);
}
void EquipMessage::sendReplaceEquip(int seat, const Ref<HeroData>& hero, int replce_id) {
    if (awaits(CSetEquip::CMD)) return;
    sendChanges(hero, {change(*hero, seat, replce_id)});
}
void EquipMessage::sendAutoEquip(const Ref<HeroData>& hero, const std::vector<Ref<WidgetData>>& worn) {
    if (awaits(CSetEquip::CMD)) return;
    std::vector<Ref<AotoEquipVO>> changes;
    for (auto& slot : worn) {
        // Only seats whose best piece is another than the present one enter the request. If there
        // are none, a tip says so and nothing is sent.
        auto best = slot->getBestEquipByHero(*hero);
        if (best && best->id != slot->id) changes.push_back(change(*hero, slot->seat, best->id));
    }
    if (changes.empty()) return addTips("noreplceEquip");
    sendChanges(hero, changes);
}
// He may wear it already: some servers tell of him and of the pieces before they reply.
static void wear(HeroData& hero, int seat, int itemId) {
    static constexpr int HeroData::*seats[] = {&HeroData::seat1, &HeroData::seat2, &HeroData::seat3, &HeroData::seat4,
                                               &HeroData::seat5};
    // Seats run from 1 to 5; any other number would read outside the array.
    auto place = seats[seat - 1];
    // The old piece's values go off while the seat still names it, and the new one's are added
    // afterwards. If he wears the new piece already, both steps concern the same piece and cancel
    // out.
    hero.subEquipProperty(hero.*place);
    hero.*place = itemId;
    hero.updataEquipProperty(itemId);
    (*instance<HeroDataMgr>().getHeroInfo(hero.id)).*place = itemId;
    // First each piece marked as his is freed, then those he really wears are marked again. If 501
    // gives way to 777, 501 ends with 0 and 777 with his id.
    for (auto& item : WidgetData::hash().values()) {
        if (item->equip == hero.id) item->equip = 0;
        if (hero.wears(item->id)) item->equip = hero.id;
    }
}
void EquipMessage::equipped(Ref<SSetEquip> reply) {
    auto hero = answered(reply->getCmd());
    // Taken out before the return below, so that a list whose hero is gone does not linger until
    // the next reply.
    auto changes = std::exchange(autoEquipList, {});
    if (!hero) return;
    addTips(reply->code, {{0, replacesOne ? "EQUIp_down_success" : "EQUIP_SUCCESS"},
                          {1, "equipPackFull"},
                          {2, "equipNotLevel"},
                          {127, "notHero"},
                          {128, "equipNotEquip"},
                          {130, "notEquip"},
                          {131, "equipOathHero"}});
    if (reply->code == ReplyCode::ok) {
        for (auto& change : changes)
            wear(*hero, change->seat, change->equipID);
        dispatch(EventType::NOTIFY_HERO_EQUIP, hero);
    }
    dispatch(EventType::UPDATE_POWER);
}

// Forging.
void EquipMessage::sendForgeGoods(int forgeId) {
    // The id is set after sending because sendForge() resets it to 0.
    if (!awaits(CForge::CMD) && sendForge({forgeId})) instance<EquipMessage>().curr_forgeId = forgeId;
}
bool EquipMessage::sendForge(const std::vector<int>& ids) {
    auto request = create<CForge>();
    for (int id : ids) {
        request->ids.push_back(create<forgeIds>());
        request->ids.back()->id = id;
    }
    instance<EquipMessage>().curr_forgeId = 0;  // of a product that a message alone has refused
    return sendMessage(request);
}
void EquipMessage::forged(Ref<SForge> reply) {
    if (!std::exchange(curr_forgeId, 0)) return;  // the orb screen sends its own requests, and tells of them itself
    for (auto& product : reply->ids) {
        bool made = product->type == forgeDoneIds::made;
        if (made)
            instance<SoundManager>().playSound("hechengchenggong");
        else
            addTips("FORGE_FAIL");
        // The event carries whether this product succeeded. A full bag does not rule that out: a
        // product reported as made still counts with that code.
        dispatch(EventType::NOTIFY_FORGE_EQUIP, made && (reply->code == SForge::done || reply->code == SForge::bagFull));
    }
    addTips(reply->code, {{SForge::noMaterial, "NOT_ENOUGH"},
                          {SForge::bagFull, "packFulls"},
                          {SForge::noCoins, "notEnoughCoin"},
                          {SForge::noDiamonds, "diamendNotEnough"},
                          {SForge::isWorn, "EQUIP_FORGE"}});
}

// Strengthening.
void EquipMessage::sendStrengthenCD(int equip_id) {
    if (equip_id == 0) return;
    auto request = create<CStrengthenCD>();
    request->equid = equip_id;
    // Only a request that went out may enter the queue, since the replies name no item and are
    // matched by order.
    if (sendMessage(request, false)) instance<EquipMessage>().list_strengthenCD.push_back(equip_id);
}
void EquipMessage::coolsDown(Ref<SStrengthenCD> reply) {
    if (list_strengthenCD.empty()) return;
    int item = list_strengthenCD.front();
    // The entry goes even if the reply reports an error; otherwise each later time would be booked
    // on the wrong item.
    list_strengthenCD.erase(list_strengthenCD.begin());
    if (reply->code) return addTips("程序异常:" + std::to_string(reply->code));
    // The seconds are stored with the moment they arrived, so coolingLeft() can count down without
    // asking again.
    dic_strengthen[item] = {reply->time, systemClock().milliseconds()};
    dispatch(EventType::NOTIFY_STRENGTHEN_CD, reply->time);
}
int EquipMessage::coolingLeft(int equip_id) {
    constexpr std::int64_t aSecond = 1000;
    auto& told = instance<EquipMessage>().dic_strengthen;
    auto item = told.find(equip_id);
    if (item == told.end()) return 0;
    auto& [seconds, since] = item->second;
    auto left = since + seconds * aSecond - systemClock().milliseconds();
    // Rounds up, so an item counts as cooling until the very end: 90 seconds told 30.5 seconds ago
    // leave 59500 ms, which gives 60. Once the time is over the result is 0, as it is for an item
    // whose time was never told.
    return int((std::max<std::int64_t>(left, 0) + aSecond - 1) / aSecond);
}
void EquipMessage::sendStrengthenEquip(int equip_id, const std::vector<int>& stones) {
    // Empty places are sent as 0: with two stones, enId3 is 0.
    auto stone = [&](size_t place) { return place < stones.size() ? stones[place] : 0; };
    auto request = create<CStrengthen>();
    request->equid = equip_id;
    request->enId1 = stone(0);
    request->enId2 = stone(1);
    request->enId3 = stone(2);
    // Paying is asked for only while the item is known here to be cooling; without a stored time
    // it is false.
    request->pay = coolingLeft(equip_id) > 0;
    auto item = WidgetData::hash().getValue(equip_id);
    // The level before the attempt is kept to judge the reply by. An unknown item counts as 0.
    if (sendMessage(request)) instance<EquipMessage>().levelAtRisk = item ? item->level : 0;
}
// Its values go one step with the level, and so do those of its wearer.
static void reachLevel(WidgetData& item, int level) {
    int change = level - item.level;
    int upperLevel = std::max(level, item.level);  // the way down undoes the way up
    // Rising from 4 to 5 adds the rise of row 5, and falling from 5 to 4 takes the same row off
    // again.
    auto step = StrengthenData::hash().getValue(joined(item.sort, upperLevel));
    // If the server's new item came first, the level is already equal and nothing is added a
    // second time.
    if (change && step) {
        auto wearer = instance<HeroDataMgr>().wearerOf(item.id);
        // The wearer's totals contain the item's values, so the old ones must go off before the
        // item changes and the new ones come on after it. In another order he would lose values he
        // never had.
        if (wearer) wearer->subEquipProperty(item.id);
        if (change > 0)
            item.addStrengthen(step->rise);
        else
            item.removeStrengthen(step->rise);
        if (wearer) wearer->updataEquipProperty(item.id);
    }
    item.level = level;
}
void EquipMessage::strengthened(Ref<SStrengthen> reply) {
    constexpr int done = StrengthenResult::done, failed = StrengthenResult::failed;
    // Codes up to failed mean that the attempt took place and the reply's level holds. Higher ones
    // are refusals: the item stays null and is left untouched.
    auto item = reply->code <= failed ? WidgetData::hash().getValue(reply->equid) : nullptr;
    const bool isWeaker = item && reply->level < levelAtRisk;  // the item may have come before the reply
    if (item) reachLevel(*item, reply->level);
    if (item) dic_strengthen.erase(item->id);  // it cools anew, and haste would cost more than before
    if (item) dispatch(EventType::UPDATE_HERO_EQUIP, item);
    if (reply->code <= failed) instance<SoundManager>().playSound(reply->code == done ? "qianghuachenggong" : "qianghuashibai");
    addTips(reply->code,
            {{done, reply->level == Goods::usualEnhanceLimit ? "strengthenMax" : "strengthenOk"},
             {failed, isWeaker ? "strengthenFail1" : "strengthenFail"},
             {2, "notEnoughCoin"},
             {3, "strengthenTired"},
             {4, "materialNotEnough"},
             {5, "strengthenTop"},
             {6, "diamendNotEnough"},
             {7, "NON_STRENGTHEN"}},
            "strengthenProgramFail");
    // The result goes out after a refusal too, so listeners must look at its code and not expect a
    // changed item.
    auto result = create<StrengthenResult>();
    result->isSuccess = reply->code == done;
    result->id = reply->equid;
    result->code = reply->code;
    dispatch(EventType::NOTIFY_STRENGTHEN, result);
    dispatch(EventType::UPDATE_POWER);
}

// Gems: the changed item comes with the server's changes to the bag.
void EquipMessage::sendInputGem(int equip_id, int gem_id) {
    auto request = create<CEmbed>();
    request->equid = equip_id;
    request->gemid = gem_id;
    sendMessage(request);
}
void EquipMessage::sendUnGem(int equip_id, int gem_id) {
    auto request = create<CUnembed>();
    request->equid = equip_id;
    request->gemid = gem_id;
    sendMessage(request);
}
static void gemChanged(int code, ReplyTips texts) {
    // Codes from ReplyCode::error on get a general text with their number; an unlisted code below
    // that has only an empty text to fall back on.
    Message::addTips(code, texts, code >= ReplyCode::error ? errorWithCode("ENCHANTING_LOSE_ERROR", code) : "");
    if (code == ReplyCode::ok) Message::dispatch(EventType::UPDATE_EQUIP_GEM);
    Message::dispatch(EventType::UPDATE_POWER);
}
void EquipMessage::gemSet(Ref<SEmbed> reply) {
    gemChanged(reply->code, {{0, "ENCHANTING_SUCCESS"}, {1, "ENCHANTING_LOSE"}, {2, "NOTMONEY_UP"}});
}
void EquipMessage::gemTaken(Ref<SUnembed> reply) {
    gemChanged(reply->code, {{0, "UNENCHANTING_SUCCESS"}, {1, "NOTMONEY_UP"}, {2, "diamendNotEnough"}, {3, "packFulls"}});
}

// The growth of heroes.
void EquipMessage::sendJinjieMessage(const Ref<HeroData>& hero) {
    auto request = create<CPurge>();
    request->heroid = hero->id;
    // The same check as in sendFor(), made earlier: a second request while one is pending must not
    // change the quality that the first reply will be measured against.
    if (!awaits(CPurge::CMD)) instance<EquipMessage>().askedQuality = hero->getUpQuality();
    sendFor(hero, request);
}
void EquipMessage::qualityRaised(Ref<SPurge> reply) {
    auto hero = answered(reply->getCmd());
    if (!hero) return;
    if (reply->code == ReplyCode::ok) {
        // A hero of quality 3 who asked for 4 is raised here if the reply comes first. If his new
        // values came first he is at 4 already, and raising him again would count the gain twice.
        bool toldAlready = hero->quality >= askedQuality;  // his new values may come before the reply
        if (!toldAlready) {
            instance<HeroDataMgr>().updateQualityPropertys(*hero, askedQuality);
            hero->quality = askedQuality;
        }
        dispatch(EventType::NOTIFY_HERO_PURGE, hero);
    }
    addTips(reply->code,
            {{0, "purgeSuccess"}, {1, "notEnoughCoin"}, {2, "diamendNotEnough"}, {3, "materialNotEnough"}, {4, "MAXQUALITY"}},
            codeError(reply->code));
    dispatch(EventType::UPDATE_POWER);
}
void EquipMessage::sendStarMessage(const Ref<HeroData>& hero) {
    auto request = create<CHeroStar>();
    request->heroid = hero->id;
    sendFor(hero, request);
}
void EquipMessage::starWon(Ref<SHeroStar> reply) {
    auto hero = answered(reply->getCmd());
    if (!hero) return;
    if (reply->code == ReplyCode::ok) {
        instance<HeroDataMgr>().updateStarPropertys(*hero);  // the star itself comes with the hero's new values
        dispatch(EventType::NOTIFY_HERO_STAR, hero);
    }
    addTips(reply->code,
            {{0, "starSuccess"},
             {1, "starFail"},
             {2, "starMax"},
             {3, "notEnoughCoin"},
             {4, "diamendNotEnough"},
             {5, "materialNotEnough"}},
            codeError(reply->code));
}
void EquipMessage::sendDissolutionMessage(const Ref<HeroData>& hero) {
    auto request = create<CHeroDismissal>();
    request->id = hero->id;
    sendFor(hero, request);
}
void EquipMessage::dismissed(Ref<SHeroDismissal> reply) {
    auto hero = answered(reply->getCmd());
    if (!hero) return;
    addTips(reply->code, {{3, "heroDismissalBagFull"}, {ReplyCode::error, codeError(reply->code)}});
    // After a refusal the hero stays as he is, with all he wears.
    if (reply->code) return;
    dispatch(EventType::REMOVE_HERO);  // while he is still there, to show what he leaves
    hero->unAllEquip();
    // The local reference keeps him alive after the removal, so the second event can still name
    // him. Listeners tell the two events apart by whether a hero comes with them.
    instance<HeroDataMgr>().hash.remove(hero->id);
    dispatch(EventType::REMOVE_HERO, hero);
}
void EquipMessage::sendDBuyHeroGridMessage() { sendMessage(create<CHeroTab>()); }
void EquipMessage::gridBought(Ref<SHeroTab> reply) {
    addTips(reply->code, {{0, "buySuccess"},
                          {1, "diamendNotEnough"},
                          {3, "heroGridFull"},
                          {ReplyCode::error, errorWithCode("ENCHANTING_LOSE_ERROR", reply->code)}});
    if (reply->code) return;
    // The reply holds the new total, not the number added.
    player().hero_gridCount = reply->num;
    dispatch(EventType::BUY_HERO_GRID);
}

// Selling. The item leaves the bag with the server's changes.
bool EquipMessage::sendSellItems(int tab, const std::vector<int>& itemIds) {
    auto request = create<COversellItem>();
    request->tab = tab;
    request->ids = itemIds;
    instance<EquipMessage>().sell_widget = nullptr;  // whose sale a message alone has refused
    return sendMessage(request);
}
void EquipMessage::sendSellGoods(const Ref<WidgetData>& widget) {
    // The item is remembered after sending, because sendSellItems() clears it first.
    if (!awaits(COversellItem::CMD) && sendSellItems(widget->tab, {widget->id})) instance<EquipMessage>().sell_widget = widget;
}
void EquipMessage::sold(Ref<SOversellItem> reply) {
    // Null after a sale sent through sendSellItems() directly, so listeners to SELL_GOODS must
    // expect an event without an item. It is taken out before the code is looked at, so a refused
    // sale leaves nothing behind.
    auto item = std::exchange(sell_widget, nullptr);
    addTips(reply->code, {{0, "sellOk"}}, codeError(reply->code));
    if (reply->code) return;
    instance<SoundManager>().playSound("deal");
    dialogs().deleteDlgByClass(Screen::itemInfo);
    dispatch(EventType::SELL_GOODS, item);
}
