#pragma once
#include <gtest/gtest.h>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Application.h"
#include "game/features/login/Logout.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/GlobalMessage.h"
#include "game/player/MsgDialog.h"
#include "game/player/QorSingleManager.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"

template <int>
class EmptyScene : public BaseScene {};

// The client without its start, beside a server that both go on by hand.
class Online : public testing::Test {
protected:
    Online() {
        setFolders(CONTENT_FOLDER, storage / "files");
        application().open({.window = false});
        constants().setScreen(960, 640);
        for (auto& layer : session().layers())
            application().stage()->add(layer);
        scenes().init(session().layerSence);
        dialogs().init(session().layerPanel);
        auto pack = create<Xml>();
        pack->document.load_file(CONTENT_FOLDER "/assets_zarnet/other/languagepack.xml");
        Langue::init(pack);
        // The port is known only now, because the server was created with port 0 and took a free
        // one.
        settings().read(sandbox::settings::clientSettings(server.port(), 0));
        config().device = "a_zarnet";
        config().isAccountPreName = true;
        constants().IP = "127.0.0.1";
        constants().PORT = server.port();
        constants().SID = 1;
        instance<QorSingleManager>();
        instance<GlobalMessage>();
        application().start();
    }
    ~Online() override {
        for (auto& complaint : server.complaints)
            ADD_FAILURE() << "The server complains: " << complaint;
        // The application goes before the instances that it uses, and the folder goes last, when
        // nothing is left that could write to it.
        application().dispose();
        Instances::clear();
        setClock(nullptr);
        std::filesystem::remove_all(storage);
    }

    void step(double seconds = 0) {
        // The server moves first, so its answers can reach the client within the same step.
        server.step();
        application().step(seconds);
    }
    // The seconds until it comes; −1 when it does not.
    double until(const std::function<bool()>& what, double most = 30) {
        for (double passed = 0; passed <= most; passed += .25) {
            // Messages need several turns to go back and forth. These four move only the network,
            // so a quick answer costs no game time; then a quarter of a second passes for timers
            // and animations.
            for (int i = 0; i < 4; ++i)
                if (what())
                    return passed;
                else {
                    server.step();
                    serveSockets();
                }
            step(.25);
        }
        return -1;
    }
    void connect() {
        gameSocket().connect(constants().IP, constants().PORT);
        // A failed ASSERT leaves only this helper, and the calling test goes on.
        ASSERT_GE(until([] { return gameSocket().connected(); }), 0);
    }
    // Signed in, and the game loaded: from here on a lost connection is made anew.
    void play(const std::string& account = "advanced") {
        connect();
        constants().username = account;
        constants().password = "secret";
        ConnectMessage::login();
        ASSERT_GE(until([] { return constants().UID > 0; }), 0);
        ShowLoader::remove();
        instance<ConnectMessage>().isAutoLogin = true;
    }
    void reconnect() {
        ConnectMessage::connect();
        // Being connected is not enough: the loader stays up until the client has signed in again.
        ASSERT_GE(until([] { return gameSocket().connected() && !ShowLoader::shown(); }), 0);
    }
    void leave() {
        logout();
        ASSERT_GE(until([] { return scenes().isScene(Screen::login); }), 0);
        instance<GameMgr>().initAllData();  // as the login scene does
    }
    static std::string box() { return dialogs().isShow(Screen::message) ? dialogs().getDlg<MsgDialog>()->text() : ""; }
    static bool hasButton() { return dialogs().getDlg<MsgDialog>()->okButton->visible; }
    void pressOk() {
        step();     // shows the box
        step(0.6);  // a player reads first
        application().stage()->tap(*dialogs().getDlg<MsgDialog>()->okButton);
    }
    static std::string tip() {
        // The text is the second child. The cast to a reference throws if something else sits
        // there.
        return instance<RollTips>().parent() ? dynamic_cast<TextField&>(instance<RollTips>().at(1)).text() : "";
    }
    std::string requests() {  // that the server got since the last call
        std::string all;
        for (auto& request : server.received)
            all += (all.empty() ? "" : " ") + request.name;
        server.received.clear();
        return all;
    }

    // The scenes that the handlers lead to.
    StandIn scenesHere[5] = {StandIn::of<EmptyScene<0>>("LoginScene"), StandIn::of<EmptyScene<1>>("GameLoadingScene"),
                             StandIn::of<EmptyScene<2>>("CityFace"), StandIn::of<EmptyScene<3>>("LoadingScene"),
                             StandIn::of<EmptyScene<4>>("BattleScene")};
    // The process id keeps test programs that run side by side out of each other's files.
    std::filesystem::path storage = std::filesystem::temp_directory_path() / ("client-online-" + std::to_string(getpid()));
    // The server reads the client's clock, so both agree on cooldowns and on the age of mail.
    sandbox::Server server{{.port = 0, .seconds = [] { return double(systemClock().milliseconds()) / 1000; }}};
};
