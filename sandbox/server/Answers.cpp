/*
 * Finds the handler for a request in the answer tables, runs it and sends what comes of it.
 * usual() picks the handler, which answers through reply(): for a signed-in player that notes the
 * deeds, pushes the news and then sends the answer. refuse() sends an error instead and leaves
 * deeds and news alone.
 */
#include "sandbox/server/Exchange.h"

#include <cmath>
#include <set>

namespace sandbox {

std::string robotName(int robot) { return "^." + std::to_string(robot) + ".$"; }

// Rounds the whole product up: at the default rate of 1, 61 seconds cost 2 and 0 seconds cost
// nothing.
int priceOfHaste(int seconds) { return static_cast<int>(std::ceil(seconds / 60.0 * config("diamond_per_min", 1))); }

Json messageCode(Notice notice, Shown when) { return {{"type", when}, {"code", notice}}; }

void Exchange::pushNews() {
    if (server.tells == Server::Tells::allAfterReply) return;  // the next step tells it
    for (const auto& [record, news] : player().news())
        send(record, news);
}

void Exchange::settled() {
    if (server.tells == Server::Tells::whatIsNeeded) player().settled();
}

void Exchange::reply(const Json& fields) {
    if (signedIn) {
        signedIn->deeds.notice(request(), in, fields);
        pushNews();
    }
    send(Wire::table().answer(command)->name, fields);
}

// The answer's own field order decides, not the order of the three names. Null when it has none of
// them.
const Wire::Field* Exchange::codeField() const {
    for (const Wire::Field& field : Wire::table().answer(command)->fields) {
        if (field.name == "code" || field.name == "state" || field.name == "status") return &field;
    }
    return nullptr;
}

void Exchange::refuse(Notice why) {
    const Wire::Field* code = codeField();
    if (code) send(Wire::table().answer(command)->name, {{code->name, errorCode}});
    // serverBusy gets a message of its own only where the answer has no field for the error code.
    if (!code || why != Notice::serverBusy) send("SMsgCode", messageCode(why));
}

static bool needsLogin(const std::string& request) {
    static const std::set<std::string> openToAll{"CZUMQLogin", "CPingSocket", "CGetVerifyCode", "CResetPassword"};
    return !openToAll.contains(request);
}

void Exchange::usual() {
    for (const Answers* answers :
         {&accountAnswers, &activityAnswers,  &arenaAnswers, &bagAnswers,    &battleAnswers, &blacksmithAnswers,
          &chatAnswers,    &formationAnswers, &hallAnswers,  &ladderAnswers, &loginAnswers,  &luckyStarAnswers,
          &mailAnswers,    &mapAnswers,       &orbAnswers,   &rankAnswers,   &signInAnswers, &taskAnswers,
          &tavernAnswers,  &videoAnswers,     &vipAnswers}) {
        auto found = answers->find(request());
        if (found == answers->end()) continue;
        // Checked only once a handler is found, so an unknown request ends in the exception below
        // even before the login.
        require(signedIn || !needsLogin(request()), "sent before the login");
        return found->second(*this);
    }
    throw std::logic_error("the server has no answer to it");
}

}  // namespace sandbox
