#pragma once
#include <map>
#include "game/player/QorDataInfoManager.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Role.h"

// A line as the chat shows it. Its name and words are plain text, and must be escaped wherever they go into markup.
class QorMessageInfo : public SChat {
public:
    std::int64_t time = 0;  // when it came, on the process's clock
};

// The chat since the player signed in.
class QorMessageInfoManager : public QorDataInfoManager {
public:
    using Lines = std::vector<Ref<QorMessageInfo>>;
    enum { MSG_WORLD = 1, MSG_HORN, MSG_SYSTEMNOTICE, MSG_SOCIETY, MSG_ALL = 100 };
    int indexChannel = 0;  // the one that the large chat panel shows, or showed last
    std::string draft;     // what the player has typed and not sent; it outlasts the panel

    static Lines getTypeMessages(int type);  // of one channel, the oldest first
    static Lines getMessages();              // of all, without the system's
    Lines getValues() const { return lines; }
    std::map<int, Lines> getMap() const;  // by their channels
    void clears() override;

    Signal<Ref<QorMessageInfo>> onHorn, onSystemNotice;  // what also runs across the top of the screen

protected:
    void initObserver() override;

private:
    void sent(Ref<SChatSend> reply);
    void said(Ref<SChat> line);
    void horns(Ref<SGet_game_horn> record);
    void keep(const Ref<QorMessageInfo>& line);
    Lines lines;  // of all channels, as they came
};
