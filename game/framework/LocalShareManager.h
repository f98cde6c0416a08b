#pragma once
#include <functional>
#include "engine/core/Codec.h"

// The one encrypted record of what the client remembers between runs. Most keys belong to the account that is signed in.
// A server that was named at the start has a record of its own.
// Several clients may share it: each change is made to the record as it is stored at that moment.
class LocalShareManager : public Object {
public:
    static constexpr const char *USER_PWD = "user_data", *GM_USER_PWD = "gamecenter1_data", *SOUND = "sound_data",
                                *CHARGE = "charge_data", *SERVER = "server_list_data", *MIREL_BATTLE = "mirel_battle";
    Value get(std::string_view property, bool isAddMd5 = true) const;            // none when absent
    std::string getText(std::string_view property, bool isAddMd5 = true) const;  // lists as their elements joined by ","
    bool has(std::string_view property, bool isAddMd5 = true) const;
    void save(std::string_view property, Value data, bool isAddMd5 = true);  // written at once
    void clear(std::string_view property, bool isAddMd5 = true);

    // For what depends on the stored values, or must be stored in one step. False when it could not be written; then it is
    // repeated with the next change, so it may use nothing but the record that it is given and copies.
    using Change = std::function<void(Plain&)>;
    bool change(Change how);
    const Plain& record() const { return *local_data; }
    void reload();  // takes over what other clients have saved since

    // An account's keys end in a hash that holds its password. When that was changed, what was kept moves along.
    void signedIn(std::string_view account, const std::string& hash);

protected:
    void construct() override;

private:
    static std::string keyOf(std::string_view property, bool isAddMd5);
    std::string item;             // its name in the encrypted store
    std::vector<Change> unsaved;  // made while the record could not be written
    Ref<Plain> local_data = create<Plain>();
};
inline LocalShareManager& localData() { return instance<LocalShareManager>(); }
