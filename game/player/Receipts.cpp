/*
 * Keeps receipts in local data under their account and sends them until the server reports them
 * credited. add() stores first and then sends, so a failed send loses nothing; sendAll() repeats
 * what is left after a connection. Replies carry no receipt, so `asked` matches them by order.
 */
#include "game/player/Receipts.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "engine/core/Settings.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/EventType.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/SceneMgr.h"
#include "game/protocol/GameSocket.h"

void Receipts::construct() {
    // The loading scene sends them itself, after its first requests.
    auto connected = [this] {
        if (!scenes().isScene(Screen::gameLoading)) sendAll();
    };
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, connected});
}

// One is kept as a text, several as a list.
static std::vector<std::string> receiptsIn(const Value& stored) {
    if (stored.none()) return {};
    if (!stored.is<Value::List>()) return {toText(stored)};
    std::vector<std::string> all;
    for (auto& one : stored.list())
        all.push_back(toText(one));
    return all;
}
static Value storedForm(const std::vector<std::string>& receipts) {
    if (receipts.empty()) return {};
    if (receipts.size() == 1) return receipts[0];
    return Value::List(receipts.begin(), receipts.end());
}
std::vector<std::string> Receipts::kept(const std::string& account) {
    return receiptsIn(localData().get(LocalShareManager::CHARGE + account, false));
}
void Receipts::setKept(const std::string& receipt, const std::string& account, bool kept) {
    auto change = [receipt, kept](const Value& stored) {
        auto all = receiptsIn(stored);
        // Erasing first keeps a receipt that is added twice from being stored twice.
        std::erase(all, receipt);
        if (kept) all.push_back(receipt);
        return storedForm(all);
    };
    localData().update(LocalShareManager::CHARGE + account, change, false);
}

void Receipts::add(const std::string& receipt, const std::string& account) {
    setKept(receipt, account, true);
    // A receipt of another account waits in the store until that account signs in.
    if (account == constants().userPwdMd5) sendDiamondShop(receipt);
}
void Receipts::sendAll() {
    asked.clear();  // replies to an earlier connection will not come
    for (auto& receipt : kept(constants().userPwdMd5))
        sendDiamondShop(receipt);
}
void Receipts::sendDiamondShop(const std::string& receipt) {
    auto request = create<CDiamondshop>();
    request->platform = config().device;
    request->receipt = receipt;
    // Stored in the request first because the signature below is made over this same number; a
    // second reading of the clock could differ.
    request->rand = int(unixSeconds());
    request->signature =
        md5(fmt::format("{}{}{}{}", constants().SID, settings().text("signingKey"), constants().username, request->rand));
    // Only what was really sent may queue, or each later reply would be matched with the wrong
    // receipt.
    if (gameSocket().sendData(request)) asked.push_back(receipt);
}
void Receipts::answered(int code) {
    auto account = constants().userPwdMd5;
    std::string receipt;
    // With two receipts asked for, the first reply settles the first and the second reply the
    // other. If none is queued, the oldest one kept is taken.
    if (!asked.empty()) {
        receipt = asked.front();
        asked.pop_front();
    } else if (auto all = kept(account); !all.empty()) {
        receipt = all.front();
    }
    // With any other code the receipt leaves the queue but stays stored, so the next sendAll()
    // tries it again.
    if (code == SDiamondshop::credited || code == SDiamondshop::creditedBefore) setKept(receipt, account, false);
}
