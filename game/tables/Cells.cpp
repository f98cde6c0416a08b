#include "game/tables/Cells.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"

static constexpr auto digits = "0123456789";

std::vector<int> numbersOf(std::string_view cell) {
    std::vector<int> all;
    for (auto from = cell.find_first_of(digits); from != cell.npos; from = cell.find_first_of(digits, from)) {
        auto to = std::min(cell.find_first_not_of(digits, from), cell.size());
        all.push_back(toWhole(std::string(cell.substr(from, to - from))));
        from = to;
    }
    return all;
}
std::vector<Pair> pairsOf(std::string_view cell) {
    std::vector<Pair> all;
    for (auto open = cell.find('{'); open != cell.npos; open = cell.find('{', open + 1)) {
        auto close = cell.find_first_not_of("0123456789,", open + 1);
        if (close == cell.npos || cell[close] != '}') continue;
        auto numbers = numbersOf(cell.substr(open, close - open));
        if (numbers.empty()) continue;
        all.push_back({numbers[0], numbers.size() > 1 ? numbers[1] : 0});
    }
    return all;
}
std::optional<Pair> pairOf(const Value& cell) {
    auto text = toText(cell);
    auto numbers = numbersOf(text);
    if (text.find('{') == text.npos || numbers.empty()) return std::nullopt;
    return Pair{numbers[0], numbers.size() > 1 ? numbers[1] : 0};
}

const FieldType pairsField{
    nullptr, nullptr,
    [](const void* field) {
        std::string cell;
        for (auto& [first, second] : *static_cast<const std::vector<Pair>*>(field))
            cell += "{" + std::to_string(first) + "," + std::to_string(second) + "}";
        return Value(cell);
    },
    [](void* field, const Value& cell) { *static_cast<std::vector<Pair>*>(field) = pairsOf(toText(cell)); }, false};
const FieldType numbersField{
    nullptr, nullptr, wholesField.get,
    [](void* field, const Value& cell) { *static_cast<std::vector<int>*>(field) = numbersOf(toText(cell)); }, false};
const FieldType wordsField{
    nullptr, nullptr, textsField.get,
    [](void* field, const Value& cell) { *static_cast<std::vector<std::string>*>(field) = split(toText(cell), ','); }, false};
