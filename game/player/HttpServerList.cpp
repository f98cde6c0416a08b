/*
 * Runs one check at a time against the web scripts. begin() names its kind and starts the
 * time-out, ask() sends the question, and the handler for the answer finishes it through
 * succeed(), fail() or end(). `type` tells whether a check still runs, and `check` numbers them,
 * so that late replies and pieces can be told from those of the current one. refresh() stands
 * outside all this and touches only the list.
 */
#include "game/player/HttpServerList.h"
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "engine/core/Settings.h"
#include "engine/core/Timer.h"
#include "engine/display/Juggler.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Edition.h"
#include "game/framework/EventType.h"
#include "game/framework/Langue.h"
#include "game/framework/SceneMgr.h"
#include "game/player/MsgDialog.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

static constexpr double listTimeOut = 15, statusTimeOut = 20, refreshTimeOut = 5;  // seconds in which nothing comes
static constexpr const char* listScript = "/ctrl/servers.php";
static constexpr int timeToStartUp = 10000;  // milliseconds

void HttpServerList::begin(const char* kind, double timeout) {
    // Callbacks captured the number of their own check, so from here on those of an earlier
    // request no longer match.
    ++check;
    type = kind;
    since = systemClock().milliseconds();
    patience = timeout;
    startTimeOut();
}
void HttpServerList::startTimeOut() {
    // Cancelling first makes this a restart: each piece that arrives grants the full patience
    // again, and a slow but steady answer does not fail.
    juggler().cancel(timeOut);
    timeOut = juggler().call({this, &HttpServerList::fail}, patience);
}
HttpRequest HttpServerList::script(const char* path) {
    return {.url = settings().text("webHost") + path, .fields = {{"v", config().version}, {"p", config().device}}};
}
void HttpServerList::ask(const char* path, bool withServer, void (HttpServerList::*then)(const std::string&)) {
    if (settings().has("server")) {  // one that was named at the start stands alone, without scripts
        auto address = split(settings().text("server"), ':');
        // Laid out in the order of FIELDS: "host:9000" becomes "host|1|host|9000|2|", a hot server
        // with id 1 and an empty note. Without a colon the port is 8100.
        auto answer = withServer ? "ok" : fmt::format("{0}|1|{0}|{1}|2|", address[0], address.size() > 1 ? address[1] : "8100");
        return later({this, [this, then, answer] { (this->*then)(answer); }});
    }
    HttpRequest question = script(path);
    if (withServer) question.fields["s"] = std::to_string(constants().SID);
    auto answered = [this, then, withServer, asked = check](const HttpReply& reply) {
        // A late list is let through, because listArrived() can store it whichever check runs by
        // then.
        if (withServer && asked != check) return;  // it speaks of a server that was chosen earlier
        if (reply.ok) return (this->*then)(reply.body);
        // A failure with an answer that comes soon is left to the time-out: the server may just be starting.
        bool mayBeStarting = !reply.body.empty() && systemClock().milliseconds() - since < timeToStartUp;
        // A failure with a body after 3 seconds leaves the check to its time-out; the same after
        // 12 seconds, or an empty body at any moment, fails at once.
        if (asked == check && !mayBeStarting) fail();
    };
    auto moreCame = [this, asked = check] {
        // Once the check has ended `type` is null, and a late piece must not start the timer
        // again.
        if (type && asked == check) startTimeOut();
    };
    request(question, {this, answered}, {this, moreCame});
}
void HttpServerList::end() {
    type = nullptr;
    juggler().cancel(timeOut);
}
void HttpServerList::succeed() {
    if (!type) return;
    // Kept because end() clears `type`. Ending comes before the dispatch, so a listener may begin
    // the next check at once without having its timer cancelled here.
    auto kind = type;
    end();
    ViewDispatcher::dispatch(EventType::GET_SERVER_LIST_OK, kind);
}
void HttpServerList::fail() {
    if (!type) return;
    auto kind = type;
    end();
    ShowLoader::remove();
    auto tell = [] { RollTips::showTips("connect_out"); };
    // Comparing the pointers is enough, as begin() is only ever given the two constants
    // themselves.
    if (kind == GET_LIST)
        RollTips::whenFree({this, tell});  // the list is also asked for unbidden, when a player is sent back to the login
    else
        tell();
    ViewDispatcher::dispatch(EventType::GET_SERVER_LIST_FAIL, kind);
}

void HttpServerList::getServerList() {
    begin(GET_LIST, listTimeOut);
    ShowLoader::add(Langue::getLangue("connect"));
    ask(listScript, false, &HttpServerList::listArrived);
}
void HttpServerList::refresh(Callback<> then) {
    if (settings().has("server")) return then();
    auto answered = [this, then](const HttpReply& reply) {
        auto servers = parse(reply.ok ? reply.body : "");
        // A failed reply is parsed as empty text, so the servers known so far stay.
        if (!servers.empty()) list_server = servers;
        then();
    };
    HttpRequest question = script(listScript);
    question.timeoutSeconds = refreshTimeOut;
    request(question, {this, answered});
}
// A newer script may have more columns, but then in every line. Among shorter ones, a line has a "|" too many somewhere.
std::vector<Ref<ServerInfoData>> HttpServerList::parse(std::string_view text) {
    std::vector<Ref<ServerInfoData>> servers, longer;
    for (auto& line : split(text, '\n')) {
        auto server = create<ServerInfoData>();
        auto columns = split(line, '|');
        const size_t known = server->fields().size();
        // With the six fields of ServerInfoData, an empty line or one of five columns is passed
        // over.
        if (columns.size() < known) continue;
        size_t i = 0;
        for (auto& field : server->fields())
            server->set(field.name, columns[i++]);
        (columns.size() == known ? servers : longer).push_back(server);
    }
    // One line of seven columns among lines of six is dropped; if no line has exactly six, the
    // longer ones are taken and their extra columns ignored.
    if (servers.empty()) servers = longer;
    // Stable, so of two lines with the same id the earlier stays in front, and find() returns that
    // one.
    std::stable_sort(servers.begin(), servers.end(), [](auto& a, auto& b) { return a->sid < b->sid; });
    return servers;
}
Ref<ServerInfoData> HttpServerList::find(int sid) const {
    auto found = std::ranges::find(list_server, sid, &ServerInfoData::sid);
    return found == list_server.end() ? nullptr : *found;
}
std::vector<Ref<ServerInfoData>> HttpServerList::recent() const {
    std::vector<Ref<ServerInfoData>> servers;
    for (int sid : list_login) {
        auto server = find(sid);
        // Leaves out servers that are gone from the list and ids that occur twice; the order of
        // list_login is kept.
        if (server && std::ranges::count(servers, server) == 0) servers.push_back(server);
    }
    return servers;
}
void HttpServerList::listArrived(const std::string& text) {
    list_server = parse(text);
    if (type == GET_LIST) succeed();
}

void HttpServerList::checkLoginStatus() {
    begin(GET_LOGIN, statusTimeOut);
    ask("/ctrl/check.php", true, &HttpServerList::statusArrived);
}
void HttpServerList::statusArrived(const std::string& text) {
    // The check may have timed out before its answer came. An answer that matches none of the
    // cases below leaves the check to its time-out.
    if (type != GET_LOGIN) return;
    auto fields = split(text, '|');
    auto& answer = fields[0];
    auto argument = fields.size() > 1 ? fields[1] : "";
    if (answer == "ok" || (answer == "update_game" && !config().checkUpdate)) {
        succeed();
    } else if (answer == "close") {
        fail();
        RollTips::add(argument);
    } else if (answer == "update_game" && !isAsSafe(argument, settings().text("webHost"))) {
        fail();
    } else if (answer == "update_game") {
        // Neither outcome is dispatched here, since the update takes the place of the login.
        end();
        ShowLoader::remove();
        updatePackage(argument);
    } else if (answer == "error") {
        end();
        ShowLoader::remove();
        auto startOver = [this] {
            knowsRecent = false;
            getServerList();
        };
        dialogs().open<MsgDialog>(argument, {.okFun = {this, startOver}});
    }
}
void HttpServerList::updatePackage(const std::string& address) {
    // Only a program that is neither in a browser nor on iOS goes to the update screen; the others
    // ask first, and hand the address on with UPDATE_PACKAGE when OK is pressed.
    if (!edition().browser && !constants().iOS) {
        scenes().changeScene(Screen::updateGame, address);
        return;
    }
    dialogs().open<MsgDialog>(Langue::getLangue("GAME_UPDATE"),
                              {.okFun = {this, [address] { ViewDispatcher::dispatch(EventType::UPDATE_PACKAGE, address); }}});
}
