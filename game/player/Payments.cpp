#include "game/player/Payments.h"
#include <algorithm>
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "engine/core/Settings.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/EventType.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/SceneMgr.h"
#include "game/player/GameSocket.h"

namespace {

using Texts = std::vector<std::string>;

// The keys of the local record. An account is named by its hash, and nobody by an empty one.
std::string lastOrderKey() { return "pay_device" + config().device; }
std::string payerKey() { return lastOrderKey() + " payer"; }
std::string openOrdersKey() { return lastOrderKey() + " open"; }
std::string paidKey() { return lastOrderKey() + " paid"; }
std::string receiptsKey(const std::string& account) { return LocalShareManager::CHARGE + account; }

// One text is kept as such, several as a list.
Texts textsIn(const Plain& record, const std::string& key) {
    auto stored = record.get(key);
    if (stored.none()) return {};
    if (!stored.is<Value::List>()) return {toText(stored)};
    Texts texts;
    for (auto& one : stored.list())
        texts.push_back(toText(one));
    return texts;
}
void keepTexts(Plain& record, const std::string& key, const Texts& texts) {
    if (texts.empty())
        record.remove(key);
    else if (texts.size() == 1)
        record.set(key, texts[0]);
    else
        record.set(key, Value::List(texts.begin(), texts.end()));
}

// The orders that the store has not answered yet, all of one account.
struct OpenOrders {
    std::string payer;
    Value::List placedAt;  // in Unix seconds, the first one first

    // An earlier version kept no times, and the device's clock may have been set back since. An order that was not placed in the
    // past counts as placed now.
    static OpenOrders in(const Plain& record) {
        const auto open = record.get(openOrdersKey());
        OpenOrders orders{toText(record.get(payerKey())), open.is<Value::List>() ? open.list() : Value::List()};
        for (auto& placed : orders.placedAt) {
            const bool isPast = toNumber(placed) <= double(unixSeconds());
            if (!isPast) placed = unixSeconds();
        }
        return orders;
    }
    void keepIn(Plain& record) const {
        record.set(payerKey(), payer);
        record.set(openOrdersKey(), placedAt);
    }
    bool keep() const {
        return localData().change([orders = *this](Plain& record) { orders.keepIn(record); });
    }
    // Other accounts wait for the answer, but not for ever.
    bool mustBeAwaited() const {
        constexpr int patience = 10 * 60;
        return !placedAt.empty() && double(unixSeconds()) - toNumber(placedAt.back()) < patience;
    }
};

}  // namespace

void Payments::construct() {
    // The loading scene sends them itself, after its first requests.
    auto connected = [this] {
        if (!scenes().isScene(Screen::gameLoading)) sendReceipts();
    };
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, connected});
}

// The order is stored before the store is asked, since a phone may end the game while the store is in front.
void Payments::order(const std::string& tag, const std::function<void()>& askStore) {
    const std::string& account = constants().userPwdMd5;
    localData().reload();  // another client may have ordered since
    const auto before = OpenOrders::in(localData().record());
    const bool isSamePayer = before.payer == account;
    if (!isSamePayer && before.mustBeAwaited()) {
        before.keep();  // its time may have been corrected
        throw std::runtime_error("it still owes another account an answer");
    }

    auto orders = isSamePayer ? before : OpenOrders{account, {}};
    orders.placedAt.push_back(unixSeconds());
    try {
        if (!orders.keep()) throw std::runtime_error("the order cannot be stored");
        localData().save(lastOrderKey(), tag, false);
        askStore();
    } catch (...) {
        before.keep();  // the store has no order that it could answer
        throw;
    }
}

void Payments::storeAnswered(const std::string& receipt) {
    auto take = [receipt, account = constants().userPwdMd5](Plain& record) {
        auto paid = textsIn(record, paidKey());
        if (std::ranges::count(paid, receipt)) return;  // the store repeats itself

        auto orders = OpenOrders::in(record);
        const bool isExpected = !orders.placedAt.empty();
        const std::string payer = isExpected ? orders.payer : account;
        if (isExpected) orders.placedAt.erase(orders.placedAt.begin());
        orders.keepIn(record);
        if (receipt.empty()) return;

        auto receipts = textsIn(record, receiptsKey(payer));
        receipts.push_back(receipt);
        keepTexts(record, receiptsKey(payer), receipts);

        constexpr size_t remembered = 50;
        paid.push_back(receipt);
        if (paid.size() > remembered) paid.erase(paid.begin());
        keepTexts(record, paidKey(), paid);
    };
    localData().change(take);
    if (!receipt.empty()) dataEye().onChargeSuccess(localData().getText(lastOrderKey(), false));
    sendReceipts();
}

void Payments::signedIn() {
    const std::string nobody;
    if (!localData().has(receiptsKey(nobody), false)) return;
    auto takeOver = [nobody, account = constants().userPwdMd5](Plain& record) {
        auto receipts = textsIn(record, receiptsKey(account));
        std::ranges::copy(textsIn(record, receiptsKey(nobody)), std::back_inserter(receipts));
        keepTexts(record, receiptsKey(account), receipts);
        record.remove(receiptsKey(nobody));
    };
    localData().change(takeOver);
}

// The one that was not tried for longest goes first. So one that is never answered holds up the others until the next
// connection only.
void Payments::sendReceipts() {
    const std::string& account = constants().userPwdMd5;
    if (account.empty() || !gameSocket().connected()) return;
    while (!awaitsReply()) {
        const int connection = gameSocket().number();
        const auto receipts = textsIn(localData().record(), receiptsKey(account));
        auto next = std::ranges::min_element(receipts, {}, [this](auto& receipt) { return sentOn[receipt]; });
        if (next == receipts.end() || sentOn[*next] == connection) return;
        sentOn[*next] = connection;
        if (sendDiamondShop(*next)) unanswered = *next;
    }
}
// Not when it was lost with its connection.
bool Payments::awaitsReply() const { return !unanswered.empty() && sentOn.at(unanswered) == gameSocket().number(); }
bool Payments::sendDiamondShop(const std::string& receipt) {
    auto request = create<CDiamondshop>();
    request->platform = config().device;
    request->receipt = receipt;
    request->rand = int(unixSeconds());
    request->signature =
        md5(fmt::format("{}{}{}{}", constants().SID, settings().text("signingKey"), constants().username, request->rand));
    return gameSocket().sendData(request);
}

// A refused receipt is kept for the next connection.
void Payments::serverAnswered(int code) {
    if (!awaitsReply()) return;
    auto forget = [key = receiptsKey(constants().userPwdMd5), receipt = unanswered](Plain& record) {
        auto receipts = textsIn(record, key);
        std::erase(receipts, receipt);
        keepTexts(record, key, receipts);
    };
    if (code == SDiamondshop::credited || code == SDiamondshop::creditedBefore) localData().change(forget);
    unanswered.clear();
    sendReceipts();
}
