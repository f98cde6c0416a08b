/*
 * Opens the description of a skill near a point on the stage. The texts are filled in before the
 * base class opens the dialog, and the place is set after that.
 */
#include "game/widgets/SkillDesDialog.h"

CLASS(SkillDesDialog)

void SkillDesDialog::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    constexpr double belowFinger = 100;
    auto wanted = parameter.as<Ref<SkillDes>>();
    creatUI(*wanted->data);
    Dialog::open(container, parameter, std::move(okFun), std::move(cancelFun));

    // Near an edge it moves in: a description that is half off the screen cannot be read.
    auto within = [](double place, double room) { return std::max(0.0, std::min(place, room)); };
    // The lower edge lands 100 design pixels below the point: at scale 1, a point at 600 and a
    // height of 457 give a top of 243. A dialog larger than the screen leaves negative room and is
    // put at 0.
    double top = wanted->point.y - height() + belowFinger * constants().scale;
    setX(within(wanted->point.x, constants().FullScreenWidth - width()));
    setY(within(top, constants().FullScreenHeight - height()));
}

void SkillDesDialog::creatUI(const SkillData& skill) {
    skilName->setText(skill.name);
    icon->setTexture(getTexture(skill.skillIcon));
    skillType->setText(skill.skillTypeName);
    skillDes->setText(skill.desc);
}
