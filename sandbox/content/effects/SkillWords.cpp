/*
 * Builds one short clip for each row of a table of words and colours: the letters pop up and
 * twelve sparks fly out at the same height. The clip's name also serves as the name of its only
 * motion.
 */
#include "sandbox/content/effects/Effects.h"
#include "sandbox/content/effects/Lights.h"

std::vector<Film> skillWords() {
    struct Word {
        const char *clip, *words;
        Colour colour;
    };
    // clang-format off
    const Word all[]{
        {"word_921", "逐日之箭", "#ffc21f"},
        {"word_922", "天崩地裂", "#f08a2a"},
        {"word_923", "王者之盾", "#ffd23a"},
        {"word_924", "陨石坠落", "#ff5a2a"},
        {"word_925", "绝对零度", "#6fd8ff"},
        {"word_926", "影杀",     "#b87cff"},
        {"word_927", "不屈之怒", "#ff4a4a"},
        {"word_935", "圣光普照", "#ffe070"},
    };
    // clang-format on
    std::vector<Film> films;
    for (const auto& [clip, words, colour] : all) {
        // The letters stay until 1290, just inside the clip's 1300.
        Act cry{.draw = letters(words, 76, {"#fffbe0", light(colour, .3), colour}), .way = Way::pop, .to = 1290, .y = WORD_Y};
        Act sparks{.draw = spark(colour, 15), .way = Way::fly, .from = 120, .y = WORD_Y, .count = 12, .reach = 280};
        films.push_back(film(clip, {{clip, 1300, false, {cry, sparks}}}));
    }
    return films;
}
