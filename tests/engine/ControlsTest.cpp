/*
 * Puts controls on a stage of 960 by 640 and works them as a player would, with touches, keys and
 * typed text, then checks their state and the events they send. Most events are written as letters
 * into one string, so a single comparison covers which came, how often and in what order. Controls
 * that arrange themselves or move need frame() before their places can be read. The tests go from
 * text inputs over trees, tabs and pop-ups to dragging and nested scrolling.
 */
#include <gtest/gtest.h>
#include <SDL.h>
#include "engine/controls/DragDrop.h"
#include "engine/controls/Layout.h"
#include "engine/controls/PopUps.h"
#include "engine/controls/TabBar.h"
#include "engine/controls/Tree.h"
#include "engine/display/Juggler.h"

namespace {
struct ControlsTest : testing::Test {
    Ref<Stage> stage = create<Stage>(960, 640);
    std::string told;
    ~ControlsTest() { stage->dispose(); }
    // Moves the animations on first and lays out afterwards, so that places read after a frame
    // include what the animations changed.
    void frame() {
        juggler().advanceTime(1 / 30.0);
        layOut();
    }
    // Writes down an event of an object by a letter.
    void note(Ref<DisplayObject> o, const char* event, const char* letter) {
        o->listen(event, {o.get(), [this, letter] { told += letter; }});
    }
    Ref<Quad> box(double x, double y, double w = 100, double h = 100) {
        auto q = create<Quad>(w, h);
        q->setPlace(x, y);
        stage->add(q);
        return q;
    }
};

TEST_F(ControlsTest, inputsTakeWhatMayBeTyped) {
    // A max of 0 sets no limit. The limit counts UTF-16 units: the emoji needs two, and with three
    // of four taken it is left out whole. In "\\--9a" the escaped sign begins a range from "-" to
    // "9", followed by "a"; the colon comes right after 9 and is refused.
    struct {
        const char *what, *restrict;
        int max;
        const char *before, *typed, *after, *events;
    } cases[] = {
        {"plain", "", 0, "ab", "c", "abc", "c"},
        {"an input method's words count as typed", "", 4, "名", "英雄召集", "名英雄召", "cf"},
        {"a symbol of two units is not cut", "", 4, "abc", "😀", "abc", "f"},
        {"digits", "0-9", 0, "1", "a2\nb3", "123", "c"},
        {"a range from a sign", "\\--9a", 0, "", "-5a:b", "-5a", "c"},
        {"all but some", "^<>", 0, "", "<名>", "名", "c"},
        {"nothing that fits", "1-7", 0, "5", "89", "5", ""},
        {"no lines in a line", "", 0, "", "a\r\nb", "ab", "c"},
    };
    // Heard at the stage, which the event of each input reaches, so one listener serves for all
    // the cases.
    note(stage, "full", "f");
    for (auto& c : cases) {
        auto input = create<TextInput>(200, 40);
        stage->add(input);
        input->setText(c.before);
        input->restrict = c.restrict;
        input->maxChars = c.max;
        // Emptied after setText() and before the change listener is added, so that what counts is
        // the typing alone.
        told = "";
        note(input, Event::change, "c");
        input->typed(c.typed);
        EXPECT_EQ(input->text(), c.after) << c.what;
        EXPECT_EQ(told, c.events) << c.what;
    }
}

TEST_F(ControlsTest, inputsAreEditedByKeys) {
    // The last 0 keeps a driver that the environment names already.
    SDL_setenv("SDL_VIDEODRIVER", "offscreen", 0);
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0) << SDL_GetError();  // for the clipboard
    auto input = create<TextInput>(400, 40);
    stage->add(input);
    input->setText("英雄 hall");
    input->setFocus(true);
    struct Press {
        int code;
        bool ctrl = false, shift = false;
    };
    // Each row goes on from the text, caret and selection that the one before left, so the order
    // matters. Row two selects the first sign and row three deletes it; row four selects up to the
    // blank, and row five cuts that word and pastes it at the end.
    struct {
        std::vector<Press> keys;
        const char *text, *selected;
    } cases[] = {
        {{{SDLK_BACKSPACE}}, "英雄 hal", ""},
        {{{SDLK_HOME}, {SDLK_RIGHT, false, true}}, "英雄 hal", "英"},
        {{{SDLK_DELETE}}, "雄 hal", ""},
        {{{SDLK_RIGHT, true, true}}, "雄 hal", "雄"},
        {{{'X', true}, {SDLK_END}, {'V', true}}, " hal雄", ""},
        {{{SDLK_LEFT, true, true}}, " hal雄", "hal雄"},
        {{{SDLK_RIGHT}, {'A', true}}, " hal雄", " hal雄"},
        {{{SDLK_DELETE}, {SDLK_DELETE}, {SDLK_BACKSPACE}, {SDLK_LEFT}}, "", ""},
    };
    for (auto& c : cases) {
        for (auto& k : c.keys)
            input->key(k.code, k.ctrl, k.shift);
        EXPECT_EQ(input->text(), c.text);
        EXPECT_EQ(input->selectedText(), c.selected);
    }
    // Text still being composed is not part of text(). The Backspace that follows must not touch
    // the input, and typed() then puts the finished words in.
    input->composing("yingx");
    EXPECT_EQ(input->text(), "") << "not settled";
    input->key(SDLK_BACKSPACE, false, false);  // the input method's own
    input->typed("英雄");
    EXPECT_EQ(input->text(), "英雄");
}

// A finger selects, except where it has to scroll; then a tap still sets the caret.
TEST_F(ControlsTest, inputsAreEditedByTouch) {
    auto line = create<TextInput>(400, 40, TextFormat{.size = 20});
    auto area = create<TextArea>(400, 100, TextFormat{.size = 20});
    stage->add(line);
    stage->add(area);
    area->setY(100);
    line->setText("英雄 hall");
    std::string text;
    // Nine lines at size 20 need at least 180 pixels, more than the 100 the area has, so it must
    // scroll, while the single line fits.
    for (int i = 0; i < 9; ++i)
        text += "第" + std::to_string(i) + "行\n";
    area->setText(text);
    auto drag = [&](Point from, Point to) {
        stage->touch(Touch::began, from);
        stage->touch(Touch::moved, to);
        stage->touch(Touch::ended, to);
    };
    drag({5, 20}, {46, 20});
    EXPECT_EQ(line->selectedText(), "英雄");
    stage->tap({5, 110});
    area->typed("a");
    EXPECT_EQ(area->text(), "a" + text) << "it began at the top";
    // Moves the finger up by 130 pixels. The area scrolls instead of selecting, so the same tap as
    // before now meets a later line.
    drag({5, 190}, {5, 60});
    EXPECT_EQ(area->selectedText(), "");
    stage->tap({5, 110});
    area->typed("b");
    // A line takes 8 bytes (3 + 1 + 3 + 1), so with the "a" in front the first two end at 17, and
    // an index above 20 lies beyond them.
    EXPECT_GT(area->text().find('b'), 20u) << "it was scrolled";
}

TEST_F(ControlsTest, oneInputHasTheFocus) {
    auto name = create<TextInput>(200, 40), word = create<TextInput>(200, 40);
    name->setFocus(true);  // waits for the stage
    stage->add(name);
    stage->add(word);
    word->setY(100);
    name->next = word.get();
    EXPECT_EQ(TextInput::withFocus(), name.get());
    for (auto& i : {name, word}) {
        note(i, "focusIn", "+");
        note(i, "focusOut", "-");
        note(i, "enter", "e");
    }
    // Sets the focus again while it is being given. This must not send a second focusIn, or the
    // string below would have another "+".
    name->listen("focusIn", {name.get(), [&] {
                                 name->setFocus(true);
                                 name->selectAll();
                             }});
    // Tab passes the focus on to "next", which gives "-" from one and "+" from the other; Return
    // then sends "e" from the input that has it now.
    name->key(SDLK_TAB, false, false);
    word->key(SDLK_RETURN, false, false);
    EXPECT_EQ(told, "-+e");
    stage->tap({10, 10});
    EXPECT_EQ(TextInput::withFocus(), name.get());
    stage->tap({500, 500});
    EXPECT_EQ(TextInput::withFocus(), nullptr);
    EXPECT_EQ(told, "-+e-+-");
    word->setFocus(true);
    // An input that goes while it has the focus must give it up, or withFocus() would still point
    // to it.
    word->dispose();
    EXPECT_EQ(TextInput::withFocus(), nullptr);
}

TEST_F(ControlsTest, treeOpensItsGroups) {
    struct Cell : TreeCell {
        Cell() { add(create<Quad>(240, 50)); }
    };
    auto root = create<TreeNode>();
    // Two groups, 1 and 2, with the leaves 11 to 13 and 21 to 23.
    for (int group = 1; group <= 2; ++group) {
        auto g = create<TreeNode>();
        g->id = group;
        for (int i = 1; i <= 3; ++i) {
            g->nodes.push_back(create<TreeNode>());
            g->nodes.back()->id = group * 10 + i;
        }
        root->nodes.push_back(g);
    }
    auto tree = create<Tree>(240, 200);
    stage->add(tree);
    tree->setCells([](bool) { return create<Cell>(); });
    tree->setRoot(root);
    frame();
    stage->listen("clickNode",
                  {stage.get(), [&](Event& e) { told += std::to_string(e.data.object<TreeCell>()->node->id) + " "; }});
    // Cells are 50 high and both groups are closed, so 60 lies in the second. Once it is open, its
    // first leaf begins at 100, and the tap at 110 meets 21.
    stage->tap({10, 60});
    frame();                 // opens the second
    stage->tap({200, 110});  // not where the first was, which would make a double tap
    frame();
    EXPECT_EQ(told, "2 21 ");
    EXPECT_TRUE(tree->cell(21)->isSelected());
    // Two groups and three open leaves make 250 pixels in a tree of 200. With all open there are
    // eight cells, 400 pixels, and group 2 comes after four of them, at 200.
    EXPECT_EQ(tree->maxVerticalPosition(), 50);
    tree->expandAll();
    frame();
    EXPECT_EQ(tree->maxVerticalPosition(), 200);
    EXPECT_EQ(tree->cell(2)->bounds().y, 200);
    // Selecting another leaf takes the selection from 21, so one leaf at most stays marked.
    tree->select(*tree->firstLeaf());
    EXPECT_FALSE(tree->cell(21)->isSelected());
    tree->setRoot(nullptr);
    frame();
    EXPECT_EQ(tree->viewPort()->count(), 0);
    tree->setCells({});
}

TEST_F(ControlsTest, aMirroredControlKeepsItsSize) {
    auto mirrored = make<Quad>(100, 100).size(50, 40).at(200, 0).mirrored().it;
    stage->add(mirrored);
    // The mirrored picture reaches from its x of 200 to the left, so its bounds begin at 200 - 50
    // = 150, and the width stays positive.
    EXPECT_EQ(mirrored->bounds().x, 150);
    EXPECT_EQ(mirrored->bounds().w, 50);
}

TEST_F(ControlsTest, tabBarBeginsWithNone) {
    auto bar = create<TabBar>();
    stage->add(bar);
    // 50 by 50 pixels of four bytes make the 10000.
    auto off = Texture::fromPixels(50, 50, std::vector<std::uint8_t>(10000, 255)),
         on = Texture::fromPixels(50, 50, std::vector<std::uint8_t>(10000, 99));
    for (int i = 0; i < 2; ++i) {
        auto tab = create<Button>(off);
        tab->setX(i * 50);
        bar->addTab(tab, off, on);
    }
    EXPECT_EQ(bar->selectedIndex(), -1);
    bar->listen(Event::change, {bar.get(), [&] { told += std::to_string(bar->selectedIndex()); }});
    stage->tap({75, 25});
    // A second tap on the chosen tab changes nothing and sends no event: "10" is index 1 once,
    // then index 0.
    stage->tap({75, 25});
    stage->tap({25, 25});
    EXPECT_EQ(told, "10");
}

TEST_F(ControlsTest, popUpsGoThroughTheirOwnDisposal) {
    struct PopUp : Sprite {
        explicit PopUp(std::string& told) : told(told) { add(create<Quad>(100, 100)); }
        void dispose() override {
            // Writes when it is not disposed yet, so a repeated call leaves no mark, and each "x"
            // stands for one pop-up that really went.
            told += disposed() ? "" : "x";
            Sprite::dispose();
        }
        std::string& told;
    };
    auto below = box(0, 0);
    note(below, Event::touch, "t");
    auto layer = create<Sprite>();
    stage->add(layer);
    popUps().setRoot(layer);
    auto one = create<PopUp>(told), two = create<PopUp>(told);
    popUps().add(one);
    // Centred on the stage: (960 - 100) / 2 = 430 and (640 - 100) / 2 = 270.
    EXPECT_EQ(one->bounds(), (Box{430, 270, 100, 100}));
    stage->tap({10, 10});  // the veil takes it
    popUps().add(two, false);
    EXPECT_TRUE(popUps().isTop(*two));
    // A pop-up may go without being removed through popUps(), which must then take the one below
    // for the top.
    two->dispose();  // on its own
    EXPECT_TRUE(popUps().isTop(*one));
    popUps().removeAll();
    EXPECT_FALSE(popUps().any());
    EXPECT_EQ(layer->count(), 0);
    // One "x" for each of the two, and no "t": the tap at 10, 10 did not get through to the box
    // below.
    EXPECT_EQ(told, "xx");

    popUps().add(create<PopUp>(told));
    // At index 0 lies the veil, at 1 the pop-up above it.
    layer->at(1).dispose();
    frame();
    EXPECT_EQ(layer->count(), 0) << "its veil goes too";
    EXPECT_EQ(juggler().size(), 0);
}

// A card is drawn out of its list: the list stands still, and the finger belongs to the drag.
TEST_F(ControlsTest, dragsFromAListToATarget) {
    struct Card : Row {
        Card() {
            add(create<Quad>(100, 100));
            listen(Event::touch, {this, &Card::touched});
        }
        void touched(Ref<Touch> touch) {
            // The drag starts on the first move that has reached y 400 or less, well above the
            // list, which begins at 500. Without the check for a running drag each further move
            // would start another.
            if (dragDrop().isDragging() || touch->phase != Touch::moved || touch->at.y > 400) return;
            auto carried = create<DragData>();
            carried->set("hero", data());
            // The offset of -25 puts the middle of the 50 by 50 picture under the finger.
            dragDrop().start(*this, touch, carried, create<Quad>(50, 50), {-25, -25});
        }
    };
    auto list = create<List>(400, 100);
    stage->add(list);
    list->setY(500);
    list->setRows<Card>({.order = Tiles::columns});
    // Six cards are 600 wide in a list of 400, so it could scroll; that it stays at 0 below shows
    // that the drag kept the finger from it.
    list->setData({1, 2, 3, 4, 5, 6});
    frame();
    auto plain = box(0, 0), target = box(300, 0);
    target->listen("dragEnter", {target.get(), [&](Event& e) {
                                     if (e.data.object<Drag>()->data->has("hero")) dragDrop().accept(*target);
                                     told += "+";
                                 }});
    target->listen("dragDrop", {target.get(), [&](Event& e) {
                                    // Changes the data that the source sees too: dragComplete
                                    // comes after the drop and reads 99 where 2 was put in.
                                    e.data.object<Drag>()->data->set("hero", 99);
                                    told += "!";
                                }});
    note(target, "dragExit", "-");
    // The row at index 1 covers x 100 to 200, where go() presses at 150.
    list->row(1)->listen("dragComplete", {list->row(1), [&](Event& e) {
                                              auto& drag = *e.data.object<Drag>();
                                              told +=
                                                  drag.dropped ? " " + std::to_string(drag.data->get("hero").whole()) : " none";
                                          }});
    auto go = [&](std::vector<Point> way, bool lift = true) {
        told = "";
        stage->touch(Touch::began, {150, 550});
        for (auto& p : way)
            stage->touch(Touch::moved, p);
        if (lift) stage->touch(Touch::ended, way.back());
        return told;
    };
    // Two moves inside the target give one "+", since entering is told once and not for each move.
    EXPECT_EQ(go({{150, 380}, {350, 50}, {350, 60}}), "+! 99");
    EXPECT_EQ(go({{150, 380}, {350, 50}, {50, 50}}), "+- none");
    EXPECT_EQ(list->horizontalPosition(), 0);
    EXPECT_EQ(list->selectedIndex(), -1);
    go({{150, 380}, {350, 50}}, false);
    // The list, the two boxes and the carried picture.
    EXPECT_EQ(stage->count(), 4) << "with what hangs on the finger";
    list->dispose();  // with the source
    stage->touch(Touch::ended, {350, 50});
    // The target still gets its drop, but the listener for the end went with the row, so nothing
    // follows the "!".
    EXPECT_EQ(told, "+!");
    EXPECT_FALSE(dragDrop().isDragging());
    EXPECT_EQ(stage->count(), 2);
}

TEST_F(ControlsTest, innerScrollersComeFirst) {
    // The inner one has content 900 high and can scroll down; the outer one, with a strip 900
    // wide, can scroll sideways. Each has room in one direction, so the way the finger goes
    // decides between them.
    auto outer = create<Scroller>(300, 300), inner = create<Scroller>(300, 300);
    stage->add(outer);
    outer->viewPort()->add(inner);
    inner->viewPort()->add(create<Quad>(300, 900));
    auto wide = create<Quad>(900, 10);
    outer->viewPort()->add(wide);
    auto drag = [&](Point to) {
        stage->touch(Touch::began, {150, 150});
        stage->touch(Touch::moved, to);
        stage->touch(Touch::ended, to);
        frame();
        frame();
    };
    drag({150, 50});
    EXPECT_EQ(inner->verticalPosition(), 100);
    // Goes 100 to the left and 5 up. The outer one takes the drag, and the small rise must not
    // move the inner one from 100.
    drag({50, 145});
    EXPECT_EQ(outer->horizontalPosition(), 100);
    EXPECT_EQ(inner->verticalPosition(), 100);
}
}  // namespace
