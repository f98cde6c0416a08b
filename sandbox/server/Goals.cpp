/*
 * Derives tasks and achievements from the counted deeds and tells the client what has moved.
 * followGoals keeps the old list, has it worked out anew and pushes the differences, so the
 * entries hold no counts of their own that could drift from the deeds. greetDay makes the changes
 * of a new day: letters age, daily goals return, the sign-in calendar moves on, and the month card
 * and the ladder have their turn. Both lists start empty and are followed once updateTasks or
 * updateAttains has filled them.
 */
#include "sandbox/server/Charging.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Rivals.h"
#include "sandbox/tables/Parts.h"

#include <algorithm>

// What follows by itself from a player's deeds and from the turn of the day.
namespace sandbox {
namespace {

// ---- tasks ----

// A task's button leads to where its deed is done, so the kind of go-to tells the deed.
// clang-format off
const std::map<int, Deed> deedsOfGotos{
    {2,  Deed::strengthen},   {3,  Deed::drinkPotion},     {4,  Deed::recruit},     {5,  Deed::drawOrb},
    {6,  Deed::buy},          {8,  Deed::ladderFight},     {9,  Deed::viewRanks},   {10, Deed::loginDay},
    {11, Deed::takeVipPrize}, {12, Deed::buy},             {13, Deed::buyStamina},  {14, Deed::advanceHero},
    {15, Deed::takeMail},     {16, Deed::chat},            {17, Deed::viewNotices}, {18, Deed::takeAttain},
    {19, Deed::viewGallery},  {20, Deed::sell},            {21, Deed::takeAttain},  {22, Deed::takeFirstCharge},
    {23, Deed::spin},         {24, Deed::takeVipPrize},    {25, Deed::charge},      {26, Deed::signIn},
    {27, Deed::share},        {28, Deed::stageWon},
};
// clang-format on

bool isDailyTask(const Row& task) {
    constexpr int daily = 4;
    return task.number("TaskType") == daily;
}

// Purchases of coins, or of anything but money.
int purchases(const Player& player, bool ofCoins, bool today) {
    int count = 0;
    for (auto [offer, times] : player.deeds.bySubject(Deed::buy)) {
        int sold = findRow("shop", {{"id", offer}}).number("type");
        bool counts = ofCoins ? sold == coins : sold != coins && sold != luckyStars && sold != horns;
        // bySubject knows the counts of all time, so today's are asked for offer by offer.
        if (counts) count += today ? player.deeds.today(Deed::buy, offer) : times;
    }
    return count;
}

// Of monsters that look like this one: the player cannot tell their strengths apart.
int kills(const Player& player, int monster) {
    int count = 0;
    // Compares looks, so kills of two types that share one are added together.
    for (auto [type, times] : player.deeds.bySubject(Deed::kill))
        count += lookOfMonster(type) == lookOfMonster(monster) ? times : 0;
    return count;
}

// How often the player has done what one condition of a task asks for.
int taskCount(const Player& player, const Row& task, int subject) {
    enum Target { stages = 1, monsters };
    constexpr int toCoins = 12;  // the go-to of tasks that ask for buying coins
    if (task.number("TaskTarget") == monsters) return kills(player, subject);
    if (task.number("TaskTarget") == stages)
        return subject > dungeons ? player.deeds.ever(Deed::dungeonWon, subject) : subject < player.nextStage();
    int kind = task.number("OperTaskType");
    // A kind that the table lacks throws here, so a new go-to in the task table needs a line
    // there.
    Deed deed = deedsOfGotos.at(kind);
    if (deed == Deed::buy) return purchases(player, kind == toCoins, isDailyTask(task));
    return isDailyTask(task) ? player.deeds.today(deed) : player.deeds.ever(deed);
}

Json taskEntry(const Player& player, const Row& task) {
    Json counts = Json::array();
    bool reached = true;
    for (const auto& condition : task.groups("TaskCondition")) {
        int subject = condition.at(0), wanted = condition.at(1);
        // Capped, so that equality below means reached: 5 of 3 wanted shows as 3. It also keeps a
        // finished entry from changing, and being pushed again, with every further deed.
        int count = std::min(wanted, taskCount(player, task, subject));
        counts.push_back({{"type", subject}, {"number", count}});
        reached = reached && count == wanted;
    }
    return {{"id", task.number("TaskId")}, {"num", counts}, {"state", reached ? prizeWaits : prizeUnearned}};
}

// The client starts a task that opens at 0, so what the player has done for it already follows as progress.
void followTasks(Server& server, Player& player) {
    // A copy, because updateTasks builds the list anew.
    const Json before = player.tasks;
    updateTasks(player);
    for (const Json& task : player.tasks) {
        const Json* old = Player::find(before, task["id"]);
        if (old && *old == task) continue;
        // Opening must come before progress, which the client can only add to a task it has.
        if (!old) server.push("SOpenTask", {{"id", task["id"]}}, &player);
        bool begun = std::ranges::any_of(task["num"], [](const Json& count) { return count["number"] > 0; });
        if (begun) server.push("SUpdateTask", {{"id", task["id"]}, {"num", task["num"]}}, &player);
        if (task["state"] == prizeWaits) server.push("SSendTask", {{"id", task["id"]}}, &player);
    }
}

// ---- achievements ----

enum DailyChange { dailyComes = 1, dailyGoes };

bool isDailyAttain(const Row& row) {
    constexpr int firstDailySection = 6, lastDailySection = 8;
    return row.number("type") >= firstDailySection && row.number("type") <= lastDailySection;
}

int highestHeroLevel(const Player& player) {
    int level = 0;
    for (const Json& hero : player.heroes)
        level = std::max(level, hero["level"].get<int>());
    return level;
}

int attainCount(const Player& player, const Row& row) {
    // The column `conditionType`.
    enum { stage = 1, dungeons, nightmares, heroes, level, orbs, wins, arenaWins, strengthenings };
    // These go on from the 9 of the line above and read the counts of today, except for range.
    enum { stagesToday = 10, arenaToday, strengtheningsToday, range };
    const Deeds& deeds = player.deeds;
    // clang-format off
    switch (row.number("conditionType")) {
    case stage:               return player.nextStage() - 1;
    // The size of the map is the number of different stages won, however often each was.
    case dungeons:            return static_cast<int>(deeds.bySubject(Deed::dungeonWon).size());
    case nightmares:          return static_cast<int>(deeds.bySubject(Deed::nightmareWon).size());
    case heroes:              return static_cast<int>(player.seen.size());
    case level:               return highestHeroLevel(player);
    case orbs:                return deeds.ever(Deed::drawOrb);
    case wins:                return deeds.ever(Deed::battleWon);
    case arenaWins:           return deeds.ever(Deed::arenaWon) + deeds.ever(Deed::ladderWon);
    case strengthenings:      return deeds.ever(Deed::strengthen);
    case stagesToday:         return deeds.today(Deed::stageWon);
    case arenaToday:          return deeds.today(Deed::arenaFight) + deeds.today(Deed::ladderFight);
    case strengtheningsToday: return deeds.today(Deed::strengthen);
    // Stages won from the first of the range on: with the next stage 25 and a range from 21 it is
    // 4, and before the range 0.
    case range:               return std::max(0, player.nextStage() - row.groups("tollgate").at(0).at(0));
    }
    // clang-format on
    throw std::runtime_error("nothing counts for the achievement " + row.text("id"));
}

// The client lists no achievement of the day, so nobody could claim its reward: it comes by mail.
void mailReward(Server& server, Player& player, const Row& row) {
    postLetter(server, player, systemSender, row.text("name") + "：" + row.text("caption") + "。请收下奖励！",
               Json::array({mailItem(row.number("goodsType"), row.number("values"))}));
}

void followAttains(Server& server, Player& player) {
    const Json before = player.attains;
    updateAttains(player);
    // Walks the copy, since entries are removed from the player's list on the way.
    for (const Json& old : before) {
        int id = old["id"];
        // Copied for the same reason: a pointer into the list would not outlive the removal.
        const Json entry = *Player::find(player.attains, id);
        Row row = findRow("attain", {{"id", id}});
        if (isDailyAttain(row) && entry["num"] == row.number("condition")) {
            // Being off the list is what keeps the reward from being mailed again at the next
            // request; renewDailyAttains puts the entry back.
            Player::remove(player.attains, id);
            server.push("SAttaintoday", {{"id", id}, {"num", dailyGoes}}, &player);
            mailReward(server, player, row);
            continue;
        }
        if (entry["num"] != old["num"]) server.push("SAttaintoday_send", {{"id", id}, {"num", entry["num"]}}, &player);
        if (entry["type"] != old["type"]) server.push("SAttain_send", {{"id", id}}, &player);
    }
}

// ---- the turn of the day ----

void renewDailyTasks(Player& player) {
    for (const Row& task : allRows("task")) {
        if (!isDailyTask(task)) continue;
        // With the entry gone, followTasks finds no old one and announces the task as newly
        // opened.
        Player::remove(player.tasks, task.number("TaskId"));
        player.finishedTasks.erase(task.number("TaskId"));
    }
}

void renewDailyAttains(Server& server, Player& player) {
    // An empty list must stay empty: with daily entries in it, updateAttains would take it for
    // filled and leave out the first of every chain.
    if (player.attains.empty()) return;
    for (const Row& row : allRows("attain")) {
        // An achievement that was not reached is still listed and needs no second entry.
        if (!isDailyAttain(row) || Player::find(player.attains, row.number("id"))) continue;
        // The entry reads today's counts, so Deeds::beginDay has to come first, or yesterday's
        // would go into it.
        player.attains.push_back(attainEntry(player, row));
        server.push("SAttaintoday", {{"id", row.number("id")}, {"num", dailyComes}}, &player);
    }
}

void ageLetters(Player& player, int nights) {
    for (Json& letter : player.mail)
        letter["time"] = letter["time"].get<long long>() - 1LL * nights * Server::secondsADay;
    // Exactly 0 is gone too: a letter with two days left does not survive two nights.
    std::erase_if(player.mail.get_ref<Json::array_t&>(), [](const Json& letter) { return letter["time"] <= 0; });
}

// A day that was not claimed keeps waiting. After a whole week the richer set of rewards begins.
void turnCalendar(Server& server, Player& player) {
    constexpr int laterPlan = 2;
    // The last day taken means the whole week was.
    if (player.signedDays.back() == prizeTaken) {
        std::ranges::fill(player.signedDays, prizeUnearned);
        player.signPlan = laterPlan;
    }
    // Moves on by one day, however many nights have passed. A last day that neither waits nor is
    // taken is unearned, so the search finds one there at the latest.
    if (!player.signInWaits()) *std::ranges::find(player.signedDays, prizeUnearned) = prizeWaits;
    server.push("SSend_sign", {{"code", player.signInWaits()}}, &player);
}

}  // namespace

void updateTasks(Player& player) {
    player.knowsTasks = true;
    // Built from nothing each time: a task that is finished or not yet open simply does not come
    // back.
    player.tasks = Json::array();
    for (const Row& task : allRows("task")) {
        bool open = player.nextStage() >= task.number("TaskTollgate") && !player.finishedTasks.contains(task.number("TaskId"));
        if (open) player.tasks.push_back(taskEntry(player, task));
    }
}

Json attainEntry(const Player& player, const Row& row) {
    constexpr int unlisted = 2;  // the state of an achievement of the day
    const int wanted = row.number("condition");
    const int count = std::min(wanted, attainCount(player, row));
    // The count is capped at what is wanted, so equality is enough.
    const int state = count == wanted ? prizeWaits : prizeUnearned;
    return {{"id", row.number("id")}, {"num", count}, {"type", isDailyAttain(row) ? unlisted : state}};
}

// A player begins with the first achievement of every chain. An entry with the id 0 is a chain that has ended.
void updateAttains(Player& player) {
    if (player.attains.empty()) {
        for (const Row& row : allRows("attain"))
            if (!findRow("attain", {{"next", row.number("id")}})) player.attains.push_back({{"id", row.number("id")}});
    }
    for (Json& entry : player.attains)
        if (Row row = findRow("attain", {{"id", entry["id"]}})) entry = attainEntry(player, row);
}

void followGoals(Server& server, Player& player) {
    // updateTasks sets this mark, so a player whose tasks were not yet worked out gets no pushes
    // about them.
    if (player.knowsTasks) followTasks(server, player);
    if (!player.attains.empty()) followAttains(server, player);
}

void greetDay(Server& server, Player& player, int nights) {
    // Letters age before the other steps, so that one posted by a later step would not lose these
    // nights at once.
    ageLetters(player, nights);
    renewDailyTasks(player);
    renewDailyAttains(server, player);
    turnCalendar(server, player);
    payMonthCard(player);
    settleLadder(server, player, nights);
}

}  // namespace sandbox
