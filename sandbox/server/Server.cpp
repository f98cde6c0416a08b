/*
 * Runs the server's side of each connection, one step() at a time: links become sessions, whole
 * requests are cut from a session's in buffer and answered, and what is to be sent gathers in its
 * out buffer until write(). The work of a request runs in a turn of the accounts file, where
 * keep() copies the players, saves, and puts the copies back on failure. Sessions hold plain
 * pointers into _players, so a Player must stay at its address while someone is signed in.
 */
#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <utility>

namespace sandbox {

struct Server::Session {
    std::unique_ptr<Link> link;
    std::string in, out;
    bool known = false;  // the client has sent its identity
    int order = 0;       // of the next request
    Player* player = nullptr;

    // A frame to the client has the length and the command, 2 bytes each, but no running number as
    // requests do. The size is checked before the first byte is put, so that no half frame is left
    // in out.
    void frame(int command, const std::string& payload) {
        require(payload.size() <= UINT16_MAX, "the record is too long for a frame");
        putNumber(out, 2, static_cast<int64_t>(payload.size()));
        putNumber(out, 2, command);
        out += payload;
    }
    void record(const std::string& name, const Json& fields) {
        frame(Wire::table().record(name).command, Wire::table().encode(name, fields));
    }
    void tellNews() {
        for (const auto& [name, fields] : player->news())
            record(name, fields);
    }
};

// The offset from UTC is added so that multiples of 86400 fall on local midnight: at two hours
// east, 22:00 UTC is 79200 + 7200 = 86400, the start of a day.
static double localSeconds() {
    std::time_t now = std::time(nullptr);
    std::tm local;
    localtime_r(&now, &local);
    return static_cast<double>(now + local.tm_gmtoff);
}

Server::Server(ServerOptions options)
    : _options(std::move(options)),
      _file(_options.file, std::bind_front(&Server::load, this), std::bind_front(&Server::save, this)) {
    if (!_options.seconds) _options.seconds = localSeconds;
    _listener = std::make_unique<Listener>(_options.port);
    // Asked of the listener, because the port in the options may be 0.
    _port = _listener->port();
}

// Defined here, where Session is a complete type that its unique_ptr can delete.
Server::~Server() = default;

// Rounded up, so 0.2 seconds left still count as 1 and nobody is told 0 too early.
int Server::secondsUntil(double moment) const { return std::max(0, static_cast<int>(std::ceil(moment - seconds()))); }

// All sessions are read before any is written, so what one client's request changes for another
// player leaves in the same step. Closed sessions go last, when no reference to them is in use.
void Server::step() {
    accept();
    for (size_t i = 0; i < _sessions.size(); ++i)
        read(*_sessions[i]);
    for (auto& session : _sessions) {
        if (session->player) {
            passTime(*session->player);
            session->tellNews();
        }
        write(*session);
    }
    std::erase_if(_sessions, [](auto& session) { return !session->link->open(); });
}

void Server::accept() {
    while (auto link = _listener ? _listener->accept() : nullptr) {
        _sessions.push_back(std::make_unique<Session>());
        _sessions.back()->link = std::move(link);
    }
}

// Every connection begins with the client's identity. False until it has come.
bool Server::identify(Session& session) {
    const std::string& identity = _options.identity;
    // Part of an identity stays in the buffer until the rest arrives.
    if (session.known || session.in.size() < identity.size()) return session.known;
    if (!session.in.starts_with(identity)) {
        complain("a client that does not name itself");
        session.link->close();
        return false;
    }
    session.in.erase(0, identity.size());
    session.known = true;
    return true;
}

// A request is the length of its payload (2 bytes), its running number (1), its command (2) and the payload.
void Server::read(Session& session) {
    constexpr size_t headSize = 5;
    session.link->receive(session.in);
    if (!identify(session)) return;
    // The head is read through a view, so an unfinished request stays whole in the buffer. With a
    // payload of 3, 7 bytes leave rest at 2 and the loop waits for the eighth.
    while (session.in.size() >= headSize) {
        std::string_view rest(session.in);
        const size_t length = takeNumber(rest, 2);
        const int order = static_cast<int>(takeNumber(rest, 1));
        const int command = static_cast<int>(takeNumber(rest, 2));
        if (rest.size() < length) return;
        const std::string payload(rest.substr(0, length));
        session.in.erase(0, headSize + length);
        take(session, order, command, payload);
    }
}

void Server::take(Session& session, int order, int command, std::string_view payload) {
    if (order != session.order)
        complain("request " + std::to_string(command) + " has the order " + std::to_string(order) + ", not " +
                 std::to_string(session.order));
    // Follows the number that came, not the one expected, so one gap brings one complaint. After
    // 255 comes 0.
    session.order = (order + 1) & 0xFF;
    if (!Wire::table().request(command)) return complain("no request has the number " + std::to_string(command));
    _file.update([&] { answerOrRefuse(session, command, payload); });
    if (std::exchange(losesReply, false)) session.link->close();
}

// A request that cannot be answered to its end, or whose changes cannot be saved, changes nothing, and nothing of the answer
// leaves.
void Server::answerOrRefuse(Session& session, int command, std::string_view payload) {
    const std::string& name = Wire::table().request(command)->name;
    if (session.player) {
        passTime(*session.player);
        session.tellNews();  // or an answer that settles its own changes would settle these too
    }
    // Marks where this answer begins. A failure cuts out back to here, which keeps the news told
    // above and drops only the answer.
    const size_t written = session.out.size();
    Json fields;
    Exchange exchange{*this, command, fields, session.player,
                      [&session](const std::string& record, const Json& out) { session.record(record, out); }};
    try {
        fields = Wire::table().decode(name, payload);
        // Bytes left after decoding are noted, but the request is still answered.
        if (!payload.empty()) complain(name + " is too long");
        received.push_back({command, name, fields});
        if (std::exchange(turnsDown, false)) return exchange.refuse();
        if (silent) return;
        const bool isKept = keep([&] { answer(exchange, session); });
        if (!isKept && exchange.reportsDeed()) {
            session.out.resize(written);
            exchange.refuse(Notice::serverFull);
        } else if (exchange.signedIn != session.player) {
            signIn(session, *exchange.signedIn);
        }
    } catch (const std::exception& error) {
        complain(name + ": " + error.what());
        session.out.resize(written);
        exchange.refuse();
    }
}

void Server::answer(Exchange& exchange, Session& session) {
    auto other = _overrides.find(exchange.command);
    if (other != _overrides.end())
        other->second(exchange);
    else
        exchange.usual();
    // Still inside keep(), so progress towards goals is saved or undone together with the request
    // that brought it.
    if (session.player && !session.player->heroes.empty()) followGoals(*this, *session.player);
}

bool Server::change(const std::function<void()>& work) {
    bool isKept = false;
    _file.update([&] { isKept = keep(work); });
    return isKept;
}

// Within a turn of the file. What time alone has changed may wait for a later turn.
bool Server::keep(const std::function<void()>& work) {
    std::map<std::string, Player> before;
    for (const auto& [name, player] : _players)
        before.emplace(name, *player);
    // Assigns into the existing Player objects rather than replacing them, so the sessions'
    // pointers stay valid. Accounts that the work enrolled are removed again.
    auto putBack = [&] {
        std::erase_if(_players, [&](auto& entry) { return !before.contains(entry.first); });
        for (auto& [name, player] : before)
            *_players.at(name) = player;
    };
    auto isAsBefore = [&](const auto& entry) {
        const auto& [name, player] = entry;
        return before.contains(name) && before.at(name).hasSame(*player);
    };
    try {
        work();
    } catch (...) {
        putBack();
        throw;
    }
    // A failed save counts as success when no player differs from his copy, so requests that only
    // read still work while the file cannot be written.
    if (_file.save() || std::ranges::all_of(_players, isAsBefore)) return true;
    putBack();
    return false;
}

// An account is played on one connection at a time: an older one is told so and loses it.
void Server::signIn(Session& session, Player& player) {
    passTime(player);
    player.settled();  // the client asks for everything next
    for (auto& older : _sessions) {
        if (older->player != &player) continue;
        older->record("SMsgCode", messageCode(Notice::signedInElsewhere));
        // The older connection stays open, but without a player it gets no more news or pushes.
        older->player = nullptr;
    }
    session.player = &player;
}

void Server::passTime(Player& player) {
    player.rest(seconds());
    player.day = std::min(player.day, day());  // the clock may have been ahead
    if (player.day == day()) return;
    // A player last seen on day 12 who returns on day 15 has 3 nights. The exchange marks the new
    // day at once, so a second call on that day returns above.
    const int nights = day() - std::exchange(player.day, day());
    // Cleared before greetDay(), so that what the greeting notes there belongs to the new day.
    player.today.clear();
    player.deeds.beginDay();
    greetDay(*this, player, nights);
    push("SGet_tired", player.staminaRecord(), &player);  // with it the client learns that purchases count anew
    player.settledStamina();
    if (!player.heroes.empty()) followGoals(*this, player);
}

void Server::write(Session& session) {
    if (held || session.out.empty()) return;
    // send() takes what it could send off the front of part. Of 1000 bytes with bytesAStep at 400,
    // if 100 of part remain, 300 are erased and 700 wait for the next step.
    std::string part = session.out.substr(0, bytesAStep);
    const size_t size = part.size();
    session.link->send(part);
    session.out.erase(0, size - part.size());
}

// Only queues the record; a player who is not signed in misses it.
void Server::push(const std::string& record, const Json& fields, const Player* to) {
    for (auto& session : _sessions)
        if (session->player && (!to || session->player == to)) session->record(record, fields);
}

void Server::answerWith(int command, Answer answer) {
    if (answer)
        _overrides[command] = std::move(answer);
    else
        _overrides.erase(command);
}

// Goes round the wire table and also reaches clients that are not signed in, so a test can send
// what no record describes.
void Server::sendFrame(int command, const std::string& payload) {
    for (auto& session : _sessions)
        session->frame(command, payload);
}

void Server::sendBytes(const std::string& bytes) {
    for (auto& session : _sessions)
        session->out += bytes;
}

void Server::cut() {
    for (auto& session : _sessions)
        session->link->close();
}

void Server::refuse(bool refusing) {
    if (refusing)
        _listener.reset();
    else if (!_listener)
        _listener = std::make_unique<Listener>(_port);
}

// Gives the key in _players, so both spellings of a name lead to one account.
static std::string plainName(const std::string& account) {
    const std::string edition = settings::device;
    return account.starts_with(edition) ? account.substr(edition.size()) : account;
}

// Looking up an advanced account for the first time enrolls it, so this may add to _players.
Player* Server::player(const std::string& account) {
    std::string name = plainName(account);
    auto found = _players.find(name);
    if (found != _players.end()) return found->second.get();
    if (std::ranges::find(_options.advanced, name) == _options.advanced.end()) return nullptr;
    return &enroll(name, true);
}

Player* Server::player(int id) {
    auto found = std::ranges::find_if(_players, [id](auto& entry) { return entry.second->id == id; });
    return found == _players.end() ? nullptr : found->second.get();
}

// For names not yet in _players: an existing Player would be destroyed while sessions may point to
// it. The entry is added before the count is taken, so the first id is 1001.
Player& Server::enroll(const std::string& account, bool advanced) {
    constexpr int accountIds = 1000;  // those of the rivals lie below
    std::string name = plainName(account);
    auto& player = _players[name] = std::make_unique<Player>();
    player->id = accountIds + static_cast<int>(_players.size());
    player->account = name;
    player->signsInAs = account;
    // Set back so that the next passTime() finds the nights: on day 20 with nightsAway 3 it stores
    // 17.
    player->day = day() - (advanced ? _options.nightsAway : 0);
    player->rested = seconds();
    player->deeds.beginDay();
    if (advanced)
        player->beAdvanced();
    else
        player->beNew();
    return *player;
}

// Sessions point to their players, so one who is known keeps his place.
void Server::load(const std::string& name, const Json& entry) {
    // Read into a spare Player and checked first, so an entry that fails here never reaches one in
    // use.
    auto read = std::make_unique<Player>();
    read->fromJson(entry);
    read->checkShape();
    auto [known, isNew] = _players.try_emplace(name, std::move(read));
    if (!isNew) known->second->fromJson(entry);
}

// Writes every account, under the same plain name that load() takes as its key.
Json Server::save() const {
    Json entries = Json::object();
    for (const auto& [name, player] : _players)
        entries[name] = player->toJson();
    return entries;
}

void Server::complain(const std::string& text) { complaints.push_back(text); }

}  // namespace sandbox
