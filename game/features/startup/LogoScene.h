#pragma once
#include "game/framework/SceneMgr.h"
#include "game/framework/SpriterClip.h"

// The logo as the start left it, in the night sky, with a bar and a line of text below: what all loading scenes show.
class LogoScene : public BaseScene {
public:
    void dispose() override;

protected:
    explicit LogoScene(double titleWidth = 600, double titleSize = 20);
    void init() override;
    void setTitle(std::string_view v);
    void showBar(int percent);
    void setRatio(int percent, const std::string& what);  // the bar and a line of text; never back
    double barY() const;
    static void requirePacks(std::string_view folder);  // throws when one of its pictures or atlases could not be loaded

    int ratio = 0;  // the last percentage shown

private:
    Ref<TextField> titleTxt;
    Ref<SpriterClip> progressbar;
    Ref<Image> logo;
};
