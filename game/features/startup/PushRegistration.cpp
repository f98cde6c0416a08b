#include "game/features/startup/PushRegistration.h"
#include "engine/core/Settings.h"
#include "engine/network/Http.h"
#include "game/framework/Constants.h"

void PushRegistration::start() {
    notifications->onToken.add({this, &PushRegistration::tokenHandler});
    notifications->subscribe(preferredStyles);
}
void PushRegistration::tokenHandler(const std::string& token) {
    constexpr int mostRequests = 2;
    auto script = settings().text("pushUrl", "");
    if (script.empty() || send_count == mostRequests) return;
    ++send_count;
    auto answered = [this, token](const HttpReply& reply) {
        bool wasReached = reply.ok || reply.status;
        if (!wasReached) tokenHandler(token);
    };
    request({.url = script, .fields = {{"pid", token}, {"sid", std::to_string(constants().SID)}, {"rid", constants().username}}},
            {this, answered});
}
