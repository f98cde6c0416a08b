#pragma once
#include "engine/core/Fields.h"

// What the client sends to the game server and hears from it: its fields in order, under a command number.
// Most have fields of their own; a reply may also borrow those of another record.
struct DataBase : Record {
    virtual int getCmd() const { return 0; }  // 0 for what travels only inside others
};
template <int Number, class Base = DataBase>
struct Request : Base {
    static constexpr int CMD = Number;
    int getCmd() const override { return Number; }
};
template <int Number, class Base = DataBase>
struct Reply : Base {
    static constexpr int CMD = Number;
    int getCmd() const override { return Number; }
};

// A text that another player wrote, such as his name: it arrives fit to be shown, see `ForeignText`.
extern const FieldType foreignField;
inline FieldPlace foreign(const std::string& f) { return {&f, foreignField}; }

// The reply that only says how it went: 0 done, other small numbers a refusal, from 127 on an error of the server.
struct Code : DataBase {
    int code = 0;
    FIELDS(u8(code))
};
