#include "game/features/startup/DamagedFiles.h"
#include "engine/core/Log.h"
#include "engine/device/Application.h"
#include "game/features/store/AccountManager.h"

void alertDamagedFiles(const std::exception& cause) {
    logWarning("The game's data cannot be read: {}", cause.what());
    application().start();  // the alert is drawn with the frames, which may not have begun
    AccountManager::tellAndExit("游戏数据无法读取，请重新启动游戏！");
}
