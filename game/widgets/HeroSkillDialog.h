/*
 * Lays out the hero card in a base class and gives the dialog its behaviour in a derived one. The
 * controls are placed in the card's own coordinates, the panel pieces first and the texts after
 * them. Images and labels declared without content wait for init() and open() to fill them.
 */
#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/SkillRow.h"
#include "game/widgets/TitleRibbon.h"

class heroSkillBase : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").size(102, 391));
    CONTROL(middle, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(94, 0).size(373, 391));
    // A mirrored image reaches left from its x, so this one spans 459 to 561. It overlaps the
    // middle, which ends at 94 + 373 = 467, by 8, just as the left side does.
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(561, 0).size(102, 391).mirrored());
    CONTROL(spotlight, image("ui_spotlight").at(33, 12).untouchable());
    CONTROL(nameRibbon, image("ui_hero_stage_ribbon").at(42, 171).size(184, 58).untouchable());
    CONTROL(jobRow, Kit::row(192, 36).at(37, 229).untouchable());
    CONTROL(weaponRow, Kit::row(192, 36).at(37, 271).untouchable());
    CONTROL(jobRule, image("ui_card_rule_short").at(33, 335).untouchable());
    CONTROL(jobIcon, make<Image>().at(109, 318).untouchable());
    CONTROL(sheet, Kit::parchment(310, 180).at(229, 34));
    CONTROL(introductionRule, image("ui_card_rule").at(234, 51).untouchable());
    CONTROL(skillRule, image("ui_card_rule").at(237, 234).untouchable());
    CONTROL(title, make<TitleRibbon>(getLangue("heroCardTitle")).at(280, -22));

    CONTROL(portraitBase, image("ui_atlas_bottom").at(79, 55).size(108, 112).untouchable());
    // This portrait stands only until open() sets the hero's own.
    CONTROL(heroIcon, image("photo_504").at(82, 61).size(100, 100).untouchable());
    CONTROL(portraitFrame, make<Image>().at(82, 61).untouchable());

    CONTROL(text_heroName, label(24, 0xFFFFCC).at(60, 178).size(148, 31).bold().fit());
    CONTROL(text_expert, label(22, Ink::label).at(51, 229).size(84, 34).bold().left().fit());
    // Begins where the caption ends, 51 + 84 = 135, and shares the y of jobRow; the weapon's pair
    // does the same with weaponRow.
    CONTROL(text_expertValue, label(22, Ink::value).at(135, 229).size(82, 34).bold().left().fit());
    CONTROL(text_HabitWeapon, label(22, Ink::label).at(51, 271).size(84, 34).bold().left().fit());
    CONTROL(text_HabitWeaponValue, label(22, Ink::value).at(135, 271).size(82, 34).bold().left().fit());
    CONTROL(text_heroPresent, label(24, Ink::paperTitle).at(315, 41).size(148, 31).bold().fit());
    CONTROL(text_heroInfo, label(21, Ink::paperText).at(246, 79).size(284, 127).left().top().fit());
    CONTROL(text_heroSkill, label(24, Ink::highlight).at(318, 224).size(148, 31).bold().fit());
    // One list of x positions each for one, two or three skills, all centred on 350 with 96
    // between neighbours.
    CONTROL(skills, make<SkillRow>(SkillRow::Places{{350}, {302, 398}, {254, 350, 446}}, SkillIcon::Side::left).at(0, 269));
};

// A hero's card; its parameter is the hero. A skill is described for as long as a finger rests on it.
class HeroSkillDialog : public heroSkillBase {
public:
    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;
    void close() override;

protected:
    void init() override;
};
