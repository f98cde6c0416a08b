#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/core/Settings.h"
#include "game/features/startup/Main.h"

namespace {

constexpr const char* usage =
    "client [--content FOLDER] [--settings FILE] [--storage FOLDER] [--server HOST:PORT] [--account NAME] [--size WIDTHxHEIGHT]\n"
    "  --content  the application's files (default: content, beside the program)\n"
    "  --settings addresses and keys of the servers (default: settings.json of the content)\n"
    "  --storage  where the client keeps settings and downloads (default: in the user's data folder)\n"
    "  --server   plays on this server instead of the listed ones\n"
    "  --account  whom the development store signs in (default: dev1)\n"
    "  --size     of the window (default: 960x640)\n"
    "  --NAME=VALUE   any other setting\n";

std::string userFolder() {
    auto* data = std::getenv("XDG_DATA_HOME");
    auto* home = std::getenv("HOME");
    return (data && *data ? std::string(data) : std::string(home ? home : ".") + "/.local/share") + "/hero-client";
}

}  // namespace

int main(int count, char** arguments) {
    Application::Options options{.title = "纸境英雄"};
    std::string content = std::filesystem::path(arguments[0]).replace_filename("content"), storage = userFolder();
    std::string settingsFile, server, account;
    for (int i = 1; i < count; ++i) {
        std::string_view name = arguments[i];
        if (name.find('=') != name.npos) continue;
        std::string value = i + 1 < count ? arguments[++i] : "";
        if (value.empty()) {
            std::fputs(usage, stderr);
            return 2;
        }
        if (name == "--content")
            content = value;
        else if (name == "--storage")
            storage = value;
        else if (name == "--settings")
            settingsFile = value;
        else if (name == "--server")
            server = value;
        else if (name == "--account")
            account = value;
        else if (name != "--size" || std::sscanf(value.c_str(), "%dx%d", &options.width, &options.height) != 2) {
            std::fputs(usage, stderr);
            return 2;
        }
    }
    setFolders(content, storage);
    auto path = std::filesystem::absolute(settingsFile.empty() ? content + "/settings.json" : settingsFile);
    auto text = Folder(path.parent_path()).read(path.filename().string());
    if (!text) {
        std::fprintf(stderr, "The settings cannot be read: %s\n", path.c_str());
        return 2;
    }
    settings().read(*text);
    settings().readEnvironment();
    settings().readCommandLine(count, arguments);
    if (!server.empty()) settings().set("server", server);
    if (!account.empty()) settings().set("account", account);

    int result = 0;
    {
        auto client = create<Main>();
        if (!Turn::run("start", [&] { client->start(options); }))
            result = 1;
        else
            application().run();
        client->dispose();
    }
    Instances::clear();
    return result;
}
