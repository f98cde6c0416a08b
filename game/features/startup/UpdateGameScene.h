#pragma once
#include "engine/core/Fields.h"
#include "game/features/startup/LogoScene.h"
#include "game/features/store/ToolBase.h"

// Fetches a new package of the whole application and has the system install it.
namespace updater {

struct UpdateExtensionEvent : Record {
    static constexpr const char *UPDATE_RECEIVED = "com.vekra.test.ane.func",
                                *UPDATE_CUONT_RECEIVED = "com.vekra.test.ane.func.UpdateManager";
    double prossId = 0, cuontLength = 0;  // bytes so far, of so many
    bool updateFlag = false;              // it failed
    bool inBrowser = false;               // the player has to fetch it there, and no progress will be told
    bool withoutBrowser = false;          // the same, but none could be opened
    FIELDS(prossId, cuontLength, updateFlag, inBrowser, withoutBrowser)
};

class VekraProxy : public ToolBase {
public:
    VekraProxy() : ToolBase(Extension::create("com.vekra.test.ane.platform.VekraAne", "VEKRAPROXY")) {}
    void init(const std::string& apkUrl, const std::string& apkName) { extension->call("INIT", {apkUrl, apkName}); }

protected:
    void answered(const std::string& code, const Words& words) override;
};

}  // namespace updater

// Shows how the new package comes in, its address being the scene's data. It has no end of its own: the system installs the
// package and ends the game.
class UpdateGameScene : public LogoScene {
public:
    UpdateGameScene() : LogoScene(Constants::standardWidth, 24) {}
    void setData(const Value& v) override { url = v.text(); }

protected:
    void init() override;
    void show() override;

private:
    void startLoader();
    void progressed(Ref<updater::UpdateExtensionEvent> event);
    void leftToTheBrowser();
    void leftToThePlayer();
    void copyAddress();
    void failed();
    void tryAgain();
    void setProgress(int percent, const std::string& detail);
    std::string url;
    double last = 0, sampled = 0;  // bytes so far, and those since the speed was taken
    int speed = 0;                 // kilobytes in the last second
    std::int64_t time = 0;         // when that was taken
};
