/*
 * Holds a copy of the stored record in memory, answers reads from it and writes each change
 * through to the store. A change runs on a fresh reading of the record under a lock, so that one
 * client does not overwrite what another has saved. Changes that cannot be written wait in
 * `unsaved`, and `reload` applies them again to what it reads.
 */
#include "game/framework/LocalShareManager.h"
#include <fmt/format.h>
#include "engine/assets/LocalStore.h"
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "game/framework/Constants.h"

static constexpr const char* PATH = "tepvux_data";

// A server that was named at the start has a record of its own: it must not hear of the accounts and receipts of others.
static std::string recordOfThisPlace() {
    return settings().has("server") ? fmt::format("{} {}", PATH, settings().text("server")) : PATH;
}

void LocalShareManager::construct() {
    item = recordOfThisPlace();
    reload();
}
void LocalShareManager::reload() {
    auto bytes = LocalStore::getItem(item);
    if (!bytes) return;
    try {
        auto stored = decodeObject(*bytes).as<Ref<Plain>>();
        if (!stored) return;
        for (auto& repeat : unsaved)
            repeat(*stored);
        // Taken over only once decoding and the repeated changes have gone through; after an
        // exception the former data stays.
        local_data = stored;
    } catch (const std::exception& error) {  // the next save must not destroy accounts and receipts
        LocalStore::setItem(item + ".unreadable", *bytes);
        logWarning("The local record cannot be read and is kept aside: {}", error.what());
    }
}
bool LocalShareManager::change(Change how) {
    LocalStore::Lock lock;
    reload();
    how(*local_data);
    const bool isSaved = LocalStore::setItem(item, encodeObject(local_data));
    if (isSaved) {
        // The data just written already holds the waiting changes.
        unsaved.clear();
    } else {
        logWarning("The local record could not be saved.");
        unsaved.push_back(std::move(how));
    }
    return isSaved;
}

// With the hash "abc", "sound_data" becomes "sound_dataabc"; with an empty hash it becomes
// "sound_datanull".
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
    change([key = keyOf(property, isAddMd5), data](Plain& record) { record.set(key, data); });
}
void LocalShareManager::clear(std::string_view property, bool isAddMd5) {
    change([key = keyOf(property, isAddMd5)](Plain& record) { record.remove(key); });
}

void LocalShareManager::signedIn(std::string_view account, const std::string& hash) {
    reload();  // the account may have played in another client since this one started
    auto known = fmt::format("hash {}", account);
    if (getText(known, false) == hash) return;
    change([known, hash](Plain& record) {
        auto before = toText(record.get(known));
        record.set(known, hash);
        // No hash was known for this account, so there is nothing to move. Going on would be
        // wrong: every key ends with an empty text, and each would get the hash appended.
        if (before.empty()) return;
        for (auto& [key, value] : record.members) {
            // If the hash goes from "abc" to "xyz", "sound_dataabc" becomes "sound_dataxyz". A
            // value that equals the old hash is replaced as well.
            if (key.ends_with(before)) key.replace(key.size() - before.size(), before.size(), hash);
            if (value == before) value = hash;
        }
    });
}
