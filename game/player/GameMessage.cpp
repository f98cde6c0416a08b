/*
 * Leads the player from a stage's checks into its battle and back to where he was. A request for a
 * stage is measured against his stamina first, then takes one of three paths: a price in goods, a
 * nightmare check by the server, or straight on. Each path that succeeds ends in `loaderGame`,
 * which stores the way back that `gotoTollgateBack` later rebuilds. Between the nightmare request
 * and its reply, the stage and its way back wait in fields of their own.
 */
#include "game/player/GameMessage.h"
#include <algorithm>
#include "engine/core/Log.h"
#include "game/framework/CodeError.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Kinds.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/ResignDlg.h"

// Both the most entries taken from a ranking and the length to which the dispatched list is
// padded.
static constexpr size_t videoSlots = 3;

void GameMessage::addListenerHandler() {
    addHandler(&GameMessage::battleRank);
    addHandler(&GameMessage::nightmareInfo);
    addHandler(&GameMessage::nightmareStatus);
    addHandler(EventType::NO_REPLY, &GameMessage::stopWaiting);  // a late reply must not call him away
}
void GameMessage::clear() {
    // The way back holds scenes and dialogs of the old account, and `nightmareInfo` writes his
    // stars into the shared stage table, so both are dealt with here.
    wayBack = nightMare_back = {};
    nightMare_id = 0;
    TollgateData::reset();
}

// What tells of something that has just happened cannot be shown again, the result of a battle above all.
static bool isNews(const std::pair<const Class*, Value>& dialog) {
    constexpr std::string_view names[] = {Screen::battleWon, Screen::battleLost, Screen::message, Screen::featureOpened};
    return std::ranges::find(names, dialog.first->name) != std::end(names);
}
WayBack WayBack::here() {
    WayBack back{scenes().sceneClass, dialogs().currDialogs()};
    if (scenes().isScene(Screen::battle)) back.scene = Class::find(Screen::city);
    // This filters the copy in `back`; the dialogs on the screen stay open.
    std::erase_if(back.above, isNews);
    return back;
}

void GameMessage::gotoTollgateData(int id, const WayBack& back) {
    auto stage = TollgateData::hash().getValue(id);
    if (!stage) return logWarning("找不到关卡：{}", id);
    // Equal stamina is enough: with 5 left, a stage that needs 6 leads to the purchase and this
    // request ends, while one that needs 5 goes on.
    if (player().tired < stage->tired) return GoodsMessage::onBuyTiredClick();
    auto& self = instance<GameMessage>();
    // The price comes before the nightmare test, so a stage with a price is not sent to the server
    // for that check. If 3 pieces are needed, owning 3 brings the question and owning 2 the places
    // where they drop. The answer comes later, so the lambda holds its own copies of `id` and
    // `back`.
    if (auto price = stage->castNightmareGoods()) {
        if (WidgetData::pileByType(price->type) >= price->pile)
            ResignDlg::ask(Langue::filled("cast_nightmare_goods", fmt::format("{}x{}", price->pile, price->name)),
                           {&self, [id, back] { loaderGame(id, back); }});
        else
            dialogs().open(Screen::dropPlaces, price);
    } else if (stage->isNightMare()) {
        if (awaits(CFbNightmare::CMD) || !getCheckFbNightmareStatus(id)) return;  // one reply at a time
        // Stored after the request has gone out, so a failed send leaves no stage waiting.
        self.nightMare_id = id;
        self.nightMare_back = back;
    } else {
        loaderGame(id, back);
    }
}
void GameMessage::gotoOldTollgateData(int id) { gotoTollgateData(id, instance<GameMessage>().wayBack); }
void GameMessage::loaderGame(int id, const WayBack& back) {
    // By default, and from `gotoOldTollgateData`, `back` is this very field, and the assignment
    // leaves it as it was.
    instance<GameMessage>().wayBack = back;
    auto stage = TollgateData::hash().getValue(id);
    dialogs().closeAllDialog();
    scenes().changeScene(Screen::battleLoading);
    // Goes out after the change of scene. A stage that the table lacks counts as main line.
    dispatch(EventType::LOAD_STAGE, Value::List{id, stage && stage->isFb() ? BattleKind::dungeon : BattleKind::mainLine});
}
bool GameMessage::gotoTollgateBack() {
    // A copy, as the scene and dialogs opened below may run code that changes the stored one,
    // `removeBackDialog` for instance, while the loop is still going through it.
    const WayBack back = instance<GameMessage>().wayBack;
    if (!back.scene) return false;
    dialogs().closeAllDialog();
    scenes().changeScene(*back.scene);
    for (auto& [type, parameter] : back.above)
        dialogs().open(*type, parameter);
    return true;
}
void GameMessage::removeBackDialog(std::string_view name) {
    auto& above = instance<GameMessage>().wayBack.above;
    auto at = std::ranges::find_if(above, [&](auto& dialog) { return dialog.first->name == name; });
    if (at != above.end()) above.erase(at);
}

void GameMessage::sendEmBattle() {
    auto& roster = instance<HeroDataMgr>();
    auto request = create<CEmbattle>();
    for (auto& hero : roster.getOnBattleHero()) {
        // Heroes beyond the number of seats are left out. With nobody in the formation, the
        // request still goes out with an empty list.
        if (int(request->heroes.size()) == roster.seatMax()) break;
        auto position = create<HeroPosition>();
        position->id = hero->id;
        position->position = hero->seat;
        request->heroes.push_back(position);
    }
    sendMessage(request);
}
void GameMessage::sendBattleRank(int id) {
    auto request = create<CVideoRank>();
    request->tollgateid = id;
    sendMessage(request);
}
void GameMessage::sendBattleRankVideoInfo(int id, int tollgateid) {
    auto request = create<CVideoInfo>();
    request->tollgateid = tollgateid;
    request->id = id;
    sendMessage(request);
}
void GameMessage::battleRank(Ref<SVideoRank> reply) {
    std::vector<Ref<VideoRankSlot>> best;
    for (auto& entry : reply->videoRankInfo) {
        if (best.size() == videoSlots) break;
        auto slot = create<VideoRankSlot>();
        slot->copy(*entry);
        // Set before the sorting, which would otherwise lose the place in the server's list.
        slot->index = int(best.size());
        best.push_back(slot);
    }
    // Weakest first, and equal powers keep the server's order. Powers of 900, 700 and 800 come out
    // as 700, 800, 900 with the indexes 1, 2, 0.
    std::ranges::stable_sort(best, {}, [](auto& slot) { return slot->power; });
    Value::List slots(best.begin(), best.end());
    // Fills up with empty values: two recorded battles give two slots and one empty value, so
    // listeners can count on three.
    slots.resize(videoSlots);
    dispatch(EventType::UPDATE_BATTLE_VIDEO_RANK, slots);
}

void GameMessage::getFbNightmareInfo() { sendMessage(create<CFbNightmareInfo>()); }
void GameMessage::nightmareInfo(Ref<SFbNightmareInfo> reply) {
    for (auto& entry : reply->nightmareInfo) {
        auto stage = TollgateData::hash().getValue(entry->id);
        if (!stage) continue;
        stage->nightmare_star = entry->star;
        // The linked stage gets the same stars, so that both entries of the table agree.
        if (auto linked = stage->nightmareData()) linked->nightmare_star = entry->star;
    }
    dispatch(EventType::UPDATE_MAINLINE_STAR);
}
bool GameMessage::getCheckFbNightmareStatus(int id) {
    auto request = create<CFbNightmare>();
    request->id = id;
    return sendMessage(request);
}
void GameMessage::nightmareStatus(Ref<SFbNightmare> reply) {
    // Cleared whatever the code is, so one request loads at most one stage. An id of 0 means that
    // no stage waits, and then the reply brings at most a tip.
    int id = std::exchange(nightMare_id, 0);
    addTips(reply->code, {{1, "nightmare1"}, {2, "nightmare2"}, {3, "nightmare3"}}, codeError(reply->code));
    if (reply->code == ReplyCode::ok && id > 0) loaderGame(id, nightMare_back);
}
