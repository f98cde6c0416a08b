#pragma once
#include "engine/device/Application.h"
#include "engine/device/Native.h"
#include "game/widgets/FramedDialog.h"

// A page of the publisher, by its address. On a phone the page covers this window. A desktop shows the page in its browser, and
// the window says so once it is there.
class StageWebDlg : public WindowDialog {
public:
    StageWebDlg() : WindowDialog(560, 300, getLangue("web_title")) {}

    CONTROL(sheet, Kit::parchment(512, 156).at(24, 52));
    CONTROL(txt_where, label(24, Ink::paperTitle).at(44, 78).size(472, 40).bold().text(getLangue("web_opening")));
    CONTROL(txt_then, label(19, Ink::paperText).at(44, 124).size(472, 60).text(getLangue("web_comeBack")));
    CONTROL(btn_ok, Kit::mainButton(getLangue("OK")).at(205, 224));

    WebView& page() const { return *webView; }
    void renew() override {}
    void dispose() override;

protected:
    void init() override;
    void show() override;

private:
    void opened(bool isShown);
    void locationChanged(const std::string& location);
    void keyDown(Key& key);

    Ref<WebView> webView;
};
