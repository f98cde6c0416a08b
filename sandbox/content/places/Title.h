#pragma once
#include "sandbox/content/drawing/Paper.h"

// The picture behind the login: heroes at the edge of their land at sunrise. As wide as the widest screen.
constexpr int TITLE_WIDTH = 1400, TITLE_HEIGHT = 640;
void drawTitle(Pen pen);
