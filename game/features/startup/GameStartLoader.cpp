/*
 * Finds out, before the game starts, whether the downloaded files are current. readLocal takes the
 * descriptor at hand and checkUpdate asks the server about its version. The answer "ok" registers
 * the stored files, while an update leads to the new descriptor, which is left in converURL() for
 * LoginLoadingScene to download by. Failures ask the player and repeat the check, and finish hands
 * control to the callback given to start.
 */
#include "game/features/startup/GameStartLoader.h"
#include <charconv>
#include <numbers>
#include "engine/assets/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "engine/network/Http.h"
#include "game/features/startup/LoaderManger.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Assets.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DeviceType.h"
#include "game/framework/Langue.h"

// Descriptors up to this version make sweepsAway empty the storage folder: 1 does, 2 does not.
static constexpr int curr_version = 1;
static constexpr const char* device = "a_kelv";  // the loader has one id for the check, whatever edition it starts
static constexpr const char* descriptorName = UpdateDescriptor::fileName;

// The whole text has to be a number that fits an int: "12" is read, while "12a", " 12", an empty
// text and a number too large give none.
static std::optional<int> readNumber(std::string_view text) {
    int number = 0;
    auto* end = text.data() + text.size();
    auto read = std::from_chars(text.data(), end, number);
    return read.ec == std::errc() && read.ptr == end ? std::optional(number) : std::nullopt;
}
// Neither outside the storage folder nor in the place of a checked package, of the descriptor, or of its half-written copy.
static bool mayBeStored(const std::string& path) {
    auto isForbidden = [](const std::string& part) {
        // The start of a name is compared, in lower case and in each part of the path, so
        // "a/Update.TXT.part" is refused as well. An empty part comes from a doubled or a trailing
        // slash.
        return part.empty() || part == "." || lowerCase(part).starts_with(descriptorName);
    };
    const auto parts = split(path, '/');
    const bool isPackage = lowerCase(parts[0]) == packagesFolder;
    if (Folder::safe(path) && !isPackage && std::ranges::none_of(parts, isForbidden)) return true;
    logWarning("The update names a path where nothing may be stored; it is left out: {}", path);
    return false;
}

UpdateDescriptor UpdateDescriptor::parse(std::string_view text) {
    UpdateDescriptor all;
    for (size_t from = 0, line = 0; from <= text.size(); ++line) {
        auto end = std::min(text.find("\r\n", from), text.size());
        auto words = split(text.substr(from, end - from), ' ');
        if (line == 0)
            all.version = readNumber(words[0]);
        else if (line == 1)
            all.check = words[0];
        else if (words.size() == 2 && mayBeStored(words[0]))
            all.files.push_back({words[0], words[1]});
        from = end + 2;
    }
    return all;
}

// The package's own comes before a stored one.
static std::optional<std::string> findDescriptor() {
    for (auto* folder : {&applicationFolder(), &storageFolder()})
        for (auto& path : {std::string(descriptorName), converURL().conver(descriptorName)})
            if (auto text = folder->read(path)) return text;
    return {};
}
bool GameStartLoader::hasDescriptor() { return findDescriptor().has_value(); }

void GameStartLoader::start(Callback<> startLoaderMain) {
    then = std::move(startLoaderMain);
    auto& app = application();
    app.stage()->colour = 0x111111;
    auto circle = assets().getImage("LoadingICO");
    // The image lies with its middle on the sprite's origin, so that it turns in place.
    circle->setPlace(-circle->width() / 2, -circle->height() / 2);
    add(circle);
    setScale(app.stage()->stageHeight() / Constants::standardHeight);
    setPlace(app.stage()->stageWidth() / 2, app.stage()->stageHeight() / 2);
    app.stage()->add(this);
    app.start();
    juggler().add(this);
    // Comes last because it may finish at once, which takes down the circle and the animation set
    // up above.
    readLocal();
}
void GameStartLoader::advanceTime(double) {
    // Turned by calls and not by the time passed: 36 calls make a full circle.
    constexpr double degreesAFrame = 10;
    setRotation(rotation() + degreesAFrame * std::numbers::pi / 180);
}

void GameStartLoader::readLocal() {
    auto text = findDescriptor();
    if (!text) return finish();  // the only one was swept away with the rest
    local = UpdateDescriptor::parse(*text);
    version_data = local.version.value_or(0);
    // This cannot go round forever: a sweep needs a stored descriptor, and removes it, so the
    // second reading finds the packaged one or none.
    if (sweepsAway(local)) return readLocal();
    checkUpdate();
}
// The first version stands for a new beginning: nothing that was downloaded before it counts.
bool GameStartLoader::sweepsAway(const UpdateDescriptor& descriptor) {
    if (!descriptor.version || *descriptor.version > curr_version || !storageFolder().exists(descriptorName)) return false;
    logInfo("What was downloaded for an earlier version is removed.");
    return storageFolder().remove("");
}
std::string GameStartLoader::checkAddress() const {
    return isDesktop() ? settings().text("webHost", "") + "/vyx/check_assets.php" : local.check;
}
void GameStartLoader::checkUpdate() {
    if (settings().has("server")) return finish();  // one that was named at the start stands alone, without scripts
    // A descriptor without a readable version is reported as 0.
    request({.url = checkAddress(), .fields = {{"p", device}, {"v", config().version}, {"a", std::to_string(version_data)}}},
            {this, &GameStartLoader::answered});
}
void GameStartLoader::answered(const HttpReply& reply) {
    static const std::string offline = "网络连接失败，请检查您的网络！";
    if (!reply.ok) return failed(offline);
    if (reply.body == "ok") {
        registerStored();
        return finish();
    }
    // The reply is "update_assets|ADDRESS" for an update; with another first word, the second is
    // the message shown to the player.
    auto words = split(reply.body, '|');
    if (words.size() < 2) return failed(offline);
    if (words[0] != "update_assets") return failed(words[1]);
    if (!isAsSafe(words[1], checkAddress())) return descriptorFailed();
    converURL().down_url = words[1];
    // The name is appended directly, so the address has to end with its slash.
    LoaderManger::load(converURL().down_url + descriptorName, {this, &GameStartLoader::descriptorCame},
                       {this, &GameStartLoader::descriptorFailed});
}
// A copy that was cut or changed since is left aside: the packaged file is still there.
void GameStartLoader::registerStored() {
    for (auto& file : local.files) {
        auto stored = storageFolder().read(file.path);
        if (stored && md5(*stored) == file.md5) converURL().useStored(file.path);
    }
}
void GameStartLoader::descriptorCame(const std::string& text) {
    auto fetched = UpdateDescriptor::parse(text);
    if (!fetched.version || !isAsSafe(fetched.check, checkAddress())) return descriptorFailed();
    // After a sweep the check starts over, since the version it was asked about may have gone with
    // the stored files.
    if (sweepsAway(fetched)) return readLocal();
    version_data = *fetched.version;
    converURL().down_list = fetched.files;
    // The text is kept as it came and stored only after all of its files, so the list and the
    // descriptor belong together.
    converURL().down_descriptor = text;
    finish();
}
void GameStartLoader::descriptorFailed() { failed("更新信息无法读取，请稍后再试！"); }
// Whatever failed, the check is asked again: it may have named a wrong address.
void GameStartLoader::failed(const std::string& message) {
    AccountManager::askOrExit(message, "连接", {this, &GameStartLoader::checkUpdate});
}
void GameStartLoader::finish() {
    juggler().remove(this);
    removeAll(true);
    // The callback is taken out of the member before it runs, so the loader no longer holds it.
    std::exchange(then, {})();
}
