#pragma once
#include "game/protocol/DataBase.h"

// The bag: what is in it, worn, strengthened, set with gems, forged, bought and sold.

// A gem set into an item: its goods id, and what it adds.
struct MagicBallVO : Record {
    int id = 0, value = 0;
    FIELDS(id, value)
};
using MagicBallVOS = MagicBallVO;

// An item. On the wire its life stands before its attack, unlike everywhere else. The properties are without the gems.
struct EquipVO : Record {
    int id = 0, type = 0, equip = 0, level = 0, socketsNum = 0;
    std::vector<Ref<MagicBallVO>> sockets;
    int hp = 0, attack = 0, defend = 0, puncture = 0, hit = 0, dodge = 0, crit = 0, critPercentage = 0, anitCrit = 0,
        toughness = 0;
    FIELDS(id, type, equip, u8(level), u8(socketsNum), sockets, hp, attack, defend, puncture, hit, dodge, crit, critPercentage,
           anitCrit, toughness)
};
using EquipVOS = EquipVO;

// Goods that can be piled up, and orbs. A pile of 0 is gone.
struct GoodsVO : Record {
    int id = 0, type = 0, pile = 0, level = 0, exp = 0;
    FIELDS(id, type, u8(pile), u8(level), exp)
};
using GoodsVOS = GoodsVO;

// `type` 1: everything in the bag. The server also sends changes, as `type` 3.
struct CAllgoods : Request<13001> {
    int type = 0;
    FIELDS(u8(type))
};
struct SAllgoods : Reply<13001> {
    static constexpr int wholeBag = 1, changes = 3;  // its `type`
    int type = 0;
    std::vector<Ref<EquipVO>> equip;
    std::vector<Ref<GoodsVO>> props;
    FIELDS(u8(type), equip, props)
};

// Puts items on a hero, seat by seat; the item 0 empties the seat.
struct AotoEquipVO : Record {
    int heroID = 0, seat = 0, equipID = 0;
    FIELDS(heroID, u8(seat), equipID)
};
struct CSetEquip : Request<13003> {
    std::vector<Ref<AotoEquipVO>> aotoEquipVO;
    FIELDS(aotoEquipVO)
};
struct SSetEquip : Reply<13003, Code> {};

// Strengthens an item with up to three stones. `pay` is 1 when diamonds shorten its cool-down.
struct CStrengthen : Request<13005> {
    int equid = 0, enId1 = 0, enId2 = 0, enId3 = 0, pay = 0;
    FIELDS(equid, enId1, enId2, enId3, u8(pay))
};
struct SStrengthen : Reply<13005> {
    int code = 0, equid = 0, level = 0, time = 0;
    FIELDS(u8(code), equid, u8(level), i16(time))
};

// How long an item still cools down. Replies name no item, they come in order.
struct CStrengthenCD : Request<13006> {
    int equid = 0;
    FIELDS(equid)
};
struct SStrengthenCD : Reply<13006> {
    int code = 0, time = 0;
    FIELDS(u8(code), i16(time))
};

// Sets a gem of the bag, by its own id.
struct CEmbed : Request<13010> {
    int equid = 0, gemid = 0;
    FIELDS(equid, gemid)
};
struct SEmbed : Reply<13010> {
    int code = 0, equid = 0;
    FIELDS(u8(code), equid)
};

// Takes a gem out, by its goods id.
struct CUnembed : Request<13011> {
    int equid = 0, gemid = 0;
    FIELDS(equid, gemid)
};
struct SUnembed : Reply<13011, Code> {};

// Makes goods of others, several at once; `type` 1 of an outcome: it failed.
struct forgeIds : Record {
    int id = 0;
    FIELDS(id)
};
struct CForge : Request<13012> {
    std::vector<Ref<forgeIds>> ids;
    FIELDS(ids)
};
struct forgeDoneIds : Record {
    static constexpr int made = 0;  // its `type`
    int id = 0, type = 0;
    FIELDS(id, u8(type))
};
struct SForge : Reply<13012> {
    enum { done, noMaterial = 2, bagFull, noCoins, noDiamonds, isWorn };  // its `code`
    int code = 0;
    std::vector<Ref<forgeDoneIds>> ids;
    FIELDS(u8(code), ids)
};

// Buys by a row of the shop table.
struct CShop : Request<13021> {
    int id = 0;
    FIELDS(id)
};
struct SShop : Reply<13021, Code> {};

// Opens the next eight cells of a bag.
struct CBags : Request<13027> {
    int type = 0, line = 0, tab = 0;
    FIELDS(u8(type), u8(line), u8(tab))
};
struct SBags : Reply<13027> {
    int code = 0, tab = 0, bags = 0;
    FIELDS(u8(code), u8(tab), i16(bags))
};

// Sells items of one bag.
struct COversellItem : Request<13028> {
    int tab = 0;
    std::vector<int> ids;
    FIELDS(u8(tab), ids)
};
struct SOversellItem : Reply<13028, Code> {};

// The server took goods away; `pile` is what remains.
struct DelGoodsVO : Record {
    int id = 0, pile = 0;
    FIELDS(id, u8(pile))
};
struct SDelGoods : Reply<13030> {
    std::vector<Ref<DelGoodsVO>> props;
    FIELDS(props)
};

// Nobody reads these.
struct SJewelryequ : Reply<13026> {
    int code = 0, level = 0, exp = 0;
    FIELDS(u8(code), level, exp)
};
struct SOversellMagicOrbs : Reply<13032, Code> {};
