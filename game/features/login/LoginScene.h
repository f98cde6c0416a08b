#pragma once
#include "game/framework/SceneMgr.h"

// Between loading and playing: its dialog chooses the server and signs in. Nothing of the last player is left here.
class LoginScene : public BaseScene {
public:
    void setData(const Value&) override;
    void dispose() override;
    static void begin();  // forgets the last account and offers the servers
    static void chooseServer();

protected:
    void init() override;

private:
    void activated();
};
