#pragma once
#include "engine/core/Value.h"

// What a value becomes when it is stored into a field of another type. Tables, records and stored settings rely on it:
// their numbers may come as texts and the other way round. Nothing that arrives from outside makes these fail.

int toWhole(const Value& value);  // cut toward zero and wrapped to 32 bits; 0 for what is no number
int toWhole(double number);
double toNumber(const Value& value);     // a text may have blanks around it: 0 when empty, not-a-number when it is no number
bool toFlag(const Value& value);         // a number other than 0, or a text that is not empty
std::string toText(const Value& value);  // the shortest that reads as the same number: "5", "0.1"; a list's items with commas
std::string toText(double number);
