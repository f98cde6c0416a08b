#pragma once
#include "game/protocol/DataBase.h"

// Activity pages: invitations, sharing, rating, first charge and gift codes.

// Which pages are open.
struct FestIds : Record {
    int id = 0;
    FIELDS(u8(id))
};
struct CStartFest : Request<25001> {};
struct SStartFest : Reply<25001> {
    std::vector<Ref<FestIds>> ids;
    FIELDS(ids)
};

// The gift cards. `code` is the player's own invitation code.
struct FestValues : Record {
    int id = 0, val = 0, num = 0, state = 0;
    FIELDS(u8(id), val, u8(num), u8(state))
};
struct CDiamondFest : Request<25002> {};
struct SDiamondFest : Reply<25002> {
    int code = 0;
    std::string loadUrl, ratingUrl;
    std::vector<Ref<FestValues>> ids;
    FIELDS(code, loadUrl, ratingUrl, ids)
};

// Shared, or liked.
struct CTamselShare : Request<25030> {
    int id = 0;
    FIELDS(u8(id))
};
struct STamselShare : Reply<25030> {
    int code = 0, id = 0, num = 0;
    FIELDS(u8(code), u8(id), num)
};

// The reward for it; `num` seconds until the next share counts.
struct CTamselSharePrize : Request<25031> {
    int id = 0;
    FIELDS(u8(id))
};
struct STamselSharePrize : Reply<25031> {
    int code = 0, id = 0, num = 0;
    FIELDS(u8(code), u8(id), num)
};

// The first charge: 0 its gift can be claimed, 1 nothing was charged, 2 claimed.
struct CFirstPayStart : Request<25032> {};
struct SFirstPayStart : Reply<25032, Code> {};

// Claims it.
struct CFirstPayPrize : Request<25033> {};
struct SFirstPayPrize : Reply<25033, Code> {};

// The reward for invited friends; `num` is the next step.
struct CInviteGetPrize : Request<25034> {};
struct SInviteGetPrize : Reply<25034> {
    int code = 0, num = 0, state = 0;
    FIELDS(u8(code), u8(num), u8(state))
};

// The reward for their logins.
struct CLoginGetPrize : Request<25038> {};
struct SLoginGetPrize : Reply<25038> {
    int code = 0, num = 0, state = 0;
    FIELDS(u8(code), u8(num), u8(state))
};

// Rated.
struct CGrade : Request<25035> {};
struct SGrade : Reply<25035, Code> {};

// The reward for rating.
struct CGradeGetPrize : Request<25036> {};
struct SGradeGetPrize : Reply<25036, Code> {};

// Names who invited the player.
struct CInviteVerify : Request<25040> {
    int account = 0;
    FIELDS(account)
};
struct SInviteVerify : Reply<25040, Code> {};

// The reward for naming him.
struct CVerifyGetPrize : Request<25041> {};
struct SVerifyGetPrize : Reply<25041, Code> {};

// A gift code.
struct CActivateKey : Request<25044> {
    std::string key;
    FIELDS(key)
};
struct SActivateKey : Reply<25044, Code> {};

// A flag for each charge pack: 1 doubles its diamonds.
struct CPayDouble : Request<25046> {};
struct SPayDouble : Reply<25046> {
    std::vector<int> doubleids;
    FIELDS(doubleids)
};

// Nobody reads it.
struct FestItem : Record {
    int tid = 0, num = 0;
    FIELDS(tid, u8(num))
};
struct SBuyFest : Reply<25004> {
    int code = 0;
    std::vector<Ref<FestItem>> items;
    FIELDS(u8(code), items)
};
