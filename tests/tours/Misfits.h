#pragma once
#include "engine/display/Stage.h"

// What a player would find wrong with the screen as it stands, one sentence each: a button or text beyond its edge, a text that
// is cut off or has shrunk too far to be read, a placeholder that was never filled.
std::vector<std::string> misfitsOn(Stage& stage);
