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
    bool giveUp(int command) { return _hash.erase(command) > 0; }  // does not miss its reply any more; whether it was awaited
    void getMsgDialog(int command = 0);                            // the server is out of reach, or owes the reply to a command
    void tellAfterReplay();                                        // of the loss, or why the server serves the player no more
    bool isOutOfReach() const { return !connected() || !overdue.empty(); }
    std::int64_t silence(int command) const;  // how long its reply has been awaited, in milliseconds
    static bool replaysBattle();              // nothing disturbs the player meanwhile
    void dispose() override;

protected:
    void construct() override;
    void dispatchData(const Ref<DataBase>& record) override;
    void connectHandler() override;
    void closeHandler() override;
    void ioErrorHandler(const std::string& why) override;
    void receive() override;

private:
    static constexpr int patience = 12000, watchPeriod = 2000;  // milliseconds
    void lookForLateReplies();
    void removeListeners();
    std::map<int, std::int64_t> _hash;  // the commands that are not answered, and since when each waits
    std::set<int> overdue;              // those whose late reply was reported and has not come since
    std::int64_t lastArrival = 0;       // of any bytes
    Ref<Timer> _timer = create<Timer>(watchPeriod);
};
inline GameSocket& gameSocket() { return instance<GameSocket>(); }
