#pragma once
#include "game/framework/Langue.h"
#include "game/framework/ReplyTips.h"

// The entries of the text list "arenaValue".
namespace ArenaValue {
enum { gold, points, honor };
}  // namespace ArenaValue

// What the arena says to a code that it has no words for: an error is told with its number, anything else not at all.
inline std::string codeErrorTip(int code) {
    return code >= ReplyCode::error ? Langue::getLangue("codeError") + std::to_string(code) : "";
}
