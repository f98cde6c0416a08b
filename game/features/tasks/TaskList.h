#pragma once
#include "game/framework/SpriterClip.h"
#include "game/player/AchievementData.h"
#include "game/widgets/TipAchievement.h"

// One achievement of the list. It keeps no selection: every tap on it claims the reward, if that waits.
class TaskItemRender : public Row {
public:
    CONTROL(ground, quad(640, 104).alpha(0));  // takes the touches, which the plate lets through
    CONTROL(plate, make<AchievementPlate>());
    void setData(const Value& v) override;
    void setSelected(bool v) override;

private:
    Ref<SpriterClip> glow;
};

// Achievements in a column, those whose reward waits first.
class TaskList : public List {
public:
    explicit TaskList(double height);
    void restItemRender(AchievementData::Entries entries);

protected:
    void construct() override;

private:
    Ref<TextField> allDone;
};
