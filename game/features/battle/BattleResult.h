#pragma once
#include "game/protocol/Battle.h"

struct BattleSetting;

// What the record of a battle changes for the player.
namespace BattleResult {
void keepForShow(const Ref<SBattle>& record, const BattleSetting& setting);  // what the result screens read; before `book`
void book(const SBattle& record, const BattleSetting& setting);              // stamina, bag and progress
void bookUnseen(const SBattle& record, const BattleSetting& setting);        // also what the win screen would have written

// Books a record that comes when the player has left its battle. With no setting none is to come any more.
void bookLater(const Ref<BattleSetting>& setting);
}  // namespace BattleResult
