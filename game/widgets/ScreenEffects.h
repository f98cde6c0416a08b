#pragma once
#include "game/framework/SpriterClip.h"

inline constexpr const char* selectionGlow = "effect_012";  // runs round the frame of goods or of a hero

// Plays once over the middle of a control, on top of `owner`, tells `then` and is gone. It ends with its owner, silently.
// At a point instead: `animations().createSecneEffect`.
Ref<SpriterClip> playEffectOver(const DisplayObject& control, Sprite& owner, std::string_view effect, Callback<> then = {});

// Plays round its origin for as long as it lives, like the glow of what is selected.
Ref<SpriterClip> loopingEffect(std::string_view effect);
