#include "game/features/battle/BattleExit.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/QorPvpInfoManager.h"

// A victory, and a revenge however it went, changes what the ladder shows.
static void forgetOutdatedLadder(bool won) {
    auto& ladder = instance<QorPvpInfoManager>();
    bool fought = std::exchange(session().isPvped, false);
    if (!won && !(fought && ladder.type == QorPvpInfoManager::TYPE_FIGHT)) return;
    ladder.pvpRid = 0;
    ladder.updateRanks(won);
    ladder.outdate();
}

void backToTheMap() { scenes().changeScene(player().game_type == GameMgr::FB ? Screen::dungeonMap : Screen::worldMap); }

void leaveBattle(bool won) {
    bool versus = player().game_type == GameMgr::PVP;
    if (!versus && GameMessage::gotoTollgateBack()) return;
    dialogs().closeAllDialog();
    if (!versus) return backToTheMap();
    bool ladder = std::exchange(session().isPvp, false);
    if (ladder) forgetOutdatedLadder(won);
    scenes().changeScene(Screen::city);
    dialogs().open(ladder ? Screen::ladder : Screen::arena);
}
