#pragma once
#include <fmt/format.h>
#include <string>
#include <string_view>

// What the program says about itself, a line at a time. An error is what a test fails on.
enum class Level { debug, info, warning, error };
void writeLog(Level level, std::string_view line);
void listenToLog(void (*also)(Level, std::string_view));  // beside the debug output: a tour, a test

template <class... A>
void logDebug(fmt::format_string<A...> text, A&&... a) {
    writeLog(Level::debug, fmt::format(text, std::forward<A>(a)...));
}
template <class... A>
void logInfo(fmt::format_string<A...> text, A&&... a) {
    writeLog(Level::info, fmt::format(text, std::forward<A>(a)...));
}
template <class... A>
void logWarning(fmt::format_string<A...> text, A&&... a) {
    writeLog(Level::warning, fmt::format(text, std::forward<A>(a)...));
}
template <class... A>
void logError(fmt::format_string<A...> text, A&&... a) {
    writeLog(Level::error, fmt::format(text, std::forward<A>(a)...));
}
