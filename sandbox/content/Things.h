#pragma once
#include "sandbox/content/Catalogue.h"

// The pictures that the tables name: goods, skills, avatars.
std::vector<Sheet> thingSheets();
