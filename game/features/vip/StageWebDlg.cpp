/*
 * Opens a web page over the middle of the screen and closes the window once the page is done with.
 * `show` opens the page at the address in the parameter and hooks up two callbacks: `opened`
 * changes the text or closes the window, and `locationChanged` waits for the payment address.
 */
#include "game/features/vip/StageWebDlg.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Constants.h"
#include "game/framework/DeviceType.h"

CLASS(StageWebDlg)

void StageWebDlg::init() {
    enableTween = false;
    _okButton = btn_ok;
    clickBackroundClose();
    application().onKeyDown.add({this, [this](Key& key) { keyDown(key); }});
}

void StageWebDlg::show() {
    // A tenth stays free on every side: a screen 1000 wide gets a page 800 wide that begins at
    // 100.
    constexpr double margin = 0.1, share = 1 - 2 * margin;
    double width = constants().FullScreenWidth;
    double height = constants().FullScreenHeight;
    webView = WebView::open({margin * width, margin * height, share * width, share * height}, _parameter.text());
    webView->onOpened.add({this, &StageWebDlg::opened});
    webView->onLocation.add({this, &StageWebDlg::locationChanged});
}
void StageWebDlg::opened(bool isShown) {
    if (isShown) return txt_where->setText(getLangue("web_inBrowser"));
    close();
    AccountManager::tellAddress(_parameter.text());
}

// How the payment went is for the game server to tell.
void StageWebDlg::locationChanged(const std::string& location) {
    if (location.find("onlinepay/payment") != location.npos) close();
}

void StageWebDlg::keyDown(Key& key) {
    // Other keys, and all keys on iOS, are left unhandled for whoever listens next.
    if (key.code != Key::back || isIOS()) return;
    key.handled = true;
    close();
}

void StageWebDlg::dispose() {
    // The member is emptied before the page is disposed, so a second call finds null and skips it.
    if (webView) std::exchange(webView, nullptr)->dispose();
    WindowDialog::dispose();
}
