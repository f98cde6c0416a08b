/*
 * Fills the hero card: init() sets the fixed captions, and open() puts in the texts, portrait and
 * skills of the hero it gets as parameter. Opening sends STOP_CITY_ANIMATABLE and closing sends
 * PLAY_CITY_ANIMATABLE, so each open() needs its close(). The card is centred last, when its
 * content is in place.
 */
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
    portraitFrame->setTexture(HeroLook::frame(hero->quality));
    // The frame and the job icon have no size in the layout, so they get one here; the frame takes
    // the portrait's, to fit round it.
    portraitFrame->setSize(heroIcon->width(), heroIcon->height());
    jobIcon->setTexture(HeroLook::jobIcon(hero->job));
    jobIcon->setSize(48, 48);
    text_heroName->setText(hero->name);
    text_heroInfo->setText(hero->des);
    text_expertValue->setText(HeroLook::jobName(hero->job));
    text_HabitWeaponValue->setText(HeroLook::weaponName(hero->weapon));
    skills->setHero(*hero);
    setToCenter();
}
void HeroSkillDialog::close() {
    heroSkillBase::close();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}
