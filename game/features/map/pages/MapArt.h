/*
 * Names the pictures from which the map pages are built, each with its texture and its size in
 * page units. The page tables refer to these constants by reference, so a size changed here
 * changes each place where the picture stands. Being inline, each constant is a single object for
 * the whole program, however many page files include it.
 */
#pragma once

// A picture of the map. It has this one size wherever it stands.
struct MapArt {
    // The key of the picture, apart from its name in the code: meadow, for one, is
    // "worldmap_background2".
    const char* texture;
    int width, height;
};

namespace mapArt {

// The ground, and the end of the land.
inline constexpr MapArt meadow{"worldmap_background2", 237, 640};
// One unit less than its width is where the meadow beside it begins in chapter 1, at x 287, so the
// two overlap by one column and no gap shows.
inline constexpr MapArt coast{"worldmap_background", 288, 641};

// The marks of the stages, until their tags give them the look of the player's progress.
inline constexpr MapArt plain{"ui_zhuxian_xiaoguanka", 90, 90};
// Marks are placed by their middle, so at (301, 150) this one covers x 256 to 346 and y 105 to
// 195.
inline constexpr MapArt boss{"ui_zhuxian_boss_baozi", 90, 90};
// Wider than the other bosses by 30, which takes 15 more on each side of the same middle.
inline constexpr MapArt bigBoss{"ui_zhuxian_bigboss_airenguowang", 120, 120};
// The mark of the dungeon stages, and the only one here that is not square.
inline constexpr MapArt gate{"ui_fuben_eyun", 150, 120};

// Three stones of the trail: the first lie level, the others rise ever more steeply to the right.
inline constexpr MapArt stones1{"ui_zhuxian_luxian1", 37, 37};
// All seven stones share one size, so a piece of the trail can be made steeper without moving it.
// For a trail that falls to the right, the tables mirror or flip them.
inline constexpr MapArt stones2{"ui_zhuxian_luxian2", 37, 37};
inline constexpr MapArt stones3{"ui_zhuxian_luxian3", 37, 37};
inline constexpr MapArt stones4{"ui_zhuxian_luxian4", 37, 37};
inline constexpr MapArt stones5{"ui_zhuxian_luxian5", 37, 37};
inline constexpr MapArt stones6{"ui_zhuxian_luxian6", 37, 37};
inline constexpr MapArt stones7{"ui_zhuxian_luxian7", 37, 37};

// Scenery.
inline constexpr MapArt boat{"worldmap_boat", 49, 43};
inline constexpr MapArt cave{"worldmap_dong", 57, 60};
inline constexpr MapArt city1{"worldmap_city1", 80, 66};
inline constexpr MapArt city2{"worldmap_city2", 142, 106};
inline constexpr MapArt city3{"worldmap_city3", 225, 143};
inline constexpr MapArt desert1{"worldmap_desert1", 69, 53};
inline constexpr MapArt desert2{"worldmap_desert2", 122, 71};
inline constexpr MapArt desert3{"worldmap_desert3", 105, 73};
inline constexpr MapArt desert4{"worldmap_desert4", 118, 59};
inline constexpr MapArt desert5{"worldmap_desert5", 63, 30};
inline constexpr MapArt desert6{"worldmap_desert6", 111, 50};
inline constexpr MapArt desert7{"worldmap_desert7", 62, 37};
inline constexpr MapArt desert8{"worldmap_desert8", 101, 63};
inline constexpr MapArt farmland1{"worldmap_farmland1", 87, 61};
inline constexpr MapArt farmland2{"worldmap_farmland2", 72, 54};
inline constexpr MapArt grave1{"worldmap_grave1", 38, 37};
inline constexpr MapArt grave2{"worldmap_grave2", 34, 31};
inline constexpr MapArt grave3{"worldmap_grave3", 45, 42};
inline constexpr MapArt grave4{"worldmap_grave4", 51, 41};
inline constexpr MapArt grave5{"worldmap_grave5", 181, 129};
inline constexpr MapArt house1{"worldmap_house1", 83, 70};
inline constexpr MapArt house2{"worldmap_house2", 87, 77};
inline constexpr MapArt house3{"worldmap_house3", 111, 73};
inline constexpr MapArt house4{"worldmap_house4", 115, 76};
inline constexpr MapArt house5{"worldmap_house5", 30, 35};
inline constexpr MapArt house6{"worldmap_house6", 44, 33};
inline constexpr MapArt lake1{"worldmap_lake1", 126, 137};
inline constexpr MapArt lake2{"worldmap_lake2", 130, 126};
inline constexpr MapArt mountain1{"worldmap_mountain1", 120, 64};
inline constexpr MapArt mountain2{"worldmap_mountain2", 134, 91};
// On the dungeon page these stand in columns about 59 apart in height. At 135 tall, each covers
// the lower 76 of the one before it.
inline constexpr MapArt mountain3{"worldmap_mountain3", 108, 135};
inline constexpr MapArt mountain4{"worldmap_mountain4", 136, 74};
inline constexpr MapArt mountain5{"worldmap_mountain5", 184, 134};
inline constexpr MapArt mountain6{"worldmap_mountain6", 111, 78};
inline constexpr MapArt mountain7{"worldmap_mountain7", 180, 103};
inline constexpr MapArt mountain8{"worldmap_mountain8", 129, 97};
inline constexpr MapArt mountain9{"worldmap_mountain9", 35, 28};
inline constexpr MapArt mountain10{"worldmap_mountain10", 63, 50};
// The widest piece of scenery: on a page 960 wide it crosses the right edge from any x above 703.
inline constexpr MapArt rift1{"worldmap_rift1", 257, 100};
inline constexpr MapArt rift2{"worldmap_rift2", 194, 138};
inline constexpr MapArt sheep{"worldmap_sheep", 17, 18};
inline constexpr MapArt tree1{"worldmap_tree1", 237, 155};
inline constexpr MapArt tree2{"worldmap_tree2", 161, 138};
inline constexpr MapArt tree3{"worldmap_tree3", 116, 114};
inline constexpr MapArt tree4{"worldmap_tree4", 82, 63};
inline constexpr MapArt tree5{"worldmap_tree5", 86, 43};
inline constexpr MapArt tree6{"worldmap_tree6", 42, 53};
inline constexpr MapArt tree7{"worldmap_tree7", 47, 53};
inline constexpr MapArt tree8{"worldmap_tree8", 46, 40};
inline constexpr MapArt tree9{"worldmap_tree9", 98, 74};
inline constexpr MapArt tree10{"worldmap_tree10", 177, 131};
inline constexpr MapArt tree11{"worldmap_tree11", 47, 46};
inline constexpr MapArt tree12{"worldmap_tree12", 43, 37};
// At 47 wide, two of these set 26 apart, as at x 295 and 321 in the dungeons, overlap by 21, and
// the later one in the table lies in front.
inline constexpr MapArt tree13{"worldmap_tree13", 47, 48};

}  // namespace mapArt
