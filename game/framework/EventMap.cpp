#include "game/framework/EventMap.h"
#include <algorithm>

void EventMap::mapListener(Ref<Dispatcher> dispatcher, std::string_view event, Listener listener) {
    auto& list = suspended ? kept : live;
    Mapping mapping{dispatcher, std::string(event), std::move(listener)};
    if (std::find(list.begin(), list.end(), mapping) != list.end()) return;
    if (!suspended) dispatcher->listen(event, mapping.listener);
    list.push_back(std::move(mapping));
}
void EventMap::unmapListener(Ref<Dispatcher> dispatcher, std::string_view event, const Listener& listener) {
    auto& list = suspended ? kept : live;
    auto at = std::find(list.begin(), list.end(), Mapping{dispatcher, std::string(event), listener});
    if (at == list.end()) return;
    if (!suspended)
        dispatcher->unlisten(event, listener);
    else if (size_t(at - list.begin()) < first)
        --first;
    list.erase(at);
}
void EventMap::unmapListeners() {
    for (auto& m : std::exchange(suspended ? kept : live, {}))
        if (!suspended) m.dispatcher->unlisten(m.event, m.listener);
    first = 0;
}
void EventMap::suspend() {
    if (std::exchange(suspended, true)) return;
    for (auto& m : live)
        m.dispatcher->unlisten(m.event, m.listener);
    kept = live;
    first = live.size();
    live.clear();
}
void EventMap::resume() {
    if (!std::exchange(suspended, false)) return;
    // Mappings made while it rested stand behind the kept ones, yet are attached before them.
    std::rotate(kept.begin(), kept.begin() + std::ptrdiff_t(first), kept.end());
    for (auto& m : kept)
        m.dispatcher->listen(m.event, m.listener);
    live = std::exchange(kept, {});
}
