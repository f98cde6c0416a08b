#include "game/framework/QorSession.h"
#include "game/player/GameMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Kinds.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/EveryScreen.h"
#include "tests/tours/SeenScreen.h"
#include "tests/tours/Tour.h"

namespace {

// The server has done what the player asked for, but the line is cut before it tells. After the new connection an open screen
// shows what it would show if it were opened afresh.
class LostReplyTour : public Tour {
protected:
    using Taps = std::vector<std::string>;
    // A screen, and taps of which the last one's reply is lost.
    struct Loss {
        const char* what;
        std::string_view screen;
        Value parameter;
        Taps taps;
    };

    void follow(const Taps& taps) {
        for (auto& path : taps) {
            tap(path);
            wait(0.6);
        }
    }
    void open(std::string_view screen, const Value& parameter) {
        dialogs().open(screen, parameter);
        wait(1);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    void loseTheReply(const Taps& taps) {
        follow({taps.begin(), taps.end() - 1});
        server->losesReply = true;
        tap(taps.back());
        ASSERT_TRUE(waitFor([&] { return !server->losesReply; }, 1)) << taps.back() << " asks for nothing";
        connectAgain();
    }
    void connectAgain() {
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(0.5);
        tap("okButton");
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
        wait(1.5);
    }
    static std::string seen() { return seenIn(*session().layerPanel); }
};

TEST_F(LostReplyTour, anOpenScreenShowsWhatItWouldShowAfresh) {
    constexpr int heroes = 4, slots = 6;  // so that the offer of one more slot is in sight
    auto& known = account();
    known.heroes.erase(known.heroes.begin() + heroes, known.heroes.end());
    known.base["herotab"] = slots;
    for (auto& hero : known.heroes)
        known.give(hero["type"], 50);  // for his next star
    known.signedDays[3] = sandbox::prizeWaits;
    auto* worn = sandbox::Player::find(known.equip, known.heroes[0]["seat2"]);
    known.addEquip((*worn)["type"])["attack"] = 5000;
    server->random = [](int) { return 0; };  // every orb that is drawn opens the next rung
    enterAdvanced();

    using List = Value::List;
    const Loss losses[] = {
        {"a slot for heroes", Screen::blacksmith, {}, {"heroList,list_hero,6", "btn_ok"}},
        {"a piece taken off", Screen::blacksmith, {}, {"btn_click"}},
        {"a strengthening", Screen::blacksmith, List{BlacksmithTab::strengthen, 1}, {"list_bag,0", "btn_click"}},
        {"a sale from the sheet", Screen::bag, {}, {"page,0", "view_goodsInfo,btn_ok"}},
        {"a sale of what is marked", Screen::bag, 2, {"seller,btn_sell", "page,0", "page,1", "seller,btn_sell"}},
        {"a letter claimed or deleted", Screen::mail, {}, {"list_mail,0", "btn_get"}},
        {"the next letter", Screen::mail, {}, {"list_mail,0", "btn_get"}},
        {"an orb drawn", Screen::orbs, {}, {"obtainView,rung1,btn_draw"}},
        {"orbs composed", Screen::orbs, List{OrbsTab::composite}, {"compositeView,btn_batch"}},
        {"an orb fed", Screen::orbs, List{OrbsTab::swallow}, {"swallowView,btn_Select", "bag,list_bag,5", "swallowView,btn_Fix"}},
        {"a day of the calendar", Screen::signIn, {}, {"btn_day4"}},
        {"the first charge", Screen::activities, List{0}, {"page,Recharge"}},
        {"a gift card", Screen::activities, List{1, 1}, {"page,cards,1,receiveButton"}},
        {"a turn of the wheel", Screen::luckyStar, {}, {"btn_Start"}},
        {"the daily VIP gift", Screen::vipGift, {}, {"btn_get"}},
        {"an offer of the shop", Screen::shop, {}, {"list_shop,0,buy"}},
        {"coins", Screen::fastBuy, RewardKind::coins, {"slot1"}},
        {"a recruit", Screen::tavern, 0, {"extractView,hero_0,buyHero"}},
        {"a mercenary", Screen::tavern, 1, {"engageView,btn_diamond"}},
        {"all souls", Screen::tavern, 2, {"destinyView,buyBtn_0"}},
        {"the best equipment", Screen::heroHall, {}, {"equimentView,btn_atuo"}},
        {"a star", Screen::heroHall, 1, {"aultivateView,upStarBtn"}},
        {"a quality", Screen::heroHall, HallTab::advance, {"advanceView,advanceBtn", "btn_ok"}},
        {"a potion", Screen::heroHall, 3, {"equimentView,list_exp,0"}},
        {"a dismissal", Screen::heroHall, {}, {"heroListPanle,list_hero,5", "equimentView,upgradeBtn", "btn_ok"}},
        {"an avatar", Screen::avatarChoice, {}, {"list_bag,3"}},
        {"an achievement", Screen::achievements, {}, {"section,overall,taskList,0"}},
        {"a task", Screen::tasks, {}, {"taskButton"}},
        {"goods for honor", Screen::ladder, "-1", {"list_exchange,0", "view_goodsInfo,btn_ok"}},
    };
    for (auto& loss : losses) {
        SCOPED_TRACE(loss.what);
        open(loss.screen, loss.parameter);
        loseTheReply(loss.taps);
        server->losesReply = false;
        const std::string afterTheLoss = seen();
        const Value place = dialogs().isShow(loss.screen) ? dialogs().getDlg(loss.screen)->backParam() : Value();
        dialogs().closeAllDialog();
        open(loss.screen, place);
        const std::string changes = differences(afterTheLoss, seen());
        EXPECT_TRUE(changes.empty()) << changes;
        dialogs().closeAllDialog();
    }
}

// Whatever has changed on the server while the line was down.
TEST_F(LostReplyTour, everyScreenShowsWhatHasHappenedMeanwhile) {
    enterAdvanced();
    int letter = 100;
    auto live = [&](sandbox::Player& player) {
        player.base["coin"] = player.have(sandbox::coins) + 1234;
        player.base["diamond"] = player.have(sandbox::diamonds) + 77;
        player.base["lucknum"] = player.have(sandbox::luckyStars) + 1;
        player.honor += 10;
        player.pot += 30;
        player.give(101, 3);
        player.give(503, 1);
        player.props.erase(player.props.begin());
        player.equip.erase(player.equip.end() - 1);
        player.learn(player.heroes[0], 3000);
        player.mail.push_back({{"id", ++letter}, {"from", "@"}, {"content", "x"}, {"time", letter * 3600}, {"items", sandbox::Json::array()}});
        server->skip(2 * 60 * 60);
    };
    for (auto& visit : everyScreen) {
        SCOPED_TRACE(visit.name);
        visit.open();
        wait(2);
        server->cut();
        ASSERT_TRUE(waitForDialog(Screen::message));
        live(account());
        connectAgain();
        ASSERT_TRUE(visit.isOpen());
        auto sceneToo = [&] { return visit.kind == Visit::scene ? seenIn(*session().layerSence) + seen() : seen(); };
        const std::string afterwards = sceneToo();
        const Value place = visit.kind == Visit::dialog ? dialogs().getDlg(visit.name)->backParam() : Value();
        dialogs().closeAllDialog();
        if (visit.kind == Visit::scene) {
            scenes().changeScene(Screen::login == visit.name ? Screen::city : Screen::dungeonMap == visit.name ? Screen::city : Screen::dungeonMap);
            scenes().changeScene(visit.name);
        } else {
            dialogs().open(visit.name, place);
        }
        wait(2.5);
        const std::string changes = differences(afterwards, sceneToo());
        EXPECT_TRUE(changes.empty()) << changes;
        Visit::backToCity();
        wait(0.5);
    }
}

}  // namespace
