/*
 * Chooses the screen that follows a battle by the kind of game the player is in.
 */
#include "game/features/battle/BattleExit.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"

void backToTheMap() { scenes().changeScene(player().game_type == GameMgr::FB ? Screen::dungeonMap : Screen::worldMap); }

void leaveBattle() {
    bool versus = player().game_type == GameMgr::PVP;
    // True means that the way back is already taken, so nothing more is opened.
    if (!versus && GameMessage::gotoTollgateBack()) return;
    dialogs().closeAllDialog();
    if (!versus) return backToTheMap();
    bool ladder = std::exchange(session().isPvp, false);
    // The scene changes first, so that the dialog opens over the city.
    scenes().changeScene(Screen::city);
    dialogs().open(ladder ? Screen::ladder : Screen::arena);
}
