#pragma once
#include "game/player/Message.h"

// Those who handle the server's messages, made together at the program's start. Each hears a record in the order of this list.
class GlobalMessage : public Object {
protected:
    void construct() override;

private:
    void clear();  // logout: nothing of the account stays
    template <class... Handlers>
    void make() {
        (list.push_back(&instance<Handlers>()), ...);
    }
    std::vector<Ref<Message>> list;
};
