/*
 * Answers requests by their number and pays what they earn into the asking player's belongings. A
 * claim looks up its state, refuses with a code if no prize waits, gives what the table row says
 * and then moves the state on, so that the same prize is not paid twice. Cards share two helpers
 * for this: reach makes a prize wait, and takeCard pays it and goes to the next step. The wheel's
 * winners are kept on the server for everybody, while states and counts belong to the Player.
 */
#include "sandbox/server/Exchange.h"

#include <algorithm>

// What is given away or bought with real money: signing in, tasks, achievements, lucky star, activities, VIP.
namespace sandbox {
namespace {

// The value of taken has to stay 0, because takeSingle and takeShare treat any other as a failure.
enum Claim { taken = 0, nothingThere = 1, alreadyTaken = 2, bagFull = 3 };

void showSignIn(Exchange& now) {
    Json days = Json::array();
    int today = 1;
    for (int day = 1; day <= 7; ++day) {
        int state = now.player().signedDays[static_cast<size_t>(day - 1)];
        days.push_back({{"day", day}, {"state", state}});
        // Ends as the last day whose state is not 0: with days 1 and 2 taken and 3 waiting it is
        // 3, and with none it stays 1.
        today = state ? day : today;
    }
    now.reply({{"type", 1}, {"days1", today}, {"days", days}});
}

void signIn(Exchange& now) {
    enum { done, received, notYet };
    Player& player = now.player();
    int day = now.number("day");
    // The range is tested before the index is used. A day in state 2 answers received; a day out
    // of range or still at 0 answers notYet.
    if (day < 1 || day > 7 || player.signedDays[static_cast<size_t>(day - 1)] != 1)
        return now.code(day >= 1 && day <= 7 && player.signedDays[static_cast<size_t>(day - 1)] == 2 ? received : notYet);
    Row row = findRow("sign", {{"type", 1}, {"id", day}});
    player.give(coins, row.number("coin", 1000));
    player.give(diamonds, row.number("diamond"));
    for (const auto& hero : row.groups("hero"))
        player.give(aHero, hero[0], hero[1]);
    for (const auto& goods : row.groups("tid_num"))
        player.give(goods[0], goods[1]);
    player.signedDays[static_cast<size_t>(day - 1)] = 2;
    now.reply({{"code", done}, {"state", player.signInWaits()}});
}

void takeStageGift(Exchange& now) {
    Player& player = now.player();
    int step = player.base["tollgateprize"];
    Row gift = findRow("tollgate_prize", {{"id1", step}});
    // The player's tollgateid is the first stage not passed, so it must lie above id2: a gift with
    // id2 10 needs 11. No row for the step means that the gifts are used up.
    if (!gift || player.base["tollgateid"] <= gift.number("id2"))
        return now.reply({{"code", !gift ? alreadyTaken : nothingThere}, {"id", step}});
    for (const auto& prize : gift.groups("prize"))
        player.give(prize[0], prize[1]);
    player.base["tollgateprize"] = step + 1;
    now.reply({{"code", taken}, {"id", step + 1}});
}

void showLuckyStar(Exchange& now) {
    now.reply({{"id", 1}, {"luck", now.player().have(luckyStars)}, {"values", now.player().pot}});
}

void spin(Exchange& now) {
    enum { done, noStar };
    constexpr int thePot = 3;
    Player& player = now.player();
    // The star is paid before the draw, so without one neither the pot nor the counts change.
    if (!player.take(luckyStars, 1)) return now.code(noStar);
    int place = 1 + now.server.random(14);
    Row prize = findRow("luck", {{"id", 1}, {"pos", place}});
    int kind = prize.number("type", coins), count = prize.number("num", 100);
    // The num column is read in two ways, since a hero prize holds a group of type and quality
    // there instead of a plain count.
    auto hero = prize.groups("num");
    if (kind == thePot)
        player.give(diamonds, count = std::exchange(player.pot, 100));
    else if (!hero.empty())
        player.give(aHero, hero[0][0], hero[0].back());
    else
        player.give(kind, count);
    // Grows after the payout: 880 becomes 885 on an ordinary spin, while winning the pot sets it
    // to 100 and leaves 105. In that case count holds the diamonds paid, which the list of winners
    // then shows.
    player.pot += 5;
    ++player.today["spins"];
    now.server.winners.push_front({{"name", player.name()}, {"reward_id", kind}, {"reward_num", count}});
    now.reply({{"code", done}, {"diamond", player.pot}, {"pos", place}});
}

void listWinners(Exchange& now) { now.reply({{"recent", Json(now.server.winners)}}); }

void rankSpinners(Exchange& now) {
    Json rows = Json::array();
    for (auto& [account, player] : now.server.players())
        if (int spins = player->today["spins"])
            rows.push_back({{"name", player->name()}, {"values", spins}, {"sum", spins * 10}});
    std::sort(rows.begin(), rows.end(), [](const Json& a, const Json& b) { return a["values"] > b["values"]; });
    now.reply({{"recent", rows}});
}

// The first achievement of every chain, until it is claimed and the next one takes its place.
void listAttains(Exchange& now) {
    Player& player = now.player();
    // Filled only while the list is empty. In a chain 1, 2, 3 the next column names 2 and 3, so 1
    // alone is missing from later and begins the chain.
    if (player.attains.empty()) {
        std::set<int> later;
        for (const Row& row : allRows("attain"))
            later.insert(row.number("next"));
        for (const Row& row : allRows("attain"))
            if (!later.contains(row.number("id"))) player.attains.push_back(player.attain(row));
    }
    now.reply({{"ids", player.attains}});
}

void takeAttain(Exchange& now) {
    Player& player = now.player();
    int id = now.number("id");
    Json* entry = Player::find(player.attains, id);
    if (!entry || (*entry)["type"] != 1) return now.reply({{"code", nothingThere}, {"id", id}});
    Row row = findRow("attain", {{"id", id}});
    auto hero = row.groups("values");
    int kind = row.number("goodsType"), count = hero.empty() ? row.number("values") : hero[0][0];
    player.give(kind, count, hero.empty() ? 1 : hero[0].back());
    // At the end of a chain an entry of zeros stays in the list. If entries were removed instead,
    // the list could become empty, and listAttains would start the chains again.
    Row next = findRow("attain", {{"id", row.number("next")}});
    *entry = !next ? Json{{"id", 0}, {"num", 0}, {"type", 0}} : player.attain(next);
    now.reply({{"code", taken}, {"id", (*entry)["id"]}, {"type", (*entry)["type"]}});
}

void listTasks(Exchange& now) {
    now.player().openTasks();
    now.reply({{"ids", now.player().tasks}});
}

void takeTask(Exchange& now) {
    enum { done, notComplete };
    Player& player = now.player();
    int id = now.number("id");
    Json* task = Player::find(player.tasks, id);
    if (!task || (*task)["state"] != 1) return now.code(notComplete);
    for (const auto& goods : findRow("task", {{"TaskId", id}}).groups("TaskAward"))
        player.give(goods[0], goods[1]);
    // Removing the entry invalidates task, which must not be used from here on. The answer goes
    // out first, then one push for each task that was opened.
    Player::remove(player.tasks, id);
    player.finishedTasks.insert(id);
    now.code(done);
    for (int opened : player.openTasks())
        now.push("SOpenTask", {{"id", opened}});
}

// Going to the page is what this task asks for.
void visitPage(Exchange& now) {
    for (const Row& row : allRows("task"))
        if (Json* task = row.number("OperTaskType") == 27 ? Player::find(now.player().tasks, row.number("TaskId")) : nullptr)
            (*task)["state"] = 1;
    now.code(0);
}

void listActivities(Exchange& now) {
    Json ids = Json::array();
    for (const Row& row : allRows("activityList"))
        ids.push_back({{"id", row.number("id")}});
    now.reply({{"ids", ids}});
}

void listCards(Exchange& now) {
    Json cards = Json::array();
    for (const Row& row : allRows("activityNum")) {
        int id = row.number("id");
        const Card& card = now.player().cards[id];
        cards.push_back({{"id", id}, {"num", card.step}, {"state", card.state}});
    }
    now.reply({{"code", now.player().id},
               {"loadUrl", "http://127.0.0.1/game"},
               {"ratingUrl", "http://127.0.0.1/rate"},
               {"ids", cards}});
}

// The activity card of a class; cards that have requests of their own are found so.
int cardOf(const std::string& showClass) {
    // Only the end of the class name is compared, and the first row that fits wins. 0 means that
    // there is none.
    for (const Row& row : allRows("activityNum"))
        if (row.text("showClass").ends_with(showClass)) return row.number("id");
    return 0;
}

// Gives a card's prize and moves it on to its next step, if it has one.
Claim takeCard(Exchange& now, int id) {
    Card& card = now.player().cards[id];
    if (card.state != 1) return card.state == 2 ? alreadyTaken : nothingThere;
    for (const auto& prize : findRow("fest_prize", {{"id", id}, {"id2", card.step}}).groups("Receive"))
        now.player().give(prize[0], prize[1]);
    // With rows for steps 1 and 2, claiming step 1 leaves the card at step 2 and state 0, still to
    // be earned. Claiming step 2 keeps it at step 2 with state 2, where a further claim gets
    // alreadyTaken.
    bool more = static_cast<bool>(findRow("fest_prize", {{"id", id}, {"id2", card.step + 1}}));
    card = {more ? card.step + 1 : card.step, more ? 0 : 2};
    return taken;
}

void takeStep(Exchange& now, const char* showClass) {
    int id = cardOf(showClass), code = takeCard(now, id);
    now.reply({{"code", code}, {"num", now.player().cards[id].step}, {"state", now.player().cards[id].state}});
}

void takeSingle(Exchange& now, const char* showClass) { now.code(takeCard(now, cardOf(showClass)) ? 1 : 0); }

// Something that a card asked for was done.
int reach(Exchange& now, int id) {
    // Lifts 0 to 1 but leaves 2 alone, so doing the same again does not bring back a taken prize.
    // The old state is returned, and share reads from it whether the prize was taken before.
    int& state = now.player().cards[id].state;
    return std::exchange(state, std::max(state, 1));
}

void share(Exchange& now) { now.reply({{"code", reach(now, now.number("id")) == 2}, {"id", now.in["id"]}}); }

void takeShare(Exchange& now) {
    now.reply({{"code", takeCard(now, now.number("id")) ? 1 : 0}, {"id", now.in["id"]}, {"num", 3600}});
}

void bindFriend(Exchange& now) {
    enum { bound, noSuchCode };
    auto& players = now.server.players();
    bool known = std::ranges::any_of(
        players, [&](auto& entry) { return entry.second->id == now.number("account") && entry.second->id != now.player().id; });
    if (known) reach(now, cardOf("BindingGoodFriend"));
    now.code(known ? bound : noSuchCode);
}

void rate(Exchange& now) {
    reach(now, cardOf("Rating"));
    now.code(0);
}

// 0 means that the gift can be claimed, so takeFirstCharge sends any other state straight back as
// its refusal: 1 while nothing was bought, 2 once claimed.
int firstChargeState(Player& player) { return player.today["firstCharge"] ? 2 : player.charged ? 0 : 1; }

void takeFirstCharge(Exchange& now) {
    Player& player = now.player();
    if (int state = firstChargeState(player)) return now.code(state);
    for (const Row& row : allRows("first_pay")) {
        auto hero = row.groups("num");
        hero.empty() ? player.give(row.number("tid"), row.number("num")) : player.give(aHero, hero[0][0], hero[0].back());
    }
    player.today["firstCharge"] = 1;
    now.code(taken);
}

void redeem(Exchange& now) {
    enum { done, unknownCode, used };
    if (now.in.at("key") != settings::giftCode) return now.code(unknownCode);
    // The count is read before it is raised: the first right code sees 0, the second sees 1 and is
    // refused. A wrong code is turned away above and does not count.
    if (now.player().today["giftCode"]++) return now.code(used);
    now.player().give(diamonds, 100);
    now.code(done);
}

void buyStamina(Exchange& now) {
    enum { done, noDiamond, full };
    Player& player = now.player();
    int& bought = player.today["stamina"];
    int most = static_cast<int>(config("tired_max", 100));
    // Captures by reference, so the answer after a purchase shows the new stamina and count.
    auto answer = [&](int code) { now.reply({{"code", code}, {"tired", player.have(stamina)}, {"num", bought}}); };
    if (player.have(stamina) >= most) return answer(full);
    // The first purchase costs 80 diamonds and the second 110. Whoever is full was turned away
    // before this line and pays nothing.
    if (!player.take(diamonds, 50 + 30 * (bought + 1))) return answer(noDiamond);
    player.give(stamina, 100);
    ++bought;
    answer(done);
}

void showVip(Exchange& now) {
    Player& player = now.player();
    int level = player.base["viplev"];
    Row row = findRow("vip", {{"id", level + 1}});
    now.reply({{"lev", level},
               {"diamond", player.charged},
               {"chattime", row.number("chat", 10)},
               {"prize", player.today["vipPrize"]},
               {"fast", row.number("fast", 10)},
               {"tired", player.today["stamina"]},
               {"coli_buy", player.today["pvpChances"]}});
}

void takeVipPrize(Exchange& now) {
    Player& player = now.player();
    if (player.today["vipPrize"]) return now.code(1);
    int tier = findRow("vip", {{"id", player.base["viplev"].get<int>() + 1}}).number("dayPrize");
    player.givePrize(findRow("vip_dayReward", {{"id", tier}}).text("prize"));
    player.today["vipPrize"] = 1;
    now.code(0);
}

// A receipt is signed with the server that the player chose, and counts once. The store's order begins with the product.
void credit(Exchange& now) {
    enum { done, handled, refused };
    Player& player = now.player();
    std::string receipt = now.in.at("receipt"), rand = std::to_string(now.number("rand"));
    std::string signedText = now.server.options().signingKey + player.account + rand;
    bool genuine = std::ranges::any_of(
        settings::servers, [&](int server) { return now.in.at("signature") == md5(std::to_string(server) + signedText); });
    if (!genuine || receipt.empty()) return now.code(refused);
    // The insertion tells whether the receipt is new. It comes after the signature test, so a
    // refused receipt is not remembered and can still be credited later.
    if (!player.receipts.insert(receipt).second) return now.code(handled);
    // Reading stops at the first character that is not a digit, so a receipt that starts with
    // "12-" looks up shopid 12. If no diamond number is found, 60 are credited.
    int bought = findRow("diamond_shop", {{"shopid", atoi(receipt.c_str())}}).number("diamond", 60);
    player.give(diamonds, bought);
    player.charged += bought;
    int level = player.base["viplev"];
    // A row with id 3 stands for level 2. Taking the maximum, starting from the present level,
    // makes the order of the rows irrelevant and keeps a level from falling.
    for (const Row& row : allRows("vip"))
        level = std::max(level, player.charged >= row.number("diamond") ? row.number("id") - 1 : 0);
    player.base["viplev"] = level;
    now.code(done);
    now.push("SVipSend");
}

}  // namespace

// clang-format off
const Answers rewardAnswers{
    {10011, credit},
    {11027, buyStamina},
    {13040, spin},
    {13042, listWinners},
    {13044, rankSpinners},
    {13045, showLuckyStar},
    {13052, showSignIn},
    {13056, signIn},
    {13059, takeStageGift},
    {24004, takeAttain},
    {24006, listAttains},
    {25001, listActivities},
    {25002, listCards},
    {25030, share},
    {25031, takeShare},
    {25032, [](Exchange& now) { now.code(firstChargeState(now.player())); }},
    {25033, takeFirstCharge},
    {25034, [](Exchange& now) { takeStep(now, "FriendCode"); }},
    {25035, rate},
    {25036, [](Exchange& now) { takeSingle(now, "Rating"); }},
    {25038, [](Exchange& now) { takeStep(now, "FriendLogin"); }},
    {25040, bindFriend},
    {25041, [](Exchange& now) { takeSingle(now, "BindingGoodFriend"); }},
    {25044, redeem},
    {25046, [](Exchange& now) { now.reply({{"doubleids", std::vector<int>(8, 0)}}); }},
    {35010, showVip},
    {35020, takeVipPrize},
    {36004, takeTask},
    {36005, listTasks},
    {36006, visitPage},
};
// clang-format on

}  // namespace sandbox
