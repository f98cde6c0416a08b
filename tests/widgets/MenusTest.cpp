/*
 * Tests tabs, radio menus, menu lists, page lists and the display memory on a bare stage, with
 * touches sent by hand and time advanced frame by frame. Callbacks append to one shared string, so
 * a single comparison shows which of them ran, how often and in what order.
 */
#include <gtest/gtest.h>
#include "engine/display/Juggler.h"
#include "game/widgets/DisplayMemoryMrg.h"
#include "game/widgets/MenuFactory.h"
#include "game/widgets/PageList.h"
#include "game/widgets/QorScrollerMenu.h"
#include "game/widgets/TabMenu.h"

namespace {
Ref<Texture> texture(int w, int h) { return Texture::fromPixels(w, h, std::vector<std::uint8_t>(size_t(w * h * 4), 255)); }

struct Face : Sprite {
    Face() { add(create<Quad>(850, 360)); }
};

struct MenusTest : testing::Test {
    Ref<Stage> stage = create<Stage>(960, 640);
    std::string told;
    // Disposes the stage while `told` still exists, since listeners hold references to it; members
    // are destroyed only after this body.
    ~MenusTest() { stage->dispose(); }
    // Each frame is a thirtieth of a second, so 20 frames are about 0.67 seconds. Layout follows
    // the clock, so that checks see the moved objects.
    void frames(int n) {
        while (n--) {
            juggler().advanceTime(1 / 30.0);
            layOut();
        }
    }
};

TEST_F(MenusTest, tabsReactAtThePress) {
    auto up = texture(79, 40), down = texture(79, 40);
    std::vector<Ref<TabButton>> tabs;
    for (int i = 0; i < 3; ++i) {
        tabs.push_back(create<TabButton>(up, down, "护"));
        tabs.back()->setPlace(30 + i * 79, 560);
    }
    auto menu = create<TabMenu>(tabs);
    stage->add(menu);
    EXPECT_EQ(tabs[1]->bounds(), (Box{109, 560, 79, 40}));
    // The strip's left edge goes to 23, so the tabs begin at 23, 102 and 181. The touches at 30,
    // 110 and 190 hit them in that order.
    menu->setPlace(23, 570);  // the layout moves the whole strip
    bool refuses = false;
    menu->listen(Event::change, {menu.get(), [&] {
                                     told += std::to_string(menu->selectedIndex());
                                     // The flag is cleared before the selection changes, as the
                                     // change calls this listener again and it would refuse once
                                     // more.
                                     if (std::exchange(refuses, false)) menu->setSelectedIndex(0);
                                 }});
    menu->setSelectedIndex(0);
    // Neither the tab already selected nor an index out of range reports anything.
    menu->setSelectedIndex(0);
    menu->setSelectedIndex(7);
    EXPECT_EQ(told, "0");
    stage->touch(Touch::began, {110, 580});
    EXPECT_EQ(told, "01");
    // Letting go elsewhere does not undo what the press selected.
    stage->touch(Touch::ended, {500, 100});
    EXPECT_TRUE(tabs[1]->selected());
    EXPECT_FALSE(tabs[0]->selected());
    stage->tap({110, 580});
    refuses = true;
    stage->tap({190, 580});  // not open yet
    EXPECT_EQ(told, "0120");
    EXPECT_EQ(menu->selectedButton(), tabs[0]);
    // Tab 0 is already selected. After this call, the selection and the tap that follow add one
    // more report between them.
    menu->registerAutoClick();
    menu->setSelectedIndex(0);
    stage->tap({30, 580});
    EXPECT_EQ(told, "01200");
}

TEST_F(MenusTest, oneButtonOfAMenuIsSelected) {
    auto normal = texture(100, 50), selected = texture(100, 50);
    auto menu = create<MenuFactory>();
    stage->add(menu);
    struct Clicks : Object {
        std::string& told;
        explicit Clicks(std::string& told) : told(told) {}
        void clicked(MenuButton& button) { told += button.name; }
    };
    auto screen = create<Clicks>(told);
    auto build = [&](Ref<Texture> select) {
        std::vector<MenuEntry> entries;
        for (int i = 0; i < 3; ++i)
            entries.push_back({.defaultSkin = normal,
                               .downSkin = select,
                               .x = i * 100.0,
                               .onClick = {screen.get(), &Clicks::clicked},
                               .name = std::to_string(i),
                               .isSelect = i == 1});
        menu->factory(entries);
    };
    // Draws the menu as text, with an x for a button that is selected or has its content hidden,
    // which is how a button without a selected texture shows it.
    auto look = [&] {
        std::string all;
        for (auto& b : menu->tableButtons())
            all += b->isSelected() || !b->at(0).visible ? 'x' : '-';
        return all;
    };
    build(selected);
    EXPECT_EQ(told + look(), "-x-");
    stage->tap({250, 25});
    stage->tap({250, 25});
    menu->setSelectedIndex(2);
    menu->setSelectedIndex(5);
    EXPECT_EQ(told + look(), "2--x");
    // Selecting a button directly moves the mark but calls no click.
    menu->tableButtons()[0]->select();
    EXPECT_EQ(told + look(), "2x--");

    build(nullptr);  // hides its content instead
    EXPECT_EQ(menu->count(), 3);
    told = "";
    stage->tap({150, 25});
    stage->tap({50, 25});
    menu->setSelectedIndex(0);
    // Button 1 starts out selected, so its tap is silent. One 0 comes from the tap on button 0 and
    // one from setSelectedIndex, which reports here even though that button was just chosen.
    EXPECT_EQ(told + look(), "00x--");
}

TEST_F(MenusTest, menuListsLeaveNoSelection) {
    Value::List items{"战力:btn_fight", "星级:btn_star"};
    QorScrollerMenu::show(*stage, {}, {stage.get(), [&](const Value& v) { told += v.text() + " "; }}, items);
    auto list = QorScrollerMenu::getInstance();
    list->setSize(200, 300);
    list->changeLayout({.w = 200, .h = 60});
    QorScrollerMenu::initializeDefualtMenu();
    auto pressed = [&] {
        std::string all;
        for (int i = 0; i < 2; ++i)
            all += list->control<QorMenuButton>(std::to_string(i)).pressedSkin->visible ? 'x' : '-';
        return all;
    };
    EXPECT_EQ(pressed(), "x-");
    frames(1);
    for (int i = 0; i < 2; ++i) {
        // The same row is chosen twice and both choices must be told, which works because the list
        // keeps no selection of its own. The pressed look of the button stays.
        list->row(1)->setSelected(true);
        frames(1);
    }
    EXPECT_EQ(told, "星级:btn_star 星级:btn_star ");
    EXPECT_EQ(pressed(), "-x");
    EXPECT_EQ(list->selectedIndex(), -1);
    EXPECT_EQ(list->shift(), items[0]);
    QorScrollerMenu::hide();
    EXPECT_FALSE(QorScrollerMenu::getInstance());
}

TEST_F(MenusTest, pagesAreTurnedWithTwoObjects) {
    auto pages = create<PageList>([] { return create<Face>(); });
    pages->onInit.add({stage.get(), [&] { told += "i"; }});
    pages->currentNext.add({stage.get(), [&] { told += "r"; }});
    pages->currentPrev.add({stage.get(), [&] { told += "l"; }});
    pages->Prev.add({stage.get(), [&] { told += "P"; }});
    pages->Next.add({stage.get(), [&] { told += "N"; }});
    stage->add(pages);
    // Moves the finger in five equal steps and returns only what this swipe told. `drags` says
    // whether the list should take up the drag at all.
    auto swipe = [&](double way, int wait, bool drags = true) {
        told = "";
        stage->touch(Touch::began, {400, 100});
        for (int i = 1; i <= 5; ++i)
            stage->touch(Touch::moved, {400 + way * i / 5, 100});
        EXPECT_EQ(pages->isTriggered(), drags);
        stage->touch(Touch::ended, {400 + way, 100});
        frames(wait);
        return told;
    };
    EXPECT_EQ(told, "i");
    auto* first = &pages->page();
    // The turn needs 100: at 99 the neighbour is filled but the page slides back, while 100 the
    // other way adds the P of a finished turn.
    EXPECT_EQ(swipe(99, 25), "l");
    EXPECT_EQ(&pages->page(), first);
    EXPECT_EQ(swipe(-100, 20), "rP");
    EXPECT_NE(&pages->page(), first);
    EXPECT_EQ(pages->page().x(), 0);
    EXPECT_EQ(pages->count(), 2) << "the catcher and one page";
    // Three frames are enough for the turn to be told but not for the slide to end, so the next
    // swipe falls into it and is ignored.
    EXPECT_EQ(swipe(150, 3), "lN");
    EXPECT_EQ(swipe(150, 20, false), "") << "a slide is under way";
    EXPECT_EQ(&pages->page(), first);
}

TEST_F(MenusTest, facesAreBuiltOnce) {
    auto& memory = displayMemory();
    auto face = memory.getMemory<Face>("convert");
    EXPECT_EQ(memory.getMemory<Sprite>("convert"), face);
    // Names are matched by case, so "convert" does not count as one of the "Convert" objects and
    // also outlives their removal at the end.
    EXPECT_FALSE(memory.getMemoryToFirstName<Quad>("Convert", 40));
    memory.createDisplay<Quad>("Convert", 2, 30);
    // An object already on the stage counts as taken, so the second round gets the other one. Once
    // both are in use, the next call builds a third with its own argument, 40, and names it
    // "Convert3".
    for (int i = 0; i < 2; ++i)
        stage->add(memory.getMemoryToFirstName<Quad>("Convert", 40));
    EXPECT_EQ(stage->count(), 2);
    EXPECT_EQ(stage->at(1).width(), 30);
    auto third = memory.getMemoryToFirstName<Quad>("Convert", 40);
    EXPECT_EQ(third, memory.getMemory<Sprite>("Convert3"));
    EXPECT_EQ(third->width(), 40);
    EXPECT_EQ(memory.removeToFirstName("Convert").size(), 3u);
    EXPECT_EQ(stage->count(), 0);
    EXPECT_TRUE(memory.hasMemory("convert"));
}
}  // namespace
