/*
 * Translates between the texts in table cells and lists of numbers, pairs or words. The scanning
 * functions do the work, and the field types at the end wrap them, so that a column declared with
 * one of these is parsed when its cell is set.
 */
#include "game/tables/Cells.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"

static constexpr auto digits = "0123456789";

// Anything but a digit only separates, so signs and decimal points are lost: "-5" gives 5, and
// "1.5" gives 1 and 5.
std::vector<int> numbersOf(std::string_view cell) {
    std::vector<int> all;
    for (auto from = cell.find_first_of(digits); from != cell.npos; from = cell.find_first_of(digits, from)) {
        // A run that reaches the end of the cell has no end position, so the size takes its place.
        auto to = std::min(cell.find_first_not_of(digits, from), cell.size());
        all.push_back(toWhole(std::string(cell.substr(from, to - from))));
        from = to;
    }
    return all;
}
std::string unquoted(const std::string& cell) { return replaceFirst(replaceFirst(cell, "\"", ""), "\"", ""); }

// "{7}" becomes 7 and 0. An empty list throws, so callers check for that first.
static Pair firstTwo(const std::vector<int>& numbers) { return {numbers.at(0), numbers.size() > 1 ? numbers[1] : 0}; }
std::vector<Pair> pairsOf(std::string_view cell) {
    std::vector<Pair> all;
    for (auto open = cell.find('{'); open != cell.npos; open = cell.find('{', open + 1)) {
        auto close = cell.find_first_not_of("0123456789,", open + 1);
        // The first character that is neither digit nor comma must be the closing brace. "{12a}"
        // is passed over, and so is "{3001, 4}" because of its space. The search goes on just
        // after the opening brace, so "{{1,2}" still yields its inner pair.
        if (close == cell.npos || cell[close] != '}') continue;
        auto numbers = numbersOf(cell.substr(open, close - open));
        // "{}" and "{,}" hold no number and add nothing.
        if (!numbers.empty()) all.push_back(firstTwo(numbers));
    }
    return all;
}
std::optional<Pair> pairOf(const Value& cell) {
    auto text = toText(cell);
    auto numbers = numbersOf(text);
    // Looser than `pairsOf`: one brace anywhere and one number will do, so spaces are allowed. A
    // plain "5" has no brace and gives nothing, which tells the caller to treat it as an ordinary
    // number.
    if (text.find('{') == text.npos || numbers.empty()) return std::nullopt;
    return firstTwo(numbers);
}

// Writes the form that `pairsOf` reads back.
static Value pairsAsCell(const void* field) {
    std::string cell;
    for (auto& [first, second] : *static_cast<const std::vector<Pair>*>(field))
        cell += "{" + std::to_string(first) + "," + std::to_string(second) + "}";
    return cell;
}
static void setPairs(void* field, const Value& cell) { *static_cast<std::vector<Pair>*>(field) = pairsOf(toText(cell)); }
static void setNumbers(void* field, const Value& cell) { *static_cast<std::vector<int>*>(field) = numbersOf(toText(cell)); }
static void setWords(void* field, const Value& cell) {
    *static_cast<std::vector<std::string>*>(field) = split(toText(cell), ',');
}

// These kinds never travel, so they have no way to read or write bytes.
const FieldType pairsField{.read = nullptr, .write = nullptr, .get = pairsAsCell, .set = setPairs, .plain = false};
const FieldType numbersField{.read = nullptr, .write = nullptr, .get = wholesField.get, .set = setNumbers, .plain = false};
const FieldType wordsField{.read = nullptr, .write = nullptr, .get = textsField.get, .set = setWords, .plain = false};
