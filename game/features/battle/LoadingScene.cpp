/*
 * Lays out the waiting screen around the middle of the virtual stage and passes the stage and kind
 * that come with `LOAD_STAGE` on to its loader. The loader belongs to the scene and is disposed
 * with it.
 */
#include "game/features/battle/LoadingScene.h"
#include "engine/core/Clock.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Assets.h"
#include "game/widgets/ScreenEffects.h"

CLASS(LoadingScene)

namespace {

// Below the middle of the screen.
constexpr double runnerDown = 50, barDown = 80, tipDown = 125;

std::string randomTip() {
    std::vector<std::string> tips;
    for (auto item : assets().getXML("TipsXML")->document.document_element().children("item"))
        tips.emplace_back(trimmed(item.text().get()));
    // Of 4 tips, a random 0.6 picks index 2. Without any tip the text is empty, as there is
    // nothing to index.
    return tips.empty() ? "" : tips[size_t(randomReal() * double(tips.size()))];
}

}  // namespace

void LoadingScene::init() {
    Point centre{constants().virtualWidth / 2.0, constants().virtualHeight / 2.0};
    auto night = assets().getImage("LoadingBg");
    constants().fillStageWidth(*night);
    // Index 0 puts it behind whatever the scene already holds.
    add(night, 0);

    auto logo = loopingEffect("loader");
    logo->setScaleX(-1);
    logo->setPlace(centre.x, centre.y + runnerDown);
    add(logo);

    auto progressbar = animations().create("progressbar_home", assetMgr());
    // Runs at its own pace; the loader does not feed it.
    progressbar->playOnce("progressbar_home");
    constexpr Point barSize{480, 34};
    progressbar->setPlace(centre.x - barSize.x / 2, centre.y - barSize.y / 2 + barDown);
    add(progressbar);

    titleTxt->setText(randomTip());
    titleTxt->setPlace(centre.x - titleTxt->width() / 2, centre.y - titleTxt->height() / 2 + tipDown);
}
void LoadingScene::addListenerHandler() { addContextListener(EventType::LOAD_STAGE, &LoadingScene::loadStage); }
void LoadingScene::loadStage(const Value& stageAndKind) {
    // Expects a list with the stage first and the kind second.
    loader->load(stageAndKind.list().at(0).whole(), stageAndKind.list().at(1).whole());
}
void LoadingScene::dispose() {
    loader->dispose();
    BaseScene::dispose();
}
