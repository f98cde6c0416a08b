/*
 * Reads the cells of the activity tables that pack two values into one column, and finds the table
 * behind a page.
 */
#include "game/tables/Activities.h"
#include "engine/core/Convert.h"

void FirstPay::setCell(std::string_view column, const Value& cell) {
    auto pair = column == "num" ? pairOf(cell) : std::nullopt;
    // "{3001,4}" gives hero type 3001 of quality 4 and a count of 1; a plain "5" just sets `num`
    // to 5.
    if (!pair) return set(column, cell);
    heroType = pair->first;
    quality = pair->second;
    num = 1;
}
void FestPrizeData::setCell(std::string_view column, const Value& cell) {
    if (column != "Receive") return set(column, cell);
    auto numbers = numbersOf(toText(cell));
    // With fewer than two numbers both fields keep their defaults.
    if (numbers.size() < 2) return;
    ReceiveType = numbers[0];
    num = numbers[1];
}
HashMapBase* ActivityListData::getValues() const {
    if (tableName == "FirstPay") return &FirstPay::hash();
    if (tableName == "ActivityNum") return &ActivityNum::hash();
    return nullptr;
}
