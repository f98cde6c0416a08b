/*
 * Plays the world map and the dungeon map: choosing stages, switching to the hard mode, fighting,
 * and claiming the gift for passed stages. The progress, stars and goods of the account are set
 * first and signInAt then signs in, since the game takes them over at that moment. From there the
 * steps of MapSteps drag, tap and open the panel, and the checks read the panel, the map's
 * position and the battles sent to the server. A tap on bare ground closes the panel between two
 * choices.
 */
#include "engine/display/Painter.h"
#include "game/features/map/NighteMareView.h"
#include "game/features/map/QorGiftTollgateComponent.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/MapSteps.h"

namespace {

constexpr int lastStage = 264, firstDungeon = 1001, lastDungeon = 1013;

class MapTour : public MapSteps {
protected:
    // The stage given is the next one to be fought, so those before it count as passed. Stars and
    // goods must be set before this call, because it signs in.
    void signInAt(int nextStage, int width = 960, int height = 640) {
        account().base["tollgateid"] = nextStage;
        enterAdvanced(width, height);
    }
    static std::string nameOf(int stage) { return MainLineData::getPoint(stage)->pointName; }
    std::string mode() const { return text("view_reward,txt_des2"); }
    void switchMode() {
        tap("view_reward,btn_modle");
        wait(0.2);
    }
    void touch(const DisplayObject& control) {
        tap(control);
        wait(0.1);
    }
    // The stage of the latest battle sent, or 0 if there was none. Earlier battles do not disturb
    // the check.
    int foughtStage() const {
        auto battles = sent("CBattle");
        return battles.empty() ? 0 : battles.back()["currentCheckPoint"].get<int>();
    }

    // On the nearest bare ground of the stage's own page.
    void tapBeside(int stage) {
        // The stage must be within reach of the map, as a null would be dereferenced here. The
        // search may drag the map first.
        auto& button = *showStage(stage);
        auto box = button.bounds();
        // The reach is counted in button sizes from the middle of the button. For one that is 100
        // wide and starts at 200, a reach of 0.6 to the right gives 200 + 110 = 310, just past its
        // edge at 300. The nearest points are tried first.
        for (double reach : {0.6, 1.2, 1.8}) {
            for (Point way : {Point{1, 0}, {-1, 0}, {0, -1}, {0, 1}, {-1, -1}, {1, 1}}) {
                Point at{box.x + box.w * (0.5 + way.x * reach), box.y + box.h * (0.5 + way.y * reach)};
                // The ground is the first child of the button's parent. A point where something
                // else would take the tap, such as a neighbouring stage, is passed over.
                if (application().stage()->hit(at) != &button.parent()->at(0)) continue;
                tap(at);
                return wait(0.35);
            }
        }
        ADD_FAILURE() << "No ground takes a tap beside stage " << stage;
    }
    // Chooses the stage, compares the panel's title with the tables, and closes the panel again so
    // that the next stage starts from the same state.
    void expectAnswerOf(int stage) {
        SCOPED_TRACE(stage);
        chooseStage(stage);
        EXPECT_EQ(text("view_title,text"), nameOf(stage));
        auto& mark = dynamic_cast<Button&>(*showStage(stage));
        EXPECT_EQ(mark.skin().texture()->width(), mark.width()) << "the tables and the page differ about its kind";
        tapBeside(stage);
        EXPECT_FALSE(map().view_reward->visible);
    }
    // The sea lies beneath the list of pages, and is seen only at the eastern end of the world.
    static bool seaShowsAtTheRightEdge() {
        // The pixels are read from the painter, so the current state must be painted first.
        application().paint();
        auto pixels = application().painter().pixels();
        size_t pixelsARow = size_t(constants().FullScreenWidth);
        // A pixel takes four bytes, and end stands just behind a row. With 1280 pixels a row has
        // 5120 bytes, and the first look is at byte 5116, the last pixel of the top row.
        for (size_t end = pixelsARow * 4; end <= pixels.size(); end += pixelsARow * 4) {
            auto* last = &pixels[end - 4];
            if (unsigned(last[0] << 16 | last[1] << 8 | last[2]) == NewMainWorld::seaColour) return true;
        }
        return false;
    }
    bool arrowIsOver(int stage) {
        auto& mark = *showStage(stage);
        // Pages are counted from 1 in the tables but from 0 in the list. The arrow must stand
        // exactly over the middle of the mark's upper edge.
        auto* arrow = find(fmt::format("list_map,{},arrow", MainLineData::getPageById(stage) - 1));
        return arrow && arrow->x() == mark.x() + mark.width() / 2 && arrow->y() == mark.y();
    }
};

TEST_F(MapTour, showsEveryPage) {
    // Division and remainder run from left to right, so stages 3, 6, 9, 12 and 15 get 3, 2, 2, 1
    // and 3 stars, and then the row repeats. That puts the three ratings on the pictures.
    for (int stage = 3; stage < lastStage; stage += 3)
        account().stars[stage] = 3 - stage / 3 % 5 / 2;
    signInAt(lastStage);
    // The stage given here just selects the world map. The page it opens on follows from the next
    // stage, 264.
    enterMapOf(1);
    auto& list = *map().list_map;
    EXPECT_EQ(list.horizontalPosition(), list.maxHorizontalPosition()) << "the last chapter opens at the end of the world";
    for (int page = 0; page < 12; ++page) {
        list.setHorizontalPosition(Constants::standardWidth * page);
        wait(0.1);
        picture(fmt::format("chapter-{}", page + 1));
    }
    // The left edge of the screen now cuts the third page in the middle.
    list.setHorizontalPosition(2.5 * Constants::standardWidth);
    wait(0.1);
    picture("between-chapters");
    tap("btn_return");
    enterMapOf(firstDungeon);
    picture("dungeons-west");
    dragAndHold(-900);
    picture("dungeons-east");
}

// The screen is wider than a page, so that a neighbour is always in view and could take the taps.
TEST_F(MapTour, everyStageAnswersForItself) {
    signInAt(lastStage, 1280, 720);
    enterMapOf(1);
    showStage(1);
    EXPECT_FALSE(seaShowsAtTheRightEdge());
    for (int stage = 1; stage <= lastStage; ++stage) {
        player().tollgateID = stage;  // instead of its battle: a plain stage can be chosen only while it is the next one
        // The progress was changed behind the map's back, so the pages have to be filled again
        // before the stage can be chosen.
        map().list_map->refreshAll();
        wait(0.03);
        ASSERT_NO_FATAL_FAILURE(expectAnswerOf(stage));
    }
    // Back in the city, chooseStage finds its way to the dungeon map by itself.
    tap("btn_return");
    for (int stage = firstDungeon; stage <= lastDungeon; ++stage)
        ASSERT_NO_FATAL_FAILURE(expectAnswerOf(stage));
}

TEST_F(MapTour, leadsIntoABattleAndBackToItsPlace) {
    signInAt(31, 1024, 768);
    enterMapOf(31);
    EXPECT_TRUE(arrowIsOver(31));
    // Stage 29 is passed and plain, and 32 comes after the next one. Both are refused with a tip,
    // and the second tip names stage 31, which has to be won first.
    tapStage(29);
    EXPECT_EQ(shownTip(), Langue::getLangue("onPass"));
    tapStage(32);
    EXPECT_EQ(shownTip(), Langue::getLangue("onOpen") + nameOf(31));
    EXPECT_FALSE(map().view_reward->visible);
    dragAndHold(-800);
    // The map stops where the right edge of the screen meets the end of the second page. With a
    // view 860 wide that is 1920 - 860 = 1060.
    EXPECT_EQ(map().list_map->horizontalPosition(), 2 * 960 - constants().virtualWidth) << "the next chapter stays out of view";
    wait(2);
    picture("narrow");

    chooseStage(30);
    dragAndHold(30);
    EXPECT_FALSE(map().view_reward->visible) << "dragging puts the panel away";
    chooseStage(31);
    picture("narrow-panel");
    tap("view_reward,list_reward,0");
    EXPECT_TRUE(dialogs().isShow(Screen::itemInfo));
    EXPECT_TRUE(find("view_forge") || find("view_drop")) << "where else it is to be had";
    wait(0.5);
    picture("reward");
    dialogs().closeAllDialog();
    // Both are noted right before the battle, since choosing the stage may itself have moved the
    // map.
    double place = map().list_map->horizontalPosition();
    int stamina = player().tired;
    tap("view_reward,btn_battle");
    ASSERT_TRUE(fight());
    ASSERT_TRUE(waitForScene(Screen::worldMap));
    wait(0.1);
    EXPECT_NEAR(map().list_map->horizontalPosition(), place, 1);
    EXPECT_TRUE(arrowIsOver(32));
    EXPECT_EQ(text("txt_power"), fmt::format("{} / 100", stamina - TollgateData::hash().getValue(31)->tired));

    // After a new sign-in the map opens on the next stage again.
    dragAndHold(800);
    double leftAt = map().list_map->horizontalPosition();
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    signIn(true);
    enterMapOf(32);
    double screen = constants().virtualWidth;
    // Stage 32 lies on the second page, which starts at 960. With a view 860 wide the page is
    // centred at 1010 and ends at 1060, so the smaller value, 1010, is expected.
    double centred = 960 + (960 - screen) / 2, atItsEnd = 2 * 960 - screen;
    ASSERT_LT(leftAt, atItsEnd - 500);
    EXPECT_NEAR(map().list_map->horizontalPosition(), std::min(centred, atItsEnd), 1);
}

TEST_F(MapTour, admitsToANightmareWithThreeStarsAndTheKey) {
    constexpr int twoStars = 27, threeStars = 30, bigBoss = 33, next = 37, key = 211;
    account().stars = {{twoStars, 2}, {threeStars, 3}, {bigBoss, 3}};
    // Takes away as many keys as the account has, so that the big boss is refused for the key and
    // not for its stars.
    account().take(key, account().have(key));
    signInAt(next, 2340, 1080);
    chooseStage(next);
    switchMode();
    EXPECT_EQ(shownTip(), Langue::getLangue("no_nightmare"));
    tapBeside(next);

    // Two stars are enough to switch the mode but not to fight. The refusal comes from the game
    // itself, before a request is sent.
    chooseStage(twoStars);
    switchMode();
    EXPECT_EQ(mode(), "噩梦");
    tap("view_reward,btn_battle");
    EXPECT_EQ(shownTip(), Langue::getLangue("no_star_nightmare"));
    EXPECT_EQ(requests("CFbNightmare"), 0);
    chooseStage(next);
    EXPECT_EQ(mode(), "普通") << "a stage without a nightmare ends the mode";

    chooseStage(bigBoss);
    // Choosing the stage without a nightmare ended the mode, so it has to be switched on again.
    switchMode();
    wait(2);
    picture("wide-nightmare");
    tap("view_reward,btn_battle");
    ASSERT_TRUE(waitForDialog(Screen::dropPlaces));
    wait(0.5);
    picture("wide-drop-places");
    EXPECT_EQ(text("list_reward,0,txt_count"), "0");
    // The name of the control holds the number of the stage that drops the key, so the test
    // follows whatever place is offered.
    int dropsAt = std::stoi(find("txt_drop0")->name);
    EXPECT_EQ(text("txt_drop0"), nameOf(dropsAt));
    tap("txt_drop0");
    ASSERT_TRUE(fight());
    EXPECT_EQ(foughtStage(), dropsAt);
    // The place may have been a dungeon. From its map stage 30 cannot be reached, so the way leads
    // through the city.
    if (scenes().isScene(Screen::dungeonMap)) tap("btn_return");

    chooseStage(threeStars);
    switchMode();
    tap("view_reward,btn_battle");
    fight();
    // The nightmare is a stage with a number of its own, and that number must be sent instead of
    // 30.
    EXPECT_EQ(foughtStage(), TollgateData::hash().getValue(threeStars)->nightmare);
}

TEST_F(MapTour, givesEachGiftOnceAndTellsWhatIsShort) {
    account().base["tollgateprize"] = 1;
    // Leaves 2 points of stamina, too few for the battle tried below.
    account().take(sandbox::stamina, account().have(sandbox::stamina) - 2);
    signInAt(11, 1024, 768);
    chooseStage(11);
    EXPECT_FALSE(QorGiftTollgateComponent::getTollageteICON()) << "it makes room for the panel";
    tap("view_reward,btn_battle");
    ASSERT_TRUE(dialogs().isShow(Screen::confirm)) << "stamina is short";
    wait(0.5);
    tap("btn_close");
    wait(0.5);
    // Closing the panel brings the gift's icon back, which the next line needs.
    tapBeside(11);

    auto& icon = *QorGiftTollgateComponent::getTollageteICON();
    EXPECT_TRUE(icon.mc_markImage->visible);
    touch(*icon.btn_giftButton);
    auto& box = *QorGiftTollgateComponent::shown();
    EXPECT_EQ(box.txt_tolltage_num->text(), "9/9") << "after the tenth stage";
    picture("narrow-gift");
    // The first refusal comes as a pushed message with a button to confirm, the second as a reply
    // with a code and a tip. After either the same box must still take a claim.
    server->answerWith(CGet_tollgatePrize::CMD,
                       [](auto& now) { now.push("SMsgCode", sandbox::messageCode(sandbox::Notice::serverBusy)); });
    touch(*box.btn_get_giftButton);
    tap("okButton");
    wait(0.6);
    constexpr int bagIsFull = 3;
    server->answerWith(CGet_tollgatePrize::CMD, [](sandbox::Exchange& now) { now.reply({{"code", int(bagIsFull)}}); });
    touch(*box.btn_get_giftButton);
    EXPECT_EQ(shownTip(), Langue::getLangue("packFulls"));
    EXPECT_TRUE(dialogs().isEmpty());
    server->answerWith(CGet_tollgatePrize::CMD, {});
    auto mark = box.img_mc_icon->bounds();  // it looks like a button, so it must work like one
    Point onTheMark{mark.x + mark.w / 2, mark.y + mark.h * 0.9};
    tap(onTheMark);
    application().stage()->tap(onTheMark);
    // Ten stages are passed. The first gift asks for nine and shows no more than 9/9, and once it
    // is claimed the next one counts 10 of 18.
    ASSERT_TRUE(waitFor([&] { return box.txt_tolltage_num->text() == "10/18"; }));
    wait(0.4);
    picture("narrow-gift-claimed");
    ASSERT_TRUE(waitFor([] { return dialogs().isEmpty(); }));
    touch(*box.btn_get_giftButton);
    EXPECT_EQ(requests("CGet_tollgatePrize"), 3) << "two that were refused, and one for three taps";
    // The account signed in with 2 points, so the 20 more must show on the map right after the
    // claim.
    EXPECT_EQ(text("txt_power"), "22 / 100");
    // The button opens and closes the box in turn: this touch closes it, and the one for the guide
    // below opens it again.
    touch(*icon.btn_giftButton);
    EXPECT_FALSE(QorGiftTollgateComponent::shown());
    EXPECT_FALSE(icon.mc_markImage->visible);

    // The guide finds its way by these names.
    EXPECT_EQ(map().getGuideDisplay("第一关入口,2"), find("list_map,0,tag_3"));
    touch(*map().getGuideDisplay("关卡礼包"));
    EXPECT_EQ(map().getGuideDisplay("领取按钮"), QorGiftTollgateComponent::shown()->btn_get_giftButton.get());
    // Leaving for the city must take the open box along.
    map().executeGuideFun("主城界面");
    EXPECT_TRUE(scenes().isScene(Screen::city));
    EXPECT_FALSE(QorGiftTollgateComponent::shown());

    player().buy_goods = TollgateData::hash().getValue(9)->nightmare;  // as the end of a battle leaves it
    enterMapOf(11);
    ASSERT_TRUE(waitForDialog(Screen::dropPlaces));
    wait(0.5);
    picture("narrow-drop-places");
    // This place lies beyond stage 11, so the tip names 11 as the one to win first.
    tap("txt_drop3");
    EXPECT_EQ(shownTip(), Langue::getLangue("onOpen") + nameOf(11)) << "that place is not reached yet";
}

TEST_F(MapTour, hasDungeonsInTwoModes) {
    // With stage 60 next, dungeon 1005 is still closed, 1004 is open in its plain mode, and 1002
    // is open in both.
    signInAt(60, 2340, 1080);
    enterMapOf(firstDungeon);
    tapStage(1005);
    EXPECT_TRUE(shownTip().starts_with(Langue::getLangue("onOpen")));
    // The next refusal begins with the same words, so the old tip must be gone or it could pass
    // for the new one.
    wait(2.5);
    chooseStage(1004);
    switchMode();
    EXPECT_TRUE(shownTip().starts_with(Langue::getLangue("onOpen")));
    EXPECT_EQ(mode(), "普通") << "its hard mode opens later";
    wait(2.5);
    chooseStage(1002);
    picture("wide-dungeon");
    switchMode();
    chooseStage(firstDungeon);
    EXPECT_EQ(mode(), "困难") << "the mode stays from stage to stage";
    picture("wide-dungeon-hard");

    dragAndHold(-100);
    // The small drag makes this a place the map would not simply open at. The dungeon is still in
    // view there, so choosing it moves nothing.
    double place = map().list_map->horizontalPosition();
    chooseStage(firstDungeon);
    tap("view_reward,btn_battle");
    fight();
    EXPECT_EQ(foughtStage(), TollgateData::hash().getValue(firstDungeon)->nightmare);
    ASSERT_TRUE(waitForScene(Screen::dungeonMap));
    wait(0.1);
    EXPECT_NEAR(map().list_map->horizontalPosition(), place, 1);
    // The gift belongs to the world map and must not appear over the dungeons.
    EXPECT_FALSE(QorGiftTollgateComponent::getTollageteICON());
}

}  // namespace
