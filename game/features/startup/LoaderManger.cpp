/*
 * Downloads files with repeated attempts, in two ways. load and loadImage fetch a single address
 * and hand over its content, while an object of the class works through a list: fetch requests the
 * file at index, and arrived checks and stores it, then fetches the same file again or the next.
 * onComplete must be set before start, which calls it at once for an empty list.
 */
#include "game/features/startup/LoaderManger.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/network/Http.h"

static constexpr int attemptsOfALoad = 4, attemptsOfAFile = 7;

// An address that no cache on the way has seen.
static std::string fresh(const std::string& url) { return fmt::format("{}?v{}", url, randomReal()); }

static void tryLoad(const std::string& url, Callback<const std::string&> complement, Callback<> loadError, int failures) {
    auto arrived = [=](const HttpReply& reply) {
        if (reply.ok) return complement(reply.body);
        logWarning("IO error: {}", reply.error);
        // The count starts at 0, so the fourth failure finds 3 + 1 < 4 false and reports the
        // error.
        if (failures + 1 < attemptsOfALoad)
            tryLoad(url, complement, loadError, failures + 1);
        else if (loadError)
            loadError();
    };
    request({.url = fresh(url), .isFile = true}, {complement.owner.get(), arrived});
}
void LoaderManger::load(const std::string& url, Callback<const std::string&> complement, Callback<> loadError) {
    tryLoad(url, std::move(complement), std::move(loadError), 0);
}
void LoaderManger::loadImage(const std::string& url, Callback<Ref<Texture>> complement) {
    auto arrived = [complement](const std::string& bytes) { complement(Texture::fromImage(bytes, "a loaded image")); };
    load(url, {complement.owner.get(), arrived});
}

// An earlier update may have left a file where this one needs a folder, or the other way round.
bool LoaderManger::store(const std::string& path, std::string_view bytes) {
    auto& storage = storageFolder();
    // For "a/b/c.png" this looks at "a" and then "a/b", and removes a plain file found at either.
    for (auto slash = path.find('/'); slash != path.npos; slash = path.find('/', slash + 1))
        if (auto above = path.substr(0, slash); storage.exists(above) && !storage.isFolder(above)) storage.remove(above);
    if (storage.isFolder(path)) storage.remove(path);
    return storage.write(path, bytes);
}

void LoaderManger::start() {
    if (files.empty())
        onComplete();
    else
        fetch();
}
void LoaderManger::fetch() {
    // Each request counts its bytes from zero; an old count would make the first difference
    // negative.
    bytesLoaded = 0;
    request({.url = fresh(server + files[index].path), .isFile = true}, {this, &LoaderManger::arrived},
            {this, &LoaderManger::progressed});
}
void LoaderManger::progressed(double loaded, double total) {
    // The difference since the last report: 3072 bytes after 1024 are 2 kilobytes.
    double kilobytes = (loaded - std::exchange(bytesLoaded, loaded)) / 1024;
    if (onProgress && total > 0) onProgress({loaded / total * 100, kilobytes, int(index) + 1, int(files.size())});
}
void LoaderManger::arrived(const HttpReply& reply) {
    auto& file = files[index];
    bool right = reply.ok && md5(reply.body) == file.md5;
    if (reply.ok && !right) logWarning("The downloaded {} is not the listed file.", file.path);
    // Nothing is written unless the digest matches, and a failed write counts as a failed attempt
    // too.
    if (!right || !store(file.path, reply.body)) {
        if (++failures < attemptsOfAFile)
            fetch();
        else if (onError)
            onError();
        return;
    }
    // The attempts are counted for each file, so earlier trouble does not shorten the next one's.
    failures = 0;
    if (++index < files.size())
        fetch();
    else
        onComplete();
}
