#pragma once
#include "game/player/QorDataInfoManager.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Role.h"

// Keeps the player's money, goods and heroes as the server tells of each change, whatever screen is shown. The way into the
// game fills them first (`RoleInfomationMessage`).
class PossessionsManager : public QorDataInfoManager {
public:
    void clears() override;

protected:
    void initObserver() override;

private:
    void diamond(Ref<SGet_game_diamond> record);
    void coin(Ref<SGet_game_coin> record);
    void honor(Ref<SGet_game_honor> record);
    void luck(Ref<SGet_game_luck> record);
    void goodsChanged(Ref<SAllgoods> record);
    void goodsGone(Ref<SDelGoods> record);
    void newHero(Ref<SNewhero> record);
    void heroesGone(Ref<SDeletehero> record);
};
