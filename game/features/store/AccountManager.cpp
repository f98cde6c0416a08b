#include "game/features/store/AccountManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/device/Application.h"
#include "engine/device/Timer.h"
#include "game/framework/Constants.h"
#include "game/framework/Edition.h"
#include "game/framework/EventType.h"
#include "game/tables/Val.h"

void AccountManager::init() {
    for (auto page : {EventType::GOTO_WEB, EventType::UPDATE_PACKAGE})
        instance<ViewDispatcher>().listen(page, {this, [](Event& event) { openInBrowser(event.data.text()); }});
    auto* store = edition().store;
    if (device || !store) return;
    if (auto extension = Extension::create(store, "VEKRAPROXY")) (device = create<PhoneDevice>(extension))->init();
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
std::string AccountManager::createTag(const std::string& productId) {
    return fmt::format("{}-{}-{}{}-{}", productId, constants().SID, edition().letter, constants().UID, unixSeconds());
}

void AccountManager::showAlert(const std::string& message, Callback<> onAlertOk, std::string okLabel, Callback<> onAlertClosed,
                               std::string cancelLabel) {
    ::showAlert({Val::getlange("tips_title"), message, okLabel.empty() ? Val::getlange("OK") : okLabel, cancelLabel,
                 std::move(onAlertOk), std::move(onAlertClosed)});
}
void AccountManager::exitApp() {
    if (constants().ANDROID || application().device().system == "Linux") application().exit();
}
