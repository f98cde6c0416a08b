#pragma once

// The open cells of the player's three bags, which he buys a row at a time. A bag is named by its `BagTab`.
namespace Bags {
inline constexpr int cellsARow = 8;

int openCells(int tab);  // 0 for a number that is no bag's
void setOpenCells(int tab, int count);
int nextRow(int tab);  // the one that is for sale, counted from 1
}  // namespace Bags
