#pragma once
#include <optional>
#include <string>
#include <string_view>

// Named items that rest encrypted in the storage folder: authenticated, the key in a file that only the owner can read,
// written beside and renamed. An item that cannot be read is kept under another name and counts as absent.
class LocalStore {
public:
    static std::optional<std::string> getItem(std::string_view name);
    static bool setItem(std::string_view name, std::string_view bytes);
    static void removeItem(std::string_view name);
};
