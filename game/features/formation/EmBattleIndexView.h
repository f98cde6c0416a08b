#pragma once
#include "game/features/formation/Formation.h"
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// Floats over one fighter, and shows either his job or his number.
class EmBattleIndexGrid : public Sprite {
public:
    static constexpr double size = 30;
    EmBattleIndexGrid(const HeroData& unit, int number);
    void showNumber(bool v);

    CONTROL(job, make<Image>().size(size, size));
    CONTROL(disc, image("ui_formation_number").size(size, size));
    CONTROL(txt_number, label(17, 0x00FFFF).size(size, size - 2).bold().outline(Ink::outline));
};

// The markers over the fighters of both sides. They turn from job to number and back every two seconds.
class EmBattleIndexView : public View {
public:
    void updateSeat(const Formation& formation);

protected:
    void init() override { touchable = false; }
    void show() override { turn(); }

private:
    void turn();
    void mark(const HeroData& unit);

    std::vector<Ref<EmBattleIndexGrid>> markers;
    bool showsNumbers = true;  // the first turn comes at once
};
