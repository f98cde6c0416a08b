#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Folders that the program may read and write. Paths are relative, with "/"; one that leads out of its folder is refused.
class Folder {
public:
    explicit Folder(std::string root) : root(std::move(root)) {}
    const std::string& path() const { return root; }
    bool exists(std::string_view path) const;  // a file or a folder
    bool isFolder(std::string_view path) const;
    std::optional<std::string> read(std::string_view path) const;  // none when it is not there
    // Beside it, then renamed; makes folders; false and a logged line when it fails. A secret is the owner's alone to read.
    bool write(std::string_view path, std::string_view bytes, bool secret = false) const;
    bool rename(std::string_view from, std::string_view to) const;
    bool remove(std::string_view path) const;                    // a file or a tree, "" for all that is in it; follows no links
    std::vector<std::string> list(std::string_view path) const;  // all files below, sorted, relative to this folder
    static bool safe(std::string_view path);                     // relative, and stays inside
private:
    std::string full(std::string_view path) const;  // throws when it is not safe
    std::string root;
};

// The application's own files (read only) and what it keeps on this device. Set at start, by tests to folders of their own.
const Folder& applicationFolder();
const Folder& storageFolder();  // where downloads go; may be emptied at any time
const Folder& secretFolder();   // beside it, for `LocalStore`: no path from outside leads here
// In the storage folder: new versions of this program that were checked and wait to be installed.
constexpr const char* packagesFolder = "packages";
void setFolders(std::string application, std::string storage);
std::string md5(std::string_view bytes);      // lowercase hexadecimal
std::string inflate(std::string_view bytes);  // a whole zlib stream; throws when it is broken
std::string deflate(std::string_view bytes);
