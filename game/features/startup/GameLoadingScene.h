#pragma once
#include "game/features/startup/LogoScene.h"

// Between a successful login and the city: loads the rest of the assets, then asks for all that belongs to the player.
// The reply leads on, not this scene.
class GameLoadingScene : public LogoScene {
protected:
    void init() override;
    void addListenerHandler() override;

private:
    void startLoader();
    void loading(double part);
    void onConnect();
    std::int64_t since = 0;
};
