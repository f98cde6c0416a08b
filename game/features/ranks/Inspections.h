#pragma once
#include <deque>
#include "game/framework/Dialog.h"
#include "game/player/Message.h"
#include "game/protocol/Heroes.h"

// The looks at other players' heroes that screens have asked for. A reply does not say whose heroes it brings, so the names wait
// here in the order of their requests, also when their screen has closed since.
class Inspections : public Object {
public:
    template <class Request>
    void ask(Dialog& screen, int id, const std::string& name) {
        if (refusesRobot(id, name)) return;
        auto request = create<Request>();
        request->id = id;
        if (Message::sendMessage(request, false)) asked.push_back({&screen, name});
    }

protected:
    void construct() override;

private:
    struct Look {
        Weak<Dialog> screen;
        std::string name;
    };
    static bool refusesRobot(int id, const std::string& name);  // with a tip
    template <class Reply>
    void answered(Ref<Reply> reply) {
        show(reply->heroes);
    }
    void show(const std::vector<Ref<HeroVO>>& heroes);
    void forget() { asked.clear(); }
    std::deque<Look> asked;
};
