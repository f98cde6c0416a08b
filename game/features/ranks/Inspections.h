#pragma once
#include <deque>
#include "game/framework/View.h"
#include "game/protocol/Heroes.h"

// The looks at other players' heroes that a screen has asked for. A reply does not say whose heroes it brings, so the names wait
// here in the order of their requests.
class Inspections {
public:
    template <class Request>
    void ask(int id, const std::string& name) {
        if (!admit(id, name)) return;
        auto request = create<Request>();
        request->id = id;
        Clickable::sendMessage(request);
    }
    void answered(const std::vector<Ref<HeroVO>>& heroes);  // shows them

private:
    bool admit(int id, const std::string& name);  // a robot is refused with a tip
    std::deque<std::string> names;
};
