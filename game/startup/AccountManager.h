#pragma once
#include "engine/device/Native.h"

// The door to the edition's store, for everyone: accounts and payments. Also leads out of the game.
class AccountManager : public Object {
public:
    void init();                                        // once, when texts and tables are loaded
    void login(Callback<> onSuccess, Callback<> onFail);        // exactly one is called, between frames; a newer login replaces them
    void loginOut();
    std::string accountId() const { return uid; }       // of the last sign-in; empty when it failed
    static void sendDiamondShop(const std::string& verifyReceipt);      // asks the game server to credit a purchase
    void showBar() {}                                   // the store's floating buttons
    void hideBar() {}
    void exit() {}

    // The system's alert with the usual title; an empty second label gives one button.
    static void showAlert(const std::string& message, Callback<> onAlertOk = {}, std::string okLabel = "", Callback<> onAlertClosed = {}, std::string cancelLabel = "");
    static void exitApp();                              // phones of one kind only: elsewhere no program ends itself

private:
    void answered(const std::string& code, const std::string& level);
    void loginCallBack(bool isSuccess);
    Ref<Extension> store;
    Callback<> onSuccess, onFail;
    std::string uid;
};
inline AccountManager& accountManager() { return instance<AccountManager>(); }
