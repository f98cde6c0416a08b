#include "game/features/battle/HitOverlays.h"
#include <fmt/format.h>
#include "engine/display/Juggler.h"
#include "game/widgets/NumberDisplay.h"

namespace {
constexpr Point barCorner{1, 17};
constexpr double riseSeconds = 0.3, holdSeconds = 0.5, fadeSeconds = 0.3;
constexpr double risenY = -80, fadedY = -120;
constexpr double criticalSize = 1.5, aboveNumber = 42;
}  // namespace

void HPBar::construct() {
    Sprite::construct();
    add(image("lifebg2x").at(barCorner.x, barCorner.y));
    trail = addFill("lifetrail2x");
    bar = addFill(fill);
}
// Fills are cut off, not squeezed, so that their round ends stay in the trough.
Ref<Sprite> HPBar::addFill(std::string_view texture) {
    auto holder = group().at(barCorner.x, barCorner.y).it;
    holder->add(image(texture));
    fullWidth = holder->width();
    holder->setClipRect(holder->content());
    add(holder);
    return holder;
}
void HPBar::setProgress(double v) {
    if (!(v >= 0 && v <= 1)) return;
    ratio = v;
    bar->setClipWidth(std::floor(fullWidth * v));
    juggler().removeTweens(trail.get());
    juggler().tween(trail.get(), 1).to(property::clipWidth, bar->clipWidth());
}

void RisingMark::rise(Ref<DisplayObject> mark, double size, double lift) {
    mark->setPlace(-mark->width() / 2, -mark->height() / 2 - lift);
    carrier->add(mark);
    carrier->setScale(size / 2);
    add(carrier);
    // It is readable at the moment of the hit, and only then gets under way.
    juggler().tween(carrier.get(), riseSeconds).to(property::scaleX, size).to(property::scaleY, size).ease(ease::outBack);
    juggler().tween(carrier.get(), riseSeconds).to(property::y, risenY).ease(ease::in).then({this, &RisingMark::fade});
}
void RisingMark::fade() {
    auto& fading = juggler().tween(carrier.get(), fadeSeconds).after(holdSeconds).ease(ease::out);
    fading.to(property::y, fadedY).to(property::alpha, 0).then({this, &RisingMark::dispose});
}

void DropHPNumber::construct() {
    RisingMark::construct();
    std::vector<Ref<Texture>> glyphs;
    for (int digit = 0; digit < 10; ++digit)
        glyphs.push_back(getTexture(fmt::format("{}{}", change < 0 ? "red" : "green", digit)));
    glyphs.push_back(getTexture("redSub"));
    glyphs.push_back(getTexture("greenAdd"));
    auto number = create<NumberDisplay>(glyphs);
    number->setNumber(fmt::format("{:+}", change));
    rise(number, critical ? criticalSize : 1);
}
void BaojiAnimation::construct() {
    RisingMark::construct();
    rise(image("baoji"), 1, aboveNumber);
}
void ShanBiAnimation::construct() {
    RisingMark::construct();
    rise(image("shanbi"));
}
