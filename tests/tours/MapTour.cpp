#include "game/features/map/NighteMareView.h"
#include "game/features/map/QorGiftTollgateComponent.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"
#include "tests/tours/MapSteps.h"

namespace {

constexpr int lastStage = 264, firstDungeon = 1001, lastDungeon = 1013;

class MapTour : public MapSteps {
protected:
    sandbox::Player& account() { return *server->player("advanced"); }
    void signInAt(int nextStage, int width = 960, int height = 640) {
        account().base["tollgateid"] = nextStage;
        start(width, height);
        signIn(true);
    }
    static std::string tip() {
        auto& tips = instance<RollTips>();
        return tips.parent() ? dynamic_cast<TextField&>(tips.at(1)).text() : "";
    }
};

TEST_F(MapTour, showsEveryPage) {
    signInAt(lastStage);
    enterMapOf(1);
    for (int page = 0; page < 12; ++page) {
        map().list_map->setHorizontalPosition(960 * page);
        wait(0.1);
        picture(fmt::format("chapter-{}", page + 1));
    }
    tap("btn_return");
    wait(0.2);
    chooseStage(firstDungeon);
    picture("dungeon");
    showStage(lastDungeon);
    picture("dungeon");
}

}  // namespace
