#pragma once
#include "sandbox/content/drawing/Paper.h"
#include "sandbox/content/files/Output.h"

#include <map>

// A clip as the client plays it: pieces of paper that move, turn, grow and fade.

struct Key {                        // one piece at one moment
    int time = 0;                   // in milliseconds
    double x = 0, y = 0, turn = 0;  // degrees, clockwise
    double scaleX = 1, scaleY = 1, alpha = 1;
    std::string piece = {};  // the same as before if empty
};
using Track = std::vector<Key>;

struct Motion {
    std::string name;
    int length;
    bool loops;
    std::vector<Track> tracks = {};  // back to front
};

// The size of a piece's picture in pixels; x, y is its pivot.
struct Frame {
    int x, y, width, height;
};

struct Piece {
    Drawing draw;           // round its pivot
    std::string like = {};  // shown in turn with this piece, so both fill the same frame
    Frame frame = {};       // as small as can be if not given
};

struct Film {
    std::string name;
    std::map<std::string, Piece> pieces = {};
    std::vector<Motion> motions = {};
    double detail = 1;  // pixels a unit
    int reach = 200;    // farthest that a piece is drawn from its pivot
};

// Writes folder/name.png, .xml (the places of the pieces) and .scml (their motions), or .axs with the motions ready-made.
void write(const Output& out, const std::string& folder, const Film& film, bool ready = false);
// The pack of a film that the client carries in itself, for what it shows before it has loaded anything.
std::string packOf(const Film& film);

Picture drawn(const Drawing& draw, const Frame& frame, double detail);
