/*
 * Turns one chat line into rows of coloured markup. The text is cut to the width first and
 * coloured afterwards, so that the added tags are neither measured nor split. The line's type
 * decides the wording and the colours, and a type without a case gives no rows, which the callers
 * take as nothing to show.
 */
#include "game/features/chat/ChatRows.h"
#include "game/framework/Langue.h"
#include "game/player/QorGlobalFunction.h"
#include "game/player/QorMessageInfoManager.h"

namespace {

// The indent is added after cutting, so a later row can exceed `width` by one full-width space.
// Callers must leave room for it.
std::vector<std::string> indentedRows(std::string_view text, double width) {
    auto rows = QorGlobalFunction::parseText(text, width);
    for (size_t i = 1; i < rows.size(); ++i)
        rows[i].insert(0, "\u3000");
    return rows;
}

// Only the first row looks for the prefix, so a name repeated in the words keeps their colour.
std::vector<std::string> spokenRows(const std::string& prefix, const std::string& words, double width, const char* colour) {
    auto rows = indentedRows(prefix + words, width);
    for (size_t i = 0; i < rows.size(); ++i)
        rows[i] = QorGlobalFunction::colourPart(rows[i], i == 0 ? prefix : "", ChatRows::nameColour, colour);
    return rows;
}

std::vector<std::string> systemRows(const SChat& line, double width) {
    const std::string name = line.id == 0 ? "" : line.name;
    auto rows = indentedRows(Langue::getLangue("chat_system") + ":" + line.content, width);
    for (auto& row : rows)
        row = QorGlobalFunction::colourPart(row, name, ChatRows::nameColour, ChatRows::systemColour);
    return rows;
}

}  // namespace

std::vector<std::string> ChatRows::of(const SChat& line, double width, std::string_view colon) {
    auto prefix = [&](const char* channel) { return fmt::format("{}{}{}", Langue::getLangue(channel), line.name, colon); };
    switch (line.type) {
        case QorMessageInfoManager::MSG_WORLD:
            return spokenRows(prefix("chat_world"), line.content, width, worldColour);
        case QorMessageInfoManager::MSG_HORN:
            return spokenRows(prefix("chat_notice"), line.content, width, hornColour);
        case QorMessageInfoManager::MSG_SYSTEMNOTICE:
            return systemRows(line, width);
        default:
            return {};
    }
}
