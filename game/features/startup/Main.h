#pragma once
#include "engine/core/Class.h"
#include "engine/device/Application.h"
#include "game/framework/View.h"
#include "game/protocol/System.h"

// Starts the client in its window: the edition's settings, the screen's metrics, the logo, the layers and the first scene.
class Main : public Object {
public:
    void start(const Application::Options& options);

private:
    void takeStep(void (Main::*step)());  // of the start: when it fails, the player is told
    void startLoader();
    void startEdition();
    void startGame();
    void showLogo();
    void hookApplication();
    void sceneFailed(const Class& scene, const Value& data);
    void activate();
    void deactivate();
    void exiting();
    void keyDown(Key& key);
    void developerKey(const Key& key);
    Ref<class GameStartAndroidBase> edition;
    Ref<class GameStartLoader> loader;  // only where the package brings an update descriptor
};

// The root view under the layers. It hears what the server has to say to whoever plays, for the whole run.
class Game : public View {
public:
    void start();
    static void decompress(std::string_view pack);  // a resource pack: members by name, an atlas after its texture

protected:
    void initObserver() override;

private:
    void message(Ref<SMsgCode> record);
};
