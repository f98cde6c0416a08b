/*
 * Lists the player's achievements and tasks and pays out those whose prize waits. The lists are
 * brought up to date only when they are asked for, and a claim works on the entry as it then
 * stands in the player's data. A finished task leaves its list, while an achievement makes way for
 * the next of its chain.
 */
#include "sandbox/server/Exchange.h"

// Tasks and achievements.
namespace sandbox {
namespace {

void listAttains(Exchange& now) {
    updateAttains(now.player());
    now.reply({{"ids", now.player().attains}});
}

// The client puts what the reply names in the entry's place, so a refusal names the entry as it is.
void takeAttain(Exchange& now) {
    Player& player = now.player();
    int id = now.number("id");
    Json* entry = Player::find(player.attains, id);
    if (!entry) return now.reply({{"code", alreadyTaken}, {"id", 0}});
    // Reads the entry when called, not when defined. After a successful claim it therefore names
    // the successor that has been put in place.
    auto answer = [&](Claim code) { now.reply({{"code", code}, {"id", (*entry)["id"]}, {"type", (*entry)["type"]}}); };
    if ((*entry)["type"] != prizeWaits) return answer(nothingThere);

    Row row = findRow("attain", {{"id", id}});
    int kind = row.number("goodsType");
    // Must come before `give`, so that a full bag leaves the prize waiting.
    if (!player.fits({{kind, row.number("values")}})) return answer(bagFull);
    player.give(kind, row.number("values"));
    // The last of a chain has no next row, and zeros take its place.
    Row next = findRow("attain", {{"id", row.number("next")}});
    *entry = next ? attainEntry(player, next) : Json{{"id", 0}, {"num", 0}, {"type", 0}};
    answer(taken);
}

void listTasks(Exchange& now) {
    updateTasks(now.player());
    now.reply({{"ids", now.player().tasks}});
}

void takeTask(Exchange& now) {
    enum { done, notComplete, noRoom = 3 };
    Player& player = now.player();
    int id = now.number("id");
    Json* task = Player::find(player.tasks, id);
    if (!task || (*task)["state"] != prizeWaits) return now.code(notComplete);
    Json rewards = Json::array();
    for (const auto& goods : findRow("task", {{"TaskId", id}}).groups("TaskAward"))
        rewards.push_back(mailItem(goods[0], goods[1]));
    // Done before the rewards go out, so a repeated request finds no task and gets `notComplete`,
    // even after a `noRoom`.
    Player::remove(player.tasks, id);
    player.finishedTasks.insert(id);
    now.code(giveOrPost(now, rewards) ? done : noRoom);
}

}  // namespace

// clang-format off
const Answers taskAnswers{
    {"CAttain_get", takeAttain},
    {"CAttain_init", listAttains},
    {"CGetTask", takeTask},
    {"CInitTask", listTasks},
    {"CPlatformShare", [](Exchange& now) { now.code(okCode); }},  // counted as a deed
};
// clang-format on

}  // namespace sandbox
