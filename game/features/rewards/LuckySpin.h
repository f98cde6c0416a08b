#pragma once
#include "engine/core/Signal.h"
#include "game/tables/Goals.h"

// The run of the light over the wheel's cells, and the prize at its end. It outlives the dialog: who closes that meanwhile
// still sees what he has won.
class LuckySpin : public Object {
public:
    static constexpr int cells = 14;
    static Ref<IconData> prizeIcon(const LuckyStarData& prize);  // none when no table knows it

    void start(int pos);  // the cell that was won, from 1 on
    bool turning() const { return running; }
    Signal<int> onStep;  // the cell that is lit, from 0 on
    Signal<> onEnd;

protected:
    void construct() override;

private:
    void step(int count, int won);
    void end(int won);
    bool running = false;
};
