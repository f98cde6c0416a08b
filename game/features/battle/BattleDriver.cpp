/*
 * Replays the record in a loop through execute(), which takes the next playable action and fills
 * its sponsor's command queue. The sponsor's onNextOne calls execute() again, until the record is
 * empty or the replay is skipped. Both ends meet in gameOver(). A timer guards each action, so
 * that one which hangs is settled by force.
 */
#include "game/features/battle/BattleDriver.h"
#include "game/features/battle/CommandSet.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/player/GameMgr.h"

namespace {

constexpr double endDelay = 1;
constexpr double longestAction = 10;  // seconds; no sound action comes near it
constexpr int inFrontOfTarget = 3;    // a striker stands a little lower, and so is drawn before whom he strikes

}  // namespace

void BattleDriver::starup() {
    player().isGameover = false;
    execute();
}

void BattleDriver::execute() {
    // The guard of the action before goes first; left running, it would cut short a later one.
    juggler().cancel(guard);
    if (skip || config().isWarPass) return gameOver();
    auto action = nextPlayable();
    if (!action) {
        juggler().call({this, &BattleDriver::gameOver}, endDelay);
        return;
    }
    dialogs().closeAllButMessage();
    // Never null here, since nextPlayable() returns only actions whose sponsor stands on the
    // field.
    auto sponsor = battleFigures().at(action->sponsor);
    sponsor->onNextOne.add({this, &BattleDriver::execute}, true);
    guard = juggler().call({this, &BattleDriver::stalled}, longestAction);
    begin(*sponsor, action);
}

// Seats without a figure are left out. What nobody on the field does still happens to its targets, at once.
Ref<BattleVo> BattleDriver::nextPlayable() {
    while (auto recorded = commandSet().pop()) {
        // Targets are struck out of a copy, so its size can still be compared with the recorded
        // one below.
        auto action = create<BattleVo>(*recorded);
        std::erase_if(action->targets, [](auto& outcome) { return !battleFigures().at(outcome->id); });
        bool playable = battleFigures().at(action->sponsor) && !action->targets.empty();
        if (!playable || action->targets.size() != recorded->targets.size())
            logWarning("The action of seat {} in round {} names nobody, or an empty seat.", action->sponsor, action->bout);
        if (playable) return action;
        for (auto& outcome : action->targets)
            battleFigures().at(outcome->id)->jumpToHp(outcome->hp);
    }
    return nullptr;
}

void BattleDriver::begin(Hero& sponsor, const Ref<BattleVo>& action) {
    std::vector<int> seats;
    for (auto& outcome : action->targets)
        seats.push_back(outcome->id);

    if (action->skill <= 0) {
        // The side of the first target decides for the whole action: a target on the sponsor's own
        // side is treated, not attacked.
        bool heals = battleFigures().at(seats.front())->isOwn() == sponsor.isOwn();
        if (heals) {
            strike = create<TreatCommand>(&sponsor, action);
        } else {
            strike = create<AttackCommand>(&sponsor, action);
        }
        return queue(sponsor, seats, !heals && sponsor.look->attackType == AttackType::melee);
    }

    auto skill = SkillData::getSkill(action->skill);
    if (!skill) {
        logWarning("The battle names the unknown skill {}.", action->skill);
        // An empty skill takes the place of the unknown one, so the strike is still queued.
        skill = create<SkillData>();
    }
    strike = create<SkillCommand>(&sponsor, action, skill);
    if (!skill->isPowerSkill()) return skillDeal(sponsor, seats, *skill);
    cinematic = create<PowerSkill>(&sponsor, seats);
    // The commands are queued only when the cinematic is complete. The seats and the skill are
    // captured by value, because begin() has returned by then.
    cinematic->onComplete.add({this, [this, &sponsor, seats, skill] { skillDeal(sponsor, seats, *skill); }});
    onPowerSkill.raise(*sponsor.data);
}
void BattleDriver::skillDeal(Hero& sponsor, const std::vector<int>& seats, const SkillData& skill) {
    if (skill.isMelee()) return queue(sponsor, seats, true);
    queue(sponsor, seats, false, create<MageBallCommand>(&sponsor, seats, skill.isShot()));
}
void BattleDriver::queue(Hero& sponsor, const std::vector<int>& seats, bool melee, Ref<Command> opening) {
    // A melee blow queues the move to the first target, the wait, the strike and the move back to
    // the sponsor's seat. A skill from afar queues the wait, the ball and the strike.
    auto& todo = *sponsor.command;
    if (melee) {
        int gap = sponsor.getDis(*battleFigures().at(seats.front()));
        todo.addCommand(create<MoveCommand>(&sponsor, seats.front(), gap, inFrontOfTarget));
    }
    todo.addCommand(create<AwaitCommand>(&sponsor, seats));
    if (opening) todo.addCommand(opening);
    todo.addCommand(strike);
    if (melee) todo.addCommand(create<MoveCommand>(&sponsor, sponsor.data->seat));
}

void BattleDriver::stalled() {
    logWarning("An action of the battle did not end, and was cut short.");
    if (cinematic) cinematic->putBack();
    // Settling may bring on the next action, which replaces the member; the copy keeps this strike
    // alive until the call returns.
    Ref<StrikeCommand>(strike)->settle();
}

void BattleDriver::gameOver() {
    // The flag lets only the first call through, so onGameOver is raised once until starup()
    // clears it.
    if (std::exchange(player().isGameover, true)) return;
    constants().speed = 1;
    onGameOver.raise();
}
void BattleDriver::dispose() {
    if (cinematic) cinematic->dispose();
    Object::dispose();
}
