#pragma once
#include "game/widgets/HeroShow.h"
#include "game/widgets/Kit.h"

// The card that a new hero stands on.
class ObainHeroEffectBase : public Sprite {
public:
    CONTROL(backgroud, image("ui_goods_hero_card"));
    CONTROL(figure, make<HeroShow>().at(120, 296).set(&HeroShow::setScale, 1.05));
    CONTROL(front, image("ui_goods_hero_card_front"));
    CONTROL(nameTxt, label(24, Ink::title).at(45, 324).size(150, 36).bold().fit());
    CONTROL(profession, make<Image>().at(14, 14).size(50, 50));
};

// Presents a hero whom the player has just obtained, above everything else, until a tap anywhere.
class ObtainHeroAnimation : public Clickable {
public:
    static void add(int heroID);  // nothing happens for a type that is no hero's
    static void remove();
    static bool shown();

protected:
    void init() override;

private:
    Ref<ObainHeroEffectBase> _card;
};
