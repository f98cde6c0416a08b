#include "game/framework/ObjectUtil.h"
#include "engine/display/Juggler.h"

namespace ObjectUtil {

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
    auto half = [](double room) { return std::floor(std::trunc(room) / 2); };
    target.setPlace(half(parent.width() - target.width()), half(parent.height() - target.height()));
}
void copyAttribute(const DisplayObject& reference, DisplayObject& target) {
    target.setPlace(reference.x(), reference.y());
    target.setSize(reference.width(), reference.height());
}
void setScale(DisplayObject& object, double size) {
    if (object.width() > object.height()) {
        object.setWidth(size);
        object.setScaleY(object.scaleX());
    } else {
        object.setHeight(size);
        object.setScaleX(object.scaleY());
    }
}

void stopAnimation(Paused& animationList, Sprite& container) {
    for (int i = 0; i < container.count(); ++i) {
        auto& child = container.at(i);
        if (dynamic_cast<Animatable*>(&child)) {
            if (!juggler().contains(&child)) continue;
            juggler().remove(&child);
            animationList.push_back(&child);
        } else if (auto* sprite = dynamic_cast<Sprite*>(&child))
            stopAnimation(animationList, *sprite);
    }
}
void resumeAnimation(Paused& animationList) {
    for (auto& object : std::exchange(animationList, {}))
        if (object && !object->disposed()) juggler().add(object.get());
}

}  // namespace ObjectUtil
