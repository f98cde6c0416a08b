#pragma once
#include <string>
#include <vector>

// The classes whose one object exists now, in the order in which these were made: to find out what a reset has left behind.
std::vector<std::string> instanceNameList();
