#pragma once
#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8. Their lengths are told in 16-bit units, as players' names and chat lines are counted: most characters
// are one, some symbols two. A cut never goes through the middle of a character.
std::vector<std::string_view> characters(std::string_view text);
std::string_view firstCharacter(std::string_view text);  // of a text that is not empty; a broken byte counts alone
char32_t codePoint(std::string_view character);          // 0 for bytes that are not the one right way to write a character
inline bool continuesCharacter(char byte) { return (byte & 0xC0) == 0x80; }
int textLength(std::string_view text);
std::string_view textStart(std::string_view text, int units);
std::string lowerCase(std::string_view text);  // of the Latin letters
std::string trimmed(std::string_view text);
std::vector<std::string> split(std::string_view text, char at);  // an empty text is one empty piece
std::string replaceFirst(std::string text, std::string_view what, std::string_view by);
