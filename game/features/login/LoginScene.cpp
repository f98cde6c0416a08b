/*
 * Prepares the screen for signing in: init wipes the player's data and opens the server choice,
 * while setData draws the background and title and starts the music. The static begin does the
 * wiping and opening alone, so a logout on this very scene can start over without changing scenes.
 */
#include "game/features/login/LoginScene.h"
#include "game/features/startup/PushRegistration.h"
#include "game/framework/Assets.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/GameMgr.h"

CLASS(LoginScene)

static constexpr const char* music = "denglu_bgm";

void LoginScene::init() {
    dataEye().start();
    pushRegistration().start();
    services().activated.add({this, &LoginScene::activated});
    begin();
}
void LoginScene::begin() {
    player().initAllData();
    chooseServer();
}
// A player may be sent back here while he is away, when no dialog opens.
void LoginScene::activated() {
    // With a dialog already open, coming back must not put a second server choice over it.
    if (dialogs().isEmpty()) chooseServer();
}
void LoginScene::chooseServer() { dialogs().open(Screen::selectServer, {}, {.al = 0}); }
void LoginScene::setData(const Value&) {
    auto picture = image("ui_denglubeijing").untouchable().it;
    constants().fillStageWidth(*picture);
    add(picture);
    auto title = assets().getLogo();
    title->touchable = false;
    title->setY(4);
    title->setScale(0.86);
    constants().setXToStageCenter(*title);
    add(title);
    instance<SoundManager>().playMusic(music);
}
void LoginScene::dispose() {
    // A second call ends here, so the music is faded only once.
    if (disposed()) return;
    instance<SoundManager>().tweenVolumeSmall(music, 0, 1);
    BaseScene::dispose();
}
