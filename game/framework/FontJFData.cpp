/*
 * Reads three character tables from one text and converts strings with them, character by
 * character. `init` sorts the lines by section heading and rebuilds the tables; the `change`
 * functions then look each character up in one of them. Before `init` the tables are empty, so
 * text comes back unchanged.
 */
#include "game/framework/FontJFData.h"
#include <vector>
#include "engine/core/Text.h"
#include "engine/display/Button.h"
#include "game/framework/Constants.h"

void FontJFData::init(std::string_view text) {
    auto& self = instance<FontJFData>();
    self.replaced.clear();
    std::string section, simplifiedList, traditionalList;
    for (auto& line : split(text, '\n')) {
        // With the carriage return left on, no heading would match, and it would count as a
        // character in the lists.
        if (line.ends_with('\r')) line.pop_back();
        if (line == "replace.txt" || line == "jt.txt" || line == "ft.txt") {
            section = line;
        } else if (section == "replace.txt") {
            auto pieces = split(line, ':');
            // Of "a:b:c" only a and b are used, and a line without a colon is skipped. Here the
            // last line for a character wins.
            if (pieces.size() > 1) self.replaced[pieces[0]] = pieces[1];
        } else if (section == "jt.txt") {
            simplifiedList += line;
        } else {
            traditionalList += line;
        }
    }

    // The two lists go side by side. For a character that stands twice, its first place counts.
    self.toTraditional.clear();
    self.toSimplified.clear();
    const auto simplified = characters(simplifiedList);
    const auto traditional = characters(traditionalList);
    // Characters beyond the end of the shorter list have no partner and are left out.
    for (size_t i = 0; i < std::min(simplified.size(), traditional.size()); ++i) {
        self.toTraditional.emplace(simplified[i], traditional[i]);
        self.toSimplified.emplace(traditional[i], simplified[i]);
    }
}
std::string FontJFData::change(std::string_view text, Map FontJFData::*map) {
    if (!constants().isFontFt) return std::string(text);
    auto& table = instance<FontJFData>().*map;
    std::string changed;
    for (auto c : characters(text)) {
        auto at = table.find(c);
        // What is not in the table, or has an empty replacement, stays as it is.
        changed += at == table.end() || at->second.empty() ? c : at->second;
    }
    return changed;
}
std::string FontJFData::changeJ2F(std::string_view text) { return change(text, &FontJFData::toTraditional); }
std::string FontJFData::changeF2J(std::string_view text) { return change(text, &FontJFData::toSimplified); }
std::string FontJFData::changeJtFont(std::string_view text) { return change(text, &FontJFData::replaced); }

void changeFontJ2f(Sprite& container) {
    if (!constants().isFontFt) return;
    for (int i = 0; i < container.count(); ++i) {
        auto* button = dynamic_cast<Button*>(&container.at(i));
        auto* field = button ? button->label() : dynamic_cast<TextField*>(&container.at(i));
        if (field) field->setText(FontJFData::changeJtFont(field->text()));
    }
}
