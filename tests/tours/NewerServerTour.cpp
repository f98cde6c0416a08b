// A newer server knows heroes, prizes and souls that the client's tables lack.
#include "game/features/heroes/HeroDialog.h"
#include "game/features/orbs/MagicRender.h"
#include "game/features/rewards/LuckyStarDlg.h"
#include "game/features/tavern/TavernDialog.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Forging.h"
#include "tests/tours/GoodsSteps.h"

// The prepare steps take nothing and return nothing because the table of cases calls them through
// member pointers. Each leaves its screen open with the unknown thing chosen or on offer, and
// leaves the last tap, the one that would spend something, to the test.
class NewerServerTour : public GoodsSteps {
public:
    // The same 4711 serves as a hero's type, as the type of his soul stones and as the id of a
    // soul, so no table may have a row for it.
    static constexpr int unheardOf = 4711, strengtheningStone = 101, lowOrb = 501, betterOrb = 512;

    void open(std::string_view screen, Value parameter = {}) {
        dialogs().open(screen, std::move(parameter));
        wait(1.5);
    }

    // Behind a known hero, whose price stands there until then.
    void chooseTheHero() {
        open(Screen::heroHall, int(HeroDialog::UPGRADE));
        auto& strip = control<HeroStrip>("heroListPanle");
        auto heroes = instance<HeroDataMgr>().byPower();
        // He is looked up by type, since his place in the strip depends on his power. He must be
        // on the account before the player enters.
        auto newcomer = *std::ranges::find_if(heroes, [](auto& hero) { return hero->type == unheardOf; });
        strip.setSelectedIndex(strip.indexOf(newcomer));
        wait(0.6);
        EXPECT_FALSE(isSeen("aultivateView,step,moneyTxt")) << "the price of another star";
    }
    void openTheLuckyWheel() {
        open(Screen::luckyStar);
        server->push("SLuckInitInfo", {{"id", 99}, {"values", 500}});
        wait(0.2);
        for (auto& cell : dialogs().getDlg<LuckyStarDlg>()->cells)
            EXPECT_FALSE(cell->icon->visible) << "a prize of the issue before";
    }
    void openTheWheelOfSouls() {
        // Set before the tavern opens, because opening it asks for the souls. One unknown soul
        // beside a known one must be enough to refuse all three buttons that the cases try.
        server->answerWith(CHerosoul::CMD, [](sandbox::Exchange& now) {
            const sandbox::Json souls = {{{"pos", 1}, {"id", 30005}, {"type", 0}}, {{"pos", 2}, {"id", unheardOf}, {"type", 0}}};
            now.reply({{"code", 0}, {"time", 600}, {"lefttimes", 5}, {"herosoul", souls}});
        });
        open(Screen::tavern, int(TavernDialog::DESTINY));
    }

    // Levels that the tables do not reach.
    void chooseAStone() {
        // With the table empty, whatever level the stone has is one without a row.
        StrengthenData::hash().clear();
        open(Screen::blacksmith, Value::List{BlacksmithTab::strengthen});
        tapAndWait(rowOfGoods("list_bag", strengtheningStone));
    }
    void chooseFood() {
        open(Screen::orbs, Value::List{OrbsTab::swallow});
        auto orbAt = [this](size_t cell) { return control<List>("bag,list_bag").data().at(cell).object<GetMagicOrbs>(); };
        // Rows are keyed by level and quality together. Food of another quality makes sure that
        // the row removed below is not the fed orb's own. The search ends because the test gives
        // orbs of two qualities, 501 and 512.
        size_t food = 1;  // the first is fed
        while (orbAt(food)->quality == orbAt(0)->quality)
            ++food;
        JewelLevData::JewelLevHash().remove(joined(orbAt(food)->level, orbAt(food)->quality));
        tapAndWait("swallowView,btn_Select");
        tapAndWait(fmt::format("bag,list_bag,{}", food));
    }
};

// The account is stocked with stones and orbs first, so that a refusal comes from the gap in the
// tables and not from want of goods.
TEST_F(NewerServerTour, sellsNothingThatIsNotShown) {
    auto& hero = account().addHero(unheardOf, 0);
    hero["foster"] = 3;
    account().give(unheardOf, 99);  // his soul stones
    account().give(strengtheningStone, 9);
    account().give(lowOrb, 1);
    account().give(betterOrb, 1);
    enterAdvanced();
    static constexpr struct {
        const char* name;
        void (NewerServerTour::*prepare)();
        const char *button, *request;
        const char* note = nullptr;  // the text that says why; else a tip does
    } cases[] = {{"a star", &NewerServerTour::chooseTheHero, "aultivateView,upStarBtn", "CHeroStar", "aultivateView,txt_unknown"},
                 {"a turn of the lucky wheel", &NewerServerTour::openTheLuckyWheel, "btn_Start", "CLuck_start"},
                 {"a soul for coins", &NewerServerTour::openTheWheelOfSouls, "destinyView,buyBtn_2", "CGetherosoul"},
                 {"a soul for diamonds", &NewerServerTour::openTheWheelOfSouls, "destinyView,buyBtn_1", "CGetherosoul"},
                 {"all souls", &NewerServerTour::openTheWheelOfSouls, "destinyView,buyBtn_0", "CGetherosoul"},
                 {"a step of strengthening", &NewerServerTour::chooseAStone, "btn_click", "CStrengthen"},
                 {"the food of an orb", &NewerServerTour::chooseFood, "swallowView,btn_Fix", "CJewelry"}};
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        (this->*one.prepare)();
        tap(one.button);
        wait(0.2);
        picture("refused");
        EXPECT_EQ(requests(one.request), 0);
        // A note counts only while it is seen. Without one, or with a hidden one, the tip has to
        // give the same reason.
        EXPECT_EQ(one.note && isSeen(one.note) ? text(one.note) : shownTip(), said("update_data"));
        dialogs().closeAllDialog();
        // Long enough for the tip to go, or the next case could read this one's.
        wait(2.5);
    }
}

// Three cards, but only two heroes in the answer. The first has an unknown type, the second a
// known type with a ravity of 77, and both cards must ask for patience. Only the third, for which
// nothing was sent, may say that its hero is already bought.
TEST_F(NewerServerTour, callsNobodyRecruitedWhomItDoesNotKnow) {
    server->answerWith(CSearchhero::CMD, [](sandbox::Exchange& now) {
        constexpr int known = 30005;
        const sandbox::Json heroes = {{{"id", 1}, {"type", unheardOf}, {"quality", 2}, {"ravity", 1}},
                                      {{"id", 2}, {"type", known}, {"quality", 2}, {"ravity", 77}}};
        now.reply({{"code", 0}, {"cd", 600}, {"heroes", heroes}});
    });
    enterAdvanced();
    open(Screen::tavern, int(TavernDialog::EXTRACT));
    picture("offer");
    for (auto [card, state] : {std::pair{0, "functionWait"}, {1, "functionWait"}, {2, "alreadyBuy"}})
        EXPECT_EQ(text(fmt::format("extractView,hero_{},buyHero,face", card)), said(state));
    EXPECT_FALSE(isSeen("extractView,hero_0,booth,stamp"));
}
