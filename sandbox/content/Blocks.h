#pragma once
#include "sandbox/content/Paper.h"

std::string bigEndian(size_t value, int bytes);
// The picture as the client's compressed textures: blocks of 4 by 4 pixels, each with two colours and two alphas to choose
// between. Width and height are powers of two.
std::string blocksOf(const Picture& picture);
