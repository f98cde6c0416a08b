#include "game/features/store/DAndroidHttpServer.h"
#include <nlohmann/json.hpp>
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "engine/core/Settings.h"
#include "engine/device/Application.h"
#include "engine/network/Http.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Constants.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/player/MsgDialog.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

static constexpr int CONNECT_MAX = 3;
static constexpr double sessionLife = 5 * 3600 * 1000.0;  // five hours, in milliseconds
static constexpr const char* sessionKey = "a_kelv";
static constexpr double patience = 20;  // seconds for an answer; the player can do nothing meanwhile

// Leaves out what is nested deeper than any real answer: to write that out as a text could take more than the stack has.
static nlohmann::json answerOf(const HttpReply& reply) {
    constexpr int deepest = 10;
    auto isInReach = [](int depth, nlohmann::json::parse_event_t, nlohmann::json&) { return depth <= deepest; };
    auto answer = nlohmann::json::parse(reply.body, isInReach, false);
    const bool isEmptyObject = answer.is_array() && answer.empty();  // as the scripts' language writes it
    return isEmptyObject ? nlohmann::json::object() : answer;
}
static std::string member(const nlohmann::json& reply, const char* name) {
    auto at = reply.find(name);
    if (at == reply.end() || at->empty() || *at == false || *at == 0) return "";
    return at->is_string() ? at->get<std::string>() : at->dump();  // an error is one also when it comes as a number
}
static bool isExpired(const std::string& error) { return error.find("Session expired") != error.npos; }
static void openPage(const nlohmann::json& reply) {
    auto address = member(reply, "url");
    if (!isWebAddress(address)) return RollTips::addLangue("connect_out");
    ViewDispatcher::dispatch(EventType::GOTO_WEB, address);
}

// Passwords and card codes travel in the query, where the scripts take them: the address is never shown or logged.
void DAndroidHttpServer::ask(const std::string& script, const Fields& fields, Answered then, std::function<void()> notSent) {
    ShowLoader::add();
    auto answered = [then = std::move(then), notSent = std::move(notSent)](const HttpReply& reply) {
        ShowLoader::remove();
        if (notSent && !reply.wasSent) return notSent();
        then(reply.ok ? answerOf(reply) : Json());
    };
    request({.url = settings().text("publisherUrl") + script, .fields = fields, .timeoutSeconds = patience}, {this, answered});
}

void DAndroidHttpServer::registerAccount(const std::string& email, const std::string& password, Callback<> then) {
    auto registered = [this, email, password, then] {
        login(email, password);
        then();
    };
    enter("reg.php", register_count, {{"email", email}, {"password", password}}, {this, registered});
}
void DAndroidHttpServer::login(const std::string& email, const std::string& password, Callback<> then, Callback<> refused) {
    enter("login.php", login_count, {{"email", email}, {"password", password}}, std::move(then), std::move(refused));
}
void DAndroidHttpServer::enter(const std::string& script, int& count, const Fields& account, Callback<> then,
                               Callback<> refused) {
    ++count;
    auto fields = account;
    fields["session_id"] = session_id;
    ask(script, fields, [this, script, &count, account, then, refused](const Json& answer) {
        if (!answer.is_object()) return RollTips::addLangue("connect_out");
        auto error = member(answer, "error");
        if (error.empty()) return then();
        auto again = [this, script, &count, account, then, refused] { enter(script, count, account, then, refused); };
        const bool mayTryAgain = count <= CONNECT_MAX;
        if (mayTryAgain && isExpired(error))
            renewSession({this, again});
        else if (mayTryAgain && error == "Could not connect to host")
            again();
        else if (refused)
            refused();
        else
            RollTips::add(error);
    });
}

void DAndroidHttpServer::renewSession(Callback<> then) {
    localData().clear(sessionKey);
    session_count = 0;
    getSession(std::move(then));
}
void DAndroidHttpServer::getSession(Callback<> then) {
    auto now = double(systemClock().unixMilliseconds());
    if (auto stored = localData().get(sessionKey); stored.is<Ref<Object>>()) {
        auto session = stored.as<Ref<Plain>>();
        if (auto id = toText(session->get("session_id")); !id.empty() && now - toNumber(session->get("time")) < sessionLife) {
            session_id = id;
            return then();
        }
    }
    ++session_count;
    ask("get_session_id.php", {}, [this, now, then](const Json& answer) { sessionCame(answer, now, then); });
}
void DAndroidHttpServer::sessionCame(const Json& answer, double askedAt, Callback<> then) {
    auto id = member(answer, "session_id"), error = member(answer, "error");
    if (id.empty() || !error.empty()) {
        const bool hasHung = double(systemClock().unixMilliseconds()) - askedAt >= patience * 1000;
        if (session_count <= CONNECT_MAX && !hasHung) return getSession(then);
        return RollTips::addLangue(error.empty() ? "connect_out" : error);
    }
    session_id = id;
    auto session = create<Plain>();
    session->set("session_id", id);
    session->set("time", askedAt);
    localData().save(sessionKey, session);
    then();
}

void DAndroidHttpServer::pay(const std::string& script, const std::string& product, Fields fields, Answered then,
                             std::function<void()> noAnswer) {
    if (std::exchange(isPaying, true)) return ShowLoader::add();  // which a lost line to the game server has taken away
    fields.insert({{"session_id", session_id},
                   {"email", constants().username},
                   {"password", constants().password},
                   {"order_id", AccountManager::createTag(product)}});
    auto answered = [this, noAnswer, then](const Json& answer) {
        isPaying = false;
        if (!answer.is_object()) return noAnswer();
        auto error = member(answer, "error");
        if (error.empty()) return then(answer);
        RollTips::add(error);
        if (isExpired(error)) renewSession({});  // for the next try: a payment is never repeated unasked
    };
    auto notSent = [this] {
        isPaying = false;
        RollTips::addLangue("connect_out");
    };
    ask(script, fields, answered, notSent);
}
void DAndroidHttpServer::payOnPage(const std::string& script, const DiamondShopData& pack) {
    pay(script, std::to_string(pack.shopid), {}, openPage, [] { RollTips::addLangue("connect_out"); });
}
// Once the order has left, nobody knows without an answer whether the money is gone. So the window closes also then: its button
// would take it twice.
void DAndroidHttpServer::payAtOnce(const std::string& script, const std::string& product, const Fields& fields,
                                   std::string_view window) {
    auto paid = [window](const Json&) {
        dialogs().closeDialog(window);
        RollTips::addLangue("buySuccess");
    };
    auto noAnswer = [this, window] {
        dialogs().closeDialog(window);
        tellOfNoAnswer();
    };
    pay(script, product, fields, paid, noAnswer);
}
// The player has to confirm that he has read it. That waits until he is here, and until another message is read.
void DAndroidHttpServer::tellOfNoAnswer() {
    if (application().stopped())
        services().activated.add({this, &DAndroidHttpServer::tellOfNoAnswer}, true);
    else if (auto box = dialogs().getDlg<MsgDialog>())
        box->listen(Event::close, {this, &DAndroidHttpServer::tellOfNoAnswer}, true);
    else
        dialogs().open<MsgDialog>(Langue::getLangue("pay_noAnswer"));
}
void DAndroidHttpServer::pay_kelv(const DiamondShopData& pack) {
    payAtOnce("pay_kelv_point.php", std::to_string(pack.shopid), {}, Screen::payMethod);
}
void DAndroidHttpServer::pay_MyCard(const DiamondShopData& pack) { payOnPage("pay_mycard_payment.php", pack); }
void DAndroidHttpServer::pay_paypal(const DiamondShopData& pack) { payOnPage("pay_banktransfer.php", pack); }
void DAndroidHttpServer::pay_MyCard1(const std::string& cardNumber, const std::string& cardPassword) {
    payAtOnce("pay_mycard_ingame.php", "0", {{"cardno", cardNumber}, {"cardpwd", cardPassword}}, Screen::myCardPay);
}

std::string DAndroidHttpServer::host() {
    auto& service = settings().text("publisherUrl");
    auto scheme = service.find("://");
    return service.substr(0, service.find('/', scheme == service.npos ? 0 : scheme + 3));
}
std::string DAndroidHttpServer::forgottenPasswordPage() { return host() + "/customer/account/forgotpassword/"; }
