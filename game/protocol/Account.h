#pragma once
#include "game/protocol/DataBase.h"

// Login, verification code, password, and what keeps the connection alive.

// Registers (`type` 1) or logs in (2). `status` 10 registered, 11 exists already, 20 logged in, from 21 on refused.
struct CZUMQLogin : Request<11000> {
    int type = 0, rand = 0, sid = 0;
    std::string platform, account, password, signature;
    FIELDS(u8(type), rand, i16(sid), platform, account, secret(password), secret(signature))
};
struct SZUMQLogin : Reply<11000> {
    enum Status {
        registered = 10,
        exists = 11,
        loggedIn = 20,
        unknownAccount = 21,
        wrongPassword = 22,
        noPassword = 23,
        failed = 127
    };
    static constexpr int newRole = 1;  // the `progress` of one who has no hero yet
    int status = 0, progress = 0, id = 0;
    FIELDS(u8(status), u8(progress), id)
};

// Not in the command table: never decoded.
struct SCreate_role : Reply<11002> {
    int state = 0;
    FIELDS(u8(state))
};

// Asked when the program is active again.
struct CPingSocket : Request<11016> {};
struct SPingSocket : Reply<11016> {};

// Nobody reads it.
struct SMatchUser : Reply<11103, Code> {};

// Asks for everything about the player; the reply leads on to the city.
struct CRetrieveAllData : Request<11104> {};
struct SRetrieveAllData : Reply<11104, Code> {};

// Sends a code to the phone whose number is the account's name.
struct CGetVerifyCode : Request<11111> {
    std::string account;
    FIELDS(account)
};
struct SGetVerifyCode : Reply<11111, Code> {};

// A new password for who has that code.
struct CResetPassword : Request<11112> {
    std::string account;
    int verifyCode = 0;
    std::string password;
    FIELDS(account, secret(verifyCode), secret(password))
};
struct SResetPassword : Reply<11112, Code> {};

// Nobody reads it.
struct SCreate_name : Reply<23001, Code> {};
