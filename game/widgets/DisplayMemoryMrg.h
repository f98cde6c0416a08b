#pragma once
#include <map>
#include "engine/core/Class.h"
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
    Ref<DisplayObject> getMemory(std::string_view key, const Class& display);
    bool hasMemory(std::string_view key) const { return store.contains(key); }
    const Store& hash() const { return store; }
    void displayRemoveToParent(std::string_view key, bool dispose = true);  // only when it is on display
    void removeToMemory(std::string_view key);
    std::vector<std::string> removeToFirstName(std::string_view name, bool remove = true);  // all that contain the text

    // A family of like objects, "name10" down to "name1", of which one that is not on display can be had.
    void createDisplay(std::string_view firstName, const Class& display, int displayNum = 10);
    Ref<DisplayObject> getMemoryToFirstName(std::string_view firstName);  // one more when all are in use; none without a family
    void dispose() override;

private:
    Ref<DisplayObject> keep(std::string_view key, Ref<DisplayObject> made);
    Store store;
};
inline DisplayMemoryMrg& displayMemory() { return instance<DisplayMemoryMrg>(); }
