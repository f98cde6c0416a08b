/*
 * Keeps players in a ranked order in which a winner takes the place of the one he beat.
 * challengeOnLadder checks a request and stores the opponent in the player; once the fight is
 * over, foughtOnLadder reads that back, counts the fight and hands out prize and place. The
 * loser's list beatenBy links the two directions, since an entry in it is what permits a revenge.
 * settleLadder pays honor for the nights passed, and exchangeHonor spends it. Places count from 1
 * and are changed here through takePlace.
 */
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "sandbox/server/Rivals.h"

#include <algorithm>

// The ranked ladder.
namespace sandbox {
namespace {

constexpr int entryIds = 100000;                                 // added to a player's id, it gives that of his entry
constexpr int topPlaces = 10, placesAbove = 9, placesBelow = 3;  // what a player sees of the ladder
constexpr int revengeFight = 2;                                  // as a `type`; any other is a challenge
// Sent as the type of SColiseumSend, to tell whether the ladder or the list of defeats is out of
// date.
enum Change { ladderChanged = 1, reportsChanged };

int ladderFightsLeft(Player& player) {
    // Bought chances add to the daily allowance: 10 allowed, 2 bought and 7 fought leave 5. The
    // result does not fall below 0, even if the configured number is lowered during the day.
    int allowed = static_cast<int>(config("arenaBattleMax", 10)) + player.today["pvpChances"];
    return std::max(0, allowed - player.today["pvpFights"]);
}

void report(Player& loser, int winner) {
    constexpr size_t mostReports = 20;
    loser.beatenBy.push_back(winner);
    // The newest stands last, so the oldest goes once there are more than 20. One winner may be
    // listed several times.
    if (loser.beatenBy.size() > mostReports) loser.beatenBy.erase(loser.beatenBy.begin());
}

void registerName(Exchange& now) {
    enum { done, nameTaken };
    constexpr size_t longestName = 64;  // bytes
    Player& player = now.player();
    std::string name = now.in.at("name");
    require(!name.empty() && name.size() <= longestName, "the name is empty or too long");
    require(bool(findRow("picture", {{"picture", now.number("picture")}})), "there is no such portrait");
    if (name.starts_with("^.")) return now.code(nameTaken);  // it would pass for a robot's
    for (int id : ladderOf(now.server)) {
        // His own entry is skipped, so a player can register again under the name he already has.
        if (id != player.id && contender(now.server, id)->name() == name) return now.code(nameTaken);
    }
    player.ladderRank = placeOf(now.server, player.id);  // before he has a name, or he would enter at the top
    player.base["arenaname"] = name;
    player.base["picture"] = now.in["picture"];
    // Comes last, when the name is set, with the place worked out before that.
    takePlace(now.server, player, player.ladderRank);
    now.code(done);
}

void exchangeHonor(Exchange& now) {
    enum { done, tooLittle, bagFull = 3 };
    Player& player = now.player();
    int type = now.number("id");
    Row offer = findRow("new_convert", {{"id", type}});
    // Offers are listed by the type of the goods, so the id in the request serves for both. Honor
    // is deducted only after the bag is known to have room.
    if (!offer || player.honor < offer.number("price")) return now.code(tooLittle);
    if (player.full(type)) return now.code(bagFull);
    player.honor -= offer.number("price");
    player.give(type, 1);
    now.code(done);
}

void showLadder(Exchange& now) {
    Player& player = now.player();
    const int own = placeOf(now.server, player.id);
    Json rows = Json::array();
    for (int place = 0; int id : ladderOf(now.server)) {
        ++place;
        // Shows the top 10 and a window around the player: at place 50 these are 1 to 10 and 41 to
        // 53, at place 9 simply 1 to 12. The place is counted before the skip, so the numbers stay
        // true.
        if (place > topPlaces && (place < own - placesAbove || place > own + placesBelow)) continue;
        const Player& holder = *contender(now.server, id);
        rows.push_back({{"pos", place},
                        {"id", entryIds + id},
                        {"rid", id},
                        {"name", holder.name()},
                        {"picture", holder.base["picture"]},
                        {"power", holder.power()}});
    }
    now.reply({{"rank", own},
               {"exp", player.honor},
               {"level", bandOf(own)},
               {"wars", ladderFightsLeft(player)},
               {"chance", player.today["pvpChances"]},
               {"cd", now.server.secondsToMidnight()},
               {"targets", rows}});
}

void listLadderReports(Exchange& now) {
    Json reports = Json::array();
    for (int id : now.player().beatenBy) {
        // A winner who can no longer be found is left out of the list.
        if (const Player* winner = contender(now.server, id))
            reports.push_back({{"id", entryIds + id}, {"name", winner->name()}});
    }
    now.reply({{"lists", reports}});
}

void challengeOnLadder(Exchange& now) {
    enum { ready, noChallengeLeft = 2, himself, placeChanged, impossible = 7 };
    Player& player = now.player();
    // The client sends the id of an entry: 100042 means contender 42. Raising negative input to 0
    // first keeps the subtraction from overflowing, and the result is then a negative id.
    const int id = std::max(0, now.number("id")) - entryIds;
    const bool avenges = now.number("type") == revengeFight;
    const Player* rival = contender(now.server, id);
    if (!ladderFightsLeft(player)) return now.code(noChallengeLeft);
    if (rival == &player) return now.code(himself);
    if (!rival || rival->power() == 0 || !player.hasArenaName()) return now.code(impossible);
    // A revenge needs a defeat on record, but ignores the rival's present place.
    if (avenges && !std::ranges::count(player.beatenBy, id)) return now.code(impossible);
    // The player challenged what he saw at that place; if the rival has moved since, the challenge
    // is refused.
    if (!avenges && placeOf(now.server, id) != now.number("index")) return now.code(placeChanged);
    // Kept for the fight and for foughtOnLadder. No chance is used up yet; that happens when the
    // fight ends.
    player.foe = id;
    player.onLadder = true;
    player.avenges = avenges;
    player.foes = formationOf(*rival, enemySide);
    now.reply({{"code", ready}, {"id", now.in["id"]}, {"messege", rivalMessages(player.foes)}});
}

void buyLadderChance(Exchange& now) {
    enum { done, tooFewDiamonds, noMoreToday = 4 };
    Player& player = now.player();
    // A reference into today's counters, so raising it below changes the stored number and
    // ladderFightsLeft sees it at once.
    int& bought = player.today["pvpChances"];
    if (bought >= player.vipRow().number("jingji_buy")) return now.code(noMoreToday);
    // Rises with each purchase of the day: 30, 55, 90, then 145 diamonds.
    const int price = 15 * bought + 10 * (1 << bought) + 20;
    if (!player.take(diamonds, price)) return now.code(tooFewDiamonds);
    ++bought;
    now.reply({{"code", done}, {"num", bought}, {"wars", ladderFightsLeft(player)}});
}

}  // namespace

void foughtOnLadder(Exchange& now, bool won) {
    constexpr int prizeCoins = 500, prizeHonor = 20;
    Player& player = now.player();
    // Counted whether won or lost, as is the deed below.
    ++player.today["pvpFights"];
    player.deeds.add(Deed::ladderFight);
    auto answered = std::ranges::find(player.beatenBy, player.foe);
    // A revenge uses up one recorded defeat even when it is lost, hence its position before the
    // return.
    if (player.avenges && answered != player.beatenBy.end()) player.beatenBy.erase(answered);
    if (!won) return;

    player.deeds.add(Deed::ladderWon);
    player.honor += prizeHonor;
    player.give(coins, prizeCoins);
    // The smaller number is the better place, so a win never moves the player down: from 8,
    // beating 5 brings him to 5, while beating 12 leaves him at 8.
    takePlace(now.server, player, std::min(placeOf(now.server, player.id), placeOf(now.server, player.foe)));
    now.push("SColiseumPrizeSend", {{"gold", prizeCoins}, {"honor", prizeHonor}});
    now.server.push("SColiseumSend", {{"type", ladderChanged}});
    // Opponents that are not players of the server get no report.
    if (Player* loser = now.server.player(player.foe)) {
        report(*loser, player.id);
        now.server.push("SColiseumSend", {{"type", reportsChanged}}, loser);
    }
}

void settleLadder(Server& server, Player& player, int nights) {
    if (!player.hasArenaName()) return;
    const auto ids = ladderOf(server);
    const int place = placeOf(server, player.id);
    // Honor follows the place held before the pursuer is dealt with, multiplied by the nights:
    // three nights in a band worth 40 bring 120.
    const int honor = nights * findRow("coliseum", {{"id", bandOf(place)}}).number("exp");
    player.honor += honor;
    postLetter(
        server, player, systemSender,
        "排位赛结算：您排在第" + std::to_string(place) + "名，" + std::to_string(honor) + "点荣誉已经到账，可在角斗场兑换奖品。");

    // Overnight the next below tries his luck, and passes a player who is weaker than he.
    const Player* pursuer = place < static_cast<int>(ids.size()) ? contender(server, ids[static_cast<size_t>(place)]) : nullptr;
    // Other players never pass him this way, just contenders that are not players of the server.
    // He loses one place at most, however many nights went by.
    if (pursuer && !server.player(pursuer->id) && pursuer->power() > player.power()) {
        takePlace(server, player, place + 1);
        // Recorded like a lost fight, so the player may take revenge on the pursuer.
        report(player, pursuer->id);
    }
    server.push("SColiseumSend", {{"type", ladderChanged}}, &player);
}

// clang-format off
const Answers ladderAnswers{
    {"CColiseumRegister", registerName},
    {"CColiseumBuy", exchangeHonor},
    {"CColiseumReport", listLadderReports},
    {"CColiseumChance", buyLadderChance},
    {"CColiseumRivalFightInfo", challengeOnLadder},
    {"CColiseumRankInfo", showLadder},
};
// clang-format on

}  // namespace sandbox
