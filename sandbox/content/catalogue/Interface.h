#pragma once
#include "sandbox/content/files/Output.h"

// Writes the textures of the catalogue, the pictures of all goods and skills, and what the client has built in.
void makeInterface(const Output& output);
