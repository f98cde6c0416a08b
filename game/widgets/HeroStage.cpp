/*
 * Fills a framed scene with one hero and clears it again. construct() starts it empty; updata()
 * shows the figure and everything that goes with it, and setEmpty() hides all but the scene and
 * the glow of the last quality.
 */
#include "game/widgets/HeroStage.h"

Made<Image> HeroStage::glowStrip(const Scene& scene) {
    constexpr double height = 84;
    return make<Image>().size(scene.w - 2 * rim, height).untouchable();
}

void HeroStage::construct() {
    Sprite::construct();
    _heroAvatar->setScale(scene.figureScale);
    setEmpty();
}

void HeroStage::updata(const Ref<HeroData>& hero, bool opensHisCard) {
    constexpr double starScale = 0.8;
    setOccupied(true);
    // Only a different hero object rebuilds the figure; weapon, glow, name and stars are refreshed
    // on every call.
    if (std::exchange(shown, hero) != hero) _heroAvatar->updateHero(hero, opensHisCard);
    _heroAvatar->updataWeapon();
    showGlow(hero->quality);
    txt_heroName->setText(hero->name);
    txt_heroName->setColour(HeroLook::colour(hero->quality));
    stars->showOutOfFive(hero->foster, starScale);
    badge->setHero(*hero);
}

void HeroStage::showGlow(int quality) {
    effectbg_1->setTexture(HeroLook::glowStrip(quality));
    effectbg_2->setTexture(HeroLook::glowMiddle(quality));
    effectbg_3->setTexture(HeroLook::glowStrip(quality));
}

// `shown` is kept, so the same hero comes back without a new load.
void HeroStage::setEmpty() {
    setOccupied(false);
    txt_heroName->setText("");
}

void HeroStage::setOccupied(bool occupied) { setVisible({footShadow, _heroAvatar, ribbon, stars, badge}, occupied); }
