/*
 * Plays the tutorial the way a user would: it looks up what the guide's overlay shows, taps there,
 * and repeats until a condition holds, the guide ends or a battle is lost.
 */
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "tests/tours/Tour.h"

DisplayObject* Tour::shownByGuide(std::string_view part) const {
    auto* overlay = dynamic_cast<Sprite*>(session().layerGuideGlobal->child("guide"));
    auto* found = overlay ? overlay->find(fmt::format("scenery,{}", part)) : nullptr;
    return found && found->visible && found->parent()->visible && overlay->visible ? found : nullptr;
}

void Tour::tapAsGuided() {
    constexpr Point onTheDialogue{0.5, 0.85};  // in parts of the screen
    auto stage = application().stage();
    auto* finger = shownByGuide("finger");
    stage->tap(finger ? finger->localToStage({})
                      : Point{stage->stageWidth() * onTheDialogue.x, stage->stageHeight() * onTheDialogue.y});
}

bool Tour::followGuide(const std::function<bool()>& until) {
    constexpr double betweenTaps = 0.5, longestGuide = 900;  // seconds
    auto isThere = [&] { return until ? until() : !guide().isGuide; };
    auto isOver = [&] { return isThere() || !guide().isGuide || dialogs().isShow(Screen::battleLost); };
    // Each round waits up to half a second first, so at most 1800 taps are made.
    for (double spent = 0; spent < longestGuide && !waitFor(isOver, betweenTaps); spent += betweenTaps)
        tapAsGuided();
    // Asked again, because a lost battle also ends the loop and must not pass for arrival.
    return isThere();
}
