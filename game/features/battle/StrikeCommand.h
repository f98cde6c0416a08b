#pragma once
#include "game/features/battle/Hero.h"
#include "game/protocol/Battle.h"

// Shows what the server decided in one action. Each target is resolved once; after the last the sponsor lets the replay go on,
// so that an older life never overwrites a newer one. The command itself lasts as long as the sponsor's "attack".
class StrikeCommand : public Command {
public:
    StrikeCommand(Hero* sponsor, Ref<BattleVo> action);
    void settle();  // gives all who are still waiting their outcome, without showing how it came

protected:
    using Outcome = Ref<BattleTarget>;
    void resolve(const Outcome& outcome);
    void resolveAll();
    Callback<> resolving(const Outcome& outcome);
    virtual void show(Hero& target, const BattleTarget& outcome);
    static void showChange(Hero& target, int hp, bool critical = false);

    const Ref<BattleVo> command;
    std::vector<Outcome> waiting;

private:
    bool isRising(int seat) const;
    void hit(Hero& target, const BattleTarget& outcome);
    void revive(Hero& target, const Outcome& outcome);
    void revived(const Outcome& outcome);
    bool waits(const Outcome& outcome) const;
    void resolved(const Outcome& outcome);

    std::vector<int> rising;         // the seats of those who are being revived
    std::vector<Outcome> postponed;  // what else the action does to them
};

// A plain blow or shot.
class AttackCommand : public StrikeCommand {
public:
    using StrikeCommand::StrikeCommand;
    void execute() override;

private:
    void strike();
};

// Plain healing, of which outcome bits and buffs are no part.
class TreatCommand : public StrikeCommand {
public:
    using StrikeCommand::StrikeCommand;
    void execute() override;

private:
    void heal();
};

// A skill: its effect shows on each target or once on the field, and the outcomes at the moment that its row names.
class SkillCommand : public StrikeCommand {
public:
    SkillCommand(Hero* sponsor, Ref<BattleVo> action, Ref<SkillData> skill) : StrikeCommand(sponsor, action), skill(skill) {}
    void execute() override;

protected:
    void show(Hero& target, const BattleTarget& outcome) override;

private:
    void castOnField();
    Ref<SkillData> skill;
};

// What comes before a skill that is cast from afar: the gesture, and the missiles if it has any.
class MageBallCommand : public Command {
public:
    MageBallCommand(Hero* sponsor, std::vector<int> seats, bool shoots) : Command(sponsor), seats(seats), shoots(shoots) {}
    void execute() override;

private:
    void cast();
    std::vector<int> seats;
    bool shoots;
};
