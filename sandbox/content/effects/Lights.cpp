/*
 * Builds the glowing shapes that effects are put together from. The functions hand back closures
 * that hold copies of their arguments; painting happens when such a closure is called with a pen,
 * so one drawing can be used many times after its maker has returned. Most bodies work from back
 * to front: a blurred halo in the given colour, then the shape, then smaller or lighter layers up
 * to white. Angles here are radians, with TURN as the full circle, and y grows downwards, so a
 * negative y is up.
 */
#include "sandbox/content/effects/Lights.h"

#include "sandbox/content/figures/Weapons.h"

#include <cmath>

// The last stop has no alpha, so the light is gone exactly at `radius` and the ellipse shows no
// edge. At radius 40 the pale tone is reached at 8.8 and the pure colour at 22.
Drawing glare(Colour colour, double radius) {
    return [=](Pen pen) {
        fill(pen, ellipse(0, 0, radius),
             radial(0, 0, radius, {{0, WHITE}, {.22, light(colour, .6), .9}, {.55, colour, .4}, {1, colour, 0}}));
    };
}

// Half transparent even in the middle, so what lies behind stays visible.
Drawing haze(Colour colour, double radius) {
    return [=](Pen pen) {
        fill(pen, ellipse(0, 0, radius), radial(0, 0, radius, {{0, colour, .5}, {.5, colour, .36}, {1, colour, 0}}));
    };
}

Drawing rays(Colour colour, int count, double radius) {
    return [=](Pen pen) {
        for (int i = 0; i < count; ++i) {
            // Rays alternate between broad and narrow. Of 12, each has a slot of 30 degrees: the
            // even ones fill 16.2 and reach the full radius, the odd ones fill 10.2 and reach .8
            // of it. With an odd `count`, two broad rays stand side by side where the circle
            // closes.
            const double width = TURN / count * (i % 2 ? .34 : .54), length = radius * (i % 2 ? .8 : 1);
            // Taking off half the width centres the ray on its angle. The gradient ends just
            // before the ray does, so its outer end is not seen.
            fill(pen, ray(0, 0, length, i * TURN / count - width / 2, width),
                 radial(0, 0, length * .98, {{0, light(colour, .6), .9}, {.35, colour, .6}, {1, colour, 0}}));
        }
    };
}

Drawing ring(Colour colour, double radius, double width) {
    return [=](Pen pen) {
        // Three strokes on one circle, from broad to thin: a width of 8 gives 12, 4.8 and 1.92.
        soft(
            pen, [=](Pen p) { stroke(p, ellipse(0, 0, radius), WHITE, width * 1.5); }, width * .6, 0, 0, .8, colour);
        stroke(pen, ellipse(0, 0, radius), light(colour, .3), width * .6);
        stroke(pen, ellipse(0, 0, radius), WHITE, width * .24, .9);
    };
}

Drawing arcs(Colour colour, double radius) {
    return [=](Pen pen) {
        // Seven points, .22 radians apart, reach about 38 degrees to either side of the right. At
        // radius 40 the waves lie at 18, 28.8 and 40; the line widths stay the same at any radius.
        for (double share : {.45, .72, 1.}) {
            Outline arc;
            for (int i = -3; i <= 3; ++i)
                arc.push_back({radius * share * std::cos(i * .22), radius * share * std::sin(i * .22)});
            soft(
                pen, [&](Pen p) { line(p, arc, WHITE, 7); }, 4, 0, 0, .7, colour);
            line(pen, arc, light(colour, .35), 4);
        }
    };
}

Drawing spark(Colour colour, double size) {
    return [=](Pen pen) {
        glow(pen, ellipse(0, 0, size * .5), size * .45, .8, colour);
        fill(pen, star(0, 0, size, size * .24, 4), light(colour, .45));
        fill(pen, star(0, 0, size * .6, size * .2, 4), WHITE);
    };
}

Drawing burst(Colour rim, Colour middle, double radius) {
    return [=](Pen pen) {
        // Made inside the closure, so that each drawing starts again from the same 7 instead of
        // carrying on where the last one stopped.
        Dice dice(7);
        Outline corners;
        for (int i = 0; i < 22; ++i) {
            // Even corners are the points, of uneven length, and odd ones the notches between
            // them. At radius 40 the points reach 34 to 50, thus partly beyond the radius, and the
            // notches lie at 18.4.
            const double angle = i * TURN / 22, length = radius * (i % 2 ? .46 : dice.uniform(.85, 1.25));
            corners.push_back({length * std::cos(angle), length * std::sin(angle)});
        }
        glow(pen, polygon(corners), radius * .25, .9, middle);
        for (auto [colour, share] : {std::pair(rim, 1.), {middle, .78}, {WHITE, .48}})
            fill(pen, polygon(corners.scaled(share, share)), colour);
    };
}

Drawing sweep(Colour colour, double radius, double degrees, double width) {
    return [=](Pen pen) {
        // Centres the arc on straight up: 130 degrees run from -155 to -25, clockwise on the
        // screen.
        const double start = -TURN / 4 - degrees * TURN / 720, reach = degrees * TURN / 360;
        auto onArc = [&](double r, double share) {
            return Point{r * std::cos(start + reach * share), r * std::sin(start + reach * share)};
        };
        // the tail is thin and fades, the head is white and broad and ends in a short tip
        auto breadth = [&](double share) {
            // Stays 1 up to .93 and then shrinks to .46 at the end of the arc. Both pieces give 1
            // at .93, so the outline has no step there.
            const double tip = share < .93 ? 1 : std::max(0.0, (1.06 - share) / .13);
            // The sine rises from 0 at the tail to 1 near the head; the cap at 1.0 keeps it from
            // sinking again after its peak.
            return width * std::sin(std::pow(std::min(1.0, share * 1.02), .8) * TURN / 4) * tip;
        };
        Outline halo;
        for (int i = 0; i <= 20; ++i)
            halo.push_back(onArc(radius, i / 20.));
        // Goes back along the inner side only as far as share .3, so the closing line to the start
        // makes the halo taper like the tail.
        for (int i = 0; i < 15; ++i)
            halo.push_back(onArc(radius - width * .7, 1 - i / 20.));
        soft(
            pen, [&](Pen p) { fill(p, polygon(halo), WHITE); }, 8, 0, 0, .7, colour);
        int inset = 0;
        for (auto [tone, alpha, share] : {std::tuple(colour, .7, 1.), {light(colour, .6), .95, .68}, {WHITE, 1., .42}}) {
            // Each later layer is thinner and lies one unit further in, which leaves a rim of the
            // layer below along the outer edge.
            const double r = radius - inset++;
            cairo_push_group(pen);
            // The slices below overlap and are half transparent. Replacing instead of blending
            // keeps the overlaps from showing as darker stripes, and the group keeps that
            // replacing away from what is already on the page. Popping the group brings the former
            // operator back.
            cairo_set_operator(pen, CAIRO_OPERATOR_SOURCE);
            for (int i = 0; i < 60; ++i) {
                // A slice is a quarter longer than its step, so no gaps show between neighbours.
                const double a = i / 60., b = (i + 1.25) / 60, insideA = r - share * breadth(a), insideB = r - share * breadth(b);
                fill(pen, polygon({onArc(r, a), onArc(r, b), onArc(insideB, b), onArc(insideA, a)}), tone,
                     alpha * std::pow(a, 1.2));
            }
            cairo_pop_group_to_source(pen);
            cairo_paint(pen);
        }
    };
}

Drawing streak(Colour colour, double length, double width) {
    return [=](Pen pen) {
        // The point lies at -length and the blunt head passes 0 by half the width, so a width of
        // 10 reaches x 5.
        const Shape shape = curve({{-length, 0, true},
                                   {-length * .4, -width * .4},
                                   {-width * .3, -width * .5},
                                   {width * .5, 0},
                                   {-width * .3, width * .5},
                                   {-length * .4, width * .4}});
        glow(pen, shape, width * .4, .8, colour);
        fill(pen, shape, linear(-length, 0, 0, 0, {{0, colour, 0}, {.6, light(colour, .3), .8}, {1, WHITE}}));
    };
}

Drawing beam(Colour colour, double width, double height) {
    return [=](Pen pen) {
        for (auto [share, alpha] : {std::pair(1., .45), {.62, .6}, {.3, .9}}) {
            const double w = width * share;
            const Colour tone = light(colour, 1 - share);
            // Made before the group and released after it, at the end of each round, so the next
            // strip gets a clip of its own.
            Clipped inside(pen, box(-w / 2, -height, w, height));
            cairo_push_group(pen);
            flood(pen, linear(-w / 2, 0, w / 2, 0, {{0, tone, 0}, {.5, tone, alpha}, {1, tone, 0}}));
            // Keeps the colour just painted only as far as the next paint is opaque. This
            // multiplies the fading to the sides by the fading at top and foot, which one gradient
            // cannot do.
            cairo_set_operator(pen, CAIRO_OPERATOR_DEST_IN);
            use(pen, vertical(-height, 0, {{0, WHITE, 0}, {.4, WHITE, 1}, {.94, WHITE, 1}, {1, WHITE, 0}}));
            cairo_paint(pen);
            cairo_pop_group_to_source(pen);
            cairo_paint(pen);
        }
    };
}

Drawing flame(Colour colour, double size) {
    return [=](Pen pen) {
        const Outline tongue = "0,2 -14,-4 -19,-18 -11,-34! -8,-26 -2,-40 2,-58! 8,-44 14,-36 15,-30! 19,-22 18,-10 12,-1";
        glow(pen, curve(tongue, 0, 0, size), 7 * size, .8, colour);
        // Scaling goes towards 0, 0 at the foot, so the inner tongues stand on the same ground
        // instead of floating in the middle.
        for (auto [share, tone] : {std::pair(1., shade(colour, .18)),
                                   {.78, light(colour, .12)},
                                   {.54, mix(colour, "#ffe23a", .75)},
                                   {.3, Colour("#fffbd8")}})
            fill(pen, curve(tongue.scaled(share, share), 0, 0, size), tone);
    };
}

Drawing spike(Colour colour, double height) {
    return [=](Pen pen) {
        const double w = height * .2;
        const Shape shape = polygon({{-w, 0}, {-w * .8, -height * .62}, {0, -height}, {w * .9, -height * .55}, {w, 0}});
        glow(pen, shape, 5, .6, colour);
        cut(pen, shape, colour, 2.2, 0, 0);
        // The two facets are drawn larger than the crystal and trimmed by this clip, so they meet
        // its edge exactly.
        Clipped inside(pen, shape);
        fill(pen, polygon({{w * .15, 0}, {0, -height}, {w * 2, -height}, {w * 2, 0}}), shade(colour, .26), .9);
        fill(pen, polygon({{-w, 0}, {-w, -height}, {0, -height}, {-w * .55, -height * .5}, {-w * .6, 0}}), WHITE, .65);
    };
}

Drawing splinter(Colour colour, double size) {
    const Outline shape = Outline("-8,3 -1,-6 10,0 1,6").scaled(size / 10, size / 10);
    return [=](Pen pen) { cut(pen, polygon(shape), colour, 1.6, size * .2, 0); };
}

Drawing puff(Colour colour, double radius) {
    return [=](Pen pen) {
        // The outline is drawn for a radius of 40; 24 scales it by .6.
        const Shape lobes = curve(
            "-30,10 -40,-2! -34,-16 -20,-20! -14,-34 6,-36 16,-26! 30,-28 40,-14 36,0! 38,14 24,22 12,18! "
            "0,28 -20,26 -24,16!",
            0, 0, radius / 40);
        soft(
            pen, [&](Pen p) { fill(p, lobes, WHITE); }, radius * .2, 0, 0, .5, colour);
        fill(pen, lobes, vertical(-radius, radius, {{0, light(colour, .55), .95}, {1, colour, .8}}));
        uncovered(pen, lobes, -radius * .12, -radius * .2, shade(colour, .2), .5);
    };
}

Drawing snowflake(double size) {
    return [=](Pen pen) {
        glow(pen, ellipse(0, 0, size * .7), size * .4, .6, "#8fe0ff");
        for (int i = 0; i < 6; ++i) {
            Placed arm(pen, {.turn = i * TURN / 6});
            line(pen, {{0, 0}, {0, -size}}, WHITE, size * .18);
            stroke(pen, straight({{{-size * .3, -size * .85}, {0, -size * .55}, {size * .3, -size * .85}}}), WHITE, size * .14);
        }
    };
}

Drawing cog(Colour colour, double radius) {
    return [=](Pen pen) {
        // Under this rule the inner circle becomes a hole in the wheel. The usual winding rule is
        // set again afterwards, because the pen goes on to other drawings.
        cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
        Outline teeth;
        for (int i = 0; i < 32; ++i) {
            // Two corners out, two in: 32 corners make eight teeth.
            const double angle = (i + .5) * TURN / 32, r = radius * (i % 4 < 2 ? 1 : .76);
            teeth.push_back({r * std::cos(angle), r * std::sin(angle)});
        }
        cut(pen, together({polygon(teeth), ellipse(0, 0, radius * .34)}), colour, 1.8, radius * .15, .8);
        cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
    };
}

Drawing wing(Colour colour, double size) {
    return [=](Pen pen) {
        const Outline feathers =
            "0,6! 6,-22 30,-48 74,-58! 68,-44 58,-36! 66,-34 70,-36! 62,-20 48,-16! "
            "54,-12 60,-14! 48,2 34,2! 36,8 42,8! 26,18 8,16!";
        glow(pen, curve(feathers, 0, 0, size), 8 * size, .8, colour);
        cut(pen, curve(feathers, 0, 0, size), light(colour, .75), 2, 4, 1.2, {.ink = shade(colour, .3)});
        // The outline was scaled by `curve` itself; the folds are given in unscaled numbers and
        // need the pen scaled instead.
        Placed here(pen, {.scale = size});
        folds(pen, "12,2 30,-22 58,-44/14,6 34,-8 54,-24/14,10 28,4 42,-2", shade(colour, .15), 1.6, .7);
    };
}

Drawing skull(Colour colour, double size) {
    return [=](Pen pen) {
        Placed here(pen, {.scale = size / 10});
        fill(pen, ellipse(0, 0, 15),
             radial(0, 0, 15, {{0, light(colour, .6), .5}, {.8, colour, .45}, {1, light(colour, .5), .9}}));
        cut(pen, curve("0,-9 7,-6 8,1 5,4! 5,8! -5,8! -5,4! -8,1 -7,-6"), light(colour, .7), 1.4, 1.5, 0);
        for (double x : {-3.2, 3.2})
            fill(pen, ellipse(x, -.5, 2.1, 2.5), INK);
        fill(pen, ellipse(-6, -8, 2.4, 1.8), WHITE, .9);
    };
}

Drawing arrowHead(Colour colour) {
    return [=](Pen pen) {
        const Shape shape = curve("-11,-24! 11,-24! 11,-6! 22,-6! 0,18! -22,-6! -11,-6!");
        glow(pen, shape, 7, .9, light(colour, .3));
        cut(pen, shape, colour, 2.6, 4, 1.6);
    };
}

Drawing shot(Colour feathers) {
    return [=](Pen pen) {
        // The dark line is broader by 1.3 on each side and remains as the outline of the shaft.
        line(pen, {{-50, 0}, {-6, 0}}, INK, 5);
        line(pen, {{-50, 0}, {-6, 0}}, "#e3b16a", 2.4);
        cut(pen, polygon("-10,-6.5 8,0 -10,6.5 -6,0"), BLADE, 1.9, 1.5, .7);
        cut(pen, polygon("-46,0 -52,-6.5 -62,-6.5 -57,0 -62,6.5 -52,6.5"), feathers, 1.8, 1.4, .6);
    };
}

Drawing letters(const std::string& words, double size, const Stops& colour, Colour rim) {
    return [=](Pen pen) {
        // Written twice on the same spot: the second pass, with a rim a third as wide and no
        // shadow, leaves the dark rim visible around a thin bright one.
        text(pen, words, 0, 0, size, {.colour = colour, .font = SERIF, .rim = rim, .rimWidth = size * .24});
        text(pen, words, 0, 0, size,
             {.colour = colour, .font = SERIF, .rim = "#fffce0", .rimWidth = size * .08, .rimShadow = false});
    };
}

Drawing grown(Drawing draw, double scale, double turn) {
    return [=](Pen pen) {
        // Must come before the call, as it changes the pen that `draw` uses. The turn is in
        // radians, unlike that of an Act.
        Placed here(pen, {.scale = scale, .turn = turn});
        draw(pen);
    };
}

Drawing both(Drawing lower, Drawing upper) {
    return [=](Pen pen) {
        lower(pen);
        upper(pen);
    };
}
