// The parts that the client lays every screen out from. Each has the same margin on all sides, for its shadow.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Adds the margin to all four sides of the texture and shifts the pen by the same amount, so look
// draws from 0,0 in an area of w by h and its shadow falls into the border. The sizes passed in
// are therefore those of the part, not of the texture: ui_kit_panel with 200, 440 and 16 becomes
// 232 by 472. The captures are copies, since the drawing outlives this call.
Texture inMargin(std::string name, int w, int h, int margin, Look look) {
    return {std::move(name), w + 2 * margin, h + 2 * margin, [=](Pen pen, double, double) {
                Placed inside(pen, {double(margin), double(margin)});
                look(pen, w, h);
            }};
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        inMargin("ui_kit_panel", 200, 440, 16,
                 [](Pen pen, double w, double h) {
                     panel(pen, 0, 0, w, h, {12, true, false});
                 }),
        inMargin("ui_kit_well", 80, 80, 2, [](Pen pen, double w, double h) { well(pen, 0, 0, w, h); }),
        inMargin("ui_kit_parchment", 360, 240, 8, [](Pen pen, double w, double h) { parchment(pen, 0, 0, w, h); }),
        inMargin("ui_kit_plate", 178, 36, 5, [](Pen pen, double w, double h) { plate(pen, 0, 0, w, h); }),
        inMargin("ui_kit_row", 250, 64, 6, [](Pen pen, double w, double h) { listRow(pen, 0, 0, w, h); }),
        inMargin("ui_kit_row_chosen", 250, 64, 6, [](Pen pen, double w, double h) { listRow(pen, 0, 0, w, h, true); }),
        {"ui_kit_close", 60, 60, [](Pen pen, double, double) { closeButton(pen, 30, 29, 24); }},
        {"ui_kit_ribbon", 280, 64, blankRibbon(230, 46)},
        {"ui_kit_tab", 152, 67, [](Pen pen, double, double) { button(pen, 4, 3, 144, 58); }},
        {"ui_kit_tab_lit", 152, 67, [](Pen pen, double, double) { button(pen, 4, 3, 144, 58, LIT); }},
    };
    // The number in the name is the height of the panel. The texture is 28 taller, 14 above and 14
    // below, so 488 gives a texture 516 high; across, 932 + 28 makes the 960.
    for (int height : {488, 596}) {
        all.push_back({"ui_kit_screen_" + std::to_string(height), 960, height + 28,
                       [=](Pen pen, double, double) { panel(pen, 14, 14, 932, height); }});
    }
    // Here the name gives the width without its border: 110 names a texture 116 wide.
    for (int width : {110, 150, 176, 300}) {
        all.push_back({"ui_kit_button_warm_" + std::to_string(width), width + 6, 67, pressed()});
        all.push_back({"ui_kit_button_slate_" + std::to_string(width), width + 6, 67, pressed(SLATE_BUTTON)});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui", textures};

}  // namespace
