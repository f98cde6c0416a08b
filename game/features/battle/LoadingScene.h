#pragma once
#include "game/features/battle/BattleLoader.h"
#include "game/framework/SceneMgr.h"

// Shown while a battle is prepared: a runner, a bar that fills once, and a tip. Leaving it ends the preparation.
class LoadingScene : public BaseScene {
public:
    CONTROL(titleTxt, label(20).size(600, 40));
    const Ref<BattleLoader> loader = create<BattleLoader>();
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void loadStage(const Value& stageAndKind);
};
