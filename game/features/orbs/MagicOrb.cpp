/*
 * Runs the orb dialog's tabs. show turns the parameter into a selection, and a change of selection
 * reaches tabChanged, which checks the feature and swaps the views. backParam returns the place in
 * the form that show reads.
 */
#include "game/features/orbs/MagicOrb.h"
#include "engine/core/Convert.h"
#include "game/player/DisparkControl.h"

CLASS(MagicOrb)

static constexpr Feature orbTabFeatures[] = {Feature::orbs, Feature::orbComposite, Feature::orbSwallow};

void MagicOrb::addListenerHandler() {
    MagicOrbDlaBGBase::addListenerHandler();
    addViewListener(tabs, Event::change, &MagicOrb::tabChanged);
    addViewListener(swallowView->btn_addOrb, Event::triggered, [this] { tabs->setSelectedIndex(OBTAIN); });
    addServerListener(&MagicOrb::strengthened);
}

void MagicOrb::show() {
    for (size_t i = 0; i < tabs->tabBtns().size(); ++i)
        disparkControl().addDisplay(fmt::format("magic_table_{}", i), tabs->tabBtns()[i]);
    for (auto feature : orbTabFeatures)
        disparkControl().addDisparkHandler(feature);

    auto parameter = _parameter.is<Value::List>() ? _parameter.list() : Value::List{};
    // Set before the selection below, which may enter the swallow tab at once.
    if (parameter.size() > 1 && parameter[1].is<Ref<Object>>())
        if (auto* orb = dynamic_cast<WidgetData*>(parameter[1].object())) swallowView->openingOrb = orb->id;
    int tab = parameter.empty() ? OBTAIN : toWhole(parameter[0]);
    tabs->setSelectedIndex(tab >= 0 && tab < tabCount ? tab : OBTAIN);
}

Value MagicOrb::backParam() const {
    Value::List place{int(currentTab.value_or(OBTAIN))};
    if (currentTab == SWALLOW) place.emplace_back(swallowView->targetOrb());
    return place;
}

// The obtain tab opens with the dialog itself; the other two open later in the game.
void MagicOrb::tabChanged() {
    auto chosen = Tab(tabs->selectedIndex());
    // Setting the selection back may lead here again; the open tab must not be left and entered
    // twice.
    if (chosen == currentTab) return;
    if (chosen != OBTAIN) {
        // The features stand in the order of Tab, so SWALLOW, 2, picks orbSwallow. A closed one
        // falls back to the current tab, or to the obtain tab if there is none yet.
        if (!disparkControl().isOpenHandler(orbTabFeatures[chosen])) return tabs->setSelectedIndex(currentTab.value_or(OBTAIN));
        disparkControl().removeDisparkHandler(orbTabFeatures[chosen]);
    }
    if (currentTab) {
        views[*currentTab]->leaveTab();
        views[*currentTab]->visible = false;
    }
    currentTab = chosen;
    bag->visible = chosen != COMPOSITE;
    views[chosen]->visible = true;
    views[chosen]->enterTab();
}

void MagicOrb::strengthened(Ref<SStrengthen> reply) {
    constexpr int atTheLimit = 7;
    if (reply->code == atTheLimit) addTips("magicLevelLimit");
}
