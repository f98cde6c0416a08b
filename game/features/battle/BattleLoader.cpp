/*
 * Prepares a battle in a chain of steps that ends in enter(). A stage first has its stamina
 * checked, then queues its field, portraits and fighters; a rival's battle begins with the
 * queueing. Both go on in loaded() once their files are there. The setting is made at the start
 * and carries the choice of battle through the later steps.
 */
#include "game/features/battle/BattleLoader.h"
#include "engine/core/Timer.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/BattleExit.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Message.h"
#include "game/player/MsgDialog.h"
#include "game/player/StageStories.h"
#include "game/widgets/FighterFiles.h"

void BattleLoader::load(int pointID, int pos) {
    // Set before the stage is looked up, because backToTheMap() chooses the map by it.
    player().game_type = pos == BattleKind::dungeon ? GameMgr::FB : GameMgr::MAIN_LINE;
    auto stage = TollgateData::hash().getValue(pointID);
    if (!stage) {
        backToTheMap();
        dialogs().open<MsgDialog>(Langue::getLangue("NOSL"));
        return;
    }
    // The guide counts as loading until releaseGuide(). Each way out of a stage from here on has
    // to call it, as enter() does, and staminaTold() when stamina is short.
    guide().isLoading = true;
    guide().gotoNext();
    setting = create<BattleSetting>(stage, pos);
    if (player().tired >= stage->tired) return loadStage();

    // Stamina comes back with time, and only the server knows how much has.
    instance<Facade>().addObserver(SGet_tired::CMD, {this, &BattleLoader::staminaTold});
    Message::sendMessage(create<CGet_tired>());
}
void BattleLoader::staminaTold(Ref<SGet_tired> reply) {
    // Left in place, the observer would take later stamina replies for this one and load the stage
    // again.
    instance<Facade>().removeObserver(SGet_tired::CMD, {this, &BattleLoader::staminaTold});
    player().tired = reply->tired;
    player().time = reply->time;
    // With 4 known and 6 needed the server was asked; a reply of 6 goes on, one of 5 leads back to
    // the map.
    if (player().tired >= setting->tollgate->tired) return loadStage();
    releaseGuide();
    player().buy_tired = true;
    backToTheMap();
}

void BattleLoader::loadStage() {
    auto& stage = *setting->tollgate;
    // Must come before anything else is queued, since it clears the fighters and releases the
    // assets.
    queueField();
    for (auto& portrait : StageStories::getAllHalfPhoto(stage.id))
        battleAssets().enqueue(converURL().conver("portrait/" + portrait));
    loadMeSelfBattleHeros(stage.helpHeroList(), battleAssets());
    instance<HeroDataMgr>().createMonsters(stage);
    loadMonsters(&stage, {this, &BattleLoader::loaded}, battleAssets());
}
void BattleLoader::loadRival(int id, const std::vector<Ref<RivalMessage>>& heroes, int name, bool ladder) {
    setting = create<BattleSetting>(nullptr, BattleKind::versus, id);
    setting->isLadder = ladder;
    queueField();
    // The rival's heroes are created before the next line reads the fighters whose files it loads.
    instance<HeroDataMgr>().createRival(heroes, name);
    loadRiv(instance<HeroDataMgr>().battleHeros.values(), {this, &BattleLoader::loaded}, battleAssets());
}
// A preparation that was given up may have left its fighters and their art behind.
void BattleLoader::queueField() {
    instance<HeroDataMgr>().battleHeros.clear();
    BattleAssets::release();
    battleAssets().enqueue(converURL().conver("scene/" + setting->field()));
    battleAssets().enqueue(converURL().conver("battleBgm/" + setting->music() + ".mp3"));
}

// Decoding the music takes some milliseconds; it goes on beside the game until the field stands.
void BattleLoader::loaded() {
    instance<SoundManager>().prepareMusic(setting->music());
    later({this, &BattleLoader::enter});
}
void BattleLoader::enter() {
    dialogs().closeAllButMessage();
    // True for the ladder alone, not for the arena; leaveBattle() reads it to tell which of the
    // two to open again.
    session().isPvp = setting->isLadder;
    player().tollgateData = setting->tollgate;
    scenes().changeScene<BattleScene>(setting);
    if (setting->tollgate) releaseGuide();
}
void BattleLoader::releaseGuide() {
    guide().isLoading = false;
    guide().gotoNext();
}
