/*
 * Draws heroes and monsters as square portraits or cut off at a chosen height. The sitter()
 * functions wrap either kind in one drawing, so portrait() needs no knowledge of which it gets;
 * the hero or puppet is captured by value and may go away afterwards.
 */
#include "sandbox/content/figures/Portraits.h"

#include "sandbox/content/figures/Heads.h"

namespace {

const Outline CHEST = "-10,24! 14,24! 30,32 46,42 56,64! 54,90! -52,90! -50,62 -40,42 -26,32";
const Outline COLLAR = "-12,30! 4,36 18,30! 26,38 12,50 3,70! -6,50 -20,38";
const Outline SHOULDER = "20,42! 28,32 44,32 58,44 62,62! 48,58 34,58 22,62!", SHOULDER_FOLD = "25,52 40,49 57,54";

void bust(Pen pen, const Hero& hero) {
    behindHead(pen, hero);
    cut(pen, curve(CHEST), hero.cloth, 2.6, 5, 1.5);
    cut(pen, curve(COLLAR), shade(hero.cloth, .35), 2, 0, 0);
    for (auto [x, mirror] : {std::pair(0, false), {2, true}}) {
        cut(pen, curve(SHOULDER, x, 0, 1, mirror), hero.shoulders, 2.4, 4, 1.5);
        Placed side(pen, {.x = double(x), .mirror = mirror});
        line(pen, SHOULDER_FOLD, shade(hero.shoulders, .35), 1.6);
    }
    head(pen, hero);
}

}  // namespace

Sitter sitter(const Hero& hero) {
    return {[=](Pen pen) { bust(pen, hero); }, hero.ground};
}

Sitter sitter(const Puppet& monster) {
    return {[=](Pen pen) {
                Placed face(pen, {-monster.faceX, -monster.faceY});
                draw(pen, monster, "idle", false);
            },
            monster.ground};
}

void portrait(Pen pen, const Sitter& sitter, double size, double radius) {
    const Colour ground = sitter.ground;
    Clipped inside(pen, box(0, 0, size, size, radius));
    // From here on the square is 89 units wide whatever its size; the clip above is still in the
    // caller's units.
    cairo_scale(pen, size / 89, size / 89);
    flood(pen, radial(38, 36, 78, {light(ground, .7), light(ground, .14), shade(ground, .36)}));
    fan(pen, 44, 40, 130, {12, .26, .1}, light(ground, .8), .13);
    Placed here(pen, {43, 51, .86});
    soft(pen, sitter.bust, 3.5, 2.5, 3, .5, "#16051e");
    sitter.bust(pen);
}

// Dividing by puppet.size cancels the scaling inside draw(), so scale alone sets the result. The
// feet land at cut * scale below 0, and the clip removes all that is lower than 0.
void halfLength(Pen pen, const Puppet& puppet, double scale, double cut) {
    Placed here(pen, {.scale = scale / puppet.size});
    Clipped above(pen, box(-400, -400, 800, 400));
    Placed feet(pen, {0, cut * puppet.size});
    draw(pen, puppet, "idle", false);
}
