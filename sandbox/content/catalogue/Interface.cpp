/*
 * Writes the whole interface as a set of independent tasks: one for the embedded pictures, one for
 * the title and one for each sheet of the catalogue. A sheet's task draws its textures in both
 * scripts, gathers them in an atlas and writes that under the sheet's path. The catalogue is built
 * before any task starts, so its errors stop the run before anything is written.
 */
#include "sandbox/content/catalogue/Interface.h"

#include "sandbox/content/catalogue/Catalogue.h"
#include "sandbox/content/catalogue/Embedded.h"
#include "sandbox/content/files/Atlas.h"
#include "sandbox/content/files/Work.h"
#include "sandbox/content/places/Title.h"

namespace {

void makeTitle(const Output& output) {
    Picture picture(TITLE_WIDTH, TITLE_HEIGHT);
    drawTitle(picture);
    output.png("assets_zarnet/loginUi/ui_denglubeijing.png", picture.surface());
}

InBothScripts picturesOf(const Texture& texture) {
    // The drawing is handed over as a function that makes a new picture at each call, so the
    // versions share no pixels.
    return inBothScripts([&] {
        Picture picture(texture.width, texture.height);
        texture.look(picture, texture.width, texture.height);
        return picture;
    });
}

}  // namespace

void makeInterface(const Output& output) {
    std::vector<std::function<void()>> tasks{[&] { makeEmbedded(output); }, [&] { makeTitle(output); }};
    auto sheets = catalogue();
    for (auto& sheet : sheets) {
        // The task refers to its sheet and to the output without copying them, so the list must
        // stay unchanged until doAll has finished.
        tasks.push_back([&] {
            Atlas atlas;
            for (auto& texture : sheet.textures)
                atlas.add(texture.name, picturesOf(texture), Margins::kept);
            atlas.write(output, "assets_zarnet/" + sheet.path);
        });
    }
    doAll(tasks);
}
