#include "sandbox/server/Exchange.h"

#include <openssl/evp.h>

#include <array>
#include <cmath>

namespace sandbox {

std::string md5(const std::string& text) {
    std::array<unsigned char, EVP_MAX_MD_SIZE> digest;
    unsigned int length = 0;
    EVP_Digest(text.data(), text.size(), digest.data(), &length, EVP_md5(), nullptr);
    std::string out;
    for (unsigned int i = 0; i < length; ++i)
        for (int half : {digest[i] >> 4, digest[i] & 15})
            out += "0123456789abcdef"[half];
    return out;
}

std::string robotName(int robot) { return "^." + std::to_string(robot) + ".$"; }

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

void Exchange::usual() {
    for (const Answers* answers :
         {&accountAnswers,   &activityAnswers, &arenaAnswers,  &bagAnswers,   &battleAnswers,    &blacksmithAnswers, &chatAnswers,
          &formationAnswers, &hallAnswers,     &ladderAnswers, &loginAnswers, &luckyStarAnswers, &mailAnswers,       &mapAnswers,
          &orbAnswers,       &rankAnswers,     &signInAnswers, &taskAnswers,  &tavernAnswers,    &vipAnswers}) {
        auto found = answers->find(command);
        if (found == answers->end()) continue;
        if (!signedIn && command != 11000 && command != 11016 && command != 11111 && command != 11112)
            throw std::runtime_error("sent before the login");
        return found->second(*this);
    }
    reply();  // code 0 and empty lists
}

}  // namespace sandbox
