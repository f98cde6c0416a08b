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
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, [this] {
                                                                if (!scenes().isScene(Screen::gameLoading)) sendAll();
                                                            }});
}

// One is kept as a text, several as a list.
std::vector<std::string> Receipts::kept(const std::string& account) {
    auto stored = localData().get(LocalShareManager::CHARGE + account, false);
    if (stored.none()) return {};
    if (!stored.is<Value::List>()) return {toText(stored)};
    std::vector<std::string> all;
    for (auto& one : stored.list())
        all.push_back(toText(one));
    return all;
}
void Receipts::keep(const std::vector<std::string>& all, const std::string& account) {
    auto key = LocalShareManager::CHARGE + account;
    if (all.empty())
        localData().clear(key, false);
    else if (all.size() == 1)
        localData().save(key, all[0], false);
    else
        localData().save(key, Value::List(all.begin(), all.end()), false);
}

void Receipts::add(const std::string& receipt, const std::string& account) {
    auto all = kept(account);
    all.push_back(receipt);
    keep(all, account);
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
    request->rand = int(unixSeconds());
    request->signature =
        md5(fmt::format("{}{}{}{}", constants().SID, settings().text("signingKey"), constants().username, request->rand));
    if (gameSocket().sendData(request)) asked.push_back(receipt);
}
void Receipts::answered(int code) {
    auto account = constants().userPwdMd5;
    auto all = kept(account);
    auto receipt = asked.empty() ? (all.empty() ? "" : all[0]) : asked.front();
    if (!asked.empty()) asked.pop_front();
    if (code <= 1) {
        std::erase(all, receipt);
        keep(all, account);
    }
}
