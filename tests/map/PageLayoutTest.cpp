/*
 * Checks that neighbouring map pages meet without a visible cut, by comparing the scenery at their
 * common edge from both sides.
 */
#include <gtest/gtest.h>
#include <algorithm>
#include <cstdlib>
#include "game/features/map/pages/PageLayout.h"

namespace {

constexpr int chapters = 12, pageWidth = 960;

int leftOf(const MapPiece& piece) { return piece.flip & MapPiece::acrossX ? piece.x - piece.art.width : piece.x; }

// Each page is cut at its edge, so what reaches well beyond it must go on on the neighbour, whose origin lies at `shift`.
void expectTwins(const PageLayout& page, const PageLayout& neighbour, int shift) {
    constexpr int unnoticed = 25, tolerance = 2;
    int edge = std::max(0, shift);
    for (auto& piece : page.scenery) {
        // The smaller overhang decides. With the edge at 960, a piece from 900 to 980 has 60 on
        // one side and 20 on the other, so it is skipped.
        if (std::min(edge - leftOf(piece), leftOf(piece) + piece.art.width - edge) < unnoticed) continue;
        auto isTwin = [&](const MapPiece& other) {
            // Adding `shift` brings the neighbour's piece into this page's coordinates.
            bool inLine = std::abs(leftOf(other) + shift - leftOf(piece)) <= tolerance && other.y == piece.y;
            return inLine && &other.art == &piece.art;
        };
        EXPECT_TRUE(std::ranges::any_of(neighbour.scenery, isTwin)) << piece.art.texture << " at " << piece.x << ", " << piece.y;
    }
}

TEST(PageLayout, chaptersJoinWithoutASeam) {
    for (int chapter = 1; chapter < chapters; ++chapter) {
        SCOPED_TRACE(chapter);
        auto& page = *PageLayout::ofChapter(chapter);
        auto& next = *PageLayout::ofChapter(chapter + 1);
        expectTwins(page, next, pageWidth);
        // Seen from the next page the shift is -960, which puts the edge at 0.
        expectTwins(next, page, -pageWidth);
    }
}

}  // namespace
