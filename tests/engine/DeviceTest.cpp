#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>
#include <algorithm>
#include <array>
#include <cstring>
#include "engine/core/Clock.h"
#include "engine/core/Timer.h"
#include "engine/device/Application.h"
#include "engine/device/Native.h"
#include "engine/device/Sound.h"
#include "engine/display/Image.h"
#include "tests/engine/Folders.h"

namespace {
class HandClock : public Clock {
public:
    explicit HandClock(std::int64_t& now) : now(now) {}
    std::int64_t milliseconds() override { return now; }
    std::int64_t& now;
};
}  // namespace

TEST(Timer, keepsItsBeat) {
    std::int64_t now = 1000;
    setClock(std::make_unique<HandClock>(now));
    std::string told;
    Object me;
    Timer endless(100), thrice(100, 3);
    endless.onTick.add({&me, [&] { told += "e"; }});
    thrice.onTick.add({&me, [&] { told += "t"; }});
    thrice.onComplete.add({&me, [&] { told += thrice.running() ? "?" : "!"; }});
    auto at = [&](std::int64_t time) {
        now = time;
        serveTimers();
        return std::exchange(told, "");
    };

    endless.start();
    thrice.start();
    EXPECT_EQ(at(1099), "");
    endless.start();  // keeps its phase
    EXPECT_EQ(at(1100), "et");
    EXPECT_EQ(at(1230), "et");
    EXPECT_EQ(at(1300), "et!");  // the late tick did not shift the beat
    EXPECT_EQ(at(2000), "e");
    endless.stop();
    EXPECT_EQ(at(3000), "");
    thrice.reset();
    thrice.start();
    EXPECT_EQ(at(3100), "t");
    EXPECT_EQ(thrice.count(), 1);
    thrice.dispose();
    EXPECT_EQ(at(9000), "");
    setClock(nullptr);
}

TEST(Timer, callsLaterNeverAtOnce) {
    std::string told;
    Object me;
    auto gone = create<Object>();
    later({&me, [&] {
               told += "a";
               later({&me, [&] { told += "b"; }});
           }});
    later({gone.get(), [&] { told += "?"; }});
    gone->dispose();
    EXPECT_EQ(told, "");
    serveTimers();
    EXPECT_EQ(told, "a");
    serveTimers();
    EXPECT_EQ(told, "ab");
}

TEST(Native, asksThePlayerAboveEverything) {
    application().open({.width = 480, .height = 320, .window = false});
    application().start();
    auto stage = application().stage();
    std::string told;
    Object me;
    auto ask = [&](const char* name, const char* second) {
        showAlert({"提示",
                   "确定退出游戏吗?",
                   "确定",
                   second,
                   {&me,
                    [&, name] {
                        told += name;
                        told += "1 ";
                    }},
                   {&me, [&, name] {
                        told += name;
                        told += "2 ";
                    }}});
    };
    ask("a", "取消");
    ask("b", "");
    stage->add(create<Quad>(480, 320));  // a waiting overlay that came later
    application().step(0.033);
    auto tap = [&](const char* path) { stage->tap(*dynamic_cast<Sprite&>(*stage->child("alert")).find(path)); };
    tap("card,second");
    EXPECT_EQ(told, "a2 ");
    application().step(0.033);
    tap("card,first");
    EXPECT_EQ(told, "a2 b1 ");
    application().step(0.033);
    EXPECT_FALSE(stage->child("alert"));
}

TEST(Native, extensionsAnswerLater) {
    struct Call {
        const char *id, *function;
        Value::List arguments;
        std::string answer;
    };
    const std::string store = "com.vekra.plumo.ane.platform.VekraAne";
    // clang-format off
    const Call calls[] = {
        {store.c_str(), "INIT", {true}, "com.vekra.plumix.ane.func.Init InitSuccess&1"},
        {store.c_str(), "LOGIN", {true}, "com.vekra.plumix.ane.func.Login LoginSuccess&token&dev1&Dev"},
        {store.c_str(), "PAYMENT", {}, "com.vekra.plumix.ane.func.Pay PaySuccess&order1"},
        {store.c_str(), "EXIT", {}, ""},
        {"share", "registerApp", {"id"}, ""},
        {"share", "shareQuillet", {"", "text", "http://a", "icon", 1}, "onRespResult "}};
    // clang-format on
    Object me;
    for (auto& call : calls) {
        auto extension = Extension::create(call.id, "VEKRAPROXY");
        std::string told;
        extension->onStatus.add({&me, [&](const std::string& code, const std::string& level) { told = code + " " + level; }});
        extension->call(call.function, call.arguments);
        EXPECT_EQ(told, "");
        serveTimers();
        EXPECT_EQ(told, call.answer);
    }
    EXPECT_FALSE(Extension::create("no.such.thing"));
}

// Whether a browser took the page is known only when the program that looks for one has ended.
TEST(Native, tellsWhetherAPageWasOpened) {
    const std::string page = "https://a.b/?c=$(d);e";
    const struct {
        std::string url, opener;
        bool opened;
    } cases[] = {
        {"file:///etc/passwd", "", false},
        {"javascript:x", "", false},
        {"--help", "", false},
        {"http://", "", false},
        {"", "", false},
        {page, "", true},
        {page, "true", true},
        {page, "false", false},
        {page, "no-such-program", false},
    };
    Object me;
    for (auto& one : cases) {
        std::string told;
        instance<System>().opener = one.opener;
        openInBrowser(one.url, {&me, [&](bool opened) { told += opened ? "opened " : "not opened "; }});
        EXPECT_EQ(told, "") << "never inside the call";
        while (told.empty()) {
            serveTimers();
            usleep(500);
        }
        EXPECT_EQ(told, one.opened ? "opened " : "not opened ") << one.url << " by " << one.opener;
    }
    EXPECT_EQ(instance<System>().opened, std::vector<std::string>(4, page));
}

TEST(Native, countsOnlyLinesThatLeadToThePeer) {
    const NetworkLine loopback{"lo", true}, modem{"wwan0"}, cable{"eth0"};
    const struct {
        const char* peer;
        std::vector<NetworkLine> running;
        bool connected, wifi;
    } cases[] = {
        {"https://game.example/", {loopback}, false, false},
        {"game.example:8100", {loopback, modem}, true, false},
        {"game.example:8100", {loopback, modem, cable}, true, true},
        {"http://127.0.0.1:8180", {loopback}, true, true},
        {"localhost:8100", {loopback}, true, true},
    };
    for (auto& one : cases) {
        auto state = networkState(one.peer, one.running);
        EXPECT_EQ(std::pair(state.connected, state.wifi), std::pair(one.connected, one.wifi)) << one.peer;
    }
}

using OtherPrograms = WithFolders;
TEST_F(OtherPrograms, inheritNeitherConnectionsNorKeys) {
    int connection = fcntl(STDERR_FILENO, F_DUPFD, 200);
    setenv("CLIENT_signingKey", "secret", true);
    packaged("look", "{ env; ls /proc/$$/fd; } >\"$0.seen\"");
    int child = startProgram("sh", applicationFolder().path() + "/look");
    unsetenv("CLIENT_signingKey");
    close(connection);
    ASSERT_GT(child, 0);
    waitpid(child, nullptr, 0);
    auto seen = applicationFolder().read("look.seen").value_or("");
    EXPECT_NE(seen.find("PATH="), seen.npos);
    EXPECT_EQ(seen.find("CLIENT_signingKey"), seen.npos);
    EXPECT_EQ(seen.find("\n" + std::to_string(connection) + "\n"), seen.npos);
}

TEST(Sound, playsToItsEnd) {
    setenv("SDL_AUDIODRIVER", "dummy", true);    // takes the samples in their time and plays them to nobody
    std::string frame("\xFF\xFB\x10\xC0"), mp3;  // 26 ms of silence
    frame.resize(104);
    for (int i = 0; i < 4; ++i)
        mp3 += frame;
    std::string told;
    Object me;
    auto play = [&](const char* name, int times) {
        auto sound = playSound(name, mp3, times, 2);
        sound->onComplete.add({&me, [&, name] { told += name; }});
        return sound;
    };
    auto once = play("1", 1), thrice = play("3", 3), endless = play("?", 99999), stopped = play("?", 1);
    EXPECT_EQ(once->volume(), 1);
    endless->setVolume(0.5);
    endless->setPanning(-1);
    stopped->stop();
    for (int i = 0; i < 3000 && told != "13"; ++i) {
        serveSounds();
        usleep(1000);
    }
    EXPECT_EQ(told, "13");
    endless->dispose();
    serveSounds();
    for (auto& broken : {std::string(), std::string("no sound"), mp3.substr(0, 50)})
        EXPECT_FALSE(playSound("broken", broken));
}

// A second of a tone as loud as samples can be, in a form that needs no coder.
static std::string loudTone() {
    constexpr int rate = 44100;
    std::vector<std::int16_t> samples;
    for (int i = 0; i < rate; ++i)
        samples.push_back(std::int16_t(32767 * std::sin(i * 0.05)));
    const std::int32_t size = 2 * rate;
    struct {
        char file[4]{'R', 'I', 'F', 'F'};
        std::int32_t fileSize;
        char format[8]{'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        std::int32_t formatSize = 16;
        std::int16_t plainSamples = 1, sides = 1;
        std::int32_t samplesASecond = rate, bytesASecond = 2 * rate;
        std::int16_t bytesASample = 2, bitsASample = 16;
        char data[4]{'d', 'a', 't', 'a'};
        std::int32_t dataSize;
    } const header{.fileSize = 36 + size, .dataSize = size};
    return std::string(reinterpret_cast<const char*>(&header), sizeof header) +
           std::string(reinterpret_cast<const char*>(samples.data()), size_t(size));
}

class Recording : public WithFolders {
protected:
    Recording() {
        setenv("SDL_AUDIODRIVER", "disk", true);
        setenv("SDL_DISKAUDIOFILE", (applicationFolder().path() + "/heard").c_str(), true);
        setenv("SDL_DISKAUDIODELAY", "1", true);  // milliseconds for each 23 of sound
    }
    ~Recording() override { setenv("SDL_AUDIODRIVER", "dummy", true); }

    // The loudest sample of each of those 23 milliseconds.
    static std::vector<int> heard() {
        Instances::clear();  // closes the file
        constexpr size_t bytesABuffer = 1024 * 2 * sizeof(std::int16_t);
        const std::string recorded = applicationFolder().read("heard").value_or("");
        std::vector<int> loudest;
        for (size_t at = 0; at + bytesABuffer <= recorded.size(); at += bytesABuffer) {
            std::array<std::int16_t, bytesABuffer / sizeof(std::int16_t)> samples;
            std::memcpy(samples.data(), &recorded[at], bytesABuffer);
            loudest.push_back(0);
            for (int sample : samples)
                loudest.back() = std::max(loudest.back(), std::abs(sample));
        }
        return loudest;
    }
};

TEST_F(Recording, ofManySoundsAtOnceIsNotCutOff) {
    const std::string tone = loudTone();
    constexpr int together = 4;
    int ended = 0;
    Object me;
    for (int i = 0; i < together; ++i)
        playSound("tone", tone)->onComplete.add({&me, [&] { ++ended; }});
    for (int i = 0; i < 3000 && ended < together; ++i) {
        serveSounds();
        usleep(1000);
    }
    const int loudest = std::ranges::max(heard());
    EXPECT_GT(loudest, 20000);
    EXPECT_LT(loudest, 32767);
}

// A wave that breaks off in its middle clicks.
TEST_F(Recording, ofAStoppedSoundFades) {
    auto sound = playSound("tone", loudTone(), 99999);
    usleep(30'000);
    sound->stop();
    usleep(500'000);
    const std::vector<int> buffers = heard();
    const int loudest = std::ranges::max(buffers);
    EXPECT_TRUE(std::ranges::any_of(buffers, [&](int one) { return one > loudest / 10 && one < loudest * 9 / 10; }));
    EXPECT_EQ(buffers.back(), 0);
}
