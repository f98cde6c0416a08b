/*
 * Checks when features open, how badges lead the player to new ones, and what is reported to the
 * server. `feature` puts rows into the shared table and `reach` sets the player's progress, then
 * the gate is asked and its badges, tips and reports are compared. A row's `statue` goes from 0
 * for closed through 1 for announced to 2 for visited, and each advance made by the gate is sent
 * once.
 */
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "tests/player/Online.h"

// The gate of the features, with a few of its own.
class DisparkTest : public Online {
protected:
    // The row returned is the one in the table, so a test sees what the gate writes to it. A row
    // with the same id is replaced.
    static Ref<DisparkData> feature(int id, int point, int level, int type = 0) {
        auto row = create<DisparkData>();
        row->id = id;
        row->point = point;
        row->level = level;
        row->type = type;
        DisparkData::hash().put(id, row);
        return row;
    }
    static void reach(int stage, int level) {
        // `tollgateID` is the stage that comes next: with stage 4 passed it is 5, and a feature
        // that needs point 5 is still closed.
        instance<GameMgr>().tollgateID = stage + 1;
        auto& heroes = instance<HeroDataMgr>().hash;
        heroes.clear();
        if (!level) return;
        auto hero = create<HeroData>();
        hero->level = level;
        heroes.put(1, hero);
    }
    Ref<Sprite> control(const char* name) {
        auto sprite = create<Sprite>();
        sprite->add(create<Quad>(80, 40));
        disparkControl().addDisplay(name, sprite);
        return sprite;
    }
    // A control starts with one child, its quad, so whatever is beyond that is a badge.
    static int badges(const Ref<Sprite>& control) { return control->count() - 1; }
    std::string reports() {  // "id=status" of each since the last call
        step();
        std::string all;
        for (auto& request : server.received)
            if (request.name == "CSetfunData")
                all += fmt::format("{}{}={}", all.empty() ? "" : " ", request.fields["id"].get<int>(),
                                   request.fields["value"].get<int>());
        // Requests of other kinds are dropped here too.
        server.received.clear();
        return all;
    }
};

TEST_F(DisparkTest, tellsWhatAFeatureStillTakes) {
    // clang-format off
    struct { int point, level, stage, hero, status; const char* tip; } cases[] = {
        {5, 0, 4, 0, 0, "通过第5关后开启"},        {5, 0, 5, 0, 0, nullptr},
        {0, 10, 9, 0, 0, "英雄达到10级后开启"},    {0, 10, 0, 10, 0, nullptr},
        {8, 12, 8, 11, 0, "英雄达到12级后开启"},   {8, 12, 7, 12, 0, "通过第8关后开启"},
        {8, 12, 7, 11, 0, "通过第8关且英雄达到12级后开启"}, {8, 12, 7, 11, 1, nullptr},
        {0, 0, 9, 9, 2, nullptr}};
    // clang-format on
    for (auto& c : cases) {
        // The tip of the case before must go, or a feature that opens silently would seem to have
        // given one.
        instance<RollTips>().removeFromParent();
        feature(3, c.point, c.level)->statue = c.status;
        reach(c.stage, c.hero);
        // For 8 and 12, stage 7 and a hero of 11 miss both conditions, and the tip names both. The
        // same numbers with status 1 are open, as the status outweighs them.
        EXPECT_EQ(disparkControl().isOpenHandler(Feature::tavern), !c.tip) << c.point << " " << c.level;
        EXPECT_EQ(tip(), c.tip ? c.tip : "");
    }
    feature(3, 0, 0);
    EXPECT_FALSE(disparkControl().isOpenHandler(Feature::tavern)) << "only the server opens it";
}

TEST_F(DisparkTest, badgesTheWayToWhatIsNew) {
    play();
    for (int id : {1, 15})
        feature(id, 1, 0);
    reach(1, 0);
    auto strengthen = control("equintment_table_2"), forge = control("equintment_table_1"), smithy = control("house_label_3");
    auto& gate = disparkControl();
    // Asking twice must not add a second badge: three controls with one each give 3.
    for (int i = 0; i < 2; ++i) {
        gate.addDisparkHandler(Feature::strengthen);
        gate.addDisparkHandler(Feature::forge);
    }
    EXPECT_EQ(badges(strengthen) + badges(forge) + badges(smithy), 3);

    reports();
    gate.removeDisparkHandler(Feature::strengthen);
    EXPECT_EQ(reports(), "1=2");
    // The smithy loses its badge with the first feature, though the forge is still new. Adding
    // both again restores it for the forge alone.
    EXPECT_EQ(badges(strengthen) + badges(smithy), 0);
    EXPECT_EQ(badges(forge), 1);
    gate.addDisparkHandler(Feature::strengthen);
    gate.addDisparkHandler(Feature::forge);
    EXPECT_EQ(badges(strengthen), 0);
    EXPECT_EQ(badges(smithy), 1) << "it leads to the other one, too";

    smithy->dispose();
    forge->dispose();
    // The gate must cope with controls that are gone, so the last references are dropped before a
    // new control takes the same name.
    smithy = forge = nullptr;       // the player is inside by now
    control("equintment_table_1");  // and its screen has made the control anew
    gate.removeDisparkHandler(Feature::forge);
    // The second removal must stay silent, as the report below holds a single entry.
    gate.removeDisparkHandler(Feature::forge);
    EXPECT_EQ(reports(), "15=2");
}

TEST_F(DisparkTest, announcesOneAfterAnother) {
    play();
    // Only the battle feature has type 1. `checkMajorOpen` passes it over, and `checkBattleOpen`
    // takes it to 2 without a dialog.
    auto shop = feature(11, 5, 0), tavern = feature(3, 3, 0), battle = feature(10, 2, 0, 1);
    auto label = control("house_label_0");
    auto& gate = disparkControl();
    reach(5, 0);
    reports();
    gate.checkMajorOpen();
    ASSERT_TRUE(dialogs().isShow(Screen::featureOpened));
    EXPECT_EQ(reports(), "11=1");
    gate.checkMajorOpen();  // the way back from the map asks twice
    // Four steps of 0.4 seconds give the first announcement time to close and the next to open.
    for (int i = 0; i < 4; ++i)
        step(.4);
    EXPECT_EQ(reports(), "3=1");
    EXPECT_EQ(dialogs().getDlg(Screen::featureOpened)->count(), 1);
    for (int i = 0; i < 4; ++i)
        step(.4);
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_EQ(badges(label), 1);

    gate.checkBattleOpen();
    EXPECT_EQ(reports(), "10=2");
    // A list without entries sets the known rows back to 0, and an announcement must not follow
    // from that.
    gate.changeStatues({});  // the server has forgotten all
    for (int i = 0; i < 4; ++i)
        step(.4);
    EXPECT_TRUE(dialogs().isEmpty());
    EXPECT_EQ(shop->statue + tavern->statue + battle->statue, 0);

    shop->statue = 2;
    instance<GameMgr>().initAllData();
    EXPECT_EQ(shop->statue, 0) << "it belongs to the account";
}
