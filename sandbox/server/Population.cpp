/*
 * Makes up the rivals that the server plays and merges them with the accounts into one ladder. A
 * rival is a whole Player worked out from his order alone, built when rivalAt is first asked for
 * him and kept from then on. The ladder itself is stored nowhere: ladderOf rebuilds it from the
 * fixed rivals and the ladderRank of each account with an arena name, and takePlace writes a
 * changed order back as such ranks.
 */
#include "sandbox/server/Population.h"

#include "sandbox/server/Exchange.h"
#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace sandbox {
namespace {

// Ids: robots come first, with those of the grander names in a table of their own. Accounts lie far above.
constexpr int firstGrandRobot = 101, firstTownsman = 501;

// clang-format off
constexpr std::array<const char*, rivalCount / 2> townsmen{
    "苍穹之刃", "月见草", "Nightjar", "长安故人", "赤焰狂狮", "雾里看花", "海盐汽水", "一剑霜寒", "Mr.Pepper", "白露未晞",
    "山有木兮", "逆风的旗", "橘子海", "铁壁老周", "南风知我意", "星河滚烫", "晚来天欲雪", "Luna77", "三更灯火", "野火",
    "竹杖芒鞋", "薄荷微凉", "大锤八十", "鹿鸣", "清蒸鲈鱼", "远山如黛", "打铁的阿福", "Kiki", "纸飞机", "松间明月",
    "红豆沙", "灯塔看守人", "半盏流年", "咸鱼翻身", "阿白", "雨打芭蕉", "芝麻汤圆", "北港渔夫", "Tomato", "小满",
    "风吹麦浪", "猫薄荷", "今天不加班", "青石巷", "蜂蜜柚子", "慢半拍", "路过的旅人", "豆芽菜", "Momo", "晒太阳",
    "桂花糕", "木剑少年", "迷路的羊", "一颗栗子", "初来乍到", "小鱼干", "早睡早起", "棉花糖", "见习勇者", "请多关照",
};
// clang-format on

bool isRobotAt(int order) { return order % 2 == 0; }

// How far on the map he is. The steps between two places grow towards the top.
int stageAt(int order) {
    // The power 1.6 flattens the lower end: order 120 gets stage 4 and order 1 gets 224, while
    // order 60, at height 0.504, gets 77 rather than the 114 of a straight line.
    constexpr int first = 4, last = 224;
    return first + static_cast<int>((last - first) * std::pow(heightOf(order), 1.6));
}

// The odd factors only scatter teams, portraits and fortunes, so that neighbours differ.
Player makeRival(int order) {
    constexpr int portraits = 8, varieties = 16;
    const int stage = stageAt(order);
    Player rival;
    rival.id = rivalId(order);
    rival.beVeteran(stage, order * 7 % varieties);
    for (Json& hero : rival.heroes)
        hero["exp"] = experienceAt(hero["level"]) * ((order * 37 + hero["id"].get<int>() * 11) % 100) / 100;

    Row robot = findRow(rival.id >= firstGrandRobot ? "robot1" : "robot", {{"id", rival.id}});
    rival.base["arenaname"] = isRobotAt(order) ? robotName(rival.id) : townsmen.at(static_cast<size_t>(order / 2));
    rival.base["picture"] = robot.number("picture", 1 + (order / 2 + 5) % portraits);  // unlike his neighbours'
    rival.base["level"] = bandOf(order);
    rival.ladderRank = order;

    // Fortunes follow strength only loosely, so that each rank list has an order of its own.
    rival.base["diamond"] = stage * (120 + order * 53 % 290);
    rival.base["lucknum"] = stage * (10 + order * 29 % 41) / 100;
    rival.honor = stage * (25 + order * 17 % 31);
    return rival;
}

std::vector<Player*> accountsOnLadder(Server& server) {
    std::vector<Player*> accounts;
    for (auto& [name, player] : server.players()) {
        if (player->hasArenaName()) accounts.push_back(player.get());
    }
    std::ranges::stable_sort(accounts, {}, &Player::ladderRank);
    return accounts;
}

}  // namespace

// The strongest robots have the grander names.
int rivalId(int order) {
    // Even orders count through the robots: 2 becomes 101 and 40 becomes 120, then 42 starts the
    // plain table at 1 and 120 ends at 40. Odd orders run from 501 to 560.
    constexpr int grandRobots = 20;
    int index = (order - 1) / 2;
    if (!isRobotAt(order)) return firstTownsman + index;
    return index < grandRobots ? firstGrandRobot + index : index - grandRobots + 1;
}

double heightOf(int order) { return double(rivalCount - order) / (rivalCount - 1); }

const Player& rivalAt(int order) {
    static std::map<int, Player> made;  // each when he is first met
    require(order >= 1 && order <= rivalCount, "there is no such rival");
    // A std::map does not move its elements, so references handed out earlier stay valid while
    // more rivals are added.
    if (!made.contains(order)) made.emplace(order, makeRival(order));
    return made.at(order);
}

const Player* contender(Server& server, int id) {
    for (int order = 1; order <= rivalCount; ++order) {
        if (rivalId(order) == id) return &rivalAt(order);
    }
    return server.player(id);
}

std::vector<int> ladderOf(Server& server) {
    std::vector<int> ids;
    for (int order = 1; order <= rivalCount; ++order)
        ids.push_back(rivalId(order));
    int place = 0;
    for (const Player* account : accountsOnLadder(server)) {
        // Accounts come in ascending rank and each goes below the one before, so no later
        // insertion shifts an earlier account. Two that both hold rank 5 land on 5 and 6; a rank
        // beyond the end lands just behind the last.
        place = std::clamp(account->ladderRank, place + 1, static_cast<int>(ids.size()) + 1);
        ids.insert(ids.begin() + place - 1, account->id);
    }
    return ids;
}

int placeOf(Server& server, int id) {
    auto ids = ladderOf(server);
    return static_cast<int>(std::ranges::find(ids, id) - ids.begin()) + 1;
}

void takePlace(Server& server, Player& climber, int place) {
    auto ids = ladderOf(server);
    // The climber goes out first, so a move from 10 to 4 shifts only places 4 to 9. Ranks are then
    // written for accounts alone, the climber among them if he has an arena name; the rivals fill
    // the gaps again in ladderOf.
    std::erase(ids, climber.id);
    ids.insert(ids.begin() + std::clamp(place - 1, 0, static_cast<int>(ids.size())), climber.id);
    for (Player* account : accountsOnLadder(server)) {
        account->ladderRank = static_cast<int>(std::ranges::find(ids, account->id) - ids.begin()) + 1;
        account->base["level"] = bandOf(account->ladderRank);
    }
}

int bandOf(int place) {
    int band = 0;
    // The last row whose total_num is not above the place wins, so the table has to ascend. 0
    // means that no row fits.
    for (const Row& row : allRows("newColiseum")) {
        if (place >= atoi(row.text("total_num").c_str())) band = row.number("id");
    }
    return band;
}

Json inspectedHeroes(const Player& player) {
    Json shown = player.heroesOnShow();
    for (size_t i = 0; i < shown.size(); ++i) {
        // Entry i on show has to be the same hero as heroes[i], since the values are worked out
        // from the player's own record and written into the copy.
        for (const char* property : values)
            shown[i][property] = player.value(player.heroes[i], property);
    }
    return shown;
}

}  // namespace sandbox
