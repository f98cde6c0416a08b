/*
 * Leads from the last action of a battle to its result, in steps that start one another by
 * callback: the story, the winners' pose, the chest, the result screen. Steps that do not apply
 * are passed over, as only a won stage of the main line has the pose and the chest. The record in
 * player().sBattle decides the way; without one, showResult() loads the stage to be played instead
 * of opening a result.
 */
#include "game/features/battle/BattleEnding.h"
#include "game/features/battle/BattleExit.h"
#include "game/features/battle/Hero.h"
#include "game/features/battle/NewBattleWords.h"
#include "game/features/battle/Position.h"
#include "game/features/guide/ViewGuideManager.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/SoundManager.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/StageStories.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Kit.h"

namespace {

constexpr int chestSeat = 24;

void playAlone(std::string_view sound) {
    instance<SoundManager>().stopAllSounds();
    Clickable::playSound(sound);
}

}  // namespace

void TreasureChest::init() {
    // The quad spans the whole screen, so a tap beside the chest counts too.
    add(quad(constants().wholeScreen().w, constants().virtualHeight).alpha(0.2));
    Point place = Position::getPoint(chestSeat);
    chest = animations().create("effect_036", assetMgr());
    chest->setPlace(place.x, place.y);
    add(chest);
    hint = label(22, Ink::highlight).at(place.x - 100, place.y + 36).size(200, 36).bold().outline(Ink::outline, 3).hidden().it;
    hint->setText(getLangue("tap_chest"));
    add(hint);
    addClickFun(this, &TreasureChest::tapped);
    playAlone("diaoluo");
    play("out", &TreasureChest::landed);
}
void TreasureChest::play(std::string_view animation, void (TreasureChest::*then)()) {
    chest->play(animation);
    // An animation with nothing to follow it loops: "round" goes on until the tap, while "out" and
    // "open" end and lead to the next step.
    chest->animation->looping = !then;
    if (then) chest->animationComplete.add({this, then}, true);
}
void TreasureChest::landed() {
    play("round", nullptr);
    instance<SoundManager>().stopAllSounds();
    instance<SoundManager>().playMusic("piaofu");
    waits = true;
    hint->visible = true;
}
void TreasureChest::tapped() {
    // True only between the landing and the first tap, so an early tap is ignored and a double tap
    // opens the chest once.
    if (!std::exchange(waits, false)) return;
    hint->visible = false;
    playAlone("kaixiang");
    play("open", &TreasureChest::emptied);
}
void TreasureChest::emptied() {
    dispose();
    opened();
}

void BattleEnding::show() {
    auto record = player().sBattle;
    if (!record) return showResult();
    auto story = StageStories::getStory(point, record->won() ? StoryMoment::afterVictory : StoryMoment::afterDefeat);
    if (!story) return startBoxAnimation();
    control("story", create<NewBattleWords>(story, Callback<>{this, &BattleEnding::startBoxAnimation}));
}
void BattleEnding::startBoxAnimation() {
    // The record is there, because show() goes straight to the result without one.
    if (!player().sBattle->won() || player().game_type != GameMgr::MAIN_LINE) return showResult();
    for (auto& [seat, figure] : battleFigures().hash) {
        // The fallen of the own side take no part in the pose.
        if (figure->isOwn() && !figure->isDown()) figure->command->addCommand(create<WinCommand>(figure.get()));
    }
    // The delay leaves the pose some time before the chest comes down.
    delayCall(&BattleEnding::showBoxAnimation, Val::BATTLE_DRIVER_DELAY);
}
void BattleEnding::showBoxAnimation() {
    control("chest", create<TreasureChest>(Callback<>{this, &BattleEnding::showResult}));
    disparkControl().checkBattleOpen();
}

void BattleEnding::showResult() {
    if (auto record = player().sBattle) {
        dispatch(EventType::BATTLE_GAME_OVER);
        dialogs().open(record->won() ? Screen::battleWon : Screen::battleLost, point,
                       {.okFun = {this, &BattleEnding::playAgain}});
        if (record->won()) {
            guide().isLoading = false;
            guide().gotoNext();
        } else {
            guide().onSetback.raise();
        }
    } else {
        GameMessage::loaderGame(point);  // who has seen how it is done tries it himself
    }
    gameSocket().tellAfterReplay();
    ViewGuideManager::checkViewGuide();
}

// What the player lacks for another try is offered on the map.
void BattleEnding::playAgain() {
    auto stage = TollgateData::hash().getValue(point);
    auto& game = player();
    // A fight against a player has no stage to enter again.
    if (!stage || game.game_type == GameMgr::PVP) return;
    bool mainLine = game.game_type == GameMgr::MAIN_LINE;
    auto price = stage->castNightmareGoods();
    // Stamina is asked first, so who lacks both stamina and goods is sent to the map for stamina
    // alone.
    if (game.tired < stage->tired) {
        game.buy_tired = true;
    } else if (mainLine && price && WidgetData::pileByType(price->type) < price->pile) {
        // With 2 in the bag and a price of 3, the stage is noted here for the map. Only the main
        // line asks this price.
        game.buy_goods = point;
    } else {
        return GameMessage::gotoOldTollgateData(point);
    }
    // Reached only when something is lacking; who has enough has already gone back into the stage.
    dialogs().closeAllDialog();
    backToTheMap();
}
