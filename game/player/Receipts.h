#pragma once
#include <deque>
#include "game/protocol/System.h"

// What the store was paid for. Each receipt is kept, also over restarts, until the game server has confirmed it.
class Receipts : public Object {
public:
    void add(const std::string& receipt, const std::string& account);  // of the account with this hash; sent when it is signed in
    void sendAll();                                                    // after each login
    void answered(int code);                                           // of an SDiamondshop; what is credited is not sent again

protected:
    void construct() override;

private:
    static void setKept(const std::string& receipt, const std::string& account, bool kept);
    static std::vector<std::string> kept(const std::string& account);
    void sendDiamondShop(const std::string& receipt);
    std::deque<std::string> asked;  // the server replies in order
};
inline Receipts& receipts() { return instance<Receipts>(); }
