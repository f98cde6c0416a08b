#include "game/features/guide/NewGuideStory.h"

// The bar keeps its size in pixels, and leaves room for what the guide talks about. Only on the finest screens it grows with the
// rest, or it would be too small to read.
void NewGuideStory::init() {
    constexpr double smallest = 5.0 / 6;  // of its size in the design space
    constexpr double nearlyAll = 0.9;     // of the screen's width: a gap narrower than the rest would look like a mistake
    double size = std::max(1 / constants().scale, smallest);
    bool nearlyFills = Constants::standardWidth * size >= constants().virtualWidth * nearlyAll;
    standOnBottomEdge(nearlyFills ? 1 : size);
}

void NewGuideStory::setData(const NewDialogData& line) {
    constexpr int onTheRight = 1;
    bool right = line.align == onTheRight;
    placeBar(right);
    nameTxt->setText(line.name);
    captionTxt->setText(line.text);
    if (!line.photo.empty()) placePortrait(getTexture(line.photo), right);
}
