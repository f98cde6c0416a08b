/*
 * Runs the loading and closing of a view against a temporary asset folder, stepping the
 * application by hand without a window.
 */
#include <gtest/gtest.h>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/core/Timer.h"
#include "engine/device/Application.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/widgets/ShowLoader.h"
#include "game/widgets/UiManager.h"

// The pictures of a view are there as long as it is open, each time.
TEST(UiManager, loadsAViewWithItsPictures) {
    struct PayView : Dialog {};
    auto view = StandIn::of<PayView>("AndroidPayView");
    // The process id in the name keeps test runs going at the same time out of each other's files.
    auto folder = std::filesystem::temp_directory_path() / ("ui-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    // Without the recursive option this copies only the files directly inside the folder.
    std::filesystem::copy(CONTENT_FOLDER "/embedded", folder / "embedded");
    setFolders(folder, "/nonexistent");
    Folder(folder).write("assets_zarnet/newUi/chongzhi/chongzhi.xml", "<views/>");
    converURL().AssetsRoot = "assets_zarnet/";
    application().open({.window = false});
    constants().setScreen(960, 640);
    application().stage()->add(session().layerPanel);
    dialogs().init(session().layerPanel);
    application().start();

    // The second round starts after the xml was dropped, so it shows that a closed view can load
    // again.
    for (int round = 0; round < 2; ++round) {
        uiManager().loadAndOpenView(UiManager::ANDROID_PAY, 7);
        EXPECT_TRUE(ShowLoader::shown());
        // Gives up after 100 steps of 0.03, about 3 seconds of application time, so a stuck load
        // fails below instead of hanging.
        for (int i = 0; i < 100 && ShowLoader::shown(); ++i)
            application().step(0.03);
        ASSERT_TRUE(dialogs().isShow(Screen::payMethod));
        EXPECT_EQ(dialogs().getDlg(Screen::payMethod)->backParam(), Value(7));
        EXPECT_TRUE(assetMgr().getXml("chongzhi"));
        dialogs().closeDialog(Screen::payMethod);
        EXPECT_FALSE(assetMgr().getXml("chongzhi"));
    }
    EXPECT_FALSE(UiManager::openView(9));
    application().dispose();
    std::filesystem::remove_all(folder);
}
