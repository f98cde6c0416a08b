#pragma once

#include <stdexcept>

namespace sandbox {

// Ends a request that no sound client sends. The server undoes what it has changed and tells the client no.
inline void require(bool condition, const char* otherwise) {
    if (!condition) throw std::invalid_argument(otherwise);
}

}  // namespace sandbox
