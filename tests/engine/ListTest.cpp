/*
 * Drives a scrolling list with touches and frames as a player would, and checks what its rows are
 * told and where they stand. Changes to data, size or selection are gathered by the list and reach
 * the rows in layOut(), so a test changes something, lays out and then looks. Rows write what they
 * hear into one shared text, which a test clears before the part it wants to see. Rows of 100 by
 * 100 in a list 300 high make the numbers easy to follow: three fit, and row n starts at n * 100.
 */
#include <gtest/gtest.h>
#include "engine/controls/Layout.h"
#include "engine/controls/List.h"
#include "engine/display/Juggler.h"

namespace {

// What the rows of a list are told, in order: dN for the item N, sN@I for selected while the list's index is I, uN for no longer.
std::string told;
// The quad gives the row its size, which the list needs for placing it and the stage for hitting
// it. Missing data is written as 0, and the index is left out when the row is in no list.
struct Teller : Row {
    Teller() { add(create<Quad>(100, 100)); }
    static int number(const Value& v) { return v.none() ? 0 : v.whole(); }
    void setData(const Value& v) override {
        Row::setData(v);
        told += " d" + std::to_string(number(v));
    }
    void setSelected(bool v) override {
        Row::setSelected(v);
        told +=
            (v ? " s" : " u") + std::to_string(number(data())) + (v && owner ? "@" + std::to_string(owner->selectedIndex()) : "");
    }
};

struct ListTest : testing::Test {
    Ref<Stage> stage = create<Stage>(960, 640);
    Ref<List> list = create<List>(100, 300);
    // The text outlives a single test, so each one has to start with it empty.
    ListTest() {
        stage->add(list);
        told = "";
    }
    ~ListTest() { stage->dispose(); }
    // Time first, then layout, so that rows moved by an animation are in place before the test
    // looks.
    void frame() {
        juggler().advanceTime(1 / 30.0);
        layOut();
    }
    void frames(int n) {
        while (n--)
            frame();
    }
    // Moves in even steps with a frame before each, so the finger has a speed: more steps for the
    // same way make it slower. It stays down at the end, and the caller sends the release.
    void drag(Point from, Point to, int steps = 4) {
        stage->touch(Touch::began, from);
        for (int i = 1; i <= steps; ++i) {
            frame();
            stage->touch(Touch::moved, {from.x + (to.x - from.x) * i / steps, from.y + (to.y - from.y) * i / steps});
        }
    }
    static Value::List numbers(int from, int count) {
        Value::List all;
        while (count--)
            all.emplace_back(from++);
        return all;
    }
};

TEST_F(ListTest, tellsRowsTheirItemAndThenTheirSelection) {
    list->setRows<Teller>({});
    bool clears = false;
    // Tells the order of the list's own event among the calls to the rows.
    list->listen(Event::change, {list.get(), [&] {
                                     told += " c" + std::to_string(list->selectedIndex());
                                     if (clears) list->setSelectedIndex(-1);
                                 }});
    struct {
        const char* what;
        std::function<void()> act;
        const char* told;
    } cases[] = {
        {"data and selection together",
         [&] {
             list->setData(numbers(10, 8));
             list->setSelectedIndex(1);
         },
         " c1 d10 d11 d12 s11@1"},
        {"a tap",
         [&] {
             stage->tap({50, 50});
         },
         " u11 c0 s10@0"},
        {"another tap on it",
         [&] {
             stage->tap({50, 50});
         },
         " s10@0"},
        {"a refresh", [&] { list->refresh(10); }, " d10"},
        {"a refresh of all", [&] { list->refreshAll(); }, " d10 d11 d12"},
        {"scrolled away", [&] { list->setVerticalPosition(320); }, " u10 d13 d14 d15 d16"},
        {"and back", [&] { list->setVerticalPosition(0); }, " d10 d11 d12 s10@0"},
        {"cleared and chosen again",
         [&] {
             list->setSelectedIndex(-1);
             list->setSelectedIndex(0);
         },
         " c-1 c0 s10@0"},
        {"two more in front of the selected", [&] { list->setSelectedIndex(2); }, " c2 u10 s12@2"},
        {"one less in front of it", [&] { list->removeAt(0); }, " d13"},
        {"itself gone", [&] { list->removeAt(1); }, " c-1 u12 d14"},
        {"clearing in the handler",
         [&] {
             clears = true;
             stage->tap({50, 50});
             clears = false;
         },
         " c0 c-1 s11@-1 u11"},
        {"other data",
         [&] {
             list->setData({20, nullptr});
         },
         " d20 d0"},
        {"one more", [&] { list->append(30); }, " d30"},
    };
    // The cases build on each other: each starts from the items, the selection and the scroll
    // position that the one before it left. After removeAt(0), for example, item 12 is still
    // selected but at index 1, so removeAt(1) takes away the selected item. At 320 the list shows
    // 320 to 620, hence the four rows 13 to 16.
    for (auto& c : cases) {
        told = "";
        c.act();
        layOut();
        // Selecting anew tells the row again even where the index stays, as with the second tap.
        // When the handler clears the selection, the row still hears of its tap, with the index
        // already at -1, and then that it is over.
        EXPECT_EQ(told, c.told) << c.what;
    }
}

// Rows may take their selection in their own ways.
TEST_F(ListTest, leavesTheSelectionToItsRows) {
    // A row that never tells the list.
    struct Acting : Teller {
        // Without the call to Row the selection is not recorded, so the index stays at -1 and a
        // second tap acts again, as on a button.
        void setSelected(bool v) override {
            if (v) told += " act";
        }
    };
    struct Refusing : Teller {
        void setSelected(bool v) override {
            Teller::setSelected(v);
            // The inner call comes back through Teller, which writes the u before the outer call
            // has returned.
            if (v) setSelected(false);
        }
    };
    struct Forgetting : Teller {
        void setData(const Value& v) override {
            Teller::setData(v);
            // Calls Row directly, so the lost mark is not written down as a u.
            Row::setSelected(false);
        }
    };
    struct Failing : Teller {
        void setData(const Value& v) override {
            // Throws before Teller writes anything, so the bad item leaves no trace in the text.
            if (v.whole() == 10) missing("a goods row");
            Teller::setData(v);
        }
    };
    // The first layout comes before the text is cleared, so what is returned holds just the
    // answers to the two taps, and then the index.
    auto tapTwice = [&](auto make) {
        list->setRows({}, make);
        list->setData(numbers(10, 2));
        layOut();
        told = "";
        stage->tap({50, 50});
        layOut();
        stage->tap({50, 50});
        return told + " " + std::to_string(list->selectedIndex());
    };
    EXPECT_EQ(tapTwice([] { return create<Acting>(); }), " act act -1");
    EXPECT_EQ(tapTwice([] { return create<Refusing>(); }), " s10@0 u10 s10@0 u10 -1");
    EXPECT_EQ(tapTwice([] { return create<Forgetting>(); }), " s10@0 s10@0 0");
    list->refresh(10);
    layOut();
    EXPECT_EQ(list->selectedIndex(), 0) << "a row that forgets its mark with new data keeps its place";

    list->setRows<Failing>({});
    list->setSelectedIndex(-1);
    told = "";
    layOut();
    EXPECT_EQ(told, " d11") << "one bad item leaves the others";
    // Takes the counter back to 0, so the error expected here isn't carried into later tests.
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
}

TEST_F(ListTest, scrollsOrSelectsButNeverBoth) {
    list->setRows<Teller>({});
    list->setData(numbers(10, 30));
    frame();
    told = "";
    int scrolls = 0;
    list->listen(Event::scroll, {list.get(), [&] {
                                     ++scrolls;
                                     if (list->verticalPosition() > 2000)
                                         list->setVerticalPosition(2000);  // a bound of the screen's own
                                 }});
    // Eight points in all are too few for a scroll, so the release counts as a tap on row 2.
    drag({50, 250}, {50, 242});  // an unsteady finger
    stage->touch(Touch::ended, {50, 242});
    EXPECT_EQ(told, " s12@2");
    frame();

    told = "";
    bool scrolling = false;
    // Each touch event overwrites the flag, so in the end it holds what the release saw.
    list->row(0)->listen(Event::touch, {list.get(), [&] { scrolling = list->isScrolling(); }});
    drag({50, 50}, {50, -100});  // the finger leaves the list, and keeps it
    // The finger went 150 up, and the content has followed it by the full way, the first unsteady
    // points included.
    EXPECT_EQ(list->verticalPosition(), 150);
    stage->touch(Touch::ended, {50, -100});
    EXPECT_TRUE(scrolling) << "in the release too";
    frame();
    EXPECT_GT(list->verticalPosition(), 150) << "thrown";
    EXPECT_TRUE(list->isScrolling());
    frames(60);
    EXPECT_FALSE(list->isScrolling());
    // Nothing may be left running once the list has come to rest.
    EXPECT_EQ(juggler().size(), 0);
    EXPECT_EQ(told.find('s'), told.npos) << told;

    list->scrollTo(0, 9999, 0.3);
    frames(20);
    // The 30 rows would allow 2700; the bound in the scroll handler stops the animation at 2000.
    EXPECT_EQ(list->verticalPosition(), 2000);
    list->setData(numbers(50, 5));
    list->setVerticalPosition(300);  // holds with the new data, as far as they reach
    scrolls = 0;
    frames(2);
    // Five rows of 100 in a height of 300 leave 200 to scroll, so the 300 asked for is cut at the
    // layout, and told once.
    EXPECT_EQ(list->verticalPosition(), 200);
    EXPECT_EQ(scrolls, 1);

    drag({50, 50}, {50, 250});  // down over the first row, and beyond the start
    EXPECT_EQ(list->verticalPosition(), 0);
    stage->touch(Touch::moved, {50, 350});
    EXPECT_EQ(list->verticalPosition(), -50) << "the end gives way half as far";
    // Switched off with the finger still down: further moves do nothing, but the release must
    // still bring the list back from -50.
    list->setPolicy(Scroller::off, Scroller::off);
    stage->touch(Touch::moved, {50, 650});
    EXPECT_EQ(list->verticalPosition(), -50);
    stage->touch(Touch::ended, {50, 650});
    frames(20);
    EXPECT_EQ(list->verticalPosition(), 0);
}

// A row may keep the end of a touch for itself: the list comes to rest all the same.
TEST_F(ListTest, scrollsFromAButtonWithoutPressingIt) {
    struct Offer : Row {
        Offer() {
            auto buy = button("").size(100, 100).it;
            buy->listen(Event::triggered, {this, [] { told += "bought"; }});
            add(buy);
        }
    };
    list->setRows<Offer>({});
    list->setData(numbers(1, 20));
    frame();
    // The content moves 150 with the finger, so the release lands on the button that was first
    // touched. Only the scrolling keeps it from being pressed.
    drag({50, 250}, {50, 100});
    stage->touch(Touch::ended, {50, 100});
    EXPECT_EQ(told, "") << "the button has moved along under the finger";
    frames(60);
    stage->tap(Point{50, 150});
    EXPECT_EQ(told, "bought");
}

TEST_F(ListTest, outlivesALostRelease) {
    struct Keeping : Teller {
        Keeping() {
            // Stops the event in the ended phase alone, so the list gets the start and the moves
            // but not the release from this row.
            listen(Event::touch, {this, [](Event& e) { e.stopped = e.data.object<Touch>()->phase == Touch::ended; }});
        }
    };
    list->setRows<Keeping>({});
    list->setData(numbers(10, 5));
    frame();
    drag({50, 50}, {50, 100});
    // Pulled beyond the start, so there is something to come back from.
    EXPECT_LT(list->verticalPosition(), 0);
    stage->touch(Touch::ended, {50, 100});
    frames(20);
    EXPECT_EQ(list->verticalPosition(), 0);
    EXPECT_FALSE(list->isScrolling());
    EXPECT_EQ(juggler().size(), 0);
}

TEST_F(ListTest, turnsPages) {
    list->setSize(300, 200);
    list->setRows<Teller>({.gapX = 0, .pages = true});  // three tiles a line, two lines a page
    list->setPaging(true);
    // Six tiles a page make four pages of 20 items, the last with two.
    list->setData(numbers(0, 20));
    list->scrollToPage(2);
    EXPECT_EQ(list->pageIndex(), 2) << "before the first layout";
    frame();
    EXPECT_EQ(list->pageCount(), 4);
    // Item 12 opens page 2. Bounds are measured in the visible part, so it stands at 0 although
    // the list is at 600.
    EXPECT_EQ(list->row(12)->bounds(), (Box{0, 0, 100, 100}));
    EXPECT_EQ(list->row(16)->bounds(), (Box{100, 100, 100, 100}));
    // Item 11 belongs to page 1, which is out of sight, so it has no row.
    EXPECT_EQ(list->row(11), nullptr);

    auto swipe = [&](double way, int steps) {
        drag({150, 50}, {150 + way, 50}, steps);
        stage->touch(Touch::ended, {150 + way, 50});
    };
    struct {
        double way;
        int steps, page;
    } cases[] = {{-60, 3, 3}, {-60, 3, 3}, {60, 3, 2}, {30, 60, 2}, {290, 60, 1}, {800, 3, 0}};
    // Distance and speed both decide. 60 points in three frames turn a page, though that is a
    // fifth of its width; 30 points in 60 frames fall back; 290 just as slowly reach the next
    // page. The second -60 stays on page 3, the last one.
    for (auto& c : cases) {
        swipe(c.way, c.steps);
        // The page is settled at the release; the frames after it only bring the list there.
        EXPECT_EQ(list->pageIndex(), c.page) << c.way;
        frames(20);
        EXPECT_EQ(list->horizontalPosition(), c.page * 300) << c.way;
    }
    list->scrollToPage(9, 0.3);
    frames(20);
    EXPECT_EQ(list->pageIndex(), 3);
    // 325 lies between two pages, and just a finger or a call for a page makes the list line up.
    list->setHorizontalPosition(325);  // stays where code puts it
    frames(20);
    EXPECT_EQ(list->horizontalPosition(), 325);
    list->scrollToItem(19);
    // Item 19 is on page 3, which starts at 3 * 300.
    EXPECT_EQ(list->horizontalPosition(), 900);
}

// The table gives the box of one item and the farthest scroll position. In the second case a
// column is 125 + 20 wide, so five fit into 780 and item 6 is second in the second line: x 145, y
// 12 + 169 + 20 = 201. Four lines reach 12 + 4 * 169 + 3 * 20 = 748, which is 360 more than the
// height of 388.
TEST_F(ListTest, placesItsTiles) {
    // clang-format off
    struct { const char* what; Tiles tiles; Point size; int count, item; Box at; double end; } cases[] = {
        {"four in 405", {}, {405, 300}, 9, 5, {100, 100, 100, 100}, 0},
        {"five in 780 with gaps and a padding", {.w = 125, .h = 169, .gapX = 20, .gapY = 20, .top = 12}, {780, 388}, 20, 6, {145, 201, 100, 100}, 360},
        {"columns", {.order = Tiles::columns, .gapX = 7}, {250, 100}, 5, 2, {214, 0, 100, 100}, 278},
        {"columns that overlap", {.order = Tiles::columns, .gapX = -15, .left = -40}, {250, 200}, 6, 3, {45, 100, 100, 100}, 0},
        {"few at the bottom", {.bottom = 4, .atBottom = true}, {100, 300}, 2, 0, {0, 96, 100, 100}, 0},
        {"many at the bottom", {.bottom = 4, .atBottom = true}, {100, 300}, 4, 0, {0, 0, 100, 100}, 104},
        {"centred", {.centred = true}, {500, 140}, 2, 1, {250, 20, 100, 100}, 0},
        {"two a line", {.across = 2}, {500, 300}, 3, 2, {0, 100, 100, 100}, 0},
        {"all of them", {.all = true}, {100, 100}, 9, 8, {0, 800, 100, 100}, 800},
    };
    // clang-format on
    for (auto& c : cases) {
        list->setSize(c.size.x, c.size.y);
        list->setRows<Teller>(c.tiles);
        list->setData(numbers(0, c.count));
        layOut();
        // A missing row has to end the test here, as the next line reads its bounds.
        ASSERT_TRUE(list->row(c.item)) << c.what;
        EXPECT_EQ(list->row(c.item)->bounds(), c.at) << c.what;
        // A case scrolls in one direction at most, so the larger value is the one that counts.
        EXPECT_EQ(std::max(list->maxHorizontalPosition(), list->maxVerticalPosition()), c.end) << c.what;
    }
}

TEST_F(ListTest, mayEndInItsOwnRow) {
    struct Closing : Teller {
        void setSelected(bool v) override {
            // Copied first, so that the calls after the end of the list don't rest on a member
            // that it may have cleared.
            auto all = owner;
            Teller::setSelected(v);
            all->dispose();
            // Data for a list that has ended must do no harm, even from within its own layout.
            all->setData({1});
        }
    };
    list->setRows<Closing>({});
    list->setData(numbers(0, 5));
    list->setSelectedIndex(1);
    frame();
    EXPECT_FALSE(list->onStage());
    // Touches the place where the list was; nothing may answer from there.
    stage->tap({50, 50});
    frame();
}

// A pool gives a list the rows that another one let go, as they were.
TEST_F(ListTest, takesUsedRows) {
    struct Pooled : Teller {
        // Does nothing, so the row stays usable after a list has let it go.
        void dispose() override {}
    };
    auto used = create<Pooled>();
    // Hands out the same row each time, which works as long as the list shows a single item.
    auto take = [&] { return used; };
    list->setRows({}, take);
    list->setData({10});
    list->setSelectedIndex(0);
    layOut();
    list->setRows<Teller>({});
    EXPECT_FALSE(used->parent());
    list->setRows({}, take);
    // The row comes back with the mark from its first use, while the list has nothing selected.
    // The tap must count all the same.
    list->setSelectedIndex(-1);
    layOut();
    stage->tap({50, 50});
    EXPECT_EQ(list->selectedIndex(), 0);
    used = nullptr;
}

// Outside a list a row takes its taps itself.
TEST_F(ListTest, rowsStandAlone) {
    auto row = create<Teller>();
    stage->add(row);
    // Moves it clear of the list, which stands on the same stage.
    row->setX(500);
    row->listen(Event::triggered, {row.get(), [] { told += " t"; }});
    row->setData(7);
    stage->tap({550, 50});
    stage->tap({550, 50});
    // The row is told of its selection before the event goes out, and a second tap does both
    // again. No index follows, as it has no owner.
    EXPECT_EQ(told, " d7 s7 t s7 t");
}
}  // namespace
