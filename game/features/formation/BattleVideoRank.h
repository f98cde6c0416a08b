#pragma once
#include "game/framework/View.h"
#include "game/player/GameMessage.h"
#include "game/widgets/Kit.h"

// One of the best clears of a stage, or an empty place.
class BattleVideoRow : public Sprite {
public:
    explicit BattleVideoRow(int place);
    void setEntry(Ref<VideoRankSlot> v);

    CONTROL(ground, Kit::row(424, 108));
    CONTROL(ico_hero, image("ui_pvp_renwutouxiang0").at(17, 15).size(78, 78));
    CONTROL(frame, image("ui_city_head1").at(6, 4).size(100, 100));
    CONTROL(txt_place, label(22, Ink::highlight).at(114, 16).size(60, 34).bold().left());
    CONTROL(txt_name, label(22, Ink::value).at(174, 16).size(156, 34).bold().left().fit());
    CONTROL(ico_power, image("ui_zhandouli02_tubiao").at(114, 56).size(36, 36));
    CONTROL(txt_power, label(24, Ink::value).at(156, 56).size(174, 36).bold().left().fit());
    CONTROL(btn_look, button("ui_button_look_iocn").at(332, 14));

private:
    void look();
    Ref<VideoRankSlot> entry;
};

class BattleVideoRankBase : public View {
public:
    CONTROL(btn_menu, button("ui_gongyong_button_fenlei").at(462, 25));
    CONTROL(menuTitle, image("ui_wenzi_zuijiatongguan").at(470, 35).untouchable());
    CONTROL(ground, Kit::panel(484, 380).at(-24, 0));
    CONTROL(row0, make<BattleVideoRow>(1).at(16, 20));
    CONTROL(row1, make<BattleVideoRow>(2).at(16, 136));
    CONTROL(row2, make<BattleVideoRow>(3).at(16, 252));
};

// The drawer at the left edge of a main-line stage's formation: three recorded battles to learn from.
// Whether it is open is remembered for the account.
class BattleVideoRank : public BattleVideoRankBase {
public:
    static constexpr double closedX = -464, slideSeconds = 0.3;
    bool isOpen = false;  // or opening
    bool isTweening = false;
    void onTweenClick(bool isSave = true);

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void handlePressed() { onTweenClick(); }
    void slid(bool isSave);
    void showRows(bool v);  // not while they are off the screen
    void battleRankNotify(const Value& places);
    bool hasList = false;
};
