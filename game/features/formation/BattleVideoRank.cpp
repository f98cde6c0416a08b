/*
 * Moves the drawer in and out and fills its three rows. onTweenClick starts a slide, and on
 * opening asks for the list while none has come; slid ends the slide, and battleRankNotify hands
 * each row its entry. isTweening keeps a second slide from starting during the first.
 */
#include "game/features/formation/BattleVideoRank.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/widgets/Res.h"

BattleVideoRow::BattleVideoRow(int place) {
    txt_place->setText(fmt::format("No.{}", place));
    btn_look->listen(Event::triggered, {this, &BattleVideoRow::look});
    // A new row starts as an empty place. look needs an entry, so its button stays hidden until
    // there is one.
    setEntry(nullptr);
}
void BattleVideoRow::setEntry(Ref<VideoRankSlot> v) {
    entry = v;
    btn_look->visible = bool(entry);
    ico_power->visible = bool(entry);
    txt_power->setText(entry ? amountText(entry->power) : "");
    txt_name->setText(entry ? entry->name : Langue::getLangue("NOTENCHANTING"));
    ico_hero->setTexture(Res::getRolePhoto(entry ? entry->picture : 0));
    ico_hero->filter = greyedIf(!entry);
}
void BattleVideoRow::look() { GameMessage::sendBattleRankVideoInfo(entry->index + 1, player().tollgateData->id); }

void BattleVideoRank::init() {
    // Without a stage, or off the main line, the drawer stays hidden and show does not open it.
    auto stage = player().tollgateData;
    visible = stage && isMainLine(stage->id);
    showRows(false);
}
void BattleVideoRank::addListenerHandler() {
    addViewListener(btn_menu, Event::triggered, &BattleVideoRank::handlePressed);
    addContextListener(EventType::UPDATE_BATTLE_VIDEO_RANK, &BattleVideoRank::battleRankNotify);
}
void BattleVideoRank::show() {
    if (visible && localData().get(LocalShareManager::MIREL_BATTLE).whole(0) == 1) onTweenClick();
}

void BattleVideoRank::onTweenClick(bool isSave) {
    if (isTweening) return;
    isOpen = !isOpen;
    isTweening = true;
    // The rows must be visible during a slide in either direction; slid hides them afterwards if
    // the drawer has closed.
    showRows(true);
    auto& slide = juggler().tween(this, slideSeconds).to(property::x, isOpen ? 0 : closedX).ease(ease::out);
    slide.then({this, [this, isSave] { slid(isSave); }});
    if (isOpen && !hasList) GameMessage::sendBattleRank(player().tollgateData->id);
}
void BattleVideoRank::slid(bool isSave) {
    isTweening = false;
    showRows(isOpen);
    // A caller that closes the drawer for its own ends passes false, so that the remembered state
    // does not change.
    if (isSave) localData().save(LocalShareManager::MIREL_BATTLE, isOpen ? 1 : 0);
}
void BattleVideoRank::showRows(bool v) { setVisible({row0, row1, row2}, v); }
void BattleVideoRank::battleRankNotify(const Value& places) {
    hasList = true;
    size_t place = 0;
    for (auto& row : {row0, row1, row2})
        row->setEntry(places.list().at(place++).as<Ref<VideoRankSlot>>());
}
