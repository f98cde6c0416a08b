/*
 * Checks what is typed for an account, by patterns or character by character.
 */
#include "game/widgets/Verification.h"
#include <algorithm>
#include "game/framework/StringUtil.h"

using StringUtil::matches;

bool Verification::specialSign(std::string_view text) { return matches(text, "[A-Za-z0-9][A-Za-z0-9_-]{5,16}"); }
bool Verification::specialUnicode(char32_t character) { return character > 0 && character < 255 && character != ' '; }
bool Verification::specialUnicodes(std::string_view text) {
    return std::ranges::all_of(characters(text), specialUnicode, codePoint);
}
bool Verification::isMail(std::string_view text) { return matches(text, R"([\w+-]+(\.[\w+-]+)*@[\w-]+(\.[\w-]+)+)"); }
// After the 1 comes 3, 4, 5 or 8 and then nine digits, eleven in all; whatever stands before is
// free.
bool Verification::isMobile(std::string_view text) { return matches(text, R"([^]*1[3458]\d{9})"); }
