#include "game/features/battle/BattleScene.h"
#include <fmt/ranges.h>
#include "engine/core/Log.h"
#include "engine/device/Application.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/BattleEnding.h"
#include "game/features/battle/BattleExit.h"
#include "game/features/battle/BattleResult.h"
#include "game/features/battle/CommandSet.h"
#include "game/features/battle/NewBattleWords.h"
#include "game/features/battle/Position.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/Countdown.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MsgDialog.h"
#include "game/player/StageStories.h"
#include "game/tables/Val.h"
#include "game/widgets/FighterFiles.h"
#include "game/widgets/ScreenEffects.h"
#include "game/widgets/ShowLoader.h"

CLASS(BattleScene)

namespace {

constexpr double basesY = 205;
constexpr double bossIntroSide = 400, bossMarkerLift = 20;
constexpr double shakeSeconds = 0.2;

// What a request says that it is for.
enum RequestType { mainLineBattle = 1, dungeonBattle = 2, versusBattle = 3, nightmareBattle = 5 };

Ref<HeroData> heroOfVideo(const videoHeroes& entry) {
    auto row = HeroData::hero().getValue(entry.type);
    auto hero = row ? clone(row) : create<HeroData>();
    hero->copy(entry);
    hero->id = entry.seat;
    hero->team = Team::own;
    return hero;
}

}  // namespace

BattleScene& BattleScene::current() {
    auto* scene = dynamic_cast<BattleScene*>(scenes().getCurScene().get());
    if (!scene) missing("the battle scene");
    return *scene;
}

void BattleScene::setData(const Value& v) {
    player().reward_Battle = nullptr;
    setting = v.as<Ref<BattleSetting>>();
}
void BattleScene::addListenerHandler() {
    addServerListener(&BattleScene::recordArrived);
    addServerListener(&BattleScene::videoArrived);
    addServerListener(&BattleScene::prizeArrived);
    addContextListener(EventType::UPDATE_BATTLE_STATUS, &BattleScene::formationConfirmed);
    addContextListener(EventType::RESET_GAME, &BattleScene::formationAgain);
    addContextListener(EventType::CONNNECT, &BattleScene::connectedAgain);
    services().activated.add({this, &BattleScene::activated});
    driver->onGameOver.add({this, &BattleScene::gameOver});
}
void BattleScene::show() {
    layGround();
    instance<SoundManager>().playMusic(setting->music());
    startUp();
}
void BattleScene::dispose() {
    if (disposed()) return;
    if (setting) instance<SoundManager>().tweenVolumeSmall(setting->music(), 0, 1);
    if (isRequested) BattleResult::bookLater(setting);
    removeBoss();
    battleFigures().clear();
    driver->dispose();
    BattleSceneBase::dispose();
    commandSet().init({});
    commandSet().onSkip.removeAll();
    instance<HeroDataMgr>().battleHeros.clear();
    player().tollgateData = nullptr;
    player().isGameover = true;
    constants().speed = 1;
    BattleAssets::release();
    if (auto clips = animations().pool(); !clips.empty()) logInfo("Clips that outlive the battle: {}", fmt::join(clips, ", "));
}

void BattleScene::layGround() {
    double screenWidth = constants().virtualWidth;
    double exactWidth = constants().wholeScreen().w;
    for (auto& picture : {stillGround, ground}) {
        picture->setTexture(battleAssets().getTexture(replaceFirst(setting->field(), "map", "map_1")));
        picture->fitTexture();
        picture->setWidth(std::max(picture->width(), exactWidth));
        picture->setX((exactWidth - picture->width()) / 2);
    }
    bases->add(image("ui_array_base_map").at(0, basesY));
    bases->add(image("ui_array_base_map").at(screenWidth - Constants::virtualEmbattleWidth, basesY));
}
void BattleScene::addEffect(Ref<DisplayObject> effect, double x, double y) {
    effect->setPlace(x, y);
    effectLayer->add(effect);
}
// What rises from the outermost seats stays on the screen. One that would cover another, or be covered, begins a little lower
// or higher. Where nothing is free it keeps its usual place.
void BattleScene::addMark(Ref<RisingMark> mark, double x, double y) {
    static constexpr double shifts[] = {0, 15, -15, 30, -30, 45, -45, 60, -60, 75, -75, 0};
    double margin = mark->width();  // it has half its size yet
    mark->setPlace(std::max(margin, std::min(x, constants().virtualWidth - margin)), y);
    const auto others = marks();
    for (double shift : shifts) {
        mark->setY(y + shift);
        if (std::ranges::none_of(others, [&](auto* other) { return mark->willMeet(*other); })) break;
    }
    markLayer->add(mark);
}
std::vector<RisingMark*> BattleScene::marks() const {
    std::vector<RisingMark*> all;
    for (int i = 0; i < markLayer->count(); ++i)
        all.push_back(&dynamic_cast<RisingMark&>(markLayer->at(i)));
    return all;
}
void BattleScene::clearOfMarks(const Box& place) {
    for (auto* mark : marks())
        mark->giveWayTo(place);
}
void BattleScene::shake() {
    std::erase_if(shakes, [](auto& shake) { return !juggler().contains(shake.get()); });
    shakes.push_back(create<ShakeScreen>(field, shakeSeconds));
    shakes.back()->start();
    stillGround->visible = true;
    juggler().cancel(shakeEnd);
    shakeEnd = delayCall([this] { stillGround->visible = false; }, 2 * shakeSeconds);
}

void BattleScene::startUp() {
    if (battleUI) return;
    awaitsRecord = hasFigures = hasActions = false;
    team.clear();
    bases->visible = true;
    battleFigures().clear();
    for (auto& unit : instance<HeroDataMgr>().battleHeros.values()) {
        if (unit->team != Team::own && Position::isSeat(unit->seat)) addToRoleLayer(battleFigures().createHero(unit));
    }
    if (auto point = setting->point()) dataEye().beginTollgate(point->pointName);
    removeBoss();
    letBossEnter();
    commandSet().onSkip.add({this, &BattleScene::permitSkip}, true);
    dialogs().deleteDlgByClass(Screen::formation);  // one whose battle was refused may still be sliding away
    dialogs().open(Screen::formation, setting->tollgate,
                   {.okFun = {this, &BattleScene::requestBattle}, .cancelFun = {this, [] { leaveBattle(); }}, .mask = false});
}
// A record that was on its way when the line broke may be lost, or come on the new one.
void BattleScene::connectedAgain() { isRecordInDoubt = isRequested && !hasActions; }
// All else has come. If the lost record would have told that the next stage is won, the player need not fight there again, and
// he cannot where the server has granted only that one fight: against another player, or for a key. Else all begins again with
// the formation.
void BattleScene::renew() {
    if (hasActions) return;
    const bool isGrantedOnce = !setting->tollgate || setting->tollgate->castNightmareGoods();
    if (player().tollgateID > nextStage || (isRecordInDoubt && isGrantedOnce)) return leaveBattle();
    if (isRecordInDoubt && awaitsRecord) startUp();
}
// The battle was refused, or its record is late. The player tries again or leaves, unless the record comes after all.
void BattleScene::formationAgain() {
    startUp();
    guide().battleFellThrough();
}
// No dialog opens while the app rests in the background.
void BattleScene::activated() {
    if (!awaitsRecord && !hasActions && !dialogs().isShow(Screen::formation)) formationAgain();
}
// The boss enters, but never over a message: he waits until it is read. Why a battle begins anew is told right after this, and so
// he makes way for it, too.
void BattleScene::letBossEnter() {
    auto point = setting->point();
    if (!point || point->boss_level <= 0) return;
    if (dialogs().isShow(Screen::message))
        removeBoss();
    else if (!bossIntro)
        announceBoss(*point);
    bossCall = delayCall(&BattleScene::letBossEnter, 0);
}
void BattleScene::announceBoss(const MainLineData& point) {
    if (int seat = Val::enemySeat(point.boss_seat); Position::isSeat(seat)) {
        bossMarker = loopingEffect("effect_006");
        addEffect(bossMarker, Position::getPoint(seat).x, Position::getPoint(seat).y - bossMarkerLift);
    }
    auto& screen = constants();
    double side = bossIntroSide * screen.dialogScale();
    bossIntro = animations().createSecneEffect(point.boss_level == 1 ? "effect_007" : "effect_008",
                                               (screen.FullScreenWidth - side) / 2, (screen.FullScreenHeight - side) / 2,
                                               *session().layerGlobal, nullptr, {this, &BattleScene::removeBoss});
    bossIntro->setScale(screen.dialogScale());
}
void BattleScene::removeBoss() {
    juggler().cancel(std::exchange(bossCall, 0));
    if (bossIntro) std::exchange(bossIntro, nullptr)->dispose();
    if (bossMarker) std::exchange(bossMarker, nullptr)->dispose();
}

void BattleScene::requestBattle() {
    auto request = create<CBattle>();
    if (auto stage = setting->tollgate) {
        bool dungeon = setting->pos == BattleKind::dungeon;
        constexpr int lastPlainStage = 20000;
        RequestType plain = dungeon ? dungeonBattle : mainLineBattle;
        request->type = stage->id > lastPlainStage ? nightmareBattle : plain;
        request->currentCheckPoint = stage->id;
        request->pos = dungeon ? BattleKind::dungeon : 0;
        if (dungeon) instance<FbData>().useOne();
    } else {
        request->type = versusBattle;
        request->currentCheckPoint = setting->id;
    }
    BattleResult::bookLater(nullptr);  // replies come in the order of their requests, so one that was due before is lost
    isRequested = awaitsRecord = true;
    isRecordInDoubt = false;
    ShowLoader::add();
    sendMessage(request);
}

void BattleScene::formationConfirmed(const Value& heroes) {
    if (!awaitsRecord && !hasActions) return;  // the request could not be sent
    std::vector<Ref<HeroData>> formation;
    for (auto& hero : heroes.list())
        formation.push_back(hero.as<Ref<HeroData>>());
    loadTeam(formation);
}
void BattleScene::loadTeam(std::vector<Ref<HeroData>> heroes) {
    removeBoss();
    bases->visible = false;
    team = std::move(heroes);
    ShowLoader::add();
    loadMeSelfBattleHeros(team, battleAssets());
    loadQueued({this, &BattleScene::createTeam}, battleAssets());
}
void BattleScene::createTeam() {
    if (hasFigures || (!awaitsRecord && !hasActions)) return;
    for (auto& hero : std::exchange(team, {}))
        addOwnFigure(hero);
    if (setting->tollgate) {
        // They come last, for a seat that they share is theirs.
        for (auto& helper : setting->tollgate->helpHeroList())
            addOwnFigure(instance<HeroDataMgr>().createHero(helper)->sourceHero);
    }
    hasFigures = true;
    gameStart();
}
void BattleScene::addOwnFigure(const Ref<HeroData>& hero) {
    if (!Position::isSeat(hero->seat)) return;
    auto fighter = clone(hero);
    fighter->currenthp = fighter->hp;
    addToRoleLayer(battleFigures().createHero(fighter));
}

void BattleScene::recordArrived(Ref<SBattle> record) {
    if (!isRequested) return;  // it is of a battle that was left, and booked with that

    // Who was refused may have asked again before the first record came. Both were fought, and he sees the first.
    if (hasActions) return BattleResult::bookUnseen(*record, *setting);
    if (!std::exchange(awaitsRecord, false)) leaveFormation();
    BattleResult::keepForShow(record, *setting);
    BattleResult::book(*record, *setting);
    takeActions(record->battleCommands, record->battleHeroes);
}
// The record was only slow. It tells of the formation as it was confirmed, and so what was changed since is undone.
void BattleScene::leaveFormation() {
    if (auto box = dialogs().getDlg<MsgDialog>(); box && box->tellsOfConnection()) dialogs().deleteDlg(*box);
    dialogs().closeAllButMessage();
    if (gameSocket().awaits(CEmbattle::CMD)) GameMessage::sendEmBattle();  // on the server, too
    guide().isLoading = true;
    guide().gotoNext();
    auto heroes = instance<HeroDataMgr>().getOnBattleHero();
    loadTeam({heroes.begin(), heroes.end()});
}
void BattleScene::videoArrived(Ref<SVideoInfo> video) {
    if (awaitsRecord || hasActions) return;
    if (video->videoData.empty()) {
        addTips("video_missing");
        return leaveBattle();
    }
    player().sBattle = nullptr;
    player().battle_type = BattleKind::video;
    player().isPass = true;
    std::vector<Ref<HeroData>> heroes;
    for (auto& entry : video->heroes)
        heroes.push_back(heroOfVideo(*entry));
    takeActions(video->videoData.front()->videoCommands, video->videoData.front()->videoHeroes);
    loadTeam(heroes);
}
void BattleScene::prizeArrived(Ref<SColiseumPrizeSend> prize) { player().reward_Battle = prize; }
void BattleScene::takeActions(std::vector<Ref<BattleVo>> actions, std::vector<Ref<battleHeroesVo>> start) {
    // The formation or the video was perhaps answered late. Unless more is owed, the offer to connect again is out of date.
    auto box = dialogs().getDlg<MsgDialog>();
    if (box && box->offersToConnect() && !gameSocket().isOutOfReach()) dialogs().deleteDlg(*box);

    commandSet().init(std::move(actions));
    startingLife = std::move(start);
    hasActions = true;
    gameStart();
}

void BattleScene::gameStart() {
    if (!hasFigures || !hasActions) {
        if (gameSocket().connected()) ShowLoader::add();  // else it would lie over the offer to connect again
        return;
    }
    ShowLoader::remove();
    for (auto& start : startingLife) {
        auto figure = battleFigures().at(start->pos);
        if (!figure) continue;
        figure->data->hp = figure->data->oldHp = start->hp;
        figure->setHp(start->hp);
    }
    battleUI = uiLayer->control("hud", create<BattleUI>());
    battleUI->listen(BattleUI::PASS, {this, [this] { driver->skip = true; }});
    driver->onPowerSkill.add({battleUI.get(), &BattleUI::freeSkill});

    bool told = setting->tollgate && player().sBattle;
    auto story = told ? StageStories::getStory(setting->stageId(), StoryMoment::beforeBattle) : nullptr;
    if (!story) return showVersus();
    uiLayer->control("story", create<NewBattleWords>(story, Callback<>{this, &BattleScene::showVersus}));
}
void BattleScene::showVersus() {
    battleUI->showBattleView();
    playSound("vs");
    animations().createSecneEffect("effect_003", constants().virtualWidth / 2.0, constants().virtualHeight / 2.0, *effectLayer,
                                   nullptr, {driver.get(), &BattleDriver::starup});
}
// Whoever has passed a stage of the main line need not watch it to the end.
void BattleScene::permitSkip() {
    if (player().game_type == GameMgr::MAIN_LINE && setting->tollgate && setting->stageId() < player().tollgateID)
        battleUI->skip = true;
}
void BattleScene::gameOver() { control("ending", create<BattleEnding>(setting->stageId())); }
