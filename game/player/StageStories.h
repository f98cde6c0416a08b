#pragma once
#include "game/tables/Story.h"

// What is told to this player around the battle of a stage.
namespace StageStories {
Ref<StoryConfigData> getStory(int id, int pos);  // that of his task there, else the stage's own; `pos` is a `StoryMoment`

// The portraits that the stories of a stage need. It also sets `target_photo` of their lines.
std::vector<std::string> getAllHalfPhoto(int id);
}  // namespace StageStories
