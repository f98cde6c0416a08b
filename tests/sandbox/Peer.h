/*
 * Lets a test talk to a server in its own process over a real loopback socket. Sending and hearing
 * call the server's step themselves, so a test needs no second thread, and a server that is not
 * stepped does not answer. Bytes that arrive gather in a buffer until they make whole records,
 * which are decoded by the same wire table that encodes the requests.
 */
#pragma once

#include "sandbox/server/Exchange.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

// A client of the sandbox server that knows only sockets and the record table.
class Peer {
public:
    explicit Peer(sandbox::Server& server) : _server(server), _socket(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_port = htons(static_cast<uint16_t>(server.port()));
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        // A failure is kept and not raised, because tests also look at refused connections. The
        // identity has to go out before the first frame.
        connected = connect(_socket, reinterpret_cast<sockaddr*>(&address), sizeof address) == 0;
        write(server.options().identity);
    }
    ~Peer() { close(_socket); }

    // Sends a request and gives all that comes until its answer has come, each record as [name, fields].
    sandbox::Json ask(const std::string& request, const sandbox::Json& fields = sandbox::Json::object()) {
        tell(request, fields);
        return hear(sandbox::Wire::table().answer(sandbox::Wire::table().record(request).command)->name);
    }

    // Sends a request and waits only until the server has it.
    void tell(const std::string& request, const sandbox::Json& fields = sandbox::Json::object()) {
        const auto& wire = sandbox::Wire::table();
        std::string payload = wire.encode(request, fields), frame;
        // A frame is two bytes of payload length, one byte of running number, two bytes of command
        // and the payload: four bytes of payload make nine in all. The running number goes from
        // 255 back to 0.
        sandbox::putNumber(frame, 2, static_cast<int64_t>(payload.size()));
        sandbox::putNumber(frame, 1, _order++);
        sandbox::putNumber(frame, 2, wire.record(request).command);
        write(frame + payload);
        // The server reads only when stepped, so counting after the write misses nothing. A
        // request that it complains about ends the wait too.
        size_t before = _server.received.size() + _server.complaints.size();
        while (_server.received.size() + _server.complaints.size() == before)
            _server.step();
    }

    // All records up to the named one, or to a refusal; without a name, those that are there.
    sandbox::Json hear(const std::string& last = "") {
        sandbox::Json records = sandbox::Json::array();
        // Without a name one round is enough. With one, there are up to 1000 rounds, the first 20
        // without a pause and the rest a millisecond apart, so an answer that never comes costs
        // about a second and gives what has arrived.
        bool found = last.empty();
        for (int i = 0; i < 1000; ++i) {
            _server.step();
            char block[65536];
            for (ssize_t count; (count = recv(_socket, block, sizeof block, MSG_DONTWAIT)) > 0;)
                _in.append(block, static_cast<size_t>(count));
            // The buffer is emptied of whole records even after the named one, so later records
            // may follow it in the result.
            while (take(records))
                found |= records.back()[0] == last || records.back()[0] == "SMsgCode";
            if (found) break;
            usleep(i < 20 ? 0 : 1000);
        }
        return records;
    }

    // Registers, or logs in.
    sandbox::Json login(const std::string& account, int type = 2, const std::string& password = "secret") {
        std::string name = sandbox::settings::device + account;
        // The 77 in the signed text is the one sent as rand; they must change together.
        std::string signature = sandbox::md5(
            "1"
            "77" +
            std::string(sandbox::settings::signingKey) + name);
        return ask("CZUMQLogin", {{"type", type},
                                  {"rand", 77},
                                  {"sid", 1},
                                  {"platform", sandbox::settings::device},
                                  {"account", name},
                                  {"password", password},
                                  {"signature", signature}});
    }

    bool connected = false;

private:
    // Answers have a head of four bytes, length and command, without a running number. Nothing
    // leaves the buffer until the record is whole: with a length of 10 it waits for 14 bytes.
    bool take(sandbox::Json& records) {
        std::string_view head(_in);
        if (head.size() < 4) return false;
        size_t length = sandbox::takeNumber(head, 2);
        const auto* record = sandbox::Wire::table().answer(static_cast<int>(sandbox::takeNumber(head, 2)));
        if (head.size() < length) return false;
        std::string_view payload = head.substr(0, length);
        records.push_back({record->name, sandbox::Wire::table().decode(record->name, payload)});
        _in.erase(0, 4 + length);
        return true;
    }
    // Without MSG_NOSIGNAL, writing to a closed connection would end the test process by a signal.
    void write(const std::string& bytes) { send(_socket, bytes.data(), bytes.size(), MSG_NOSIGNAL); }

    sandbox::Server& _server;
    int _socket;
    uint8_t _order = 0;
    std::string _in;
};
