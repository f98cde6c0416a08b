/*
 * Tries folders, packed data, the store for private items, the settings and the log from the
 * outside, mostly with bad input. The fixture gives its tests folders of their own on the real
 * disk, so they can look at the files behind the calls and damage them. Settings and the log
 * listener belong to the whole process; the environment variable and the listener set here are
 * taken back.
 */
#include <algorithm>
#include <fstream>
#include "engine/assets/Files.h"
#include "engine/assets/LocalStore.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "tests/engine/Folders.h"

namespace {
class Files : public WithFolders {};
}  // namespace
// The fallback text tells a missing file from an empty one.
static std::string onDisk(const Folder& folder, const std::string& path) { return folder.read(path).value_or("(none)"); }

TEST_F(Files, writesOnlyInside) {
    for (auto* path : {"../x", "a/../../x", "/etc/x", "C:/x", "a\\..\\..\\x", "..", "", "a/"})
        EXPECT_FALSE(storageFolder().write(path, "1")) << path;
    EXPECT_FALSE(storageFolder().read("../../application/packaged.txt"));
    EXPECT_FALSE(storageFolder().remove("../secret"));

    EXPECT_TRUE(storageFolder().write("ui/a.png", "1"));
    EXPECT_TRUE(storageFolder().write("ui//a.png", "22"));
    // A name that merely begins with two dots is no way up.
    EXPECT_TRUE(storageFolder().write("ui/deep/..b", "3"));
    EXPECT_EQ(onDisk(storageFolder(), "ui/a.png"), "22");
    EXPECT_EQ(storageFolder().list(""), (std::vector<std::string>{"ui/a.png", "ui/deep/..b"}));
    // Paths are given from the root of the folder, not from the directory that was asked for.
    EXPECT_EQ(storageFolder().list("ui/deep"), (std::vector<std::string>{"ui/deep/..b"}));
    // a.png is a file, so nothing can lie below it.
    EXPECT_FALSE(storageFolder().write("ui/a.png/below", "4"));
    EXPECT_TRUE(storageFolder().remove(""));
    EXPECT_TRUE(storageFolder().list("").empty());
}

TEST_F(Files, inflatesAndDigests) {
    std::string long_(100000, 'a');
    EXPECT_EQ(inflate(deflate(long_)), long_);
    EXPECT_EQ(md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    auto packed = deflate("some text, some text");
    for (size_t cut = 0; cut < packed.size(); ++cut)
        EXPECT_THROW(inflate(packed.substr(0, cut)), Missing) << cut;
}

TEST_F(Files, storesItemsThatNobodyElseReads) {
    const std::string account = "player:secret word";
    std::filesystem::create_directories(secretFolder().path());  // as an earlier client did: open to everyone
    EXPECT_FALSE(LocalStore::getItem("data"));
    ASSERT_TRUE(LocalStore::setItem("data", account));
    ASSERT_TRUE(LocalStore::setItem("data", account + "!"));
    ASSERT_TRUE(LocalStore::setItem("empty", ""));
    EXPECT_EQ(LocalStore::getItem("data"), account + "!");
    EXPECT_EQ(LocalStore::getItem("empty"), "");

    // Whoever can open the folder can hold its lock.
    EXPECT_EQ(std::filesystem::status(secretFolder().path()).permissions(), std::filesystem::perms(0700));
    std::string item;
    for (auto& file : secretFolder().list("")) {
        auto path = secretFolder().path() + "/" + file;
        EXPECT_EQ(std::filesystem::status(path).permissions(), std::filesystem::perms(0600)) << file;
        EXPECT_EQ(onDisk(secretFolder(), file).find("secret"), std::string::npos);
        // The size picks out the file that holds "data"; the loop below damages that one.
        if (onDisk(secretFolder(), file).size() > 40) item = file;
    }
    // Cut or altered anywhere it counts as absent, and what is left of it stays for whoever can mend it.
    auto whole = onDisk(secretFolder(), item);
    for (size_t at = 0; at < whole.size(); at += 7) {
        auto altered = whole;
        altered[at] = char(altered[at] ^ 1);
        for (auto& broken : {altered, whole.substr(0, at)}) {
            // A failed read moves the broken file aside, so it has to be written anew for each
            // try.
            secretFolder().write(item, broken);
            EXPECT_FALSE(LocalStore::getItem("data")) << at;
            EXPECT_FALSE(secretFolder().exists(item));
        }
    }
    // The second broken copy was the one cut at 0, hence empty; a missing file would read (none).
    EXPECT_EQ(onDisk(secretFolder(), item + ".unreadable2"), "");
    secretFolder().write(item, whole);
    EXPECT_EQ(LocalStore::getItem("data"), account + "!");
    // With a ruined key the stored item can't be read, yet the next setItem works again.
    secretFolder().write("key", "short");
    EXPECT_FALSE(LocalStore::getItem("data"));
    EXPECT_TRUE(LocalStore::setItem("data", "new"));
    EXPECT_EQ(LocalStore::getItem("data"), "new");
}

TEST_F(Files, settingsTellNoValues) {
    settings().read(R"({"host": "127.0.0.1", "port": 8100, "guide": true, "off": false})");
    setenv("CLIENT_port", "8200", true);
    // Read after the text above, the environment wins: 8200 replaces 8100.
    settings().readEnvironment();
    unsetenv("CLIENT_port");
    EXPECT_EQ(settings().text("host"), "127.0.0.1");
    EXPECT_EQ(settings().whole("port"), 8200);
    EXPECT_TRUE(settings().flag("guide"));
    // The fallback is for a missing name, not for a stored false.
    EXPECT_FALSE(settings().flag("off", true));
    EXPECT_EQ(settings().text("none", "otherwise"), "otherwise");
    EXPECT_THROW(settings().text("none"), Missing);
    for (std::string broken : {R"({"key": "hidden)", R"({"key": hidden})", R"(["hidden"])", R"({"key": ["hidden"]})", ""}) {
        try {
            settings().read(broken);
            ADD_FAILURE() << broken;
        } catch (const std::exception& e) {
            // The text that could not be read may hold a private value, so the message mustn't
            // quote it.
            EXPECT_EQ(std::string(e.what()).find("hidden"), std::string::npos) << e.what();
        }
    }
}

TEST(Log, keepsStrangersFromSteeringTheTerminal) {
    // Static, so that a listener without captures can reach it.
    static std::string logged;
    listenToLog([](Level, std::string_view line) { logged = line; });
    logWarning("Left out: {}",
               "ui/\x1B]0;title\x07\r\xC2\x9B"
               "31m\x9B\x7F图.png\n\tnext");
    listenToLog(nullptr);
    // After the title, the bell, the carriage return and the two-byte U+009B give one mark each,
    // hence three; the lone 9B and the 7F give two. Line breaks, tabs and 图 stay.
    EXPECT_EQ(logged, "Left out: ui/?]0;title???31m??图.png\n\tnext");
}
