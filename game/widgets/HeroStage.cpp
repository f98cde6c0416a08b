#include "game/widgets/HeroStage.h"

namespace {

constexpr double stageStarScale = 0.8;

// Pure blue and red are too dark to be read on the ribbon.
unsigned paler(unsigned colour) {
    unsigned pale = 0;
    for (int shift : {0, 8, 16}) {
        unsigned part = (colour >> shift) & 0xFF;
        pale |= (part + (0xFF - part) / 2) << shift;
    }
    return pale;
}

}  // namespace

void HeroStage::construct() {
    constexpr int mostStars = 5;
    constexpr ColourMatrix unlit = {0.2, 0, 0, 0, 10, 0.28, 0, 0, 0, 14, 0.4, 0, 0, 0, 26, 0, 0, 0, 1, 0};
    Sprite::construct();
    _heroAvatar->setScale(scene.figureScale);
    missingStars->updataStar(mostStars, stageStarScale);
    missingStars->filter = unlit;
    setEmpty();
}

void HeroStage::updata(const Ref<HeroData>& hero, bool opensHisCard) {
    setOccupied(true);
    if (std::exchange(shown, hero) != hero) _heroAvatar->updateHero(hero, opensHisCard);
    _heroAvatar->updataWeapon();
    effectbg->setTexture(HeroLook::glowMiddle(hero->quality));
    txt_heroName->setText(hero->name);
    txt_heroName->setColour(paler(HeroLook::colour(hero->quality)));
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
