#pragma once
#include "game/tables/Goods.h"

// The ways to show goods that are not sold from where they are shown. Each works on a copy: rows of the tables are shared.
namespace ItemInfo {
void show(const Goods& goods);            // what it is, and nothing else
void showSources(const Goods& goods);     // with its recipe, or else the places where it drops
void showDropPlaces(const Goods& goods);  // with those places, although it may have a recipe
}  // namespace ItemInfo
