#include "game/features/store/OpenOrders.h"
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "game/framework/Config.h"
#include "game/framework/LocalShareManager.h"

static std::string lastOrderKey() { return "pay_device" + config().device; }
static std::string lastPayerKey() { return lastOrderKey() + " payer"; }
static std::string openOrdersKey() { return lastOrderKey() + " open"; }

void OpenOrders::add(const std::string& tag, const std::string& payer) {
    // An order that the store never answers would otherwise take the receipt of the next one, and so on for good.
    // Those of an earlier run end here too, whatever their age: the store has answered them at the start, or never will.
    constexpr int secondsOfPatience = 10 * 60;
    std::int64_t now = unixSeconds();
    std::erase_if(orders, [now](const Order& order) { return now - order.placedAt > secondsOfPatience; });

    orders.push_back({tag, payer, now});
    localData().save(lastOrderKey(), tag, false);
    localData().save(lastPayerKey(), payer, false);
    save();
}

OpenOrders::Order OpenOrders::takeOldest() {
    if (orders.empty()) load();
    if (orders.empty()) return {localData().getText(lastOrderKey(), false), localData().getText(lastPayerKey(), false)};
    Order oldest = orders.front();
    orders.pop_front();
    save();
    return oldest;
}

// A phone may end the game while the store is in front. Then the store answers at the next start.
void OpenOrders::save() const {
    Value::List stored;
    for (auto& order : orders) {
        auto entry = create<Plain>();
        entry->set("tag", order.tag);
        entry->set("payer", order.payer);
        stored.push_back(entry);
    }
    localData().save(openOrdersKey(), stored, false);
}

void OpenOrders::load() {
    auto stored = localData().get(openOrdersKey(), false);
    if (!stored.is<Value::List>()) return;
    for (auto& item : stored.list()) {
        auto entry = item.as<Ref<Plain>>();
        orders.push_back({toText(entry->get("tag")), toText(entry->get("payer"))});
    }
}
