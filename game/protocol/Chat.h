#pragma once
#include "game/protocol/DataBase.h"

// One line of chat, out and in.

// `type` 1 to everyone, 2 by horn.
struct CChatSend : Request<27010> {
    int type = 0;
    std::string content;
    FIELDS(u8(type), content)
};
struct SChatSend : Reply<27010, Code> {};

// `type` 1 world, 2 horn, 3 system, 4 society; `attr` is the sender's VIP level.
struct SChat : Reply<27020> {
    int type = 0, id = 0;
    std::string name, content;
    int attr = 0;
    FIELDS(u8(type), id, name, content, u8(attr))
};
