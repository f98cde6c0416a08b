/*
 * Classifies, edits and measures texts, and writes prices in short or grouped form. The tests for
 * a written form go through `matches`, which compares bytes with a regular expression, while the
 * tests for kinds of characters and the widths look at code points. The edits return a new text
 * and build on one another: `escape` and `remove` on `replace`, `addAt` and `removeAt` on
 * `replaceAt`.
 */
#include "game/framework/StringUtil.h"
#include <fmt/format.h>
#include <algorithm>
#include <cmath>
#include <regex>
#include "engine/core/Convert.h"
#include "engine/display/TextField.h"

namespace {

constexpr int PRICE = 10000;

bool takesTwoUnits(std::string_view character) { return codePoint(character) > 0xFFFF; }
bool isWideCharacter(std::string_view character) { return codePoint(character) > 0xFF; }

// From the Greek letters to the full-width signs, and the symbols beyond 16 bits.
bool countsAsChinese(std::string_view character) {
    const char32_t code = codePoint(character);
    return (code >= 0x391 && code <= 0xFFE5) || takesTwoUnits(character);
}

bool consistsOf(std::string_view text, bool (*kind)(std::string_view)) {
    auto trimmedText = trimmed(text);
    // An empty text has to be refused here, because `all_of` holds for an empty range.
    return !trimmedText.empty() && std::ranges::all_of(characters(trimmedText), kind);
}

double weight(std::string_view character) {
    if (takesTwoUnits(character)) return 2;
    return countsAsChinese(character) ? 1 : 0.5;
}

}  // namespace

namespace StringUtil {

bool isWhitespace(char c) { return std::string_view(" \t\r\n\f").find(c) != std::string_view::npos; }
std::string_view ltrim(std::string_view text) {
    while (!text.empty() && isWhitespace(text.front()))
        text.remove_prefix(1);
    return text;
}
std::string_view rtrim(std::string_view text) {
    while (!text.empty() && isWhitespace(text.back()))
        text.remove_suffix(1);
    return text;
}
bool equalsIgnoreCase(std::string_view a, std::string_view b) { return lowerCase(a) == lowerCase(b); }

bool matches(std::string_view text, const char* pattern) {
    constexpr size_t longest = 300;  // the library recurses once for each character, so a long text would overflow the stack
    // The limit counts bytes, and a longer text is refused whatever it holds, even an integer of
    // 300 digits.
    return text.size() < longest && std::regex_match(text.begin(), text.end(), std::regex(pattern));
}
bool isEmail(std::string_view text) { return matches(text, R"([^]*[\w.-]+@([\w-]+\.)+\w{2,4}[^]*)"); }
bool isNumber(std::string_view text) { return !std::isnan(toNumber(Value(text))) || matches(trimmed(text), "[+-]?Infinity"); }
// Digits are needed on both sides of a point: "12" and "1.5" pass, ".5" and "1." do not.
bool isDouble(std::string_view text) { return matches(trimmed(text), R"([+-]?\d+(\.\d+)?)"); }
bool isInteger(std::string_view text) { return matches(trimmed(text), R"([+-]?\d+)"); }
bool isEnglish(std::string_view text) { return matches(trimmed(text), "[A-Za-z]+"); }
bool isChinese(std::string_view text) { return consistsOf(text, countsAsChinese); }
bool isDoubleChar(std::string_view text) { return consistsOf(text, isWideCharacter); }
// Wider than `isChinese`: code points from 0x100 to 0x390 count here but not there.
bool hasChineseChar(std::string_view text) { return std::ranges::any_of(characters(text), isWideCharacter); }
bool hasAccountChar(std::string_view text, int len) {
    // The first character comes on top of the count, so a `len` of 15 admits 16 characters. Values
    // below 10 are taken as 15.
    return matches(trimmed(text), fmt::format("[A-Za-z0-9][A-Za-z0-9_-]{{0,{}}}", len < 10 ? 15 : len).c_str());
}
bool isURL(std::string_view text) { return matches(trimmed(lowerCase(text)), R"(http://[a-z0-9]+\.[a-z0-9]+[^<>"]*)"); }

std::string replace(std::string text, std::string_view find, std::string_view replaceWith) {
    if (find.empty()) return text;
    // Goes on behind the inserted text: putting "aa" for "a" would otherwise find its own result
    // for ever. An empty `find` would match without end as well, hence the test above.
    for (size_t at = 0; (at = text.find(find, at)) != text.npos; at += replaceWith.size())
        text.replace(at, find.size(), replaceWith);
    return text;
}
std::string replceTag(std::string text, std::string_view tag, const std::vector<std::string>& values) {
    size_t from = 0;
    for (auto& value : values) {
        auto at = text.find(tag, from);
        // Values left over after the last tag are dropped, and tags without a value stay.
        if (at == text.npos || tag.empty()) break;
        text.replace(at, tag.size(), value);
        from = at + value.size();  // a value may hold the tag itself
    }
    return text;
}
std::string replaceNumber(std::string digits) {
    // "1935000" has 7 digits, so commas go in at 4 and then at 1. A sign would count as a digit,
    // so the text must hold digits alone.
    for (int at = int(digits.size()) - 3; at > 0; at -= 3)
        digits.insert(size_t(at), ",");
    return digits;
}
std::string escape(std::string_view text) {
    // The ampersand goes first, or those that the other two replacements bring in would be escaped
    // again.
    return replace(replace(replace(std::string(text), "&", "&amp;"), "<", "&lt;"), ">", "&gt;");
}
std::string fontColor(std::string_view text, std::string_view color) {
    return fmt::format("<font color='{}'>{}</font>", color, text);
}
std::string remove(std::string text, std::string_view part) { return replace(std::move(text), part, ""); }
std::string fixNewlines(std::string text) { return replace(std::move(text), "\r\n", "\n"); }

std::string replaceAt(std::string_view text, std::string_view value, int beginIndex, int endIndex) {
    const auto before = textStart(text, beginIndex);
    const auto after = text.substr(textStart(text, endIndex).size());
    return fmt::format("{}{}{}", before, value, after);
}
std::string addAt(std::string_view text, std::string_view value, int position) {
    return replaceAt(text, value, position, position);
}
std::string removeAt(std::string_view text, int beginIndex, int endIndex) { return replaceAt(text, "", beginIndex, endIndex); }

int charCount(std::string_view text) {
    double sum = 0;
    for (auto c : characters(text))
        sum += weight(c);
    return int(std::ceil(sum));
}
std::string getChar(std::string_view text, double needCount) {
    double sum = 0;
    std::string start;
    for (auto c : characters(text)) {
        // Tested before adding, so the last character may carry the sum past `needCount`: for 1, a
        // Latin letter followed by a Chinese character gives both, 1.5 in all.
        if (sum >= needCount) break;
        start += c;
        sum += weight(c);
    }
    return start;
}

std::string changePrice(int price, bool isAddW) {
    if (price < PRICE) return std::to_string(price);
    auto text = std::to_string(price / PRICE);
    // Cut off, not rounded: 19999 gives 1 and 9, written "1.9". Above ten million this digit is
    // left out.
    int thousands = price % PRICE / 1000;
    if (thousands && price <= 1000 * PRICE) text += fmt::format(".{}", thousands);
    return text + (isAddW ? "W" : "");
}
void changePriceText(int price, TextField& txt, TextField* endTxt, bool isAddW) {
    auto text = isAddW ? changePrice(price, false) : std::to_string(price);
    txt.setText(text);
    if (!endTxt) return;
    endTxt->setText(isAddW && price >= PRICE ? "w" : "");
    // Has to follow the new text of `txt`, whose bounds decide where the unit stands.
    endTxt->setX(txt.x() + txt.textBounds().w + (text.starts_with('1') ? 6 : 2));
}

}  // namespace StringUtil

std::string amountText(std::int64_t amount) {
    // The sign is set aside while grouping, for "-123" would become "-,123".
    auto digits = StringUtil::replaceNumber(std::to_string(std::abs(amount)));
    return amount < 0 ? "-" + digits : digits;
}
