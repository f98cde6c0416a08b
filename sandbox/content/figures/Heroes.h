#pragma once
#include "sandbox/content/figures/Hero.h"

#include <map>

// Who is drawn, by the type in the tables: heroes from 30001, monsters of the same parts from 40100, the city's guard 100.
extern const std::map<int, Hero> HEROES;
