#pragma once
#include <functional>
#include "engine/controls/Scroller.h"

class List;

// Shows one item of a list, or stands alone. It gets its item first and its selection after.
// Every tap calls setSelected(true). The base does nothing when it is selected already; else it keeps the flag and tells
// the list, which raises "change" before this returns. A row that never calls the base acts on every tap. One that refuses
// its selection calls setSelected(false) itself, and the list has none.
class Row : public Sprite {
public:
    Row();
    const Value& data() const { return item; }
    virtual void setData(const Value& v) { item = v; }  // also for an item that is none
    bool isSelected() const { return selected; }
    virtual void setSelected(bool v);
    Weak<List> owner;                    // empty when the row stands alone: then a tap also raises "triggered"
    int index() const { return place; }  // −1: none

private:
    friend class List;
    void touched(Ref<Touch> touch);
    Value item;
    bool selected = false;
    int place = -1;
};

// Where the tiles of a list stand.
struct Tiles {
    enum Order { rows, columns } order = rows;  // filled row by row (scrolls down) or column by column (sideways)
    double w = 0, h = 0;                        // 0: the row's own size
    double gapX = 0, gapY = 0;
    double left = 0, top = 0, right = 0, bottom = 0;  // padding
    bool centred = false;                             // what is smaller than the window stands in its middle
    bool atBottom = false;                            // few rows stand at the lower edge
    int across = 0;                                   // tiles a line; 0: as many as fit
    bool pages = false;                               // each page of the window's width is filled before the next
    bool all = false;                                 // every item keeps a row of its own, also out of view
};

// Rows over data: only those in view exist, and they wander, unless the layout wants all.
class List : public Scroller {
public:
    using Scroller::Scroller;
    template <class T>
    void setRows(Tiles layout) {
        setRows(layout, [] { return Ref<Row>(create<T>()); });
    }
    void setRows(Tiles layout, std::function<Ref<Row>()> make);
    const Tiles& layout() const { return tiles; }

    const Value::List& data() const { return items; }
    void setData(Value::List v);    // clears the selection, and begins at the top again
    void renewData(Value::List v);  // likewise, but it stays scrolled where it is: the same list with its latest news
    void append(Value item);
    void removeAt(int index);
    int length() const { return int(items.size()); }

    int selectedIndex() const { return index; }  // −1: none
    void setSelectedIndex(int v);                // "change" at once; the row hears of it at the next layout, after its data
    Value selectedItem() const;
    Value takeSelectedItem();  // and leaves nothing selected, so that its row can be tapped again

    void refresh(const Value& item);  // gives the row of this item its data again, and nothing else
    void refreshAll();
    void scrollToItem(int index, double seconds = 0);  // its page, or just into view
    Row* row(int index) const;                         // null when it does not exist
    double maxHorizontalPosition() const override;
    double maxVerticalPosition() const override;
    void dispose() override;

protected:
    void measure() override;
    void arrange() override;
    void tapped(Touch& touch) override;
    bool moves(bool sideways) const override;
    DisplayObject* part(std::string_view name) override;  // "2": the third row

private:
    friend class Row;
    // A row, and what it has heard so far.
    struct Place {
        Ref<Row> row;
        int index = -1;  // −1: the row is spare
        bool hasItem = false, isMarked = false;
    };
    // How the tiles lie on one page, or on the whole list when it has no pages.
    struct Grid {
        Point step;   // from one tile to the next
        Point start;  // of the first tile
        Point size;   // of all pages, with the padding
        int columns = 1, lines = 1;
    };
    Grid grid() const;
    Point at(const Grid& grid, int index) const;
    std::pair<int, int> visibleItems(const Grid& grid) const;
    void choose(Row& row);  // a row says that its selection changed
    void placeRows(const Grid& grid, int first, int end);
    void mark(Place& place, bool selected);
    void give(Place& place);  // hands the row its item
    Place& placeFor(int index);
    Place* placeOf(const Row& row);
    Tiles tiles;
    std::function<Ref<Row>()> factory;
    Point cell;  // a tile's size
    Value::List items;
    std::vector<Place> places;
    Weak<Row> giving;        // the row that gets its item right now
    int index = -1;          // of the selected item
    int version = 0;         // goes up whenever items or rows are replaced or removed
    bool selecting = false;  // code chose an item that its row has not heard of
};
