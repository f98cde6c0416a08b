#pragma once
#include "game/protocol/DataBase.h"

// Notices, the server's message codes, feedback and a purchase's receipt.

// A newer version and where it is. Nobody reads it.
struct SUpdate : Reply<10000> {
    std::string versions, url;
    FIELDS(versions, url)
};

// A message for the player: its `type` says when it is shown.
struct SMsgCode : Reply<10001> {
    static constexpr int atOnce = 1, afterBattle = 2;
    int type = 0, code = 0;
    FIELDS(u8(type), code)
};

// A new notice waits.
struct SNewNotice : Reply<10004> {};

// The notices in the order they are shown.
struct noticeVO : Record {
    int id = 0;
    std::string msg;
    FIELDS(id, msg)
};
struct CNotice : Request<10005> {};
struct SNotice : Reply<10005> {
    std::vector<Ref<noticeVO>> notice;
    FIELDS(notice)
};

// What the player tells the makers: `type` 1 a suggestion, 2 a fault. Reply: 0 received, 1 refused.
struct CFeedback : Request<10010> {
    int type = 0;
    std::string content;
    FIELDS(u8(type), content)
};
struct SFeedback : Reply<10010, Code> {};

// A purchase's receipt, which is sent until the server has credited it.
struct CDiamondshop : Request<10011> {
    std::string platform, receipt;
    int rand = 0;
    std::string signature;
    FIELDS(platform, secret(receipt), rand, secret(signature))
};
struct SDiamondshop : Reply<10011, Code> {
    enum { credited, creditedBefore };  // any other `code` is a failure
};
