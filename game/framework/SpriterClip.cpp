/*
 * Poses a set of images along a timeline counted in milliseconds. `play` resets the playhead and
 * the main key, and `update`, called from there and as time passes, does the rest: it moves the
 * playhead on, runs the callbacks that are due, selects the main key, lets `placePieces` set the
 * images to it and `movePieces` blend them towards the next key. The images are kept in `pieces`
 * by the number of their timeline and reused from key to key. Callbacks and completion listeners
 * may start, stop or dispose of the clip, so its state is read again after them.
 */
#include "game/framework/SpriterClip.h"
#include <fmt/format.h>
#include <numbers>
#include "engine/core/UnknownNames.h"
#include "game/framework/Constants.h"

using namespace spriter;

// Corrects by one full turn at most, so the result lies within half a turn only for an input from
// -540 to 540, which the difference of two angles between 0 and 360 meets. 340 becomes -20.
static double shortTurn(double degrees) {
    if (degrees > 180) return degrees - 360;
    return degrees < -180 ? degrees + 360 : degrees;
}
static double radians(double degrees) { return degrees * (std::numbers::pi / 180); }

SpriterClip::SpriterClip(Ref<AnimationSet> animations, Ref<TextureAtlas> textureAtlas)
    : animations(animations), textureAtlas(textureAtlas) {
    touchable = false;
}
void SpriterClip::play(std::string_view name, double startPosition, bool clearCallbacks) {
    if (disposed()) return;
    auto next = animations ? animations->find(name) : nullptr;
    if (!next) {
        unknownNames().add("animation", fmt::format("{} of {}", name, this->name));
        if (playing) return;
        next = Animation::empty(name);  // whoever waits for its end must not wait for ever
    }
    animation = next;
    playhead = startPosition;
    if (clearCallbacks) callbackList.clear();
    playing = true;
    // -1 means that no key has been selected yet: `isKeyDue` then answers true and the search
    // begins at the first key.
    frameIndex = -1;
    auto& keys = animation->mainline->keys;
    frame = keys.at(0);
    nextFrame = keys.size() > 1 ? keys[1] : nullptr;
    update(0, true);
}
void SpriterClip::playLooping(std::string_view name) {
    play(name);
    if (animation) animation->looping = true;
}
void SpriterClip::playOnce(std::string_view name) {
    play(name);
    if (animation) animation->looping = false;
}
void SpriterClip::addCallback(Callback<> call, int time, bool addOnce) {
    // A time of 900 in an animation of 600 becomes 600, which the playhead must pass before the
    // pass can end.
    callbackList.push_back({std::move(call), animation ? std::min(time, animation->length) : time, addOnce});
}
void SpriterClip::dispose() {
    if (disposed()) return;
    playing = false;
    juggler().remove(this);
    animations = nullptr;
    animationComplete.removeAll();
    callbackList.clear();
    Sprite::dispose();
    for (auto& piece : std::exchange(pieces, {}))
        if (piece.image) piece.image->dispose();
}

double SpriterClip::endOfStretch() const {
    const bool endsAtAKey = nextFrame && nextFrame->time != 0 && nextFrame->time <= animation->length;
    return endsAtAKey ? nextFrame->time : animation->length;
}

int SpriterClip::lastKeyIndex() const { return int(animation->mainline->keys.size()) - 2; }

bool SpriterClip::isKeyDue() const {
    if (playhead == 0 || frameIndex == -1 || playhead > animation->length) return true;
    return playhead > endOfStretch() && frameIndex != lastKeyIndex();
}
void SpriterClip::update(int elapsed, bool forceNextFrame) {
    if (!playing) return;
    Turn turn;
    playhead += elapsed * constants().speed;
    // Callbacks run before the end is looked at, so that one set to the very end still runs in the
    // pass it belongs to.
    runCallbacks();
    if (disposed()) return;
    if (forceNextFrame || isKeyDue()) {
        selectFrame();
        if (playhead > animation->length && !endPass()) return;
        // Fetched only now, since a listener called by `endPass` may have begun another animation.
        auto& keys = animation->mainline->keys;
        if (frameIndex > 0 || animation->looping) {
            frame = keys.at(size_t(std::max(0, frameIndex)));
            nextFrame = size_t(frameIndex + 1) < keys.size() ? keys[size_t(frameIndex + 1)] : nullptr;
        }
        placePieces();
    }
    if (playhead < endOfStretch()) movePieces();
}
// The newest comes first.
void SpriterClip::runCallbacks() {
    for (size_t i = callbackList.size(); i-- > 0 && !callbackList.empty();) {
        if (i >= callbackList.size()) continue;  // one that was called has cleared some
        auto& one = callbackList[i];
        if (one.time > playhead || one.called) continue;
        // Copied out first, because erasing leaves `one` dangling and the call itself may change
        // the list.
        auto call = one.call;
        if (one.addOnce)
            callbackList.erase(callbackList.begin() + std::ptrdiff_t(i));
        else
            one.called = true;
        Turn::run("a moment of a clip", call.owner.get(), call);
    }
}
// The search starts at the current key: time only runs forwards.
void SpriterClip::selectFrame() {
    auto& keys = animation->mainline->keys;
    const int last = lastKeyIndex();
    if (frameIndex >= last) {
        frameIndex = 0;
        return;
    }
    frameIndex = std::max(frameIndex, 0);
    // With keys at 0, 100, 200 and 300, `last` is 2. A playhead of 150 carries the index to 2,
    // whose time is later, and the step back gives 1. A playhead of exactly 100 stops at 1.
    while (frameIndex < last && keys[size_t(frameIndex)]->time < playhead)
        ++frameIndex;
    if (frameIndex > 0 && keys[size_t(frameIndex)]->time > playhead) --frameIndex;
}
bool SpriterClip::endPass() {
    playhead = 0;  // time beyond the end is dropped
    for (auto& one : callbackList)
        one.called = false;
    if (animation->looping)
        frameIndex = 0;
    else
        playing = false;
    // Comes after the changes above: a listener may call `play` or `stop`, and the state it leaves
    // must not be overwritten. `playing` is read afterwards for the same reason.
    animationComplete.raise(*this);
    return playing;
}

const Timeline* SpriterClip::timeline(const ChildReference& ref) const {
    auto& all = animation->timelineList;
    if (ref.timeline < 0 || size_t(ref.timeline) >= all.size() || all[size_t(ref.timeline)]->keys.empty()) return nullptr;
    return all[size_t(ref.timeline)].get();
}
// The resize can move the pieces in memory, so a reference from an earlier call must not be used
// after another one. The image keeps the name of the key it was made for, and that is the name
// `swapPieceByTex` looks for.
SpriterClip::Piece& SpriterClip::pieceOf(int timeline, const TimelineKey& key) {
    if (pieces.size() <= size_t(timeline)) pieces.resize(size_t(timeline) + 1);
    auto& piece = pieces[size_t(timeline)];
    if (!piece.image) {
        piece.given = getTexture(key.pieceName);
        piece.image = create<Image>(piece.given);
        piece.image->name = key.pieceName;
    }
    return piece;
}
void SpriterClip::placePieces() {
    // The container is emptied only when the pieces change: a clip that repeats its pieces touches no child.
    auto sameNames = [](auto& a, auto& b) {
        return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](auto& x, auto& y) { return x == y || x->name == y->name; });
    };
    bool keep = !childImages.empty() && !recorded.empty() && sameNames(childImages, recorded);
    if (!childImages.empty()) recorded.swap(childImages);
    if (!keep) container->removeAll();
    childImages.clear();
    for (auto& ref : frame->refs) {
        auto* line = timeline(*ref);
        if (!line || ref->key < 0 || size_t(ref->key) >= line->keys.size()) continue;
        auto& key = *line->keys[size_t(ref->key)];
        if (key.pieceName.empty()) continue;
        auto& piece = pieceOf(ref->timeline, key);
        auto& image = *piece.image;
        childImages.push_back(piece.image);
        if (!image.parent()) container->add(piece.image);
        // Compared with `given` and not with what the image shows: a swapped texture thus stays
        // until the atlas yields another one for the key.
        if (auto texture = getTexture(key.pieceName); texture != piece.given) {
            piece.given = texture;
            image.setTexture(texture);
            image.fitTexture();  // pivots are pixels of each piece's own picture
        }
        image.setPivotX(key.pixelPivotX);
        image.setPivotY(key.pixelPivotY);
        // Heights count upwards in the animation and downwards on the stage, hence the sign here
        // and in `movePieces`.
        image.setPlace(key.x, -key.y);
        image.setScaleX(key.scaleX);
        image.setScaleY(key.scaleY);
        image.setRotation(radians(shortTurn(key.angle)));
    }
}
void SpriterClip::movePieces() {
    for (auto& ref : frame->refs) {
        auto* line = timeline(*ref);
        if (!line) continue;
        auto& keys = line->keys;
        size_t next = 0;
        // Finds the first key later than the playhead. With keys at 0, 100 and 300 a playhead of
        // 150 gives `next` 2, and the piece is a quarter of the way from the second key to the
        // third.
        while (next < keys.size() && keys[next]->time <= playhead)
            ++next;
        if (next == 0) continue;  // before its first key a piece holds that key's place
        // A piece moves from key `a` to key `b`; from its last key it moves back to its first.
        const bool isLast = next == keys.size();
        auto& a = *keys[next - 1];
        auto& b = *keys[isLast ? 0 : next];
        double until = isLast ? animation->length : b.time;
        // A last key that stands at the animation's very end leaves no time to cross; 0 avoids the
        // division by zero.
        double t = until > a.time ? (playhead - a.time) / (until - a.time) : 0;
        auto between = [t](double from, double to) { return from + (to - from) * t; };
        auto& image = *pieceOf(ref->timeline, a).image;
        if (a.pixelPivotX != b.pixelPivotX) image.setPivotX(between(a.pixelPivotX, b.pixelPivotX));
        if (a.pixelPivotY != b.pixelPivotY) image.setPivotY(between(a.pixelPivotY, b.pixelPivotY));
        if (a.x != b.x) image.setX(between(a.x, b.x));
        if (a.y != b.y) image.setY(-between(a.y, b.y));
        if (a.scaleX != b.scaleX) image.setScaleX(between(a.scaleX, b.scaleX));
        if (a.scaleY != b.scaleY) image.setScaleY(between(a.scaleY, b.scaleY));
        // Set without a comparison, since `placePieces` leaves the alpha alone.
        image.setAlpha(between(a.alpha, b.alpha));
        // From 350 to 10 the difference of -340 becomes a turn of 20, so a quarter of the way
        // gives 355 and not 265.
        if (a.angle != b.angle) image.setRotation(radians(a.angle + shortTurn(b.angle - a.angle) * t));
    }
}

Ref<Texture> SpriterClip::getTexture(std::string_view piece) {
    auto at = texturesByName.find(piece);
    if (at != texturesByName.end()) return at->second;
    auto found = textureAtlas ? textureAtlas->getTextures(piece) : std::vector<Ref<Texture>>{};
    // A name without a texture is remembered too, as null, and the atlas is not searched for it
    // again.
    return texturesByName.emplace(piece, found.empty() ? nullptr : found.front()).first->second;
}
void SpriterClip::letTouchesThroughHaze() {
    auto isTranslucent = [](auto& key) { return key->alpha < 1; };
    for (size_t i = 0; i < pieces.size(); ++i) {
        auto& image = pieces[i].image;
        if (image && std::ranges::any_of(animation->timelineList[i]->keys, isTranslucent)) image->touchable = false;
    }
}
void SpriterClip::swapPieceByTex(std::string_view name, Ref<Texture> texture) {
    if (!texture) return;
    for (auto& piece : pieces) {
        if (!piece.image || piece.image->name != name) continue;
        auto& image = *piece.image;
        // The scale belongs to the pose and is put back after the fitting. `given` stays
        // untouched, or `placePieces` would take the atlas texture for a new one and undo the
        // swap.
        const Point scale{image.scaleX(), image.scaleY()};
        image.setTexture(texture);
        image.fitTexture();
        image.setScaleX(scale.x);
        image.setScaleY(scale.y);
    }
}
