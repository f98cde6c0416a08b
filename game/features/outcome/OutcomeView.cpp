/*
 * Starts the music and the looping banner of an outcome screen, and moves the dialog so that a
 * given layout point, multiplied by the dialog scale, falls on the screen's middle.
 */
#include "game/features/outcome/OutcomeView.h"
#include "game/framework/SoundManager.h"
#include "game/widgets/ScreenEffects.h"

Ref<SpriterClip> OutcomeView::announce(std::string_view music, std::string_view banner, Point at) {
    instance<SoundManager>().stopAllSounds();
    playSound(music);
    auto clip = loopingEffect(banner);
    clip->setPlace(at.x, at.y);
    clip->touchable = false;
    add(clip);
    return clip;
}
void OutcomeView::centreOn(Point middle) {
    double scale = constants().dialogScale();
    setX(constants().FullScreenWidth / 2 - middle.x * scale);
    setY(constants().FullScreenHeight / 2 - middle.y * scale);
}
