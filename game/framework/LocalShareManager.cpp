#include "game/framework/LocalShareManager.h"
#include <fmt/format.h>
#include "engine/assets/LocalStore.h"
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/framework/Constants.h"

static constexpr const char* PATH = "tepvux_data";

void LocalShareManager::construct() {
    auto item = LocalStore::getItem(PATH);
    if (!item) return;
    try {
        local_data = decodeObject(*item).as<Ref<Plain>>();
    } catch (const std::exception& error) {  // the next save must not destroy accounts and receipts
        LocalStore::setItem(std::string(PATH) + ".unreadable", *item);
        logWarning("The local record cannot be read and is kept aside: {}", error.what());
    }
    if (!local_data) local_data = create<Plain>();
}
std::string LocalShareManager::keyOf(std::string_view property, bool isAddMd5) {
    std::string key(property);
    if (!isAddMd5) return key;
    return key + (constants().userPwdMd5.empty() ? "null" : constants().userPwdMd5);
}
Value LocalShareManager::get(std::string_view property, bool isAddMd5) const {
    return local_data->get(keyOf(property, isAddMd5));
}
bool LocalShareManager::has(std::string_view property, bool isAddMd5) const {
    return local_data->find(keyOf(property, isAddMd5));
}
std::string LocalShareManager::getText(std::string_view property, bool isAddMd5) const { return toText(get(property, isAddMd5)); }
void LocalShareManager::save(std::string_view property, Value data, bool isAddMd5) {
    local_data->set(keyOf(property, isAddMd5), std::move(data));
    flush();
}
void LocalShareManager::clear(std::string_view property, bool isAddMd5) {
    local_data->remove(keyOf(property, isAddMd5));
    flush();
}
void LocalShareManager::flush() {
    if (!LocalStore::setItem(PATH, encodeObject(local_data))) logWarning("The local record could not be saved.");
}
void LocalShareManager::signedIn(std::string_view account, const std::string& hash) {
    auto known = fmt::format("hash {}", account);
    auto before = getText(known, false);
    if (before == hash) return;
    if (!before.empty())
        for (auto& [key, value] : local_data->members)
            if (key.ends_with(before)) key.replace(key.size() - before.size(), before.size(), hash);
    save(known, hash, false);
}
