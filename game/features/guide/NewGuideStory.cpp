#include "game/features/guide/NewGuideStory.h"

// The bar keeps its size in pixels, and leaves room for what the guide talks about. Only on the finest screens it grows with the
// rest, or it would be too small to read.
void NewGuideStory::init() {
    constexpr double smallest = 5.0 / 6;  // of its size in the design space
    standOnBottomEdge(std::max(1 / constants().scale, smallest));
}

void NewGuideStory::setData(const NewDialogData& line) {
    constexpr int onTheRight = 1;
    bool right = line.align == onTheRight;
    placeBar(right);
    nameTxt->setText(line.name);
    captionTxt->setText(line.text);
    if (!line.photo.empty()) placePortrait(getTexture(line.photo), right);
}
