/*
 * Lays out the story bar and its speaker at the left or right. `standOnBottomEdge` has to run
 * first: it puts the parts into one scaled container and sets `usableWidth`, from which the other
 * two methods find the right edge.
 */
#include "game/widgets/NewGuideStoryBase.h"

void NewGuideStoryBase::standOnBottomEdge(double largestScale) {
    auto& screen = constants();
    double fit = std::min({1.0, largestScale, screen.virtualWidth / double(Constants::standardWidth)});
    auto container = create<Sprite>();
    for (auto& part : std::initializer_list<Ref<DisplayObject>>{portrait, bgButton, namePlate, nameTxt, captionTxt, goOn})
        container->add(part);
    container->touchable = false;
    container->setScale(fit);
    // Keeps the bottom where it was: at a height of 640 and a scale of 0.8 the container moves
    // down by 128, and 128 + 512 is 640 again.
    container->setY(screen.virtualHeight * (1 - fit));
    add(container);
    usableWidth = screen.virtualWidth / fit;
}

void NewGuideStoryBase::placeBar(bool right) {
    double left = right ? usableWidth - bgButton->width() : 0;
    bgButton->setX(left);
    captionTxt->setX(left + (right ? 61 : 41));
    nameTxt->setX(left + (right ? 100 : 623));
    namePlate->setX(nameTxt->x() + (nameTxt->width() - namePlate->width()) / 2);
    goOn->setPlace(left + 906, 596);
}

void NewGuideStoryBase::placePortrait(Ref<Texture> picture, bool right) {
    constexpr double portraitFoot = 515;
    portrait->visible = true;
    portrait->setTexture(picture);
    portrait->fitTexture();
    double width = portrait->width();
    portrait->setScaleX(right ? 1 : -1);
    // A mirrored picture reaches to the left of its place, so on the left side it is placed at its
    // own width.
    portrait->setPlace(right ? usableWidth - width : width, portraitFoot - portrait->height());
}
