#pragma once
#include "engine/core/Event.h"

// What handlers and screens tell each other, with what travels along.
namespace EventType {
inline constexpr const char* CONNNECT = "1";
inline constexpr const char* NO_REPLY = "no_reply";         // a message alone has refused what was asked for
inline constexpr const char* AUTO_LOGIN = "3";              // boolean
inline constexpr const char* GET_SERVER_LIST_OK = "4_1";    // "1": the list has come; "2": the status check has passed
inline constexpr const char* GET_SERVER_LIST_FAIL = "4_2";  // the same text
inline constexpr const char* GOTO_WEB = "5";                // a web address
inline constexpr const char* UPDATE_PACKAGE = "6";          // the new package's address
inline constexpr const char* RESET_GAME = "9";
inline constexpr const char* UPDATE_MONEY = "10";
inline constexpr const char* UPDATE_GOODS = "updateGoods";  // the server has changed something in the bag
inline constexpr const char* SELECTED_SERVER = "11";        // the chosen server record
inline constexpr const char* UPDATE_DIAMOND_DOUBLE = "12";
inline constexpr const char* UPDATE_SIGN = "21";
inline constexpr const char* UPDATE_NOTICE = "22";  // none, or boolean
inline constexpr const char* UPDATE_POWER = "23";   // heroes have changed, or what they wear
inline constexpr const char* UPDATE_PASS_FB = "24";
inline constexpr const char* UPDATE_VIP = "25";  // the player's VIP record
inline constexpr const char* UPDATE_TIRED = "26";
inline constexpr const char* UPDATE_RANK_LEVEL = "27";
inline constexpr const char* NOTIFY_ACHIEVEMENT = "31";         // boolean: an achievement reward can be claimed
inline constexpr const char* UPDATE_HERO_SELECTED = "41";       // the chosen hero
inline constexpr const char* UPDATE_BODYEQUIP_SELECTED = "42";  // the item of the slot
inline constexpr const char* NOTIFY_HERO_EQUIP = "43";          // the hero
inline constexpr const char* UPDATE_BAGEQUIP_SELECTED = "44";   // the chosen item
inline constexpr const char* NOTIFY_FORGE_EQUIP = "45";         // boolean: success
inline constexpr const char* NOTIFY_STRENGTHEN_CD = "46";       // the cool-down time
inline constexpr const char* UN_STONE_SELECTED = "47";          // the stone
inline constexpr const char* NOTIFY_STRENGTHEN = "48";          // a StrengthenResult
inline constexpr const char* UPDATE_EQUIP_GEM = "49_1";
inline constexpr const char* NOTIFY_HERO_PURGE = "50";        // the hero
inline constexpr const char* UPDATE_BATTLE_STATUS = "60";     // the list of heroes on the battle grid
inline constexpr const char* NOTIFY_MERCENARY_SELECT = "51";  // the chosen mercenary
inline constexpr const char* NOTIFY_MERCENARY_BUY = "52";
inline constexpr const char* UPDATE_HERO_LIST_STATUS = "61";  // the formation cell's name, or −1
inline constexpr const char* UPDATE_HERO_LIST = "62";         // the hero moved, or none
inline constexpr const char* UPDATE_HERO_INDEX = "62_2";      // the selected hero's index
inline constexpr const char* UPDATE_HERO_EQUIP = "62_1";      // the item
inline constexpr const char* REMOVE_HERO = "63";              // none, then the dismissed hero
inline constexpr const char* BUY_HERO_GRID = "64";
inline constexpr const char* NOTIFY_HERO_STAR = "65";  // the hero
inline constexpr const char* UPDATE_ARENARESULT = "71";
inline constexpr const char* UPDATE_BATTLE_VIDEO_RANK = "72";   // three VideoRankSlot by power, or none in their place
inline constexpr const char* SELECTED_MAINLINE = "8_0";         // the stage record
inline constexpr const char* UPDATE_SELECTED_MAINLINE = "8_1";  // a page of the map and the index of a stage on it
inline constexpr const char* UPDATE_MAINLINE_STAR = "8_2";
inline constexpr const char* MAINLINE_HIDDEN = "8_3";
inline constexpr const char* GOTO_NIGHTMARE_TOLLGATE = "8_4";
inline constexpr const char* GOTO_NIGHTMARE = "8_5";
inline constexpr const char* UPDATE_ACHIEVEMENT = "9_0";           // the claimed achievement ids
inline constexpr const char* SELECTED_TITLE_GOODS_GUIDE = "10_0";  // the row's recipe or item
inline constexpr const char* SELECTED_GOODS_GUIDE = "10_1";        // the selected material cell
inline constexpr const char* SELL_GOODS = "11_0";                  // the sold item
inline constexpr const char* USE_EXP = "11_1";                     // the experience item
inline constexpr const char* UPDATE_HERO_INFO = "11_2";
inline constexpr const char* PLAY_HERO_ANIMATION = "11_3";  // the hero's new level
inline constexpr const char* OPEN_ARENA = "12_0";           // the drop location
inline constexpr const char* CHANGE_BATTLE = "12_1";        // the stage id
inline constexpr const char* UPDATA_TASK_LIST = "13_1";
inline constexpr const char* CHANGE_BAR_STATUE = "changeBarSatue";
inline constexpr const char* UP_HEROPHOTO = "upHeroPhoto";          // the new avatar id
inline constexpr const char* SELECTED_DEFAULT = "selectedDefault";  // the orb
inline constexpr const char* LOAD_STAGE = "load_stage";             // for the loading scene: the stage id and its `BattleKind`
inline constexpr const char* BATTLE_GAME_OVER = "battle_game_over";
inline constexpr const char* MAIL_LIST = "m1";   // the mails
inline constexpr const char* MAIL_BADGE = "m2";  // flag
inline constexpr const char* MAIL_DELETED = "m3";
inline constexpr const char* CREATE_DIALOG = "create_dialog";  // a class name and its parameter
}  // namespace EventType

// The app-wide bus: app events, and every server record under its command number.
class ViewDispatcher : public Dispatcher {
public:
    static void dispatch(std::string_view type, Value data = {}) { instance<ViewDispatcher>().raise(type, std::move(data)); }
};
