#pragma once
#include "engine/core/Signal.h"
#include "game/protocol/Battle.h"

// The actions of the battle that is replayed, and how far it has got.
class CommandSet : public Object {
public:
    static constexpr int endCount = 30;  // the limit of rounds that is shown; a record may have more

    void init(std::vector<Ref<BattleVo>> battleCommands) {
        actions = std::move(battleCommands);
        index = 0;
    }
    Ref<BattleVo> getCommand() const { return index < actions.size() ? actions[index] : nullptr; }
    Ref<BattleVo> pop() { return index < actions.size() ? actions[index++] : nullptr; }
    int getIndexCount() const { return getCommand() ? getCommand()->bout : -1; }  // the round of the next action

private:
    std::vector<Ref<BattleVo>> actions;
    size_t index = 0;
};
inline CommandSet& commandSet() { return instance<CommandSet>(); }
