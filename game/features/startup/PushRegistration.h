#pragma once
#include "engine/device/Native.h"

// Tells the game's operator by which token he reaches this device, and who plays on it: at most twice a run.
class PushRegistration : public Object {
public:
    void start();

private:
    void tokenHandler(const std::string& token);
    const std::vector<std::string> preferredStyles{"alert", "badge", "sound"};
    int send_count = 0;
    Ref<PushNotifications> notifications = create<PushNotifications>();
};
inline PushRegistration& pushRegistration() { return instance<PushRegistration>(); }
