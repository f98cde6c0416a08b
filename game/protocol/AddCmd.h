#pragma once
#include "game/protocol/DataBase.h"

// The command table: which record the server sends under a number. What is not in it is skipped, never decoded.
class AddCmd {
public:
    using Make = Ref<DataBase> (*)();
    static Make getClassByModule(int module);  // null when the number is not in the table
};
