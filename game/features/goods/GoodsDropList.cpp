/*
 * Turns the drop places of an item into rows and lets a tap on one lead there. Each row works out
 * from the player's progress whether its place is open, and keeps the answer for the tap that may
 * follow. The row only dispatches an event, so the screen change is left to whoever listens.
 */
#include "game/features/goods/GoodsDropList.h"
#include "game/player/GameMgr.h"
#include "game/tables/ConfigData.h"

namespace {

// An ordinary point opens by progress alone: with tollgateID 12, points up to 12 are open. A
// nightmare point needs all stars of its stage, and counts as closed if it has no stage.
bool isStageOpen(const MainLineData& point) {
    if (!point.isNightMare()) return player().tollgateID >= point.pointID;
    auto stage = point.tollgateData();
    return stage && stage->hasAllStars();
}

}  // namespace

void GoodsDropGuideRender::setUp(List& list) {
    list.setRows<GoodsDropGuideRender>({.w = rowWidth, .h = rowHeight, .left = 12, .top = 10});
}

// A drop that names both a point and the ladder gives two rows, and one that names neither gives
// none.
Value::List GoodsDropGuideRender::rowsOf(const Goods& goods) {
    Value::List rows;
    for (auto& drop : goods.getDropLocationList()) {
        if (drop.point) rows.emplace_back(drop.point);
        if (!drop.pvp.empty()) rows.emplace_back(drop.pvp);
    }
    return rows;
}

MainLineData* GoodsDropGuideRender::point() const { return data().is<std::string>() ? nullptr : data().object<MainLineData>(); }

void GoodsDropGuideRender::setData(const Value& place) {
    if (place.none()) return;
    Row::setData(place);
    if (auto* stage = point()) {
        isOpen = isStageOpen(*stage);
        ico_hero->setTexture(getTexture(stage->points_ico));
        txt_drop->setText(stage->pointName);
        txt_droptype->setText(Langue::getLangue(stage->isFb() ? "fb" : "mainLine"));
    } else {
        isOpen = player().tollgateID > configData().arenaGuide;
        ico_hero->setTexture(getTexture("ui_zhuxian_bigboss_airenguowang"));
        txt_drop->setText(Langue::getLangue("pvp"));
        txt_droptype->setText("");
    }
    bool isExchange = place == Value("-1");
    // The colon leads over to the type of stage, which a ladder row leaves blank.
    txt_des1->setText(Langue::getLangue(isExchange ? "drop_type2" : "drop_type1") + (point() ? " :" : ""));
    txt_isOpen->setText(Langue::getLangue(isOpen ? "tollgate_open" : "tollgate_close"));
    txt_isOpen->setColour(isOpen ? Ink::enough : Ink::lacking);
    tag_goto->filter = greyedIf(!isOpen);
}

// Selection serves as the tap, so deselecting and rows without data are ignored. A greyed row
// still answers, with a tip instead of an event.
void GoodsDropGuideRender::setSelected(bool selected) {
    if (!selected || data().none()) return;
    if (!isOpen) {
        tellWhatOpensIt();
    } else if (auto* stage = point()) {
        ViewDispatcher::dispatch(EventType::CHANGE_BATTLE, stage->id);
    } else {
        ViewDispatcher::dispatch(EventType::OPEN_ARENA, data());
    }
}

void GoodsDropGuideRender::tellWhatOpensIt() const {
    auto before = point() ? MainLineData::getPoint(point()->pointID - 1) : nullptr;
    Clickable::addTips(Langue::getLangue("onOpen") + "  " + (before ? before->pointName : ""));
}

void GoodsDropList::init() {
    txt_title->setText(getLangue("goods_Getway"));
    GoodsDropGuideRender::setUp(*list_equip);
}
