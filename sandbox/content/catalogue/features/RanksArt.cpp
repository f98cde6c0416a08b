// The art of the rankings.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Place counts from 1 and picks metals[place - 1], so it has to be 1, 2 or 3. The measures suit a
// square of 70 round its own middle: at 70 by 70 the scale is 1.
void medal(Pen pen, int place, double w, double h) {
    static const Colour metals[] = {GOLD, BLADE, "#d8894a"};
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 70});
    cut(pen, curve("-12,2! 12,2! 16,31! 0,22! -16,31!"), RED_CLOTH, 2.2, 3, 1.2);
    cut(pen, star(0, -6, 25, 20.5, 12), metals[place - 1], 2.4, 4, 1.6);
    fill(pen, ellipse(0, -6, 15), shade(metals[place - 1], .3));
    text(pen, std::to_string(place), 0, -6, 25, {.colour = {Colour("#fffbe0")}, .rim = "#5e2a15", .rimWidth = 3});
}

// Round the stage of an inspected hero.
void stageEdge(Pen pen, double w, double h) {
    Shape edge = box(4, 4, w - 8, h - 8, 4);
    stroke(pen, edge, INK, 6.4);
    stroke(pen, edge, goldEdge(0, 0, w, h), 3.2);
}

std::vector<Texture> textures() {
    std::vector<Texture> all{{"ui_ranks_stage_edge", 308, 347, stageEdge}};
    // The order of this list sets the number in each name: swords gets 1, star 2, the badge 3 and
    // the diamonds 4.
    for (int i = 1; const char* art : {"swords", "star", "badge red 3", "diamonds blue 4"}) {
        all.push_back({"ui_button_charts_classification" + std::to_string(i++), 92, 90, pictured(art, .8)});
    }
    for (int i = 1; i <= 3; ++i) {
        // i is copied, since the look outlives the loop.
        all.push_back({"ui_icon_charts" + std::to_string(i), 70, 70, [i](Pen pen, double w, double h) { medal(pen, i, w, h); }});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_ranks", textures};

}  // namespace
