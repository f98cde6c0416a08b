#pragma once
#include "game/features/battle/PowerSkill.h"
#include "game/features/battle/StrikeCommand.h"

// Turns one action of the record after another into commands for the figures. The next begins when the outcome of the last has
// shown, while its sponsor is still walking back. Whatever the record holds, the replay ends.
class BattleDriver : public Object {
public:
    void starup();
    bool skip = false;  // ends the replay at the next step
    Signal<const HeroData&> onPowerSkill;
    Signal<> onGameOver;
    void dispose() override;

private:
    void execute();
    Ref<BattleVo> nextPlayable();
    void begin(Hero& sponsor, const Ref<BattleVo>& action);
    void queue(Hero& sponsor, const std::vector<int>& seats, bool melee, Ref<Command> opening = nullptr);
    void skillDeal(Hero& sponsor, const std::vector<int>& seats, const SkillData& skill);
    void stalled();
    void gameOver();

    Ref<StrikeCommand> strike;  // of the running action
    Ref<PowerSkill> cinematic;
    int guard = 0;
};
