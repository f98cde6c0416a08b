/*
 * Steps through UTF-8 text one character at a time, and counts and cuts it in 16-bit units. The
 * walking loops take their step from firstCharacter, which gives at least one byte even for broken
 * input, so they reach the end. The other helpers work byte by byte.
 */
#include "engine/core/Text.h"
#include <algorithm>

std::string_view firstCharacter(std::string_view text) {
    const auto first = static_cast<unsigned char>(text[0]);
    size_t length = 1;
    if (first >= 0xC0) ++length;
    if (first >= 0xE0) ++length;
    if (first >= 0xF0) ++length;
    // substr stops at the end of the text, so a character cut short there fails the size check and
    // gives only its first byte.
    const auto whole = text.substr(0, length);
    const bool isSound = whole.size() == length && std::all_of(whole.begin() + 1, whole.end(), continuesCharacter);
    return isSound ? whole : text.substr(0, 1);
}

char32_t codePoint(std::string_view character) {
    // The least code that needs each length. C0 80 comes out as 0, below the 0x80 for two bytes,
    // and is refused.
    constexpr char32_t leastOfLength[] = {0, 0, 0x80, 0x800, 0x10000};
    const auto first = static_cast<unsigned char>(character[0]);
    if (character.size() == 1) return first < 0x80 ? first : 0;
    if (first >= 0xF8) return 0;
    // The mask strips the length bits: for C3 A9 it is 0x1F, which leaves 3, and 3 << 6 | 0x29 is
    // 0xE9.
    char32_t code = first & (0x7F >> character.size());
    for (char next : character.substr(1))
        code = code << 6 | (next & 0x3F);
    return code < leastOfLength[character.size()] ? 0 : code;
}

static int unitsOf(std::string_view character) { return character.size() == 4 ? 2 : 1; }

std::vector<std::string_view> characters(std::string_view text) {
    std::vector<std::string_view> all;
    while (!text.empty()) {
        all.push_back(firstCharacter(text));
        text.remove_prefix(all.back().size());
    }
    return all;
}

int textLength(std::string_view text) {
    int units = 0;
    while (!text.empty()) {
        auto character = firstCharacter(text);
        units += unitsOf(character);
        text.remove_prefix(character.size());
    }
    return units;
}

// A character that needs more units than are left stays out whole: one unit of a four-byte
// character gives an empty text.
std::string_view textStart(std::string_view text, int units) {
    size_t end = 0;
    while (end < text.size()) {
        auto character = firstCharacter(text.substr(end));
        units -= unitsOf(character);
        if (units < 0) break;
        end += character.size();
    }
    return text.substr(0, end);
}

std::string lowerCase(std::string_view text) {
    std::string lower(text);
    for (char& c : lower)
        if (c >= 'A' && c <= 'Z') c = char(c - 'A' + 'a');
    return lower;
}
std::string trimmed(std::string_view text) {
    constexpr auto blanks = " \t\r\n\f";
    auto from = text.find_first_not_of(blanks);
    auto to = text.find_last_not_of(blanks);
    return from == text.npos ? "" : std::string(text.substr(from, to - from + 1));
}
std::vector<std::string> split(std::string_view text, char at) {
    std::vector<std::string> pieces;
    for (size_t from = 0;;) {
        auto to = text.find(at, from);
        pieces.emplace_back(text.substr(from, to - from));
        if (to == text.npos) return pieces;
        from = to + 1;
    }
}
std::string replaceFirst(std::string text, std::string_view what, std::string_view by) {
    if (auto at = text.find(what); at != text.npos && !what.empty()) text.replace(at, what.size(), by);
    return text;
}
