#include "game/player/ConnectMessage.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Edition.h"
#include "game/framework/Guide.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HttpServerList.h"
#include "game/player/MsgDialog.h"
#include "game/player/Payments.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"

static constexpr int firstHero = 30005;
static constexpr int loginServer = 1;  // every login names this one, whichever was chosen
static constexpr int pingSeconds = 5;
static constexpr size_t devicePasswordLength = 8;
enum Type { registers = 1, logsIn = 2 };
using enum SZUMQLogin::Status;

void ConnectMessage::init() { services().activated.add({this, &ConnectMessage::activated}); }
void ConnectMessage::addListenerHandler() {
    addHandler(&ConnectMessage::loginNotification);
    addHandler(&ConnectMessage::messageCodeNocification);
    addHandler(&ConnectMessage::createCodeNocification);
    addHandler(SPingSocket::CMD, &ConnectMessage::pingAnswered);
    addHandler(EventType::CONNNECT, &ConnectMessage::stopPinging);
}
void ConnectMessage::clear() {
    isAutoLogin = false;
    stopPinging();
    constants().userPwdMd5.clear();
    forgetLoaders();
}
void ConnectMessage::stopPinging() {
    isPingOk = true;
    pingsAgain = false;
    messageReadAt = 0;
}

// The server may have moved since it was chosen. Where the list of servers does not come, it is looked for where it was.
void ConnectMessage::connect(Callback<> socketConnected) {
    auto& self = instance<ConnectMessage>();
    gameSocket().close();
    auto openLine = [&self, socketConnected] { self.openLine(socketConnected); };
    Object* asker = socketConnected ? socketConnected.owner.get() : &self;  // when he ends, as by a logout, no line is opened
    serverList().refresh({asker, openLine});
}
void ConnectMessage::openLine(Callback<> socketConnected) {
    if (auto server = serverList().find(constants().SID)) {
        constants().IP = server->ip;
        constants().PORT = server->port;
    } else if (!serverList().list_server.empty()) {
        addTips("server_gone");
        return loginRefused();
    }
    auto& socket = gameSocket();
    socket.connect(constants().IP, constants().PORT);
    if (socketConnected) socket.socketConnected.add(std::move(socketConnected), true);
    if (isAutoLogin) socket.socketConnected.add({this, &ConnectMessage::connectedAgain}, true);
}
void ConnectMessage::connectedAgain() {
    forgetLoaders();
    login();
    dispatch(EventType::CONNNECT);
    dialogs().closeDialog(Screen::message);  // which also brings the chat back that made room for it
}

void ConnectMessage::sendRegisterHandler(const std::string& account, const std::string& password) {
    auto& self = instance<ConnectMessage>();
    constants().username = account;
    constants().password = password;
    if (self.isDeviceLogin && constants().iOS)
        localData().save(LocalShareManager::GM_USER_PWD, account + ":" + self.passwordOf(account, password), false);
    self.sendLogin(registers, constants().SID, account, password);
}
void ConnectMessage::login() {
    auto &account = constants().username, &password = constants().password;
    if (account.empty() || password.empty()) return addTips("userPwdNotNull");
    ShowLoader::add(getLangue("login"));
    dataEye().login();
    instance<ConnectMessage>().sendLogin(logsIn, loginServer, account, password);
}
std::string ConnectMessage::fullName(const std::string& account) {
    return config().isAccountPreName ? config().device + account : account;
}
void ConnectMessage::sendLogin(int type, int sid, const std::string& account, const std::string& password) {
    auto request = create<CZUMQLogin>();
    request->type = type;
    request->rand = int(unixSeconds());
    request->sid = sid;
    request->platform = config().device;
    request->account = fullName(account);
    request->password = passwordOf(account, password);
    request->signature = md5(fmt::format("{}{}{}{}", sid, request->rand, settings().text("signingKey"), request->account));
    sendMessage(request, type == registers);
}
std::string ConnectMessage::passwordOf(const std::string& account, const std::string& password) const {
    if (!isDeviceLogin) return password;
    return constants().iOS ? settings().text("devicePassword") : md5(config().device + account).substr(0, devicePasswordLength);
}

void ConnectMessage::loginNotification(Ref<SZUMQLogin> reply) {
    const bool hasNoHero = reply->progress == SZUMQLogin::newRole;
    constants().UID = player().uid = reply->id;
    switch (reply->status) {
        case registered:
        case loggedIn:
            saveCredentials();
            guide().start_index = reply->status == registered || hasNoHero ? 1 : reply->progress - 1;
            if (hasNoHero) sendCreateRole();
            if (reply->status == loggedIn && scenes().isScene(Screen::login)) scenes().changeScene(Screen::gameLoading);
            // This reply was only slow, as the others may be.
            gameSocket().watchOverdue();
            if (auto box = dialogs().getDlg<MsgDialog>(); box && box->offersToConnect()) box->close();
            return;
        case exists:
            if (isDeviceLogin) return login();
            addTips("userExist");
            break;
        case unknownAccount:
            addTips("securityCodeNoAcount");
            break;
        case wrongPassword:
            addTips("pwdError");
            break;
        case noPassword:
            addTips("passwordNotNull");
            break;
        case failed:
        default:
            addTips("loginError");
            break;
    }
    loginRefused();
}
void ConnectMessage::loginRefused() {
    forgetLoaders();  // nothing follows that would end the waiting
    if (!isAutoLogin) return;

    // It was the login after a lost connection. The player cannot go on, since nothing that he does would count.
    gameSocket().close();
    services().logout();
}
// The login screens look for the account before any is signed in, so it is stored before its hash is known.
void ConnectMessage::saveCredentials() const {
    auto& now = constants();
    if (!isDeviceLogin || edition().publisher) localData().save(LocalShareManager::USER_PWD, now.username + ":" + now.password);
    now.userPwdMd5 = md5(fmt::format("{},{},{}", now.username, now.password, now.SID));
    localData().signedIn(fmt::format("{},{}", now.username, now.SID), now.userPwdMd5);
    payments().signedIn();
}

void ConnectMessage::sendCreateRole() {
    auto request = create<CGivehero>();
    request->id = firstHero;
    sendMessage(request);
}
void ConnectMessage::createCodeNocification(Ref<SGivehero> reply) {
    // A new player's hero is asked for once more as he enters the city, to be safe. There the answer changes nothing.
    const bool isAtTheLogin = scenes().isScene(Screen::login);
    if (!isAtTheLogin && !scenes().isScene(Screen::gameLoading)) return;
    if (reply->code) {
        if (isAtTheLogin) addTips("loginError");
        return logWarning("The first hero was not given: code {}.", reply->code);
    }
    scenes().changeScene(Screen::gameLoading);
    dialogs().closeAllDialog();
}
// It comes beside a reply or in its place. Only the reply decides, so this ends nothing but the session. In a battle only what
// concerns the connection is told, and a replay is not disturbed even by that.
void ConnectMessage::messageCodeNocification(Ref<SMsgCode> message) {
    const int code = message->code;
    const bool concernsConnection = MsgTipsDlg::concernsConnection(code);
    if (MsgTipsDlg::endsSession(code)) {
        gameSocket().close();  // or the answer to a later request could take the place of the reason
    } else if (scenes().isScene(Screen::battle) && (message->type == SMsgCode::afterBattle || !concernsConnection)) {
        return;
    } else if (concernsConnection && gameSocket().awaits(CBattle::CMD)) {
        dispatch(EventType::RESET_GAME);
    }
    if (GameSocket::replaysBattle()) {
        player().winCode = code;
        return;
    }
    if (player().winCode == code) player().winCode = 0;  // told now, and not again after the next battle
    MsgTipsDlg::tips(code);
}

void ConnectMessage::activated() {
    if (scenes().isScene(Screen::login)) return;
    if (isAutoLogin && gameSocket().isOutOfReach())
        gameSocket().getMsgDialog();  // lost in the background, where no box can open
    else
        ping();
}
void ConnectMessage::ping() {
    if (!gameSocket().connected()) return;
    auto& self = instance<ConnectMessage>();
    self.isPingOk = false;
    sendMessage(create<CPingSocket>(), false);
    juggler().call({&self, &ConnectMessage::checkPing}, pingSeconds);
}
void ConnectMessage::checkPing() {
    if (isPingOk) return;

    // On a slow line the answer comes behind whatever is still arriving.
    double secondsLeft = 0;
    if (gameSocket().awaits(CPingSocket::CMD)) secondsLeft = pingSeconds - gameSocket().waitingFor(CPingSocket::CMD);
    if (secondsLeft > 0) {
        juggler().call({this, &ConnectMessage::checkPing}, secondsLeft);
        return;
    }
    // After a new connection the guide would wait for that reply for ever.
    if (guide().isGuide && gameSocket().awaitsAny()) return gameSocket().getMsgDialog();
    forgetLoaders();  // the overlay would lie over the box
    dialogs().open<MsgDialog>(Val::getlange("connect_again"));
}
// Replies come in their order on most servers, so whatever was asked for before this ping and is still awaited counts as refused.
void ConnectMessage::pingAnswered() {
    isPingOk = true;
    if (std::exchange(pingsAgain, false)) return messageRead();
    if (gameSocket().awaits(CZUMQLogin::CMD)) return offerToConnect();
    if (messageReadAt && gameSocket().stopWatchingBefore(std::exchange(messageReadAt, 0))) dispatch(EventType::NO_REPLY);
}

// The message came beside a reply or in its place, and the answer to a ping tells which. Until then the overlay is back: who
// does the same once more would pay twice.
void ConnectMessage::messageRead() {
    auto& socket = gameSocket();
    if (socket.isOutOfReach()) return offerToConnect();  // of which the box could not tell
    if (!socket.awaitsAny()) return;

    // On the login screen the player may try again at once.
    if (!isAutoLogin) return socket.stopWatching(CZUMQLogin::CMD);

    if (!GameSocket::replaysBattle()) showLoader(CPingSocket::CMD);  // a story there may wait for a tap
    pingsAgain = socket.awaits(CPingSocket::CMD);                    // that one may have left before the request
    if (pingsAgain) return;
    messageReadAt = systemClock().milliseconds();
    sendMessage(create<CPingSocket>(), false);
}
// One who was turned away before he reached the city goes back to choose a server.
void ConnectMessage::offerToConnect() {
    if (scenes().isScene(Screen::gameLoading))
        services().logout();
    else if (isAutoLogin)
        gameSocket().getMsgDialog();
}
