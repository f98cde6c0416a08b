#pragma once
#include "engine/core/Signal.h"
#include "game/protocol/Battle.h"

// The actions of the battle that is replayed, and how far it has got.
class CommandSet : public Object {
public:
    static constexpr int endCount = 30;  // the limit of rounds that is shown; a record may have more
    Signal<> onSkip;                     // the rest may be passed: at the fifth action, and at each one after it

    void init(std::vector<Ref<BattleVo>> battleCommands) {
        actions = std::move(battleCommands);
        index = 0;
    }
    Ref<BattleVo> getCommand() const { return index < actions.size() ? actions[index] : nullptr; }
    Ref<BattleVo> pop() {
        if (index == actions.size()) return nullptr;
        ++index;
        if (index >= actionsToSee) onSkip.raise();
        return actions[index - 1];
    }
    int getIndexCount() const { return getCommand() ? getCommand()->bout : -1; }  // the round of the next action

private:
    static constexpr size_t actionsToSee = 5;
    std::vector<Ref<BattleVo>> actions;
    size_t index = 0;
};
inline CommandSet& commandSet() { return instance<CommandSet>(); }
