#include "game/features/startup/UpdateGameScene.h"
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/DialogMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"

using updater::UpdateExtensionEvent;

CLASS(UpdateGameScene)

void updater::VekraProxy::answered(const std::string& code, const Words& words) {
    auto event = create<UpdateExtensionEvent>();
    if (code == UpdateExtensionEvent::UPDATE_RECEIVED) {
        event->updateFlag = words[0] == "UpdateFial";
        event->inBrowser = words[0] == "UpdateInBrowser";
        event->withoutBrowser = words[0] == "UpdateWithoutBrowser";
    } else if (code != UpdateExtensionEvent::UPDATE_CUONT_RECEIVED) {
        return;
    } else if (words.size() == 3 && words[0] == "UpdatePross") {
        event->prossId = toNumber(words[1]);
        event->cuontLength = toNumber(words[2]);
    }
    raise(code, event);
}

void UpdateGameScene::init() {
    LogoScene::init();
    dialogs().closeAllDialog();
    ShowLoader::remove();
    setProgress(1, "");
}
void UpdateGameScene::show() {
    if (networkState(url).wifi) return startLoader();
    AccountManager::askOrExit(Val::getlange("LOAD_NO_WIFT"), Val::getlange("GOTO"), {this, &UpdateGameScene::startLoader});
}
void UpdateGameScene::startLoader() {
    last = 0;
    sampled = 0;
    speed = 0;
    time = 0;
    auto& loader = instance<updater::VekraProxy>();
    for (auto type : {UpdateExtensionEvent::UPDATE_RECEIVED, UpdateExtensionEvent::UPDATE_CUONT_RECEIVED})
        loader.listen(type, {this, &UpdateGameScene::progressed});
    loader.init(url, url.substr(url.find_last_of('/') + 1));
}

void UpdateGameScene::progressed(Ref<UpdateExtensionEvent> event) {
    if (event->updateFlag || !networkState(url).connected) return failed();
    if (event->inBrowser) return leftToTheBrowser();
    if (event->withoutBrowser) return leftToThePlayer();
    if (event->cuontLength <= 0 && event->prossId <= 0) return;
    sampled += event->prossId - std::exchange(last, event->prossId);
    auto now = systemClock().milliseconds();
    if (!time || now - time >= 1000) {
        time = now;
        speed = int(std::exchange(sampled, 0) / 1024);
    }
    auto megabytes = [](double bytes) { return fmt::format("{:.1f}M", bytes / 1024 / 1024); };
    int percent = event->cuontLength > 0 ? int(event->prossId / event->cuontLength * 100) : 0;
    setProgress(percent, megabytes(event->prossId) + "/" + megabytes(event->cuontLength));
}
void UpdateGameScene::leftToTheBrowser() {
    AccountManager::askOrExit(getLangue("update_inBrowser"), getLangue("update_openAgain"),
                              {this, &UpdateGameScene::startLoader});
}
void UpdateGameScene::leftToThePlayer() {
    AccountManager::askOrExit(Langue::filled("web_notOpened", url), getLangue("web_copy"), {this, &UpdateGameScene::copyAddress});
}
void UpdateGameScene::copyAddress() {
    copyToClipboard(url);
    AccountManager::askOrExit(Langue::filled("update_copied", url), getLangue("update_openAgain"),
                              {this, &UpdateGameScene::startLoader});
}
void UpdateGameScene::failed() {
    AccountManager::askOrExit(getLangue("Download_New_Update") + "？", Val::getlange("OK"), {this, &UpdateGameScene::tryAgain});
}
void UpdateGameScene::tryAgain() {
    ratio = 0;
    delayCall(&UpdateGameScene::show, 0.5);
}
void UpdateGameScene::setProgress(int percent, const std::string& detail) {
    setTitle(getLangue("update_loader") + detail + "  " + (speed > 0 ? std::to_string(speed) + " KB/s" : ""));
    if (percent > ratio) showBar(percent);
}
