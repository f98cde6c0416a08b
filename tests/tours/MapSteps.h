#pragma once
#include "game/features/map/NewMainWorld.h"
#include "game/features/map/NewMainWorldRender.h"
#include "tests/tours/Tour.h"

// The steps of a tour that leads over the world map or the dungeon map.
class MapSteps : public virtual Tour {
protected:
    // From the city, or from the map that has the stage: its panel is up, and "view_reward,btn_battle" leads into its battle.
    // Plain stages that are passed cannot be chosen again; bosses and dungeons can.
    void chooseStage(int stage) {
        if (scenes().isScene(Screen::city)) enterMapOf(stage);
        tapStage(stage);
        wait(0.4);
        ASSERT_TRUE(map().view_reward->visible) << "Stage " << stage << " cannot be chosen";
    }
    void enterMapOf(int stage) {
        bool dungeon = isDungeon(stage);
        tapHouse(dungeon ? "effcet_transcript_house" : "effcet_mainline_house");
        ASSERT_TRUE(waitForScene(dungeon ? Screen::dungeonMap : Screen::worldMap));
        wait(0.1);
    }
    void tapHouse(std::string_view name) {
        auto* house = find(fmt::format("town,{}", name));
        ASSERT_TRUE(house) << "There is no " << name;
        dragToMiddle(*house);
        application().stage()->tap(*house);
    }
    void tapStage(int stage) {
        auto* button = showStage(stage);
        ASSERT_TRUE(button) << "The map does not reach stage " << stage;
        application().stage()->tap(*button);
        wait(0.03);
    }
    // Drags the map until the stage is on the screen. Null when the map ends before.
    DisplayObject* showStage(int stage) {
        constexpr int chapters = 12;
        double screen = constants().virtualWidth;
        int page = isDungeon(stage) ? 0 : MainLineData::getPageById(stage) - 1;
        for (int drags = 0; drags < 2 * chapters; ++drags) {
            auto* button = find(fmt::format("list_map,{},tag_{}", page, stage));
            double x =
                button ? middleOf(*button) : (page + 0.5) * Constants::standardWidth - map().list_map->horizontalPosition();
            if (button && x > 0 && x < screen) return button;
            dragAndHold(screen / 2 - x);
        }
        return nullptr;
    }
    // Along the sky. The finger rests before it lifts, so that nothing glides on.
    void dragAndHold(double dx) {
        double scale = constants().scale, reach = constants().virtualWidth - 40;
        dx = std::clamp(dx, -reach, reach);
        Point from{(constants().virtualWidth - dx) / 2 * scale, 100 * scale};
        auto stage = application().stage();
        stage->touch(Touch::began, from);
        for (double share : {0.1, 0.5, 1.0, 1.0, 1.0, 1.0, 1.0, 1.0}) {
            stage->touch(Touch::moved, {from.x + dx * share * scale, from.y});
            wait(0.03);
        }
        stage->touch(Touch::ended, {from.x + dx * scale, from.y});
        wait(0.6);
    }
    static NewMainWorld& map() { return dynamic_cast<NewMainWorld&>(*scenes().getCurScene()); }

private:
    static double middleOf(const DisplayObject& object) {
        return (object.bounds().x + object.bounds().w / 2) / constants().scale;
    }
    void dragToMiddle(const DisplayObject& house) {
        double screen = constants().virtualWidth;
        if (middleOf(house) < 120 || middleOf(house) > screen - 120) dragAndHold(screen / 2 - middleOf(house));
    }
};
