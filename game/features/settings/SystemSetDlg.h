#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"
#include "game/widgets/SlideSwitch.h"

class SystemSetDlgBase : public Dialog {
public:
    static constexpr unsigned caption = 0xB9CBE6, value = 0xFFF3DC, gold = 0xFFD76A;
    CONTROL(frame, nineSlice("ui_dimian", {60, 60, 464, 463}).size(680, 472));
    CONTROL(ribbon, image("ui_Setup_title").at(190, -18).untouchable());
    CONTROL(txt_title, Kit::title(28).at(220, -14).size(240, 48));

    CONTROL(btn_change, button("ui_button_zhuxianfubenpaizidi").at(24, 52));
    CONTROL(ico_hero, button("photo_501").at(55, 92).size(100, 100).untouchable());
    CONTROL(txt, label(20, 0xFFFFCC).at(34, 210).size(142, 40).bold());

    CONTROL(plate, nineSlice("ui_gongyong_di_9gongge", {20, 20, 45, 43}).at(202, 54).size(454, 234).untouchable());
    CONTROL(txt_name, label(24, gold).at(222, 72).size(320, 40).bold().left().fit());
    CONTROL(ico_vip, image("ui_icon_city_vip").at(560, 58).untouchable());
    CONTROL(txt_vip, label(26).at(575, 75).size(54, 34).bold().fit());

    CONTROL(txt_des3, label(20, caption).at(222, 140).size(80, 36).bold().left());
    CONTROL(txt_power, label(24, value).at(302, 140).size(126, 36).bold().left().fit());
    CONTROL(txt_des4, label(20, caption).at(436, 140).size(122, 36).bold().left());
    CONTROL(txt_rank, label(20, value).at(556, 140).size(46, 36).bold().left().fit());
    CONTROL(tag_rankLevel, image("ui_iocn_qualifying6").at(602, 140).size(46, 36).untouchable());
    CONTROL(txt_des5, label(20, caption).at(222, 188).size(100, 36).bold().left());
    CONTROL(txt_tollgate, label(20, value).at(322, 188).size(106, 36).bold().left().fit());
    CONTROL(txt_des6, label(20, caption).at(436, 188).size(100, 36).bold().left());
    CONTROL(txt_herocount, label(20, value).at(536, 188).size(110, 36).bold().left());
    CONTROL(txt_des7, label(20, caption).at(222, 236).size(124, 36).bold().left());
    CONTROL(txt_code, label(20, value).at(346, 236).size(84, 36).bold().left().fit());
    CONTROL(txt_des8, label(20, caption).at(436, 236).size(100, 36).bold().left());
    CONTROL(txt_version, label(20, value).at(536, 236).size(110, 36).bold().left().fit());

    CONTROL(txt_des1, label(24, value).at(40, 314).size(110, 40).bold().left());
    CONTROL(btn_bgMusic, make<SlideSwitch>("ui_button_switch", "ui_button_switch1").at(154, 300));
    CONTROL(txt_des2, label(24, value).at(363, 314).size(110, 40).bold().left());
    CONTROL(btn_effectMusic, make<SlideSwitch>("ui_button_switch", "ui_button_switch1").at(477, 300));

    CONTROL(btn_feed, button("ui_Setup_button_tiebian").at(170, 388).font(24, 0xFFFFCC));
    CONTROL(btn_out, button("ui_Setup_button_tiebian").at(360, 388).font(24, 0xFFFFCC));
    CONTROL(btn_close, button("ui_Buyingdiamond_button_guanbi").at(636, -16));
};

// The player's card with the sound switches, and the way out of his account.
class SystemSetDlg : public SystemSetDlgBase {
public:
    // Back to the login scene, with nothing left of the account. Ends with `loggedOut` of the services.
    static void logout();

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void showPhoto(int picture);
    void showVip();
    void changePhoto();
};
