/*
 * Asks the sandbox's web server over HTTP, as the client would, and checks its replies. One test
 * sets answers, failures and update files, the other goes through the life of a publisher's
 * account. Each starts a Web of its own, and its steps build on one another, so their order
 * matters.
 */
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Web.h"

#include <gtest/gtest.h>
#include <httplib.h>

using namespace sandbox;

TEST(SandboxWeb, answersAsItsTestSays) {
    Web web(0, 8100);
    httplib::Client client(web.url());
    // Joins status and body, so that one comparison checks both. A connection that ends without a
    // reply gives "no answer".
    auto get = [&client](const std::string& path) {
        auto reply = client.Get(path);
        return reply ? std::to_string(reply->status) + " " + reply->body : "no answer";
    };
    EXPECT_EQ(get("/ctrl/check.php?v=1.7&p=a_zarnet&s=1"), "200 ok");
    EXPECT_EQ(web.calls()[0].query.at("p"), "a_zarnet");
    web.answer("/ctrl/check.php", "close|Back at noon");
    // One failure only: the next request gets 503, and the one after it the answer set before,
    // which the failure has not removed.
    web.fail("/ctrl/check.php", 1);
    EXPECT_TRUE(get("/ctrl/check.php").starts_with("503"));
    EXPECT_EQ(get("/ctrl/check.php"), "200 close|Back at noon");

    // The entry with the flag true is listed like the others, but its download below ends without
    // a reply.
    web.update(5, {{"ui/a.atf", {"picture"}}, {"../evil", {"x"}}, {"cut", {std::string(1000, 'c'), {}, true}}});
    // Cuts off "200 " and the 14 characters that stand before the address.
    std::string base = get("/vyx/check_assets.php?a=4").substr(18);
    EXPECT_EQ(base, web.url("/files/"));
    std::string descriptor = get("/files/update.txt?v0.5");
    EXPECT_NE(descriptor.find("\r\nui/a.atf " + md5("picture")), descriptor.npos) << descriptor;
    EXPECT_NE(descriptor.find("\r\n../evil "), descriptor.npos);
    EXPECT_EQ(get("/files/ui/a.atf?v0.1"), "200 picture");
    EXPECT_EQ(get("/files/cut"), "no answer");
}

TEST(SandboxWeb, keepsThePublishersAccounts) {
    Web web(0, 8100);
    httplib::Client client(web.url());
    auto ask = [&client](const std::string& script) { return Json::parse(client.Get("/publisher/" + script)->body); };
    EXPECT_EQ(ask("login.php?session_id=null&email=a@b.c&password=1")["error"], "Session expired");
    // Ends with "password=", so that each request below only adds the password to try.
    std::string who = "session_id=" + ask("get_session_id.php")["session_id"].get<std::string>() + "&email=a@b.c&password=";
    // The same password is refused before the registration and accepted after it.
    EXPECT_TRUE(ask("login.php?" + who + "1").contains("error"));
    EXPECT_FALSE(ask("reg.php?" + who + "1").contains("error"));
    EXPECT_TRUE(ask("login.php?" + who + "2").contains("error"));
    EXPECT_FALSE(ask("login.php?" + who + "1").contains("error"));
    EXPECT_TRUE(ask("pay_mycard_payment.php?" + who + "1&order_id=3-1-j1001-5").contains("url"));

    // Whoever forgot his password sets another on the publisher's page, with the code that a mail would bring.
    const std::string code = std::to_string(settings::verifyCode);
    // The first five tries each have one thing wrong: no code, a wrong one, an unknown address,
    // two different passwords, a short one. The last shows that a blank in front and a capital
    // letter do not matter in the address.
    const struct {
        std::string email, code, password, again;
        bool isSet;
    } tries[] = {
        {"a@b.c", "", "Fresh1", "Fresh1", false},        {"a@b.c", "1", "Fresh1", "Fresh1", false},
        {"nobody@b.c", code, "Fresh1", "Fresh1", false}, {"a@b.c", code, "Fresh1", "Fresh2", false},
        {"a@b.c", code, "short", "short", false},        {" A@b.c", code, "Fresh1", "Fresh1", true},
    };
    for (auto& one : tries) {
        httplib::Params form{{"email", one.email}, {"code", one.code}, {"password", one.password}, {"again", one.again}};
        EXPECT_EQ(client.Post("/customer/account/forgotpassword/", form)->status, 200);
        // The page replies 200 in any case, so the old password tells the result: it must fail
        // only once a new one is set.
        EXPECT_EQ(ask("login.php?" + who + "1").contains("error"), one.isSet) << one.email << " " << one.code;
    }
    EXPECT_FALSE(ask("login.php?" + who + "fresh1").contains("error")) << "as the client sends it";
}
