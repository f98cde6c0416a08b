#include "game/player/GlobalMessage.h"
#include "game/framework/Services.h"
#include "game/player/ConnectMessage.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMessage.h"
#include "game/player/GoodsMessage.h"
#include "game/player/MailMessage.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/player/TaskMessage.h"
#include "game/protocol/GameSocket.h"
#include "game/tables/Stages.h"

void GlobalMessage::construct() {
    services().sendData = [](const Ref<Record>& request) { gameSocket().sendData(&dynamic_cast<DataBase&>(*request)); };
    make<MailMessage, ConnectMessage, RoleInfomationMessage, EquipMessage, GoodsMessage, GameMessage, TaskMessage>();
}
void GlobalMessage::clear() {
    for (auto& handler : list)
        handler->clear();
    FBCDData::clear();
}
