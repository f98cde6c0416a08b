#pragma once
#include "game/tables/SkillData.h"
#include "game/widgets/FramedDialog.h"

// The parameter of SkillDesDialog: what it describes, and where on the stage.
class SkillDes : public Object {
public:
    SkillDes(Ref<SkillData> data, Point point) : data(data), point(point) {}
    Ref<SkillData> data;
    Point point;
};

class SkillDesDialogBase : public FramedDialog {
public:
    SkillDesDialogBase() : FramedDialog(400, 457) {}
    CONTROL(ground, Kit::panel(400, 457).untouchable());
    CONTROL(skilName, label(34, Ink::highlight).at(72, 22).size(256, 52).bold().fit());
    CONTROL(well, Kit::well(352, 112).at(24, 84));
    CONTROL(icon, image("icon_skill_1").at(44, 100).size(80, 80).untouchable());
    CONTROL(iconFrame, image("ui_hero_icon_kuang").at(42, 98).untouchable());
    CONTROL(skillTypeTitle, label(20, Ink::label).at(144, 104).size(130, 36).bold().left().text(getLangue("heroSkill")));
    CONTROL(skillType, label(26, Ink::value).at(144, 138).size(215, 38).bold().left().fit());
    CONTROL(sheet, Kit::parchment(352, 221).at(24, 212));
    CONTROL(skillDesTitle, label(24, Ink::paperTitle).at(112, 222).size(175, 36).bold().text(getLangue("skillInfo")));
    CONTROL(rule, quad(296, 1, Ink::paperRule).at(52, 262).untouchable());
    CONTROL(skillDes, label(22, Ink::paperText).at(43, 268).size(314, 152).fit());
};

// Describes a skill beside the finger that rests on its icon; see SkillRow. Its parameter is a SkillDes.
class SkillDesDialog : public SkillDesDialogBase {
public:
    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;

protected:
    void init() override { clickBackroundClose(0.1); }  // only a glance, while a finger rests

private:
    void creatUI(const SkillData& skill);
};
