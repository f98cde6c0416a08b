#include "engine/core/Log.h"
#include <cstdio>
#include "engine/core/Build.h"
#include "engine/core/Object.h"

static void (*listener)(Level, std::string_view) = nullptr;

void listenToLog(void (*also)(Level, std::string_view)) { listener = also; }
void writeLog(Level level, std::string_view line) {
    static constexpr const char* names[] = {"[Debug]:", "[Info]:", "[Warn]", "[Error]:"};
    // The build for players tells only of errors that nobody caught.
    const bool isForPlayers = Instances::has<Build>() && !thisBuild().development;
    if (level == Level::error || !isForPlayers)
        std::fprintf(stderr, "%s %.*s\n", names[int(level)], int(line.size()), line.data());
    if (level == Level::error) {
        ++Turn::errors;
        Turn::lastError = line;
    }
    if (listener) listener(level, line);
}
