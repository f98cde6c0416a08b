/*
 * Paints the things a player presses, straight onto the pen and from back to front: shadow, dark
 * rim, gold edge, face, gloss, and last the mark, label or picture. Nothing is kept between calls,
 * so a button changes its look only by being painted again. A rectangular button that is down
 * keeps its foot and moves its face, and its studs and label take the same shift. Clips and
 * placements hold for the scope of their object, which is why the gloss has a block of its own.
 */
#include "sandbox/content/kit/Buttons.h"

#include "sandbox/content/kit/Panels.h"

#include <algorithm>

namespace {

struct Tones {
    Colour top, middle, bottom;
};
// One row for each ButtonKind, in the order of the enum, because the kind serves as the index.
const Tones BUTTON_TONES[] = {{"#ed6e25", "#c64818", "#992f11"},
                              {"#ff8e23", "#e5570d", "#b93b09"},
                              {"#587fb1", "#385886", "#233b61"},
                              {"#7ab535", "#4d891e", "#306310"},
                              {"#8a8c96", "#666975", "#494b58"}};

// The lip under the face: 5.1 for a button 60 high, and 3 for anything lower than about 35.
double lipOf(double h) { return std::max(3., h * .085); }

}  // namespace

void button(Pen pen, double x, double y, double w, double h, const ButtonLook& look) {
    auto [top, middle, bottom] = BUTTON_TONES[int(look.kind)];
    const bool lit = look.kind == ButtonKind::lit, down = look.state == ButtonState::down;
    // A radius of 0 means none was given: a height of 40 then gets 9.6, and from about 54 up it
    // stays at 13.
    const double radius = look.radius ? look.radius : std::min(13., h * .24), lip = lipOf(h), sunk = down ? lip * .75 : 0;
    shadow(pen, box(x + 2, y + 4, w - 4, h - 4, radius), 4, 0, down ? 1.5 : 3, .55);
    if (lit) glow(pen, box(x, y, w, h, radius), 8, .75, "#ffb00f");
    fill(pen, box(x, y + sunk, w, h - sunk, radius), INK);
    fill(pen, box(x + 1.8, y + sunk + 1.8, w - 3.6, h - sunk - 3.6, radius - 1.5), goldEdge(x, y, x + w * .5, y + h));
    fill(pen, box(x + 4, y + sunk + 4, w - 8, h - sunk - 8, radius - 3), shade(bottom, .45));
    // The face is equally high in both states, since sunk and the quarter lip add up to one lip.
    // With h 60 it measures 46.9 and starts at y + 4 when up, at y + 7.8 when down.
    Shape face = box(x + 4, y + sunk + 4, w - 8, h - sunk - 8 - (down ? lip * .25 : lip), radius - 3);
    fill(pen, face, vertical(y, y + h, {top, middle, bottom}));
    if (lit) innerShadow(pen, face, 9, 5, 0, .9, "#ffd446");
    if (down) {
        innerShadow(pen, face, 8, 3.5, 2, .6, "#3c0808");
    } else {
        const double edge = y + h * .34;
        // The gloss begins 4 above the button, so without the clip it would spill over the rim.
        Clipped inside(pen, face);
        fill(pen,
             curve({{x, y - 4, true}, {x + w, y - 4, true}, {x + w, edge, true}, {x + w * .5, edge + h * .1}, {x, edge, true}}),
             "#fff6b9", .13);
        stroke(pen, straight({{{x + radius, y + 5.2}, {x + w - radius, y + 5.2}}}), "#ffeeb0", 1.6, .7);
    }
    if (!look.studs) return;
    // The middle of the face in either state. labelledButton repeats this sum for its text, so the
    // two must change together.
    const double centre = y + sunk + (h - lip) / 2;
    for (double stud : {x + 11, x + w - 11}) {
        fill(pen, ellipse(stud, centre, 2.3), shade(bottom, .4));
        fill(pen, ellipse(stud - .3, centre - .5, 1.7), light(GOLD, .1));
    }
}

void labelledButton(Pen pen, double x, double y, double w, double h, const std::string& label, double size,
                    const ButtonLook& look) {
    button(pen, x, y, w, h, look);
    const double lip = lipOf(h), sunk = look.state == ButtonState::down ? lip * .75 : 0;
    raisedText(pen, label, x + w / 2, y + sunk + (h - lip) / 2 + 1, size);
}

void closeButton(Pen pen, double x, double y, double radius) {
    const Colour cross = "#fff5cd";
    shadow(pen, ellipse(x, y, radius), 4, 0, 3, .55);
    fill(pen, ellipse(x, y, radius + 1.8), INK);
    fill(pen, ellipse(x, y, radius), goldEdge(x - radius, y - radius, x + radius * .4, y + radius));
    fill(pen, ellipse(x, y, radius - 3.6), "#4f0b10");
    Shape face = ellipse(x, y - 1, radius - 4.6);
    fill(pen, face, vertical(y - radius, y + radius, {"#ff5f39", "#e02d26", "#9c141e"}));
    {
        Clipped inside(pen, face);
        fill(pen, ellipse(x, y - radius * .62, radius * .9, radius * .55), cross, .22);
    }
    const double arm = radius * .33;
    const Shape lines = straight({{{-arm, -arm}, {arm, arm}}, {{arm, -arm}, {-arm, arm}}});
    struct Layer {
        double y;
        Colour colour;
        double width;
    };
    // The dark cross goes first and 1.4 lower, so it shows as a shade under the light one. The
    // widths fit a radius of 21; a radius of 42 doubles them.
    for (auto [middle, colour, width] : {Layer{y + .4, "#63050f", 5.2}, {y - 1, cross, 4.4}}) {
        Placed here(pen, {x, middle});
        stroke(pen, lines, colour, width * radius / 21);
    }
}

void roundButton(Pen pen, double x, double y, double radius, const Drawing& picture) {
    auto [top, middle, bottom] = BUTTON_TONES[int(ButtonKind::warm)];
    shadow(pen, ellipse(x, y, radius), 4, 0, 3, .55);
    fill(pen, ellipse(x, y, radius + 1.8), INK);
    fill(pen, ellipse(x, y, radius), goldEdge(x - radius, y - radius, x + radius * .4, y + radius));
    fill(pen, ellipse(x, y, radius - 3.2), shade(bottom, .45));
    Shape face = ellipse(x, y - 1.2, radius - 4.4);
    fill(pen, face, vertical(y - radius, y + radius, {top, middle, bottom}));
    {
        Clipped inside(pen, face);
        fill(pen, ellipse(x, y - radius * .7, radius, radius * .6), "#fff6b9", .16);
    }
    // The picture gets an origin but no scale, so it must be drawn round 0, 0 in a size that suits
    // the radius.
    Placed here(pen, {x, y - 1});
    picture(pen);
}

void plusMark(Pen pen, double x, double y, double radius) {
    Placed here(pen, {x, y, radius / 11.5});
    fill(pen, ellipse(0, 0, 11.5), INK);
    fill(pen, ellipse(0, 0, 10.4), vertical(-10, 10, {PLUS_GREEN[0], PLUS_GREEN[1], PLUS_GREEN[2]}));
    stroke(pen, straight({"-5,0 5,0", "0,-5 0,5"}), WHITE, 3);
}

void menuButton(Pen pen, double x, double y, const Drawing& picture, const std::string& caption, double scale) {
    Placed here(pen, {x, y, scale});
    shadow(pen, ellipse(0, 0, 27), 4, 0, 3, .55);
    fill(pen, ellipse(0, 0, 28.6), INK);
    fill(pen, ellipse(0, 0, 27), goldEdge(-27, -27, 10.8, 27));
    fill(pen, ellipse(0, 0, 24), INK);
    fill(pen, ellipse(0, 0, 23), vertical(-27, 27, {"#4c7bb0", "#223f69", "#122446"}));
    {
        Clipped inside(pen, ellipse(0, 0, 23));
        fill(pen, ellipse(0, -24.3, 29.7, 21.6), WHITE, .13);
    }
    {
        Placed raised(pen, {0, -5, .75});
        // The picture is handed over for its shadow and then painted itself, so it must draw the
        // same each time. The clip has ended by now, which lets it stand out of the disc.
        soft(pen, picture, 3, 1, 3, .45, "#060115");
        picture(pen);
    }
    text(pen, caption, 0, 28, 15.5, {.colour = {Colour("#fff4d8")}, .rim = "#280d1c", .rimWidth = 4});
}
