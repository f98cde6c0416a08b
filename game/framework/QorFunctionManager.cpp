/*
 * One shared instance maps each name to a signal. Registering creates the entry, while calling or
 * removing a name that has none does nothing.
 */
#include "game/framework/QorFunctionManager.h"

void QorFunctionManager::registerFunction(std::string_view key, Function callBack, bool once) {
    instance<QorFunctionManager>().functions[std::string(key)].add(std::move(callBack), once);
}
void QorFunctionManager::executeFunction(std::string_view key, const Value& argument) {
    auto& all = instance<QorFunctionManager>().functions;
    if (auto at = all.find(key); at != all.end()) at->second.raise(argument);
}
void QorFunctionManager::removeFunction(std::string_view key, const Function& callBack) {
    auto& all = instance<QorFunctionManager>().functions;
    auto at = all.find(key);
    if (at == all.end()) return;
    // An empty callback, the default, clears the name's listeners, but its entry stays in the map.
    if (callBack)
        at->second.remove(callBack);
    else
        at->second.removeAll();
}
