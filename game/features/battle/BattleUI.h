#pragma once
#include "game/features/battle/Hero.h"
#include "game/framework/View.h"
#include "game/widgets/Kit.h"
#include "game/widgets/StarBarRender.h"
#include "game/widgets/TapGuard.h"

// One of the five places of the portrait panel. A hero's rage fills as he loses life, and glows when his power skill is ready.
class BattlePortrait : public Sprite {
public:
    CONTROL(glow, group());
    CONTROL(face, group());
    CONTROL(trough, image("ui_jiesuan_jingyantiao_di").at(-1, 99).size(102, 16));
    CONTROL(angerBar, group().at(2.5, 101.5));
    CONTROL(textPoints, label(18, Ink::button).at(10, 10).size(80, 80).outline(Ink::outline, 2));

    void setHero(Ref<HeroData> hero);
    const Ref<HeroData>& hero() const { return shown; }
    void lifeChanged();
    void spendRage();

protected:
    void construct() override;

private:
    static constexpr double barStepSeconds = 0.1;
    Tween& moveBar(double fraction, double seconds = barStepSeconds);
    void drain();
    void calmDown();
    void endGlow() { glow->removeAll(true); }
    Ref<HeroData> shown;
};

// The panel of the player's heroes at the foot of a battle.
class BattleViewBases : public Sprite {
public:
    CONTROL(Bg, image("ui_zhandou_yingxiongtouxiangkuang"));
    CONTROL(slot_0, make<BattlePortrait>().at(22, 14));
    CONTROL(slot_1, make<BattlePortrait>().at(136, 14));
    CONTROL(slot_2, make<BattlePortrait>().at(250, 14));
    CONTROL(slot_3, make<BattlePortrait>().at(364, 14));
    CONTROL(slot_4, make<BattlePortrait>().at(478, 14));
    const std::vector<Ref<BattlePortrait>> slots{slot_0, slot_1, slot_2, slot_3, slot_4};
};

// Lies over a replay: the round, the player's heroes, the speed switch and, in a video, the way to pass it.
class BattleUI : public View {
public:
    static constexpr const char *SPEED = "speed", *PASS = "pass";  // the key of the stored choice; the event that it raises

    CONTROL(battleView, make<BattleViewBases>().untouchable().hidden());
    CONTROL(roundPlate, Kit::plate(190, 40).at(15, 13).untouchable());
    CONTROL(bossPercent, label(24, Ink::value).at(15, 15).size(190, 36).bold());
    CONTROL(tag_speed1, button("ui_icon_acceleration1"));
    CONTROL(tag_speed2, button("ui_icon_acceleration1_5"));
    CONTROL(tag_pass, button("ui_icon_newkip").hidden());

    bool skip = false;  // whether this battle may be passed; only videos show the button, and they always may

    void showBattleView() { battleView->visible = true; }
    void freeSkill(const HeroData& hero);

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void fillSlots();
    Ref<BattlePortrait> slotOf(const HeroData& hero) const;  // none for enemies and lent heroes
    void showRound(int round);
    void lifeChanged(Hero& figure);
    void speedUp();
    void chooseSpeed(double speed);
    void applySpeed(double speed);
    void pass();
    void removeBattlePanel();
    TapGuard speedTaps;  // the two buttons take each other's place
};
