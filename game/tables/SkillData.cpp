/*
 * Reads two facts out of the text of a skill by looking for words in it: at what life it wakes,
 * and how much life it adds from the start.
 */
#include "game/tables/SkillData.h"
#include <cstdlib>

static bool mentions(const std::string& text, const char* word) { return text.find(word) != text.npos; }

bool SkillData::wakes() const { return mentions(trigger, "die") || mentions(trigger, "wake"); }
int SkillData::wakesAt() const {
    if (mentions(trigger, "die")) return 100;
    auto numbers = numbersOf(trigger);
    return numbers.empty() ? 0 : numbers.front();
}

double SkillData::addedLife() const {
    if (!mentions(cmd, "add_hp") || !mentions(trigger, "init")) return 0;
    // Reading starts at the first digit, so "add_hp" followed by 0.2 gives 0.2, and a command
    // without digits gives 0.
    auto number = cmd.find_first_of("0123456789");
    return number == cmd.npos ? 0 : std::strtod(cmd.c_str() + number, nullptr);
}
