#pragma once
#include <string>
#include <vector>

class Table;

// The tables of the game-data pack, in the order in which the client must read them.
const std::vector<std::string>& packedTables();

// A table as the client reads it: an AMF3 array of anonymous objects. A column is one of numbers when all its cells are.
std::string encodeTable(const Table& table);

// The whole pack: a zlib stream of named tables.
std::string gamePack();
