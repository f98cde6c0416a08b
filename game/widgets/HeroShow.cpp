/*
 * Shows one hero's animated figure and loads its art when it is not there yet. updateHero() clears
 * the old figure, then builds the new one at once or puts off load(), whose progress ends in
 * createAvatarHandler(). Both load() and loading() go on only while _viewHero is null, so a figure
 * that already stands is not built twice. Once it stands it idles; a tap plays one action, and
 * actionEnded() returns it to idling.
 */
#include "game/widgets/HeroShow.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/DialogMgr.h"
#include "game/tables/Story.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/FighterFiles.h"
#include "game/widgets/HeroSkillDialog.h"

namespace {
constexpr double heroShowScale = 1.2;
constexpr const char* weaponPiece = "role_weapon";
}  // namespace

void HeroShow::updateHero(Ref<HeroData> hero, bool isTouchable) {
    disposeCurrent();
    _heroData = hero;
    _isTouchable = isTouchable;
    if (avatar().empty()) return complate.raise(*this);
    if (_assets->getTextureAtlas(avatar()) && !_assets->isLoading()) return createAvatarHandler();
    delayCall(&HeroShow::load, 0);  // the frame that opens a screen has enough to do
}

void HeroShow::load() {
    if (_viewHero || avatar().empty()) return;  // another hero was asked for meanwhile
    loadHeroRes(*_heroData, *_assets);
    _assets->loadQueue({this, &HeroShow::loading});
}
std::string HeroShow::avatar() const {
    auto look = _heroData ? RoleShow::hash().getValue(_heroData->show) : nullptr;
    return look ? look->avatar : "";
}
void HeroShow::loading(double progress) {
    // Every hero who was asked for meanwhile gets this call; the first one builds the last hero.
    if (progress == 1 && !_viewHero) createAvatarHandler();
}

void HeroShow::createAvatarHandler() {
    if (!_assets->getTextureAtlas(avatar())) return;
    _viewHero = animations().create(avatar(), *_assets);
    _viewHero->setScale(heroShowScale * _heroData->size / Val::ROLE_ZISE);
    _viewHero->touchable = true;
    _viewHero->listen(Event::touch, {this, &HeroShow::figureTouched});
    loop(animationList[0]);
    add(_viewHero);
    updataWeapon();
    complate.raise(*this);
}
void HeroShow::updataWeapon() {
    if (!_viewHero) return;
    int worn = _heroData->seat1;
    if (worn <= 0) return _viewHero->unswapPiece(weaponPiece);
    // For the player's own hero the worn number is looked up in WidgetData first; for a foreign
    // one, or when nothing is found there, it is taken as a key of Goods.
    Ref<Goods> weapon = isForeign ? nullptr : WidgetData::hash().getValue(worn);
    if (!weapon) weapon = Goods::goods().getValue(worn);
    if (weapon && !weapon->avatar.empty()) _viewHero->swapPieceByTex(weaponPiece, getTexture(weapon->avatar));
}

void HeroShow::loop(const char* animation) {
    _viewHero->playLooping(animation);
    juggler().add(_viewHero.get());
}
void HeroShow::figureTouched(Ref<Touch> touch) {
    if (isChage || !touch->isPress()) return;
    constexpr int actions = int(std::size(animationList)) - 1;
    // Runs through 1 to 4 and back to 1, since 4 % 4 + 1 = 1; index 0 is the idle animation and is
    // never chosen here.
    changeIndex = changeIndex % actions + 1;
    isChage = true;
    loop(animationList[changeIndex]);
    _viewHero->animationComplete.add({this, &HeroShow::actionEnded}, true);
    if (_isTouchable) dialogs().open<HeroSkillDialog>(_heroData);
}
void HeroShow::actionEnded() {
    isChage = false;
    loop(animationList[0]);
}

void HeroShow::stop() {
    if (!_viewHero) return;
    _viewHero->stop();
    juggler().remove(_viewHero.get());
}
void HeroShow::play() {
    if (_viewHero && !_viewHero->isPlaying()) loop(animationList[0]);
}
void HeroShow::disposeCurrent() {
    if (_viewHero) remove(*std::exchange(_viewHero, nullptr), true);
    // An action that was cut off would leave the flag set, and the next figure would ignore taps.
    isChage = false;
}
void HeroShow::dispose() {
    disposeCurrent();
    _assets->dispose();
    // A load() that is still waiting then finds an empty avatar and returns.
    _heroData = nullptr;
    View::dispose();
}
