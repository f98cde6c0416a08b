/*
 * Sets up the edition and leads through an optional splash picture to the rest of the game. The
 * constructors fill the shared configuration; start then prepares the stage and either calls the
 * stored callback at once or leaves that to hideSplash, after the picture has faded in and out.
 */
#include "game/features/startup/GameStart.h"
#include "engine/assets/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/device/Application.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "engine/display/Script.h"
#include "game/framework/Assets.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/ConverURL.h"
#include "game/framework/Edition.h"
#include "game/framework/FontJFData.h"
#include "game/framework/WordFilter.h"
#include "game/tables/ConfigData.h"

// The setting "edition" shows how another one behaves: "windows" has accounts of the game's own.
GameStartZarnet::GameStartZarnet() : GameStartAndroidBase(settings().text("edition", "a_zarnet")) {
    // The base constructor has already set config().device. The root of the assets is set before
    // the first text is read from them, and the character table is filled before Script uses the
    // conversion.
    converURL().AssetsRoot = "assets_zarnet/";
    config().isOpenLoginRegister = false;
    config().data_version = "data_zarnet_1_7_0";
    config().dev_account_login = config().isAccountPreName = edition().store;
    constants().isFontFt = edition().traditional;
    if (constants().isFontFt) {
        FontJFData::init(assets().getText("jf_map_data"));
        Script::use(FontJFData::changeJ2F);
    }
    wordFilter().init(assets().getText("Dirtyword"));
}

GameStartAndroidBase::GameStartAndroidBase(std::string device, bool isFlashScreen) : isFlashScreen(isFlashScreen) {
    config().device = std::move(device);
}
void GameStartAndroidBase::start(Callback<> changeDidiziriv) {
    then = std::move(changeDidiziriv);
    auto& app = application();
    app.stage()->colour = 0x111111;
    app.setFrameRate(24);
    auto& info = app.device();
    constants().setScreen(info.width, info.height);
    if (isFlashScreen) Turn::run("splash", [this] { showSplash(); });
    // The child named "splash" tells whether a picture is on the stage. Without one, because none
    // was wanted or its file is absent, nothing else would call then, so it happens here.
    if (!application().stage()->child("splash")) then();
}
void GameStartAndroidBase::showSplash() {
    // The device "a_zarnet" gives dev_flash/a_zarnet/a_zarnet.png.
    auto file = fmt::format("dev_flash/{0}/{0}.png", config().device);
    auto bytes = applicationFolder().read(file);
    if (!bytes) return logWarning("There is no splash picture {}.", file);
    auto picture = create<Image>(Texture::fromImage(*bytes, file));
    picture->name = "splash";
    picture->setScale(constants().scale);
    picture->setAlpha(0);
    application().stage()->add(picture);
    // The fade advances with the frames, so they have to run before the tween can end and lead on.
    application().start();
    auto shown = [this, picture] { hideSplash(picture); };
    juggler().tween(picture.get(), 1).to(property::alpha, 1).ease(ease::out).then({this, shown});
}
void GameStartAndroidBase::hideSplash(Ref<Image> picture) {
    // The captured reference keeps the picture until the fade is over; it leaves the stage before
    // the game goes on.
    auto gone = [this, picture] {
        picture->dispose();
        then();
    };
    juggler().tween(picture.get(), 1).after(0.5).to(property::alpha, 0.1).ease(ease::out).then({this, gone});
}
void GameStartAndroidBase::updateVersion(int version) { configData().data_version = version; }
void GameStartAndroidBase::updateSwf(const std::string& swf) { config().swf_type = swf; }
