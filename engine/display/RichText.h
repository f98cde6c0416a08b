#pragma once
#include "engine/display/TextField.h"

struct Face;

// A text with the places where its look changes.
struct RichText {
    // A look that holds up to the next run.
    struct Run {
        size_t start;
        TextFormat look;
    };
    std::string text;
    std::vector<Run> runs;  // the first begins at 0
    // FONT with COLOR, SIZE and FACE, B, and BR; other tags are dropped, their text stays. What is no tag is text.
    static RichText fromMarkup(std::string_view markup, const TextFormat& look);
    const TextFormat& lookAt(size_t byte) const;
};

// Its letters, each in its place.
struct LaidText {
    struct Letter {
        Face* face;
        unsigned glyph;
        Point at;
        double size;
        int line;
        size_t byte;
        unsigned colour;
    };
    struct Line {
        double left, top, width, height;
        size_t start, end;
    };
    std::vector<Letter> letters;  // `at`: on the base line, from the left top corner of the whole text
    std::vector<Line> lines;
    double width = 0, height = 0;
    // In lines of a width, or in one line for each line of the text when it is 0 or less.
    static LaidText of(const RichText& text, double width, double scale = 1);
};
