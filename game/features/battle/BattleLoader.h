#pragma once
#include "game/features/battle/BattleScene.h"
#include "game/protocol/Arena.h"
#include "game/protocol/Role.h"

// Sets up the enemy's side, loads all that the battle shows and plays, and enters the battle scene.
class BattleLoader : public Object {
public:
    void load(int pointID, int pos);  // a stage, and its `BattleKind`
    void loadRival(int id, const std::vector<Ref<RivalMessage>>& heroes, int name, bool ladder);

private:
    void staminaTold(Ref<SGet_tired> reply);
    void loadStage();
    void queueField();
    void loaded();
    void enter();
    void releaseGuide();

    Ref<BattleSetting> setting;
};
