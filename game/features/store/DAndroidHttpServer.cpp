#include "game/features/store/DAndroidHttpServer.h"
#include <nlohmann/json.hpp>
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "engine/core/Settings.h"
#include "engine/network/Http.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Constants.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/LocalShareManager.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

static constexpr int CONNECT_MAX = 3;
static constexpr double sessionLife = 5 * 3600 * 1000.0;  // five hours, in milliseconds
static constexpr const char* sessionKey = "a_kelv";

// Leaves out what is nested deeper than any real answer: to write that out as a text could take more than the stack has.
static nlohmann::json answerOf(const HttpReply& reply) {
    constexpr int deepest = 10;
    auto isInReach = [](int depth, nlohmann::json::parse_event_t, nlohmann::json&) { return depth <= deepest; };
    return nlohmann::json::parse(reply.body, isInReach, false);
}
static std::string member(const nlohmann::json& reply, const char* name) {
    auto at = reply.find(name);
    if (at == reply.end() || at->is_null() || *at == false || *at == 0) return "";
    return at->is_string() ? at->get<std::string>() : at->dump();  // an error is one also when it comes as a number
}
static bool isExpired(const std::string& error) { return error.find("Session expired") != error.npos; }
static void openPage(const nlohmann::json& reply) { ViewDispatcher::dispatch(EventType::GOTO_WEB, member(reply, "url")); }

// Passwords and card codes travel in the query, where the scripts take them: the address is never shown or logged.
void DAndroidHttpServer::send(const std::string& script, Fields fields, std::function<void(const Json&)> then) {
    ShowLoader::add();
    fields["session_id"] = session_id;
    auto answered = [then = std::move(then)](const HttpReply& reply) {
        ShowLoader::remove();
        if (!reply.ok) {
            if (!reply.body.empty()) RollTips::addLangue("connect_out");
            return;
        }
        auto answer = answerOf(reply);
        if (answer.is_object()) then(answer);
    };
    request({.url = settings().text("publisherUrl") + script, .fields = std::move(fields)}, {this, answered});
}

void DAndroidHttpServer::registerAccount(const std::string& email, const std::string& password, Callback<> then) {
    auto registered = [this, email, password, then] {
        login(email, password);
        then();
    };
    enter("reg.php", register_count, {{"email", email}, {"password", password}}, {this, registered});
}
void DAndroidHttpServer::login(const std::string& email, const std::string& password, Callback<> then) {
    enter("login.php", login_count, {{"email", email}, {"password", password}}, std::move(then));
}
void DAndroidHttpServer::enter(const std::string& script, int& count, const Fields& account, Callback<> then) {
    ++count;
    send(script, account, [this, script, &count, account, then](const Json& reply) {
        auto error = member(reply, "error");
        if (error.empty()) return then();
        bool expired = isExpired(error);
        if (count > CONNECT_MAX || (!expired && error != "Could not connect to host")) return RollTips::add(error);
        if (expired) renewSession();
        enter(script, count, account, then);
    });
}

void DAndroidHttpServer::renewSession() {
    localData().clear(sessionKey);
    session_count = 0;
    getSession();
}
void DAndroidHttpServer::getSession() {
    auto now = double(systemClock().unixMilliseconds());
    if (auto stored = localData().get(sessionKey); stored.is<Ref<Object>>()) {
        auto session = stored.as<Ref<Plain>>();
        if (auto id = toText(session->get("session_id")); !id.empty() && now - toNumber(session->get("time")) < sessionLife) {
            session_id = id;
            return;
        }
    }
    ++session_count;
    auto answered = [this, now](const HttpReply& reply) { sessionCame(reply, now); };
    request({.url = settings().text("publisherUrl") + "get_session_id.php"}, {this, answered});
}
void DAndroidHttpServer::sessionCame(const HttpReply& reply, double askedAt) {
    if (!reply.ok) return sessionFailed("");
    auto answer = answerOf(reply);
    if (!answer.is_object()) return;
    if (auto error = member(answer, "error"); !error.empty()) return sessionFailed(error);
    auto id = member(answer, "session_id");
    if (id.empty()) return;

    session_id = id;
    auto session = create<Plain>();
    session->set("session_id", id);
    session->set("time", askedAt);
    localData().save(sessionKey, session);
}
void DAndroidHttpServer::sessionFailed(const std::string& error) {
    if (session_count <= CONNECT_MAX)
        getSession();
    else if (!error.empty())
        RollTips::add(error);
}

void DAndroidHttpServer::pay(const std::string& script, const std::string& product, Fields fields,
                             std::function<void(const Json&)> then) {
    fields.insert(
        {{"email", constants().username}, {"password", constants().password}, {"order_id", AccountManager::createTag(product)}});
    send(script, fields, [this, then](const Json& reply) {
        auto error = member(reply, "error");
        if (isExpired(error)) renewSession();  // for the next try: a payment is never repeated unasked
        if (!error.empty())
            RollTips::add(error);
        else if (then)
            then(reply);
    });
}
void DAndroidHttpServer::pay_kelv(const DiamondShopData& pack) { pay("pay_kelv_point.php", std::to_string(pack.shopid)); }
void DAndroidHttpServer::pay_MyCard(const DiamondShopData& pack) {
    pay("pay_mycard_payment.php", std::to_string(pack.shopid), {}, openPage);
}
void DAndroidHttpServer::pay_paypal(const DiamondShopData& pack) {
    pay("pay_banktransfer.php", std::to_string(pack.shopid), {}, openPage);
}
void DAndroidHttpServer::pay_MyCard1(const std::string& cardNumber, const std::string& cardPassword) {
    pay("pay_mycard_ingame.php", "0", {{"cardno", cardNumber}, {"cardpwd", cardPassword}}, [](const Json&) {
        dialogs().closeDialog(Screen::myCardPay);
        RollTips::addLangue("buySuccess");
    });
}

std::string DAndroidHttpServer::host() {
    auto& service = settings().text("publisherUrl");
    auto scheme = service.find("://");
    return service.substr(0, service.find('/', scheme == service.npos ? 0 : scheme + 3));
}
std::string DAndroidHttpServer::forgottenPasswordPage() { return host() + "/customer/account/forgotpassword/"; }
