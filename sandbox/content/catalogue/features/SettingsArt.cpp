// The art of the settings.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// A knob on a strip. The strip slides behind a window of its own width: the lit half or the knob shows at the left.
void switchKnob(Pen pen, double w, double h) {
    Shape strip = box(1, 1, w - 12, h - 2, 9);
    fill(pen, strip, vertical(0, h, {"#b7f354", "#55b124", "#2f7f18"}));
    tick(pen, w * .25, h / 2, .62);
    const double left = w / 2, round = 9;  // hardly round: when the switch is off, its left half is cut away here
    fill(pen, box(left, 0, w / 2, h, round), INK);
    fill(pen, box(left + 1.6, 1.6, w / 2 - 3.2, h - 3.2, round - 1), goldEdge(left, 0, left + 30, h));
    fill(pen, box(left + 4.4, 4.4, w / 2 - 8.8, h - 8.8, round - 3), vertical(0, h, {"#ffd98a", "#f0a030", "#b96a14"}));
    for (double x : {-6., 0., 6.}) {
        stroke(pen, straight({{{left + w / 4 + x, h * .34}, {left + w / 4 + x, h * .66}}}), "#8a4a0c", 2, .8);
    }
}

void switchTrack(Pen pen, double w, double h) {
    plate(pen, 5, 8, w - 10, h - 18);
    stroke(pen, straight({{{w * .68, h * .4}, {w * .78, h * .58}}, {{w * .78, h * .4}, {w * .68, h * .58}}}), "#7f8fb0", 5);
}

std::vector<Texture> textures() {
    return {
        {"ui_button_switch", 163, 75, switchTrack},
        {"ui_button_switch1", 133, 43, switchKnob},
    };
}

const ListedAtlas atlas{"ui/ui_settings", textures};

}  // namespace
