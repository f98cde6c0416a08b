#include "game/tables/Story.h"
#include <algorithm>
#include "engine/core/Clock.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/TaskDataMgr.h"

namespace {
using Places = std::map<int, std::vector<Ref<StoryConfigData>>>;
struct Stories : Object {
    std::map<int, std::vector<Ref<StoryData>>> lines;
    Places stages, tasks;
};
Stories& stories() { return instance<Stories>(); }

Ref<StoryConfigData> find(const Places& places, int id, int pos) {
    if (auto at = places.find(id); at != places.end())
        for (auto& place : at->second)
            if (place->pos == pos) return place;
    return nullptr;
}
Ref<HeroData> speakerOf(const StoryData& line) {
    if (line.target == StoryData::nobody) return nullptr;
    if (line.target == StoryData::bestHero) return instance<HeroDataMgr>().getMaxLevelHero();
    return MonsterData::monster().getValue(line.target);
}
}  // namespace

void StoryData::init(const Rows& rows) {
    stories().lines.clear();
    for (auto& line : readRows<StoryData>(rows))
        stories().lines[line->index].push_back(line);
}
const std::vector<Ref<StoryData>>& StoryData::dic(int story) { return stories().lines[story]; }

void StoryConfigData::init(const Rows& rows) {
    stories().stages.clear();
    stories().tasks.clear();
    for (auto& place : readRows<StoryConfigData>(rows)) {
        if (place->tollgateId > 0) stories().stages[place->tollgateId].push_back(place);
        if (place->taskId > 0) stories().tasks[place->taskId].push_back(place);
    }
}
Ref<StoryConfigData> StoryConfigData::getStoryById(int id, int pos) { return find(stories().stages, id, pos); }
Ref<StoryConfigData> StoryConfigData::getStoryByTaskId(int id, int pos) { return find(stories().tasks, id, pos); }
Ref<StoryConfigData> StoryConfigData::getStory(int id, int pos) {
    auto task = instance<TaskDataMgr>().taskDataByTollgateId(id);
    auto story = task ? getStoryByTaskId(task->TaskId, pos) : nullptr;
    return story ? story : getStoryById(id, pos);
}
std::vector<std::string> StoryConfigData::getAllHalfPhoto(int id) {
    std::vector<std::string> photos;
    for (int moment : {StoryMoment::beforeBattle, StoryMoment::afterVictory, StoryMoment::afterDefeat}) {
        auto story = getStory(id, moment);
        if (!story) continue;
        for (auto& line : StoryData::dic(story->id)) {
            auto speaker = speakerOf(*line);
            if (!speaker) continue;
            if (line->target == StoryData::bestHero) line->target_photo = speaker->type;
            auto look = RoleShow::hash().getValue(speaker->show);
            if (look && !std::ranges::count(photos, look->half_photo)) photos.push_back(look->half_photo);
        }
    }
    return photos;
}

std::vector<Ref<FightDlgData>> FightDlgData::Grouping(int level) {
    return hash().where([&](auto& row) { return row.level == level; });
}
Ref<BattleWordVO> BattleWordVO::getRandom(int hero) {
    auto all = hash().where([&](auto& row) { return row.type == hero; });
    return all.empty() ? nullptr : all[size_t(double(all.size()) * randomReal())];
}
