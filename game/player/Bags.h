#pragma once
#include "game/protocol/Items.h"

// What the player owns, and the open cells of his three bags, which he buys a row at a time. A bag is named by its `BagTab`.
namespace Bags {
inline constexpr int cellsARow = 8;  // as the server counts them
inline constexpr int rowsAPage = 3, cellsAPage = rowsAPage * cellsARow;
inline constexpr int mostPages = 5;  // they hold every row that is for sale

int openCells(int tab);  // 0 for a number that is no bag's
void setOpenCells(int tab, int count);
int nextRow(int tab);  // the one that is for sale, counted from 1

// New or changed goods from the server, and those that are gone. The heroes who wear them keep their properties right.
void createProps(const std::vector<Ref<GoodsVO>>& records);
void createEquip(const std::vector<Ref<EquipVO>>& records);
void drop(int id);
}  // namespace Bags
