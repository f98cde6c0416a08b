/*
 * Brings the client's files up to date and loads what the login screen needs. show picks the way:
 * an alert without a network, checkFiles when GameStartLoader left a descriptor, or else
 * loadAssets directly. checkFiles reduces the shared down_list to the files that differ, download
 * fetches them, and allDownloaded stores the descriptor and goes on to loadAssets. When the queue
 * is done, loaded unpacks the tables and changes to the login screen.
 */
#include "game/features/startup/LoginLoadingScene.h"
#include "engine/assets/Files.h"
#include "engine/core/Class.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "game/features/startup/DamagedFiles.h"
#include "game/features/startup/GameStartLoader.h"
#include "game/features/startup/LoaderManger.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Assets.h"
#include "game/framework/Config.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DeviceType.h"
#include "game/framework/Edition.h"
#include "game/framework/Screen.h"
#include "game/tables/DataDecompress.h"
#include "game/tables/Val.h"

CLASS(LoginLoadingScene)

void LoginLoadingScene::init() {
    LogoScene::init();
    if (!edition().secondLogo) return;
    constexpr double belowTheBar = 100;
    auto store = assets().getImage("Singe_Logo");
    constants().setXToStageCenter(*store);
    store->setY(barY() + belowTheBar);
    add(store);
}
void LoginLoadingScene::show() {
    if (!networkState(settings().text("server", settings().text("webHost", ""))).connected) {
        setTitle(Val::getlange("NET_CONNECT_ERROR"));
        AccountManager::tellAndExit(Val::getlange("NET_CONNECT_ERROR"));
    } else if (!converURL().down_descriptor.empty()) {
        showBar(100);
        setTitle("正在检测更新文件……请稍等！");
        // checkFiles reads and digests all listed files in one go, so the delay gives the title a
        // chance to be drawn first.
        delayCall(&LoginLoadingScene::checkFiles, 0.1);
    } else
        loadAssets();
}

// A stored copy that is current is used from now on; what is not goes onto the list of files to fetch.
void LoginLoadingScene::checkFiles() {
    std::vector<ConverURL::Listed> changed;
    for (auto& file : converURL().down_list) {
        auto stored = storageFolder().read(file.path);
        auto packaged = file.path == config().swf_type ? file.path : converURL().conver(file.path);
        // A stored copy hides the packaged one, even when only the packaged one is current; the
        // file is then fetched again.
        auto local = stored ? stored : applicationFolder().read(packaged);
        bool current = local && md5(*local) == file.md5;
        if (!current) changed.push_back(file);
        // A changed file is registered before it is downloaded, because it will come from the
        // storage folder. Only a current file that exists solely in the package keeps its packaged
        // path.
        if (!current || stored) converURL().useStored(file.path);
    }
    converURL().down_list = changed;
    ratio = 0;
    // An empty list also goes through download: the loader completes at once, and the new
    // descriptor still gets stored.
    if (changed.empty() || networkState(converURL().down_url).wifi || isDesktop()) return download();
    AccountManager::askOrExit(Val::getlange("LOAD_NO_WIFT"), Val::getlange("GOTO"), {this, &LoginLoadingScene::download});
}
void LoginLoadingScene::download() {
    loader = create<LoaderManger>(converURL().down_url, converURL().down_list);
    // The callbacks are set before start, which may already call onComplete.
    loader->onProgress = [this](auto& progress) { downloaded(progress); };
    loader->onComplete = [this] { allDownloaded(); };
    loader->onError = [this] { downloadFailed(); };
    loader->start();
}
// The descriptor comes last, and is the one that the files were checked against: the server may have another by now.
void LoginLoadingScene::allDownloaded() {
    if (!LoaderManger::store(UpdateDescriptor::fileName, converURL().down_descriptor)) return downloadFailed();
    setTitle(Val::getlange("close_app"));
    loadAssets();
}
void LoginLoadingScene::downloadFailed() { AccountManager::tellAndExit("加载文件失败，请重新启动游戏！"); }
void LoginLoadingScene::downloaded(const DownloadProgress& progress) {
    kilobytes += progress.kilobytes;
    auto now = systemClock().milliseconds();
    // Kilobytes are gathered until a second has passed and then become the speed shown; 300
    // gathered in that second read as 300 KB/s. Until the next measure the title repeats the last
    // speed.
    if (now - speedSince >= 1000) {
        speed = std::exchange(kilobytes, 0);
        speedSince = now;
    }
    setTitle(fmt::format("{}{} KB/s    ({}/{})", Val::getlange("loader_server"), int(speed), progress.file, progress.files));
    // The bar is redrawn only for a new whole percent: 42.3 and 42.9 are both 42.
    if (int(progress.percent) != ratio) showBar(int(progress.percent));
}

void LoginLoadingScene::loadAssets() {
    auto& downloads = converURL().down_list;
    // After an update the list holds just the files that were fetched, so finding the module there
    // means that a new one has been stored.
    bool hasNewModule = std::ranges::count(downloads, config().swf_type, &ConverURL::Listed::path) > 0;
    if (hasNewModule) return AccountManager::tellAndExit(Val::getlange("close_app"));  // it cannot run in this process
    ratio = 0;
    if (!constants().iOS) assetMgr().enqueue(converURL().conver("font/"));
    // The pack is queued by the file name that loaded later uses, without folder and ending, to
    // get it back.
    assetMgr().enqueue(converURL().conver("data/" + config().data_version + ".dat"));
    for (auto folder : {"audio/", "loginUi/", "other", "fightaudio/", "fight/"})
        assetMgr().enqueue(converURL().conver(folder));
    assetMgr().loadQueue({this, &LoginLoadingScene::loading});
}
void LoginLoadingScene::loading(double part) {
    setRatio(int(part * 100), Val::getlange("loader"));
    if (part == 1) loaded();
}
void LoginLoadingScene::loaded() {
    try {
        requirePacks("loginUi");
        Langue::init(assetMgr().getXml("languagepack"));
        auto* pack = assetMgr().getByteArray(config().data_version);
        if (!pack) missing("the game-data pack");
        Bytes bytes(*pack);
        instance<DataDecompress>().decompress(bytes);
        // The pack belongs to the asset manager, so it is given up only after it has been
        // unpacked.
        assetMgr().removeByteArray(config().data_version);
        accountManager().init();
        config().parseXml(assetMgr().getXml("config")->document.document_element());
    } catch (const std::exception& error) {
        // An error in any of these steps ends in the alert, and the login screen is not opened
        // with half-read tables.
        return alertDamagedFiles(error);
    }
    scenes().changeScene(Screen::login);
}
void LoginLoadingScene::dispose() {
    if (disposed()) return;
    // The loader's callbacks hold a plain pointer to this scene, so it is disposed of first.
    if (loader) loader->dispose();
    LogoScene::dispose();
}
