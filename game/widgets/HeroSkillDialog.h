#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/SkillRow.h"

class heroSkillBase : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").size(102, 391).untouchable());
    CONTROL(middle, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(94, 0).size(373, 391).untouchable());
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(561, 0).size(102, 391).mirrored().untouchable());
    CONTROL(portraitBase, image("ui_atlas_bottom").at(79, 55).size(108, 112).untouchable());
    CONTROL(heroIcon, image("photo_504").at(82, 61).size(100, 100).untouchable());
    // A tap on a text does not reach the background, which would close the card.
    CONTROL(text_heroName, label(24, 0xFFFFCC).at(60, 178).size(148, 31).fit().touchable());
    CONTROL(text_expert, label(24, 0xFFFFCC).at(25, 229).size(120, 31).left().fit().touchable());
    CONTROL(text_expertValue, label(24, 0xFFFFCC).at(135, 229).size(104, 31).left().fit().touchable());
    CONTROL(text_HabitWeapon, label(24, 0xFFFFCC).at(25, 271).size(122, 31).left().fit().touchable());
    CONTROL(text_HabitWeaponValue, label(24, 0xFFFFCC).at(135, 271).size(104, 31).left().fit().touchable());
    CONTROL(text_heroPresent, label(24, 0xCCFF00).at(315, 34).size(148, 31).fit().touchable());
    CONTROL(text_heroInfo, label(21, 0xFFFFCC).at(240, 75).size(307, 143).left().top().fit().touchable());
    CONTROL(text_heroSkill, label(24, 0x00FF33).at(318, 224).size(148, 31).fit().touchable());
    CONTROL(skills, make<SkillRow>(SkillRow::Places{{365}, {310, 410}, {270, 365, 465}}, SkillIcon::Side::left).at(0, 269));
};

// A hero's card; its parameter is the hero. A skill is described for as long as a finger rests on it.
class HeroSkillDialog : public heroSkillBase {
public:
    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;
    void close() override;

protected:
    void init() override;
};
