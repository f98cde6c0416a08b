/*
 * Builds a fighter's figure and lets commands and the replay drive it. `construct` stacks the
 * layers, starts the command queue and measures the body; later calls switch animations, buffs and
 * effects, while the juggler moves and turns him. Life is kept in the shared record `data`, from
 * which `isDown` is read. Missiles aim by the measured sizes of both fighters, and the manager
 * keeps one figure a seat.
 */
#include "game/features/battle/Hero.h"
#include <algorithm>
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/BattleClips.h"
#include "game/features/battle/Position.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/View.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"

namespace {

constexpr double hpBarScale = 0.3, hpBarOverHead = 16, usualHeight = 115;
constexpr double chestY = -40;
constexpr double missileSpeed = 2.2;
constexpr int usualMoveSpeed = 80;

// Never null, so the fields of a look can be read without a check.
Ref<RoleShow> lookOf(const HeroData& hero) {
    auto look = RoleShow::hash().getValue(hero.show);
    return look ? look : create<RoleShow>();
}

}  // namespace

Hero::Hero(Ref<HeroData> data) : data(data), look(lookOf(*data)) {}

void Hero::construct() {
    MoveableEntity::construct();
    // The table counts in hundredths: 80 gives 0.8 units a millisecond. Zero or less falls back to
    // the usual speed.
    speed = (look->moveSpeed > 0 ? look->moveSpeed : usualMoveSpeed) / 100.0;
    auto shadow = image("shadow").it;
    shadow->setScale(data->size / Val::ROLE_ZISE);
    shadow->setPlace(-shadow->width() / 2, -shadow->height() / 2);
    _spriterClip = animations().create(look->avatar, battleAssets());
    _spriterClip->setScaleY(data->size / Val::ROLE_ZISE);
    face(forwards());
    // The order of adding is the order of drawing: shadow and rings under the body, buffs and
    // effects over it.
    add(shadow);
    add(ringLayer);
    add(_spriterClip);
    add(buffLayer);
    add(effectLayer);
    // Creating the manager already runs it and plays the idle animation, so the clip must exist by
    // now.
    command = create<CommandMgr>(this);
    addHpBar();
    takeWeapon();
    // Measured before the rings are added, so that they do not count in striking distance and aim.
    hitWidth = width();
    hitHeight = height();
    addRings();
    reastPos();
}
void Hero::addHpBar() {
    _hpBar = create<HPBar>(isOwn());
    _hpBar->setScale(hpBarScale);
    // It rests on the head, in front of hat and weapon.
    double head = usualHeight * data->size / Val::ROLE_ZISE;
    _hpBar->setPlace(-_hpBar->width() / 2, -head - hpBarOverHead);
    // Without the cast, whole-number division would give 0 for any life below the full.
    _hpBar->setProgress(double(data->currenthp) / data->hp);
    add(_hpBar);
}
void Hero::addRings() {
    for (int id : {data->skill1, data->skill2, data->skill3}) {
        auto skill = SkillData::getSkill(id);
        // Unknown skills and those without a ring are passed over.
        if (!skill || skill->ringEffect.empty()) continue;
        auto ring = BattleClips::looping(skill->ringEffect);
        ring->setScaleX(forwards());
        ringLayer->add(ring);
    }
}
void Hero::takeWeapon() {
    if (data->seat1 <= 0) return;
    // Other players' heroes name their weapon by its kind.
    Ref<Goods> weapon = WidgetData::hash().getValue(data->seat1);
    // The second table is also asked when the first has an entry without a picture.
    if (!weapon || weapon->avatar.empty()) weapon = Goods::goods().getValue(data->seat1);
    if (weapon && !weapon->avatar.empty()) _spriterClip->swapPieceByTex("role_weapon", getTexture(weapon->avatar));
}
void Hero::dispose() {
    if (disposed()) return;
    // The commands end first, so that none goes on acting on a figure that is being taken down.
    command->dispose();
    _buff.clear();
    MoveableEntity::dispose();
}

void Hero::setHp(int hp) {
    data->currenthp = std::max(0, hp);
    // The bar ignores values above 1, so 120 of 100 is cut to 1; a maximum of 0 is counted as 1 to
    // avoid dividing by zero.
    _hpBar->setProgress(std::min(1.0, double(data->currenthp) / std::max(1, data->hp)));
    if (!isDown()) {
        visible = true;
        // The manager stops the clip of an unseen idle figure, so it has to be started again here.
        startAnimation();
    }
    onHPChange.raise(*this);
}
void Hero::jumpToHp(int hp) {
    setHp(hp);
    // Listeners to `onHPChange` have already been called by now, before he is hidden.
    visible = !isDown();
}
void Hero::reastPos() {
    Point seat = Position::getPoint(data->seat);
    setPlace(seat.x, seat.y);
}
// An exact comparison will do, because an arrival sets the target's coordinates outright instead
// of keeping the last step's.
bool Hero::isOnSeat() const {
    Point seat = Position::getPoint(data->seat);
    return x() == seat.x && y() == seat.y;
}
// Widths of 60 and 90 give 50: a fighter of the player's side stops at -50, left of the target, an
// enemy at +50.
int Hero::getDis(const Hero& target) const { return -forwards() * int((target.hitWidth + hitWidth) / 3); }

void Hero::advanceTime(double seconds) {
    MoveableEntity::advanceTime(seconds);
    // An arrival raises `moveComplete` in the call above, and a listener may have disposed him.
    if (disposed()) return;
    // `way` needs a target, so it is asked only on the move. Standing, he faces his enemies; on a
    // purely vertical way he keeps his direction.
    double ahead = isMove() ? way().x : forwards();
    if (ahead != 0) face(ahead > 0 ? 1 : -1);
}
// Figures are drawn looking left.
void Hero::face(int direction) { _spriterClip->setScaleX(-direction * data->size / Val::ROLE_ZISE); }

void Hero::play(std::string_view animation, bool looping) {
    _spriterClip->play(animation, 0, true);
    // If the clip did not switch to this animation, the flag of the one that is running stays
    // untouched.
    if (_spriterClip->animation->name == animation) _spriterClip->animation->looping = looping;
}
void Hero::playIdleAnimation() { play("idle", true); }
void Hero::playMoveAnimation() {
    // Not begun again when one walk follows another, so the stride goes on.
    if (_spriterClip->animation->name != "move") play("move", true);
}
void Hero::playAttackAnimation() {
    playSkillAnimation();
    addFrameCallback({this, &Hero::playAttackSound});
}
void Hero::playSkillAnimation() { play("attack", false); }
void Hero::playUnderAttackAnimation() { play("underattack", false); }
void Hero::playWinAnimation() { play("win", true); }
void Hero::playAttackSound() {
    if (look->attackTime != 0 && !look->attackMusic.empty()) Clickable::playSound(look->attackMusic);
}
void Hero::addFrameCallback(Callback<> blow) { _spriterClip->addCallback(std::move(blow), look->attackTime); }
void Hero::onAnimationComplete(Callback<> ended) {
    _spriterClip->animationComplete.removeAll();
    // An empty callback merely clears the listeners, which is what `CommandMgr::run` uses it for.
    if (ended) _spriterClip->animationComplete.add({this, [ended] { ended(); }}, true);
}
void Hero::startAnimation() { juggler().add(_spriterClip.get()); }
void Hero::stopAnimation() { juggler().remove(_spriterClip.get()); }

// Buffs that stay are not restarted: with 1 and 2 shown and 2 and 3 wanted, 1 is disposed, 2 plays
// on and 3 is added.
void Hero::updateBuff(const std::vector<int>& buffs) {
    for (auto& [id, clip] : _buff) {
        if (std::ranges::find(buffs, id) == buffs.end()) clip->dispose();
    }
    // This also drops clips that were disposed elsewhere; if their buff is still listed, it is
    // shown anew.
    std::erase_if(_buff, [](auto& shown) { return shown.second->disposed(); });
    for (int id : buffs) {
        if (!_buff.contains(id)) addBuff(id);
    }
}
void Hero::addBuff(int id) {
    auto buff = BuffData::hash().getValue(id);
    if (!buff || buff->buffEffect.empty()) return;
    // A `loop` of 1 means a single run; any other value repeats.
    auto clip = buff->loop == 1 ? BattleClips::once(buff->buffEffect) : BattleClips::looping(buff->buffEffect);
    clip->setScaleX(forwards());
    place(clip, buff->position, *buffLayer);
    BattleClips::playSoundOf(buff->buffEffect);
    _buff[id] = clip;
}
void Hero::addEffect(const SkillData& skill, Callback<> landed) {
    auto clip = BattleClips::once(skill.skillEffect);
    clip->setScaleX(-forwards());
    // The callback hangs on the clip, so `place` adds even an effect that is not to be seen.
    clip->addCallback(std::move(landed), skill.callbackFrame);
    place(clip, skill.skillEffectPosition, *effectLayer);
    BattleClips::playSoundOf(skill.skillEffect);
}
void Hero::addHitEffect(std::string_view effect, double y, bool mirrored) {
    if (effect.empty()) return;
    auto clip = BattleClips::once(effect);
    clip->setY(y);
    clip->setScaleX(mirrored ? -1 : 1);
    add(clip);
}
// What has no place on a fighter runs unseen.
void Hero::place(Ref<SpriterClip> effect, int position, Sprite& overBody) {
    effect->visible = EffectPlace::isOnFighter(position);
    // Under the feet means behind the body, whichever layer the caller named.
    if (position == EffectPlace::underFeet) return ringLayer->add(effect);
    // With a body 100 high, above the head is -40 - 50 = -90.
    effect->setY(position == EffectPlace::aboveHead ? chestY - _spriterClip->height() / 2 : chestY);
    overBody.add(effect);
}

// It leaves the shooter's front and strikes the side of the target that faces him.
void MageBall::construct() {
    MoveableEntity::construct();
    speed = missileSpeed;
    // A high shot flies at full height, others at half, for both start and goal.
    double height = shooter->look->attackType == AttackType::highShot ? 1 : 0.5;
    setPlace(shooter->x() + shooter->forwards() * shooter->hitWidth / 2, shooter->y() - shooter->hitHeight * height);
    // A target 80 wide is struck 20 units in front of its middle.
    moveto(target.get(), int(target->forwards() * target->hitWidth / 4), int(-target->hitHeight * height));
    moveComplete.add({this, &MageBall::dispose});

    auto clip = BattleClips::looping(shooter->look->attackEffect);
    clip->setScaleX(shooter->forwards());
    add(clip);
    // Needs the target set above. The clip is mirrored for a shooter who faces left, so the way is
    // mirrored too: (-100, 10) becomes (100, -10), a slight tilt instead of almost half a turn.
    setRotation(std::atan2(way().y * shooter->forwards(), way().x * shooter->forwards()));
}

Ref<Hero> BattleHeroMgr::createHero(Ref<HeroData> data) {
    if (auto former = at(data->seat)) former->dispose();
    return hash[data->seat] = create<Hero>(data);
}
Ref<Hero> BattleHeroMgr::at(int seat) const {
    // A lookup by `find` leaves no empty entry behind for a free seat.
    auto found = hash.find(seat);
    return found == hash.end() ? nullptr : found->second;
}
void BattleHeroMgr::clear() {
    // The map is emptied first, so `at` finds none of these figures while they are being disposed.
    for (auto& [seat, figure] : std::exchange(hash, {}))
        figure->dispose();
}
