/*
 * Shows the outcome of a hit: a life bar with a trailing loss, and marks that rise, hold and fade.
 * A mark puts its pictures on `carrier` and then calls `rise`, which fixes the length of its
 * phases and joins the juggler. `poseAt` depends on nothing but the time given and those settings,
 * so it serves both to draw a mark and to foresee where two of them would overlap.
 */
#include "game/features/battle/HitOverlays.h"
#include <fmt/format.h>
#include <algorithm>
#include "game/features/battle/BattleTime.h"
#include "game/widgets/NumberDisplay.h"

namespace {
constexpr Point barCorner{1, 17};
constexpr double trailSeconds = 1;
constexpr double riseSeconds = 0.3, holdSeconds = 0.5, fadeSeconds = 0.3;
constexpr double readSeconds = 0.3;  // so long it holds at any speed
constexpr double risenY = -80, fadedY = -120;
constexpr double criticalSize = 1.5, aboveNumber = 42;
constexpr double blankRim = 7;  // above and below the signs
}  // namespace

void HPBar::construct() {
    Sprite::construct();
    add(image("lifebg2x").at(barCorner.x, barCorner.y));
    // Added before the bar, so the trail lies beneath and shows only where the bar is cut off.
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
    // Put as a negation so that NaN, as from 0 / 0, is refused too.
    if (!(v >= 0 && v <= 1)) return;
    ratio = v;
    bar->setClipWidth(std::floor(fullWidth * v));
    // A trail still under way would be pulled by two tweens; the new one starts from wherever it
    // has got to.
    juggler().removeTweens(trail.get());
    juggler().tween(trail.get(), battleSeconds(trailSeconds)).to(property::clipWidth, bar->clipWidth());
}

void RisingMark::construct() {
    Sprite::construct();
    add(carrier);
}
void RisingMark::dispose() {
    juggler().remove(this);
    Sprite::dispose();
}
void RisingMark::show(Ref<DisplayObject> picture, double lift, double scale) {
    picture->setScale(scale);
    // Centred on the carrier's origin, so that the mark grows from its middle.
    picture->setPlace(-picture->width() / 2, -picture->height() / 2 - lift);
    carrier->add(picture);
}
void RisingMark::rise(double size) {
    fullSize = size;
    rising = battleSeconds(riseSeconds);
    // If the battle's speed shortens the hold to 0.25 seconds, it still lasts 0.3.
    holding = std::max(battleSeconds(holdSeconds), readSeconds);
    fading = battleSeconds(fadeSeconds);
    // The first pose is taken now, so the mark is not drawn at full size before its first frame.
    take(poseAt(0));
    juggler().add(this);
}
void RisingMark::advanceTime(double seconds) {
    age += seconds;
    if (age >= rising + holding + fading) return dispose();
    take(poseAt(age));
}
void RisingMark::take(const Pose& pose) {
    carrier->setY(pose.y);
    carrier->setScale(pose.scale);
    carrier->setAlpha(pose.alpha);
}
// It is readable at the moment of the hit, and only then gets under way.
RisingMark::Pose RisingMark::poseAt(double seconds) const {
    if (seconds < rising) {
        const double part = seconds / rising;
        // Starts at half size and swings a little past the full one: a critical number goes from
        // 0.75 to 1.5.
        return {risenY * ease::in(part), fullSize * (1 + ease::outBack(part)) / 2, 1};
    }
    // During the hold the `max` keeps this at 0. Half faded, the mark is at -100 with alpha 0.5.
    const double faded = ease::out(std::max(0.0, seconds - rising - holding) / fading);
    return {risenY + (fadedY - risenY) * faded, fullSize, 1 - faded};
}

Box RisingMark::placeAt(double seconds) const {
    // Reckoned with the full size even while the mark still grows. The rim is not scaled: 40 high
    // at size 1 leaves 26.
    const Box shape = carrier->content();
    return {x() + shape.x * fullSize, y() + poseAt(seconds).y + shape.y * fullSize + blankRim, shape.w * fullSize,
            shape.h * fullSize - 2 * blankRim};
}
double RisingMark::secondsToRead() const {
    constexpr double partOfFade = 0.2;  // after which half of it has gone
    // Negative once the mark has faded too far, and then `willMeet` finds nothing.
    return rising + holding + partOfFade * fading - age;
}
bool RisingMark::willMeet(const RisingMark& other) const {
    constexpr double step = 0.03;
    const double together = std::min(secondsToRead(), other.secondsToRead());
    for (double ahead = 0; ahead < together; ahead += step) {
        // Each mark is looked at from its own age, as they may have begun at different times.
        if (!placeAt(age + ahead).cut(other.placeAt(other.age + ahead)).empty()) return true;
    }
    return false;
}
void RisingMark::giveWayTo(const Box& place) {
    const Box end = placeAt(rising);
    if (end.cut(place).empty()) return;
    // Moves the sprite while the carrier rises inside it, so both motions add up. If the end has
    // its top at 50 and the place its bottom at 70, the mark goes 20 lower.
    juggler().tween(this, rising).to(property::y, y() + place.bottom() - end.y);
}

void DropHPNumber::construct() {
    RisingMark::construct();
    std::vector<Ref<Texture>> glyphs;
    for (int digit = 0; digit < 10; ++digit)
        glyphs.push_back(getTexture(fmt::format("{}{}", change < 0 ? "red" : "green", digit)));
    glyphs.push_back(getTexture("redSub"));
    glyphs.push_back(getTexture("greenAdd"));
    auto number = create<NumberDisplay>(glyphs);
    // The sign is written for gains too: 25 becomes "+25".
    number->setNumber(fmt::format("{:+}", change));
    // Divided by the size that the carrier will have: a lift of 28 times 1.5 is 42 again, and the
    // picture keeps its natural size.
    if (critical) show(image("baoji"), aboveNumber / criticalSize, 1 / criticalSize);
    show(number);
    rise(critical ? criticalSize : 1);
}
void BaojiAnimation::construct() {
    RisingMark::construct();
    // The same lift as over a number, so the sign appears at the same height.
    show(image("baoji"), aboveNumber);
    rise();
}
void ShanBiAnimation::construct() {
    RisingMark::construct();
    show(image("shanbi"));
    rise();
}
