#pragma once
#include <string>
#include "engine/display/Sprite.h"

// What a player sees in a part of the screen, a line a text or picture with its place: two screens that look the same have
// equal lists. Figures and effects, which move by themselves, are left out, and a countdown is only told to be one.
std::string seenIn(DisplayObject& part);

// The lines that only one of the two lists has, with a minus for the first and a plus for the second.
std::string differences(const std::string& before, const std::string& after);
