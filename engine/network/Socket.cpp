/*
 * Runs TCP connections without ever blocking the loop that calls `serveSockets`. Each call lets
 * asio run the handlers that are due, which only change a connection's state, and then `serve`
 * turns that state into signals on the owning `Socket`. A connection is shared by its `Socket` and
 * by a closure in `Network`, which is dropped after the first `serve` that leaves it without an
 * owner. `connect` and `write` raise nothing themselves; what comes of them shows in a later turn.
 */
#include "engine/network/Socket.h"
#include <array>
#include <asio.hpp>
#include <deque>
#include <functional>
#include "engine/core/Clock.h"

using asio::ip::tcp;

// Never destroyed, for that would wait until a name server has answered or the system has given it up.
static asio::io_context& context() {
    static auto& it = *new asio::io_context;
    return it;
}

struct Socket::Connection : std::enable_shared_from_this<Connection> {
    // The deadline is set once, so it covers the name lookup and all addresses together: with 5000
    // ms, a first address that fails after 3000 leaves 2000 for the rest.
    Connection(Socket* owner, int timeout) : owner(owner), deadline(systemClock().milliseconds() + timeout) {}

    // What is under way knows the connection without holding it: letting go of a connection cancels it.
    void reach(const std::string& host, int port) {
        asio::error_code isName;
        if (auto address = asio::ip::make_address(host, isName); !isName) {
            addresses.emplace_back(address, static_cast<unsigned short>(port));
            return reachNext({});
        }
        resolver.async_resolve(host, std::to_string(port), tcp::resolver::numeric_service,
                               [known = weak_from_this()](asio::error_code e, const tcp::resolver::results_type& found) {
                                   auto self = known.lock();
                                   // `end` and the timeout change the state, so an answer that
                                   // comes late is dropped here.
                                   if (!self || self->state != State::calling) return;
                                   self->addresses.assign(found.begin(), found.end());
                                   self->reachNext(e);
                               });
    }
    void reachNext(asio::error_code last) {
        // A failed lookup also ends here: it gives no addresses, and its error becomes the reason.
        if (addresses.empty()) {
            error = last;
            state = State::refused;
            return;
        }
        auto to = addresses.front();
        addresses.pop_front();
        // A socket that failed is still open. `async_connect` opens a closed one for the protocol
        // of the next address, be it IPv4 or IPv6.
        socket.close(error);
        socket.async_connect(to, [known = weak_from_this()](asio::error_code e) {
            auto self = known.lock();
            if (!self || self->state != State::calling) return;
            if (e)
                self->reachNext(e);
            else
                self->state = State::reached;
        });
    }
    // Leaves `received` alone, so what came before the other side closed can still be read.
    // Calling it twice does no harm.
    void end() {
        owner = nullptr;
        state = State::over;
        asio::error_code ignored;
        resolver.cancel();
        socket.close(ignored);
    }

    // Takes in what the network did and tells it. The owner may close, connect anew or be disposed in any of its handlers.
    void serve() {
        if (!owner) return;
        Turn turn;
        // Still names the socket once `end` has cleared `owner`.
        Ref<Socket> told(owner);
        if (state == State::calling && systemClock().milliseconds() >= deadline) {
            error = asio::error::timed_out;
            state = State::refused;
        }
        if (state == State::refused) {
            auto why = error.message();
            end();
            return told->onError.raise(why);
        }
        if (state == State::reached) {
            // Reads and writes now report `would_block` instead of waiting, on which the loops in
            // `send` and `receive` rely.
            socket.non_blocking(true, error);
            socket.set_option(tcp::no_delay(true), error);
            state = State::open;
            told->onConnect.raise();
        }
        if (state != State::open) return;
        // Sends first, then reads even if that failed, so the last bytes are raised before
        // `onClose`. A handler of `onData` that closes the socket clears `owner`, and `onClose`
        // stays silent.
        bool lost = !send(), more = receive(lost);
        if (more) told->onData.raise();
        if (!lost || !owner) return;
        end();
        told->onClose.raise();
    }
    // False only for a real error. If the system takes 6000 of 10000 bytes and then would block,
    // 4000 stay in `unsent` for the next turn.
    bool send() {
        while (!unsent.empty()) {
            auto n = socket.write_some(asio::buffer(unsent), error);
            unsent.erase(0, n);
            if (error) return error == asio::error::would_block;
        }
        return true;
    }
    // The limit is checked before each read, so one call may pass it by less than one `part`. The
    // other side's orderly end comes as an error too and counts as a loss.
    bool receive(bool& lost) {
        static constexpr size_t most = 1 << 20;  // the rest waits for the next turn: a flood must not stop the frames
        std::array<char, 1 << 14> part;
        size_t before = received.size();
        while (received.size() - before < most) {
            auto n = socket.read_some(asio::buffer(part), error);
            received.append(part.data(), n);
            if (!error) continue;
            lost = error != asio::error::would_block;
            break;
        }
        return received.size() > before;
    }

    enum class State { calling, reached, refused, open, over } state = State::calling;
    Socket* owner;  // nobody once it was closed or replaced
    tcp::resolver resolver{context()};
    std::deque<tcp::endpoint> addresses;  // not tried yet
    tcp::socket socket{context()};
    std::int64_t deadline;
    asio::error_code error;
    std::string received, unsent;
};

namespace {
class Network : public Object {
public:
    std::vector<std::function<bool()>> connections;  // serve one each; false when it is over
};
}  // namespace

Socket::Socket() = default;
Socket::~Socket() {
    // The closure in `Network` may outlive this object; `end` clears its plain pointer to it.
    if (connection) connection->end();
}

void Socket::connect(const std::string& host, int port, int timeout) {
    close();
    connection = std::make_shared<Connection>(this, timeout);
    connection->reach(host, port);
    instance<Network>().connections.push_back([one = connection] {
        one->serve();
        return one->owner != nullptr;
    });
}
bool Socket::connected() const { return connection && connection->state == Connection::State::open; }
void Socket::write(std::string_view bytes) {
    if (!connected()) missing("a connection to write to");
    connection->unsent += bytes;
    connection->send();  // a loss shows in the next turn
}
std::string Socket::readAll() { return connection ? std::exchange(connection->received, {}) : ""; }
void Socket::close() {
    if (auto old = std::exchange(connection, nullptr)) old->end();
}
void Socket::dispose() {
    Object::dispose();
    close();
}

void serveSockets() {
    // A context that ran out of work counts as stopped, and `poll` would return at once without
    // this.
    context().restart();
    context().poll();
    auto& network = instance<Network>();
    std::vector<std::function<bool()>> still;
    // The list is taken out first, since a handler may call `connect`, which appends to it during
    // the loop.
    for (auto& serve : std::exchange(network.connections, {}))
        if (serve()) still.push_back(std::move(serve));
    auto& fresh = network.connections;  // made by a handler meanwhile
    fresh.insert(fresh.begin(), std::make_move_iterator(still.begin()), std::make_move_iterator(still.end()));
}
