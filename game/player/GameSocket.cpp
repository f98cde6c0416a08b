#include "game/player/GameSocket.h"
#include <algorithm>
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/Account.h"
#include "game/protocol/Achievements.h"
#include "game/protocol/Items.h"
#include "game/protocol/System.h"
#include "game/protocol/Tasks.h"
#include "game/tables/Val.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

// The player misses these replies in whatever he does next, and a new connection asks for them again.
static bool isNeeded(int command) {
    constexpr int commands[] = {CZUMQLogin::CMD,   CRetrieveAllData::CMD, CAllgoods::CMD,
                                CAttain_init::CMD, CInitTask::CMD,        CDiamondshop::CMD};
    return std::ranges::count(commands, command) > 0;
}

bool GameSocket::replaysBattle() { return scenes().isScene(Screen::battle) && !player().isGameover; }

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
    _timer->start();
    _hash.clear();
    overdue.clear();
    saidSomethingInReplay = false;
    socketConnected.raise();
}
void GameSocket::closeHandler() {
    logWarning("[GameSocket.closeHandler] This Socket Close!");
    close();  // an attempt that took too long must not succeed later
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
    const auto now = systemClock().milliseconds();
    _hash[request->getCmd()] = {.sent = now, .since = now};
    return true;
}
void GameSocket::dispatchData(const Ref<DataBase>& record) {
    _hash.erase(record->getCmd());
    overdue.erase(record->getCmd());
    if (record->getCmd() == SMsgCode::CMD && replaysBattle()) saidSomethingInReplay = true;
    Message::removeLoader(record->getCmd());  // first, as those who hear the reply may ask and wait again
    Connection::dispatchData(record);
}

bool GameSocket::awaitsAny() const {
    return std::ranges::any_of(_hash, [](auto& one) { return one.first != CPingSocket::CMD; });
}
bool GameSocket::stopWatchingBefore(std::int64_t moment) {
    auto stops = [&](auto& one) {
        const bool isOver = one.second.sent < moment && !isNeeded(one.first);
        if (isOver) Message::removeLoader(one.first);
        return isOver;
    };
    return std::erase_if(_hash, stops) > 0;
}
void GameSocket::watchOverdue() {
    const auto now = systemClock().milliseconds();
    for (int command : std::exchange(overdue, {}))
        _hash.insert({command, {.sent = now, .since = now}});
}

// All that a player owns takes a slow line half a minute, and the replies come behind it. So the time that the bytes take is no
// waiting. But a busy chat never ends, and must not hide for ever that the server has forgotten a request.
void GameSocket::arrived(size_t bytes) {
    constexpr int millisecondsAByte = 2;  // on the slowest line that anybody plays on
    constexpr int longestOnItsWay = 2 * 60 * 1000;
    const auto now = systemClock().milliseconds();
    const auto time = std::int64_t(bytes) * millisecondsAByte;
    for (auto& [command, wait] : _hash)
        wait.since = std::max(wait.since, std::min({wait.since + time, now, wait.sent + longestOnItsWay}));
}
double GameSocket::waitingFor(int command) const { return double(systemClock().milliseconds() - _hash.at(command).since) / 1000; }
// Each late reply is reported once, and the others are watched further. During a replay the report waits for its end.
void GameSocket::lookForLateReplies() {
    if (!connected() || replaysBattle()) return;
    // While a message is read nothing is late: it may have told of a refusal, and a ping asks about that afterwards.
    const auto box = dialogs().getDlg<MsgDialog>();
    const bool isReading = box && !box->offersToConnect() && !ShowLoader::shown();
    std::vector<int> late;
    for (auto& [command, wait] : _hash) {
        if (isReading && !isNeeded(command)) wait.since = systemClock().milliseconds();
        if (waitingFor(command) > patience) late.push_back(command);
    }
    if (late.empty()) return;
    for (int command : late)
        _hash.erase(command);
    overdue.insert(late.begin(), late.end());

    // Of several, the battle is the one to name: its scene must learn that no record comes.
    getMsgDialog(std::ranges::count(late, CBattle::CMD) ? CBattle::CMD : late.back());
}

// The reason that the server gave during a replay.
static bool reasonWaits() { return MsgTipsDlg::concernsConnection(player().winCode); }
static void tellReason() { MsgTipsDlg::tips(std::exchange(player().winCode, 0)); }

void GameSocket::getMsgDialog(int command) {
    auto box = dialogs().getDlg<MsgDialog>();
    if (box) box->connectFailed();
    const bool hasReason = saidSomethingInReplay && reasonWaits();  // what was said at another time is about something else
    const bool isToldWhy = hasReason || (box && !box->offersToConnect());  // the box comes back to the loss when it is read
    if (guide().isGuide && !isToldWhy) {
        RollTips::addLangue("un_connect");
        services().logout();
    } else if (!replaysBattle()) {
        if (command == CBattle::CMD) ViewDispatcher::dispatch(EventType::RESET_GAME);
        if (hasReason)
            tellReason();
        else if (!box)
            dialogs().open<MsgDialog>(Val::getlange("connect_again"));
    }
    Message::forgetLoaders();
}
void GameSocket::tellAfterReplay() {
    if (reasonWaits())
        tellReason();
    else if (!connected())
        getMsgDialog();
    saidSomethingInReplay = false;
}
