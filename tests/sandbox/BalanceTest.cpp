/*
 * Lets two simulated players go through the main line and holds their results against bounds, so
 * that a change to the tables that makes the game too easy or too hard fails. The chapter counts
 * come from the Gamer and include his training fights.
 */
#include "sandbox/tables/Parts.h"
#include "tests/sandbox/Gamer.h"

#include <gtest/gtest.h>

using namespace sandbox;

namespace {

constexpr int endOfFirstChapter = 24, endOfThirdChapter = 66;

void printChapters(const Gamer& gamer) {
    for (auto& [number, chapter] : gamer.chapters)
        fmt::print("chapter {}: {} fights, {} defeats\n", number, chapter.fights, chapter.defeats);
}

}  // namespace

TEST(SandboxBalance, aCarelessPlayerPassesTheFirstChapterAndThenLosesToBosses) {
    Gamer gamer(Gamer::Style::careless);
    // False means that he gave up before passing stage 66; the next bound makes sure that this
    // happened after stage 24.
    EXPECT_FALSE(gamer.playMainLine(endOfThirdChapter));
    printChapters(gamer);
    EXPECT_GT(gamer.account().nextStage(), endOfFirstChapter);
    EXPECT_LE(gamer.chapters[1].defeats, 1);
    EXPECT_GT(gamer.chapters[1].greatSkills, 0);
    EXPECT_GT(gamer.chapters[2].bossDefeats, 0);
}

TEST(SandboxBalance, aSensiblePlayerAffordsWhatHeNeedsAndWinsEveryStageOfEveryMode) {
    Gamer gamer(Gamer::Style::sensible);
    ASSERT_TRUE(gamer.playMainLine(lastStage)) << "stuck at " << gamer.account().nextStage();
    printChapters(gamer);
    // The division drops the remainder: 30 fights allow 6 defeats, as 30 / 4 is 7. A chapter of
    // fewer than four fights would fail even without a defeat.
    for (auto& [number, chapter] : gamer.chapters)
        EXPECT_LT(chapter.defeats, chapter.fights / 4) << number;
    EXPECT_GT(gamer.account().deeds.ever(Deed::forge), 25);
    EXPECT_GT(gamer.account().deeds.ever(Deed::addStar), 4);

    for (const Row& stage : allRows("tollgate")) {
        // Zero means that the stage has no harder counterpart. Otherwise the number is the stage
        // to win next.
        if (int harder = stage.number("nightmare")) {
            ASSERT_TRUE(gamer.winWithAllStars(stage.number("id"))) << stage.number("id");
            ASSERT_TRUE(gamer.win(harder)) << harder;
        }
    }
    EXPECT_EQ(gamer.server.complaints, std::vector<std::string>{});
}
