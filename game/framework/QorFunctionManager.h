#pragma once
#include <map>
#include "engine/core/Signal.h"
#include "engine/core/Value.h"

// Callbacks under text names: whoever wants to be told registers one, whoever has news calls the name without knowing who
// listens.
class QorFunctionManager : public Object {
public:
    using Function = Callback<const Value&>;  // a method that takes the argument, or nothing
    static void registerFunction(std::string_view key, Function callBack, bool once = false);
    static void executeFunction(std::string_view key, const Value& argument = {});
    static void removeFunction(std::string_view key, const Function& callBack = {});  // none: all of the name

private:
    std::map<std::string, Signal<const Value&>, std::less<>> functions;
};
