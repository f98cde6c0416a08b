/*
 * Drives the game's socket against a test server and checks both the frames themselves and what
 * the player sees when replies are late or the connection is lost. A test connects or calls
 * `play()`, changes how the server behaves, sends a request, and lets time pass with `step` or
 * `until` before it looks at the box, the tip and the waiting overlay. The server's log of
 * requests and its behaviour are state that outlasts a single check, so tests with several rounds
 * reset them in between.
 */
#include "game/framework/Guide.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Rewards.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"
#include "tests/player/Online.h"

namespace {

// Writes down whoever hears a record, in order.
struct Diary : Object {
    // The observer added last is heard first, and both come before the dispatcher's listeners,
    // which is why the tests expect `newest first 10001`. All are registered with the diary as
    // their owner.
    Diary() {
        instance<Facade>().addObserver(SMsgCode::CMD, {this, [this] { told += " first"; }});
        instance<Facade>().addObserver(SMsgCode::CMD, {this, [this] { told += " newest"; }});
        for (int command : {SNewNotice::CMD, SMsgCode::CMD, SPingSocket::CMD, SSend_sign::CMD})
            instance<ViewDispatcher>().listen(std::to_string(command), {this, [this](Event& e) { told += " " + e.name; }});
    }
    std::string told;
};

class Connected : public Online {};

}  // namespace

TEST_F(Connected, deliversFramesHoweverTheyAreCut) {
    connect();
    step();
    Diary diary;
    using namespace std::string_literals;
    // A frame is two bytes of payload length, two bytes of command number, high byte first, and
    // the payload: 0x27 0x14 is 0x2714, or 10004. The `s` suffix matters, since a plain literal
    // would end at its first zero byte.
    auto stream =
        "\0\0\x27\x14"s  // no payload
        "\0\x05\x27\x11\x09\0\0\0\x07"s
        "\0\x03\xFF\xFF\x01\x02\x03"s  // an unknown number
        "\0\x02\x27\x11\x01\0"s        // too short for its fields
        "\0\0\x2B\x08"s
        "\0\x01\x32\xFB\x05"s;
    // Every cut delivers the whole stream once, in two parts, so the diary must read the same each
    // time. Cut 0 begins with an empty part.
    for (size_t cut = 0; cut < stream.size(); ++cut) {
        for (auto part : {stream.substr(0, cut), stream.substr(cut)}) {
            server.sendBytes(part);
            server.step();
            serveSockets();
        }
        // The unknown number and the short 10001 leave no word, and do not keep the frames behind
        // them from being read.
        EXPECT_EQ(diary.told, " 10004 newest first 10001 11016 13051") << cut;
        diary.told.clear();
    }
    // Now one byte arrives per step, so two streams need exactly twice the stream's size in steps,
    // and headers are split as well.
    server.bytesAStep = 1;
    server.sendBytes(stream + stream);
    for (size_t i = 0; i < 2 * stream.size(); ++i) {
        server.step();
        serveSockets();
    }
    EXPECT_EQ(diary.told, " 10004 newest first 10001 11016 13051 10004 newest first 10001 11016 13051");
}

TEST_F(Connected, numbersItsFramesAndKeepsOversizedOnesBack) {
    connect();
    auto endless = create<COversellItem>();
    endless->ids.resize(20000);
    auto talk = create<CFeedback>();
    // 70000 characters are more than a two-byte length can state, which ends at 65535.
    talk->content.resize(70000);
    for (int i = 0; i < 300; ++i) {
        EXPECT_TRUE(gameSocket().sendData(create<CPingSocket>()));
        // Oversized frames are tried at 50, 150 and 250, between accepted ones. If a refused frame
        // used up a number, the next ping would be out of order.
        if (i % 100 != 50) continue;
        EXPECT_FALSE(gameSocket().sendData(endless));
        EXPECT_FALSE(gameSocket().sendData(talk));
    }
    step();
    EXPECT_EQ(server.received.size(), 300u);
    connect();  // begins at 0 again: the server complains of any other
    gameSocket().sendData(create<CPingSocket>());
    step();
    EXPECT_EQ(server.received.size(), 301u);
}

TEST_F(Connected, stopsReadingWhenAListenerLeaves) {
    connect();
    step();
    Diary diary;
    // The diary listens to 10004 already and so writes it down before this listener closes the
    // socket. The 11016 sent behind it must then go unheard.
    instance<ViewDispatcher>().listen("10004", {&diary, [] { gameSocket().close(); }});
    server.silent = true;
    gameSocket().sendData(create<CNotice>());  // its reply is still to come when he leaves
    server.push("SNewNotice");
    server.sendFrame(10004, "");
    server.sendFrame(11016, "");
    step();
    EXPECT_EQ(diary.told, " 10004");
    // Sixteen seconds outlast the time in which a silent server is reported, so a watch left over
    // from the unanswered request would show itself here.
    until([] { return !box().empty(); }, 16);
    EXPECT_EQ(box(), "") << "leaving is no lost connection";
}

TEST_F(Connected, tellsOfALostServerAndComesBack) {
    // `begin` causes the loss and `end` undoes it before the player presses OK. The box must
    // appear between `from` and `to` seconds after `begin`.
    struct Loss {
        const char* how;
        std::function<void()> begin, end;
        double from, to;
    };
    auto again = Val::getlange("connect_again");
    for (auto& loss : {Loss{"cut", [&] { server.cut(); }, [] {}, 0, .5},
                       Loss{"silent",
                            [&] {
                                server.silent = true;
                                // Silence is noticed only by a request that gets no reply, so one
                                // has to be sent.
                                ConnectMessage::sendCreateRole();
                            },
                            [&] { server.silent = false; }, 12, 14.5},
                       Loss{"refusing",
                            [&] {
                                server.cut();
                                server.refuse(true);
                            },
                            [&] { server.refuse(false); }, 0, .5}}) {
        play();
        loss.begin();
        // `until` gives the seconds that passed, or a negative number when the condition was not
        // met in time.
        double seconds = until([] { return !box().empty(); });
        EXPECT_GE(seconds, loss.from) << loss.how;
        EXPECT_LE(seconds, loss.to) << loss.how;
        EXPECT_FALSE(ShowLoader::shown());
        // While the server refuses, each OK leads to a box without a button and, about five
        // seconds later, back to the question. Two rounds show that a failed attempt does not end
        // the trying. The text is compared as a string because `how` is only a pointer.
        for (int i = 0; i < 2 && loss.how == std::string("refusing"); ++i) {
            pressOk();
            EXPECT_EQ(box(), Val::getlange("connect_tips"));
            EXPECT_FALSE(hasButton());
            EXPECT_NEAR(until(hasButton), 5, .5);
            EXPECT_EQ(box(), again);
        }
        loss.end();
        // This empties the log, so that the check below sees only what the new connection asks
        // for.
        requests();
        pressOk();
        EXPECT_GE(until([] { return !dialogs().isShow(Screen::message); }, 4), 0) << loss.how;
        EXPECT_GE(until([] { return !ShowLoader::shown(); }, 4), 0) << loss.how;
        EXPECT_EQ(requests(), "CZUMQLogin CAllgoods") << loss.how;
        EXPECT_EQ(tip(), Langue::getLangue("connect_ok"));
        gameSocket().close();
    }
}

TEST_F(Connected, keepsWatchingAfterALateReply) {
    connect();  // the game has not loaded: OK only closes the box
    server.silent = true;
    // The second round shows that the watch starts anew after it has reported once.
    for (int i = 0; i < 2; ++i) {
        Message::sendMessage(create<CNotice>());
        until([] { return !box().empty(); });
        EXPECT_FALSE(ShowLoader::shown());
        pressOk();
        EXPECT_EQ(box(), "");
    }
    // A running replay is not disturbed; the report follows it.
    scenes().changeScene(Screen::battle);
    // `isGameover` being false marks the battle as running. The box is held back until the flag
    // turns, and must then come within two seconds.
    instance<GameMgr>().isGameover = false;
    Message::sendMessage(create<CNotice>());
    EXPECT_LT(until([] { return !box().empty(); }), 0);
    instance<GameMgr>().isGameover = true;
    EXPECT_LE(until([] { return !box().empty(); }), 2);
}

// At 2 KB a second a long reply takes half a minute. News are short, and hide no request that was forgotten.
TEST_F(Connected, tellsASlowLineFromASilentServer) {
    // 128 bytes a step at 16 steps a second make 2048 bytes a second; 48 steps are therefore three
    // seconds.
    constexpr size_t bytesAStep = 128;
    constexpr int unknownNews = 0xFFFF;
    // In each case the server answers the request in its own way while `meanwhile` sends other
    // traffic. A bound of -1 says that no loss may be told, as that is what `until` returns when
    // time runs out. In the last case the header promises 0x50 = 80 bytes, but only seven follow.
    const struct {
        const char* how;
        size_t packet;
        sandbox::Server::Answer answer;
        std::function<void()> meanwhile;
        double from, to;  // when the loss is told
    } lines[] = {
        {"a long reply", 1400,
         [](auto& now) {
             now.reply({{"notice", {{{"id", 1}, {"msg", std::string(60000, 'x')}}}}});
         },
         [] {}, -1, -1},
        {"only news", 200, [](auto&) {}, [this] { server.sendFrame(unknownNews, std::string(100, 'x')); }, 12, 15},
        {"a busy chat", 200, [](auto&) {}, [this] { server.sendFrame(unknownNews, std::string(2000, 'x')); }, 12, 140},
        {"half a record", 200, [](auto& now) { now.server.sendBytes(std::string("\0\x50\x27\x15 begins", 11)); }, [] {}, 12, 15},
    };
    for (auto& line : lines) {
        play();
        server.answerWith(CNotice::CMD, line.answer);
        Message::sendMessage(create<CNotice>());
        const bool isMerelySlow = line.to < 0;
        // A ping waits less long than other requests, so it would be the first to mistake the slow
        // reply for silence.
        if (isMerelySlow) ConnectMessage::ping();  // he is back from something else
        size_t steps = 0;
        const double told = until(
            [&] {
                ++steps;
                // The line delivers in packets. For 1400 the quotient is 10, so nine steps bring
                // nothing and the tenth brings 1400 bytes; for 200 it is 1, and each step brings
                // 200.
                server.bytesAStep = steps % (line.packet / bytesAStep) ? 0 : line.packet;
                if (steps % 48 == 0) line.meanwhile();  // every three seconds
                return !box().empty();
            },
            isMerelySlow ? 45 : 200);
        EXPECT_GE(told, line.from) << line.how;
        EXPECT_LE(told, line.to) << line.how;
        EXPECT_FALSE(ShowLoader::shown()) << line.how;
        // The limit must be lifted before the next round, whose `play()` needs the server at full
        // speed.
        server.bytesAStep = SIZE_MAX;
        dialogs().closeAllDialog();
        gameSocket().close();
    }
}

TEST_F(Connected, offersToConnectAboveWhatIsAwaited) {
    play();
    server.silent = true;
    ConnectMessage::ping();
    Message::sendMessage(create<CNotice>());
    // The ping gives up after about five seconds, long before the notice would, and its box must
    // take the overlay away although the notice is still awaited.
    EXPECT_NEAR(until([] { return !box().empty(); }), 5, .5);
    EXPECT_FALSE(ShowLoader::shown());
}

// Its trouble is over when the late reply comes after all, so the next box is about something else alone.
TEST_F(Connected, forgetsALateReplyThatHasCome) {
    for (bool isInTheGame : {true, false}) {
        play();
        instance<ConnectMessage>().isAutoLogin = isInTheGame;
        // The server receives the request but sends nothing, so the reply can be pushed by hand
        // after the box has come.
        server.answerWith(CNotice::CMD, [](sandbox::Exchange&) {});
        Message::sendMessage(create<CNotice>());
        EXPECT_GE(until([] { return !box().empty(); }), 12);
        if (isInTheGame)
            dialogs().closeAllDialog();  // as a change of the scene does
        else
            pressOk();
        server.push("SNotice");
        // The condition is never true, which just lets half a second pass for the late reply to be
        // read.
        until([] { return false; }, 0.5);

        instance<ConnectMessage>().isAutoLogin = true;
        // If the trouble were still remembered, OK in this unrelated box would start a
        // reconnection and leave another box behind.
        dialogs().open<MsgDialog>(Langue::getLangue("buyDiamondSuccess"));
        pressOk();
        EXPECT_EQ(box(), "");
        gameSocket().close();
    }
}

TEST_F(Connected, waitsUntilTheReplyComesWhoeverHearsIt) {
    play();
    Message::sendMessage(create<CNotice>());  // its screen has closed
    EXPECT_GE(until([] { return !ShowLoader::shown(); }, 2), 0);

    // The new request goes out while the first reply is being handed round, when the end of the
    // first wait could be taken for the end of the second.
    auto askAgain = [this] {
        server.silent = true;
        Message::sendMessage(create<CNotice>());
    };
    instance<Facade>().addObserver(SNotice::CMD, {&services(), askAgain});
    Message::sendMessage(create<CNotice>());
    EXPECT_LT(until([] { return !ShowLoader::shown(); }, 2), 0) << "the first reply does not end the second wait";
}

// What is asked for while a message is read, and forgotten by the server, leaves no overlay over the box, the game or a battle.
TEST_F(Connected, waitsNoLongerWhenAMessageHasBeenRead) {
    auto isFree = [] { return !ShowLoader::shown(); };
    server.answerWith(CNotice::CMD, [](sandbox::Exchange&) {});
    play();
    MsgTipsDlg::tips(1004);
    Message::sendMessage(create<CNotice>());
    EXPECT_GE(until(isFree), 12);

    play();
    Message::sendMessage(create<CNotice>());
    ShowLoader::remove();  // as a battle does when it begins
    pressOk();
    EXPECT_GE(until(isFree, 2), 0);

    MsgTipsDlg::tips(1004);
    server.silent = true;
    Message::sendMessage(create<CNotice>());
    ShowLoader::remove();
    scenes().changeScene(Screen::battle);
    instance<GameMgr>().isGameover = false;
    // With a battle running, closing the box must not bring the overlay back, so this is checked
    // at once and without waiting.
    pressOk();
    EXPECT_TRUE(isFree());
}

TEST_F(Connected, logsOutOnceAtATime) {
    int logouts = 0;
    services().onLogout.add({&services(), [&] { ++logouts; }});
    guide().isGuide = true;
    // There is no connection here, so each request fails. The first raises the logout, and the
    // other two find it already under way.
    for (int i = 0; i < 3; ++i)
        Message::sendMessage(create<CNotice>());
    EXPECT_EQ(logouts, 1);
    EXPECT_EQ(tip(), Langue::getLangue("un_connect"));
    EXPECT_FALSE(ShowLoader::shown() || dialogs().isShow(Screen::message));
    // Only this reports the logout as done. After it the two presses of OK below raise one more,
    // which makes two.
    services().loggedOut();
    guide().isGuide = false;
    MsgTipsDlg::tips(1001);
    pressOk();
    pressOk();
    EXPECT_EQ(logouts, 2);
    EXPECT_TRUE(dialogs().isShow(Screen::message)) << "until the logout closes it";
}

TEST_F(Connected, tellsTheServersMessages) {
    // The box that waits for a connection has no button; whatever is told in it later has.
    dialogs().open<MsgDialog>(Val::getlange("connect_tips"));
    EXPECT_FALSE(hasButton());
    for (auto [code, text, asTip] : {std::tuple{1001, "ServerClose", true},
                                     {1003, "serverFull", true},
                                     {1008, "packFulls", true},
                                     {1009, "connect_out", false},
                                     {1010, "update_data", false}}) {
        // The dash is a marker: a code that gives no tip leaves it readable.
        RollTips::add("-");
        MsgTips::tips(code);
        EXPECT_EQ(tip(), asTip ? Langue::getLangue(text) : "-") << code;
        // The overlay is added after the tip, yet the tip must stay above it on the stage.
        ShowLoader::add();
        auto stage = application().stage();
        EXPECT_GT(stage->indexOf(instance<RollTips>()), stage->indexOf(instance<ShowLoader>())) << "the tip is still read";
        MsgTipsDlg::tips(code);
        EXPECT_EQ(box(), Langue::getLangue(text));
        EXPECT_TRUE(hasButton() && !ShowLoader::shown()) << code;
    }
    // A code without a text of its own falls back to that of `update_data`.
    MsgTipsDlg::tips(4711);
    EXPECT_EQ(box(), Langue::getLangue("update_data"));
    for (auto* id : {"connect_again", "connect_tips", "ServerClose", "elsewhereLogin", "update_data"})
        EXPECT_EQ(Val::getlange(id), Langue::getLangue(id)) << "the box knows them by their text";
}
