/*
 * Turns chat and announcement text into what a text field can show. `parseStrToItem` replaces a
 * link by a name; its system form also writes the quality beside it, which `announce` later finds
 * through `firstItemIn` and turns into a colour. For chat, `parseText` resolves the link first and
 * then breaks the result into rows by measured width. The markup is made in `toHTMLStyle`, which
 * escapes the content.
 */
#include "game/player/QorGlobalFunction.h"
#include <optional>
#include "engine/display/TextField.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/LuckyStarIssue.h"
#include "game/tables/Goals.h"
#include "game/tables/Goods.h"

namespace {

constexpr const char *systemColour = "#EC2B2B", *nameColour = "#33FCFC";

Ref<Data> goods(const std::vector<int>& ids) { return Goods::goods().getValue(ids[0]); }
Ref<Data> hero(const std::vector<int>& ids) { return HeroData::hero().getValue(ids[0]); }
Ref<Data> prize(const std::vector<int>& ids) {
    // A prize needs two ids. With fewer there is no row, and the link stays as it was written.
    return ids.size() < 2 ? nullptr : LuckyStarData::getLuckItemInfo(luckyStarIssue().id, ids[0], ids[1]);
}
struct Link {
    std::string_view marker;
    Ref<Data> (*find)(const std::vector<int>& ids);
};
constexpr Link links[] = {{"[{equ,", goods}, {"[{hero,", hero}, {"[{prop,", goods}, {"[{luck,", prize}};

std::string styled(std::string_view colour, std::string_view text) {
    return text.empty() ? "" : QorGlobalFunction::toHTMLStyle(colour, text);
}

// An item in the text of an announcement is written ":|name_|quality:|".
struct AnnouncedItem {
    std::string_view before, name;
    int quality;
    std::string_view after;
};

std::optional<AnnouncedItem> firstItemIn(std::string_view text) {
    constexpr std::string_view edge = ":|", divider = "_|";
    // Each search starts where the last one ended, and a search from `npos` finds nothing, so the
    // one check of `close` covers all three. In ":|Sword_|3:|" they are 0, 7 and 10, which gives
    // the name "Sword" and the quality 3.
    const auto open = text.find(edge);
    const auto middle = text.find(divider, open);
    const auto close = text.find(edge, middle);
    if (close == text.npos) return std::nullopt;
    const auto nameAt = open + edge.size();
    const auto quality = numbersOf(text.substr(middle, close - middle));
    return AnnouncedItem{text.substr(0, open), text.substr(nameAt, middle - nameAt), quality.empty() ? 0 : quality[0],
                         text.substr(close + edge.size())};
}

// The player's name is coloured once, and not inside the name of an item. If the text lacks it, it is put at the end.
std::string announce(std::string_view content, std::string_view name) {
    std::string html;
    auto addWords = [&](std::string_view words) {
        html += QorGlobalFunction::colourPart(words, name, nameColour, systemColour);
        // An emptied name is not coloured again in later words, and the last line of this function
        // then adds nothing.
        if (words.find(name) != words.npos) name = {};
    };
    while (auto item = firstItemIn(content)) {
        addWords(item->before);
        html += styled(QorGlobalFunction::getQualityColor(item->quality), item->name);
        content = item->after;
    }
    addWords(content);
    return html + styled(nameColour, name);
}

// Whether the text begins with a mark that belongs to the word before it.
bool beginsWithClosingMark(std::string_view text) {
    constexpr std::string_view closingMarks = "，。、！？；：…）》】」』”’,.!?;:)";
    return !text.empty() && closingMarks.find(firstCharacter(text)) != closingMarks.npos;
}

// Of so many bytes that fit into a row, those that stay in it: a character goes on to the next row with the marks that follow it.
size_t withoutTornWord(std::string_view text, size_t fitting) {
    size_t kept = fitting;
    const auto row = characters(text.substr(0, fitting));
    // If "abc" fits and "," follows, `kept` falls from 3 to 2, and "c," opens the next row. The
    // first character is never given up, so a row cannot become empty. If the rest would still
    // begin with a mark, the row is left as it was measured.
    for (size_t i = row.size(); i > 1 && beginsWithClosingMark(text.substr(kept)); --i)
        kept -= row[i - 1].size();
    return beginsWithClosingMark(text.substr(kept)) ? fitting : kept;
}

}  // namespace

namespace QorGlobalFunction {

std::string parseStrToItem(std::string_view text, bool isSystem) {
    // At most one link is replaced in a call: the markers are tried in the order of the table, and
    // the first one found in the text decides.
    for (auto& link : links) {
        auto from = text.find(link.marker);
        if (from == text.npos) continue;
        auto idAt = from + link.marker.size();
        // Without a closing "}]" the link reaches to the end of the text. The second `min` below
        // then keeps `substr` from starting past the end, which would throw.
        auto to = std::min(text.find("}]", idAt), text.size());
        auto ids = numbersOf(text.substr(idAt, to - idAt));
        auto row = ids.empty() ? nullptr : link.find(ids);
        if (!row) break;
        auto name = isSystem ? fmt::format(":|{}_|{}:|", row->name, row->get("quality").whole()) : row->name;
        return fmt::format("{}{}{}", text.substr(0, from), name, text.substr(std::min(to + 2, text.size())));
    }
    return std::string(text);
}

std::vector<std::string> parseText(std::string_view content, double txt_width) {
    static const TextFormat format{.size = 24, .bold = true};  // as toHTMLStyle draws them
    std::vector<std::string> lines;
    auto text = parseStrToItem(content);
    // An empty text still goes through once, so the caller gets at least one line.
    for (std::string_view rest = text; !rest.empty() || lines.empty();) {
        auto fits = fittingBytes(rest, format, txt_width);
        // When not even one character fits the width, one is taken anyway, or the loop would never
        // end.
        if (!fits && !rest.empty()) fits = firstCharacter(rest).size();
        fits = withoutTornWord(rest, fits);
        lines.emplace_back(rest.substr(0, fits));
        rest.remove_prefix(fits);
    }
    return lines;
}

Bytes toStringBytes(std::string_view text) {
    Bytes bytes;
    if (auto resolved = parseStrToItem(text); !resolved.empty()) bytes.text(resolved);
    return bytes;
}
std::vector<std::string> bytesToString(Bytes bytes, int ROW_MAX_NUM) {
    std::vector<std::string> rows;
    // Starting with a full width makes the first character open the first row. An empty text gives
    // no rows.
    int width = ROW_MAX_NUM;
    auto text = bytes.text();
    for (auto c : characters(text)) {
        if (width >= ROW_MAX_NUM) {
            rows.emplace_back();
            width = 0;
        }
        rows.back() += c;
        width += StringUtil::isDoubleChar(c) ? 2 : 1;
    }
    return rows;
}

std::string toHTMLStyle(std::string_view color, std::string_view content, int size) {
    return fmt::format("<FONT COLOR='{}'  SIZE='{}'><B>{}</B></FONT>", color, size, StringUtil::escape(content));
}
std::string colourPart(std::string_view row, std::string_view part, std::string_view partColour, std::string_view colour) {
    // An empty part would be found at 0, so it is treated as missing and the whole row gets one
    // colour.
    auto at = part.empty() ? row.npos : row.find(part);
    if (at == row.npos) return styled(colour, row);
    return styled(colour, row.substr(0, at)) + styled(partColour, part) + styled(colour, row.substr(at + part.size()));
}
std::string assemblySysMsgColor(std::string_view content, std::string_view name) {
    if (name.empty()) missing("[QorGlobalFunction.assemblyStringColor] Can't Find The User Name!");
    return announce(content, name);
}
std::string giveAddColor(std::string_view content) { return announce(content, ""); }
std::string getQualityColor(int quality) {
    // An announced item without a number has quality 0 and gets the system colour here. The check
    // also keeps the index below within the table.
    if (quality < QorGlobalDef::QUALITY_ONE || quality > QorGlobalDef::QUALITY_SEVEN) return systemColour;
    return QorGlobalDef::qualityColours[quality - 1];
}

}  // namespace QorGlobalFunction
