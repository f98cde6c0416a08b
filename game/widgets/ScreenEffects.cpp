/*
 * Starts effects by name: one plays over the middle of a control, measured in the owner's
 * coordinates because the clip is placed there, the other loops.
 */
#include "game/widgets/ScreenEffects.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"

Ref<SpriterClip> playEffectOver(const DisplayObject& control, Sprite& owner, std::string_view effect, Callback<> then) {
    auto box = control.bounds(&owner);
    return animations().createSecneEffect(effect, box.x + box.w / 2, box.y + box.h / 2, owner, nullptr, std::move(then));
}

Ref<SpriterClip> loopingEffect(std::string_view effect) {
    auto clip = animations().create(effect, assetMgr());
    clip->playLooping(effect);
    return clip;
}
