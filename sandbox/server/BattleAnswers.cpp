#include "sandbox/server/Exchange.h"
#include "sandbox/server/Fight.h"

#include <algorithm>
#include <array>

// Battles on the map, in dungeons and nightmares and against other players, and their recordings.
namespace sandbox {
namespace {

enum Mode { mainLine = 1, dungeon, rival, nightmareMode = 5 };
constexpr int healer = 6;  // the job

std::vector<int> skillsOf(const Row& row) { return {row.number("skill1"), row.number("skill2"), row.number("skill3")}; }

Fight::Fighter monster(int type, int seat) {
    Row row = findRow("monster", {{"type", type}});
    int hp = row.number("hp", 300), attack = row.number("attack", 30);
    return {seat, hp, attack, row.number("defend"), hp / 7 + attack, row.number("job") == healer, skillsOf(row)};
}

void addTeam(std::vector<Fight::Fighter>& fighters, const Player& player) {
    for (const Json& hero : player.heroes) {
        Row row = findRow("hero", {{"type", hero["type"]}});
        if (hero["seat"] != 0)
            fighters.push_back({hero["seat"], player.value(hero, "hp"), player.value(hero, "attack"),
                                player.value(hero, "defend"), player.power(hero), row.number("job") == healer, skillsOf(row)});
    }
}

void addStage(std::vector<Fight::Fighter>& fighters, const Row& stage) {
    for (const auto& foe : stage.groups("monsters"))
        fighters.push_back(monster(foe[0], 20 + foe[1]));
    for (const auto& friend_ : stage.groups("help_hero"))
        fighters.push_back(monster(friend_[0], 10 + friend_[1]));
}

Json startOf(const std::vector<Fight::Fighter>& fighters) {
    Json out = Json::array();
    for (const auto& fighter : fighters)
        out.push_back({{"pos", fighter.seat}, {"hp", fighter.hp}, {"power", fighter.power}});
    return out;
}

// What was won, as the battle's record brings it: the difference between the goods now and those the client knows.
Json spoils(Player& player) {
    for (const auto& [record, fields] : player.news())
        if (record == "SAllgoods") return fields;
    return {{"equip", Json::array()}, {"props", Json::array()}};
}

void giveSpoils(Exchange& now, const Row& stage) {
    auto produce = stage.groups("produce");
    std::vector<int> types;
    for (const Row& row : allRows("produce"))
        if (!produce.empty() && row.number("id") == produce.back().back()) types.push_back(row.number("tid"));
    for (int i = 0; i < 2 && !types.empty(); ++i) {
        int type = types[static_cast<size_t>(now.server.random(static_cast<int>(types.size())))];
        if (!now.player().full(type)) now.player().give(type, 1);
    }
}

void countVictory(Player& player, int mode, const Row& stage, int stars) {
    player.deeds.add(Deed::battleWon);
    if (mode == rival) return;
    int id = stage.number("id");
    player.deeds.add(mode == mainLine ? Deed::stageWon : mode == dungeon ? Deed::dungeonWon : Deed::nightmareWon, id);
    for (const auto& foe : stage.groups("monsters"))
        player.deeds.add(Deed::kill, foe[0]);
    if (mode == mainLine) player.base["tollgateid"] = std::max(player.nextStage(), id + 1);
    if (mode == mainLine || stage.number("nightmare")) player.stars[id] = std::max(player.stars[id], stars);
}

Json learn(Player& player, int exp) {
    Json upgrade = Json::array();
    for (Json& hero : player.heroes)
        if (hero["seat"] != 0) {
            player.learn(hero, exp);
            upgrade.push_back({{"id", hero["seat"]}, {"level", hero["level"]}, {"exp", hero["exp"]}});
        }
    return upgrade;
}

void pay(Exchange& now, const Row& stage) {
    Player& player = now.player();
    player.take(stamina, std::min(player.have(stamina), stage.number("tired")));
    if (auto costs = stage.groups("consume"); !costs.empty()) player.take(costs[0][0], costs[0][1]);
    player.settledStamina();  // the record of the battle brings it
    now.pushNews();
}

void battle(Exchange& now) {
    Player& player = now.player();
    int mode = now.number("type"), id = now.number("currentCheckPoint");
    Row stage = mode == rival ? Row() : findRow("tollgate", {{"id", id}});
    std::vector<Fight::Fighter> fighters;
    addTeam(fighters, player);
    addStage(fighters, stage);
    if (mode == rival)
        for (const Foe& foe : player.foes) {
            fighters.push_back(monster(foe.type, foe.seat));
            fighters.back().hp = fighters.back().most = foe.hp;
        }
    if (std::ranges::none_of(fighters, [](auto& fighter) { return fighter.side() == 2; }))
        throw std::runtime_error("nobody to fight at " + std::to_string(id));
    pay(now, stage);

    Fight fight(now.server.random, fighters);
    fight.run();
    int stars = !fight.won() ? 0 : std::max(1, 3 - fight.fallen(1));
    Json upgrade = learn(player, fight.won() ? stage.number("exp") : 0);
    if (fight.won()) giveSpoils(now, stage);
    if (fight.won()) countVictory(player, mode, stage, stars);
    Json won = spoils(player);
    now.reply({{"tried", player.have(stamina)},
               {"currentCheckPoint", player.base["tollgateid"].get<int>() - 1},
               {"success", fight.won()},
               {"star", stars},
               {"battleHeroes", startOf(fighters)},
               {"battleCommands", fight.actions()},
               {"upgrade", upgrade},
               {"equip", won["equip"]},
               {"props", won["props"]}});
    if (fight.won()) player.give(coins, stage.number("gold"));
    if (mode == rival) fought(now, fight.won());
}

void listNightmares(Exchange& now) {
    constexpr std::array litStars{0b000, 0b010, 0b101, 0b111};  // as the win screen shows none to three
    Json stages = Json::array();
    for (auto [stage, stars] : now.player().stars)
        stages.push_back({{"id", stage}, {"star", litStars.at(static_cast<size_t>(stars))}});
    now.reply({{"nightmareInfo", stages}});
}

void listRecordings(Exchange& now) {
    Json best = Json::array();
    for (const std::string& account : now.server.options().advanced)
        if (Player* player = now.server.player(account))
            best.push_back({{"name", player->name()}, {"power", player->power()}, {"picture", player->base["picture"]}});
    now.reply({{"videoRankInfo", best}});
}

// Fought out again each time by the recorded player's team as it is now.
void playRecording(Exchange& now) {
    const auto& accounts = now.server.options().advanced;
    size_t place = static_cast<size_t>(now.number("id") - 1);
    Player* player = now.server.player(accounts.at(place < accounts.size() ? place : 0));
    Json heroes = Json::array();
    for (Json hero : player->heroes)
        if (hero["seat"] != 0) {
            for (const char* property : {"hp", "attack"})
                hero[property] = player->value(hero, property);
            hero.erase("foster");
            hero.erase("seat5");
            heroes.push_back(hero);
        }
    std::vector<Fight::Fighter> fighters;
    addTeam(fighters, *player);
    addStage(fighters, findRow("tollgate", {{"id", now.number("tollgateid")}}));
    Fight fight(now.server.random, fighters);
    fight.run();
    now.reply(
        {{"heroes", heroes},
         {"videoData", {{{"iswin", fight.won()}, {"videoHeroes", startOf(fighters)}, {"videoCommands", fight.actions()}}}}});
}

}  // namespace

const Answers battleAnswers{
    {22002, battle},
    {22020, listNightmares},
    {34010, listRecordings},
    {34020, playRecording},
};

}  // namespace sandbox
