#pragma once
#include "engine/core/Fields.h"
#include "engine/network/Http.h"

// A game server that can be chosen.
struct ServerInfoData : Record {
    enum Status { hot = 2, closed = 3, fresh = 4, soon = 5 };
    std::string name, ip, des;  // des: a note that is shown when it is chosen
    int sid = 0, port = 0, status = 0;
    FIELDS(name, sid, ip, port, status, des)
    bool isOpen() const { return status != closed && status != soon; }
};

// Asks the web scripts which servers there are, and whether the chosen one may be entered. Tells the outcome on the bus.
class HttpServerList : public Object {
public:
    static constexpr const char *GET_LIST = "1", *GET_LOGIN = "2";  // which of the two was asked, with the outcome
    std::vector<Ref<ServerInfoData>> list_server;                   // by their ids
    std::vector<int> list_login;                                    // the ids of the recent ones, newest first
    bool knowsRecent = false;
    bool triedAutoLogin = false;  // once a run, whoever signs in later

    void getServerList();
    void refresh(Callback<> then);  // asks in passing where the servers are now; `then` follows also when no answer comes
    void checkLoginStatus();
    Ref<ServerInfoData> find(int sid) const;          // none when the last list lacks it
    std::vector<Ref<ServerInfoData>> recent() const;  // as the last list has them: a server may have moved
    static std::vector<Ref<ServerInfoData>> parse(std::string_view text);

private:
    static HttpRequest script(const char* path);
    void begin(const char* kind, double timeout);
    void startTimeOut();
    void ask(const char* path, bool withServer, void (HttpServerList::*then)(const std::string&));
    void end();
    void succeed();
    void fail();
    void listArrived(const std::string& text);
    void statusArrived(const std::string& text);
    void updatePackage(const std::string& address);
    const char* type = nullptr;  // null: no check runs
    int check = 0;               // of several in a row only the last one reports
    double patience = 0;         // seconds until the check fails, unless more of its answer comes
    int timeOut = 0;
    std::int64_t since = 0;
};
inline HttpServerList& serverList() { return instance<HttpServerList>(); }
