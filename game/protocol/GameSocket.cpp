#include "game/protocol/GameSocket.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Message.h"
#include "game/tables/Val.h"
#include "game/widgets/MsgDialog.h"
#include "game/widgets/RollTips.h"

static bool replaysBattle() { return scenes().isScene(Screen::battle) && !instance<GameMgr>().isGameover; }

void GameSocket::construct() {
    Connection::construct();
    _timer->onTick.add({this, &GameSocket::lookForLateReplies});
}
void GameSocket::dispose() {
    _timer->dispose();
    Connection::dispose();
}
void GameSocket::removeListeners() {
    for (auto* signal : {&socketConnected, &ioError, &socketClose})
        signal->removeAll();
}

void GameSocket::connect(const std::string& ip, int port) {
    removeListeners();
    Connection::connect(ip, port);
}
void GameSocket::connectHandler() {
    Connection::connectHandler();
    outOfReach = false;
    _timer->start();
    _hash.clear();
    socketConnected.raise();
}
void GameSocket::closeHandler() {
    logWarning("[GameSocket.closeHandler] This Socket Close!");
    close();  // also an attempt that might still succeed when nobody waits for it
    socketClose.raise();
    _hash.clear();
    getMsgDialog();
    removeListeners();
}
void GameSocket::ioErrorHandler(const std::string& why) {
    logWarning("[GameSocket.IoErrorHandler] This Socket Error! {}", why);
    ioError.raise();
    removeListeners();
}

bool GameSocket::sendData(const Ref<DataBase>& request) {
    if (!connected()) {
        getMsgDialog();
        return false;
    }
    if (!send(*request)) {
        ShowLoader::remove();
        return false;
    }
    _hash[request->getCmd()] = systemClock().milliseconds();
    return true;
}
void GameSocket::dispatchData(const Ref<DataBase>& record) {
    _hash.erase(record->getCmd());
    Message::removeLoader(record->getCmd());  // first, as those who hear the reply may ask and wait again
    Connection::dispatchData(record);
}
void GameSocket::lookForLateReplies() {
    if (!connected() || replaysBattle()) return;  // who has left waits for nothing; in a battle the report waits for its end
    auto since = systemClock().milliseconds() - patience;
    int late = 0;
    std::erase_if(_hash, [&](auto& sent) {  // reported once; the watch over the others goes on
        if (sent.second >= since) return false;
        if (late != CBattle::CMD) late = sent.first;  // a battle that waits for its record must hear of it
        return true;
    });
    if (late) getMsgDialog(late);
}

void GameSocket::getMsgDialog(int command) {
    outOfReach = true;
    auto box = dialogs().getDlg<MsgDialog>();
    if (box) box->connectFailed();
    if (guide().isGuide) {
        RollTips::addLangue("un_connect");
        services().logout();
    } else if (!replaysBattle()) {
        if (command == CBattle::CMD) ViewDispatcher::dispatch(EventType::RESET_GAME);
        if (!box) dialogs().open<MsgDialog>(Val::getlange("connect_again"));
    }
    ShowLoader::remove();
}
