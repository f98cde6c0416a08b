#pragma once
#include <cstdint>
#include <deque>
#include <string>

// The payments that the store has not answered yet. Its answers name neither the payer nor the game's order, and the payer may
// have left by then, so each answer is taken for that of the oldest order.
class OpenOrders {
public:
    struct Order {
        std::string tag;
        std::string payer;  // the hash of his account
        std::int64_t placedAt = 0;
    };
    void add(const std::string& tag, const std::string& payer);
    Order takeOldest();  // the last one again when none is open: a store may report a payment twice

private:
    void save() const;
    void load();

    std::deque<Order> orders;
};
