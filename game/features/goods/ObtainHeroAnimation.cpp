/*
 * Presents a hero on one card that is kept and filled anew each time. A tap merely takes it off
 * the stage, so the next add can use it again, whereas remove disposes of it and the next add
 * builds another.
 */
#include "game/features/goods/ObtainHeroAnimation.h"
#include "engine/device/Application.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/ScreenEffects.h"

namespace {
// Keeps the card between two heroes, so that it is built once.
struct KeptHeroCard : Object {
    Ref<ObtainHeroAnimation> presentation;
};
}  // namespace

void ObtainHeroAnimation::init() {
    constexpr double gloryScale = 1.5;  // its ring then lies round the card's foot
    auto& screen = constants();
    // The base has to be named, because the static add(int) hides its add.
    Sprite::add(quad(screen.FullScreenWidth, screen.FullScreenHeight, 0x03081F).alpha(0.75));

    // Children are placed around the centre, hence the card's offset by half its size. The group
    // takes no touches, which leaves every tap to the whole presentation.
    auto middle = group().at(screen.FullScreenWidth / 2.0, screen.FullScreenHeight / 2.0).untouchable().it;
    middle->setScale(screen.dialogScale());
    auto glory = loopingEffect("effect_037");
    glory->setScale(gloryScale);
    middle->add(glory);
    _card = create<ObainHeroEffectBase>();
    _card->setPlace(-_card->backgroud->width() / 2, -_card->backgroud->height() / 2);
    middle->add(_card);
    middle->add(label(20, Ink::value).at(-200, 250).size(400, 30).outline(Ink::outline).text(getLangue("goods_TapToGoOn")));
    Sprite::add(middle);

    addClickFun(this, [this](Clickable&) { removeFromParent(); });
}

void ObtainHeroAnimation::add(int heroID) {
    auto hero = HeroData::hero().getValue(heroID);
    if (!hero) return;
    auto& presentation = instance<KeptHeroCard>().presentation;
    if (!presentation) presentation = create<ObtainHeroAnimation>();
    auto& card = *presentation->_card;
    card.figure->updateHero(hero);
    card.nameTxt->setText(hero->name);
    card.profession->setTexture(HeroLook::jobIcon(hero->job));
    application().stage()->add(presentation);
}

void ObtainHeroAnimation::remove() {
    if (!Instances::has<KeptHeroCard>()) return;
    // The reference is emptied before the disposal, so add cannot pick up a disposed card.
    if (auto presentation = std::exchange(instance<KeptHeroCard>().presentation, nullptr)) presentation->dispose();
}

bool ObtainHeroAnimation::shown() {
    auto& presentation = instance<KeptHeroCard>().presentation;
    // A kept card may be off the stage, so its existence alone proves nothing.
    return presentation && presentation->onStage();
}
