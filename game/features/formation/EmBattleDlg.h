#pragma once
#include "game/features/formation/NewEmBattleDlgBase.h"

// Lies over the battle field while the player draws up his heroes. Its parameter is the stage, none in the arena.
// OK runs once the server has accepted the formation, and UPDATE_BATTLE_STATUS follows with the heroes.
class EmBattleDlg : public NewEmBattleDlgBase {
public:
    void autoEmbattle();
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void onOkBtn() override;
    void oncancelBtn() override;

private:
    void fitToScreen();
    EmbattleGrid& cell(int index) const { return *field->list_grid.at(size_t(index)); }

    void onUpdateHeroList();
    void loadFigures();
    void figuresLoaded();
    void stopWaiting();
    void showRival();
    void updateText();
    void updateTired();

    void onShowHeroListVisible(int chosenCell);
    void showStrip(bool shown, int chosenCell = -1);
    void onHeroListSelected(Ref<HeroData> hero);
    void backgroundTapped();

    void formationAnswered(Ref<SEmbattle> reply);
    void refusedByMessage();  // the formation stays as he has drawn it up
    void videoArrived();
    void clearField();
    void slideAway();

    DisplayObject* guideToButton(const Ref<Button>& target);
    DisplayObject* guideToCell(int to, int from);
    DisplayObject* guideToCard(int card, int to);

    Ref<TollgateData> tollgateData;
    Ref<Formation> formation;
    bool isLockAutoSeat = false;   // the guide runs, and counts on the first pattern
    bool isTweening = false;       // the battle begins, and the dialog is leaving
    bool waitsForFigures = false;  // under the waiting overlay
    int click_pos = -1;            // the cell for the hero who is tapped next
    double virtualHeight = 0;
};
