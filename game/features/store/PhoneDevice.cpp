#include "game/features/store/PhoneDevice.h"
#include "engine/core/Settings.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DataEyeManger.h"
#include "game/player/Payments.h"
#include "game/widgets/ShowLoader.h"

static constexpr bool landscape = true;

void PhoneDevice::init() {
    sdk->listen(PlumoExtensionEvent::INIT_RECEIVED, {this, [] { ShowLoader::remove(); }});
    sdk->listen(PlumoExtensionEvent::AUTHORATION_RECEIVED, {this, &PhoneDevice::loggedIn});
    sdk->listen(PlumoExtensionEvent::TRANSACTIONS_RECEIVED, {this, &PhoneDevice::paymentAnswered});
    sdk->init(landscape);
}
void PhoneDevice::login(Callback<> success, Callback<> fail) {
    onSuccess = std::move(success);
    onFail = std::move(fail);
    ShowLoader::remove();
    sdk->login(landscape);
}
void PhoneDevice::loggedIn(Ref<PlumoExtensionEvent> answer) {
    uid = answer->id;
    access_token = answer->access_token;
    auto success = std::exchange(onSuccess, {});
    auto fail = std::exchange(onFail, {});
    (answer->loginFlag ? success : fail)();
}

void PhoneDevice::pay(const std::string& productId, const std::string& productName, int productPrice,
                      const std::string& orderId) {
    constexpr std::int64_t fenAYuan = 100;
    auto askStore = [&] {
        dataEye().onCharge(orderId, productPrice);
        sdk->pay({.accessToken = access_token,
                  .userId = uid,
                  .appUserId = constants().username,
                  .orderId = orderId,
                  .productName = productName,
                  .productId = productId,
                  .notifyUrl = settings().text("webHost") + "/charge.php?mod=callback&act=" + config().device,
                  .amount = std::to_string(productPrice * fenAYuan)});
    };
    payments().order(orderId, askStore);
}
void PhoneDevice::paymentAnswered(Ref<PlumoExtensionEvent> answer) {
    if (!answer->paying) payments().storeAnswered(answer->orderId);
}
