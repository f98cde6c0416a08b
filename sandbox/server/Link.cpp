/*
 * Wraps asio's TCP sockets in reads and writes that work on the caller's strings and return at
 * once. A Listener binds to the loopback address and turns each waiting connection into a Link,
 * whose receive and send are then called again and again. The io_contexts are never run, because
 * only synchronous calls are used; non-blocking mode makes those report would_block instead of
 * waiting. Any other error in receive or send closes the socket, which open() then shows.
 */
#include "sandbox/server/Link.h"

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>

#include <array>
#include <stdexcept>

namespace sandbox {

using asio::ip::tcp;

// The socket refers to the context, so the context is declared first and destroyed last.
struct Link::Socket {
    asio::io_context context;
    tcp::socket socket{context};
};

struct Listener::Acceptor {
    asio::io_context context;
    tcp::acceptor acceptor{context};
};

Link::Link(std::unique_ptr<Socket> socket) : _socket(std::move(socket)) {}
Link::~Link() = default;

void Link::receive(std::string& into) {
    std::array<char, 16384> block;
    asio::error_code error;
    while (open()) {
        size_t count = _socket->socket.read_some(asio::buffer(block), error);
        // Bytes are kept before the error is looked at. The peer's end of stream also arrives as
        // an error, and so closes the link.
        into.append(block.data(), count);
        if (error == asio::error::would_block) return;
        if (error) close();
    }
}

void Link::send(std::string& from) {
    asio::error_code error;
    while (open() && !from.empty()) {
        // A write may take only part of the text; the rest stays in front for the next call.
        from.erase(0, _socket->socket.write_some(asio::buffer(from), error));
        if (error == asio::error::would_block) return;
        if (error) close();
    }
}

void Link::close() {
    asio::error_code ignored;
    _socket->socket.close(ignored);
}

bool Link::open() const { return _socket->socket.is_open(); }

Listener::Listener(int port) : _acceptor(std::make_unique<Acceptor>()) {
    tcp::endpoint endpoint(asio::ip::address_v4::loopback(), static_cast<uint16_t>(port));
    tcp::acceptor& acceptor = _acceptor->acceptor;
    asio::error_code error;
    acceptor.open(endpoint.protocol(), error);
    acceptor.set_option(tcp::acceptor::reuse_address(true), error);
    acceptor.bind(endpoint, error);
    // Skipped after a failed bind, so that the message below names the bind's error.
    if (!error) acceptor.listen(tcp::acceptor::max_listen_connections, error);
    if (error) throw std::runtime_error("cannot listen on port " + std::to_string(port) + ": " + error.message());
    acceptor.non_blocking(true);
}

Listener::~Listener() = default;

// Asks the socket itself, so a Listener made with port 0 tells the port the system chose.
int Listener::port() const { return _acceptor->acceptor.local_endpoint().port(); }

std::unique_ptr<Link> Listener::accept() {
    auto socket = std::make_unique<Link::Socket>();
    asio::error_code error;
    _acceptor->acceptor.accept(socket->socket, error);
    if (error) return nullptr;
    socket->socket.non_blocking(true, error);
    socket->socket.set_option(tcp::no_delay(true), error);
    return std::make_unique<Link>(std::move(socket));
}

}  // namespace sandbox
