/*
 * Plays a new account through two chapters and one night, by touch alone, and compares the
 * client's screens with what the server holds. Battles drive the rest: playUpTo fights stage after
 * stage and enters each feature as it opens, and between them heroes are hired, rewards claimed
 * and gear improved. The server's clock runs on secondsAway, so that rest and night take no real
 * time. Steps set out from the city through goHome and visit; a step that cannot go on calls
 * giveUp, which ends the test.
 */
#include "engine/core/Clock.h"
#include "game/features/bag/BagContents.h"
#include "game/features/bag/PackGrid.h"
#include "game/features/map/QorGiftTollgateComponent.h"
#include "game/features/tasks/TaskCellRender.h"
#include "game/framework/StringUtil.h"
#include "game/player/DisparkControl.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/TaskDataMgr.h"
#include "game/widgets/ShowLoader.h"
#include "game/widgets/TabMenu.h"
#include "sandbox/server/Population.h"
#include "tests/tours/MapSteps.h"
#include "tests/tours/RewardSteps.h"

namespace {

constexpr const char* newcomer = "newcomer";
// The numbers of the last stages; a finished chapter leaves the player at the stage after it, 25
// or 46.
constexpr int endOfChapterOne = 24, endOfChapterTwo = 45;
constexpr int featureUsed = 2;  // as the server keeps it
constexpr const char *hall = "effcet_hero_house", *tavern = "effcet_tavern_house", *smithy = "effcet_hecheng",
                     *orbTower = "effcet_magicball_house";

// How a feature is reached from the city: by a house or a button, then perhaps by a tab or another button.
struct Entrance {
    Feature feature;
    std::string_view name, door, screen;
    // Counted from zero. visit taps nothing for 0 and leaves the tab that the dialog opens with.
    int tab = 0;
    std::string_view button = "";
};
// clang-format off
constexpr Entrance entrances[] = {
    {Feature::strengthen,    "strengthen", smithy,              Screen::blacksmith, 2},
    {Feature::forge,         "forge",      smithy,              Screen::blacksmith, 1},
    {Feature::gemInlay,      "inlay",      smithy,              Screen::blacksmith, 3},
    {Feature::tavern,        "tavern",     tavern,              Screen::tavern},
    {Feature::tavernEngage,  "engage",     tavern,              Screen::tavern, 1},
    {Feature::tavernDestiny, "destiny",    tavern,              Screen::tavern, 2},
    {Feature::heroCultivate, "stars",      hall,                Screen::heroHall, 1},
    {Feature::heroAdvance,   "advance",    hall,                Screen::heroHall, 2},
    {Feature::expPotion,     "potions",    hall,                Screen::heroHall, 3},
    {Feature::heroDismissal, "dismissal",  hall,                Screen::confirm, 0, "equimentView,upgradeBtn"},
    {Feature::orbs,          "orbs",       orbTower,            Screen::orbs},
    {Feature::orbComposite,  "compose",    orbTower,            Screen::orbs, 1},
    {Feature::orbSwallow,    "swallow",    orbTower,            Screen::orbs, 2},
    {Feature::shop,          "shop",       "effcet_shop_house", Screen::shop},
    {Feature::heroGallery,   "gallery",    "icon,btn_pic",      Screen::heroGallery},
    {Feature::mail,          "mail",       "icon,btn_mail",     Screen::mail},
    {Feature::luckyStar,     "lucky-star", "icon,btn_welfare",  Screen::luckyStar, 0, "btn_lucky"},
};
// clang-format on

// Two days of a new player. He only touches the screen; the server is looked at, and nothing but its clock is moved.
class LongGameTour : public MapSteps, public RewardSteps {
protected:
    // Looked up at each call, because restartTheSandbox replaces the server; a reference kept
    // across the night would point into the old one. The account has to exist already.
    sandbox::Player& account() { return *server->player(newcomer); }
    static HeroDataMgr& heroes() { return instance<HeroDataMgr>(); }

    // ---- the programs ----

    // As the program does it, from its files.
    void restartTheSandbox() {
        // Asked before the old server goes, since its complaints go with it.
        EXPECT_EQ(server->complaints, Texts{});
        // Built last and dropped first, because it is made for the port of one particular server.
        web = nullptr;
        // The server asks this clock each time, so adding 3600 to secondsAway moves it on by an
        // hour at once.
        auto clock = [this] { return secondsAway + double(systemClock().milliseconds()) / 1000; };
        std::filesystem::path folder = storage + "/sandbox";
        // Port 0 lets the system choose a free one, which is why it is asked for afterwards. The
        // accounts come back from the file in the same folder, and that is how they last the
        // night.
        server = std::make_unique<sandbox::Server>(
            sandbox::ServerOptions{.port = 0, .seconds = clock, .file = folder / "accounts.json"});
        web = std::make_unique<sandbox::Web>(0, server->port(), folder / "publisher.json");
    }
    void sitDownToPlay() {
        // The servers must run before the client starts and signs in.
        restartTheSandbox();
        start();
        enterAs(newcomer);
    }
    void quitForTheNight() {
        // The client stops first, so that the day passes while he is away and he meets the new one
        // at sign-in.
        stop();
        secondsAway += sandbox::Server::secondsADay;
    }

    // ---- getting about ----

    // Until the server has answered, and banners and celebrations are over.
    void letThingsSettle() {
        // Gives a request time to go out; without it the loader might not be up yet, and all would
        // seem settled too early.
        wait(0.5);
        if (dialogs().isShow(Screen::goodsAward)) takeAward();
        ASSERT_TRUE(waitFor([] {
            return !ShowLoader::shown() && !dialogs().isShow(Screen::featureOpened) && !dialogs().isShow(Screen::goodsAward);
        }));
    }
    void act(std::string_view path) {
        tap(path);
        letThingsSettle();
    }
    void chooseTab(int tab) {
        auto& dialog = *dialogs().getTopDialog();
        for (int i = 0; i < dialog.count(); ++i) {
            // The menu is found by its type among the dialog's direct children, so the caller
            // needs no name for it. A tab number that the menu does not have throws.
            if (auto* tabs = dynamic_cast<TabMenu*>(&dialog.at(i))) application().stage()->tap(*tabs->tabBtns().at(size_t(tab)));
        }
        letThingsSettle();
    }
    // Closes from the top down until the given dialog is on top, or, without one, until none is
    // left. The dialog to keep has to be open.
    void closeDialogsAbove(const Dialog* kept = nullptr) {
        while (dialogs().getTopDialog() != kept) {
            // Holds on to the dialog, so that it can still be asked whether it is disposed after
            // it has closed.
            Ref<Dialog> top(dialogs().getTopDialog());
            // Dialogs name their closing button differently. Once one of the names has worked, the
            // test for disposal skips the rest.
            for (auto name : {"btn_close", "closeBtn", "btnClose", "closes", "okButton"}) {
                if (!top->disposed() && top->find(name)) act(name);
            }
            if (!waitFor([&] { return top->disposed(); }, 2)) return giveUp("a dialog does not close");
        }
    }
    void goHome() {
        closeDialogsAbove();
        // With the dialogs gone he is either in the city or on a map, and btn_return leads from
        // the map to the city.
        if (!scenes().isScene(Screen::city)) act("btn_return");
        if (!scenes().isScene(Screen::city)) giveUp("there is no way to the city");
    }
    void visit(std::string_view door, int tab = 0) {
        goHome();
        // Paths that begin with icon are buttons of the city's bar; the other doors are houses,
        // which have to be reached on the scene itself.
        if (door.starts_with("icon"))
            tap(door);
        else
            tapHouse(door);
        letThingsSettle();
        if (dialogs().isEmpty()) giveUp(fmt::format("{} does not open", door));
        if (tab > 0) chooseTab(tab);
    }
    // Every later step would fail too, and hide this one.
    void giveUp(const std::string& why) {
        picture("stuck");
        // An exception leaves all the nested steps at once, where a failed ASSERT would leave just
        // the innermost method. GoogleTest reports it as a failure of the test.
        throw std::runtime_error(fmt::format("Before stage {}, {}.", player().tollgateID, why));
    }

    // ---- battles ----

    bool fightAt(int stage) {
        // From the map with nothing above it the next stage can be chosen directly; from anywhere
        // else the way leads through the city.
        if (!scenes().isScene(Screen::worldMap) || !dialogs().isEmpty()) goHome();
        // Rests only when the stamina is less than this stage costs.
        if (player().tired < TollgateData::hash().getValue(stage)->tired) restForAnHour();
        chooseStage(stage);
        tap("view_reward,btn_battle");
        return fightItOut();
    }
    // From the formation to the screen that the result leads back to.
    bool fightItOut() {
        if (!waitForDialog(Screen::formation)) giveUp("the battle does not begin");
        letThingsSettle();
        // Full means all seats or all heroes, whichever is less: with 5 seats and 3 heroes, 3 are
        // enough, and the button for filling up is left alone.
        if (heroes().getOnBattleHeroCount() < std::min(heroes().seatMax(), int(heroes().hash.size()))) {
            act("view_Fighting,btn_auto");
            letThingsSettle();
        }
        startBattle();
        // Tapped at single speed only. A further tap at a higher speed could change it again.
        if (constants().speed == 1) tap("uiLayer,hud,tag_speed1");
        watchBattle();
        // A failed ASSERT inside watchBattle returns from there without stopping this method, so
        // it is asked for here.
        if (HasFatalFailure()) giveUp("the battle does not end");

        bool won = player().sBattle->won();
        auto result = dialogs().getDlg(won ? Screen::battleWon : Screen::battleLost);
        // The result builds up bit by bit, and the way out appears at its end.
        waitFor([&] { return result->find("btn_return")->visible; });
        letThingsSettle();
        // A message above the result is taken to mean that the bag could not hold the loot.
        bool bagWasFull = dialogs().isShow(Screen::message);
        if (!won || bagWasFull) picture(won ? "bag-is-full" : "lost");
        // Clears what lies above the result but spares the result itself, since leaveResult needs
        // it to get away.
        closeDialogsAbove(result.get());
        leaveResult();
        letThingsSettle();
        // Done after leaving, because the bag is opened from the city.
        if (bagWasFull) makeRoomInTheBag();
        return won;
    }
    void restForAnHour() {
        secondsAway += 60 * 60;
        // Time for the client to hear of the new stamina; an hour has to fill it to 100.
        wait(0.2);
        EXPECT_EQ(player().tired, 100);
    }
    // False at the first defeat.
    bool playUpTo(int last) {
        // tollgateID is the stage to be played next, and a win moves it on: playUpTo(5) ends when
        // it stands at 6. After a defeat it stays, so a later call takes up the same stage again.
        while (player().tollgateID <= last) {
            if (!fightAt(player().tollgateID)) return false;
            enterWhatHasOpened();
        }
        return true;
    }

    // ---- features ----

    bool isNew(Feature feature) {
        auto row = DisparkData::hash().getValue(int(feature));
        // The insertion comes last on purpose. A feature is noted as entered only when stage and
        // hero level have opened it, and the answer is true just once for each.
        return row->point < player().tollgateID && row->level <= heroes().getHerosMaxLv() && entered.insert(feature).second;
    }
    void enterWhatHasOpened() {
        for (auto& entrance : entrances) {
            if (!isNew(entrance.feature)) continue;
            visit(entrance.door, entrance.tab);
            if (!entrance.button.empty()) act(entrance.button);
            EXPECT_TRUE(dialogs().isShow(entrance.screen)) << entrance.name;
            picture(entrance.name);
        }
        // These four take more than opening a door, so they have steps of their own instead of a
        // row in the table.
        if (isNew(Feature::chat)) sayHello();
        if (isNew(Feature::nightmare)) lookAtANightmare();
        if (isNew(Feature::ladder)) joinTheLadder();
        if (isNew(Feature::dungeon)) clearTheFirstDungeon();
    }
    void sayHello() {
        goHome();
        act("mini,btn_maxButton");
        type("panel,txt_input", "大家好！");
        press(SDLK_RETURN);
        letThingsSettle();
        // The server's count proves that the message arrived; the text in the panel could be the
        // client's alone.
        EXPECT_EQ(account().deeds.ever(sandbox::Deed::chat), 1);
        picture("chat");
        act("panel,closeButton");
    }
    void lookAtANightmare() {
        constexpr int firstBoss = 3;
        goHome();
        chooseStage(firstBoss);
        act("view_reward,btn_modle");
        picture("nightmare");
        goHome();
    }
    void joinTheLadder() {
        visit("effcet_pvp_house");
        picture("registration");
        type("txt_input", "小船长");
        act("btn_ok");
        ASSERT_TRUE(dialogs().isShow(Screen::ladder));
        picture("ladder");
        // Taken before the fight. A newcomer stands in the last row, so the row at length - 2 is
        // the rival right above him, and a win has to raise him by exactly one place.
        const int last = sandbox::placeOf(*server, account().id);
        tap(fmt::format("list_ladder,{},btn_pk", control<List>("list_ladder").length() - 2));
        EXPECT_TRUE(fightItOut());
        picture("climbed");
        EXPECT_EQ(text("standing,txt_rank"), std::to_string(last - 1));
    }
    void clearTheFirstDungeon() {
        constexpr int firstDungeon = 1001;
        goHome();
        // This battle does not go through fightAt, which would look after the stamina, so it is
        // filled here.
        restForAnHour();
        chooseStage(firstDungeon);
        picture("dungeon");
        tap("view_reward,btn_battle");
        EXPECT_TRUE(fightItOut());
        goHome();
    }

    // ---- growing stronger ----

    void recruit() {
        auto before = heroes().hash.size();
        visit(tavern);
        act("extractView,hero_0,buyHero");
        picture("recruited");
        EXPECT_EQ(heroes().hash.size(), before + 1);
    }
    void hire(int offer) {
        // Comes before the tavern is visited, because buying a place leads to the hall.
        makeRoomForAHero();
        auto before = heroes().hash.size();
        visit(tavern, 1);
        act(fmt::format("engageView,list_mercenary,{}", offer));
        act("engageView,btn_diamond");
        picture("hired");
        EXPECT_EQ(heroes().hash.size(), before + 1);
    }
    void equipEverybody() {
        visit(hall);
        for (int place = 0; place < int(heroes().hash.size()); ++place) {
            // One button equips the chosen hero from the bag, so each one has to be picked in
            // turn.
            act(fmt::format("heroListPanle,list_hero,{}", place));
            act("equimentView,btn_atuo");
        }
        picture("equipped");
    }
    void shareOutThePotions() {
        constexpr int smallPotion = 201, kindsOfPotion = 2;
        visit(hall, 3);
        for (int kind = 0; kind < kindsOfPotion; ++kind) {
            // The remainder deals the potions out in turn: five among four heroes go to places 1,
            // 0, 3, 2, 1. The number is read once, and the server must have none left afterwards.
            for (int left = account().have(smallPotion + kind); left > 0; --left) {
                act(fmt::format("heroListPanle,list_hero,{}", left % int(heroes().hash.size())));
                act(fmt::format("equimentView,list_exp,{},icon", kind));
            }
            EXPECT_EQ(account().have(smallPotion + kind), 0);
        }
        picture("potions-drunk");
    }
    void strengthenTheWeapons() {
        constexpr int stonesAnAttempt = 3;
        visit(smithy, 2);
        for (int place = 0; place < int(heroes().hash.size()); ++place) {
            act(fmt::format("heroList,list_hero,{}", place));
            // Takes the first stone in the list again and again, up to three. When the list runs
            // empty the attempt is made with fewer.
            for (int stone = 0; stone < stonesAnAttempt && find("list_bag,0"); ++stone)
                act("list_bag,0");
            act("btn_click");
        }
        picture("strengthened");
    }
    void advanceTheBest() {
        auto best = heroes().byPower().front();
        const int quality = best->quality;
        visit(hall, 2);
        // The strongest hero is expected in the first row; the check on his quality would fail if
        // the hall listed them otherwise.
        act("heroListPanle,list_hero,0");
        act("advanceView,advanceBtn");
        act("btn_ok");
        picture("advanced");
        EXPECT_EQ(best->quality, quality + 1);
    }
    void drawAndSetAnOrb() {
        visit(orbTower);
        act("obtainView,rung1,btn_draw");
        // The smithy is opened after the draw, so that the new orb is there to be set.
        visit(smithy, 3);
        act("list_bag,0");
        act("btn_ok");
        picture("orb-set");
        EXPECT_EQ(account().deeds.ever(sandbox::Deed::embed), 1);
    }
    void growStronger() {
        // The whole team is measured, as no single step is sure to help each hero.
        int before = heroes().getPower();
        equipEverybody();
        shareOutThePotions();
        strengthenTheWeapons();
        EXPECT_GT(heroes().getPower(), before);
    }

    // ---- room ----

    void turnThePage() {
        // To the left, which brings the next page; the wait lets it come to rest before a cell is
        // touched.
        drag("well", -300, 0);
        wait(0.8);
    }
    void makeRoomInTheBag() {
        constexpr int roomEnough = 3;
        // The tabs stand in the order of these types, so the number must go up for each type, also
        // when it has room.
        for (int tab = 0; int type : {BagTab::equipment, BagTab::props, BagTab::materials}) {
            auto bag = BagContents::of(type);
            const int open = bag.openGrid();
            // Fewer than three free cells count as too few for what the next battle or reward may
            // bring.
            if (open - int(bag.items.size()) < roomEnough) {
                visit("icon,btn_bag", tab);
                // Cells count from zero, so the number of open ones is also the index of the first
                // closed one. If a page had 20 cells and 25 were open, it would be cell 5 of the
                // second page.
                if (open >= Bags::cellsAPage) turnThePage();
                act(fmt::format("page,{}", open % Bags::cellsAPage));
                act("btn_ok");
                // One purchase opens a whole row.
                EXPECT_EQ(account().slots(type), open + Bags::cellsARow);
            }
            ++tab;
        }
    }
    void makeRoomForAHero() {
        if (int(heroes().hash.size()) < player().hero_gridCount) return;
        visit(hall);
        // With ten places open the heroes fill 0 to 9, and place 10 is the first that is still for
        // sale.
        act(fmt::format("heroListPanle,list_hero,{}", player().hero_gridCount));
        act("btn_ok");
        EXPECT_FALSE(account().noPlace());
    }

    // ---- rewards ----

    void claimTasks() {
        visit("icon,btn_strategy");
        picture("tasks");
        for (auto& task : instance<TaskDataMgr>().hash.values()) {
            if (task->state != RewardState::claimable) continue;
            pickTask(task->TaskId);
            claimBy(control("taskButton"), task->TaskName);
        }
    }
    void pickTask(int id) {
        auto& tree = control<Tree>("tree");
        // How far the cell lies below the middle of the visible part; negative when it lies above.
        auto fromMiddle = [&] { return tree.cell(id)->y() - tree.verticalPosition() - tree.height() / 2; };
        for (int drags = 0; drags < 10 && !tree.bounds().holds(middleOf(*tree.cell(id))); ++drags) {
            // Half the distance in the opposite direction, because the content follows the finger:
            // a cell 200 below the middle asks for -100, and one 500 below is cut from -250 to
            // -150. The list glides on by itself, so the full distance could overshoot.
            drag("tree", 0, std::clamp(-fromMiddle() / 2, -150.0, 150.0));
            // The position is good for the next decision only when the gliding is over.
            wait(2);
        }
        application().stage()->tap(*tree.cell(id));
        wait(0.1);
    }
    static Point middleOf(const DisplayObject& object) {
        Box box = object.bounds();
        return {box.x + box.w / 2, box.y + box.h / 2};
    }
    void claimBy(const DisplayObject& button, std::string_view what) {
        application().stage()->tap(button);
        // Any button that is tapped here must pay something; going on without an award could keep
        // the loops below running for ever.
        if (takeAward() == Texts{"no award"}) giveUp(fmt::format("{} gives nothing", what));
        letThingsSettle();
    }
    void claimAchievements() {
        const std::string first = "section,overall,taskList,0";
        visit("icon,btn_reward");
        picture("achievements");
        // A claimed achievement makes way for the next, so the first row is asked until it has
        // nothing more to receive.
        while (shows(first + ",plate,okReceive"))
            claimBy(control(first), "an achievement");
    }
    void claimMail() {
        visit("icon,btn_mail");
        // The number is fixed at the start, and the first row is taken each time: the loop counts
        // on an emptied mail giving up its place.
        for (int left = control<List>("list_mail").length(); left > 0; --left) {
            act("list_mail,0");
            act("btn_get");
        }
    }
    void claimStageGifts() {
        goHome();
        enterMapOf(player().tollgateID);
        auto& icon = *QorGiftTollgateComponent::getTollageteICON();
        picture("map");
        application().stage()->tap(*icon.btn_giftButton);
        letThingsSettle();
        // The mark stays on the icon as long as another gift waits.
        while (icon.mc_markImage->visible)
            claimBy(*QorGiftTollgateComponent::shown()->btn_get_giftButton, "the gift of a stage");
        application().stage()->tap(*icon.btn_giftButton);
        letThingsSettle();
    }
    void spendTheLuckyStars() {
        while (player().star > 0) {
            // Repeated before each turn of the wheel, since the prize before may have taken the
            // last free place.
            makeRoomInTheBag();
            makeRoomForAHero();
            visit("icon,btn_welfare");
            act("btn_lucky");
            claimBy(control("btn_Start"), "the wheel");
        }
    }
    void claimWhatIsEarned() {
        // Room comes first: goods and heroes among the rewards need a place to go to.
        makeRoomInTheBag();
        makeRoomForAHero();
        claimStageGifts();
        claimMail();
        claimAchievements();
        claimTasks();
        goHome();
        picture("all-claimed");
        EXPECT_FALSE(hasAlertMark("icon,btn_mail"));
    }

    // ---- what the screens say, beside the server ----

    void expectTheServersMoney() {
        goHome();
        EXPECT_EQ(text("icon,view_title,txt_money"), amountText(account().have(sandbox::coins)));
        EXPECT_EQ(text("icon,view_title,txt_diamond"), amountText(account().have(sandbox::diamonds)));
        EXPECT_EQ(text("icon,view_title,txt_tired"), fmt::format("{} / 100", account().have(sandbox::stamina)));
        EXPECT_EQ(text("icon,view_title,txt_ability"), amountText(account().power()));
    }
    void expectTheServersGoods() {
        std::map<int, std::string> kept, shown;  // the label of each stack, by its id
        for (auto& piece : account().equip) {
            int level = piece["level"];
            // Worn pieces are not in the bag. A level of 3 gives the label + 3, and level 0 an
            // empty one, as the cell shows no number then.
            if (piece["equip"] == 0) kept[piece["id"]] = level > 0 ? fmt::format("+ {}", level) : "";
        }
        for (auto& stack : account().props) {
            // Orbs are labelled with their level and other goods with their number, as in Lv 2 or
            // x 5.
            bool isOrb = Goods::goods().getValue(stack["type"].get<int>())->isOrb();
            kept[stack["id"]] = fmt::format("{} {}", isOrb ? "Lv" : "x", stack[isOrb ? "level" : "pile"].get<int>());
        }
        visit("icon,btn_bag");
        for (int tab : {0, 1, 2}) {
            chooseTab(tab);
            picture("bag");
            // Two pages are read for each tab. The labels are kept by id, so a cell that is read
            // twice does not count twice.
            readThePage(shown);
            turnThePage();
            readThePage(shown);
        }
        EXPECT_EQ(shown, kept);
    }
    void readThePage(std::map<int, std::string>& labels) const {
        for (int cell = 0; cell < Bags::cellsAPage; ++cell) {
            auto& grid = control<PackGrid>(fmt::format("page,{}", cell));
            auto& count = grid.picture->_textFontNumber;
            if (grid.data()) labels[grid.data()->id] = count ? count->text() : "";
        }
    }
    void expectTheServersHeroes() {
        // The hall may list the heroes in another order than the server. Unlike a set, this also
        // notices when one of two equal heroes is missing.
        std::multiset<std::string> kept, shown;
        for (auto& hero : account().heroes) {
            auto name = sandbox::findRow("hero", {{"type", hero["type"]}}).text("name");
            kept.insert(fmt::format("{} Lv.{} {}", name, hero["level"].get<int>(), account().power(hero)));
        }
        visit(hall);
        for (int place = 0; place < int(heroes().hash.size()); ++place) {
            act(fmt::format("heroListPanle,list_hero,{}", place));
            shown.insert(fmt::format("{} {} {}", text("heroStage,txt_heroName"), text("textLv"), text("txt_power")));
        }
        EXPECT_EQ(shown, kept);
    }
    void expectWhatTheServerHolds() {
        expectTheServersGoods();
        expectTheServersHeroes();
        expectTheServersMoney();
    }

    double secondsAway = 0;  // while the client did not run, or lay idle
    // Belongs to the test and not to the client, so features seen on the first day are not entered
    // again on the second.
    std::set<Feature> entered;
};

TEST_F(LongGameTour, twoChaptersInTwoDays) {
    sitDownToPlay();
    ASSERT_TRUE(followGuide());
    letThingsSettle();
    picture("on-his-own");
    enterWhatHasOpened();

    // The first chapter is easy for one who fills his formation.
    ASSERT_TRUE(playUpTo(5));
    recruit();
    ASSERT_TRUE(playUpTo(10));
    claimWhatIsEarned();
    hire(1);
    ASSERT_TRUE(playUpTo(20));
    hire(2);
    ASSERT_TRUE(playUpTo(endOfChapterOne));
    claimWhatIsEarned();
    expectWhatTheServerHolds();

    // A copy, not a reference: the server it comes from is replaced in the morning.
    const sandbox::Player evening = account();
    quitForTheNight();
    sitDownToPlay();
    ASSERT_TRUE(waitForDialog(Screen::signIn));
    letThingsSettle();
    picture("next-day");
    EXPECT_EQ(account().heroes, evening.heroes);
    EXPECT_EQ(account().equip, evening.equip);
    EXPECT_EQ(account().props, evening.props);
    EXPECT_EQ(player().coin, evening.have(sandbox::coins));
    EXPECT_EQ(player().tollgateID, endOfChapterOne + 1);
    // Had he gone to bed with full stamina, the 100 of the next morning would prove nothing.
    EXPECT_LT(evening.have(sandbox::stamina), 100);
    EXPECT_EQ(player().tired, 100);
    EXPECT_GT(account().honor, evening.honor) << "the ladder has paid";
    tap("btn_day2");
    EXPECT_EQ(takeAward(), Texts{"钻石 x 20"});
    goHome();
    picture("morning");

    // The second is not, until he looks after his heroes.
    EXPECT_FALSE(playUpTo(endOfChapterTwo));
    claimWhatIsEarned();
    advanceTheBest();
    hire(4);
    growStronger();
    drawAndSetAnOrb();
    // Each defeat is answered by another round of strengthening, four at most. If that does not
    // suffice, the check on the stage below fails.
    for (int tries = 0; tries < 4 && !playUpTo(endOfChapterTwo); ++tries)
        growStronger();
    EXPECT_EQ(player().tollgateID, endOfChapterTwo + 1);

    // The wheel finishes a task, and that task gives a star for the wheel.
    for (int round = 0; round < 2; ++round) {
        claimWhatIsEarned();
        spendTheLuckyStars();
    }
    claimWhatIsEarned();
    expectWhatTheServerHolds();
    picture("the-end");
    EXPECT_FALSE(hasAlertMark("icon,btn_welfare"));
    // The feature marks are kept on the server, so this holds each entry of the table against what
    // was really opened during the two days.
    for (auto& feature : DisparkData::hash().values())
        EXPECT_EQ(account().features[feature->id], featureUsed) << "It still calls itself new: " << feature->tips;
}

}  // namespace
