#include "game/framework/StringUtil.h"
#include <fmt/format.h>
#include <algorithm>
#include <cmath>
#include <regex>
#include "engine/core/Convert.h"
#include "engine/display/TextField.h"

namespace {

constexpr int PRICE = 10000;

char32_t code(std::string_view c) {
    auto part = [&](size_t i) { return char32_t(c[i] & 0x3F); };
    switch (c.size()) {
        case 2:
            return char32_t(c[0] & 0x1F) << 6 | part(1);
        case 3:
            return char32_t(c[0] & 0x0F) << 12 | part(1) << 6 | part(2);
        case 4:
            return char32_t(c[0] & 0x07) << 18 | part(1) << 12 | part(2) << 6 | part(3);
        default:
            return static_cast<unsigned char>(c[0]);
    }
}
bool chinese(std::string_view c) { return c.size() == 4 || (code(c) >= 0x391 && code(c) <= 0xFFE5); }
bool wide(std::string_view c) { return code(c) > 0xFF; }
bool all(std::string_view text, bool (*kind)(std::string_view)) {
    auto trimmedText = trimmed(text);
    auto each = characters(trimmedText);
    return !each.empty() && std::all_of(each.begin(), each.end(), kind);
}
double weight(std::string_view c) { return c.size() == 4 ? 2 : chinese(c) ? 1 : 0.5; }

}  // namespace

namespace StringUtil {

bool matches(std::string_view text, const char* pattern) {
    return text.size() < 300 &&
           std::regex_match(text.begin(), text.end(), std::regex(pattern));  // the library recurses by the character
}
bool isEmail(std::string_view text) { return matches(text, R"([^]*[\w.-]+@([\w-]+\.)+\w{2,4}[^]*)"); }
bool isNumber(std::string_view text) { return !std::isnan(toNumber(Value(text))); }
bool isDouble(std::string_view text) { return matches(trimmed(text), R"([+-]?\d+(\.\d+)?)"); }
bool isInteger(std::string_view text) { return matches(trimmed(text), R"([+-]?\d+)"); }
bool isEnglish(std::string_view text) { return matches(trimmed(text), "[A-Za-z]+"); }
bool isChinese(std::string_view text) { return all(text, chinese); }
bool isDoubleChar(std::string_view text) { return all(text, wide); }
bool hasChineseChar(std::string_view text) {
    auto each = characters(text);
    return std::any_of(each.begin(), each.end(), wide);
}
bool hasAccountChar(std::string_view text, int len) {
    return matches(trimmed(text), fmt::format("[A-Za-z0-9][A-Za-z0-9_-]{{0,{}}}", len < 10 ? 15 : len).c_str());
}
bool isURL(std::string_view text) { return matches(trimmed(lowerCase(text)), R"(http://[a-z0-9]+\.[a-z0-9]+[^<>"]*)"); }

std::string replace(std::string text, std::string_view find, std::string_view replaceWith) {
    if (find.empty()) return text;
    for (size_t at = 0; (at = text.find(find, at)) != text.npos; at += replaceWith.size())
        text.replace(at, find.size(), replaceWith);
    return text;
}
std::string replceTag(std::string text, std::string_view tag, const std::vector<std::string>& values) {
    size_t from = 0;
    for (auto& value : values) {
        auto at = text.find(tag, from);
        if (at == text.npos || tag.empty()) break;
        text.replace(at, tag.size(), value);
        from = at + value.size();  // a value may hold the tag itself
    }
    return text;
}
std::string replaceNumber(std::string digits) {
    for (int at = int(digits.size()) - 3; at > 0; at -= 3)
        digits.insert(size_t(at), ",");
    return digits;
}
std::string escape(std::string_view text) {
    return replace(replace(replace(std::string(text), "&", "&amp;"), "<", "&lt;"), ">", "&gt;");
}
std::string fontColor(std::string_view text, std::string_view color) {
    return fmt::format("<font color='{}'>{}</font>", color, text);
}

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
        if (sum >= needCount) break;
        start += c;
        sum += weight(c);
    }
    return start;
}

std::string changePrice(int price, bool isAddW) {
    if (price < PRICE) return std::to_string(price);
    auto text = std::to_string(price / PRICE);
    int thousands = price % PRICE / 1000;
    if (thousands && price <= 1000 * PRICE) text += fmt::format(".{}", thousands);
    return text + (isAddW ? "W" : "");
}
void changePriceText(int price, TextField& txt, TextField* endTxt, bool isAddW) {
    auto text = isAddW ? changePrice(price, false) : std::to_string(price);
    txt.setText(text);
    if (!endTxt) return;
    endTxt->setText(isAddW && price >= PRICE ? "w" : "");
    endTxt->setX(txt.x() + txt.textBounds().w + (text.starts_with('1') ? 6 : 2));
}

}  // namespace StringUtil
