#include "game/features/guide/ScriptedGuide.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/widgets/ShowLoader.h"

namespace {

constexpr std::string_view endOfTalk = "jump";

// The screens that a script may name.
constexpr std::string_view guidedScenes[] = {Screen::city, Screen::worldMap, Screen::battle};
constexpr std::string_view guidedDialogs[] = {
    Screen::formation, Screen::battleWon, Screen::signIn, Screen::achievements, Screen::blacksmith,        Screen::bag,
    Screen::tavern,    Screen::orbs,      Screen::ladder, Screen::activities,   Screen::ladderRegistration};

// Only the game or the player opens these. Without one its lessons are left out: the stage was won before, say.
constexpr std::string_view neverOpened[] = {Screen::battle, Screen::formation, Screen::battleWon, Screen::ladder};

bool isKnown(std::string_view scene, std::string_view view) {
    return (scene.empty() || std::ranges::count(guidedScenes, scene)) &&
           (view.empty() || std::ranges::count(guidedDialogs, view));
}
bool isMissing(std::string_view screen) {
    return std::ranges::count(neverOpened, screen) && !scenes().isScene(screen) && !dialogs().isShow(screen);
}

}  // namespace

void ScriptedGuide::construct() {
    overlay = create<GuideOverlay>();
    overlay->onLineRead.add({this, &ScriptedGuide::nextDialog});
    session().layerGuideGlobal->add(overlay);
    guide().isLoading = false;  // a battle that was given up may have left it
    application().stage()->listen(Event::touch, {this, &ScriptedGuide::screenTouched});
    juggler().add(this);
}
void ScriptedGuide::dispose() {
    if (disposed()) return;
    stepLife->dispose();
    overlay->dispose();
    Object::dispose();
}

// Going through the script.

void ScriptedGuide::nextAfter(double delay) {
    overlay->lock();
    juggler().call({stepLife.get(), [this] { next(); }}, delay);
}
void ScriptedGuide::next() {
    endStep();
    state = State::due;
    goOn();
}
void ScriptedGuide::goOn() {
    Turn turn;  // the last row ends this object
    while (state == State::due && !disposed()) {
        if (guide().isLoading) {
            state = State::held;
        } else if (ShowLoader::shown() || isInterrupted()) {
            break;
        } else if (cur_stepArr.empty()) {
            takeRow();
        } else {
            auto tag = cur_stepArr.front();
            cur_stepArr.pop_front();
            endStep();
            if (auto step = takeStep(tag))
                doStep(*step);
            else
                logWarning("The guide has no step \"{}\".", tag);
        }
    }
    if (!disposed()) showOverlay(0);
}
void ScriptedGuide::endStep() {
    std::exchange(stepLife, create<Object>())->dispose();
    overlay->clear();
    curr_Dialoglist.clear();
    secondsOutOfReach = 0;
    tapsOnTarget = 0;
}

std::string ScriptedGuide::screenNamedBy(const std::string& cell) { return split(cell, ',').front(); }
bool ScriptedGuide::openScreens(const std::string& scene, const std::string& view, const Value& parameter) {
    if (!isKnown(scene, view)) {
        logWarning("The guide cannot lead through the screen \"{}\" \"{}\".", scene, view);
        return false;
    }
    if (isMissing(scene) || isMissing(view)) return false;

    if (view.empty() && scene != Screen::battle) closeDialogs();  // first, for the new scene may have something to announce
    curr_view = (scene.empty() ? scenes().getCurScene() : scenes().changeScene(scene)).get();
    if (!view.empty()) curr_view = dialogs().open(view, parameter).get();
    return true;
}
// As their close buttons would, so that the city wakes up again.
void ScriptedGuide::closeDialogs(std::string_view butThis) {
    for (auto& [type, parameter] : dialogs().currDialogs())
        if (type->name != butThis) dialogs().closeDialog(type->name);
}
GuideView* ScriptedGuide::guideView() const {
    return curr_view && !curr_view->disposed() ? dynamic_cast<GuideView*>(curr_view.get()) : nullptr;
}

// The parts of a step.

void ScriptedGuide::doStep(const GuideStepData& step) {
    // A hint goes with its target; a talk, which ends by itself, is held without one too.
    bool points = !step.guide.empty() && pointAt(step);
    bool hasLostTarget = !step.guide.empty() && !points;
    bool talks = !step.dialog.empty() && (!hasLostTarget || step.dialog.ends_with(endOfTalk));
    bool acts = !step.excute.empty();
    if (acts && guideView()) execute(*guideView(), step.excute);
    bool animationHolds = !step.animation.empty() && !hasLostTarget && animate(step);

    if (talks || animationHolds || (points && !acts)) state = State::waiting;
    if (talks) createDialog(step);
}

bool ScriptedGuide::pointAt(const GuideStepData& step) {
    auto* view = guideView();
    auto* target = view ? findTarget(*view, replaceFirst(step.guide, "nextFun", "")) : nullptr;
    if (!target) return false;
    if (dynamic_cast<Button*>(target)) target->listen(Event::triggered, {stepLife.get(), [this] { pressed(); }}, true);
    overlay->pointAt(*target, step.animation.empty());
    return true;
}

void ScriptedGuide::createDialog(const GuideStepData& step) {
    auto lines = split(step.dialog, '*');
    curr_Dialoglist.assign(lines.begin(), lines.end());
    nextDialog();
    reportStep();
}
// Without the mark at its end the last line stays, until the player has done what it asks for.
void ScriptedGuide::nextDialog() {
    while (!curr_Dialoglist.empty()) {
        auto id = curr_Dialoglist.front();
        curr_Dialoglist.pop_front();
        if (id == endOfTalk) return nextAfter(0);
        if (auto line = NewDialogData::list_dialog().getValue(toWhole(id))) return overlay->say(*line);
        logWarning("The guide has no line \"{}\".", id);
    }
    bool asksForNothing = !overlay->target();
    if (asksForNothing) nextAfter(0);
}

// Watching the step that waits.

void ScriptedGuide::advanceTime(double seconds) {
    if (state == State::due) return goOn();
    showOverlay(seconds);
    if (overlay->visible && overlay->target()) watchTarget(seconds);
}
// These open by themselves, and are gone after a moment or a tap.
bool ScriptedGuide::isInterrupted() const {
    constexpr std::string_view announcements[] = {Screen::goodsAward, Screen::featureOpened, Screen::message};
    // A guide may lead through one too. Once no step is left for it, the player reads it before the guide goes on.
    bool hasStepLeft = overlay->target() || !cur_stepArr.empty();
    return std::ranges::any_of(announcements, [&](auto name) {
        return dialogs().isShow(name) && !(hasStepLeft && dialogs().getDlg(name).get() == guideView());
    });
}
void ScriptedGuide::showOverlay(double seconds) {
    auto& target = overlay->target();
    overlay->visible = state != State::held && !isInterrupted() && !(target && target->isCovered());
    if (overlay->visible) overlay->update(seconds);
}
void ScriptedGuide::watchTarget(double seconds) {
    constexpr double patience = 4;  // seconds; longer than any screen takes to bring a control
    auto& target = *overlay->target();
    secondsOutOfReach = target.canBeTapped() || ShowLoader::shown() ? 0 : secondsOutOfReach + seconds;
    if (target.isGone() || secondsOutOfReach > patience) next();
}
// Some targets tell of their success themselves. One that stays silent tap after tap is given up.
void ScriptedGuide::screenTouched(Ref<Touch> touch) {
    constexpr int enoughTaps = 4;
    constexpr double lastChance = 0.5;  // seconds
    if (touch->phase != Touch::ended || !touch->canTap() || !overlay->isTargetOpen() || ShowLoader::shown()) return;
    auto& target = *overlay->target();
    bool isOnTarget = target.canBeTapped() && target.area().holds(overlay->stageToLocal(touch->at));
    if (isOnTarget && ++tapsOnTarget == enoughTaps) nextAfter(lastChance);
}
