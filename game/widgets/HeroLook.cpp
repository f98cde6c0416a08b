/*
 * Maps a hero's quality and job to colours, textures and words, and shows both in a badge that
 * flips between them. Quality goes through qualityIndex, which keeps it within the lists; the
 * texture names then count it in their own ways. A job or weapon kind outside its list yields an
 * empty name. HeroBadge takes its two frames from these functions.
 */
#include "game/widgets/HeroLook.h"
#include "engine/display/Juggler.h"
#include "game/framework/Langue.h"
#include "game/tables/Val.h"
#include "game/widgets/Res.h"

namespace {

constexpr int bestQuality = int(std::size(Val::HERO_COLOR));
constexpr double badgeSize = 44, badgesPerSecond = 0.5;

// A quality of 0 gives index 0, 3 gives 2, and 9 gives 6.
int qualityIndex(int quality) { return std::clamp(quality, 1, bestQuality) - 1; }

// The tables count the entries of such lists from 1.
std::string nameInList(const char* list, int position) {
    auto names = Langue::getLans(list);
    return position >= 1 && position <= int(names.size()) ? names[size_t(position - 1)] : "";
}

}  // namespace

// Light tints of the qualities' colours: pure blue, purple and red cannot be read on slate or on a red ribbon.
unsigned HeroLook::colour(int quality) {
    // If HERO_COLOR grew past seven entries, the added tints would be 0, which is black.
    constexpr unsigned tints[bestQuality] = {0xFFFFFF, 0xB4FF8C, 0xB0E0FF, 0xF3CCFF, 0xFFCF78, 0xFFC4C4, 0xFFF56E};
    return tints[qualityIndex(quality)];
}
Ref<Texture> HeroLook::frame(int quality) { return Res::getQualityHeroTexture(qualityIndex(quality) + 1); }
Ref<Texture> HeroLook::qualityBadge(int quality) {
    // The badge files are numbered backwards: quality 1 is "_07" and the best, 7, is "_01".
    return getTexture(fmt::format("ui_hero_yingxiongpinzhi_0{}", bestQuality - qualityIndex(quality)));
}
Ref<Texture> HeroLook::glowStrip(int quality) {
    return getTexture(fmt::format("ui_yingxiongkapaiguang_{}_1", qualityIndex(quality)));
}
Ref<Texture> HeroLook::glowMiddle(int quality) {
    return getTexture(fmt::format("ui_yingxiongkapaiguang_{}_2", qualityIndex(quality)));
}
Ref<Texture> HeroLook::jobIcon(int job) { return job > 0 ? getTexture(fmt::format("ui_gongyong_zheyetubiao{}", job)) : nullptr; }
std::string HeroLook::jobName(int job) { return nameInList("hero_job", job); }
std::string HeroLook::weaponName(int kind) { return nameInList("Equip_type", kind); }

HeroBadge::HeroBadge() : FlipBook({}, badgesPerSecond) {
    touchable = false;
    box = {badgeSize, badgeSize};
}
void HeroBadge::setHero(const HeroData& hero) {
    setFrames({HeroLook::jobIcon(hero.job), HeroLook::qualityBadge(hero.quality)});
    setFrame(0);
    juggler().add(this);
}
