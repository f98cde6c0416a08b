/*
 * Keeps display objects under names and disposes of them on removal. The store holds a reference
 * to each object, so one taken off the display lives on until its name is removed.
 */
#include "game/widgets/DisplayMemoryMrg.h"

Ref<DisplayObject> DisplayMemoryMrg::keep(std::string_view key, Ref<DisplayObject> made) {
    return store.insert_or_assign(std::string(key), made).first->second;
}
void DisplayMemoryMrg::displayRemoveToParent(std::string_view key, bool dispose) {
    auto at = store.find(key);
    if (at == store.end() || !at->second->parent()) return;
    at->second->removeFromParent();
    if (dispose) removeToMemory(key);
}
void DisplayMemoryMrg::removeToMemory(std::string_view key) {
    auto at = store.find(key);
    if (at == store.end()) return;
    // This reference keeps the object alive after the erase, and its dispose then finds the name
    // already gone from the store.
    auto object = at->second;
    store.erase(at);
    object->dispose();
}
std::vector<std::string> DisplayMemoryMrg::removeToFirstName(std::string_view name, bool remove) {
    std::vector<std::string> names;
    // Names are gathered first, because erasing inside this loop would invalidate its iterator.
    // The text may match anywhere: "name1" also finds "name10".
    for (auto& [key, object] : store)
        if (key.find(name) != key.npos) names.push_back(key);
    if (remove)
        for (auto& key : names)
            removeToMemory(key);
    return names;
}

std::string DisplayMemoryMrg::memberName(std::string_view firstName, int number) {
    return std::string(firstName) + std::to_string(number);
}
void DisplayMemoryMrg::dispose() {
    for (auto& [name, object] : std::exchange(store, {}))
        object->dispose();
    Object::dispose();
}
