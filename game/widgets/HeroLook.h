#pragma once
#include "engine/display/Image.h"
#include "game/tables/HeroData.h"

// How a hero's quality and job show on every screen. A quality outside 1 to 7 counts as the nearest of these.
namespace HeroLook {
unsigned colour(int quality);  // of his name
Ref<Texture> frame(int quality);
Ref<Texture> qualityBadge(int quality);
Ref<Texture> glowStrip(int quality);   // along the upper edge of his card
Ref<Texture> glowMiddle(int quality);  // behind his figure
Ref<Texture> jobIcon(int job);         // none for the job 0
std::string jobName(int job);          // empty for an unknown one
std::string weaponName(int kind);      // likewise
}  // namespace HeroLook

// Shows a hero's job and his quality in turn, two seconds each: `make<HeroBadge>().at(275, 437)`. It is empty until `setHero`.
class HeroBadge : public FlipBook {
public:
    HeroBadge();
    void setHero(const HeroData& hero);  // begins with the job again
};
