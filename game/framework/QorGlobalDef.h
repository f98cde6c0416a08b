/*
 * Holds constants only: grades with their text colours, a few limits, the kinds of fight, and the
 * text keys under which callbacks are registered and called. Grades count from 1, while the colour
 * table counts from 0. The keys meet in a map that compares exact text, so both sides should use
 * the constant and not retype its string.
 */
#pragma once

// Numbers and names that the whole client shares.
namespace QorGlobalDef {
// The grades of heroes and items, and the colours of their names.
inline constexpr int QUALITY_ONE = 1, QUALITY_TWO = 2, QUALITY_THREE = 3, QUALITY_FOUR = 4, QUALITY_FIVE = 5, QUALITY_SIX = 6,
                     QUALITY_SEVEN = 7;
inline constexpr const char* COLOR_ONE = "#ffffff";    // white
inline constexpr const char* COLOR_TWO = "#66ff33";    // green
inline constexpr const char* COLOR_THREE = "#6fa0ff";  // blue, light enough for a dark ground
inline constexpr const char* COLOR_FOUR = "#cf85ff";   // purple, likewise
inline constexpr const char* COLOR_FIVE = "#ff9900";   // orange
inline constexpr const char* COLOR_SIX = "#ff3366";    // red
inline constexpr const char* COLOR_SEVEN = "#ffff00";  // yellow
// In the order of the grades, so a grade's colour is at the grade minus one: QUALITY_THREE is 3,
// and index 2 holds COLOR_THREE, "#6fa0ff". Index 7 is already past the end.
inline constexpr const char* qualityColours[] = {COLOR_ONE,  COLOR_TWO, COLOR_THREE, COLOR_FOUR,
                                                 COLOR_FIVE, COLOR_SIX, COLOR_SEVEN};

// The value is 5, whatever the name suggests.
inline constexpr int STAR_SEVEN = 5;  // the most stars of a hero
inline constexpr int PVP_MAX_LV = 6;
inline constexpr int FIGHT_EXPEDITION = 1, FIGHT_UNDERGROUND = 2, FIGHT_PVP = 3;
inline constexpr int BUILDING_FRIEND_TOLLTAGE = 100;

// The keys of QorFunctionManager.
inline constexpr const char* REFRESH_CHAT_PANEL = "refresh_chat_panel";
inline constexpr const char* CHAT_INPUT_SWITCH = "chat_input_switch";
inline constexpr const char* CHAT_CHANNEL_SWITCH = "chat_channel_switch";
// This key and the next hold the same words in opposite order, so they are easily swapped by
// mistake.
inline constexpr const char* MIN_SWITCHOVER_MAX = "min_switchover_max";
inline constexpr const char* MAX_SWITCHOVER_MIN = "max_switchover_min";
inline constexpr const char* REFRESH_HORN_NUM = "refresh_horn_num";
// The capital P is part of the key: "show_chat_panel" would be another entry and reach no listener
// of this one.
inline constexpr const char* SHOW_CHAT_PANEL = "show_chat_Panel";
inline constexpr const char* STOP_CITY_ANIMATABLE = "stop_city_animatable";
inline constexpr const char* PLAY_CITY_ANIMATABLE = "play_city_animatable";
inline constexpr const char* REFRESH_RANK_LIST = "refresh_rank_list";
inline constexpr const char* UPDATA_LEVEL_HEROS = "updata_level_heros";
inline constexpr const char* UPDATA_QUALITY_HERO = "updata_quality_hero";
inline constexpr const char* UPDATA_STAR_HERO = "updata_star_hero";
inline constexpr const char* REFRESH_HERO_PROPERTY = "refresh_hero_property";
inline constexpr const char* REFRESH_HERO_EQUIPMENT = "refresh_hero_equipment";
// The text has its words in another order than the constant's name, so it can't be derived from
// the name.
inline constexpr const char* GET_TOLLGATE_GIFT = "get_gift_tollgate";
inline constexpr const char* GIFT_TOLLGATE_NOTICE = "gift_tollgate_notice";
inline constexpr const char* UPDATE_TOLLGATE_NOTICE = "update_tollgate_notice";
inline constexpr const char* PVP_BUY_NUM = "pvp_buy_num";
inline constexpr const char* PVP_PK_FIGHT = "pvp_pk_fight";
inline constexpr const char* PVP_RANKS_LIST = "pvp_ranks_list";
inline constexpr const char* PVP_MYSELF_INFO = "pvp_myself_info";
inline constexpr const char* PVP_BUY_EQUIPMENT = "pvp_buy_equipment";
inline constexpr const char* PVP_REGISTER_NAME = "pvp_register_name";
inline constexpr const char* PVP_REVENGES_LIST = "pvp_revenges_list";
inline constexpr const char* PVP_REFRESH_INFOS = "pvp_refresh_infos";
// The name and the text share this spelling; a key typed as "refresh" would not match.
inline constexpr const char* PVP_REFRHES_HONOR = "pvp_refrhes_honor";
}  // namespace QorGlobalDef
