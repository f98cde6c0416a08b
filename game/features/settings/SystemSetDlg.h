/*
 * Lays out the window with the player's card, the sound switches and the buttons below. The base
 * class holds the controls and the small helpers that place captions, figures and rules on one
 * grid, so a change of the column or row constants moves them together. The derived class fills
 * them in and reacts to them.
 */
#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/SlideSwitch.h"

class SystemSetDlgBase : public WindowDialog {
public:
    SystemSetDlgBase() : WindowDialog(720, 468, getLangue("Game_information")) {}

    // The figures stand in two columns of three rows.
    static constexpr double leftColumn = 216, rightColumn = 460, firstRow = 134, rowStep = 44;
    // Rows count from 0 and begin at 134, 178 and 222. A fourth would begin at 266 and run past
    // the sheet, which ends at 280.
    static Made<TextField> caption(double x, int row, std::string_view id) {
        return label(19, Ink::paperText).at(x, firstRow + row * rowStep).size(122, 36).left().text(getLangue(id));
    }
    static Made<TextField> figure(double x, int row) {
        // Starts 106 after its caption's left edge and ends at x + 212, thus at 428 and 672. The
        // boxes overlap by 16, but one text is set to the left and the other to the right.
        return label(21, Ink::paperValue).at(x + 106, firstRow + row * rowStep).size(106, 36).bold().right().fit();
    }
    // Lies 4 above its row and runs from 216 to 672, the right edge of the second column's
    // figures.
    static Made<Quad> rule(int row) { return quad(456, 1, Ink::paperRule).at(leftColumn, firstRow - 4 + row * rowStep); }
    static Made<SlideSwitch> soundSwitch() { return make<SlideSwitch>("ui_button_switch", "ui_button_switch1"); }

    CONTROL(btn_change, button("ui_button_zhuxianfubenpaizidi").at(20, 49));
    // This plate alone opens the choice of photos; the portrait and its frame take no taps.
    CONTROL(ico_hero, button("photo_501").at(51, 86).size(100, 100).untouchable());
    CONTROL(portraitFrame, image("ui_city_head1").at(40, 75).untouchable());
    CONTROL(txt, label(20, Ink::button).at(30, 212).size(142, 40).bold().text(getLangue("Replacing_Avatar")));

    CONTROL(sheet, Kit::parchment(504, 228).at(192, 52));
    // Ends at 576, clear of the VIP badge at 592; a longer name is fitted into the box.
    CONTROL(txt_name, label(24, Ink::paperTitle).at(leftColumn, 74).size(360, 40).bold().left().fit());
    CONTROL(ico_vip, image("ui_icon_city_vip").at(592, 56).untouchable());
    CONTROL(txt_vip, label(26).at(607, 77).size(54, 34).bold().fit());

    CONTROL(rule0, rule(0));
    CONTROL(txt_des3, caption(leftColumn, 0, "total_combat"));
    CONTROL(txt_power, figure(leftColumn, 0));
    CONTROL(txt_des4, caption(rightColumn, 0, "Dan_arena"));
    // Stands inside the box of txt_rank, which spans 566 to 672. From the badge's right edge at
    // 624 there remain 48 for the name of the rank.
    CONTROL(tag_rankLevel, image("ui_iocn_qualifying6").at(578, firstRow).size(46, 36).untouchable());
    CONTROL(txt_rank, figure(rightColumn, 0));
    CONTROL(rule1, rule(1));
    CONTROL(txt_des5, caption(leftColumn, 1, "Open_points"));
    CONTROL(txt_tollgate, figure(leftColumn, 1));
    CONTROL(txt_des6, caption(rightColumn, 1, "number_of_heroes"));
    CONTROL(txt_herocount, figure(rightColumn, 1));
    CONTROL(rule2, rule(2));
    CONTROL(txt_des7, caption(leftColumn, 2, "youCode"));
    CONTROL(txt_code, figure(leftColumn, 2));
    CONTROL(txt_des8, caption(rightColumn, 2, "systemSetDlgVersion"));
    CONTROL(txt_version, figure(rightColumn, 2));

    CONTROL(soundWell, Kit::well(672, 80).at(24, 294));
    CONTROL(txt_des1, label(24, Ink::value).at(60, 314).size(110, 40).bold().left().text(getLangue("Background_music")));
    CONTROL(btn_bgMusic, soundSwitch().at(172, 298));
    CONTROL(txt_des2, label(24, Ink::value).at(390, 314).size(110, 40).bold().left().text(getLangue("Game_Music")));
    CONTROL(btn_effectMusic, soundSwitch().at(502, 298));

    CONTROL(btn_feed, Kit::slateButton(getLangue("systemSetDlgFeedBack"), Kit::wide).at(168, 388));
    CONTROL(btn_out, Kit::slateButton(getLangue("systemSetDlgLogout"), Kit::wide).at(376, 388));
};

// The player's card with the sound switches, and the way out of his account.
class SystemSetDlg : public SystemSetDlgBase {
public:
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    // Takes the number as an argument because it also serves as the listener for UP_HEROPHOTO;
    // show() passes the player's own.
    void showPhoto(int picture);
    void showVip();
    void changePhoto();
    void askToLeave();
};
