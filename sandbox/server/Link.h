#pragma once

#include <memory>
#include <string>

namespace sandbox {

// One client's TCP connection; nothing here ever waits.
class Link {
public:
    struct Socket;
    explicit Link(std::unique_ptr<Socket> socket);
    ~Link();

    void receive(std::string& into);  // appends what has arrived
    void send(std::string& from);     // takes what the socket accepts from the front
    void close();
    bool open() const;  // false once either side has closed

private:
    std::unique_ptr<Socket> _socket;
};

// Listens on a loopback port. Throws std::runtime_error when the port cannot be had.
class Listener {
public:
    explicit Listener(int port);
    ~Listener();

    int port() const;
    std::unique_ptr<Link> accept();  // none when nobody waits

private:
    struct Acceptor;
    std::unique_ptr<Acceptor> _acceptor;
};

}  // namespace sandbox
