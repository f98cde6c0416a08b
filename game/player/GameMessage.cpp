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

static constexpr size_t videoSlots = 3;

static int kindOf(const TollgateData& stage) { return stage.isFb() ? BattleKind::dungeon : BattleKind::mainLine; }

void GameMessage::addListenerHandler() {
    addHandler(&GameMessage::battleRank);
    addHandler(&GameMessage::nightmareInfo);
    addHandler(&GameMessage::nightmareStatus);
    addHandler(EventType::CONNNECT, [this] { nightMare_id = 0; });
}
void GameMessage::clear() {
    cur_sceneClass = nullptr;
    cur_dialogs.clear();
    nightMare_id = 0;
}

void GameMessage::gotoTollgateData(int id, const Class* sceneClass, Dialogs dialogClass) {
    auto& self = instance<GameMessage>();
    self.cur_sceneClass = sceneClass;
    self.cur_dialogs = std::move(dialogClass);
    self.enter(id);
}
void GameMessage::gotoTollgateFromHere(int id) {
    // A battle that is over cannot be shown again, nor can its defeat.
    auto* scene = scenes().isScene(Screen::battle) ? Class::find(Screen::city) : scenes().sceneClass;
    auto open = dialogs().currDialogs();
    std::erase_if(open, [](auto& dialog) { return dialog.first->name == Screen::battleLost; });
    gotoTollgateData(id, scene, std::move(open));
}
void GameMessage::gotoOldTollgateData(int id) { instance<GameMessage>().enter(id); }
void GameMessage::enter(int id) {
    auto stage = TollgateData::hash().getValue(id);
    if (!stage) return logWarning("找不到关卡：{}", id);
    if (player().tired < stage->tired) return GoodsMessage::onBuyTiredClick();
    if (auto price = stage->castNightmareGoods()) {
        if (WidgetData::pileByType(price->type) >= price->pile)
            askToPay(*stage, *price);
        else
            dialogs().open(Screen::dropPlaces, price);
    } else if (stage->isNightMare()) {
        if (!nightMare_id && getCheckFbNightmareStatus(id)) nightMare_id = id;  // one reply at a time
    } else {
        loaderGame(id, kindOf(*stage));
    }
}
void GameMessage::askToPay(const TollgateData& stage, const Goods& price) {
    Ref<const TollgateData> entered(&stage);
    ResignDlg::ask(Langue::filled("cast_nightmare_goods", fmt::format("{}x{}", price.pile, price.name)),
                   {this, [entered] { loaderGame(entered->id, kindOf(*entered)); }},
                   {this, [this, entered] { declined(*entered); }});
}
void GameMessage::declined(const TollgateData& stage) {
    if (scenes().isScene(Screen::city)) return;
    auto& game = player();
    if (game.tired < stage.tired) game.buy_tired = true;
    if (game.game_type == GameMgr::MAIN_LINE) scenes().changeScene(Screen::worldMap);
    if (game.game_type == GameMgr::FB) scenes().changeScene(Screen::dungeonMap);
}
void GameMessage::loaderGame(int id, int pos) {
    dialogs().closeAllDialog();
    scenes().changeScene(Screen::battleLoading);
    dispatch(EventType::LOAD_STAGE, Value::List{id, pos});
}

bool GameMessage::gotoTollgateBack() {
    auto& self = instance<GameMessage>();
    if (!self.cur_sceneClass && self.cur_dialogs.empty()) return false;
    dialogs().closeAllDialog();
    if (self.cur_sceneClass) scenes().changeScene(*self.cur_sceneClass);
    for (auto& [type, parameter] : Dialogs(self.cur_dialogs))
        dialogs().open(*type, parameter);
    return true;
}
void GameMessage::removeBackDialog(std::string_view name) {
    auto& all = instance<GameMessage>().cur_dialogs;
    auto at = std::ranges::find_if(all, [&](auto& one) { return one.first->name == name; });
    if (at != all.end()) all.erase(at);
}

void GameMessage::sendEmBattle() {
    auto& roster = instance<HeroDataMgr>();
    auto request = create<CEmbattle>();
    for (auto& hero : roster.getOnBattleHero()) {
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
        slot->index = int(best.size());
        best.push_back(slot);
    }
    std::ranges::stable_sort(best, {}, [](auto& slot) { return slot->power; });
    Value::List slots(best.begin(), best.end());
    slots.resize(videoSlots);
    dispatch(EventType::UPDATE_BATTLE_VIDEO_RANK, slots);
}

void GameMessage::getFbNightmareInfo() { sendMessage(create<CFbNightmareInfo>()); }
void GameMessage::nightmareInfo(Ref<SFbNightmareInfo> reply) {
    for (auto& entry : reply->nightmareInfo) {
        auto stage = TollgateData::hash().getValue(entry->id);
        if (!stage) continue;
        stage->nightmare_star = entry->star;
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
    int id = std::exchange(nightMare_id, 0);
    addTips(reply->code, {{1, "nightmare1"}, {2, "nightmare2"}, {3, "nightmare3"}}, codeError(reply->code));
    if (reply->code == ReplyCode::ok && id > 0) loaderGame(id);
}
