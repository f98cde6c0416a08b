/*
 * Lays a mask, a speaker and a pointing finger over the screen and lets touches through to the
 * target alone. pointAt, say and play set the parts of a step; update then decides whether they
 * are seen, moves the hole and the finger with the target, and types the text on. Taps that do not
 * pass to the target first complete the line, then report it as read. isLocked stops both updates
 * and taps.
 */
#include "game/features/guide/GuideOverlay.h"
#include "engine/core/Text.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"

void GuideOverlay::init() {
    name = "guide";
    doubleTapTime = 0;  // who reads fast taps its lines on at once
    setScale(constants().scale);
    btn_finger = animations().create("effect_bigfinger", assetMgr());
    btn_finger->play("zhiyin1");
    scenery->add(mask);
    scenery->control("story", curr_dialog);
    scenery->control("girl", curr_girlDialog);
    scenery->control("finger", btn_finger);
    addClickFun(this, &GuideOverlay::tapped);
    clear();
}

void GuideOverlay::clear() {
    if (animation) std::exchange(animation, nullptr)->dispose();
    _target.reset();
    caption = nullptr;
    curr_dialog->visible = false;
    curr_girlDialog->visible = false;
    // Unlocked before update, which would otherwise return at once. With target, caption and
    // animation gone, update hides the scenery and forgets when the step was shown, so the next
    // one has to be seen afresh.
    isLocked = false;
    update(0);
}
void GuideOverlay::pointAt(DisplayObject& object, bool withFinger) {
    _target.emplace(object);
    hasFinger = withFinger;
}
void GuideOverlay::say(const NewDialogData& line) {
    constexpr int inTheStoryBar = 1;
    curr_dialog->visible = line.type == inTheStoryBar;
    curr_girlDialog->visible = !curr_dialog->visible;
    if (curr_dialog->visible) {
        curr_dialog->setData(line);
        caption = curr_dialog->captionTxt;
    } else {
        curr_girlDialog->setData(line);
        caption = curr_girlDialog->txt_des;
    }
    typingTime = 0;
    showAll = false;
    // Puts the first character up at once instead of leaving the former text until the next
    // update.
    type(0);
}
void GuideOverlay::play(Ref<SpriterClip> clip) {
    animation = clip;
    scenery->add(clip);
}

void GuideOverlay::update(double seconds) {
    if (isLocked) return;
    // A target that is still on its way gets the screen to itself.
    scenery->visible = _target ? _target->canBeTapped() : caption || animation;
    btn_finger->visible = scenery->visible && _target && hasFinger;
    if (btn_finger->visible) {
        juggler().add(btn_finger.get());
    } else {
        juggler().remove(btn_finger.get());
    }
    if (!scenery->visible) {
        // When the target disappears, the time for which the step has been seen starts over.
        stepShownBy = nullptr;
        return;
    }
    // Set once when the scenery appears; later updates keep it.
    if (!stepShownBy) stepShownBy = doubleTaps().nextFrame();
    Box hole = _target ? _target->area() : Box{};
    mask->setMaskRect(hole);
    placeFinger({hole.x + hole.w / 2, hole.y + hole.h / 2});
    curr_girlDialog->keepClearOf(hole);
    if (caption) type(seconds);
}
// The hand comes from below on the right, unless the screen ends there.
void GuideOverlay::placeFinger(Point tip) {
    constexpr double handSize = 90;
    btn_finger->setPlace(tip.x, tip.y);
    // The finger is mirrored about its tip. On a width of 960 a tip at 900 would need 990, so it
    // points from the left.
    btn_finger->setScaleX(tip.x + handSize > constants().virtualWidth ? -1 : 1);
    btn_finger->setScaleY(tip.y + handSize > constants().virtualHeight ? -1 : 1);
}
void GuideOverlay::type(double seconds) {
    constexpr double secondsACharacter = 0.07;
    typingTime += seconds;
    // After 0.2 seconds this is 1 + 2 = 3 characters. showAll stays set once reached, whether by
    // time or by a tap. The sign to go on appears only without a target, since with one the player
    // is to tap that.
    int typed = 1 + int(typingTime / secondsACharacter);
    showAll = showAll || typed >= int(characters(caption->text()).size());
    caption->showFirst(showAll ? -1 : typed);
    curr_dialog->goOn->visible = showAll && !_target;
    curr_girlDialog->goOn->visible = showAll && !_target;
}

// The second half of a double tap must not do the next step unseen.
bool GuideOverlay::isTargetOpen() const {
    // While the scenery is hidden stepShownBy is null, which keeps the target closed as well.
    const bool isSeen = stepShownBy && doubleTaps().seenFor(*stepShownBy) >= DoubleTaps::longest;
    return visible && _target && !isLocked && isSeen;
}
DisplayObject* GuideOverlay::hit(Point p) {
    // Null leaves the touch to what lies beneath; returning the overlay swallows it and leads to
    // tapped.
    bool passes = !visible || (isTargetOpen() && _target->takesTouchAt(p));
    return passes ? nullptr : this;
}
void GuideOverlay::tapped() {
    if (!caption || isLocked || !scenery->visible) return;
    if (showAll) {
        doubleTaps().screenChanged();  // the last line uncovers the screen
        // Raised last, as a listener may already set up the next step.
        return onLineRead.raise();
    }
    // The rest of the line appears with the next update, through type.
    showAll = true;
}
