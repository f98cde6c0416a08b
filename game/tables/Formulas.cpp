/*
 * Turns hero ratings, ladder ranks and purchase counts into whole numbers. The formulas keep no
 * state; those that can yield fractions work in doubles and round up once, at the end.
 */
#include "game/tables/Formulas.h"
#include <cmath>
#include "engine/core/Convert.h"
#include "game/tables/Arena.h"
#include "game/tables/Properties.h"

static int ceiling(double value) { return toWhole(std::ceil(value)); }

// Ratings are ten-thousandths on top of 1, and toughness counts twice: toughness 2500 alone with
// hp 700 and attack 100 gives 1.5 * (100 + 100) = 300.
int Properties::combatPower() const {
    double sum = double(crit) + dodge + critPercentage + hit + anitCrit + defend + puncture + 2.0 * toughness + 10000;
    return ceiling(sum / 10000 * (hp / 7.0 + attack));
}

std::vector<int> Properties::getAllAttribute() const {
    std::vector<int> values;
    for (auto& p : PROPERTY_LIST)
        values.push_back(this->*p.value);
    return values;
}

// A value of 10 at level 1 makes 10.4, which becomes 11.
int QorFormulaUtil::getUpProperty(int value, int level) {
    constexpr int levelsToDouble = 25;
    return ceiling(value + double(value) * level / levelsToDouble);
}
int QorFormulaUtil::getNextPurgeDeff(int baseValue, double curArg, double nextArg) {
    return ceiling(baseValue / curArg * nextArg);
}
int QorFormulaUtil::getNextStarDeff(int baseValue, double cValue) { return ceiling(baseValue * cValue / 100); }
// Counts the bands that end before `rank`, so the rows must ascend; whatever lies past band 6 is
// held at 6.
int QorFormulaUtil::getRankHonor(int rank) {
    constexpr int lastBand = 6;
    int band = 1;
    for (auto& row : QorPvpNewRuleData::bands()) {
        if (row->rank >= rank) break;
        ++band;
    }
    return QorPVPRuleData::hash().getValue(std::min(band, lastBand))->exp;
}

// For X = 0, 1, 2 this gives 30, 55, 90.
int FunManager::coliseum_buys(int X) { return toWhole(15.0 * X + 10 * std::pow(2, X) + 20); }
int FunManager::power_buy(int X) { return 50 + 30 * (X + 1); }
int FunManager::fb_buy1(int X) { return 5 * (X + 1) * (X + 1); }
int FunManager::fb_buy2(int X) { return 10 * (X + 1) * (X + 1); }
int FunManager::fb_buy3(int X) { return 20 * (X + 1) * (X + 1); }
int FunManager::hero_dismissal(double X, int Lev) { return ceiling(0 * X + 0 * Lev + 50); }
int FunManager::jewelry_upgrade(int X, int N) { return ceiling(double(X) * N * (1 + N * 0.1)); }
