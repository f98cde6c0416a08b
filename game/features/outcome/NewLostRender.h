#pragma once
#include "game/framework/Langue.h"
#include "game/tables/Stages.h"
#include "game/widgets/Kit.h"
#include "game/widgets/StarBarRender.h"

// What a player can do about a defeat, in the order of the texts "GUIDE_TYPE".
enum class Advice { moreHeroes, betterItems, strengthenItems, raiseQuality, betterOrbs, levelOrbs, watchOthers };

inline constexpr int mostAdvice = 2;

// The first two things in which the formation falls short of a stage. Where there is room, the videos follow.
std::vector<Advice> adviceFor(const MainLineData& point);

class NewLostRenderBase : public Row {
public:
    CONTROL(bgImage1, Kit::row(662, 156));
    CONTROL(bgDi, image("ui_item_ground7").at(24, 28).size(100, 100));
    CONTROL(icon, make<Image>().at(29, 33));
    CONTROL(quality, image("ui_gongyong_100yingxiongkuang_6").at(24, 28));
    CONTROL(stars, make<StarBarRender>());
    CONTROL(txt_level, label(24).at(36, 88).size(67, 36).left().bold().outline(Ink::outline, 3));
    CONTROL(txt_des, label(21, Ink::value).at(142, 26).size(340, 104).left());
    CONTROL(btn_ok, Kit::mainButton(Langue::getLangue("goto")).at(492, 48));
};

// One piece of advice, with the button that leads to where it can be followed. Its data is the `Advice` as a number.
class NewLostRender : public NewLostRenderBase {
public:
    NewLostRender();
    void setData(const Value& v) override;

private:
    Advice advice() const { return Advice(data().whole()); }
    void follow();
};
