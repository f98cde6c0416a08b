#include "sandbox/content/places/Title.h"

#include "sandbox/content/figures/Figures.h"
#include "sandbox/content/figures/Heroes.h"

#include <cmath>

namespace {

struct Sheet {
    double y, wave, phase;
    Colour top, foot;
};
const Sheet SHEETS[] = {{330, 14, .4, "#9fc4d8", "#7fb0c4"},
                        {374, 16, 2.4, "#a9d8b4", "#6cb59a"},
                        {420, 15, 4, "#bfe38a", "#62b06a"},
                        {474, 13, 1, "#cfe66b", "#57a34d"},
                        {534, 10, 3.2, "#d9e25a", "#3f8a3c"}};

void land(Pen pen, const Sheet& sheet) {
    Outline edge{{-30, 680, true}, {-30, sheet.y, true}};
    for (double x = -10; x <= TITLE_WIDTH + 10; x += 35) {
        const double turn = TURN * x / 700 + sheet.phase;
        edge.push_back({x, sheet.y + sheet.wave * (std::sin(turn) + .5 * std::sin(2 * turn + 1.3))});
    }
    edge.push_back({TITLE_WIDTH + 30, sheet.y, true});
    edge.push_back({TITLE_WIDTH + 30, 680, true});
    const Shape shape = curve(edge);
    shadow(pen, shape, 10, -1, -4, .4, "#151f42");
    fill(pen, shape, vertical(sheet.y - 20, sheet.y + 130, {sheet.top, sheet.foot}));
    uncovered(pen, shape, .6, 2.6, GRASS_EDGE, .9);
}

void peak(Pen pen, double x, double y, double w, double h, Colour colour) {
    const Shape shape =
        polygon({{x - w / 2, y}, {x - w * .2, y - h * .55}, {x, y - h}, {x + w * .16, y - h * .62}, {x + w / 2, y}});
    fill(pen, shape, vertical(y - h, y, {light(colour, .35), mix(colour, "#ffe6b0", .35)}));
    Clipped inside(pen, shape);
    fill(pen,
         polygon(
             {{x, y - h - 2}, {x + w * .03, y - h * .6}, {x - w * .02, y - h * .3}, {x + w * .1, y}, {x + w, y}, {x + w, y - h}}),
         shade(colour, .22), .7);
    Outline snow{{x - w, y - h - 4}};
    for (int i = 0; i < 9; ++i)
        snow.push_back({x + w * (i / 8. - .5) * .7, y - h * (i % 2 ? .76 : .64)});
    snow.push_back({x + w, y - h - 4});
    fill(pen, polygon(snow), WHITE, .92);
}

void cloud(Pen pen, double x, double y, double size) {
    Placed here(pen, {x, y, size});
    const Shape shape = curve(
        "-70,14! -78,-2 -56,-14 -44,-12! -36,-34 -8,-40 6,-24! 22,-36 46,-26 46,-10! "
        "66,-12 78,2 70,14! 0,18");
    shadow(pen, shape, 8, 0, 6, .25, "#8a4a6a");
    fill(pen, shape, vertical(-40, 16, {"#fffffa", "#ffe3c4", "#ffc7a9"}));
    uncovered(pen, shape, -4, -8, "#f5b3a0", .5);
}

// The keep on the hill that the heroes look to.
void keep(Pen pen, double x, double y, double size) {
    Placed here(pen, {x, y, size});
    struct Tower {
        double left, right, top;
    };
    for (auto [left, right, top] : {Tower{-74, -50, -96}, {50, 74, -96}, {-34, 34, -104}, {-50, 50, -56}, {-12, 12, -150}}) {
        fill(pen, box(left, top, right - left, 30 - top), linear(left, 0, right, 0, {"#fff1d6", "#e4c8b4", "#b59ab0"}));
        const double middle = (left + right) / 2;
        if (top != -56) {
            const Shape roof = polygon({{left - 6, top}, {middle, top - (right - left) * .9 - 16}, {right + 6, top}});
            fill(pen, roof, linear(left, 0, right, 0, {"#6f9be8", "#3467c2", "#27489a"}));
            line(pen, {{middle, top - (right - left) * .9 - 14}, {middle, top - (right - left) * .9 - 32}}, "#7a5a48", 1.8);
            fill(pen,
                 polygon({{middle, top - (right - left) * .9 - 32},
                          {middle + 14, top - (right - left) * .9 - 27},
                          {middle, top - (right - left) * .9 - 22}}),
                 RED_CLOTH);
        }
        for (double wy = top + 14; wy < -20; wy += 30)
            fill(pen, arch(middle, wy + 12, 7, 13), "#ffca4a");
    }
    fill(pen, arch(0, 28, 26, 46), "#5b2f3f");
}

void tree(Pen pen, double x, double y, double size, Colour colour) {
    Placed here(pen, {x, y, size});
    fill(pen, ellipse(6, 0, 30, 7), "#1d3b2a", .3);
    fill(pen, box(-4, -26, 8, 28, 2), "#7a4a2c");
    const Shape crown = curve(
        "-30,-22! -42,-36 -32,-52 -26,-52! -26,-74 -4,-84 10,-74! "
        "30,-76 38,-58 32,-48! 42,-36 32,-22 20,-22! 0,-14 -14,-20!");
    fill(pen, crown, vertical(-84, -16, {leafLight(colour, .45), colour, shade(colour, .25)}));
    uncovered(pen, crown, -7, -9, shade(colour, .25), .75);
    uncovered(pen, crown, 1.4, 2, leafLight(colour, .75), .8);
}

}  // namespace

void drawTitle(Pen pen) {
    const double middle = TITLE_WIDTH / 2.;
    flood(pen, vertical(0, 400, {"#1f76b8", "#5db6d2", "#b7e3c5", "#ffeeab", "#ffcd83"}));
    fan(pen, middle - 300, 300, 1300, {20, .13, .06}, "#fff6c0", .12);
    fill(pen, ellipse(middle - 300, 300, 170),
         radial(middle - 300, 300, 170, {{0, "#fffbe0", .95}, {.25, "#fff0b0", .7}, {1, "#ffe494", 0}}));
    for (auto [x, y, size] : {std::tuple(180., 120., 1.), {520., 70., .6}, {930., 150., .8}, {1240., 90., 1.1}}) {
        cloud(pen, x, y, size);
    }
    for (auto [x, w, h] : {std::tuple(120., 330., 150.), {420., 260., 110.}, {980., 380., 190.}, {1260., 300., 130.}}) {
        peak(pen, x, 345, w, h, "#7f9fce");
    }
    for (size_t i = 0; i < std::size(SHEETS); ++i) {
        if (i == 2) keep(pen, middle + 20, 402, 1.12);
        land(pen, SHEETS[i]);
        Dice chance(unsigned(i) + 3);
        for (int t = 0; i >= 1 && t < 15; ++t) {
            double x = chance.uniform(0, TITLE_WIDTH), y = SHEETS[i].y + 26 + chance.uniform(0, 14), size = .3 + .16 * i;
            if (i >= 3 && std::abs(x - middle) < 420) continue;
            tree(pen, x, y, size * chance.uniform(.85, 1.15), mix("#4f9f3e", "#9fd0b4", .55 - .15 * i));
        }
    }
    struct Place {
        int hero;
        double x, y, scale;
        bool mirror;
    };
    // A screen of 4 to 3 shows 426 to either side of the middle.
    for (auto [hero, x, y, scale, mirror] : {Place{30007, -282, 528, 1, true},
                                             {30009, -360, 618, 1.1, true},
                                             {30012, 282, 528, 1, false},
                                             {30006, 360, 618, 1.1, false}}) {
        Placed here(pen, {middle + x, y, scale, 0, mirror});
        draw(pen, figure(HEROES.at(hero)));
    }
    Placed whole(pen);
    cairo_set_operator(pen, CAIRO_OPERATOR_MULTIPLY);
    fill(pen, box(0, 0, TITLE_WIDTH, TITLE_HEIGHT),
         radial(middle, 260, 820, {{0, "#141e60", 0}, {.62, "#141e60", 0}, {1, "#141e60", .5}}));
}
