#pragma once
#include "game/features/store/PhoneDevice.h"

// The door to the edition's store, for everyone: accounts and payments. Without a store nobody is signed in by it, and nothing
// can be bought. Also leads out of the game.
class AccountManager : public Object {
public:
    void init();                                          // once, when texts and tables are loaded
    void login(Callback<> onSuccess, Callback<> onFail);  // exactly one is called, between frames; a newer login replaces them
    bool hasStore() const { return bool(device); }
    void loginOut() {
        if (device) device->loginOut();
    }
    std::string accountId() const { return device ? device->accountId() : ""; }
    void pay(const std::string& productId, const std::string& productName, int productPrice, int productCount, int diamond);
    static std::string createTag(const std::string& productId);  // the game's own number of an order
    void showBar() {}                                            // this store has no floating buttons
    void hideBar() {}
    void exitPay() {}  // nor a payment page that would have to be left
    void exit() {}

    // Shows a web page in the player's browser. Where none opens it, he reads the address and can copy it.
    static void visit(const std::string& address);
    static void tellAddress(const std::string& address);

    // The system's alert with the usual title; an empty second label gives one button.
    static void showAlert(const std::string& message, Callback<> onAlertOk = {}, std::string okLabel = "",
                          Callback<> onAlertClosed = {}, std::string cancelLabel = "");
    static void askOrExit(const std::string& question, std::string yesLabel, Callback<> yes);  // the other button ends the game
    static void tellAndExit(const std::string& message);                                       // its one button does
    static void exitApp();  // on Android and the desktop; other phones let no program end itself

private:
    void gotoWeb(Event& event);

    Ref<PhoneDevice> device;
    std::int64_t lastOrderSeconds = 0;
};
inline AccountManager& accountManager() { return instance<AccountManager>(); }
