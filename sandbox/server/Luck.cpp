/*
 * Draws by remainder from an mt19937 kept inside the returned function; the standard fixes that
 * engine's output, but not that of its distributions.
 */
#include "sandbox/server/Luck.h"

#include <random>

namespace sandbox {

Luck seededLuck(unsigned seed) {
    return [engine = std::mt19937(seed)](int limit) mutable { return static_cast<int>(engine() % static_cast<unsigned>(limit)); };
}

}  // namespace sandbox
