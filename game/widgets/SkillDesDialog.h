#pragma once
#include "game/framework/Dialog.h"
#include "game/tables/SkillData.h"

// The parameter of SkillDesDialog: what it describes, and where on the stage.
class SkillDes : public Object {
public:
    SkillDes(Ref<SkillData> data, Point point) : data(data), point(point) {}
    Ref<SkillData> data;
    Point point;
};

class SkillDesDialogBase : public Dialog {
public:
    CONTROL(frame, image("ui_hero_skill_card").untouchable());
    CONTROL(skilName, label(34, 0xFFD76A).at(72, 24).size(256, 52).bold().fit());
    CONTROL(icon, image("icon_skill_1").at(48, 102).size(80, 80).untouchable());
    CONTROL(iconFrame, image("ui_hero_icon_kuang").at(46, 100).untouchable());
    CONTROL(skillTypeTitle, label(20, 0xB9CBE6).at(148, 106).size(130, 36).bold().left().text(getLangue("heroSkill")));
    CONTROL(skillType, label(26, 0xFFF3DC).at(148, 140).size(215, 38).bold().left().fit());
    CONTROL(skillDesTitle, label(24, 0x3D2C1C).at(112, 220).size(175, 36).bold().text(getLangue("skillInfo")));
    CONTROL(skillDes, label(22, 0x4A2F1C).at(43, 266).size(314, 152).fit());
};

// Describes a skill beside the finger that rests on its icon; see SkillRow. Its parameter is a SkillDes.
class SkillDesDialog : public SkillDesDialogBase {
public:
    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;

protected:
    void init() override { clickBackroundClose(); }

private:
    void creatUI(const SkillData& skill);
};
