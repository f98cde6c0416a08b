#pragma once
#include "engine/controls/Layout.h"
#include "engine/display/Stage.h"
#include "game/tables/HeroData.h"
#include "game/tables/SkillData.h"

// The picture of a skill, 80 by 80. The skill is described for as long as a finger rests on it.
class SkillIcon : public Sprite {
public:
    CONTROL(skillIcon, image("icon_skill_1").size(80, 80));
    CONTROL(frame, image("ui_hero_icon_kuang").at(-2, -2));

    enum class Side { left, right };  // of the finger: where the description stands
    explicit SkillIcon(Side side) : side(side) {}
    void setSkill(Ref<SkillData> v);  // none hides the icon

protected:
    void construct() override;

private:
    void touched(Ref<Touch> touch);
    void describe(Point finger);
    Side side;
    Ref<SkillData> skill;
};

// The skills of a hero side by side, without gaps for those he lacks.
//
//     CONTROL(skills, make<SkillRow>(SkillRow::Places{{365}, {310, 410}, {270, 365, 465}}, SkillIcon::Side::left).at(0, 269));
class SkillRow : public Sprite {
public:
    using Places = std::vector<std::vector<double>>;  // the icons' left edges when there is one, when two, when three
    SkillRow(Places places, SkillIcon::Side side) : places(std::move(places)), side(side) {}
    void setHero(const HeroData& hero);

private:
    Places places;
    SkillIcon::Side side;

public:
    CONTROL(skillIcon_1, make<SkillIcon>(side).hidden());
    CONTROL(skillIcon_2, make<SkillIcon>(side).hidden());
    CONTROL(skillIcon_3, make<SkillIcon>(side).hidden());
};
