/*
 * Lays out the card of one kind of hero on a frame of 780 by 486: the facts and the story on the
 * left, three skills on the right. The base class holds the controls with their fixed captions and
 * the derived class fills in what depends on the hero. Coordinates are absolute within the frame,
 * so a sheet that is moved has to take its texts along.
 */
#pragma once
#include "game/tables/HeroData.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/StarBarRender.h"

// One skill on the gallery's card: picture, name and what it does.
class PictureSkill : public Sprite {
public:
    // Only the colour of the name tells the three places apart. It is fixed here and setSkill()
    // leaves it alone.
    explicit PictureSkill(unsigned nameColour) { txt_skillName->setColour(nameColour); }
    void setSkill(int id);  // an unknown one leaves the place empty

    CONTROL(icon, make<Image>().at(2, 6).size(68, 68));
    CONTROL(iconFrame, image("ui_hero_icon_kuang").at(0, 4).size(72, 72));
    CONTROL(txt_skillName, label(21).at(84, 0).size(248, 30).bold().left().fit());
    CONTROL(txt_skill, label(17, Ink::paperText).at(84, 30).size(248, 78).left().top().fit());
};

class PictureInfoViewBase : public FramedDialog {
public:
    PictureInfoViewBase() : FramedDialog(780, 486) {}
    CONTROL(ground, Kit::panel(780, 486));
    CONTROL(txt_name, make<TitleRibbon>().at(390, -16));
    CONTROL(btn_close, Kit::closeButton().at(766, 14));  // the tap falls through it, like any other

    // Facts and story share the left column, x 24 to 364. This well ends at y 262 and the story
    // sheet begins at 278, a gap of 16.
    CONTROL(factsWell, Kit::well(340, 214).at(24, 48));
    CONTROL(ico_hero, make<Image>().at(43, 67).size(89, 89));
    CONTROL(ico_frame, image("ui_gongyong_100yingxiongkuang_0").at(38, 62).size(100, 100));
    CONTROL(txt_des1, label(20, Ink::label).at(156, 72).size(70, 34).bold().left().text(getLangue("Expert_Location")));
    CONTROL(txt_pos, label(22, Ink::value).at(226, 72).size(124, 34).bold().left().fit());
    CONTROL(txt_des2, label(20, Ink::label).at(156, 116).size(70, 34).bold().left().text(getLangue("Usual_Weapons")));
    CONTROL(txt_weapon, label(22, Ink::value).at(226, 116).size(124, 34).bold().left().fit());
    CONTROL(txt_des3, label(20, Ink::label).at(40, 174).size(106, 34).bold().left().text(getLangue("game_hero_Often")));
    CONTROL(txt_born, label(20, Ink::value).at(146, 166).size(208, 50).bold().left().fit());
    CONTROL(txt_des4, label(20, Ink::label).at(40, 216).size(106, 34).bold().left().text(getLangue("Difficult_obtain")));
    CONTROL(starPlate, Kit::plate(160, 34).at(146, 217));
    CONTROL(stars, make<StarBarRender>().at(158, 220));

    CONTROL(storySheet, Kit::parchment(340, 184).at(24, 278));
    CONTROL(txt_des8, label(24, Ink::paperTitle).at(44, 286).size(300, 36).bold().text(getLangue("Hero_Introduction")));
    CONTROL(storyRule, quad(296, 1, Ink::paperRule).at(46, 326));
    CONTROL(txt_des, label(21, Ink::paperText).at(46, 334).size(296, 112).left().fit());

    // Ends at x 756 and y 462, which leaves a margin of 24 at the right and below. The story sheet
    // ends at the same 462.
    CONTROL(skillSheet, Kit::parchment(376, 414).at(380, 48));
    CONTROL(txt_des5, label(24, Ink::paperTitle).at(402, 56).size(332, 36).bold().text(getLangue("heroSkill")));
    CONTROL(skillRule, quad(332, 1, Ink::paperRule).at(402, 96));
    // The places are 114 apart. Each one's text reaches down to 30 + 78 = 108, so 6 remain before
    // the next.
    CONTROL(skill1, make<PictureSkill>(Ink::paperSkills[0]).at(402, 114));
    CONTROL(skill2, make<PictureSkill>(Ink::paperSkills[1]).at(402, 228));
    CONTROL(skill3, make<PictureSkill>(Ink::paperSkills[2]).at(402, 342));
};

// All that the gallery knows of a kind of hero, who is its parameter. A tap anywhere closes it.
class PictureInfoView : public PictureInfoViewBase {
protected:
    void init() override;
    void show() override;
};
