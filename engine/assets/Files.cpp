/*
 * Gives access to files below a fixed root, and holds the hashing and zlib helpers. Paths pass
 * through `safe` before they are joined to the root, and `full` throws for one that was not
 * checked before. Writing goes to a neighbouring file that is then renamed, so a reader finds the
 * old contents or the new, not a half. The three folders live in one static object, made at first
 * use and replaced by `setFolders`.
 */
#include "engine/assets/Files.h"
#include <fcntl.h>
#include <openssl/evp.h>
#include <unistd.h>
#include <zlib.h>
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>
#include "engine/core/Bytes.h"
#include "engine/core/Log.h"

namespace fs = std::filesystem;

// Judges the text alone, without asking the disk. A part ".." is refused even where it would stay
// inside, as in "a/../b", while "a..b" passes. The empty path is accepted and means the root. The
// length 3 is given because the set of characters itself holds a zero byte.
bool Folder::safe(std::string_view path) {
    if (path.starts_with('/') || path.find_first_of(std::string_view("\\:\0", 3)) != path.npos) return false;
    for (size_t from = 0; from <= path.size();) {
        auto end = std::min(path.find('/', from), path.size());
        if (path.substr(from, end - from) == "..") return false;
        from = end + 1;
    }
    return true;
}
std::string Folder::full(std::string_view path) const {
    if (!safe(path)) missing("a path that stays inside its folder");
    return path.empty() ? root : root + "/" + std::string(path);
}

bool Folder::exists(std::string_view path) const {
    std::error_code error;
    return safe(path) && fs::exists(full(path), error);
}
bool Folder::isFolder(std::string_view path) const {
    std::error_code error;
    return safe(path) && fs::is_directory(full(path), error);
}
std::optional<std::string> Folder::read(std::string_view path) const {
    if (!exists(path) || isFolder(path)) return {};
    // Opened at the end, so that `tellg` gives the size. An empty file gives an empty string, not
    // none.
    std::ifstream file(full(path), std::ios::binary | std::ios::ate);
    std::string bytes(file ? size_t(std::max<std::streamoff>(file.tellg(), 0)) : 0, 0);
    if (!file || !file.seekg(0).read(bytes.data(), std::streamsize(bytes.size()))) return {};
    return bytes;
}

static bool put(const std::string& file, std::string_view bytes, int mode) {
    int to = ::open(file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_NOFOLLOW | O_CLOEXEC, mode);
    if (to < 0) return false;
    bool whole = true;
    while (whole && !bytes.empty()) {
        // One `write` may take only part of the bytes, so the rest is offered again. An
        // interrupted call is repeated; other failures end the loop.
        auto n = ::write(to, bytes.data(), bytes.size());
        if (n > 0)
            bytes.remove_prefix(size_t(n));
        else
            whole = n < 0 && errno == EINTR;
    }
    whole = whole && ::fsync(to) == 0;  // or a power cut could leave an empty file under the final name
    // `close` comes first in the condition, so the descriptor is closed after a failed write too.
    return ::close(to) == 0 && whole;
}
bool Folder::write(std::string_view path, std::string_view bytes, bool secret) const {
    if (path.empty() || path.ends_with('/') || !safe(path)) {
        logWarning("Not written, the path leads elsewhere: {}", path);
        return false;
    }
    auto file = full(path), beside = file + ".new";
    std::error_code error;
    fs::create_directories(fs::path(file).parent_path(), error);
    // The mode given to `open` counts only when the file is created. A leftover ".new" would keep
    // its old rights, which matters for a secret.
    fs::remove(beside, error);
    // Both names lie in one folder, so `rename` replaces the old file in a single step. The error
    // is logged before the clean-up, which could change `errno`.
    if (put(beside, bytes, secret ? 0600 : 0644) && ::rename(beside.c_str(), file.c_str()) == 0) return true;
    logWarning("Not written: {}: {}", path, std::strerror(errno));
    fs::remove(beside, error);
    return false;
}
bool Folder::rename(std::string_view from, std::string_view to) const {
    return safe(from) && safe(to) && ::rename(full(from).c_str(), full(to).c_str()) == 0;
}
bool Folder::remove(std::string_view path) const {
    if (!safe(path)) return false;
    std::error_code error;
    bool all = true;
    // A path of only dots and slashes, such as "" or ".", means the root: its contents go, one by
    // one, and the folder itself stays. One entry that fails does not stop the others, but the
    // result is then false.
    if (path.find_first_not_of("./") != path.npos)
        fs::remove_all(full(path), error);
    else
        for (auto& one : fs::directory_iterator(root, error)) {
            std::error_code e;
            fs::remove_all(one.path(), e);
            all = all && !e;
        }
    return all && !error;
}
std::vector<std::string> Folder::list(std::string_view path) const {
    std::vector<std::string> files;
    if (!isFolder(path)) return files;
    std::error_code error;
    auto options = fs::directory_options::skip_permission_denied;
    // An error while walking ends the list early, with what was found so far. The system gives
    // entries in no fixed order, hence the sorting.
    for (fs::recursive_directory_iterator at(full(path), options, error), end; !error && at != end; at.increment(error))
        if (std::error_code e; at->is_regular_file(e)) files.push_back(at->path().lexically_relative(root).generic_string());
    std::sort(files.begin(), files.end());
    return files;
}

namespace {
struct Folders {
    Folder application, storage, secret;
};
Folders& folders() {
    static Folders all = [] {
        auto* home = std::getenv("HOME");
        auto own = std::string(home ? home : ".") + "/.local/share/client";
        return Folders{Folder("."), Folder(own + "/files"), Folder(own + "/secret")};
    }();
    return all;
}
}  // namespace
const Folder& applicationFolder() { return folders().application; }
const Folder& storageFolder() { return folders().storage; }
const Folder& secretFolder() { return folders().secret; }
// Assigns to the same static object, so references handed out earlier stay valid and see the new
// roots.
void setFolders(std::string application, std::string storage) {
    folders() = {Folder(std::move(application)), Folder(storage + "/files"), Folder(storage + "/secret")};
}

std::string md5(std::string_view bytes) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr)) missing("MD5 in the crypto library");
    std::string text;
    for (unsigned i = 0; i < size; ++i)
        text += fmt::format("{:02x}", digest[i]);
    return text;
}
std::string inflate(std::string_view bytes) {
    Bytes whole{std::string(bytes)};
    whole.inflate();
    return std::move(whole.data);
}
std::string deflate(std::string_view bytes) {
    auto size = compressBound(bytes.size());
    // `compressBound` is the most that zlib can need; `compress` then puts the true length into
    // `size`, and the string is cut to it.
    std::string out(size, 0);
    if (compress(reinterpret_cast<Bytef*>(out.data()), &size, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()) != Z_OK)
        missing("memory to deflate");
    out.resize(size);
    return out;
}
