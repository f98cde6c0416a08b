#pragma once
#include "game/player/GameSocket.h"
#include "game/player/Message.h"

// Asks the server for what it only tells. While the answer may still come, nothing is asked a second time.
inline void askOnce(const Ref<DataBase>& question, bool playerWaits = true) {
    const int command = question->getCmd();
    if (!gameSocket().awaits(command))
        Message::sendMessage(question, playerWaits);
    else if (playerWaits)
        Message::showLoader(command);
}
