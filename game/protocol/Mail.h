#pragma once
#include "game/protocol/DataBase.h"

// The mailbox.

// `type` 1 coins, 2 diamonds, 3 lucky stars, 5 a hero of kind `num`; else goods.
struct mailItems : Record {
    int type = 0, num = 0, custom = 0;
    FIELDS(type, num, custom)
};

// `time`: seconds it will still be kept. The system writes as "@".
struct newMail : Record {
    int id = 0;
    std::string from, content;
    int time = 0;
    std::vector<Ref<mailItems>> items;
    FIELDS(id, from, content, time, items)
};

// The mails beyond the newest that the client knows.
struct CMailList : Request<26005> {
    int maxId = 0;
    FIELDS(maxId)
};
struct SMailList : Reply<26005> {
    std::vector<Ref<newMail>> mail;
    FIELDS(mail)
};

// New mail waits.
struct SMailNotice : Reply<26001> {};

// Takes what is attached.
struct CGetMailItems : Request<26010> {
    int id = 0;
    FIELDS(id)
};
struct SGetMailItems : Reply<26010, Code> {};

// Deletes a mail.
struct CDeleteMail : Request<26015> {
    int id = 0;
    FIELDS(id)
};
struct SDeleteMail : Reply<26015, Code> {};
