#pragma once
#include <functional>
#include <map>
#include "game/protocol/System.h"

// Real money, from the order to the diamonds: an account orders, the store answers with a receipt, and the game server credits
// that. Each step is stored at once, so it goes on after a lost connection, a logout or the end of the program.
//
// The store's answers name no account. So only one account at a time may wait for them, and an answer that nobody waits for
// belongs to the account that is signed in, or else to the next that signs in.
class Payments : public Object {
public:
    void order(const std::string& tag, const std::function<void()>& askStore);  // throws while another account waits
    void storeAnswered(const std::string& receipt);                             // an empty one: nothing was paid
    void signedIn();                // takes over what was paid while nobody was signed in
    void sendReceipts();            // of the account that is signed in: each once on a connection, one after the other
    void serverAnswered(int code);  // to the receipt that was sent last

protected:
    void construct() override;

private:
    static bool sendDiamondShop(const std::string& receipt);
    bool awaitsReply() const;

    std::string unanswered;             // the receipt that was sent last; the reply names none, so the next must wait for it
    std::map<std::string, int> sentOn;  // the number of the connection on which each receipt went out last
};
inline Payments& payments() { return instance<Payments>(); }
