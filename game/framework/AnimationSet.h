#pragma once
#include "engine/assets/AssetManager.h"
#include "engine/core/Fields.h"

// Cut-out animations: pieces of an atlas that move along their keys. The records also arrive ready-made in files,
// under these names and fields.
namespace spriter {

// One piece at one moment. Angles turn clockwise, y grows upwards, the pivot is in pixels from the piece's upper left.
struct TimelineKey : Record {
    int id = 0, time = 0, spin = 0, pixelPivotX = 0, pixelPivotY = 0;
    double x = 0, y = 0, pivotX = 0, pivotY = 0, scaleX = 1, scaleY = 1, angle = 0, alpha = 1;
    std::string pieceName;
    FIELDS(id, time, spin, pieceName, x, y, pivotX, pivotY, scaleX, scaleY, angle, alpha, pixelPivotX, pixelPivotY)
};
struct Timeline : Record {
    std::string id;
    std::vector<Ref<TimelineKey>> keys;
    FIELDS(id, keys)
};
struct ChildReference : Record {
    int id = 0, timeline = 0, key = 0, zIndex = 0;
    FIELDS(id, timeline, key, zIndex)
};
// The pieces that are shown from a moment on, the lowest first.
struct MainlineKey : Record {
    int id = 0, time = 0;
    std::vector<Ref<ChildReference>> refs;
    FIELDS(id, time, refs)
};
struct Mainline : Record {
    std::vector<Ref<MainlineKey>> keys;
    FIELDS(keys)
};
struct Animation : Record {
    std::string name;
    int id = 0, length = 0, position = 0;  // milliseconds
    bool looping = true;
    std::vector<Ref<Timeline>> timelineList;
    Ref<Mainline> mainline;
    FIELDS(name, id, length, position, looping, timelineList, mainline)

    static Ref<Animation> empty(std::string_view name);  // in place of one that is missing: nothing to see, for half a second
};

}  // namespace spriter

// Animations by name. A ready-made set is shared by all clips that play it; one from a document is read anew for each.
class AnimationSet : public Object {
public:
    std::map<std::string, Ref<spriter::Animation>, std::less<>> animations;
    virtual Ref<spriter::Animation> find(std::string_view name) const;  // none when there is none

    static Ref<AnimationSet> generateXML(pugi::xml_node document);
    static Ref<AnimationSet> fromObject(const Value& decoded);  // names and animations; broken ones are left out
private:
    void add(Ref<spriter::Animation> animation);
};
