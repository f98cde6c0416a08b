/*
 * Keeps small named items, each encrypted in a file of its own in the secret folder. `setItem`
 * seals the bytes with a fresh nonce, and `getItem` takes the file apart and opens it again. Both
 * hold a `Lock` meanwhile and share one key, which is made when first needed. What cannot be
 * opened is renamed, not deleted, and then counts as absent.
 */
#include "engine/assets/LocalStore.h"
#include <fcntl.h>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <sys/file.h>
#include <unistd.h>
#include <cerrno>
#include <filesystem>
#include <memory>
#include "engine/assets/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Object.h"

namespace {
constexpr int keySize = 32, nonceSize = 12, tagSize = 16;
constexpr std::string_view mark = "1";  // the form of the file, should there ever be another

unsigned char* raw(std::string& s) { return reinterpret_cast<unsigned char*>(s.data()); }
const unsigned char* raw(std::string_view s) { return reinterpret_cast<const unsigned char*>(s.data()); }

std::string random(int size) {
    std::string bytes(size_t(size), 0);
    if (RAND_bytes(raw(bytes), size) != 1) missing("random bytes");
    return bytes;
}
// The hash turns whatever the name contains into a plain file name of fixed length, without
// slashes or dots of its own.
std::string fileOf(std::string_view name) { return md5(name) + ".item"; }

// Takes the first free number, so that earlier files set aside are not overwritten:
// ".unreadable1", then ".unreadable2".
void setAside(const std::string& file) {
    int number = 1;
    while (secretFolder().exists(fmt::format("{}.unreadable{}", file, number)))
        ++number;
    secretFolder().rename(file, fmt::format("{}.unreadable{}", file, number));
}
// A key file of the wrong size is set aside before a new one is made. If the new key cannot be
// stored the result is empty and `crypt` refuses to work; otherwise items would be sealed with a
// key that nobody can find again.
std::string key() {
    auto kept = secretFolder().read("key");
    if (kept && kept->size() == keySize) return *kept;
    if (secretFolder().exists("key")) setAside("key");
    auto fresh = random(keySize);
    return secretFolder().write("key", fresh, true) ? fresh : "";
}

// AES-256-GCM, both ways. The item's name is authenticated too, so that no item can stand in for another.
bool crypt(bool seal, std::string_view name, std::string_view nonce, std::string_view from, std::string& to, std::string& tag) {
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    auto* c = context.get();
    auto secret = key();
    int size = 0;
    to.resize(from.size());
    // The order is that of GCM: key and nonce, then the name as data that is authenticated but not
    // encrypted (no output buffer), then the contents. To open, the tag must be set before the
    // final step, which fails if key, name, nonce or contents do not match. To seal, the tag
    // exists only after it.
    return c && secret.size() == keySize &&
           EVP_CipherInit_ex(c, EVP_aes_256_gcm(), nullptr, raw(secret), raw(nonce), seal) == 1 &&
           (seal || EVP_CIPHER_CTX_ctrl(c, EVP_CTRL_GCM_SET_TAG, tagSize, tag.data()) == 1) &&
           EVP_CipherUpdate(c, nullptr, &size, raw(name), int(name.size())) == 1 &&
           EVP_CipherUpdate(c, raw(to), &size, raw(from), int(from.size())) == 1 &&
           EVP_CipherFinal_ex(c, raw(to) + size, &size) == 1 &&
           (!seal || EVP_CIPHER_CTX_ctrl(c, EVP_CTRL_GCM_GET_TAG, tagSize, tag.data()) == 1);
}

thread_local int locksHeld = 0;
}  // namespace

// The folder itself is locked: no file is left behind, and the system lets go of it when the program dies. Only its owner may
// enter it, since anyone who can open it can hold the lock.
LocalStore::Lock::Lock() {
    // A `flock` belongs to the opened descriptor, so opening the folder again in the same thread
    // would wait for itself for ever. Inner locks therefore only count. The count is per thread;
    // another thread opens its own descriptor and waits.
    if (locksHeld++ > 0) return;
    std::error_code error;
    std::filesystem::create_directories(secretFolder().path(), error);
    std::filesystem::permissions(secretFolder().path(), std::filesystem::perms::owner_all, error);
    file = ::open(secretFolder().path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    while (file >= 0 && ::flock(file, LOCK_EX) != 0 && errno == EINTR) {}
}
LocalStore::Lock::~Lock() {
    --locksHeld;
    if (file >= 0) ::close(file);
}

std::optional<std::string> LocalStore::getItem(std::string_view name) {
    Lock lock;
    auto file = fileOf(name);
    if (!secretFolder().exists(file)) return {};
    if (auto kept = secretFolder().read(file);
        kept && kept->size() >= mark.size() + nonceSize + tagSize && kept->starts_with(mark)) {
        std::string_view rest = std::string_view(*kept).substr(mark.size());
        std::string bytes, tag(rest.substr(nonceSize, tagSize));
        // `bytes` is filled before the tag has been checked, so it may be given out only when
        // `crypt` returns true.
        if (crypt(false, name, rest.substr(0, nonceSize), rest.substr(nonceSize + tagSize), bytes, tag)) return bytes;
    }
    logWarning("The stored item {} cannot be read; it is kept under another name", name);
    setAside(file);
    return {};
}
bool LocalStore::setItem(std::string_view name, std::string_view bytes) {
    Lock lock;  // or two first starts would each make a key
    // The nonce must be new for each sealing: GCM loses its protection when one repeats under the
    // same key.
    std::string sealed, tag(tagSize, 0), nonce = random(nonceSize);
    return crypt(true, name, nonce, bytes, sealed, tag) &&
           secretFolder().write(fileOf(name), std::string(mark) + nonce + tag + sealed, true);
}
void LocalStore::removeItem(std::string_view name) { secretFolder().remove(fileOf(name)); }
