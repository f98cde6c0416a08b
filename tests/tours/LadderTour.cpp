/*
 * Plays the ladder against the sandbox server: registration, challenges and revenges, bought
 * chances, the exchange, and news that arrives while somebody reads. The tests set up the account
 * on the server first, then sign in and act by taps, and compare what the popup shows with the
 * client's ladder data and the server's own state. Several change the server behind the client's
 * back or hold its replies, to see that old data, double taps and late answers do no harm.
 */
#include "game/features/ladder/ExchangeOffers.h"
#include "game/features/ladder/QorPvpComponent.h"
#include "game/features/ladder/QorPvpRegulationComponent.h"
#include "game/features/ranks/QorHerosHallComponent.h"
#include "game/framework/Services.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "tests/tours/GoodsSteps.h"

namespace {

class LadderTour : public GoodsSteps {
protected:
    static QorPvpInfoManager& ladder() { return instance<QorPvpInfoManager>(); }
    static QorPvpComponent& popup() { return *dialogs().getDlg<QorPvpComponent>(); }
    // The codes count from one, the texts from zero: code 4 reads the entry at index 3.
    static std::string refusal(size_t code) { return Langue::getLans("pvpErrors").at(code - 1); }
    void openLadder() { visitHouse("effcet_pvp_house", Screen::ladder); }
    void chooseTab(QorPvpComponent::Tab tab) {
        application().stage()->tap(*popup().tabMenu_bars->tabBtns()[tab]);
        wait(0.4);
    }
    // Brings the place into view and gives the path of its row.
    std::string rowOf(int place) {
        auto& rows = ladder().rankList;
        // The path needs the index in the client's list, which is not the place itself. A place
        // that is not in the list gives the index behind the last row.
        int index = int(std::ranges::find(rows, place, [](auto& row) { return row->pos; }) - rows.begin());
        // Callers tap or drag the row right away, so it must have been scrolled into view. This
        // also moves the list, which the tests of reading positions have to allow for.
        popup().list_ladder->scrollToItem(index);
        wait(0.1);
        return fmt::format("list_ladder,{}", index);
    }
    static double stationOf(int tier) {  // the middle of its badge on the bar
        auto* badge = popup().tiers->child(fmt::format("ui_iocn_qualifying{}", tier));
        return badge->x() + badge->width() / 2;
    }
    // Goes from the formation to the ladder again and tells whether the battle was won. The reward
    // is checked only after a win.
    bool fightAndReturn(std::string_view pictureName) {
        startBattle();
        watchBattle();
        wait(3);
        dialogs().deleteDlgByClass(Screen::tasks);  // they open above a win when it has finished one
        picture(pictureName);
        bool won = player().sBattle->won();
        if (won) {
            EXPECT_EQ(number("txt_gold"), 500);
            EXPECT_EQ(number("honor,amount"), 20);
        }
        leaveResult();
        // The dialog alone is not enough: callers read places and counts at once, and those are
        // settled when the loader has gone too.
        EXPECT_TRUE(waitFor([] { return dialogs().isShow(Screen::ladder) && !ShowLoader::shown(); }));
        wait(0.2);
        return won;
    }
};

TEST_F(LadderTour, aNewcomerRegistersAndStartsAtTheBottom) {
    // Without a name and a place the account is a newcomer, and the house opens the registration
    // instead of the ladder.
    account().base["arenaname"] = "";
    account().ladderRank = 0;
    auto& veteran = server->enroll("veteran");
    veteran.base["arenaname"] = "老兵";
    // A known player in the middle, to see later that the newcomer has pushed nobody down.
    veteran.ladderRank = 60;
    enterAdvanced(1024, 768);
    visitHouse("effcet_pvp_house", Screen::ladderRegistration);
    tap("btn_random");
    EXPECT_FALSE(control<TextInput>("txt_input").selectedText().empty());
    auto submit = [this](std::string_view name) {
        // Emptied first, as the name from the round before would otherwise still stand in the
        // field.
        control<TextInput>("txt_input").setText("");
        type("txt_input", name);
        tapAndWait("btn_ok");
    };
    // Length is judged by what can be seen: one letter between blanks, or three characters that
    // show nothing, are too short, and seven signs are too long.
    const std::pair<const char*, const char*> refused[] = {
        {" a ", "nameShort"},  {"剑", "nameShort"},  {"一二三四五六七", "nameLong"},     {"ab**", "nameNoHarmonious"},
        {"月见草", "nameUse"}, {"^.7.$", "nameUse"}, {"笨\u00AD蛋", "nameNoHarmonious"}, {"\u3164\u3164\u3164", "nameShort"}};
    for (auto [name, tip] : refused) {
        submit(name);
        EXPECT_EQ(shownTip(), said(tip)) << name;
        EXPECT_EQ(player().arenaname, "");
    }
    // Eight names were tried, but two requests went out, as many as there are names refused with
    // nameUse. The other six are turned down before anything is sent.
    EXPECT_EQ(sent("CColiseumRegister").size(), 2u);
    // The rows count from zero, so row 6 is the picture that the server keeps as 7.
    tap("list_hero,6");
    tap("btn_random");
    wait(2.5);
    picture("registration");

    submit(" a.<b>c ");
    ASSERT_TRUE(dialogs().isShow(Screen::ladder));
    EXPECT_FALSE(dialogs().isShow(Screen::ladderRegistration));
    EXPECT_EQ(account().base["picture"], 7);
    EXPECT_EQ(text("standing,txt_rank"), "122");
    EXPECT_EQ(text("standing,txt_lvl_title"), "新兵");
    EXPECT_EQ(sandbox::placeOf(*server, veteran.id), 60) << "a newcomer moves nobody";
    // The newcomer stands in the last row. The blanks around the name are gone, and what looks
    // like markup is shown as plain text.
    EXPECT_EQ(text(fmt::format("list_ladder,{},txt_name", ladder().rankList.size() - 1)), "a.<b>c");
    picture("newcomer");

    // A logout takes the popup away, and it comes again for the next who signs in.
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    // Nothing of the ladder may outlive the logout, or the next player would start with the list
    // of the one before.
    EXPECT_TRUE(ladder().rankList.empty());
    signIn(true);
    openLadder();
    EXPECT_EQ(text("standing,txt_rank"), "122");
}

TEST_F(LadderTour, aWinClimbsADefeatStaysAndARevengeSettlesItsReport) {
    account().ladderRank = 95;  // among rivals who are clearly weaker
    enterAdvanced();
    openLadder();
    picture("ladder");
    const int place = ladder().rank, honor = player().honor;
    // Nobody can challenge himself, so his own row has no button.
    EXPECT_FALSE(isSeen(rowOf(place) + ",btn_pk"));
    // A finger that moves 11 sideways on a rival's row is dragging. Neither a fight nor a look at
    // his heroes may be asked for.
    drag(rowOf(place - 1), 11, 0);
    EXPECT_TRUE(sent("CColiseumRivalFightInfo").empty() && sent("CColiseumRivalHero").empty());

    // The champion is far too strong. A second tap meets the waiting overlay.
    auto champion = rowOf(1);
    // An odd position that no opening of the popup would give by itself, so that finding it again
    // after the battle proves it was kept.
    popup().list_ladder->setVerticalPosition(12);
    // While replies are held the first challenge stays open, and the second tap falls into that
    // time. One request in all is the proof that it did nothing.
    server->held = true;
    tap(champion + ",btn_pk");
    tap("list_ladder,1,btn_pk");
    server->held = false;
    EXPECT_FALSE(fightAndReturn("lost"));
    EXPECT_EQ(sent("CColiseumRivalFightInfo").size(), 1u);
    EXPECT_EQ(popup().list_ladder->verticalPosition(), 12);
    // A day gives ten challenges, and a defeat costs one as well: 10 - 1 = 9. The win and the
    // finished revenge below bring it to 7, while the two that are called off cost nothing.
    EXPECT_EQ(text("standing,txt_count"), "9");
    EXPECT_EQ(sandbox::placeOf(*server, player().uid), place);
    picture("top");

    tap(rowOf(place - 3) + ",btn_pk");
    ASSERT_TRUE(fightAndReturn("won"));
    EXPECT_EQ(text("standing,txt_rank"), std::to_string(place - 3));
    EXPECT_EQ(number("txt_money"), honor + 20);

    // A revenge that is called off, at the question or at the formation, leaves its report.
    chooseTab(QorPvpComponent::reportsTab);
    picture("reports");
    // One report for the defeat and one for the win.
    ASSERT_EQ(popup().list_reports->length(), 2);
    tapAndWait("list_reports,0,btn_pk");
    picture("revenge");
    tapAndWait("verify,cancelButton");
    // The question had switched the manager to a revenge; after a refusal it has to stand at an
    // ordinary challenge again.
    EXPECT_EQ(ladder().type, QorPvpInfoManager::TYPE_PVP);
    tapAndWait("list_reports,0,btn_pk");
    tap("verify,okButton");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(1);
    picture("formation");
    EXPECT_EQ(text("view_Fighting,txt_des6"), "战力未知") << "he stands outside the part of the ladder that is seen";
    tap("btn_close");
    ASSERT_TRUE(waitForDialog(Screen::ladder));
    // Leaving from the formation, one step further on, must keep both reports as well.
    EXPECT_EQ(ladder().fightInfos.size(), 2u);

    chooseTab(QorPvpComponent::reportsTab);
    // Row 0 is about to be avenged, so the report behind it is the one that has to be left.
    const int remaining = ladder().fightInfos[1]->id;
    tapAndWait("list_reports,0,btn_pk");
    tap("verify,okButton");
    // Who wins is left open here. What counts is that the report is settled and a challenge used
    // up.
    fightAndReturn("avenged");
    chooseTab(QorPvpComponent::reportsTab);
    ASSERT_EQ(popup().list_reports->length(), 1);
    EXPECT_EQ(ladder().fightInfos[0]->id, remaining);
    EXPECT_EQ(text("standing,txt_count"), "7");
}

TEST_F(LadderTour, sellsChallengesAndGoodsAndFollowsTheServer) {
    auto& other = server->enroll("other");
    other.base["arenaname"] = "<b>一个长得放不下的名字一个长得放不下的名字</b>";
    other.ladderRank = 79;
    account().beatenBy = {other.id};
    // Ten free challenges and three bought ones are all used: 10 + 3 - 13 = 0. The next tap on a
    // rival therefore asks whether to buy a fourth, which costs 145.
    account().today["pvpFights"] = 13;
    account().today["pvpChances"] = 3;
    enterAdvanced(2340, 1080);
    openLadder();
    picture("wide", {"一个长得"});

    const int place = ladder().rank, diamonds = player().diamond;
    tapAndWait(rowOf(place - 2) + ",btn_pk");
    EXPECT_EQ(text("verify,captionTxt"), "是否花费145钻石购买一次挑战机会？");
    tapAndWait("verify,okButton");
    EXPECT_EQ(player().diamond, diamonds - 145);
    EXPECT_EQ(text("standing,txt_count"), "1");

    // Somebody has moved meanwhile.
    sandbox::takePlace(*server, other, place - 5);
    // The client's list is out of date now. The server refuses with code 4, and the refusal has to
    // bring the new places along.
    tapAndWait(rowOf(place - 2) + ",btn_pk");
    EXPECT_EQ(shownTip(), refusal(4));
    EXPECT_EQ(ladder().getRankInfo(other.id)->pos, place - 5);

    // The bought chance counts as used too: 10 + 4 - 14 = 0. This time no question comes, just the
    // tip, and the ladder stays the top dialog.
    account().today["pvpFights"] = 14;
    tapAndWait(rowOf(place - 2) + ",btn_pk");
    EXPECT_EQ(shownTip(), "VIP4每天可以购买5次挑战机会");
    EXPECT_EQ(dialogs().getTopDialog(), &popup());

    tapAndWait(rowOf(2));
    EXPECT_EQ(shownTip(), said("robot"));
    tapAndWait(rowOf(3));
    EXPECT_EQ(text("title,caption"), "月见草");
    tapAndWait("btn_close");
    wait(2);

    chooseTab(QorPvpComponent::reportsTab);
    // The name arrives with markup in it and has to be shown letter by letter, not obeyed.
    EXPECT_TRUE(text("list_reports,0,txt_about").starts_with("[<b>一个"));
    picture("long-name");
    chooseTab(QorPvpComponent::rulesTab);
    EXPECT_EQ(text("txt_name1"), "11-50");
    picture("rules");
    tapAndWait("sheet");
    EXPECT_FALSE(dialogs().getDlg<QorPvpRegulationComponent>());

    // The goods guide leads straight to the exchange, which stays while the night pays the place's honor.
    tapAndWait("btn_close");
    ViewDispatcher::dispatch(EventType::OPEN_ARENA, "-1");
    wait(0.4);
    // The honor to come is read from the screen before midnight, since the night may change the
    // place and with it the amount.
    const int honor = player().honor + number("standing,txt_horn");
    nextDay();
    wait(0.4);
    EXPECT_EQ(number("txt_money"), honor);
    EXPECT_EQ(text("standing,txt_count"), "10");
    ASSERT_TRUE(isSeen("list_exchange"));
    picture("exchange");

    std::vector<int> ofTierThree;
    // Nothing below level 3 may be offered to tier three. The goods of exactly that level are
    // compared with their order.
    for (auto& offer : exchangeOffers(3)) {
        EXPECT_GE(offer->level, 3);
        if (offer->level == 3) ofTierThree.push_back(offer->widget->type);
    }
    EXPECT_EQ(ofTierThree, (std::vector{214050, 203050, 206050, 504, 514}));
    const int price = number("list_exchange,0,txt_horn");
    tapAndWait("list_exchange,0");
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_EQ(number("txt_money"), honor - price);
}

TEST_F(LadderTour, isReadInPeace) {
    // Twenty reports make the list long enough to be scrolled to 100.
    account().beatenBy.assign(20, sandbox::rivalAt(1).id);
    enterAdvanced();
    openLadder();
    auto news = [this](QorPvpInfoManager::Change what) {
        server->push("SColiseumSend", {{"type", int(what)}});
        wait(0.3);
    };

    // What others do leaves the lists where they are read.
    rowOf(1);
    const double top = popup().list_ladder->verticalPosition();
    news(QorPvpInfoManager::ladderChanged);
    // One request came from opening the ladder and the second from the news, so the list was
    // really loaded anew before its position is compared.
    EXPECT_EQ(requests("CColiseumRankInfo"), 2);
    EXPECT_EQ(popup().list_ladder->verticalPosition(), top);
    chooseTab(QorPvpComponent::reportsTab);
    popup().list_reports->setVerticalPosition(100);
    news(QorPvpInfoManager::reportsChanged);
    EXPECT_EQ(popup().list_reports->verticalPosition(), 100);
    chooseTab(QorPvpComponent::ladderTab);

    // A finger that stops the gliding list challenges nobody.
    rowOf(1);
    drag("list_ladder", 0, -150);
    // The rest proves something only while the list still glides; a tap on a resting list would be
    // a real challenge.
    ASSERT_TRUE(popup().list_ladder->isScrolling());
    int under = 0;
    // Looks for the first row whose button can be touched at this moment. Rows out of view may not
    // exist, so the row is tested before its button is looked up.
    while (!popup().list_ladder->row(under) || !isInReach(*find(fmt::format("list_ladder,{},btn_pk", under))))
        ++under;
    tap(fmt::format("list_ladder,{},btn_pk", under));
    EXPECT_TRUE(sent("CColiseumRivalFightInfo").empty() && sent("CColiseumRivalHero").empty());

    // Of two players who are looked at on a slow line, each has his own heroes, though the first one's screen has closed.
    wait(0.5);
    // Both looks are still unanswered when the replies are let go, and the screen that asked for
    // the first has been closed by then.
    server->held = true;
    tap(rowOf(3));
    tapAndWait("btn_close");
    openLadder();
    tap(rowOf(5));
    server->held = false;
    wait(0.5);
    auto& rival = sandbox::rivalAt(5);
    EXPECT_EQ(text("title,caption"), rival.name());
    auto& heroes = dialogs().getDlg<QorHerosHallComponent>()->list_hero->data();
    // The name could be right above the wrong heroes, so their powers are added up and compared
    // with the rival's.
    int strength = 0;
    for (size_t i = 0; i < rival.heroes.size(); ++i)
        strength += heroes.at(i).object<HeroData>()->getPower();
    EXPECT_EQ(strength, rival.power());
}

TEST_F(LadderTour, opensAtThePlayersOwnPlaceAlsoWhenThatHasChanged) {
    account().ladderRank = 95;
    enterAdvanced();
    openLadder();
    tapAndWait("btn_close");
    // Looked up afresh at each call, since a reload may replace both list and row. Out of view
    // there may be no row, which is why showsHim asks for it first.
    auto ownRow = [] {
        auto& rows = ladder().rankList;
        return popup().list_ladder->row(int(std::ranges::find(rows, ladder().myselfInfo) - rows.begin()));
    };
    auto showsHim = [&] { return ownRow() && isInReach(*ownRow()); };
    // Changed on the server while the popup is closed. The client still remembers 95 and has to
    // follow when it opens.
    account().ladderRank = 3;
    openLadder();
    EXPECT_EQ(text("standing,txt_rank"), "3");
    EXPECT_TRUE(showsHim());

    // Whoever reads already is not disturbed.
    tapAndWait("btn_close");
    account().ladderRank = 95;
    // With the reply held back the popup opens on the old list, and the player can scroll before
    // the new place is known.
    server->held = true;
    openLadder();
    drag("list_ladder", 0, 100);
    wait(1);
    const double readAt = popup().list_ladder->verticalPosition();
    server->held = false;
    wait(0.3);
    EXPECT_EQ(text("standing,txt_rank"), "95");
    // The number above changes at once, but the list stays where the finger has left it, even
    // though his own row is out of sight.
    EXPECT_EQ(popup().list_ladder->verticalPosition(), readAt);
    EXPECT_FALSE(showsHim());
}

TEST_F(LadderTour, showsWhatHappenedWhileItWasClosedOrCutOff) {
    account().ladderRank = 10;  // above rivals who are far stronger
    account().base["diamond"] = 40;
    enterAdvanced();
    openLadder();
    // The glow marks the tier: place 10 still belongs to the first.
    EXPECT_NEAR(find("tiers,glow")->x(), stationOf(1), 1);
    picture("best-tier");

    // The night costs the place and with it the tier.
    tapAndWait("btn_close");
    nextDay();
    wait(0.5);
    dialogs().closeAllDialog();
    openLadder();
    // One place lower is enough, because the second tier begins at 11.
    EXPECT_EQ(text("standing,txt_rank"), "11");
    EXPECT_EQ(number("txt_money"), account().honor);
    EXPECT_EQ(player().rankLevel, 2);
    EXPECT_NEAR(find("tiers,glow")->x(), stationOf(2), 1);
    // The bar rises to the right, so the better tier has the larger x.
    EXPECT_LT(stationOf(2), stationOf(1));

    // A challenge is paid for, but the reply is lost. For the next one the diamonds do not suffice.
    account().today["pvpFights"] = 10;
    tapAndWait(rowOf(9) + ",btn_pk");
    // The server books the purchase and takes the diamonds, but the client never hears of it and
    // has to learn both from a later answer.
    tapAndLoseTheReply("verify,okButton", [this] {
        account().today["pvpChances"] = 1;
        account().base["diamond"] = 10;
    });
    // The lost purchase counts after all: 10 + 1 - 10 = 1.
    EXPECT_EQ(text("standing,txt_count"), "1");
    // Eleven fights use up the bought chance as well. The second one costs 55, and 10 diamonds are
    // left.
    account().today["pvpFights"] = 11;
    tapAndWait(rowOf(9) + ",btn_pk");
    EXPECT_EQ(text("verify,captionTxt"), "是否花费55钻石购买一次挑战机会？");
    tapAndWait("verify,okButton");
    EXPECT_EQ(shownTip(), said("diamendNotEnough"));

    // The server has counted more purchases than the client knows of, and sells no more today.
    account().today["pvpChances"] = 4;
    account().today["pvpFights"] = 14;
    tapAndWait(rowOf(9) + ",btn_pk");
    tapAndWait("verify,okButton");
    EXPECT_EQ(shownTip(), said("vip_max"));

    // A look that was never answered does not lend its name to the next one.
    tapAndLoseTheReply(rowOf(3), [] {});
    // The reply for place 3 never came. If its name were still waiting, it would now stand above
    // the heroes of place 5.
    tapAndWait(rowOf(5));
    EXPECT_EQ(text("title,caption"), sandbox::rivalAt(5).name());
}

}  // namespace
