/*
 * Loads the pictures of a payment view while the loader shows, opens the view once they are in,
 * and drops them when it closes.
 */
#include "game/widgets/UiManager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DialogMgr.h"
#include "game/widgets/ShowLoader.h"

static constexpr const char *pack = "chongzhi", *home = "newUi/chongzhi";

void UiManager::loadAndOpenView(int viewId, Value parameter) {
    bool drawn = viewId != STAGE_WEB;  // a web page brings its own
    ShowLoader::add();
    if (drawn) assetMgr().enqueue(converURL().conver(home));
    auto loading = [=, this](double progress) {
        if (progress < 1) return;
        ShowLoader::remove();
        auto view = openView(viewId, parameter);
        // openView gives null for an unknown id, and the web page queued nothing that would need
        // dropping.
        if (view && drawn) view->listen(Event::close, {this, [] { assetMgr().removeUi(pack, home); }}, true);
    };
    assetMgr().loadQueue({this, loading});
}
Ref<Dialog> UiManager::openView(int viewId, Value parameter) {
    static constexpr std::string_view views[] = {Screen::payMethod, Screen::webPage, Screen::myCardPay};
    if (viewId < ANDROID_PAY || viewId > MYCARD_PAY) return nullptr;
    // Ids begin at 1 and the array at 0, so MYCARD_PAY, 3, takes views[2]; the array must keep the
    // order of the ids.
    return dialogs().open(views[viewId - 1], std::move(parameter));
}
