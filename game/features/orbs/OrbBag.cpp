/*
 * Keeps the player's orbs as a sorted row of cells and shows them in a paged list. A rebuild makes
 * the cells from the owned orbs, settles the focus, hands them to the list and then raises
 * onFocus, so listeners read a bag that is already consistent. Taps go to cellTapped, which moves
 * the focus or ticks a cell depending on the marking mode. Changes of focus or marking only
 * restyle the existing cells, while a purchase of cells or a new orb needs a rebuild.
 */
#include "game/features/orbs/OrbBag.h"
#include "game/player/GameMgr.h"
#include "game/player/PackTips.h"
#include "game/protocol/Items.h"
#include "game/tables/WidgetData.h"

namespace {

constexpr Tiles orbTiles{.w = OrbFrame::side,
                         .h = OrbFrame::side,
                         .gapX = 15,
                         .gapY = 13,
                         .left = 22,
                         .top = 14,
                         .across = OrbBag::perRow,
                         .pages = true};

}  // namespace

void OrbBag::init() {
    list_bag->setRows<MagicRender>(orbTiles);
    list_bag->setPaging(true);
    list_bag->setPolicy(Scroller::on, Scroller::off);
}

void OrbBag::addListenerHandler() {
    addViewListener(list_bag, MagicRender::select, &OrbBag::cellTapped);
    addViewListener(list_bag, Event::scroll, &OrbBag::showPage);
    addServerListener(SBags::CMD, &OrbBag::rowBought);
}

// The cells.
void OrbBag::rebuild() {
    makeCells();
    // A focus of 0, of an orb that is gone or of one in a locked cell gives way to the first open
    // cell. The cells are sorted by now, so that is the best usable orb.
    if (int at = indexOf(focus); at < 0 || cells[size_t(at)]->gridLock) {
        auto firstOpen = std::ranges::find(cells, false, &GetMagicOrbs::gridLock);
        focus = firstOpen == cells.end() ? 0 : (*firstOpen)->id;
    }
    list_bag->setData({cells.begin(), cells.end()});
    list_bag->scrollToItem(indexOf(focus));
    showPage();
    showStates();
    onFocus.raise();
}

void OrbBag::makeCells() {
    // The ticks live in the cells, so their ids are read before the cells are cleared and matched
    // to the new cells below.
    auto wasTicked = tickedIds();
    auto orbs = WidgetData::getMagicBalls();
    cells.clear();
    for (size_t i = 0; i < size_t(pages * perPage); ++i) {
        auto cell = create<GetMagicOrbs>();
        if (i < orbs.size()) cell->take(*orbs[i]);
        // The lock follows the order in which the orbs are owned, not the sorted order: with 24
        // open cells, the 25th orb is locked and takes its lock along when sorted.
        cell->gridLock = int(i) >= player().bagprop;
        cell->selected = std::ranges::count(wasTicked, cell->id) > 0;
        cells.push_back(cell);
    }
    // Empty cells tie with one another, and the stable sort keeps them as made, the open ones
    // before the locked ones.
    auto worth = [](auto& cell) { return std::tuple(cell->quality, cell->level, cell->type, cell->exp); };
    std::ranges::stable_sort(cells, std::greater{}, worth);
}

void OrbBag::welcome(int orbId) {
    rebuild();
    int at = indexOf(orbId);
    if (at < 0) return;
    cells[size_t(at)]->animation = true;
    // The rebuild has scrolled to the focus, so the scroll to the new orb has to follow it. The
    // focus itself stays where it was.
    list_bag->scrollToItem(at);
    showPage();
}

int OrbBag::indexOf(int orbId) const {
    auto found = std::ranges::find(cells, orbId, &GetMagicOrbs::id);
    return orbId == 0 || found == cells.end() ? -1 : int(found - cells.begin());
}

void OrbBag::showStates() {
    for (auto& cell : cells) {
        cell->rock = cell->hasOrb() && mode != off;
        // A sale has no target, so the focus is hidden then but not forgotten. While food is
        // chosen it stays visible as the orb to be fed.
        cell->focus = cell->hasOrb() && cell->id == focus && mode != forSale;
    }
    list_bag->refreshAll();
}

void OrbBag::showPage() {
    dots->setSelectedIndex(list_bag->pageIndex());
    txt_empty->visible = isEmpty() && list_bag->pageIndex() == 0;
    emptyGround->visible = txt_empty->visible;
}

Ref<ViewWidget> OrbBag::pictureOf(int orbId) const {
    int at = indexOf(orbId);
    if (at < 0) return nullptr;
    int column = at % perRow, line = at % perPage / perRow;
    auto picture = create<ViewWidget>(Goods::goods().getValue(cells[size_t(at)]->type));
    picture->setPlace(x() + list_bag->x() + orbTiles.left + column * (orbTiles.w + orbTiles.gapX),
                      y() + list_bag->y() + orbTiles.top + line * (orbTiles.h + orbTiles.gapY));
    return picture;
}

// Taps.
void OrbBag::cellTapped(Ref<GetMagicOrbs> cell) {
    if (!cell->hasOrb()) {
        // While food is chosen the focus is the orb to be fed, so a tap on an empty cell must not
        // clear it.
        if (mode == off) moveFocus(0);
        PackTips::offerRow(BagTab::props);
    } else if (mode != off) {
        toggle(cell);
    } else if (!cell->gridLock) {
        moveFocus(cell->id);
    }
}

void OrbBag::focusOn(int orbId) {
    focus = orbId;
    rebuild();
}

void OrbBag::moveFocus(int orbId) {
    focus = orbId;
    showStates();
    onFocus.raise();
}

// Marking.
void OrbBag::setMarking(Marking marking) {
    mode = marking;
    // This does not raise onTick, so whoever changes the marking has to bring its own display up
    // to date.
    for (auto& cell : cells)
        cell->selected = false;
    showStates();
}

void OrbBag::toggle(const Ref<GetMagicOrbs>& cell) {
    if (mode == asFood && cell->id == focus) return addTips("onCannotSwallow");
    cell->selected = !cell->selected;
    list_bag->refresh(cell);
    onTick.raise(*cell);
}

std::vector<Ref<GetMagicOrbs>> OrbBag::ticked() const {
    auto found = cells;
    std::erase_if(found, [](auto& cell) { return !cell->selected; });
    return found;
}

std::vector<int> OrbBag::tickedIds() const {
    std::vector<int> ids;
    for (auto& cell : ticked())
        ids.push_back(cell->id);
    return ids;
}

// The new cells appear on the page that is shown, wherever the focus is.
void OrbBag::rowBought() {
    // Read before the rebuild, which scrolls to the page of the focus.
    int page = list_bag->pageIndex();
    rebuild();
    list_bag->scrollToPage(page);
    showPage();
}
