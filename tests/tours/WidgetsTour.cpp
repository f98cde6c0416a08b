/*
 * Drives the game's widgets by touch and checks what they show, taking pictures on the way. The
 * fixture starts the game at a given size, goes to the login, closes every dialog there and loads
 * the art, so each test begins with an empty dialog stack. A test then opens a dialog, taps or
 * drags, waits for animations or the server and compares the state. Two dialogs are made for these
 * tests: one puts a page list behind tabs and a radio menu and keeps a record of their callbacks,
 * the other lays many small widgets side by side. The waits matter, as slides and effects run over
 * several frames.
 */
#include "engine/assets/Files.h"
#include "game/framework/AssetMgr.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/QorFastBuyComponent.h"
#include "game/player/QorGlobalFunction.h"
#include "game/tables/DataDecompress.h"
#include "game/widgets/BagWidget.h"
#include "game/widgets/DialogBackground.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/HeroSkillDialog.h"
#include "game/widgets/MenuFactory.h"
#include "game/widgets/NumberDisplay.h"
#include "game/widgets/PageList.h"
#include "game/widgets/QorScrollerMenu.h"
#include "game/widgets/Res.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"
#include "game/widgets/TabMenu.h"
#include "tests/tours/Tour.h"

namespace {

// Twenty-four cells, a number of one thing in each.
class TestBagPage : public Sprite {
public:
    static constexpr int cells = 24;
    TestBagPage() {
        for (int i = 0; i < cells; ++i) {
            // Eight cells to a row, 106 apart, with rows 116 apart. Cell 9 has column 9 % 8 = 1
            // and row 9 / 8 = 1, so its frame stands at 172, 316. The item is set 5 further in
            // both ways, to sit inside the frame.
            add(image("ui_gongyong_90wupingkuang").at(66 + i % 8 * 106, 200 + i / 8 * 116).size(90, 90).it);
            items.push_back(create<BagWidget>());
            items.back()->setPlace(71 + i % 8 * 106, 205 + i / 8 * 116);
            add(items.back());
        }
    }
    // Pages count from 1 and the goods run on from page to page, starting over when the table
    // ends; the table must not be empty, since its size is the divisor. The number drawn is the
    // running cell number: the first cell of page 2 gets (2 - 1) * 24 + 0 + 1, "x 25". The tests
    // read `number` to learn which page an object shows.
    void fill(int page) {
        number = page;
        auto goods = Goods::goods().values();
        for (int i = 0; i < cells; ++i) {
            auto& item = *items[size_t(i)];
            // A widget that still has its text field keeps the old text when given another number,
            // so a reused page has to drop the field first. The exchange clears the member before
            // the field is disposed, which leaves no pointer to a dead object.
            if (item._textFontNumber) std::exchange(item._textFontNumber, nullptr)->dispose();
            item.setWidgetData(goods[size_t((page - 1) * cells + i) % goods.size()]);
            item.WidgetNumberToTextField((page - 1) * cells + i + 1, item.x() - 2, item.y() + 52, "x ");
        }
    }
    std::vector<Ref<BagWidget>> items;
    int number = 0;
};

// Pages behind tabs, of which the last is closed; and a radio menu of the same kind.
class TestBag : public Dialog {
public:
    static constexpr int pages = 5;
    CONTROL(tabs, tabMenu({tab("ui_button_tiebaomutouanjian", "ui_button_tiebaomutouanjian_liang", "材料").at(50, 46).it,
                           tab("ui_button_tiebaomutouanjian", "ui_button_tiebaomutouanjian_liang", "道具").at(202, 46).it,
                           tab("ui_button_tiebaomutouanjian", "ui_button_tiebaomutouanjian_liang", "装备").at(354, 46).it}));
    CONTROL(menu, make<MenuFactory>().at(50, 118));
    CONTROL(window, group());
    Ref<PageList> bag = create<PageList>([] { return create<TestBagPage>(); });
    // `page` is the page turned to, from 1 to `pages`, while `filled` is the number last written
    // into either page object, which during a drag is already the neighbour's. `opened` is the
    // last tab that was let through, and `asked` counts the clicks the radio menu reported.
    int page = 1, filled = 0, opened = 0, asked = 0;
    std::string changes;
    // The list hands out its page as a plain sprite. Casting to a reference throws if it is of
    // another type, so a wrong factory fails loudly.
    TestBagPage& shown() const { return dynamic_cast<TestBagPage&>(bag->page()); }
    // Builds the radio menu afresh and selects one button. The selection made here does not reach
    // `chosen`, so `asked` counts taps alone.
    void build(int selected) {
        menu->factory({"第一页", "第二页", "第三页"},
                      {.defaultSkin = getTexture("ui_gongyong_yibanmubanhentiao_anniu2"),
                       .downSkin = getTexture("ui_gongyong_yibanmubanhentiao_anniu1"),
                       .size = 24,
                       .color = 0xFFFFCC,
                       .onClick = {this, &TestBag::chosen}},
                      152);
        menu->tableButtons()[size_t(selected)]->select();
    }

protected:
    void init() override {
        background = create<DialogBackgroundBase>();
        for (auto& t : tabs->tabBtns())
            t->setFormat({.size = 28, .colour = 0xFFE7D0});
        // Cuts off whatever lies outside the page area, so that a neighbour sliding in appears
        // only within it.
        window->setClipRect(Box{53, 194, 850, 360});
        window->add(bag);
        bag->onInit.add({this, [this](Sprite& first) { fill(first, page); }});
        // These two fill the neighbour while the finger is still dragging, so `page` must stay as
        // it is: the drag may yet be dropped or change direction. The numbers go round: after 5
        // comes 5 % 5 + 1 = 1, and before 1 comes (1 + 5 - 2) % 5 + 1 = 5.
        bag->currentNext.add({this, [this](Sprite& next) { fill(next, page % pages + 1); }});
        bag->currentPrev.add({this, [this](Sprite& next) { fill(next, (page + pages - 2) % pages + 1); }});
        // Here the turn is settled and `page` moves along. In spite of the names, Prev comes with
        // a swipe to the left and goes one page on, and Next goes one page back. The assignment
        // happens inside the argument, so the page is filled with the new number.
        bag->Prev.add({this, [this](Sprite& next) { fill(next, page = page % pages + 1); }});
        bag->Next.add({this, [this](Sprite& next) { fill(next, page = (page + pages - 2) % pages + 1); }});
        build(0);
    }
    void addListenerHandler() override {
        Dialog::addListenerHandler();
        addViewListener(tabs, Event::change, &TestBag::tabChanged);
        // Selected only after the listener is in place, so the first change is heard too and
        // `changes` starts with "0".
        tabs->setSelectedIndex(0);
    }

private:
    void fill(Sprite& page, int number) { dynamic_cast<TestBagPage&>(page).fill(filled = number); }
    // Refuses the third tab by selecting the last open one again from within the change event.
    // That fires a second, nested change, which takes the other branch and sets `opened` to the
    // value it already has. A refusal after tab 1 therefore adds "21" to `changes`.
    void tabChanged() {
        changes += std::to_string(tabs->selectedIndex());
        if (tabs->selectedIndex() == 2) {
            addTips("装备尚未开放");
            tabs->setSelectedIndex(opened);
        } else
            opened = tabs->selectedIndex();
    }
    // The third button is refused by rebuilding the whole menu from inside its own click, with the
    // button of the open tab selected. `opened` is never 2, so this cannot end on the refused
    // button.
    void chosen(MenuButton& button) {
        ++asked;
        if (button.name == "2") build(opened);
    }
};
CLASS(TestBag)

// Everything small on one page, to be looked at.
class TestPieces : public Dialog {
    CONTROL(rows, group().at(30, 30));
    CONTROL(ranks, list(200, 380).at(720, 30));
    void init() override {
        background = create<DialogBackground1Base>();
        auto row = create<ListItemRenderBase>();
        row->title->setText("初出茅庐");
        row->caption->setText("通过第一关");
        row->values->setText("x 20");
        rows->add(row);
        auto place = [&](Ref<DisplayObject> object, double x, double y) {
            object->setPlace(x, y);
            rows->add(object);
        };
        auto hero = heroIcon(*HeroData::hero().values()[3], "Lv 7");
        hero->HeroSignTrue = "ui_gongyong_lvjiahao";
        place(icon(hero), 20, 120);
        place(icon(goodsIcon(*Goods::goods().getValue(101), "x 99")), 150, 120);
        place(create<ViewWidget>(Goods::goods().getValue(304)), 280, 120);
        place(create<SelectIcon>(), 400, 140);
        auto lottery = NumberDisplay::create("ui_gongyong_xingyunxingshuzi", 35);
        lottery->setNumber(20488);
        place(lottery, 470, 130);
        place(GraphicsNumber::getNumber(121), 470, 190);
        place(GraphicsNumber::getNumber(98, "ui_shuzi"), 540, 190);
        auto dots = create<PageView>(5, 4);
        dots->setSelectedIndex(2);
        place(dots, 20, 260);
        // The column is taken from the number of children already in `rows`, modulo 11. Eleven
        // kinds placed one after the other thus get eleven different columns, wherever the count
        // begins; with 10 children the next one stands at 20 + 10 * 60 = 620, and with 11 it is
        // back at 20.
        for (int kind : {0, 1, 2, 3, 7, 8, 9, 10, 11, 12, 13})
            place(create<Image>(Res::getCommTexture(kind)), 20 + rows->count() % 11 * 60, 290);
        for (int i = 1; i <= 6; ++i)
            place(create<Image>(Res::getRankPhoto(i)), i * 90 - 70, 370);
        auto text = QorGlobalFunction::parseStrToItem("恭喜<b>赵云</b>获得[{equ,304}],祝他旗开得胜,百战百胜,天下无敌!", true);
        auto announcement = create<TextField>(880, 40);
        announcement->setHtml(QorGlobalFunction::assemblySysMsgColor(text, "<b>赵云</b>"));
        place(announcement, 0, 450);
        auto lines = QorGlobalFunction::parseText(
            "world <赵云>: 我刚刚得到了[{equ,304}],里面有很多好东西,大家快来看看吧!今天晚上八点一起去竞技场?", 640);
        for (size_t i = 0; i < lines.size(); ++i) {
            auto line = create<TextField>(650, 34);
            line->setAlign(Align::left);
            line->setHtml(QorGlobalFunction::colourPart(lines[i], "world <赵云>", "#33FCFC", "#FFFFCC"));
            place(line, 0, 490 + 34 * double(i));
        }
        auto menu = create<QorScrollerMenu>(nullptr, QorScrollerMenu::ItemCallback{},
                                            Value::List{"战力:btn_fight", "星级:btn_star", "竞技:btn_pvp", "财富:btn_money"});
        menu->changeLayout(menu->getDefaultLayout());
        menu->setRectange(*ranks);
        add(menu);
    }
};
CLASS(TestPieces)

}  // namespace

// What comes up on every screen.
class WidgetsTour : public Tour {
protected:
    void SetUp() override {
        Tour::SetUp();
        begin(960, 640);
    }
    // Also called in the middle of a test to start over at another size, after `stop`. The dialogs
    // are closed once the login is reached, so that later checks for an empty stack count only
    // what the test opened.
    void begin(int width, int height) {
        start(width, height);
        toLogin();
        dialogs().closeAllDialog();
        for (auto folder : {"ui", "icon", "other", "photo", "effect/effect_036", "effect/effect_037"})
            assetMgr().enqueue(std::string("assets_zarnet/") + folder);
        // The callback writes to this local variable, so the function must stay here until
        // progress has reached exactly 1.
        bool loaded = false;
        assetMgr().loadQueue({&assetMgr(), [&](double progress) { loaded = progress == 1; }});
        ASSERT_TRUE(waitFor([&] { return loaded; }));
    }
    // The type must be in the goods table, as the entry is dereferenced unchecked.
    static Ref<IconData> goods(int type, const char* num) { return goodsIcon(*Goods::goods().getValue(type), num); }
};

TEST_F(WidgetsTour, sellsCoinsWhenTheyRunShort) {
    gameSocket().connect("127.0.0.1", server->port());
    ASSERT_TRUE(waitFor([] { return gameSocket().connected(); }));
    constants().username = "advanced";
    constants().password = "secret";
    ConnectMessage::login();
    ASSERT_TRUE(waitFor([] { return instance<GameMgr>().coin > 0; }));
    ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));

    // The tip about missing coins is expected to bring up the shop by itself; nothing here opens
    // it.
    RollTips::add(Langue::getLangue("notEnoughCoin"));
    ASSERT_TRUE(dialogs().isShow(Screen::fastBuy));
    wait(0.5);
    picture("short");
    wait(2.5);
    picture("packs");
    tap("slot2,star");
    ASSERT_TRUE(waitFor([&] { return instance<GameMgr>().coin >= 50000; }));
    wait(0.3);
    picture("bought");

    wait(1);
    doubleTap("slot1,strip");
    // The first purchase made one request, so the double tap may add just one. The count is looked
    // at again after another tap and half a second, when a late third request would show.
    ASSERT_TRUE(waitFor([&] { return requests("CShop") == 2 && !ShowLoader::shown(); })) << "the price buys too";
    application().stage()->tap(control("slot3,caption"));
    wait(0.5);
    EXPECT_EQ(requests("CShop"), 2) << "a double tap buys once, however quickly the server answers";
    ASSERT_TRUE(dialogs().isShow(Screen::fastBuy)) << "a tap on the panel does not close it";
    tap("back");
    wait(0.5);
    EXPECT_TRUE(dialogs().isEmpty());
    for (int kind : {QorFastBuyComponent::FAST_BUY_STAR, QorFastBuyComponent::FAST_BUY_HORN}) {
        dialogs().open<QorFastBuyComponent>(kind);
        wait(0.5);
        picture("kind");
        // This corner lies beside the panel, and a tap there closes it, unlike the tap on the
        // caption above.
        application().stage()->tap({5, 5});
        wait(0.5);
        EXPECT_TRUE(dialogs().isEmpty());
    }
}

TEST_F(WidgetsTour, letsRewardsFlyIn) {
    GetGoodsAwardEffectDia::showAward({goods(101, "x 5"), goods(201, "x 1"), goods(304, "x 2")});
    wait(0.25);
    picture("effect");
    for (int i = 0; i < 6; ++i) {
        wait(0.15);
        picture("icons");
    }
    // The icons have had more than a second to arrive, so this tap counts and closes the dialog at
    // once, with no wait in between.
    application().stage()->tap({300, 600});
    EXPECT_TRUE(dialogs().isEmpty());

    GetGoodsAwardEffectDia::showHero({heroIcon(*HeroData::hero().values()[0], "Lv 1")});
    wait(1.8);
    picture("hero");
    EXPECT_TRUE(waitFor([&] { return dialogs().isEmpty(); })) << "it ends with its effect";

    // An effect name without a clip must not keep the reward from being shown or the dialog from
    // being closed. The missing clip is expected to be reported by name, which the last line of
    // the test accounts for.
    auto unseen = create<AwardEffect>();
    unseen->vector = {goods(101, "x 5")};
    unseen->effectName = "effect_nobody_drew";
    auto dialog = dialogs().open<GetGoodsAwardEffectDia>(unseen);
    application().stage()->tap({300, 600});  // too early to count, and it must not use up the later one
    wait(3);
    EXPECT_EQ(dialog->count(), 3) << "the icon is shown all the same";
    application().stage()->tap({300, 600});
    EXPECT_TRUE(dialogs().isEmpty());
    expectUnknown("clip effect_nobody_drew");
}

TEST_F(WidgetsTour, fitsWideAndNarrowScreens) {
    keepsItsSize = true;
    for (auto [width, height] : {std::pair{2340, 1080}, {1024, 768}}) {
        // SetUp has already started the game at 960 by 640, and a new size needs a new start, so
        // the running one is ended first.
        stop();
        begin(width, height);
        dialogs().open<QorFastBuyComponent>(1);
        wait(0.6);
        picture("packs");
        ShowLoader::add(Langue::getLangue("load_connect"));
        wait(0.6);
        picture("waiting");
        ShowLoader::remove();
        dialogs().closeAllDialog();
        GetGoodsAwardEffectDia::showAward({goods(101, "x 5"), goods(201, "x 1")});
        wait(1.2);
        picture("reward");
        dialogs().closeAllDialog();
        dialogs().open(Screen::message,
                       "服务器正在维护,预计今天下午四点开放。维护期间无法登录,给您带来的不便敬请谅解,稍后会有补偿。");
        wait(0.6);
        picture("message");
        dialogs().closeAllDialog();
        dialogs().open<TipPanelDlg>()->createVerify(Langue::filled("buyPvpCount", 30), {}, {});
        picture("verify");
        // The reference is kept because the same background is compared twice: a dialog opened on
        // top turns it invisible, and closing that dialog brings it back.
        auto veil = dialogs().getDlg(Screen::tipPanel)->background;
        dialogs().open<QorFastBuyComponent>(1);
        EXPECT_EQ(veil->alpha(), 0) << "two veils do not add up";
        dialogs().closeDialog(Screen::fastBuy);
        EXPECT_EQ(veil->alpha(), 1);
        dialogs().closeAllDialog();
        dialogs().open<HeroSkillDialog>(HeroData::hero().values()[0]);
        wait(0.3);
        picture("hero");
        dialogs().open<TestPieces>();
        wait(0.3);
        picture("pieces");
    }
}

TEST_F(WidgetsTour, showsAHeroWithHisSkills) {
    for (auto& hero : HeroData::hero().values()) {
        // Takes the first hero who has a skill; the break at the end of the loop leaves the others
        // out.
        if (hero->skill1 + hero->skill2 == 0) continue;
        dialogs().open<HeroSkillDialog>(hero);
        wait(0.5);
        picture("card");

        auto icon = find("skills,skillIcon_1")->bounds();
        Point finger{icon.x + icon.w / 2, icon.y + icon.h / 2};
        // The description shows only while the finger is down, so the touch is split into its two
        // halves with the checks between them. The card has to stay visible underneath.
        application().stage()->touch(Touch::began, finger);
        wait(0.2);
        EXPECT_EQ(text("skillDes"), SkillData::getSkill(hero->skill1)->desc);
        EXPECT_TRUE(dialogs().getDlg(Screen::heroInfo)->visible);
        picture("skill");
        application().stage()->touch(Touch::ended, finger);
        EXPECT_FALSE(dialogs().isShow(Screen::skillDescription));
        application().stage()->tap(control("heroIcon"));
        EXPECT_TRUE(dialogs().isShow(Screen::heroInfo)) << "only a tap beside the card closes it";
        break;
    }
    application().stage()->tap({5, 5});
    EXPECT_TRUE(dialogs().isEmpty());
}

TEST_F(WidgetsTour, drawsEveryPiece) {
    dialogs().open<TestPieces>();
    wait(0.2);
    picture("pieces");
}

TEST_F(WidgetsTour, turnsPagesWithTwo) {
    auto bag = dialogs().open<TestBag>();
    wait(0.2);
    picture("first");
    auto first = &bag->shown();
    // Drags by `way`, waits until the slide is over and gives the number of the page then shown. A
    // negative way goes on, a positive one back.
    auto swipe = [&](double way) {
        drag("window", way, 0);
        wait(0.6);
        return bag->shown().number;
    };
    EXPECT_EQ(swipe(-300), 2);
    EXPECT_NE(&bag->shown(), first);
    EXPECT_EQ(swipe(-300), 3);
    EXPECT_EQ(&bag->shown(), first) << "there are but two";
    EXPECT_EQ(swipe(60), 3) << "too short";
    EXPECT_EQ(swipe(300), 2);
    EXPECT_EQ(swipe(300), 1);
    // From page 1 a swipe back goes round to the last page.
    EXPECT_EQ(swipe(300), 5);

    auto stage = application().stage();
    // Starts on page 5. The first move goes 20 to the right, towards page 4, and the following
    // ones run left from 580 to 220. The neighbour must be filled anew for the other side, with
    // page 1, which follows 5.
    stage->touch(Touch::began, {600, 400});
    for (int x = 620; x > 200; x -= 40) {
        stage->touch(Touch::moved, {double(x), 400});
        wait(0.03);
    }
    picture("dragging");
    EXPECT_EQ(bag->filled, 1) << "the finger went the other way first";
    stage->touch(Touch::ended, {200, 400});
    wait(0.6);
    EXPECT_EQ(bag->shown().number, 1);
    EXPECT_EQ(bag->shown().x(), 0);
}

TEST_F(WidgetsTour, staysOnThePageWhenAnotherIsClosed) {
    auto bag = dialogs().open<TestBag>();
    auto stage = application().stage();
    stage->tap(*bag->tabs->tabBtns()[1]);
    stage->tap(*bag->tabs->tabBtns()[2]);
    wait(0.4);
    picture("refused");
    // One digit for each change: 0 from opening, 1 from the first tap, 2 from the refused tab and
    // 1 from going back.
    EXPECT_EQ(bag->changes, "0121");
    EXPECT_EQ(bag->tabs->selectedIndex(), 1);
    EXPECT_FALSE(bag->tabs->tabBtns()[2]->selected());

    stage->tap(*bag->menu->tableButtons()[1]);
    // A tap on the button already selected reports nothing, so `asked` stays at 1.
    stage->tap(*bag->menu->tableButtons()[1]);
    EXPECT_EQ(bag->asked, 1);
    // Tab 1 is the open one, so the rebuilt menu has button 1 selected. Three children afterwards
    // mean that the old buttons went away.
    stage->tap(*bag->menu->tableButtons()[2]);
    wait(0.2);
    picture("menu");
    EXPECT_EQ(bag->asked, 2);
    EXPECT_TRUE(bag->menu->tableButtons()[1]->isSelected());
    EXPECT_FALSE(bag->menu->tableButtons()[2]->isSelected());
    EXPECT_EQ(bag->menu->count(), 3);
}

TEST_F(WidgetsTour, tellsAboutARewardWithoutTouchingTheBag) {
    auto bag = dialogs().open<TestBag>();
    Ref<BaseIcon> row[3];
    int types[] = {101, 201, 304};
    for (int i = 0; i < 3; ++i) {
        auto data = goods(types[i], "x 3");
        // Set before the icon is built, as it decides whether the icon takes touches.
        data->ButtonModel = true;
        row[i] = icon(data).at(500 + i * 110, 112);
        bag->add(row[i]);
    }
    wait(0.1);
    application().stage()->tap(*row[1]);
    wait(0.3);
    picture("row");
    EXPECT_TRUE(dialogs().isShow(Screen::itemInfo));
    // Makes sure that the tapped entry really is a pack, the case this test is about.
    EXPECT_TRUE(Goods::goods().getValue(201)->isPack);
}
