#pragma once
#include "game/framework/SceneMgr.h"
#include "game/framework/SpriterClip.h"

// The logo as the start left it, with a bar and a line of text below: what all loading scenes show.
class LogoScene : public BaseScene {
public:
    void dispose() override;

protected:
    void init() override;
    void setTitle(std::string_view v);
    void showBar(int percent);                            // a point of the clip's animation
    void setRatio(int percent, const std::string& what);  // the bar and a line of text; never back
    double below(double pixels) const;                    // a place under the logo
    static void requirePacks(std::string_view folder);    // throws when one of its pictures or atlases could not be loaded

    Ref<SpriterClip> progressbar;
    Ref<TextField> titleTxt;
    Ref<Image> image;
    int ratio = 0;  // the last percentage shown
};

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
    static void leave(const std::string& message, const std::string& button);  // an alert whose button ends the application
    Ref<class LoaderManger> loader;
    double kilobytes = 0, speed = 0;  // of this second, of the last one
    std::int64_t speedSince = 0;
};
