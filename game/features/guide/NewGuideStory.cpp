#include "game/features/guide/NewGuideStory.h"

// The bar is never magnified: on large screens it leaves room for what the guide talks about.
void NewGuideStory::init() { standOnBottomEdge(1 / constants().scale); }

void NewGuideStory::setData(const NewDialogData& line) {
    constexpr int onTheRight = 1;
    bool right = line.align == onTheRight;
    placeBar(right);
    nameTxt->setText(line.name);
    captionTxt->setText(line.text);
    if (!line.photo.empty()) placePortrait(getTexture(line.photo), right);
}
