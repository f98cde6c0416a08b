#pragma once
#include "game/framework/Dialog.h"

class ShowServerListDlgBase : public Dialog {
public:
    static constexpr Box plate{24, 24, 48, 48};  // what may stretch of it
    CONTROL(recentPlate, nineSlice("ui_district_transparent_bottom1", plate).size(733, 127).untouchable());
    CONTROL(allPlate, nineSlice("ui_district_transparent_bottom1", plate).at(0, 135).size(733, 368).untouchable());
    CONTROL(txt_des1, label(24, 0xF9CC11).at(28, 10).size(400, 34).left());
    CONTROL(list_login, list(685, 72).at(28, 44));
    CONTROL(txt_des2, label(24, 0xF9CC11).at(28, 147).size(400, 34).left());
    CONTROL(list_server, list(685, 300).at(28, 185));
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
    CONTROL(tag_new, image("ui_district_iocn_xinqu").at(160, 0).untouchable());
    CONTROL(tag_hot, image("ui_district_iocn_huobao").at(160, 0).untouchable());
    CONTROL(tag_afterOpen, image("ui_district_iocn_jijiangkaifang").at(124, 0).untouchable());
};
class ShowServerRender : public ShowServerRenderBase {
public:
    void setData(const Value& v) override;
};
