#pragma once
#include "engine/core/Bytes.h"

// A game-data pack of these members, each written as a JSON list of rows: "hero [{...}]".
Bytes packOf(std::initializer_list<std::string_view> members);
void loadTables(std::initializer_list<std::string_view> members);
