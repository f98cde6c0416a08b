/*
 * Plays the formation screen by touch and compares three views of one formation: what the grid
 * shows, what the confirm request carries and what the player's data keeps. All three become maps
 * from cell to hero id, so they can be compared directly. Most checks enter a stage, make a
 * gesture, let the screen settle and then read these maps. Confirming is usually refused by the
 * test server, which puts the screen back and lets one test try many gestures from the same start.
 */
#include "game/features/formation/EmBattleDlg.h"
#include "game/framework/Guide.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

namespace {

using Seats = std::map<int, int>;  // the hero's id by his cell

constexpr int plainStage = 40, stageWithHelpers = 18, dungeonStage = 1001;  // the helpers stand on cells 4 and 7

class FormationTour : public Tour {
protected:
    static HeroDataMgr& roster() { return instance<HeroDataMgr>(); }
    static Ref<EmBattleDlg> screen() { return dialogs().getDlg<EmBattleDlg>(); }
    // Cells count from 0 here while the controls count from 1, so cell 4 is the control pos5.
    static std::string cell(int index) { return fmt::format("field,pos{}", index + 1); }
    static std::string ground(int index) { return cell(index) + ",empty_ico"; }
    // A card is found by its hero's rank in power, not by his id, so the path has to be built anew
    // once the ranking may have changed.
    static std::string card(int id) {
        return fmt::format("list_hero,list_hero,{}", roster().indexByPower(roster().hash.getValue(id)));
    }

    void enter(int stage) {
        GameMessage::gotoTollgateData(stage, scenes().sceneClass);
        ASSERT_TRUE(waitForDialog(Screen::formation));
        settle();
    }
    // The short wait gives a request time to bring up the loader. Without it the check could pass
    // before the loader has appeared.
    void settle() {
        wait(0.1);
        EXPECT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    void tapAndSettle(const std::string& path) {
        tap(path);
        settle();
    }
    void carry(const std::string& from, const std::string& to) {
        auto start = find(from)->bounds();
        auto end = find(to)->bounds();
        double scale = constants().scale;
        // Bounds are in scaled stage units, while the drag takes unscaled ones. Centres 300 apart
        // at a scale of 1.5 need a drag of 200.
        drag(from, (end.x + end.w / 2 - start.x - start.w / 2) / scale, (end.y + end.h / 2 - start.y - start.h / 2) / scale);
        settle();
    }
    void tapBackground() {
        auto stage = application().stage();
        Point sky{constants().FullScreenWidth * 0.7, constants().FullScreenHeight * 0.2};
        stage->touch(Touch::began, sky);
        stage->touch(Touch::ended, sky);
        wait(0.4);
    }

    // An empty cell has no entry at all, while a helper has one with the id 0. The two must not be
    // mixed up when maps are compared.
    static Seats shown() {
        Seats seats;
        for (int index = 0; index < Val::SEAT_COUNT; ++index)
            if (auto unit = screen()->field->list_grid[size_t(index)]->data()) seats[index] = unit->id;
        return seats;
    }
    // The map is ordered by cell, so the result ascends and can be compared with a written list.
    static std::vector<int> takenCells() {
        std::vector<int> cells;
        for (auto [index, id] : shown())
            cells.push_back(index);
        return cells;
    }
    // Seats in the player's data use the server's numbering, and posS2C turns them into the cells
    // that shown() uses.
    static Seats kept() {
        Seats seats;
        for (auto& hero : roster().getOnBattleHero())
            seats[Val::posS2C(hero->seat)] = hero->id;
        return seats;
    }
    // Confirms against a server that refuses, so that the screen stays and goes back to where it began.
    Seats sent() {
        // Stays empty if the tap sends no formation, which the helpers' test relies on.
        Seats seats;
        server->answerWith(CEmbattle::CMD, [&](sandbox::Exchange& now) {
            for (auto& place : now.in.at("heroes"))
                seats[Val::posS2C(place["position"].get<int>())] = place["id"].get<int>();
            now.reply({{"status", 1}});
        });
        tapAndSettle("view_Fighting,btn_battle");
        // The handler refers to the local map above, so it has to be taken off before the method
        // returns.
        server->answerWith(CEmbattle::CMD, {});
        return seats;
    }
};

TEST_F(FormationTour, everyGestureSendsTheFormationThatIsShown) {
    server->player("advanced")->addHero(30009, 0, 2, 20);
    start();
    signIn(true);
    enter(plainStage);
    wait(1.8);
    picture("opened");
    const Seats before = shown();
    ASSERT_EQ(takenCells(), (std::vector{0, 1, 3, 4, 7}));
    // He is in no cell at the start, and since each round is reset he stays free for every gesture
    // that needs a newcomer.
    const int spare = roster().getFreeBattleHero().at(0)->id;

    struct Gesture {
        const char* name;
        std::function<void()> make;
        Seats changes;  // 0: the cell is empty now
    };
    auto dragOff = [&] { carry(cell(1) + ",body", "view_title"); };
    // The tap on a cell brings up the strip of cards, which has to be there before a card can be
    // dragged from it.
    auto fromStrip = [&](int to) {
        tap(ground(0));
        carry(card(spare), ground(to));
        tapBackground();
    };
    auto byTaps = [&](int to) {
        tap(ground(to));
        picture("strip");
        tapAndSettle(card(spare));
    };
    // Each entry lists only the cells that differ from the start. Cell 2 is empty but five heroes
    // already stand, so dragging a sixth there changes nothing.
    const Gesture gestures[] = {
        {"move", [&] { carry(ground(0), ground(8)); }, {{0, 0}, {8, before.at(0)}}},
        {"swap", [&] { carry(cell(1) + ",body", ground(3)); }, {{1, before.at(3)}, {3, before.at(1)}}},
        {"put back", [&] { drag(ground(4), 25, 0); }, {}},
        {"remove", dragOff, {{1, 0}}},
        {"replace by dragging", [&] { fromStrip(4); }, {{4, spare}}},
        {"a sixth is refused", [&] { fromStrip(2); }, {}},
        {"replace by taps", [&] { byTaps(7); }, {{7, spare}}},
        {"add by taps",
         [&] {
             dragOff();
             byTaps(5);
         },
         {{1, 0}, {5, spare}}},
    };
    for (auto& [name, make, changes] : gestures) {
        SCOPED_TRACE(name);
        Seats expected = changes;
        // Inserting does not overwrite keys that exist, so the changes win over the start. For
        // "move" this gives cell 0 the id 0 and cell 8 the hero; erasing the zeros leaves cells 1,
        // 3, 4, 7 and 8.
        expected.insert(before.begin(), before.end());
        std::erase_if(expected, [](auto& seat) { return seat.second == 0; });
        make();
        EXPECT_EQ(shown(), expected);
        EXPECT_EQ(text("view_Fighting,txt_count"), fmt::format("{} / 5", expected.size()));
        // The refusal also undoes the gesture, so the next one starts from the same formation
        // again.
        EXPECT_EQ(sent(), expected);
        EXPECT_EQ(shown(), before);
    }

    // The team stands in the third pattern's cells, but not yet with the toughest in front.
    for (std::vector pattern : {std::vector{1, 3, 4, 5, 7}, {0, 2, 3, 4, 5}, {0, 1, 3, 4, 7}, {3, 4, 5, 6, 8}}) {
        tapAndSettle("view_Fighting,btn_auto");
        ASSERT_EQ(takenCells(), pattern);
        auto hpOn = [](int index) { return roster().hash.getValue(shown().at(index))->hp; };
        // Health may stay equal but must not rise from a lower cell to a higher one.
        EXPECT_TRUE(std::ranges::is_sorted(pattern, std::greater(), hpOn));
    }
    tap("btn_close");
    EXPECT_EQ(kept(), before);
    EXPECT_TRUE(scenes().isScene(Screen::city));

    // Under the guide every step waits for its gesture, and what was accepted stays.
    int steps = 0;
    guide().isGuide = true;
    guide().onNext.add({&guide(), [&] { ++steps; }});
    enter(plainStage);
    // Opening the screen may already move the guide on, so counting starts only now.
    steps = 0;
    auto follow = [&](std::string_view target) {
        auto* control = screen()->getGuideDisplay(target);
        ASSERT_TRUE(control) << target;
        application().stage()->tap(*control);
        settle();
    };
    follow("自动布阵按钮");
    follow("自动布阵按钮");
    // Without the guide a second press went on to cells 0, 2, 3, 4 and 5. Here it stays with the
    // first pattern.
    EXPECT_EQ(takenCells(), (std::vector{1, 3, 4, 5, 7}));
    EXPECT_TRUE(screen()->getGuideDisplay("布阵,0-1"));
    drag(ground(1), 120, 0);  // let go beside the grid
    // The hero from cell 1 now stands on cell 0, although he was not let go on it.
    EXPECT_EQ(takenCells(), (std::vector{0, 3, 4, 5, 7}));
    follow("布阵,7-0");
    follow(fmt::format("英雄,{}-7", roster().indexByPower(roster().hash.getValue(spare))));
    const Seats taught = shown();
    EXPECT_EQ(taught.at(7), spare);
    // Five gestures came before. The two presses of the automatic button are not counted, which
    // leaves the drag, the tap on cell 7 and the hero's card.
    EXPECT_EQ(steps, 3) << "the guide hears the buttons by itself";
    follow("开始战斗按钮");
    EXPECT_TRUE(waitFor([] { return !screen(); }));
    EXPECT_EQ(kept(), taught);
    EXPECT_EQ(requests(CBattle::CMD), 1);
    // The listener refers to the local counter, so it must not outlive this test.
    guide().onNext.removeAll();
}

TEST_F(FormationTour, helpersKeepTheirCells) {
    start(1024, 768);
    signIn(true);
    const Seats before = kept();
    enter(stageWithHelpers);
    const Seats helpers{{4, 0}, {7, 0}};
    EXPECT_EQ(shown(), helpers);
    picture("helpers-alone");
    // With helpers alone there is nobody of the player's own to send, so the tap makes no request.
    EXPECT_EQ(sent(), Seats{});
    EXPECT_EQ(requests(CEmbattle::CMD), 0);

    carry(ground(4), ground(0));
    EXPECT_EQ(shown(), helpers);
    tapAndSettle("view_Fighting,btn_auto");
    // Helpers hold cells 4 and 7 of the pattern, so the player's own heroes fill 1, 3 and 5.
    EXPECT_EQ(takenCells(), (std::vector{1, 3, 4, 5, 7}));
    const Seats arranged = shown();
    // A hero cannot be dropped on a helper's cell either.
    carry(ground(1), ground(4));
    EXPECT_EQ(shown(), arranged);
    wait(2);
    picture("with-helpers");
    // Five cells are taken, but the two helpers are left out of the request.
    EXPECT_EQ(sent().size(), 3u);
    EXPECT_EQ(shown(), helpers);

    // Leaving by any other way than the close button must not leave the player without a formation either.
    dialogs().closeAllDialog();
    EXPECT_EQ(kept(), before);
}

TEST_F(FormationTour, tellsWhereMoreHeroesAndStaminaAreToBeHad) {
    start();
    signIn();
    player().tollgateID = 7;  // room for two, and he has one
    enter(1);
    // There is room for a second hero but none is free, so the tap on an empty cell brings a
    // message instead of the strip.
    tap(ground(8));
    ASSERT_TRUE(dialogs().isShow(Screen::message));
    EXPECT_EQ(text("contentTxt"), Langue::getLangue("hero_buy_tip"));
    wait(0.5);
    tap("okButton");
    wait(0.5);
    tap("btn_tired");
    wait(2.5);
    picture("stamina");
    EXPECT_TRUE(dialogs().isShow(Screen::confirm));
    EXPECT_TRUE(screen()->visible);
}

TEST_F(FormationTour, theDrawerOffersVideosAndRemembersBeingOpen) {
    start(2340, 1080);
    signIn(true);
    enter(plainStage);
    wait(1.5);
    EXPECT_EQ(requests(CVideoRank::CMD), 0);
    tap("view_rank,btn_menu");
    wait(0.5);
    picture("drawer");
    EXPECT_NE(text("view_rank,row0,txt_power"), "");
    tap("view_Fighting,btn_auto");
    wait(0.5);
    // Arranging automatically closes the drawer but does not forget that the player had it open,
    // as the later visit shows.
    EXPECT_FALSE(screen()->view_rank->isOpen);
    EXPECT_EQ(takenCells(), (std::vector{1, 3, 4, 5, 7}));
    picture("wide");
    tap("btn_close");

    enter(dungeonStage);
    EXPECT_FALSE(screen()->view_rank->visible);
    tap("btn_close");

    enter(plainStage);
    wait(0.5);
    EXPECT_TRUE(screen()->view_rank->isOpen);
    tapBackground();
    // A tap on the background is the player's own way of closing it, and that is stored.
    EXPECT_EQ(localData().get(LocalShareManager::MIREL_BATTLE).whole(1), 0);
    tap("view_rank,btn_menu");
    wait(0.5);
    // The drawer has been opened three times by now, twice on this screen, yet it has asked only
    // twice.
    EXPECT_EQ(requests(CVideoRank::CMD), 2);

    tap("view_rank,row0,btn_look");
    EXPECT_TRUE(waitFor([] { return !screen(); }));
    EXPECT_EQ(requests(CVideoInfo::CMD), 1);
}

}  // namespace
