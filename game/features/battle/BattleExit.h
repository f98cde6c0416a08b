#pragma once

// Leads from a battle, fought or given up, back to where it was entered: the map, the arena or the ladder.
void leaveBattle();

// To the map that has the stage: the dungeons' or the world's.
void backToTheMap();
