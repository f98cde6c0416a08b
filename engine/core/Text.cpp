#include "engine/core/Text.h"

// The bytes of the character that begins here; a broken one counts alone.
static size_t step(std::string_view text) {
    auto first = static_cast<unsigned char>(text[0]);
    size_t length = first < 0xC0 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    if (length > text.size()) return 1;
    for (size_t i = 1; i < length; ++i)
        if ((text[i] & 0xC0) != 0x80) return 1;
    return length;
}
std::vector<std::string_view> characters(std::string_view text) {
    std::vector<std::string_view> all;
    for (; !text.empty(); text.remove_prefix(all.back().size()))
        all.push_back(text.substr(0, step(text)));
    return all;
}
int textLength(std::string_view text) {
    int units = 0;
    while (!text.empty()) {
        auto bytes = step(text);
        units += bytes == 4 ? 2 : 1;
        text.remove_prefix(bytes);
    }
    return units;
}
std::string_view textStart(std::string_view text, int units) {
    size_t end = 0;
    while (end < text.size()) {
        auto bytes = step(text.substr(end));
        units -= bytes == 4 ? 2 : 1;
        if (units < 0) break;
        end += bytes;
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
    auto from = text.find_first_not_of(" \t\r\n"), to = text.find_last_not_of(" \t\r\n");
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
