/*
 * Draws one equipment slot. Whether the item has a picture decides between the worn look and that
 * of a free slot, which has the sign of its sort and a pale frame.
 */
#include "game/widgets/NewHeroBodyEquipRenderBase.h"
#include "game/widgets/Res.h"

void NewHeroBodyEquipRenderBase::showSlot(const WidgetData& item) {
    constexpr double freeFrameAlpha = 0.3;
    bool hasIcon = !item.picture.empty();
    ico_equip->visible = hasIcon;
    tag_equip->visible = !hasIcon;
    if (hasIcon) {
        ico_equip->setTexture(getTexture(item.picture));
    } else {
        // A sort below 1 uses the sign of 1.
        tag_equip->setTexture(getTexture(fmt::format("ui_yingxiongshengdian_wuqikuangbiaozhi{}", std::max(item.sort, 1))));
    }
    ground->setTexture(Res::getQualityGroundTexture(item.quality));
    tag_bg->setUpState(Res::getQualityToolTexture(item.quality));
    tag_bg->setAlpha(hasIcon ? 1 : freeFrameAlpha);
    txt_level->setText(item.level > 0 ? fmt::format("+ {}", item.level) : "");
    tag_add->visible = item.hasBestEquip;
}

void NewHeroBodyEquipRenderBase::takeGlow(const Ref<SpriterClip>& glow) {
    glow->setPlace(tag_bg->width() / 2, tag_bg->height() / 2);
    // Beneath the level, so that the glow does not cover the number.
    addUnder(glow, *txt_level);
}
