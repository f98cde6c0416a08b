// Mistakes must be loud: what makes a tour fail, and what the player is offered when a screen is broken.
#include <gtest/gtest-spi.h>
#include "engine/assets/Files.h"
#include "engine/core/Codec.h"
#include "engine/core/Text.h"
#include "engine/device/Native.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"
#include "game/framework/SoundManager.h"
#include "game/tables/Goods.h"
#include "game/widgets/Kit.h"
#include "tests/tours/Tour.h"

namespace {

// Every test here starts signed in and in the city, after a second for it to settle.
class MistakesTour : public Tour {
protected:
    void SetUp() override {
        Tour::SetUp();
        start();
        signIn(true);
        wait(1);
    }
};

class CrumblingScene : public BaseScene {
    // The goods table has no entry 4711, so the lookup breaks off the building of the scene.
    void init() override { addTips(Goods::goods().getValue(4711)->name); }
};
CLASS(CrumblingScene)

}  // namespace

TEST_F(MistakesTour, failsForEveryMisspeltName) {
    dialogs().open("SystemSetDgl");
    getTexture("ui_clsoe");
    Langue::getLangue("CANCLE");
    Clickable::addTips("packFuls");
    Clickable::playSound("opneFace");
    animations().create("efect_036", assetMgr())->dispose();

    testing::TestPartResultArray failures;
    {
        // The wrong names are reported when the game is stopped, so stop() must run while this
        // reporter catches failures. Its scope ends before the count, which then counts as a real
        // check again.
        testing::ScopedFakeTestPartResultReporter catching(&failures);
        stop();
    }
    EXPECT_EQ(failures.size(), 6);
}

TEST_F(MistakesTour, failsForEveryMisfit) {
    const std::string tooLong = "这句话对这个小框来说实在是太长了";
    // Each case breaks a single rule, because the check below accepts exactly one failure and
    // looks for these words in it.
    const struct {
        Ref<DisplayObject> control;
        const char* complaint;
    } cases[] = {
        {Kit::mainButton("").at(900, 100), "beyond the screen"},
        {label(20).at(-60, 100).size(100, 30).text("出界了"), "beyond the screen"},
        {label(20).at(100, 100).size(100, 30).text(tooLong), "does not fit"},
        {label(20).at(100, 100).size(100, 24).fit().text(tooLong), "has shrunk"},
        {label(20).at(100, 100).size(200, 30).text("还需*金币"), "placeholder"},
        {label(20).at(100, 100).size(200, 30).text("lable"), "placeholder"},
    };
    for (auto& one : cases) {
        application().stage()->add(one.control);
        EXPECT_NONFATAL_FAILURE(picture("on-purpose"), one.complaint);
        // Left on the stage, the control would add its complaint to the next case.
        one.control->dispose();
    }
}

TEST_F(MistakesTour, offersAWayOnFromASceneThatCannotBeBuilt) {
    // Static, so that the lambda can write to it without a capture.
    static std::string logged;
    listenToLog([](Level level, std::string_view line) {
        if (level == Level::error) logged = line;
    });
    scenes().changeScene<CrumblingScene>();
    // Accepting the alert builds the scene a second time, which fails again and makes the two
    // errors expected below.
    instance<System>().answerAlert(true);
    listenToLog(nullptr);
    // Taking the count and setting it to 0 in one step marks these errors as expected. The log
    // must name the scene, the table and the missing id.
    EXPECT_EQ(std::exchange(Turn::errors, 0), 2) << "it was tried again";
    for (auto named : {"CrumblingScene", "Goods", "4711"})
        EXPECT_NE(logged.find(named), logged.npos) << logged;

    picture("alert");
    press(SDLK_ESCAPE);
    EXPECT_TRUE(waitForScene(Screen::city));
}

TEST_F(MistakesTour, buildsTheCityWithoutAFigureWhoseFileIsDamaged) {
    auto file = applicationFolder().read(converURL().conver("effect/role_100/role_100.axs")).value();
    // The city has to be left first, so that the return builds it anew with the damaged figure.
    scenes().changeScene(Screen::worldMap);
    // One altered letter in the class name makes the stored animation unknown, while the rest of
    // the file stays readable.
    assetMgr().addObject("role_100", decodeObject(replaceFirst(file, "core.Animation", "core.Anemation")));
    scenes().changeScene(Screen::city);
    EXPECT_TRUE(scenes().isScene(Screen::city));
    expectUnknown("animation idle of role_100");
    picture("without-him");
}

TEST_F(MistakesTour, leadsToTheLoginFromACityThatCannotBeBuilt) {
    scenes().changeScene(Screen::worldMap);
    Langue::init(create<Xml>());  // the houses have no names
    scenes().changeScene(Screen::city);
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
    expectUnknown("text TOWN_HOUSE_NAME");
    // The texts must be back before the login and the city are built again.
    Langue::init(assetMgr().getXml("languagepack"));

    press(SDLK_ESCAPE);
    signIn(true);
    picture("again");
}

TEST_F(MistakesTour, bringsNoMusicBackThatWasFadingOut) {
    auto& sounds = instance<SoundManager>();
    ASSERT_TRUE(sounds.soundIsPlaying("city_bgm"));
    sounds.tweenVolumeSmall("city_bgm");
    // Half a second later the music is still fading, so pausing and resuming catch it in between.
    wait(0.5);
    sounds.pauseSound();
    sounds.resumeSound();
    EXPECT_FALSE(sounds.soundIsPlaying("city_bgm"));
}
