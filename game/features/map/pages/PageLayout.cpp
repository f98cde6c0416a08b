/*
 * Finds the page layout for a chapter number.
 */
#include "game/features/map/pages/PageLayout.h"

const PageLayout* PageLayout::ofChapter(int chapterID) {
    static constexpr const PageLayout* mainLine[] = {&map_world_0Base, &map_world_1Base, &map_world_2Base,  &map_world_3Base,
                                                     &map_world_4Base, &map_world_5Base, &map_world_6Base,  &map_world_7Base,
                                                     &map_world_8Base, &map_world_9Base, &map_world_10Base, &map_world_11Base};
    // Tested first, as the range check below would turn 1001 away.
    if (chapterID == dungeonChapter) return &map_world_1000Base;
    // Guards the index: chapter 1 reads entry 0, chapter 12 reads entry 11, while 0 and 13 give
    // null.
    if (chapterID < 1 || chapterID > int(std::size(mainLine))) return nullptr;
    return mainLine[chapterID - 1];
}
