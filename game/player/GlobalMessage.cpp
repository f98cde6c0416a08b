/*
 * Connects the signals of the services to the code that acts on them, creates the message handlers
 * and clears them at logout.
 */
#include "game/player/GlobalMessage.h"
#include "game/framework/Services.h"
#include "game/player/ArenaMessage.h"
#include "game/player/ConnectMessage.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMessage.h"
#include "game/player/GameSocket.h"
#include "game/player/GoodsMessage.h"
#include "game/player/MailMessage.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/player/TaskMessage.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

// The cast throws `std::bad_cast` for a record that is no `DataBase`.
static void sendForScreen(const Ref<Record>& request) { gameSocket().sendData(&dynamic_cast<DataBase&>(*request)); }

void GlobalMessage::construct() {
    services().onRequest.add({this, sendForScreen});
    services().onTip.add({this, [](std::string_view id) { RollTips::addLangue(id); }});
    services().onWaitingOver.add({this, ShowLoader::remove});
    services().accountLeft.add({this, &GlobalMessage::clear});
    // `clear` goes through the list that this fills, so a handler missing here would keep its
    // state after logout.
    make<MailMessage, ConnectMessage, RoleInfomationMessage, EquipMessage, GoodsMessage, GameMessage, TaskMessage,
         ArenaMessage>();
}
void GlobalMessage::clear() {
    for (auto& handler : list)
        handler->clear();
}
