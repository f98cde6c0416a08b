#include <gtest/gtest.h>
#include "engine/assets/AssetManager.h"
#include "game/framework/SoundManager.h"

TEST(SoundManager, tellsHowASoundPlays) {
    setenv("SDL_AUDIODRIVER", "dummy", true);
    std::string frame("\xFF\xFB\x10\xC0");  // 26 ms of silence
    frame.resize(104);
    auto assets = create<AssetManager>();
    assets->addByteArray("horn", frame + frame + frame + frame);
    instance<MainAssets>().managers.push_back(assets);

    auto& manager = instance<SoundManager>();
    manager.muteAll();
    manager.playSound("horn", false, 0.5, SoundManager::endless, -1);
    EXPECT_EQ(manager.getSoundTransform("horn"), (SoundTransform{0, -1}));
    EXPECT_EQ(manager.getSoundVolume("horn"), 0.5);
    manager.muteAll(false);
    EXPECT_EQ(manager.getSoundTransform("horn"), (SoundTransform{0.5, 0})) << "a change of volume centres it";

    manager.removeSound("horn");
    EXPECT_FALSE(manager.soundIsPlaying("horn"));
    EXPECT_THROW(manager.getSoundChannel("horn"), Missing);
}
