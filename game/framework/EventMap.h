#pragma once
#include "engine/core/Event.h"

// The listeners of one owner, wherever they listen, so that they can leave together.
class EventMap {
public:
    void mapListener(Ref<Dispatcher> dispatcher, std::string_view event, Listener listener);  // the same again adds nothing
    void unmapListener(Ref<Dispatcher> dispatcher, std::string_view event, const Listener& listener);
    void unmapListeners();
    void suspend();  // detaches all and keeps them
    void resume();   // what was mapped meanwhile comes first, then the rest in first order
private:
    struct Mapping {
        Ref<Dispatcher> dispatcher;
        std::string event;
        Listener listener;
        bool operator==(const Mapping& o) const {
            return dispatcher == o.dispatcher && event == o.event && listener == o.listener;
        }
    };
    void attach(const Mapping& mapping);

    std::vector<Mapping> live;
    std::vector<Mapping> kept;             // those that were live when it was suspended
    std::vector<Mapping> mappedMeanwhile;  // while it is suspended
    bool suspended = false;
};
