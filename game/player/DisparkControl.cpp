/*
 * Tells from the feature table and the player's progress whether a feature is open, and keeps a
 * status for it in its table row. check() hangs badges on the controls registered through
 * addDisplay() and queues newly reached rows for the banner screen. announced() and
 * removeDisparkHandler() then move the status on, and report() sends each of these moves to the
 * server. Because the status lives in the shared table rows, forget() has to reset them when the
 * account leaves.
 */
#include "game/player/DisparkControl.h"
#include "engine/assets/AssetManager.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Message.h"
#include "game/widgets/RollTips.h"

namespace {

constexpr const char* badgeName = "hoseDisparkIcon";

// The controls on the way to a feature, and where their badges sit. The first of each leads straight to it, so taking that
// badge off marks the feature as seen.
struct Way {
    Feature feature;
    const char* control;
    // dx is added to the control's width less the badge's, so a negative value moves the badge
    // inwards from the right edge; dy is its vertical place as it stands.
    double dx, dy;
};
// clang-format off
constexpr Way ways[] = {
    {Feature::strengthen, "equintment_table_2", 0, -5},
    {Feature::strengthen, "hero_blacksmith", 20, -15},
    {Feature::strengthen, "house_label_3", 5, -5},
    {Feature::heroGallery, "btn_pic", -35, -5},
    {Feature::tavern, "tavern_table_0", 0, -5},
    {Feature::tavern, "house_label_7", 5, -5},
    {Feature::tavernEngage, "tavern_table_1", 0, -5},
    {Feature::tavernEngage, "house_label_7", 5, -5},
    {Feature::luckyStar, "welfare_lucky", -30, -5},
    {Feature::luckyStar, "btn_welfare", -35, -5},
    {Feature::chat, "btn_chat", 16, -10},
    {Feature::ladder, "house_label_6", 5, -5},
    {Feature::dungeon, "house_label_8", 5, -5},
    {Feature::mail, "btn_mail", -50, -5},
    {Feature::nightmare, "tag_modle", 10, -10},
    {Feature::shop, "house_label_0", 5, -5},
    {Feature::heroAdvance, "hero_table_2", 0, -5},
    {Feature::heroAdvance, "house_label_5", 5, -5},
    {Feature::heroCultivate, "hero_table_1", 0, -5},
    {Feature::heroCultivate, "house_label_5", 5, -5},
    {Feature::orbs, "magic_table_0", 0, -5},
    {Feature::orbs, "house_label_2", 5, -5},
    {Feature::forge, "equintment_table_1", 0, -5},
    {Feature::forge, "hero_blacksmith", 20, -15},
    {Feature::forge, "house_label_3", 5, -5},
    {Feature::heroDismissal, "hero_fenjie", 8, -20},
    {Feature::heroDismissal, "house_label_5", 5, -5},
    {Feature::gemInlay, "equintment_table_3", 0, -5},
    {Feature::gemInlay, "hero_blacksmith", 23, -15},
    {Feature::gemInlay, "house_label_3", 5, -5},
    {Feature::orbSwallow, "magic_table_2", 0, -5},
    {Feature::orbSwallow, "house_label_2", 5, -5},
    {Feature::expPotion, "hero_table_3", 0, -5},
    {Feature::expPotion, "house_label_5", 5, -5},
    {Feature::orbComposite, "magic_table_1", 0, -5},
    {Feature::orbComposite, "house_label_2", 5, -5},
    {Feature::tavernDestiny, "tavern_table_2", 0, -5},
    {Feature::tavernDestiny, "house_label_7", 5, -5},
};
// clang-format on

// What a feature still waits for.
struct Missed {
    // True means still missing, and a condition of 0 is never missing. The stage compares with
    // tollgateID - 1: a row with point 10 is met from tollgateID 11 on, as 10 > 10 is false.
    bool stage, level;
    explicit Missed(const DisparkData& row)
        : stage(row.point && row.point > player().tollgateID - 1),
          level(row.level && row.level > instance<HeroDataMgr>().getHerosMaxLv()) {}
};
bool reached(const DisparkData& row) {  // one without any condition opens only when the server says so
    Missed missed(row);
    return (row.point || row.level) && !missed.stage && !missed.level;
}
// The enum follows the order of the texts in the language entry. The text for both conditions has
// two stars: the stage fills the first, and the level then finds the other one as the first left.
std::string whatItTakes(const DisparkData& row) {
    enum { ofStage, ofLevel, ofBoth };
    Missed missed(row);
    if (!missed.stage && !missed.level) return "";
    auto texts = Langue::getLans("Open_Dispark_Tips");
    auto filled = [](const std::string& text, int number) { return replaceFirst(text, "*", std::to_string(number)); };
    if (!missed.level) return filled(texts.at(ofStage), row.point);
    if (!missed.stage) return filled(texts.at(ofLevel), row.level);
    return filled(filled(texts.at(ofBoth), row.point), row.level);
}

}  // namespace

void DisparkControl::construct() { services().accountLeft.add({this, &DisparkControl::forget}); }

bool DisparkControl::isOpenHandler(Feature feature) {
    auto row = DisparkData::hash().getValue(int(feature));
    // A status from the server opens the feature even where the player's own progress would not.
    if (row->statue != unknown || reached(*row)) return true;
    RollTips::add(whatItTakes(*row));
    return false;
}

// Only the control is replaced. The badged flag of that name stays, so using the feature still
// counts after its screen was built anew.
void DisparkControl::addDisplay(std::string_view name, Ref<Sprite> control) { dicDisplay[std::string(name)].control = control; }
void DisparkControl::addDisparkHandler(Feature feature) {
    auto row = DisparkData::hash().getValue(int(feature));
    // A feature that was told but not done still gets its badges: they stay until it is used, not
    // just until its banner was shown.
    if (!row || row->statue == done || !reached(*row)) return;
    for (auto& way : ways) {
        if (way.feature != feature) continue;
        if (auto at = dicDisplay.find(way.control); at != dicDisplay.end()) putBadge(at->second, way.dx, way.dy);
    }
}
void DisparkControl::removeDisparkHandler(Feature feature) {
    bool isFirst = true;
    for (auto& way : ways) {
        if (way.feature != feature) continue;
        auto at = dicDisplay.find(way.control);
        // takeBadge() stands before isFirst so that the badges of the later ways come off too.
        // Only the first way's badge reports the feature as done: for heroAdvance that is
        // hero_table_2, not house_label_5.
        if (at != dicDisplay.end() && takeBadge(at->second) && isFirst) report(*DisparkData::hash().getValue(int(feature)), done);
        isFirst = false;
    }
}
void DisparkControl::putBadge(Display& display, double dx, double dy) {
    // Several features can share a control, as with house_label_5, and it carries one badge for
    // all of them.
    if (!display.control || display.control->child(badgeName)) return;
    auto badge = create<Image>(getTexture("ui_renwu_new1"));
    badge->name = badgeName;
    badge->touchable = false;
    badge->setScale(0.7);
    // With a control 60 wide, a badge of 40 and dx -35 the sum is -15, and the badge goes to 0.
    badge->setPlace(std::max(0.0, display.control->width() - badge->width() + dx), dy);  // buttons may stand at the screen's edge
    display.control->add(badge);
    display.badged = true;
}
bool DisparkControl::takeBadge(Display& display) {
    if (display.control)
        if (auto* badge = display.control->child(badgeName)) badge->dispose();
    // The flag is cleared as it is read, so a second call gives false and the same use is not
    // reported twice.
    return std::exchange(display.badged, false);
}

void DisparkControl::check(int type) {
    std::deque<Ref<DisparkData>> opened;
    for (auto& row : DisparkData::hash().values()) {
        if (row->type != type) continue;
        addDisparkHandler(Feature(row->id));
        if (row->statue == unknown && reached(*row)) opened.push_back(row);
    }
    if (opened.empty()) return;
    // Replacing the queue loses no banner: a row that was not announced is still unknown, so the
    // next check of its type finds it again.
    disparkList = std::move(opened);
    dialogs().open(Screen::featureOpened);
}
void DisparkControl::announced(DisparkData& row) {
    // A city feature is only told, which leaves its badges on until it is used; the others are
    // done with their banner. The test for unknown keeps a repeated banner from setting a done row
    // back to told.
    if (row.statue == unknown) report(row, row.type == city ? told : done);
}
void DisparkControl::unseen(const Ref<DisparkData>& row) {
    row->statue = unknown;
    // It goes to the front, to be the next banner rather than the last.
    disparkList.push_front(row);
}
void DisparkControl::report(DisparkData& row, int status) {
    row.statue = status;
    auto request = create<CSetfunData>();
    request->id = row.id;
    request->value = status;
    Message::sendMessage(request, false);
}

void DisparkControl::changeStatues(const std::vector<Ref<funData>>& list) {
    if (list.empty()) forget();
    // Ids that the table lacks are skipped, and rows that a filled list leaves out keep their
    // status.
    for (auto& state : list)
        if (auto row = DisparkData::hash().getValue(state->id)) row->statue = state->value;
}
void DisparkControl::forget() {
    disparkList.clear();
    // What takeBadge() returns is ignored on purpose: taking badges off here is no use of the
    // feature and must not be reported. The controls stay registered.
    for (auto& [name, display] : dicDisplay)
        takeBadge(display);
    for (auto& row : DisparkData::hash().values())
        row->statue = unknown;
}
