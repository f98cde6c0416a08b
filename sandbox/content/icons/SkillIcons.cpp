/*
 * Builds the table of skill pictures out of small drawings that can be nested. The helpers return
 * closures: one moves, scales and turns another drawing, one runs a list in order, and the rest
 * draw gestures such as a slash or a flame round 0, 0. A last step puts a list of gestures on a
 * coloured tile of about 80 by 80 and moves the origin to its middle. The table joins these with
 * shapes from icon() and with weapons, so most pictures are one line of data.
 */
#include "sandbox/content/icons/SkillIcons.h"

#include "sandbox/content/figures/Weapons.h"
#include "sandbox/content/icons/Icons.h"

#include <cmath>

namespace {

// The defaults change nothing, so a caller can leave off the tail: {0, 10} is a shift alone.
struct Move {
    double x = 0, y = 0, scale = 1, turn = 0;
};
// Everything is captured by value, so the result can outlive its arguments. Calls nest: the outer
// move applies to what the inner one has already placed.
Drawing at(Move move, Drawing draw) {
    return [=](Pen pen) {
        Placed here(pen, {move.x, move.y, move.scale, move.turn});
        draw(pen);
    };
}
// Parts are drawn in list order, so later ones lie on top.
Drawing all(std::vector<Drawing> parts) {
    return [=](Pen pen) {
        for (auto& part : parts)
            part(pen);
    };
}
template <class Look>
Drawing held(Look look, double middle) {  // a weapon turned round its middle
    // Shifting down by `middle` brings the weapon's point 0, -middle to the origin, and a turn
    // applied outside this then spins it about that point.
    return at({0, middle}, [=](Pen pen) { draw(pen, look); });
}

// ---- gestures ----

Drawing slash(Colour bright, Colour deep) {  // two bright sweeps from lower left to upper right
    return [=](Pen pen) {
        for (auto [outline, colour] : {std::pair("-34,22! -8,14 18,-8 30,-34! 24,2 2,24 -34,22!", bright),
                                       {"-28,30! 0,26 24,8 36,-14! 32,14 10,34 -28,30!", deep}}) {
            // Both sweeps glow in the bright colour, even the one filled with the deep colour.
            glow(pen, curve(outline), 4, .8, bright);
            fill(pen, curve(outline), colour);
        }
    };
}

Drawing streak(Colour colour, double width = 9) {  // a trail that ends in a point at the lower left
    return [=](Pen pen) {
        // With the default width 9 the wide end runs from 21,-31.8 to 31.8,-21, square to the
        // direction of flight.
        const Shape shape = polygon({{-38, 38}, {30 - width, -30 - width * .2}, {30 + width * .2, -30 + width}});
        glow(pen, shape, 5, .8, colour);
        // The colour starts with no opacity at the point, so the trail fades out at the lower
        // left.
        fill(pen, shape, linear(-38, 38, 30, -30, {{0, colour, 0}, {1, light(colour, .6)}}));
    };
}

Drawing arrow(Colour head, Colour feathers) {
    // The arrow is written upright and turned an eighth to aim at the upper right. A caller's turn
    // adds to this: 1.57 more makes it aim at the lower right.
    return at({0, 0, 1, .78}, [=](Pen pen) {
        cut(pen, box(-1.8, -24, 3.6, 52, 1), "#e3b16a", 2, 1, .4);
        cut(pen, polygon("0,-40 -8,-22 0,-25 8,-22"), head, 2.1, 2, .9);
        cut(pen, polygon("0,16 -7,23 -7,36 0,29 7,36 7,23"), feathers, 1.9, 1.2, .6);
    });
}

Drawing flame(Colour colour, double size = 1) {
    return [=](Pen pen) {
        Placed here(pen, {.scale = size});
        const Shape outer = curve(
            "-17,28! -24,8 -14,-8! -12,0 -8,2! -8,-16 4,-34! 4,-18 14,-12! 16,-16 16,-20! "
            "26,0 22,18 16,28! 0,33");
        // Glow, body, yellow and pale core are stacked from the outside in, so the order matters.
        glow(pen, outer, 7, .9, colour);
        cut(pen, outer, colour, 2.2, 0, 1.2);
        fill(pen, curve("-9,28! -12,14 -2,2! 0,10 4,11! 4,4 8,0! 14,14 9,28! 0,30"), "#ffd83a");
        fill(pen, curve("-4,28! -5,20 1,12! 6,20 4,28!"), "#fffbd8");
    };
}

Drawing ice(double size = 1) {  // a cluster of crystals that points up
    return [=](Pen pen) {
        Placed here(pen, {.scale = size});
        for (auto& outline :
             {"-30,30 -27,4 -20,-6 -12,6 -8,30", "30,30 26,0 19,-12 11,4 8,30", "-12,32 -12,-16 0,-36 12,-16 12,32"}) {
            const Shape shape = polygon(outline);
            glow(pen, shape, 4, .5, "#8fe8ff");
            cut(pen, shape, "#7fd4ff", 2.2, 0, 0);
            // Keeps the shading inside the crystal's outline. The clip lasts for one pass of the
            // loop, so the next crystal and its glow aren't cut by it.
            Clipped inside(pen, shape);
            auto [left, top, right, foot] = extents(pen, shape);
            fill(pen, box((left + right) / 2, top, right, foot - top), "#3f8fe0", .7);
            fill(pen, polygon({{left, top}, {(left + right) / 2, top}, {(left + right) / 2 - 3, foot}, {left + 3, foot}}), WHITE,
                 .45);
        }
    };
}

Drawing rings(Colour colour, int count, double flat = 1) {
    return [=](Pen pen) {
        // Radii are equal parts of 30: three rings give 30, 20 and 10. `flat` squeezes the height,
        // so .42 makes the largest ring 30 by 12.6, like a circle on the ground.
        for (int i = count; i > 0; --i) {
            const Shape ring = ellipse(0, 0, i * 30. / count, i * 30. / count * flat);
            soft(
                pen, [&](Pen p) { stroke(p, ring, WHITE, 6); }, 3, 0, 0, .8, colour);
            stroke(pen, ring, light(colour, .6), 3.4);
        }
    };
}

Drawing spiral(Colour colour) {
    return [=](Pen pen) {
        for (int arm = 0; arm < 3; ++arm) {
            // The same arm three times, a third of a turn apart.
            Placed turned(pen, {.turn = arm * TURN / 3});
            const Shape shape = curve("4,0! 16,-16 34,-14 38,6! 30,-4 18,-4 8,8!");
            glow(pen, shape, 4, .7, colour);
            fill(pen, shape, light(colour, .45));
        }
    };
}

Drawing sparks(Colour colour) {
    return [=](Pen pen) {
        // All five lie about 30 from the middle, which leaves the centre free for the main
        // picture.
        for (auto [x, y, size] : {std::tuple(-24., 18., 7.), {22., -20., 8.}, {26., 14., 6.}, {-20., -22., 6.}, {2., 30., 6.}}) {
            glow(pen, star(x, y, size, size * .3, 4), 3, .8, colour);
            fill(pen, star(x, y, size, size * .3, 4), light(colour, .8));
        }
    };
}

void rocks(Pen pen) {
    const Shape crack = polygon("-38,34 -14,6 -8,14 2,-18 6,-4 18,-34 20,0 38,34");
    glow(pen, crack, 6, 1, "#ffb02a");
    fill(pen, crack, vertical(-34, 34, {"#fff3a0", "#ff8a1a"}));
    // Position, size and turn of the stones. They come after the glowing crack, so it shines out
    // between them.
    for (auto [x, y, size, turn] :
         {std::tuple(-24., -4., 1., .3), {24., -14., .8, -.4}, {-8., 24., .9, .1}, {22., 22., 1.1, .6}, {-16., -28., .6, .9}}) {
        Placed here(pen, {x, y, size, turn});
        cut(pen, polygon("-12,4 -7,-9 6,-11 12,0 5,10 -6,11"), "#a57a54", 2.1, 3, 1.2);
    }
}

void bomb(Pen pen) {
    icon("gear")(pen);
    Placed here(pen, {2, 6, .92});
    cut(pen, ellipse(0, 4, 22), "#d9963a", 2.4, 5, 1.6);
    // The outer studs sit lower, at 5.32 against 4 in the middle, which makes the row follow the
    // round body.
    for (double x : {-11., 0., 11.})
        fill(pen, ellipse(x, 4 + std::abs(x) * .12, 2.4), "#7a4a12");
    cut(pen, box(-6, -24, 12, 9, 2), "#8a95a5", 2, 1.6, .8);
    line(pen, "2,-24 8,-34 18,-34", "#e8d0a0", 3);
    fill(pen, star(20, -34, 11, 4.6, 7), "#ffd83a");
    fill(pen, star(20, -34, 5, 2.4, 7), WHITE);
}

void skullCloud(Pen pen) {
    for (auto [x, y, r] :
         {std::tuple(-20., 10., 15.), {20., 12., 15.}, {-8., 20., 16.}, {10., 22., 14.}, {-22., -8., 11.}, {24., -8., 10.}}) {
        fill(pen, ellipse(x, y, r), radial(x, y, r, {{0, "#b8f04a", .9}, {1, "#6fb81c", .75}}));
    }
    cut(pen, curve("0,-26 17,-19 20,-4 13,7! 10,18! -10,18! -13,7! -20,-4 -17,-19"), "#f2f6dc", 2.3, 4, 1.2);
    for (double x : {-8., 8.})
        fill(pen, ellipse(x, -5, 5, 5.8), "#2f4a10");
    fill(pen, polygon("0,2 -3,8 3,8"), "#2f4a10");
    for (double x : {-4., 0., 4.})
        line(pen, {{x, 12}, {x, 18}}, "#7a8a5a", 1.4);
}

void roar(Pen pen) {
    cut(pen, star(0, 0, 37, 25, 12), "#ff4a2a", 2.3, 0, 1.2);
    cut(pen, star(0, 0, 27, 20, 12), "#ffc23a", 0, 0, 0);
    for (bool mirror : {false, true}) {
        Placed side(pen, {.mirror = mirror});
        cut(pen, polygon("-16,-13 -3,-6 -6,1 -14,-3"), INK, 0, 0, 0);
        fill(pen, ellipse(-8.5, -4.6, 2), "#fff3a0");
    }
    cut(pen, curve("-13,6! 0,3 13,6! 10,20 -10,20"), "#861929", 2, 0, 0);
    for (double x : {-9., -3., 3., 9.})
        fill(pen, polygon({{x - 3, 5}, {x + 3, 5}, {x, 11}}), TEETH);
}

void waves(Pen pen) {
    // The helper returns a drawing, and the second pair of brackets runs it at once. Its move ends
    // there, so the arcs below are in the unmoved frame.
    at({-10, 4, .8}, icon("speaker"))(pen);
    for (int i = 0; i < 3; ++i) {
        // The three arcs share a centre and have radii 20, 29 and 38.
        const Shape arc = [=](Pen p) { cairo_arc(p, -2, 0, 20 + i * 9, -.75, .45); };
        stroke(pen, arc, INK, 6.4);
        stroke(pen, arc, "#ffdf70", 3.6);
    }
}

void cross(Pen pen) {
    const Shape shape = polygon("-8,-26 8,-26 8,-8 26,-8 26,8 8,8 8,26 -8,26 -8,8 -26,8 -26,-8 -8,-8");
    glow(pen, shape, 7, .9, "#b4ff6a");
    cut(pen, shape, "#eaffd0", 2.3, 4, 1.2);
}

void fountain(Pen pen) {
    for (int i = -2; i <= 2; ++i) {
        // Five jets, the middle one highest: i = 0 peaks at y -26, while i = 2 goes from 4,18 over
        // 14,-12 to 30,8. The basin is drawn later and hides their feet.
        line(pen, {{i * 2., 18}, {i * 7., -26. + std::abs(i) * 7}, {i * 15., 2. + std::abs(i) * 3}}, "#d8f6ff", 5, .9);
    }
    cut(pen, curve("-30,8! 30,8! 24,22 8,27 -8,27 -24,22"), "#cfd8e6", 2.3, 4, 1.4);
    fill(pen, ellipse(0, 9, 27, 5), "#49b8f2");
    fill(pen, star(0, -24, 9, 2.6, 4), WHITE);
}

void wings(Pen pen) {
    fill(pen, polygon("-9,-44 9,-44 18,44 -18,44"), vertical(-44, 44, {{0, "#fffbe0", .95}, {1, "#fff3b0", .2}}));
    for (bool mirror : {false, true}) {
        Placed side(pen, {.mirror = mirror});
        cut(pen, curve("4,20! 6,-4 18,-24 38,-32! 36,-22 32,-18! 36,-14 30,-8! 32,-4 24,2! 25,8 14,12! 12,20"), "#fbfdff", 2.2, 4,
            1.3);
        folds(pen, "10,8 18,-8 30,-20/12,13 20,2 28,-8", "#9ab6dc", 1.8);
    }
}

void sun(Pen pen) {
    // The angles go from .35 to 2.59 in steps of .28, all between 0 and half a turn, so the rays
    // fall downwards from the sun. A ray is half a step wide, which leaves equal gaps.
    for (int i = 0; i < 9; ++i)
        fill(pen, ray(0, -34, 90, .35 + i * .28, .14), "#fff6b0", .75);
    glow(pen, ellipse(0, -30, 17), 8, 1, "#fff0a0");
    cut(pen, ellipse(0, -30, 16), "#ffe45a", 2, 0, 1.4);
    at({0, 15, .62}, icon("heart green"))(pen);
}

void meteor(Pen pen) {
    // The trail goes first so that the rock covers its middle.
    streak("#ff9a2a", 20)(pen);
    at({11, 10, 1, 0}, [](Pen p) {
        glow(p, ellipse(0, 0, 17), 7, 1, "#ff7a1a");
        cut(p, polygon("-17,4 -12,-12 2,-18 15,-11 18,4 9,17 -8,16"), "#8a4a34", 2.4, 5, 1.4);
        for (auto [x, y, r] : {std::tuple(-5., -4., 4.), {7., 1., 3.}, {-2., 9., 2.6}})
            fill(p, ellipse(x, y, r), "#ff9a2a");
    })(pen);
}

// A gesture on its ground.
Drawing on(Colour ground, std::vector<Drawing> gesture) {
    return [=, draw = all(std::move(gesture))](Pen pen) {
        // The clip trims gestures that pass the rounded tile, such as the light in wings() that
        // runs from -44 to 44. It must be set before the origin moves, since the box is counted
        // from the tile's corner.
        Clipped inside(pen, box(1, 1, 78, 78, 11));
        flood(pen, radial(36, 36, 57.6, {light(ground, .62), ground, shade(ground, .62)}));
        // From here 0, 0 is the middle of the tile, as the gestures expect.
        Placed middle(pen, {40, 40});
        fan(pen, 0, 0, 60, {10, .3}, WHITE, .07);
        draw(pen);
    };
}

// Shared by several pictures and built at program start. Don't call icon() in such a constant: its
// tables are filled in other source files, and the order of that isn't fixed.
const Drawing sword = at({0, 0, .84, .8}, held(Sword{}, 26)), dagger = at({0, 0, 1.15, .8}, held(DAGGER, 14));

}  // namespace

// Each call builds the whole map again. The icon() calls written in the table run now, so a wrong
// word there throws here, while those inside functions such as bomb() run when the picture is
// drawn.
std::map<int, Drawing> skillPictures() {
    // A number given twice raises no error: the map keeps the first entry and drops the other.
    return {
        {1, on("#2a8f86", {streak(WHITE), arrow(BLADE, "#f4f8ff")})},
        {2,
         on("#3d63b8", {at({-16, 6, .62, 1.57}, arrow(BLADE, RED_CLOTH)), at({14, -12, .62, 1.57}, arrow(BLADE, RED_CLOTH)),
                        at({16, 18, .62, 1.57}, arrow(BLADE, RED_CLOTH)), at({-12, -20, .55, 1.57}, arrow(BLADE, RED_CLOTH))})},
        {3, on("#ce2820", {slash(WHITE, "#ffd9a0"), sword})},
        {4, on("#a8641e", {at({12, -12, .8}, icon("burst orange")), at({-4, 4, .78, .7}, held(Hammer{}, 22))})},
        {5, on("#7a1c14", {streak("#ff8a1a", 15), at({14, -6, .74, .8}, flame("#ff6a1a"))})},
        {6, on("#b8401a",
               {at({-20, 8, .72}, flame("#ff7a1a")), at({20, 8, .72}, flame("#ff7a1a")), at({0, 0, .98}, flame("#ff4a1a"))})},
        {7, on("#2668cd", {streak("#bff0ff", 12),
                           at({8, -8, .8, .78},
                              [](Pen p) { cut(p, polygon("0,-36 -11,-8 -6,24 0,32 6,24 11,-8"), "#9fe6ff", 2.3, 5, 1.6); })})},
        {8, on("#5a9ad8", {spiral("#dff4ff"), sparks(WHITE), at({0, 0, .36}, icon("star white"))})},
        {9, on("#4a2f7a", {streak("#c07aff", 10), dagger})},
        {10, on("#a8203a", {slash("#fff0d0", "#ff9a6a"), at({0, 0, .9, 1.6}, slash("#fff0d0", "#ff9a6a")),
                            at({0, 0, .8, .8}, slash(WHITE, "#ffd0a0"))})},
        {11, on("#5a7388", {spiral("#e6f2fc"), at({0, 0, .8}, sword)})},
        {12, on("#2668cd", {rings("#98dfff", 2), at({0, -2, 1}, icon("shield blue"))})},
        {13, on("#7a5a3a", {bomb})},
        {14, on("#5a2aa8", {rings("#c07aff", 3), at({0, 0, .44}, icon("orb purple 1"))})},
        {15, on("#2f8f3a", {streak("#c8ff7a", 13), arrow("#e6ffc0", EMERALD)})},
        {16, on("#4a7a20", {skullCloud})},
        {21, on("#d98a0b", {streak("#ffe45a", 20), arrow("#fff3a0", "#ff6a1a"), sparks("#fff0a0")})},
        {22, on("#6a4028", {rocks})},
        {23, on("#b87a10", {rings("#ffe98a", 2), at({0, -2, 1.1}, icon("shield gold"))})},
        {24, on("#6a1c1c", {meteor})},
        {25, on("#1f4fb0", {at({0, 2, 1.05}, ice()), sparks(WHITE)})},
        {26, on("#54122c", {slash("#ff3a4a", "#1c0a18"), dagger})},
        {27, on("#a81818", {roar})},
        {28, on("#b8402a", {waves})},
        {31, on("#2f8f4a", {cross, sparks("#d8ff8a")})},
        {32, on("#c8901a", {at({0, 10}, rings("#fff0a0", 2, .42)), at({0, -6, .6}, icon("star")), sparks("#fffbe0")})},
        {33, on("#2080c0", {fountain})},
        {34, on("#5a8ad0", {wings})},
        {35, on("#e09a1a", {sun})},
    };
}
