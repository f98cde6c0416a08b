#pragma once
#include <algorithm>
#include <vector>
#include "engine/core/Clock.h"

// Steps through a list of options, as the arrows beside a setting do. A list without any option throws.
namespace ObjectUtil {

// Without `loop` the last option stays the last. What is no option is followed by the first.
template <class T>
T next(const T& current, const std::vector<T>& options, bool loop = true) {
    auto at = std::ranges::find(options, current);
    if (at == options.end()) return options.at(0);
    if (at + 1 != options.end()) return *(at + 1);
    return loop ? options.front() : options.back();
}

// Without `loop` the first option stays the first. What is no option counts as the last one with `loop`, else as the first.
template <class T>
T prev(const T& current, const std::vector<T>& options, bool loop = true) {
    if (options.size() < 2) return options.at(0);
    auto at = std::ranges::find(options, current);
    if (at == options.end()) at = loop ? options.end() - 1 : options.begin();
    if (at != options.begin()) return *(at - 1);
    return loop ? options.back() : options.front();
}

// The other one of two.
template <class T>
T swap(const T& current, const T& a, const T& b) {
    return current == a ? b : a;
}

// Draws on the clock's chances, so that a tour gets the same order on every machine.
template <class T>
void shuffle(std::vector<T>& list) {
    for (size_t open = list.size(); open > 1; --open) {
        const auto drawn = size_t(randomReal() * double(open));
        std::swap(list[open - 1], list[drawn]);
    }
}

}  // namespace ObjectUtil
