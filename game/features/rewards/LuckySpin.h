#pragma once
#include "engine/core/Signal.h"
#include "game/protocol/Rewards.h"
#include "game/tables/Goals.h"
#include "game/widgets/IconData.h"

// A turn of the wheel: the request, the run of the light over the cells, and the prize at its end. It outlives the dialog: who
// closes that meanwhile, even before the server has answered, pays for no second turn, and still sees what he has won.
class LuckySpin : public Object {
public:
    static constexpr int cells = 14;
    static Ref<IconData> prizeIcon(const LuckyStarData& prize);  // none when no table knows it

    void ask();  // the server for a turn, which costs a star
    bool busy() const { return asking || running; }
    static void offerStars();  // to one who has none
    Signal<> onStart;          // the pot has changed
    Signal<int> onStep;        // the cell that is lit, from 0 on
    Signal<> onEnd;            // also of a turn that was refused

protected:
    void construct() override;

private:
    void answered(Ref<SLuck_start> reply);
    void refused(int code);
    void stopWaiting();
    void step(int count, int won);
    void end(int won);
    bool asking = false, running = false;
};
