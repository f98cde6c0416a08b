#include "game/player/DisparkControl.h"
#include "engine/assets/AssetManager.h"
#include "game/framework/DialogMgr.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/protocol/Message.h"
#include "game/widgets/RollTips.h"

namespace {

constexpr const char* badgeName = "hoseDisparkIcon";

// The controls on the way to a feature, and where their badges sit. The first of each leads straight to it: who goes there
// has seen it.
struct Way { int feature; const char* control; double dx, dy; };
// clang-format off
constexpr Way ways[] = {
    {1, "equintment_table_2", 0, -5}, {1, "hero_blacksmith", 20, -15}, {1, "house_label_3", 5, -5},
    {2, "btn_pic", -35, -5},
    {3, "tavern_table_0", 0, -5}, {3, "house_label_7", 5, -5},
    {4, "tavern_table_1", 0, -5}, {4, "house_label_7", 5, -5},
    {5, "welfare_lucky", -30, -5}, {5, "btn_welfare", -35, -5},
    {6, "btn_chat", 16, -10},
    {7, "house_label_6", 5, -5},
    {8, "house_label_8", 5, -5},
    {9, "btn_mail", -50, -5},
    {10, "tag_modle", 10, -10},
    {11, "house_label_0", 5, -5},
    {12, "hero_table_2", 0, -5}, {12, "house_label_5", 5, -5},
    {13, "hero_table_1", 0, -5}, {13, "house_label_5", 5, -5},
    {14, "magic_table_0", 0, -5}, {14, "house_label_2", 5, -5},
    {15, "equintment_table_1", 0, -5}, {15, "hero_blacksmith", 20, -15}, {15, "house_label_3", 5, -5},
    {16, "hero_fenjie", 8, -20}, {16, "house_label_5", 5, -5},
    {17, "equintment_table_3", 0, -5}, {17, "hero_blacksmith", 23, -15}, {17, "house_label_3", 5, -5},
    {18, "magic_table_2", 0, -5}, {18, "house_label_2", 5, -5},
    {19, "hero_table_3", 0, -5}, {19, "house_label_5", 5, -5},
    {20, "magic_table_1", 0, -5}, {20, "house_label_2", 5, -5},
    {21, "tavern_table_2", 0, -5}, {21, "house_label_7", 5, -5},
};
// clang-format on

// What a feature still waits for.
struct Missed {
    bool stage, level;
    explicit Missed(const DisparkData& row)
        : stage(row.point && row.point > instance<GameMgr>().tollgateID - 1),
          level(row.level && row.level > instance<HeroDataMgr>().getHerosMaxLv()) {}
};
bool reached(const DisparkData& row) {                  // one without any condition opens only when the server says so
    Missed missed(row);
    return (row.point || row.level) && !missed.stage && !missed.level;
}

}

void DisparkControl::construct() { instance<GameMgr>().onInitAllData.add({this, &DisparkControl::forget}); }

bool DisparkControl::isOpenHandler(int id) {
    auto row = DisparkData::hash().getValue(id);
    if (row->statue != unknown || reached(*row)) return true;
    Missed missed(*row);
    auto texts = Langue::getLans("Open_Dispark_Tips");
    std::string tip;
    if (missed.stage || missed.level) tip = texts.at(missed.stage && missed.level ? 2 : missed.level ? 1 : 0);
    if (missed.stage) tip = replaceFirst(tip, "*", std::to_string(row->point));
    if (missed.level) tip = replaceFirst(tip, "*", std::to_string(row->level));
    RollTips::add(tip);
    return false;
}

void DisparkControl::addDisplay(std::string_view name, Ref<Sprite> control) { dicDisplay[std::string(name)] = {control}; }
void DisparkControl::addDisparkHandler(int id) {
    auto row = DisparkData::hash().getValue(id);
    if (!row || row->statue == done || !reached(*row)) return;
    for (auto& way : ways) {
        if (way.feature != id) continue;
        if (auto at = dicDisplay.find(way.control); at != dicDisplay.end()) putBadge(at->second, way.dx, way.dy);
    }
}
void DisparkControl::removeDisparkHandler(int id) {
    bool own = true;
    for (auto& way : ways) {
        if (way.feature != id) continue;
        auto at = dicDisplay.find(way.control);
        if (at != dicDisplay.end() && takeBadge(at->second) && own) report(*DisparkData::hash().getValue(id), done);
        own = false;
    }
}
void DisparkControl::putBadge(Display& display, double dx, double dy) {
    if (!display.control || display.control->child(badgeName)) return;
    auto badge = create<Image>(getTexture("ui_renwu_new1"));
    badge->name = badgeName;
    badge->touchable = false;
    badge->setScale(0.7);
    badge->setPlace(std::max(0.0, display.control->width() - badge->width() + dx), dy);      // buttons may stand at the screen's edge
    display.control->add(badge);
    display.badged = true;
}
bool DisparkControl::takeBadge(Display& display) {
    if (display.control)
        if (auto* badge = display.control->child(badgeName)) badge->dispose();
    return std::exchange(display.badged, false);
}

void DisparkControl::check(int type) {
    std::deque<Ref<DisparkData>> opened;
    for (auto& row : DisparkData::hash().values()) {
        if (row->type != type) continue;
        addDisparkHandler(row->id);
        if (row->statue == unknown && reached(*row)) opened.push_back(row);
    }
    if (opened.empty()) return;
    disparkList = std::move(opened);
    dialogs().open("DisparkDialog");
}
void DisparkControl::announced(DisparkData& row) { if (row.statue == unknown) report(row, row.type == city ? told : done); }
void DisparkControl::report(DisparkData& row, int status) {
    row.statue = status;
    auto request = create<CSetfunData>();
    request->id = row.id, request->value = status;
    Message::sendMessage(request, false);
}

void DisparkControl::changeStatues(const std::vector<Ref<funData>>& list) {
    if (list.empty()) forget();
    for (auto& state : list) if (auto row = DisparkData::hash().getValue(state->id)) row->statue = state->value;
}
void DisparkControl::forget() {
    disparkList.clear();
    for (auto& row : DisparkData::hash().values()) row->statue = unknown;
}
