#include "game/features/store/VekraProxy.h"

void VekraProxy::pay(const StoreOrder& order) {
    constexpr bool isFixedAmount = true;
    constexpr const char *gameTitle = "Quorlane", *rate = "1";
    extension->call("PAYMENT", {order.accessToken, order.userId, isFixedAmount, gameTitle, order.appUserId, order.orderId,
                                order.productName, order.productId, rate, order.notifyUrl, order.amount});
}

// The words of each status: the first says whether it went well, the others are texts.
using Told = PlumoExtensionEvent;
static const struct {
    const char* code;
    size_t words;  // with fewer it failed, which only some tell
    bool tellsFailure;
    const char* success;
    bool Told::*flag;
    std::vector<std::string Told::*> texts;
} statuses[] = {
    {Told::INIT_RECEIVED, 2, true, "InitSuccess", &Told::initFlag, {}},
    {Told::AUTHORATION_RECEIVED, 2, true, "LoginSuccess", &Told::loginFlag, {&Told::access_token, &Told::id, &Told::name}},
    {Told::TRANSACTIONS_RECEIVED, 2, true, "PaySuccess", &Told::payFlag, {&Told::orderId}},
    {Told::QUERY__RECEIVED, 2, false, "QuerySuccess", &Told::queryFlag, {&Told::queryId}},
    {Told::REALNAME_RECEIVED, 2, false, "RegisterSuccess", &Told::registerFlag, {}},
    {Told::GETTOKEN_RECEIVED, 5, true, "GetSuccess", &Told::getFlag, {nullptr, &Told::id, &Told::expires_at, &Told::expres_in}},
};

void VekraProxy::answered(const std::string& code, const Words& words) {
    for (auto& status : statuses) {
        if (code != status.code) continue;
        bool whole = words.size() >= status.words;
        bool success = whole && words[0] == status.success;
        if (!whole && !status.tellsFailure) return;
        auto event = create<Told>();
        (*event).*status.flag = success;
        event->paying = code == Told::TRANSACTIONS_RECEIVED && !words.empty() && words[0] == "Pay";
        for (size_t i = 0; success && i < status.texts.size() && i + 1 < words.size(); ++i)
            if (status.texts[i]) (*event).*status.texts[i] = words[i + 1];
        raise(code, event);
    }
}
