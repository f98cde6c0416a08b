/*
 * Makes the pictures of the interface as a list of tasks: the embedded ones, the title as a PNG of
 * its own, and one atlas for each sheet of the catalogue and of the things.
 */
#include "sandbox/content/Interface.h"

#include "sandbox/content/Atlas.h"
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Embedded.h"
#include "sandbox/content/Things.h"
#include "sandbox/content/Title.h"
#include "sandbox/content/Work.h"

namespace {

void makeTitle(const Output& output) {
    Picture picture(TITLE_WIDTH, TITLE_HEIGHT);
    drawTitle(picture);
    output.png("assets_zarnet/loginUi/ui_denglubeijing.png", picture.surface());
}

}  // namespace

void makeInterface(const Output& output) {
    std::vector<std::function<void()>> tasks{[&] { makeEmbedded(output); }, [&] { makeTitle(output); }};
    auto sheets = catalogue();
    for (auto& sheet : thingSheets()) sheets.push_back(sheet);
    for (auto& sheet : sheets) {
        // The task holds a reference to its sheet, so the list must not grow from here on and must
        // last until the tasks are done.
        tasks.push_back([&] {
            Atlas atlas;
            for (auto& texture : sheet.textures) {
                Picture picture(texture.width, texture.height);
                texture.look(picture, texture.width, texture.height);
                atlas.add(texture.name, picture, Margins::kept);
            }
            atlas.write(output, "assets_zarnet/" + sheet.path);
        });
    }
    doAll(tasks);
}
