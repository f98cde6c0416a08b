/*
 * Writes each change that the server reports into the shared state: money into `player()`, goods
 * into `WidgetData::hash()`, heroes into `HeroDataMgr`. The base class calls `initObserver` on
 * construction, and from then on a record reaches the handler whose parameter has its type. The
 * handlers change the data first and announce it afterwards, so whoever listens reads the new
 * values.
 */
#include "game/player/PossessionsManager.h"
#include "game/framework/EventType.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/WidgetData.h"

void PossessionsManager::initObserver() {
    observe(&PossessionsManager::diamond);
    observe(&PossessionsManager::coin);
    observe(&PossessionsManager::honor);
    observe(&PossessionsManager::luck);
    observe(&PossessionsManager::goodsChanged);
    observe(&PossessionsManager::goodsGone);
    observe(&PossessionsManager::newHero);
    observe(&PossessionsManager::heroesGone);
}
void PossessionsManager::clears() {
    WidgetData::hash().clear();
    instance<HeroDataMgr>().clear();
}

// Money.
void PossessionsManager::diamond(Ref<SGet_game_diamond> record) {
    // The record carries the new total, not a difference, so it replaces the old amount.
    player().diamond = record->diamond;
    player().updateMoney();
}
void PossessionsManager::coin(Ref<SGet_game_coin> record) {
    player().coin = record->coin;
    player().updateMoney();
}
void PossessionsManager::honor(Ref<SGet_game_honor> record) {
    player().honor = record->honor;
    player().updateMoney();
    QorFunctionManager::executeFunction(QorGlobalDef::PVP_REFRHES_HONOR, record->honor);
}
void PossessionsManager::luck(Ref<SGet_game_luck> record) {
    player().star = record->luck;
    player().updateMoney();
}

// Goods.
void PossessionsManager::goodsChanged(Ref<SAllgoods> record) {
    if (record->type != SAllgoods::changes) return;  // the whole bag, which comes with the login
    for (auto& entry : record->props) {
        // The pile is the amount now held: 5 for an item that had 3 makes it 5, not 8. Zero drops
        // the item, and an id that is not in the hash yet becomes a new item.
        if (entry->pile == 0)
            Bags::drop(entry->id);
        else if (auto item = WidgetData::hash().getValue(entry->id))
            item->pile = entry->pile;
        else
            Bags::createProps({entry});
    }
    Bags::createEquip(record->equip);
    // Sent once after the loop, so listeners see the bag with all of its changes made.
    ViewDispatcher::dispatch(EventType::UPDATE_GOODS);
    ViewDispatcher::dispatch(EventType::UPDATE_POWER);
}
void PossessionsManager::goodsGone(Ref<SDelGoods> record) {
    auto heroes = instance<HeroDataMgr>().hash.values();
    for (auto& entry : record->props) {
        auto item = WidgetData::hash().getValue(entry->id);
        // A pile above zero is what is left of the item, so it stays in the bag and in its seat.
        if (entry->pile > 0) {
            if (item) item->pile = entry->pile;
            continue;
        }
        Bags::drop(entry->id);
        // Only ids above `Goods::equipment` are looked for in the heroes' seats. A seat that held
        // the dropped item is set to 0, so that no hero refers to an item that has left the bag.
        if (entry->id > Goods::equipment)
            for (auto& hero : heroes)
                for (int* seat : {&hero->seat1, &hero->seat2, &hero->seat3, &hero->seat4})
                    if (*seat == entry->id) *seat = 0;
    }
    ViewDispatcher::dispatch(EventType::UPDATE_GOODS);
    ViewDispatcher::dispatch(EventType::UPDATE_POWER);
}

// Heroes.
void PossessionsManager::newHero(Ref<SNewhero> record) {
    instance<HeroDataMgr>().create(*record);
    ViewDispatcher::dispatch(EventType::UPDATE_POWER);
}
void PossessionsManager::heroesGone(Ref<SDeletehero> record) {
    for (int id : record->heroes)
        instance<HeroDataMgr>().hash.remove(id);
    ViewDispatcher::dispatch(EventType::UPDATE_POWER);
}
