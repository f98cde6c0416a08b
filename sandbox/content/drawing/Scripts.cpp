/*
 * Swaps simplified letters for traditional ones by a table, and draws a picture a second time only
 * if that changes its words. Drawings pass their words through spelled, which notes any difference
 * in a flag kept for each thread; inBothScripts clears that flag, draws once and then reads it.
 */
#include "sandbox/content/drawing/Scripts.h"

#include <fstream>
#include <map>
#include <stdexcept>

namespace {

constexpr size_t LETTER = 3;  // bytes of a Chinese letter

thread_local bool drawsTraditional = false;
thread_local bool metDifferentWords = false;

// The client's own table: the letters below "jt.txt" become those at the same places below "ft.txt".
std::map<std::string, std::string> readTraditionalLetters() {
    std::ifstream file(SANDBOX_FOLDER "texts/jf_map_data.txt");
    std::map<std::string, std::string> sections, letters;
    std::string section;
    for (std::string line; file >> line;) {
        if (line.ends_with(".txt"))
            section = line;
        else
            sections[section] += line;
    }
    const std::string &from = sections["jt.txt"], &to = sections["ft.txt"];
    if (from.empty() || from.size() != to.size()) throw std::runtime_error("jf_map_data.txt: the two scripts do not match");
    for (size_t at = 0; at < from.size(); at += LETTER)
        letters.emplace(from.substr(at, LETTER), to.substr(at, LETTER));
    return letters;
}

}  // namespace

std::string spelled(const std::string& words) {
    static const auto letters = readTraditionalLetters();
    std::string traditional = words;
    // Goes byte by byte, since words may mix letters of different lengths. In UTF-8 no letter
    // begins inside another, so a match is a whole letter.
    for (size_t at = 0; at < words.size(); ++at) {
        if (auto found = letters.find(words.substr(at, LETTER)); found != letters.end())
            traditional.replace(at, LETTER, found->second);
    }
    // Noted in the simplified round too, as that one decides whether a second follows.
    metDifferentWords |= traditional != words;
    return drawsTraditional ? traditional : words;
}

InBothScripts inBothScripts(const std::function<Picture()>& draw) {
    metDifferentWords = false;
    InBothScripts pictures{draw(), {}};
    if (!metDifferentWords) return pictures;
    drawsTraditional = true;
    pictures.traditional = draw();
    drawsTraditional = false;
    return pictures;
}
