#pragma once
#include "game/features/guide/ScriptedGuide.h"

// Leads a new player through his first stages, and tells the server how far he has come. The one instance exists only while the
// guide runs; screens reach it through `guide()`. It takes up the lesson of a lost battle with the next one.
class NewGuide2Manager : public ScriptedGuide {
public:
    static void start();                 // at the step that the account has reached, if it needs the guide
    static NewGuide2Manager* running();  // null when none does

    std::string position() const;  // the row and the step on it: "3 fight"

protected:
    void construct() override;
    void takeRow() override;
    Ref<GuideStepData> takeStep(const std::string& tag) override;
    DisplayObject* findTarget(GuideView& view, const std::string& name) override;
    void execute(GuideView& view, const std::string& action) override;
    bool animate(const GuideStepData& step) override;
    void reportStep() override;
    void pressed() override;

private:
    void repeatBattle();
    void sendToSeverStep();
    void shortcut(char letter);
    static void skip();
    static void end();

    size_t step_client = 0;  // the index of the next row
    Ref<NewGuideData> newGuideData;
    Ref<NewGuideExcuteData> curr_step;
};
