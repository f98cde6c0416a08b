/*
 * Checks the rank lists and the view of another player's heroes that opens from their rows. The
 * helpers read the open dialogs' own data, so a test can compare what is drawn with the entries
 * behind it, and they need the dialog in question to be open. Holding, dropping or replacing the
 * server's replies shows that a late, lost or refused one does not mix up titles, names and rows.
 */
#include "game/features/ranks/HeroItemRender.h"
#include "game/features/ranks/QorHerosHallComponent.h"
#include "game/features/ranks/QorRankListComponent.h"
#include "game/tables/SkillData.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "tests/tours/GoodsSteps.h"

namespace {

class RanksTour : public GoodsSteps {
protected:
    static constexpr const char *power = "menu,0", *luck = "menu,1", *honor = "menu,2", *wealth = "menu,3";
    void openRanks() { visitHouse("effcet_lion_house", Screen::ranks); }
    static List& rows() { return *dialogs().getDlg<QorRankListComponent>()->scrollerRankList; }
    static Ref<RankInfo> entry(int index) { return rows().data().at(size_t(index)).as<Ref<RankInfo>>(); }
    static QorHerosHallComponent& hall() { return *dialogs().getDlg<QorHerosHallComponent>(); }
    static Ref<HeroData> heroAt(size_t index) { return hall().list_hero->data().at(index).as<Ref<HeroData>>(); }
    bool isLit(int index) { return control<HeroItemRender>(fmt::format("list_hero,{}", index)).isLit(); }
    // Finds the row by the player's id and scrolls to it before tapping. The search has no end of
    // its own, so the id must be in the list.
    void tapRowOf(int id) {
        int index = 0;
        while (entry(index)->id != id)
            ++index;
        rows().scrollToItem(index);
        tapAndWait(fmt::format("scrollerRankList,{}", index));
    }
};

TEST_F(RanksTour, eachListIsInOrderAndShowsTheOwnRow) {
    // Both are set before the login: no lucky stars leaves him without a rank in that list, and
    // the diamonds put him on top of another.
    account().base["lucknum"] = 0;
    account().base["diamond"] = 9'999'999;
    enterAdvanced();
    openRanks();
    const std::tuple<const char*, const char*, int> kinds[] = {
        {power, "战力", account().power()}, {luck, "幸运星", 0}, {honor, "荣誉", account().honor}, {wealth, "钻石", 9'999'999}};
    for (auto [button, title, own] : kinds) {
        SCOPED_TRACE(title);
        tapAndWait(button);
        EXPECT_EQ(text("txt_rank_type"), title);
        ASSERT_EQ(rows().length(), 99);
        int better = 0;
        for (int i = 0; i < rows().length(); ++i) {
            // Row 0 is compared with itself; from row 1 on, the one before must be at least as
            // good, so equals may follow each other.
            EXPECT_GE(entry(std::max(0, i - 1))->attr, entry(i)->attr);
            better += entry(i)->attr > own;
        }
        EXPECT_EQ(text("rank_myItem,txt_item_name"), player().arenaname);
        EXPECT_EQ(number("rank_myItem,txt_rank_info"), own);
        // The rank is one more than the number of strictly better rows: with three above him he is
        // "NO. 4". Without any points he is told that he has no rank.
        EXPECT_EQ(text("rank_myItem,txt_rank"), own ? fmt::format("NO. {}", better + 1) : said("NO_List_RANK"));
        // Adding 5 to the pointer skips "menu,", so the first picture is called "kind-0".
        picture(fmt::format("kind-{}", button + 5));
    }
    EXPECT_FALSE(isSeen("rank_myItem,txt_rank"));  // the richest has a medal instead
    tapAndWait("btn_close");
    EXPECT_TRUE(scenes().getCurScene()->visible);
    EXPECT_EQ(sent("CRankList").size(), 4u);

    // Only the ladder's list is asked for again, and when it comes late it does not show under another title.
    openRanks();
    // The reply for honor is held back while wealth is chosen. Once released it must not replace
    // the wealth list, whose first row still has 9,999,999.
    server->held = true;
    tapAndWait(honor);
    EXPECT_FALSE(isSeen("rank_myItem"));
    tapAndWait(wealth);
    server->held = false;
    wait(0.3);
    EXPECT_EQ(entry(0)->attr, 9'999'999);
    // Four from the first visit and one for honor: reopening the dialog and choosing wealth cost
    // no request.
    EXPECT_EQ(sent("CRankList").size(), 5u);

    // A list that is lost with the line comes with the next connection.
    tapAndWait("btn_close");
    openRanks();
    tapAndLoseTheReply(honor, [] {});
    EXPECT_EQ(rows().length(), 99);
    tapAndWait("btn_chong");
    EXPECT_TRUE(dialogs().isShow(Screen::vip));
}

TEST_F(RanksTour, showsAnotherPlayersHeroes) {
    for (int type : {30001, 30002, 30003})
        account().addHero(type, 0);
    // This is the hero of type 30003 added last. He is looked up by his type further down, where
    // his bar reads "N/A".
    account().heroes.back()["exp"] = 100000;
    account().base["arenaname"] = "<b>一个长得放不下的名字一个长得放不下的名字</b>";
    account().settled();
    enterAdvanced(1024, 768);
    openRanks();
    tapRowOf(sandbox::rivalId(2));
    EXPECT_EQ(shownTip(), said("robot"));
    EXPECT_TRUE(sent("CRankHero").empty());
    wait(2);

    // One whom a message alone refuses lends nobody his name.
    server->answerWith(CRankHero::CMD,
                       [](auto& now) { now.push("SMsgCode", sandbox::messageCode(sandbox::Notice::serverBusy)); });
    tapRowOf(sandbox::rivalId(91));
    tapAndWait("okButton");
    server->answerWith(CRankHero::CMD, {});

    // Of two who are tapped before the server answers, the second one shows, with his own name.
    auto& rival = sandbox::rivalAt(5);
    // Both requests are under way before either is answered, so name and heroes must both come
    // from the second.
    server->held = true;
    tapRowOf(sandbox::rivalId(91));
    tapRowOf(rival.id);
    server->held = false;
    wait(1);
    EXPECT_EQ(text("title,caption"), rival.name());
    int strength = 0;
    for (size_t i = 0; i < rival.heroes.size(); ++i) {
        // Heroes stand strongest first, so none exceeds the first, and together they make up the
        // rival's power.
        EXPECT_LE(heroAt(i)->getPower(), heroAt(0)->getPower());
        strength += heroAt(i)->getPower();
    }
    EXPECT_EQ(strength, rival.power());
    EXPECT_EQ(hall().list_hero->length(), 9);
    EXPECT_EQ(text("propertys,details,attackValue"), std::to_string(heroAt(0)->attack));
    picture("inspection");

    doubleTap("propertys,lookButton");
    tapAndWait("list_hero,2");
    // The list has nine places even for fewer heroes. Tapping an empty one must leave the third
    // hero chosen.
    tapAndWait("list_hero,6");  // an empty place
    EXPECT_TRUE(isLit(2) && !isLit(0) && isSeen("propertys,skills"));
    EXPECT_EQ(text("equipPanel,hero_name"), heroAt(2)->name);
    EXPECT_EQ(text("propertys,skills,skill1Txt"), SkillData::getSkill(heroAt(2)->skill1)->name);
    picture("skills");
    tapAndWait("btn_close");

    tapRowOf(player().uid);
    ASSERT_EQ(hall().list_hero->length(), 11);
    // The skills were showing when the last player's heroes were closed; the next player starts
    // with the details again.
    EXPECT_TRUE(isSeen("propertys,details"));
    size_t overdue = 0;
    while (heroAt(overdue)->type != 30003)
        ++overdue;
    drag("list_hero", -500, 0);
    wait(1);
    tapAndWait(fmt::format("list_hero,{}", overdue));
    EXPECT_EQ(text("equipPanel,expBar,text"), "N/A");
    picture("bare", {"一个长得"});
    tapAndWait("btn_close");

    // A reply without heroes must also clear the name that the panel showed before.
    server->answerWith(CRankHero::CMD, [](sandbox::Exchange& now) { now.reply(); });
    tapRowOf(rival.id);
    EXPECT_EQ(text("equipPanel,hero_name"), "");
    picture("nobody");
}

}  // namespace
