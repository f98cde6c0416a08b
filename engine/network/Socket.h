#pragma once
#include "engine/core/Signal.h"
#include <memory>

// A TCP connection whose events arrive between frames. A close is told only when the other side or the network did it.
class Socket : public Object {
public:
    Socket();
    ~Socket() override;
    void connect(const std::string& host, int port, int timeoutMilliseconds = 5000);
    bool connected() const;
    void write(std::string_view bytes);                 // sent at once; throws while not connected
    std::string readAll();                              // what has arrived
    void close();                                       // tells nobody
    void dispose() override;

    Signal<> onConnect, onClose, onData;
    Signal<const std::string&> onError;                 // refused, timed out, broken

private:
    struct Connection;
    std::shared_ptr<Connection> connection;
};
void serveSockets();                                    // raises what has arrived; before timers in each turn of the loop
