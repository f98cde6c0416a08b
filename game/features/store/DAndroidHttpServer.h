#pragma once
#include <map>
#include <nlohmann/json_fwd.hpp>
#include "engine/core/Signal.h"
#include "game/tables/Vip.h"

// The web service of the publisher at whom one edition's accounts live, and through whom its players pay.
class DAndroidHttpServer : public Object {
public:
    int register_count = 0, login_count = 0;  // attempts; a form begins anew with 0

    // `then` follows only success; what went wrong is shown. With `refused`, that follows in place of the service's refusal.
    void registerAccount(const std::string& email, const std::string& password, Callback<> then = {});
    void login(const std::string& email, const std::string& password, Callback<> then = {}, Callback<> refused = {});

    void pay_kelv(const DiamondShopData& pack);    // with the publisher's points
    void pay_MyCard(const DiamondShopData& pack);  // these two lead to a page of their own
    void pay_paypal(const DiamondShopData& pack);
    void pay_MyCard1(const std::string& cardNumber, const std::string& cardPassword);
    static std::string host();  // with its scheme
    static std::string forgottenPasswordPage();

private:
    using Fields = std::map<std::string, std::string>;
    using Json = nlohmann::json;
    using Answered = std::function<void(const Json&)>;
    // The answer is no object when it makes no sense. With `notSent`, that follows in its place when nothing has left.
    void ask(const std::string& script, const Fields& fields, Answered then, std::function<void()> notSent = {});
    void enter(const std::string& script, int& count, const Fields& account, Callback<> then, Callback<> refused = {});
    void pay(const std::string& script, const std::string& product, Fields fields, Answered then, std::function<void()> noAnswer);
    void payOnPage(const std::string& script, const DiamondShopData& pack);
    void payAtOnce(const std::string& script, const std::string& product, const Fields& fields, std::string_view window);
    void tellOfNoAnswer();
    void renewSession(Callback<> then);  // which follows only success
    void getSession(Callback<> then);
    void sessionCame(const Json& answer, double askedAt, Callback<> then);
    std::string session_id = "null";  // as the scripts take one that is missing
    int session_count = 0;
    bool isPaying = false;  // until the answer: a second tap would be a second payment
};
inline DAndroidHttpServer& publisher() { return instance<DAndroidHttpServer>(); }
