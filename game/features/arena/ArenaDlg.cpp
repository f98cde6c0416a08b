/*
 * Shows the player's arena standing and money above a page chosen by tab. The standing comes from
 * the shared ArenaDareData, whose onUpdate calls showValue, and money changes arrive through
 * updateMoney. Choosing a tab makes showFace swap the page, taking it from displayMemory under its
 * key, and dispose hands those keys back.
 */
#include "game/features/arena/ArenaDlg.h"
#include "game/features/arena/ConvertFace.h"
#include "game/features/arena/DareFace.h"
#include "game/features/arena/FightLists.h"
#include "game/features/arena/RankFace.h"
#include "game/framework/StringUtil.h"
#include "game/player/ArenaMessage.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Battle.h"
#include "game/tables/Arena.h"
#include "game/widgets/DisplayMemoryMrg.h"
#include "game/widgets/Res.h"

CLASS(ArenaDlg)

namespace {

template <class Face>
Ref<DisplayObject> cachedFace(std::string_view key) {
    return displayMemory().getMemory<Face>(key);
}

// In the order of the tabs.
constexpr struct {
    const char* key;
    Ref<DisplayObject> (*get)(std::string_view key);
} arenaFaces[] = {
    {"dare", cachedFace<DareFace>}, {"convert", cachedFace<ConvertFace>}, {"Battlefield", cachedFace<BattlefieldFace>},
    {"rank", cachedFace<RankFace>}, {"Reward", cachedFace<RewardFace>},
};

}  // namespace

void ArenaDlg::init() {
    isVisible = true;
    photo->setTexture(Res::getRolePhoto(player().picture));
    nameTxt->setText(player().arenaname);
    player().onUpateMoney.add({this, &ArenaDlg::updateMoney});
    state->onUpdate.add({this, &ArenaDlg::showValue});
}

void ArenaDlg::addListenerHandler() {
    ArenaDlgBase::addListenerHandler();
    addViewListener(menu, Event::change, &ArenaDlg::showFace);
    addServerListener(SBattle::CMD, [] { ArenaMessage::askForState(); });  // of a fight that he left before its record came
}

void ArenaDlg::show() {
    state->followCalendar();
    updateMoney();
    // Read before the tab is selected, because selecting it already sends a request when the state
    // is unknown. The last line of show then asks only if that did not happen, so one opening does
    // not ask twice.
    const bool isKnown = state->isKnown();
    menu->setSelectedIndex(_parameter.whole(dareTab));  // which asks for what is not known
    if (state->isRequestLevel) showValue();
    if (isKnown) ArenaMessage::askForState();
}

void ArenaDlg::dispose() {
    if (disposed()) return;
    // Goes through all five keys, whether or not their tabs were opened.
    for (auto& one : arenaFaces)
        displayMemory().removeToMemory(one.key);
    ArenaDlgBase::dispose();
}

DisplayObject* ArenaDlg::part(std::string_view name) { return name == "face" ? face.get() : ArenaDlgBase::part(name); }

void ArenaDlg::showFace() {
    if (face) remove(*face, false);
    // The tab's index picks the entry, so arenaFaces has to keep the order of the menu's texts and
    // of the Tab enum.
    auto& chosen = arenaFaces[menu->selectedIndex()];
    face = chosen.get(chosen.key);
    face->setPlace(40, 158);
    add(face);
    if (!state->isKnown()) ArenaMessage::askForState();
}

void ArenaDlg::showValue() {
    auto current = ArenaLevel::hash().getValue(state->level);
    auto next = ArenaLevel::hash().getValue(state->level + 1);
    // A level without a table row needs 0 points, which the bar below shows as empty instead of
    // dividing by zero.
    const int needed = current ? current->integral : 0;
    RankTxt->setText(std::to_string(state->rank));
    currentLevelNameTxt->setText(current ? current->name : "");
    nextLevelNameTxt->setText(next ? next->name : "");
    progress->show(needed > 0 ? double(state->point) / needed : 0, fmt::format("{}/{}", state->point, needed));
    showTier();
}

// Three tiers of nine steps, of which the first counts down.
void ArenaDlg::showTier() {
    constexpr int tiers = 3, steps = 9;
    const int level = std::clamp(state->level, 1, tiers * steps);
    const int tier = (level - 1) / steps + 1;
    // Level 1 is step 9 of tier 1 and level 9 is step 1. The other tiers count up: level 10 is
    // step 1 of tier 2, and level 27 is step 9 of tier 3.
    const int step = tier == 1 ? steps + 1 - level : level - (tier - 1) * steps;
    levelIconImage->setTexture(getTexture(fmt::format("ui_tubiao_duanwei{}", tier)));
    badge->setTexture(getTexture(fmt::format("ui_tubiao_duanwei{}.{}", tier, step)));
    // A level outside 1 to 27 was clamped above to find a picture, so the badge is hidden: level 0
    // becomes 1, which differs from it.
    badge->visible = level == state->level;
}

void ArenaDlg::updateMoney() {
    diamondTxt->setText(StringUtil::changePrice(player().diamond));
    honorTxt->setText(amountText(player().honor));
}
