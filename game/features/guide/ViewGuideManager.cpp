#include "game/features/guide/ViewGuideManager.h"
#include "engine/core/Text.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"

// Beginning and end.

void ViewGuideManager::start(const std::vector<Ref<ViewGuideData>>& list) {
    checkViewGuide();
    if (list.empty() || guide().isGuide) return;  // the new player's guide comes first
    closeDialogs(Screen::ladder);                 // it stays open, for its own guide would not open it again

    auto& begun = instance<ViewGuideManager>();
    begun.guide_list.assign(list.begin(), list.end());
    NewDialogData::loadAllRes();
    auto loading = [&begun](double part) {
        if (part == 1) begun.next();
    };
    assetMgr().loadQueue({&begun, loading});
}
ViewGuideManager* ViewGuideManager::running() {
    return Instances::has<ViewGuideManager>() ? &instance<ViewGuideManager>() : nullptr;
}
void ViewGuideManager::construct() {
    ScriptedGuide::construct();
    state = State::held;  // until the portraits are there
    guide().onNext.add({this, &ViewGuideManager::screenTold});
    services().accountLeft.add({this, [] { checkViewGuide(); }});
}
void ViewGuideManager::checkViewGuide() {
    if (!running()) return;
    running()->dispose();
    Instances::forget<ViewGuideManager>();
    NewDialogData::removeAllRes();
}

// Going through the script.

void ViewGuideManager::gotoNext() {
    if (running()) running()->nextAfter(0);
}
// Of what the screens tell the new player's guide, only that a stage has loaded counts here. One may also be refused.
void ViewGuideManager::screenTold() {
    bool isStageLoaded = wasLoading && !guide().isLoading && scenes().isScene(Screen::battle);
    wasLoading = guide().isLoading;
    if (isStageLoaded && state == State::held) next();
}
void ViewGuideManager::takeRow() {
    if (guide_list.empty()) {
        localData().save(fmt::format("viewGuide{}", viewGuideData->tollgateId), 1);
        return checkViewGuide();
    }
    viewGuideData = guide_list.front();
    guide_list.pop_front();
    auto& row = *viewGuideData;
    auto view = screenNamedBy(row.view);
    if (view == Screen::message) view = "";  // it opens with a step
    auto parameter = row.viewData.empty() ? Value() : Value::List{row.viewData};
    if (openScreens(screenNamedBy(row.scene), view, parameter)) cur_stepArr.assign(row.viewParam.begin(), row.viewParam.end());
}

// The parts of a step.

Ref<GuideStepData> ViewGuideManager::takeStep(const std::string& tag) { return ViewGuideDataStep::list_excute().getValue(tag); }
DisplayObject* ViewGuideManager::findTarget(GuideView& view, const std::string& name) { return view.getViewGuideDisplay(name); }

void ViewGuideManager::execute(GuideView& view, const std::string& action) {
    view.executeViewGuideFun(action);
    if (action.find("跳出提示") != action.npos) tip = dialogs().open(Screen::message, split(action, ',').back());
    if (action.find("加载关卡") != action.npos) state = State::held;
}
GuideView* ViewGuideManager::guideView() const { return tip && !tip->disposed() ? tip.get() : ScriptedGuide::guideView(); }
