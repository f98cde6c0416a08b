#include "tests/sandbox/Peer.h"

#include <gtest/gtest.h>

using namespace sandbox;

namespace {

// A value for every field, the lists two elements long.
Json sample(const std::string& type, int& next) {
    if (type == "utf")
        return "船" + std::to_string(next++);
    if (type == "u8" || type == "i16" || type == "i32")
        return ++next % 100 + (type == "u8" ? 150 : type == "i16" ? -30000 : -2000000000);
    Json fields;
    for (const Wire::Field& field : Wire::table().record(type).fields)
        fields[field.name] = field.list ? Json{sample(field.type, next), sample(field.type, next)} : sample(field.type, next);
    return fields;
}

std::vector<std::string> names(const Json& records) {
    std::vector<std::string> out;
    for (const Json& record : records)
        out.push_back(record[0]);
    return out;
}

using Names = std::vector<std::string>;

} // namespace

TEST(SandboxWire, everyRecordComesBackAsItWasSent) {
    int next = 0;
    for (const auto& [name, record] : Wire::table().records()) {
        Json fields = record.fields.empty() ? Json::object() : sample(name, next);
        std::string bytes = Wire::table().encode(name, fields);
        std::string_view rest(bytes);
        EXPECT_EQ(Wire::table().decode(name, rest), fields) << name;
        EXPECT_TRUE(rest.empty()) << name;
    }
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
    EXPECT_EQ(names(all), (Names{"SGet_game_data", "SAllgoods", "SGet_all_hero", "SSendFunData", "SGet_game_honor",
                                 "SSend_sign", "SRetrieveAllData"}));
    EXPECT_EQ(all[2][1]["heroes"][0]["type"], 30005);

    Peer again(server);
    EXPECT_EQ(again.login("dev1", 1)[0][1]["status"], 11);
    EXPECT_EQ(again.login("dev1", 2, "guess")[0][1]["status"], 22);
    reply = again.login("dev1");
    EXPECT_EQ(reply[0][1]["status"], 20);
    EXPECT_EQ(reply[0][1]["progress"], 2);
    EXPECT_EQ(peer.hear()[0], Json::parse(R"(["SMsgCode", {"type": 1, "code": 1002}])"));
    EXPECT_EQ(server.complaints, Names{});
}
