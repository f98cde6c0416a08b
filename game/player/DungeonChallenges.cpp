/*
 * Records challenged difficulties as texts such as "3|1" and works out which open ones are still
 * unchallenged. The list is read on first use from this device, or asked of the server if there is
 * no copy here. updatePassFbList() joins the server's list with the local one, and from then on
 * each new entry sends the whole list.
 */
#include "game/player/DungeonChallenges.h"
#include <fmt/ranges.h>
#include <algorithm>
#include <array>
#include "engine/core/Text.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/RoleInfomationMessage.h"

static constexpr const char* localKey = "1";

static std::string pass(int dungeon, int index) { return std::to_string(dungeon) + "|" + std::to_string(index); }

void DungeonChallenges::construct() {
    services().accountLeft.add({this, [] { Instances::forget<DungeonChallenges>(); }});
}
void DungeonChallenges::load() {
    if (std::exchange(loaded, true)) return;
    auto stored = localData().getText(localKey);
    if (stored.empty())
        ask();
    else
        list = split(stored, ',');
}
void DungeonChallenges::ask() {
    if (!std::exchange(asked, true)) RoleInfomationMessage::sendeGetSaveRoleInfo(serverKey);
}
void DungeonChallenges::send() { RoleInfomationMessage::sendeSaveRoleInfo(serverKey, fmt::format("{}", fmt::join(list, ","))); }

// New entries are not sent before the server's list has come and has been joined with them, because sending replaces that list.
void DungeonChallenges::saveFbAttack(int fbId, int index) {
    load();
    if (std::ranges::count(list, pass(fbId, index))) return;
    list.push_back(pass(fbId, index));
    if (known)
        send();
    else
        ask();
}
std::vector<std::string> DungeonChallenges::getPassFbList() {
    load();
    return list;
}
void DungeonChallenges::updatePassFbList(const std::vector<std::string>& fromServer) {
    if (fromServer.empty() && known) return;  // the reply to a list that was saved
    auto here = std::exchange(list, fromServer);
    // Marking it as loaded keeps a later load() from putting the old local copy over the joined
    // list.
    loaded = known = true;
    for (auto& item : here)
        if (!item.empty() && !std::ranges::count(fromServer, item)) list.push_back(item);
    // With "3|0" from the server and "3|0", "3|1" here, the joined list has two entries against
    // one, so the server gets it back.
    if (list.size() > fromServer.size()) send();
    savePassFbList();
}
void DungeonChallenges::savePassFbList() {
    // Before loading, the list is merely empty, and saving it would wipe the copy on this device.
    if (loaded) localData().save(localKey, Value::List(list.begin(), list.end()));
}

bool DungeonChallenges::checkPassByIndex(const FBCDData& dungeon, int index, int tollgateID) {
    if (tollgateID == lastCleared) tollgateID = player().tollgateID - 1;
    // An index outside 0 to 2 makes at() throw.
    const int open = std::array{dungeon.openLevel, dungeon.openlevel2, dungeon.openlevel3}.at(size_t(index));
    return tollgateID >= open && !std::ranges::count(getPassFbList(), pass(dungeon.id, index));
}
bool DungeonChallenges::checkPass(const FBCDData& dungeon, int tollgateID) {
    return checkPassByIndex(dungeon, 0, tollgateID) || checkPassByIndex(dungeon, 1, tollgateID) ||
           checkPassByIndex(dungeon, 2, tollgateID);
}
bool DungeonChallenges::checkFbStatus(int tollgateID) {
    return std::ranges::any_of(FBCDData::hash().values(), [&](auto& dungeon) { return checkPass(*dungeon, tollgateID); });
}
