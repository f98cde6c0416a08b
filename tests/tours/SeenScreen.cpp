/*
 * Turns a tree of display objects into lines of text and compares two such texts. seenIn walks
 * from a part down through its children, and differences then treats the lines as unordered, so a
 * mere change of drawing order does not show.
 */
#include "tests/tours/SeenScreen.h"
#include <fmt/format.h>
#include <algorithm>
#include <regex>
#include <set>
#include "engine/core/Text.h"
#include "engine/display/TextField.h"
#include "game/framework/SpriterClip.h"

static std::string withoutTimes(const std::string& text) {
    // "12:05" and "1 : 02 : 03" become TIME, as does the Chinese for so many days, hours or
    // minutes left; a plain "20" stays and can differ.
    static const std::regex time("[0-9]+( ?: ?[0-9]+)+|剩余[0-9]+(天|小时|分钟)");
    return std::regex_replace(text, time, "TIME");
}

std::string seenIn(DisplayObject& part) {
    auto* picture = dynamic_cast<Image*>(&part);
    const bool isCloud = picture && picture->texture() && picture->texture()->name.starts_with("town_cloud");
    const bool movesByItself = isCloud || dynamic_cast<SpriterClip*>(&part) || dynamic_cast<FlipBook*>(&part);
    // Returning here drops the children as well, so nothing inside a hidden part is told.
    if (!part.visible || part.alpha() == 0 || movesByItself) return "";

    std::string shown;
    const Box box = part.bounds();
    auto tell = [&](std::string_view what, unsigned colour) {
        shown = fmt::format("{:.0f},{:.0f} {}x{} {} {:06x}{}\n", box.x, box.y, int(box.w), int(box.h), what, colour,
                            part.filter ? " grey" : "");
    };
    if (auto* text = dynamic_cast<TextField*>(&part); text && !text->text().empty())
        tell('"' + withoutTimes(text->text()) + '"', text->format().colour);
    if (picture && picture->texture()) tell(picture->texture()->name, picture->tint);
    if (auto* sprite = dynamic_cast<Sprite*>(&part)) {
        for (int i = 0; i < sprite->count(); ++i)
            shown += seenIn(sprite->at(i));
    }
    return shown;
}

std::string differences(const std::string& before, const std::string& after) {
    auto linesOf = [](const std::string& text) {
        auto lines = split(text, '\n');
        // A multiset counts equal lines: three before and two after give one line with a minus. It
        // also keeps them sorted, which set_difference requires.
        return std::multiset<std::string>(lines.begin(), lines.end());
    };
    auto only = [](const std::multiset<std::string>& lines, const std::multiset<std::string>& others, std::string_view sign) {
        std::vector<std::string> found;
        std::ranges::set_difference(lines, others, std::back_inserter(found));
        std::string text;
        for (auto& line : found)
            text += fmt::format("{} {}\n", sign, line);
        return text;
    };
    const auto first = linesOf(before), second = linesOf(after);
    return only(first, second, "-") + only(second, first, "+");
}
