#pragma once
#include "game/features/store/VekraProxy.h"

// The store that the edition is sold in: signs players in and takes their money.
class PhoneDevice : public Object {
public:
    explicit PhoneDevice(Ref<Extension> store) : sdk(::create<VekraProxy>(store)) {}
    void init();
    void login(Callback<> onSuccess, Callback<> onFail);  // one of them is called; a newer login replaces them
    void loginOut() { sdk->exit(); }
    const std::string& accountId() const { return uid; }  // of the last sign-in; empty when it failed
    void pay(const std::string& productId, const std::string& productName, int productPrice, const std::string& orderId);

private:
    void loggedIn(Ref<PlumoExtensionEvent> answer);
    void paymentAnswered(Ref<PlumoExtensionEvent> answer);
    Ref<VekraProxy> sdk;
    Callback<> onSuccess, onFail;
    std::string uid, access_token;
};
