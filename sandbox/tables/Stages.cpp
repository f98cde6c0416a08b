#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <sstream>

namespace {
constexpr int hard = 100;          // added to the number of a dungeon
constexpr int stagesATier = 12;    // gold and goods improve in steps
constexpr int hardOpensLater = 9;  // stages of the main line; the last hard dungeon opens at its end
constexpr int hardAhead = 24;      // nightmares and hard dungeons are made for a player who is so many stages further

// As the chapters write them.
enum StageKind : char { plain = '.', boss = 'b', bigBoss = 'B', dungeon = 'd' };

struct Stage {
    int id;
    int madeFor;  // the stage of the main line that its players have come to
    std::string name;
    StageKind kind;
    std::vector<int> foes;  // looks
    int boss = 0;

    int tier() const { return 1 + (madeFor - 1) / stagesATier; }
    int step() const { return std::min(5, (tier() - 1) / 4); }  // of the equipment that is worn here
};

using LineUp = std::vector<std::pair<int, int>>;

// Looks and cells: those who strike stand in front, the others behind, a boss in the middle.
LineUp lineUp(const Tables& from, const Stage& stage, int count) {
    constexpr std::array front{1, 2, 3, 4, 6};
    constexpr std::array behind{8, 7, 9};
    LineUp all;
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

// What the foes weigh, as a share of the team that is par. The first chapter lets everybody through, and
// the next three tighten by degrees.
double challengeOf(const Stage& stage) {
    constexpr int firstChapter = 24, fullFrom = 87;
    double share = stage.kind == plain ? .9 : stage.kind == boss ? 1.17 : 1.27;  // heroes have more skills than monsters
    if (stage.madeFor <= firstChapter) return share * .48;
    return share * std::lerp(.75, 1., std::min(1., double(stage.madeFor - firstChapter) / (fullFrom - firstChapter)));
}

// The strength at which these foes are that challenge. A side weighs the geometric mean of its attack and its hit points.
int strengthOf(const Tables& from, const Stage& stage, const LineUp& foes) {
    constexpr double beginner = 110, areaSkill = 1.5, secondLife = 1.3, sweep = 1.3;
    constexpr int wholeSide = 3;
    double attack = 0, hp = 0;
    for (auto [look, cell] : foes) {
        auto monster = from.at("monsters").row("type", look);
        double ownAttack = monster.number("attack"), ownHp = monster.number("hp");
        int skill = monster.number("skill1");
        if (skill && from.at("skills").row("id", skill).number("place") == wholeSide) ownAttack *= areaSkill;
        for (auto one : from.at("traits")) {
            if (one.number("look") != look) continue;
            if (one.text("trait") == "rises")
                ownHp *= secondLife;
            else
                ownAttack *= sweep;
        }
        attack += ownAttack;
        hp += ownHp;
    }
    Par par = parAt(from, stage.madeFor);
    return strengthFor(challengeOf(stage) * par.heroes * par.might * beginner / std::sqrt(attack * hp));
}

// Battles: who waits, what it costs and gives. Returns the strength of the foes.
int addBattle(const Tables& from, Tables& to, const Stage& stage, int count, int nightmare, const std::string& price) {
    std::string foes, helpers;
    double power = 0;
    const LineUp looks = lineUp(from, stage, count);
    int strength = strengthOf(from, stage, looks);
    for (auto [look, cell] : looks) {
        int type = monsterType(look, strength);
        foes += fmt::format("{{{},{}}}", type, cell);
        auto monster = to.at("monster").row("type", type);
        std::vector<int> own;
        for (auto value : values)
            own.push_back(monster.number(value));
        power += powerOf(own);
    }
    Par par = parAt(from, stage.madeFor);
    for (auto lent : from.at("helpers")) {
        if (lent.number("stage") != stage.id) continue;
        helpers +=
            fmt::format("{{{},{}}}", monsterType(lentLook(lent.number("hero")), strengthFor(par.might)), lent.number("cell"));
    }
    int effort = stage.kind == plain ? 5 : stage.kind == boss ? 6 : 10;
    int gold = int(std::lround(400 * std::pow(stage.tier(), 1.5))) + 20 * effort;
    int exp = experienceAt(par.level) / 3;  // three battles lift heroes of the level that is right here by one
    to["tollgate"].add(stage.id, stage.name, effort, 1, foes, gold, exp, int(std::ceil(power)), fmt::format("{{0,{}}}", stage.id),
                       nightmare, price, helpers);
    return strength;
}

// Whose soul stones a boss leaves: on the main line those of the first heroes and of the last who came for hire.
int soulOf(const Tables& from, const Stage& stage) {
    constexpr int firstHero = 30001, heroes = 40, firstChoice = 30005, choices = 3;
    constexpr size_t lastHired = 5;
    if (stage.id > dungeons) return firstHero + stage.id % heroes;
    if (stage.kind == bigBoss) return firstChoice + stage.id / 3 % choices;
    std::vector<int> hired;
    for (auto offer : from.at("mercenary")) {
        if (offer.number("pointID") <= stage.id) hired.insert(hired.begin(), offer.number("heroID"));
    }
    return hired[size_t(stage.id / 3) % std::min(lastHired, hired.size())];
}

// The client knows what a stage may give; how many and how often is the server's matter.
void addRewards(const Tables& from, Tables& to, const Stage& stage) {
    constexpr int firstStone = 101, firstBadge = 111, firstMaterial = 121, firstOrb = 501;
    constexpr std::array sorts{1, 13, 4, 14, 5, 15, 2, 21, 6, 3, 7};
    auto give = [&](int type, int count, int percent) {
        to["produce"].add(stage.id, type);
        to["spoils"].add(stage.id, type, count, percent);
    };
    int step = stage.step(), grade = std::min(4, step);
    give(firstMaterial + 5 * (stage.id % 5) + grade, 5 + 2 * grade, 100);
    give(firstStone + grade, 3, 100);
    if (stage.kind == plain) {
        const int percent = stage.id == 1 ? 100 : 60;  // the guide shows a newcomer what he has won in his bag
        return give(equipmentType(sorts[size_t(stage.id) % sorts.size()], wearLevels[size_t(step)]), 1, percent);
    }
    give(firstBadge + step, 3 + step, 100);
    give(soulOf(from, stage), 5 + step, 100);
    if (stage.id > dungeons)
        give(firstOrb + 10 * (stage.id % 10) + grade, 1, 50);
    else
        give(nightmareKey, 1, stage.kind == bigBoss ? 100 : 25);
}

struct Place {
    std::string scene, music;
    int chapter, opensAt;
    std::string scope;
};

// The mark on the map, and what a defeated player is told to improve.
void addPoint(Tables& to, const Stage& stage, const Place& place) {
    std::string mark = stage.kind == plain     ? "ui_zhuxian_xiaoguanka"
                       : stage.kind == boss    ? "ui_zhuxian_boss_"
                       : stage.kind == bigBoss ? "ui_zhuxian_bigboss_"
                                               : "ui_fuben_";
    if (stage.kind != plain) mark += std::to_string(stage.boss);
    int markKind = stage.kind == plain ? 1 : stage.kind == bigBoss ? 3 : 2;
    int tier = stage.tier(), heroes = tier < 4 ? 3 : 5;
    to["mainline"].add(stage.id, place.chapter, "", "", place.scope, place.opensAt, stage.name, place.scene, mark, "", "",
                       place.music, markKind - 1, stage.boss ? 5 : 0, markKind, 0, 12 * heroes * tier, 3 * heroes * tier,
                       heroes * (1 + tier / 5), heroes * tier / 3, heroes * tier / 2);
}

// A chapter's bosses of one kind take turns.
int bossOf(const Table::Row& chapter, int stage) {
    std::string_view kinds = chapter.text("kinds");
    auto place = size_t(stage - chapter.number("first"));
    auto looks = chapter.numbers(kinds[place] == boss ? "boss" : "bigBoss");
    auto earlier = size_t(std::ranges::count(kinds.substr(0, place), kinds[place]));
    return looks[earlier % looks.size()];
}

void addChapters(const Tables& from, Tables& to) {
    for (auto chapter : from.at("chapters")) {
        std::stringstream names;
        for (auto line : from.at("stages"))
            if (line.text("chapter") == chapter.text("chapter")) names << line.text("names") << ' ';
        int first = chapter.number("first"), id = first;
        auto& kinds = chapter.text("kinds");
        for (char kind : kinds) {
            Stage stage{id, id, "", StageKind(kind), chapter.numbers("foes")};
            names >> stage.name;
            if (kind != plain) stage.boss = bossOf(chapter, id);
            Place place{chapter.text("scene"), chapter.text("bgm"), chapter.number("chapter"), id, ""};
            if (id == first) place.scope = fmt::format("{},{}", first, first + int(kinds.size()) - 1);
            int places = parAt(from, id).heroes, count = places == 1 ? std::min(id, 2) : places;
            addBattle(from, to, stage, count, kind == plain ? 0 : nightmares + id, "");
            addRewards(from, to, stage);
            addPoint(to, stage, place);
            if (kind != plain) {  // the same fight, harder
                Stage dream = stage;
                dream.id += nightmares;
                dream.name = "噩梦·" + stage.name;
                dream.madeFor += hardAhead;
                place.scope.clear();
                ++place.opensAt;
                addBattle(from, to, dream, count, 0, kind == bigBoss ? fmt::format("{{{},1}}", nightmareKey) : "");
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
    for (auto one : from.at("dungeons")) {
        int id = dungeons + one.number("dungeon"), after = one.number("after");
        for (int harder : {0, 1}) {
            Stage stage{id + hard * harder, after + 1 + hardAhead * harder, one.text("name"), dungeon, one.numbers("foes"),
                        one.number("boss")};
            if (harder) stage.name = "困难·" + stage.name;
            int strength = addBattle(from, to, stage, 5, harder ? 0 : id + hard, "");
            addRewards(from, to, stage);
            addPoint(to, stage, {"map_014", "battle_cave", 1001, after + 1 + hardOpensLater * harder, ""});
            drops.add(id, harder + 1, 104, 113, 203);
            if (!harder) guards.add(id, 1, monsterType(stage.boss, strength));
        }
        times.add(id, one.text("name"), one.text("name") + "里藏着稀有的宝物。", 300, 600, 900, 1800, "104,113,203", after,
                  after + 20, after + 40);
    }
}

void addGifts(const Tables& from, Tables& to) {
    auto& gifts = to["tollgate_prize"] = {"id1", "id2", "prize"};
    int number = 0;
    for (auto chapter : from.at("chapters")) {
        int id = chapter.number("first");
        for (char kind : chapter.text("kinds")) {
            if (kind == bigBoss) {
                ++number;
                gifts.add(number, id, fmt::format("{{2,{}}}{{3,{}}}{{7,{}}}", 10 + 5 * number, 1 + number / 5, 20));
            }
            ++id;
        }
    }
}
}  // namespace

int strengthFor(double growth) {
    return std::clamp(1 + int(std::lround(std::log(growth) / std::log(growthAt(2)))), 1, strongest);
}

Par parAt(const Tables& tables, int stage) {
    constexpr double levelsAStage = .3;
    Par par{.heroes = 1, .level = 1 + int(levelsAStage * (stage - 1)), .quality = 1, .stars = 0, .strengthened = 0, .might = 1};
    for (auto one : tables.at("hero_total")) {
        if (stage > one.number("id")) par.heroes = one.number("maxcount");
    }
    int passed = 0;
    for (auto row : tables.at("par")) {
        double might = row.number("might") / 100.;
        if (row.number("stage") > stage) {
            par.might = std::lerp(par.might, might, double(stage - passed) / (row.number("stage") - passed));
            break;
        }
        passed = row.number("stage");
        par.quality = row.number("quality");
        par.stars = row.number("stars");
        par.strengthened = row.number("strengthened");
        par.might = might;
    }
    return par;
}

void addStages(const Tables& from, Tables& to) {
    to["tollgate"] = {"id",  "name",  "tired",   "type",      "monsters", "gold",
                      "exp", "power", "produce", "nightmare", "consume",  "help_hero"};
    to["mainline"] = {
        "id",        "chapterID",   "chapterName",  "chapterIcon",      "chapterScope",  "pointID",    "pointName",
        "scene",     "points_ico",  "points_point", "pco_effect",       "bgm",           "boss_level", "boss_seat",
        "boss_type", "guide_level", "guide_equip",  "guide_strengthen", "guide_quality", "guide_gem",  "guide_gem_level"};
    to["produce"] = {"id", "tid"};
    to["spoils"] = {"stage", "type", "count", "percent"};
    addChapters(from, to);
    addDungeons(from, to);
    addGifts(from, to);
}
