/*
 * Places the girl and her bubble, and moves them from spot to spot until they leave the guide's
 * hole uncovered or the spots run out.
 */
#include "game/features/guide/NewGuideGirl.h"
#include "game/framework/SceneMgr.h"
#include "game/widgets/ScreenEffects.h"

namespace {

constexpr Box girlAndBubble{0, 0, 470, 215};

// Her places are those of the design space, which lies in the middle of the screen.
double girlsX(double designX) {
    double screenWidth = constants().virtualWidth;
    // On a screen 100 wider than the design, 460 becomes 510, or less if her 470 units would run
    // over the edge.
    return std::clamp(designX + (screenWidth - Constants::standardWidth) / 2, 0.0, screenWidth - girlAndBubble.w);
}

}  // namespace

void NewGuideGirl::init() {
    auto girl_animation = loopingEffect("effect_Newbieguide");
    girl_animation->setPlace(330, 120);
    add(girl_animation);
}

void NewGuideGirl::setData(const NewDialogData& line) {
    setPlace(girlsX(460), scenes().isScene(Screen::battle) ? 170 : 320);
    txt_des->setText(line.text);
}

void NewGuideGirl::keepClearOf(Box hole) {
    static constexpr Point otherPlaces[] = {{40, 320}, {460, 170}, {460, 410}, {40, 170}, {460, 30}, {40, 30}, {40, 410}};
    for (Point place : otherPlaces) {
        // Her present place is tested first and kept if it is clear; the last one is not tested,
        // so she stays there regardless.
        if (!hides(hole)) return;
        setPlace(girlsX(place.x), place.y);
    }
}
bool NewGuideGirl::hides(Box hole) const { return !(matrix() * girlAndBubble).cut(hole).empty(); }
