/*
 * Shows the player's heroes as a row of cards, strongest first, followed by free slots and perhaps
 * the offer of one more. A tap reaches `selectionChanged`, which either asks about buying a slot
 * or announces the hero. One glow animation passes between the cards and also tells
 * `updateHeroList` who was chosen before a refill. Scroll positions lie outside the view, so a
 * strip built later can start where the last one stood.
 */
#include "game/player/HeroStrip.h"
#include "engine/core/Text.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/SoundManager.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Growth.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/ScreenEffects.h"

namespace {

constexpr double heroCardWidth = 106;

struct StripPositions : Object {
    double hall = 0, others = 0;
};

}  // namespace

double& HeroListRender::POSTION() { return instance<StripPositions>().hall; }
double& NewHeroList::POSTION() { return instance<StripPositions>().others; }

HeroStrip::HeroStrip(bool isDragEnable, double cardHeight) : selectedAnimation(animations().create(selectionGlow, assetMgr())) {
    Tiles cards{.order = Tiles::columns,
                .w = heroCardWidth,
                .h = cardHeight,
                .left = glowRoom,
                .top = glowRoom,
                .across = 1,
                .pages = true,
                .all = true};
    list_hero->setRows(cards, [this, isDragEnable] { return create<HeroIconRender>(selectedAnimation, isDragEnable); });
    list_hero->setPolicy(Scroller::on, Scroller::off);
}
void HeroStrip::addListenerHandler() {
    addViewListener(list_hero, Event::change, &HeroStrip::selectionChanged);
    addViewListener(list_hero, Event::scroll, &HeroStrip::scrolled);
    addContextListener(EventType::BUY_HERO_GRID, &HeroStrip::slotBought);
}
// The index is saved first, because `updateHeroList` may replace it with the place of the hero who
// glows.
void HeroStrip::show() {
    int remembered = _selectedIndex;
    updateHeroList();
    setSelectedIndex(remembered);
}
void HeroStrip::dispose() {
    // The cards go first, as they may still hold the glow, which is disposed of afterwards.
    View::dispose();
    selectedAnimation->dispose();
}

void HeroStrip::updateHeroList() { updateHeroList(instance<HeroDataMgr>().byPower()); }
void HeroStrip::updateHeroList(const std::vector<Ref<HeroData>>& heroes) {
    Value::List cards(heroes.begin(), heroes.end());
    int slots = player().hero_gridCount;
    // With 12 slots and 9 heroes, 3 empty cards follow; if slot 13 has a price, the offer makes 13
    // cards in all.
    while (int(cards.size()) < slots)
        cards.emplace_back(create<HeroData>());
    if (HeroGrid::list_heroGrid(slots + 1) > 0) {
        auto offer = create<HeroData>();
        offer->id = HeroIconRender::buyCardId;
        cards.emplace_back(offer);
    }

    // Must be read before `setData`, since cards that receive other data drop the glow.
    auto* glowing = dynamic_cast<HeroIconRender*>(selectedAnimation->parent());
    Ref<HeroData> chosen = glowing ? glowing->hero() : nullptr;
    double position = POSTION();
    list_hero->setData(std::move(cards));
    list_hero->setHorizontalPosition(position);
    // The selection follows the hero, not the place: if he rises from place 3 to 1, the index
    // becomes 1.
    if (int index = indexOf(chosen); index >= 0) {
        _selectedIndex = index;
        getChildItem(index)->takeGlow();
    }
}

void HeroStrip::setSelectedIndex(int v) {
    _selectedIndex = v;
    if (v < 0) selectedAnimation->removeFromParent();
    // A card ignores selection while its strip scrolls, so scrolling is stopped first. Going
    // through -1 makes selecting the same index again count as a change.
    list_hero->stopScrolling();
    list_hero->setSelectedIndex(-1);
    list_hero->setSelectedIndex(v);
}
void HeroStrip::selectionChanged() {
    auto hero = list_hero->selectedItem().as<Ref<HeroData>>();
    // Clearing the selection also ends up here, without an item. Like taps on free slots or the
    // offer, it leaves `_selectedIndex` at the last real hero.
    if (!hero) return;
    if (hero->id == HeroIconRender::buyCardId) return buyHeroGrid();
    if (hero->id <= 0) return;
    _selectedIndex = list_hero->selectedIndex();
    dispatch(EventType::UPDATE_HERO_SELECTED, hero);
}

int HeroStrip::indexOf(const Ref<HeroData>& hero) const {
    auto& cards = list_hero->data();
    auto found = std::find(cards.begin(), cards.end(), Value(hero));
    return found == cards.end() ? -1 : int(found - cards.begin());
}
HeroIconRender* HeroStrip::getChildItem(int index) {
    // New data may not have its rows yet; validating first brings them up to date. The cast holds
    // because the constructor's factory makes only HeroIconRender rows.
    validate();
    return static_cast<HeroIconRender*>(list_hero->row(index));
}
void HeroStrip::rewind() {
    // The stored position is reset too, or the next refill would scroll back to it.
    POSTION() = 0;
    list_hero->setHorizontalPosition(0);
}

void HeroStrip::stopAllSound() {
    for (auto& hero : instance<HeroDataMgr>().hash.values())
        instance<SoundManager>().stopSound(hero->sound);
}
void HeroStrip::buyHeroGrid() {
    // The price asked is that of the next slot: with 12 slots, of the 13th, whose number then
    // replaces the "&" in the text.
    int slot = player().hero_gridCount + 1;
    auto question = Langue::filled("buyHeroGrid", amountText(HeroGrid::list_heroGrid(slot)));
    question = replaceFirst(question, "&", std::to_string(slot));
    ResignDlg::ask(question, {&player(), [] { EquipMessage::sendDBuyHeroGridMessage(); }});
}
