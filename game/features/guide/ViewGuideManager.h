#pragma once
#include "game/features/guide/ScriptedGuide.h"

// Leads through the screens that a stage has opened, once an account. The one instance exists only while such a guide runs.
class ViewGuideManager : public ScriptedGuide {
public:
    static constexpr int ladderId = 999999;  // in place of a stage

    static void excuteGuide(int) {}  // where the guide of a stage would begin; players are not shown any
    static void start(const std::vector<Ref<ViewGuideData>>& list);
    static void gotoNext();        // the player has done what was asked
    static void checkViewGuide();  // ends a running one

protected:
    void construct() override;
    void takeRow() override;
    Ref<GuideStepData> takeStep(const std::string& tag) override;
    DisplayObject* findTarget(GuideView& view, const std::string& name) override;
    void execute(GuideView& view, const std::string& action) override;
    GuideView* guideView() const override;

private:
    static ViewGuideManager* running();  // null when none does
    void screenTold();

    std::deque<Ref<ViewGuideData>> guide_list;  // the rows to come
    Ref<ViewGuideData> viewGuideData;
    Weak<Dialog> tip;         // the message that a step has opened
    bool wasLoading = false;  // a stage, when the screens last told of anything
};
