/*
 * Checks the game's message handlers from the request to what the player sees, with a test server
 * giving the replies. The fixture loads small tables and notes every stage that is about to load;
 * `answer` fixes the reply to a command, and `server.push` sends one that was not asked for. A
 * test then calls the handler, lets steps pass so that request and reply can travel, and compares
 * the player's data, the tip, the box and the log of requests. Since replies come later, a check
 * made without waiting would see the state of before.
 */
#include "game/features/startup/Main.h"
#include "game/framework/CodeError.h"
#include "game/framework/Guide.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/Bags.h"
#include "game/player/DungeonChallenges.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Payments.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/ShowLoader.h"
#include "tests/player/Online.h"
#include "tests/tables/Pack.h"

namespace {

class Handlers : public Online {
protected:
    Handlers() {
        loadTables({
            R"(hero [{"id":30005,"type":30005,"name":"剑士","hp":100}])",
            R"(item [{"id":1,"type":501,"name":"令牌","tab":2}])",
            R"(vip [{"id":1,"chat":10},{"id":2,"chat":8},{"id":3,"chat":6},{"id":4,"chat":4}])",
            R"(tollgate [{"id":5,"type":1,"tired":6},{"id":1001,"type":1,"tired":6},{"id":20005,"type":1,"tired":6,"nightmare":5},
                         {"id":20006,"type":1,"tired":6,"consume":"{501,3}"}])",
        });
        // A stage is noted as its id and a second number, such as ` 5/0`, with a leading space so
        // that several stay apart.
        auto loading = [this](Event& event) {
            battles += fmt::format(" {}/{}", event.data.list()[0].whole(), event.data.list()[1].whole());
        };
        instance<ViewDispatcher>().listen(EventType::LOAD_STAGE, {&instance<ViewDispatcher>(), loading});
        scenes().changeScene(Screen::login);
    }
    void answer(int command, const sandbox::Json& fields) {
        // The fields are captured by value, because the server calls this after `answer` has
        // returned. The reply serves later requests of the same command too.
        server.answerWith(command, [fields](sandbox::Exchange& now) { now.reply(fields); });
    }
    std::string battles;
};

}  // namespace

TEST_F(Handlers, leadANewAccountIntoTheCityAndAKnownOneToo) {
    auto& player = instance<GameMgr>();
    instance<ConnectMessage>().isDeviceLogin = true;
    for (int round = 0; round < 2; ++round) {  // the second time the registration turns into a login
        connect();
        ConnectMessage::sendRegisterHandler("dev1", "dev1");
        // This asserts, since the rest of the round makes no sense in another scene.
        ASSERT_GE(until([] { return scenes().isScene(Screen::gameLoading); }), 0);
        EXPECT_EQ(requests(), round ? "CZUMQLogin CZUMQLogin" : "CZUMQLogin CGivehero");
        EXPECT_EQ(ShowLoader::shown(), round == 1) << "a login is waited for until the next scene";
        ShowLoader::remove();

        gameSocket().sendData(create<CRetrieveAllData>());
        ASSERT_GE(until([] { return scenes().isScene(Screen::city); }), 0);
        step();
        step();
        EXPECT_EQ(requests(),
                  std::string("CRetrieveAllData") + (round ? "" : " CGivehero") + " CSign CInitTask CFbNightmareInfo");
        EXPECT_EQ(instance<HeroDataMgr>().hash.values()[0]->type, 30005);
        EXPECT_GT(player.coin, 0);
        EXPECT_EQ(player.vipData->baseVip->chat, 10);

        leave();
        // One sum covers the coins, the stage, the heroes and the bag: nothing of the account may
        // be left for the next round.
        EXPECT_EQ(player.coin + player.tollgateID + instance<HeroDataMgr>().hash.size() + WidgetData::hash().size(), 0);
    }
    EXPECT_TRUE(server.player("dev1")->password.matches(md5("a_zarnetdev1").substr(0, 8)));
    EXPECT_FALSE(localData().has(LocalShareManager::USER_PWD)) << "only what the player typed is kept for the next start";
}

TEST_F(Handlers, sayWhyALoginFailed) {
    connect();
    for (auto [status, text] : {std::pair{128, "loginError"},
                                {11, "userExist"},
                                {21, "securityCodeNoAcount"},
                                {22, "pwdError"},
                                {23, "passwordNotNull"},
                                {127, "loginError"}}) {
        // The status is sent as the id as well, so the wait below can tell this reply from the one
        // before. The tip could not, as two statuses share `loginError`.
        answer(11000, {{"status", status}, {"id", status}});
        constants().username = "anna";
        constants().password = "geheim";
        ConnectMessage::login();
        EXPECT_TRUE(ShowLoader::shown());
        ASSERT_GE(until([id = status] { return constants().UID == id; }), 0);
        EXPECT_EQ(tip(), Langue::getLangue(text));
        EXPECT_FALSE(ShowLoader::shown()) << "the player must be able to correct it";
    }
    constants().password = "";
    requests();
    // An empty password is stopped before anything is sent, and the login scene stays.
    ConnectMessage::login();
    step();
    EXPECT_EQ(requests(), "");
    EXPECT_TRUE(scenes().isScene(Screen::login));
}

TEST_F(Handlers, tellEveryErrorAtAnOrb) {
    play();
    const std::pair<int, void (*)(int, int)> requests[] = {{CEmbed::CMD, EquipMessage::sendInputGem},
                                                           {CUnembed::CMD, EquipMessage::sendUnGem}};
    for (auto [command, send] : requests) {
        for (int code : {127, 128, 130, 131, 255}) {
            server.answerWith(command, [code](sandbox::Exchange& now) { now.code(code); });
            send(1, 1);
            // The overlay goes when the reply has been handled. Without this wait `tip()` could
            // still show the code before.
            until([] { return !ShowLoader::shown(); });
            EXPECT_EQ(tip(), errorWithCode("ENCHANTING_LOSE_ERROR", code));
        }
    }
}

TEST_F(Handlers, noticeAServerThatDoesNotAnswerAPing) {
    play();
    scenes().changeScene(Screen::login);
    requests();
    services().activated.raise();
    step();
    EXPECT_EQ(requests(), "") << "the login scene needs no server yet";
    scenes().changeScene(Screen::city);
    services().activated.raise();
    // This ping is answered, so eight seconds must pass without a box. The silent one further down
    // is told after about five.
    EXPECT_LT(until([] { return !box().empty(); }, 8), 0);
    EXPECT_EQ(requests(), "CPingSocket");
    server.silent = true;
    services().activated.raise();
    EXPECT_NEAR(until([] { return !box().empty(); }, 8), 5, .5);

    dialogs().closeAllDialog();  // lost while the app rests: told when it is back
    // While the application is stopped, the loss must be remembered but not shown; the box comes
    // with `activated`.
    application().stop();
    server.cut();
    step();
    step();
    EXPECT_EQ(box(), "");
    application().start();
    services().activated.raise();
    EXPECT_EQ(box(), Val::getlange("connect_again"));
}

TEST_F(Handlers, knowWhichOfTheirTextsTheServerSends) {
    play();
    answer(13066, {{"custom", "1001|0,1002|1"}});
    RoleInfomationMessage::sendeGetSaveRoleInfo(5);
    step();
    step();
    // The reply does not name the text it carries. It belongs to key 5, which was asked for, and
    // must not be taken for the dungeon list.
    EXPECT_TRUE(dungeonChallenges().getPassFbList().empty());
    server.silent = true;  // this reply is lost with its connection
    RoleInfomationMessage::sendeGetSaveRoleInfo(5);
    step();
    server.silent = false;
    // The lost request must be forgotten with its connection. If it were still first in line, the
    // next reply would be booked under key 5 and the dungeon list would stay empty.
    reconnect();
    RoleInfomationMessage::sendeGetSaveRoleInfo(DungeonChallenges::serverKey);
    EXPECT_GE(until([] { return dungeonChallenges().getPassFbList() == std::vector<std::string>{"1001|0", "1002|1"}; }, 1), 0);
}

TEST_F(Handlers, keepAReceiptUntilItIsConfirmed) {
    play();
    // Stores a receipt, lets the server answer it with `code`, and returns what is still kept.
    // Codes 0 and 1 settle the receipt, while 2 leaves it in place.
    auto keptAfter = [&](const char* receipt, int code) {
        server.answerWith(CDiamondshop::CMD, [code](sandbox::Exchange& now) { now.code(code); });
        payments().storeAnswered(receipt);
        step();
        step();
        return localData().getText(LocalShareManager::CHARGE);
    };
    EXPECT_EQ(keptAfter("refused", 2), "refused");
    EXPECT_EQ(box(), Langue::getLangue("buyDiamondFail"));
    dialogs().closeAllDialog();
    application().stop();
    // The receipt is settled while the application rests, but its message waits until the player
    // is back.
    EXPECT_EQ(keptAfter("credited", 0), "refused");
    EXPECT_EQ(box(), "");
    application().start();
    services().activated.raise();
    EXPECT_EQ(box(), Langue::getLangue("buyDiamondSuccess"));
    EXPECT_EQ(keptAfter("credited before", 1), "refused");

    // A confirmation that no request is waiting for must not remove the kept receipt.
    server.push("SDiamondshop", {{"code", 0}});
    step();
    step();
    EXPECT_EQ(localData().getText(LocalShareManager::CHARGE), "refused") << "nothing was asked";

    auto& hash = constants().userPwdMd5;
    localData().signedIn("me,1", hash);
    payments().order("order", [] {});
    // `hash` refers to the shared field, and the assignment happens before the call is entered, so
    // the record is signed in under the new password. The receipt of the order placed before must
    // still join the same account's list.
    localData().signedIn("me,1", hash = "with another password");
    payments().storeAnswered("late");
    EXPECT_EQ(localData().getText(LocalShareManager::CHARGE), "refused,late");
}

TEST_F(Handlers, enterStagesThatThePlayerCanPayFor) {
    auto& player = instance<GameMgr>();
    play();
    player.tired = 5;
    // Returns the stages loaded by this attempt alone, as `exchange` empties the note for the next
    // one.
    auto enter = [&](int id) {
        GameMessage::gotoTollgateData(id);
        step();
        step();
        return std::exchange(battles, "");
    };
    // The stage takes 6 stamina and the player has 5, so nothing loads. With exactly 6 it does.
    EXPECT_EQ(enter(5), "");
    EXPECT_TRUE(dialogs().isShow(Screen::confirm)) << "stamina is offered";
    dialogs().closeAllDialog();
    player.tired = 6;
    EXPECT_EQ(enter(5), " 5/0");
    EXPECT_EQ(enter(1001), " 1001/2");
    // An id that is in no table is ignored.
    EXPECT_EQ(enter(4711), "");
    // This stage is first put to the server: code 2 keeps the player out, and code 0 lets him in.
    for (int code : {2, 0}) {
        answer(22021, {{"code", code}});
        EXPECT_EQ(enter(20005), code ? "" : " 20005/0");
    }
    EXPECT_EQ(enter(20006), "") << "it costs three of the goods";
    EXPECT_FALSE(dialogs().isShow(Screen::confirm));
    auto goods = create<GoodsVO>();
    goods->id = 1;
    goods->type = 501;
    goods->pile = 3;
    // `{501,3}` in the table asks for three goods of type 501. With a pile of 3 the player is not
    // let in at once but asked first.
    Bags::createProps({goods});
    EXPECT_EQ(enter(20006), "");
    EXPECT_NE(dialogs().getDlg<ResignDlg>()->txt_info->text().find("3x令牌"), std::string::npos);
    // The dialog does not take touches right after it opens, and an earlier tap would be lost.
    until([] { return dialogs().getDlg<ResignDlg>()->touchable; });
    application().stage()->tap(*dialogs().getDlg<ResignDlg>()->btn_ok);
    EXPECT_EQ(battles, " 20006/0");
}

TEST_F(Handlers, leadBackFromABattle) {
    instance<GameMgr>().tired = 6;
    GameMessage::gotoTollgateData(5);
    // The stage was entered without a `WayBack`, so there is nowhere to return to.
    EXPECT_FALSE(GameMessage::gotoTollgateBack());
    scenes().changeScene(Screen::city);
    dialogs().open<MsgDialog>("passes");
    dialogs().open<ResignDlg>();
    // The way back is taken before the dialogs are closed. It brings back the city and the
    // confirmation, but not the passing message.
    GameMessage::gotoTollgateData(5, WayBack::here());
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_TRUE(GameMessage::gotoTollgateBack());
    EXPECT_TRUE(scenes().isScene(Screen::city));
    EXPECT_TRUE(dialogs().isShow(Screen::confirm));
    EXPECT_EQ(box(), "");
}

TEST_F(Handlers, orderTheBestBattlesByPower) {
    play();
    std::string slots;
    Object listener;
    instance<ViewDispatcher>().listen(EventType::UPDATE_BATTLE_VIDEO_RANK,
                                      {&listener, [&](Event& e) {
                                           for (auto& slot : e.data.list())
                                               slots += slot.none() ? " -"
                                                                    : fmt::format(" {}:{}", slot.object<VideoRankSlot>()->power,
                                                                                  slot.object<VideoRankSlot>()->index);
                                       }});
    answer(34010, {{"videoRankInfo", {{{"power", 900}}, {{"power", 500}}}}});
    GameMessage::sendBattleRank(5);
    // The weaker battle comes first, and each slot keeps its place in the server's list: 500 was
    // second there and has index 1. The third slot has no battle and stays empty.
    EXPECT_GE(until([&] { return slots == " 500:1 900:0 -"; }, 1), 0) << slots;
}

TEST_F(Handlers, followWhatTheServerChanges) {
    auto game = create<Game>();
    application().stage()->add(game, 0);
    auto& bag = WidgetData::hash();
    auto& player = instance<GameMgr>();
    play();
    int told = 0;
    player.onUpateMoney.add({game.get(), [&] { ++told; }});
    server.push("SGet_game_coin", {{"coin", 77}});
    server.push("SGet_game_honor", {{"honor", 5}});
    // Seats 1 and 3 hold the same piece, so its deletion further down has to clear both.
    server.push("SNewhero", {{"id", 8}, {"type", 30005}, {"seat1", 100001}, {"seat3", 100001}, {"seat2", 7}});
    server.push("SAllgoods",
                {{"type", 3}, {"props", {{{"id", 7}, {"type", 501}, {"pile", 4}}, {{"id", 9}, {"type", 501}, {"pile", 1}}}}});
    // The second list updates what is there: item 7 goes from 4 to 6, and a pile of 0 removes item
    // 9.
    server.push("SAllgoods", {{"type", 3}, {"props", {{{"id", 7}, {"type", 501}, {"pile", 6}}, {{"id", 9}, {"pile", 0}}}}});
    step();
    step();
    // 77 * 100 + 5 * 10 + 2 = 7752, where the 2 says that coins and honour were each told once.
    EXPECT_EQ(player.coin * 100 + player.honor * 10 + told, 7752);
    EXPECT_EQ(bag.getValue(7)->pile, 6);
    EXPECT_EQ(bag.getValue(7)->name, "令牌");
    EXPECT_FALSE(bag.getValue(9));

    server.push("SDelGoods", {{"props", {{{"id", 100001}}, {{"id", 7}}}}});
    step();
    step();
    // 100001 leaves both its seats, while 7 stays in seat 2 although the same message takes the
    // goods with that id from the bag.
    EXPECT_EQ(instance<HeroDataMgr>().hash.getValue(8)->worn(), (std::vector{0, 7, 0, 0, 0})) << "only equipment is worn";
    EXPECT_FALSE(bag.getValue(7));
    server.push("SDeletehero", {{"heroes", {8}}});
    server.push("SMsgCode", {{"type", 1}, {"code", 1003}});
    step();
    step();
    EXPECT_FALSE(instance<HeroDataMgr>().hash.getValue(8));
    // A message of type 1 is shown as a tip and in the box, hence the text twice.
    EXPECT_EQ(tip() + box(), Langue::getLangue("serverFull") + Langue::getLangue("serverFull"));
    game->dispose();
}

TEST_F(Handlers, buyOneThingAtATime) {
    loadTables({R"(item [{"id":1,"type":1,"name":"金币","picture":"icon_1"}])",
                R"(shop [{"id":21,"type":1,"count":10000,"cost":0.002},{"id":22,"type":1,"count":50000,"cost":0.0018}])"});
    play();
    requests();
    dialogs().open(Screen::fastBuy, 1);
    auto press = [] { application().stage()->tap(*dialogs().getDlg(Screen::fastBuy)->find("slot1,star")); };
    step(1);
    press();
    // The first purchase is still unanswered, so this one must be held back; the log below has a
    // single `CShop`.
    GoodsMessage::onSendBuyItem(21);  // from another screen, before the reply has come
    ASSERT_GE(until([] { return tip() == "购买成功"; }), 0);
    EXPECT_EQ(requests(), "CShop");
    answer(13021, {{"code", 2}});
    step();
    step(1);  // or it would be the second half of a double tap
    press();
    ASSERT_GE(until([] { return tip() == "钻石不足"; }), 0);
    EXPECT_EQ(requests(), "CShop") << "after the reply the next one goes out";
}
TEST_F(Handlers, raiseAHeroWhoDrankWhicheverScreenIsOpen) {
    constexpr int id = 8, risen = 4;
    play();
    auto vo = create<HeroVO>();
    vo->id = id;
    vo->type = 30005;
    vo->level = 1;
    instance<HeroDataMgr>().create(*vo);
    answer(CHeroPotion::CMD, {{"code", 0}, {"level", risen}});
    GoodsMessage::onSendUseExp(id, 1);
    auto hero = instance<HeroDataMgr>().hash.getValue(id);
    // The hero rises when the reply comes, with no screen open to pass the news on.
    EXPECT_GE(until([&] { return hero->level == risen; }, 1), 0);

    // A battle has taught him more since, and the next potion does not lift him to another level.
    int celebrations = 0, drunk = 0;
    instance<ViewDispatcher>().listen(EventType::PLAY_HERO_ANIMATION, {hero.get(), [&] { ++celebrations; }});
    instance<ViewDispatcher>().listen(EventType::UPDATE_HERO_INFO, {hero.get(), [&] { ++drunk; }});
    // The hero now has level 5, and the reply names 5 too, so the potion changes nothing that
    // would be celebrated.
    instance<HeroDataMgr>().learned(hero, risen + 1, 0);
    answer(CHeroPotion::CMD, {{"code", 0}, {"level", risen + 1}});
    GoodsMessage::onSendUseExp(id, 1);
    // Waiting for the update proves that the reply was handled. Otherwise zero celebrations would
    // only mean that it had not come yet.
    EXPECT_GE(until([&] { return drunk > 0; }, 1), 0);
    EXPECT_EQ(celebrations, 0);
}

TEST_F(Handlers, sellStaminaToThoseWhoMayHaveIt) {
    configData().tired_max = 100;
    loadTables({R"(vip [{"id":1,"tired_buy":1},{"id":2,"tired_buy":2},{"id":3,"tired_buy":3},{"id":4,"tired_buy":9}])"});
    play();
    requests();
    auto& player = instance<GameMgr>();
    // Sets the player up, asks for stamina, agrees, and returns the question, the tip and the
    // requests sent, parted by slashes. `vip` is an index into the list that starts at 0.
    auto outcome = [&](int diamonds, int tired, int vip, int bought) {
        player.diamond = diamonds;
        player.tired = tired;
        player.buy_tired_count = bought;
        player.vipData->baseVip = VipData::list()[size_t(vip)];
        GoodsMessage::onBuyTiredClick();
        auto asked = dialogs().getDlg<ResignDlg>();
        auto question = asked->txt_info->text();
        asked->btn_ok->trigger();
        step(.3);
        auto told = tip();
        // A request still under way must finish first, or its reply would change the numbers of
        // the next case.
        if (ShowLoader::shown()) until([] { return !ShowLoader::shown(); });
        instance<RollTips>().removeFromParent();
        return question + "/" + told + "/" + requests();
    };
    // 79 diamonds miss the price by one, and a stamina of 100 equals `tired_max`: both are turned
    // down without a request.
    EXPECT_EQ(outcome(79, 0, 3, 0), "是否花费80钻石购买体力？/钻石不足/");
    EXPECT_EQ(outcome(500, 100, 3, 0), "是否花费80钻石购买体力？/体力已经满了/");
    // Index 1 allows two purchases and both are used, so the tip names the next row, which allows
    // three. The price has risen from 80 to 140 with the two bought.
    EXPECT_EQ(outcome(500, 0, 1, 2), "是否花费140钻石购买体力？/VIP2每天可以购买3次体力/CGet_tired");
    answer(11027, {{"code", 0}, {"tired", 60}, {"num", 3}});
    EXPECT_EQ(outcome(500, 0, 3, 2), "是否花费140钻石购买体力？/购买成功/CBuy_tired");
    // 60 * 10 + 3 = 603: both numbers are taken from the server's reply.
    EXPECT_EQ(player.tired * 10 + player.buy_tired_count, 603);
}
