#pragma once
#include "game/player/QorDataInfoManager.h"

// The data managers, made together at the program's start. Each is reached as the one of its class. They forget the account
// that has left when the next one may sign in.
class QorSingleManager : public Object {
protected:
    void construct() override;

private:
    void clears();
    std::vector<Ref<QorDataInfoManager>> managers;
};
