#pragma once

#include "sandbox/server/Server.h"

namespace sandbox {

// The fields of an SMsgCode, by which the server has the client show one of its own texts.
enum class Shown { atOnce = 1, afterTheBattle };
enum class Notice { signedInElsewhere = 1002, serverFull = 1003, serverBusy = 1004, bagIsFull = 1008 };
Json messageCode(Notice notice, Shown when = Shown::atOnce);

// One request being answered: who asked, what came, and the ways back.
struct Exchange {
    Server& server;
    int command;
    const Json& in;
    Player* signedIn;  // none before the login
    std::function<void(const std::string& record, const Json& fields)> send;

    Player& player() const { return *signedIn; }
    int number(const char* field) const { return in.at(field).get<int>(); }
    const std::string& request() const { return Wire::table().request(command)->name; }

    // The player's timers, by their names.
    void startTimer(const char* timer, double seconds) { player().timers[timer] = server.seconds() + seconds; }
    int secondsLeft(const char* timer) const { return server.secondsUntil(player().timers[timer]); }

    // Before the reply the client is told what the request has changed. An answer whose changes the client works out
    // itself calls settled() first.
    void push(const std::string& record, const Json& fields = Json::object()) { send(record, fields); }
    void pushNews();  // what has changed so far
    void settled();
    void reply(const Json& fields = Json::object());
    void code(int value) { reply({{"code", value}}); }

    // Turns down a request. The reply carries `errorCode`. A message is sent too when there is a reason to tell, and where the
    // reply has no field for a code.
    void refuse(Notice why = Notice::serverBusy);

    // Whether the reply would tell of something that was done, not only list what is there.
    bool reportsDeed() const { return codeField() || request() == "CBattle"; }

    // Gives the answer that the tables below hold for the request.
    void usual();

private:
    const Wire::Field* codeField() const;  // of the reply; none when it cannot say no
};

// The codes that mean the same in every reply.
constexpr int okCode = 0, errorCode = 127;

// The diamonds that end a wait of so many seconds.
int priceOfHaste(int seconds);

// How the requests for a gift end.
enum Claim { taken = 0, nothingThere = 1, alreadyTaken = 2, bagFull = 3 };

// The answers by the name of the request, one table a subject.
using Answers = std::map<std::string, void (*)(Exchange&)>;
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

// Puts a letter into a player's mailbox and tells him of it. `items` are mailItems.
void postLetter(Server& server, Player& to, const std::string& from, const std::string& content, Json items = Json::array());

// Gives mailItems at once, or by mail when the player has no room for one of them. False: they went by mail.
bool giveOrPost(Exchange& now, const Json& items);

// What the turn of the day brings a player, besides the daily counts being forgotten. `nights` have passed since he
// was last there.
void greetDay(Server& server, Player& player, int nights);

// The name under which a robot appears in records. The client looks up the one that it shows.
std::string robotName(int robot);

}  // namespace sandbox
