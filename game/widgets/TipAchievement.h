#pragma once
#include "game/framework/View.h"
#include "game/tables/Goals.h"
#include "game/widgets/BaseIcon.h"

// An achievement with its reward, as the list and the toast show it.
class AchievementPlate : public ListItemRenderBase {
public:
    void show(const Attain& achievement);

protected:
    void construct() override;
};

// Announces a completed achievement at the foot of whatever screen shows. It takes no touches and leaves by itself.
class TipAchievement : public Clickable {
public:
    static void open(int id);  // nothing for an achievement that no table knows
    CONTROL(plate, make<AchievementPlate>());
    CONTROL(banner, image("ui_rongyu_dacheng"));

protected:
    void init() override;
};
