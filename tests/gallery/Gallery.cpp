// Every control of the engine on four pages, to be tried by hand; with "--tour FOLDER" it saves their pictures instead.
#include <cairo.h>
#include <fmt/format.h>
#include <cstring>
#include <filesystem>
#include <fstream>
#include "engine/controls/DragDrop.h"
#include "engine/controls/List.h"
#include "engine/controls/TabBar.h"
#include "engine/controls/TextInput.h"
#include "engine/controls/Tree.h"
#include "engine/device/Application.h"
#include "engine/display/Button.h"
#include "engine/display/Juggler.h"

namespace {
constexpr unsigned ink = 0x341926, slate = 0x33507A, gold = 0xF8B131, paper = 0xF9E0A6, warm = 0xC64818, lit = 0xFF8E23,
                   leaf = 0x4D891E;

// A plate with round corners, lighter at the top, and a rim.
Ref<Texture> plate(int w, int h, unsigned colour, double radius = 12, unsigned rim = gold) {
    // Draws the plate with cairo, then copies its pixels into a texture. The rim is a full shape
    // of which the smaller inner shape leaves only the edge visible.
    auto* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, w, h);
    auto* to = cairo_create(surface);
    // Traces the outline moved inwards by in, with the radius reduced by as much, so the rim keeps
    // its width round the corners: radius 12 gives 11 outside and 8 inside. The radius must not be
    // below 4, or the inner one turns negative. cairo joins the four arcs with straight lines by
    // itself.
    auto path = [&](double in) {
        double r = radius - in;
        cairo_new_path(to);
        cairo_arc(to, w - in - r, in + r, r, -1.5708, 0);
        cairo_arc(to, w - in - r, h - in - r, r, 0, 1.5708);
        cairo_arc(to, in + r, h - in - r, r, 1.5708, 3.14159);
        cairo_arc(to, in + r, in + r, r, 3.14159, 4.71239);
        cairo_close_path(to);
    };
    auto use = [&](unsigned c, double light) {
        // Takes one channel as 0 to 1. The cap matters for the light half: 249 / 255 * 1.25 would
        // be about 1.22.
        auto part = [&](int shift) { return std::min(1.0, (c >> shift & 255) / 255.0 * light); };
        cairo_set_source_rgb(to, part(16), part(8), part(0));
    };
    path(1);
    use(rim, 1);
    cairo_fill(to);
    path(4);
    use(colour, 1);
    // Keeps the path for the clip on the next line; a plain fill would drop it. The clip then
    // holds the lighter upper half inside the round corners.
    cairo_fill_preserve(to);
    cairo_clip(to);
    cairo_rectangle(to, 0, 0, w, h / 2.0);
    use(colour, 1.25);
    cairo_fill(to);
    cairo_destroy(to);
    // Cairo may hold back drawing, so it has to be flushed before the pixels are read directly.
    cairo_surface_flush(surface);
    // Counts on rows without padding, which holds for this format because each pixel takes four
    // bytes.
    std::vector<std::uint8_t> rgba(size_t(w * h * 4));
    auto* from = cairo_image_surface_get_data(surface);
    // Cairo stores a pixel as one 32-bit number, which on a little-endian machine lies in memory
    // as blue, green, red, alpha. Red and blue change places here. Colours stay premultiplied by
    // alpha, which shows only on the soft edges.
    for (size_t i = 0; i < rgba.size(); i += 4) {
        rgba[i] = from[i + 2];
        rgba[i + 1] = from[i + 1];
        rgba[i + 2] = from[i];
        rgba[i + 3] = from[i + 3];
    }
    // Not earlier, since from points into the surface.
    cairo_surface_destroy(surface);
    return Texture::fromPixels(w, h, rgba);
}

// Places an object, adds it and hands it back with its own type, so that a call can go on setting
// it up.
template <class T>
Ref<T> put(Sprite& in, Ref<T> o, double x, double y) {
    o->setPlace(x, y);
    in.add(o);
    return o;
}
Ref<TextField> put(Sprite& in, double x, double y, double w, double h, const char* text,
                   TextFormat format = {.size = 18, .colour = 0xB9CBE6}) {
    auto field = create<TextField>(w, h, text, format);
    field->setAlign(Align::left);
    // Keeps the text from catching touches meant for what lies beneath it.
    field->touchable = false;
    return put(in, field, x, y);
}
// The plate gives the button its size; a label too long for it is left to the button to fit.
Ref<Button> button(const char* text, int w = 150, int h = 55) {
    auto b = create<Button>(plate(w, h, warm), text);
    b->setFormat({.size = 24, .colour = 0xFFFFCC, .bold = true});
    return b;
}

Ref<Sprite> pictures() {
    auto page = create<Sprite>();
    auto card = plate(90, 90, slate);
    put(*page, 10, 0, 600, 26, "图片：原样、镜像、旋转、着色、半透明、灰度");
    auto image = [&](double x) { return put(*page, create<Image>(card), x, 35); };
    image(10);
    // Mirrors about its left edge, so the picture reaches from 200 back to 110.
    image(200)->setScaleX(-1);
    auto turned = image(275);
    // With the pivot in the middle, the place names the centre: 80 is the row's top of 35 plus
    // half the height of 90.
    turned->setPivotX(45);
    turned->setPivotY(45);
    turned->setPlace(275, 80);
    turned->setRotation(0.4);
    image(340)->tint = 0xFF8080;
    image(440)->setAlpha(0.4);
    // Two overlapping plates in one sprite, and the same pair again with a filter set on the
    // parent, to show that it works on the whole group.
    auto group = put(*page, create<Sprite>(), 540, 35);
    put(*group, create<Image>(plate(90, 90, warm)), 0, 0);
    put(*group, create<Image>(plate(60, 60, leaf)), 45, 20);
    auto grey = put(*page, create<Sprite>(), 680, 35);
    put(*grey, create<Image>(plate(90, 90, warm)), 0, 0);
    put(*grey, create<Image>(plate(60, 60, leaf)), 45, 20);
    grey->filter = greyed;

    put(*page, 10, 140, 600, 26, "九宫格：从宽到零");
    double x = 10;
    // The box leaves borders of 18 on the left and right, so widths below 36 are too narrow for
    // both. The last four cases show how the slices cope with that, down to nothing.
    for (double w : {220, 120, 60, 24, 12, 4, 0}) {
        put(*page, create<NineSlice>(plate(60, 40, leaf, 16), Box{18, 15, 24, 10}), x, 170)->setSize(w, 60);
        x += w + 12;
    }

    put(*page, 10, 245, 600, 26, "裁剪：直的、转的、一层套一层");
    // The first clip is straight, the second is turned, and the third holds another turned clip
    // inside it. The picture of 160 is larger than the clip of 120 by 100, so each edge has
    // something to cut.
    for (int i = 0; i < 3; ++i) {
        auto clipped = put(*page, create<Sprite>(), 80 + 180 * i, 350);
        clipped->setClipRect(Box{-60, -50, 120, 100});
        clipped->setRotation(i * 0.35);
        auto inner = put(*clipped, create<Sprite>(), 0, 0);
        if (i == 2) {
            inner->setClipRect(Box{-30, -70, 60, 140});
            inner->setRotation(0.5);
        }
        put(*inner, create<Image>(plate(160, 160, paper, 30)), -80, -80);
        auto text = put(*inner, -70, -15, 140, 30, "裁剪的文字很长", {.size = 22, .colour = ink});
        text->setAlign(Align::center);
    }
    auto book =
        put(*page, create<FlipBook>(std::vector{plate(90, 90, warm, 45), plate(90, 90, leaf, 45), plate(90, 90, slate, 45)}, 2),
            640, 300);
    // The flip book changes its picture only while the juggler passes time on to it.
    juggler().add(book.get());
    put(*page, 620, 245, 300, 26, "翻页图，和一直在转的图");
    auto wheel = put(*page, create<Image>(plate(90, 90, gold, 20, ink)), 830, 345);
    wheel->setPivotX(45);
    wheel->setPivotY(45);
    // Ends after a full turn, which looks like the start, so the repeats join without a jump. At 3
    // seconds a turn they last for over 80 hours.
    juggler().tween(wheel.get(), 3).to(property::rotation, 6.2831853).repeat(99999);
    return page;
}

Ref<Sprite> texts() {
    auto page = create<Sprite>();
    put(*page, create<Quad>(440, 440, 0x101E39), 0, 0);
    put(*page, create<Image>(plate(460, 440, paper)), 460, 0);
    double y = 8;
    // Each line takes 1.3 times its size plus 3, so size 15 moves the next one down by 22.5. The
    // last ends near 262, above the outlined text at 285.
    for (int size : {15, 18, 20, 24, 28, 34, 40}) {
        put(*page, 12, y, 420, size * 1.3, fmt::format("{} 号 英雄 Lv.7 1,234", size).c_str(),
            {.size = double(size), .colour = 0xFFF3DC, .bold = size > 20});
        y += size * 1.3 + 3;
    }
    put(*page, 12, 285, 420, 30, "描边 +1280 暴击！",
        {.size = 30, .colour = 0xFFFFFF, .bold = true, .outline = 0x2A1420, .outlineWidth = 3});
    auto rich = put(*page, 12, 325, 416, 60, "");
    // Mixes upper and lower case tags, nested styles and escaped angle brackets, which have to
    // appear as characters and not be read as a tag.
    rich->setHtml(
        "系统：<font color='#ff9f0f'>龙骑士</font>获得了 <FONT COLOR='#bc58f2' SIZE='26'><b>紫色 "
        "&lt;圣剑&gt;</b></FONT>，快去<font color='#69dd34'>看看</font>吧！");
    auto small = put(*page, 12, 395, 120, 30, "放不下就缩小的文字很长很长", {.size = 24, .colour = 0xFFD76A});
    small->setAutoScale(true);
    // With wrapping on, the text could break into lines instead of shrinking to the width.
    small->setWrap(false);
    auto typed = put(*page, 150, 395, 280, 30, "一个字一个字地出现，像打字一样", {.size = 18, .colour = 0xFFFFFF});
    typed->showFirst(10);

    const char* story =
        "很久以前，在云海之上有一座城。Heroes from every land came to its gates, and 每一位英雄都带着自己的故事。";
    TextFormat dark{.size = 20, .colour = 0x3D2C1C};
    int i = 0;
    for (auto align : {Align::left, Align::center, Align::right}) {
        // Raises i while placing the field, so the choice of vertical alignment below sees 1, 2
        // and 3.
        auto field = put(*page, 480, 15 + 118.0 * i++, 420, 110, story, dark);
        field->setAlign(align);
        field->setVAlign(i == 1 ? VAlign::top : i == 2 ? VAlign::center : VAlign::bottom);
    }
    // At 24 wide and size 20 only one character fits on a line, which makes the text run
    // downwards.
    auto upright = put(*page, 480, 370, 24, 60, "反馈", dark);
    upright->setAlign(Align::center);
    for (int k = 0; k < 3; ++k) {
        auto scaled = put(*page, 520 + 130.0 * k, 375, 90, 30, "清晰文字", dark);
        // The scales are 0.8, 1.15 and 1.5, to judge whether letters stay sharp when shrunk,
        // enlarged and, for the last, turned as well.
        scaled->setScale(0.8 + 0.35 * k);
        if (k == 2) scaled->setRotation(-0.15);
    }
    return page;
}

Ref<Sprite> controls() {
    auto page = create<Sprite>();
    auto said = put(*page, 10, 0, 800, 30, "点一点，这里会说话", {.size = 20, .colour = gold});
    auto add = [&](Ref<Button> b, double x, double y) {
        put(*page, b, x, y);
        // The listener holds its button as a plain pointer; a Ref would have the button keep
        // itself alive through its own listener.
        b->listen(Event::triggered, {page.get(), [said, b = b.get()] { said->setText("点了：" + b->text()); }});
        return b;
    };
    add(button("确定"), 10, 40);
    add(button("取消"), 180, 40)->setDownState(plate(150, 55, lit));
    add(button("不能点"), 350, 40)->setEnabled(false);
    add(button("名字很长的按钮会缩小"), 520, 40);
    add(button("竖着", 55, 120), 860, 40);
    // The dot is a child of the button and hangs over its corner: it ends at 135 + 24 = 159 of 150
    // and starts 8 above the top.
    put(*add(button("带红点"), 690, 40), create<Image>(plate(24, 24, 0xFF0000, 12)), 135, -8);

    auto tabs = put(*page, create<TabBar>(), 10, 110);
    for (auto* name : {"全部", "装备", "材料"}) {
        auto tab = button(name, 110, 44);
        tab->setX(tabs->count() * 116.0);
        tabs->addTab(tab, plate(110, 44, slate), plate(110, 44, lit));
    }
    tabs->setSelectedIndex(1);

    // The plate is 16 wider and 12 higher than its content, which input then sets 8 and 6 further
    // in, so the margin is even on both sides.
    auto ground = [&](double x, double y, double w, double h) {
        put(*page, create<Image>(plate(int(w) + 16, int(h) + 12, 0x101E39, 8)), x, y);
    };
    auto input = [&](double x, double y, double w, double h, Ref<TextInput> i) {
        // The ground goes in first, so that it lies under the field.
        ground(x, y, w, h);
        put(*page, i, x + 8, y + 6);
        return i;
    };
    TextFormat white{.size = 22, .colour = 0xFFFFFF};
    auto name = input(10, 175, 260, 34, create<TextInput>(260, 34, white)),
         secret = input(300, 175, 260, 34, create<TextInput>(260, 34, white));
    name->setPrompt("请输入名字");
    // Together with the link back below, this makes a circle of the two fields.
    name->next = secret;
    name->maxChars = 10;
    secret->password = true;
    secret->setText("secret");
    secret->next = name;
    input(10, 235, 550, 120, create<TextArea>(550, 120, white))
        ->setText(
            "可以写很多行。\n第二行 second "
            "line\n一直写下去会自动换行，也可以用手指拖动来看上面和下面的内容，就像一张很长很长的纸。\n第四行\n第五行");
    auto chosen = input(10, 375, 550, 34, create<TextInput>(550, 34, white));
    chosen->setText("选中的文字 selected text");
    // Focus goes to this field, so the page opens with its selection on view.
    chosen->setFocus(true);
    // The numbers fit UTF-8 byte offsets: 9 lies after three Chinese characters, and 24 after five
    // of them, the space and the word "selected".
    chosen->select(9, 24);
    ground(600, 175, 300, 180);
    // Repeats the margins of 8 and 6 by hand, since input takes only a TextInput.
    auto scroll = put(*page, create<ScrollText>(300, 180, TextFormat{.size = 18, .colour = 0xFFF3DC}), 608, 181);
    scroll->setText(
        "公告：\n1. 修复了若干问题。\n2. 新的英雄来到了城里。\n3. 竞技场的奖励更多了。\n4. 每天登录都有礼物。\n5. "
        "世界地图开放了新的章节。\n6. 感谢大家的支持！\n7. 拖动这里可以看到更多。");
    return page;
}

struct Entry : Row {
    Ref<Image> ground = create<Image>(plate(250, 58, slate, 8));
    Ref<TextField> title = create<TextField>(230, 58, "", TextFormat{.size = 20, .colour = 0xFFF3DC});
    // The ground is added before the title, so the text is drawn above it.
    Entry() {
        add(ground);
        add(title);
        title->setX(10);
        title->setAlign(Align::left);
    }
    void setData(const Value& v) override {
        Row::setData(v);
        title->setText(fmt::format("第 {} 位英雄", v.whole() + 1));
    }
    void setSelected(bool v) override {
        Row::setSelected(v);
        // White leaves the picture's own colours as they are, so a deselected row looks untouched
        // again.
        ground->tint = v ? 0xFFB060 : 0xFFFFFF;
    }
};
struct Card : Row {
    Ref<TextField> number = create<TextField>(80, 80, "", TextFormat{.size = 28, .colour = 0xFFFFCC, .bold = true});
    Card() {
        add(create<Image>(plate(80, 80, warm)));
        add(number);
    }
    void setData(const Value& v) override {
        Row::setData(v);
        // Values count from 0 and the cards from 1, so the value 0 shows 1.
        number->setText(std::to_string(v.whole() + 1));
    }
};
struct Node : TreeCell {
    // The label is declared further down but already exists here, as members are initialised
    // before the constructor's body runs. Leaves are indented to 40, groups only to 12.
    explicit Node(bool group) {
        add(create<Image>(plate(220, 40, group ? warm : slate, 8)));
        add(label);
        label->setX(group ? 12 : 40);
        label->setAlign(Align::left);
    }
    Ref<TextField> label = create<TextField>(170, 40, "", TextFormat{.size = 18, .colour = 0xFFF3DC});
    void setNode(Ref<TreeNode> v) override {
        TreeCell::setNode(v);
        label->setText(v->label);
    }
};

Ref<Sprite> lists() {
    auto page = create<Sprite>();
    Value::List many;
    for (int i = 0; i < 200; ++i)
        many.emplace_back(i);
    put(*page, 10, 0, 250, 26, "竖着拖");
    auto rows = put(*page, create<List>(250, 380), 10, 35);
    rows->setRows<Entry>({.w = 250, .h = 58, .gapY = 6});
    rows->setData(many);
    rows->setSelectedIndex(2);
    put(*page, 290, 0, 300, 26, "横着翻页");
    // The size is made to measure: four cards of 80 with three gaps of 12 are 356 wide, and two
    // rows need 172 of 174. A page thus holds 8 cards, and 200 values fill 25.
    auto cards = put(*page, create<List>(356, 174), 290, 35);
    cards->setRows<Card>({.w = 80, .h = 80, .gapX = 12, .gapY = 12, .pages = true});
    cards->setData(many);
    cards->setPaging(true);

    put(*page, 290, 225, 350, 26, "把红牌拖到绿牌上");
    auto from = put(*page, create<Image>(plate(80, 80, 0xC02020)), 290, 260),
         to = put(*page, create<Image>(plate(120, 120, leaf)), 500, 260);
    from->listen(Event::touch,
                 {from.get(), [from = from.get()](Event& e) {
                      auto touch = e.data.as<Ref<Touch>>();
                      // Moves keep coming while the finger is down; only the first may start a
                      // drag. The offset of -40 centres the picture of 80 under the finger.
                      if (touch->phase == Touch::moved && !dragDrop().isDragging())
                          dragDrop().start(*from, touch, create<DragData>(), create<Image>(from->texture()), {-40, -40});
                  }});
    // The target has to accept the drag as it enters in order to be given the drop.
    to->listen("dragEnter", {to.get(), [to = to.get()] { dragDrop().accept(*to); }});
    // Switches between white and yellow, so that a second drop can be seen too.
    to->listen("dragDrop", {to.get(), [to = to.get()] { to->tint = to->tint == 0xFFFFFF ? 0xFFFF60 : 0xFFFFFF; }});

    put(*page, 680, 0, 250, 26, "任务树");
    auto tree = put(*page, create<Tree>(230, 380), 680, 35);
    tree->setCells([](bool group) { return Ref<TreeCell>(create<Node>(group)); });
    auto root = create<TreeNode>();
    int id = 0;
    for (auto* group : {"主线任务", "每日任务", "活动"}) {
        auto g = create<TreeNode>();
        // Groups and leaves share one count, so ids stay unique: the groups get 1, 5 and 9, and
        // their leaves the numbers between.
        g->id = ++id;
        g->label = group;
        // Within this loop leaf is the text and hides the colour of the same name.
        for (auto* leaf : {"打败哥布林", "收集矿石", "拜访铁匠"}) {
            auto n = create<TreeNode>();
            n->id = ++id;
            n->label = leaf;
            g->nodes.push_back(n);
        }
        root->nodes.push_back(g);
    }
    tree->setRoot(root);
    // The cell may be null, and expand needs a real one.
    if (auto* first = tree->cell(1)) tree->expand(*first);
    return page;
}

struct Page {
    const char *file, *title;
    Ref<Sprite> (*make)();
};
// The order sets both the tabs and the index that show and changed use. It stands below the
// functions because it takes their addresses.
constexpr Page pages[] = {
    {"pictures", "图片", pictures}, {"texts", "文字", texts}, {"controls", "按钮输入", controls}, {"lists", "列表", lists}};

class Gallery : public Sprite {
public:
    Gallery() : tabs(create<TabBar>()) {
        put(*this, create<Quad>(960, 640, 0x1C3052), 0, 0);
        put(*this, tabs, 20, 16);
        for (auto& page : pages) {
            auto tab = button(page.title);
            tab->setX(tabs->count() * 160.0);
            tabs->addTab(tab, plate(150, 55, slate), plate(150, 55, lit));
        }
    }
    // Only picks the tab; the page itself is built by changed when the bar reports the change.
    void show(int index) { tabs->setSelectedIndex(index); }

protected:
    void construct() override { tabs->listen(Event::change, {this, &Gallery::changed}); }
    void changed() {
        // The old page goes before the next is built, so just one exists at a time. On the first
        // change there is none yet.
        if (page) page->dispose();
        // The index is used unchecked; it fits because the constructor made one tab for each entry
        // of pages.
        put(*this, page = pages[tabs->selectedIndex()].make(), 20, 90);
    }

private:
    Ref<TabBar> tabs;
    Ref<Sprite> page;
};
}  // namespace

int main(int count, char** words) {
    // The count is tested first, so words[1] is read only if it is there.
    bool tour = count == 3 && !std::strcmp(words[1], "--tour");
    if (count > 1 && !tour) {
        std::puts("gallery [--tour FOLDER]");
        return 2;
    }
    auto& app = application();
    app.open({.width = 960, .height = 640, .window = !tour, .title = "Gallery"});
    auto gallery = create<Gallery>();
    app.stage()->add(gallery);
    app.start();
    // Comes after the gallery is on the stage and the application has started, so the first page
    // is built in a running one.
    gallery->show(0);
    if (tour)
        for (int i = 0; i < int(std::size(pages)); ++i) {
            gallery->show(i);
            // Ten steps of 1/30 make a third of a second, enough for layouts to settle and the
            // moving pictures to leave their first position.
            for (int frame = 0; frame < 10; ++frame)
                app.step(1 / 30.0);
            // Does no harm when the folder exists, so it may run for each page.
            std::filesystem::create_directories(words[2]);
            std::ofstream(std::filesystem::path(words[2]) / (std::string(pages[i].file) + ".png"), std::ios::binary)
                << app.picture();
        }
    else
        app.run();
    // Lets go of the gallery before the shared instances are cleared, so its objects are not left
    // to this last Ref at the end of main.
    gallery = nullptr;
    Instances::clear();
    // Gives 1 as the exit code if any error was counted while it ran, so a script can tell a
    // failed tour.
    return Turn::errors > 0;
}
