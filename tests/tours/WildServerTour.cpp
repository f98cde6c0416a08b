// A server gone wild sends every record unasked and with extreme values, while one screen after the other is open. A record that
// names what no table knows costs a warning. None may raise an error, end or stall the program, or leave an object behind.
#include "engine/device/Native.h"
#include "game/player/GameMessage.h"
#include "tests/tours/EveryScreen.h"
#include "tests/tours/Tour.h"

namespace {

using sandbox::Json;

// What fills the fields of a record. Its code always says that all went well, or most handlers would not read on.
struct Filling {
    int64_t number;
    std::string text;
    int rows;
};

const Filling fillings[] = {
    {0, "", 0}, {1, "1", 1}, {-1, "<b>*&{0}%s", 2}, {INT32_MAX, std::string(300, 'W'), 2}, {INT32_MIN, "\xff\xfe", 1},
};

Json filled(const std::string& type, const Filling& filling) {
    if (type == "utf") return filling.text;
    if (type == "u8") return filling.number == INT32_MAX ? UINT8_MAX : std::min(std::abs(filling.number), int64_t(1));
    if (type == "i16") return std::clamp<int64_t>(filling.number, INT16_MIN, INT16_MAX);
    if (type == "i32") return filling.number;
    Json fields = Json::object();
    for (auto& field : sandbox::Wire::table().record(type).fields) {
        const Json value = field.name == "code" ? Json(0) : filled(field.type, filling);
        fields[field.name] = field.list ? Json(std::vector(size_t(filling.rows), value)) : value;
    }
    return fields;
}

class WildServerTour : public Tour {
protected:
    void SetUp() override {
        Tour::SetUp();
        start();
        signIn(true);
    }
    void TearDown() override {
        unknownNames().all.clear();
        server->complaints.clear();
        Tour::TearDown();
    }

    // `reopen` brings the screen back when a record has closed it. Some send the player to the login, where he would hear no
    // more.
    void sendEverything(const Filling& filling, const std::function<void()>& reopen) {
        auto& wire = sandbox::Wire::table();
        for (auto& [name, record] : wire.records()) {
            if (wire.answer(record.command) != &record) continue;
            stayInTheGame();
            reopen();
            server->push(name, filled(name, filling));
            wait(0.03);
        }
        wait(1);
        application().paint();
        while (!instance<System>().alerts.empty())
            instance<System>().dismissAlert();
        stayInTheGame();
    }

private:
    void stayInTheGame() {
        if (scenes().isScene(Screen::login)) signIn(true);
    }
};

class WildServerOnScreen : public WildServerTour, public testing::WithParamInterface<Visit> {};

}  // namespace

TEST_P(WildServerOnScreen, isSurvived) {
    auto& screen = GetParam();
    for (auto& filling : fillings) {
        sendEverything(filling, [&] {
            if (!screen.isOpen()) screen.open();
        });
        // What the records have left in the player's data is shown afresh.
        Visit::backToCity();
        wait(0.2);
        screen.open();
        wait(0.5);
        application().paint();
    }
    Visit::backToCity();
    EXPECT_TRUE(waitForScene(Screen::city));
}
INSTANTIATE_TEST_SUITE_P(Tour, WildServerOnScreen, testing::ValuesIn(everyScreen),
                         [](auto& test) { return std::string(test.param.name); });

TEST_F(WildServerTour, isSurvivedInTheFormation) {
    GameMessage::gotoTollgateData(5);
    ASSERT_TRUE(waitForDialog(Screen::formation));
    for (auto& filling : fillings)
        sendEverything(filling, [] {});
}

TEST_F(WildServerTour, isSurvivedInABattle) {
    GameMessage::gotoTollgateData(5);
    startBattle();
    wait(3);
    for (auto& filling : fillings)
        sendEverything(filling, [] {});
    wait(30);
}
