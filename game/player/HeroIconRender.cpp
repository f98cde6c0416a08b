/*
 * Draws a hero, a free slot or the offer of a slot on one card, and lets an unseated hero be
 * dragged out of the strip. `setData` sets every control anew, because the same card may be given
 * other data. The glow is shared by the strip's cards: `takeGlow` brings it here, and `dropGlow`
 * removes it only while it is here. `pulled` locks the strip's scrolling for a drag, and
 * `dragEnded` releases it.
 */
#include "game/player/HeroIconRender.h"
#include "game/framework/Constants.h"
#include "game/framework/EventType.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

namespace {
constexpr Point cardMiddle{52, 50};
constexpr double cardStarScale = 0.5, cardStarsBottom = 92;
}  // namespace

HeroIconRender::HeroIconRender(Ref<SpriterClip> glow, bool isDragEnable) : isDragEnable(isDragEnable), glow(glow) {
    listen(Event::touch, {this, &HeroIconRender::pulled});
    listen("dragComplete", {this, &HeroIconRender::dragEnded});
    setData({});
}

void HeroIconRender::setData(const Value& v) {
    // Other data means another hero, whom the glow should not mark; the strip gives it back to the
    // right card.
    if (v != data()) dropGlow();
    Row::setData(v);
    auto shown = v.none() ? create<HeroData>() : hero();

    bool offersSlot = shown->id == buyCardId;
    img_open->visible = offersSlot;
    txt_open->visible = offersSlot;
    if (offersSlot) txt_open->setText(fmt::format("{} / {}", instance<HeroDataMgr>().hash.size(), player().hero_gridCount));

    // An empty HeroData has no job, but neither has the offer, so the offer is ruled out
    // separately.
    bool isFreeSlot = shown->job <= 0 && !offersSlot;
    tag_bg->setTexture(getTexture(isFreeSlot ? "ui_gongyong_100yingxiongkuang_kong" : "ui_gongyong_100yingxiongkuang_kong1"));
    tag_battle->visible = shown->seat > 0;
    btn_bg->visible = shown->quality > 0;
    if (btn_bg->visible) {
        auto frame = HeroLook::frame(shown->quality);
        btn_bg->setUpState(frame);
        btn_bg->setDownState(frame);
    }
    ico_head->visible = shown->show > 0;
    if (ico_head->visible) ico_head->setTexture(Res::getHeroIcoPhoto(shown->show));
    img_tag->visible = shown->job > 0;
    img_tag->setTexture(HeroLook::jobIcon(shown->job));
    textLv->setText(shown->level > 0 ? std::to_string(shown->level) : "");
    starGround->visible = shown->foster > 0;
    stars->updataStar(shown->foster, cardStarScale);
    stars->standOn(cardMiddle.x, cardStarsBottom);
}

void HeroIconRender::setSelected(bool v) {
    Row::setSelected(v);
    // A touch that scrolls the strip must not select the card under it.
    if (!v || !hero() || (owner && owner->isScrolling())) return;
    if (hero()->id > 0) takeGlow();
    if (hero()->id == buyCardId) Row::setSelected(false);  // so that the next tap asks again
}
void HeroIconRender::takeGlow() {
    if (!glow) return;
    glow->playLooping(selectionGlow);
    glow->setPlace(cardMiddle.x, cardMiddle.y);
    addUnder(glow.get(), *tag_battle);
}
void HeroIconRender::dropGlow() {
    if (glow && glow->parent() == this) remove(*glow);
}
// The glow belongs to the strip and outlives the card, so it is detached before the base disposes
// of the rest.
void HeroIconRender::dispose() {
    dropGlow();
    NewHeroIcoRenderBase::dispose();
}

void HeroIconRender::pulled(Ref<Touch> touch) {
    if (!isDragEnable || touch->phase != Touch::moved || dragDrop().isDragging()) return;
    if (!hero() || hero()->id <= 0 || hero()->seat > 0) return;
    // Stage y grows downwards: with the card's top at 500, a finger at 499 starts the drag, and
    // one at 510 does not.
    bool leftTheStrip = touch->at.y <= localToStage({}).y;
    if (!leftTheStrip) return;

    // Otherwise the strip would scroll along with the finger that carries the hero.
    if (owner) {
        owner->stopScrolling();
        owner->setPolicy(Scroller::off, Scroller::off);
    }
    double scale = constants().scale;
    // A separate card travels with the finger, shifted by half a card so that its middle lies
    // under it. It has no glow, and `dragEnded` disposes of it.
    auto avatar = create<HeroIconRender>();
    avatar->setData(data());
    avatar->setScale(scale);
    auto carried = create<DragData>();
    carried->set(dragFormat, data());
    dragDrop().start(*this, touch, carried, avatar, {-cardMiddle.x * scale, -cardMiddle.y * scale});
}
void HeroIconRender::dragEnded(Ref<Drag> drag) {
    drag->avatar->dispose();
    if (owner) owner->setPolicy(Scroller::on, Scroller::off);
    if (instance<HeroDataMgr>().isMaxBattle()) ViewDispatcher::dispatch(EventType::UPDATE_HERO_LIST_STATUS, -1);
}
