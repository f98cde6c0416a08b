#pragma once
#include <set>
#include "engine/core/Object.h"

// What the program asked for by name and nobody had. The game goes on without it and logs it once; a tour fails for it.
class UnknownNames : public Object {
public:
    void add(std::string_view kind, std::string_view name);
    std::set<std::string, std::less<>> all;  // kind and name: "texture ui_close"
};
inline UnknownNames& unknownNames() { return instance<UnknownNames>(); }
