/*
 * Walks through the town as a player does: pulls it sideways, taps houses and icons, and checks
 * which dialog or scene opens. The town hides and stops its figures while a house is open, and the
 * tests watch both through city and townMoves. A house may lie beyond the edge of the screen, so
 * showHouse first moves the town and then gives the point to tap. Some tests prepare the account
 * on the server before they sign in, since the client reads its state from there.
 */
#include "game/features/city/CityFace.h"
#include "game/framework/Services.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/tables/Guides.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/RollTips.h"
#include "tests/tours/Tour.h"

class CityTour : public Tour {
protected:
    // Looked up at each call, because tests leave the town and come back. Throws std::bad_cast
    // when another scene is shown.
    static CityFace& city() { return dynamic_cast<CityFace&>(*scenes().getCurScene()); }
    static double townX() { return city().town->x(); }
    // Also false for a control that does not exist, so a check that the badge is gone should
    // follow one that saw it under the same name.
    static bool isNew(std::string_view control) {
        auto* sprite = dynamic_cast<Sprite*>(city().find(control));
        return sprite && sprite->child("hoseDisparkIcon");
    }
    // Brings a house, or the plate with its name, into sight, and tells where its middle is on the screen.
    static Point showHouse(std::string_view name) {
        auto& town = *city().town;
        auto* house = city().find(fmt::format("town,{}", name));
        // Puts the middle of the house in the middle of the screen: at a width of 1000, a house
        // 200 wide at x 900 needs the town at 400 - 900 = -500. Near an end of the town the clamp
        // wins and the house stands off the middle, which is why the point is taken from its
        // bounds afterwards. limitRight is the lower bound, as the town goes to negative x to show
        // its right side.
        town.setX(std::clamp((constants().virtualWidth - house->width()) / 2 - house->x(), town.limitRight, town.limitLeft));
        Box place = house->bounds();
        return {place.x + place.w / 2, place.y + place.h / 2};
    }
    void tapHouse(std::string_view name) { tap(showHouse(name)); }
    // One figure stands for the whole town: while it is in the juggler, time passes for it. The
    // figure must exist, or the cast fails.
    static bool townMoves() { return juggler().contains(&dynamic_cast<SpriterClip&>(*city().town->child("role_100"))); }
};

TEST_F(CityTour, isATownToTapOn) {
    enterAdvanced();
    picture("right");
    EXPECT_EQ(text("icon,txt_name"), "银帆船长");
    EXPECT_EQ(text("icon,txt_vip"), "3");
    EXPECT_EQ(text("icon,view_title,txt_money"), "2,000,000");
    EXPECT_EQ(text("icon,view_title,txt_tired"), "100 / 100");

    // How far the right edge of the town lies beyond that of the screen. Below 0 there would be a
    // gap; a remainder smaller than the scale is let pass.
    double beyondTheScreen = city().town->localToStage({city().town->fullWidth(), 0}).x - constants().FullScreenWidth;
    EXPECT_TRUE(beyondTheScreen >= 0 && beyondTheScreen < constants().scale) << "it begins at its right end, without a gap";
    // The pull starts on a house, so the same touch could be taken for a tap. It goes farther than
    // the town can, which therefore stops at 0, its left end.
    drag("town,effcet_hero_house", 1000, 0);
    EXPECT_TRUE(dialogs().isEmpty()) << "a house that is pulled stays shut";
    EXPECT_EQ(townX(), 0);
    wait(0.5);
    picture("left");
    drag("town,effcet_lion_house", -300, 0);
    wait(0.1);
    picture("gliding");
    // The finger moved it by 300 from 0. What is beyond that comes from gliding on after the
    // release.
    EXPECT_LT(townX(), -300);
}

TEST_F(CityTour, restsWhileAHouseIsOpen) {
    enterAdvanced();
    auto house = city().getHouseByName("effcet_tavern_house");
    Point door = showHouse("effcet_tavern_house");
    // A tap in two halves, so that the house can be seen shrunk while the finger is still down.
    application().stage()->touch(Touch::began, door);
    wait(0.1);
    picture("pressed");
    EXPECT_EQ(house->scaleX(), 0.95);
    application().stage()->touch(Touch::ended, door);
    ASSERT_TRUE(dialogs().isShow(Screen::tavern));
    wait(0.6);
    EXPECT_FALSE(city().visible);
    EXPECT_FALSE(townMoves());

    // What opens and closes above the house leaves the town at rest.
    GetGoodsAwardEffectDia::showAward({});
    EXPECT_FALSE(city().visible);
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::goodsAward); }));
    EXPECT_FALSE(city().visible || townMoves());
    dialogs().closeDialog(Screen::tavern);
    wait(0.1);
    EXPECT_TRUE(city().visible);
    EXPECT_TRUE(townMoves());
    picture("closed");
}

// A chimney's smoke drifts over what stands beyond the house, for one over the arrow that leads out of the town.
TEST_F(CityTour, opensNoHouseByItsSmoke) {
    enterAdvanced();
    for (auto* name : {"effcet_tavern_house", "effcet_hecheng"}) {
        showHouse(name);
        // The house holds a clip of its own name, whose first child holds the pieces of the
        // picture.
        auto& clip = dynamic_cast<Sprite&>(*city().getHouseByName(name)->child(name));
        auto& pieces = dynamic_cast<Sprite&>(clip.at(0));
        auto* highest = &pieces.at(0);
        // y grows downwards, so the piece with the smallest y is the highest one, the smoke.
        for (int i = 1; i < pieces.count(); ++i)
            if (pieces.at(i).bounds().y < highest->bounds().y) highest = &pieces.at(i);
        tap(*highest);
        EXPECT_TRUE(dialogs().isEmpty()) << name;
    }
}

TEST_F(CityTour, opensEveryHouse) {
    enterAdvanced();
    // The house and the plate with its name are tapped in turn, and both must lead to the same
    // dialog.
    struct {
        const char *house, *label;
        std::string_view inside;
    } dialogsBehind[] = {
        {"effcet_shop_house", "house_label_0", Screen::shop},     {"effcet_magicball_house", "house_label_2", Screen::orbs},
        {"effcet_hecheng", "house_label_3", Screen::blacksmith},  {"effcet_lion_house", "house_label_4", Screen::ranks},
        {"effcet_hero_house", "house_label_5", Screen::heroHall}, {"effcet_pvp_house", "house_label_6", Screen::ladder},
        {"effcet_tavern_house", "house_label_7", Screen::tavern}};
    auto press = [&](const char* name) {
        tapHouse(name);
        wait(0.1);
    };
    for (auto& [house, label, inside] : dialogsBehind) {
        for (auto* tapped : {house, label}) {
            press(tapped);
            EXPECT_TRUE(dialogs().isShow(inside)) << tapped;
            EXPECT_FALSE(city().visible);
            dialogs().closeDialog(inside);
            // Checked without a wait: the town must be back as soon as the dialog is closed, or
            // the next house could not be found and tapped.
            EXPECT_TRUE(city().visible);
        }
    }
    press("effcet_society_house");
    EXPECT_EQ(shownTip(), Langue::getLangue("functionWait"));
    press("effcet_transcript_house");
    EXPECT_TRUE(scenes().isScene(Screen::dungeonMap));
    // The house before has led out of the town, and the last one can be tapped only in it.
    scenes().changeScene(Screen::city);
    press("effcet_mainline_house");
    EXPECT_TRUE(scenes().isScene(Screen::worldMap));
}

TEST_F(CityTour, announcesWhatHasOpened) {
    auto& account = server->enroll("dev1", true);
    // A feature goes from 0, opened but not yet announced, to 1 when the player is told, and to 2
    // once he has used it. The shop, 11, is followed through all three below.
    for (int feature : {7, 9, 11})
        account.features[feature] = 0;
    start();
    signIn();
    ASSERT_TRUE(dialogs().isShow(Screen::featureOpened));
    wait(1);
    picture("banner");
    wait(4);
    picture("badges");
    ASSERT_TRUE(dialogs().isEmpty());
    // The badges stay after the announcement has closed. They mark what he has not yet looked at.
    EXPECT_TRUE(isNew("town,house_label_0") && isNew("town,house_label_6") && isNew("icon,btn_mail"));
    EXPECT_EQ(account.features[11], 1);

    tapHouse("effcet_shop_house");
    ASSERT_TRUE(dialogs().isShow(Screen::shop));
    dialogs().closeDialog(Screen::shop);
    wait(0.2);
    EXPECT_FALSE(isNew("town,house_label_0"));
    // The visit is kept on the server too, so the badge does not return at the next sign-in.
    EXPECT_EQ(account.features[11], 2);
    picture("seen");
}

TEST_F(CityTour, announcesAgainWhatTheLostConnectionHid) {
    constexpr int shop = 11;
    auto& account = server->enroll("dev1", true);
    start();
    signIn();
    wait(5);
    scenes().changeScene(Screen::worldMap);
    wait(1);
    account.features[shop] = 0;
    // The client has read the features at sign-in, so its own copy must be set as well as the
    // server's.
    DisparkData::hash().getValue(shop)->statue = 0;  // as after the battle that opens it
    // The line goes first. The town then has something to announce at the moment when the box
    // about the lost connection comes up.
    gameSocket().close();
    scenes().changeScene(Screen::city);
    ASSERT_TRUE(waitForDialog(Screen::message));
    wait(0.5);
    tap("okButton");
    // The server hears of the announcement only after the new connection, which shows that it was
    // made again and not taken as done.
    ASSERT_TRUE(waitFor([&] { return account.features[shop] == 1; }));
    EXPECT_TRUE(waitFor([] { return dialogs().isEmpty(); }));
    EXPECT_TRUE(isNew("town,house_label_0"));
}

TEST_F(CityTour, tellsABeginnerWhatIsStillClosed) {
    start();
    signIn();
    wait(2.5);
    tapHouse("effcet_shop_house");
    wait(0.3);
    picture("closed");
    EXPECT_EQ(shownTip(), "通过第5关后开启");
    EXPECT_TRUE(dialogs().isEmpty());

    wait(2.5);
    tap("icon,ico_hero");
    wait(0.8);
    EXPECT_EQ(text("txt_name"), "新来的冒险者") << "he gets a name only at the ladder";
    tap("btn_change");
    EXPECT_FALSE(dialogs().isShow(Screen::avatarChoice));
}

TEST_F(CityTour, showsWhatIsGiven) {
    enterAdvanced();
    tap("icon,btn_welfare");
    ASSERT_TRUE(dialogs().isShow(Screen::welfare));
    wait(0.8);
    picture("welfare");
    // The tag on a card tells that something waits behind it. For this account the sign-in card
    // has none.
    for (auto [card, waits] : {std::pair{"btn_lucky", true}, {"btn_vip", true}, {"btn_sign", false}, {"btn_reward", true}})
        EXPECT_EQ(bool(dynamic_cast<Sprite*>(find(card))->child("tag")), waits) << card;
    const std::pair<const char*, std::string_view> entries[] = {
        {"btn_lucky", Screen::luckyStar}, {"btn_vip", Screen::vipGift},         {"btn_rank", Screen::ranks},
        {"btn_month", Screen::vip},       {"btn_reward", Screen::achievements}, {"btn_sign", Screen::signIn},
        {"btn_first", Screen::activities}};
    // The dialogs open above the welfare window, which stays open below, so the next card can be
    // tapped at once.
    for (auto& [card, screen] : entries) {
        tap(card);
        ASSERT_TRUE(waitForDialog(screen)) << card;
        wait(0.5);
        dialogs().closeDialog(screen);
        wait(0.1);
    }
    tap("btn_close");
    wait(0.5);
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_TRUE(townMoves());
}

TEST_F(CityTour, sellsStamina) {
    auto& account = server->enroll("dev1", true);
    // Takes all but 10, which leaves room below the limit of 100 for what is bought.
    account.take(sandbox::stamina, account.have(sandbox::stamina) - 10);
    start();
    signIn();
    const int diamonds = player().diamond;
    tap("icon,view_title,btn_tired");
    ASSERT_TRUE(waitForDialog(Screen::confirm));
    wait(0.5);
    tap("btn_ok");
    ASSERT_TRUE(waitFor([] { return player().buy_tired_count == 1; }));
    wait(0.5);
    EXPECT_GT(player().tired, 10);
    // The line on the screen must agree with what the server has booked, not with a sum made by
    // the client.
    EXPECT_EQ(text("icon,view_title,txt_tired"), fmt::format("{} / 100", account.have(sandbox::stamina)));
    EXPECT_EQ(player().diamond, diamonds - 80);
    picture("bought");
}

TEST_F(CityTour, hasItsChatAgainAfterALostConnection) {
    enterAdvanced();
    server->cut();
    ASSERT_TRUE(waitForDialog(Screen::message));
    // The chat is gone while the box about the lost line is open, so its return below is a real
    // one.
    EXPECT_FALSE(find("mini"));
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return dialogs().isEmpty(); }));
    EXPECT_TRUE(find("mini"));
}

TEST_F(CityTour, fitsWideAndNarrowScreens) {
    keepsItsSize = true;
    enterAdvanced(1280, 720);
    picture("wide");
    stop();
    enterAdvanced(1024, 768);
    picture("narrow");
}

TEST_F(CityTour, leadsToTheSettingsAndOut) {
    enterAdvanced();
    drag("town,effcet_hero_house", 400, 0);
    tap("icon,ico_hero");
    ASSERT_TRUE(dialogs().isShow(Screen::settings));
    wait(0.8);
    picture("settings");
    // Unlike a house, the settings leave the town in sight.
    EXPECT_TRUE(city().visible);
    ViewDispatcher::dispatch(EventType::UP_HEROPHOTO, 4);
    tap("btn_close");
    wait(0.5);
    picture("avatar");

    // A feature that another account has used is new to the next one.
    DisparkData::hash().getValue(11)->statue = 2;
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    EXPECT_EQ(DisparkData::hash().getValue(11)->statue, 0);
}
