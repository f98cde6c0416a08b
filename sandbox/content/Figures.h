#pragma once
#include "sandbox/content/Hero.h"
#include "sandbox/content/Puppet.h"

// Heroes and their like: fourteen pieces, 171 high without crest or hat. The far side is the one away from the viewer; its arm
// leads and holds the weapon.
Puppet figure(const Hero& hero);
constexpr double BATTLE_SIZE = .66;         // in the client's space, where a figure is 113 high
