#include "game/features/battle/Position.h"
#include "game/framework/Constants.h"
#include "game/tables/Val.h"

namespace {
constexpr int rowsOfField = 3;
constexpr double rowY[rowsOfField] = {235, 325, 415};
// The columns of one side from left to right. On both sides they lean the same way.
constexpr double columnX[3][rowsOfField] = {{96, 71, 43}, {236, 206, 181}, {371, 346, 321}};
}  // namespace

bool Position::isSeat(int seat) { return seat > 10 && seat < 30 && seat != 20; }

Point Position::getPoint(int seat) {
    if (!isSeat(seat)) missing("a seat of the battle field");
    int cell = seat % 10 - 1;
    int fromFront = cell / rowsOfField;
    int row = cell % rowsOfField;
    if (seat < 20) return {columnX[2 - fromFront][row], rowY[row]};
    return {constants().virtualWidth - Constants::virtualEmbattleWidth + columnX[fromFront][row], rowY[row]};
}

int Position::columnCentre(int seat) {
    int row = (seat % 10 - 1) % rowsOfField;
    return seat - row + 1;
}

Ref<DisplayObject> Position::getPos(int seat) {
    auto point = getPoint(seat);
    auto& marker = instance<Position>().markers.at(size_t(Val::posS2C(seat)));
    if (!marker) marker = create<DisplayObject>();
    marker->setPlace(point.x, point.y);
    return marker;
}
