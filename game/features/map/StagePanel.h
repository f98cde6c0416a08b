#pragma once
#include "game/framework/Langue.h"
#include "game/tables/Stages.h"
#include "game/widgets/Kit.h"
#include "game/widgets/NewEquipRender.h"

// One of a stage's rewards. Every tap tells what it is.
class NewMainRewardRender : public NewEquipRender {
public:
    NewMainRewardRender();
    void setData(const Value& item) override;
    void setSelected(bool selected) override;
};

// The knob of the mode switch behind its window: at the left for the normal mode, at the right for the harder one.
class ModeKnob : public Sprite {
public:
    ModeKnob();
    bool isTweening() const { return sliding; }
    void slide(bool toHarder, Callback<> then);
    void reset();  // to the normal mode, at once

    CONTROL(tag_modle, image("ui_button_switch1").size(133, 43));

private:
    bool sliding = false;
};

// Rises from the lower edge of the map for the chosen stage: its mode, rewards and cost, and the way into the battle.
// Its origin is the middle of its upper edge.
class StagePanel : public Sprite {
public:
    static constexpr double fullWidth = 880, fullHeight = 172;
    StagePanel();
    Box content() const override { return {-fullWidth / 2, 0, fullWidth, fullHeight}; }
    void showStage(const TollgateData& stage);

    CONTROL(ground, Kit::panel(fullWidth, fullHeight + 40).at(-fullWidth / 2, 0).touchable());  // its foot is never seen
    CONTROL(rewardWell, Kit::well(492, 130).at(-254, 14));
    CONTROL(list_reward, list(480, 124).at(-248, 18));
    CONTROL(txt_des2, label(24, Ink::button).at(-423, 26).size(163, 36).bold());
    CONTROL(btn_modle, button("ui_button_switch").down("ui_button_switch").at(-423, 60).size(163, 75));
    CONTROL(knob, make<ModeKnob>().at(-408, 74));
    CONTROL(txt_cost, label(20, Ink::label).at(260, 26).size(50, 36).bold().text(Langue::getLangue("stage_cost")));
    CONTROL(staminaIcon, image("ui_tubiao_zhuxianpilaozhi").at(310, 26).size(36, 36).untouchable());
    CONTROL(txt_castPower, label(24, Ink::button).at(348, 26).size(72, 36).bold().left());
    CONTROL(btn_battle, button("ui_button_tiebaomutouanjian").at(250, 68).size(170, 64));
    CONTROL(txt_Fighting, label(28, Ink::button).at(250, 76).size(170, 42).bold().text(Langue::getLangue("game_Fighting")));
};

// The name of the chosen stage, which comes down from the upper edge. Its origin is the middle of its own upper edge.
class StageTitle : public Sprite {
public:
    CONTROL(plate, image("ui_yingxiongkapai_yingxiongmingdi").at(-146, 0).size(293, 68));
    CONTROL(text, Kit::title().at(-115, 7).size(230, 42));
};
