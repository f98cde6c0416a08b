#include "game/widgets/DisplayMemoryMrg.h"

Ref<DisplayObject> DisplayMemoryMrg::keep(std::string_view key, Ref<DisplayObject> made) {
    return store.insert_or_assign(std::string(key), made).first->second;
}
Ref<DisplayObject> DisplayMemoryMrg::getMemory(std::string_view key, const Class& display) {
    if (auto at = store.find(key); at != store.end()) return at->second;
    return keep(key, Value(display.make()).as<Ref<DisplayObject>>());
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
    auto object = at->second;
    store.erase(at);
    object->dispose();
}
std::vector<std::string> DisplayMemoryMrg::removeToFirstName(std::string_view name, bool remove) {
    std::vector<std::string> names;
    for (auto& [key, object] : store)
        if (key.find(name) != key.npos) names.push_back(key);
    if (remove)
        for (auto& key : names)
            removeToMemory(key);
    return names;
}

void DisplayMemoryMrg::createDisplay(std::string_view firstName, const Class& display, int displayNum) {
    for (int i = displayNum; i > 0; --i)
        getMemory(std::string(firstName) + std::to_string(i), display);
}
Ref<DisplayObject> DisplayMemoryMrg::getMemoryToFirstName(std::string_view firstName) {
    auto names = removeToFirstName(firstName, false);
    if (names.empty()) return nullptr;
    for (auto& name : names)
        if (auto& object = store.at(name); !object->parent()) return object;
    return getMemory(std::string(firstName) + std::to_string(names.size() + 1), Class::of(*store.at(names.back())));
}
void DisplayMemoryMrg::dispose() {
    for (auto& [name, object] : std::exchange(store, {}))
        object->dispose();
    Object::dispose();
}
