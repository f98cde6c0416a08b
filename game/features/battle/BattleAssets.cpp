/*
 * Queues the files of one battle, and stands in the main assets' list of managers from its
 * construction until it is disposed.
 */
#include "game/features/battle/BattleAssets.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"

void BattleAssets::construct() { instance<MainAssets>().managers.emplace_back(this); }

std::string BattleAssets::enqueueWithName(std::string_view path, std::string_view name) {
    // Without a name, "scene/Field.PNG" is known as "Field" and queued as "Field.png".
    auto file = path.substr(path.rfind('/') + 1);
    auto dot = file.rfind('.');
    std::string known(name.empty() ? file.substr(0, dot) : name);
    if (!queued.insert(known + "." + lowerCase(file.substr(dot + 1))).second) return known;

    auto& updates = converURL().update_dic;
    if (auto newer = updates.find(file); newer != updates.end()) return keep({known, newer->second, true});
    return keep({known, std::string(path)});
}

void BattleAssets::dispose() {
    if (disposed()) return;
    AssetManager::dispose();
    std::erase(instance<MainAssets>().managers, this);
}

void BattleAssets::release() {
    // Without this check, battleAssets() could make a manager only to dispose of it.
    if (!Instances::has<BattleAssets>()) return;
    battleAssets().dispose();
    Instances::forget<BattleAssets>();
}
