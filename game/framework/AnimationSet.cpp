/*
 * Builds sets of animations by name, either from an XML document or from records that were already
 * decoded. For a document the table of files is read first, because each timeline key looks up its
 * piece's name and size there; then each animation gets its timelines and its mainline. Both ways
 * end in add, which turns away an animation without mainline keys, so whatever it lets in can be
 * asked for its first key.
 */
#include "game/framework/AnimationSet.h"
#include <cstring>
#include "engine/core/Class.h"
#include "engine/core/Codec.h"
#include "engine/core/Convert.h"
#include "engine/core/Log.h"

using namespace spriter;
CLASS(Animation)
CLASS(Mainline)
CLASS(MainlineKey)
CLASS(ChildReference)
CLASS(Timeline)
CLASS(TimelineKey)
ALIAS(Animation, "spriter.core.Animation")
ALIAS(Mainline, "spriter.core.Mainline")
ALIAS(MainlineKey, "spriter.core.MainlineKey")
ALIAS(ChildReference, "spriter.core.ChildReference")
ALIAS(Timeline, "spriter.core.Timeline")
ALIAS(TimelineKey, "spriter.core.TimelineKey")

namespace {

struct File {
    std::string name;
    int width = 0, height = 0;
};
using Files = std::map<std::pair<int, int>, File>;

// File ids are looked up together with their folder's id, so file 0 of folder 1 is found under {1,
// 0}. Where a pair occurs twice, the later file replaces the earlier.
Files readFiles(pugi::xml_node document) {
    Files files;
    for (auto folder : document.children("folder"))
        for (auto file : folder.children("file"))
            files[{folder.attribute("id").as_int(), file.attribute("id").as_int()}] = {
                file.attribute("name").value(), file.attribute("width").as_int(), file.attribute("height").as_int()};
    return files;
}
std::string pieceOf(std::string name) {  // "/arm/left.png": "arm/left"
    // The cut is at the first dot, not the last: "a.b.png" gives "a". Without a dot the whole name
    // stays.
    name = name.substr(0, name.find('.'));
    return name.starts_with('/') ? name.substr(1) : name;
}
// Searches the whole subtree, not just the direct children. When nothing matches, the node is
// empty and its attributes read as their defaults.
pugi::xml_node descendant(pugi::xml_node of, const char* name) {
    return of.find_node([&](pugi::xml_node n) { return !std::strcmp(n.name(), name); });
}

Ref<TimelineKey> readKey(pugi::xml_node node, const Files& files) {
    auto object = descendant(node, "object");
    auto data = object ? object : descendant(node, "bone");
    // Keys whose object or bone names no file show no piece. The caller passes over the null.
    if (!data.attribute("file")) return nullptr;
    auto key = create<TimelineKey>();
    key->id = node.attribute("id").as_int();
    key->time = node.attribute("time").as_int();
    key->spin = node.attribute("spin").as_int();
    key->x = data.attribute("x").as_double();
    key->y = data.attribute("y").as_double();
    key->scaleX = data.attribute("scale_x").as_double(1);
    key->scaleY = data.attribute("scale_y").as_double(1);
    key->alpha = data.attribute("a").as_double(1);
    double angle = data.attribute("angle").as_double();
    // Turns the document's counterclockwise angle into a clockwise one, and 0 to 360 into a range
    // above -180 up to 180: 90 becomes -90, 270 becomes 90.
    key->angle = angle >= 180 ? 360 - angle : -angle;
    if (!object) return key;
    auto file = files.find({data.attribute("folder").as_int(), data.attribute("file").as_int()});
    key->pivotX = data.attribute("pivot_x").as_double();
    // Without pivot attributes the pivot is the upper left corner, as y grows upwards: x 0, y 1.
    key->pivotY = data.attribute("pivot_y").as_double(1);
    // A file that the document does not list leaves the piece's name empty and the pixel pivot at
    // 0, but position, scale and angle are kept.
    if (file == files.end()) return key;
    key->pieceName = pieceOf(file->second.name);
    key->pixelPivotX = toWhole(file->second.width * key->pivotX);
    // Pixels count from the top, so the fraction is turned over: height 40 with pivot 0.25 gives
    // 30.
    key->pixelPivotY = toWhole(file->second.height * (1 - key->pivotY));
    return key;
}
Ref<Mainline> readMainline(pugi::xml_node node) {
    auto mainline = create<Mainline>();
    for (auto child : node.children("key")) {
        auto key = create<MainlineKey>();
        key->id = child.attribute("id").as_int();
        key->time = child.attribute("time").as_int();
        // Only object references are taken. They stay in the document's order; zIndex is noted but
        // nothing is sorted by it here.
        for (auto ref : child.children("object_ref")) {
            auto shown = create<ChildReference>();
            shown->id = ref.attribute("id").as_int();
            shown->timeline = ref.attribute("timeline").as_int();
            shown->key = ref.attribute("key").as_int();
            shown->zIndex = ref.attribute("z_index").as_int();
            key->refs.push_back(shown);
        }
        mainline->keys.push_back(key);
    }
    return mainline;
}
Ref<Animation> readAnimation(pugi::xml_node node, const Files& files) {
    auto animation = create<Animation>();
    animation->id = node.attribute("id").as_int();
    animation->name = node.attribute("name").value();
    animation->length = node.attribute("length").as_int();
    // A missing attribute means looping; any text other than exactly "true" means not.
    animation->looping = std::string_view(node.attribute("looping").as_string("true")) == "true";
    for (auto line : node.children("timeline")) {
        auto timeline = create<Timeline>();
        timeline->id = line.attribute("id").value();
        for (auto key : line.children("key"))
            if (auto read = readKey(key, files)) timeline->keys.push_back(read);
        // A timeline is added even when all its keys were passed over, so the positions in the
        // list stay those of the document.
        animation->timelineList.push_back(timeline);
    }
    // Without a mainline node the loop in readMainline finds nothing, and add later turns the
    // animation away for having no keys.
    animation->mainline = readMainline(node.child("mainline"));
    auto& keys = animation->mainline->keys;
    // With keys at 0 and 600 and a length of 1000, a key at 1000 is added that shows what the
    // first one shows. If the last key already lies at the length, none is needed. The test for
    // emptiness must come before back().
    if (animation->looping && !keys.empty() && animation->length > keys.back()->time) {
        auto closing = create<MainlineKey>();  // the last stretch leads back to the first pose
        closing->time = animation->length;
        closing->refs = keys.front()->refs;
        keys.push_back(closing);
    }
    return animation;
}

}  // namespace

void AnimationSet::add(Ref<Animation> animation) {
    // Decoded records may come without a mainline, so that is tested before its keys. A later
    // animation of the same name replaces the earlier one.
    if (!animation->mainline || animation->mainline->keys.empty())
        return logWarning("The animation {} has no keys and is left out.", animation->name);
    animations[animation->name] = animation;
}
Ref<AnimationSet> AnimationSet::generateXML(pugi::xml_node document) {
    auto set = create<AnimationSet>();
    auto files = readFiles(document);
    for (auto entity : document.children("entity"))
        for (auto animation : entity.children("animation"))
            set->add(readAnimation(animation, files));
    return set;
}
// None for anything else: the file may be damaged.
template <class T>
static T* objectOf(const Value& value) {
    return value.is<Ref<Object>>() ? dynamic_cast<T*>(value.object()) : nullptr;
}
Ref<AnimationSet> AnimationSet::fromObject(const Value& decoded) {
    auto set = create<AnimationSet>();
    auto* all = objectOf<Plain>(decoded);
    // Something that is no plain object gives an empty set, not null.
    if (!all) return set;
    for (auto& [name, value] : all->members) {
        auto* animation = objectOf<Animation>(value);
        if (!animation) {
            logWarning("The animation {} is left out: its file holds something else under that name.", name);
            continue;
        }
        // The member's name counts, not the one in the record. This changes the decoded record
        // itself, since the set takes that record and not a copy.
        animation->name = name;
        set->add(animation);
    }
    return set;
}
Ref<Animation> AnimationSet::find(std::string_view name) const {
    auto at = animations.find(name);
    return at == animations.end() ? nullptr : at->second;
}

Ref<spriter::Animation> spriter::Animation::empty(std::string_view name) {
    auto empty = create<Animation>();
    empty->name = name;
    empty->length = 500;
    empty->looping = false;
    empty->mainline = create<Mainline>();
    // One key without references keeps the rule of add, that a mainline has at least one key,
    // while showing nothing.
    empty->mainline->keys = {create<MainlineKey>()};
    return empty;
}
