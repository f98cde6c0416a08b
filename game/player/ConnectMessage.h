#pragma once
#include "game/player/Message.h"
#include "game/protocol/Account.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/System.h"

// Registers and logs in, also again after a lost connection, and passes on what the server has to say about it.
class ConnectMessage : public Message {
public:
    bool isAutoLogin = false;    // a new connection logs in by itself: from the loaded game to the logout
    bool isDeviceLogin = false;  // the account was signed in outside the game, so it has no password of the player's

    static void connect(Callback<> socketConnected = {});  // to the chosen server, wherever it is now
    static void sendRegisterHandler(const std::string& account, const std::string& password);
    static void login();
    static std::string fullName(const std::string& account);  // as the server knows it
    static void sendCreateRole();                             // asks for the first hero
    static void ping();                                       // is the server still there?
    void messageRead();                                       // the box has told of something else than the connection
    void clear() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void activated();
    void openLine(Callback<> socketConnected);
    void connectedAgain();
    void sendLogin(int type, int sid, const std::string& account, const std::string& password);
    std::string passwordOf(const std::string& account, const std::string& password) const;
    void saveCredentials() const;
    void loginNotification(Ref<SZUMQLogin> reply);
    void loginRefused();
    void messageCodeNocification(Ref<SMsgCode> message);
    void createCodeNocification(Ref<SGivehero> reply);
    void pingAnswered();
    void offerToConnect();
    void checkPing();
    void stopPinging();
    bool isPingOk = true;
    bool pingsAgain = false;         // once the ping that is under way is answered
    std::int64_t messageReadAt = 0;  // the moment, while a ping asks which replies still come
};
