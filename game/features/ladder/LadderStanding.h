/*
 * Declares the two displays of the player's standing, a panel of figures and a bar of tiers.
 * Neither listens for news: the ladder screen calls update() and setStanding() when its data
 * changes. Until then the panel shows only its fixed captions and pictures.
 */
#pragma once
#include "game/framework/Langue.h"
#include "game/framework/SpriterClip.h"
#include "game/widgets/Kit.h"

// The player's own figures on the ladder, 280 by 484.
class LadderStanding : public Sprite {
    // A caption and a figure with the same y form one line: the caption takes x 20 to 150, the
    // figure 150 to 260, set to the right.
    static Made<TextField> caption(const char* id, double y) {
        return label(19, Ink::paperText).at(20, y).size(130, 32).left().fit().text(Langue::getLangue(id));
    }
    static Made<TextField> figure(double y) { return label(22, Ink::paperValue).at(150, y).size(110, 32).right().bold().fit(); }

public:
    CONTROL(well, Kit::well(280, 176));
    CONTROL(picture_icon, make<Image>().at(19, 19).size(86, 86));
    CONTROL(frame, image("ui_city_head1").at(12, 12).size(100, 100));
    CONTROL(txt_name, label(24, Ink::value).at(122, 18).size(150, 38).left().bold().shortened());
    CONTROL(vipBadge, image("ui_icon_city_vip").at(120, 62).size(49, 44));
    CONTROL(vip_num, label(24, Ink::highlight).at(172, 68).size(34, 34).left().bold().fit());
    CONTROL(img_img_lvl, make<Image>().at(206, 58).size(66, 52));
    CONTROL(banner, image("ui_ladder_banner").at(5, 116));
    CONTROL(txt_lvl_title, label(26, Ink::title).at(60, 120).size(160, 40).bold().fit().outline(Ink::outline));

    // Begins 12 below the well, which ends at 176, and reaches down to 188 + 296 = 484.
    CONTROL(sheet, Kit::parchment(280, 296).at(0, 188));
    CONTROL(txt_rank0, caption("Current_rankings", 204));
    CONTROL(txt_rank, figure(204));
    CONTROL(txt_fight0, caption("current_fighting_force", 240));
    CONTROL(txt_fight, figure(240));
    CONTROL(upperRule, quad(244, 1, Ink::paperRule).at(18, 282));
    CONTROL(text_static, label(22, Ink::paperTitle).at(20, 292).size(240, 34).bold().text(Langue::getLangue("day_reward_paid")));
    CONTROL(txt_time0, caption("Countdown_award", 332));
    CONTROL(txt_time, figure(332));
    CONTROL(txt_horn0, caption("Receive_honors", 368));
    CONTROL(txt_horn, figure(368));
    CONTROL(lowerRule, quad(244, 1, Ink::paperRule).at(18, 414));
    CONTROL(txt_count0, caption("Can_be_times", 430));
    // Narrower than the other figures, so that it ends at 212, right before the total at 213. The
    // two fields then read as one, such as "3 / 5".
    CONTROL(txt_count, figure(430).size(62, 32));
    CONTROL(txt_pvp_count, label(22, Ink::paperText).at(213, 430).size(52, 32).left().bold().fit());

    void update();
    void dispose() override;
};

// The six tiers along a bar, 572 wide, from the worst to the best. It is filled up to the player's, which glows.
class TierBar : public Sprite {
public:
    CONTROL(view_bgBar, image("ui_ladder_bar").at(-3, 13));
    // Holds the picture of the fill. It is clipped to the standing, not scaled, so the picture
    // keeps its proportions.
    CONTROL(view_bar, group().at(0, 16));

    // A tier without a band empties the bar. The place matters only for the arrow.
    void setStanding(int tier, int place);

protected:
    void construct() override;

private:
    // Empty until construct() has run. setStanding() uses both without a test, so it must not be
    // called earlier.
    Ref<SpriterClip> glow, arrow;
};
