#pragma once
#include "game/features/guide/GuideTarget.h"
#include "game/features/guide/NewGuideGirl.h"
#include "game/features/guide/NewGuideMask.h"
#include "game/features/guide/NewGuideStory.h"
#include "game/framework/SpriterClip.h"

// All that a step of the guide lays over the game, in design units: mask, dialogue, finger and hint animation.
// It takes every touch but those on the step's target.
class GuideOverlay : public Clickable {
public:
    void clear();  // nothing is seen, and nothing can be touched
    void pointAt(DisplayObject& object, bool withFinger);
    void say(const NewDialogData& line);
    void play(Ref<SpriterClip> clip);
    void lock() { isLocked = true; }  // the step is done: it stays in sight, but takes no second tap

    void update(double seconds);  // follows the target, and types
    const std::optional<GuideTarget>& target() const { return _target; }
    bool isTargetOpen() const;
    Signal<> onLineRead;  // a tap on a line that is complete

    DisplayObject* hit(Point p) override;

protected:
    void init() override;

private:
    void placeFinger(Point tip);
    void type(double seconds);
    void tapped();

    CONTROL(scenery, group().untouchable());
    Ref<NewGuideMask> mask = create<NewGuideMask>();
    Ref<NewGuideStory> curr_dialog = create<NewGuideStory>();
    Ref<NewGuideGirl> curr_girlDialog = create<NewGuideGirl>();
    Ref<SpriterClip> btn_finger, animation;

    std::optional<GuideTarget> _target;
    bool hasFinger = false;
    Ref<ScreenFrame> stepShownBy;  // the first one; none while it is hidden
    bool isLocked = false;

    Ref<TextField> caption;  // of the line that is shown
    double typingTime = 0;
    bool showAll = false;
};
