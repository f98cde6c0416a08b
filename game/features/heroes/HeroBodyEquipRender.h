#pragma once
#include "game/widgets/NewHeroBodyEquipRenderBase.h"

// An equipment slot in the hero hall. In a list, every tap on it raises UPDATE_BODYEQUIP_SELECTED with its item.
class HeroBodyEquipRender : public NewHeroBodyEquipRenderBase {
public:
    void setData(const Value& v) override;
    void setSelected(bool v) override;
};
