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
    bool stopWatching(int command) { return _hash.erase(command) > 0; }  // no reply is missed any more; whether one was awaited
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
    void lookForLateReplies();
    void removeListeners();
    std::map<int, std::int64_t> _hash;  // the commands that are not answered, and since when each waits
    std::set<int> overdue;              // those whose late reply was reported and has not come since
    Ref<Timer> _timer = create<Timer>(watchPeriod);
};
inline GameSocket& gameSocket() { return instance<GameSocket>(); }
