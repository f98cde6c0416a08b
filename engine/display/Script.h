#pragma once
#include "engine/core/Object.h"

// Once there is one, all texts are drawn in other letters than they were written in. The program goes on reading and comparing
// what was written; only the player sees the other script.
class Script : public Object {
public:
    using Conversion = std::string (*)(std::string_view);  // gives for each letter one of as many bytes
    static constexpr const char* asTyped = "asTyped";      // the name of a text field that is left as it is

    static void use(Conversion conversion) { instance<Script>().conversion = conversion; }
    std::string convert(std::string_view text) const { return conversion(text); }

private:
    Conversion conversion = nullptr;
};
