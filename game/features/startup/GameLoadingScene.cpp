/*
 * Loads the city's assets behind a progress bar and then requests the player's data. init prepares
 * the screen and schedules startLoader, which queues the asset folders; loading follows the queue
 * and, at its end, calls onConnect to send the requests. The CONNNECT event leads to onConnect
 * too, so the requests are repeated on a new connection.
 */
#include "game/features/startup/GameLoadingScene.h"
#include "engine/core/Class.h"
#include "engine/core/Clock.h"
#include "engine/display/RichText.h"
#include "game/features/startup/DamagedFiles.h"
#include "game/features/startup/PushRegistration.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMessage.h"
#include "game/player/GameSocket.h"
#include "game/player/HttpServerList.h"
#include "game/player/MailMessage.h"
#include "game/player/Payments.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/tables/Guides.h"
#include "game/widgets/ShowLoader.h"

CLASS(GameLoadingScene)

void GameLoadingScene::init() {
    // Without a known list of recent servers the saved one is left as it is, not overwritten.
    if (serverList().knowsRecent) {
        auto& recent = serverList().list_login;
        localData().save(LocalShareManager::SERVER, Value::List(recent.begin(), recent.end()), false);
    }
    LogoScene::init();
    pushRegistration().start();
    dialogs().closeAllDialog();
    ShowLoader::remove();
    setRatio(1, getLangue("loader"));
    delayCall(&GameLoadingScene::startLoader, 0.1);
}
void GameLoadingScene::addListenerHandler() {
    LogoScene::addListenerHandler();
    addContextListener(EventType::CONNNECT, &GameLoadingScene::onConnect);
}

// Finding fonts takes milliseconds, and differs for Chinese and Latin words.
static void findFonts() {
    // The layouts are thrown away; what counts is that the fonts are looked up now and not when
    // the first text is shown.
    for (bool bold : {false, true})
        LaidText::of({"英雄 Lv", {{0, {.bold = bold}}}}, 0);
    LaidText::of({"英雄", {{0, {.font = serifFont, .bold = true}}}}, 0);  // the titles
}

void GameLoadingScene::startLoader() {
    findFonts();
    // Taken before anything is queued, so that the time logged at the end covers the whole load.
    since = systemClock().milliseconds();
    ratio = 0;
    auto& assets = assetMgr();
    assets.removeUi("ui", "loginUi/");
    NewDialogData::loadAllRes();
    for (auto path :
         {"voice/", "home/", "skill/skill_111", "effect/effect_026", "icon/", "photo/", "weapon/", "effect/", "ui/", "fight/"})
        assets.enqueue(converURL().conver(path));
    assets.loadQueue({this, &GameLoadingScene::loading});
}
void GameLoadingScene::loading(double part) {
    setRatio(int(part * 100), getLangue("loader"));
    // The part runs from 0 to 1: 0.42 shows as 42 percent and returns here, and only a full 1 goes
    // on to the requests.
    if (part < 1) return;
    try {
        requirePacks("ui");
    } catch (const std::exception& error) {
        // Returning here keeps the requests from being sent for a city that could not be drawn.
        return alertDamagedFiles(error);
    }
    logWarning("{}: {}", getLangue("Load_Time"), systemClock().milliseconds() - since);
    instance<ConnectMessage>().isAutoLogin = true;
    setTitle(getLangue("login"));
    onConnect();
}

// Also after a connection that was lost on the way. The reply to the first request builds the city.
void GameLoadingScene::onConnect() {
    gameSocket().sendData(create<CRetrieveAllData>());
    MailMessage::sendMailList();
    GameMessage::getFbNightmareInfo();
    RoleInfomationMessage::sendGetVipInfo();
    RoleInfomationMessage::sendDiamondDouble();
    ShowLoader::remove();
    payments().sendReceipts();
}
