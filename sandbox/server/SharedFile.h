#pragma once

#include "sandbox/server/Wire.h"

#include <filesystem>
#include <functional>

namespace sandbox {

// A file of named entries that several sandboxes use side by side. Each changes it in a turn of its own, and the file
// is written beside its place and renamed, so it is whole whenever one of them is killed. When its folder is deleted, the
// next change makes both again.
class SharedFile {
public:
    using Load = std::function<void(const std::string& name, const Json& entry)>;  // throws when the entry makes no sense
    using Save = std::function<Json()>;                                            // all entries by name

    // With an empty path there is no file. Throws when the folder cannot be used.
    SharedFile(std::filesystem::path path, Load load, Save save);
    SharedFile(const SharedFile&) = delete;
    ~SharedFile();

    // Loads the entries that others have changed and does the work, which saves what it has changed; the others wait meanwhile.
    void update(const std::function<void()>& work);
    bool save();                           // false when there is no room or no right to write; the file is then as it was
    bool saves() const { return _saves; }  // as it went the last time

private:
    std::string lockPath() const { return _path.string() + ".lock"; }
    void openLock();  // makes the folder as well
    bool isLockInPlace() const;
    void read();
    void setAside(const std::string& reason);

    std::filesystem::path _path;
    Load _load;
    Save _save;
    int _lock = -1;
    bool _saves = true;
    std::string _text;  // as last read or written
    Json _entries = Json::object();
};

}  // namespace sandbox
