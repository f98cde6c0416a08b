#pragma once
#include "game/protocol/GameSocket.h"
#include "game/widgets/RollTips.h"

// Sends a request and shows the waiting overlay, which whoever hears the reply removes. A request that cannot leave gets no
// reply, and so no overlay.
inline void askAndWait(const Ref<DataBase>& request) {
    if (gameSocket().sendData(request)) ShowLoader::add();
}
