#include "game/features/startup/LoaderManger.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/network/Http.h"

static std::string fresh(const std::string& url) { return fmt::format("{}?v{}", url, randomReal()); }

static void tryLoad(const std::string& url, Callback<const std::string&> complement, Callback<> loadError, int failures) {
    request({.url = fresh(url)}, {complement.owner.get(), [=](const HttpReply& reply) {
                                      if (reply.ok) return complement(reply.body);
                                      logWarning("IO error: {}", reply.error);
                                      if (failures < 3)
                                          tryLoad(url, complement, loadError, failures + 1);
                                      else if (loadError)
                                          loadError();
                                  }});
}
void LoaderManger::load(const std::string& url, Callback<const std::string&> complement, Callback<> loadError) {
    tryLoad(url, std::move(complement), std::move(loadError), 0);
}

void LoaderManger::start() {
    if (files.empty())
        onComplete();
    else
        fetch();
}
void LoaderManger::fetch() {
    bytesLoaded = 0;
    request({.url = fresh(server + files[index].path)}, {this, &LoaderManger::arrived},
            {this, [this](double loaded, double total) {
                 if (onProgress && total > 0)
                     onProgress({loaded / total * 100, (loaded - bytesLoaded) / 1024, int(index) + 1, int(files.size())});
                 bytesLoaded = loaded;
             }});
}
void LoaderManger::arrived(const HttpReply& reply) {
    auto& file = files[index];
    bool right = reply.ok && (file.md5.empty() || md5(reply.body) == file.md5);
    if (reply.ok && !right) logWarning("The downloaded {} is not the listed file.", file.path);
    if (!right || !storageFolder().write(file.path, reply.body)) {
        if (++failures < 7)
            fetch();
        else if (onError)
            onError();
        return;
    }
    failures = 0;
    if (++index < files.size())
        fetch();
    else
        onComplete();
}
