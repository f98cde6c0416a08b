/*
 * Plays the three panels of the tavern, the offer, the mercenaries and the wheel of souls, against
 * the sandbox server. The fixture's helpers open the dialog, let time pass in one leap and read
 * the wheel; the tests tap controls by their paths and compare the screen, the client's data and
 * the server's account. The first test follows new heroes from the tavern to the formation, and
 * the second fixes the server's dice to know where the light must stop. The last two replace
 * replies by command, and such a replacement holds until an empty handler is set for the same
 * command.
 */
#include "game/features/formation/EmBattleDlg.h"
#include "game/features/tavern/MercenaryIconRender.h"
#include "game/features/tavern/TavernDialog.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/ConfigData.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/HeroSteps.h"

namespace {

class TavernTour : public HeroSteps {
protected:
    // Dereferences the dialog at once, so the tavern must be open.
    static TavernDialog& tavern() { return *dialogs().getDlg<TavernDialog>(); }
    void openTavern(TavernDialog::Tab tab) {
        dialogs().open<TavernDialog>(int(tab));
        wait(1.5);
    }
    // Passes the time as one long client step: 200 seconds would otherwise be 6000 frames. The
    // short wait then runs ordinary frames, in which client and server can exchange what the leap
    // has set off.
    void skip(int seconds) {
        server->step();
        application().step(seconds);
        wait(0.1);
    }
    // The award screen must be open already. Nothing is tapped here: after the picture it has to
    // close by itself.
    void seeRecruitOut(std::string_view name) {
        ASSERT_TRUE(dialogs().isShow(Screen::goodsAward));
        wait(2.4);
        picture(name);
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::goodsAward); }));
    }
    SoulCell& cell(int index) { return control<SoulCell>(fmt::format("destinyView,wheel,heroIcon_{}", index)); }
    int soulsShown() {
        int count = 0;
        for (int i = 0; i < SoulWheel::cellCount; ++i)
            count += cell(i).img->visible;
        return count;
    }
    // Gives the cell that was lit last.
    int watchTheLight() {
        // Stays -1 if no cell is ever lit, which no expected index matches.
        int lit = -1;
        // The close button is hidden while the light runs, so its return marks the end. Call this
        // only after a draw has begun.
        EXPECT_FALSE(find("btn_close")->visible);
        EXPECT_TRUE(waitFor([&] {
            // The cells are read before the button is looked at, so the light of the very last
            // frame still counts. A frame without light keeps the earlier index.
            for (int i = 0; i < SoulWheel::cellCount; ++i)
                lit = cell(i).selectMc->visible ? i : lit;
            return find("btn_close")->visible;
        }));
        return lit;
    }
};

TEST_F(TavernTour, recruitsFromTheOfferAndHires) {
    // This changes the server's account before the client signs in. Five heroes remain, and the
    // counts and indexes further down build on that.
    auto& owned = server->player("advanced")->heroes.get_ref<sandbox::Json::array_t&>();
    std::erase_if(owned, [](auto& hero) { return hero["seat"] == 0; });  // so that the strips show the recruits without a swipe
    enterAdvanced();
    auto& heroes = instance<HeroDataMgr>();
    openTavern(TavernDialog::EXTRACT);
    picture("offer");
    auto card = tavern().extractView->hero_1;
    // Type, quality and the expected balance are noted before the purchase, to be compared with
    // what it leaves behind.
    int type = card->hero->type, quality = card->hero->quality;
    int left = account().have(card->currency) - card->price;
    answer("extractView,hero_1,buyHero");
    seeRecruitOut("recruit");
    EXPECT_EQ(account().have(card->currency), left);
    // The server appends a new hero to its list, so the last id there finds the same hero in the
    // client's hash.
    auto recruit = heroes.hash.getValue(account().heroes.back()["id"].get<int>());
    EXPECT_EQ(std::pair(recruit->type, recruit->quality), std::pair(type, quality));
    card = nullptr;
    picture("bought");

    tap("btn_close");
    skip(200);
    openTavern(TavernDialog::EXTRACT);
    EXPECT_EQ(sent("CSearchhero").size(), 1u) << "The offer is kept.";
    EXPECT_EQ(text("extractView,hero_1,buyHero,face"), said("alreadyBuy"));
    // This text covers 6:00 to 6:59. A count of ten minutes has less than 600 - 200 = 400 seconds
    // left here, which is 6:40.
    EXPECT_TRUE(text("extractView,text_time").starts_with("0:6:")) << text("extractView,text_time");

    // Another rate makes another price, and the question must repeat the one on the button. The
    // table is shared, so the old rate is put back before the real purchase, with a second for the
    // shown price to follow.
    const double usualRate = std::exchange(configData().diamond_per_min, 1);
    wait(1);
    auto price = text("extractView,text_diamond");
    tap("extractView,btn_Refresh");
    wait(0.5);
    EXPECT_EQ(text("txt_info"), Langue::filled("tavernBuy", price)) << "whatever the table says";
    tap("btn_close");
    configData().diamond_per_min = usualRate;
    wait(1);

    int diamonds = player().diamond - number("extractView,text_diamond");
    tap("extractView,btn_Refresh");
    wait(0.5);
    answer("btn_ok");
    EXPECT_EQ(player().diamond, diamonds);
    EXPECT_EQ(tavernData().heroList.size(), 3u);
    wait(0.5);
    // Leaps to just before the end of the new count; the last seconds run frame by frame, so that
    // the next tap falls on the first moment at which the refresh is free.
    skip(597);
    ASSERT_TRUE(waitFor([&] { return text("extractView,text_time") == said("REFRESH_ONE"); }));
    answer("extractView,btn_Refresh");
    // One request came from the first opening, one from the paid refresh and one from the free
    // one.
    EXPECT_EQ(sent("CSearchhero").size(), 3u);
    EXPECT_EQ(player().diamond, diamonds) << "It is free from the first moment on.";

    // This goes straight to the stage, without the frame that the tour's own tap adds, hence the
    // wait.
    application().stage()->tap(*tavern().tabs->tabBtns()[TavernDialog::ENGAGE]);
    wait(0.5);
    drag("engageView,list_mercenary", -400, 0);
    wait(1.5);
    // Puts the list at a known place, wherever the swipe has left it, so that the entries 5, 6 and
    // 9 can be tapped.
    tavern().engageView->list_mercenary->scrollToItem(6);
    wait(0.1);
    tap("engageView,list_mercenary,9");
    wait(0.6);
    picture("locked");
    tap("engageView,btn_diamond");
    // The client itself holds back the purchase of a locked mercenary; no request leaves it.
    EXPECT_EQ(sent("CHeroBuy").size(), 0u);
    tap("engageView,list_mercenary,6");
    wait(0.6);
    picture("mercenary");
    answer("engageView,btn_diamond");
    seeRecruitOut("hired");
    // Five heroes were kept, one was recruited and one hired.
    EXPECT_EQ(heroes.hash.size(), 7);
    EXPECT_EQ(text("engageView,btn_diamond,face"), said("Already_Buy"));

    // Seven places for seven heroes: the hall is full. Client and server each keep their own
    // number, so both are set.
    player().hero_gridCount = 7;
    account().base["herotab"] = 7;
    tap("engageView,list_mercenary,5");
    answer("engageView,btn_diamond");
    EXPECT_EQ(shownTip(), said("MaxHero"));
    tavern().selectPanel(TavernDialog::EXTRACT);
    tap("extractView,hero_0,buyHero");
    EXPECT_EQ(shownTip(), said("MaxHero"));
    // The one request is that of the first recruit; the full hall stopped the second before it was
    // sent.
    EXPECT_EQ(sent("CBuyhero").size(), 1u);
    tap("btn_close");

    dialogs().open(Screen::heroHall);
    wait(0.5);
    tap(fmt::format("heroListPanle,list_hero,{}", heroes.indexByPower(recruit)));
    EXPECT_EQ(text("heroStage,txt_heroName"), recruit->name);
    tap("closeBtn");

    // The third way: a hero is forged from the souls that the wheel gives.
    player().hero_gridCount = 8;
    account().base["herotab"] = 8;
    openTavern(TavernDialog::DESTINY);
    // This button empties the wheel, so the soul in the first entry is among those gained, and its
    // pile must grow.
    int soul = tavernData().heroSoulVector.at(0)->id, souls = WidgetData::pileByType(soul);
    answer("destinyView,buyBtn_0");
    EXPECT_GT(WidgetData::pileByType(soul), souls);
    account().give(soul, 40);
    tapAndWait("btn_close");
    dialogs().open(Screen::itemInfo, WidgetData::getWidgetByType(soul));
    wait(0.6);
    answer("view_forge,btn_ok");
    // Ends the test here on failure, because the loop below reads the server's list up to index 7.
    ASSERT_EQ(heroes.hash.size(), 8);

    GameMessage::gotoTollgateData(40, scenes().sceneClass);
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(1);
    auto& field = *dialogs().getDlg<EmBattleDlg>()->field;
    // The indexes 5, 6 and 7 are the recruited, the hired and the forged hero, in the order in
    // which they came.
    for (size_t newcomer = 5; newcomer < 8; ++newcomer) {
        auto hero = heroes.hash.getValue(account().heroes[newcomer]["id"].get<int>());
        // An empty place is tapped on its icon, a taken one on itself. Each newcomer replaces the
        // one before on the same place.
        tapAndWait(field.list_grid[0]->data() ? "field,pos1" : "field,pos1,empty_ico");
        answer(fmt::format("list_hero,list_hero,{}", heroes.indexByPower(hero)));
        wait(0.6);
        EXPECT_EQ(field.list_grid[0]->data()->id, hero->id);
    }
}

TEST_F(TavernTour, theLightStopsWhereTheServerSays) {
    enterAdvanced(1024, 768);
    openTavern(TavernDialog::DESTINY);
    EXPECT_EQ(sent("CSearchhero").size(), 0u);
    EXPECT_EQ(text("destinyView,leftTmies"), "5/5");
    picture("wheel");

    // The lowest draw takes the first soul, in cell 0. Further down, limit - 1 takes the last one,
    // in cell 8.
    server->random = [](int) { return 0; };
    answer("destinyView,buyBtn_2");
    wait(1);
    picture("running");
    EXPECT_EQ(watchTheLight(), 0);
    EXPECT_FALSE(cell(0).img->visible);
    EXPECT_EQ(text("destinyView,leftTmies"), "4/5");
    // The price counts the souls still on the wheel: nine less the one drawn. After the second
    // draw it is seven times the rate.
    EXPECT_EQ(text("destinyView,buyBtn_0,price"), std::to_string(8 * configData().herosoul_cq));
    tap("destinyView,buyBtn_2");
    EXPECT_EQ(shownTip(), said("HAS_GOLD_CD"));

    server->random = [](int limit) { return limit - 1; };
    answer("destinyView,buyBtn_1");
    EXPECT_EQ(watchTheLight(), 8);

    // Read after the second draw, so that only the price of the remaining seven is measured.
    int diamonds = player().diamond;
    answer("destinyView,buyBtn_0");
    wait(2.2);
    picture("flying");
    EXPECT_EQ(player().diamond, diamonds - 7 * configData().herosoul_cq);
    EXPECT_EQ(soulsShown(), 0);
    tap("destinyView,buyBtn_1");
    EXPECT_EQ(shownTip(), said("NO_HAS_HERO"));

    skip(configData().herosoul_cd);
    EXPECT_EQ(sent("CHerosoul").size(), 2u) << "It fills itself,";
    // Once false it stays false, so a close button that is hidden in a single frame of the refill
    // is noticed.
    bool mayLeave = true;
    ASSERT_TRUE(waitFor([&] {
        mayLeave = mayLeave && find("btn_close")->visible;
        return soulsShown() == SoulWheel::cellCount;
    }));
    EXPECT_TRUE(mayLeave) << "and keeps nobody for it.";

    diamonds = player().diamond - number("destinyView,fushBtn,price");
    answer("destinyView,fushBtn");
    ASSERT_TRUE(waitFor([&] { return isSeen("btn_close"); }));
    EXPECT_EQ(player().diamond, diamonds);

    // Takes the coins from the server's account; the short wait lets the client learn of it before
    // it judges the price.
    account().take(sandbox::coins, player().coin);
    wait(0.1);
    tavern().selectPanel(TavernDialog::EXTRACT);
    wait(1);
    tapAndWait("extractView,hero_0,buyHero");
    EXPECT_EQ(shownTip(), said("notEnoughCoin"));
    EXPECT_TRUE(dialogs().isShow(Screen::fastBuy));
    EXPECT_TRUE(sent("CBuyhero").empty());
}

TEST_F(TavernTour, asksAgainForWhatWasRefused) {
    enterAdvanced();
    // Opening the offer and then the wheel gets both requests refused, so neither panel has
    // anything to show.
    auto refuse = [](sandbox::Exchange& now) { now.reply({{"code", 9}}); };
    server->answerWith(CSearchhero::CMD, refuse);
    server->answerWith(CHerosoul::CMD, refuse);
    openTavern(TavernDialog::EXTRACT);
    tavern().selectPanel(TavernDialog::DESTINY);
    wait(0.5);
    server->answerWith(CSearchhero::CMD, {});
    server->answerWith(CHerosoul::CMD, {});
    // On a wheel without souls the button fetches them instead of drawing one: a draw would leave
    // one cell empty.
    answer("destinyView,buyBtn_1");
    EXPECT_EQ(soulsShown(), SoulWheel::cellCount);
    tavern().selectPanel(TavernDialog::EXTRACT);
    answer("extractView,btn_Refresh");
    EXPECT_EQ(tavernData().heroList.size(), 3u);
}

TEST_F(TavernTour, canBeLeftWhateverTheServerDoes) {
    enterAdvanced(2340, 1080);
    server->answerWith(CHerosoul::CMD, [](sandbox::Exchange& now) {
        // Position 1 lies on the wheel and 77 far outside it; the draw below is answered with 77
        // as well.
        sandbox::Json souls = {{{"pos", 1}, {"id", 30005}, {"type", 0}}, {{"pos", 77}, {"id", 30005}, {"type", 0}}};
        now.reply({{"code", 0}, {"time", 0}, {"lefttimes", 5}, {"herosoul", souls}});
    });
    server->answerWith(CGetherosoul::CMD, [](sandbox::Exchange& now) { now.reply({{"code", 0}, {"pos", 77}}); });
    openTavern(TavernDialog::EXTRACT);
    picture("wide");

    // A refused refresh leaves the heroes that he sees, who can be bought.
    server->answerWith(CBuyhero::CMD, [](sandbox::Exchange& now) { now.code(ReplyCode::error); });
    // Purchases are refused too, so the hero stays on offer for the second round, and the count of
    // requests goes from 1 to 2.
    int bought = 0;
    for (int code : {7, int(ReplyCode::error)}) {
        // The code is captured by value, since the server keeps the handler after this round of
        // the loop.
        server->answerWith(CSearchhero::CMD, [code](sandbox::Exchange& now) { now.reply({{"code", code}}); });
        tapAndWait("extractView,btn_Refresh");
        answer("btn_ok");
        answer("extractView,hero_0,buyHero");
        EXPECT_EQ(requests("CBuyhero"), ++bought) << "after the code " << code;
        wait(1.5);
    }
    server->answerWith(CSearchhero::CMD, {});
    server->answerWith(CBuyhero::CMD, {});

    // What the server did while the line was down shows as soon as it is up again.
    tapAndWait("extractView,btn_Refresh");
    // The offer changes on the server while the reply is lost; only a client that asks anew can
    // show the other hero.
    tapAndLoseTheReply("btn_ok", [&] { account().offer[0]["type"] = 30007; });
    EXPECT_EQ(tavern().extractView->hero_0->hero->type, 30007);
    tapAndLoseTheReply("extractView,hero_0,buyHero", [&] { account().offer.erase(0); });
    EXPECT_EQ(text("extractView,hero_0,buyHero,face"), said("alreadyBuy"));

    server->answerWith(CIsHeroBuy::CMD, [](sandbox::Exchange& now) {
        constexpr int unheardOf = 9;
        // The first offer has a state that the client does not know and must leave its texts
        // empty; the second can be hired as usual.
        sandbox::Json offers = {{{"id", 1}, {"state", unheardOf}}, {{"id", 2}, {"state", MercenaryState::forHire}}};
        now.reply({{"code", 0}, {"heroes", offers}});
    });
    tavern().selectPanel(TavernDialog::ENGAGE);
    wait(0.5);
    picture("strange-offer");
    EXPECT_EQ(text("engageView,btn_diamond,face"), "");
    EXPECT_EQ(text("engageView,list_mercenary,0,txt_state"), "");
    server->answerWith(CIsHeroBuy::CMD, {});
    tap("engageView,list_mercenary,1");
    tapAndLoseTheReply("engageView,btn_diamond", [&] { account().hired.insert(tavernData().MercenaryList.at(1)->id); });
    tapAndWait("engageView,list_mercenary,1");
    EXPECT_EQ(text("engageView,btn_diamond,face"), said("Already_Buy"));

    tavern().selectPanel(TavernDialog::DESTINY);
    wait(3);
    EXPECT_EQ(sent("CHerosoul").size(), 1u) << "A wheel without time is not asked for again and again.";
    answer("destinyView,buyBtn_1");
    // The reply names a position without a soul, so the player gets a tip instead of a light that
    // runs forever.
    EXPECT_EQ(shownTip(), said("NOt_Get_SOUL"));

    tapAndLoseTheReply("destinyView,buyBtn_1", [] {});
    // The restored line brings exactly one new request for the wheel.
    EXPECT_EQ(sent("CHerosoul").size(), 2u);

    server->silent = true;
    tap("destinyView,buyBtn_2");
    server->cut();
    ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    // Paths are looked up in the top dialog first, so a message left above the tavern would hide
    // its close button.
    dialogs().deleteDlgByClass(Screen::message);
    wait(0.1);
    tap("btn_close");
    EXPECT_FALSE(dialogs().isShow(Screen::tavern));
}

}  // namespace
