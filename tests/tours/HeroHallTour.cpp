/*
 * Walks through the hero hall, the gallery and the choice of a portrait, and holds what the screen
 * shows against what the sandbox server has stored. Most checks follow one path: the account is
 * changed on the server, a button is tapped, the answer is awaited, and then labels, client data
 * and server data are compared. Heroes are followed by reference or id, because their places in
 * the strip go by power and shift as they grow or leave. Lost replies, missing goods, a beginner's
 * account and an empty list are tried as well.
 */
#include "game/features/heroes/HeroDialog.h"
#include "game/features/heroes/PictureView.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Guides.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/HeroSteps.h"

namespace {

class HeroHallTour : public HeroSteps {
protected:
    static HeroDialog& hall() { return *dialogs().getDlg<HeroDialog>(); }
    void openHall(Value tab = {}) {
        dialogs().open<HeroDialog>(tab);
        wait(0.6);
    }
    void confirm() {
        ASSERT_TRUE(waitForDialog(Screen::confirm));
        wait(0.5);
        answer("btn_ok");
    }
    void chooseTab(HeroDialog::Tab tab) {
        application().stage()->tap(*hall().tabs->tabBtns()[tab]);
        wait(0.1);
    }

    // Takes a step of growth, and compares what it brought with what the tab had promised and with what the server holds.
    void expectPromiseKept(const std::string& view, const HeroData& hero, int tolerance, const std::function<void()>& step) {
        // The promise is added up before the step, while the old figures are still shown: 120 with
        // an AddValue of 15 promises 135, and a tolerance of 1 accepts 134 to 136. The figure
        // shown afterwards must equal the server's exactly, whatever the tolerance.
        std::map<std::string, int> promised;
        auto field = [&](const std::string& name, const char* kind) { return number(view + ",properties," + name + kind); };
        for (auto& name : hero.getAttributes())
            promised[name] = field(name, "Value") + field(name, "AddValue");
        step();
        for (auto& [name, value] : promised) {
            EXPECT_NEAR(field(name, "Value"), value, tolerance) << name;
            EXPECT_EQ(field(name, "Value"), account().value(*account().hero(hero.id), name)) << name;
        }
    }
};

TEST_F(HeroHallTour, equipsAndRaisesAHero) {
    enterAdvanced();
    // The reference stays with this hero although his place in the order changes as he grows;
    // later lines look the place up anew.
    auto hero = instance<HeroDataMgr>().byPower()[4];  // the weakest of the formation
    account().give(hero->type, 34);
    openHall();
    (*account().hero(hero->id))["level"] = 30;
    account().give(100030 + 1000 * hero->weapon, 1);
    wait(0.1);
    tap("heroListPanle,list_hero,4");
    wait(0.6);
    picture("equipment");
    EXPECT_EQ(text("heroListPanle,list_hero,4,textLv"), "30");
    tapAndWait("equimentView,seat5");
    EXPECT_TRUE(dialogs().isShow(Screen::equipOrForge) && hall().visible);
    tapAndWait("btn_close");

    int powerBefore = number("txt_power");
    answer("equimentView,btn_atuo");
    EXPECT_GT(number("txt_power"), powerBefore);
    EXPECT_EQ(number("txt_power"), account().power(*account().hero(hero->id)));
    // A second press finds nothing better to put on, so a tip comes instead of a change.
    answer("equimentView,btn_atuo");
    EXPECT_EQ(shownTip(), said("noreplceEquip"));

    // He is no longer the weakest, so he has another place in the blacksmith's strip than in the hall's.
    tap("equimentView,list_equip,2");
    ASSERT_TRUE(dialogs().isShow(Screen::blacksmith));
    EXPECT_FALSE(hall().visible);
    auto& smithsStrip = control<HeroStrip>("heroList");
    EXPECT_NE(smithsStrip.selectedIndex(), 4);
    EXPECT_EQ(smithsStrip.selectedIndex(), smithsStrip.indexOf(hero));
    EXPECT_EQ(control<List>("list_equip").selectedIndex(), 2);
    dialogs().closeDialog(Screen::blacksmith);
    EXPECT_EQ(hall().heroListPanle->selectedIndex(), instance<HeroDataMgr>().indexByPower(hero));
    EXPECT_EQ(text("heroStage,txt_heroName"), hero->name);
    // Looks at the child just before txt_level in the cell; dynamic_cast gives null if it is no
    // SpriterClip. Slot 2 must glow and slot 1 must not.
    auto glows = [this](int slot) {
        auto& cell = control<Sprite>(fmt::format("equimentView,list_equip,{}", slot));
        return dynamic_cast<SpriterClip*>(&cell.at(cell.indexOf(*cell.find("txt_level")) - 1)) != nullptr;
    };
    EXPECT_TRUE(glows(2) && !glows(1));
    wait(2);

    // The position is read first, because the touch begins and ends at the same point, and the
    // description shows just while it is held.
    auto icon = find("skills,skillIcon_1")->bounds();
    application().stage()->touch(Touch::began, {icon.x + 40, icon.y + 40});
    wait(0.2);
    EXPECT_TRUE(dialogs().isShow(Screen::skillDescription));
    picture("skill");
    application().stage()->touch(Touch::ended, {icon.x + 40, icon.y + 40});
    EXPECT_FALSE(dialogs().isShow(Screen::skillDescription));

    chooseTab(HeroDialog::UPGRADE);
    picture("stars");
    // Each round taps once through expectPromiseKept and once more right after it, yet foster goes
    // up by one: to 1, then to 2.
    for (int star : {1, 2}) {
        expectPromiseKept("aultivateView", *hero, 1, [&] { answer("aultivateView,upStarBtn"); });
        tapAndWait("aultivateView,upStarBtn");
        EXPECT_EQ(hero->foster, star) << "The second of two quick taps buys no star.";
    }
    wait(1);
    picture("star-won");
    wait(3.5);

    chooseTab(HeroDialog::JINHUA);
    picture("advance");
    auto advance = [&] {
        tap("advanceView,advanceBtn");
        confirm();
    };
    expectPromiseKept("advanceView", *hero, 0, advance);
    EXPECT_EQ(hero->quality, 4);

    // A server may also leave it to the client to work the step out.
    server->answerWith(14010, [&](sandbox::Exchange& now) {
        // The server raises its own copy to 5 and replies with a bare code, so expectPromiseKept
        // sets the client's own reckoning against the server's figures.
        account().raise(*account().hero(hero->id), 5);
        account().settled();
        now.code(0);
    });
    account().give(114, 50);
    wait(0.1);
    expectPromiseKept("advanceView", *hero, 0, advance);
    EXPECT_EQ(hero->quality, 5);
    wait(2.2);

    chooseTab(HeroDialog::EXP);
    answer("equimentView,list_exp,3,icon");
    EXPECT_GT(hero->level, 30);
    EXPECT_EQ(number("textLv"), (*account().hero(hero->id))["level"]);
    EXPECT_EQ(text("equimentView,list_exp,3,txt_count"), "x 9");
    wait(0.4);
    picture("level-up");
    wait(2);
    picture("potions");

    // Changed on the server without a request from the client; the short wait lets the change
    // arrive before the tabs are opened.
    auto& onServer = *account().hero(hero->id);
    account().raise(onServer, 7);
    onServer["foster"] = 5;
    wait(0.1);
    chooseTab(HeroDialog::JINHUA);
    EXPECT_EQ(hall().heroStage->effectbg_1->texture(), getTexture("ui_yingxiongkapaiguang_6_1"));
    EXPECT_EQ(hall().heroStage->effectbg_2->texture(), getTexture("ui_yingxiongkapaiguang_6_2"));
    EXPECT_EQ(hall().heroStage->effectbg_3->texture(), getTexture("ui_yingxiongkapaiguang_6_1"));
    picture("top-quality");
    chooseTab(HeroDialog::UPGRADE);
    picture("top-stars");
    tap("closeBtn");
    EXPECT_TRUE(dialogs().isEmpty());
}

TEST_F(HeroHallTour, dismissesAndSaysWhatIsLacking) {
    enterAdvanced(2340, 1080);
    // A copy of the order as it was at the start, so heroes[3] still names the dismissed hero
    // after the strip has closed up.
    auto heroes = instance<HeroDataMgr>().byPower();
    openHall();
    EXPECT_EQ(hall().getGuideDisplay("text_diamond"), hall().money->diamond.get());
    EXPECT_EQ(hall().getGuideDisplay("text_coin"), hall().money->coin.get());
    tap("heroListPanle,list_hero,3");
    ExpData::hash().getValue(heroes[3]->level)->item.insert(0, "{4711,1}");  // goods that no table knows
    tap("equimentView,upgradeBtn");
    wait(0.6);
    picture("question");
    int diamonds = player().diamond;
    confirm();
    wait(1.8);
    picture("refund");
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::goodsAward); }));
    EXPECT_EQ(shownTip(), said("heroDismissal"));
    EXPECT_EQ(player().diamond, diamonds + 50);
    // -1 says that he is no longer in the strip, and the one before him, heroes[2], takes the
    // stage.
    EXPECT_EQ(hall().heroListPanle->indexOf(heroes[3]), -1);
    EXPECT_EQ(text("heroStage,txt_heroName"), heroes[2]->name);

    chooseTab(HeroDialog::EXP);
    int potions = number("equimentView,list_exp,0,txt_count");
    // The lambda does on the server what the lost request would have done: one potion fewer, and
    // level 26. The client must show this although it never got the reply.
    tapAndLoseTheReply("equimentView,list_exp,0,icon", [&] {
        account().take(201, 1);
        (*account().hero(heroes[2]->id))["level"] = 26;
    });
    EXPECT_EQ(number("equimentView,list_exp,0,txt_count"), potions - 1);
    EXPECT_EQ(number("textLv"), 26);

    // A hero whose dismissal was not confirmed is gone all the same.
    tapAndWait("equimentView,upgradeBtn");
    tapAndLoseTheReply("btn_ok", [&] { sandbox::Player::remove(account().heroes, heroes[2]->id); });
    EXPECT_EQ(hall().heroListPanle->indexOf(heroes[2]), -1);
    EXPECT_EQ(text("heroStage,txt_heroName"), heroes[0]->name);

    // The way to a material leads through a stage and back to the same hero, past a defeat.
    auto novice = heroes.back();
    // Two dismissals have moved the places, so the index is asked for now.
    tap(fmt::format("heroListPanle,list_hero,{}", hall().heroListPanle->indexOf(novice)));
    chooseTab(HeroDialog::JINHUA);
    wait(2);
    tapAndWait("advanceView,step,getBtn");
    picture("sources");
    // Set before the stage is entered, so that the fight ends in the defeat after which the item's
    // dialog must come back.
    loseEveryBattle();
    tap("view_drop,list_equip,0");
    fight();
    ASSERT_TRUE(waitForDialog(Screen::itemInfo));
    wait(0.6);
    tapAndWait("btn_close");
    EXPECT_TRUE(isSeen("advanceView"));
    EXPECT_EQ(text("heroStage,txt_heroName"), novice->name);

    account().give(novice->type, 40);
    // Takes exactly what there is, so coins and potions stand at zero for the two attempts below.
    account().take(sandbox::coins, player().coin);
    account().take(201, account().have(201));
    wait(0.1);
    chooseTab(HeroDialog::EXP);
    picture("wide");
    // Cleared so that the sum at the end covers the two attempts alone; zero shows that the client
    // turns them down itself without asking the server.
    server->received.clear();
    tap("equimentView,list_exp,0,icon");
    EXPECT_EQ(shownTip(), said("materialNotEnough"));
    chooseTab(HeroDialog::UPGRADE);
    tap("aultivateView,upStarBtn");
    EXPECT_TRUE(dialogs().isShow(Screen::fastBuy));
    EXPECT_EQ(requests("CHeroPotion") + requests("CHeroStar"), 0);
}

TEST_F(HeroHallTour, keepsABeginnerOnTheFirstTab) {
    start(1024, 768);
    signIn();
    wait(2.2);  // the greeting fades
    dialogs().closeAllDialog();
    openHall(HeroDialog::JINHUA);
    EXPECT_EQ(hall().tabs->selectedIndex(), HeroDialog::HERO);
    EXPECT_NE(shownTip(), "");
    wait(2);
    picture("beginner");
    tap("closeBtn");

    // Empties the client's list alone; the server still has the heroes.
    instance<HeroDataMgr>().hash.clear();
    openHall();
    EXPECT_TRUE(hall().txt_noHero->visible);
    picture("empty");
    tap("closeBtn");
    EXPECT_FALSE(dialogs().isShow(Screen::heroHall));
}

TEST_F(HeroHallTour, showsTheGalleryAndChangesThePortrait) {
    enterAdvanced();
    auto gallery = dialogs().open<PictureView>();
    ASSERT_TRUE(waitFor([&] { return gallery->list_pic->length() > 0; }));
    wait(0.1);
    picture("gallery");
    EXPECT_EQ(text("txt_count"), fmt::format("{} / {}", account().seen.size(), HeroData::hero().size()));
    EXPECT_FALSE(find("list_pic,4,ico_no")->visible);
    EXPECT_TRUE(find("list_pic,8,ico_no")->visible);
    for (int time = 0; time < 2; ++time) {
        tap("list_pic,2");
        wait(0.5);
        ASSERT_TRUE(dialogs().isShow("PictureInfoView"));
        picture("card");
        tap("txt_des");
        wait(0.4);
        EXPECT_FALSE(dialogs().isShow("PictureInfoView"));
    }
    tap("list_pic,0");
    dialogs().closeAllDialog();

    // A clone is changed, as altering the shared entry would give picture 2 another id. The new
    // entry takes up one more place, so the list has to be dragged before place 8 can be tapped.
    auto extra = clone(GamePhotoData::hashMapPhoto().getValue(2));  // pushes the last one onto a second page
    extra->id = 0;
    GamePhotoData::hashMapPhoto().put(extra->id, extra);
    dialogs().open(Screen::avatarChoice);
    wait(0.5);
    picture("portraits");
    drag("list_bag", -400, 0);
    wait(1);
    answer("list_bag,8");
    wait(0.4);
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_EQ(player().picture, 8);
    EXPECT_EQ(account().base["picture"], 8);
}

}  // namespace
