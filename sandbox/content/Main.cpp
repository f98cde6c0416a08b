// Makes everything that the client loads: make_content FOLDER. With names of parts after the folder, it makes only those.
#include "sandbox/content/catalogue/Interface.h"
#include "sandbox/content/figures/Cast.h"
#include "sandbox/content/places/Battlefields.h"
#include "sandbox/content/places/Town.h"
#include "sandbox/content/sounds/Sounds.h"
#include "sandbox/server/Settings.h"
#include "sandbox/tables/Make.h"

#include <cstdio>
#include <exception>
#include <set>

namespace {

void makeSettings(const Output& out) {
    out.folder("assets_zarnet/font");  // the client asks for fonts of its own, but those of the system do
    out.file("settings.json", sandbox::settings::clientSettings(sandbox::settings::port, sandbox::settings::webPort));
    out.file("update.txt", sandbox::settings::packagedDescriptor());
}

constexpr std::pair<const char*, void (*)(const Output&)> parts[] = {
    {"settings", makeSettings},   {"tables", makeTables}, {"figures", makeFigures},           {"clips", makeClips},
    {"interface", makeInterface}, {"town", makeTown},     {"battlefields", makeBattlefields}, {"sounds", makeSounds}};

}  // namespace

int main(int count, char** arguments) try {
    if (count < 2) {
        std::fputs("make_content FOLDER [PART]...\n", stderr);
        return 2;
    }
    const Output out(arguments[1]);
    const std::set<std::string> wanted(arguments + 2, arguments + count);
    for (auto [name, make] : parts) {
        if (wanted.empty() || wanted.contains(name)) make(out);
    }
} catch (const std::exception& error) {
    std::fprintf(stderr, "make_content: error: %s\n", error.what());
    return 1;
}
