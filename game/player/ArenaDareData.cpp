/*
 * Works out which rows of rivals are beaten, how points become levels, and when a fight, a new
 * connection or a new day makes part of the arena state too old.
 */
#include "game/player/ArenaDareData.h"
#include <algorithm>
#include <ctime>
#include "engine/core/Clock.h"
#include "game/framework/EventType.h"
#include "game/framework/Services.h"
#include "game/tables/Arena.h"
#include "game/tables/ConfigData.h"

void ArenaDareData::construct() {
    services().accountLeft.add({this, [] { countdown::remove(key); }});
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, &ArenaDareData::outdate});
}

bool ArenaDareData::isBeaten(int row) const {
    if (int(rivalList.size()) < row * rivalsInARow) return false;
    // Rows count from 1: row 2 covers the indices 4 to 7 and needs at least 8 rivals.
    auto first = rivalList.begin() + (row - 1) * rivalsInARow;
    return std::all_of(first, first + rivalsInARow, [](auto& rival) { return rival->beat != 0; });
}

void ArenaDareData::RestRivalList() {
    if (pos >= 1 && pos <= int(rivalList.size())) rivalList[size_t(pos - 1)]->beat = 1;
}

int ArenaDareData::refreshPrice() const { return configData().coolDownPrice(time()); }

// One reward is worth one level at most.
void ArenaDareData::score(int points) {
    point = int(std::clamp<std::int64_t>(std::int64_t(point) + points, INT32_MIN, INT32_MAX));
    auto current = ArenaLevel::hash().getValue(level);
    if (current && point >= current->integral && ArenaLevel::hash().containsKey(level + 1)) {
        // The surplus is kept: 240 points against a need of 100 leave 140, even if the next level
        // asks for less.
        point -= current->integral;
        ++level;
    }
    onUpdate.raise();
}

void ArenaDareData::fought() {
    if (type == ArenaFight::challenge) number = std::max(0, number - 1);  // the win screen offers the next one by it
    outdate();
}

void ArenaDareData::followCalendar() {
    std::time_t now = unixSeconds();
    std::tm local{};
    localtime_r(&now, &local);
    // Stores today while comparing it with the day noted last; the first call finds -1 and so goes
    // on to the reset.
    if (std::exchange(day, local.tm_yday) == local.tm_yday) return;
    isOpen = false;
}
