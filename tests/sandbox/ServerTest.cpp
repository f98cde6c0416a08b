/*
 * Plays through the server as a client sees it: the encoding of records, a beginner's first steps,
 * odd and forbidden requests, the effects of play, battles, deliberate misbehaviour and the
 * chatter of townsfolk. Two helpers build records from the wire table by descending into its field
 * types, so a record added there is tested without new code. The server tests send requests
 * through a Peer and often check the Player object as well. Several end by expecting no
 * complaints, the list in which the server notes requests that it could not handle properly.
 */
#include "sandbox/server/Townsfolk.h"
#include "sandbox/tables/Parts.h"
#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

using namespace sandbox;

namespace {

// A value for every field, the lists two elements long.
Json sample(const std::string& type, int& next) {
    // The counter runs on from field to field, so neighbours differ and two swapped fields are
    // noticed. The character takes more than one byte, which shows whether lengths are counted in
    // bytes.
    if (type == "utf") return "船" + std::to_string(next++);
    // The offsets bring the values near the edges of their types: a counter of 8 gives 158, -29992
    // or -1999999992. An u8 is always above 127 here, so reading it as signed would fail.
    if (type == "u8" || type == "i16" || type == "i32")
        return ++next % 100 + (type == "u8" ? 150 : type == "i16" ? -30000 : -2000000000);
    Json fields;
    for (const Wire::Field& field : Wire::table().record(type).fields)
        fields[field.name] = field.list ? Json{sample(field.type, next), sample(field.type, next)} : sample(field.type, next);
    return fields;
}

// Every number the same, the lists two elements long.
Json filledWith(const std::string& type, int number) {
    if (type == "utf") return std::to_string(number);
    if (type == "u8" || type == "i16" || type == "i32") return number;
    // Begins as an object, so that a record without fields gives {} and not null.
    Json fields = Json::object();
    for (const Wire::Field& field : Wire::table().record(type).fields) {
        Json one = filledWith(field.type, number);
        fields[field.name] = field.list ? Json::array({one, one}) : one;
    }
    return fields;
}

std::vector<std::string> names(const Json& records) {
    std::vector<std::string> out;
    for (const Json& record : records)
        out.push_back(record[0]);
    return out;
}

using Names = std::vector<std::string>;

}  // namespace

TEST(SandboxWire, everyRecordComesBackAsItWasSent) {
    int next = 0;
    for (const auto& [name, record] : Wire::table().records()) {
        // For a record without fields sample would give null, while decoding gives an empty
        // object.
        Json fields = record.fields.empty() ? Json::object() : sample(name, next);
        std::string bytes = Wire::table().encode(name, fields);
        std::string_view rest(bytes);
        // Decoding moves the view forward, so it is empty afterwards only if exactly the written
        // bytes were read.
        EXPECT_EQ(Wire::table().decode(name, rest), fields) << name;
        EXPECT_TRUE(rest.empty()) << name;
    }
    // The sizes are fixed here because a mistake made alike in encoding and decoding would survive
    // the round trip. Fields that are left out are filled in, but a name that the record does not
    // have is refused.
    EXPECT_EQ(Wire::table().encode("SGet_game_data").size(), 43u);
    EXPECT_EQ(Wire::table().encode("HeroVO").size(), 76u);
    EXPECT_THROW(Wire::table().encode("SShop", {{"coed", 1}}), std::invalid_argument);
}

TEST(SandboxServer, leadsABeginnerIntoTheCity) {
    Server server({.port = 0});
    Peer peer(server);
    Json reply = peer.login("dev1", 1);
    EXPECT_EQ(reply, Json::parse(R"([["SZUMQLogin", {"status": 10, "progress": 1, "id": 1001}]])"));
    EXPECT_EQ(peer.ask("CGivehero", {{"id", 30005}})[0][1]["code"], 0);
    EXPECT_EQ(peer.ask("CGivehero", {{"id", 30005}})[0][1]["code"], 1);

    Json all = peer.ask("CRetrieveAllData");
    // The order counts too, and the hero is looked up in the third record below.
    EXPECT_EQ(names(all), (Names{"SGet_game_data", "SAllgoods", "SGet_all_hero", "SSendFunData", "SGet_game_honor", "SSend_sign",
                                 "SRetrieveAllData"}));
    EXPECT_EQ(all[2][1]["heroes"][0]["type"], 30005);

    Peer again(server);
    // A name that is taken gives 11, a wrong password 22 and a good login 20. Progress is 2 now
    // because the hero has been chosen.
    EXPECT_EQ(again.login("dev1", 1)[0][1]["status"], 11);
    EXPECT_EQ(again.login("dev1", 2, "guess")[0][1]["status"], 22);
    reply = again.login("dev1");
    EXPECT_EQ(reply[0][1]["status"], 20);
    EXPECT_EQ(reply[0][1]["progress"], 2);
    // The second login on the account makes the server tell the older connection.
    EXPECT_EQ(peer.hear("SMsgCode")[0], Json::parse(R"(["SMsgCode", {"type": 1, "code": 1002}])"));
    // Refused logins and a refused second hero are ordinary answers, not complaints.
    EXPECT_EQ(server.complaints, Names{});
}

TEST(SandboxServer, answersEveryRequestHoweverOdd) {
    // Each number gets a new server, so what one number does to the player cannot hide or cause a
    // failure with the next.
    for (int number : {0, 1, 7, -1, INT_MAX, INT_MIN}) {
        Server server({.port = 0});
        Peer peer(server);
        peer.login("dev1", 1);
        peer.ask("CGivehero", {{"id", 30005}});
        for (const auto& [name, record] : Wire::table().records()) {
            // Records without a command are parts of other records and cannot be sent by
            // themselves.
            if (name[0] != 'C' || !record.command || record.command == 11000) continue;
            Names answers = names(peer.ask(name, filledWith(name, number)));
            // Either the request's own answer is among the records, or a refusal is the one thing
            // that came.
            bool answered = std::ranges::count(answers, Wire::table().answer(record.command)->name) > 0;
            EXPECT_TRUE(answered || answers == Names{"SMsgCode"}) << name << " with " << number;
        }
        for (const std::string& complaint : server.complaints)
            EXPECT_FALSE(complaint.ends_with("has no answer to it")) << complaint;
        // Whatever the requests did, the player must still be well formed and all his data must
        // still be sent.
        EXPECT_NO_THROW(server.player("dev1")->checkShape()) << number;
        EXPECT_EQ(peer.ask("CRetrieveAllData").back(), Json::parse(R"(["SRetrieveAllData", {"code": 0}])")) << number;
    }
}

TEST(SandboxServer, refusesBadRequestsAndChangesNothing) {
    Server server({.port = 0});
    Peer peer(server);
    peer.login("advanced");
    Player& player = *server.player("advanced");
    // The player is put into a state in which the requests below must fail: no key, two stars on
    // the third nightmare, and the stamina purchases of the day used up.
    player.take(nightmareKey, player.have(nightmareKey));
    player.stars[3] = 2;
    Json potion = *std::ranges::find_if(player.props, [](const Json& item) { return item["type"] == 201; });
    Json hero = player.heroes[0];
    player.take(stamina, player.have(stamina) / 2);
    player.today["stamina"] = player.vipRow().number("tired_buy");
    // Lets the server settle what the changes by hand may set off, before the first snapshot is
    // taken.
    peer.ask("CPingSocket");
    auto say = [](const std::string& line) { return Json{{"type", 1}, {"content", line}}; };
    // The length in a frame has two bytes and so ends at 65535. With 65530 letters the request has
    // five bytes left for the rest, which is enough for it but not for the echo.
    const std::vector<std::pair<const char*, Json>> requests{
        {"CEmbed", {{"equid", hero["seat1"]}, {"gemid", potion["id"]}}},
        {"CSetEquip", {{"aotoEquipVO", {{{"heroID", hero["id"]}, {"seat", 9}, {"equipID", 0}}}}}},
        {"CBuy_tired", Json::object()},  // no more today
        {"CChatSend", say("#item 101 2000000000")},
        {"CChatSend", say("#item 101001 5000")},
        {"CChatSend", say("#hero 7")},
        {"CChatSend", say(std::string(65530, 'a'))},                        // its echo would not fit into a frame
        {"CBattle", {{"type", 1}, {"currentCheckPoint", 61}}},              // not open
        {"CBattle", {{"type", 5}, {"currentCheckPoint", nightmares + 3}}},  // two stars
        {"CBattle", {{"type", 5}, {"currentCheckPoint", nightmares + 9}}},  // no key
        {"CBattle", {{"type", 3}, {"currentCheckPoint", 4}}},               // not challenged
    };
    for (const auto& [name, fields] : requests) {
        SCOPED_TRACE(name + fields.dump().substr(0, 80));
        Json before = player.toJson();
        Json answers = peer.ask(name, fields);
        ASSERT_EQ(answers.size(), 1u);
        EXPECT_NE(answers[0][1]["code"], 0);
        // The time of resting may move on with any request and is left out of the comparison. The
        // diff then names the very field that changed, should one do so.
        before["rested"] = player.rested;
        EXPECT_EQ(Json::diff(before, player.toJson()), Json::array());
    }
}

// What a player does changes what the server says later.
TEST(SandboxServer, remembersWhatPlayersDo) {
    Server server({.port = 0});
    Peer peer(server);
    peer.login("advanced");
    Player& player = *server.player("advanced");
    // Fixes the dice, so that the results below do not vary.
    server.random = [](int) { return 0; };

    int coinsBefore = player.have(coins);
    Json rich = peer.ask("CChatSend", {{"type", 1}, {"content", "#gold 500"}});
    // The coins may come before the answer to the chat line or after it, when ask has already
    // returned. In both cases they end up as the second record.
    if (rich.size() == 1) rich.push_back(peer.hear("SGet_game_coin")[0]);
    EXPECT_EQ(rich[1][1]["coin"], coinsBefore + 500);

    // A reference into the player, so the attack values below follow each change of equipment.
    Json& hero = player.heroes[0];
    int worn = hero["seat1"], attack = player.value(hero, "attack");
    // An equipID of 0 empties the seat. Putting the same piece back must restore the attack
    // exactly.
    Json change{{{"heroID", hero["id"]}, {"seat", 1}, {"equipID", 0}}};
    EXPECT_EQ(names(peer.ask("CSetEquip", {{"aotoEquipVO", change}})), (Names{"SSetEquip"}));  // the client does it itself
    EXPECT_LT(player.value(hero, "attack"), attack);
    change[0]["equipID"] = worn;
    peer.ask("CSetEquip", {{"aotoEquipVO", change}});
    EXPECT_EQ(player.value(hero, "attack"), attack);

    Json strengthened = peer.ask("CStrengthen", {{"equid", worn}, {"enId1", 101}}).back()[1];
    EXPECT_EQ(strengthened, (Json{{"code", 0}, {"equid", worn}, {"level", 1}, {"time", 0}}));
    EXPECT_GT(player.value(hero, "attack"), attack);
    EXPECT_EQ(peer.ask("CStrengthen", {{"equid", worn}, {"enId1", 101}})[0][1]["code"], 3);  // still cooling

    Json orbs = Json::array();
    // Four separate orbs are needed: the first eats the second, and the third eats the fourth,
    // which is named twice. Equal answers show that the repeated name added nothing.
    std::ranges::copy_if(player.props, std::back_inserter(orbs), [](const Json& item) { return item["type"] == 521; });
    Json once = peer.ask("CJewelry", {{"id", orbs[0]["id"]}, {"ids", {orbs[1]["id"]}}}).back();
    Json twice = peer.ask("CJewelry", {{"id", orbs[2]["id"]}, {"ids", {orbs[3]["id"], orbs[3]["id"]}}}).back();
    EXPECT_EQ(once[1]["code"], 0);
    EXPECT_EQ(twice, once) << "an orb that is named twice is eaten once";

    int mails = static_cast<int>(player.mail.size());
    Json taken = peer.ask("CGetMailItems", {{"id", 2}});
    EXPECT_EQ(names(taken), (Names{"SGet_game_diamond", "SNewhero", "SGetMailItems"}));
    // The letter is gone once its items are taken.
    EXPECT_EQ(peer.ask("CMailList")[0][1]["mail"].size(), mails - 1u);
    EXPECT_EQ(server.complaints, Names{});
}

TEST(SandboxServer, fightsBattlesThatCanBeReplayed) {
    // Registering creates dev1 and is refused for the account that already exists; the login after
    // it suits both.
    for (auto [account, stage] : {std::pair{"dev1", 1}, {"advanced", 60}}) {
        Server server({.port = 0});
        Peer peer(server);
        peer.login(account, 1);
        peer.login(account);
        peer.ask("CGivehero", {{"id", 30005}});
        Json battle = peer.ask("CBattle", {{"type", 1}, {"currentCheckPoint", stage}})[0][1];
        EXPECT_EQ(battle["success"], 1) << account;
        EXPECT_EQ(battle["currentCheckPoint"], stage);
        // Replays the battle as a client would, from nothing but the starting hit points and the
        // commands.
        std::map<int, int> hp;
        for (const Json& start : battle["battleHeroes"])
            hp[start["pos"]] = start["hp"];
        for (const Json& action : battle["battleCommands"]) {
            // Someone without hit points may still appear as the sponsor of an action, but only
            // with skill 0.
            EXPECT_TRUE(hp[action["sponsor"]] > 0 || action["skill"] != 0) << action;
            for (const Json& target : action["targets"]) {
                ASSERT_TRUE(hp.contains(target["id"])) << action;
                // State 2 must leave the hit points as they were: a target brought from 80 to 50
                // has to be sent with 50 again.
                EXPECT_TRUE(target["state"] != 2 || target["hp"] == hp[target["id"]]) << action;
                hp[target["id"]] = target["hp"];
            }
        }
        // Seats from 20 on are the enemy's. The battle was won, so none of them may have hit
        // points left.
        for (auto [seat, left] : hp)
            EXPECT_TRUE(seat < 20 || left == 0) << seat;
        EXPECT_EQ(server.complaints, Names{});
    }
}

// A client must bear all of this; here it is only made sure that it happens.
TEST(SandboxServer, misbehavesWhenAsked) {
    Server server({.port = 0});
    Peer peer(server);
    peer.login("dev1", 1);
    // While held, the server takes requests but sends nothing. Once released it must give both
    // answers in the order of the requests.
    server.held = true;
    peer.tell("CPingSocket");
    peer.tell("CGet_tired");
    EXPECT_TRUE(peer.hear().empty());
    server.held = false;
    EXPECT_EQ(names(peer.hear("SGet_tired")), (Names{"SPingSocket", "SGet_tired"}));
    // One step passes in tell and one in hear, so the answer is still incomplete when it is looked
    // for. The named hear then goes on until the remaining bytes are there.
    server.bytesAStep = 1;
    peer.tell("CPingSocket");
    EXPECT_TRUE(peer.hear().empty());  // two of four bytes at most
    EXPECT_EQ(names(peer.hear("SPingSocket")), (Names{"SPingSocket"}));
    server.bytesAStep = SIZE_MAX;
    // Replaces the server's own answer to this command, which is the one of CGet_tired.
    server.answerWith(11007, [](Exchange& now) { now.reply({{"tired", 5}}); });
    EXPECT_EQ(peer.ask("CGet_tired")[0][1]["tired"], 5);
    server.silent = true;
    peer.tell("CPingSocket");
    EXPECT_TRUE(peer.hear().empty());
    // Concerns new connections: connecting must fail now and succeed again after the next call.
    server.refuse(true);
    EXPECT_FALSE(Peer(server).connected);
    server.refuse(false);
    EXPECT_TRUE(Peer(server).connected);
    // The request sent during the silence was received all the same, and the connections made
    // since have added no request.
    EXPECT_EQ(server.received.back().name, "CPingSocket");
}

// Calls by horn and the system's lines run over whatever the player looks at.
TEST(SandboxServer, talksMuchAndCallsSeldom) {
    Server server({.port = 0});
    Peer peer(server);
    peer.login("advanced");
    Townsfolk townsfolk(server);
    int talk = 0, calls = 0;
    constexpr int step = 5, anHour = 3600;
    // An hour in steps of five seconds makes 720 rounds, without waiting for real time to pass.
    for (int second = 0; second < anHour; second += step) {
        server.skip(step);
        townsfolk.step();
        // Heard in every round, so that each line is counted once and none piles up in the socket.
        for (const Json& record : peer.hear()) {
            if (record[0] == "SChat") ++(record[1]["type"] == 1 ? talk : calls);
        }
    }
    // The dice are not fixed here, so the counts are checked against ranges: plenty of talk, but
    // one to three calls in the hour.
    EXPECT_GT(talk, 50);
    EXPECT_GE(calls, 1);
    EXPECT_LE(calls, 3);
}
