/*
 * Buys diamonds through the shop dialog and checks that the server credits each account with the
 * sum it paid, whatever goes wrong in between. The client's calls reach Store, which notes an
 * order in `orders`; the test later answers it by its index, and that answer carries a receipt
 * which the client passes on to the game server. `bought` holds what was paid, `credited` what the
 * server has booked since the case began. The cases run in one test and share the client, its
 * stored data and the server, so each starts by choosing who plays or by a restart.
 */
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "game/features/store/VekraProxy.h"
#include "game/framework/Constants.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/System.h"
#include "game/tables/Val.h"
#include "tests/tours/RewardSteps.h"

// Two accounts on one device buy from a store that answers when the test tells it to. The store knows who has paid for what.
class PaymentsTour : public RewardSteps {
protected:
    static constexpr const char *ann = "advanced", *ben = "dev1";
    // The value is the pack number that the PAYMENT call carries and that a receipt starts with.
    enum Pack { diamonds60 = 1, diamonds300, diamonds680 };
    struct Order {
        std::string account;
        Pack pack;
    };

    class Store : public Extension {
    public:
        Value call(std::string_view function, const Value::List& arguments) override {
            if (function == "INIT") answer(PlumoExtensionEvent::INIT_RECEIVED, "InitSuccess&1");
            if (function == "LOGIN")
                answer(PlumoExtensionEvent::AUTHORATION_RECEIVED, "LoginSuccess&token&" + settings().text("account") + "&Name");
            // A purchase is noted and left open until the test answers it through says(). Argument
            // 4 names the account and argument 7 the pack; an exception from takeOrder goes
            // through to the caller.
            if (function == "PAYMENT") tour->takeOrder(arguments.at(4).text(), Pack(std::stoi(arguments.at(7).text())));
            return {};
        }
    };

    void SetUp() override {
        RewardSteps::SetUp();
        tour = this;
        // The factory captures nothing and finds the test through the static `tour`. It sets
        // `store` each time it runs, so after a restart says() speaks to the one made last. What
        // provide() returns is kept for TearDown to put back.
        usualStore =
            Extension::provide(storeId, [](std::string_view) -> Ref<Extension> { return tour->store = create<Store>(); });
    }
    void TearDown() override {
        store = nullptr;
        Extension::provide(storeId, usualStore);
        RewardSteps::TearDown();
    }
    void takeOrder(const std::string& account, Pack pack) {
        // Thrown before the order is noted, so `orders` keeps its size and isRefused() works for a
        // broken store too.
        if (storeIsBroken) throw std::runtime_error("the store cannot be reached");
        orders.push_back({account, pack});
    }

    // What players do.
    void play(const char* who) {
        if (scenes().isScene(Screen::city)) {
            services().logout();
            ASSERT_TRUE(waitForScene(Screen::login));
        }
        // This compares pointers, not letters: pass `ann` or `ben` themselves, since an equal text
        // from elsewhere could count as ben.
        signIn(who == ann);
        wait(0.5);
    }
    void tapPack(Pack pack) {
        dialogs().closeAllDialog();
        openByTap("icon,view_title,btn_diamond", Screen::vip);
        // Packs count from 1 and boxes from 0: diamonds680 is 3 and lies in box2.
        tap(fmt::format("chargeView,box{}", pack - 1));
    }
    // Returns the index of the new order, by which isPaid() and repeats() find it later.
    size_t buys(Pack pack) {
        const size_t before = orders.size();
        tapPack(pack);
        EXPECT_EQ(orders.size(), before + 1) << "the store was not asked";
        return orders.size() - 1;
    }
    void isRefused(Pack pack) {
        const size_t before = orders.size();
        tapPack(pack);
        EXPECT_EQ(orders.size(), before) << "the store was asked";
        EXPECT_EQ(shownTip(), "购买失败，请稍后再试");
    }
    void reconnects() {
        ASSERT_TRUE(waitFor([] { return isOffered(Val::getlange("connect_again")); }));
        tap("okButton");
        wait(1);
    }
    static bool isOffered(const std::string& text) {
        return dialogs().isShow(Screen::message) && dialogs().getDlg<MsgDialog>()->text() == text;
    }

    // What the system does to the client.
    void killAndRestart(double minutesLater = 0) {
        const auto ended = unixSeconds();
        kill();
        start();  // which begins with a new clock
        // Bridges the gap between the old clock and the new one. If the client ended at second
        // 1600 and the new clock shows 1000, then 9 minutes later means 9 + 600 / 60 = 19 minutes
        // forward. A negative argument lands before the end of the last run.
        pass(minutesLater + double(ended - unixSeconds()) / 60);
        toLogin();
    }
    static void pass(double minutes) { dynamic_cast<SteppedClock&>(systemClock()).advance(minutes * 60); }

    // What the store says.
    void says(const std::string& words) {
        store->onStatus.raise(PlumoExtensionEvent::TRANSACTIONS_RECEIVED, words);
        wait(0.3);
    }
    // The receipt is made of pack and index: order 4 for diamonds680 gives "PaySuccess&3-4".
    // Repeating it books nothing in `bought`, so a second credit for one receipt shows up as a
    // difference.
    void repeats(size_t order) { says(fmt::format("PaySuccess&{}-{}", int(orders[order].pack), order)); }
    void isPaid(size_t order) {
        bought[orders[order].account] += diamondsIn(orders[order].pack);
        repeats(order);
    }
    // A payment that this client never ordered.
    void isPaidUnasked(const std::string& account, Pack pack) {
        orders.push_back({account, pack});
        isPaid(orders.size() - 1);
    }
    // Packs start at 1, so the 0 in front only fills the unused place; at() throws for a number
    // beyond the last pack.
    static int diamondsIn(Pack pack) { return std::array{0, 60, 300, 680}.at(pack); }

    // What the game server answers to the receipts for a pack.
    void answerFor(Pack pack, const std::function<void(sandbox::Exchange&)>& answer) {
        server->answerWith(CDiamondshop::CMD, [pack, answer](sandbox::Exchange& now) {
            // atoi stops at the dash, so "3-4" counts as pack 3. Receipts for other packs get the
            // usual answer.
            if (atoi(now.in.at("receipt").get<std::string>().c_str()) == pack)
                answer(now);
            else
                now.usual();
        });
    }
    void answerAll() { server->answerWith(CDiamondshop::CMD, {}); }
    int charged(const char* who) { return server->player(who) ? server->player(who)->charged : 0; }
    int credited(const char* who) { return charged(who) - chargedBefore[who]; }

    static constexpr const char* storeId = "com.vekra.plumo.ane.platform.VekraAne";
    static inline PaymentsTour* tour = nullptr;
    Extension::Factory usualStore = nullptr;
    Ref<Store> store;
    bool storeIsBroken = false;
    // Not cleared between the cases: the index is part of the receipt, and counting from 0 again
    // could repeat a receipt that the server has already seen.
    std::vector<Order> orders;
    std::map<std::string, int> bought, chargedBefore;
};

TEST_F(PaymentsTour, creditsEveryAccountWithWhatItPaidFor) {
    auto busy = [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1004}}); };
    auto silent = [](sandbox::Exchange&) {};
    auto refused = [](sandbox::Exchange& now) { now.code(2); };

    const struct {
        const char* name;
        std::function<void()> happens;
    } cases[] = {
        {"the server is busy with the first receipt",
         [&] {
             play(ann);
             answerFor(diamonds680, busy);
             isPaid(buys(diamonds680));
             isPaid(buys(diamonds60));
         }},
        {"one receipt is never answered and does not hold up the others",
         [&] {
             play(ann);
             answerFor(diamonds680, silent);
             isPaid(buys(diamonds680));
             isPaid(buys(diamonds60));
             // The silence ends in the offer to reconnect. The 60 must have arrived without the
             // 680, which are looked for at the end of the loop.
             reconnects();
             EXPECT_EQ(credited(ann), 60);
         }},
        {"one receipt is refused",
         [&] {
             play(ann);
             answerFor(diamonds680, refused);
             isPaid(buys(diamonds680));
             isPaid(buys(diamonds60));
             EXPECT_EQ(credited(ann), 60);
         }},
        {"the store answers while the connection is lost",
         [&] {
             play(ann);
             const size_t first = buys(diamonds680);
             // The line is cut between order and payment, so the receipt has to wait for the new
             // connection. The 680 must then be there without another login.
             server->cut();
             isPaid(first);
             reconnects();
             EXPECT_EQ(credited(ann), 680);
         }},
        {"the client ends with two receipts on their way",
         [&] {
             play(ann);
             server->silent = true;
             isPaid(buys(diamonds680));
             isPaid(buys(diamonds60));
             server->silent = false;
             killAndRestart();
         }},
        {"another account wants to buy before the store has answered",
         [&] {
             play(ann);
             const size_t first = buys(diamonds60);
             // Word that the payment is under way settles nothing: ben stays refused, even after a
             // restart, until ann's order is paid.
             says("Pay&underWay");
             play(ben);
             isRefused(diamonds680);
             killAndRestart();
             play(ben);
             isRefused(diamonds680);
             isPaid(first);
             isPaid(buys(diamonds680));
         }},
        {"another client on the same profile has ordered meanwhile",
         [&] {
             play(ben);
             // A second manager writes to the stored data while the client runs. Ben has ordered
             // nothing and is refused all the same, so the client has to heed what is stored at
             // the moment of buying.
             auto other = create<LocalShareManager>();
             other->save("pay_devicea_zarnet payer", "ann's hash", false);
             other->save("pay_devicea_zarnet open", Value::List{unixSeconds()}, false);
             isRefused(diamonds680);
             pass(10);
             isPaid(buys(diamonds680));
         }},
        {"the store answers at the next start",
         [&] {
             play(ann);
             const size_t first = buys(diamonds60);
             killAndRestart();
             isPaid(first);
             play(ben);
             isPaid(buys(diamonds680));
         }},
        {"an order that is never answered keeps the others from buying for ten minutes",
         [&] {
             play(ann);
             buys(diamonds60);
             // Nine minutes after the order ben is still refused; one more makes ten, and he may
             // buy.
             killAndRestart(9);
             play(ben);
             isRefused(diamonds680);
             pass(1);
             isPaid(buys(diamonds680));
         }},
        {"the device's clock is set back",
         [&] {
             play(ann);
             pass(60);
             buys(diamonds60);
             // The clock now stands 30 minutes before the order. Ten minutes later it is still 20
             // short of it, yet ben may buy: an order from the future must not block him for 40
             // minutes.
             killAndRestart(-30);
             play(ben);
             isRefused(diamonds680);
             pass(10);
             isPaid(buys(diamonds680));
         }},
        {"an answer is late, and nobody else has ordered",
         [&] {
             play(ann);
             const size_t first = buys(diamonds60);
             pass(11);
             const size_t second = buys(diamonds680);
             play(ben);
             // The orders are about 22 and 11 minutes old when they are paid. Ben has signed in
             // but ordered nothing, so both still belong to ann.
             pass(11);
             isPaid(first);
             isPaid(second);
         }},
        {"two orders of one account are answered out of turn, and one of them twice",
         [&] {
             play(ann);
             const size_t first = buys(diamonds60);
             const size_t second = buys(diamonds680);
             isPaid(second);
             // The repeated answer must not pass for the answer to the first order. That one is
             // still open, so ben stays refused until it is paid.
             repeats(second);
             play(ben);
             isRefused(diamonds300);
             isPaid(first);
             repeats(first);
             isPaid(buys(diamonds300));
         }},
        {"a payment is repeated while another account plays and the first still waits for its diamonds",
         [&] {
             play(ann);
             answerFor(diamonds680, silent);
             const size_t first = buys(diamonds680);
             isPaid(first);
             answerAll();
             play(ben);
             // Ben must get nothing from ann's receipt, and she gets her 680 once, not twice.
             repeats(first);
         }},
        {"a payment fails",
         [&] {
             play(ann);
             buys(diamonds60);
             // A cancelled payment closes the order, so ben can buy at once without the ten
             // minutes.
             says("PayCancel&1");
             play(ben);
             isPaid(buys(diamonds680));
         }},
        {"the store takes no order, but answers the earlier one of another account",
         [&] {
             play(ann);
             const size_t first = buys(diamonds60);
             pass(11);
             play(ben);
             // After 11 minutes ben may order, but the store throws. His failed try must not make
             // him the payer, or ann's 60 would go to him.
             storeIsBroken = true;
             isRefused(diamonds680);
             storeIsBroken = false;
             isPaid(first);
             isPaid(buys(diamonds680));
         }},
        {"the disk is full, so an order could not be remembered",
         [&] {
             play(ann);
             // A directory that is not empty occupies the name of the new item file, so saving
             // fails as it would on a full disk. The client must then refuse before it asks the
             // store.
             const std::string obstacle = secretFolder().path() + "/" + md5("tepvux_data") + ".item.new";
             std::filesystem::create_directories(obstacle + "/full");
             isRefused(diamonds60);
             std::filesystem::remove_all(obstacle);
             isPaid(buys(diamonds60));
         }},
        {"the store tells of a payment that this client has not ordered",
         [&] {
             play(ann);
             isPaidUnasked(ann, diamonds680);
         }},
        {"the same before anybody has signed in",
         [&] {
             killAndRestart();
             // The receipt has to outlast a restart with nobody signed in. Ben signs in first and
             // it becomes his; as its answer is withheld, it is still open when ann signs in, and
             // she must not take it.
             isPaidUnasked(ben, diamonds680);
             killAndRestart();
             answerFor(diamonds680, silent);
             play(ben);
             answerAll();
             play(ann);
         }},
        {"an earlier version has left an open order, and a receipt of nobody",
         [&] {
             play(ann);
             // The open order is a record with tag and payer here, not a bare time. The receipt
             // "3-lost" names no account and falls to ben, who signs in first; its 680 are booked
             // by hand because isPaid() is not used. The stored payer is ann, who is playing now,
             // so the later 60 are hers.
             auto order = create<Plain>();
             order->set("tag", "1-1-j1001-1700000000");
             order->set("payer", constants().userPwdMd5);
             localData().save("pay_devicea_zarnet open", Value::List{order}, false);
             localData().save("pay_devicea_zarnet payer", constants().userPwdMd5, false);
             localData().save("charge_data", "3-lost", false);
             bought[ben] += 680;
             killAndRestart();
             play(ben);
             isPaidUnasked(ann, diamonds60);
         }},
    };

    start();
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        // The server's sums grow from case to case, so each case measures from here.
        for (auto* who : {ann, ben})
            chargedBefore[who] = charged(who);
        bought.clear();
        one.happens();

        // What is still missing comes at the next login.
        answerAll();
        for (auto* who : {ann, ben}) {
            // Signs in again only where the sum is off. The check below asks for equality, so too
            // much fails just as too little does.
            if (credited(who) != bought[who]) play(who);
            EXPECT_EQ(credited(who), bought[who]) << who;
        }
    }
}
