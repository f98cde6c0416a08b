#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <sstream>

namespace {
constexpr int hard = 100;  // added to the number of a dungeon

struct Stage {
    int id, strength;
    std::string name;
    char kind;              // as in the chapters: . plain, b boss, B big boss, d dungeon
    std::vector<int> foes;  // looks
    int boss = 0;
};

// How many heroes the player can lead here.
int placesAt(const Tables& from, int stage) {
    int places = 1;
    for (auto one : from.at("hero_total"))
        if (stage > one.number("id")) places = one.number("maxcount");
    return places;
}

// Looks and cells: those who strike stand in front, the others behind, a boss in the middle.
std::vector<std::pair<int, int>> lineUp(const Tables& from, const Stage& stage, int count) {
    constexpr std::array front{1, 2, 3, 4, 6};
    constexpr std::array behind{8, 7, 9};
    std::vector<std::pair<int, int>> all;
    size_t near = 0, far = 0;
    if (stage.boss) {
        all.emplace_back(stage.boss, 5);
        --count;
    }
    for (int i = 0; i < count; ++i) {
        int look = stage.foes[size_t(stage.id + i) % stage.foes.size()];
        bool strikes = from.at("monsters").row("type", look).text("side") == "near" || far == behind.size();
        all.emplace_back(look, strikes ? front[near++] : behind[far++]);
    }
    return all;
}

// Battles: who waits, what it costs and gives.
void addBattle(const Tables& from, Tables& to, const Stage& stage, int count, int nightmare, const std::string& price) {
    std::string foes, helpers;
    double power = 0;
    for (auto [look, cell] : lineUp(from, stage, count)) {
        int type = monsterType(look, stage.strength);
        foes += fmt::format("{{{},{}}}", type, cell);
        auto monster = to.at("monster").row("type", type);
        std::vector<int> own;
        for (auto value : values)
            own.push_back(monster.number(value));
        power += powerOf(own);
    }
    for (auto lent : from.at("helpers"))
        if (lent.number("stage") == stage.id)
            helpers += fmt::format("{{{},{}}}", monsterType(lentLook(lent.number("hero")), stage.strength), lent.number("cell"));
    int effort = stage.kind == '.' ? 5 : stage.kind == 'b' ? 6 : 10;
    // Three battles lift heroes of the level that is right here by one.
    double level = 1 + 3.6 * (stage.id < 1000 ? (stage.id - 1) / 12. : stage.strength - 1);
    int gold = int(std::lround(100 * std::pow(stage.strength, 1.5))) + 10 * effort;
    to["tollgate"].add(stage.id, stage.name, effort, 1, foes, gold, experienceAt(level) / 3, int(std::ceil(power)),
                       fmt::format("{{0,{}}}", stage.id), nightmare, price, helpers);
}

// What the rewards of a stage are picked from: materials and equipment that fit the strength, more for bosses.
void addRewards(const Tables& from, Tables& to, const Stage& stage) {
    auto& rewards = to["produce"];
    auto give = [&](int type) { rewards.add(stage.id, type); };
    int step = std::min(5, (stage.strength - 1) / 4), grade = std::min(4, step);
    constexpr std::array sorts{1, 13, 4, 14, 5, 15, 2, 21, 6, 3, 7};
    give(121 + 5 * (stage.id % 5) + grade);
    give(101 + grade);
    give(100000 + 1000 * sorts[size_t(stage.id) % sorts.size()] + wearLevels[size_t(step)]);
    if (stage.kind == '.') return;
    give(111 + step);
    if (stage.kind == 'b') return;
    give(30001 + stage.id % 40);
    if (stage.id > 1000) give(501 + 10 * (stage.id % 10) + grade);
    if (stage.kind == 'd') give(from.at("item").row("name", "招募令").number("type"));
}

struct Place {
    std::string scene, music;
    int chapter, opensAt;
    std::string scope;
};

// The mark on the map, and what a defeated player is told to improve.
void addPoint(Tables& to, const Stage& stage, const Place& place) {
    const char* mark = stage.kind == '.'   ? "ui_zhuxian_xiaoguanka"
                       : stage.kind == 'b' ? "ui_zhuxian_boss_baozi"
                       : stage.kind == 'B' ? "ui_zhuxian_bigboss_airenguowang"
                                           : "ui_fuben_eyun";
    int markKind = stage.kind == '.' ? 1 : stage.kind == 'B' ? 3 : 2;
    int heroes = stage.strength < 4 ? 3 : 5;
    to["mainline"].add(stage.id, place.chapter, "", "", place.scope, place.opensAt, stage.name, place.scene, mark, "", "",
                       place.music, markKind - 1, stage.boss ? 5 : 0, markKind, 0, 12 * heroes * stage.strength,
                       3 * heroes * stage.strength, heroes * (1 + stage.strength / 5), heroes * stage.strength / 3,
                       heroes * stage.strength / 2);
}

void addChapters(const Tables& from, Tables& to) {
    for (auto chapter : from.at("chapters")) {
        std::stringstream names;
        for (auto line : from.at("stages"))
            if (line.text("chapter") == chapter.text("chapter")) names << line.text("names") << ' ';
        int first = chapter.number("first"), id = first;
        auto& kinds = chapter.text("kinds");
        for (char kind : kinds) {
            Stage stage{id, strengthOf(id), "", kind, chapter.numbers("foes")};
            names >> stage.name;
            if (kind != '.') stage.boss = chapter.number(kind == 'b' ? "boss" : "bigBoss");
            Place place{chapter.text("scene"), chapter.text("bgm"), chapter.number("chapter"), id, ""};
            if (id == first) place.scope = fmt::format("{},{}", first, first + int(kinds.size()) - 1);
            int places = placesAt(from, id), count = places == 1 ? std::min(id, 2) : places;
            addBattle(from, to, stage, count, kind == '.' ? 0 : nightmares + id, "");
            addRewards(from, to, stage);
            addPoint(to, stage, place);
            if (kind != '.') {  // the same fight, some steps harder
                Stage dream = stage;
                dream.id += nightmares;
                dream.strength += 4;
                place.scope.clear();
                ++place.opensAt;
                addBattle(from, to, dream, count, 0, kind == 'B' ? "{211,1}" : "");
                addRewards(from, to, dream);
                addPoint(to, dream, place);
            }
            ++id;
        }
    }
}

void addDungeons(const Tables& from, Tables& to) {
    auto& times = to["fbCD"] = {"id",     "name", "desc",      "eliteTime",  "liteBossTime", "bossTime",
                                "fbTime", "drop", "openLevel", "openlevel2", "openlevel3"};
    auto& drops = to["fbDrop"] = {"id", "hard", "drop1", "drop2", "drop3"};
    auto& guards = to["fb_monsters"] = {"id1", "id2", "tid"};
    for (auto dungeon : from.at("dungeons")) {
        int id = 1000 + dungeon.number("dungeon"), after = dungeon.number("after");
        for (int harder : {0, 1}) {
            Stage stage{id + hard * harder,      strengthOf(after) + 1 + 4 * harder,
                        dungeon.text("name"),    'd',
                        dungeon.numbers("foes"), dungeon.number("boss")};
            addBattle(from, to, stage, 5, harder ? 0 : id + hard, "");
            addRewards(from, to, stage);
            addPoint(to, stage, {"map_014", "battle_cave", 1001, after + 1, ""});
            drops.add(id, harder + 1, 104, 113, 214);
        }
        times.add(id, dungeon.text("name"), dungeon.text("name") + "里藏着稀有的宝物。", 300, 600, 900, 1800, "104,113,214",
                  after, after + 20, after + 40);
        guards.add(id, 1, monsterType(dungeon.number("boss"), strengthOf(after) + 1));
    }
}

void addGifts(const Tables& from, Tables& to) {
    auto& gifts = to["tollgate_prize"] = {"id1", "id2", "prize"};
    int number = 0;
    for (auto chapter : from.at("chapters")) {
        int id = chapter.number("first");
        for (char kind : chapter.text("kinds")) {
            if (kind == 'B') {
                ++number;
                gifts.add(number, id, fmt::format("{{2,{}}}{{3,{}}}{{7,{}}}", 10 + 5 * number, 1 + number / 5, 20));
            }
            ++id;
        }
    }
}
}  // namespace

void addStages(const Tables& from, Tables& to) {
    to["tollgate"] = {"id",  "name",  "tired",   "type",      "monsters", "gold",
                      "exp", "power", "produce", "nightmare", "consume",  "help_hero"};
    to["mainline"] = {
        "id",        "chapterID",   "chapterName",  "chapterIcon",      "chapterScope",  "pointID",    "pointName",
        "scene",     "points_ico",  "points_point", "pco_effect",       "bgm",           "boss_level", "boss_seat",
        "boss_type", "guide_level", "guide_equip",  "guide_strengthen", "guide_quality", "guide_gem",  "guide_gem_level"};
    to["produce"] = {"id", "tid"};
    addChapters(from, to);
    addDungeons(from, to);
    addGifts(from, to);
}
