#include "engine/assets/Files.h"
#include "game/framework/AssetMgr.h"
#include "game/guide/DisparkControl.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/protocol/GameSocket.h"
#include "game/tables/DataDecompress.h"
#include "game/widgets/RollTips.h"
#include "game/world/CityFace.h"
#include "tests/tours/Tour.h"

class CityTour : public Tour {
protected:
    void enter(int width = 960, int height = 640) {
        start(width, height);
        for (auto folder : {"ui", "icon", "other", "photo", "home", "effect"}) assetMgr().enqueue(std::string("assets_zarnet/") + folder);
        bool loaded = false;
        assetMgr().loadQueue({&assetMgr(), [&](double progress) { loaded = progress == 1; }});
        ASSERT_TRUE(waitFor([&] { return loaded; }));
        Langue::init(assetMgr().getXml("languagepack"));
        Bytes pack(*applicationFolder().read("assets_zarnet/data/data_zarnet_1_7_0.dat"));
        instance<DataDecompress>().decompress(pack);
        gameSocket().connect("127.0.0.1", server->port());
        ASSERT_TRUE(waitFor([] { return gameSocket().connected(); }));
        constants().username = "advanced", constants().password = "secret";
        ConnectMessage::login();
        ASSERT_TRUE(waitFor([] { return constants().UID > 0; }));
        Message::sendMessage(create<CRetrieveAllData>());
        ASSERT_TRUE(waitForScene("CityFace"));
        wait(0.5);
    }
    static CityFace& city() { return dynamic_cast<CityFace&>(*scenes().getCurScene()); }
};

TEST_F(CityTour, looksLikeATownToTapOn) {
    enter();
    picture("right");
    drag("town", 880, 0);
    wait(1);
    picture("left");
}
