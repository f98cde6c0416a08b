#pragma once
#include "game/features/orbs/OrbFrame.h"
#include "game/tables/Goods.h"
#include "game/widgets/RockTween.h"

// A cell of the orb bag. It keeps its own copy of the orb's numbers, so it still knows an orb that has just left the bag.
struct GetMagicOrbs : Object {
    int id = 0, type = 0;  // both 0 without an orb
    int level = 0, quality = 0, exp = 0;
    bool gridLock = true;    // it lies beyond the open cells
    bool selected = false;   // ticked, for sale or as food
    bool rock = false;       // it may be ticked
    bool focus = false;      // it carries the glow
    bool animation = false;  // its next drawing greets a new orb

    bool hasOrb() const { return type > 0; }
    void take(const Goods& orb) {
        id = orb.id;
        type = orb.type;
        level = orb.level;
        quality = orb.quality;
        exp = orb.exp;
    }
};

// Draws a cell of the orb bag. A tap on an orb or a lock raises "select" on the list, with the cell.
class MagicRender : public Row {
public:
    static constexpr const char* select = "select";

    CONTROL(frame, make<OrbFrame>());
    CONTROL(lock, image("ui_beibao_beibaoshangsuozhuangtai"));
    CONTROL(tick, image("ui_gongyong_kexuanzhuangtai").at(2, 2).untouchable());

    void setData(const Value& item) override;
    void setSelected(bool selected) override;

protected:
    void construct() override;

private:
    Ref<RockTween> rocking;
};
