#include "sandbox/server/Exchange.h"

#include <cmath>
#include "sandbox/server/Rows.h"

namespace sandbox {

std::string robotName(int robot) { return "^." + std::to_string(robot) + ".$"; }

int priceOfHaste(int seconds) { return static_cast<int>(std::ceil(seconds / 60.0 * config("diamond_per_min", 1))); }

int Exchange::secondsLeft(const char* timer) const {
    return std::max(0, static_cast<int>(std::ceil(player().timers[timer] - server.seconds())));
}

void Exchange::pushNews() {
    for (const auto& [record, news] : player().news())
        send(record, news);
}

void Exchange::reply(const Json& fields) {
    if (signedIn) {
        signedIn->deeds.notice(command, in, fields);
        pushNews();
    }
    send(Wire::table().answer(command)->name, fields);
}

void Exchange::refuse() {
    constexpr int serverBusy = 1004;
    const Wire::Record* answer = Wire::table().answer(command);
    for (const Wire::Field& field : answer->fields) {
        if (field.name == "code" || field.name == "state") return send(answer->name, {{field.name, errorCode}});
        if (field.name == "status") return send(answer->name, {{field.name, answer->name == "SEmbattle" ? 1 : errorCode}});
    }
    send("SMsgCode", {{"type", 1}, {"code", serverBusy}});
}

static bool needsLogin(int command) {
    constexpr int login = 11000, heartbeat = 11016, sendCode = 11111, resetPassword = 11112;
    return command != login && command != heartbeat && command != sendCode && command != resetPassword;
}

void Exchange::usual() {
    for (const Answers* answers :
         {&accountAnswers, &activityAnswers,  &arenaAnswers, &bagAnswers,    &battleAnswers, &blacksmithAnswers,
          &chatAnswers,    &formationAnswers, &hallAnswers,  &ladderAnswers, &loginAnswers,  &luckyStarAnswers,
          &mailAnswers,    &mapAnswers,       &orbAnswers,   &rankAnswers,   &signInAnswers, &taskAnswers,
          &tavernAnswers,  &videoAnswers,     &vipAnswers}) {
        auto found = answers->find(command);
        if (found == answers->end()) continue;
        if (!signedIn && needsLogin(command)) throw std::runtime_error("sent before the login");
        return found->second(*this);
    }
    reply();  // code 0 and empty lists
}

}  // namespace sandbox
