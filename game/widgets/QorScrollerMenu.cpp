/*
 * Shows a scrolling list that hands a tapped item to one callback and then clears the selection. A
 * list can also be shared: show keeps it in a slot, through which the static calls reach it until
 * it is hidden or disposed. The scroll position lies beside that slot and so outlives the list.
 * Changes of the selection run through itemChanged, which also restores the skins of category
 * buttons; it does nothing before the list has been added or arranged.
 */
#include "game/widgets/QorScrollerMenu.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"

namespace {
class Shared : public Object {
public:
    Ref<QorScrollerMenu> list;
    int scrollerV = 0;
};
QorScrollerMenu& shared(const char* operation) {
    if (auto list = QorScrollerMenu::getInstance()) return *list;
    missing(fmt::format("[QorScrollSelectUtil.{}] _Instance is Empty!]", operation).c_str());
}
}  // namespace

void QorMenuButton::setData(const Value& v) {
    if (v.none()) return;
    static constexpr std::pair<std::string_view, const char*> icons[] = {{"btn_fight", "ui_button_charts_classification1"},
                                                                         {"btn_star", "ui_button_charts_classification2"},
                                                                         {"btn_pvp", "ui_button_charts_classification3"},
                                                                         {"btn_money", "ui_button_charts_classification4"}};
    // "Arena:btn_pvp" gives the label "Arena" and the third icon. Without a colon the name is
    // empty and no icon matches.
    const auto parts = split(v.text(), ':');
    label->setText(parts[0]);
    name = parts.size() > 1 ? parts[1] : "";
    Row::setData(label->text());
    // The icon is made once and kept for later items, so it is hidden first in case the new name
    // has none.
    if (icon) icon->visible = false;
    for (auto& [known, texture] : icons) {
        if (name != known) continue;
        if (!icon) icon = make<Image>().at(8, 17).size(82, 80).it;
        icon->setTexture(getTexture(texture));
        icon->visible = true;
        add(icon);
    }
}
void QorMenuButton::setSelected(bool v) {
    Row::setSelected(v);  // in here the list calls its function and gives every button its normal skin
    // Must come last, or the reset made during the call above would wipe the pressed look.
    // Deselecting leaves the skin as it is; recoverDefaultSkin is what restores it.
    if (v) setDownSkin();
}
void QorMenuButton::setDownSkin() {
    normalSkin->visible = false;
    pressedSkin->visible = true;
}
void QorMenuButton::recoverDefaultSkin() {
    normalSkin->visible = true;
    pressedSkin->visible = false;
}

QorScrollerMenu::QorScrollerMenu() : List(100, 100) {
    listen(Event::change, {this, &QorScrollerMenu::itemChanged});
    listen(Event::added, {this, [this] { initialised = true; }});
    // An empty class installs the default buttons, so a list made without arguments can already
    // build rows.
    resetItemClass({});
}
QorScrollerMenu::QorScrollerMenu(RowClass itemRenderer, ItemCallback onMouseClick, Value::List itemDataList) : QorScrollerMenu() {
    reset(std::move(itemRenderer), std::move(itemDataList));
    callback = std::move(onMouseClick);
}
void QorScrollerMenu::dispose() {
    List::dispose();
    // Both functions may hold on to objects of the screen, so they are let go here and not only
    // when the list is destroyed.
    callback = {};
    itemClass = {};
}

void QorScrollerMenu::show(Sprite& parent, RowClass itemRenderer, ItemCallback onMouseClick, Value::List itemDataList) {
    // A list that is already up stays as it is and the new arguments are dropped; call hide first
    // to replace it.
    if (getInstance()) return;
    auto list = createScrollerMenu(std::move(itemRenderer), std::move(onMouseClick), std::move(itemDataList));
    instance<Shared>().list = list;
    parent.add(list);
}
Ref<QorScrollerMenu> QorScrollerMenu::getInstance() {
    auto& list = instance<Shared>().list;
    if (list && list->disposed()) list = nullptr;  // with the screen that showed it
    return list;
}
void QorScrollerMenu::hide() {
    // The slot is emptied before the list is disposed, so a getInstance call made meanwhile finds
    // none.
    if (auto list = std::exchange(instance<Shared>().list, nullptr)) list->dispose();
}
void QorScrollerMenu::localToGlobal(Point point) { shared("initializePoint").setPlace(point.x, point.y); }
void QorScrollerMenu::initializeDefualtMenu() {
    auto& list = shared("initializeDefualtMenu");
    if (!list.length()) missing("[QorScrollSelectUtil.initializeDefualtMenu] _Instance dataProvider length for Zero]");
    // Brings the list up to date before its first row is asked for, since data set just now may
    // not have rows yet.
    list.validate();
    auto* first = list.row(0);
    if (!first) missing("[QorScrollSelectUtil.initializeDefualtMenu] _Instance dataViewPort numChildren for Zero!]");
    if (auto* button = dynamic_cast<QorMenuButton*>(first)) button->setDownSkin();
}

void QorScrollerMenu::reset(RowClass itemRenderer, Value::List itemDataList) {
    resetItemClass(std::move(itemRenderer));
    resetItemInfoList(std::move(itemDataList));
}
void QorScrollerMenu::resetItemClass(RowClass itemRenderer) {
    itemClass = itemRenderer ? std::move(itemRenderer) : [] { return Ref<Row>(create<QorMenuButton>()); };
    setRows(layout(), itemClass);
}
void QorScrollerMenu::resetItemInfoList(Value::List itemDataList) {
    // Only logged: the empty data is still set and replaces the old items.
    if (itemDataList.empty()) logWarning("[QorScrollSelectUtil.rest] DataList is Empty!");
    setData(std::move(itemDataList));
}
Value QorScrollerMenu::shift() {
    if (!length()) missing("[QorScrollSelectUtil.shift] DataProvider Length for Zero!");
    // Copied before the removal, which would end a reference into the data.
    Value first = data().front();
    removeAt(0);
    return first;
}
int& QorScrollerMenu::scrollerV() { return instance<Shared>().scrollerV; }
void QorScrollerMenu::registerScroller() { listen(Event::scroll, {this, &QorScrollerMenu::remember}); }
void QorScrollerMenu::remember() {
    // A list too short to scroll keeps the position remembered earlier and does not overwrite it
    // with 0.
    if (maxVerticalPosition() > 0) scrollerV() = int(verticalPosition());
}
void QorScrollerMenu::setRectange(const DisplayObject& display) {
    setPlace(display.x(), display.y());
    setSize(display.width(), display.height());
}

// This and the other layout getters change the scroll policy at once, even if the returned layout
// is never used, so the last one called decides it.
Tiles QorScrollerMenu::getDefaultLayout(double gap, double paddingTop) {
    setPolicy(off, on);
    return {.gapX = gap, .gapY = gap, .top = paddingTop};
}
Tiles QorScrollerMenu::getTildedRowsLayout(double gap, double paddingTop) {
    setPolicy(on, off);
    return {.gapX = gap, .gapY = gap, .top = paddingTop, .centred = true};
}
Tiles QorScrollerMenu::getAutoTildedRowsLayout(double gap, double paddingTop) {
    auto tiles = getTildedRowsLayout(gap, paddingTop);
    tiles.pages = true;
    return tiles;
}
Tiles QorScrollerMenu::getAutoTiledColumnsLayout(double gap) {
    auto tiles = getTiledColumnsLayout(gap);
    tiles.pages = true;
    return tiles;
}
Tiles QorScrollerMenu::getTiledColumnsLayout(double gap) {
    setPolicy(on, off);
    return {.order = Tiles::columns, .gapX = gap, .gapY = gap};
}
// Passes the current row class along, so a new layout does not bring back the default buttons.
void QorScrollerMenu::changeLayout(Tiles layout) { setRows(layout, itemClass); }

void QorScrollerMenu::arrange() {
    initialised = true;
    List::arrange();
}
void QorScrollerMenu::itemChanged() {
    if (!initialised || !callback) return;
    for (int i = 0; i < length(); ++i)
        if (auto* button = dynamic_cast<QorMenuButton*>(row(i)); button && i != selectedIndex()) button->recoverDefaultSkin();
    // With nothing selected the loop above has restored all buttons, and there is no item to
    // report. This also ends the change that clearing the selection below may cause.
    if (selectedIndex() < 0) return;
    callback(selectedItem());
    setSelectedIndex(-1);
}
