/*
 * Shows the recent servers and all servers in two lists and reports the one the player picks.
 * Opening the window fetches the list anew; success fills both lists, failure closes the window. A
 * pick is sent out as SELECTED_SERVER, which the server choice dialog listens for, and the window
 * closes.
 */
#include "game/features/login/ShowServerListDlg.h"
#include "game/player/HttpServerList.h"
#include "game/widgets/ShowLoader.h"

CLASS(ShowServerListDlg)

void ShowServerRender::setData(const Value& v) {
    Row::setData(v);
    auto server = v.as<Ref<ServerInfoData>>();
    // A row may be given an empty value; its texts and tags then stay as they are.
    if (!server) return;
    txt_name->setText(server->name);
    tag_new->visible = server->status == ServerInfoData::fresh;
    tag_hot->visible = server->status == ServerInfoData::hot;
    tag_afterOpen->visible = server->status == ServerInfoData::soon;
}

void ShowServerListDlg::init() {
    txt_des1->setText(getLangue("Recently_logged_in_server"));
    txt_des2->setText(getLangue("Game_Server_List"));
    for (auto& list : {list_login, list_server})
        list->setRows<ShowServerRender>({.w = 226, .h = 72, .gapY = 18});
    list_login->setPolicy(Scroller::off, Scroller::off);
    clickBackroundClose();
}
void ShowServerListDlg::addListenerHandler() {
    Dialog::addListenerHandler();
    addViewListener(list_login, Event::change, &ShowServerListDlg::onSelectServer);
    addViewListener(list_server, Event::change, &ShowServerListDlg::onSelectServer);
    addContextListener(EventType::GET_SERVER_LIST_OK, &ShowServerListDlg::getHttpListOk);
    addContextListener(EventType::GET_SERVER_LIST_FAIL, &ShowServerListDlg::getHttpListFail);
}
void ShowServerListDlg::show() { serverList().getServerList(); }
void ShowServerListDlg::getHttpListOk() {
    ShowLoader::remove();
    auto& all = serverList().list_server;
    auto recent = serverList().recent();
    // Filled backwards, so servers 1, 2, 3 appear as 3, 2, 1 and the end of the list is seen
    // first.
    list_server->setData({all.rbegin(), all.rend()});
    list_login->setData({recent.begin(), recent.end()});
    noneRecent->visible = recent.empty();
}
void ShowServerListDlg::getHttpListFail() {
    ShowLoader::remove();
    close();
}
void ShowServerListDlg::onSelectServer(List& list) {
    auto server = list.selectedItem();
    // A change can also mean that nothing is selected any more; that must neither report a server
    // nor close the window.
    if (server.none()) return;
    dispatch(EventType::SELECTED_SERVER, server);
    close();
}
