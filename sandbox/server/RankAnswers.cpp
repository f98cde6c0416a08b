/*
 * Answers who leads by a chosen measure, and which heroes someone has. Everyone on the ladder,
 * rival or account, is valued through the same Player members, so both kinds compete in one list.
 * No ranking is stored; each request walks the ladder and sorts anew.
 */
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"

#include <algorithm>

// The rank lists, and the heroes of another player.
namespace sandbox {
namespace {

enum class Ranking { luck = 1, wealth, power, honor };

int rankedValue(const Player& player, Ranking ranking) {
    switch (ranking) {
        case Ranking::luck:
            return player.have(luckyStars);
        case Ranking::wealth:
            return player.have(diamonds);
        case Ranking::power:
            return player.power();
        case Ranking::honor:
            return player.honor;
    }
    // Reached when the client's type is outside 1 to 4, since the cast in listTheBest lets other
    // numbers through.
    throw std::invalid_argument("there is no such rank list");
}

void listTheBest(Exchange& now) {
    constexpr size_t listed = 99;  // from place 100 on one is not ranked
    struct Entry {
        const Player* player;
        int value, band;
    };
    auto ranking = static_cast<Ranking>(now.number("type"));
    std::vector<Entry> entries;
    for (int place = 0; int id : ladderOf(now.server)) {
        const Player* player = contender(now.server, id);
        entries.push_back({player, rankedValue(*player, ranking), bandOf(++place)});
    }
    // Entries arrive in ladder order and the sort is stable, so of two equal values the one higher
    // on the ladder comes first. The band still follows the ladder place, not the place in this
    // list.
    std::ranges::stable_sort(entries, std::greater{}, &Entry::value);
    entries.resize(std::min(entries.size(), listed));

    Json rows = Json::array();
    for (const auto& [player, value, band] : entries)
        rows.push_back({{"index", rows.size() + 1},
                        {"attr", value},
                        {"id", player->id},
                        {"name", player->name()},
                        {"picture", player->base["picture"]},
                        {"custom", band}});
    // The player's own value is sent even when he is not among the 99.
    const Player& own = now.player();
    now.reply({{"type", now.in["type"]}, {"num", rankedValue(own, ranking)}, {"lev", own.base["level"]}, {"ranks", rows}});
}

void showHeroes(Exchange& now) {
    const Player* other = contender(now.server, now.number("id"));
    now.reply({{"heroes", other ? inspectedHeroes(*other) : Json::array()}});
}

}  // namespace

// clang-format off
const Answers rankAnswers{
    {"CRankList", listTheBest},
    {"CRankHero", showHeroes},
    {"CColiseumRivalHero", showHeroes},  // the same question, asked from the ladder
};
// clang-format on

}  // namespace sandbox
