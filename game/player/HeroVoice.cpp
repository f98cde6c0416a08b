/*
 * Silences the strip before checking for a repeat, so even a skipped voice stops the others.
 */
#include "game/player/HeroVoice.h"
#include "game/player/HeroStrip.h"

void HeroVoice::play(const HeroData& hero) {
    HeroStrip::stopAllSound();
    if (hero.sound == heardLast) return;
    heardLast = hero.sound;
    Clickable::playSound(hero.sound, true);
}
