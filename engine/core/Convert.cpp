/*
 * Turns a value of one type into another by fixed rules, where a failed conversion is a result and
 * not an exception. `toWhole` and `toFlag` pass what they do not handle themselves to `toNumber`,
 * which reads texts with `readNumber`. A text that is no number is therefore not-a-number there
 * and 0 in `toWhole`.
 */
#include "engine/core/Convert.h"
#include <charconv>
#include <cmath>
#include <limits>

int toWhole(double number) {
    if (!std::isfinite(number)) return 0;
    constexpr double range = 0x1p32;
    if (std::abs(number) < range / 2) return int(number);
    // The remainder keeps its sign, and going through unsigned wraps it: 3000000000 becomes
    // -1294967296, and 4294967301.7 becomes 5.
    const auto wrapped = std::int64_t(std::fmod(std::trunc(number), range));
    return int(unsigned(wrapped));
}
static constexpr double noNumber = std::numeric_limits<double>::quiet_NaN();

// Only a text that is a number to its very end counts.
static double readDigits(std::string_view text, std::string_view allowed, std::chars_format format) {
    if (text.find_first_not_of(allowed) != text.npos) return noNumber;  // "inf" and "nan" are names
    double number = noNumber;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number, format);
    return error == std::errc() && end == text.data() + text.size() ? number : noNumber;
}
static double readNumber(std::string_view text) {
    constexpr auto blanks = " \t\r\n\f\v";
    auto from = text.find_first_not_of(blanks);
    if (from == text.npos) return 0;
    text = text.substr(from, text.find_last_not_of(blanks) - from + 1);
    const double sign = text.starts_with('-') ? -1 : 1;
    if (text.starts_with('+') || text.starts_with('-')) text.remove_prefix(1);
    // `from_chars` accepts a minus itself, so "--5" and "+-5" have to be stopped here.
    if (text.starts_with('-')) return noNumber;
    const bool isHex = text.starts_with("0x") || text.starts_with("0X");
    if (isHex) return sign * readDigits(text.substr(2), "0123456789abcdefABCDEF", std::chars_format::hex);
    return sign * readDigits(text, "0123456789.eE+-", std::chars_format::general);
}
std::string toText(double number) {
    if (std::isnan(number)) return "NaN";
    if (std::isinf(number)) return number < 0 ? "-Infinity" : "Infinity";
    // Minus zero ends here too; it would be written as "-0" below.
    if (number == 0) return "0";
    char text[32];
    // Within these bounds all digits are written out; 1e21 is the first to become "1e+21".
    bool plain = std::abs(number) >= 1e-6 && std::abs(number) < 1e21;
    auto end = plain ? std::to_chars(text, std::end(text), number, std::chars_format::fixed)
                     : std::to_chars(text, std::end(text), number);
    return {text, end.ptr};
}

int toWhole(const Value& v) {
    if (v.is<int>()) return v.as<int>();
    return toWhole(toNumber(v));
}
double toNumber(const Value& v) {
    if (v.is<int>() || v.is<double>()) return v.as<double>();
    if (v.is<bool>()) return v.as<bool>();
    if (v.is<std::string>()) return readNumber(v.text());
    return v.none() ? 0 : noNumber;
}
bool toFlag(const Value& v) {
    if (v.is<bool>()) return v.as<bool>();
    // Even "0" and "false" are true here, unlike in `Settings::flag`.
    if (v.is<std::string>()) return !v.text().empty();
    double number = toNumber(v);
    return number != 0 && !std::isnan(number);
}
std::string toText(const Value& v) {
    if (v.is<std::string>()) return v.text();
    if (v.is<int>()) return std::to_string(v.as<int>());
    if (v.is<double>()) return toText(v.as<double>());
    if (v.is<bool>()) return v.as<bool>() ? "true" : "false";
    std::string text;
    // Items are joined without brackets, so a list within a list is flattened: [1, [2, 3]] gives
    // "1,2,3". None and objects leave the text empty.
    if (v.is<Value::List>())
        for (auto& item : v.list())
            text += (&item == &v.list().front() ? "" : ",") + toText(item);
    return text;
}
