#pragma once
#include "sandbox/content/figures/Hero.h"
#include "sandbox/content/figures/Puppet.h"

// Heroes and their like: fourteen pieces, 171 high without crest or hat. The far side is the one away from the viewer; its arm
// leads and holds the weapon.
Puppet figure(const Hero& hero);
Drawing inHand(const Weapon& weapon, double size = 1.22);
// All weapons fill the same frame, so that one can take another's place in the hand.
constexpr Frame WEAPON_FRAME = {64, 178, 110, 280};
constexpr double BATTLE_SIZE = .66;  // in the client's space, where a figure is 113 high
