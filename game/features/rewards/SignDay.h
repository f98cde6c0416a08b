#pragma once
#include "game/framework/SpriterClip.h"
#include "game/widgets/PrizeIcon.h"

// A leaf of the calendar, 124 by 184, with the chest of its day: locked, waiting or emptied.
class SignDay : public Button {
public:
    static constexpr int week = 7;
    enum State { Not_AVAILABLE, CAN_RECEIVE, RECEIVED };

    explicit SignDay(int number);
    const int number;  // from 1 on
    int state() const { return _state; }
    void setState(int v);    // an unknown one leaves the pictures as they are
    void setChosen(bool v);  // it stands out of the row

protected:
    void construct() override;

private:
    int _state = Not_AVAILABLE;
    std::vector<std::pair<State, Ref<DisplayObject>>> pictures;
};

// One reward of the chosen day. It glows while it is selected.
class PlayersAwardList : public Row {
public:
    CONTROL(icon, make<PrizeIcon>());
    void setData(const Value& v) override;
    void setSelected(bool v) override;

private:
    Ref<SpriterClip> selectIco;
};
