#pragma once
#include <deque>
#include "game/features/guide/GuideOverlay.h"
#include "game/framework/SceneMgr.h"

// Leads a new player through his first stages by the script of the tables: a row names a screen, and its steps point, talk,
// act and animate there. The one instance exists only while the guide runs; screens reach it through `guide()`.
//
// It never leaves the player stuck. It waits for the server and steps back for dialogs that open by themselves, passes over
// what cannot be done, and takes up the lesson of a lost battle with the next one.
class NewGuide2Manager : public Object, public Animatable {
public:
    static void start();                 // at the step that the account has reached, if it needs the guide
    static NewGuide2Manager* running();  // null when none does

    std::string position() const;  // the row and the step on it: "3 fight"
    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    void construct() override;

private:
    enum class State {
        due,      // the next step begins as soon as the screen is free
        waiting,  // for the player to do the present one
        held,     // by a battle; the player is on his own meanwhile
    };

    // Going through the script.
    void nextAfter(double delay);
    void next();
    void goOn();
    void endStep();
    void takeRow();
    bool openScreens(const NewGuideData& row);
    void repeatBattle();

    // The parts of a step.
    void doStep(const std::string& tag);
    bool pointAt(const NewGuideExcuteData& step);
    void pressed(bool reports);
    void createDialog(const NewGuideExcuteData& step);
    void nextDialog();
    bool animate(const std::string& cell);
    GuideView* guideView() const;

    // Watching the step that waits.
    void watchTarget(double seconds);
    void screenTouched(Ref<Touch> touch);
    void showOverlay(double seconds);

    void sendToSeverStep();
    void shortcut(char letter);
    static void skip();
    static void end();

    State state = State::due;
    size_t step_client = 0;  // the index of the next row
    Ref<NewGuideData> newGuideData;
    std::deque<std::string> cur_stepArr;      // the tags of its steps to come
    std::deque<std::string> curr_Dialoglist;  // the lines of the step to come
    Weak<BaseScene> curr_scene;
    Weak<Dialog> curr_view;
    Ref<GuideOverlay> overlay;

    // Owns all that waits for the present step, so that nothing late or said twice reaches the next one.
    Ref<Object> stepLife = create<Object>();
    double secondsOutOfReach = 0;
    int tapsOnTarget = 0;
};
