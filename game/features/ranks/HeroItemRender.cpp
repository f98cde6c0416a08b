/*
 * Fills a cell of the strip with a hero or an empty place; the glow object itself is the lit
 * state, so a reused cell gains or loses it with its new data.
 */
#include "game/features/ranks/HeroItemRender.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

void HeroItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto hero = v.as<Ref<HeroData>>();
    // Only id 0 together with an empty name makes a place empty.
    const bool occupied = hero->id != 0 || !hero->name.empty();
    auto frame = occupied ? HeroLook::frame(hero->quality) : getTexture("ui_gongyong_100yingxiongkuang_kong");
    touchable = occupied;
    boxButton->setUpState(frame);
    boxButton->setDownState(frame);
    photo->setTexture(occupied ? Res::getHeroIcoPhoto(hero->show) : nullptr);
    qualityImage->setTexture(occupied ? HeroLook::qualityBadge(hero->quality) : nullptr);
    textLv->setText(occupied ? std::to_string(hero->level) : "");
    setLit(occupied && hero->selectStaut == lit);
}

void HeroItemRender::setLit(bool v) {
    if (v == isLit()) return;
    // The member is cleared as the glow is disposed, so isLit() is false at once.
    if (!v) return std::exchange(highlight, nullptr)->dispose();
    highlight = loopingEffect(selectionGlow);
    highlight->setPlace(50, 50);
    highlight->touchable = false;
    add(highlight);
}
