#pragma once
#include "sandbox/content/drawing/Paper.h"

// The picture as the client's compressed textures: blocks of 4 by 4 pixels, each with two colours and two alphas to choose
// between. Width and height are powers of two.
std::string blocksOf(const Picture& picture);
