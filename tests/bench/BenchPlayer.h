#pragma once
#include <GLES2/gl2.h>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "game/features/startup/Main.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/player/HttpServerList.h"
#include "sandbox/server/Server.h"
#include "sandbox/server/Web.h"
#include "tests/bench/Gauges.h"

// A player far on in the whole client, frame after frame without a pause, against a sandbox in the same program.
class BenchPlayer {
public:
    // As with a window, textures go to the GPU while they are loaded; else only when they are first drawn.
    void start(bool preparesTextures = true) {
        setClock(std::make_unique<SteppedClock>());
        setFolders(CONTENT_FOLDER, std::filesystem::temp_directory_path() / "start-bench");
        settings().read(sandbox::settings::clientSettings(server.port(), web.port()));
        settings().set("account", "advanced");
        client = create<Main>();
        client->start({.window = false, .preparesTextures = preparesTextures});
        until([] { return dialogs().isShow(Screen::selectServer) && !serverList().list_server.empty(); });
    }
    void enterTown() {
        application().stage()->tap(dialogs().getTopDialog()->control<DisplayObject>("btn_registered"));
        until([] { return scenes().isScene(Screen::city); });
    }
    sandbox::Player& account() { return *server.player("advanced"); }
    void serve() { server.step(); }
    sandbox::Server& gameServer() { return server; }
    void stop() {
        application().exit();
        client->dispose();
        client = nullptr;
        Instances::clear();
    }

    template <class F>
    void until(F there) {
        for (int frames = 0; !there(); ++frames) {
            if (frames > 10000) throw std::runtime_error("the client does not get there");
            server.step();
            application().step(1 / 30.0);
        }
        application().picture();  // with all that is seen on the GPU
    }

    // One frame in which something happens: the microseconds until all of it is handed to the GPU.
    double timedFrame(const std::function<void()>& whatHappens = [] {}) {
        server.step();
        server.received.clear();
        const double began = threadMicroseconds();
        whatHappens();
        application().step(1 / 30.0);
        application().paint();
        const double took = threadMicroseconds() - began;
        glFinish();
        return took;
    }

private:
    sandbox::Server server{{.port = 0, .seconds = [] { return double(systemClock().milliseconds()) / 1000; }}};
    sandbox::Web web{0, server.port()};
    Ref<Main> client;
};
