/*
 * Hands boxes in each object's own space to the Painter, as whole textures, nine stretched parts
 * or plain colour. Sizes sit in `box` at scale 1. An Image with a texture leaves a new width or
 * height to the base class and one without writes it into `box`, while NineSlice and Quad write
 * `box` each time. A FlipBook's step ends in setTexture, so its frames share one box.
 */
#include "engine/display/Image.h"
#include "engine/display/Painter.h"

Image::Image(Ref<Texture> texture) { Image::setTexture(texture); }
void Image::setTexture(Ref<Texture> v) {
    picture = v;
    if (!v) return;
    // Each side is filled only while it is 0: after setWidth(30) without a texture, one of 100 ×
    // 50 gives 30 × 50.
    if (!box.x) box.x = v->width();
    if (!box.y) box.y = v->height();
}
void Image::fitTexture() {
    if (!picture) return;
    box = {picture->width(), picture->height()};
    // Only the sign of the scale stays, so a picture mirrored at -2 ends at -1.
    setScaleX(std::copysign(1, scaleX()));
    setScaleY(std::copysign(1, scaleY()));
}
void Image::setWidth(double v) {
    if (picture) return DisplayObject::setWidth(v);
    setScaleX(1);
    box.x = std::max(0.0, v);
}
void Image::setHeight(double v) {
    if (picture) return DisplayObject::setHeight(v);
    setScaleY(1);
    box.y = std::max(0.0, v);
}
void Image::draw(Painter& painter) {
    if (picture) painter.picture(*picture, content(), tint, smooth);
}

void NineSlice::setWidth(double v) { box.x = sideX(v); }
void NineSlice::setHeight(double v) { box.y = sideY(v); }
void NineSlice::draw(Painter& painter) {
    if (!picture) return;
    // The borders keep their size; where there is no room for both they share what there is.
    struct Cut {
        double from, to;
    };
    // With borders of 10 in a width of 30, a wanted 100 cuts at 0, 10, 90 and 100; a wanted 15
    // gives a `fit` of 0.75 and cuts at 0, 7.5, 7.5 and 15, with no middle.
    auto cuts = [](double whole, double start, double length, double wanted, Cut(&cut)[4]) {
        start = std::clamp(start, 0.0, whole);
        double end = std::clamp(whole - start - length, 0.0, whole - start), borders = start + end;
        double fit = borders > wanted ? wanted / borders : 1;
        cut[0] = {0, 0};
        cut[1] = {start, start * fit};
        cut[2] = {whole - end, wanted - end * fit};
        cut[3] = {whole, wanted};
    };
    Cut x[4], y[4];
    cuts(picture->width(), centre.x, centre.w, box.x, x);
    cuts(picture->height(), centre.y, centre.h, box.y, y);
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            Box from{x[column].from, y[row].from, x[column + 1].from - x[column].from, y[row + 1].from - y[row].from};
            Box to{x[column].to, y[row].to, x[column + 1].to - x[column].to, y[row + 1].to - y[row].to};
            if (!from.empty() && !to.empty()) painter.picture(*picture, from, to, tint, smooth);
        }
}

void Quad::setWidth(double v) { box.x = sideX(v); }
void Quad::setHeight(double v) { box.y = sideY(v); }
void Quad::draw(Painter& painter) { painter.fill(content(), colour); }

FlipBook::FlipBook(std::vector<Ref<Texture>> frames, double perSecond)
    : Image(frames.empty() ? nullptr : frames.front()), frames(std::move(frames)), perSecond(perSecond) {}
void FlipBook::setFrames(std::vector<Ref<Texture>> v) {
    frames = std::move(v);
    setFrame(current < int(frames.size()) ? current : 0);
}
void FlipBook::setFrame(int index) {
    current = frames.empty() ? 0 : std::clamp(index, 0, int(frames.size()) - 1);
    passed = 0;
    setTexture(frames.empty() ? nullptr : frames[size_t(current)]);
}
void FlipBook::advanceTime(double seconds) {
    if (frames.empty() || perSecond <= 0) return;
    double rest = passed + seconds, length = 1 / perSecond;
    // At 10 a second, 0.35 seconds make 3 turns and leave 0.05. The addend counts a turn that
    // rounding left just short.
    auto turns = std::floor(rest / length + 1e-9);
    if (turns < 1) {
        passed = rest;
        return;
    }
    double next = current + turns, count = double(frames.size());
    setFrame(int(looping ? std::fmod(next, count) : std::min(next, count - 1)));
    // This must follow setFrame, which sets `passed` to 0. The addend above can make the rest
    // slightly negative.
    passed = std::max(0.0, rest - turns * length);
}
