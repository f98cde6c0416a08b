#pragma once
#include "engine/core/Bytes.h"

// Reads the game-data pack, from which all tables are filled.
class DataDecompress : public Object {
public:
    std::string ShopDataType = "diamond_shop";  // the member with the diamonds on sale, which differs by edition

    // Leaves the buffer empty. A pack that cannot be read throws, and the message names the member: the tables are then not
    // complete, and the game cannot start.
    void decompress(Bytes& pack);
};
