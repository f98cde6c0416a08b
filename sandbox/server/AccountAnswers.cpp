#include "sandbox/server/Exchange.h"

// The account's own small things: stored texts and a forgotten password.
namespace sandbox {
namespace {

void keepText(Exchange& now) {
    enum { save = 1, read, remove };
    std::string& text = now.player().store[now.number("key")];
    if (now.number("type") != read) text = now.number("type") == save ? now.in.at("value") : "";
    now.reply({{"code", 0}, {"custom", now.number("type") == read ? text : ""}});
}

void sendCode(Exchange& now) { now.code(now.server.player(now.in.at("account").get<std::string>()) ? 0 : 1); }

void resetPassword(Exchange& now) {
    enum { done, unknownAccount, wrongCode = 4 };
    Player* player = now.server.player(now.in.at("account").get<std::string>());
    if (!player) return now.code(unknownAccount);
    if (now.number("verifyCode") != settings::verifyCode) return now.code(wrongCode);
    player->password.set(now.in.at("password"));
    now.code(done);
}

}  // namespace

// clang-format off
const Answers accountAnswers{
    {11111, sendCode},
    {11112, resetPassword},
    {13066, keepText},
};
// clang-format on

}  // namespace sandbox
