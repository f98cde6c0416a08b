/*
 * Turns the words of the command line into a CommandLine or throws std::invalid_argument with the
 * reason. parse splits each option into a name and a value and hands both to take, which fills the
 * matching field or, for all other names, the settings map. A window size goes on to takeSize to
 * be checked.
 */
#include "game/features/startup/CommandLine.h"
#include <algorithm>
#include <cstdio>
#include <stdexcept>

const char* const CommandLine::usage =
    "client [--content FOLDER] [--settings FILE] [--storage FOLDER] [--server HOST:PORT] [--account NAME] [--size WIDTHxHEIGHT]\n"
    "  --content  the application's files (default: content, beside the program)\n"
    "  --settings addresses and keys of the servers (default: settings.json of the content)\n"
    "  --storage  where the client keeps settings and downloads (default: in the user's data folder)\n"
    "  --server   plays on this server instead of the listed ones\n"
    "  --account  whom the development store signs in (default: dev1)\n"
    "  --size     of the window, from 320x240 to 8192x8192 (default: 960x640)\n"
    "  --NAME=VALUE   any other setting\n";

CommandLine CommandLine::parse(const std::vector<std::string>& words) {
    static constexpr std::string_view options[] = {"content", "settings", "storage", "server", "account", "size"};
    CommandLine line;
    for (size_t i = 0; i < words.size(); ++i) {
        auto& word = words[i];
        if (word == "--help" || word == "-h") {
            line.help = true;
            continue;
        }
        auto equals = word.find('=');
        bool joined = equals != word.npos;
        // Cutting at the first '=' comes before dropping the dashes: "--size=800x600" gives
        // "size", and "--a=b=c" gives a with the value b=c. A word without dashes gets an empty
        // name and is refused.
        auto name = word.starts_with("--") ? word.substr(0, equals).substr(2) : "";
        bool isOption = std::ranges::count(options, name) > 0;
        if (name.empty() || (!isOption && !joined)) throw std::invalid_argument("unknown option " + word.substr(0, equals));

        std::string value;
        if (joined)
            value = word.substr(equals + 1);
        else if (i + 1 < words.size())
            value = words[++i];
        // Only the listed options must have a value; any other setting may be empty, as in
        // "--NAME=".
        if (isOption && value.empty()) throw std::invalid_argument("--" + name + " needs a value");
        line.take(name, value);
    }
    return line;
}

void CommandLine::take(const std::string& name, const std::string& value) {
    if (name == "content")
        content = value;
    else if (name == "storage")
        storage = value;
    else if (name == "settings")
        settingsFile = value;
    else if (name == "size")
        takeSize(value);
    else
        settings[name] = value;
}

void CommandLine::takeSize(const std::string& value) {
    constexpr int leastWidth = 320, leastHeight = 240, most = 8192;
    char more = 0;
    // The %c catches whatever follows the second number: "960x640" reads two fields, "960x640p"
    // three and "960" one, so only the first passes.
    bool twoNumbers = std::sscanf(value.c_str(), "%5dx%5d%c", &width, &height, &more) == 2;
    if (!twoNumbers || width < leastWidth || height < leastHeight || width > most || height > most)
        throw std::invalid_argument("no window has the size " + value);
}
