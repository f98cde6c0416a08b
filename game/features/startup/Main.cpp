#include "game/features/startup/Main.h"
#include "engine/assets/Files.h"
#include "engine/controls/PopUps.h"
#include "engine/core/Build.h"
#include "engine/core/Bytes.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "engine/device/Statistics.h"
#include "game/features/chat/Banners.h"
#include "game/features/login/Logout.h"
#include "game/features/startup/DamagedFiles.h"
#include "game/features/startup/GameStart.h"
#include "game/features/startup/GameStartLoader.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Assets.h"
#include "game/framework/Config.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DeviceType.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GlobalMessage.h"
#include "game/player/MsgDialog.h"
#include "game/player/QorSingleManager.h"
#include "game/tables/Val.h"
#include "game/widgets/RollTips.h"

// The message box and the waiting overlay are made of them: a damaged one must not wait to be found until there is trouble.
static void readEmbeddedPictures() {
    constexpr std::string_view kind = ".png";
    for (auto& file : applicationFolder().list("embedded")) {
        auto name = file.substr(file.find('/') + 1);
        if (name.ends_with(kind)) assets().getTexture(name.substr(0, name.size() - kind.size()));
    }
}

void Main::start(const Application::Options& options) {
    application().open(options);
    takeStep(&Main::startLoader);
}
void Main::takeStep(void (Main::*step)()) {
    try {
        (this->*step)();
    } catch (const std::exception& error) {
        alertDamagedFiles(error);
    }
}
void Main::startLoader() {
    readEmbeddedPictures();
    edition = create<GameStartZarnet>();
    if (!GameStartLoader::hasDescriptor()) return startEdition();
    loader = create<GameStartLoader>();
    loader->start({this, [this] { takeStep(&Main::startEdition); }});
}
void Main::startEdition() {
    edition->start({this, [this] { takeStep(&Main::startGame); }});
    if (!loader) return;
    GameStartAndroidBase::updateVersion(loader->version_data);
    GameStartAndroidBase::updateSwf("client");  // this program: no code is ever loaded from a file
}
void Main::startGame() {
    auto& app = application();
    auto& info = app.device();
    app.stage()->colour = 0x000002;
    app.setFrameRate(30);
    constants().iOS = info.manufacturer.find("iOS") != std::string::npos;
    constants().WINDOWS = info.manufacturer.find("Windows") != std::string::npos;
    constants().ANDROID = info.manufacturer.find("Android") != std::string::npos;
    constants().setScreen(info.width, info.height);
    instance<MainAssets>().managers = {&assetMgr()};
    app.keepAwake(true);
    showLogo();

    auto game = create<Game>();
    app.stage()->add(game, 0);
    hookApplication();
    game->start();
    app.start();
    instance<SoundManager>().initPlayState();
}
void Main::showLogo() {
    constexpr double aboveTheMiddle = 80;  // pixels
    auto logo = assets().getLogo();
    logo->setScale(constants().scale);
    logo->setX((constants().FullScreenWidth - logo->width()) * 0.5);
    logo->setY((constants().FullScreenHeight - logo->height()) * 0.5 - aboveTheMiddle);
    assets().Logo_IMAGE = logo;
    application().stage()->add(logo);
}

void Main::hookApplication() {
    auto& app = application();
    if (!constants().WINDOWS) {
        app.onActivate.add({this, &Main::activate});
        app.onDeactivate.add({this, &Main::deactivate});
    }
    scenes().onFailed.add({this, &Main::sceneFailed});
    app.onExiting.add({this, &Main::exiting});
    app.onKeyDown.add({this, [this](Key& key) { keyDown(key); }});
}
// Offers another try, and the way back: to the city, from there to the login, and from there out of the game.
void Main::sceneFailed(const Class& scene, const Value& data) {
    auto again = [&scene, data] { scenes().changeScene(scene, data); };
    std::string_view name = scene.name;
    bool beforeLogin = name == Screen::loginLoading || name == Screen::login || name == Screen::updateGame;
    auto back = [name, beforeLogin] {
        if (beforeLogin) return AccountManager::exitApp();
        if (name == Screen::city || name == Screen::gameLoading) return services().logout();
        dialogs().closeAllDialog();
        scenes().changeScene(Screen::city);
    };
    AccountManager::showAlert(Val::getlange("scene_failed"), {this, again}, Val::getlange("again"), {this, back},
                              Val::getlange(beforeLogin ? "exit" : "back"));
}
void Main::activate() {
    dataEye().onActive();
    application().start();
    application().keepAwake(true);
    accountManager().showBar();
    instance<SoundManager>().resumeSound();
    services().activated.raise();
}
void Main::deactivate() {
    dataEye().deActive();
    application().stop();
    accountManager().hideBar();
    instance<SoundManager>().pauseSound();
    application().keepAwake(false);
}
void Main::exiting() {
    dataEye().loginOut();
    accountManager().exit();
}
void Main::keyDown(Key& key) {
    if (key.code == Key::back && !constants().iOS)
        AccountManager::showAlert(Val::getlange("exit_msg"), {this, AccountManager::exitApp}, Val::getlange("exit"), {},
                                  Val::getlange("CANCEL"));
    if (key.code == Key::back || key.code == Key::exit || key.code == Key::menu || key.code == Key::search) key.handled = true;
    if (key.ctrl && thisBuild().development) developerKey(key);
}
void Main::developerKey(const Key& key) {
    services().shortcut.raise(char(key.code), key.shift);
    if (key.code == 'P' && key.shift) config().isWarPass = !config().isWarPass;
    if (key.code == 'G' && key.shift && isDesktop()) dialogs().open(Screen::gameMaster);
}

void Game::start() {
    decompress(assets().getBytes("progressbar_data"));
    auto stage = application().stage();
    scenes().init(session().layerSence);
    dialogs().init(session().layerPanel);
    popUps().setRoot(session().layerPanel);
    instance<QorSingleManager>();
    instance<QorMessageHornComponent>();
    instance<QorMessageSystemComponent>();
    services().onExit.add({this, AccountManager::exitApp});
    services().onLogout.add({this, logout});
    instance<GlobalMessage>();
    auto tellLimit = [](Event& event) { RollTips::add(Langue::filled("inputFull", event.data.whole())); };
    stage->listen("full", {this, tellLimit});  // of any text input
    for (auto& layer : session().layers())
        stage->add(layer);
    if (application().device().debug) Statistics::show(2);
    scenes().changeScene(Screen::loginLoading);
}
void Game::initObserver() { observe(&Game::message); }
void Game::message(Ref<SMsgCode> record) {
    if (record->type == SMsgCode::atOnce) MsgTips::tips(record->code);

    // Everywhere but in a battle it is told at once.
    if (record->type == SMsgCode::afterBattle && scenes().isScene(Screen::battle)) player().winCode = record->code;
}
void Game::decompress(std::string_view pack) {
    Bytes bytes(inflate(pack));
    while (bytes.left() > 0) {
        auto file = bytes.text();
        auto content = bytes.raw(bytes.u32());
        auto parts = split(file, '.');
        std::string name = parts[0];
        std::string kind = parts.size() > 1 ? parts[1] : "";
        if (kind == "atf") {
            assetMgr().addTexture(name, Texture::fromCompressed(content, file));
            continue;
        }
        auto xml = create<Xml>();
        if (!xml->document.load_buffer(content.data(), content.size())) {
            logWarning("The pack's member {} is no document.", file);
        } else if (kind != "xml") {
            assetMgr().addXml(name, xml);
        } else if (std::string_view(xml->document.document_element().name()) == "TextureAtlas") {
            if (auto texture = assetMgr().getTexture(name))
                assetMgr().addTextureAtlas(name, create<TextureAtlas>(texture, xml->document));
            else
                logDebug("Cannot create atlas: texture '{}' is missing.", name);
        }
    }
}
