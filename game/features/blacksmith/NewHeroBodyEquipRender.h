#pragma once
#include "game/widgets/NewHeroBodyEquipRenderBase.h"

// A tile of the blacksmith's slot row. When it becomes selected it takes the row's one glow and tells the bus of its item.
class NewHeroBodyEquipRender : public NewHeroBodyEquipRenderBase {
public:
    explicit NewHeroBodyEquipRender(Ref<SpriterClip> glow) : selectedAnimation(std::move(glow)) {}
    void setData(const Value& item) override;
    void setSelected(bool selected) override;

private:
    Ref<SpriterClip> selectedAnimation;
};
