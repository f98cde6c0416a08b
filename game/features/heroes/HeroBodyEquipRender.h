#pragma once
#include "game/widgets/NewHeroBodyEquipRenderBase.h"

// An equipment slot in the hero hall. In a list, every tap on it raises UPDATE_BODYEQUIP_SELECTED with its item, and it takes the
// list's one glow.
class HeroBodyEquipRender : public NewHeroBodyEquipRenderBase {
public:
    explicit HeroBodyEquipRender(Ref<SpriterClip> glow = nullptr) : selectedAnimation(std::move(glow)) {}
    void setData(const Value& v) override;
    void setSelected(bool v) override;

private:
    Ref<SpriterClip> selectedAnimation;
};
