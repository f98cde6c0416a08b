#pragma once
#include <functional>
#include "engine/core/Signal.h"
#include "engine/display/Texture.h"
#include "game/framework/ConverURL.h"

// How far an update has come. `kilobytes` counts from the last report.
struct DownloadProgress {
    double percent = 0, kilobytes = 0;
    int file = 0, files = 0;
};

// Downloads the changed files of an update one after another. Each must have its listed digest before it takes the place of
// the stored copy; seven failures in a row of one file end the run, and what was stored stays.
class LoaderManger : public Object {
public:
    std::function<void(const DownloadProgress&)> onProgress;
    std::function<void()> onComplete, onError;

    LoaderManger(std::string server, std::vector<ConverURL::Listed> files) : server(std::move(server)), files(std::move(files)) {}
    void start();

    // A file as it is, that no cache on the way answers for; four failures in a row end the attempt.
    static void load(const std::string& url, Callback<const std::string&> complement, Callback<> loadError = {});
    static void loadImage(const std::string& url, Callback<Ref<Texture>> complement);  // the same for a PNG
    static bool store(const std::string& path, std::string_view bytes);                // in the storage folder

private:
    void fetch();
    void progressed(double loaded, double total);
    void arrived(const struct HttpReply& reply);
    std::string server;
    std::vector<ConverURL::Listed> files;
    size_t index = 0;
    int failures = 0;
    double bytesLoaded = 0;
};
