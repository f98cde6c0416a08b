#pragma once
#include "game/player/QorDataInfoManager.h"

// The data managers, made together at the program's start. Each is reached as the one of its class.
class QorSingleManager : public Object {
public:
    void clears();

protected:
    void construct() override;

private:
    std::vector<Ref<QorDataInfoManager>> managers;
};
