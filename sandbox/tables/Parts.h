#pragma once
#include "sandbox/tables/Table.h"

#include <array>
#include <cmath>

// The tables that follow from the written ones by rules. Each call reads the sections it needs from `from` and adds to `to`.
void addFighters(const Tables& from, Tables& to);  // heroes, monsters, their looks and skills
void addGoods(const Tables& from, Tables& to);     // goods, equipment, recipes and strengthening
void addStages(const Tables& from, Tables& to);    // the world map, battles and what they give
void addGrowth(const Tables& from, Tables& to);    // levels, prices of heroes and of orbs

// The ten values of fighters and of what they wear, in their usual order.
inline constexpr std::array values{"attack", "hp",   "defend",         "puncture", "hit",
                                   "dodge",  "crit", "critPercentage", "anitCrit", "toughness"};
inline constexpr std::array wearLevels{1, 15, 30, 45, 60, 75};  // the level that a piece asks for, by how splendid it is

enum Sort { necklace = 13, ring, bracelet, relic = 21 };  // of equipment; weapons are 1 to 7
inline int equipmentType(int sort, int wearLevel) { return 100000 + 1000 * sort + wearLevel; }
constexpr double strengthenRise = 1.06;  // of attack and hit points, a step

constexpr int lastStage = 264;
constexpr int dungeons = 1000;     // added to the number of a dungeon
constexpr int nightmares = 20000;  // added to the number of a stage
constexpr int nightmareKey = 211;

// The team of a player who looks after it, when he comes to a stage of the main line.
struct Par {
    int heroes, level, quality, stars, strengthened;
    double might;  // of one hero, in beginners
};
Par parAt(const Tables& tables, int stage);

// Monsters of one look come in strengths from 1 to `strongest`, which their type carries; a lent hero is a monster with his look.
constexpr int strongest = 50;
inline int monsterType(int look, int strength) { return look + strength; }
inline int lookOfMonster(int type) { return type - type % 100; }
inline double growthAt(int strength) { return std::pow(1.08, strength - 1); }  // times the values of the weakest
int strengthFor(double growth);                                                // the nearest
inline int lentLook(int hero) { return 43000 + (hero - 30000) * 100; }

// What a hero needs to leave a level.
inline int experienceAt(double level) { return int(std::lround(25 * std::pow(level, 1.7) + 15)); }

// The power of a fighter with these values.
inline double powerOf(const std::vector<int>& v) {
    return (v[6] + v[5] + v[7] + v[4] + v[8] + v[2] + v[3] + 2 * v[9] + 10000) / 10000. * (v[1] / 7. + v[0]);
}
