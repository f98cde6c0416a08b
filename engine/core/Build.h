#pragma once
#include <string>
#include "engine/core/Object.h"

// Which program this is. No setting changes it. Only the program's `main` is compiled apart for players, so that both
// programs are linked from the same objects and a test can be either.
class Build : public Object {
public:
    bool development = true;  // with the stand-in for the store, the developer keys and the console
    std::string version = "1.7.0";
};
inline Build& thisBuild() { return instance<Build>(); }
