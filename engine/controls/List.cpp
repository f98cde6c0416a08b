#include "engine/controls/List.h"
#include <charconv>
#include "engine/display/Button.h"

Row::Row() { listen(Event::touch, {this, &Row::touched}); }
void Row::setSelected(bool v) {
    if (selected == v) return;
    selected = v;
    if (owner) owner->choose(*this);
}
void Row::touched(Ref<Touch> touch) {
    if (owner || touch->phase != Touch::ended || touch->cancelled || touch->taken || !bounds().holds(touch->at)) return;
    setSelected(true);
    for (DisplayObject* o = touch->target.get(); o && o != this; o = o->parent())
        if (dynamic_cast<Button*>(o)) return;  // its own "triggered" comes by here
    raise(Event::triggered, {}, true);
}

void List::setRows(Tiles layout, std::function<Ref<Row>()> make) {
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
    for (auto& p : places)
        p.index = -1;
    rewind();
    change();
    setSelectedIndex(-1);
}
void List::append(Value item) {
    items.push_back(std::move(item));
    change();
}
void List::removeAt(int i) {
    if (i < 0 || i >= length()) return;
    ++version;
    items.erase(items.begin() + i);
    for (auto& p : places)
        p.index = p.index == i ? -1 : p.index - (p.index > i);
    change();
    if (i == index)
        setSelectedIndex(-1);
    else if (i < index)
        --index;  // still the same item
}

void List::setSelectedIndex(int v) {
    v = std::max(v, -1);
    if (v == index || v >= length()) return;
    index = v;
    selecting = true;
    change();
    raise(Event::change);
}
Value List::selectedItem() const { return index < 0 ? Value() : items.at(size_t(index)); }
Value List::takeSelectedItem() {
    Value item = selectedItem();
    setSelectedIndex(-1);
    return item;
}
void List::choose(Row& row) {
    auto* p = placeOf(row);
    if (!p || p->index < 0 || giving.get() == &row) return;  // a row may forget its mark with new data, and keeps its place
    if (!row.selected) {
        if (std::exchange(p->told, false) && p->index == index) setSelectedIndex(-1);
        return;
    }
    p->told = true;
    if (p->index == index) return;
    index = p->index;
    selecting = false;
    for (auto& o : places)
        // One mark leaves before the next comes.
        if (o.told && o.index != index) {
            mark(o, false);
            break;
        }
    raise(Event::change);
}
void List::mark(Place& place, bool selected) {
    place.told = selected;
    Ref<Row> row = place.row;  // the places may change now
    Turn::run("its selection", &*row, [&] { row->setSelected(selected); });
    if (!selected) row->selected = false;  // also when the row would not hear of it
}
void List::give(Place& place) {
    place.given = true;
    Ref<Row> row = place.row;
    Value item = items.at(size_t(place.index));
    giving = row;
    Turn::run("its item", &*row, [&] { row->setData(item); });  // one bad item leaves the others
    giving = nullptr;
}
void List::refresh(const Value& item) {
    for (size_t i = 0; i < places.size(); ++i)
        if (auto& p = places[i]; p.given && p.index >= 0 && items.at(size_t(p.index)) == item) give(p);
}
void List::refreshAll() {
    for (size_t i = 0; i < places.size(); ++i)
        if (places[i].given && places[i].index >= 0) give(places[i]);
}

List::Place* List::placeOf(const Row& row) {
    for (auto& p : places)
        if (p.row == &row) return &p;
    return nullptr;
}
Row* List::row(int i) const {
    if (i >= 0)
        for (auto& p : places)
            if (p.index == i) return p.row.get();
    return nullptr;
}
List::Place& List::placeFor(int i) {
    for (auto& p : places)
        if (p.index == i) return p;
    auto at = std::find_if(places.begin(), places.end(), [](auto& p) { return p.index < 0; });
    if (at == places.end()) {
        Ref<Row> row = factory();
        row->owner = this;
        row->selected = false;  // it may come from a pool
        port->add(row);
        at = places.insert(places.end(), Place{row});
    }
    at->index = i;
    at->given = false;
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
    for (size_t i = 0; i < places.size(); ++i) {
        auto& p = places[i];
        if (p.index < first || p.index >= end) p.index = -1;
        if (p.told && (p.index < 0 || p.index != index)) mark(p, false);
        if (version != now) return;
    }
    bool fresh = false;
    for (int i = first; i < end; ++i) {
        auto& p = placeFor(i);
        fresh |= !p.given;
        auto [x, y] = at(all, i);
        p.row->place = i;
        p.row->setPlace(x, y);
    }
    for (auto& p : places)
        if (p.index < 0) {
            p.row->visible = false;
            p.row->place = -1;
        }
    if (fresh)
        port->sort([](const DisplayObject& a, const DisplayObject& b) {  // as the data: later rows lie above
            return static_cast<const Row&>(a).place < static_cast<const Row&>(b).place;
        });
    for (int i = first; i < end; ++i) {
        if (auto& p = placeFor(i); !p.given) give(p);
        if (version != now) return;
    }
    bool chosen = std::exchange(selecting, false);
    if (auto* row = this->row(index))
        if (auto* p = placeOf(*row); !p->told || chosen) mark(*p, true);
}

// A tile is as large as the first row; one that builds itself from its item gets it before.
void List::measure() {
    if ((cell.x > 0 && cell.y > 0) || items.empty() || !factory) return;
    auto& p = placeFor(0);
    auto own = [&] { cell = {tiles.w > 0 ? tiles.w : p.row->width(), tiles.h > 0 ? tiles.h : p.row->height()}; };
    own();
    if (cell.x > 0 && cell.y > 0) return;
    give(p);
    own();
    if (cell.x <= 0 || cell.y <= 0) missing("the size of a row");
}
List::Grid List::grid() const {
    auto& t = tiles;
    Grid g;
    if (cell.x <= 0 || cell.y <= 0 || items.empty()) return g;
    auto fit = [](double room, double tile, double gap) {
        return std::max(1, int((room + gap) / std::max(1.0, tile + gap) + 1e-6));
    };
    Point room{window().x - t.left - t.right, window().y - t.top - t.bottom};
    g.step = {std::max(1.0, cell.x + t.gapX), std::max(1.0, cell.y + t.gapY)};
    g.columns = fit(room.x, cell.x, t.gapX);
    g.lines = fit(room.y, cell.y, t.gapY);
    if (t.across > 0) (t.order == Tiles::rows ? g.columns : g.lines) = t.across;
    if (!t.pages && t.order == Tiles::rows) g.lines = (length() + g.columns - 1) / g.columns;
    if (!t.pages && t.order == Tiles::columns) g.columns = (length() + g.lines - 1) / g.lines;
    Point used{std::min(g.columns, length()) * g.step.x - t.gapX, std::min(g.lines, length()) * g.step.y - t.gapY};
    g.start = {t.left, t.top};
    if (t.centred) g.start = {t.left + std::max(0.0, room.x - used.x) / 2, t.top + std::max(0.0, room.y - used.y) / 2};
    if (t.atBottom) g.start.y = t.top + std::max(0.0, room.y - used.y);
    g.size = {t.left + used.x + t.right, t.top + used.y + t.bottom};
    if (t.pages) g.size.x = std::ceil(double(length()) / (g.columns * g.lines)) * window().x;
    return g;
}
Point List::at(const Grid& g, int i) const {
    int all = g.columns * g.lines, page = tiles.pages ? i / all : 0, rest = i - page * all;
    int column = tiles.order == Tiles::rows ? rest % g.columns : rest / g.lines;
    int line = tiles.order == Tiles::rows ? rest / g.columns : rest % g.lines;
    return {page * window().x + g.start.x + column * g.step.x, g.start.y + line * g.step.y};
}
std::pair<int, int> List::visibleItems(const Grid& g) const {
    if (items.empty() || g.step.x <= 0) return {0, 0};
    if (tiles.all) return {0, length()};
    // Of steps in a row those that a stretch of the window's length touches.
    auto touched = [](double from, double length, double tile, double step) {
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
    return {std::min(range.first * each, length()), std::min(range.second * each, length())};
}

bool List::moves(bool sideways) const { return sideways == (tiles.pages || tiles.order == Tiles::columns); }
double List::maxHorizontalPosition() const { return moves(true) ? std::max(0.0, grid().size.x - window().x) : 0; }
double List::maxVerticalPosition() const { return moves(false) ? std::max(0.0, grid().size.y - window().y) : 0; }
void List::scrollToItem(int i, double seconds) {
    if (i < 0 || i >= length() || !factory) return;
    measure();
    auto all = grid();
    if (tiles.pages) return scrollToPage(i / (all.columns * all.lines), seconds);
    auto [x, y] = at(all, i);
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
        if (!row->bounds().holds(touch.at)) return;      // the finger went elsewhere
        if (p.told && p.index != index) mark(p, false);  // code took the selection away since the last layout
        return row->setSelected(true);
    }
}
DisplayObject* List::part(std::string_view name) {
    int i = -1;
    if (std::from_chars(name.data(), name.data() + name.size(), i).ec != std::errc()) return Scroller::part(name);
    validate();
    return row(i);
}

void List::dispose() {
    ++version;
    Scroller::dispose();  // and the rows with it
    factory = nullptr;
    places.clear();
    items.clear();
}
