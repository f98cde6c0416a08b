/*
 * Turns the outcomes of one action into marks, life changes and queued reactions. An execute()
 * starts the sponsor's animation and hooks the moment of impact to a frame, a missile or an
 * effect; from there outcomes mostly pass through resolve() and show(). All of them end in
 * resolved(), which takes them out of waiting and raises onNextOne when the last is gone. A
 * revival keeps its outcome in waiting until revived() is called, and settle() cuts all of this
 * short.
 */
#include "game/features/battle/StrikeCommand.h"
#include <algorithm>
#include "game/features/battle/BattleClips.h"
#include "game/features/battle/BattleScene.h"
#include "game/features/battle/Position.h"
#include "game/tables/Val.h"

namespace {

void markOn(const Hero& target, Ref<RisingMark> mark) {
    BattleScene::current().addMark(mark, target.x(), target.y() - target.hitHeight / 2);
}

void shoot(Hero& shooter, Ref<Hero> target, Callback<> arrived) {
    auto missile = create<MageBall>(&shooter, target);
    missile->moveComplete.add(std::move(arrived), true);
    BattleScene::current().addEffect(missile, missile->x(), missile->y());
}

}  // namespace

StrikeCommand::StrikeCommand(Hero* sponsor, Ref<BattleVo> action) : Command(sponsor), command(action), waiting(action->targets) {}

bool StrikeCommand::waits(const Outcome& outcome) const { return std::ranges::count(waiting, outcome) > 0; }
Callback<> StrikeCommand::resolving(const Outcome& outcome) {
    // The outcome is captured by value, because the reference given here can point into waiting,
    // which shrinks as targets are resolved.
    return {this, [this, outcome] { resolve(outcome); }};
}
void StrikeCommand::resolveAll() {
    // Walks a copy, since resolve() erases from waiting.
    for (auto& outcome : std::vector(waiting))
        resolve(outcome);
}
void StrikeCommand::resolve(const Outcome& outcome) {
    // A missile or effect can arrive after settle() has dealt with its outcome. It must then
    // change nothing, nor raise onNextOne again.
    if (!waits(outcome)) return;
    // Anything else that befalls someone who is being revived is held back until he is up. It
    // stays in waiting meanwhile, so the replay does not go on without it.
    if (isRising(outcome->id)) return postponed.push_back(outcome);
    auto target = battleFigures().at(outcome->id);
    // This bit is tested first and outweighs the others: only a mark appears, and neither life nor
    // buffs are touched.
    if (outcome->state & Val::SB) {
        markOn(*target, create<ShanBiAnimation>());
        return resolved(outcome);
    }
    // resolved() is left to revived(), which runs later from the target's own queue.
    if (outcome->state & Val::FH) return revive(*target, outcome);
    show(*target, *outcome);
    resolved(outcome);
}
void StrikeCommand::resolved(const Outcome& outcome) {
    std::erase(waiting, outcome);
    if (waiting.empty()) _hero->onNextOne.raise();
}
void StrikeCommand::settle() {
    // Goes in the order of the list, so when a seat occurs twice the later life stands.
    for (auto& outcome : std::vector(waiting)) {
        battleFigures().at(outcome->id)->jumpToHp(outcome->hp);
        resolved(outcome);
    }
}

void StrikeCommand::show(Hero& target, const BattleTarget& outcome) {
    target.updateBuff(outcome.buffid);
    if (outcome.state & Val::ZL) return showChange(target, outcome.hp);
    hit(target, outcome);
}
void StrikeCommand::showChange(Hero& target, int hp, bool critical) {
    // Subtracts in 64 bits, as two distant ints would overflow: 2000000000 less -2000000000 is
    // 4000000000, which is clamped to 2147483647.
    auto change = std::clamp<std::int64_t>(std::int64_t(hp) - target.data->currenthp, INT32_MIN, INT32_MAX);
    markOn(target, create<DropHPNumber>(int(change), critical));
    target.setHp(hp);
}
void StrikeCommand::hit(Hero& target, const BattleTarget& outcome) {
    bool critical = outcome.state & Val::BJ;
    // Compared before setHp() is called, while currenthp is still the old life: from 800 to 500
    // counts as a loss and shows -300.
    bool losesLife = outcome.hp < target.data->currenthp;
    if (critical) {
        BattleScene::current().shake();
        Clickable::playSound("baoji");
        // The number of a loss already carries the critical flag, so the separate mark is for a
        // critical hit that takes no life.
        if (!losesLife) markOn(target, create<BaojiAnimation>());
    }
    if (losesLife) {
        showChange(target, outcome.hp, critical);
    } else {
        target.setHp(outcome.hp);
    }
    // The reaction goes into the target's own queue, but its effect comes from the look of the one
    // who strikes.
    target.command->addCommand(create<UnderAttackCommand>(&target, _hero->look->underAttackEffect));
}

bool StrikeCommand::isRising(int seat) const { return std::ranges::count(rising, seat) > 0; }

// One who still stands falls first.
void StrikeCommand::revive(Hero& target, const Outcome& outcome) {
    // Noted before anything else happens, so that resolve() postpones further outcomes for this
    // seat from now on.
    rising.push_back(outcome->id);
    target.updateBuff(outcome->buffid);
    if (!target.isDown()) {
        target.setHp(0);
        target.command->addCommand(create<UnderAttackCommand>(&target, _hero->look->underAttackEffect));
    }
    // Queued behind the fall, if there was one, so the target goes down before he rises.
    target.command->addCommand(create<RegeneracyCommand>(&target, Callback<>{this, [this, outcome] { revived(outcome); }}));
}
void StrikeCommand::revived(const Outcome& outcome) {
    // settle() may have given this outcome while the target was still rising.
    if (!waits(outcome)) return;
    battleFigures().at(outcome->id)->jumpToHp(outcome->hp);
    // The seat must leave the list before the postponed outcomes are tried again, or resolve()
    // would put them off once more.
    std::erase(rising, outcome->id);
    resolved(outcome);
    // The list is swapped out first, because an outcome for another seat that is still rising is
    // pushed back into postponed during this loop.
    for (auto& later : std::exchange(postponed, {}))
        resolve(later);
}

void AttackCommand::execute() {
    _hero->playAttackAnimation();
    _hero->addFrameCallback({this, &AttackCommand::strike});
    _hero->onAnimationComplete({this, &AttackCommand::complete});
}
void AttackCommand::strike() {
    _hero->updateBuff(command->buffid);
    // Without a missile the blow lands on all targets in this frame; otherwise each is resolved
    // when its own missile arrives.
    if (_hero->look->attackEffect.empty()) return resolveAll();
    // Walks waiting itself, so a missile must not report its arrival from within shoot().
    for (auto& outcome : waiting)
        shoot(*_hero, battleFigures().at(outcome->id), resolving(outcome));
}

void TreatCommand::execute() {
    _hero->playAttackAnimation();
    _hero->addFrameCallback({this, &TreatCommand::heal});
    _hero->onAnimationComplete({this, &TreatCommand::complete});
}
// Goes past resolve(), so no state bit is read. showChange() displays the difference, and settle()
// then sets the same life again and marks each outcome as done.
void TreatCommand::heal() {
    for (auto& outcome : waiting) {
        auto target = battleFigures().at(outcome->id);
        target->addHitEffect(_hero->look->underAttackEffect, -_hero->hitHeight / 2, false);
        showChange(*target, outcome->hp);
    }
    settle();
}

void SkillCommand::execute() {
    _hero->playSkillAnimation();
    _hero->onAnimationComplete({this, &SkillCommand::complete});
    _hero->updateBuff(command->buffid);
    // An action without targets ends with the gesture; castOnField() relies on this when it takes
    // the first outcome.
    if (waiting.empty()) return;
    if (skill->skillEffect.empty()) return _hero->addFrameCallback({this, &SkillCommand::resolveAll});
    if (EffectPlace::isOnField(skill->skillEffectPosition)) return castOnField();
    for (auto& outcome : waiting)
        battleFigures().at(outcome->id)->addEffect(*skill, resolving(outcome));
}
void SkillCommand::castOnField() {
    // Puts the lowest seat in front, where the effect stands unless it is centred on a side or
    // column. The sort is stable, so two outcomes for one seat keep their order.
    std::ranges::stable_sort(waiting, {}, [](auto& outcome) { return outcome->id; });
    int seat = waiting.front()->id;
    if (skill->skillEffectPosition == EffectPlace::side) seat = Position::sideCentre(seat);
    if (skill->skillEffectPosition == EffectPlace::column) seat = Position::columnCentre(seat);

    auto effect = BattleClips::once(skill->skillEffect);
    effect->addCallback({this, &SkillCommand::resolveAll}, skill->callbackFrame);
    effect->setScaleX(_hero->forwards());
    BattleClips::playSoundOf(skill->skillEffect);
    Point point = Position::getPoint(seat);
    BattleScene::current().addEffect(effect, point.x, point.y);
}
// A friend who is not healed was blessed, which his buffs show.
void SkillCommand::show(Hero& target, const BattleTarget& outcome) {
    // A friend at 500 whose outcome is 500 without the ZL bit only gets his buffs; at 450 he is
    // shown as hit.
    bool blessed = target.isOwn() == _hero->isOwn() && !(outcome.state & Val::ZL) && outcome.hp >= target.data->currenthp;
    if (!blessed) return StrikeCommand::show(target, outcome);
    target.updateBuff(outcome.buffid);
    target.setHp(outcome.hp);
}

void MageBallCommand::execute() {
    _hero->playAttackSound();
    _hero->playSkillAnimation();
    _hero->addFrameCallback({this, &MageBallCommand::cast});
    _hero->onAnimationComplete({this, &MageBallCommand::complete});
}
void MageBallCommand::cast() {
    if (!shoots || _hero->look->attackEffect.empty()) return complete();
    // These missiles carry no outcome. complete() is handed to each of them and to the end of the
    // gesture, so it must bear being called more than once.
    for (int seat : seats)
        shoot(*_hero, battleFigures().at(seat), {this, &MageBallCommand::complete});
}
