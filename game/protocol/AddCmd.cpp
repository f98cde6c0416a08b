/*
 * Maps a command number to a function that creates the matching empty record. `entriesOf` builds
 * the table from a list of record types and sorts it during compilation, so it is ready before any
 * code runs. `getClassByModule` then finds a number by binary search, which relies on that order.
 */
#include "game/protocol/AddCmd.h"
#include <algorithm>
#include <array>
#include "game/protocol/Account.h"
#include "game/protocol/Achievements.h"
#include "game/protocol/Activities.h"
#include "game/protocol/Arena.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Mail.h"
#include "game/protocol/Orbs.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Ranks.h"
#include "game/protocol/Rewards.h"
#include "game/protocol/Role.h"
#include "game/protocol/System.h"
#include "game/protocol/Tasks.h"
#include "game/protocol/Video.h"
#include "game/protocol/Vip.h"

namespace {
// One row of the table: the number, and the maker of its record.
struct Entry {
    int module;
    AddCmd::Make make;
};

// Each type supplies its own number through `CMD`, so number and record cannot drift apart here.
template <class... Records>
constexpr auto entriesOf() {
    // Every lambda returns `Ref<DataBase>` and captures nothing, so all of them convert to the one
    // pointer type `Make`. Each call creates a new record.
    std::array table{Entry{Records::CMD, [] { return Ref<DataBase>(create<Records>()); }}...};
    // The list below is grouped by subject and not by number, so without this step the search
    // would miss entries.
    std::sort(table.begin(), table.end(), [](auto& a, auto& b) { return a.module < b.module; });
    return table;
}
// A new reply must be added here to be decoded, at any place in the list.
constexpr auto table = entriesOf<
    SUpdate, SMsgCode, SNewNotice, SNotice, SFeedback, SDiamondshop, SZUMQLogin, SGet_game_data, SGet_game_honor, SGet_game_coin,
    SGet_game_diamond, SGet_tired, SGet_game_luck, SGet_game_horn, SSetGrowth, SFunGuideData, SSendGuideData, SSetfunData,
    SSendFunData, SPingSocket, SBuy_tired, SMatchUser, SRetrieveAllData, SGetVerifyCode, SResetPassword, SAllgoods, SSetEquip,
    SStrengthen, SStrengthenCD, SEmbed, SUnembed, SForge, SShop, SGetMagicOrbs, SMagicOrbsState, SJewelry, SJewelryequ, SBags,
    SOversellItem, SDelGoods, SOversellMagicOrbs, SLuck_start, SLuck_rebate, SLuck_rank, SLuckInitInfo, SSend_sign, SSign,
    SOffset_sign, SGet_sign, STollgateNotice, SGet_tollgatePrize, SPictorialial, SRolePictrue, SClientInfoStore, SHerosoul,
    SGetherosoul, SEmbattle, SGet_all_hero, SPurge, SDeletehero, SHerolock, SSearchhero, SBuyhero, SGivehero, SNewhero, SAbsorb,
    SHeroTab, SHeroDismissal, SHeroPotion, SHeroStar, SIsHeroBuy, SHeroBuy, SBattle, SFb, SFbBuy, SFbNightmareInfo, SFbNightmare,
    SCreate_name, SArena_init, SArena_buy, SArena_report, SArena_rivalInfo, SArena_rank, SArena_Fightbonus, SArena_bonus,
    SArena_refresh, SArena_chance, SArena_RivalFightInfo, SRank_box, SCombat_box, SArena_result, SArena_RivalHero, SAttain_send,
    SAttaintoday_send, SAttaintoday, SAttain_get, SAttain_init, SAttain_condition, SStartFest, SDiamondFest, SBuyFest,
    STamselShare, STamselSharePrize, SFirstPayStart, SFirstPayPrize, SInviteGetPrize, SGrade, SGradeGetPrize, SLoginGetPrize,
    SInviteVerify, SVerifyGetPrize, SActivateKey, SPayDouble, SMailNotice, SMailList, SGetMailItems, SDeleteMail, SChatSend,
    SChat, SRankList, SRankHero, SColiseumRegister, SColiseumBuy, SColiseumReport, SColiseumChance, SColiseumRivalFightInfo,
    SColiseumRivalHero, SColiseumRankInfo, SColiseumSend, SColiseumPrizeSend, SVideoRank, SVideoInfo, SVipSend, SVipInfo,
    SVipPrize, SSendTask, SOpenTask, SUpdateTask, SGetTask, SInitTask, SPlatformShare>();
}  // namespace

AddCmd::Make AddCmd::getClassByModule(int module) {
    // Finds the first entry whose number is not below `module`, or the end when all are smaller.
    auto at = std::lower_bound(table.begin(), table.end(), module, [](auto& entry, int number) { return entry.module < number; });
    // That entry may belong to a higher number, hence the second test: 11000 yields the maker of
    // `SZUMQLogin`, while 11002, which is not listed, stops at a later entry and yields null.
    return at != table.end() && at->module == module ? at->make : nullptr;
}
