#pragma once
#include <string>
#include "game/framework/Langue.h"
#include "game/framework/ReplyTips.h"

// The tips for a reply's code that has no text of its own. The number is in them, so that the player can report it.
inline std::string codeError(int code) { return Langue::getLangue("codeError") + std::to_string(code); }
inline std::string codeErrorTip(int code) { return code >= ReplyCode::error ? codeError(code) : ""; }  // none for a mere refusal
inline std::string errorWithCode(std::string_view textId, int code) {
    return Langue::getLangue(textId) + ",code:" + std::to_string(code);
}
