/*
 * Lays out the window where a server is chosen, with a list one row high for recent servers above
 * a taller one for all of them, and the row that shows a single server. The two Base classes hold
 * only controls and their places. The classes derived from them declare the behaviour: filling the
 * lists, the two outcomes of an HTTP request for them, and the choice of a row.
 */
#pragma once
#include "game/widgets/FramedDialog.h"

class ShowServerListDlgBase : public WindowDialog {
public:
    ShowServerListDlgBase() : WindowDialog(781, 571, getLangue("chooseServerTitle")) {}

    static constexpr Box plate{24, 24, 48, 48};  // what may stretch of it
    CONTROL(recentPlate, nineSlice("ui_district_transparent_bottom1", plate).at(24, 44).size(733, 127).untouchable());
    // Starts 8 below the plate above it, which ends at 44 + 127 = 171.
    CONTROL(allPlate, nineSlice("ui_district_transparent_bottom1", plate).at(24, 179).size(733, 368).untouchable());
    CONTROL(compass, image("ui_district_compass").at(505, 296).untouchable());
    CONTROL(txt_des1, label(24, 0xF9CC11).at(56, 52).size(400, 34).left().bold());
    CONTROL(recentRule, image("ui_district_rule").at(192, 63).untouchable());
    CONTROL(list_login, list(685, 72).at(52, 86));
    // As large as list_login and almost on top of it, so it fills the gap an empty list leaves.
    CONTROL(noneRecent, Kit::emptyNote(getLangue("noRecentServer"), 685, 72).at(48, 88));
    CONTROL(txt_des2, label(24, 0xF9CC11).at(56, 191).size(400, 34).left().bold());
    CONTROL(allRule, image("ui_district_rule").at(192, 202).untouchable());
    CONTROL(list_server, list(685, 300).at(52, 229));
};

// All game servers, and above them those where the player was last.
class ShowServerListDlg : public ShowServerListDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void getHttpListOk();
    void getHttpListFail();
    void onSelectServer(List& list);
};

class ShowServerRenderBase : public Row {
public:
    CONTROL(btn_bg, button("ui_button_tiebaomutouanjian_chang").at(3, 10).size(219, 62));
    CONTROL(txt_name, label(24, 0xFFF9C5).at(15, 18).size(195, 40).bold().fit());
    // Shares its place with tag_hot, so the two would cover each other if both were visible.
    CONTROL(tag_new, image("ui_district_iocn_xinqu").at(160, 0).untouchable());
    CONTROL(tag_hot, image("ui_district_iocn_huobao").at(160, 0).untouchable());
    CONTROL(tag_afterOpen, image("ui_district_iocn_jijiangkaifang").at(124, 0).untouchable());
};
class ShowServerRender : public ShowServerRenderBase {
public:
    void setData(const Value& v) override;
};
