#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// The bar on which stories are told, round battles and by the guide, with the speaker's portrait behind it.
class NewGuideStoryBase : public View {
public:
    CONTROL(portrait, make<Image>().hidden());
    CONTROL(bgButton, image("story_words").at(0, 399).size(960, 241));
    CONTROL(namePlate, image("story_name").at(565, 434));  // 35 to the left of the name and 8 above it
    CONTROL(nameTxt, label(32, Ink::title).at(600, 442).size(250, 46).bold().fit());
    CONTROL(captionTxt, label(30, Ink::paperTitle).at(21, 518).size(849, 106).left());
    CONTROL(goOn, image("story_next"));

protected:
    void standOnBottomEdge(double largestScale = 1);  // smaller still on a screen that is too narrow for it
    void placeBar(bool right);
    void placePortrait(Ref<Texture> picture, bool right);

    double usableWidth = 0;  // the screen's, in the units of the bar
};
