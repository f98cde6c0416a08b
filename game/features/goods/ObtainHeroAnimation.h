#pragma once
#include "game/widgets/HeroShow.h"
#include "game/widgets/Kit.h"

// The card that a new hero stands on.
class ObainHeroEffectBase : public Sprite {
public:
    CONTROL(backgroud, image("ui_goods_hero_card"));
    CONTROL(figure, make<HeroShow>().at(124, 302).set(&HeroShow::setScale, 1.2));
    CONTROL(front, image("ui_goods_hero_card_front"));
    CONTROL(nameTxt, Kit::title(24).at(45, 324).size(150, 36));
    CONTROL(profession, make<Image>().at(20, 20).size(44, 44));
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
