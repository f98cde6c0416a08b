#pragma once
class Output;

// Composes and writes all music and effects as MP3 files.
void makeSounds(const Output& output);
