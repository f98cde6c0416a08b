/*
 * Keeps named JSON entries in step between several users of one file, with a lock file beside it
 * to give each a turn. An update waits for the lock, reads the file, hands the entries that differ
 * to `_load` and runs the caller's work, which calls `save` while the lock is still held. `_text`
 * and `_entries` mirror the file as last read or written, and both directions compare with them to
 * leave out needless work.
 */
#include "sandbox/server/SharedFile.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstring>
#include <fstream>
#include <iostream>
#include <sstream>

namespace sandbox {
namespace {

constexpr mode_t ownerOnly = 0600;

class FileTurn {
public:
    explicit FileTurn(int lock) : _lock(lock) { flock(_lock, LOCK_EX); }
    FileTurn(const FileTurn&) = delete;
    ~FileTurn() { flock(_lock, LOCK_UN); }

private:
    int _lock;
};

bool writeWhole(const std::string& path, std::string_view text) {
    int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, ownerOnly);
    if (file < 0) return false;
    ssize_t written = 0;
    while (!text.empty() && (written = ::write(file, text.data(), text.size())) > 0)  // a disk that fills up takes a part first
        text.remove_prefix(static_cast<size_t>(written));
    // The data must be on the disk before `save` renames the file, or a power cut could leave the
    // final name on a file without its content.
    const bool isWhole = text.empty() && fdatasync(file) == 0;
    return close(file) == 0 && isWhole;
}

}  // namespace

SharedFile::SharedFile(std::filesystem::path path, Load load, Save save)
    : _path(std::move(path)), _load(std::move(load)), _save(std::move(save)) {
    if (_path.empty()) return;
    openLock();
    FileTurn turn(_lock);
    read();
}

SharedFile::~SharedFile() {
    if (_lock >= 0) close(_lock);
}

void SharedFile::openLock() {
    std::filesystem::create_directories(_path.parent_path());
    const int lock = open(lockPath().c_str(), O_RDWR | O_CREAT | O_CLOEXEC, ownerOnly);
    if (lock < 0) throw std::system_error(errno, std::generic_category(), lockPath());
    // The old lock goes only once the new one is open, so a failed attempt leaves `_lock` as it
    // was.
    if (_lock >= 0) close(_lock);
    _lock = lock;
}

bool SharedFile::isLockInPlace() const {
    struct stat held, inPlace;
    // A deleted lock file still works for whoever holds it open, but newcomers create another with
    // a different inode, and the two groups would no longer wait for each other.
    return fstat(_lock, &held) == 0 && stat(lockPath().c_str(), &inPlace) == 0 && held.st_ino == inPlace.st_ino;
}

void SharedFile::update(const std::function<void()>& work) {
    if (_path.empty()) return work();
    if (!isLockInPlace()) {  // somebody has deleted the folder
        try {
            openLock();
        } catch (const std::system_error&) {
            // Then `save` fails, too, and says so.
        }
    }
    FileTurn turn(_lock);
    read();
    work();
}

void SharedFile::read() {
    if (!std::filesystem::exists(_path)) {
        _text.clear();
        return;
    }
    std::ostringstream text;
    text << std::ifstream(_path).rdbuf();
    if (!_text.empty() && text.str() == _text) return;
    try {
        Json entries = Json::parse(text.str());
        for (const auto& [name, entry] : entries.get_ref<const Json::object_t&>()) {
            // A new name is compared with null, so it is loaded like a changed one.
            if (_entries.value(name, Json()) != entry) _load(name, entry);
        }
        // Reached only when every `_load` went through. After a throw the old entries stay and the
        // file is set aside.
        _entries = std::move(entries);
        _text = text.str();
    } catch (const std::exception& error) {
        setAside(error.what());
    }
}

bool SharedFile::save() {
    if (_path.empty()) return true;
    Json entries = _save();
    std::string text = entries.dump(-1, ' ', false, Json::error_handler_t::replace);
    if (text == _text) return true;
    std::string beside = _path.string() + ".part";
    if (!writeWhole(beside, text) || rename(beside.c_str(), _path.c_str()) != 0) {
        // `_saves` turns false with the first failure, so a series of failures is reported once,
        // until a save succeeds again.
        if (std::exchange(_saves, false))
            std::cerr << "sandbox: " << _path << " cannot be written: " << std::strerror(errno) << std::endl;
        unlink(beside.c_str());
        return false;
    }
    _saves = true;
    _entries = std::move(entries);
    _text = std::move(text);
    return true;
}

void SharedFile::setAside(const std::string& reason) {
    std::string aside;
    for (int number = 1; aside.empty() || std::filesystem::exists(aside); ++number)
        aside = _path.string() + ".unreadable" + std::to_string(number);
    std::filesystem::rename(_path, aside);
    // Otherwise the next `save` could find its text unchanged and write no new file.
    _text.clear();
    std::cerr << "sandbox: " << _path << " cannot be read and is kept as " << aside << " (" << reason << ")" << std::endl;
}

}  // namespace sandbox
