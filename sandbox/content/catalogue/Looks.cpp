/*
 * Offers the drawings that atlas lists set beside a name and a size. Some are plain functions that
 * fill a texture and serve as looks themselves. Others take settings and return a closure that
 * keeps them and draws later, once the size is known. Measures are mostly insets from the edges or
 * shares of the size, so one look can serve textures of several sizes.
 */
#include "sandbox/content/catalogue/Looks.h"

#include <algorithm>

Look pictured(const std::string& art, double size) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        // An icon is fitted by the shorter side, with 76 of its units to that side at size 1. A
        // texture of 90 by 90 gives a scale of 1.18; a larger size lets the art come closer to the
        // edges.
        Placed here(pen, {w / 2, h / 2, std::min(w, h) / 76 * size});
        soft(pen, draw, 2.4, 1, 2, .45, PICTURE_SHADOW);
        draw(pen);
    };
}

Look pressed(ButtonLook look, const std::string& label) {
    return [=](Pen pen, double w, double h) {
        // A lit button is drawn 2 narrower on each side than the others. The label takes .42 of
        // the button's height: a texture 57 high has a button of 50 and letters of 21.
        const double side = look.kind == ButtonKind::lit ? 5 : 3;
        if (label.empty())
            button(pen, side, 2, w - 2 * side, h - 7, look);
        else
            labelledButton(pen, side, 2, w - 2 * side, h - 7, label, (h - 7) * .42, look);
    };
}

Look menuEntry(const std::string& art, const std::string& caption) {
    // The button hangs 36 below the upper edge and ignores the height of the texture.
    return [=, draw = icon(art)](Pen pen, double w, double) { menuButton(pen, w / 2, 36, draw, caption); };
}

Look lettered(const std::string& words, const std::vector<Colour>& colours, const char* font) {
    // Words and colours are copied into the look, but the font is kept as a bare pointer, so its
    // text must live as long as the look does.
    return [=](Pen pen, double w, double h) {
        // Takes the smaller of two sizes: the one that suits the height and the one at which the
        // words just fill the width, less some room for the rim. For 300 by 64 and words 4 wide at
        // size 1 these are 46.1 and 72.4, so the height decides. Longer words shrink instead of
        // being cut.
        const double size = std::min(h * .72, (w - h * .16) / textWidth(pen, words, 1, {.font = font}));
        text(pen, words, w / 2, h / 2, size, {.colour = colours, .font = font, .rim = "#4f1c0c", .rimWidth = size * .15});
    };
}

Look titled(const std::string& words, RibbonKind kind) {
    return [=](Pen pen, double w, double h) { ribbon(pen, w / 2, 3, w - 48, h * .76, words, h * .42, kind); };
}

Look blankRibbon(double width, double height, RibbonKind kind) {
    // The ribbon has its own size, so it stays the same on textures of different sizes; only its
    // centre follows the width.
    return [=](Pen pen, double w, double) { ribbon(pen, w / 2, 4, width, height, "", 0, kind); };
}

Look window(double wholeWidth, double wholeHeight) {
    return [=](Pen pen, double, double) { panel(pen, 5, 3, wholeWidth - 10, wholeHeight - 12, {14, true, false}); };
}

Look levelFrom(double x, Look whole) {
    return [=](Pen pen, double w, double h) {
        // Column x is the last one of the source and is repeated over the whole width below.
        // int(x) drops any fraction, so x should be a whole number.
        Picture source(int(x) + 1, int(h));
        whole(source, x + 1, h);
        for (int i = 0; i < w; ++i) {
            cairo_set_source_surface(pen, source.surface(), i - x, 0);
            cairo_rectangle(pen, i, 0, 1, h);
            cairo_fill(pen);
        }
    };
}

Look framedScene(Look scene) {
    return [=](Pen pen, double wholeWidth, double wholeHeight) {
        // The margin leaves room for the shadow of the frame. The scene is told the reduced size,
        // 284 by 184 for a texture of 300 by 200, and has to fill just that.
        constexpr double margin = 8;
        const double w = wholeWidth - 2 * margin, h = wholeHeight - 2 * margin;
        Placed here(pen, {margin, margin});
        scene(pen, w, h);
        const Shape frame = box(2, 2, w - 4, h - 4, 9);
        const Drawing inkLine = [&](Pen p) { stroke(p, frame, INK, 7); };
        soft(pen, inkLine, 3, 0, 2, .6, SOFT_SHADOW);
        inkLine(pen);
        stroke(pen, frame, goldEdge(0, 0, w * .4, h), 4);
    };
}

void sunk(Pen pen, double w, double h) { well(pen, 1, 1, w - 2, h - 3); }

void rowGround(Pen pen, double w, double h) { listRow(pen, 3, 2, w - 6, h - 6); }

void fieldGround(Pen pen, double w, double h) { inputField(pen, 2, 2, w - 4, h - 4); }

void roundPlate(Pen pen, double w, double h) { plate(pen, 3, 2, w - 6, h - 7); }

Look glass(double radius, double cover) {
    return [=](Pen pen, double w, double h) {
        fill(pen, box(1, 1, w - 2, h - 2, radius), "#050c25", cover);
        // The line lies 1 further in than the ground, and its radius is 1 smaller so that the two
        // curves stay parallel.
        stroke(pen, box(2, 2, w - 4, h - 4, radius - 1), GOLD_EDGE[1], 1.4, .6);
    };
}

void parchmentPatch(Pen pen, double w, double h) {
    // Both colours are translucent, so the patch only tints the paper on which it is laid.
    const Shape patch = box(1, 1, w - 2, h - 2, 9);
    fill(pen, patch, "#bc7829", .2);
    stroke(pen, patch, "#bc7829", 1.2, .5);
}

Look fillOf(Colour colour) {
    return [=](Pen pen, double w, double h) {
        Clipped inside(pen, box(0, 0, w, h, std::min(5., h / 2)));
        barFill(pen, 0, 0, w, h, colour);
    };
}

void trough(Pen pen, double w, double h) { bar(pen, 2, 2, w - 4, h - 4, 0, WHITE); }

void goldenRule(Pen pen, double w, double h) {
    const double y = h / 2;
    fill(pen, box(0, y - 1, w, 2), linear(0, 0, w, 0, {{0, GOLD, 0}, {.2, GOLD}, {.8, GOLD}, {1, GOLD, 0}}));
    cut(pen, lozenge(w / 2, y, 8, 5), GOLD, 1.5, 1.2, .7);
}

Look ruleBeside(double gap) {
    return [=](Pen pen, double w, double h) {
        for (bool right : {false, true}) {
            Placed side(pen, {.x = right ? w : 0, .mirror = right});
            // Each half ends 8 before the gap and its lozenge reaches 7 further. With a width of
            // 400 and a gap of 200 the line ends at 92 and the lozenge at 99. The gap must stay
            // below w - 16, or no line is left.
            const double end = (w - gap) / 2 - 8, y = h / 2;
            fill(pen, box(0, y - 1, end, 2), linear(0, 0, end, 0, {{0, GOLD, 0}, {1, GOLD}}));
            cut(pen, lozenge(end, y, 7, 4), GOLD, 1.2, 1, .6);
        }
    };
}

Look halo(Colour colour, double strength) {
    return [=](Pen pen, double w, double h) { sunburst(pen, w / 2, h / 2, std::min(w, h) / 2, colour, strength); };
}

void chestLight(Pen pen, double w, double h) {
    const double x = w / 2, y = h / 2, radius = h / 2;
    // The colour of the beams fades to nothing at half the height, whatever length the fan has.
    // The white core comes after them and hides the point where they meet.
    fan(pen, x, y, h, {12, .3}, radial(x, y, radius, {{0, "#ff9d12"}, {.6, "#ffb21a", .8}, {1, "#ffb21a", 0}}));
    fill(pen, ellipse(x, y, radius), radial(x, y, radius, {{0, WHITE}, {1, "#fff6b0", 0}}));
}

void closer(Pen pen, double w, double h) { closeButton(pen, w / 2, h / 2 - 1, std::min(w, h) / 2 - 4); }

Look roundIcon(const std::string& art) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        const double radius = std::min(w, h) / 2 - 4;
        roundButton(pen, w / 2, h / 2 - 1, radius, [&](Pen p) {
            // The art shrinks with the button: a texture of 90 by 90 has a radius of 41 and a
            // scale of 41 / 44, about .93.
            Placed here(p, {.scale = radius / 44});
            draw(p);
        });
    };
}

Look sideTab(bool chosen) {
    return [=](Pen pen, double w, double h) { listRow(pen, 5, 4, w - 10, h - 11, chosen); };
}

void arrowRight(Pen pen, Colour colour, double w, double h) {
    // The arrow is designed for a field of 40 by 44. The smaller ratio is used, so it keeps its
    // shape in any texture: 80 by 44 still gives a scale of 1.
    Placed here(pen, {w / 2, h / 2, std::min(w / 40, h / 44)});
    cut(pen, polygon("-13,-6 -1,-6 -1,-17 16,0 -1,17 -1,6 -13,6"), colour, 2.2, 2.6, 1.2);
}

Look arrowButton(Colour colour) {
    return [=](Pen pen, double w, double h) { arrowRight(pen, colour, w, h); };
}

Look loneStar(bool reached, double radius) {
    return [=](Pen pen, double w, double h) { starRow(pen, w / 2, h / 2, reached, radius, 0, 1); };
}

Look badgeOf(const std::string& word) {
    return [=](Pen pen, double w, double h) { newBadge(pen, w / 2, h / 2, word, std::min(w, h) / 52); };
}

Look flag(const std::string& word, Colour colour) {
    return [=](Pen pen, double w, double h) {
        // The middle point on the right lies 6 further in than the two corners and cuts the notch
        // of the flag. The word is moved 2 to the left to make up for it.
        cut(pen, curve({{3, 3, true}, {w - 3, 3, true}, {w - 9, h / 2 - 1, true}, {w - 3, h - 6, true}, {3, h - 6, true}}),
            colour, 1.8, 2.4, 1.1);
        text(pen, word, w / 2 - 2, h / 2 - 1, h * .48, {.colour = {Colour("#fff6d8")}});
    };
}

Look stamped(const std::string& word, Colour colour) {
    return [=](Pen pen, double w, double h) { stamp(pen, 0, 0, w, h, word, colour); };
}

Look digit(char c, const std::vector<Colour>& colours, Colour rim) {
    return [=](Pen pen, double w, double h) {
        // The string is made of a single char, so only characters of one byte can be shown, such
        // as the digits. Size and rim both follow the height: 60 gives letters of 50.4 with a rim
        // of 7.2.
        text(pen, std::string(1, c), w / 2, h / 2, h * .84, {.colour = colours, .rim = rim, .rimWidth = h * .12});
    };
}

void emptySlot(Pen pen, double w, double) {
    // The width is used for both sides, so the slot is square and a higher texture stays empty
    // below it.
    const Shape hollow = box(3.5, 3.5, w - 7, w - 7, 9);
    fill(pen, hollow, radial(w / 2, w / 2, w * .62, {"#2a4370", "#1a2c4d", "#132340"}));
    innerShadow(pen, hollow, 7, 4, 2, .5, "#051025");
    // Two strokes on the same line: the lighter one of 1.8 leaves 1.1 of the dark one on each
    // side.
    stroke(pen, hollow, "#0b1730", 4);
    stroke(pen, hollow, "#3a5580", 1.8);
}

void emptyBust(Pen pen, double w, double h) {
    // The bust is drawn in units of a hundredth of the width, and its shoulders, from -30 to 30,
    // take up 60 in 100 of it.
    Placed here(pen, {w / 2, h * .56, w / 100});
    fill(pen, together({ellipse(0, -17, 15, 16), curve("-30,30! -26,8 -10,-2 10,-2 26,8 30,30!")}), "#243961");
}

Look heroSlot(bool withBust) {
    return [=](Pen pen, double w, double h) {
        // Three boxes inside each other leave a border of 2 ink and 4 blue around the dark ground.
        // The bust comes last, because the ground would cover it.
        fill(pen, box(1, 1, w - 2, h - 2, 13), INK);
        fill(pen, box(3, 3, w - 6, h - 6, 11), "#3f5781");
        fill(pen, box(7, 7, w - 14, h - 14, 7), "#111d3b");
        if (withBust) emptyBust(pen, w, h);
    };
}
