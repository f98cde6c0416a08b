#include "game/protocol/Connection.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/display/Juggler.h"
#include "game/framework/EventType.h"
#include "game/framework/Facade.h"
#include "game/protocol/AddCmd.h"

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
    socket->connect(ip, port, 5000);
    delayCall = juggler().call({this, &Connection::closeHandler}, 5);
}
void Connection::close() {
    stopWaiting();
    socket->close();
    ++line;
    order = 0;
    carry.clear();
}
void Connection::stopWaiting() {
    if (delayCall) juggler().cancel(std::exchange(delayCall, 0));
}
void Connection::connectHandler() {
    stopWaiting();
    socket->write(settings().text("identity"));
}

bool Connection::send(const DataBase& request) {
    if (!connected()) return false;
    Bytes payload;
    // Writing fails when a text is too long for its length field.
    try {
        request.write(payload);
    } catch (const std::exception&) {
        payload.data.resize(longest + 1);
    }
    if (payload.data.size() > longest) {  // its length would be cut, and all that follows misread
        logWarning("The request {} is too long to be sent.", request.getCmd());
        return false;
    }
    Bytes frame;
    frame.u16(int(payload.data.size()));
    frame.u8(order);
    frame.u16(request.getCmd());
    frame.raw(payload.data);
    socket->write(frame.data);
    order = (order + 1) % 256;
    return true;
}

void Connection::receive() {
    carry += socket->readAll();
    size_t at = 0;
    for (int here = line; here == line;) {  // whoever hears a record may close, or connect anew
        Bytes head(carry.substr(at, 4));
        if (head.left() < 4) return void(carry.erase(0, at));
        auto length = size_t(head.u16());
        if (carry.size() - at - 4 < length) return void(carry.erase(0, at));
        at += 4 + length;
        take(head.u16(), carry.substr(at - length, length));
    }
}
void Connection::take(int command, std::string payload) {
    auto make = AddCmd::getClassByModule(command);
    if (!make) return logWarning("The server sent a record with the unknown number {}.", command);
    auto record = make();
    try {
        Bytes bytes(std::move(payload));
        record->read(bytes);
    } catch (const std::exception&) {
        return logWarning("A record {} of the server is broken and was left out.", command);
    }
    dispatchData(record);
    ViewDispatcher::dispatch(std::to_string(command), record);
}
void Connection::dispatchData(const Ref<DataBase>& record) { instance<Facade>().notifyObserver(record->getCmd(), record); }
