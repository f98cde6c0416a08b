#pragma once
#include "game/player/Message.h"

// Those who handle the server's messages, made together at the program's start. Each hears a record in the order of this list.
class GlobalMessage : public Object {
public:
    void clear();  // logout: nothing of the account stays

protected:
    void construct() override;

private:
    template <class... Handlers>
    void make() {
        (list.push_back(&instance<Handlers>()), ...);
    }
    std::vector<Ref<Message>> list;
};
