/*
 * Keeps a stack of dialogs in one layer. `live` holds each dialog with its mask and options, and
 * `listed` the order that decides which is visible. Opening hides the others, puts the mask and
 * then the dialog on top and waits for its close event. Ending takes the entry out, shows the next
 * one below and calls `gone`. To be renewed, a dialog is ended and opened again in its old place.
 */
#include "game/framework/DialogMgr.h"
#include "engine/controls/PopUps.h"
#include "engine/core/UnknownNames.h"
#include "engine/device/Application.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/Assets.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/SoundManager.h"

static bool hasVeil(const Dialog& dialog) { return dynamic_cast<CloseDlgBackground*>(dialog.background.get()); }

// The veil of a hidden dialog gives way to that of the dialog above it. Else a few of them would blacken the screen.
static void thinOutVeils(const std::vector<Ref<Dialog>>& stack) {
    for (size_t i = 0; i < stack.size(); ++i) {
        if (!hasVeil(*stack[i])) continue;
        // Just the next one above counts. With three veiled dialogs of which the last is visible,
        // the first two go to 0 and the last stays at 1.
        const bool givesWay = !stack[i]->visible && i + 1 < stack.size() && hasVeil(*stack[i + 1]);
        stack[i]->background->setAlpha(givesWay ? 0 : 1);
    }
}

Ref<Dialog> DialogMgr::open(std::string_view name, Value parameter, OpenOptions options) {
    if (auto* known = Class::find(name)) return open(*known, std::move(parameter), std::move(options));
    unknownNames().add("screen", name);
    return nullptr;
}
Ref<Dialog> DialogMgr::open(const Class& type, Value parameter, OpenOptions options) {
    if (application().stopped()) return nullptr;
    if (isShow(type.name)) return find(type.name)->dialog;
    onOpening.raise();
    for (auto& dialog : listed)
        if (!dialog->isVisible) dialog->visible = false;

    try {
        if (!find(type.name)) {
            Ref<Dialog> made = &dynamic_cast<Dialog&>(*type.make());  // its construction may open or close others
            live.push_back({&type, made, nullptr, {}});
        }
        // The entry is looked up again each time, as `live` may have changed since. The options
        // are copied before their callbacks are moved out below, because `openAgain` needs them
        // whole.
        find(type.name)->options = options;
        auto dialog = find(type.name)->dialog;
        dialog->setScale(constants().dialogScale());
        listed.push_back(dialog);
        putUnder(*find(type.name), options);
        thinOutVeils(listed);
        dialog->open(container, std::move(parameter), std::move(options.okFun), std::move(options.cancelFun));
        if (!dialog->isWhole()) throw std::runtime_error(fmt::format("{} could not be shown", type.name));
        dialog->listen(Event::close, {this, &DialogMgr::closed});
        liftUrgent();
        doubleTaps().screenChanged();
        return dialog;
    } catch (...) {  // no half-open dialog locks the player out
        // Does nothing if the construction itself failed. `showTop` then brings back the dialog
        // that was hidden for this one, and the caller still gets the exception.
        deleteDlgByClass(type.name);
        showTop();
        reopenChat();
        throw;
    }
}
void DialogMgr::putUnder(Live& one, const OpenOptions& options) {
    if (one.dialog->background) {
        one.under = one.dialog->background;
    } else if (!options.mask) {
        if (one.under) one.under->removeFromParent();
        one.under = nullptr;
        return;
    } else {
        if (!one.under) one.under = assets().getImage("Alpha_Backgroud");
        one.under->setAlpha(0);
        juggler().tween(one.under.get(), 0.5).to(property::alpha, options.al);
    }
    one.under->setSize(constants().FullScreenWidth, constants().FullScreenHeight);
    container->add(one.under);
}

// Moves it without taking it off the stage, which would have it begin anew.
static void lift(Sprite& layer, const DisplayObject& child) {
    // Swaps with one neighbour after the other, so the rest keep their order: from place 1 of 4 it
    // goes to 2 and then to 3. A negative place ends the loop at once.
    for (int place = layer.indexOf(child); place >= 0 && place + 1 < layer.count(); ++place)
        layer.swap(place, place + 1);
}
void DialogMgr::liftUrgent() {
    auto found = std::ranges::find_if(listed, [](auto& dialog) { return dialog->isUrgent(); });
    if (found == listed.end() || *found == listed.back()) return;
    auto urgent = *found;
    // The mask goes up first and the dialog after it, so they end up next to each other. The
    // opening may have hidden this dialog, hence the `showTop` below.
    if (auto& under = find(Class::of(*urgent).name)->under) lift(*container, *under);
    lift(*container, *urgent);
    std::erase(listed, urgent);
    listed.push_back(urgent);
    showTop();
}

void DialogMgr::closed(Event& event) {
    deleteDlg(dynamic_cast<Dialog&>(*event.target));
    reopenChat();
}
void DialogMgr::reopenChat() {
    if (cityIsFree()) QorFunctionManager::executeFunction(QorGlobalDef::SHOW_CHAT_PANEL);
}
void DialogMgr::showTop() {
    if (!listed.empty()) listed.back()->visible = true;
    thinOutVeils(listed);
}
void DialogMgr::deleteDlg(Dialog& dialog) {
    std::erase_if(listed, [&](auto& d) { return d == &dialog; });
    showTop();
    auto at = std::find_if(live.begin(), live.end(), [&](auto& l) { return l.dialog == &dialog; });
    // A dialog that has already ended stops here, so `gone` is not called twice.
    if (at == live.end()) return;
    // The copy keeps the dialog and its mask alive after the erasure. The entry goes first, so
    // that `gone` can open the same class anew.
    auto ended = *at;
    live.erase(at);
    ended.dialog->unlisten(Event::close, {this, &DialogMgr::closed});
    ended.dialog->removeFromParent();
    ended.dialog->dispose();
    if (!ended.dialog->hasFaded) doubleTaps().screenChanged();
    if (ended.under) {
        juggler().removeTweens(ended.under.get());
        ended.under->dispose();
    }
    ended.options.gone();
}
void DialogMgr::closeDialog(std::string_view name) {
    // The extra reference holds the dialog while its own close takes the entry away.
    if (auto* one = find(name)) Ref<Dialog>(one->dialog)->close();
}
void DialogMgr::deleteDlgByClass(std::string_view name) {
    if (auto* one = find(name)) deleteDlg(*Ref<Dialog>(one->dialog));
}
void DialogMgr::closeAllButMessage() {
    // Walks a copy, as `deleteDlg` erases from `live`. What a `gone` opens meanwhile is not in the
    // copy and stays.
    for (auto& one : std::vector(live)) {
        if (one.type->name != Screen::message) deleteDlg(*one.dialog);
    }
}
void DialogMgr::closeAllDialog() {
    // Asks again after each one, so dialogs opened by a `gone` are ended too.
    while (!live.empty())
        deleteDlg(*Ref<Dialog>(live.back().dialog));
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}

// The pointer holds until `live` next changes.
DialogMgr::Live* DialogMgr::find(std::string_view name) {
    for (auto& one : live)
        if (one.type->name == name) return &one;
    return nullptr;
}
Ref<Dialog> DialogMgr::getDlg(std::string_view name) const {
    auto* one = find(name);
    return one ? one->dialog : nullptr;
}
bool DialogMgr::isShow(std::string_view name) const {
    auto* one = find(name);
    return one && one->dialog->parent();
}
Dialog* DialogMgr::getTopDialog() const {
    return container->count() ? dynamic_cast<Dialog*>(&container->at(container->count() - 1)) : nullptr;
}
void DialogMgr::isVisibleDialogs(bool flag) {
    for (auto& dialog : listed)
        dialog->isVisible = flag;
}
std::vector<std::pair<const Class*, Value>> DialogMgr::currDialogs() const {
    std::vector<std::pair<const Class*, Value>> all;
    for (auto& dialog : listed)
        all.emplace_back(&Class::of(*dialog), dialog->backParam());
    return all;
}
void DialogMgr::renew() {
    auto& sounds = instance<SoundManager>();
    sounds.holdsEffectsBack = true;
    // A copy, as a renewal changes the list, and one may end dialogs that come later in it.
    for (auto& dialog : std::vector(listed)) {
        if (!dialog->disposed()) Turn::run("its renewal", dialog.get(), [&] { dialog->renew(); });
    }
    sounds.holdsEffectsBack = false;
}
void DialogMgr::openAgain(Dialog& dialog) {
    // Two things must outlast `deleteDlg`: the dialog for its flags, and a copy of its entry for
    // the options. That copy keeps `gone`, which is cleared in `present` and handed on to the new
    // dialog.
    Ref<Dialog> old(&dialog);
    auto& present = *find(Class::of(dialog).name);
    const Live before = present;
    present.options.gone = {};  // whoever waits for the end hears of that of the new one
    const Value state = dialog.backParam();
    const auto place = std::ranges::find(listed, old) - listed.begin();
    const int depth = container->indexOf(before.under ? *before.under : dialog);
    auto hidden = listed;
    std::erase_if(hidden, [](auto& other) { return other->visible; });
    deleteDlg(dialog);

    auto made = open(*before.type, state, before.options);
    if (!made) return;
    made->endEasingIn();
    std::erase(listed, made);
    listed.insert(listed.begin() + place, made);
    // Both go in at `depth`, the mask second, which pushes the dialog up by one: with a depth of 2
    // the mask lies at 2 and the dialog at 3.
    container->add(made, depth);
    if (auto& under = find(before.type->name)->under) {
        juggler().removeTweens(under.get());
        under->setAlpha(before.options.al);
        container->add(under, depth);
    }
    made->isVisible = dialog.isVisible;
    made->visible = dialog.visible;
    // Ending and opening have changed what is visible, so the earlier state is put back before
    // `showTop`.
    for (auto& other : hidden)
        other->visible = false;
    showTop();
}
bool DialogMgr::cityIsFree() const { return listed.empty() && !popUps().any() && scenes().isScene(Screen::city); }
