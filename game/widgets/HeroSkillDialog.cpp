#include "game/widgets/HeroSkillDialog.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

CLASS(HeroSkillDialog)

void HeroSkillDialog::init() {
    clickBackroundClose();
    text_expert->setText(getLangue("Expert_Location"));
    text_HabitWeapon->setText(getLangue("Usual_Weapons"));
    text_heroPresent->setText(getLangue("Hero_Introduction"));
    text_heroSkill->setText(getLangue("heroSkill"));
}
void HeroSkillDialog::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    Dialog::open(container, parameter, std::move(okFun), std::move(cancelFun));
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    auto hero = parameter.as<Ref<HeroData>>();
    heroIcon->setTexture(Res::getHeroIcoPhoto(hero->show));
    text_heroName->setText(hero->name);
    text_heroInfo->setText(hero->des);
    text_expertValue->setText(HeroLook::jobName(hero->job));
    text_HabitWeaponValue->setText(HeroLook::weaponName(hero->weapon));
    showSkills(*hero);
    setToCenter();
}
void HeroSkillDialog::close() {
    heroSkillBase::close();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}

void HeroSkillDialog::showSkills(const HeroData& hero) {
    static constexpr double places[3][3] = {{365}, {310, 410}, {270, 365, 465}};
    const Ref<Button> buttons[] = {heroSkill_0, heroSkill_1, heroSkill_2};
    const Ref<SkillData> skills[] = {SkillData::getSkill(hero.skill1), SkillData::getSkill(hero.skill2),
                                     SkillData::getSkill(hero.skill3)};
    auto count = std::count_if(std::begin(skills), std::end(skills), [](auto& skill) { return bool(skill); });
    for (int slot = 0, place = 0; slot < 3; ++slot) {
        auto& button = buttons[slot];
        auto skill = skills[slot];
        button->visible = bool(skill);
        if (!skill) continue;
        button->setX(places[count - 1][place++]);
        button->setUpState(getTexture(skill->skillIcon));
        button->listen(
            Event::touch,
            {this, [this, skill](Event& event) {
                 auto touch = event.data.as<Ref<Touch>>();
                 if (touch->phase == Touch::began) {
                     isVisible = true;  // stays while the description lies above it
                     dialogs().open(Screen::skillDescription, create<SkillDes>(skill, Point{touch->at.x - 450, touch->at.y}));
                 } else if (touch->phase == Touch::ended)
                     dialogs().closeDialog(Screen::skillDescription);
             }});
    }
}
