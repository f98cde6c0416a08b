#pragma once
#include <fmt/format.h>
#include "game/framework/Constants.h"
#include "game/tables/HeroData.h"

// What chat and announcements are made of, and other players' data on its way to a screen.
namespace QorGlobalFunction {

// Puts the name in the place of the first link to an item, a hero or a prize. In announcements it keeps its quality, for
// `assemblySysMsgColor`. A link to nothing stays as it was written.
std::string parseStrToItem(std::string_view text, bool isSystem = false);
std::vector<std::string> parseText(std::string_view content, double txt_width);  // lines of a chat message, links resolved
Bytes toStringBytes(std::string_view text);                            // resolved, as it would be sent; an empty one has no bytes
std::vector<std::string> bytesToString(Bytes bytes, int ROW_MAX_NUM);  // rows by width, wide characters count 2

// Markup for `setHtml`. What stands inside shows as it was written, whoever wrote it.
std::string toHTMLStyle(std::string_view color, std::string_view content, int size = 24);
std::string colourPart(std::string_view row, std::string_view part, std::string_view partColour, std::string_view colour);
std::string assemblySysMsgColor(std::string_view content, std::string_view name);  // an announcement that names a player
std::string giveAddColor(std::string_view content);                                // one that does not
std::string getQualityColor(int quality);

// The server plays entries of this name itself.
inline bool isRobot(std::string_view name, int id) { return name == fmt::format("^.{}.$", id); }
template <class T>
std::vector<Ref<T>> filtratRobot(std::vector<Ref<T>> users) {
    std::erase_if(users, [](auto& user) { return isRobot(user->name, user->rid); });
    return users;
}

// Heroes to look at, of what the server tells about another player's.
template <class T>
std::vector<Ref<HeroData>> converHeros(const std::vector<Ref<T>>& list) {
    std::vector<Ref<HeroData>> heroes;
    for (auto& record : list) {
        auto row = HeroData::hero().getValue(record->type);
        if (!row) continue;  // a kind that this client does not know yet
        heroes.push_back(clone(row));
        heroes.back()->copy(*record);
    }
    return heroes;
}

inline void autoAdaptiveSize(DisplayObject& child) { child.setScale(constants().dialogScale()); }
}  // namespace QorGlobalFunction
