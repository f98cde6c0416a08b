#pragma once
#include "engine/assets/AssetManager.h"

class HeroData;
class TollgateData;

// Which files a fighter needs: his figure, and the effects, words and sounds of his blows and skills.
// Whatever the tables lack is left out, and then shows as nothing.

inline constexpr const char* revivalEffect = "skill_103";  // no table names it, yet any fighter may be raised

// These only queue; the caller starts the load.
void loadHeroRes(const HeroData& hero, AssetManager& assets);  // the figure alone
void loadHeroSkillRes(const HeroData& hero, AssetManager& assets);
void loadMeSelfBattleHeros(const std::vector<Ref<HeroData>>& heroes, AssetManager& assets);  // both, for those with a seat

// These load everything that is queued, and then tell.
void loadMonsters(const TollgateData* stage, Callback<> loaded, AssetManager& assets);
void loadRiv(const std::vector<Ref<HeroData>>& fighters, Callback<> loaded, AssetManager& assets);  // the enemies among them
void loadQueued(Callback<> loaded, AssetManager& assets);
