#pragma once

#include "tests/sandbox/Peer.h"

// Plays the game over the protocol, from a new account. He looks at the account as the server has it, but changes it only
// by requests, and pays for nothing with real money. Where a player would wait, he moves the clock.
class Gamer {
public:
    enum class Style {
        careless,  // fills the formation with the first who come, and does nothing else for them
        sensible,  // before every boss and after every defeat he hires, equips, forges, strengthens and raises
    };
    struct Chapter {
        int fights = 0, defeats = 0, bossDefeats = 0, greatSkills = 0;
    };

    explicit Gamer(Style style);

    // After a defeat he trains on the stage before. False when he has given up.
    bool playMainLine(int last);
    bool win(int stage);
    bool winWithAllStars(int stage);

    sandbox::Server server{{.port = 0, .seconds = [] { return 0.0; }}};
    const sandbox::Player& account() const { return *_account; }
    std::map<int, Chapter> chapters;

private:
    using Json = sandbox::Json;

    Json ask(const std::string& request, const Json& fields = Json::object());
    bool fight(int stage);
    void prepare();
    void hire();
    void arrange();
    void raise(int hero);
    void equip(int hero, int slot, int sort);
    void strengthen();
    void tidyBag();
    const Json& heroOf(int id) const { return *sandbox::Player::find(_account->heroes, id); }
    const Json* worn(int hero, int slot) const;

    Style _style;
    Peer _peer{server};
    const sandbox::Player* _account = nullptr;
    std::vector<int> _team;  // ids, the strongest first
};
