#include "sandbox/server/Exchange.h"

// Tasks and achievements.
namespace sandbox {
namespace {

// The first achievement of every chain, until it is claimed and the next one takes its place.
void listAttains(Exchange& now) {
    Player& player = now.player();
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

}  // namespace

// clang-format off
const Answers taskAnswers{
    {24004, takeAttain},
    {24006, listAttains},
    {36004, takeTask},
    {36005, listTasks},
    {36006, visitPage},
};
// clang-format on

}  // namespace sandbox
