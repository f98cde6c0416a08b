#pragma once
#include "sandbox/content/drawing/Paper.h"

// The pictures before the game. They are as wide as the widest screen.
constexpr int TITLE_WIDTH = 1400, TITLE_HEIGHT = 640;
void drawTitle(Pen pen);  // behind the login: heroes on the road to the keep, at sunrise
void drawNight(Pen pen);  // behind the loading bar: the same land, asleep under the stars
