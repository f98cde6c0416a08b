/*
 * Leads a tour from whatever dialogs stand open back to the bare city, tapping as a player would.
 * Each round of walkHome lets a battle end, looks through the whole stage for a closing control
 * within reach, then in the top dialog for a button that refuses, and at last taps the corner. The
 * result tells whether the city came free.
 */
#include "engine/display/Button.h"
#include "game/player/GameMgr.h"
#include "tests/tours/Tour.h"

bool isWayOut(const DisplayObject& control) {
    constexpr std::string_view looks[] = {"ui_kit_close", "ui_button_fanhui_iocn"};
    if (dynamic_cast<const CloseDlgBackground*>(&control)) return true;
    auto* button = dynamic_cast<const Button*>(&control);
    return button && button->upState() && std::ranges::find(looks, button->upState()->name) != std::end(looks);
}

bool isInReach(const DisplayObject& control) {
    // The middle stands for the whole control: a box at x 10 with width 20 is tested at x 20. What
    // the stage finds there must lie inside the control, so a covered one does not count.
    const Box box = control.bounds();
    return application().stage()->hit({box.x + box.w / 2, box.y + box.h / 2})->inside(control);
}

namespace {

// The boxes without a cross have a button that says no, or OK.
constexpr std::string_view words[] = {"btn_close", "verify,cancelButton", "back", "okButton"};

// The topmost that a finger reaches.
DisplayObject* findWayOut(Sprite& holder) {
    for (int i = holder.count() - 1; i >= 0; --i) {
        auto* part = dynamic_cast<Sprite*>(&holder.at(i));
        if (!part || !part->visible) continue;
        if (isWayOut(*part) && isInReach(*part)) return part;
        if (auto* found = findWayOut(*part)) return found;
    }
    return nullptr;
}

DisplayObject* findRefusal() {
    auto* top = dialogs().getTopDialog();
    // The order counts: a question with both buttons is refused, because the cancel button is
    // tried before okButton.
    for (auto word : words) {
        auto* button = top ? top->find(word) : nullptr;
        if (button && isInReach(*button)) return button;
    }
    return nullptr;
}

}  // namespace

bool Tour::walkHome() {
    constexpr int patience = 100;
    constexpr double longestBattle = 600;
    constexpr Point corner{4, 4};  // beside every window: closes those without a button, and goes on in a story
    for (int i = 0; i < patience && !dialogs().cityIsFree(); ++i) {
        waitFor([] { return player().isGameover; }, longestBattle);
        auto* button = findWayOut(*application().stage());
        if (!button) button = findRefusal();
        if (button)
            application().stage()->tap(*button);
        else
            application().stage()->tap(corner);
        wait(0.5);
    }
    return dialogs().cityIsFree();
}
