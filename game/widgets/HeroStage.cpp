#include "game/widgets/HeroStage.h"

namespace {

constexpr double stageStarScale = 0.8;

}  // namespace

void HeroStage::construct() {
    constexpr int mostStars = 5;
    constexpr unsigned unlit = 0x3C4490;  // turns gold into slate
    Sprite::construct();
    _heroAvatar->setScale(scene.figureScale);
    missingStars->updataStar(mostStars, stageStarScale);
    for (int star = 0; star < mostStars; ++star)
        dynamic_cast<Image&>(missingStars->at(star)).tint = unlit;
    setEmpty();
}

void HeroStage::updata(const Ref<HeroData>& hero, bool opensHisCard) {
    setOccupied(true);
    if (std::exchange(shown, hero) != hero) _heroAvatar->updateHero(hero, opensHisCard);
    _heroAvatar->updataWeapon();
    effectbg->setTexture(HeroLook::glowMiddle(hero->quality));
    txt_heroName->setText(hero->name);
    txt_heroName->setColour(HeroLook::colour(hero->quality));
    stars->updataStar(hero->foster, stageStarScale);
    badge->setHero(*hero);
}

void HeroStage::setEmpty() {
    setOccupied(false);
    txt_heroName->setText("");
}

void HeroStage::setOccupied(bool occupied) {
    _heroAvatar->visible = occupied;
    ribbon->visible = occupied;
    missingStars->visible = occupied;
    stars->visible = occupied;
    badge->visible = occupied;
}
