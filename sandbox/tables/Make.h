#pragma once
class Output;

// Writes the game-data pack and the texts, loaded and embedded.
void makeTables(const Output& output);
