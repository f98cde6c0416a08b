#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Story.h"
#include "game/widgets/DialogBackground.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/HeroShow.h"
#include "game/widgets/HeroStrip.h"
#include "tests/tours/Tour.h"

namespace {

// A strip, and the figure of whom it chooses.
class TestHeroes : public Dialog {
public:
    CONTROL(strip, make<HeroListRender>().at(53, 530).size(854, 101));
    CONTROL(figure, make<HeroShow>().at(480, 420));
    CONTROL(badge, make<HeroBadge>().at(340, 180));
    std::vector<Ref<HeroData>> chosen;

protected:
    void init() override { background = create<DialogBackgroundBase>(); }
    void addListenerHandler() override { addContextListener(EventType::UPDATE_HERO_SELECTED, &TestHeroes::heroChosen); }

private:
    void heroChosen(Ref<HeroData> hero) {
        chosen.push_back(hero);
        figure->updateHero(hero);
        badge->setHero(*hero);
    }
};
CLASS(TestHeroes)

class HeroWidgetsTour : public Tour {
protected:
    Ref<TestHeroes> openHeroes(bool advanced) {
        start();
        signIn(advanced);
        auto screen = dialogs().open<TestHeroes>();
        EXPECT_TRUE(waitFor([&] { return screen->figure->clip(); }));
        return screen;
    }
};

TEST_F(HeroWidgetsTour, theStripChoosesHeroesAndSellsSlots) {
    auto screen = openHeroes(true);
    auto heroes = instance<HeroDataMgr>().byPower();
    EXPECT_GT(heroes.front()->getPower(), heroes.back()->getPower());
    tap("strip,list_hero,2");
    screen->strip->setSelectedIndex(2);
    EXPECT_EQ(screen->chosen, (std::vector{heroes[0], heroes[2], heroes[2]}));
    wait(0.5);
    picture("strip");

    auto& cards = *screen->strip->list_hero;
    int slots = player().hero_gridCount;
    cards.scrollToItem(slots);
    wait(0.1);
    double position = cards.horizontalPosition();
    picture("last-cards");
    tap(fmt::format("strip,list_hero,{}", slots));
    ASSERT_TRUE(waitForDialog(Screen::confirm));
    wait(0.5);
    tap("btn_ok");
    ASSERT_TRUE(waitFor([&] { return player().hero_gridCount == slots + 1; }));
    wait(0.5);
    EXPECT_EQ(screen->strip->getChildItem(slots)->hero()->id, 0);
    EXPECT_EQ(cards.horizontalPosition(), position);
    EXPECT_TRUE(screen->strip->getChildItem(2)->child("effect_012")) << "The glow stays with the hero.";
    EXPECT_EQ(screen->chosen.size(), 3u);
}

TEST_F(HeroWidgetsTour, theFigureActsOnTapsAndIsTheHeroAskedForLast) {
    auto screen = openHeroes(true);
    auto& figure = *screen->figure;
    auto playing = [&] { return figure.clip()->animation->name; };
    for (auto* action : {"attack", "move", "win", "underattack", "attack"}) {
        tap("figure");
        tap("figure");
        EXPECT_EQ(playing(), action);
        ASSERT_TRUE(waitFor([&] { return playing() == "idle"; }));
    }

    auto heroes = instance<HeroDataMgr>().byPower();
    figure.updateHero(heroes[1]);
    figure.updateHero(heroes[2]);
    wait(1);
    ASSERT_EQ(figure.count(), 1);
    EXPECT_EQ(figure.clip()->name, RoleShow::hash().getValue(heroes[2]->show)->avatar);
}

}  // namespace
