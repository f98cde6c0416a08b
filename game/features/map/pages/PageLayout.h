#pragma once
#include <span>
#include "game/features/map/pages/MapArt.h"

// One picture on a page. Its x and y are the upper left corner; a turned picture reaches back from there.
// For the mark of a stage they are its middle.
struct MapPiece {
    enum Flip { none = 0, acrossX = 1, acrossY = 2, acrossBoth = acrossX | acrossY };
    const MapArt& art;
    int x, y;
    Flip flip = none;
};

// What a page of the map is made of. Within each table, later pieces lie above earlier ones.
struct PageLayout {
    int firstStage;
    std::span<const MapPiece> strips;   // the ground
    std::span<const MapPiece> scenery;  // what crosses the edge of a page stands on the neighbouring page too, 960 further
    std::span<const MapPiece> trail;
    std::span<const MapPiece> stages;  // in the order of their numbers

    static constexpr int dungeonChapter = 1001;
    static const PageLayout* ofChapter(int chapterID);  // null when it has no page
};

// Each stands in a file of its own beside this one.
extern const PageLayout map_world_0Base, map_world_1Base, map_world_2Base, map_world_3Base, map_world_4Base, map_world_5Base,
    map_world_6Base, map_world_7Base, map_world_8Base, map_world_9Base, map_world_10Base, map_world_11Base, map_world_1000Base;

// The short words of the tables.
namespace mapArt {
inline constexpr auto mirror = MapPiece::acrossX, flip = MapPiece::acrossY, turn = MapPiece::acrossBoth;
}  // namespace mapArt
