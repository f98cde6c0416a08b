#pragma once
#include <optional>
#include "engine/core/Fields.h"

// Two numbers that stand together in a cell: mostly a kind of goods and how many.
struct Pair {
    int first = 0, second = 0;
};

// "{1001,5}{1002,3}". Braces that hold anything but digits and commas do not count.
std::vector<Pair> pairsOf(std::string_view cell);
std::optional<Pair> pairOf(const Value& cell);      // of a cell that holds either a plain number or "{3001, 4}"
std::vector<int> numbersOf(std::string_view cell);  // every run of digits
std::string unquoted(const std::string& cell);      // without its first two double quotes

// For FIELDS: a column of such pairs, one of any text with numbers in it, and one of texts with commas between them.
extern const FieldType pairsField, numbersField, wordsField;
inline FieldPlace pairs(const std::vector<Pair>& field) { return {&field, pairsField}; }
inline FieldPlace numbers(const std::vector<int>& field) { return {&field, numbersField}; }
inline FieldPlace words(const std::vector<std::string>& field) { return {&field, wordsField}; }
