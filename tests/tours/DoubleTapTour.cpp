/*
 * Taps one spot twice or more in quick succession and checks that the game acts as if it had been
 * tapped once, save where a second tap is plainly meant. A preparing method opens a screen and
 * returns a point on the stage; the test then touches that bare point, whatever lies there by
 * then, and looks at the requests sent, the windows open or the setting changed. Points are worked
 * out before the first tap, because that tap may close, cover or uncover the control. The cases of
 * a test share one session and server, so each closes its windows before the next begins.
 */
#include "engine/controls/Tree.h"
#include "game/features/bag/PackGrids.h"
#include "game/features/city/CityFace.h"
#include "game/features/heroes/HeroDialog.h"
#include "game/features/tavern/TavernDialog.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/TabMenu.h"
#include "tests/tours/MapSteps.h"

// The second half of a double tap lands on what the first has opened or uncovered.
class DoubleTapTour : public MapSteps {
public:
    static constexpr Point beside{4, 4};  // outside every window, where a tap closes it
    static constexpr double slow = 0.45;  // between the taps: systems still take two such clicks for one
    static Stage& stage() { return *application().stage(); }
    static Point middleOf(const Box& place) { return {place.x + place.w / 2, place.y + place.h / 2}; }
    // Reports a missing control without ending the test, since a fatal assertion cannot stand in a
    // method that returns a value. The caller goes on with an empty box.
    Box placeOf(std::string_view path) const {
        auto* control = find(path);
        EXPECT_TRUE(control) << "There is no " << path;
        return control ? control->bounds() : Box{};
    }
    // Touches the stage rather than a named control, so the topmost thing at the point gets it.
    // Time passes between press and lift, as under a real finger.
    void pressAndLift(Point at) {
        constexpr double held = 0.07;
        stage().touch(Touch::began, at);
        wait(held);
        stage().touch(Touch::ended, at);
    }
    // The pause runs from lift to press, so the presses lie 0.07 s further apart: a pause of 0.1
    // gives 0.17 s. The last wait leaves time for a wrong second request to show up before the
    // caller counts.
    void doubleTap(Point at, double pause) {
        pressAndLift(at);
        wait(pause);
        pressAndLift(at);
        wait(1.5);
    }
    // On a machine that takes so long for each frame.
    void tapBetweenFrames(Point at, int taps, double frameSeconds) {
        // The game gets one long step after each tap. Two taps at 0.5 s a frame are thus half a
        // second apart on its clock, though nothing was drawn between them.
        for (int i = 0; i < taps; ++i) {
            stage().tap(at);
            server->step();
            application().step(frameSeconds);
        }
        wait(1.5);
    }
    // Waits until the window has settled, because the callers go on to read where its controls
    // lie.
    void open(std::string_view screen, Value parameter = {}) {
        dialogs().open(screen, std::move(parameter));
        wait(1.5);
    }

    // A tap on something that is opened, or uncovered.
    Point shopHouseOverItsFirstOffer() {
        // Opens the shop only to learn where its first offer lies, then closes it and moves the
        // town until the house stands in that place. The first tap then opens the shop and the
        // second would buy.
        open(Screen::shop);
        const Box offer = placeOf("list_shop,0");
        dialogs().closeAllDialog();
        wait(0.5);
        auto& city = dynamic_cast<CityFace&>(*scenes().getCurScene());
        auto* house = city.getHouseByName("effcet_shop_house");
        // Solves for the town's x that brings the house's left edge to the offer's. With the offer
        // at 300, a scale of 1.5 and the house at 1000, that is 300 / 1.5 - 1000 = -800. The
        // limits then hold the town in its range; limitRight is the lower one and must not exceed
        // limitLeft.
        city.town->setX(std::clamp(offer.x / constants().scale - house->x(), city.town->limitRight, city.town->limitLeft));
        // The middle of what both share, so the point hits the house now and the offer later.
        return middleOf(house->bounds().cut(offer));
    }
    // Notes the second hero's buy button, then opens the first hero's sheet. The first tap beside
    // the sheet closes it, and the second would recruit.
    Point besideTheHeroSheet() {
        open(Screen::tavern, int(TavernDialog::EXTRACT));
        const Point recruit = middleOf(placeOf("extractView,hero_2,buyHero"));
        tap("extractView,hero_1,booth,kuang");
        wait(1);
        EXPECT_TRUE(dialogs().isShow(Screen::heroInfo));
        return recruit;
    }
    // The case that uses this expects no CBattle at all: one tap on the button does not yet start
    // the battle, and a second must not do so by accident.
    Point battleOfAStage() {
        constexpr int boss = 30;
        chooseStage(boss);
        wait(0.5);
        return middleOf(placeOf("view_reward,btn_battle"));
    }
    // Stops at the open question, so that the first tap on OK is the one that sends the request.
    Point okOfThePaidPack() {
        open(Screen::vip, VipPage::charge);
        tap("chargeView,box1");
        EXPECT_TRUE(waitForDialog(Screen::message));
        wait(1);
        return middleOf(placeOf("okButton"));
    }
    // Opens the question for the first locked cell merely to learn where its OK lies, closes it
    // again and looks for a locked cell beneath that place. The first tap then asks about the
    // cell, and the second would pay.
    Point lockedCellUnderOk() {
        open(Screen::bag);
        auto& page = control<PackGrids>("page");
        auto locked = std::ranges::find_if(page.cells(), [](auto& cell) { return cell->isOff(); });
        EXPECT_NE(locked, page.cells().end());
        tap(middleOf((*locked)->bounds()));
        wait(0.5);
        const Box ok = placeOf("btn_ok");
        tap("btn_close");
        wait(0.5);
        for (auto& cell : page.cells()) {
            // Cells that only border on the button, or lie elsewhere, give an empty cut and are
            // passed over.
            const Box both = cell->bounds().cut(ok);
            if (cell->isOff() && !both.empty()) return middleOf(both);
        }
        ADD_FAILURE() << "No locked cell lies under the button";
        return {};
    }
    // The potion's place is read before the question covers it. The point lies on both, so the
    // first tap cancels and the second would use up a potion.
    Point cancelOverThePotion() {
        open(Screen::heroHall, int(HeroDialog::EXP));
        const Box potion = placeOf("equimentView,list_exp,0,icon");
        tap("equimentView,upgradeBtn");
        wait(1);
        EXPECT_TRUE(dialogs().isShow(Screen::confirm));
        return middleOf(placeOf("btn_close").cut(potion));
    }

    Point materialUnderItsDropPlaces() {
        auto items = WidgetData::hash().values();
        // Accepts an item only if the first material of its recipe can be found at a stage the
        // player has reached: with tollgateID 40, a place with pointID 12 will do and one with 41
        // will not. The checks for null and empty come first because the later ones look inside.
        auto isMadeOfFoundThings = [](auto& item) {
            auto recipe = ForgeData::hash().getValue(item->type);
            if (!recipe || !recipe->getForgeList().at(0)) return false;
            auto places = recipe->getForgeList()[0]->getDropLocationList();
            return !places.empty() && places[0].point && places[0].point->pointID <= player().tollgateID;
        };
        // Dereferenced without a check, so the tables must hold at least one such item.
        open(Screen::itemInfo, *std::ranges::find_if(items, isMadeOfFoundThings));
        return middleOf(placeOf("view_forge,list_equip,0"));
    }

    Point noticesOfTheTown() { return middleOf(placeOf("icon,btn_notice")); }
    Point heroOfTheGallery() {
        open(Screen::heroGallery);
        return middleOf(placeOf("list_pic,0"));
    }
    Point itemOfTheBag() {
        open(Screen::bag);
        return middleOf(placeOf("page,0"));
    }

    // A button that does the same again, or something else.
    Point potion() {
        open(Screen::heroHall, int(HeroDialog::EXP));
        return middleOf(placeOf("equimentView,list_exp,0,icon"));
    }
    Point offerOfTheShop() {
        open(Screen::shop);
        return middleOf(placeOf("list_shop,0,buy"));
    }
    Point letterWithGoods() {
        open(Screen::mail);
        tap("list_mail,0");
        return middleOf(placeOf("btn_get"));
    }
    // The card's number is needed twice: in the parameter that opens the page at this card, and in
    // the path of its button.
    Point giftOnCard(int card) {
        constexpr int cards = 1;
        open(Screen::activities, Value::List{cards, card});
        return middleOf(placeOf(fmt::format("page,cards,{},receiveButton", card)));
    }
    Point freeOffer() {
        constexpr double untilTheNext = 600;
        open(Screen::tavern, int(TavernDialog::EXTRACT));
        // Moves the game's clock on by ten minutes in a single step, without stepping the server
        // here. The wait below then gives the price time to become 0.
        application().step(untilTheNext);
        EXPECT_TRUE(waitFor([this] { return text("extractView,text_diamond") == "0"; }));
        return middleOf(placeOf("extractView,btn_Refresh"));
    }
    // The same button takes a piece off and puts one on. After this preparation the next tap puts
    // on, and one more after the reply would take it off again.
    Point buttonThatPutsOn() {
        open(Screen::blacksmith);
        tap("btn_click");  // what he wears lies in the bag then
        wait(0.5);
        tap("list_bag,0");
        return middleOf(placeOf("btn_click"));
    }
    Point ratingCard() { return giftOnCard(5); }
    Point loginGift() { return giftOnCard(2); }
    Point shareCard() { return giftOnCard(3); }
};

TEST_F(DoubleTapTour, doesNoMoreThanASingleTap) {
    keepsItsSize = true;  // what lies under what depends on it
    // Must be set before the account is entered. It leaves cells locked, which one of the
    // preparations searches for.
    account().base["bagequ"] = 16;
    enterAdvanced();
    static constexpr struct {
        const char* name;
        Point (DoubleTapTour::*prepare)();
        const char* request;
        // With 0 the first tap sends nothing by itself, so any request comes from the second. With
        // 1 the first sends it and the second must be dropped. The 2 for potions at a pause of 0.4
        // keeps the guard from going too far: there the second tap is meant.
        size_t sent;
        double pause = 0.1;
    } cases[] = {{"the town's shop house", &DoubleTapTour::shopHouseOverItsFirstOffer, "CShop", 0},
                 {"beside the tavern's hero sheet", &DoubleTapTour::besideTheHeroSheet, "CBuyhero", 0},
                 {"a locked cell of the bag", &DoubleTapTour::lockedCellUnderOk, "CBags", 0},
                 {"a question's cancel", &DoubleTapTour::cancelOverThePotion, "CHeroPotion", 0},
                 {"a potion", &DoubleTapTour::potion, "CHeroPotion", 1},
                 {"potion after potion", &DoubleTapTour::potion, "CHeroPotion", 2, 0.4},
                 {"the gift for two logins", &DoubleTapTour::loginGift, "CLoginGetPrize", 1},
                 {"the share card", &DoubleTapTour::shareCard, "CTamselSharePrize", 0},
                 {"the OK of a paid pack", &DoubleTapTour::okOfThePaidPack, "CDiamondshop", 1},
                 {"the same, slowly", &DoubleTapTour::okOfThePaidPack, "CDiamondshop", 1, slow},
                 {"the town's shop house, slowly", &DoubleTapTour::shopHouseOverItsFirstOffer, "CShop", 0, slow},
                 {"beside the tavern's hero sheet, slowly", &DoubleTapTour::besideTheHeroSheet, "CBuyhero", 0, slow},
                 {"a locked cell of the bag, slowly", &DoubleTapTour::lockedCellUnderOk, "CBags", 0, slow},
                 {"an offer of the shop, slowly", &DoubleTapTour::offerOfTheShop, "CShop", 1, slow},
                 {"a letter with goods, slowly", &DoubleTapTour::letterWithGoods, "CGetMailItems", 1, slow},
                 {"a stage's battle, slowly", &DoubleTapTour::battleOfAStage, "CBattle", 0, slow}};
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        // Emptied before the preparation, so whatever that sends counts too. A preparation must
        // therefore not send the request its case names.
        server->received.clear();
        const Point at = (this->*one.prepare)();
        picture("before");
        doubleTap(at, one.pause);
        picture("after");
        EXPECT_EQ(sent(one.request).size(), one.sent);
        dialogs().closeAllDialog();
        wait(1);
    }
}

TEST_F(DoubleTapTour, countsOnceOnASlowMachine) {
    constexpr int twice = 2, impatiently = 5;
    keepsItsSize = true;
    enterAdvanced();
    static constexpr struct {
        const char* name;
        Point (DoubleTapTour::*prepare)();
        const char* request;
        int taps;
        // At 1.5 the second tap comes a second and a half after the first by the game's clock, so
        // a guard that only measures time would let it through.
        double frameSeconds;
    } cases[] = {{"an offer of the shop", &DoubleTapTour::offerOfTheShop, "CShop", twice, 0.5},
                 {"the same, slower", &DoubleTapTour::offerOfTheShop, "CShop", twice, 1.5},
                 {"a potion", &DoubleTapTour::potion, "CHeroPotion", twice, 0.5},
                 {"the OK of a paid pack", &DoubleTapTour::okOfThePaidPack, "CDiamondshop", twice, 0.9},
                 {"a letter with goods", &DoubleTapTour::letterWithGoods, "CGetMailItems", impatiently, 0.5}};
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        server->received.clear();
        const Point at = (this->*one.prepare)();
        tapBetweenFrames(at, one.taps, one.frameSeconds);
        EXPECT_EQ(requests(one.request), 1);
        dialogs().closeAllDialog();
        wait(1);
    }
}

TEST_F(DoubleTapTour, staysWhereTheFirstTapHasLed) {
    keepsItsSize = true;
    enterAdvanced();
    static constexpr struct {
        const char* name;
        Point (DoubleTapTour::*prepare)();
        // The scene comes first, then the open windows from the lowest to the topmost. One name
        // too many means that the second tap has opened something, one too few that it has closed
        // something.
        const char* where;
    } cases[] = {{"a recipe's material", &DoubleTapTour::materialUnderItsDropPlaces, "CityFace, EquipInfoDlg"},
                 {"the tavern's free offer", &DoubleTapTour::freeOffer, "CityFace, TavernDialog"},
                 {"the town's notices", &DoubleTapTour::noticesOfTheTown, "CityFace, NoticeDlg"},
                 {"a hero of the gallery", &DoubleTapTour::heroOfTheGallery, "CityFace, PictureView, PictureInfoView"},
                 {"an item of the bag", &DoubleTapTour::itemOfTheBag, "CityFace, PackDlg, EquipInfoDlg"}};
    for (auto& one : cases) {
        for (double pause : {0.1, 0.2, slow}) {
            SCOPED_TRACE(fmt::format("{} after {}", one.name, pause));
            const Point at = (this->*one.prepare)();
            picture("before");
            doubleTap(at, pause);
            picture("after");
            EXPECT_EQ(where(), one.where);
            dialogs().closeAllDialog();
            // Closing the windows does not undo a change of scene. Without this, a tap that has
            // led elsewhere would spoil the cases after it.
            scenes().changeScene(Screen::city);
            wait(1);
        }
    }
}

// The reply makes the button claim the next letter, or delete it, while the finger taps on.
TEST_F(DoubleTapTour, impatientTapsSetOffNothingNew) {
    // Presses come 0.27 s apart, 0.2 of pause and 0.07 of holding, so the sixth falls 1.35 s after
    // the first.
    constexpr int taps = 6;
    constexpr double pause = 0.2;
    enterAdvanced();
    static constexpr struct {
        const char* name;
        Point (DoubleTapTour::*prepare)();
    } cases[] = {{"a letter", &DoubleTapTour::letterWithGoods},
                 {"a piece of equipment", &DoubleTapTour::buttonThatPutsOn},
                 {"the card for a rating", &DoubleTapTour::ratingCard}};
    for (auto& one : cases) {
        for (int tapsBeforeTheReply : {1, 3}) {
            SCOPED_TRACE(fmt::format("{}, {} taps before the reply", one.name, tapsBeforeTheReply));
            const Point at = (this->*one.prepare)();
            // Lets the requests of the preparation, such as the one for taking a piece off, be
            // over before the list is emptied and the replies are held back.
            wait(1);
            server->received.clear();
            server->held = true;
            for (int i = 1; i <= taps; ++i) {
                pressAndLift(at);
                // Let go after the first or the third lift, so the remaining five or three taps
                // may meet a button that has changed its meaning.
                if (i == tapsBeforeTheReply) server->held = false;
                wait(pause);
            }
            // Counts requests of every kind, because a stray tap may well send a different command
            // from the first.
            EXPECT_EQ(server->received.size(), 1u);
            dialogs().closeAllDialog();
            wait(1);
        }
    }
}

// A switch that took both halves would be back where it began, so each part checks that the state
// differs from the one before. The parts run in one session, and each closes its window for the
// next.
TEST_F(DoubleTapTour, flipsASwitchOnce) {
    constexpr double pause = 0.2;
    constexpr int bigBoss = 9, plainStage = 40;
    enterAdvanced();
    auto& sounds = instance<SoundManager>();
    open(Screen::settings);
    const bool played = sounds.getMusicState();
    doubleTap(middleOf(placeOf("btn_bgMusic")), pause);
    EXPECT_NE(sounds.getMusicState(), played);
    tap(beside);
    wait(1);

    open(Screen::tasks);
    // The group above the first leaf has to be open at the start, since a single tap is expected
    // to fold it.
    auto* group = control<Tree>("tree").firstLeaf()->above.get();
    doubleTap(middleOf(group->bounds()), slow);
    EXPECT_FALSE(group->isExpanded());
    tap(beside);
    wait(1);

    open(Screen::vip, VipPage::charge);
    doubleTap(middleOf(placeOf("btn_look")), pause);
    EXPECT_FALSE(find("chargeView")->visible);
    tap(beside);
    wait(1);

    tap("mini,btn_maxButton");
    wait(1);
    doubleTap(middleOf(placeOf("panel,selectButton")), pause);
    EXPECT_TRUE(find("panel,buttonPullUI")->visible);
    tap("panel,closeButton");
    wait(1);

    chooseStage(bigBoss);
    const std::string mode = text("view_reward,txt_des2");
    doubleTap(middleOf(placeOf("view_reward,btn_modle")), pause);
    EXPECT_NE(text("view_reward,txt_des2"), mode);

    GameMessage::gotoTollgateData(plainStage);
    startBattle();
    doubleTap(middleOf(placeOf("uiLayer,hud,tag_speed1")), pause);
    // The speed starts at 1, and one tap makes it 2.
    EXPECT_EQ(constants().speed, 2);
}

// What acts as soon as it is pressed must not take the second half for a new touch either.
TEST_F(DoubleTapTour, pressesNothingWhenItsSecondHalfSlips) {
    constexpr double pause = 0.25, slip = 20;  // the sheet has faded by then
    enterAdvanced();
    open(Screen::tavern, int(TavernDialog::EXTRACT));
    const Box booth = placeOf("extractView,hero_2,booth,kuang");
    tap("extractView,hero_1,booth,kuang");
    wait(1);
    ASSERT_TRUE(dialogs().isShow(Screen::heroInfo));
    // Both ends of the slip stay on the booth: with its right edge at 500, the finger comes down
    // at 460 and lifts at 480.
    const Point at{booth.right() - 2 * slip, middleOf(booth).y};
    pressAndLift(at);
    wait(pause);
    EXPECT_FALSE(dialogs().isShow(Screen::heroInfo));
    // The three touches follow each other without a frame between them. Neither the press nor the
    // movement may open the second hero's sheet.
    stage().touch(Touch::began, at);
    stage().touch(Touch::moved, {at.x + slip, at.y});
    stage().touch(Touch::ended, {at.x + slip, at.y});
    wait(1);
    EXPECT_FALSE(dialogs().isShow(Screen::heroInfo));
}

// A tap on a skill shows its description for a moment only. Who then holds his finger there wants to read it.
TEST_F(DoubleTapTour, doesNotKeepASkillFromBeingRead) {
    constexpr double pause = 0.15;
    enterAdvanced();
    open(Screen::heroHall);
    const Point skill = middleOf(placeOf("skills,skillIcon_1"));
    pressAndLift(skill);
    // A short tap leaves no description behind, so the one seen below can only come from the
    // second press.
    EXPECT_FALSE(dialogs().isShow(Screen::skillDescription));
    wait(pause);
    stage().touch(Touch::began, skill);
    wait(0.5);
    // Checked while the finger is still down. A guard that swallowed every quick second press
    // would fail here.
    EXPECT_TRUE(dialogs().isShow(Screen::skillDescription));
    stage().touch(Touch::ended, skill);
}

TEST_F(DoubleTapTour, sendsALineWithoutComplainingThatNoneIsLeft) {
    constexpr double pause = 0.1;
    enterAdvanced();
    tap("mini,btn_maxButton");
    wait(1);
    type("panel,txt_input", "你好");
    // Once the line is sent, the second tap would find nothing to send and bring up a tip. An
    // empty tip proves that it was ignored.
    doubleTap(middleOf(placeOf("panel,enterButton")), pause);
    EXPECT_EQ(requests("CChatSend"), 1);
    EXPECT_EQ(shownTip(), "");
}

TEST_F(DoubleTapTour, redeemsACodeWithoutComplainingThatNoneIsLeft) {
    constexpr double pause = 0.1;
    enterAdvanced();
    open(Screen::activities);
    tap("list_butt,2");
    wait(0.3);
    type("page,txt_input", "WELCOME");
    const Point button = middleOf(placeOf("page,btn_ok"));
    // The halves are tapped one by one because doubleTap waits 1.5 s at the end, and the tip has
    // to be read while it is still up.
    pressAndLift(button);
    wait(pause);
    pressAndLift(button);
    wait(0.3);
    // A second attempt would replace this message of success with a complaint.
    EXPECT_EQ(shownTip(), "兑换成功，奖励已经到账！");
}

TEST_F(DoubleTapTour, putsTheBestEquipmentOnWithoutComplainingThatNoneIsBetter) {
    constexpr double pause = 0.1;
    enterAdvanced();
    open(Screen::heroHall);
    auto hero = instance<HeroDataMgr>().byPower().front();
    (*account().hero(hero->id))["level"] = 30;
    // The type is computed from the hero's weapon: for weapon 2 it is 100030 + 2000 = 102030.
    account().give(100030 + 1000 * hero->weapon, 1);  // better than his own, from that level on
    wait(0.1);
    const Point button = middleOf(placeOf("equimentView,btn_atuo"));
    pressAndLift(button);
    wait(pause);
    pressAndLift(button);
    wait(0.3);
    EXPECT_EQ(requests("CSetEquip"), 1);
    // Some other tip may be up; only the one saying that there is nothing better is wrong here.
    EXPECT_NE(shownTip(), Langue::getLangue("noreplceEquip"));
}

TEST_F(DoubleTapTour, closesOneWindowAfterTheOtherButNeverTwoAtOnce) {
    constexpr double closingSeconds = 0.5;
    enterAdvanced();
    open(Screen::settings);
    open(Screen::welfare);
    open(Screen::itemInfo, Goods::goods().getValue(101));
    // Each round is one slow double tap and must close exactly one of the three windows. Its
    // second press comes 0.52 s after the first and closes nothing, while the next round begins
    // only 0.57 s after that and has to count.
    for (size_t left : {2, 1, 0}) {
        pressAndLift(beside);
        wait(slow);
        pressAndLift(beside);
        wait(closingSeconds);
        EXPECT_EQ(dialogs().currDialogs().size(), left);
    }
}

TEST_F(DoubleTapTour, endsAStoryWithoutReachingThroughIt) {
    constexpr int stageWithAStory = 3;
    constexpr double pause = 0.1;
    enterAdvanced();
    GameMessage::gotoTollgateData(stageWithAStory);
    startBattle();
    const Point speed = middleOf(placeOf("uiLayer,hud,tag_speed1"));
    // Holds a reference, so the story can still be asked whether it is on stage after it has been
    // removed.
    Ref<DisplayObject> story = find("uiLayer,story");
    constexpr int enough = 60;
    // Taps through the story at the place of the speed button. The limit of 60 taps, about ten
    // seconds, keeps a story that does not end from hanging the test.
    for (int taps = 0; taps < enough && story->onStage(); ++taps) {
        pressAndLift(speed);
        wait(pause);
    }
    ASSERT_FALSE(story->onStage());
    // One more tap, 0.1 s after the lift that ended the story, now has the uncovered button
    // beneath it. The speed must stay at 1.
    pressAndLift(speed);
    EXPECT_EQ(constants().speed, 1);
}
