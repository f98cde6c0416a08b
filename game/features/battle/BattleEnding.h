#pragma once
#include "game/framework/SpriterClip.h"
#include "game/framework/View.h"

// The reward of a won stage of the main line: falls onto the field, waits for a tap anywhere, opens, and is gone.
class TreasureChest : public Clickable {
public:
    explicit TreasureChest(Callback<> opened) : opened(std::move(opened)) {}

protected:
    void init() override;

private:
    void play(std::string_view animation, void (TreasureChest::*then)());
    void landed();
    void tapped();
    void emptied();

    Callback<> opened;
    Ref<SpriterClip> chest;
    Ref<TextField> hint;
    bool waits = false;
};

// What follows the last action: the story, the winners' pose and the chest, and then the result screen.
class BattleEnding : public View {
public:
    explicit BattleEnding(int point) : point(point) {}

protected:
    void show() override;

private:
    void startBoxAnimation();
    void showBoxAnimation();
    void showResult();
    void playAgain();

    const int point;  // the stage; 0 against a player
};
