/*
 * Answers a mixed group of requests, each handler reading its fields from `now`, changing or
 * listing the player's data and replying. Mail is listed, taken and deleted by id from the
 * player's own list. A chat line either goes out through the server or, when it begins with #, is
 * carried out by `obey` as a command. The rank list and the show of heroes also look at other
 * players, whom they get from the server.
 */
#include "sandbox/server/Exchange.h"

#include <sstream>

// Notices, mail, chat with its commands for developers, rank lists, and the account's own small things.
namespace sandbox {
namespace {

void showNotices(Exchange& now) {
    now.reply({{"notice",
                {{{"id", 1}, {"msg", "银帆港公告：\n沙盘服务器已开启，祝各位船长一路顺风！\n"}},
                 {{"id", 2}, {"msg", "每日签到可领取丰厚奖励。\n"}}}}});
}

// The client sends the highest id it knows, and only mails above it are returned: with `maxId` 7,
// mails 8 and 9 go out but 7 does not.
void listMail(Exchange& now) {
    Json mails = Json::array();
    for (const Json& mail : now.player().mail)
        if (mail["id"] > now.in["maxId"]) mails.push_back(mail);
    now.reply({{"mail", mails}});
}

void takeMail(Exchange& now) {
    enum { done, lost, noRoom = 3 };
    Player& player = now.player();
    Json* mail = Player::find(player.mail, now.number("id"));
    if (!mail) return now.code(lost);
    const Json items = mail->value("items", Json::array());
    // All items are checked before the first is given, so a refusal leaves the mail and the
    // player's goods untouched.
    for (const Json& item : items)
        if (item["type"] == aHero ? player.noPlace() : player.full(item["type"])) return now.code(noRoom);
    for (const Json& item : items)
        player.give(item["type"], item["num"], std::max(1, item.value("custom", 1)));
    Player::remove(player.mail, now.number("id"));
    now.code(done);
}

void deleteMail(Exchange& now) {
    // Must be asked before the removal, since afterwards the mail is gone either way.
    bool there = Player::find(now.player().mail, now.number("id"));
    Player::remove(now.player().mail, now.number("id"));
    now.code(there ? 0 : 1);
}

// "#gold 500" and the like, as the developer console sends them.
void obey(Exchange& now, const std::string& line) {
    Player& player = now.player();
    std::istringstream words(line);
    std::string order;
    // These values stay when the line has fewer words: "#item 7" gives one of item 7, and "#gold"
    // alone gives 0.
    int first = 0, second = 1;
    words >> order >> first >> second;
    const std::map<std::string, int> money{{"#gold", coins}, {"#diamond", diamonds}, {"#power", stamina}};
    if (auto kind = money.find(order); kind != money.end()) {
        player.give(kind->second, first);
        if (kind->second == stamina) now.push("SGet_tired", {{"tired", player.have(stamina)}, {"num", player.today["stamina"]}});
    } else if (order == "#exp") {
        // Only heroes with a seat learn, each getting the full number; those with seat 0 are
        // passed over.
        for (Json& hero : player.heroes)
            if (hero["seat"] != 0) player.learn(hero, first);
    } else if (order == "#item") {
        player.give(first, second);
    } else if (order == "#hero") {
        player.give(aHero, first, second);
    } else if (order == "#tollgate") {
        player.base["tollgateid"] = first;
        // Sends the whole base data, so that the client sees the new stage at once.
        now.push("SGet_game_data", player.base);
    } else if (order == "#vip") {
        player.base["viplev"] = first;
        now.push("SVipSend");
    }
}

void chat(Exchange& now) {
    enum { sent, refused };
    constexpr int horn = 2;
    Player& player = now.player();
    std::string line = now.in.at("content");
    // The order of the tests matters: `take` uses up a horn, so it is tried only for a horn call
    // that has some text.
    if (line.empty() || (now.number("type") == horn && !player.take(horns, 1))) return now.code(refused);
    now.code(sent);
    // The request has been answered by now, and returning here keeps commands out of the chat that
    // others see.
    if (line.starts_with('#')) return obey(now, line);
    now.server.push("SChat", {{"type", now.in["type"]},
                              {"id", player.id},
                              {"name", player.name()},
                              {"content", line},
                              {"attr", player.base["viplev"]}});
}

// Players by what the list is about, then robots below them.
void rank(Exchange& now) {
    enum { byStars = 1, byMoney, byPower, byPvp };
    int type = now.number("type");
    // Serves the sorting, the rows and the player's own number in the reply, so the three agree.
    // Types other than `byMoney` and `byPower` go by the stage.
    auto value = [type](const Player& player) {
        return type == byMoney ? player.have(coins) : type == byPower ? player.power() : player.base["tollgateid"].get<int>();
    };
    now.server.player(now.server.options().advanced.empty() ? "" : now.server.options().advanced[0]);  // always on the list
    std::vector<Player*> players;
    for (auto& [account, player] : now.server.players())
        players.push_back(player.get());
    std::ranges::sort(players, [&value](auto* a, auto* b) { return value(*a) > value(*b); });
    Json rows = Json::array();
    for (Player* player : players)
        rows.push_back({{"index", rows.size() + 1},
                        {"attr", value(*player)},
                        {"id", player->id},
                        {"name", player->name()},
                        {"picture", player->base["picture"]},
                        {"custom", player->base["level"]}});
    // Robots are appended after the sorting, so they stand below the players whatever their
    // numbers. Robot 1 shows 2000 and robot 20 shows 100, while the index runs on: after three
    // players, robot 1 is fourth.
    for (int robot = 1; robot <= 20; ++robot)
        rows.push_back({{"index", rows.size() + 1},
                        {"attr", 2100 - robot * 100},
                        {"id", robot},
                        {"name", robotName(robot)},
                        {"picture", robot % 9 + 1},
                        {"custom", 6}});
    now.reply({{"type", type}, {"num", value(now.player())}, {"lev", now.player().base["level"]}, {"ranks", rows}});
}

// An id that belongs to nobody gets an empty list rather than an error.
void showHeroes(Exchange& now) {
    Player* other = now.server.player(now.number("id"));
    now.reply({{"heroes", other ? other->heroesOnShow() : Json::array()}});
}

// The choice is kept in the base data, from which `rank` takes the picture for its rows.
void choosePicture(Exchange& now) {
    now.player().base["picture"] = now.in["id"];
    now.code(0);
}

void keepText(Exchange& now) {
    enum { save = 1, read, remove };
    // A reference into the store, so the assignment below changes the player's kept text itself.
    std::string& text = now.player().store[now.number("key")];
    // Saving takes the request's `value`; any type besides save and read empties the text. Only a
    // read sends the text back.
    if (now.number("type") != read) text = now.number("type") == save ? now.in.at("value") : "";
    now.reply({{"code", 0}, {"custom", now.number("type") == read ? text : ""}});
}

void sendCode(Exchange& now) { now.code(now.server.player(now.in.at("account").get<std::string>()) ? 0 : 1); }

void resetPassword(Exchange& now) {
    enum { done, unknownAccount, wrongCode = 4 };
    Player* player = now.server.player(now.in.at("account").get<std::string>());
    // An unknown account is answered before the code is compared, as there is no player to change.
    if (!player) return now.code(unknownAccount);
    if (now.number("verifyCode") != settings::verifyCode) return now.code(wrongCode);
    player->password = now.in.at("password");
    now.code(done);
}

}  // namespace

const Answers socialAnswers{
    {10005, showNotices}, {11111, sendCode}, {11112, resetPassword}, {13064, choosePicture},
    {13066, keepText},    {26005, listMail}, {26010, takeMail},      {26015, deleteMail},
    {27010, chat},        {29010, rank},     {29020, showHeroes},
};

}  // namespace sandbox
