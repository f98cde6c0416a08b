/*
 * Makes the clips of effects from the battle's assets and starts them at once; the effect's name
 * is also that of the animation.
 */
#include "game/features/battle/BattleClips.h"
#include "game/features/battle/BattleAssets.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/View.h"
#include "game/tables/Story.h"

Ref<SpriterClip> BattleClips::once(std::string_view effect) {
    auto clip = animations().create(effect, battleAssets(), true);
    clip->play(effect);
    return clip;
}
Ref<SpriterClip> BattleClips::looping(std::string_view effect) {
    auto clip = animations().create(effect, battleAssets());
    clip->playLooping(effect);
    return clip;
}
void BattleClips::playSoundOf(std::string_view effect) {
    // An effect without a row, or with an empty sound, stays silent.
    auto row = EffectSoundData::hash().getValue(effect);
    if (row && !row->sound.empty()) Clickable::playSound(row->sound);
}
