#pragma once

#include "sandbox/server/Server.h"

namespace sandbox {

// One request being answered: who asked, what came, and the ways back.
struct Exchange {
    Server& server;
    int command;
    const Json& in;
    Player* signedIn;  // none before the login
    std::function<void(const std::string& record, const Json& fields)> send;

    Player& player() const { return *signedIn; }
    int number(const char* field) const { return in.at(field).get<int>(); }
    int secondsLeft(const char* timer) const;  // of one of the player's timers

    // The reply comes after the news of what the request has changed, unless the client works that out itself and the
    // player was settled().
    void push(const std::string& record, const Json& fields = Json::object()) { send(record, fields); }
    void pushNews();  // what has changed so far
    void reply(const Json& fields = Json::object());
    void code(int value) { reply({{"code", value}}); }

    // The no to a bad request: the reply with a code that means nothing else, or a message code where it has none.
    void refuse();

    // The server's own tables: the usual answer to the command.
    void usual();
};

// The code of any reply to what cannot be.
constexpr int errorCode = 127;

// The diamonds that end a wait of so many seconds.
int priceOfHaste(int seconds);

// How the requests for a gift end.
enum Claim { taken = 0, nothingThere = 1, alreadyTaken = 2, bagFull = 3 };

// The answers, one table a subject.
using Answers = std::map<int, void (*)(Exchange&)>;
extern const Answers accountAnswers;
extern const Answers activityAnswers;
extern const Answers arenaAnswers;
extern const Answers bagAnswers;
extern const Answers battleAnswers;
extern const Answers blacksmithAnswers;
extern const Answers chatAnswers;
extern const Answers formationAnswers;
extern const Answers hallAnswers;
extern const Answers ladderAnswers;
extern const Answers loginAnswers;
extern const Answers luckyStarAnswers;
extern const Answers mailAnswers;
extern const Answers mapAnswers;
extern const Answers orbAnswers;
extern const Answers rankAnswers;
extern const Answers signInAnswers;
extern const Answers taskAnswers;
extern const Answers tavernAnswers;
extern const Answers videoAnswers;
extern const Answers vipAnswers;

// Brings tasks and achievements up to the player's deeds and pushes what has moved. The server calls it after every
// request of a player who has a hero, and when a day has begun.
void followGoals(Server& server, Player& player);

// The same for the lists that the client asks for, which need no pushes.
void updateTasks(Player& player);
void updateAttains(Player& player);
Json attainEntry(const Player& player, const Row& row);  // an AttainInfo as it stands

// Puts a letter into a player's mailbox and tells him of it. `items` are mailItems; the system writes as "@".
void postLetter(Server& server, Player& to, const std::string& from, const std::string& content, Json items = Json::array());

// Gives mailItems at once, or by mail when the player has no room for one of them. False: they went by mail.
bool giveOrPost(Exchange& now, const Json& items);

// What the turn of the day brings a player, besides the daily counts being forgotten. `nights` have passed since he
// was last there.
void greetDay(Server& server, Player& player, int nights);

// What a fight against another player brings, in the arena or on the ladder.
void fought(Exchange& now, bool won);
void foughtOnLadder(Exchange& now, bool won);

// The turn of the day on the ladder: the honor of the place is paid for each night, and the place may be lost.
void settleLadder(Server& server, Player& player, int nights);

// How the name of a player that the server plays itself travels.
std::string robotName(int robot);

}  // namespace sandbox
