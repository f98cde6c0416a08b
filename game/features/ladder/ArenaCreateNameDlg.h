/*
 * Declares the registration dialog and the portrait tile that it uses twice, as a row of the list
 * and as the untouchable preview. Because both are the same class, a choice reaches the preview by
 * the same setData() that fills a row.
 */
#pragma once
#include "game/widgets/FramedDialog.h"

// A portrait in its frame, 122 by 122, in the list to choose from or as the preview.
class ArenaCreateNameRender : public Row {
public:
    // The picture is centred in the tile of 122: 11 + 100 + 11. The frame around it leaves 2 on
    // each side.
    CONTROL(ico_hero, button("ui_pvp_renwutouxiang0").at(11, 11).size(100, 100));
    CONTROL(frame, image("ui_city_head1").at(2, 2).size(118, 118).untouchable());
    CONTROL(tag_chosen, image("ui_gongyong_kexuanzhuangtai").at(78, 76).size(42, 42).untouchable().hidden());

    void setData(const Value& v) override;
    void setSelected(bool v) override;
    int picture() const { return shown; }
    void setPicture(int v);

private:
    // The number behind the textures, kept because it is what the registration sends. It stays 0
    // until setPicture() is called.
    int shown = 0;
};

class ArenaCreateNameDlgBase : public WindowDialog {
public:
    ArenaCreateNameDlgBase() : WindowDialog(760, 488, getLangue("Registration_Arena")) {}
    CONTROL(leftPanel, Kit::parchment(200, 262).at(24, 48));
    CONTROL(txt_des, label(24, Ink::paperTitle).at(34, 66).size(180, 36).bold().fit().text(getLangue("Choose_your_avatar")));
    CONTROL(curr_hero, make<ArenaCreateNameRender>().at(42, 118).size(160, 160).untouchable());
    CONTROL(rightPanel, Kit::well(496, 262).at(240, 48));
    // Room for four columns and two rows of tiles, 4 * 122 = 488 by 2 * 122 = 244. Scrolling is
    // off in both directions, so further portraits would not be reachable.
    CONTROL(list_hero, list(488, 246).at(244, 56));
    CONTROL(bottomPanel, Kit::well(712, 76).at(24, 322));
    CONTROL(txt_des1, label(22, Ink::label).at(36, 342).size(188, 36).right().bold().fit().text(getLangue("Enter_role_name")));
    CONTROL(inputPlate, Kit::plate(360, 48).at(240, 336));
    CONTROL(txt_input, input(320, 46, {.size = 26, .colour = 0xFFFFFF}).at(260, 337));
    CONTROL(btn_random, Kit::slateButton(getLangue("ladder_random_name"), Kit::narrow).at(614, 331));
    CONTROL(btn_ok, Kit::mainButton(getLangue("OK")).at(305, 412));
};

// Takes the name and the portrait under which the player enters the ladder. The reply closes it and opens the ladder.
class ArenaCreateNameDlg : public ArenaCreateNameDlgBase {
public:
    void renew() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void onListClick() { curr_hero->setData(list_hero->selectedItem()); }
    void onRandom();
    // Entering the field selects its text, so typing starts a new name.
    void onGetFocusIn() { txt_input->selectAll(); }
    void onOkClick();
};
