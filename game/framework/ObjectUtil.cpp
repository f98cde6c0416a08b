/*
 * Places, scales, greys out, shakes, clears and pauses display objects. Most functions act at once
 * and keep nothing. A shake lives on in the shared `Shakes`, which the juggler drives until the
 * last one ends. `stopAnimation` and `resumeAnimation` belong together: the first fills the
 * caller's list, the second empties it.
 */
#include "game/framework/ObjectUtil.h"
#include "engine/core/Clock.h"
#include "engine/display/Juggler.h"

namespace {

// All objects that are shaking. It stands on the juggler only while there are any.
class Shakes : public Object, public Animatable {
public:
    // An object that already shakes is left alone; otherwise a jolted position would be taken for
    // its home.
    void start(DisplayObject& target, double seconds, double reach) {
        if (std::ranges::any_of(running, [&](const Shake& shake) { return shake.target.get() == &target; })) return;
        // Fractions are dropped for good: an object at 10.7 comes to rest at 10.
        const Point home{std::trunc(target.x()), std::trunc(target.y())};
        running.push_back({&target, home, reach, systemClock().milliseconds() + std::int64_t(seconds * 1000)});
        juggler().add(this);
    }
    void advanceTime(double) override {
        // The list is emptied first, and the shakes that go on are put back one by one.
        for (auto& shake : std::exchange(running, {})) {
            if (step(shake)) running.push_back(shake);
        }
        if (running.empty()) juggler().remove(this);
    }

private:
    struct Shake {
        // Weak, so that a shake does not keep its object alive.
        Weak<DisplayObject> target;
        Point home;
        double reach;
        std::int64_t endsAt;
    };
    // Tells whether the shake goes on.
    static bool step(const Shake& shake) {
        if (!shake.target || shake.target->disposed()) return false;
        // The end goes by the system clock, not by the time the juggler passes in. The last step
        // puts the object back home.
        if (systemClock().milliseconds() > shake.endsAt) {
            shake.target->setPlace(shake.home.x, shake.home.y);
            return false;
        }
        // Measured from home and not from the present place, so the jolts do not add up. A random
        // 0.75 with a reach of 4 gives 2.
        auto jolt = [&] { return (2 * randomReal() - 1) * shake.reach; };
        shake.target->setX(shake.home.x + jolt());
        shake.target->setY(shake.home.y + jolt());
        return true;
    }
    std::vector<Shake> running;
};

}  // namespace

namespace ObjectUtil {

// Only x changes. Both objects are taken to share one coordinate system, unlike in
// `setToTargetCenter`, which places a child inside its parent.
void setToTopCenter(const DisplayObject& reference, DisplayObject& target) {
    target.setX(reference.x() + (reference.width() - target.width()) / 2);
}
void setToCenter(const DisplayObject& reference, DisplayObject& target) {
    setToTopCenter(reference, target);
    target.setY(reference.y() + (reference.height() - target.height()) / 2);
}
void setToRightBottom(const DisplayObject& reference, DisplayObject& target) {
    target.setPlace(reference.x() + reference.width() - target.width(), reference.y() + reference.height() - target.height());
}
void setToTargetCenter(const DisplayObject& parent, DisplayObject& target) {
    // Gives whole numbers: a room of 25.9 becomes 12, and −5 becomes −3 when the target is larger.
    auto half = [](double room) { return std::floor(std::trunc(room) / 2); };
    target.setPlace(half(parent.width() - target.width()), half(parent.height() - target.height()));
}
void copyAttribute(const DisplayObject& reference, DisplayObject& target) {
    target.setPlace(reference.x(), reference.y());
    target.setSize(reference.width(), reference.height());
}
void setScale(DisplayObject& object, double size) {
    // The longer side gets the size and the other follows at the same scale: an unscaled object of
    // 200 by 100 with a size of 50 becomes 50 by 25.
    if (object.width() > object.height()) {
        object.setWidth(size);
        object.setScaleY(object.scaleX());
    } else {
        object.setHeight(size);
        object.setScaleX(object.scaleY());
    }
}

void setEnbled(DisplayObject& object, bool enabled) {
    constexpr double third = 0.33;
    constexpr ColourMatrix evenGrey = {
        third, third, third, 0, 0,  // red
        third, third, third, 0, 0,  // green
        third, third, third, 0, 0,  // blue
        0,     0,     0,     1, 0,  // alpha
    };
    object.touchable = enabled;
    // Enabling removes whatever filter the object had, not just the grey one.
    object.filter = enabled ? std::nullopt : std::optional(evenGrey);
}
void shakeObj(DisplayObject& target, double time, double maxDis) {
    // An object that itself runs on the juggler is not shaken.
    if (!juggler().contains(&target)) instance<Shakes>().start(target, time, maxDis);
}

// The references keep the children alive, and the list stays as it is if the container changes
// later.
std::vector<Ref<DisplayObject>> getChildrenArr(const Sprite& container) {
    std::vector<Ref<DisplayObject>> children;
    for (int i = 0; i < container.count(); ++i)
        children.push_back(&container.at(i));
    return children;
}
int getDeth(const DisplayObject& object) { return object.parent() ? object.parent()->indexOf(object) : -1; }
void setChildrenVisible(Sprite& container, bool visible) {
    for (auto& child : getChildrenArr(container))
        child->visible = visible;
}
void sortY(Sprite& container) {
    container.sort([](const DisplayObject& one, const DisplayObject& other) { return one.y() < other.y(); });
}
void removeAllChildren(Sprite& container, bool recursion) {
    while (container.count() > 0) {
        // Holds the child beyond its removal, as its own children may still have to be removed.
        const Ref<DisplayObject> child = &container.at(0);
        child->removeFromParent();
        auto* inner = dynamic_cast<Sprite*>(child.get());
        if (recursion && inner) removeAllChildren(*inner, true);
    }
}

void stopAnimation(Paused& animationList, Sprite& container) {
    for (int i = 0; i < container.count(); ++i) {
        auto& child = container.at(i);
        if (dynamic_cast<Animatable*>(&child)) {
            // Only what was running is noted, so `resumeAnimation` does not start what stood still
            // before. The children of an animatable object are not searched.
            if (!juggler().contains(&child)) continue;
            juggler().remove(&child);
            animationList.push_back(&child);
        } else if (auto* sprite = dynamic_cast<Sprite*>(&child))
            stopAnimation(animationList, *sprite);
    }
}
void resumeAnimation(Paused& animationList) {
    // Emptying the list first means that a second call adds nothing. Objects that are gone or
    // disposed by now are passed over.
    for (auto& object : std::exchange(animationList, {}))
        if (object && !object->disposed()) juggler().add(object.get());
}

}  // namespace ObjectUtil
