#pragma once

#include "sandbox/server/Link.h"
#include "sandbox/server/Luck.h"
#include "sandbox/server/Player.h"
#include "sandbox/server/Settings.h"
#include "sandbox/server/SharedFile.h"

#include <deque>
#include <functional>
#include <memory>
#include <optional>

namespace sandbox {

struct Exchange;

struct ServerOptions {
    int port = settings::port;  // 0: any free one
    std::string identity = settings::identity;
    std::string signingKey = settings::signingKey;
    std::vector<std::string> advanced{"advanced"};  // names of the accounts that are far on
    int nightsAway = 0;                             // since those were last there, so that a new day greets them
    std::function<double()> seconds;                // the clock, 0 at a midnight; local time when none is given
    std::filesystem::path file;                     // where the accounts are kept; only in memory when none is given
};

// The game server that the client meets in development and in tests. It has no thread of its own: step() does all that
// can be done now, so a test in the same program steps it between the client's frames.
//
// The account "advanced" exists from the start, far on in the game, and takes the password it is first
// given; any other name starts as a beginner when it registers. Names may carry the edition in front ("a_zarnetdev1").
class Server {
public:
    struct Request {
        int command;
        std::string name;
        Json fields;
    };
    using Answer = std::function<void(Exchange&)>;

    explicit Server(ServerOptions options = {});
    ~Server();

    int port() const { return _port; }
    void step();
    const ServerOptions& options() const { return _options; }

    // The server's clock. Stamina, cool-downs and all daily things follow it.
    static constexpr int secondsADay = 24 * 60 * 60;
    double seconds() const { return _options.seconds() + _skipped; }
    int day() const { return static_cast<int>(seconds() / secondsADay); }
    int secondsToMidnight() const { return static_cast<int>((day() + 1.0) * secondsADay - seconds()); }
    int secondsUntil(double moment) const;  // 0 once it has come
    void skip(double seconds) { _skipped += seconds; }

    Player* player(const std::string& account);  // with or without the edition in front; none when unknown
    Player* player(int id);
    Player& enroll(const std::string& account, bool advanced = false);
    std::map<std::string, std::unique_ptr<Player>>& players() { return _players; }

    std::deque<Json> winners;  // of the lucky star, the last one first (RebateRank)

    // What clients did: the requests in the order they came, and everything that was wrong with them.
    std::vector<Request> received;
    std::vector<std::string> complaints;

    // All that is left to chance. A test may put its own luck here.
    Luck random = seededLuck(1);
    bool chance(int percent) { return random(100) < percent; }
    size_t anyBelow(size_t count) { return static_cast<size_t>(random(static_cast<int>(count))); }

    // Does what changes players, and saves it. False when it cannot be saved: then they are as they were.
    bool change(const std::function<void()>& work);
    bool saves() const { return _file.saves(); }  // as it went the last time

    // To every client that is signed in, or to one player only. Changes of a player's goods, heroes and money need no push:
    // the next step sends them.
    void push(const std::string& record, const Json& fields = Json::object(), const Player* to = nullptr);

    // When clients hear of the changes that their requests bring. What they work out from a reply by themselves is usually
    // not told at all.
    enum class Tells { whatIsNeeded, allBeforeReply, allAfterReply };
    Tells tells = Tells::whatIsNeeded;

    // The ways in which a server or a network can misbehave.
    bool silent = false;                          // hears every request and answers none
    bool held = false;                            // keeps what it has to send; then it all leaves in one piece
    size_t bytesAStep = SIZE_MAX;                 // to each client: a slow line
    bool turnsDown = false;                       // refuses the next request
    bool losesReply = false;                      // does what the next request asks, and cuts its line before the reply leaves
    void answerWith(int command, Answer answer);  // instead of the usual answer; an empty function restores that
    void sendFrame(int command, const std::string& payload);
    void sendBytes(const std::string& bytes);
    void cut();                  // ends all connections
    void refuse(bool refusing);  // does not listen meanwhile

private:
    struct Session;

    void accept();
    bool identify(Session& session);
    void read(Session& session);
    void take(Session& session, int order, int command, std::string_view payload);
    void answerOrRefuse(Session& session, int command, std::string_view payload);
    void answer(Exchange& exchange, Session& session);
    bool keep(const std::function<void()>& work);
    void signIn(Session& session, Player& player);
    void load(const std::string& name, const Json& entry);
    Json save() const;
    void passTime(Player& player);
    void write(Session& session);
    void complain(const std::string& text);

    ServerOptions _options;
    int _port = 0;
    double _skipped = 0;
    std::unique_ptr<Listener> _listener;
    std::vector<std::unique_ptr<Session>> _sessions;
    std::map<std::string, std::unique_ptr<Player>> _players;
    std::map<int, Answer> _overrides;
    SharedFile _file;
};

}  // namespace sandbox
