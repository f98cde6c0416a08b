/*
 * Prepares text for display in three steps: the newlines are put in order, the start is cut out,
 * and that start is filtered character by character. `line` and `paragraphs` share all of this and
 * pass on what a line break turns into.
 */
#include "game/framework/ForeignText.h"
#include <algorithm>
#include "engine/core/Text.h"
#include "game/framework/StringUtil.h"

namespace {

struct CharacterRange {
    char32_t first, last;
};
// clang-format off
constexpr CharacterRange neverShown[] = {
    {0x0000, 0x001F}, {0x007F, 0x009F},                                        // controls
    {0x0300, 0x036F}, {0x0483, 0x0489}, {0x1AB0, 0x1AFF}, {0x1DC0, 0x1DFF},    // marks that pile up
    {0x20D0, 0x20FF},
    {0x00AD, 0x00AD}, {0x061C, 0x061C}, {0x180B, 0x180F}, {0x200B, 0x200F},    // of no width, or turning the direction
    {0x2028, 0x202E}, {0x2060, 0x206F}, {0xFEFF, 0xFEFF}, {0xFFF0, 0xFFFB},
    {0x1BCA0, 0x1BCA3}, {0x1D173, 0x1D17A},
    {0x115F, 0x1160}, {0x17B4, 0x17B5}, {0x3164, 0x3164}, {0xFFA0, 0xFFA0},    // letters without a shape
    {0xFE00, 0xFE0F}, {0xE0000, 0xE0FFF},                                      // tags, and what chooses between two shapes
    {0xD800, 0xDFFF}, {0x110000, 0xFFFFFFFF},                                  // no characters at all
};
// clang-format on

std::string fitToShow(std::string_view written, int most, char lineBreak) {
    const std::string text = StringUtil::fixNewlines(std::string(written));
    // The cut comes before the filter, so dropped characters count towards `most` too: with a
    // limit of 2, "a", a zero-width space and "b" show as "a…".
    const auto start = textStart(text, most);
    std::string shown;
    for (auto character : characters(start)) {
        auto holdsIt = [code = codePoint(character)](auto& range) { return code >= range.first && code <= range.last; };
        // Line breaks and tabs lie within the first range of `neverShown`, so they have to be
        // caught before the table is asked.
        if (character == "\n" || character == "\r")
            shown += lineBreak;
        else if (character == "\t")
            shown += ' ';
        else if (std::ranges::none_of(neverShown, holdsIt))
            shown += character;
    }
    return start.size() < text.size() ? shown + "…" : shown;
}

}  // namespace

std::string ForeignText::line(std::string_view text, int most) { return fitToShow(text, most, ' '); }
std::string ForeignText::paragraphs(std::string_view text, int most) { return fitToShow(text, most, '\n'); }
