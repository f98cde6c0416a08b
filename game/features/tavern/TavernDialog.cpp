/*
 * Puts three views under tabs and shows one at a time. open picks the tab from its parameter, and
 * a change of tab runs tabChosen, which checks the feature, switches the views and lets the new
 * one load its data. `_lablePage` holds the last tab let through, to which a closed one falls
 * back.
 */
#include "game/features/tavern/TavernDialog.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/DisparkControl.h"

CLASS(TavernDialog)

static constexpr Feature tavernFeatures[] = {Feature::tavern, Feature::tavernEngage, Feature::tavernDestiny};  // by tab

void TavernDialog::init() {
    isVisible = true;
    // The features, the tab buttons and the Tab values share one order, so a new tab needs its
    // place in all three.
    for (size_t tab = 0; tab < std::size(tavernFeatures); ++tab) {
        disparkControl().addDisplay(fmt::format("tavern_table_{}", tab), tabs->tabBtns().at(tab));
        disparkControl().addDisparkHandler(tavernFeatures[tab]);
    }
    destinyView->onRunning.add({this, [this](bool running) { _closeButton->visible = !running; }});
}

void TavernDialog::addListenerHandler() {
    TavernDialogBase::addListenerHandler();
    addViewListener(tabs, Event::change, &TavernDialog::tabChosen);
}

void TavernDialog::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    Dialog::open(container, parameter, std::move(okFun), std::move(cancelFun));
    // A parameter that is no integer, or lies outside EXTRACT to DESTINY, opens the first tab.
    int asked = parameter.is<int>() ? parameter.whole() : EXTRACT;
    selectPanel(asked >= EXTRACT && asked <= DESTINY ? Tab(asked) : EXTRACT);
}

void TavernDialog::close() {
    TavernDialogBase::close();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}

void TavernDialog::tabChosen() {
    auto tab = Tab(tabs->selectedIndex());
    // The first tab's feature is the tavern itself: whoever opens the dialog has asked for it.
    if (tab != EXTRACT && !disparkControl().isOpenHandler(tavernFeatures[tab])) return selectPanel(_lablePage);
    disparkControl().removeDisparkHandler(tavernFeatures[tab]);

    _lablePage = tab;
    extractView->visible = tab == EXTRACT;
    engageView->visible = tab == ENGAGE;
    destinyView->visible = tab == DESTINY;
    if (tab == EXTRACT) extractView->initData();
    if (tab == ENGAGE) engageView->initData();
    if (tab == DESTINY) destinyView->initData();
}
