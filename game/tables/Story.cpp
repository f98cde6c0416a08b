/*
 * Sorts the lines of stories and the places where they are told into maps, so that they can be
 * fetched by story, stage or task. All three maps live in one shared `Stories`, which the two
 * `init` methods fill from their rows, each clearing its own part first.
 */
#include "game/tables/Story.h"
#include "engine/core/Clock.h"

namespace {
using Places = std::map<int, std::vector<Ref<StoryConfigData>>>;
struct Stories : Object {
    std::map<int, std::vector<Ref<StoryData>>> lines;
    Places stages, tasks;
};
Stories& stories() { return instance<Stories>(); }

// Gives the first place entered for this number and moment, or null when either is unknown.
Ref<StoryConfigData> find(const Places& places, int id, int pos) {
    if (auto at = places.find(id); at != places.end())
        for (auto& place : at->second)
            if (place->pos == pos) return place;
    return nullptr;
}
}  // namespace

void StoryData::init(const Rows& rows) {
    stories().lines.clear();
    for (auto& line : readRows<StoryData>(rows))
        stories().lines[line->index].push_back(line);
}
// An unknown story gets an empty list, which is entered in the map so that there is something to
// refer to. The reference holds until the next `init`.
const std::vector<Ref<StoryData>>& StoryData::dic(int story) { return stories().lines[story]; }

void StoryConfigData::init(const Rows& rows) {
    stories().stages.clear();
    stories().tasks.clear();
    for (auto& place : readRows<StoryConfigData>(rows)) {
        // A row that names both a stage and a task is found through either.
        if (place->tollgateId > 0) stories().stages[place->tollgateId].push_back(place);
        if (place->taskId > 0) stories().tasks[place->taskId].push_back(place);
    }
}
Ref<StoryConfigData> StoryConfigData::getStoryById(int id, int pos) { return find(stories().stages, id, pos); }
Ref<StoryConfigData> StoryConfigData::getStoryByTaskId(int id, int pos) { return find(stories().tasks, id, pos); }
std::vector<Ref<FightDlgData>> FightDlgData::Grouping(int level) {
    return hash().where([&](auto& row) { return row.level == level; });
}
Ref<BattleWordVO> BattleWordVO::getRandom(int hero) {
    auto all = hash().where([&](auto& row) { return row.type == hero; });
    // The fraction is cut off: with four rows and a draw of 0.6, 2.4 becomes index 2.
    return all.empty() ? nullptr : all[size_t(double(all.size()) * randomReal())];
}
