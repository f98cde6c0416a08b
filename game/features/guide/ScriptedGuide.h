#pragma once
#include <deque>
#include "game/features/guide/GuideOverlay.h"
#include "game/framework/SceneMgr.h"

// Leads the player through a script of the tables: a row names a screen, and its steps point, talk, act and animate there.
//
// It never leaves the player stuck. It waits for the server and steps back for dialogs that open by themselves, and passes over
// what cannot be done.
class ScriptedGuide : public Object, public Animatable {
public:
    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    enum class State {
        due,      // the next step begins as soon as the screen is free
        waiting,  // for the player to do the present one
        held,     // by what is being loaded, or by a battle; the player is on his own meanwhile
    };

    void construct() override;

    // Going through the script.
    void nextAfter(double delay);
    void next();
    virtual void takeRow() = 0;  // begins the next one; after the last it ends the guide
    static std::string screenNamedBy(const std::string& cell);
    bool openScreens(const std::string& scene, const std::string& view, const Value& parameter);  // false: the row is left out
    static void closeDialogs(std::string_view butThis = "");

    // The parts of a step, as each guide has them.
    virtual Ref<GuideStepData> takeStep(const std::string& tag) = 0;  // none when there is no such step
    virtual DisplayObject* findTarget(GuideView& view, const std::string& name) = 0;
    virtual void execute(GuideView& view, const std::string& action) = 0;
    virtual bool animate(const GuideStepData&) { return false; }  // whether the guide waits for its end
    virtual void reportStep() {}                                  // its first line shows
    virtual void pressed() { nextAfter(0); }                      // the button that it points at
    virtual GuideView* guideView() const;                         // the screen that the row is about; null when it is gone

    State state = State::due;
    std::deque<std::string> cur_stepArr;  // the tags of the row's steps to come
    Ref<GuideOverlay> overlay;

    // Owns all that waits for the present step, so that nothing late or said twice reaches the next one.
    Ref<Object> stepLife = create<Object>();

private:
    void goOn();
    void endStep();
    void doStep(const GuideStepData& step);
    bool pointAt(const GuideStepData& step);
    void createDialog(const GuideStepData& step);
    void nextDialog();

    // Watching the step that waits.
    bool isInterrupted() const;
    void showOverlay(double seconds);
    void watchTarget(double seconds);
    void screenTouched(Ref<Touch> touch);

    Weak<View> curr_view;                     // the dialog of the row, or its scene when it names none
    std::deque<std::string> curr_Dialoglist;  // the lines of the step to come
    double secondsOutOfReach = 0;
    int tapsOnTarget = 0;
};
