#pragma once
#include "engine/display/Sprite.h"

// Places objects by others, and pauses what moves inside them.
namespace ObjectUtil {
void setToCenter(const DisplayObject& reference, DisplayObject& target);  // over the other, in one space
void setToTopCenter(const DisplayObject& reference, DisplayObject& target);
void setToRightBottom(const DisplayObject& reference, DisplayObject& target);
void setToTargetCenter(const DisplayObject& parent, DisplayObject& target);  // a child inside its parent
void copyAttribute(const DisplayObject& reference, DisplayObject& target);   // place and size
void setScale(DisplayObject& object, double size);                           // its longer side takes the size

using Paused = std::vector<Weak<DisplayObject>>;
void stopAnimation(Paused& animationList, Sprite& container);  // adds what it takes off the juggler
void resumeAnimation(Paused& animationList);
}  // namespace ObjectUtil
