/*
 * Starts a fight against another player's heroes. The arena must first ask the server for them,
 * while the ladder brings them along; both ways meet in start(). One shared instance keeps the id
 * and name from the request until the reply, which is started with them.
 */
#include "game/features/battle/ArenaBattleLoader.h"
#include "engine/controls/PopUps.h"
#include "game/features/battle/LoadingScene.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"

void ArenaBattleLoader::construct() {
    // The last challenge belongs to the account, so the next account cannot repeat it.
    services().accountLeft.add({this, [this] { fightData.reset(); }});
}

bool ArenaBattleLoader::repeatChallenge() {
    auto last = instance<ArenaBattleLoader>().fightData;
    if (!last || ArenaDareData::get()->number <= 0) return false;
    load(last->first, ArenaFight::challenge, last->second);
    return true;
}
void ArenaBattleLoader::load(int id, int type, int name) {
    auto& self = instance<ArenaBattleLoader>();
    self._id = id;
    self._name = name;
    // Only a challenge is kept for repeatChallenge(); a fight of another type leaves the
    // remembered one in place.
    if (type == ArenaFight::challenge) self.fightData = {id, name};
    // Listening begins before the request goes out, and ends with the first reply, whether it
    // grants the fight or refuses it.
    instance<Facade>().addObserver(SArena_RivalFightInfo::CMD, {&self, &ArenaBattleLoader::answered});
    ArenaDareData::get()->type = type;

    auto request = create<CArena_RivalFightInfo>();
    request->id = id;
    request->type = type;
    Message::sendMessage(request);
}
void ArenaBattleLoader::answered(Ref<SArena_RivalFightInfo> reply) {
    instance<Facade>().removeObserver(SArena_RivalFightInfo::CMD, {this, &ArenaBattleLoader::answered});
    if (reply->code == ReplyCode::ok) return start(_name, _id, reply->messege, false);
    Clickable::addTips(reply->code, {{1, "arena_no_challenges"}, {2, "JieBangNoenough"}, {3, "No_Challenge_yourself"}});
}

void ArenaBattleLoader::showBattle(int name, int id, const std::vector<Ref<RivalMessage>>& messages) {
    start(name, id, messages, true);
}
void ArenaBattleLoader::start(int name, int id, const std::vector<Ref<RivalMessage>>& heroes, bool ladder) {
    // Asked before anything is closed, so that without heroes the player stays on his screen.
    if (heroes.empty()) return Clickable::addTips("rival_missing");
    auto rivals = heroes;  // they may belong to a screen that closes now
    player().game_type = GameMgr::PVP;
    dialogs().closeAllDialog();
    popUps().removeAll();
    scenes().changeScene<LoadingScene>()->loader->loadRival(id, rivals, name, ladder);
}
