#include "game/features/startup/PushRegistration.h"
#include "engine/core/Settings.h"
#include "engine/network/Http.h"
#include "game/framework/Constants.h"

void PushRegistration::start() {
    notifications->onToken.add({this, &PushRegistration::tokenHandler});
    notifications->subscribe();
}
void PushRegistration::tokenHandler(const std::string& token) {
    auto script = settings().text("pushUrl", "");
    if (script.empty() || send_count == 2) return;
    ++send_count;
    request({.url = script, .fields = {{"pid", token}, {"sid", std::to_string(constants().SID)}, {"rid", constants().username}}},
            {this, [this, token](const HttpReply& reply) {
                 if (!reply.ok && !reply.status) tokenHandler(token);
             }});
}
