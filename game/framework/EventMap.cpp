/*
 * Remembers which listeners it has attached to which dispatchers, so that it can detach them all,
 * for good or for a while. While it is suspended, `live` is empty, the detached ones wait in
 * `kept` and new ones in `mappedMeanwhile`; resuming attaches both.
 */
#include "game/framework/EventMap.h"
#include <algorithm>

static bool holds(const auto& mappings, const auto& mapping) {
    return std::find(mappings.begin(), mappings.end(), mapping) != mappings.end();
}

void EventMap::attach(const Mapping& mapping) {
    mapping.dispatcher->listen(mapping.event, mapping.listener);
    live.push_back(mapping);
}

void EventMap::mapListener(Ref<Dispatcher> dispatcher, std::string_view event, Listener listener) {
    const Mapping mapping{dispatcher, std::string(event), std::move(listener)};
    // All three lists are searched, so a mapping that is made twice is attached once, even across
    // a suspension.
    if (holds(live, mapping) || holds(kept, mapping) || holds(mappedMeanwhile, mapping)) return;
    if (suspended)
        mappedMeanwhile.push_back(mapping);
    else
        attach(mapping);
}

void EventMap::unmapListener(Ref<Dispatcher> dispatcher, std::string_view event, const Listener& listener) {
    const Mapping mapping{dispatcher, std::string(event), listener};
    if (std::erase(live, mapping) > 0) dispatcher->unlisten(event, listener);
    std::erase(kept, mapping);
    std::erase(mappedMeanwhile, mapping);
}

void EventMap::unmapListeners() {
    for (auto& mapping : std::exchange(live, {}))
        mapping.dispatcher->unlisten(mapping.event, mapping.listener);
    // A suspended map stays suspended: later mappings still wait for `resume`.
    kept.clear();
    mappedMeanwhile.clear();
}

void EventMap::suspend() {
    // A second call would overwrite `kept` with the empty `live`, and the detached listeners would
    // be lost.
    if (std::exchange(suspended, true)) return;
    kept = std::exchange(live, {});
    for (auto& mapping : kept)
        mapping.dispatcher->unlisten(mapping.event, mapping.listener);
}

void EventMap::resume() {
    suspended = false;
    for (auto& mapping : std::exchange(mappedMeanwhile, {}))
        attach(mapping);
    for (auto& mapping : std::exchange(kept, {}))
        attach(mapping);
}
