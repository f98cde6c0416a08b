#pragma once
#include <set>
#include "game/player/Message.h"
#include "game/protocol/Mail.h"

// A mail that the client keeps.
class MailData : public newMail {
public:
    std::int64_t getTime = 0;  // when it came, on the process's clock
    bool isRead = false;
    int lastTime() const;                                       // the seconds it is kept from now on; below 0 when that is over
    bool isOver() const { return time > 0 && lastTime() < 0; }  // 0 names no end: it may be rounded, or mean for ever
    bool isSystem() const { return from == "@"; }
};

// The player's mailbox: asks only for what is new, remembers what was read, and takes or deletes one mail at a time.
class MailMessage : public Message {
public:
    std::vector<Ref<MailData>> emails;  // unread ones first, then those that are kept longest

    bool isNotice() const;       // something is unread
    static void sendMailList();  // shows the mails, after asking for new ones where there may be some
    static void sendGetMailItmes(int id);
    static void sendDeleteMail(int id);
    void updateNotice(int id = -1);  // a mail that was read just now, if any
    void clear() override;

protected:
    void addListenerHandler() override;

private:
    std::set<int>& getReceiveList();
    void savetReceiveList();
    static void act(int id, const Ref<DataBase>& request);
    void forgetMails();  // they are asked for again
    void listed(Ref<SMailList> reply);
    void newMailWaits();
    void itemsTaken(Ref<SGetMailItems> reply);
    void deleted(Ref<SDeleteMail> reply);
    Ref<MailData> find(int id) const;
    void drop(int id);
    void tidy();
    void updateView();

    bool isGetServerData = false;  // the list came, and no news since
    int maxId = 0;                 // the newest mail ever received
    int deleteId = 0;              // the mail that waits to be taken or deleted
    std::set<int> receiveList;     // those read, as the local record keeps them
    bool receiveListLoaded = false;
};
