#pragma once
#include "sandbox/content/figures/Hero.h"
#include "sandbox/content/figures/Puppet.h"

// Pictures of heads and half-length pictures.

// What is shown: a head and shoulders, the centre of the face at 0, 0.
struct Sitter {
    Drawing bust;
    Colour ground;
};
Sitter sitter(const Hero& hero);
Sitter sitter(const Puppet& monster);

// Square picture before paper rays, filling 0, 0 to size, size.
void portrait(Pen pen, const Sitter& sitter, double size, double radius);
// What stands out `cut` above the ground, its lower edge on 0, 0.
void halfLength(Pen pen, const Puppet& puppet, double scale, double cut);
