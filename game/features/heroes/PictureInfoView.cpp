/*
 * Fills the gallery card from the HeroData that comes as the dialog's parameter. show() copies
 * portrait, facts, stars and story into the controls, and gives each of the three skill ids to a
 * PictureSkill, which looks the skill up by itself.
 */
#include "game/features/heroes/PictureInfoView.h"
#include "game/tables/SkillData.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

CLASS(PictureInfoView)

void PictureSkill::setSkill(int id) {
    auto skill = SkillData::getSkill(id);
    // Set on both paths, so a place hidden for an unknown id comes back when a known one follows.
    visible = bool(skill);
    if (!skill) return;
    icon->setTexture(getTexture(skill->skillIcon));
    txt_skillName->setText(skill->name);
    txt_skill->setText(skill->desc);
}

void PictureInfoView::init() {
    enableTween = true;
    clickBackroundClose();
    setTouchState(*this, false);
}

void PictureInfoView::show() {
    constexpr double starScale = 0.9;
    auto hero = _parameter.as<Ref<HeroData>>();
    txt_name->setText(hero->name);
    ico_hero->setTexture(Res::getHeroIcoPhoto(hero->show));
    ico_frame->setTexture(HeroLook::frame(hero->quality));
    txt_pos->setText(HeroLook::jobName(hero->job));
    txt_weapon->setText(HeroLook::weaponName(hero->weapon));
    txt_born->setText(hero->get_type);
    stars->showOutOfFive(hero->get_hard, starScale);
    txt_des->setText(hero->des);
    skill1->setSkill(hero->skill1);
    skill2->setSkill(hero->skill2);
    skill3->setSkill(hero->skill3);
}
