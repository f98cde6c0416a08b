#include "game/features/login/Logout.h"
#include "engine/controls/PopUps.h"
#include "game/features/login/LoginScene.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/player/GameSocket.h"
#include "game/widgets/ShowLoader.h"

static void showLogin() {
    if (scenes().isScene(Screen::login)) return LoginScene::begin();
    scenes().changeScene(Screen::login);
}
// Each step lets go of a part, in this order. The new login screen comes last, and an error in a step does not keep the player
// from it.
static void leave() {
    static constexpr void (*steps[])() = {
        [] { accountManager().loginOut(); },
        [] { dataEye().loginOut(); },
        [] { gameSocket().close(); },
        [] { dialogs().closeAllDialog(); },
        [] { popUps().removeAll(); },
        [] { ShowLoader::remove(); },
        showLogin,
    };
    for (auto step : steps)
        Turn::run("logout", step);
    services().loggedOut();
}
void logout() {
    assetMgr().enqueue(converURL().conver("loginUi/"));
    auto loading = [](double part) {
        if (part == 1) leave();
    };
    assetMgr().loadQueue({&services(), loading});
}
