#include "engine/core/Convert.h"
#include <charconv>
#include <cmath>
#include <limits>

int toWhole(double number) {
    if (!std::isfinite(number)) return 0;
    constexpr double range = 0x1p32;
    if (std::abs(number) < range / 2) return int(number);
    const auto wrapped = std::int64_t(std::fmod(std::trunc(number), range));
    return int(unsigned(wrapped));
}
static double readNumber(std::string_view text) {
    constexpr auto blanks = " \t\r\n\f\v";
    constexpr double none = std::numeric_limits<double>::quiet_NaN();
    auto from = text.find_first_not_of(blanks);
    if (from == text.npos) return 0;
    text = text.substr(from, text.find_last_not_of(blanks) - from + 1);
    if (text.starts_with('+')) text.remove_prefix(1);
    if (text.empty() || text.find_first_not_of("-0123456789.eE+") != text.npos) return none;  // "inf" and "nan" are names
    double number = none;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? number : none;
}
std::string toText(double number) {
    if (std::isnan(number)) return "NaN";
    if (std::isinf(number)) return number < 0 ? "-Infinity" : "Infinity";
    if (number == 0) return "0";
    char text[32];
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
    return v.none() ? 0 : std::numeric_limits<double>::quiet_NaN();
}
bool toFlag(const Value& v) {
    if (v.is<bool>()) return v.as<bool>();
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
    if (v.is<Value::List>())
        for (auto& item : v.list())
            text += (&item == &v.list().front() ? "" : ",") + toText(item);
    return text;
}
