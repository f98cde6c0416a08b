#pragma once

// What the client reckons itself, to show it; battles and purchases are settled by the server. All of it is done in reals
// in the order written, and most of it ends in a ceiling: another order gives other whole numbers.
namespace QorFormulaUtil {
int getUpProperty(int value, int level);                             // a hero's property at a level
int getNextPurgeDeff(int baseValue, double curArg, double nextArg);  // a base value at the next quality
int getNextStarDeff(int baseValue, double cValue);                   // a base value at a percentage
int getRankHonor(int rank);                                          // what a place on the ladder earns a day
}  // namespace QorFormulaUtil

// Prices of the next purchase after X, and what orbs are worth.
namespace FunManager {
int coliseum_buys(int X);
int power_buy(int X);
int fb_buy1(int X);
int fb_buy2(int X);
int fb_buy3(int X);
int hero_dismissal(double X, int Lev);
int jewelry_upgrade(int X, int N);
}  // namespace FunManager
