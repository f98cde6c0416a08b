#pragma once
#include <map>
#include <set>
#include "engine/core/Timer.h"
#include "game/protocol/Connection.h"

// The one connection to the game server. It notices when a reply is late, and is the place that decides what the player
// sees when the server cannot be reached.
class GameSocket : public Connection {
public:
    Signal<> socketConnected, ioError, socketClose;  // good for one attempt to connect: join after `connect`

    void connect(const std::string& ip, int port);
    bool sendData(const Ref<DataBase>& request);  // whether it went out, so that a reply will come
    bool awaits(int command) const { return _hash.contains(command); }
    bool awaitsAny() const;                                   // reply but that to a ping
    void stopWatching(int command) { _hash.erase(command); }  // no reply is missed any more

    // The same for all that was asked for earlier and can be asked for again. Tells whether there was any.
    bool stopWatchingBefore(std::int64_t moment);

    void watchOverdue();                 // gives late replies their time anew: the server was only slow
    void getMsgDialog(int command = 0);  // the server is out of reach, or owes the reply to a command
    void tellAfterReplay();              // of the loss, or why the server serves the player no more
    bool isOutOfReach() const { return !connected() || !overdue.empty(); }
    double waitingFor(int command) const;  // for so many seconds; what arrived meanwhile is left out
    static bool replaysBattle();           // nothing disturbs the player meanwhile
    void dispose() override;

protected:
    void construct() override;
    void dispatchData(const Ref<DataBase>& record) override;
    void connectHandler() override;
    void closeHandler() override;
    void ioErrorHandler(const std::string& why) override;
    void arrived(size_t bytes) override;

private:
    static constexpr double patience = 12;    // seconds
    static constexpr int watchPeriod = 2000;  // milliseconds
    struct Wait {
        std::int64_t sent;
        std::int64_t since;  // later, when much has arrived meanwhile
    };
    void lookForLateReplies();
    void removeListeners();
    std::map<int, Wait> _hash;           // the commands that are not answered
    std::set<int> overdue;               // those whose late reply was reported and has not come since
    bool saidSomethingInReplay = false;  // the server: it explains a loss, until the battle's result is shown
    Ref<Timer> _timer = create<Timer>(watchPeriod);
};
inline GameSocket& gameSocket() { return instance<GameSocket>(); }
