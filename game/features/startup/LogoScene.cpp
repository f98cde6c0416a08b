#include "game/features/startup/LogoScene.h"
#include <filesystem>
#include "engine/assets/Files.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Assets.h"
#include "game/framework/ConverURL.h"

LogoScene::LogoScene(double titleWidth, double titleSize) : titleTxt(label(titleSize).size(titleWidth, 40)) {}

void LogoScene::init() {
    auto night = assets().getImage("LoadingBg");
    constants().fillStageWidth(*night);
    add(night);

    logo = assets().getLogo();
    if (auto first = assets().Logo_IMAGE) {  // takes over where the start showed it, so that it stays put
        first->removeFromParent();
        logo->setPlace(first->x() / constants().scale, first->y() / constants().scale);
    }
    add(logo);

    progressbar = animations().create("progressbar_home", assetMgr());
    control("progressbar", progressbar);

    constexpr double belowTheBar = 40;
    constants().setXToStageCenter(*titleTxt);
    titleTxt->setY(barY() + belowTheBar);
    control("titleTxt", titleTxt);
}
double LogoScene::barY() const {
    constexpr double gap = 20;  // pixels
    return logo->y() + logo->height() + gap / constants().scale;
}
void LogoScene::dispose() {
    if (disposed()) return;
    BaseScene::dispose();
    progressbar->dispose();
}

void LogoScene::setTitle(std::string_view v) { titleTxt->setText(v); }
// The bar is a clip that stands still at a point of its animation, always short of the end, where it would begin anew.
void LogoScene::showBar(int percent) {
    ratio = percent;
    progressbar->play("progressbar_home");
    progressbar->update(int(progressbar->animation->length * (percent - 1) / 100.0));
    progressbar->stop();
    constants().setXToStageCenter(*progressbar);
    progressbar->setY(barY());
}
void LogoScene::setRatio(int percent, const std::string& what) {
    if (percent <= ratio) return;
    showBar(percent);
    setTitle(fmt::format("{}{} %", what, percent));
}

void LogoScene::requirePacks(std::string_view folder) {
    for (std::filesystem::path file : applicationFolder().list(converURL().conver(folder))) {
        auto name = file.stem().string();
        bool isPicture = file.extension() == ".png" || file.extension() == ".atf";
        if (isPicture && !assetMgr().getTexture(name)) missing(file.c_str());
        if (file.extension() == ".xml" && !assetMgr().getTextureAtlas(name) && !assetMgr().getXml(name)) missing(file.c_str());
    }
}
