/*
 * Signs clients in and hands them their stored state. login checks the request and sets
 * now.signedIn through enter; the other handlers work on now.player(), and the table at the end
 * ties request names to them. Replies here often carry state that Player::news() would otherwise
 * report as changed, so the handlers call settled() to mark it as told.
 */
#include "sandbox/server/Exchange.h"

// From the login to the city: accounts, the first hero, all that the client is given before it shows the city.
namespace sandbox {
namespace {

enum Status {
    registered = 10,
    exists = 11,
    loggedIn = 20,
    unknownAccount = 21,
    wrongPassword = 22,
    noPassword = 23,
    refused = errorCode
};

void enter(Exchange& now, Status status, Player& player) {
    now.signedIn = &player;
    player.settled();  // nothing is news to a client that knows nothing yet
    now.reply({{"status", status}, {"progress", status == exists ? 0 : player.progress}, {"id", player.id}});
}

// The signature is checked before any answer that depends on the account, and a refusal carries id
// 0. Registering a name that is taken tells the id of its account but signs nobody in.
void login(Exchange& now) {
    constexpr int registration = 1;  // as a `type`; any other is a login
    std::string account = now.in.at("account"), password = now.in.at("password"), signature = now.in.at("signature");
    // The parts are joined without separators, in this order: sid 7 and rand 42 begin the text
    // with "742". The client has to build the same string, or the digests differ.
    std::string expected =
        md5(std::to_string(now.number("sid")) + std::to_string(now.number("rand")) + now.server.options().signingKey + account);
    Player* player = now.server.player(account);
    bool registers = now.number("type") == registration;
    auto refuse = [&now](Status status) { now.reply({{"status", status}, {"id", 0}}); };
    if (signature != expected) return refuse(refused);
    if (password.empty()) return refuse(noPassword);
    if (registers && player) return now.reply({{"status", exists}, {"id", player->id}});
    if (!registers && !player) return refuse(unknownAccount);
    if (registers) player = &now.server.enroll(account);
    if (!player->password.isSet()) player->password.set(password);
    if (!player->password.matches(password)) return refuse(wrongPassword);
    player->signsInAs = account;
    enter(now, registers ? registered : loggedIn, *player);
}

// A hero is given only while the player has none, so repeating the request changes nothing.
void giveFirstHero(Exchange& now) {
    enum { given, hasOneAlready };
    constexpr int middleSeat = 15, progressWithHero = 2;
    Player& player = now.player();
    if (!player.heroes.empty()) return now.code(hasOneAlready);
    // Needed because addHero does not fail on an unknown type but makes a hero with fixed values.
    require(bool(findRow("hero", {{"type", now.number("id")}})), "there is no such hero");
    player.addHero(now.number("id"), middleSeat);
    player.progress = progressWithHero;
    player.settled();  // comes with everything else, once the client asks for it
    now.code(given);
}

void sendEverything(Exchange& now) {
    Player& player = now.player();
    // All that news() compares is marked as told before the full records go out; otherwise the
    // same heroes and goods would follow once more as changes.
    player.settled();
    Json features = Json::array();
    for (auto [id, value] : player.features)
        features.push_back({{"id", id}, {"value", value}});
    now.push("SGet_game_data", player.base);
    now.push("SAllgoods", {{"type", wholeBag}, {"equip", player.equip}, {"props", player.props}});
    now.push("SGet_all_hero", {{"heroes", player.heroes}});
    now.push("SSendFunData", {{"list", features}});
    now.push("SGet_game_honor", {{"honor", player.honor}});
    now.push("SSend_sign", {{"code", player.signInWaits()}});
    now.code(okCode);
}

// The type is only echoed; both lists go out whole, whatever it says.
void listGoods(Exchange& now) {
    now.player().settled();
    now.reply({{"type", now.in.at("type")}, {"equip", now.player().equip}, {"props", now.player().props}});
}

void keepProgress(Exchange& now) {
    now.player().progress = now.number("growth");
    now.code(okCode);
}

void keepFeatureState(Exchange& now) {
    // The first report of an id creates its entry and later ones overwrite it. sendEverything
    // returns the entries as SSendFunData.
    now.player().features[now.number("id")] = now.number("value");
    now.code(okCode);
}

}  // namespace

// clang-format off
const Answers loginAnswers{
    {"CZUMQLogin", login},
    {"CGivehero", giveFirstHero},
    {"CRetrieveAllData", sendEverything},
    {"CAllgoods", listGoods},
    {"CPingSocket", [](Exchange& now) { now.reply(); }},
    {"CSetGrowth", keepProgress},
    {"CSetfunData", keepFeatureState},
    {"CGet_tired", [](Exchange& now) { now.reply(now.player().staminaRecord()); }},
};
// clang-format on

}  // namespace sandbox
