/*
 * Shows a long list of items through a few rows that are reused as the view scrolls. Changes to
 * items, layout or selection mostly record new state and call `change()`; the scroller's
 * `validate()` then runs `measure()`, which finds the size of a tile, and `arrange()`, which
 * brings the rows up to date. `index` is what the list holds selected, while `isMarked` is what a
 * row was last told, and the two may differ until the next layout. Rows and listeners can call
 * back into the list at many points, so `version` tells a running round that its places are no
 * longer valid.
 */
#include "engine/controls/List.h"
#include <charconv>
#include "engine/display/Button.h"

Row::Row() { listen(Event::touch, {this, &Row::touched}); }
void Row::setSelected(bool v) {
    if (selected == v) return;
    selected = v;
    // The flag is already set here, because `choose` reads it to learn which way the row went.
    if (owner) owner->choose(*this);
}
void Row::touched(Ref<Touch> touch) {
    if (owner) return;  // a list tells its rows of taps itself
    if (touch->phase != Touch::ended || !touch->canTap() || !bounds().holds(touch->at)) return;
    setSelected(true);
    for (DisplayObject* o = touch->target.get(); o && o != this; o = o->parent())
        if (dynamic_cast<Button*>(o)) return;  // its own "triggered" comes by here
    raise(Event::triggered, {}, true);
}

void List::setRows(Tiles layout, std::function<Ref<Row>()> make) {
    // The places are emptied before the rows go, so whatever runs during their removal finds none
    // of the old ones. Items and selected index stay, and the new row of that index is marked at
    // the next layout.
    ++version;
    for (auto& p : std::exchange(places, {}))
        port->remove(*p.row, true);
    tiles = layout;
    factory = std::move(make);
    cell = {tiles.w, tiles.h};
    change();
}
void List::setData(Value::List v) {
    ++version;
    items = std::move(v);
    // The rows stay as spares and keep their marks, so `arrange` can still tell a marked one that
    // it is deselected before it gets another item.
    for (auto& p : places)
        p.index = -1;
    rewind();
    change();
    // Comes last, so that listeners of "change" already find the new items and the list at its
    // top. Without a selection nothing is raised.
    setSelectedIndex(-1);
}
void List::renewData(Value::List v) {
    // Read first, because `setData` rewinds. If the new list is shorter, the next layout brings
    // the position back within its ends.
    const Point at{horizontalPosition(), verticalPosition()};
    setData(std::move(v));
    scrollTo(at.x, at.y);
}
void List::append(Value item) {
    // Existing indices stay valid, so `version` does not go up and a running `arrange` may finish
    // its round.
    items.push_back(std::move(item));
    change();
}
void List::removeAt(int i) {
    if (i < 0 || i >= length()) return;
    ++version;
    items.erase(items.begin() + i);
    // Rows behind the gap keep their item and only count one less: with item 2 removed, the row of
    // item 5 becomes that of item 4 and gets no data again.
    for (auto& place : places) {
        if (place.index == i)
            place.index = -1;
        else if (place.index > i)
            --place.index;
    }
    change();
    if (i == index)
        setSelectedIndex(-1);
    else if (i < index)
        --index;  // still the same item
}

void List::setSelectedIndex(int v) {
    // Anything below −1 means none; an index beyond the end is ignored and leaves the selection as
    // it was.
    v = std::max(v, -1);
    if (v == index || v >= length()) return;
    index = v;
    selecting = true;
    change();
    raise(Event::change);
}
Value List::selectedItem() const { return index < 0 ? Value() : items.at(size_t(index)); }
Value List::takeSelectedItem() {
    // Taken before the selection is cleared, since afterwards the index is lost and listeners of
    // "change" may have replaced the items.
    Value item = selectedItem();
    setSelectedIndex(-1);
    return item;
}
void List::choose(Row& row) {
    auto* p = placeOf(row);
    if (!p || p->index < 0 || giving.get() == &row) return;  // a row may forget its mark with new data, and keeps its place
    if (!row.selected) {
        // `mark` clears `isMarked` before it calls the row, so a deselection that the list itself
        // ordered ends here without a "change". Only a row that gives up its selection by itself
        // clears the index.
        if (std::exchange(p->isMarked, false) && p->index == index) setSelectedIndex(-1);
        return;
    }
    p->isMarked = true;
    if (p->index == index) return;
    index = p->index;
    // The row knows of its selection already, so the next layout need not tell it again.
    selecting = false;
    auto before = std::ranges::find_if(places, [this](auto& other) { return other.isMarked && other.index != index; });
    if (before != places.end()) mark(*before, false);
    raise(Event::change);
}
void List::mark(Place& place, bool selected) {
    place.isMarked = selected;
    Ref<Row> row = place.row;  // the places may change now
    Turn::run("its selection", &*row, [&] { row->setSelected(selected); });
    if (!selected) row->selected = false;  // also when the row would not hear of it
}
void List::give(Place& place) {
    // Set before the call, as `place` may no longer exist once the row has run. The item is copied
    // for the same reason: the row may replace the list's data while it reads it.
    place.hasItem = true;
    Ref<Row> row = place.row;
    Value item = items.at(size_t(place.index));
    giving = row;
    Turn::run("its item", &*row, [&] { row->setData(item); });  // one bad item leaves the others
    giving = nullptr;
}
void List::refresh(const Value& item) {
    // Counts by index instead of holding iterators, because `give` may add or remove places. Rows
    // still without their item are passed over; the layout hands it to them.
    for (size_t i = 0; i < places.size(); ++i)
        if (auto& p = places[i]; p.hasItem && p.index >= 0 && items.at(size_t(p.index)) == item) give(p);
}
void List::refreshAll() {
    for (size_t i = 0; i < places.size(); ++i)
        if (places[i].hasItem && places[i].index >= 0) give(places[i]);
}

List::Place* List::placeOf(const Row& row) {
    for (auto& p : places)
        if (p.row == &row) return &p;
    return nullptr;
}
Row* List::row(int i) const {
    // Spare rows carry −1, so without this test a search for "none" would find one of them.
    if (i >= 0)
        for (auto& p : places)
            if (p.index == i) return p.row.get();
    return nullptr;
}
List::Place& List::placeFor(int i) {
    for (auto& p : places)
        if (p.index == i) return p;
    // A row that already shows the item was returned above and keeps its data; otherwise a spare
    // one is taken before a new one is made. The reference that is returned holds only until the
    // next insertion.
    auto at = std::find_if(places.begin(), places.end(), [](auto& p) { return p.index < 0; });
    if (at == places.end()) {
        Ref<Row> row = factory();
        row->owner = this;
        row->selected = false;  // it may come from a pool
        port->add(row);
        at = places.insert(places.end(), Place{row});
    }
    at->index = i;
    at->hasItem = false;
    at->row->visible = true;
    return *at;
}

// What each row hears, in this order: that it is no longer selected, still with its old item; its new item; that it is selected.
// Whatever a row does meanwhile is respected: new data ends this round, and the next takes up what is left.
void List::arrange() {
    if (!factory) return;
    auto all = grid();
    auto [first, end] = visibleItems(all);
    int now = version;
    // Rows out of view become spare first, so that `placeRows` can reuse them instead of making
    // more.
    for (size_t i = 0; i < places.size(); ++i) {
        auto& p = places[i];
        if (p.index < first || p.index >= end) p.index = -1;
        if (p.isMarked && (p.index < 0 || p.index != index)) mark(p, false);
        if (version != now) return;
    }
    placeRows(all, first, end);
    for (int i = first; i < end; ++i) {
        if (auto& p = placeFor(i); !p.hasItem) give(p);
        if (version != now) return;
    }
    // Cleared even when the chosen row is out of view: it comes in unmarked later and is told
    // then. A row that is marked already hears of it again only if code chose it anew.
    const bool chosenByCode = std::exchange(selecting, false);
    auto* selectedRow = row(index);
    if (!selectedRow) return;
    auto& place = *placeOf(*selectedRow);
    if (!place.isMarked || chosenByCode) mark(place, true);
}

void List::placeRows(const Grid& all, int first, int end) {
    bool anyCameIn = false;
    for (int i = first; i < end; ++i) {
        auto& place = placeFor(i);
        anyCameIn |= !place.hasItem;
        auto [x, y] = at(all, i);
        place.row->place = i;
        place.row->setPlace(x, y);
    }
    for (auto& place : places) {
        if (place.index >= 0) continue;
        place.row->visible = false;
        place.row->place = -1;
    }
    // The cast requires that the port holds nothing but rows. Spare ones have place −1 and sort to
    // the front.
    auto inOrderOfItems = [](const DisplayObject& a, const DisplayObject& b) {
        return static_cast<const Row&>(a).place < static_cast<const Row&>(b).place;
    };
    if (anyCameIn) port->sort(inOrderOfItems);
}

// A tile is as large as the first row; one that builds itself from its item gets it before.
void List::measure() {
    // Measures once; only `setRows` resets the cell. A size given in the layout wins over the
    // row's own, for width and height separately.
    if ((cell.x > 0 && cell.y > 0) || items.empty() || !factory) return;
    auto& p = placeFor(0);
    auto own = [&] { cell = {tiles.w > 0 ? tiles.w : p.row->width(), tiles.h > 0 ? tiles.h : p.row->height()}; };
    own();
    if (cell.x > 0 && cell.y > 0) return;
    give(p);
    own();
    if (cell.x <= 0 || cell.y <= 0) missing("the size of a row");
}
static int tilesThatFit(double room, double tile, double gap) {
    // n tiles have only n − 1 gaps, so one gap is added to the room: 320 with tiles of 100 and
    // gaps of 10 gives 330 / 110 = 3. The small addend keeps rounding from losing a tile that just
    // fits.
    return std::max(1, int((room + gap) / std::max(1.0, tile + gap) + 1e-6));
}

List::Grid List::grid() const {
    Grid grid;
    if (cell.x <= 0 || cell.y <= 0 || items.empty()) return grid;
    const Point room{window().x - tiles.left - tiles.right, window().y - tiles.top - tiles.bottom};
    grid.step = {std::max(1.0, cell.x + tiles.gapX), std::max(1.0, cell.y + tiles.gapY)};
    grid.columns = tilesThatFit(room.x, cell.x, tiles.gapX);
    grid.lines = tilesThatFit(room.y, cell.y, tiles.gapY);

    // Without pages, the direction in which it scrolls has room for all items.
    int& across = tiles.order == Tiles::rows ? grid.columns : grid.lines;
    int& along = tiles.order == Tiles::rows ? grid.lines : grid.columns;
    if (tiles.across > 0) across = tiles.across;
    // Rounded up: 10 items, 3 across, need (10 + 2) / 3 = 4 lines.
    if (!tiles.pages) along = (length() + across - 1) / across;

    // The gap after the last tile does not count. Two tiles of 100 with a gap of 10 use 210;
    // centred in a room of 320 they start 55 further in.
    const Point used{std::min(grid.columns, length()) * grid.step.x - tiles.gapX,
                     std::min(grid.lines, length()) * grid.step.y - tiles.gapY};
    const Point spare{std::max(0.0, room.x - used.x), std::max(0.0, room.y - used.y)};
    grid.start = {tiles.left, tiles.top};
    if (tiles.centred) grid.start = {tiles.left + spare.x / 2, tiles.top + spare.y / 2};
    if (tiles.atBottom) grid.start.y = tiles.top + spare.y;
    grid.size = {tiles.left + used.x + tiles.right, tiles.top + used.y + tiles.bottom};
    if (tiles.pages) grid.size.x = std::ceil(double(length()) / (grid.columns * grid.lines)) * window().x;
    return grid;
}

Point List::at(const Grid& grid, int i) const {
    const int itemsAPage = grid.columns * grid.lines;
    const int page = tiles.pages ? i / itemsAPage : 0;
    const int onPage = i - page * itemsAPage;
    const int column = tiles.order == Tiles::rows ? onPage % grid.columns : onPage / grid.lines;
    const int line = tiles.order == Tiles::rows ? onPage / grid.columns : onPage % grid.lines;
    return {page * window().x + grid.start.x + column * grid.step.x, grid.start.y + line * grid.step.y};
}

std::pair<int, int> List::visibleItems(const Grid& g) const {
    if (items.empty() || g.step.x <= 0) return {0, 0};
    if (tiles.all) return {0, length()};
    // Of tiles that stand `step` apart, the first that reaches into a stretch, and the first beyond it.
    auto touched = [](double from, double length, double tile, double step) {
        // For a window of 320 at 250, tiles of 100 and steps of 110, this gives 2 and 6: tile 1
        // ends at 210, tile 5 begins at 550. A tile that merely touches the edge stays out.
        return std::pair{std::max(0, int(std::floor((from - tile) / step + 1e-6)) + 1),
                         std::max(0, int(std::ceil((from + length) / step - 1e-6)))};
    };
    std::pair<int, int> range;
    int each = g.columns * g.lines;
    if (tiles.pages)
        range = touched(horizontalPosition(), window().x, window().x, window().x);
    else if (tiles.order == Tiles::rows) {
        range = touched(verticalPosition() - g.start.y, window().y, cell.y, g.step.y);
        each = g.columns;
    } else {
        range = touched(horizontalPosition() - g.start.x, window().x, cell.x, g.step.x);
        each = g.lines;
    }
    // From lines or pages to items; the last one may be partly filled, hence the limit.
    return {std::min(range.first * each, length()), std::min(range.second * each, length())};
}

bool List::moves(bool sideways) const { return sideways == (tiles.pages || tiles.order == Tiles::columns); }
// Reckoned from the grid, since the port holds only the rows in view. `moves` must not ask for
// these limits in turn, or the two would call each other without end.
double List::maxHorizontalPosition() const { return moves(true) ? std::max(0.0, grid().size.x - window().x) : 0; }
double List::maxVerticalPosition() const { return moves(false) ? std::max(0.0, grid().size.y - window().y) : 0; }
void List::scrollToItem(int i, double seconds) {
    if (i < 0 || i >= length() || !factory) return;
    // The list may not have been laid out yet, and without a tile size the grid is empty.
    measure();
    auto all = grid();
    if (tiles.pages) return scrollToPage(i / (all.columns * all.lines), seconds);
    auto [x, y] = at(all, i);
    // Moves no further than needed: with a window of 300 at 0, a row from 500 to 560 leads to 260.
    // A tile larger than the window shows its beginning.
    auto into = [](double now, double window, double from, double to) { return std::min(std::max(now, to - window), from); };
    if (moves(true))
        scrollTo(into(horizontalPosition(), window().x, x, x + cell.x), 0, seconds);
    else
        scrollTo(0, into(verticalPosition(), window().y, y, y + cell.y), seconds);
}

void List::tapped(Touch& touch) {
    for (size_t i = 0; i < places.size(); ++i) {
        auto& p = places[i];
        if (p.index < 0 || !touch.on(*p.row)) continue;
        Ref<Row> row = p.row;
        if (!row->bounds().holds(touch.at)) return;          // the finger went elsewhere
        // Otherwise the row would still count itself selected, and the base `setSelected(true)`
        // would return without telling the list.
        if (p.isMarked && p.index != index) mark(p, false);  // code took the selection away since the last layout
        return row->setSelected(true);
    }
}
DisplayObject* List::part(std::string_view name) {
    int i = -1;
    if (std::from_chars(name.data(), name.data() + name.size(), i).ec != std::errc()) return Scroller::part(name);
    // Items set or added just now have no rows before the layout.
    validate();
    return row(i);
}

void List::dispose() {
    // Ends a running `arrange` before it reaches for places that are gone.
    ++version;
    Scroller::dispose();  // and the rows with it
    factory = nullptr;
    places.clear();
    items.clear();
}
