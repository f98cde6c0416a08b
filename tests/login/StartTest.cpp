/*
 * Checks what happens around the start of the game: reading the command line, picking and loading
 * updated files, and keeping the player's record in storage. The first tests are plain calls on
 * values, while the later ones run in a fixture with folders and go through shared objects such as
 * `converURL()`, `localData()` and `constants()`. They must set the shared value a call depends on
 * before they make that call. A `LocalShareManager` made by `create` plays a second client, or a
 * later start, on the same storage.
 */
#include <thread>
#include "engine/assets/LocalStore.h"
#include "engine/core/Settings.h"
#include "engine/core/Timer.h"
#include "engine/network/Http.h"
#include "game/features/startup/CommandLine.h"
#include "game/features/startup/GameStartLoader.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Constants.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/Payments.h"
#include "tests/engine/Folders.h"

TEST(CommandLine, takesBothFormsAndRefusesNonsense) {
    using Words = std::vector<std::string>;
    for (auto& words : {Words{"--size", "800x600", "--storage", "a=b", "--account", "ann", "--debug=1"},
                        Words{"--size=800x600", "--storage=a=b", "--account=ann", "--debug=1"}}) {
        auto line = CommandLine::parse(words);
        EXPECT_EQ(std::tuple(line.width, line.height, line.storage), std::tuple(800, 600, "a=b"));
        // Options that are no field of the line end up in `settings`, keyed without their dashes
        // and with the value as text.
        EXPECT_EQ(line.settings, (std::map<std::string, std::string>{{"account", "ann"}, {"debug", "1"}}));
    }
    EXPECT_TRUE(CommandLine::parse({"--help"}).help);
    // Each list breaks one rule: a zero or negative size, a third part, a width of 99999, a
    // missing or empty value, a misspelt name, missing dashes.
    for (auto& words : {Words{"--size", "0x0"}, Words{"--size=-800x600"}, Words{"--size=800x600x2"}, Words{"--size=99999x600"},
                        Words{"--size"}, Words{"--content="}, Words{"--sice", "800x600"}, Words{"size=800x600"}})
        EXPECT_THROW(CommandLine::parse(words), std::invalid_argument) << words.back();
}

TEST(UpdateDescriptor, listsOnlyWhatMayBeStored) {
    std::string text = "3\r\nhttps://a/";
    for (auto* path : {"update.txt/x", "./update.txt/x", "update.txt", "update.txt.new/x", "../x", "/x", "", ".", "ui/",
                       "packages/client.apk", "Packages", "packages", "ui/a.png"})
        text += fmt::format("\r\n{} digest", path);
    auto files = UpdateDescriptor::parse(text).files;
    // This asserts, because the next line reads `files[0]`, which an empty list does not have.
    ASSERT_EQ(files.size(), 1u);
    EXPECT_EQ(files[0].path, "ui/a.png");
}

TEST(Updates, stayOnHttps) {
    // Plain http is refused only when the check itself went over https, and the scheme is compared
    // without regard to case.
    EXPECT_FALSE(isAsSafe("http://files/", "https://check"));
    EXPECT_FALSE(isAsSafe("http://files/", "HTTPS://check"));
    EXPECT_TRUE(isAsSafe("https://files/", "https://check"));
    EXPECT_TRUE(isAsSafe("http://files/", "http://check"));
}

using Downloads = WithFolders;
TEST_F(Downloads, replaceOnlyTheirOwnFileOfTwoWithOneName) {
    converURL().AssetsRoot = "assets/";
    packaged("assets/loginUi/ui.dat", "login");
    packaged("assets/ui/ui.dat", "game");
    storageFolder().write("ui/ui.dat", "newer");
    converURL().useStored("ui/ui.dat");
    for (auto [folder, loaded] : {std::pair{"loginUi", "login"}, {"ui", "newer"}}) {
        assetMgr().enqueue(converURL().conver(folder));
        assetMgr().loadQueue({&assetMgr(), [](double) {}});
        while (assetMgr().isLoading())
            serveTimers();
        // Both folders load under the one key `ui`, so the second round must also replace the
        // bytes of the first.
        EXPECT_EQ(*assetMgr().getByteArray("ui"), loaded);
    }
}

using OneProfile = WithFolders;
TEST_F(OneProfile, keepsWhatEachOfTwoClientsSaves) {
    localData().save("mine", 1, false);
    auto other = create<LocalShareManager>();
    constants().userPwdMd5 = "ann";
    payments().storeAnswered("first");
    other->save("his", 2, false);
    // The key is `charge_data` followed by `userPwdMd5`, here `ann`. The list of the old value and
    // `second` reads back joined by a comma.
    other->change([](Plain& record) { record.set("charge_dataann", Value::List{record.get("charge_dataann"), "second"}); });
    payments().storeAnswered("third");
    localData().clear("mine", false);

    auto next = create<LocalShareManager>();
    EXPECT_EQ(next->getText("charge_dataann", false), "first,second,third");
    EXPECT_EQ(next->getText("his", false), "2");
    EXPECT_FALSE(next->has("mine", false));
}

TEST_F(OneProfile, staysAtHomeWhenTheClientPlaysElsewhere) {
    constants().userPwdMd5 = "";
    localData().save(LocalShareManager::USER_PWD, "ann:secret");
    constants().userPwdMd5 = "ann";
    payments().storeAnswered("receipt");
    EXPECT_TRUE(LocalStore::getItem("tepvux_data")) << "the name under which players have their accounts";

    // Another server means another record, so the new manager starts without members although the
    // first record holds a receipt.
    settings().set("server", "elsewhere:8100");
    auto elsewhere = create<LocalShareManager>();
    EXPECT_TRUE(elsewhere->record().members.empty());
    elsewhere->signedIn("ann,1", "ann");
    elsewhere->save(LocalShareManager::SOUND, "off", false);
    EXPECT_EQ(create<LocalShareManager>()->getText(LocalShareManager::SOUND, false), "off") << "it remembers what is its own";

    settings().set("server", "another:8100");
    EXPECT_TRUE(create<LocalShareManager>()->record().members.empty());
    Instances::clear();
    EXPECT_EQ(localData().getText("charge_dataann", false), "receipt");
    EXPECT_FALSE(localData().has(LocalShareManager::SOUND, false));
}

TEST_F(OneProfile, isChangedByOneAtATime) {
    constexpr int rounds = 15;
    auto addMarks = [] {
        for (int i = 0; i < rounds; ++i) {
            // The lock spans the reading and the writing. Without it both threads could read the
            // same text, and one mark would be lost from the 2 * 15 = 30.
            LocalStore::Lock lock;
            LocalStore::setItem("marks", LocalStore::getItem("marks").value_or("") + "x");
        }
    };
    std::thread other(addMarks);
    addMarks();
    other.join();
    EXPECT_EQ(LocalStore::getItem("marks"), std::string(2 * rounds, 'x'));
}
