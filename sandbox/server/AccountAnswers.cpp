#include "sandbox/server/Exchange.h"

// The account's own small things: stored texts and a forgotten password.
namespace sandbox {
namespace {

void keepText(Exchange& now) {
    enum { save = 1, read, remove };
    const int action = now.number("type");
    std::string& text = now.player().store[now.number("key")];
    if (action == read) return now.reply({{"code", okCode}, {"custom", text}});
    text = action == save ? now.in.at("value") : "";
    now.code(okCode);
}

// Whoever cannot sign in must name the account as if he did. Of an older account it is not known until its next login.
Player* forgetfulPlayer(Exchange& now) {
    const std::string name = now.in.at("account");
    Player* player = now.server.player(name);
    const bool isNamed = player && (player->signsInAs.empty() || player->signsInAs == name);
    return isNamed ? player : nullptr;
}

// No message leaves: the code is always the one of the settings.
void sendCode(Exchange& now) {
    enum { sent, unknownAccount };
    now.code(forgetfulPlayer(now) ? sent : unknownAccount);
}

void resetPassword(Exchange& now) {
    enum { done, unknownAccount, wrongCode = 4 };
    Player* player = forgetfulPlayer(now);
    if (!player) return now.code(unknownAccount);
    if (now.number("verifyCode") != settings::verifyCode) return now.code(wrongCode);
    player->password.set(now.in.at("password"));
    now.code(done);
}

}  // namespace

// clang-format off
const Answers accountAnswers{
    {"CGetVerifyCode", sendCode},
    {"CResetPassword", resetPassword},
    {"CClientInfoStore", keepText},
};
// clang-format on

}  // namespace sandbox
