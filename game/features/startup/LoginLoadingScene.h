#pragma once
#include "game/features/startup/LogoScene.h"

// The first scene: brings changed files in, loads the first assets, then the texts, the tables and the edition's switches.
class LoginLoadingScene : public LogoScene {
public:
    void dispose() override;

protected:
    void init() override;
    void show() override;

private:
    void checkFiles();
    void download();
    void downloaded(const struct DownloadProgress& progress);
    void allDownloaded();
    void downloadFailed();
    void loadAssets();
    void loading(double part);
    void loaded();
    Ref<class LoaderManger> loader;
    double kilobytes = 0, speed = 0;  // of this second, of the last one
    std::int64_t speedSince = 0;
};
