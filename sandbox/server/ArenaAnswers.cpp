/*
 * Draws rivals for a player, lets him challenge them and pays out prizes for wins, beaten rows and
 * a high rank. A challenge only stores the foe, the kind of fight and the enemy formation in the
 * player; the battle itself is requested separately, and foughtInArena() then reads that state to
 * count the attempt and reward a win. The beaten marks it sets in the rivals are what opens the
 * row boxes. Reports and bounties are made up once a day and decide who may be fought in a
 * counter-attack or for a bounty.
 */
#include "sandbox/server/Population.h"
#include "sandbox/server/Rivals.h"

#include <algorithm>
#include <cmath>
#include <numeric>

// The challenge arena. Its ranks go by all the points that a player has gathered.
namespace sandbox {
namespace {

constexpr int challengesADay = 10, bountiesADay = 3, rivalsInARow = 4, placesWithBox = 100;
// The client sends these numbers as the fight's type; challenge() checks the range by the first
// and the last, so a new kind belongs between them or needs that check changed.
enum ArenaFight { challengeFight = 1, counterAttack, bountyFight };

struct ArenaPrize {
    int gold = 0, honor = 0, points = 0;
};
// Indexed by row, the stronger rivals' row first. The rank prize leaves its points at 0, so
// claiming it does not move the rank.
constexpr ArenaPrize rowPrizes[] = {{3000, 80, 50}, {2000, 50, 30}}, rankPrize{5000, 100};
constexpr ArenaPrize victoryPrize{300, 20, 10}, bountyPrize{1000, 40, 10};

void award(Player& player, const ArenaPrize& prize) {
    player.give(coins, prize.gold);
    player.honor += prize.honor;
    player.scoreInArena(prize.points);
}

int challengesLeft(Player& player) { return std::max(0, challengesADay - player.today["arenaFights"]); }

struct ArenaScore {
    int id, points;
};

// From the best on. Of two with equal points the one who was there first leads.
std::vector<ArenaScore> arenaRanks(Server& server) {
    // The cube makes the scores fall off steeply: a height of 0.5 gives 20000 * 0.125 = 2500
    // points.
    constexpr int bestScore = 20000;
    std::vector<ArenaScore> ranks;
    for (int order = 1; order <= rivalCount; ++order)
        ranks.push_back({rivalId(order), static_cast<int>(bestScore * std::pow(heightOf(order), 3))});
    for (auto& [name, player] : server.players()) {
        int points = player->arenaPoints;
        // arenaPoints counts within the present level, so the points of the levels below are
        // added: at level 3 those of rows 1 and 2.
        for (int level = 1; level < player->arenaLevel; ++level)
            points += findRow("arenaLvel", {{"id", level}}).number("integral");
        ranks.push_back({player->id, points});
    }
    // The sort has to be stable for the order of equals to hold. Rivals were put in before the
    // players, so they lead them at equal points.
    std::ranges::stable_sort(ranks, std::greater(), &ArenaScore::points);
    return ranks;
}

int arenaRankOf(Exchange& now) {
    auto ranks = arenaRanks(now.server);
    // Places count from 1. An id that is not in the list would come out one past the last place.
    return static_cast<int>(std::ranges::find(ranks, now.player().id, &ArenaScore::id) - ranks.begin()) + 1;
}

// Different rivals, the strongest first, from among those who are the player's match or somewhat weaker.
std::vector<const Player*> drawMatches(Exchange& now, int count) {
    constexpr int choice = 20;
    std::vector<int> orders(rivalCount);
    std::iota(orders.begin(), orders.end(), 1);
    const int power = now.player().power();
    // Binary search for the first rival no stronger than the player, which needs the rivals
    // ordered by falling power. The last 20 are left out of the search, so that a full choice
    // remains even for the weakest player.
    auto first =
        std::partition_point(orders.begin(), orders.end() - choice, [=](int order) { return rivalAt(order).power() > power; });

    std::vector<const Player*> drawn;
    for (int left = choice; left > 0; --left, ++first) {
        // Takes each candidate with the chance of those still needed among those left, first 8 in
        // 20 for a count of 8. When as many are needed as are left, all are taken, so the count is
        // met exactly and the order kept; it must not exceed the choice.
        if (now.server.random(left) < count - static_cast<int>(drawn.size())) drawn.push_back(&rivalAt(*first));
    }
    return drawn;
}

void drawRivals(Exchange& now) {
    Player& player = now.player();
    player.rivals = Json::array();
    for (const Player* rival : drawMatches(now, 2 * rivalsInARow))
        player.rivals.push_back({{"id", rival->id}, {"name", rival->name()}, {"picture", rival->base["picture"]}, {"beat", 0}});
    // New rivals come unbeaten, so both row boxes can be earned again.
    player.ever["box1"] = player.ever["box2"] = 0;
    now.startTimer("rivals", config("arenaCd", 600));
}

// Makes up the day's news, once: some rivals have beaten the player, and others one another. Each loser has set a bounty on
// his winner, the player too.
void gatherArenaNews(Exchange& now) {
    constexpr size_t reports = 3, bounties = 4;
    Player& player = now.player();
    // Sets the day's mark and tests its old value in one step, so later calls that day keep the
    // lists as they are.
    if (std::exchange(player.today["arenaNews"], 1)) return;
    auto met = drawMatches(now, reports + 2 * bounties);
    player.arenaReports = player.bounties = Json::array();
    for (size_t i = 0; i < reports; ++i)
        player.arenaReports.push_back({{"id", met[i]->id}, {"name", met[i]->name()}});
    // Of the 11 drawn, 0 to 2 have beaten the player, 3 to 6 are winners with a bounty on them and
    // 7 to 10 their losers: met[3] is wanted by met[7].
    for (size_t i = reports; i < reports + bounties; ++i)
        player.bounties.push_back({{"id", met[i]->id}, {"name1", met[i + bounties]->name()}, {"name2", met[i]->name()}});
    // The player's own bounty is on the first of those who have beaten him, so this rival can be
    // fought both ways.
    if (player.hasArenaName())
        player.bounties.push_back({{"id", met[0]->id}, {"name1", player.name()}, {"name2", met[0]->name()}});
}

void showStanding(Exchange& now) {
    Player& player = now.player();
    now.reply({{"rank", arenaRankOf(now)}, {"point", player.arenaPoints}, {"honor", player.honor}, {"level", player.arenaLevel}});
}

void showRivals(Exchange& now) {
    Player& player = now.player();
    if (player.rivals.empty()) drawRivals(now);
    now.reply({{"number", challengesLeft(player)},
               {"cd", now.secondsLeft("rivals")},
               {"chance", player.today["arenaChances"]},
               {"team1", player.ever["box1"]},
               {"team2", player.ever["box2"]},
               {"targets", player.rivals}});
}

void listArenaReports(Exchange& now) {
    // Whichever of the two lists is asked for first makes up both.
    gatherArenaNews(now);
    now.reply({{"lists", now.player().arenaReports}});
}

void listBounties(Exchange& now) {
    gatherArenaNews(now);
    now.reply({{"active", now.player().bounties}});
}

void rankArena(Exchange& now) {
    constexpr int mostPoints = 32767;  // that the record can hold
    Json rows = Json::array();
    // The order comes from the full points; only the number shown is capped, so several of the
    // best may show the same.
    for (int place = 0; auto [id, points] : arenaRanks(now.server)) {
        if (++place > placesWithBox) break;
        const Player& holder = *contender(now.server, id);
        rows.push_back({{"index", place},
                        {"id", id},
                        {"name", holder.name()},
                        {"exp", std::min(points, mostPoints)},
                        {"fighting", holder.power()}});
    }
    now.reply({{"lists", rows}});
}

void refreshRivals(Exchange& now) {
    enum { done, tooFewDiamonds };
    Player& player = now.player();
    // The price falls as the timer runs: 600 seconds left cost 10 at the default rate, none left
    // cost 0.
    int haste = priceOfHaste(now.secondsLeft("rivals"));
    if (!player.take(diamonds, haste)) return now.code(tooFewDiamonds);
    drawRivals(now);
    now.reply({{"code", done}, {"time", now.secondsLeft("rivals")}, {"targets", player.rivals}});
}

// A purchase sets the challenges that are left; it adds none to them.
void buyArenaChances(Exchange& now) {
    enum { done, tooFewDiamonds };
    Player& player = now.player();
    int& bought = player.today["arenaChances"];
    // Rises with the purchases already made today: 5, then 15 + 1 + 5 = 21, then 30 + 4 + 5 = 39.
    const int price = bought * 15 + bought * bought + 5;
    if (!player.take(diamonds, price)) return now.reply({{"code", tooFewDiamonds}, {"num", bought}});
    // With the default of 5 the fights count as 10 - 5 = 5, so 5 challenges are left, whether
    // there were 0 or 3 before.
    player.today["arenaFights"] = challengesADay - static_cast<int>(config("arenaBuy", 5));
    now.reply({{"code", done}, {"num", ++bought}});
}

void challenge(Exchange& now) {
    enum { ready, noChallengeLeft, noBountyLeft, himself };
    Player& player = now.player();
    const int id = now.number("id"), kind = now.number("type");
    const Player* rival = contender(now.server, id);
    require(kind >= challengeFight && kind <= bountyFight, "there is no such fight");
    require(rival != nullptr, "there is no such rival");
    require(kind != counterAttack || Player::find(player.arenaReports, id), "he has not beaten the player");
    require(kind != bountyFight || Player::find(player.bounties, id), "no bounty is set on him");
    // Compares addresses, as contender() hands back the player's own object for his id.
    if (rival == &player) return now.code(himself);
    if (kind == challengeFight && !challengesLeft(player)) return now.code(noChallengeLeft);
    if (kind == bountyFight && player.today["bounties"] >= bountiesADay) return now.code(noBountyLeft);
    // From here to the end the battle is prepared: fightRival() needs the foes and onLadder,
    // foughtInArena() the foe and the kind. Nothing is counted yet, and a new challenge replaces
    // one not fought.
    player.foe = id;
    player.onLadder = false;
    player.arenaFight = kind;
    player.foes = formationOf(*rival, enemySide);
    now.reply({{"code", ready}, {"messege", rivalMessages(player.foes)}});
}

void openRowBox(Exchange& now) {
    enum { opened, claimed, notBeaten };
    Player& player = now.player();
    // The client counts rows from 1. Row 0 is rivals 0 to 3, row 1 is rivals 4 to 7.
    const int row = now.number("type") - 1;
    require((row == 0 || row == 1) && !player.rivals.empty(), "there is no such row");
    // A reference into the player's record, so setting it below is what marks the box as claimed.
    int& state = player.ever[row ? "box2" : "box1"];
    if (state) return now.code(claimed);
    auto first = player.rivals.begin() + row * rivalsInARow;
    if (std::any_of(first, first + rivalsInARow, [](const Json& rival) { return rival["beat"] == 0; }))
        return now.code(notBeaten);
    state = 1;
    const ArenaPrize& prize = rowPrizes[row];
    award(player, prize);
    now.reply({{"code", opened}, {"gold", prize.gold}, {"honor", prize.honor}, {"point", prize.points}});
}

void openRankBox(Exchange& now) {
    enum { opened, usedToday, notAmongTheBest };
    Player& player = now.player();
    if (player.today["rankBox"]) return now.code(usedToday);
    // Being turned away here does not use up the day's box; the player may try again once he has
    // climbed.
    if (arenaRankOf(now) > placesWithBox) return now.code(notAmongTheBest);
    player.today["rankBox"] = 1;
    award(player, rankPrize);
    now.reply({{"code", opened}, {"gold", rankPrize.gold}, {"honor", rankPrize.honor}});
}

}  // namespace

// A report is good for one counter-attack; a bounty stays until it is won.
void foughtInArena(Exchange& now, bool won) {
    Player& player = now.player();
    const int kind = player.arenaFight;
    player.deeds.add(Deed::arenaFight);
    // Attempts count whether won or lost, and only here, after the fight.
    if (kind == challengeFight) ++player.today["arenaFights"];
    if (kind == bountyFight) ++player.today["bounties"];
    if (kind == counterAttack) Player::remove(player.arenaReports, player.foe);
    if (!won) return;

    player.deeds.add(Deed::arenaWon);
    const ArenaPrize& prize = kind == bountyFight ? bountyPrize : victoryPrize;
    award(player, prize);
    now.push("SColiseumPrizeSend", {{"gold", prize.gold}, {"honor", prize.honor}});
    if (kind == bountyFight) Player::remove(player.bounties, player.foe);
    // The rivals may have been drawn anew between challenge and battle, so the foe can be missing
    // from the list.
    Json* rival = Player::find(player.rivals, player.foe);
    if (kind == challengeFight && rival) (*rival)["beat"] = 1;
}

// clang-format off
const Answers arenaAnswers{
    {"CArena_init", showStanding},
    {"CArena_report", listArenaReports},
    {"CArena_rivalInfo", showRivals},
    {"CArena_rank", rankArena},
    {"CArena_bonus", listBounties},
    {"CArena_refresh", refreshRivals},
    {"CArena_chance", buyArenaChances},
    {"CArena_RivalFightInfo", challenge},
    {"CRank_box", openRankBox},
    {"CCombat_box", openRowBox},
};
// clang-format on

}  // namespace sandbox
