#include "sandbox/content/catalogue/Embedded.h"

#include "sandbox/content/icons/Icons.h"
#include "sandbox/content/kit/Buttons.h"
#include "sandbox/content/kit/Marks.h"
#include "sandbox/content/kit/Panels.h"

namespace {

// Shield and crossed swords behind the name of the game.
void logo(Pen pen, const std::string& name, double w, double h) {
    {
        Placed here(pen, {w / 2, h * .39, h / 146});
        glow(pen, ellipse(0, 0, 27), 7, .9, "#ffd45a");
        {
            Placed wide(pen, {0, -2, 1.7});
            icon("swords")(pen);
        }
        icon("shield red")(pen);
    }
    ribbon(pen, w / 2, h * .54, w - 70, h * .3);
    text(pen, name, w / 2, h * .685, h * .25,
         {.colour = {"#fffbe0", "#ffd23e", "#f08a1a"}, .font = SERIF, .rim = "#4f0f10", .rimWidth = h * .045});
}

}  // namespace

void makeEmbedded(const Output& output) {
    struct Member {
        const char* name;
        int width, height;
        std::function<void(Pen, double, double)> draw;
    };
    const Member members[] = {
        {"Logo", 460, 240, [](Pen pen, double w, double h) { logo(pen, "纸境英雄", w, h); }},
        {"LogoFT", 460, 240, [](Pen pen, double w, double h) { logo(pen, "紙境英雄", w, h); }},
        {"Singe_Logo", 200, 60,
         [](Pen pen, double w, double h) { ribbon(pen, w / 2, 4, w - 50, h - 18, "启程", 26, RibbonKind::blue); }},
        {"LoadingICO", 80, 80, [](Pen pen, double w, double h) { waitingRing(pen, w / 2, h / 2); }},
        {"MsgBg", 456, 229, [](Pen pen, double w, double h) { confirmPanel(pen, 3, 2, w - 6, h - 8); }},
        {"MsgBtn", 150, 55, [](Pen pen, double w, double h) { button(pen, 2, 1, w - 4, h - 5); }},
        {"RollTipsBG", 500, 68, [](Pen pen, double w, double h) { tipStrip(pen, 0, 0, w, h); }},
        {"Alpha_Backgroud", 16, 16, [](Pen pen, double w, double h) { fill(pen, box(0, 0, w, h), "#000000", .5); }},
    };
    for (auto& [name, width, height, draw] : members) {
        Picture picture(width, height);
        draw(picture, width, height);
        output.png("embedded/" + std::string(name) + ".png", picture.surface());
    }
}
