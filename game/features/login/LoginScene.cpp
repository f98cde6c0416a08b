#include "game/features/login/LoginScene.h"
#include "game/features/startup/PushRegistration.h"
#include "game/framework/Assets.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMgr.h"

CLASS(LoginScene)

static constexpr const char* music = "denglu_bgm";

void LoginScene::init() {
    dataEye().start();
    pushRegistration().start();
    chooseServer();
}
void LoginScene::chooseServer() { dialogs().open(Screen::selectServer, {}, {.al = 0}); }
void LoginScene::setData(const Value&) {
    instance<GameMgr>().initAllData();
    auto picture = image("ui_denglubeijing").untouchable().it;
    picture->setScale(std::max(1.0, constants().virtualWidth / picture->width()));  // the widest screens cut off a little grass
    constants().setXToStageCenter(*picture);
    add(picture);
    auto title = embeddedImage(constants().isFontFt ? "LogoFT" : "Logo").at(0, 6).untouchable().it;
    title->setScale(0.9);
    constants().setXToStageCenter(*title);
    add(title);
    instance<SoundManager>().playMusic(music);
}
void LoginScene::dispose() {
    if (disposed()) return;
    instance<SoundManager>().tweenVolumeSmall(music, 0, 1);
    BaseScene::dispose();
}
