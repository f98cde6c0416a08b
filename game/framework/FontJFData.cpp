#include "game/framework/FontJFData.h"
#include <vector>
#include "engine/core/Text.h"
#include "engine/display/Button.h"
#include "game/framework/Constants.h"

void FontJFData::init(std::string_view text) {
    auto& self = instance<FontJFData>();
    std::vector<std::string_view> jt, ft;
    enum { none, replace, simple } section = none;
    self.replaced.clear();
    for (size_t end; !text.empty(); text.remove_prefix(std::min(text.size(), end + 2))) {
        end = std::min(text.find("\r\n"), text.size());
        auto line = text.substr(0, end);
        if (line == "replace.txt")
            section = replace;
        else if (line == "jt.txt")
            section = simple;
        else if (line == "ft.txt")
            section = none;
        else if (section == replace) {
            auto pieces = split(line, ':');
            if (pieces.size() > 1) self.replaced[pieces[0]] = pieces[1];
        } else
            for (auto c : characters(line))
                (section == simple ? jt : ft).push_back(c);
    }
    self.simplified.clear();
    self.traditional.clear();
    for (size_t i = 0; i < std::min(jt.size(), ft.size()); ++i) {  // the first position counts
        self.simplified.emplace(jt[i], ft[i]);
        self.traditional.emplace(ft[i], jt[i]);
    }
}
std::string FontJFData::change(std::string_view text, Map FontJFData::*map) {
    if (!constants().isFontFt) return std::string(text);
    auto& table = instance<FontJFData>().*map;
    std::string changed;
    for (auto c : characters(text)) {
        auto at = table.find(c);
        changed += at == table.end() || at->second.empty() ? c : at->second;
    }
    return changed;
}
std::string FontJFData::changeJ2F(std::string_view text) { return change(text, &FontJFData::simplified); }
std::string FontJFData::changeF2J(std::string_view text) { return change(text, &FontJFData::traditional); }
std::string FontJFData::changeJtFont(std::string_view text) { return change(text, &FontJFData::replaced); }

void changeFontJ2f(Sprite& container) {
    if (!constants().isFontFt) return;
    for (int i = 0; i < container.count(); ++i) {
        auto* button = dynamic_cast<Button*>(&container.at(i));
        auto* field = button ? button->label() : dynamic_cast<TextField*>(&container.at(i));
        if (field) field->setText(FontJFData::changeJtFont(field->text()));
    }
}
