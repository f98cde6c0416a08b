/*
 * Plays a short silent sound through the manager and checks what it reports and when it starts a
 * new channel. The fixture selects SDL's dummy driver, so no sound device is needed, and registers
 * the sound with the main assets, where the manager finds it by name.
 */
#include <gtest/gtest.h>
#include "engine/assets/AssetManager.h"
#include "game/framework/SoundManager.h"

class Sounds : public testing::Test {
protected:
    Sounds() {
        setenv("SDL_AUDIODRIVER", "dummy", true);
        std::string frame("\xFF\xFB\x10\xC0");  // 26 ms of silence
        frame.resize(104);
        auto assets = create<AssetManager>();
        // Four frames, about 104 ms in all.
        assets->addByteArray("horn", frame + frame + frame + frame);
        instance<MainAssets>().managers.push_back(assets);
    }
    SoundManager& manager = instance<SoundManager>();
};

TEST_F(Sounds, tellHowTheyPlay) {
    manager.muteAll();
    manager.playSound("horn", false, 0.5, SoundManager::endless, -1);
    // Muting silences the channel but keeps the volume that was asked for, so it can come back.
    EXPECT_EQ(manager.getSoundTransform("horn"), (SoundTransform{0, -1}));
    EXPECT_EQ(manager.getSoundVolume("horn"), 0.5);
    manager.muteAll(false);
    EXPECT_EQ(manager.getSoundTransform("horn"), (SoundTransform{0.5, 0})) << "a change of volume centres it";

    manager.removeSound("horn");
    EXPECT_FALSE(manager.soundIsPlaying("horn"));
    EXPECT_THROW(manager.getSoundChannel("horn"), Missing);
}

TEST_F(Sounds, beginOnceAFrameUnlessTheyAreToBeginAnew) {
    Ref<SoundChannel> latest;
    auto beginsAnother = [&](bool stopSame = false, int repetitions = 1) {
        manager.playSound("horn", stopSame, 1, repetitions);
        // The old channel is held until after the comparison, so a new one cannot take its address
        // and pass for it.
        auto former = std::exchange(latest, manager.getSoundChannel("horn"));
        return former != latest;
    };
    EXPECT_TRUE(beginsAnother());
    EXPECT_FALSE(beginsAnother());
    EXPECT_TRUE(beginsAnother(true));
    EXPECT_TRUE(beginsAnother(false, 2));
    EXPECT_FALSE(beginsAnother(false, 2));
    // A new frame lifts the limit.
    juggler().advanceTime(0.03);
    EXPECT_TRUE(beginsAnother());
}
