#pragma once
#include <cstdint>
#include "engine/core/Text.h"

class TextField;

// What texts consist of, how wide they count, and how prices are written.
namespace StringUtil {
inline std::string trim(std::string_view text) { return trimmed(text); }
std::string_view ltrim(std::string_view text);
std::string_view rtrim(std::string_view text);
bool isWhitespace(char c);                                      // what these three take away
bool equalsIgnoreCase(std::string_view a, std::string_view b);  // the case of the Latin letters

bool matches(std::string_view text, const char* pattern);  // all of it; one far beyond any form's field does not

// The whole text without blanks around it:
bool isEmail(std::string_view text);   // has an address anywhere in it
bool isNumber(std::string_view text);  // also "1e3" and "0x1F"; an empty one counts as 0
bool isDouble(std::string_view text);
bool isInteger(std::string_view text);
bool isEnglish(std::string_view text);
bool isChinese(std::string_view text);
bool isDoubleChar(std::string_view text);    // as wide as two Latin letters, each of them
bool hasChineseChar(std::string_view text);  // at least one that wide
bool hasAccountChar(std::string_view text, int len = 15);
bool isURL(std::string_view text);

std::string replace(std::string text, std::string_view find, std::string_view replaceWith);             // everywhere
std::string replceTag(std::string text, std::string_view tag, const std::vector<std::string>& values);  // one after another
std::string replaceNumber(std::string digits);                                                          // 99,999,999
std::string escape(std::string_view text);                             // for markup: it shows as it was written
std::string fontColor(std::string_view text, std::string_view color);  // markup around what already is some
std::string remove(std::string text, std::string_view part);           // everywhere
std::string fixNewlines(std::string text);                             // line feeds without the carriage returns before them

// Positions count as `textLength` does. One beyond either end means that end.
std::string replaceAt(std::string_view text, std::string_view value, int beginIndex, int endIndex);
std::string addAt(std::string_view text, std::string_view value, int position);
std::string removeAt(std::string_view text, int beginIndex, int endIndex);

// Chinese characters count 1, Latin ones a half; the sum goes up to the next whole number.
int charCount(std::string_view text);
std::string getChar(std::string_view text, double needCount);  // the shortest beginning that counts as much

// From ten thousand on in units of that: "1.2W".
std::string changePrice(int price, bool isAddW = true);
void changePriceText(int price, TextField& txt, TextField* endTxt = nullptr,
                     bool isAddW = true);  // the unit in a field of its own
}  // namespace StringUtil

// A price or another large number, its digits in groups: "1,935,000".
std::string amountText(std::int64_t amount);
