#include "sandbox/server/Exchange.h"
#include "sandbox/server/Fight.h"
#include "sandbox/tables/Parts.h"

#include <algorithm>

// Recordings of how others have won a stage. They are fought out when asked for, each always with the same luck.
namespace sandbox {
namespace {

constexpr int videosAStage = 3;

struct Video {
    Row robot;
    Player player;
    Fight fight;
};

// Heroes step aside for those that the stage lends.
void makeRoom(Player& player, const Fighters& helpers) {
    std::set<int> taken;
    for (const Fighter& helper : helpers)
        taken.insert(helper.seat);
    for (Json& hero : player.heroes) {
        int seat = hero["seat"];
        while (!taken.insert(seat).second)
            seat = ownSide + (seat - ownSide) % cellsASide + 1;
        hero["seat"] = seat;
    }
}

// The places count from 1. A team that loses tries again with every hero a level higher, until it wins.
Video videoOf(int id, int place) {
    Row stage = findRow("tollgate", {{"id", id}});
    require(stage && place >= 1 && place <= videosAStage, "there is no such video");
    const std::vector<Row> robots = allRows("robot");
    int number = id * videosAStage + place - 1;
    Luck luck = seededLuck(static_cast<unsigned>(number));

    Player player;
    player.beVeteran(std::min(id, lastStage), number);
    makeRoom(player, helpersOf(stage));
    for (int attempt = 0; attempt < Player::highestLevel; ++attempt) {
        Fight fight(std::ref(luck), {formationOf(player, ownSide), helpersOf(stage), monstersOf(stage)});
        if (fight.won()) return {robots[static_cast<size_t>(number) % robots.size()], player, fight};
        for (Json& hero : player.heroes)
            hero["level"] = std::min(Player::highestLevel, hero["level"].get<int>() + 1);
    }
    throw std::logic_error("nobody wins the stage");
}

// Only the main line is recorded.
void listVideos(Exchange& now) {
    Json best = Json::array();
    int stage = now.number("tollgateid");
    for (int place = 1; place <= videosAStage && stage >= 1 && stage <= lastStage; ++place) {
        Video video = videoOf(stage, place);
        best.push_back(
            {{"name", video.robot.text("name")}, {"power", video.player.power()}, {"picture", video.robot.number("picture")}});
    }
    now.reply({{"videoRankInfo", best}});
}

void playVideo(Exchange& now) {
    Video video = videoOf(now.number("tollgateid"), now.number("id"));
    Json heroes = video.player.heroesOnShow();
    const Fighters team = formationOf(video.player, ownSide);
    for (size_t i = 0; i < team.size(); ++i) {
        heroes[i]["hp"] = team[i].values.hp;
        heroes[i]["attack"] = team[i].values.attack;
        heroes[i].erase("foster");
        heroes[i].erase("seat5");
    }
    Json record{{"iswin", video.fight.won()}, {"videoHeroes", video.fight.start()}, {"videoCommands", video.fight.actions()}};
    now.reply({{"heroes", heroes}, {"videoData", Json::array({record})}});
}

}  // namespace

// clang-format off
const Answers videoAnswers{
    {"CVideoRank", listVideos},
    {"CVideoInfo", playVideo},
};
// clang-format on

}  // namespace sandbox
