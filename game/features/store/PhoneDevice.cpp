#include "game/features/store/PhoneDevice.h"
#include "engine/core/Settings.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/Receipts.h"
#include "game/widgets/RollTips.h"

static std::string lastOrder() { return "pay_device" + config().device; }
static std::string lastPayer() { return lastOrder() + " payer"; }

void PhoneDevice::init() {
    sdk->listen(PlumoExtensionEvent::INIT_RECEIVED, {this, [] { ShowLoader::remove(); }});
    sdk->listen(PlumoExtensionEvent::AUTHORATION_RECEIVED, {this, &PhoneDevice::loggedIn});
    sdk->listen(PlumoExtensionEvent::TRANSACTIONS_RECEIVED, {this, &PhoneDevice::paid});
    sdk->init(true);
}
void PhoneDevice::login(Callback<> success, Callback<> fail) {
    onSuccess = std::move(success);
    onFail = std::move(fail);
    ShowLoader::remove();
    sdk->login(true);
}
void PhoneDevice::loggedIn(Ref<PlumoExtensionEvent> answer) {
    uid = answer->id;
    access_token = answer->access_token;
    auto success = std::exchange(onSuccess, {}), fail = std::exchange(onFail, {});
    (answer->loginFlag ? success : fail)();
}

void PhoneDevice::pay(const std::string& productId, const std::string& productName, int productPrice,
                      const std::string& orderId) {
    localData().save(lastOrder(), orderId, false);
    dataEye().onCharge(orderId, productPrice);
    payer = constants().userPwdMd5;
    localData().save(lastPayer(), payer, false);
    sdk->pay({access_token, uid, constants().username, orderId, productName, productId,
              settings().text("webHost") + "/charge.php?mod=callback&act=" + config().device,
              std::to_string(std::int64_t(productPrice) * 100)});
}
void PhoneDevice::paid(Ref<PlumoExtensionEvent> answer) {
    if (!answer->payFlag) return;
    dataEye().onChargeSuccess(localData().getText(lastOrder(), false));
    // A phone may end the game while the store is in front: then the store answers at the next start.
    receipts().add(answer->orderId, payer.empty() ? localData().getText(lastPayer(), false) : payer);
}
