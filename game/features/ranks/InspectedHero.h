/*
 * Lays out the panels that show another player's hero: the figure between four seats of gear with
 * his level and experience, and beside it his properties or his skills. The owning screen hands
 * over one HeroData at a time, through refreshUI for the equipment and refresh for the properties.
 * All places are fixed numbers inside each panel, so a change of size in one control has to be
 * carried over to its neighbours by hand.
 */
#pragma once
#include "game/framework/Langue.h"
#include "game/widgets/GrowthBar.h"
#include "game/widgets/HeroShow.h"
#include "game/widgets/PropertyPanel.h"

// What another player's hero wears in one place, 90 by 90.
class InspectedSeat : public Sprite {
public:
    // Keeps the pointer and not a copy of the text, so the name must outlive the seat. The string
    // literals passed below do.
    explicit InspectedSeat(const char* emptyMark) : emptyMark(emptyMark) {}
    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    // A margin of 5 on each side centres the 80 by 80 picture in the 90 by 90 seat.
    CONTROL(equip, make<Image>().at(5, 5).size(80, 80));
    CONTROL(box, make<Image>().size(90, 90));
    CONTROL(sum, image("ui_gongyong_lvjiahao").at(62, 61));

    void setGoods(int type);  // one that the tables do not know shows as empty

private:
    const char* emptyMark;
};

// Another player's hero between the four things that he wears, 500 by 390.
class QorHeroEquipPanel : public Sprite {
public:
    CONTROL(bg, image("ui_didiziriv_beijing").at(100, 0));
    CONTROL(edge, image("ui_ranks_stage_edge").at(96, -4));
    CONTROL(figure, make<HeroShow>().at(250, 296));
    CONTROL(namePlate, Kit::plate(200, 36).at(150, 12));
    CONTROL(hero_name, label(25).at(160, 11).size(180, 36).bold().fit().outline(Ink::outline));
    CONTROL(heroType, make<Image>().at(112, 9).size(42, 42));
    CONTROL(pinzhi, make<Image>().at(346, 9).size(42, 42));
    // The seats form two columns, at 0 and 410. The right one ends at 410 + 90 = 500, the full
    // width of the panel.
    CONTROL(seat1, make<InspectedSeat>("ui_yingxiongshengdian_wuqikuangbiaozhi1").at(0, 60));
    CONTROL(seat2, make<InspectedSeat>("ui_yingxiongshengdian_wuqikuangbiaozhi13").at(410, 60));
    CONTROL(seat3, make<InspectedSeat>("ui_yingxiongshengdian_wuqikuangbiaozhi14").at(0, 190));
    CONTROL(seat4, make<InspectedSeat>("ui_yingxiongshengdian_wuqikuangbiaozhi15").at(410, 190));
    CONTROL(levelMark, label(19, Ink::label).at(104, 350).size(32, 34).right().bold().text("Lv."));
    CONTROL(level_text, label(24, Ink::value).at(138, 348).size(48, 34).left().bold().fit());
    CONTROL(expBar, make<GrowthBar>(200).at(190, 353));

    void refreshUI(Ref<HeroData> hero);
    void dispose() override;

protected:
    void construct() override;

private:
    void showExperience(const HeroData& hero);
    Ref<HeroData> shown;
};

// The names and descriptions of a hero's three skills, 362 by 308.
class QorHeroSkillPanel : public Sprite {
    // The line counts from 0 and also picks the colour, so Ink::paperSkills needs an entry for
    // each of 0, 1 and 2. Lines are 94 apart: the third name stands at 14 + 188 = 202.
    static Made<TextField> skillName(int line) {
        return label(18, Ink::paperSkills[line]).at(96, 14 + 94 * line).size(250, 28).left().bold().fit();
    }
    // Starts right under the name of the same line, since 14 + 28 = 42. The third caption runs
    // from 230 to 290, within the sheet's 308.
    static Made<TextField> caption(int line) {
        return label(16, Ink::paperText).at(96, 42 + 94 * line).size(250, 60).left().top().fit();
    }
    static Made<Image> icon(int line) { return make<Image>().at(18, 24 + 94 * line).size(68, 68); }

public:
    CONTROL(sheet, Kit::parchment(362, 308));
    CONTROL(icon1, icon(0));
    CONTROL(skill1Txt, skillName(0));
    CONTROL(caption1Txt, caption(0));
    CONTROL(icon2, icon(1));
    CONTROL(skill2Txt, skillName(1));
    CONTROL(caption2Txt, caption(1));
    CONTROL(icon3, icon(2));
    CONTROL(skill3Txt, skillName(2));
    CONTROL(caption3Txt, caption(2));

    void show(const HeroData& hero);
};

// A hero's properties or his skills, and the button that turns from one side to the other.
class QorHeroPropertys : public Sprite {
public:
    CONTROL(skillTitleTxt, label(28, Ink::title).at(8, 6).size(170, 44).left().bold());
    CONTROL(captionPlate, Kit::plate(150, 36).at(190, 10));
    CONTROL(txt_titleTxt, label(18, Ink::value).at(202, 10).size(100, 36).bold().fit());
    CONTROL(lookButton, button("ui_button_shuxingchakananniu").at(304, -2));
    // Shares its place and its 362 by 308 area with the skills below, so the two would cover each
    // other if both were visible.
    CONTROL(details, make<PropertyPanel>(362, 308).at(0, 66));
    CONTROL(skills, make<QorHeroSkillPanel>().at(0, 66));

    void refresh(const HeroData& hero);

protected:
    void construct() override;

private:
    void showSide(bool skillSide);
};
