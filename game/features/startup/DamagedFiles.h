#pragma once
#include <exception>

// Tells the player that the game cannot start for a file that cannot be read, with a button that ends it. Needs no file itself.
void alertDamagedFiles(const std::exception& cause);
