/*
 * Gathers named settings from a JSON object and from the environment and keeps them as texts. A
 * type comes in only when a setting is asked for: `whole` and `flag` convert the text on each
 * call. An absent name gives the caller's default, or throws where there is none.
 */
#include "engine/core/Settings.h"
#include <fmt/format.h>
#include <unistd.h>
#include <nlohmann/json.hpp>
#include "engine/core/Convert.h"

void Settings::read(std::string_view json) {
    nlohmann::json file;
    try {
        file = nlohmann::json::parse(json);
    } catch (const nlohmann::json::parse_error& e) {  // its own message quotes the text
        missing(fmt::format("sound JSON in the settings, at byte {}", e.byte).c_str());
    }
    if (!file.is_object()) missing("a JSON object in the settings");
    for (auto& [name, value] : file.items()) {
        if (value.is_string())
            set(name, value.get<std::string>());
        else if (value.is_boolean())
            set(name, value.get<bool>() ? "1" : "0");
        else if (value.is_number())
            set(name, value.dump());
        else
            missing(fmt::format("a text, a number or a flag as the setting {}", name).c_str());
    }
}
static void take(Settings& to, std::string_view word, std::string_view prefix) {
    // The first equals sign divides, so "CLIENT_a=b=c" sets `a` to "b=c". A word with nothing
    // between prefix and sign is passed over.
    auto equals = word.find('=');
    if (word.starts_with(prefix) && equals != word.npos && equals > prefix.size())
        to.set(std::string(word.substr(prefix.size(), equals - prefix.size())), std::string(word.substr(equals + 1)));
}
void Settings::readEnvironment() {
    for (auto** word = environ; *word; ++word)
        take(*this, *word, "CLIENT_");
}

const std::string& Settings::text(std::string_view name) const {
    auto at = values.find(name);
    if (at == values.end()) missing(fmt::format("the setting {}", name).c_str());
    return at->second;
}
std::string Settings::text(std::string_view name, std::string_view otherwise) const {
    return std::string(has(name) ? text(name) : otherwise);
}
// The default is for an absent name alone: a text that is no number gives 0, and "12.9" gives 12.
int Settings::whole(std::string_view name, int otherwise) const { return has(name) ? toWhole(Value(text(name))) : otherwise; }
bool Settings::flag(std::string_view name, bool otherwise) const {
    if (!has(name)) return otherwise;
    auto& word = text(name);
    // The comparison is exact, so "False" and "no" count as on.
    return !word.empty() && word != "0" && word != "false";
}
