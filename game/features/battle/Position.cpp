/*
 * Turns a seat into a point by way of its cell within the side: the cell divided by the rows gives
 * the column counted from the front, and the remainder gives the row. The centre functions use the
 * same cell to step to another seat, and getPos() wraps the point in a marker.
 */
#include "game/features/battle/Position.h"
#include "game/framework/Constants.h"

namespace {

constexpr int rowsOfField = 3, columnsOfSide = 3;
constexpr double rowY[rowsOfField] = {235, 325, 415};
// The columns of one side from left to right. On both sides they lean the same way.
constexpr double columnX[columnsOfSide][rowsOfField] = {{96, 71, 43}, {236, 206, 181}, {371, 346, 321}};

// Counted from 0 on either side.
int cellInSide(int seat) { return Val::posS2C(seat) % Val::SEAT_COUNT; }

}  // namespace

bool Position::isSeat(int seat) {
    auto isOfSide = [seat](int firstSeat) { return seat >= firstSeat && seat < firstSeat + Val::SEAT_COUNT; };
    return isOfSide(Val::firstOwnSeat) || isOfSide(Val::firstEnemySeat);
}

Point Position::getPoint(int seat) {
    if (!isSeat(seat)) missing("a seat of the battle field");
    int fromFront = cellInSide(seat) / rowsOfField;
    int row = cellInSide(seat) % rowsOfField;
    // The player's front is his rightmost column, so the table is read backwards: cell 0 takes
    // columnX[2][0] and lands on 371, 235.
    if (Val::isOwnSeat(seat)) return {columnX[columnsOfSide - 1 - fromFront][row], rowY[row]};
    return {constants().virtualWidth - Constants::virtualEmbattleWidth + columnX[fromFront][row], rowY[row]};
}

// From cell 7 this goes back 7 and on 4, to cell 4 of the nine.
int Position::sideCentre(int seat) { return seat - cellInSide(seat) + Val::SEAT_COUNT / 2; }
int Position::columnCentre(int seat) { return seat - cellInSide(seat) % rowsOfField + rowsOfField / 2; }

Ref<DisplayObject> Position::getPos(int seat) {
    auto point = getPoint(seat);
    // One marker per seat is made at first use and then shared, so whoever asks for that seat gets
    // the same object.
    auto& marker = instance<Position>().markers.at(size_t(Val::posS2C(seat)));
    if (!marker) marker = create<DisplayObject>();
    marker->setPlace(point.x, point.y);
    return marker;
}
