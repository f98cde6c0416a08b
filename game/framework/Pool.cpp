/*
 * Stores idle objects in one list per key and hands back the newest first. Emptying the pool takes
 * objects out through the same `getObj`, so an object has left its list before it is ended.
 */
#include "game/framework/Pool.h"
#include "engine/display/Juggler.h"
#include "game/framework/ArrayUtil.h"

static void endForGood(Object& object) {
    juggler().remove(&object);
    juggler().removeTweens(&object);
    if (auto* shown = dynamic_cast<DisplayObject*>(&object)) shown->removeFromParent();
    // This must come before `dispose`: without it a `Pooled` object would put itself back, and
    // `delObjs` would find it again.
    if (auto* reusable = dynamic_cast<Reusable*>(&object)) reusable->customDispose();
    object.dispose();
}

void Pool::setObj(Ref<Object> object, std::string_view alias) {
    const Object& stored = *object;
    const auto key = alias.empty() ? className(typeid(stored)) : std::string(alias);
    ArrayUtil::addArray(idle[key], object);
}
Ref<Object> Pool::getObj(std::string_view key) {
    auto at = idle.find(key);
    if (at == idle.end()) return nullptr;
    auto object = at->second.back();
    at->second.pop_back();
    // An emptied list goes at once, since `back()` above needs at least one element.
    if (at->second.empty()) idle.erase(at);
    return object;
}

// One at a time, since the end of an object may send its own children here.
void Pool::delObjs(std::string_view key) {
    while (auto object = getObj(key))
        endForGood(*object);
}
void Pool::delAllObjs() {
    // The key is copied, because `getObj` erases the map entry that holds the original.
    while (!idle.empty())
        delObjs(std::string(idle.begin()->first));
}
void Pool::dispose() {
    delAllObjs();
    Object::dispose();
}
