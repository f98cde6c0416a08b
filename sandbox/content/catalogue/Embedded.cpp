/*
 * Draws a fixed table of pictures and writes each as a PNG of its own, outside the atlases. Every
 * entry pairs a file name and a size with a function that fills a picture of that size. The logo
 * is listed twice, because its name is written once in simplified and once in traditional
 * characters.
 */
#include "sandbox/content/catalogue/Embedded.h"

#include "sandbox/content/figures/Weapons.h"
#include "sandbox/content/icons/Icons.h"
#include "sandbox/content/kit/Buttons.h"
#include "sandbox/content/kit/Marks.h"
#include "sandbox/content/kit/Panels.h"
#include "sandbox/content/places/Title.h"

namespace {

// Shield and crossed swords behind the name of the game.
void logo(Pen pen, const std::string& name, double w, double) {
    // Only the width counts here. The heights are fixed numbers made for a picture 240 high, so
    // another height would need new ones.
    const double middle = w / 2;
    for (int side : {1, -1}) {
        // The side turns the sign of both the shift and the last value, so that the second sword
        // crosses the first.
        Placed here(pen, {middle + 6 * side, 136, 1.9, 1.02 * side});
        draw(pen, Sword{.length = 66});
    }
    {
        // The block confines the scale of 1.9 to the shield. The ribbon that follows is drawn over
        // shield and swords, and the name over the ribbon.
        Placed here(pen, {middle, 82, 1.9});
        glow(pen, ellipse(0, 0, 27), 7, .8, "#ffd45a");
        icon("shield red")(pen);
    }
    ribbon(pen, middle, 130, w - 80, 86);
    text(pen, name, middle, 172, 66,
         {.colour = {"#fffbe0", "#ffd23e", "#f08a1a"}, .font = SERIF, .rim = "#4f0f10", .rimWidth = 8});
    for (int side : {1, -1})
        cut(pen, star(middle + 162 * side, 173, 14, 5, 4), GOLD, 1.4, 1.5, .7);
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
        {"LoadingBg", TITLE_WIDTH, TITLE_HEIGHT, [](Pen pen, double, double) { drawNight(pen); }},
        {"Singe_Logo", 200, 60,
         [](Pen pen, double w, double h) { ribbon(pen, w / 2, 4, w - 50, h - 18, "启程", 26, RibbonKind::blue); }},
        {"LoadingICO", 80, 80, [](Pen pen, double w, double h) { waitingRing(pen, w / 2, h / 2); }},
        {"MsgBg", 456, 247, [](Pen pen, double w, double h) { confirmPanel(pen, 3, 2, w - 6, h - 8); }},
        {"MsgBtn", 150, 55, [](Pen pen, double w, double h) { button(pen, 2, 1, w - 4, h - 5); }},
        {"MsgBtnCancel", 150, 55, [](Pen pen, double w, double h) { button(pen, 2, 1, w - 4, h - 5, {ButtonKind::slate}); }},
        {"RollTipsBG", 500, 68, [](Pen pen, double w, double h) { tipStrip(pen, 0, 0, w, h); }},
        {"WaitingBG", 320, 148, [](Pen pen, double w, double h) { tipStrip(pen, 0, 0, w, h); }},
        {"Alpha_Backgroud", 16, 16, [](Pen pen, double w, double h) { fill(pen, box(0, 0, w, h), "#000000", .5); }},
    };
    // Within the loop draw means the function of the entry and hides the one that draws swords.
    // Each entry gets a fresh picture, so nothing carries over from one to the next.
    for (auto& [name, width, height, draw] : members) {
        Picture picture(width, height);
        draw(picture, width, height);
        output.png("embedded/" + std::string(name) + ".png", picture.surface());
    }
}
