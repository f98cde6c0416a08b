#pragma once
#include <optional>
#include <string>
#include <string_view>

// Named items that rest encrypted in the storage folder: authenticated, the key in a file that only the owner can read,
// written beside and renamed. An item that cannot be read is kept under another name and counts as absent.
class LocalStore {
public:
    // Other programs on the same folder wait while one lives, so that reading, changing and writing an item are one step.
    class Lock {
    public:
        Lock();
        ~Lock();
        Lock(const Lock&) = delete;

    private:
        int file = -1;  // none inside another lock, which holds it already
    };

    static std::optional<std::string> getItem(std::string_view name);
    static bool setItem(std::string_view name, std::string_view bytes);
    static void removeItem(std::string_view name);
};
