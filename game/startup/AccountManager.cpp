/*
 * Signs players in through a native store extension and reports purchases to the game server. A
 * sign-in runs from `login`, which keeps the two callbacks, through the extension's status event
 * into `answered`, which reads the account id, and ends in `loginCallBack`. Without an extension
 * the same path is cut short and ends in failure. The alert, the purchase report and leaving the
 * game do not touch this state.
 */
#include "game/startup/AccountManager.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/device/Application.h"
#include "engine/device/Timer.h"
#include "game/framework/Constants.h"
#include "game/framework/Langue.h"
#include "game/protocol/GameSocket.h"
#include "game/protocol/System.h"
#include "game/startup/Config.h"
#include "game/tables/Val.h"

void AccountManager::init() {
    // A second call does nothing, so there is one extension with one listener. On Windows `store`
    // stays empty, and `login` then reports failure.
    if (constants().WINDOWS || store) return;
    store = Extension::create("com.vekra.plumo.ane.platform.VekraAne", "VEKRAPROXY");
    if (!store) return;
    // The listener goes in before the first call, so that no status raised by `INIT` is missed.
    store->onStatus.add({this, &AccountManager::answered});
    store->call("INIT", {true});
}
void AccountManager::login(Callback<> success, Callback<> fail) {
    onSuccess = std::move(success), onFail = std::move(fail);
    // Without a store the failure is put off, so the caller's `login` has returned before its
    // callback runs, as with a real answer.
    if (store) store->call("LOGIN", {true});
    else later({this, [this] { loginCallBack(false); }});
}
// Reads an answer such as "LoginSuccess&x&42": the first word decides, the third is the account
// id, here "42". With only two words the sign-in still succeeds but the id is empty;
// "LoginSuccess" alone counts as failure.
void AccountManager::answered(const std::string& code, const std::string& level) {
    if (!code.ends_with(".Login")) return;
    auto words = split(level, '&');
    bool success = words.size() > 1 && words[0] == "LoginSuccess";
    // Set before the callbacks run, so they can already ask for `accountId`.
    uid = success && words.size() > 2 ? words[2] : "";
    loginCallBack(success);
}
void AccountManager::loginCallBack(bool isSuccess) {
    // Both are taken out before either is called: a callback may start a new `login` without
    // losing the callbacks it sets, and a second answer cannot run the old ones again.
    auto success = std::exchange(onSuccess, {}), fail = std::exchange(onFail, {});
    (isSuccess ? success : fail)();
}
void AccountManager::loginOut() { if (store) store->call("EXIT"); }

void AccountManager::sendDiamondShop(const std::string& verifyReceipt) {
    auto request = create<CDiamondshop>();
    request->platform = config().device, request->receipt = verifyReceipt, request->rand = int(unixSeconds());
    // The hash covers these four values in this order with nothing between them. It uses the same
    // `rand` that is sent, so `rand` has to be set first.
    request->signature = md5(fmt::format("{}{}{}{}", constants().SID, settings().text("signingKey"), constants().username, request->rand));
    gameSocket().sendData(request);
}

void AccountManager::showAlert(const std::string& message, Callback<> onAlertOk, std::string okLabel, Callback<> onAlertClosed, std::string cancelLabel) {
    ::showAlert({Val::getlange("tips_title"), message, okLabel.empty() ? Val::getlange("OK") : okLabel, cancelLabel, std::move(onAlertOk), std::move(onAlertClosed)});
}
void AccountManager::exitApp() {
    if (constants().ANDROID || application().device().system == "Linux") application().exit();
}
