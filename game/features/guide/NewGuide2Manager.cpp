/*
 * Walks through the rows of the guide table and reports the player's progress to the server.
 * start() picks the first row and thereby brings the instance into being; after that the base
 * class drives it, asking takeRow() for a row when no tags are left and takeStep() for the step
 * behind each tag. Screens move it on or back through the signals wired in construct(). end()
 * clears the guide flag and drops the instance, be it after the last row, a skip or a lost
 * account.
 */
#include "game/features/guide/NewGuide2Manager.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Role.h"

namespace {

// Empty data gives an empty Value, "关卡,12" gives just "12", and "3,4" gives a list of both.
Value dialogParameter(const std::string& viewData) {
    if (viewData.empty()) return {};
    auto fields = split(viewData, ',');
    if (viewData.find("关卡") != viewData.npos && fields.size() > 1) return fields[1];
    return Value::List(fields.begin(), fields.end());
}

void reportGrowth(int growth) {
    auto request = create<CSetGrowth>();
    request->growth = growth;
    Clickable::sendMessage(request);
}

}  // namespace

// Beginning and end.

void NewGuide2Manager::start() {
    constexpr int lastGuidedStage = 5;
    if (player().tollgateID > lastGuidedStage || config().isNewPass) return skip();
    auto& rows = NewGuideData::list_guide();
    auto first = std::ranges::find(rows, guide().start_index, [](auto& row) { return row->client_step; });
    if (first == rows.end()) return end();

    // The city is still being shown, so the first row waits for the next frame.
    instance<NewGuide2Manager>().step_client = size_t(first - rows.begin());
}
NewGuide2Manager* NewGuide2Manager::running() {
    return Instances::has<NewGuide2Manager>() ? &instance<NewGuide2Manager>() : nullptr;
}

void NewGuide2Manager::construct() {
    ScriptedGuide::construct();
    guide().isGuide = true;
    guide().onNext.add({this, &NewGuide2Manager::nextAfter});
    guide().onReport.add({this, &NewGuide2Manager::sendToSeverStep});
    guide().onSetback.add({this, &NewGuide2Manager::repeatBattle});
    services().accountLeft.add({this, [] { end(); }});
    services().shortcut.add({this, [this](char letter, bool) { shortcut(letter); }});
}

void NewGuide2Manager::shortcut(char letter) {
    if (letter == 'O') skip();
}
void NewGuide2Manager::skip() {
    constexpr int growthOfWhoNeedsNoGuide = 3;
    reportGrowth(growthOfWhoNeedsNoGuide);
    end();
}
// Also runs from start() before there is an instance, hence the check of running(). Forgetting
// comes last, since running() finds the instance only while it is registered.
void NewGuide2Manager::end() {
    guide().isGuide = false;
    if (auto formation = dialogs().getDlg(Screen::formation)) formation->touchable = true;  // it waits for the guide
    if (auto* manager = running()) manager->dispose();
    Instances::forget<NewGuide2Manager>();
    NewDialogData::removeAllRes();
}

void NewGuide2Manager::sendToSeverStep() {
    if (newGuideData) reportGrowth(newGuideData->server_step + 1);
}
std::string NewGuide2Manager::position() const {
    // Keeps the unsigned index below from wrapping while no tag has been taken. With three tags
    // and one still to come, 3 - 1 - 1 = 1 names the second, the step now on.
    if (!newGuideData || cur_stepArr.size() >= newGuideData->viewParam.size()) return "";
    auto& tags = newGuideData->viewParam;
    return fmt::format("{} {}", newGuideData->client_step, tags[tags.size() - cur_stepArr.size() - 1]);
}

// Going through the script.

void NewGuide2Manager::takeRow() {
    auto& rows = NewGuideData::list_guide();
    if (step_client >= rows.size()) return end();
    // Moves on before the screens are tried, so a row that cannot be opened is passed over: goOn()
    // finds no tags and asks again.
    auto row = rows[step_client++];
    auto view = screenNamedBy(row->view);
    if (!openScreens(screenNamedBy(row->scene), view, dialogParameter(row->viewData))) return;
    if (view == Screen::formation) dialogs().getDlg(view)->touchable = true;
    newGuideData = row;
    cur_stepArr.assign(row->viewParam.begin(), row->viewParam.end());
}
void NewGuide2Manager::repeatBattle() {
    if (!newGuideData || screenNamedBy(newGuideData->view) != Screen::formation) return;
    auto& rows = NewGuideData::list_guide();
    // Points back at the present row; with no tags left, takeRow() begins it again once the next
    // step is due.
    step_client = size_t(std::ranges::find(rows, newGuideData) - rows.begin());
    cur_stepArr.clear();
}

// The parts of a step.

Ref<GuideStepData> NewGuide2Manager::takeStep(const std::string& tag) {
    curr_step = NewGuideExcuteData::list_excute().getValue(tag);
    return curr_step;
}
DisplayObject* NewGuide2Manager::findTarget(GuideView& view, const std::string& name) { return view.getGuideDisplay(name); }
void NewGuide2Manager::execute(GuideView& view, const std::string& action) { view.executeGuideFun(action); }

void NewGuide2Manager::pressed() {
    constexpr size_t rowWithAPause = 27;
    constexpr double pause = 0.2;
    reportStep();
    // next() would clear the overlay and renew stepLife even on a disposed guide.
    if (disposed()) return;
    // step_client is already past the present row, so 27 means the one at index 26.
    if (step_client == rowWithAPause) return nextAfter(pause);
    next();
}
void NewGuide2Manager::reportStep() {
    if (curr_step->sendStep == 1) sendToSeverStep();
}

// The cell reads "clip,label,true|x,y": true waits for the end of its first pass.
bool NewGuide2Manager::animate(const GuideStepData& step) {
    auto halves = split(step.animation, '|');
    halves.resize(2);
    auto what = split(halves[0], ','), where = split(halves[1], ',');
    what.resize(3);
    where.resize(2);

    Point place{double(toWhole(where[0])), double(toWhole(where[1]))};
    if (auto formation = dialogs().getDlg(Screen::formation); formation && what[0] == "effect_bigfinger") {
        // The dialog's place is in pixels: at 300 with a scale of 2 it moves a finger meant for
        // 100 to 250.
        place.x += formation->x() / constants().scale;
        place.y += formation->y() / constants().scale;
    }
    auto clip = animations().create(what[0], assetMgr());
    clip->setPlace(place.x, place.y);
    clip->playLooping(what[1]);
    overlay->play(clip);

    bool holds = what[2] == "true";
    if (holds) clip->animationComplete.add({stepLife.get(), [this] { nextAfter(0); }}, true);
    // Such a step must wait as well, or goOn() would begin the next at once and endStep() would
    // clear the clip.
    bool isWholeStep = step.guide.empty() && step.excute.empty();
    return holds || isWholeStep;
}
