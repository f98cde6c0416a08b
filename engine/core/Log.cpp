#include "engine/core/Log.h"
#include <cstdio>
#include "engine/core/Build.h"
#include "engine/core/Object.h"
#include "engine/core/Text.h"

static void (*listener)(Level, std::string_view) = nullptr;

void listenToLog(void (*also)(Level, std::string_view)) { listener = also; }
// What strangers have written may stand in a line: a terminal would obey the control characters in it.
static std::string fitForTerminal(std::string_view line) {
    std::string fit;
    for (auto character : characters(line)) {
        const auto code = codePoint(character);
        const bool isControl = code < 0x20 || (code >= 0x7F && code < 0xA0);
        const bool isLayout = character == "\n" || character == "\t";
        fit += isControl && !isLayout ? "?" : character;
    }
    return fit;
}
void writeLog(Level level, std::string_view text) {
    const auto line = fitForTerminal(text);
    static constexpr const char* names[] = {"[Debug]:", "[Info]:", "[Warn]", "[Error]:"};
    // The build for players tells only of errors that nobody caught.
    const bool isForPlayers = Instances::has<Build>() && !thisBuild().development;
    if (level == Level::error || !isForPlayers) std::fprintf(stderr, "%s %s\n", names[int(level)], line.c_str());
    if (level == Level::error) {
        ++Turn::errors;
        Turn::lastError = line;
    }
    if (listener) listener(level, line);
}
