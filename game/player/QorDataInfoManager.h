#pragma once
#include <string>
#include "game/framework/Facade.h"

// The base of those who keep what the server tells outside any screen, from the program's start to its end.
class QorDataInfoManager : public Object {
public:
    virtual void clears() {}  // logout: nothing of the account stays

protected:
    void construct() override { initObserver(); }
    virtual void initObserver() = 0;  // the place for `observe`
    template <class C, class R>
    void observe(void (C::*observer)(Ref<R>)) {
        instance<Facade>().addObserver(R::CMD, {this, observer});
    }
};
