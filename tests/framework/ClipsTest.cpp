#include <gtest/gtest.h>
#include <filesystem>
#include <set>
#include "engine/assets/Files.h"
#include "engine/core/Codec.h"
#include "engine/device/Timer.h"
#include "game/framework/AnimationCreator.h"

// Everything that the sandbox's content animates, as the client loads and plays it.
TEST(Clips, playToTheirEndAndMissNoPiece) {
    setFolders(CONTENT_FOLDER, testing::TempDir());
    auto assets = create<AssetManager>();
    std::set<std::string> names;
    for (std::string folder : {"role", "skill", "effect", "fight"}) {
        assets->enqueue("assets_zarnet/" + folder);
        for (std::filesystem::path file : applicationFolder().list("assets_zarnet/" + folder))
            if (file.extension() == ".scml" || file.extension() == ".axs") names.insert(file.stem());
    }
    assets->loadQueue({});
    while (assets->isLoading())
        serveTimers();
    EXPECT_GT(names.size(), 130u);

    for (auto& name : names) {
        auto atlas = assets->getTextureAtlas(name);
        ASSERT_TRUE(atlas) << name;
        auto set = animations().getAnimationData(name, *assets);
        for (auto& [motion, animation] : set->animations) {
            for (auto& line : animation->timelineList)
                for (auto& key : line->keys)
                    EXPECT_TRUE(atlas->getTexture(key->pieceName)) << name << " " << key->pieceName;
            auto clip = animations().create(name, *assets);
            clip->play(motion);
            clip->animation->looping = false;
            int played = 0;
            while (clip->isPlaying() && played <= animation->length) {
                clip->update(40);
                played += 40;
            }
            EXPECT_GT(played, animation->length) << name << " " << motion;
            clip->dispose();
        }
    }
    assets->dispose();
}

TEST(Clips, shareAReadyMadeSetForAsLongAsItIsLoaded) {
    auto assets = create<AssetManager>();
    auto load = [&](const char* name) {
        auto run = create<spriter::Animation>();
        run->mainline = create<spriter::Mainline>();
        run->mainline->keys = {create<spriter::MainlineKey>()};
        auto decoded = create<Plain>();
        decoded->set("run", run);
        assets->addObject(name, decoded);
        return animations().getAnimationData(name, *assets);
    };
    Weak<AnimationSet> wolf = load("wolf");
    EXPECT_EQ(animations().getAnimationData("wolf", *assets).get(), wolf.get());
    assets->purge();  // after a battle; the next one's may lie where these were
    load("bear");
    EXPECT_FALSE(wolf);
}
