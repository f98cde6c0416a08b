/*
 * Opens the hero hall and tries its strip of heroes and its figure through taps. Opening it also
 * hangs up a listener that records the id of the hero in each selection event. The strip's test
 * compares this record with the order of its own choices, while the figure's test asks which
 * animation is playing and whose figure is left.
 */
#include "game/features/heroes/HeroDialog.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Story.h"
#include "tests/tours/Tour.h"

namespace {

// The strip of heroes and the figure of whom it chooses, as the hero hall has them.
class HeroWidgetsTour : public Tour {
protected:
    Ref<HeroDialog> openHall() {
        start();
        signIn(true);
        auto remember = [this](Event& event) { chosen.push_back(event.data.as<Ref<HeroData>>()->id); };
        // Listens before the hall is opened, so that the choice made on opening is recorded as
        // well.
        instance<ViewDispatcher>().listen(EventType::UPDATE_HERO_SELECTED, {&dialogs(), remember});
        tap("icon,view_title,btn_hero");
        auto hall = dialogs().getDlg<HeroDialog>();
        // The clip may come later than the dialog, and the tests dereference it.
        EXPECT_TRUE(waitFor([&] { return hall->heroStage->_heroAvatar->clip(); }));
        return hall;
    }

    std::vector<int> chosen;  // the heroes' ids
};

TEST_F(HeroWidgetsTour, theStripChoosesHeroesAndSellsSlots) {
    auto screen = openHall();
    auto heroes = instance<HeroDataMgr>().byPower();
    EXPECT_GT(heroes.front()->getPower(), heroes.back()->getPower());
    tap("heroListPanle,list_hero,2");
    screen->heroListPanle->setSelectedIndex(2);
    EXPECT_EQ(chosen, (std::vector{heroes[0]->id, heroes[2]->id, heroes[2]->id}));
    wait(0.5);
    picture("strip");

    auto& cards = *screen->heroListPanle->list_hero;
    int slots = player().hero_gridCount;
    cards.scrollToItem(slots);
    wait(0.1);
    double position = cards.horizontalPosition();
    picture("last-cards");
    // Places count from zero, so this is the first card beyond the slots owned: with 20 slots,
    // card 20.
    tap(fmt::format("heroListPanle,list_hero,{}", slots));
    ASSERT_TRUE(waitForDialog(Screen::confirm));
    wait(0.5);
    tap("btn_ok");
    ASSERT_TRUE(waitFor([&] { return player().hero_gridCount == slots + 1; }));
    wait(0.5);
    EXPECT_EQ(screen->heroListPanle->getChildItem(slots)->hero()->id, 0);
    EXPECT_EQ(cards.horizontalPosition(), position);
    EXPECT_TRUE(screen->heroListPanle->getChildItem(2)->child("effect_012")) << "The glow stays with the hero.";
    EXPECT_EQ(chosen.size(), 3u);
}

TEST_F(HeroWidgetsTour, theFigureActsOnTapsAndIsTheHeroAskedForLast) {
    auto screen = openHall();
    auto& figure = *screen->heroStage->_heroAvatar;
    auto playing = [&] { return figure.clip()->animation->name; };
    // The second of two quick taps must not skip to the next action, and the fifth round shows
    // that the four start over with attack.
    for (auto* action : {"attack", "move", "win", "underattack", "attack"}) {
        tap("heroStage,_heroAvatar");
        tap("heroStage,_heroAvatar");
        EXPECT_EQ(playing(), action);
        ASSERT_TRUE(waitFor([&] { return playing() == "idle"; }));
    }

    auto heroes = instance<HeroDataMgr>().byPower();
    figure.updateHero(heroes[1]);
    figure.updateHero(heroes[2]);
    wait(1);
    // The two updates came without a frame between them, and one child must be left.
    ASSERT_EQ(figure.count(), 1);
    EXPECT_EQ(figure.clip()->name, RoleShow::hash().getValue(heroes[2]->show)->avatar);
}

}  // namespace
