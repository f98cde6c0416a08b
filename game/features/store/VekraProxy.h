#pragma once
#include "engine/core/Fields.h"
#include "game/features/store/ToolBase.h"

// What the store says, by the event's name. Of each kind only its own fields are set.
struct PlumoExtensionEvent : Record {
    static constexpr const char *INIT_RECEIVED = "com.vekra.plumix.ane.func.Init",
                                *AUTHORATION_RECEIVED = "com.vekra.plumix.ane.func.Login",
                                *TRANSACTIONS_RECEIVED = "com.vekra.plumix.ane.func.Pay",
                                *QUERY__RECEIVED = "com.vekra.plumix.ane.func.AntiAddictionQuery",
                                *REALNAME_RECEIVED = "com.vekra.plumix.ane.func.RealNameRegister",
                                *GETTOKEN_RECEIVED = "com.vekra.plumix.ane.func.GetTokenInfo";
    bool initFlag = false, loginFlag = false, payFlag = false, registerFlag = false, queryFlag = false, getFlag = false;
    bool paying = false;  // the payment is under way: not yet a success
    std::string queryId, orderId, id, access_token, name, expires_at, expres_in;
    FIELDS(initFlag, loginFlag, payFlag, paying, registerFlag, queryFlag, getFlag, queryId, orderId, id, secret(access_token),
           name, expires_at, expres_in)
};

// A payment as the store takes it.
struct StoreOrder {
    std::string accessToken, userId, appUserId, orderId, productName, productId, notifyUrl, amount;  // the amount in hundredths
};

// The store's own software on the phone: accounts, payments, and the player's real name where the law asks for it.
class VekraProxy : public ToolBase {
public:
    using ToolBase::ToolBase;
    void init(bool isLandscape) { extension->call("INIT", {isLandscape}); }
    void login(bool isLandscape) { extension->call("LOGIN", {isLandscape}); }
    void switchAccount() { extension->call("SWITCHACCOUNT"); }
    void pay(const StoreOrder& order);
    void query(const std::string& userId, const std::string& accessToken) { extension->call("QUERY", {userId, accessToken}); }
    void registerName(const std::string& userId) { extension->call("REGISTER", {userId}); }
    void exit() { extension->call("EXIT"); }
    void BBs() { extension->call("BBS"); }
    void getTokenInfo(const std::string& accessToken) { extension->call("GET", {accessToken}); }
    void check() { extension->call("CHECK"); }

protected:
    void answered(const std::string& code, const Words& words) override;
};
