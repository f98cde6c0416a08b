/*
 * Leads the player from the server list to a login or registration. show asks for the list, and
 * serverListOk picks a server and soon afterwards tries autoLogin. A button or autoLogin enters
 * startRoad, which asks for the login status; the answer of kind GET_LOGIN comes back through
 * serverListOk and goes on to connect and connected. In between, cur_server and isLogin carry what
 * was chosen. Recent servers and the mark of a tried automatic login live in serverList(), outside
 * this dialog.
 */
#include "game/features/login/SelectServerDlg.h"
#include "engine/core/Convert.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Edition.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/ConnectMessage.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

CLASS(SelectServerDlg)

void SelectServerDlg::init() {
    btn_login->setText(getLangue("userLogin"));
    showRoads(edition().oneButton && accountManager().hasStore());
    txt_des->setText(getLangue("Game_Current_Region"));
    setVisible({tag_new, tag_hot}, false);
}
// The store signs in old and new players alike. The game's own accounts need a road each.
void SelectServerDlg::showRoads(bool storeOnly) {
    // With the store only, the first button stands alone at 205; otherwise it stands at 60, with
    // btn_login beside it at 350. On iOS its text is "fastLogin" in both cases.
    const char* firstRoad = storeOnly ? "userLogin" : "userRegist";
    btn_registered->setText(getLangue(constants().iOS ? "fastLogin" : firstRoad));
    btn_registered->setX(storeOnly ? middleButtonX : leftButtonX);
    btn_login->visible = !storeOnly;
}
void SelectServerDlg::addListenerHandler() {
    Dialog::addListenerHandler();
    addViewListener(btn_bg, Event::triggered, &SelectServerDlg::openServerList);
    addViewListener(btn_change, Event::triggered, &SelectServerDlg::openServerList);
    addViewListener(btn_login, Event::triggered, [this] { startRoad(true); });
    addViewListener(btn_registered, Event::triggered, [this] { startRoad(false); });
    addContextListener(EventType::SELECTED_SERVER, &SelectServerDlg::chosenByHand);
    addContextListener(EventType::AUTO_LOGIN, &SelectServerDlg::autoLogin);
    addContextListener(EventType::GET_SERVER_LIST_OK, &SelectServerDlg::serverListOk);
}
void SelectServerDlg::show() {
    setToCenter();
    serverList().getServerList();
}
void SelectServerDlg::openServerList() { dialogs().open(Screen::serverList); }

void SelectServerDlg::serverListOk(const std::string& kind) {
    // This answer belongs to startRoad, not to a fetch of the list, so the choice is left alone
    // and the loader stays until connected.
    if (kind == HttpServerList::GET_LOGIN) return connect();
    ShowLoader::remove();
    // The window of all servers fetches the list anew. The player's choice stays, with the address that it has now.
    auto chosenBefore = cur_server && serverList().knowsRecent ? serverList().find(cur_server->sid) : nullptr;
    // Must follow the lookup above, which tests knowsRecent, and precede preselect, which relies
    // on the recent servers: this call sets the one and fills the other.
    readRecentServers();
    if (chosenBefore) {
        choose(chosenBefore);
    } else {
        preselect();
        RollTips::whenFree({this, &SelectServerDlg::showNote});  // whoever was sent back to the login reads first why
    }
    delayCall(&SelectServerDlg::autoLogin, 0.1);
}
void SelectServerDlg::readRecentServers() {
    auto& known = serverList();
    // Tests and sets the mark in one step, so the stored text is not read again while the mark
    // stands, and the order that connect has made since is kept. The text "7,3" gives the ids 7
    // and 3.
    if (std::exchange(known.knowsRecent, true)) return;
    known.list_login.clear();
    for (auto& sid : split(localData().getText(LocalShareManager::SERVER, false), ','))
        known.list_login.push_back(toWhole(sid));
}
void SelectServerDlg::preselect() {
    auto& known = serverList();
    // The first recent server wins. Without one the list is searched from its end: if 1 and 2 are
    // open and 3 is not, 2 is chosen. If none is open, nothing is chosen here.
    if (auto recent = known.recent(); !recent.empty()) return choose(recent.front());
    auto newest =
        std::find_if(known.list_server.rbegin(), known.list_server.rend(), [](auto& server) { return server->isOpen(); });
    if (newest != known.list_server.rend()) choose(*newest);
}
// The one place that sets cur_server, so the address in constants() and the name and tags on the
// screen change along with it.
void SelectServerDlg::choose(Ref<ServerInfoData> server) {
    cur_server = server;
    auto& now = constants();
    now.IP = server->ip;
    now.PORT = server->port;
    now.SERVER_NAME = server->name;
    now.SID = server->sid;
    txt_servername->setText(server->name);
    tag_new->visible = server->status == ServerInfoData::fresh;
    tag_hot->visible = server->status == ServerInfoData::hot;
}
void SelectServerDlg::chosenByHand(Ref<ServerInfoData> server) {
    choose(server);
    showNote();
}
void SelectServerDlg::showNote() {
    if (cur_server && !cur_server->des.empty()) addTips(cur_server->des);
}

void SelectServerDlg::autoLogin() {
    // Without a server the attempt is not used up, and a later list can still start it. Once
    // tried, it is not repeated while the mark stands, even by a new dialog.
    if (serverList().triedAutoLogin || !config().isAutoLogin || !cur_server) return;
    serverList().triedAutoLogin = true;
    if (!config().isOpenLoginRegister)
        startRoad(false);
    else if (localData().has(LocalShareManager::USER_PWD)) {
        automatic = true;
        startRoad(true);
    }
}
void SelectServerDlg::startRoad(bool login) {
    // Kept until connected, which runs only after the status answer and the connection, and picks
    // the form by it.
    isLogin = login;
    if (!cur_server) return addTips("select_server");
    ShowLoader::add(getLangue("login"));
    serverList().checkLoginStatus();
}

void SelectServerDlg::connect() {
    constexpr size_t mostRecent = 3;
    auto& recent = serverList().list_login;
    // Puts the chosen server first without listing it twice. With 4, 7, 2 stored, 7 gone from the
    // list and 9 chosen, the order becomes 4, 2, 7, then 9, 4, 2, 7, and the cut leaves 9, 4, 2.
    std::erase(recent, cur_server->sid);
    auto isThere = [](int sid) { return bool(serverList().find(sid)); };
    std::ranges::stable_partition(recent, isThere);  // the others make room first
    recent.insert(recent.begin(), cur_server->sid);
    if (recent.size() > mostRecent) recent.resize(mostRecent);

    instance<ConnectMessage>().isDeviceLogin = false;  // until a store has signed the player in
    ConnectMessage::connect({this, &SelectServerDlg::connected});
}
// The mark automatic is cleared as it is handed over, so a later login by hand opens the form
// without it.
void SelectServerDlg::connected() {
    ShowLoader::remove();
    if (isLogin)
        dialogs().open(Screen::userLogin, std::exchange(automatic, false) ? Value(true) : Value());
    else if (config().dev_account_login && accountManager().hasStore())
        accountManager().login({this, &SelectServerDlg::storeLoginOk}, {this, &SelectServerDlg::storeLoginFailed});
    else
        dialogs().open(Screen::userRegister);
}
void SelectServerDlg::storeLoginOk() {
    instance<ConnectMessage>().isDeviceLogin = true;
    auto account = replaceFirst(accountManager().accountId(), ":", "");
    ConnectMessage::sendRegisterHandler(account, account);
}
void SelectServerDlg::storeLoginFailed() {
    auto& messages = instance<ConnectMessage>();
    auto stored = localData().getText(LocalShareManager::GM_USER_PWD, false);
    // On iOS a stored pair that contains this device's id stands in for the failed store. It is
    // split at the first colon: "ab:cd" gives "ab" and "cd".
    if (constants().iOS && stored.find(config().device) != std::string::npos) {
        auto colon = stored.find(':');
        messages.isDeviceLogin = true;
        return ConnectMessage::sendRegisterHandler(stored.substr(0, colon), stored.substr(colon + 1));
    }
    ShowLoader::remove();
    if (constants().ANDROID) return;  // the player may try again
    showRoads(false);                 // he may have an account of the game's own from the last time
    dialogs().open(Screen::userRegister);
}
