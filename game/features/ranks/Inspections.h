#pragma once
#include <optional>
#include "game/protocol/Heroes.h"
#include "game/protocol/Message.h"

// A look at another player's heroes, which a screen has asked for. The reply does not say whose heroes it brings: the waiting
// overlay sees to it that nobody else is asked about before it comes.
class Inspections {
public:
    template <class Request>
    void ask(int id, const std::string& name) {
        if (!admit(id, name)) return;
        auto request = create<Request>();
        request->id = id;
        Message::sendMessage(request);
    }
    void answered(const std::vector<Ref<HeroVO>>& heroes);  // shows them

private:
    bool admit(int id, const std::string& name);  // a robot is refused with a tip
    std::optional<std::string> awaited;           // the name of the player who was asked about
};
