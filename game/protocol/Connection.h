#pragma once
#include "engine/network/Socket.h"
#include "game/protocol/DataBase.h"

// The way of records to and from the game server. Each connection begins with the client's identity. Then requests go out as
// length (16 bits), running number (8), command (16) and that many bytes; records come in the same way, without the number.
class Connection : public Object {
public:
    static constexpr size_t longest = 0xFFFF;  // what the length can tell

    void connect(const std::string& ip, int port);  // returns at once
    void close();                                   // by the client itself, so no handler hears of it
    bool connected() const { return socket->connected(); }
    int number() const { return line; }  // another one for each connection
    void dispose() override;

protected:
    void construct() override;
    bool send(const DataBase& request);                      // false when it could not go out; then it takes no number
    virtual void dispatchData(const Ref<DataBase>& record);  // to the observers, before the bus hears of it
    virtual void connectHandler();
    virtual void closeHandler() = 0;  // lost, or not there five seconds after `connect`
    virtual void ioErrorHandler(const std::string& why) = 0;
    virtual void arrived(size_t /*bytes*/) {}  // before they are read

private:
    void receive();
    void take(int command, std::string payload);
    void stopWaiting();

    Ref<Socket> socket = create<Socket>();
    int order = 0;      // of the next request: 0 to 255, and again
    std::string carry;  // the beginning of a frame whose rest has not arrived
    int line = 0;       // counts connections, so that one never reads another's bytes
    int delayCall = 0;  // for a connection that does not come about
};
