/*
 * Films each hero and monster and writes it under role_ and its type number.
 */
#include "sandbox/content/Cast.h"

#include "sandbox/content/Figures.h"
#include "sandbox/content/Heroes.h"
#include "sandbox/content/Monsters.h"
#include "sandbox/content/Work.h"

void makeFigures(const Output& out) {
    std::vector<std::function<void()>> tasks;
    auto add = [&](int type, auto puppet) {
        // The puppet is built inside the task, so that filling the list stays cheap and doAll
        // carries the work.
        tasks.push_back([&out, type, puppet] {
            const std::string name = "role_" + std::to_string(type);
            write(out, "assets_zarnet/role/" + name, film(puppet(), name, BATTLE_SIZE));
        });
    };
    for (const auto& [type, hero] : HEROES) add(type, [&hero] { return figure(hero); });
    for (const auto& [type, monster] : MONSTERS) add(type, [&monster] { return monster; });
    doAll(tasks);
}
