// Makes everything that the client loads: make_content FOLDER.
#include "sandbox/content/catalogue/Interface.h"
#include "sandbox/content/figures/Cast.h"
#include "sandbox/content/places/Battlefields.h"
#include "sandbox/content/places/Town.h"
#include "sandbox/content/sounds/Sounds.h"
#include "sandbox/server/Settings.h"
#include "sandbox/tables/Make.h"

#include <cstdio>
#include <exception>

int main(int count, char** arguments) try {
    if (count != 2) {
        std::fputs("make_content FOLDER\n", stderr);
        return 2;
    }
    Output out(arguments[1]);
    out.folder("assets_zarnet/font");  // the client asks for fonts of its own, but those of the system do
    out.file("settings.json", sandbox::settings::clientSettings(sandbox::settings::port, sandbox::settings::webPort));
    makeTables(out);
    makeFigures(out);
    makeInterface(out);
    makeTown(out);
    makeBattlefields(out);
    makeSounds(out);
} catch (const std::exception& error) {
    std::fprintf(stderr, "make_content: error: %s\n", error.what());
    return 1;
}
