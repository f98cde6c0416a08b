#pragma once
#include <map>
#include "engine/display/Sprite.h"

// Faces of screens by name, so that switching between them builds each once. The names are shared by the whole program;
// a screen removes its own when it ends.
class DisplayMemoryMrg : public Object {
public:
    using Store = std::map<std::string, Ref<DisplayObject>, std::less<>>;

    // What is stored under the name; made first when there is nothing. A stored object's own class counts.
    template <class T, class... A>
    Ref<DisplayObject> getMemory(std::string_view key, A&&... parameter) {
        auto at = store.find(key);
        return at != store.end() ? at->second : keep(key, create<T>(std::forward<A>(parameter)...));
    }
    bool hasMemory(std::string_view key) const { return store.contains(key); }
    const Store& hash() const { return store; }
    void displayRemoveToParent(std::string_view key, bool dispose = true);  // only when it is on display
    void removeToMemory(std::string_view key);
    std::vector<std::string> removeToFirstName(std::string_view name, bool remove = true);  // all that contain the text

    // A family of like objects, "name10" down to "name1", of which one that is not on display can be had.
    template <class T, class... A>
    void createDisplay(std::string_view firstName, int displayNum = 10, const A&... parameter) {
        for (int number = displayNum; number > 0; --number)
            getMemory<T>(memberName(firstName, number), parameter...);
    }
    // One more is made when all are in use. None without a family.
    template <class T, class... A>
    Ref<DisplayObject> getMemoryToFirstName(std::string_view firstName, const A&... parameter) {
        const auto names = removeToFirstName(firstName, false);
        if (names.empty()) return nullptr;
        for (auto& name : names)
            if (auto& object = store.at(name); !object->parent()) return object;
        return getMemory<T>(memberName(firstName, int(names.size()) + 1), parameter...);
    }
    void dispose() override;

private:
    static std::string memberName(std::string_view firstName, int number);
    Ref<DisplayObject> keep(std::string_view key, Ref<DisplayObject> made);
    Store store;
};
inline DisplayMemoryMrg& displayMemory() { return instance<DisplayMemoryMrg>(); }
