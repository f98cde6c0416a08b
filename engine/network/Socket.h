#pragma once
#include <memory>
#include "engine/core/Signal.h"

// A TCP connection whose events arrive between frames, in the order they happened. One object may connect again and again:
// the events of a connection that was replaced or closed reach nobody.
class Socket : public Object {
public:
    Socket();
    ~Socket() override;
    void connect(const std::string& host, int port, int timeoutMilliseconds = 5000);
    bool connected() const;
    void write(std::string_view bytes);  // sent at once; throws while not connected
    std::string readAll();               // what has arrived and was not read yet, also after the other side closed
    void close();                        // tells nobody
    void dispose() override;

    Signal<> onConnect, onData;
    Signal<> onClose;                    // an established connection ended, and not by `close`
    Signal<const std::string&> onError;  // it could not be made: refused, timed out, unknown host

private:
    struct Connection;
    friend void serveSockets();
    std::shared_ptr<Connection> connection;
};
void serveSockets();  // raises what has happened and never waits; before timers in each turn of the loop
