/*
 * Registers an account at the sandbox's publisher over HTTP, then signs in with it through the
 * login dialog and ends in the town. Registration needs a session id, so that is fetched first;
 * account and edition are in place before the client starts.
 */
#include <httplib.h>
#include "engine/core/Settings.h"
#include "tests/tours/Tour.h"

void Tour::signInAtThePublisher() {
    httplib::Client publisher(web->url());
    auto session = sandbox::Json::parse(publisher.Get("/publisher/get_session_id.php")->body)["session_id"];
    publisher.Get("/publisher/reg.php?email=ann@a.example&password=secret1&session_id=" + session.get<std::string>());
    server->enroll("ann@a.example", true);

    settings().set("edition", "a_kelv");
    start();
    toLogin();
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    wait(0.4);
    type("userInput", "ann@a.example");
    type("psw1Input", "secret1");
    tap("btn_ok");
    ASSERT_TRUE(waitForScene(Screen::city));
    wait(3);
    dialogs().closeAllDialog();
}
