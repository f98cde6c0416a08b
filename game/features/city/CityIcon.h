/*
 * Lays out the strip over the town, from the value plates in the middle to the buttons along the
 * sides. CityTitle and CityIconBase hold the controls with their places and sizes, and CityIcon
 * adds the behaviour. Places that depend on the screen's width are provisional here until
 * CityIcon::init sets them.
 */
#pragma once
#include <set>
#include "game/features/city/AlertMarks.h"
#include "game/framework/View.h"

// One value of the strip: a plate to be tapped, with its icon, and a plus sign where more can be bought.
inline Made<Button> valuePlate(double width, std::string_view icon, bool more = true) {
    auto plate = button("ui_gongyong_zhucheng_xinxidikuang");
    plate.it->setSkinSize(width, 38);
    // Untouchable, like the plus sign, so that a tap on it counts for the plate.
    plate.it->add(image(icon).at(2, 1).size(36, 36).untouchable().it);
    // Measured from the right edge: on a plate 166 wide it starts at 135 and ends at 163.
    if (more) plate.it->add(image("ui_gongyong_lvjiahao").at(width - 31, 5).size(28, 28).untouchable().it);
    return plate;
}
// `left` counts from the title and not from the plate. The money plate starts at 124 and its icon
// ends 38 further on, so the text starts at 162; 96 wide, it ends at 258, just before the plus
// sign at 259.
inline Made<TextField> plateText(double left, double width) {
    return label(22, 0xE7E5DF).at(left, 4).size(width, 29).bold().fit();
}

// What the player has, in the middle of the upper edge.
class CityTitle : public Sprite {
public:
    CONTROL(btn_hero, valuePlate(118, "ui_icon_city_zhanli", false));
    CONTROL(txt_ability, plateText(38, 72));
    CONTROL(btn_money, valuePlate(166, "ui_gongyong_money").at(124, 0));
    CONTROL(txt_money, plateText(162, 96));
    CONTROL(btn_diamond, valuePlate(142, "ui_gongyong_zuanshi").at(296, 0));
    CONTROL(txt_diamond, plateText(334, 72));
    CONTROL(btn_tired, valuePlate(164, "ui_tubiao_zhuxianpilaozhi").at(444, 0));
    CONTROL(txt_tired, plateText(481, 96));
};

class CityIconBase : public View {
public:
    CONTROL(ground, image("ui_city_head").at(4, 4).untouchable());
    // A first picture, until showAvatar puts in the player's own.
    CONTROL(ico_hero, button("photo_501").at(16, 14).size(74, 74));
    // Its box covers the portrait button, so it must let touches through.
    CONTROL(frame, image("ui_city_head1").at(6, 4).size(94, 94).untouchable());
    CONTROL(tag_rankLevel, image("ui_iocn_qualifying6").at(2, 72).size(48, 38).untouchable());
    CONTROL(btn_vip, button("ui_icon_city_vip").at(105, 0).size(58, 52));
    CONTROL(txt_vip, label(20).at(117, 12).size(34, 26).bold().fit());
    CONTROL(txt_name, label(17, 0xFFF3DC).at(100, 53).size(72, 26).bold().fit());
    CONTROL(view_title, make<CityTitle>().at(0, 5));
    // This and btn_vipReward get their places in CityIcon::init, below the title.
    CONTROL(btn_reward, button("ui_button_city_chengjiu"));
    CONTROL(btn_vipReward, button("ui_button_city_viplibao"));
    CONTROL(btn_notice, button("ui_button_city_gonggao").at(7, 118));
    CONTROL(btn_mail, button("ui_button_city_youjian").at(7, 192));
    CONTROL(btn_welfare, button("ui_zhucheng_iocn_fuli").at(7, 558));
    CONTROL(btn_pic, button("ui_button_city_tujian").at(81, 558));
    CONTROL(btn_bag, button("ui_button_city_beibao").at(155, 558));
    // The x of 0 here and on btn_help is replaced in CityIcon::init, which lines both up at the
    // right edge.
    CONTROL(btn_strategy, button("ui_button_city_gonglue").at(0, 56));
    CONTROL(btn_help, button("ui_zhucheng_iocn_xiaozhushou").at(0, 130));
};

// What lies over the town: the player's own figures, and the buttons to all that has no building.
class CityIcon : public CityIconBase {
public:
    void showAll();
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void bindDialogs();
    void showAvatar(int picture);
    void upHeroPhoto(Event& event);
    void power();
    void money();
    void tired();
    void vip();
    void rankLevel();
    void sign();
    void notice(Event& event);
    void mail(bool unread);
    void achievement(bool waits);
    void task();
    void welfare(const char* reason, bool present);
    AlertMarks tag_dic;
    std::set<std::string> reasons;  // for the mark on the welfare button
};
