/*
 * Shows the dungeon map as a single wide page that scrolls sideways, and switches between its
 * normal and hard mode. The page comes from a chapter built here, and the scroll position is kept
 * in a shared instance, so it survives the scene. Switching and fighting both depend on the
 * selected stage.
 */
#include "game/features/map/NewFbScene.h"
#include "game/features/map/NewMainWorldRender.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"

CLASS(NewFbScene)

namespace {

constexpr int dungeonPageWidth = 1840;

// Where the dungeon map was left, by whichever account.
struct DungeonMapPlace : Object {
    int curr_pos = 0;
};

// The tables have no chapter for the dungeons.
Ref<MainLineData> dungeonChapter() {
    constexpr int first = 1001, last = 1013;
    auto chapter = create<MainLineData>();
    chapter->chapterID = PageLayout::dungeonChapter;
    chapter->startIndex = first;
    // The scope holds the first and last number as text, here "1001" and "1013".
    chapter->chapterScopeId = {std::to_string(first), std::to_string(last)};
    return chapter;
}

}  // namespace

void NewFbScene::init() {
    setUpControls();
    player().game_type = GameMgr::FB;
    list_map->setRows<NewMainWorldRender>({.order = Tiles::columns, .w = dungeonPageWidth, .h = list_map->height()});
    list_map->setPolicy(Scroller::on, Scroller::off);
}
void NewFbScene::show() {
    updateTired();
    list_map->setData({dungeonChapter()});
    offerStamina();
    // Comes after setData, as the list needs its page before it can be scrolled to a place.
    list_map->setHorizontalPosition(instance<DungeonMapPlace>().curr_pos);
    disparkControl().removeDisparkHandler(Feature::dungeon);
}
void NewFbScene::listMapScroll() {
    int& curr_pos = instance<DungeonMapPlace>().curr_pos;
    // Without a real move, nothing is stored and the bottom controls are left alone.
    if (list_map->horizontalPosition() == curr_pos) return;
    curr_pos = int(list_map->horizontalPosition());
    hiddenBottomHandler();
}

void NewFbScene::onModleClick(Cause cause) {
    if (cause == Cause::tap && view_reward->knob->isTweening()) return;
    // A tap asks for the other mode; any other cause keeps the present one but tests again whether
    // the selected stage admits it.
    bool wantsHard = cause == Cause::tap ? !isNightmare : isNightmare;
    if (wantsHard && !admitsHardMode()) return resetMode();
    isNightmare = wantsHard;
    showMode("hard_modle");
    if (isNightmare) disparkControl().removeDisparkHandler(Feature::nightmare);
}
// Says no without a selection, without a hard version of the stage, or while that is locked; the
// last two also tell the player why.
bool NewFbScene::admitsHardMode() const {
    if (!selected_data) return false;
    auto hard = selected_data->nightmareData();
    if (!hard) {
        addTips("no_hard_modle");
        return false;
    }
    auto point = MainLineData::getPoint(hard->id);
    // Locked while the player's progress is below the point: 1004 against 1005 is locked, 1005 is
    // open. A stage without a point counts as open.
    bool locked = point && player().tollgateID < point->pointID;
    if (locked) NewMainTag::tellLocked(*point);
    return !locked;
}
void NewFbScene::onBattleClick() {
    // Does nothing when stageToFight yields no stage.
    if (auto stage = stageToFight()) GameMessage::gotoTollgateData(stage->id);
}
