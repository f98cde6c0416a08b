/*
 * Makes animation clips by name and keeps track of them. `create` joins the animation data from
 * `getAnimationData` with the texture atlas of the same name and hands the clip to the juggler;
 * `createSecneEffect` builds on it for an effect that plays once. `prebuilt` lets clips share sets
 * made from the same object, and `made` is where `pool` finds the names of live clips.
 */
#include "game/framework/AnimationCreator.h"
#include "engine/core/Log.h"
#include "engine/core/UnknownNames.h"
#include "game/framework/AssetMgr.h"

using namespace spriter;

namespace {

// Takes the place of art that is missing, under every name.
class EmptySet : public AnimationSet {
public:
    Ref<Animation> find(std::string_view name) const override { return Animation::empty(name); }
};

}  // namespace

Ref<AnimationSet> AnimationCreator::getAnimationData(std::string_view name, const AssetManager& assets) {
    // XML is tried first and gives a new set on each call; only sets made from objects are kept
    // for reuse.
    if (auto document = assets.getXml(name)) return AnimationSet::generateXML(document->document.document_element());
    auto object = assets.getObject(name);
    if (object.none()) {
        unknownNames().add("clip", name);
        return ::create<EmptySet>();
    }
    // Entries whose source is gone are dropped first. The others are matched by the identity of
    // the object, not by name.
    std::erase_if(prebuilt, [](auto& one) { return !one.source; });
    for (auto& one : prebuilt)
        if (one.source.get() == object.object()) return one.set;
    prebuilt.push_back({object.object(), AnimationSet::fromObject(object)});
    return prebuilt.back().set;
}
std::vector<std::string> AnimationCreator::pool() {
    std::vector<std::string> names;
    for (auto& clip : made)
        if (clip && !clip->disposed()) names.push_back(clip->name);
    return names;
}
Ref<SpriterClip> AnimationCreator::create(std::string_view name, const AssetManager& assets, bool autoRelease) {
    auto clip = ::create<SpriterClip>(getAnimationData(name, assets), assets.getTextureAtlas(name));
    clip->name = name;
    if (autoRelease) clip->animationComplete.add({clip.get(), &SpriterClip::dispose}, true);
    juggler().add(clip.get());
    // Swept on each new clip, so the list does not fill up with dead ones. `pool` still checks, as
    // clips may have been disposed since.
    std::erase_if(made, [](auto& one) { return !one || one->disposed(); });
    made.emplace_back(clip);
    return clip;
}
Ref<SpriterClip> AnimationCreator::createSecneEffect(std::string_view id, double x, double y, Sprite& container,
                                                     const AssetManager* assets, Callback<> then) {
    // Null stands for the shared asset manager. The id names both the assets and the animation to
    // play.
    auto clip = create(id, assets ? *assets : assetMgr());
    clip->playOnce(id);
    // Holds its own copy of `then`, because it runs after this function has returned. The clip
    // arrives as an argument and need not be captured.
    auto end = [then](SpriterClip& ended) {
        Turn::run("end of an effect", [&] { then(); });
        ended.dispose();
    };
    clip->animationComplete.add({clip.get(), end}, true);
    clip->setPlace(x, y);
    container.add(clip);
    return clip;
}
