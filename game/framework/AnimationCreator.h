#pragma once
#include "game/framework/SpriterClip.h"

// Makes a playing clip of an animation's name: the atlas and the animations of that name in an asset manager.
class AnimationCreator : public Object {
public:
    std::vector<std::string> pool();  // the names of the live clips, to find those that nobody disposed

    // Stopped, on the juggler. With `autoRelease` it disposes itself at the end of its first pass.
    Ref<SpriterClip> create(std::string_view name, const AssetManager& assets, bool autoRelease = false);
    Ref<AnimationSet> getAnimationData(std::string_view name, const AssetManager& assets);
    // Plays once on top of a container, tells `then`, and is gone.
    Ref<SpriterClip> createSecneEffect(std::string_view id, double x, double y, Sprite& container,
                                       const AssetManager* assets = nullptr, Callback<> then = {});

private:
    std::vector<Weak<SpriterClip>> made;
    struct Prebuilt {
        Weak<Object> source;
        Ref<AnimationSet> set;
    };
    std::vector<Prebuilt> prebuilt;  // shared by all clips, for as long as their source is loaded
};
inline AnimationCreator& animations() { return instance<AnimationCreator>(); }
