/*
 * Finds the story for each moment around a stage's battle and gathers the portraits of those who
 * speak in it. `getAllHalfPhoto` goes through the moments with `getStory`, and `speakerOf` turns
 * the target of each line into a hero or a monster, or null when there is none to show.
 */
#include "game/player/StageStories.h"
#include <algorithm>
#include "game/player/HeroDataMgr.h"
#include "game/player/TaskDataMgr.h"

static Ref<HeroData> speakerOf(const StoryData& line) {
    if (line.target == StoryData::nobody) return nullptr;
    if (line.target == StoryData::bestHero) return instance<HeroDataMgr>().getMaxLevelHero();
    return MonsterData::monster().getValue(line.target);
}

Ref<StoryConfigData> StageStories::getStory(int id, int pos) {
    // The task's story is looked up by moment too, so a task without one for `pos` falls back on
    // the stage's.
    auto task = instance<TaskDataMgr>().taskDataByTollgateId(id);
    auto story = task ? StoryConfigData::getStoryByTaskId(task->TaskId, pos) : nullptr;
    return story ? story : StoryConfigData::getStoryById(id, pos);
}
std::vector<std::string> StageStories::getAllHalfPhoto(int id) {
    std::vector<std::string> photos;
    for (int moment : {StoryMoment::beforeBattle, StoryMoment::afterVictory, StoryMoment::afterDefeat}) {
        auto story = getStory(id, moment);
        if (!story) continue;
        for (auto& line : StoryData::dic(story->id)) {
            auto speaker = speakerOf(*line);
            if (!speaker) continue;
            // The highest hero can change as the player goes on, so the line keeps the type found
            // at this call.
            if (line->target == StoryData::bestHero) line->target_photo = speaker->type;
            auto look = RoleShow::hash().getValue(speaker->show);
            if (look && !std::ranges::count(photos, look->half_photo)) photos.push_back(look->half_photo);
        }
    }
    return photos;
}
