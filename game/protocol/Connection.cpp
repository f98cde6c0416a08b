/*
 * Cuts the socket's byte stream into records and packs requests into frames. Incoming bytes gather
 * in `carry` until a frame is whole; then `take` builds the record by its command and hands it to
 * the observers and the bus. `close` resets what belongs to one connection and raises `line`;
 * `connect` starts with it, so numbering begins at 0 and no old bytes remain.
 */
#include "game/protocol/Connection.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/display/Juggler.h"
#include "game/framework/EventType.h"
#include "game/framework/Facade.h"
#include "game/protocol/AddCmd.h"

static constexpr int connectSeconds = 5;
static constexpr int runningNumbers = 256;
static constexpr size_t recordHead = 4;  // its length and its command

void Connection::construct() {
    socket->onConnect.add({this, &Connection::connectHandler});
    socket->onData.add({this, &Connection::receive});
    socket->onClose.add({this, &Connection::closeHandler});
    socket->onError.add({this, &Connection::ioErrorHandler});
}
void Connection::dispose() {
    if (disposed()) return;
    close();
    socket->dispose();
    Object::dispose();
}

void Connection::connect(const std::string& ip, int port) {
    close();
    socket->connect(ip, port, connectSeconds * 1000);
    delayCall = juggler().call({this, &Connection::closeHandler}, connectSeconds);
}
void Connection::close() {
    stopWaiting();
    socket->close();
    ++line;
    order = 0;
    carry.clear();
}
void Connection::stopWaiting() {
    // The handle is zeroed as it is cancelled, so calling this again does nothing.
    if (delayCall) juggler().cancel(std::exchange(delayCall, 0));
}
void Connection::connectHandler() {
    // Otherwise the delayed `closeHandler` would still run and report a live connection as lost.
    stopWaiting();
    socket->write(settings().text("identity"));
}

// False when the length of the whole, or of a text or list in it, is more than its field can tell. Sent with a cut length, it
// would make the server misread all that follows.
static bool writePayload(const DataBase& request, Bytes& payload) {
    try {
        request.write(payload);
    } catch (const std::exception&) {
        return false;
    }
    return payload.data.size() <= Connection::longest;
}
bool Connection::send(const DataBase& request) {
    if (!connected()) return false;
    // Written apart from the frame, because its length goes out first. A payload of 3 bytes makes
    // a frame of 2 + 1 + 2 + 3 = 8.
    Bytes payload;
    if (!writePayload(request, payload)) {
        logWarning("The request {} is too long to be sent.", request.getCmd());
        return false;
    }
    Bytes frame;
    frame.u16(int(payload.data.size()));
    frame.u8(order);
    frame.u16(request.getCmd());
    frame.raw(payload.data);
    socket->write(frame.data);
    // Moves on only after the write, so a refused request leaves no gap; 255 is followed by 0.
    order = (order + 1) % runningNumbers;
    return true;
}

void Connection::receive() {
    const std::string bytes = socket->readAll();
    arrived(bytes.size());
    carry += bytes;
    const int thisLine = line;
    size_t taken = 0;
    // With 10 bytes in `carry` and a first length of 3, `taken` becomes 7; the 3 bytes left are
    // less than a head and wait for more.
    while (carry.size() - taken >= recordHead) {
        Bytes head(carry.substr(taken, recordHead));
        const auto length = size_t(head.u16());
        const int command = head.u16();
        const size_t start = taken + recordHead;
        if (carry.size() - start < length) break;
        taken = start + length;
        take(command, carry.substr(start, length));
        // `close` has emptied `carry`, so `taken` would lie past its end and the unsigned
        // subtraction above would wrap around.
        if (line != thisLine) return;  // a listener has closed the connection, and the rest went with it
    }
    carry.erase(0, taken);
}
void Connection::take(int command, std::string payload) {
    auto make = AddCmd::getClassByModule(command);
    // `receive` has already stepped over the whole frame, so a record dropped here or below does
    // not disturb the next.
    if (!make) return logWarning("The server sent a record with the unknown number {}.", command);
    auto record = make();
    try {
        Bytes bytes(std::move(payload));
        record->read(bytes);
    } catch (const std::exception& error) {
        return logWarning("A record {} ({}) of the server is broken and was left out: {}", command, className(typeid(*record)),
                          error.what());
    }
    dispatchData(record);
    ViewDispatcher::dispatch(std::to_string(command), record);
}
void Connection::dispatchData(const Ref<DataBase>& record) { instance<Facade>().notifyObserver(record->getCmd(), record); }
