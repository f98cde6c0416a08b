#include "game/features/store/AccountManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Timer.h"
#include "engine/device/Application.h"
#include "game/features/store/DAndroidHttpServer.h"
#include "game/framework/Constants.h"
#include "game/framework/Edition.h"
#include "game/framework/EventType.h"
#include "game/framework/Langue.h"
#include "game/framework/SceneMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/UiManager.h"

void AccountManager::init() {
    instance<ViewDispatcher>().listen(EventType::GOTO_WEB, {this, &AccountManager::gotoWeb});
    instance<ViewDispatcher>().listen(EventType::UPDATE_PACKAGE, {this, [](Event& event) { visit(event.data.text()); }});
    auto* store = edition().store;
    if (device || !store) return;
    auto extension = Extension::create(store, "VEKRAPROXY");
    if (!extension) return;
    device = create<PhoneDevice>(extension);
    device->init();
}
// The publisher's own pages open inside the game, once its pictures are loaded.
void AccountManager::gotoWeb(Event& event) {
    auto& address = event.data.text();
    bool ofPublisher = edition().publisher && address.starts_with(DAndroidHttpServer::host() + "/");
    if (ofPublisher && !scenes().isScene(Screen::login))
        UiManager::openView(UiManager::STAGE_WEB, address);
    else
        visit(address);
}
void AccountManager::visit(const std::string& address) {
    auto told = [address](bool opened) {
        if (!opened) tellAddress(address);
    };
    openInBrowser(address, {&accountManager(), told});
}
void AccountManager::tellAddress(const std::string& address) {
    auto copy = [address] {
        copyToClipboard(address);
        RollTips::addLangue("web_copied");
    };
    showAlert(Langue::filled("web_notOpened", address), {&accountManager(), copy}, Langue::getLangue("web_copy"), {},
              Val::getlange("OK"));
}
void AccountManager::login(Callback<> onSuccess, Callback<> onFail) {
    if (device)
        device->login(std::move(onSuccess), std::move(onFail));
    else
        later(std::move(onFail));
}
void AccountManager::pay(const std::string& productId, const std::string& productName, int productPrice, int, int) {
    if (device) device->pay(productId, productName, productPrice, createTag(productId));
}
// Two orders of one second would have one number, and the second might be taken for the first.
std::string AccountManager::createTag(const std::string& productId) {
    auto& seconds = accountManager().lastOrderSeconds;
    seconds = std::max<std::int64_t>(unixSeconds(), seconds + 1);
    return fmt::format("{}-{}-{}{}-{}", productId, constants().SID, edition().letter, constants().UID, seconds);
}

void AccountManager::showAlert(const std::string& message, Callback<> onAlertOk, std::string okLabel, Callback<> onAlertClosed,
                               std::string cancelLabel) {
    ::showAlert({Val::getlange("tips_title"), message, okLabel.empty() ? Val::getlange("OK") : okLabel, cancelLabel,
                 std::move(onAlertOk), std::move(onAlertClosed)});
}
void AccountManager::askOrExit(const std::string& question, std::string yesLabel, Callback<> yes) {
    showAlert(question, std::move(yes), std::move(yesLabel), {&accountManager(), exitApp}, Val::getlange("exit"));
}
void AccountManager::tellAndExit(const std::string& message) {
    showAlert(message, {&accountManager(), exitApp}, Val::getlange("exit"));
}
void AccountManager::exitApp() {
    if (constants().ANDROID || application().device().system == "Linux") application().exit();
}
