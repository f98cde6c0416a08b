/*
 * Builds one crowded page of lists, a task tree, tabs, scrolling text and input fields, and
 * registers it twice as a gallery page. The row and cell classes draw single entries from the
 * values or nodes that the lists and the tree hand them. The page's construct fills the controls
 * and puts them into telling states, such as scrolled, selected or expanded. The two registered
 * builders add what needs a stage: focus, a text selection, an unfinished composition and a
 * pop-up.
 */
#include "tests/gallery/Gallery.h"
#include "engine/controls/DragDrop.h"
#include "engine/controls/Layout.h"
#include "engine/controls/PopUps.h"
#include "engine/controls/TabBar.h"
#include "engine/controls/Tree.h"

// Every control with Chinese text, in the states that a player meets.
namespace {
constexpr unsigned paper = 0xF3E3C2, ink = 0x4D1F09, gold = 0xE0A93B, dark = 0x2B1B12, wood = 0x6B4226;

// Fills 60 by 30 pixels with one colour as RGBA bytes. The shifts 16, 8 and 0 pick red, green and
// blue, and -8 only marks the place of the opaque alpha: 0x6B4226 becomes 107, 66, 38, 255.
Ref<Texture> plate(unsigned colour) {
    std::vector<std::uint8_t> rgba;
    for (int i = 0; i < 60 * 30; ++i) for (int shift : {16, 8, 0, -8}) rgba.push_back(shift < 0 ? 255 : std::uint8_t(colour >> shift));
    return Texture::fromPixels(60, 30, rgba);
}

struct Hero : Row {
    CONTROL(ground, quad(220, 44, paper));
    CONTROL(mark, quad(6, 44, gold).hidden());
    CONTROL(txtName, label(20, ink).at(14, 6).size(120, 32).left());
    CONTROL(txtLevel, label(16, wood).at(140, 6).size(70, 32).right());
    void setData(const Value& v) override {
        static constexpr const char* names[] = {"赵云", "诸葛亮", "关羽", "貂蝉", "吕布", "周瑜", "黄忠"};
        Row::setData(v);
        // The 7 must match the number of names, and values must not be negative. The value 9 gives
        // the third name and level 28.
        txtName->setText(names[v.whole() % 7]);
        txtLevel->setText("等级 " + std::to_string(v.whole() * 3 + 1));
    }
    // Sets both looks on each call, so a row that loses the selection goes back to plain paper.
    void setSelected(bool v) override {
        Row::setSelected(v);
        mark->visible = v;
        ground->colour = v ? 0xFFF6DC : paper;
    }
};
struct Goods : Row {
    CONTROL(ground, quad(70, 70, wood));
    CONTROL(txtCount, label(18).at(0, 42).size(66, 28).right());
    void setData(const Value& v) override { Row::setData(v), txtCount->setText("x" + std::to_string(v.whole())); }
};
struct Task : TreeCell {
    CONTROL(ground, quad(220, 34, wood));
    CONTROL(txtName, label(18).at(12, 2).size(200, 30).left());
    void setNode(Ref<TreeNode> v) override {
        TreeCell::setNode(v);
        // Cells with a parent get the paper ground, smaller dark text and a deeper indent; the
        // others keep the wooden ground from their declaration.
        if (above) ground->colour = paper, txtName->setFormat({.size = 16, .colour = ink}), txtName->setX(30);
        txtName->setText(v->label);
    }
    void setSelected(bool v) override { TreeCell::setSelected(v), ground->colour = v ? 0xFFF6DC : paper; }
};

class ControlsPage : public Sprite {
public:
    CONTROL(ground, quad(960, 640, dark));
    CONTROL(heroes, list(220, 290).at(20, 60));
    CONTROL(bag, list(300, 150).at(260, 60));
    CONTROL(txtTitle, label(28, gold).at(20, 12).size(920, 36).text("英雄大厅 · Controls"));
    Ref<Tree> tasks = create<Tree>(220, 230);
    Ref<TabBar> tabs = create<TabBar>();
    Ref<ScrollText> notice = create<ScrollText>(300, 150, TextFormat{.size = 18, .colour = paper});
    // Has to stand before the inputs: members are initialised in the order of their declaration,
    // and three of them use this format.
    TextFormat typed{.size = 22, .colour = 0xFFFFFF};
    CONTROL(ground1, quad(340, 40, 0x3A2A20).at(600, 60));
    CONTROL(name, input(340, 40, typed).at(600, 60));
    CONTROL(ground2, quad(340, 40, 0x3A2A20).at(600, 110));
    CONTROL(password, input(340, 40, typed).at(600, 110));
    CONTROL(ground3, quad(340, 40, 0x3A2A20).at(600, 160));
    CONTROL(account, input(340, 40, typed).at(600, 160));
    CONTROL(ground4, quad(340, 140, 0x3A2A20).at(600, 210));
    Ref<TextArea> letter = create<TextArea>(340, 140, TextFormat{.size = 20, .colour = 0xFFFFFF});

    void construct() override {
        Value::List numbers;
        for (int i = 0; i < 200; ++i) numbers.emplace_back(i);
        // The row type comes before the data, so the list knows what to build from the values.
        heroes->setRows<Hero>({.gapY = 4});
        heroes->setData(numbers);
        heroes->setSelectedIndex(3);
        // Rows repeat every 48 units, 44 of height plus a gap of 4, so 70 stops inside a row and
        // shows how the edge cuts it.
        heroes->setVerticalPosition(70);
        // Cells of 70 with gaps of 6 fit four across (298 of 300) and two down (146 of 150).
        bag->setRows<Goods>({.gapX = 6, .gapY = 6, .pages = true});
        bag->setPaging(true);
        bag->setData(numbers);
        bag->scrollToPage(1);

        // The root has no label; it only holds the three groups.
        auto root = create<TreeNode>();
        for (auto group : {"主线任务", "支线任务", "日常任务"}) {
            auto g = create<TreeNode>();
            g->label = group;
            for (auto task : {"初入江湖", "英雄召集"}) g->nodes.push_back(create<TreeNode>()), g->nodes.back()->label = task;
            root->nodes.push_back(g);
        }
        tasks->setPlace(20, 380);
        tasks->setCells([](bool) { return create<Task>(); });
        tasks->setRoot(root);
        // Opens the groups before one of their leaves is selected. The leaf is dereferenced
        // unchecked, so the tree must contain one.
        tasks->expandAll();
        tasks->select(*tasks->firstLeaf());
        add(tasks);

        auto off = plate(wood), on = plate(gold);
        for (auto text : {"全部", "系统", "喇叭"}) {
            auto tab = create<Button>(off, text);
            tab->setFormat({.size = 18});
            tab->setSize(96, 40);
            // Counts the tabs before this one is added: x becomes 0, 102 and 204, a gap of 6
            // between tabs 96 wide.
            tab->setX(tabs->count() * 102);
            tabs->addTab(tab, off, on);
        }
        tabs->setPlace(260, 230);
        tabs->setSelectedIndex(1);
        add(tabs);

        std::string text;
        // Eight long lines overflow the box of 150, so there is something to scroll.
        for (int i = 1; i <= 8; ++i) text += std::to_string(i) + ". 亲爱的玩家，服务器将于今晚进行维护，请提前下线。\n";
        notice->setPlace(260, 290);
        notice->setText(text);
        notice->setVerticalPosition(30);
        add(notice);

        name->setPrompt("请输入角色名字");
        password->password = true;
        password->setText("秘密secret");
        account->setText("已选择的文字 selected");
        letter->setPlace(600, 210);
        letter->setText("游戏反馈：\n我的英雄在战斗中消失了，请帮忙看一下。谢谢！\nThe third line is long enough to wrap.");
        add(letter);
    }
};
}

GALLERY_PAGE(controls, [](Stage& stage) {
    auto page = create<ControlsPage>();
    stage.add(page);
    page->account->setFocus(true);
    // The numbers fit UTF-8 byte offsets: six Chinese characters of three bytes each end at 18,
    // just before the space.
    page->account->select(0, 18);
})
GALLERY_PAGE(controlsTyping, [](Stage& stage) {
    auto page = create<ControlsPage>();
    stage.add(page);
    page->letter->setFocus(true);
    // An empty range sets the caret. Five characters of three bytes put it at 15, the end of the
    // first line, and the composition opens there.
    page->letter->select(15, 15);
    page->letter->composing("ying xiong");
    // Added after the page, so the pop-up lies above its controls.
    auto layer = create<Sprite>();
    stage.add(layer);
    popUps().setRoot(layer);
    auto box = create<Sprite>();
    box->add(quad(300, 160, paper));
    box->add(label(24, ink).size(300, 160).text("确定要购买吗？"));
    popUps().add(box);
})
