#pragma once
#include "sandbox/content/files/Film.h"

// How effects move: each drawing does one thing for a while, alone or several times at once.

enum class Way {
    still,    // comes and goes softly
    pop,      // jumps out, a little too large at first; leaves at the end unless the show ends first
    grow,     // from nothing to its size, fading
    fly,      // outwards in all directions as far as `reach`, the first towards `turn`
    rise,     // upwards by `reach`, one after another, `spread` to either side
    fall,     // downwards onto its place, likewise
    spin,     // round itself by `turn`
    pulse,    // grows and shrinks a little
    breathe,  // stretches upwards a little
    swing,    // like a blade, through `turn`
    orbit,    // round its place at a distance of `reach`, seen from above
    slide,    // comes to its place from `reach` away, heading for `turn` like an arrow
    enter,    // the same upright, quickly, and stays there
    widen,    // from nothing to its full width
    bob       // to and fro by `reach`, towards `turn`
};

struct Act {
    Drawing draw;
    Way way = Way::still;
    int from = 0, to = 0;  // milliseconds; to the end if `to` is 0
    double x = 0, y = 0, size = 1;
    int count = 1;
    double reach = 0, spread = 0, turn = 0;  // turns are in degrees, clockwise, 0 is to the right
    bool solid = false;                      // there from the first moment to the last, without fading
};

struct Show {
    std::string name;
    int length;
    bool loops;
    std::vector<Act> acts;  // back to front
};

Film film(const std::string& name, const std::vector<Show>& shows);
