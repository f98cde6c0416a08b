/*
 * Starts the client: parses the command line, sets the folders, reads the settings, opens the
 * window and runs the application until it ends. Each failure on the way is told on stderr and
 * becomes the exit code. `play` holds the client, so it has let go of it before `main` clears the
 * instances.
 */
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/core/Build.h"
#include "engine/core/Settings.h"
#include "game/features/startup/CommandLine.h"
#include "game/features/startup/Main.h"

namespace {

namespace fs = std::filesystem;
enum ExitCode { ended = 0, noWindow = 1, wrongUse = 2 };

std::string userFolder() {
    auto* data = std::getenv("XDG_DATA_HOME");
    auto* home = std::getenv("HOME");
    // An empty XDG_DATA_HOME counts as unset. With HOME=/home/a the result is
    // /home/a/.local/share/hero-client; without HOME it begins at the current folder.
    return (data && *data ? std::string(data) : std::string(home ? home : ".") + "/.local/share") + "/hero-client";
}

// The command line holds over the environment, and that over the file.
bool readSettings(const fs::path& file, const CommandLine& line) {
    try {
        auto text = Folder(file.parent_path()).read(file.filename().string());
        if (!text) missing("the file");
        settings().read(*text);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "The settings in %s cannot be read. Missing: %s\n", file.c_str(), error.what());
        return false;
    }
    // Later values replace earlier ones, so this order makes the precedence: file, environment,
    // command line.
    settings().readEnvironment();
    for (auto& [name, value] : line.settings)
        settings().set(name, value);
    return true;
}

ExitCode play(const fs::path& program, const CommandLine& line) {
    thisBuild().development = DEVELOPMENT;
    std::string content = line.content.empty() ? (program.parent_path() / "content").string() : line.content;
    setFolders(content, line.storage.empty() ? userFolder() : line.storage);
    // Without a path on the command line the file is settings.json in the content folder. It must
    // be readable: there is no start on defaults alone.
    if (!readSettings(fs::absolute(line.settingsFile.empty() ? content + "/settings.json" : line.settingsFile), line))
        return wrongUse;

    auto client = create<Main>();
    try {
        Turn turn;
        client->start({.width = line.width, .height = line.height, .title = "纸境英雄"});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "The game cannot open its window: %s.\n", error.what());
        return noWindow;
    }
    application().run();
    client->dispose();
    return ended;
}

}  // namespace

int main(int count, char** arguments) {
    CommandLine line;
    try {
        line = CommandLine::parse({arguments + 1, arguments + count});
    } catch (const std::invalid_argument& error) {
        // Wrong use prints the usage to stderr with code 2, while asking for help prints it to
        // stdout with code 0.
        std::fprintf(stderr, "client: %s\n%s", error.what(), CommandLine::usage);
        return wrongUse;
    }
    if (line.help) {
        std::fputs(CommandLine::usage, stdout);
        return ended;
    }
    auto result = play(arguments[0], line);
    Instances::clear();
    return result;
}
