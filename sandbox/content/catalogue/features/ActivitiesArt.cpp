// The art of the activities.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Draws the same picture twice, first as a soft shadow and then in its colours. Both happen after
// the pen is placed, so the shadow follows the scale and position of the picture.
void put(Pen pen, const std::string& art, Place place) {
    const Drawing draw = icon(art);
    Placed here(pen, place);
    soft(pen, draw, 3, 1, 3, .5, PICTURE_SHADOW);
    draw(pen);
}

// Coloured cloth in a golden edge, lit from where its picture stands.
void cloth(Pen pen, double x, double y, double w, double h, const Stops& tones, double lightAt) {
    // One outline serves the fill, the clip and both edges, so they cannot drift apart.
    const Shape outline = box(x, y, w, h, 10);
    fill(pen, outline, linear(x, y, x + w, y + h, tones));
    {
        // The burst is larger than the cloth and would spill over it without the clip. The block
        // ends the clip before the edges are drawn, as half of each stroke lies outside the
        // outline.
        Clipped within(pen, outline);
        sunburst(pen, lightAt, y + h / 2, h * 2.2, "#ffd062", .5);
    }
    // The gold goes over the middle of the wider ink line, which leaves (4.5 - 2.2) / 2 = 1.15 of
    // ink on each side of it.
    stroke(pen, outline, INK, 4.5);
    stroke(pen, outline, goldEdge(x, y, x + w, y + h), 2.2);
}

// Room for the emblem and the name, a sheet for the words, and the foot for the prize and the button.
void giftCard(Pen pen, double w, double h) {
    panel(pen, 4, 3, w - 8, h - 11, {14, false, false});
    // The last number is a position on the card, not within the cloth: 64 is 48 from the cloth's
    // left edge. The cloth ends at 101, the parchment runs from 110 to 244, and at a height of 385
    // the panel goes on to 377.
    cloth(pen, 16, 15, w - 32, 86, {"#b8322a", "#7a1f33"}, 64);
    parchment(pen, 18, 110, w - 36, 134);
}

// Heads a page; the page writes on it.
Look banner(const Stops& tones, const std::string& art, const std::string& ornament) {
    return [=](Pen pen, double w, double h) {
        // The light stands at 86, where the large picture is put next, so the two have to move
        // together. The ornament and the stars are measured from the right edge instead: at a
        // width of 655 the ornament is at 593 and the stars are at 543 and 627.
        cloth(pen, 3, 3, w - 6, h - 6, tones, 86);
        put(pen, art, {86, h / 2 + 2, 1.32});
        put(pen, ornament, {w - 62, h / 2 - 6, .85, .2});
        put(pen, "star", {w - 112, 30, .34, -.3});
        put(pen, "star", {w - 28, h - 28, .3, .4});
    };
}

// A voucher whose stub shows a chest. The code is written on its larger part.
void voucher(Pen pen, double w, double h) {
    constexpr double tear = 160, notch = 14;
    // The foot keeps 10 free and the top only 5, since the shadow falls downwards.
    const double left = 6, right = w - 6, top = 5, foot = h - 10;
    const Shape outline = smooth({{left, top, true},
                                  {tear - notch, top, true},
                                  {tear, top + notch},
                                  {tear + notch, top, true},
                                  {right, top, true},
                                  {right, foot, true},
                                  {tear + notch, foot, true},
                                  {tear, foot - notch},
                                  {tear - notch, foot, true},
                                  {left, foot, true}},
                                 true);
    shadow(pen, outline, 4, 0, 3, .55);
    // The ink comes before the fill, which covers its inner half and leaves 3 outside. The gold of
    // width 3 later takes 1.5 of that.
    stroke(pen, outline, INK, 6);
    fill(pen, outline, linear(0, 0, w, h, {"#c9382a", "#7a1f33"}));
    {
        Clipped within(pen, outline);
        sunburst(pen, tear / 2, h / 2, h * .7, "#ffd062", .5);
    }
    stroke(pen, outline, goldEdge(0, 0, w, h), 3);
    // The frame lies 14 inside the top, right and foot. Its width follows from its start at tear +
    // 24 and that 14, which together make the 38: at a width of 620 it runs from 184 to 600.
    stroke(pen, box(tear + 24, top + 14, right - tear - 38, foot - top - 28, 6), GOLD, 1.2, .55);
    // The dots of the tear start 12 below the upper notch and stop before the lower one. At a
    // height of 220 they run from 31 to 187 in steps of 13, which makes 13 dots.
    for (double y = top + notch + 12; y < foot - notch - 6; y += 13)
        fill(pen, ellipse(tear, y, 2.6), INK, .7);
    put(pen, "crownedChest", {tear / 2 + 2, h / 2 - 2, 1.5});
}

// An entry of the list of activities.
Look entry(const std::string& art) {
    return [=](Pen pen, double w, double h) {
        // halo gives back a look, which is called at once with the same pen and size, so the light
        // lies behind the picture.
        halo("#ffd062", .6)(pen, w, h);
        put(pen, art, {w / 2, h / 2, h / 80});
    };
}

std::vector<Texture> textures() {
    const std::string gift = "ui_activities_diamond_search_";
    return {
        {"ui_activities_banner_first", 655, 120, banner({"#c9382a", "#6e1c3a"}, "openChest gold", "diamonds blue 4")},
        {"ui_activities_banner_code", 655, 120, banner({"#7a44b8", "#2b2a6b"}, "gift", "ticket")},
        {"ui_activities_voucher", 620, 220, voucher},
        {"ui_activities_card", 318, 385, giftCard},
        {gift + "denglu", 92, 88, pictured("calendar", .92)},
        {gift + "yaoqingyonghu", 92, 88, pictured("companions", .92)},
        {gift + "bangding", 92, 88, pictured("letter", .92)},
        {gift + "tamsel", 92, 88, pictured("speaker", .92)},
        {gift + "facebook", 92, 88, pictured("heart pink", .92)},
        {gift + "pingxing", 92, 88, pictured("star", .92)},
        {gift + "denglu1", 232, 14, trough},
        {gift + "denglu2", 190, 10, fillOf(GOLD)},
        {gift + "denglu4", 47, 48, loneStar(true, 19.5)},
        {gift + "denglu5", 47, 48, loneStar(false, 19.5)},
        {"ui_activities_shouchong", 150, 90, entry("moneyBag")},
        {"ui_activities_libao", 150, 90, entry("gift")},
        {"ui_activities_duihuan", 150, 90, entry("ticket")},
    };
}

const ListedAtlas atlas{"ui/ui_activities", textures};

}  // namespace
