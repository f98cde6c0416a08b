/*
 * Shows the skills of a hero as icons and describes one while a finger rests on it. setHero()
 * hands out the skills and then spreads the icons that got one. The touch handler of an icon opens
 * the description when the touch begins and closes it when it ends; other phases change nothing.
 */
#include "game/widgets/SkillRow.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/DialogMgr.h"
#include "game/widgets/SkillDesDialog.h"

void SkillIcon::construct() {
    Sprite::construct();
    pressable = true;
    listen(Event::touch, {this, &SkillIcon::touched});
}

void SkillIcon::setSkill(Ref<SkillData> v) {
    skill = v;
    visible = bool(skill);
    if (skill) skillIcon->setTexture(getTexture(skill->skillIcon));
}

void SkillIcon::touched(Ref<Touch> touch) {
    if (touch->phase == Touch::began) describe(touch->at);
    if (touch->phase != Touch::ended) return;
    dialogs().closeDialog(Screen::skillDescription);
    doubleTaps().screenRestored();  // who saw it flash up holds his finger there next
}

void SkillIcon::describe(Point finger) {
    constexpr double leftOfFinger = 450;
    // The screen that holds the icon stays in view under the description.
    for (auto* holder = parent(); holder; holder = holder->parent()) {
        if (auto* dialog = dynamic_cast<Dialog*>(holder)) dialog->isVisible = true;
    }
    // The description is 400 wide, so a shift of 450 leaves 50 between it and the finger. At scale
    // 1, a finger at 700 gets it from 250 to 650.
    if (side == Side::left) finger.x -= leftOfFinger * constants().dialogScale();
    dialogs().open<SkillDesDialog>(create<SkillDes>(skill, finger));
}

void SkillRow::setHero(const HeroData& hero) {
    skillIcon_1->setSkill(SkillData::getSkill(hero.skill1));
    skillIcon_2->setSkill(SkillData::getSkill(hero.skill2));
    skillIcon_3->setSkill(SkillData::getSkill(hero.skill3));

    std::vector shown{skillIcon_1, skillIcon_2, skillIcon_3};
    std::erase_if(shown, [](auto& icon) { return !icon->visible; });
    // The row of places is chosen by how many icons are visible. With {310, 410} for two, a hero
    // without a second skill has his first at 310 and his third at 410. With none visible the loop
    // does not run, so no place is looked up.
    for (size_t i = 0; i < shown.size(); ++i)
        shown[i]->setX(places.at(shown.size() - 1).at(i));
}
