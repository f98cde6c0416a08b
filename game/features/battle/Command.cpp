/*
 * Plays a fighter's commands one at a time. `CommandMgr::run` takes the front of the queue,
 * listens once for its `onComplete` and executes it, so that its completion calls `run` again for
 * the next. With an empty queue the manager joins the juggler and looks for new work every frame.
 * The commands themselves end on an animation, a tween, an arrival or a poll.
 */
#include "game/features/battle/Command.h"
#include <algorithm>
#include "game/features/battle/BattleClips.h"
#include "game/features/battle/BattleScene.h"
#include "game/features/battle/Hero.h"
#include "game/features/battle/Position.h"
#include "game/widgets/FighterFiles.h"

namespace {
constexpr double hitEffectY = -40;
constexpr double deathSeconds = 0.3;
constexpr int revivalMoment = 1087;  // milliseconds into its effect
}  // namespace

Command::Command(Hero* executor) : _hero(executor) {}
void Command::setExecutor(Hero* executor) { _hero = executor; }

CommandMgr::CommandMgr(Hero* figure) : figure(figure) {}
void CommandMgr::advanceTime(double) {
    if (!_todoList.empty()) run();
}
void CommandMgr::run() {
    // Whoever still waits for the last animation is dropped, so its end cannot complete a command
    // that is over.
    figure->onAnimationComplete({});
    if (_todoList.empty()) {
        _lastCommand = nullptr;
        juggler().add(this);
        figure->playIdleAnimation();
        if (!figure->visible) figure->stopAnimation();
        return;
    }
    // Off the juggler while a command runs, or the next frame would start another on top of it.
    juggler().remove(this);
    _lastCommand = _todoList.front();
    _todoList.pop_front();
    _lastCommand->onComplete.add({this, &CommandMgr::run}, true);
    figure->startAnimation();  // the fallen act too, unseen: some skills are set off by death
    // The extra reference keeps the command alive: `execute` may complete at once, which re-enters
    // `run` and replaces `_lastCommand`.
    Ref<Command>(_lastCommand)->execute();
}
void CommandMgr::dispose() {
    juggler().remove(this);
    _todoList.clear();
    if (auto running = std::exchange(_lastCommand, nullptr)) running->dispose();
    Object::dispose();
}

void MoveCommand::execute() {
    _hero->moveto(Position::getPos(seat), gapx, gapy);
    _hero->playMoveAnimation();
    // Listening after `moveto` is early enough, since arrival is raised from `advanceTime`.
    _hero->moveComplete.add({this, &MoveCommand::complete}, true);
}

void AwaitCommand::execute() {
    if (allThere()) return complete();
    _hero->playIdleAnimation();
    juggler().add(this);
}
void AwaitCommand::advanceTime(double) {
    if (!allThere()) return;
    juggler().remove(this);
    complete();
}
bool AwaitCommand::allThere() const {
    return std::ranges::all_of(seats, [this](int seat) {
        auto figure = battleFigures().at(seat);
        // An empty seat holds nobody up, and he must not wait for himself.
        return !figure || figure == _hero.get() || figure->isOnSeat();
    });
}

void UnderAttackCommand::execute() {
    _hero->playUnderAttackAnimation();
    _hero->onAnimationComplete({this, &UnderAttackCommand::flinched});
    _hero->addHitEffect(hitEffect, hitEffectY, _hero->isOwn());
}
// The death comes before all that waits: behind a revival it would hide him for good.
void UnderAttackCommand::flinched() {
    // Queued before `complete`, which starts the front of the queue at once.
    if (_hero->isDown()) _hero->command->addNext(create<DeadCommand>(_hero.get()));
    complete();
}

void DeadCommand::execute() {
    if (!_hero->visible) return complete();
    juggler().tween(_hero.get(), deathSeconds).to(property::alpha, 0).then({this, &DeadCommand::faded});
}
void DeadCommand::faded() {
    // One who was healed meanwhile stays.
    _hero->visible = !_hero->isDown();
    // Hiding is left to `visible`, so a later revival shows him opaque.
    _hero->setAlpha(1);
    complete();
}

void RegeneracyCommand::execute() {
    auto effect = BattleClips::once(revivalEffect);
    effect->addCallback({this, &RegeneracyCommand::standUp}, revivalMoment);
    BattleClips::playSoundOf(revivalEffect);
    BattleScene::current().addEffect(effect, _hero->x(), _hero->y() - _hero->hitHeight / 2);
}
void RegeneracyCommand::standUp() {
    // What `risen` changes is in place before the next command starts.
    risen();
    complete();
}

// Never completes, so commands queued behind it do not run.
void WinCommand::execute() { _hero->playWinAnimation(); }
