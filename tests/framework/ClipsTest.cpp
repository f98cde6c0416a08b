/*
 * Plays animation clips without a screen, by handing them milliseconds through update. The first
 * test walks the real content folders and checks each motion against its atlas; the others mostly
 * build a one-piece animation in code and compare its pose, callbacks or ending with figures
 * worked out by hand. The last one looks at how long a decoded animation set is kept.
 */
#include <gtest/gtest.h>
#include <filesystem>
#include <numbers>
#include <set>
#include "engine/assets/Files.h"
#include "engine/core/Codec.h"
#include "engine/core/Convert.h"
#include "engine/core/Timer.h"
#include "game/framework/AnimationCreator.h"

// Everything that the sandbox's content animates, as the client loads and plays it.
TEST(Clips, playToTheirEndAndMissNoPiece) {
    setFolders(CONTENT_FOLDER, testing::TempDir());
    auto assets = create<AssetManager>();
    std::set<std::string> names;
    for (std::string folder : {"role", "skill", "effect", "fight"}) {
        assets->enqueue("assets_zarnet/" + folder);
        // A set of stems, so a name that exists in both formats is tested once.
        for (std::filesystem::path file : applicationFolder().list("assets_zarnet/" + folder))
            if (file.extension() == ".scml" || file.extension() == ".axs") names.insert(file.stem());
    }
    assets->loadQueue({});
    // Loading goes on in timers, which nobody else serves here; without this call the loop would
    // not end.
    while (assets->isLoading())
        serveTimers();
    // Guards against a wrong folder, with which the loops below would check nothing and still
    // pass.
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
            // A clip that stops too early fails. With a length of 1000 the loop takes 26 steps and
            // reaches 1040; had the clip stopped by step 25, played would be at most 1000. The
            // second condition ends the loop even if the clip plays on.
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

namespace {

// One piece, "arm", that goes from one pose to another in a second.
Ref<SpriterClip> swing(double fromAngle, double toAngle) {
    using namespace spriter;
    auto animation = Animation::empty("swing");
    animation->length = 1000;
    animation->timelineList = {create<Timeline>()};
    animation->mainline->keys[0]->refs = {create<ChildReference>()};
    for (int time : {0, 1000}) {
        auto key = animation->timelineList[0]->keys.emplace_back(create<TimelineKey>());
        key->pieceName = "arm";
        key->time = time;
        // From 0 to 100 within the second, so a quarter of the way is 25.
        key->x = key->y = time / 10.0;
        key->scaleX = 2;
        key->angle = time ? toAngle : fromAngle;
    }
    auto set = create<AnimationSet>();
    set->animations["swing"] = animation;
    return create<SpriterClip>(set, nullptr);
}
// The piece lies inside a sprite of its own. Casting to references throws should the clip ever be
// built differently, so no test reads a wrong object.
Image& armOf(SpriterClip& clip) { return dynamic_cast<Image&>(dynamic_cast<Sprite&>(clip.at(0)).at(0)); }

}  // namespace

// Angles must cross the 360 degree seam: from 170 to -170 is 20 degrees forwards, a quarter of
// which gives 175, and from 10 to 330 is 40 backwards, which gives 0. The vertical position
// changes its sign between the key and the display, hence -25.
TEST(Clips, moveTheirPiecesTheShortWay) {
    // clang-format off
    const struct { double from, to, afterAQuarter; } turns[] = {{0, 80, 20}, {170, -170, 175}, {350, 30, 0}, {10, 330, 0}};
    // clang-format on
    for (auto& turn : turns) {
        auto clip = swing(turn.from, turn.to);
        clip->play("swing");
        clip->update(250);
        auto& arm = armOf(*clip);
        EXPECT_EQ((Point{arm.x(), arm.y()}), (Point{25, -25}));
        // The remainder folds whole turns away, so 360 and 0 count as the same angle.
        EXPECT_NEAR(std::remainder(arm.rotation() * 180 / std::numbers::pi - turn.afterAQuarter, 360), 0, 1e-6) << turn.from;
    }
}

TEST(Clips, keepTheScaleOfASwappedPiece) {
    auto clip = swing(0, 0);
    clip->play("swing");
    clip->swapPieceByTex("arm", Texture::fromPixels(1, 1, {0, 0, 0, 255}));
    clip->update(250);
    // One pixel wide, times the scaleX of 2 from the keys.
    EXPECT_EQ(armOf(*clip).width(), 2);
}

// No "dance" exists in the set, yet the clip must finish within 600 ms and first run the callback
// that was set for 9000, so that nobody waits for it forever.
TEST(Clips, endAlsoWithoutTheAnimationThatWasAskedFor) {
    auto clip = swing(0, 0);
    std::string told;
    clip->play("dance");
    clip->addCallback({clip.get(), [&] { told += "hit "; }}, 9000);
    clip->animationComplete.add({clip.get(), [&] { told += "end"; }});
    clip->update(600);
    EXPECT_EQ(told, "hit end");
}

TEST(Clips, takeAbsurdNumbers) {
    pugi::xml_document document;
    document.load_string(R"(
        <folder id="0"><file id="0" name="arm.png" width="2000000000" height="2000000000"/></folder>
        <entity><animation name="swing" length="2147483647">
            <timeline><key><object folder="0" file="0" pivot_x="3" pivot_y="-2"/></key></timeline>
            <mainline><key id="2147483647"/></mainline>
        </animation></entity>)");
    auto swing = AnimationSet::generateXML(document)->find("swing");
    ASSERT_TRUE(swing);
    auto& key = *swing->timelineList.at(0)->keys.at(0);
    // The pivots become 3 * 2e9 and, counted from the other edge, (1 + 2) * 2e9. Both exceed 32
    // bits, so they must go through the same conversion as the expected values.
    EXPECT_EQ(std::pair(key.pixelPivotX, key.pixelPivotY), std::pair(toWhole(6e9), toWhole(6e9)));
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
    // Weak, so that the test itself does not keep the set alive and the last check can see it go.
    Weak<AnimationSet> wolf = load("wolf");
    EXPECT_EQ(animations().getAnimationData("wolf", *assets).get(), wolf.get());
    assets->purge();  // after a battle; the next one's may lie where these were
    load("bear");
    EXPECT_FALSE(wolf);
}
