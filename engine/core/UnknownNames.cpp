/*
 * Keeps each missing name once under its kind, up to a limit, and logs it when it first goes in.
 */
#include "engine/core/UnknownNames.h"
#include "engine/core/Log.h"

void UnknownNames::add(std::string_view kind, std::string_view name) {
    constexpr size_t mostKept = 1000;  // names can come from the server
    if (name.empty() || all.size() >= mostKept) return;
    if (all.insert(fmt::format("{} {}", kind, name)).second) logInfo("There is no {} {}.", kind, name);
}
