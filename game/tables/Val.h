#pragma once
#include "engine/display/DisplayObject.h"

// Constants built into the client, and the texts that are needed before there is a language pack.
namespace Val {
inline constexpr int SEAT_WEAPON = 1, SEAT_NECKLACE = 2, SEAT_RING = 3, SEAT_BRACELET = 4, SEAT_RELIC = 5;  // what a hero wears
inline constexpr int SEAT_MAX = SEAT_RELIC;
inline constexpr int SEAT_COUNT = 9;                  // places of one side in a battle
inline constexpr int BJ = 1, SB = 2, FH = 4, ZL = 8;  // a battle's outcome: critical hit, miss, revival, healing
inline constexpr const char *DROP_PVP = "0", *DROP_PVP_GET = "-1";
inline constexpr double ROLE_ZISE = 100;            // a figure's size is told in percent
inline constexpr double BATTLE_DRIVER_DELAY = 0.8;  // seconds from the winners' pose to the chest
inline constexpr unsigned HERO_COLOR[] = {0xFFFFFF, 0x3CFF00, 0x0042FF, 0xDE00FF, 0xFFAE00, 0xFD0000, 0xFFFC00};  // by quality
inline constexpr auto& filter = greyed;  // what is locked, not owned or dead

const char* tabList(int tab);  // the player's field with the open cells of a bag
std::string getlange(std::string_view key);

// The server names the places of a battle by seats. The field counts them from 0, the player's side first; the tables count those
// of each side from 1.
inline constexpr int firstOwnSeat = 11, firstEnemySeat = 21;
inline int posC2S(int cell) { return cell >= SEAT_COUNT ? cell - SEAT_COUNT + firstEnemySeat : cell + firstOwnSeat; }
inline int posS2C(int seat) { return seat >= firstEnemySeat ? seat - firstEnemySeat + SEAT_COUNT : seat - firstOwnSeat; }
inline int enemySeat(int placeInTable) { return firstEnemySeat + placeInTable - 1; }
inline bool isOwnSeat(int seat) { return seat >= firstOwnSeat && seat < firstOwnSeat + SEAT_COUNT; }
}  // namespace Val
