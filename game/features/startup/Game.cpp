/*
 * Keeps the player's money, bag and heroes in step with the records that the server sends.
 * initObserver registers one handler for each kind of record. A handler first changes the shared
 * data (player(), the hero table, the bag) and then announces it by updateMoney or an event, so
 * that whoever listens reads the new state.
 */
#include "game/features/startup/Main.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/SceneMgr.h"
#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MsgDialog.h"
#include "game/tables/WidgetData.h"

// The changes of money, items and heroes that the server sends at any time, whatever screen is shown.

void Game::initObserver() {
    observe(&Game::newHero);
    observe(&Game::diamond);
    observe(&Game::coin);
    observe(&Game::goodsGone);
    observe(&Game::heroesGone);
    observe(&Game::goodsChanged);
    observe(&Game::honor);
    observe(&Game::message);
    observe(&Game::luck);
}

void Game::diamond(Ref<SGet_game_diamond> record) {
    player().diamond = record->diamond;
    player().updateMoney();
}
void Game::coin(Ref<SGet_game_coin> record) {
    player().coin = record->coin;
    player().updateMoney();
}
void Game::luck(Ref<SGet_game_luck> record) {
    player().star = record->luck;
    player().updateMoney();
}
void Game::honor(Ref<SGet_game_honor> record) {
    player().honor = record->honor;
    player().updateMoney();
    // Honor is also passed to whatever is registered under PVP_REFRHES_HONOR, besides the update
    // of the money.
    QorFunctionManager::executeFunction(QorGlobalDef::PVP_REFRHES_HONOR, record->honor);
}

// The power that the town shows changes with heroes and with what they wear.
void Game::newHero(Ref<SNewhero> record) {
    instance<HeroDataMgr>().create(*record);
    dispatch(EventType::UPDATE_POWER);
}
void Game::heroesGone(Ref<SDeletehero> record) {
    for (int id : record->heroes)
        instance<HeroDataMgr>().hash.remove(id);
    dispatch(EventType::UPDATE_POWER);
}

void Game::goodsChanged(Ref<SAllgoods> record) {
    if (record->type != SAllgoods::changes) return;  // the whole bag, which comes with the login
    for (auto& entry : record->props) {
        // The pile is the new amount, not a difference: 0 drops the item, a known id takes the
        // number over, and an unknown id becomes a new item.
        if (entry->pile == 0)
            Bags::drop(entry->id);
        else if (auto item = WidgetData::hash().getValue(entry->id))
            item->pile = entry->pile;
        else
            Bags::createProps({entry});
    }
    Bags::createEquip(record->equip);
    dispatch(EventType::UPDATE_GOODS);
    dispatch(EventType::UPDATE_POWER);
}
void Game::goodsGone(Ref<SDelGoods> record) {
    auto heroes = instance<HeroDataMgr>().hash.values();
    for (auto& entry : record->props) {
        auto item = WidgetData::hash().getValue(entry->id);
        // A pile above 0 is what remains, so the item stays in the bag and on its hero.
        if (entry->pile > 0) {
            if (item) item->pile = entry->pile;
            continue;
        }
        Bags::drop(entry->id);
        // Only ids above Goods::equipment can sit on a hero. The loop goes through pointers to the
        // four seats, so the hero itself is changed; a seat left with the id would refer to an
        // item that the bag no longer has.
        if (entry->id > Goods::equipment)
            for (auto& hero : heroes)
                for (int* seat : {&hero->seat1, &hero->seat2, &hero->seat3, &hero->seat4})
                    if (*seat == entry->id) *seat = 0;
    }
    dispatch(EventType::UPDATE_GOODS);
    dispatch(EventType::UPDATE_POWER);
}

void Game::message(Ref<SMsgCode> record) {
    if (record->type == SMsgCode::atOnce) MsgTips::tips(record->code);

    // Everywhere but in a battle it is told at once.
    if (record->type == SMsgCode::afterBattle && scenes().isScene(Screen::battle)) player().winCode = record->code;
}
