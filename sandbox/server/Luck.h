#pragma once

#include <functional>

namespace sandbox {

// Draws a whole number from 0 up to, not including, the limit.
using Luck = std::function<int(int limit)>;

// The same seed gives the same numbers on every machine.
Luck seededLuck(unsigned seed);

}  // namespace sandbox
