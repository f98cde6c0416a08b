#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/tables/Kinds.h"

static int* cellCountOf(int tab) {
    if (tab == BagTab::equipment) return &player().bagequ;
    if (tab == BagTab::props) return &player().bagprop;
    if (tab == BagTab::materials) return &player().bagmat;
    return nullptr;
}

int Bags::openCells(int tab) {
    const int* cells = cellCountOf(tab);
    return cells ? *cells : 0;
}

void Bags::setOpenCells(int tab, int count) {
    if (int* cells = cellCountOf(tab)) *cells = count;
}

int Bags::nextRow(int tab) { return openCells(tab) / cellsARow + 1; }
