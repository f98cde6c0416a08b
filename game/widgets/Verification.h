#pragma once
#include <string_view>

// What names and passwords of accounts may consist of.
namespace Verification {
bool specialSign(std::string_view text);      // a user name: 6 to 17 letters, digits, "_" and "-"; the first a letter or digit
bool specialUnicode(char32_t character);      // of a password: Latin, and no space
bool specialUnicodes(std::string_view text);  // all of them; an empty text passes
bool isMail(std::string_view text);
bool isMobile(std::string_view text);  // ends in a mobile number; a country's prefix may stand before it
}  // namespace Verification
