#pragma once
#include "game/protocol/GameSocket.h"
#include "game/widgets/RollTips.h"

// The waiting overlay is all that keeps the player from turning the arena's page before the reply has come.
inline void askArena(const Ref<DataBase>& request) {
    if (gameSocket().sendData(request)) ShowLoader::add();
}
