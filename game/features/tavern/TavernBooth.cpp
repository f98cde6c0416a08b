/*
 * Shows a hero or an empty place. `guest` follows what is shown, so a press opens the hero's card
 * only while somebody stands there.
 */
#include "game/features/tavern/TavernBooth.h"
#include <fmt/format.h>
#include "engine/display/Stage.h"
#include "game/framework/DialogMgr.h"

void TavernBooth::construct() {
    HeroStage::construct();
    kuang->listen(Event::touch, {this, &TavernBooth::touched});
}

void TavernBooth::setHero(const Ref<HeroData>& hero) {
    guest = hero;
    updata(hero, true);
    // A hero whose level is zero or less gets no level label.
    textLv->setText(hero->level > 0 ? fmt::format("Lv.{}", hero->level) : "");
    stamp->visible = false;
}

void TavernBooth::setNobody(bool wasRecruited) {
    guest = nullptr;
    setEmpty();
    textLv->setText("");
    stamp->visible = wasRecruited;
}

void TavernBooth::touched(Ref<Touch> touch) {
    if (touch->isPress() && guest) dialogs().open(Screen::heroInfo, guest);
}
