#pragma once
#include "engine/core/Signal.h"
#include "game/tables/Goals.h"
#include "game/widgets/IconData.h"

// A turn of the wheel: the request, the run of the light over the cells, and the prize at its end. It outlives the dialog: who
// closes that meanwhile pays for no second turn, and still sees what the light stops at.
class LuckySpin : public Object {
public:
    static constexpr int cells = 14;
    static Ref<IconData> prizeIcon(const LuckyStarData& prize);  // none when no table knows it

    void ask();           // the server for a turn, which costs a star
    void start(int pos);  // the cell that was won, from 1 on
    bool busy() const { return asking || running; }
    Signal<int> onStep;  // the cell that is lit, from 0 on
    Signal<> onEnd;

protected:
    void construct() override;

private:
    void answered() { asking = false; }
    void step(int count, int won);
    void end(int won);
    bool asking = false, running = false;
};
