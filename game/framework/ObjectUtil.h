#pragma once
#include "engine/display/Sprite.h"

// Places objects by others, handles a container's children, and pauses what moves inside it.
// More of this toolkit stands in Measures.h, Colours.h, Choices.h and DeepObjects.h.
namespace ObjectUtil {
void setToCenter(const DisplayObject& reference, DisplayObject& target);  // over the other, in one space
void setToTopCenter(const DisplayObject& reference, DisplayObject& target);
void setToRightBottom(const DisplayObject& reference, DisplayObject& target);
void setToTargetCenter(const DisplayObject& parent, DisplayObject& target);  // a child inside its parent
void copyAttribute(const DisplayObject& reference, DisplayObject& target);   // place and size
void setScale(DisplayObject& object, double size);                           // its longer side takes the size

void setEnbled(DisplayObject& object, bool enabled);  // a disabled one is grey and takes no touches

// Jolts it about its place at every frame, then puts it back. One that is shaking or on the juggler is left alone.
void shakeObj(DisplayObject& target, double time = 0.5, double maxDis = 6);

std::vector<Ref<DisplayObject>> getChildrenArr(const Sprite& container);  // the lowest first
int getDeth(const DisplayObject& object);                                 // its index in its parent; −1 without one
void setChildrenVisible(Sprite& container, bool visible);
void sortY(Sprite& container);                                      // what is lower on the screen comes to the front
void removeAllChildren(Sprite& container, bool recursion = false);  // without disposing them

using Paused = std::vector<Weak<DisplayObject>>;
void stopAnimation(Paused& animationList, Sprite& container);  // adds what it takes off the juggler
void resumeAnimation(Paused& animationList);
}  // namespace ObjectUtil
