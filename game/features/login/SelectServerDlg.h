#pragma once
#include "game/framework/Dialog.h"
#include "game/player/HttpServerList.h"
#include "game/widgets/Kit.h"

class SelectServerDlgBase : public Dialog {
public:
    static constexpr double leftButtonX = 60, middleButtonX = 205;
    CONTROL(area, quad(640, 172).at(0, 220).alpha(0).untouchable());  // keeps the middle of the dialog where it is
    CONTROL(btn_bg, button("ui_district_transparent_bottom").at(86, 220));
    CONTROL(btn_registered, button("ui_yonghuzhuce_button2").at(leftButtonX, 300).font(40, 0xFFFFFF));
    CONTROL(tag_new, image("ui_district_iocn_xinqu").at(348, 230).untouchable());
    CONTROL(btn_change, button("ui_district_genghuanxuanqu").at(424, 220));
    CONTROL(btn_login, button("ui_yonghuzhuce_button2").at(350, 300).font(40, 0xFFFFFF));
    CONTROL(tag_hot, image("ui_district_iocn_huobao").at(348, 230).untouchable());
    CONTROL(txt_servername, label(28, Ink::highlight).at(228, 226).size(120, 42).bold().fit());
    CONTROL(txt_des, label(24, Ink::value).at(104, 228).size(124, 38).left());
};

// Chooses the server, the last one by itself, and signs in there: through the store or with the game's own accounts.
class SelectServerDlg : public SelectServerDlgBase {
public:
    const Ref<ServerInfoData>& server() const { return cur_server; }

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void showRoads(bool storeOnly);
    void openServerList();
    void serverListOk(const std::string& kind);
    void readRecentServers();
    void preselect();
    void choose(Ref<ServerInfoData> server);
    void chosenByHand(Ref<ServerInfoData> server);
    void showNote();
    void autoLogin();
    void startRoad(bool login);
    void connect();
    void connected();
    void storeLoginOk();
    void storeLoginFailed();
    Ref<ServerInfoData> cur_server;
    bool automatic = false;  // the login dialog signs the stored account in by itself
    bool isLogin = false;    // the road: to the login, not to the registration
};
