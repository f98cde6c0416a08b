#include "game/features/guide/NewGuide2Manager.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Role.h"
#include "game/widgets/RollTips.h"

namespace {

constexpr std::string_view endOfTalk = "jump";

// The screens that the script may name.
constexpr std::string_view guidedScenes[] = {Screen::city, Screen::worldMap, Screen::battle};
constexpr std::string_view guidedDialogs[] = {Screen::formation,    Screen::battleWon,  Screen::signIn,
                                              Screen::achievements, Screen::blacksmith, Screen::bag};

std::string screenNamedBy(const std::string& cell) { return split(cell, ',').front(); }

Value dialogParameter(const std::string& viewData) {
    if (viewData.empty()) return {};
    auto fields = split(viewData, ',');
    if (viewData.find("关卡") != viewData.npos && fields.size() > 1) return fields[1];
    return Value::List(fields.begin(), fields.end());
}

// These open by themselves, and are gone after a moment or a tap.
bool isAnnouncementShown() {
    return dialogs().isShow(Screen::goodsAward) || dialogs().isShow(Screen::featureOpened) || dialogs().isShow(Screen::message);
}

// As their close buttons would, so that the city wakes up again.
void closeDialogs() {
    for (auto& [type, parameter] : dialogs().currDialogs())
        dialogs().closeDialog(type->name);
}

void reportGrowth(int growth) {
    auto request = create<CSetGrowth>();
    request->growth = growth;
    Clickable::sendMessage(request);
}

void releasePortraits() {
    for (auto& line : NewDialogData::list_dialog().values()) {
        if (!line->photo.empty()) assetMgr().removeUi(line->photo, "portrait/" + line->photo + "/");
    }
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
    overlay = create<GuideOverlay>();
    overlay->onLineRead.add({this, &NewGuide2Manager::nextDialog});
    session().layerGuideGlobal->add(overlay);

    guide().isGuide = true;
    guide().isLoading = false;
    guide().onNext.add({this, &NewGuide2Manager::nextAfter});
    guide().onReport.add({this, &NewGuide2Manager::sendToSeverStep});
    guide().onSetback.add({this, &NewGuide2Manager::repeatBattle});
    services().accountLeft.add({this, [] { end(); }});
    services().shortcut.add({this, [this](char letter, bool) { shortcut(letter); }});
    application().stage()->listen(Event::touch, {this, &NewGuide2Manager::screenTouched});
    juggler().add(this);
}

void NewGuide2Manager::shortcut(char letter) {
    if (letter == 'O') skip();
}
void NewGuide2Manager::skip() {
    constexpr int growthOfWhoNeedsNoGuide = 3;
    reportGrowth(growthOfWhoNeedsNoGuide);
    end();
}
void NewGuide2Manager::end() {
    guide().isGuide = false;
    if (auto formation = dialogs().getDlg(Screen::formation)) formation->touchable = true;  // it waits for the guide
    if (auto* manager = running()) manager->dispose();
    Instances::forget<NewGuide2Manager>();
    releasePortraits();
}
void NewGuide2Manager::dispose() {
    if (disposed()) return;
    stepLife->dispose();
    overlay->dispose();
    Object::dispose();
}

void NewGuide2Manager::sendToSeverStep() {
    if (newGuideData) reportGrowth(newGuideData->server_step + 1);
}
std::string NewGuide2Manager::position() const {
    if (!newGuideData || cur_stepArr.size() >= newGuideData->viewParam.size()) return "";
    auto& tags = newGuideData->viewParam;
    return fmt::format("{} {}", newGuideData->client_step, tags[tags.size() - cur_stepArr.size() - 1]);
}

// Going through the script.

void NewGuide2Manager::nextAfter(double delay) {
    overlay->lock();
    juggler().call({stepLife.get(), [this] { next(); }}, delay);
}
void NewGuide2Manager::next() {
    endStep();
    state = State::due;
    goOn();
}
void NewGuide2Manager::goOn() {
    Turn turn;  // the last row ends this object
    while (state == State::due && !disposed()) {
        if (guide().isLoading) {
            state = State::held;
        } else if (ShowLoader::shown() || isAnnouncementShown()) {
            break;
        } else if (cur_stepArr.empty()) {
            takeRow();
        } else {
            auto tag = cur_stepArr.front();
            cur_stepArr.pop_front();
            doStep(tag);
        }
    }
    if (!disposed()) showOverlay(0);
}
void NewGuide2Manager::endStep() {
    std::exchange(stepLife, create<Object>())->dispose();
    overlay->clear();
    curr_Dialoglist.clear();
    secondsOutOfReach = 0;
    tapsOnTarget = 0;
}

void NewGuide2Manager::takeRow() {
    auto& rows = NewGuideData::list_guide();
    if (step_client >= rows.size()) return end();
    auto row = rows[step_client++];
    if (!openScreens(*row)) return;
    newGuideData = row;
    cur_stepArr.assign(row->viewParam.begin(), row->viewParam.end());
}
// False: the row cannot be played.
bool NewGuide2Manager::openScreens(const NewGuideData& row) {
    auto scene = screenNamedBy(row.scene), view = screenNamedBy(row.view);
    bool isKnown =
        (scene.empty() || std::ranges::count(guidedScenes, scene)) && (view.empty() || std::ranges::count(guidedDialogs, view));
    if (!isKnown) {
        logWarning("The guide's row {} names a screen that it cannot lead through.", row.client_step);
        return false;
    }
    // Only a battle opens its screens. Without one their lessons are left out: the stage was won before, say.
    if (scene == Screen::battle && !scenes().isScene(scene)) return false;
    if ((view == Screen::formation || view == Screen::battleWon) && !dialogs().isShow(view)) return false;

    if (view.empty()) closeDialogs();  // first, for the new scene may have something to announce
    curr_scene = scene.empty() ? scenes().getCurScene() : scenes().changeScene(scene);
    curr_view = nullptr;
    if (view.empty()) return true;
    curr_view = dialogs().open(view, dialogParameter(row.viewData));
    if (view == Screen::formation && curr_view) curr_view->touchable = true;
    return true;
}
void NewGuide2Manager::repeatBattle() {
    if (!newGuideData || screenNamedBy(newGuideData->view) != Screen::formation) return;
    auto& rows = NewGuideData::list_guide();
    step_client = size_t(std::ranges::find(rows, newGuideData) - rows.begin());
    cur_stepArr.clear();
}

// The parts of a step.

void NewGuide2Manager::doStep(const std::string& tag) {
    endStep();
    auto step = NewGuideExcuteData::list_excute().getValue(tag);
    if (!step) return logWarning("The guide has no step \"{}\".", tag);

    // A hint goes with its target; a talk, which ends by itself, is held without one too.
    bool points = !step->guide.empty() && pointAt(*step);
    bool hasLostTarget = !step->guide.empty() && !points;
    bool talks = !step->dialog.empty() && (!hasLostTarget || step->dialog.ends_with(endOfTalk));
    bool acts = !step->excute.empty();
    if (acts && guideView()) guideView()->executeGuideFun(step->excute);
    bool animationHolds = !step->animation.empty() && !hasLostTarget && animate(step->animation);

    bool isOnlyAnimation = !step->animation.empty() && step->guide.empty();
    if (talks || animationHolds || (!acts && (points || isOnlyAnimation))) state = State::waiting;
    if (talks) createDialog(*step);
}
GuideView* NewGuide2Manager::guideView() const {
    if (newGuideData->view.empty()) return curr_scene && !curr_scene->disposed() ? curr_scene.get() : nullptr;
    return curr_view && !curr_view->disposed() ? curr_view.get() : nullptr;
}

bool NewGuide2Manager::pointAt(const NewGuideExcuteData& step) {
    auto* view = guideView();
    auto* target = view ? view->getGuideDisplay(replaceFirst(step.guide, "nextFun", "")) : nullptr;
    if (!target) return false;
    if (dynamic_cast<Button*>(target)) {
        bool reports = step.sendStep == 1;
        target->listen(Event::triggered, {stepLife.get(), [this, reports] { pressed(reports); }}, true);
    }
    overlay->pointAt(*target);
    return true;
}
void NewGuide2Manager::pressed(bool reports) {
    constexpr size_t rowWithAPause = 27;
    constexpr double pause = 0.2;
    if (reports) sendToSeverStep();
    if (disposed()) return;
    if (step_client == rowWithAPause) return nextAfter(pause);
    next();
}

void NewGuide2Manager::createDialog(const NewGuideExcuteData& step) {
    auto lines = split(step.dialog, '*');
    curr_Dialoglist.assign(lines.begin(), lines.end());
    nextDialog();
    if (step.sendStep == 1) sendToSeverStep();
}
// Without the mark at its end the last line stays, until the player has done what it asks for.
void NewGuide2Manager::nextDialog() {
    while (!curr_Dialoglist.empty()) {
        auto id = curr_Dialoglist.front();
        curr_Dialoglist.pop_front();
        if (id == endOfTalk) return nextAfter(0);
        if (auto line = NewDialogData::list_dialog().getValue(toWhole(id))) return overlay->say(*line);
        logWarning("The guide has no line \"{}\".", id);
    }
}

// The cell reads "clip,label,true|x,y". Whether the guide waits for the end of its first pass.
bool NewGuide2Manager::animate(const std::string& cell) {
    auto halves = split(cell, '|');
    halves.resize(2);
    auto what = split(halves[0], ','), where = split(halves[1], ',');
    what.resize(3);
    where.resize(2);

    Point place{double(toWhole(where[0])), double(toWhole(where[1]))};
    if (auto formation = dialogs().getDlg(Screen::formation); formation && what[0] == "effect_bigfinger") {
        place.x += formation->x() / constants().scale;
        place.y += formation->y() / constants().scale;
    }
    auto clip = animations().create(what[0], assetMgr());
    clip->setPlace(place.x, place.y);
    clip->playLooping(what[1]);
    overlay->play(clip);

    bool holds = what[2] == "true";
    if (holds) clip->animationComplete.add({stepLife.get(), [this] { nextAfter(0); }}, true);
    return holds;
}

// Watching the step that waits.

void NewGuide2Manager::advanceTime(double seconds) {
    if (state == State::due) return goOn();
    showOverlay(seconds);
    if (overlay->visible && overlay->target()) watchTarget(seconds);
}
void NewGuide2Manager::showOverlay(double seconds) {
    auto& target = overlay->target();
    bool isInterrupted = isAnnouncementShown() || (target && target->isCovered());
    overlay->visible = state != State::held && !isInterrupted;
    if (overlay->visible) overlay->update(seconds);
}
void NewGuide2Manager::watchTarget(double seconds) {
    constexpr double patience = 4;  // seconds; longer than any screen takes to bring a control
    auto& target = *overlay->target();
    secondsOutOfReach = target.canBeTapped() || ShowLoader::shown() ? 0 : secondsOutOfReach + seconds;
    if (target.isGone() || secondsOutOfReach > patience) next();
}
// Some targets tell of their success themselves. One that stays silent tap after tap is given up.
void NewGuide2Manager::screenTouched(Ref<Touch> touch) {
    constexpr int enoughTaps = 4;
    constexpr double lastChance = 0.5;  // seconds
    if (touch->phase != Touch::ended || !touch->canTap() || !overlay->isTargetOpen() || ShowLoader::shown()) return;
    auto& target = *overlay->target();
    bool isOnTarget = target.canBeTapped() && target.area().holds(overlay->stageToLocal(touch->at));
    if (isOnTarget && ++tapsOnTarget == enoughTaps) nextAfter(lastChance);
}
