#pragma once
#include "game/features/map/NewMainWorld.h"

// The map of the dungeons: thirteen stages on one wide page, each with a normal and a hard mode.
class NewFbScene : public NewMainWorld {
protected:
    void init() override;
    void show() override;
    void listMapScroll() override;
    void onModleClick(Cause cause) override;
    void onBattleClick() override;
    void panelHidden() override {}  // there is no gift here

private:
    bool admitsHardMode() const;  // of the chosen stage; if not, a tip has told why
};
