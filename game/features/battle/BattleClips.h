#pragma once
#include "game/framework/SpriterClip.h"

// The effects of blows, skills and buffs, from the battle's assets. Art that is missing shows as nothing, and still ends.
namespace BattleClips {
Ref<SpriterClip> once(std::string_view effect);  // disposes itself at its end
Ref<SpriterClip> looping(std::string_view effect);
void playSoundOf(std::string_view effect);  // if the tables give it one
}  // namespace BattleClips
