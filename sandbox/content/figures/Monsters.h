#pragma once
#include "sandbox/content/figures/Puppet.h"

// Monsters of six to eight big pieces that are no people, by their type in the tables.
extern const std::map<int, Puppet> MONSTERS;
